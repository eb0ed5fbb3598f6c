// `GuildRulesPanel`: shows a guild's rules in rows. A tap on a row changes its rule.
//
//     rules->SetRules({});                                      // as new guilds have them
//     rules->Changed.Add(this, [this] { ShowWhetherChanged(rules->GetRules()); });
#pragma once

#include <vector>

#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Tappable.h"
#include "menu/guild/GuildRules.h"
#include "menu/guild/GuildToggleView.h"

namespace Menu::Guilds {

class GuildHabitRow : public Foundation::Tappable {
public:
    void SetData(GuildHabit habit, int value);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> habitIcon;
    Engine::Ref<Engine::Text> valueText, titleText;
    /// The words "or above" beside a rank. Hidden for the lowest one.
    Engine::Ref<Engine::Text> orAboveText;
};

class GuildRulesPanel : public Engine::Component {
public:
    /// The player changed something.
    Engine::Event<> Changed;

    const GuildRules& GetRules() const { return rules; }
    void SetRules(const GuildRules& newRules);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowHabits();
    Engine::Task<void> Choose(GuildHabit habit);

    GuildRules rules;
    std::vector<Engine::Ref<GuildHabitRow>> habitRows;
    Engine::Ref<GuildToggle> privateToggle;
    Foundation::ActionSlot choosing;
};

}  // namespace Menu::Guilds
