/*
 * Leads the player through what is due when the menus open. BeginSession first awaits the
 * tutorial's state, then starts Welcome once, either directly or when the tutorial comes to rest.
 * Welcome awaits a battle reward, then a rating after a battle, and last the daily menus, so these
 * don't cover one another. Whether the daily menus are still due is kept outside the object, so a
 * later manager can pick it up after a match. Beside this chain, a countdown to midnight makes
 * session data be read anew each day.
 */
#include "menu/shell/TrivantaMenuManager.h"

#include "client/session/Cell.h"
#include "client/session/DailyLogin.h"
#include "client/session/Doubted.h"
#include "client/session/Login.h"
#include "client/session/Matches.h"
#include "client/session/Missions.h"
#include "client/session/Party.h"
#include "client/session/Tutorial.h"
#include "client/tables/ItemData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Wait.h"
#include "engine/device/StoredValues.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Sheet.h"
#include "foundation/ResourceManager.h"
#include "foundation/RetryPause.h"
#include "game/mode/IBattleClient.h"
#include "menu/shell/AskToQuit.h"
#include "menu/widgets/ITutorialManager.h"
#include "menu/widgets/trade/UntilSeen.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::DateTime;

ENGINE_COMPONENT(TrivantaMenuManager);
ENGINE_SHEET(TrivantaMenuManager, "@none");

namespace {

constexpr const char* LastOpenNews = "LastOpenNews";

/// Daily rewards and news come once the player has signed in. On his first day they wait for the end of his first match,
/// and the tutorial may lead him into one before.
bool areDailyMenusWaiting = false;
// The flag lives outside the manager, so it needs a reset of its own, handed to SessionData here.
// Otherwise menus that wait for one player could open for another.
const SessionData::PlayersOwn waitingMenus([] { areDailyMenusWaiting = false; });

/// On the player's first day, until he has played.
Engine::Task<bool> IsFirstMatchToCome() {
    auto firstWeek = SessionData::GetNewPlayerMission();
    const auto matches = co_await SessionData::GetBattleHistory(1, 1, SessionData::UserId());
    const auto week = co_await firstWeek;
    // If either answer is missing, or a match has been played, the result is false and the daily
    // menus aren't held back.
    if (!matches || !matches->empty() || !week) co_return false;
    // Only the dates count, and today's is taken in UTC: a start at 23:50 makes it the first day
    // for ten minutes more.
    co_return DateTime(week->start_date()).Date() == DateTime::UtcNow().Date();
}

/// The player may have gone into a match meanwhile.
bool IsMainMenu() { return Engine::Scenes::GetActive().GetPath() == Game::SceneNames::Menu; }

}  // namespace

void TrivantaMenuManager::Fields(Engine::FieldList& f) {
    MenuManager::Fields(f);
    f("ratePopupManager", ratePopupManager);
}

void TrivantaMenuManager::OnAwake() {
    // The handler starts the countdown again, since each start is aimed at a single midnight.
    // BeginDay isn't awaited, so its random pause doesn't delay the next countdown.
    midnight.Ended.Add(this, [this] {
        Forget(BeginDay());
        AwaitMidnight();
    });
    AwaitMidnight();
    Forget(BeginSession());
}

void TrivantaMenuManager::AwaitMidnight() {
    const Engine::TimeSpan begunSecond = Engine::TimeSpan::FromSeconds(1);  // clocks aren't quite alike
    // At 23:59:30 UTC the countdown aims at 00:00:01, 31 seconds ahead. When it ends there, the
    // date is already the new one, and the next start aims a whole day further.
    midnight.Start(DateTime::UtcNow().Date() + Engine::TimeSpan::FromDays(1) + begunSecond,
                   Foundation::Countdown::Step::Minute, [](Engine::TimeSpan) {});
}

Engine::Task<> TrivantaMenuManager::BeginDay() {
    constexpr int Spread = 60'000;  // or the phones of all players would ask for all of it in the same second
    SessionData::CellBase::DoubtAll();
    // With a page open there is no pause, as the player is looking at the data. On the home screen
    // it is 0 to 60,000 milliseconds. The data is marked as doubtful before the pause, and
    // listeners hear of it after.
    if (GetCurrentPath().empty()) co_await Engine::RealTime(Engine::Random::Whole(0, Spread));
    SessionData::Doubted.Raise();
}

Engine::Task<> TrivantaMenuManager::BeginSession() {
    // Coming back from a battle leaves the flag as it was: still set for a newcomer whose menus
    // were held back, false for a player who has had them.
    if (!SessionData::IsBattleDone) areDailyMenusWaiting = true;
    Engine::Log::Info("isTesterAccount {}", co_await SessionData::GetTesterStatus());
    co_await SessionData::GetTutorialState(true);
    const auto welcome = [this](bool isNewcomer) {
        // Both the tutorial's event and the end of BeginSession can get here; the exchange lets
        // only the first one through.
        if (!std::exchange(isWelcomed, true)) Forget(Welcome(isNewcomer));
    };
    auto* tutorial = Engine::Scenes::FindFirst<ITutorialManager>(true);
    // Subscribed before Initialize, so that an event raised while that runs isn't lost. If
    // Initialize returns true, the welcome is left to this event.
    if (tutorial) tutorial->Rested.Add(this, [welcome] { welcome(true); });
    if (!tutorial || !co_await tutorial->Initialize()) welcome(false);
}

Engine::Task<> TrivantaMenuManager::Welcome(bool isNewcomer) {
    co_await CheckUnclaimedBattleReward();
    if (SessionData::IsBattleDone) {
        co_await ratePopupManager->ShowRatePopup();
    } else if (isNewcomer && co_await IsFirstMatchToCome()) {
        // Leaves areDailyMenusWaiting set, so the welcome after the match finds it and shows the
        // menus then.
        co_return;
    }
    // The flag is cleared before the menus are shown, so a second welcome doesn't bring them
    // again.
    if (std::exchange(areDailyMenusWaiting, false)) co_await ShowDailyMenus();
}

Engine::Task<> TrivantaMenuManager::ShowDailyMenus() {
    constexpr double Pause = 1;  // seconds
    // A late answer doesn't come between the player and what he has opened meanwhile.
    auto isClaimed = co_await SessionData::IsDailyLoginClaimed();
    // Goes on only with a known answer and no menu open. While a menu is open nothing is asked;
    // once it is closed the question is put again, because the player may have claimed the reward
    // there.
    while (isClaimed == SessionData::Answer::Unknown || !GetCurrentPath().empty()) {
        co_await Foundation::RetryPause(Pause);
        if (GetCurrentPath().empty()) isClaimed = co_await SessionData::IsDailyLoginClaimed();
    }
    if (isClaimed == SessionData::Answer::No) {
        // The awaits above can last long enough for another scene to be active, and the menu
        // belongs only to the main one.
        if (!IsMainMenu()) co_return;
        Show("dailylogin");
        while (!GetCurrentPath().empty()) co_await Engine::RealTime(Pause * 1000);
    }
    const int today = DateTime::Now().Day();
    Engine::StoredValues& settings = Engine::StoredSettings();
    // A day of the month is never -1, so a device with no stored value gets the news. The day is
    // stored before the page opens, and later calls that day end here.
    if (!IsMainMenu() || settings.GetInt(LastOpenNews, -1) == today) co_return;
    settings.SetInt(LastOpenNews, today);
    settings.Save();
    Show("news");
}

Engine::Task<> TrivantaMenuManager::CheckUnclaimedBattleReward() {
    constexpr int Tries = 4;
    for (int i = 0; i < Tries; ++i) {
        const auto unclaimed = co_await SessionData::GetUnclaimedBattleReward();
        // Only a missing answer uses up a try. An answer without rewards ends the search, and
        // after four misses Welcome goes on without a reward.
        if (!unclaimed) continue;
        std::vector<QuantitativeItem> items;
        for (const auto& reward : unclaimed->rewards()) {
            items.push_back({ItemType(reward.item_type()), reward.item_id(), reward.amount()});
        }
        if (!items.empty()) co_await ShowUntilSeen("battlereward", {items});
        co_return;
    }
}

Engine::Task<> TrivantaMenuManager::AskToLeave() {
    // Without a finished battle the rating isn't even asked about. If it is due, it takes the
    // place of the question whether to quit, so this press of Back doesn't leave the game.
    if (SessionData::IsBattleDone && co_await SessionData::CheckShowRatePopup()) {
        co_await ratePopupManager->ShowRatePopup();
        co_return;
    }
    co_await AskToQuit();
}

}  // namespace Menu::Shell
