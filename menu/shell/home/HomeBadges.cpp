/*
 * Turns session data into the dots and numbers on the home screen's buttons. A refresh first
 * awaits the requests it needs, then reads the session's `GetUnclaimed...` counts, which rely on
 * those answers having come in, and passes the result to `SetCount` or `SetShown`. Where an answer
 * is missing, a refresh mostly leaves the badge as it was, so that a failed request doesn't look
 * like "nothing to claim". Components that follow claims or mail also subscribe to a session event
 * in `OnStart`, so they change without waiting for the next refresh.
 */
#include "menu/shell/home/HomeBadges.h"

#include "client/session/Achievements.h"
#include "client/session/EventMissions.h"
#include "client/session/Events.h"
#include "client/session/Guild.h"
#include "client/session/GuildMembers.h"
#include "client/session/GuildMissions.h"
#include "client/session/GuildSearch.h"
#include "client/session/Mail.h"
#include "client/session/Missions.h"
#include "client/session/WaitingRewards.h"
#include "engine/core/DateTime.h"
#include "services/schemas/AchievementServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client::SessionData;

ENGINE_COMPONENT(ActivitiesNotification);
ENGINE_COMPONENT(MissionNotification);
ENGINE_COMPONENT(DailyMissionNotification);
ENGINE_COMPONENT(EventMissionNotification);
ENGINE_COMPONENT(BeginnerMilestoneNotification);
ENGINE_COMPONENT(AchievementNotification);
ENGINE_COMPONENT(GuildNotification);
ENGINE_COMPONENT(InboxNotification);

namespace {

/// How many missions and chests of the day and of the week can be claimed. None when the back end can't tell.
Engine::Task<std::optional<int>> CountUnclaimedMissions() {
    // All four calls are made before the first `co_await`. The awaits then stop at the first
    // failure, because `&&` doesn't evaluate what follows a false operand.
    auto missions = GetDailyMissionInfo();
    auto energy = GetEnergy(), weeklyEnergy = GetWeeklyEnergy();
    auto chests = GetEnergyRewards();
    const bool isKnown = co_await missions && co_await energy && co_await weeklyEnergy && co_await chests;
    if (!isKnown) co_return std::nullopt;
    // These counters take no arguments and read the session, so they belong after the awaits. Two
    // missions, one daily chest and no weekly chest give 3.
    co_return GetUnclaimedDailyMissionCount() + GetUnclaimedEnergyCount() + GetUnclaimedWeeklyEnergyCount();
}

}  // namespace

void ActivitiesNotification::OnStart() {
    ClaimDailyChanged.Add(this, &ActivitiesNotification::OnActionTriggered);
    RedDotWidgetNotification::OnStart();
}

Engine::Task<> ActivitiesNotification::RefreshDataAtHome() {
    auto achievements = GetAchievementList();
    auto firstSteps = GetBeginnerMilestoneInfo();
    auto ofHero = CountWaitingRewards(EventFamily::Hero);
    const auto missions = co_await CountUnclaimedMissions();
    // Awaited on its own line, so this happens even if the missions are unknown.
    const auto eventRewards = co_await ofHero;
    const bool isKnown = co_await achievements && co_await firstSteps && missions && eventRewards;
    if (!isKnown) co_return;
    // The sum is set only when all its parts are known: a partial one would show too low a number.
    // With 3, 2, 1 and 0 the badge says 6.
    SetCount(*missions + *eventRewards + GetUnclaimedAchievementCount() + GetUnclaimedBeginnerMilestoneCount());
}

Engine::Task<> MissionNotification::RefreshDataAtHome() {
    // The condition tests whether there is a count, not whether it is above 0: a known 0 gets in
    // and hides the dot, while an unknown count leaves it alone.
    if (const auto count = co_await CountUnclaimedMissions()) SetShown(*count > 0);
}

void DailyMissionNotification::OnStart() {
    ClaimDailyChanged.Add(this, &DailyMissionNotification::OnActionTriggered);
    // The event tells only of later claims, so the first count is asked for here.
    OnActionTriggered();
}

Engine::Task<> DailyMissionNotification::RefreshDataByAction() {
    if (const auto count = co_await CountUnclaimedMissions()) SetCount(*count);
}

void EventMissionNotification::OnStart() {
    ClaimEventChanged.Add(this, &EventMissionNotification::OnActionTriggered);
    OnActionTriggered();
}

Engine::Task<> EventMissionNotification::RefreshDataByAction() {
    auto missions = GetEventMission();
    auto events = GetCurrentEvents();
    if (!co_await missions) co_return;
    const auto current = co_await events;
    if (!current) co_return;
    // Finds the first event whose parameter text contains this key; `end()` means that there is
    // none.
    const auto heroEvent = std::ranges::find_if(current->events(), [](const EventModel::EventDetail& event) {
        return event.parameter().find("ksatriya_id") != std::string::npos;
    });
    // The comparison with `end()` has to come first, as it guards the dereference. Without a hero
    // event nothing counts as over, and an end date equal to the present moment does.
    const bool isOver =
        heroEvent != current->events().end() && Engine::DateTime(heroEvent->end_date()) <= Engine::DateTime::UtcNow();
    if (!isOver) SetCount(GetUnclaimedEventMission());
}

Engine::Task<> BeginnerMilestoneNotification::RefreshDataAtHome() {
    if (co_await GetBeginnerMilestoneInfo()) SetShown(GetUnclaimedBeginnerMilestoneCount() > 0);
}

Engine::Task<> AchievementNotification::RefreshDataAtHome() {
    if (co_await GetAchievementList()) SetShown(GetUnclaimedAchievementCount() > 0);
}

Engine::Task<> GuildNotification::RefreshDataAtHome() {
    const Answer inGuild = co_await IsInGuild();
    // Unknown is kept apart from No: otherwise a failed request would send a guild member down the
    // invitation branch.
    if (inGuild == Answer::Unknown) co_return;
    if (inGuild == Answer::No) {
        const auto invitations = co_await GetInvitationList(1, Services::UserInviteSort::DateDesc);
        co_return invitations.list ? SetShown(!invitations.list->empty()) : AskAgain();
    }
    const auto missions = co_await GetGuildMission();
    // One reason is enough to light the dot, so the applicants aren't requested if a mission
    // reward already does.
    if (missions && GetUnclaimedGuildMissionCount() > 0) co_return SetShown(true);
    // The second question is asked only if the first isn't answered with Yes. Other members skip
    // the applicants.
    if (co_await IsGuildLeader(false) == Answer::Yes || co_await IsGuildViceLeader(false) == Answer::Yes) {
        const auto applicants = co_await GetApplicantList("", 1, Services::GuildRequestSort::DateDesc);
        if (!applicants.first) co_return AskAgain();
        if (!applicants.first->empty()) co_return SetShown(true);
    }
    // Reached when nothing lit the dot. It is put out only if the missions are known, since a
    // reward might be waiting behind a failed answer.
    if (missions) SetShown(false);
}

void InboxNotification::OnStart() {
    // Shared by the event and the first display, so both follow the same rule: either unread or
    // unclaimed mail is enough.
    const auto show = [this] { SetShown(UnreadMailCount > 0 || UnclaimedMailCount > 0); };
    MailUpdated.Add(this, show);
    show();
}

Engine::Task<> InboxNotification::RefreshDataAuto() {
    co_await GetMailHeaders();
    co_await RedDotNotification::RefreshDataAuto();
}

}  // namespace Menu::Shell
