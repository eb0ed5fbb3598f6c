/*
 * Shows one guild member and, when opened, the buttons for what the viewer may do with him.
 * SetData fills the row from the service's record and keeps the figures that the getters and the
 * buttons need later. The controller opens and closes the box; ShowOptions then decides by the
 * viewer's and the member's rank which buttons appear. A press raises an event, and the row itself
 * changes nothing in the guild.
 */
#include "menu/guild/GuildMemberListItem.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/TimeConverter.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildRoles.h"
#include "menu/guild/GuildTimes.h"
#include "menu/widgets/MenuUtility.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Engine::DateTime, Engine::TimeSpan;
using Services::CurrencyType, Services::MemberRank, Services::MemberTier;

ENGINE_COMPONENT(GuildMemberListItem);
ENGINE_SHEET(GuildMemberListItem,
             "((avatar+frame):88 genderIcon:40 (playerName / roleText):3 playerRank:3 (memberSince / status):3 "
             "(memberTier / contributionText):2) / "
             "(_ profileButton'@guild_profile' setRoleButton'@guild_setrole' kickButton'@guild_remove' "
             "detailButton'@guild_detail') / "
             "(setLeaderButton'@guild_leader' _ setViceLeaderButton'@guild_viceleader' "
             "setMemberButton'@guild_member')");

// A tier needs both the contribution and the days. 7000 Ori after 70 days gives Elite, but 12,500
// Ori after 45 days only Rookie, since Veteran and Elite fail on the days.
MemberTier GetMemberTier(TimeSpan membership, int oriContribution) {
    constexpr struct {
        MemberTier tier;
        int contribution, days;
    } Tiers[] = {{MemberTier::Veteran, 12'000, 120}, {MemberTier::Elite, 6000, 60}, {MemberTier::Rookie, 3000, 30}};
    // The table must run from the highest tier down, because the first match wins; a veteran also
    // meets the conditions of the lower tiers.
    for (const auto& [tier, contribution, days] : Tiers) {
        if (oriContribution >= contribution && membership >= TimeSpan(days * TimeSpan::TicksPerDay)) return tier;
    }
    return MemberTier::Member;
}

void GuildMemberListItem::OnCreated() {
    // Closes the box before the event is raised, so a listener finds the row already closed.
    const auto bind = [this](const Engine::Ref<Foundation::Button>& button, auto act) {
        button->ButtonUp.Add(this, [this, act] {
            HideOptionBox();
            act();
        });
    };
    bind(profileButton, [this] { ViewProfileClicked.Raise(); });
    bind(kickButton, [this] { KickClicked.Raise(); });
    bind(detailButton, [this] { DetailClicked.Raise(); });
    // Not bound like the others: the box has to stay open, as this press only brings up the ranks
    // to choose from.
    setRoleButton->ButtonUp.Add(this, [this] { ShowRoles(true); });
    bind(setLeaderButton, [this] { SetRoleClicked.Raise(MemberRank::GuildMaster); });
    bind(setViceLeaderButton, [this] { SetRoleClicked.Raise(MemberRank::Officer); });
    bind(setMemberButton, [this] { SetRoleClicked.Raise(MemberRank::Member); });
    HideOptionBox();
}

void GuildMemberListItem::SetData(const GuildModel::GuildMember& info, const GuildViewer& newViewer) {
    // The viewer is replaced on each call, since his own rank may have changed since the last
    // round.
    viewer = newViewer;
    memberId = info.user_id();
    memberName = info.username();
    ShowPlayer(GuildPlayer::From(info));
    currRole = MemberRank(info.member_rank());
    roleText->SetText(GetRoleText(currRole));

    const DateTime joined(info.join_date());
    memberSince->SetText(GetLocalizedValue("guild_membersince") + Client::TimeConverter::WriteDay(joined.ToLocal()));
    // A time of 0 means that the member has never checked in, so it must not be turned into a
    // date.
    status->SetText(info.last_check_in() == 0
                        ? GetLocalizedValue("guild_notcheckinyet")
                        : Engine::Format(GetLocalizedValue("guild_lastcheckin"),
                                         MenuUtility::GetTimeAgo(DateTime(info.last_check_in()), true)));

    // Rows are filled repeatedly, and a currency missing from the record must show 0 and not the
    // amount from before.
    oriContribution = citrineContribution = 0;
    for (const auto& entry : info.contribution()) {
        if (entry.currency_type() == int(CurrencyType::ORI)) oriContribution = entry.amount();
        if (entry.currency_type() == int(CurrencyType::Citrine)) citrineContribution = entry.amount();
    }
    contributionText->SetText(
        fmt::format("<sprite index=0> {} <sprite index=1> {}", oriContribution, citrineContribution));
    constexpr const char* TierKeys[] = {"guild_tiermember", "guild_tierrookie", "guild_tierelite", "guild_tierveteran"};
    const MemberTier tier = GetMemberTier(DateTime::UtcNow() - joined, oriContribution);
    // Relies on tiers being numbered from 1 in the order of the keys: number 1 takes the first key
    // and number 4 the last.
    memberTier->SetText(GetLocalizedValue(TierKeys[int(tier) - 1]));
    // New data can change what the viewer may do, so an open box gets its buttons decided again. A
    // closed one stays closed.
    if (isOpen) ShowOptions();
}

int GuildMemberListItem::GetContribution(CurrencyType currency) const {
    // Just two currencies are kept, and whatever isn't ORI gets the Citrine amount, so ask for
    // these two only.
    return currency == CurrencyType::ORI ? oriContribution : citrineContribution;
}

// ---- What can be done ----

void GuildMemberListItem::ShowOptionBox() {
    isOpen = true;
    ShowOptions();
}

void GuildMemberListItem::HideOptionBox() {
    isOpen = false;
    for (const auto& button : {profileButton, setRoleButton, kickButton, detailButton}) button->Hide();
    // The ranks go too, so the next opening starts with the options alone.
    ShowRoles(false);
}

/// There are no buttons for the player himself, and vice leaders only have them for plain members.
void GuildMemberListItem::ShowOptions() {
    const bool isSelf = memberId == viewer.userId;
    // A leader may remove an officer or a member, a vice leader only a member. Nobody may remove
    // the guild master or himself.
    const bool mayKick = !isSelf && currRole != MemberRank::GuildMaster &&
                         (viewer.leads || (viewer.isVice && currRole == MemberRank::Member));
    // The profile button appears in every open box, also the player's own; the detail button
    // depends on the tester status alone.
    profileButton->Show();
    setRoleButton->GetObject().SetActive(viewer.leads && !isSelf);
    kickButton->GetObject().SetActive(mayKick);
    detailButton->GetObject().SetActive(viewer.isTester);
}

void GuildMemberListItem::ShowRoles(bool areShown) {
    const std::pair<Foundation::Button*, MemberRank> buttons[] = {{setLeaderButton.Get(), MemberRank::GuildMaster},
                                                                  {setViceLeaderButton.Get(), MemberRank::Officer},
                                                                  {setMemberButton.Get(), MemberRank::Member}};
    for (const auto& [button, role] : buttons) {
        button->GetObject().SetActive(areShown);
        // The member's present rank stays visible among the choices but can't be pressed, so the
        // same rank isn't requested again.
        button->SetTakesInput(role != currRole);
    }
}

void GuildMemberListItem::Fields(Engine::FieldList& f) {
    GuildPlayerRow::Fields(f);
    f("roleText", roleText)("memberSince", memberSince)("status", status)("memberTier", memberTier);
    f("contributionText", contributionText)("profileButton", profileButton)("setRoleButton", setRoleButton);
    f("kickButton", kickButton)("detailButton", detailButton)("setLeaderButton", setLeaderButton);
    f("setViceLeaderButton", setViceLeaderButton)("setMemberButton", setMemberButton);
}

}  // namespace Menu::Guilds
