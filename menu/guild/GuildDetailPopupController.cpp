/*
 * Fills a popup in two steps. ShowGuildDetail passes a GuildPreview as the popup's first datum;
 * OnShow writes what it holds at once and hands the rest to `reading`, which runs LoadDetail. That
 * fetches the detail by the guild's id and adds the initials, the leader, the motto and the
 * habits.
 */
#include "menu/guild/GuildDetailPopupController.h"

#include "client/session/GuildSearch.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildRules.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Engine::Text;

FOUNDATION_POPUP("guilddetail", GuildDetailPopupController);
// A sample of the type that OnShow reads at place 0, so it has to change along with GuildPreview.
FOUNDATION_EXAMPLE(GuildDetailPopupController, [] {
    GuildPreview guild;
    guild.id = 1;
    guild.name = "Rimba Raya";
    guild.member = 12;
    guild.maxMember = 50;
    guild.requirement = 3;
    guild.level = 4;
    return guild;
}());
ENGINE_SHEET(GuildDetailPopupController,
             "1240x0 (#guildNameText _ closeButton) / guildMottoText:38 / "
             "((emblem:280 / (_ guildLevelText _) / (_ guildMemberText _)):340 "
             "(_ / ('@guild_leader':280 guildLeaderText:1) / ('@guild_rankrequirement':280 guildRequirementText:1) / "
             "('@guild_playingtime':280 guildPlayTimeText:1) / ('@guild_playstyle':280 guildTagText:1) / _):1)");

Engine::Task<int> ShowGuildDetail(GuildPreview guild) {
    return Foundation::MenuManager::ShowPopup<int>("guilddetail", {guild});
}

void GuildDetailPopupController::OnShow(const Foundation::ScreenData& data) {
    closeButton->ButtonUp.Add(this, [this] { Finish(); });
    const auto& guild = data.Get<GuildPreview>(0);
    guildNameText->SetText(Text::Plain(guild.name));
    emblem->SetEmblem(guild.emblem);
    guildLevelText->SetText(fmt::format("{} {}", GetLocalizedValue("guild_level"), guild.level));
    guildMemberText->SetText(fmt::format("{}: <color=#F7F7F7>{}/{}</color>", GetLocalizedValue("guild_members"),
                                         guild.member, guild.maxMember));
    guildRequirementText->SetText(GetRequirementText(guild.requirement));
    // The lambda copies the whole preview, since `guild` is a reference local to OnShow, and can
    // thus run after OnShow has returned.
    reading.Begin([=, this] { return LoadDetail(guild.id, guild.name); });
}

Engine::Task<void> GuildDetailPopupController::LoadDetail(int guildId, std::string name) {
    // The busy sign shows for a reading that was asked for, or while the leader's name is still
    // empty, so a repeated reading doesn't cover details that are there already.
    const auto busy = loading->Begin(reading.IsAsked() || guildLeaderText->GetText().empty());
    const auto detail = co_await Client::SessionData::GetGuildDetail(guildId);
    // Without an answer the texts stay as they are and End isn't called, so the reading isn't
    // ended.
    if (!detail) co_return;
    reading.End();
    // Replaces the bare name that OnShow wrote: with the initials RR, Rimba Raya becomes [RR]
    // Rimba Raya.
    guildNameText->SetText(fmt::format("[{}] {}", Text::Plain(detail->initial()), Text::Plain(name)));
    guildLeaderText->SetText(Text::Plain(detail->leader_username()));
    guildMottoText->SetText(Text::Plain(detail->motto()));
    // Carries just the two values that the habits below need; the other rules keep their defaults.
    GuildRules rules;
    rules.playingTime = detail->playing_time();
    rules.tag = detail->guild_tag();
    const auto join = [&rules](GuildHabit first, GuildHabit second) {
        return fmt::format("{}, {}", GetHabitText(first, rules.Get(first)), GetHabitText(second, rules.Get(second)));
    };
    guildPlayTimeText->SetText(join(GuildHabit::Days, GuildHabit::Hours));
    guildTagText->SetText(join(GuildHabit::Style, GuildHabit::Mode));
}

void GuildDetailPopupController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("emblem", emblem)("guildNameText", guildNameText)("guildLevelText", guildLevelText);
    f("guildMemberText", guildMemberText)("guildLeaderText", guildLeaderText)("guildTagText", guildTagText);
    f("guildRequirementText", guildRequirementText)("guildPlayTimeText", guildPlayTimeText);
    f("guildMottoText", guildMottoText)("closeButton", closeButton)("loading", loading);
}

}  // namespace Menu::Guilds
