// `EquipmentPageItem`: a place in a build, with its item and the button for what can be done with it.
#pragma once

#include "foundation/Button.h"
#include "foundation/Tappable.h"
#include "menu/widgets/items/EquipmentIcon.h"

namespace Menu::Heroes::Preparation {

/// Which of its buttons is seen.
enum class PageItemState : std::uint8_t { Normal, Swap, Remove, Add };

class EquipmentPageItem : public Foundation::Tappable {
public:
    Engine::Event<> SwapButtonPressed, RemoveButtonPressed, AddButtonPressed;

    void SetData(Game::EquipmentId item) { equipment->SetData(item); }
    void SetButtonState(PageItemState state);

    void OnCreated() override;
    void OnDestroyed() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<EquipmentIcon> equipment;
    Engine::Ref<Foundation::Button> swapButton, removeButton, addButton;
};

}  // namespace Menu::Heroes::Preparation
