/*
 * Reads the guild's blessing, raises its level from the treasury and runs the daily game from
 * start to payout. Calls made while the game is on screen return after one attempt and leave
 * trying again to the caller, whereas SettleMiniGame repeats its requests by itself. A start whose
 * answer got lost is checked against the blessing data. The buff and prize tables come from cells;
 * the blessing itself is requested anew, since its `can_play` has to be current.
 */
#include "client/session/GuildBlessing.h"

#include "client/session/Granted.h"
#include "client/session/Insist.h"
#include "client/session/OwnGuild.h"
#include "client/session/SessionData.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<Found<GuildModel::GuildBlessingBuffResult>> cachedBlessingBuffData(300);
Cell<Found<GuildModel::GuildBlessingGamePrizeResult>> cachedBlessingPrizeData(300);

/// In the game the service's own words come first.
const Rule Playing{.codes = UpTo(1), .messageFirst = true};

/// Asks again while no answer comes, five times in all.
template <class Ask>
std::invoke_result_t<Ask> UntilAnswered(Ask ask) {
    constexpr int Tries = 5;
    constexpr double Pause = 5;  // seconds
    auto reply = co_await ask();
    // The first attempt is made above, so at most four more follow, each after 5 seconds: 20
    // seconds of pauses in all. The last reply is returned even if its status still isn't 200, so
    // callers must cope with that.
    for (int i = 1; i < Tries && reply.status != 200; ++i) {
        co_await Engine::RealTime(Pause * 1000);
        reply = co_await ask();
    }
    co_return reply;
}

}  // namespace

Task<Found<GuildModel::GuildBlessingResult>> GetBlessingData() {
    return AskGuild([](int guild) { return GuildService::Instance().GuildBlessing(guild); });
}
Task<Found<GuildModel::GuildBlessingBuffResult>> GetBlessingBuffData() {
    return cachedBlessingBuffData.Get(&GuildService::GuildBlessingBuff);
}
Task<Found<GuildModel::GuildBlessingGamePrizeResult>> GetBlessingPrize() {
    return cachedBlessingPrizeData.Get(&GuildService::GuildBlessingGamePrize);
}
GuildChange BlessingLevelUp(int currencyType) {
    const int guild = co_await GetGuildId();
    if (guild == 0) co_return {};
    co_return co_await Ask(GuildService::Instance().GuildBlessingLevelUp(guild, CurrencyType(currencyType)), Accepted,
                           currentGuildInfo, [currencyType] {
                               // Reading the treasury anew lets AnnounceGuild raise the event for
                               // the currency that was spent. Nobody awaits the amount.
                               if (CurrencyType(currencyType) == CurrencyType::ORI) Engine::Forget(GetORIGuild());
                               if (CurrencyType(currencyType) == CurrencyType::Citrine)
                                   Engine::Forget(GetCitrineGuild());
                           });
}

Task<Found<GuildModel::GuildBlessingGame>> GetMiniGame() {
    return Ask(GuildService::Instance().GuildMiniGame(), Playing);
}
/// It can be played once a day. Asks without a word: the player reads of a lost connection once.
static Task<std::optional<GuildModel::UpdateGuildResult>> FindBegunGame() {
    const auto blessing =
        co_await AskGuild([](int guild) { return GuildService::Instance().GuildBlessing(guild); }, {.isPolled = true});
    // No blessing data means that nothing is known, which doesn't count as begun. Only an answer
    // that says the game can't be played any more does.
    co_return GoodIf<GuildModel::UpdateGuildResult>(blessing && !blessing->can_play());
}
GuildChange StartMiniGame(int gameId) {
    return Ask(OrDone(GuildService::Instance().GuildMiniGameStart(gameId), &FindBegunGame), Playing);
}
GuildChange ClaimMiniGamePrize(int gameId, int prizeId) {
    auto reply = co_await GuildService::Instance().GuildMiniGamePrizeObtain(gameId, prizeId);
    // Takes the same codes as `Playing`, but judges the reply directly instead of through Ask, so
    // that a failure stays silent.
    if (Judge(Hear(reply), {.codes = UpTo(1)}) != Verdict::Good) co_return {};
    co_return std::move(reply.message);
}
Task<Found<GuildModel::GuildBlessingGameReward>> GetObtainedPrizeList() {
    auto reply = co_await GuildService::Instance().GuildMiniGameRewardClaim();
    // An unanswered claim ends before Ask sees it. An answered refusal still goes through Ask.
    if (!IsAnswered(reply)) co_return {};
    co_return co_await Ask(std::move(reply), Playing);
}
Task<void> SettleMiniGame(int gameId, std::vector<int> prizes, std::string actionSource) {
    for (const int prize : prizes) {
        // One prize after the other, and the result is ignored: a prize that fails five times
        // doesn't keep the rest from being claimed. The payout must wait until this loop is
        // through, as it covers what was claimed before.
        co_await UntilAnswered([=] { return GuildService::Instance().GuildMiniGamePrizeObtain(gameId, prize); });
    }
    const auto reply = co_await UntilAnswered([] { return GuildService::Instance().GuildMiniGameRewardClaim(); });
    RefreshBalances(actionSource);  // an answer that got lost may have paid, too
    RefreshGranted(reply.message.rewards(), actionSource);
}

}  // namespace Client::SessionData
