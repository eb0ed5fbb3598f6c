// `QuickbuyBox`: an item that the player can buy with one tap. When the item is new, its description is seen for
// a while.
#pragma once

#include "battle/hud/shop/EquipmentBox.h"
#include "engine/core/Event.h"
#include "engine/ui/Text.h"

namespace Game {

class QuickbuyBox : public EquipmentBox, public Engine::IPlainTemplate {
public:
    Engine::Event<EquipmentId> ButtonDown;

    using EquipmentBox::SetData;
    void SetData(EquipmentId item, int remainingPrice);
    void Show() override;

    void OnFrame(float dt) override;
    void OnPointerDown(const Engine::PointerEvent&) override { ButtonDown.Raise(GetEquipmentId()); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowInfo(bool on);
    /// By the slides of a player's first battle, or by a page.
    bool IsCovered() const;

    Engine::Ref<Engine::SceneObject> infoBox;
    Engine::Ref<Engine::Text> name, type, price;
    bool isNew = false, showingInfo = false;
    double currentHidingTime = 0, nextGlance = 0;  // in game time
};

}  // namespace Game
