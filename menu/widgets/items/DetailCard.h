// `DetailCard`: the base of small windows that tell more of something for as long as the player looks at it. A card
// lies above its screen and the models there, is as high as its words, and leaves the touches to what lies below.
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
    /// With its lower right corner at the thing's upper left one, as far as the screen leaves room for that.
    void StandBeside(const Engine::SceneObject& thing);

    void OnCreated() override { Hide(); }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>(); }
    void CompletePlainly() override;

protected:
    void Reveal();
    virtual float GetPlainWidth() const { return 560; }
};

}  // namespace Menu
