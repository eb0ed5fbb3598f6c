#include "menu/shell/home/HomeBadges.h"

#include "client/session/Achievements.h"
#include "client/session/Guild.h"
#include "client/session/GuildMembers.h"
#include "client/session/GuildMissions.h"
#include "client/session/GuildSearch.h"
#include "client/session/Mail.h"
#include "client/session/Missions.h"
#include "services/schemas/AchievementServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client::SessionData;

ENGINE_COMPONENT(MissionNotification);
ENGINE_COMPONENT(BeginnerMilestoneNotification);
ENGINE_COMPONENT(AchievementNotification);
ENGINE_COMPONENT(GuildNotification);
ENGINE_COMPONENT(InboxNotification);

Engine::Task<> MissionNotification::RefreshDataAtHome() {
    auto missions = GetDailyMissionInfo();
    auto energy = GetEnergy(), weeklyEnergy = GetWeeklyEnergy();
    auto chests = GetEnergyRewards();
    const bool isKnown = co_await missions && co_await energy && co_await weeklyEnergy && co_await chests;
    if (!isKnown) co_return;
    SetShown(GetUnclaimedDailyMissionCount() > 0 || GetUnclaimedEnergyCount() > 0 ||
             GetUnclaimedWeeklyEnergyCount() > 0);
}

Engine::Task<> BeginnerMilestoneNotification::RefreshDataAtHome() {
    if (co_await GetBeginnerMilestoneInfo()) SetShown(GetUnclaimedBeginnerMilestoneCount() > 0);
}

Engine::Task<> AchievementNotification::RefreshDataAtHome() {
    if (co_await GetAchievementList()) SetShown(GetUnclaimedAchievementCount() > 0);
}

Engine::Task<> GuildNotification::RefreshDataAtHome() {
    if (!co_await IsInGuild()) {
        const auto invitations = co_await GetInvitationList(1, Services::UserInviteSort::DateDesc);
        if (invitations.list) SetShown(!invitations.list->empty());
        co_return;
    }
    const auto missions = co_await GetGuildMission();
    if (missions && GetUnclaimedGuildMissionCount() > 0) co_return SetShown(true);
    if (co_await IsGuildLeader(false) || co_await IsGuildViceLeader(false)) {
        const auto applicants = co_await GetApplicantList("", 1, Services::GuildRequestSort::DateDesc);
        if (!applicants.first) co_return;
        if (!applicants.first->empty()) co_return SetShown(true);
    }
    if (missions) SetShown(false);
}

void InboxNotification::OnStart() {
    const auto show = [this] { SetShown(UnreadMailCount > 0 || UnclaimedMailCount > 0); };
    MailUpdated.Add(this, show);
    show();
}

Engine::Task<> InboxNotification::RefreshDataAuto() {
    co_await GetMailHeaders();
    co_await RedDotNotification::RefreshDataAuto();
}

}  // namespace Menu::Shell
