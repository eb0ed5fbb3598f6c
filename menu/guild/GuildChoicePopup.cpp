// `GuildChoicePopup`: the choices that a guild has for one of its habits, as tiles of which one is marked. There is one
// for each habit; `ChooseHabit` (GuildRules.h) opens them.
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"
#include "menu/guild/GuildRules.h"

namespace Menu::Guilds {

using enum GuildHabit;

// One value of a habit as a tile. It doesn't remember the value: the popup keys its tiles by value
// and binds the value to each tap.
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

// Common body of the popups that GUILD_CHOICE defines below. They differ in route, habit and
// assumed value, while tiles, marking and buttons work alike for all of them.
class GuildChoicePopup : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    /// `assumed`: marked while the guild has no valid value.
    GuildChoicePopup(GuildHabit habit, int assumed) : habit(habit), assumed(assumed) {}
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void Mark(int value);

    GuildHabit habit;
    // Used for the mark when the current value has no tile.
    int assumed;
    int selectedValue = 0;
    Engine::Ref<Engine::Text> titleText;
    Engine::Ref<Engine::SceneObject> choicesContainer;
    Engine::Ref<Foundation::Button> changeButton, closeButton;
    Engine::Ref<GuildChoiceTile> choiceTile;
    Foundation::KeyedRows<int, GuildChoiceTile> tiles;
};

ENGINE_COMPONENT(GuildChoiceTile);
ENGINE_SHEET(GuildChoiceTile, "230x220 choiceIcon / nameText");

// The constructor of the defined class takes no arguments, so habit and assumed value are fixed
// for each route. What varies from one opening to the next, the guild's current value, arrives
// through the screen data in OnShow.
#define GUILD_CHOICE(Class, route, habit, assumed)      \
    class Class : public GuildChoicePopup {             \
    public:                                             \
        Class() : GuildChoicePopup(habit, assumed) {}   \
    };                                                  \
    FOUNDATION_POPUP(route, Class);                     \
    FOUNDATION_EXAMPLE(Class, assumed);                 \
    ENGINE_SHEET(Class,                                 \
                 "1064x0 (#titleText _ closeButton) / " \
                 "choicesContainer / changeButton'@guild_choose'!")

// The last number is the assumed value: if the guild's playing day has no tile, the mark goes to
// 3.
GUILD_CHOICE(ChangeGuildPlayingDayPopupController, "changeguildplayingday", Days, 3);
GUILD_CHOICE(ChangeGuildPlayingTimePopupController, "changeguildplayingtime", Hours, 28);
GUILD_CHOICE(GuildStylePopupController, "guildplaystyle", Style, 1);
GUILD_CHOICE(GuildModePopupController, "guildplaymode", Mode, 4);
GUILD_CHOICE(RankRequirementPopupController, "rankrequirement", Rank, 1);

void GuildChoiceTile::SetData(GuildHabit habit, int value) {
    choiceIcon->SetSprite(LoadHabitIcon(habit, value));
    nameText->SetText(GetHabitText(habit, value));
}

void GuildChoiceTile::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("choiceIcon", choiceIcon)("nameText", nameText)("selectedObject", selectedObject);
}

void GuildChoicePopup::OnShow(const Foundation::ScreenData& data) {
    // The caller passes the guild's current value as the first item. It becomes the answer before
    // a button can act, because closeButton finishes without naming a value.
    answer = selectedValue = data.Get<int>(0);
    titleText->SetText(Client::LocalizedData::GetLocalizedValue(GetHabitTitle(habit)));
    tiles.SetUp(choiceTile, choicesContainer);
    int count = 0;
    for (const int value : GetHabitValues(habit)) {
        // The value is the key by which Mark finds the tile again, and the count is its place in
        // the row, so values needn't begin at 0 or follow each other closely.
        const auto tile = tiles.Place(value, count++);
        tile->SetData(habit, value);
        tile->Tapped.Add(this, [this, value] { Mark(value); });
    }
    // Has to follow the loop: before the tiles are placed, Find would miss even a valid value and
    // the mark would go to the assumed one.
    Mark(selectedValue);
    // Reads selectedValue when the button is used, not when the popup opens, so after several taps
    // the last one counts.
    changeButton->ButtonUp.Add(this, [this] { Finish(selectedValue); });
    closeButton->ButtonUp.Add(this, [this] { Finish(); });
}

void GuildChoicePopup::Mark(int value) {
    selectedValue = value;
    // With Hours, a value that has no tile puts the mark on 28, while a value with a tile is
    // marked itself.
    const int marked = tiles.Find(value) ? value : assumed;
    tiles.Select(marked);
}

void GuildChoicePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("titleText", titleText)("choicesContainer", choicesContainer)("changeButton", changeButton);
    // The tile is declared as a template, unlike the other fields, because OnShow hands it to
    // `tiles` as the pattern for the rows.
    f("closeButton", closeButton).Template("choiceTile", choiceTile);
}

}  // namespace Menu::Guilds
