/*
 * Lets a player into a ranked draft only if he owns at least twelve heroes, and into rooms of
 * other modes without asking for his account. With 11 heroes MayEnterRoom shows the popup itself
 * and waits for it, so a caller just has to stop on false.
 */
#include "menu/match/rooms/RankedRooms.h"

#include "client/session/Account.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "game/ids/GameModeId.h"
#include "menu/widgets/ErrorPopup.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using namespace Client;

Engine::Task<bool> MayEnterRoom(int gameMode) {
    constexpr int LeastHeroes = 12, TooFewHeroes = 205;
    if (Game::ServerGameMode(gameMode) != Game::ServerGameMode::RANK_DRAFTING) co_return true;
    const auto account = co_await SessionData::GetAccountInfo();
    if (!account) co_return false;  // the player has seen the error
    if (account->ksatriya_owned() >= LeastHeroes) co_return true;
    const std::string reason =
        LocalizedData::GetResponseMessageString(ApplicationResponseCode(TooFewHeroes), LocalizedParameter::Description);
    co_await ShowErrorPopup(Say("Service Error {0}", TooFewHeroes) + "\n" + reason);
    co_return false;
}

}  // namespace Menu::Match
