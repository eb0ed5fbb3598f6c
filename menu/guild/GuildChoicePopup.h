// `GuildChoicePopup`: the choices that a guild has for one of its habits, as tiles of which one is marked. There is one
// for each habit; `ChooseHabit` (GuildRules.h) opens them.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"
#include "menu/guild/GuildRules.h"

namespace Menu::Guilds {

class GuildChoiceTile : public Foundation::Tappable {
public:
    void SetData(GuildHabit habit, int value);
    void SetSelected(bool isSelected) { selectedObject->SetActive(isSelected); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> choiceIcon;
    Engine::Ref<Engine::Text> nameText;
    Engine::Ref<Engine::SceneObject> selectedObject;
};

class GuildChoicePopup : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    /// `assumed` is marked while the guild has none of them.
    GuildChoicePopup(GuildHabit habit, int assumed) : habit(habit), assumed(assumed) {}
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void Mark(int value);

    GuildHabit habit;
    int assumed;
    int selectedValue = 0;
    Engine::Ref<Engine::Text> titleText;
    Engine::Ref<Engine::SceneObject> choicesContainer;
    Engine::Ref<Foundation::Button> changeButton, closeButton;
    Engine::Ref<GuildChoiceTile> choiceTile;
    Foundation::KeyedRows<int, GuildChoiceTile> tiles;
};

}  // namespace Menu::Guilds
