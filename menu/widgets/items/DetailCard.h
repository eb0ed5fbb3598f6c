// `DetailCard`: the base of small cards that describe something while the player holds it. A card is shown above its
// screen and the models there, is as high as its text, and takes no touches.
//
//     void EquipmentDetail::Show(EquipmentId item) { nameText->SetText(...); Reveal(); }
//     ENGINE_SHEET(EquipmentDetail, "[#nameText / statsText]");
//
//     card->Show(item);
//     card->StandBeside(button->GetObject());
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"

namespace Menu {

class DetailCard : public Engine::Component, public Engine::IPlainTemplate {
public:
    bool IsShown() const { return Get<Engine::Canvas>()->IsEnabled(); }
    void Hide() { Get<Engine::Canvas>()->SetEnabled(false); }
    /// Places the card's lower right corner at the thing's upper left one, but keeps it on the screen.
    void StandBeside(const Engine::SceneObject& thing);

    void OnCreated() override { Hide(); }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>(); }
    void CompletePlainly() override;

protected:
    void Reveal();
    virtual float GetPlainWidth() const { return 560; }
};

}  // namespace Menu
