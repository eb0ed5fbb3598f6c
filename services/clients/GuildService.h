// Guilds: finding and founding one, its settings and members, its missions and its blessing.
#pragma once

#include <array>

#include "services/clients/Service.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/clients/ids/Guild.h"
#include "services/clients/ids/GuildMissionId.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Services {

namespace GuildModel = trivanta::services::guild::model;

/// Pages count from 1. Where no guild is named, the player's own is meant.
class GuildService : public ServiceOf<GuildService> {
public:
    /// The emblem's three layers, each with its picture and its colour.
    using Badge = std::array<std::pair<int, int>, 3>;
    /// What a founder chooses besides the name.
    struct Settings {
        std::string motto;
        Badge badges;
        int rankRequirement, playingTime, tag;
        bool isPrivate;
    };

    GuildService() : ServiceOf(ServiceConnections::Current().GuildServiceUrl, "{0}, GuildService.{1} : {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- Founding one ----
    /// Whether no guild has the name.
    Engine::Task<DataReply<bool>> CheckGuildName(std::string guildName);
    /// Founds a private guild without any settings.
    auto Create(const std::string& guildName, const std::string& guildInitial) {
        return Post<GuildModel::CreateGuildResult>("api/Guild", {{"name", guildName}, {"initial", guildInitial}});
    }
    /// Founds a guild and then sends its settings. The reply is that of the founding, whatever becomes of the settings.
    Engine::Task<Reply<GuildModel::CreateGuildResult>> Create(std::string guildName, std::string guildInitial,
                                                              Settings settings);
    /// Sends the settings of a guild that was founded just now.
    Engine::Task<> Furnish(Settings settings);

    // ---- Looking at guilds ----
    /// The back end takes no seed for guilds: their order is that of `sort` alone.
    auto GuildList(int /*searchSeed*/, int page, int count, const std::string& keyword, GuildListSort sort) {
        return Get<GuildModel::GuildListResult>(
            {"api/Guild?keyword={}&count={}&page={}&sort={}", keyword, count, page, sort});
    }
    auto GuildOverview(int guildId) { return Get<GuildModel::GuildOverviewResult>({"api/Guild/{}", guildId}); }
    auto GuildPreview(int guildId) { return Get<GuildModel::GuildPreviewResult>({"api/Guild/{}/Preview", guildId}); }
    auto GuildMember(int guildId) { return Get<GuildModel::GuildMemberResult>({"api/Guild/{}/Member", guildId}); }
    auto GuildVice(int guildId, GuildViceSort sort) {
        return Get<GuildModel::GuildViceResult>({"api/Guild/{}/Vice?sort={}", guildId, sort});
    }
    auto GuildPanel(int guildId, int page, int count, GuildPanelSort sort) {
        return Get<GuildModel::GuildPanelResult>(
            {"api/Guild/{}/Panel?count={}&page={}&sort={}", guildId, count, page, sort});
    }
    auto GuildLog(int guildId, int page, int count) {
        return Get<GuildModel::GuildLogResult>({"api/Guild/{}/Log?count={}&page={}", guildId, count, page});
    }
    /// Reads the quota.
    auto UpdateQuota(int guildId) { return Get<GuildModel::GuildQuotaResult>({"api/Guild/{}/Quota", guildId}); }

    // ---- Settings ----
    auto UpdateMotto(const std::string& description) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/Description", {{"description", description}});
    }
    auto UpdateInitial(const std::string& initial) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/Initial", {{"initial", initial}});
    }
    auto UpdateName(const std::string& name) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/Name", {{"name", name}});
    }
    auto UpdateTag(int guildTag) { return Put<GuildModel::UpdateGuildResult>("api/Guild/Tag", {{"tag", guildTag}}); }
    auto UpdatePlayingTime(int playingTime) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/PlayingTime", {{"playing_time", playingTime}});
    }
    auto UpdateRequirement(int rank) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/Requirement", {{"requirement", rank}});
    }
    /// Makes a private guild public, and a public one private.
    auto Public() { return Put<GuildModel::UpdateGuildResult>("api/Guild/Private"); }
    auto UpdateBadge(const Badge& badges) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/Badge", {{"badge_1", badges[0].first},
                                                                      {"color_1", badges[0].second},
                                                                      {"badge_2", badges[1].first},
                                                                      {"color_2", badges[1].second},
                                                                      {"badge_3", badges[2].first},
                                                                      {"color_3", badges[2].second}});
    }

    // ---- Requests of players to a guild. Who sent one may cancel it. ----
    auto Request(int guildId) { return Post<GuildModel::UpdateGuildResult>("api/Guild/Request", {{"guild", guildId}}); }
    auto RequestResponse(int requestId, Response action) {
        return Post<GuildModel::UpdateGuildResult>({"api/Guild/Request/{}", requestId}, {{"response", action}});
    }
    auto RequestResponseAll(Response action) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/Request/", {{"response", action}}, "RequestResponse");
    }
    /// The requests to join that the guild received.
    auto GuildRequest(const std::string& keyword, int count, int page, GuildRequestSort sort) {
        return Get<GuildModel::GuildRequestResult>(
            {"api/Guild/Request?count={}&page={}&sort={}&keyword={}", count, page, sort, keyword});
    }
    /// The requests to join that the player sent.
    auto UserRequest() { return Get<GuildModel::UserRequestResult>("api/Guild/User/Request"); }

    // ---- Invitations of a guild to players. Who sent one may cancel it. ----
    auto Invite(int userId) { return Post<GuildModel::UpdateGuildResult>("api/Guild/Invite", {{"target", userId}}); }
    auto InviteResponse(int inviteId, Response action) {
        return Post<GuildModel::UpdateGuildResult>({"api/Guild/Invite/{}", inviteId}, {{"response", action}});
    }
    auto InviteResponseAll(Response action) {
        return Put<GuildModel::UpdateGuildResult>("api/Guild/Invite/", {{"response", action}}, "InviteResponse");
    }
    /// The invitations that the guild sent.
    auto GuildInvite(const std::string& keyword, int count, int page, GuildInviteSort sort) {
        return Get<GuildModel::GuildInviteResult>(
            {"api/Guild/Invite?count={}&page={}&sort={}&keyword={}", count, page, sort, keyword});
    }
    /// The invitations that the player received.
    auto UserInvite(int count, int page, UserInviteSort sort) {
        return Get<GuildModel::UserInviteResult>({"api/Guild/User/Invite?count={}&page={}&sort={}", count, page, sort});
    }
    /// Stops invitations to the player, and allows them again.
    auto BlockInvite() { return Post<GuildModel::UpdateGuildResult>("api/Guild/User/Invite/Block"); }
    /// Players whose names hold the keyword. An equal seed gives an equal order on every page.
    auto SearchPlayer(const std::string& keyword, int searchSeed, int count, int page, SearchPlayerSort sort) {
        return Get<GuildModel::SearchPlayerResult>({"api/Guild/User/Search?keyword={}&seed={}&count={}&page={}&sort={}",
                                                    keyword, searchSeed, count, page, sort});
    }
    auto SearchRandom(int count) {
        return Get<GuildModel::SearchPlayerResult>({"api/Guild/User/Search/Random?count={}", count});
    }

    // ---- Members ----
    auto Kick(int userId) { return Post<GuildModel::UpdateGuildResult>("api/Guild/Kick", {{"target", userId}}); }
    auto Leave() { return Post<GuildModel::UpdateGuildResult>("api/Guild/Leave"); }
    auto MemberRank(int userId, Services::MemberRank rank) {
        return Post<GuildModel::UpdateGuildResult>("api/Guild/MemberRank", {{"target", userId}, {"rank", rank}});
    }
    /// Until when the player may join no guild.
    auto UserPenalty() { return Get<GuildModel::UserPenaltyResult>("api/Guild/User/Penalty"); }

    // ---- What members do each day ----
    /// Which `GuildActivity` the player may do now.
    auto Activity() { return Get<GuildModel::ActivityResult>("api/Guild/Activity"); }
    auto CheckIn() { return Post<GuildModel::CheckInResult>("api/Guild/CheckIn"); }
    auto Donate(int citrine) { return Post<GuildModel::UpdateGuildResult>("api/Guild/Donate", {{"citrine", citrine}}); }
    auto GuildMission() { return Get<GuildModel::GuildMissionResult>("api/Guild/Mission"); }
    auto GuildMissionReward() { return Get<GuildModel::GuildMissionRewardResult>("api/Guild/Mission/Reward"); }
    auto ClaimGuildMission(GuildMissionId guildMissionId) {
        return Post<GuildModel::UpdateGuildResult>("api/Guild/Mission", {{"mission", guildMissionId}});
    }
    auto ClaimGuildMissionBonus() { return Post<GuildModel::UpdateGuildResult>("api/Guild/Mission/Bonus"); }

    // ---- The blessing, and its game: asked for, started, each prize told when it is taken, and claimed in the end
    auto GuildBlessing(int guildId) { return Get<GuildModel::GuildBlessingResult>({"api/Guild/{}/Blessing", guildId}); }
    auto GuildBlessingBuff() { return Get<GuildModel::GuildBlessingBuffResult>("api/Guild/Blessing/Buff"); }
    auto GuildBlessingLevelUp(int guildId, CurrencyType currencyType) {
        return Post<GuildModel::UpdateGuildResult>({"api/Guild/{}/Blessing?currency={}", guildId, currencyType});
    }
    auto GuildBlessingGamePrize() {
        return Get<GuildModel::GuildBlessingGamePrizeResult>("api/Guild/Blessing/Game/Prize");
    }
    auto GuildMiniGame() { return Post<GuildModel::GuildBlessingGame>("api/Guild/Blessing/Game"); }
    auto GuildMiniGameStart(int gameId) {
        return Post<GuildModel::UpdateGuildResult>({"api/Guild/Blessing/Game/{}", gameId});
    }
    auto GuildMiniGamePrizeObtain(int gameId, int prizeId) {
        return Put<GuildModel::UpdateGuildResult>({"api/Guild/Blessing/Game/{}", gameId}, {{"prize", prizeId}});
    }
    auto GuildMiniGameRewardClaim() {
        return Post<GuildModel::GuildBlessingGameReward>("api/Guild/Blessing/Game/Reward");
    }
};

}  // namespace Services
