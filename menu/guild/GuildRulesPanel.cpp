/*
 * Shows a GuildRules copy as five habit rows and a toggle, and lets the player edit it. A tapped
 * row runs Choose, which asks for a value, stores it, redraws the rows and raises Changed. The
 * owner sets rules by SetRules, which raises nothing, and reads them back by GetRules.
 */
#include "menu/guild/GuildRulesPanel.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(GuildHabitRow);
ENGINE_SHEET(GuildHabitRow, "habitIcon:64 (valueText / titleText):2 orAboveText:1");
ENGINE_COMPONENT(GuildRulesPanel);
ENGINE_SHEET(GuildRulesPanel,
             "(habitRows0:1 habitRows1:1) / (habitRows2:1 habitRows3:1) / "
             "(habitRows4:1 (_:20 '@guild_openforall':1 privateToggle):1)");

namespace {
// One row for each GuildHabit. Rows are cast to habits by index, so this number and the sheet must
// grow with the enum.
constexpr int Habits = 5;
}

void GuildHabitRow::SetData(GuildHabit habit, int value) {
    habitIcon->SetSprite(LoadHabitIcon(habit, value));
    valueText->SetText(GetHabitText(habit, value));
    titleText->SetText(GetLocalizedValue(GetHabitTitle(habit)));
    orAboveText->SetText(GetLocalizedValue("guild_orabove"));
    // Shown for rank 3, for example, but not for rank 1, which sets no requirement.
    orAboveText->GetObject().SetActive(habit == GuildHabit::Rank && HasRequirement(value));
}

void GuildHabitRow::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("habitIcon", habitIcon)("valueText", valueText)("titleText", titleText)("orAboveText", orAboveText);
}

void GuildRulesPanel::OnCreated() {
    for (int i = 0; i < int(habitRows.size()); ++i) {
        habitRows.at(std::size_t(i))->Tapped.Add(this, [this, i] {
            choosing.Run([this, i] { return Choose(GuildHabit(i)); });
        });
    }
    privateToggle->ValueChanged.Add(this, [this](bool isPrivate) {
        // SetRules stores the rules before it sets the toggle, so the value is already equal here
        // and Changed stays silent.
        if (std::exchange(rules.isPrivate, isPrivate) != isPrivate) Changed.Raise();
    });
}

void GuildRulesPanel::SetRules(const GuildRules& newRules) {
    rules = newRules;
    privateToggle->SetValue(rules.isPrivate);
    ShowHabits();
}

void GuildRulesPanel::ShowHabits() {
    for (std::size_t i = 0; i < habitRows.size(); ++i) {
        habitRows[i]->SetData(GuildHabit(i), rules.Get(GuildHabit(i)));
    }
}

Engine::Task<void> GuildRulesPanel::Choose(GuildHabit habit) {
    const int chosen = co_await ChooseHabit(habit, rules.Get(habit));
    // Closing the popup without a choice returns the present value, which must not count as a
    // change.
    if (chosen == rules.Get(habit)) co_return;
    rules.Set(habit, chosen);
    ShowHabits();
    Changed.Raise();
}

void GuildRulesPanel::Fields(Engine::FieldList& f) {
    f("habitRows", habitRows, Habits)("privateToggle", privateToggle);
}

}  // namespace Menu::Guilds
