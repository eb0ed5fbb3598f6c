/*
 * Takes a finished match to its result scene: the result is stored before the scene is requested,
 * so that it is there when the scene loads.
 */
#include "client/ShowBattleResult.h"

#include "client/communication/VoiceCommunicator.h"
#include "foundation/ResourceManager.h"
#include "game/mode/IBattleClient.h"

namespace Client {

void ShowBattleResult(Game::UserRole role, SessionData::HandOver handOver) {
    if (role != Game::UserRole::Spectator) VoiceCommunicator::Instance().Leave();
    // `handOver` is passed by value, so its parts can be moved out.
    SessionData::PrepareBattleResult(handOver.roomId, std::move(handOver.battleResult),
                                     std::move(handOver.followingStatus));
    Forget(
        Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, Game::SceneNames::BattleResult));
}

}  // namespace Client
