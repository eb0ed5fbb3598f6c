/*
 * Draws one guild of a search as a row and reports presses on its buttons. SetData keeps the
 * guild, writes its texts and picks the button that fits the state of the application. The
 * handlers set in OnCreated merely raise events; whoever listens can read the guild through
 * GetGuild.
 */
#include "menu/guild/GuildItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildRules.h"
#include "menu/widgets/players/RankSigns.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using Engine::Text;

ENGINE_COMPONENT(GuildItem);
ENGINE_SHEET(GuildItem,
             "guildEmblem:96 (guildNameText / guildLevelText):3 guildRequirementIcon:56 guildRequirementText:2 "
             "guildMemberCount:1 appliedIcon:40 "
             "joinButton'@guild_join':220+applyButton'@guild_apply':220+cancelButton'@common_cancel':220");

void GuildItem::OnCreated() {
    applyButton->ButtonUp.Add(this, [this] { ApplyPressed.Raise(); });
    joinButton->ButtonUp.Add(this, [this] { JoinPressed.Raise(); });
    cancelButton->ButtonUp.Add(this, [this] { CancelPressed.Raise(); });
}

namespace {

/// What stands in the way is red.
std::string Mark(const std::string& text, bool isInTheWay) {
    return isInTheWay ? fmt::format("<color=#F45F5F>{}</color>", text) : text;
}

}  // namespace

void GuildItem::SetData(Info newGuild, std::optional<int> ownRank) {
    guild = std::move(newGuild);
    guildEmblem->SetBadge(guild->badge());
    guildNameText->SetText(Text::Plain(guild->guild_name()));
    guildLevelText->SetText(
        fmt::format("{} {}", Client::LocalizedData::GetLocalizedValue("guild_level"), guild->level()));
    const bool isFull = guild->member() >= guild->max_member();
    guildMemberCount->SetText(Mark(fmt::format("{}/{}", guild->member(), guild->max_member()), isFull));

    const int requirement = guild->rank_requirement();
    // An unknown rank closes a guild that has a requirement, but the text turns red just for a
    // known rank that falls short. With requirement 3, rank 2 gives red and a closed guild, rank 3
    // an open one, and no rank a closed one without red.
    const bool isOpen = !HasRequirement(requirement) || (ownRank && *ownRank >= requirement);
    guildRequirementText->SetText(Mark(GetRequirementText(requirement), ownRank && !isOpen));
    guildRequirementIcon->GetObject().SetActive(HasRequirement(requirement));
    if (HasRequirement(requirement)) guildRequirementIcon->SetSprite(LoadRankIcon(requirement));

    // A request id of 0 means that no application is pending. Exactly one button shows: cancel
    // after applying, else apply for a private guild and join for any other.
    const bool hasApplied = guild->request_id() != 0;
    appliedIcon->GetObject().SetActive(hasApplied);
    cancelButton->GetObject().SetActive(hasApplied);
    applyButton->GetObject().SetActive(!hasApplied && guild->private_());
    joinButton->GetObject().SetActive(!hasApplied && !guild->private_());

    // The cancel button is left out, so a full guild or too low a rank doesn't keep anybody from
    // withdrawing.
    for (const auto& button : {applyButton, joinButton}) button->SetTakesInput(isOpen && !isFull);
}

void GuildItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("guildEmblem", guildEmblem)("guildNameText", guildNameText)("guildLevelText", guildLevelText);
    f("guildMemberCount", guildMemberCount)("guildRequirementText", guildRequirementText);
    f("guildRequirementIcon", guildRequirementIcon)("appliedIcon", appliedIcon);
    f("applyButton", applyButton)("joinButton", joinButton)("cancelButton", cancelButton);
}

}  // namespace Menu::Guilds
