/*
 * Takes the player out of a room and remembers which one it was for 15 seconds, so that others can
 * ask `IsLeftAlone`. The memory is one room and one time, shared by the whole client: leaving a
 * second room replaces the first.
 */
#include "menu/match/InvalidRoom.h"

#include <algorithm>

#include "client/communication/VoiceCommunicator.h"
#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "client/session/Rooms.h"
#include "client/texts/Translation.h"
#include "engine/core/Clock.h"
#include "foundation/ResourceManager.h"
#include "game/mode/IBattleClient.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

namespace {

constexpr double Pause = 15;  // seconds

// 0 stands for no room.
int leftRoom = 0;
double aloneUntil = 0;
const Client::SessionData::PlayersOwn memory(&EndLeavingAlone);

}  // namespace

Engine::Task<bool> IsRoomGone(int roomId, int userId) {
    const auto answer = co_await Client::SessionData::GetRoomData(roomId, {});
    const auto isHis = [=](const auto& slot) { return slot.user_id() == userId; };
    // The order matters: a failed request gives false at once, and a missing room gives true
    // before its slots would be read.
    co_return !answer.hasFailed && (!answer.room || std::ranges::none_of(answer.room->slot_info(), isHis));
}

Engine::Task<> LeaveInvalidRoom(int roomId) {
    co_await Client::ErrorHandler::Handle(Client::Translate("Invalid Room"));
    co_await GoHomeFrom(roomId);
}

Engine::Task<> GoHomeFrom(int roomId) {
    using namespace Foundation;
    Client::VoiceCommunicator::Instance().Leave();
    // Set before the scene loads, so the menus find it from their start. Leaving at 100 s holds
    // until just before 115 s.
    leftRoom = roomId;
    aloneUntil = Engine::Clock::Real() + Pause;
    co_await ResourceManager::LoadScene(AssetSource::AssetBundle, Game::SceneNames::Menu);
}

bool IsLeftAlone(int roomId) { return roomId == leftRoom && Engine::Clock::Real() < aloneUntil; }
void EndLeavingAlone() { leftRoom = 0; }

}  // namespace Menu::Match
