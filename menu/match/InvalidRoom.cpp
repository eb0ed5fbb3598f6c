#include "menu/match/InvalidRoom.h"

#include "client/communication/VoiceCommunicator.h"
#include "client/device/ErrorHandler.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "foundation/ResourceManager.h"
#include "game/mode/IBattleClient.h"

namespace Menu::Match {

namespace {

constexpr double Pause = 15;  // seconds

int leftRoom = 0;
double aloneUntil = 0;
ENGINE_PHASE(Engine::Phase::Teardown, EndLeavingAlone);

}  // namespace

Engine::Task<> LeaveInvalidRoom(int roomId) {
    co_await Client::ErrorHandler::Handle("Invalid Room");
    co_await GoHomeFrom(roomId);
}

Engine::Task<> GoHomeFrom(int roomId) {
    using namespace Foundation;
    Client::VoiceCommunicator::Instance().Leave();
    leftRoom = roomId;
    aloneUntil = Engine::Clock::Real() + Pause;
    co_await ResourceManager::LoadScene(AssetSource::AssetBundle, Game::SceneNames::Menu);
}

bool IsLeftAlone(int roomId) { return roomId == leftRoom && Engine::Clock::Real() < aloneUntil; }
void EndLeavingAlone() { leftRoom = 0; }

}  // namespace Menu::Match
