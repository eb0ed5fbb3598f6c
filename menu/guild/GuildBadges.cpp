// The red dots of the guild screens, with how many people or rewards wait behind a button. They are updated when they
// become visible, and after actions of the player.
#include <optional>

#include "client/session/GuildMembers.h"
#include "client/session/GuildMissions.h"
#include "client/session/GuildSearch.h"
#include "menu/widgets/RedDotNotification.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Engine::Task;

// Base of the guild badges, which differ only in the event they listen to and in how they count. A
// subclass supplies Count(), and RefreshDataByAction turns its answer into the number shown.
class GuildBadge : public RedDotNotification {
protected:
    explicit GuildBadge(Engine::Event<>& changed) : changed(changed) {}
    /// Nothing when nobody knows: then the badge stays as it is.
    virtual Engine::Task<std::optional<int>> Count() = 0;

private:
    void OnStart() override;
    Engine::Task<> RefreshDataByAction() override;

    // Held by reference, so the event has to outlive the badge.
    Engine::Event<>& changed;
};

namespace {

// Takes the number that comes along with the list, where CountNewestApplicants takes the length of
// the list itself. A missing list gives nothing, but an empty one still gives a number.
Task<std::optional<int>> CountApplicants() {
    const auto [list, count] = co_await GetApplicantList("", 1, GuildRequestSort::DateDesc);
    co_return list ? std::optional(count) : std::nullopt;
}
/// Counts the applicants on the first page.
Task<std::optional<int>> CountNewestApplicants() {
    const auto [list, count] = co_await GetApplicantList("", 1, GuildRequestSort::DateDesc);
    co_return list ? std::optional(list->size()) : std::nullopt;
}
Task<std::optional<int>> CountPendingInvitations() {
    const auto [list, count] = co_await PendingInviteGuild("", 1, GuildInviteSort::DateDesc);
    co_return list ? std::optional(count) : std::nullopt;
}
Task<std::optional<int>> CountInvitations() {
    const auto invitations = co_await GetInvitationList(1, UserInviteSort::DateDesc);
    co_return invitations.list ? std::optional(invitations.count) : std::nullopt;
}
Task<std::optional<int>> CountMissions() {
    const auto missions = co_await GetGuildMission();
    // The missions only show that an answer arrived; the number comes from a separate call, made
    // after the wait.
    co_return missions ? std::optional(GetUnclaimedGuildMissionCount()) : std::nullopt;
}

}  // namespace

void GuildBadge::OnStart() {
    changed.Add(this, [this] { OnActionTriggered(); });
    // Gets the first number without waiting for the event to be raised.
    OnActionTriggered();
}

Task<> GuildBadge::RefreshDataByAction() {
    const std::optional<int> count = co_await Count();
    // Tests whether there is an answer, not whether it is above zero: a count of 0 goes to
    // SetCount, and only a missing one leads to AskAgain.
    count ? SetCount(*count) : AskAgain();
}

// Defines and registers a badge from its event and its counting function. GuildController looks
// some of these classes up by name, as "Menu::Guilds::GuildMissionNotification", so renaming one
// or moving it to another namespace means changing the page table there too.
#define GUILD_BADGE(Class, changed, count)                            \
    class Class : public GuildBadge {                                 \
    public:                                                           \
        Class() : GuildBadge(changed) {}                              \
                                                                      \
    protected:                                                        \
        Task<std::optional<int>> Count() override { return count(); } \
    };                                                                \
    ENGINE_COMPONENT(Class)

GUILD_BADGE(GuildApplicantNotification, ManageMemberGuildChanged, CountApplicants);
GUILD_BADGE(GuildPendingNotification, ManageMemberGuildChanged, CountPendingInvitations);
// Shares its event with the two badges above, so one change among the members makes all three
// count anew.
GUILD_BADGE(GuildManageNotification, ManageMemberGuildChanged, CountNewestApplicants);
GUILD_BADGE(GuildInvitationNotification, InvitationGuildChanged, CountInvitations);
GUILD_BADGE(GuildMissionNotification, ClaimGuildMissionChanged, CountMissions);

}  // namespace Menu::Guilds
