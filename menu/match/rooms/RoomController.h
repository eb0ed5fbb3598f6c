// `RoomController`: a custom room before its match: who sits where, and what its master decides.
//
//     MenuManager::Show("room", {room});           // Found<RoomData>, or its id; without either the player's own
#pragma once

#include <array>

#include "client/communication/TextChat.h"
#include "client/session/Found.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "foundation/PollLoop.h"
#include "menu/match/Places.h"
#include "menu/match/rooms/RoomSlot.h"

namespace Menu::Match {

class RoomController : public Foundation::MenuController, public Foundation::IBackOverride {
public:
    void Back(const std::string& path) override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    using RoomData = trivanta::services::room::model::RoomData;
    using Room = Client::SessionData::Found<RoomData>;
    enum class Team : std::uint8_t { Left = 1, Right = 2 };

    Engine::Task<void> Open(Room room, int id);
    Engine::Task<void> JoinCommunication();

    /// Every three seconds, and at once after the player has changed something.
    void StartPolling();
    Engine::Task<void> LoadData();
    void UpdateData(const RoomData& room);
    int CountTaken(Team team) const;
    /// With a reason the player reads it, unless he left by himself.
    void Quit(const char* reason = nullptr);

    Engine::Task<void> StartRoom();
    Engine::Task<void> AddBot(Team team);
    Engine::Task<void> AddBotLeft() { return AddBot(Team::Left); }
    Engine::Task<void> AddBotRight() { return AddBot(Team::Right); }
    Engine::Task<void> Kick(int slot);
    Engine::Task<void> ChangeSlot(int slot);
    void MinimizeLobby();
    Engine::Task<void> LeaveRoom();

    std::vector<Engine::Ref<RoomSlot>> roomSlots;
    Engine::Ref<Foundation::Button> startButton, addBotLeftButton, addBotRightButton, minimizeButton;
    /// Play when the match begins.
    Engine::Ref<Engine::SceneObject> frameStart, vfxStart, animationStart;
    Engine::Ref<Client::TextChat> textChat;
    Engine::Ref<Foundation::Busy> loading;

    int currentRoomId = 0, gameMode = 0;
    bool isRoomMaster = false, hasLeft = false;
    std::array<bool, Places> taken{};
    double nextVibrate = 0;
    Foundation::PollLoop loadData;
    Foundation::ActionSlot actionTask, leaveRoomStatus;
};

}  // namespace Menu::Match
