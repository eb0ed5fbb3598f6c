/*
 * Serves the player's own guild: membership comes from the account's guild info, the overview from
 * a cell asked by guild id, and changes go out as requests that name the cells they make stale.
 * GetCurrentGuildInfo resolves the id first, and an id of 0 ends it without a request.
 * AnnounceGuild compares an overview's resources with the amounts kept in `treasuries` and raises
 * the treasury events. The treasury getters share those amounts, so they still have a number when
 * no answer comes.
 */
#include "client/session/Guild.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Account.h"
#include "client/session/Currencies.h"
#include "client/session/GuildMembers.h"
#include "client/session/Items.h"
#include "client/session/OwnGuild.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Client::SessionData {

using GuildModel::GuildOverviewResult;

Cell<Found<GuildOverviewResult>> currentGuildInfo(10);
GuildChange LeaveGuildTask;

namespace {

Cell<Found<GuildModel::UserPenaltyResult>> penaltyGuildInfo(60);

// One currency of the treasury: the event for its changes and the amount last seen. The event is
// held by reference, so it must outlive the entry.
struct Treasury {
    CurrencyType type;
    Engine::Event<int>& changed;
    int known = 0;
};
// The order matters: GetORIGuild reads index 0 and GetCitrineGuild index 1.
Treasury treasuries[] = {{CurrencyType::ORI, ORIGuildChanged}, {CurrencyType::Citrine, CitrineGuildChanged}};

// After this reset the next overview raises an event for an amount other than 0, since 0 then
// counts as known.
const PlayersOwn guildMemory([] {
    for (Treasury& treasury : treasuries) treasury.known = 0;
    LeaveGuildTask = {};
});

void AnnounceGuild(const GuildOverviewResult& guild) {
    for (const auto& entry : guild.resources()) {
        for (Treasury& treasury : treasuries) {
            // An amount equal to the known one is no news. With 500 known, an answer of 700 raises
            // the event and is then kept, so a second answer of 700 raises nothing.
            if (int(treasury.type) != entry.currency_type() || treasury.known == entry.amount()) continue;
            treasury.changed.Raise(entry.amount());
            treasury.known = entry.amount();
        }
    }
    LeaveGuildTask = {};
}

Task<Answer> HasRank(MemberRank rank, bool forceUpdate) {
    // Must come before GetGuildInfo, or the rank could be judged from what accountInfo still
    // holds.
    if (forceUpdate) accountInfo.Invalidate();
    return Whether(GetGuildInfo(), With(&AccountModel::GuildInfo::member_rank, rank));
}

/// Writes the answer into the log.
template <class M>
Task<Services::Reply<M>> Logged(Task<Services::Reply<M>> answer) {
    auto reply = co_await std::move(answer);
    // Written before Ask judges the reply, so a refusal leaves a line, too.
    Engine::Log::Info("{}", Engine::MessageText(reply.message));
    co_return reply;
}

}  // namespace

// ---- Membership ----

Task<int> GetGuildId() { return FieldOf(GetGuildInfo(), &AccountModel::GuildInfo::guild_id); }
Task<Answer> IsInGuild() {
    return Whether(GetGuildInfo(), [](const auto& guild) { return guild.guild_id() != 0; });
}
Task<Answer> IsGuildLeader(bool forceUpdate) { return HasRank(MemberRank::GuildMaster, forceUpdate); }
Task<Answer> IsGuildViceLeader(bool forceUpdate) { return HasRank(MemberRank::Officer, forceUpdate); }
Task<Found<GuildModel::UserPenaltyResult>> GetPenaltyGuild() {
    return penaltyGuildInfo.Get(UserId(), &GuildService::UserPenalty);
}
Task<std::int64_t> GetGuildJoinDate() {
    const int guild = co_await GetGuildId();
    if (guild == 0) co_return 0;
    // The date stands in the member list, which is requested anew at each call. A player missing
    // from that list gets 0, as one without a guild does.
    const auto own = co_await First(GetGuildMemberList(guild), With(&GuildModel::GuildMember::user_id, int(UserId())));
    co_return own ? own->join_date() : 0;
}

// ---- The guild ----

Task<Found<GuildOverviewResult>> GetCurrentGuildInfo() {
    const int guild = co_await GetGuildId();
    if (guild == 0) co_return {};
    co_return co_await currentGuildInfo.Get(
        guild, [guild] { return GuildService::Instance().GuildOverview(guild); }, AnnounceGuild);
}
Task<FoundList<std::string>> GetGuildVice() {
    return PartOf(
        AskGuild([](int guild) { return GuildService::Instance().GuildVice(guild, GuildViceSort::JoinDateAsc); }),
        &GuildModel::GuildViceResult::vice_list);
}
Task<FoundList<GuildModel::GuildLogItem>> GetGuildLogList() {
    return PartOf(AskGuild([](int guild) { return GuildService::Instance().GuildLog(guild, 1, 20); }),
                  &GuildModel::GuildLogResult::guild_log);
}
Task<Found<GuildModel::GuildQuotaResult>> GetGuildQuota() {
    return AskGuild([](int guild) { return GuildService::Instance().UpdateQuota(guild); });
}

// ---- Its treasury ----

namespace {

Task<int> ReadTreasury(int index) {
    const auto guild = co_await GetCurrentGuildInfo();
    Treasury& treasury = treasuries[index];
    // Without an answer, or when the answer lacks this currency, the known amount stays and is
    // returned. Storing an amount here raises no event; that is left to AnnounceGuild.
    if (guild) {
        for (const auto& entry : guild->resources()) {
            if (entry.currency_type() == int(treasury.type)) treasury.known = entry.amount();
        }
    }
    co_return treasury.known;
}

}  // namespace

Task<int> GetORIGuild() { return ReadTreasury(0); }
Task<int> GetCitrineGuild() { return ReadTreasury(1); }

// ---- Its settings ----

Task<bool> ChangeGuildName(std::string name) {
    return Done(Ask(Logged(GuildService::Instance().UpdateName(name)), Accepted, currentGuildInfo, inventoryItem));
}
GuildChange UpdateGuildInitial(std::string initial) {
    return Ask(GuildService::Instance().UpdateInitial(initial), Accepted, currentGuildInfo);
}
GuildChange ChangeGuildDescription(std::string description) {
    return Ask(Logged(GuildService::Instance().UpdateMotto(description)), Accepted, currentGuildInfo);
}
GuildChange ChangeGuildEmblem(GuildBadge badge) {
    return Ask(GuildService::Instance().UpdateBadge(badge), Accepted, currentGuildInfo);
}
GuildChange UpdateGuildRequirement(int rank) {
    return Ask(Logged(GuildService::Instance().UpdateRequirement(rank)), Accepted, currentGuildInfo);
}
GuildChange UpdateGuildPlayingTime(int playingTime) {
    return Ask(GuildService::Instance().UpdatePlayingTime(playingTime), Accepted, currentGuildInfo);
}
GuildChange UpdateGuildTag(int tag) { return Ask(GuildService::Instance().UpdateTag(tag), Accepted, currentGuildInfo); }
GuildChange UpdateAutoAcceptApplicant(bool) {
    return Ask(GuildService::Instance().Public(), Accepted, currentGuildInfo);
}

// ---- Each day ----

Task<Found<GuildModel::ActivityResult>> GetEligibleActivity() {
    return Ask(Logged(GuildService::Instance().Activity()));
}
Task<FoundList<GuildModel::RewardItem>> CheckIn() {
    const auto reply = co_await Ask(Logged(GuildService::Instance().CheckIn()), Accepted, inventoryItem);
    if (!reply) co_return {};
    // Currency among the rewards starts a balance request that isn't awaited, so the caller gets
    // the list without waiting for it.
    RefreshGranted(reply->reward(), DataCollection::CheckInGuild);
    co_return FoundList<GuildModel::RewardItem>(reply, reply->reward());
}
GuildChange Donate(int citrine) {
    auto reply =
        co_await Ask(Logged(GuildService::Instance().Donate(citrine)), Accepted, currentGuildInfo, currencyInfo);
    // Only an accepted donation asks for the balances here, under its own action source.
    if (reply) RefreshBalances(DataCollection::DonateGuild);
    co_return reply;
}

}  // namespace Client::SessionData
