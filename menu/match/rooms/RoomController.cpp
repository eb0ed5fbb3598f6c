// `RoomController`: the screen of a custom room before its match, with its players and the buttons of its master.
//
//     MenuManager::Show("room", {room});           // Found<RoomData>, or its id; without either the player's own
#include <algorithm>
#include <array>

#include "client/communication/TextChat.h"
#include "client/communication/VoiceCommunicator.h"
#include "client/session/Account.h"
#include "client/session/Cell.h"
#include "client/session/Found.h"
#include "client/session/Rooms.h"
#include "client/session/Whereabouts.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Clock.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PollLoop.h"
#include "game/ids/GameModeId.h"
#include "menu/match/Places.h"
#include "menu/match/lobby/LobbyAndRoomManager.h"
#include "menu/match/rooms/RoomSlot.h"
#include "menu/widgets/ErrorPopup.h"
#include "services/clients/ids/RoomStatus.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Client::VoiceCommunicator;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::MenuManager;
using Game::ServerGameMode;
using Services::RoomStatus;

// Open finds the room, UpdateData puts it on the screen, and the poll loop repeats that through
// LoadData. The player's actions send a request and then call AskNow, so the slots change with the
// back end's next answer and not by a local guess. Quit gives up the room itself, MinimizeLobby
// only its screen.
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
    // The numbers are passed to the back end's AddBot as they stand, so they must not change.
    enum class Team : std::uint8_t { Left = 1, Right = 2 };

    Engine::Task<void> Open(Room room, int id);
    Engine::Task<void> JoinCommunication();

    /// Runs every three seconds, and after each change by the player.
    Engine::Task<void> LoadData();
    void UpdateData(const RoomData& room);
    int CountTaken(Team team) const;
    /// Leaves the screen. Shows the reason, if there is one and the player didn't leave by himself.
    void Quit(const char* reason = nullptr);

    Engine::Task<void> StartRoom();
    Engine::Task<void> AddBot(Team team);
    Engine::Task<void> AddBotLeft() { return AddBot(Team::Left); }
    Engine::Task<void> AddBotRight() { return AddBot(Team::Right); }
    Engine::Task<void> Kick(int slot);
    Engine::Task<void> ChangeSlot(int slot);
    void MinimizeLobby();
    Engine::Task<void> LeaveRoom();

    // By place, the left team first. The index is the back end's slot_index and the same as in
    // taken.
    std::vector<Engine::Ref<RoomSlot>> roomSlots;
    Engine::Ref<Foundation::Button> startButton, addBotLeftButton, addBotRightButton, minimizeButton;
    /// Play when the match begins.
    Engine::Ref<Engine::SceneObject> frameStart, vfxStart, animationStart;
    Engine::Ref<Client::TextChat> textChat;
    Engine::Ref<Foundation::Busy> loading;

    int currentRoomId = 0, gameMode = 0;
    // hasLeft is set before the request to leave is sent. A poll that finds the player gone in the
    // meantime then doesn't tell him he was kicked.
    bool isRoomMaster = false, hasLeft = false;
    // Places held by a player or a bot, as of the last UpdateData.
    std::array<bool, Places> taken{};
    // In seconds of Clock::Real. At 0 the first full room vibrates without a wait.
    double nextVibrate = 0;
    Foundation::PollLoop loadData;
    // Two slots, so that leaving doesn't compete with adding bots, kicking or changing places,
    // which share actionTask.
    Foundation::ActionSlot actionTask, leaveRoomStatus;
};

FOUNDATION_MENU("room", RoomController);
ENGINE_SHEET(
    RoomController,
    "([(#'@room_leftteam' _ addBotLeftButton'@room_addbot'):88 / roomSlots0:1 / roomSlots1:1 / roomSlots2:1 / "
    "roomSlots3:1 / roomSlots4:1]:1 "
    "[(#'@room_rightteam' _ addBotRightButton'@room_addbot'):88 / roomSlots5:1 / roomSlots6:1 / roomSlots7:1 / "
    "roomSlots8:1 / roomSlots9:1]:1 "
    "[textChat:1]:420 _:40):1 / "
    "minimizeButton:200 _ startButton'@room_start'!:360");

void RoomController::OnAwake() {
    Foundation::ActionSlot::Bind(*this, startButton, &RoomController::StartRoom);
    actionTask.Add(*this, addBotLeftButton, &RoomController::AddBotLeft);
    actionTask.Add(*this, addBotRightButton, &RoomController::AddBotRight);
    minimizeButton->ButtonUp.Add(this, &RoomController::MinimizeLobby);
    for (const auto& slot : roomSlots) {
        // The place is copied into the inner lambda, so it is still valid if that runs after this
        // callback has returned.
        slot->ChangedSlot.Add(this, [this](int place) { actionTask.Run([=, this] { return ChangeSlot(place); }); });
        slot->Kick.Add(this, [this](int place) { actionTask.Run([=, this] { return Kick(place); }); });
    }
}

void RoomController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    hasLeft = false;
    // A leave from an earlier showing may still be waiting. With a fresh slot the next Back starts
    // a request of its own instead of just minimizing.
    leaveRoomStatus = {};
    // The first item may be a room or an id, so it is read as both, and the one that doesn't fit
    // gives its default. Without data Open gets an empty room and 0.
    Forget(Open(data.GetOr<Room>(0, {}), data.GetOr<int>(0, 0)));
}

// Tries the room it was given, then the id, then the player's own room. With {42}, room is empty
// and id is 42, so GetRoomData(42) is asked first, and Whereabouts only if that finds nothing.
Task<void> RoomController::Open(Room room, int id) {
    // Taken before the first wait, so that it stands for this showing and not for a later one.
    const auto showing = GetShowing();
    if (!room && id > 0) room = co_await GetRoomData(id);
    if (!room) room = (co_await Whereabouts::Ask()).roomData;
    if (showing.IsCanceled()) co_return;
    if (!room) {
        MenuManager::Close(GetPath());
        co_return;
    }
    currentRoomId = room->room_info().room_id();
    UpdateData(*room);
    // UpdateData may have closed the screen through Quit, if the player isn't in the room. Polling
    // and voice must not start then.
    if (showing.IsCanceled()) co_return;
    constexpr double Pause = 3;
    loadData.Start(Pause, [this] { return LoadData(); });
    co_await JoinCommunication();
}

// Voice goes first, because the text chat joins with what the voice channel's joining yields.
Task<void> RoomController::JoinCommunication() {
    const auto showing = GetShowing();
    const std::string name = co_await GetUserName();
    if (showing.IsCanceled()) co_return;
    auto& voice = VoiceCommunicator::Instance();
    voice.JoinRoomChannel(int(UserId()), name, currentRoomId);
    textChat->JoinChannel(co_await voice.JoiningChannel);
}

// Also reached by minimizing, when the player is still in the room. So the voice channel isn't
// left here but in Quit.
void RoomController::OnClosed(const std::string&) {
    loadData.Stop();
    // Stops the vibrating in OnFrame, which needs all places taken.
    taken = {};
    for (const auto& decoration : {frameStart, vfxStart, animationStart}) {
        if (decoration) decoration->SetActive(false);
    }
}

// Tells the master that his room is full, at most once in three seconds: after a vibration at
// 100.0 the next comes at 103.0 or later.
void RoomController::OnFrame(float) {
    constexpr double Pause = 3;
    const bool isFull = std::ranges::count(taken, true) == Places;
    if (!isFull || !isRoomMaster || Engine::Clock::Real() < nextVibrate) return;
    Engine::Device::Current().handset.Vibrate();
    nextVibrate = Engine::Clock::Real() + Pause;
}

// ---- What the back end tells ----

Task<void> RoomController::LoadData() {
    // Taken before the wait, so that an answer that comes after the loop was stopped is dropped.
    // It could otherwise fill or quit a screen that is already closed.
    const Engine::CancelToken token = loadData.GetToken();
    const PolledRoom answer = co_await GetRoomData(currentRoomId, token);
    // A failed request says nothing about the room, so the screen stays as it is until the next
    // poll. Only an answer without a room means that it is gone.
    if (answer.hasFailed || token.IsCanceled()) co_return;
    if (answer.room) {
        UpdateData(*answer.room);
    } else {
        Quit("room_kicked_system");
    }
}

void RoomController::UpdateData(const RoomData& room) {
    const auto& info = room.room_info();
    const int player = int(UserId());
    gameMode = info.game_mode();
    isRoomMaster = info.room_master() == player;
    // Rebuilt from nothing, since a place that the answer doesn't list must count as free.
    taken = {};
    bool isThere = false;
    const bool isJoining = RoomStatus(info.room_status()) == RoomStatus::Join;
    for (const auto& slot : room.slot_info()) {
        const auto place = std::size_t(slot.slot_index());
        // A negative index turns into a huge number in the cast, so these comparisons reject it
        // too.
        if (place >= roomSlots.size() || place >= taken.size()) continue;
        taken[place] = slot.user_id() > 0 || slot.bot();
        isThere |= slot.user_id() == player;
        roomSlots[place]->SetData(slot, info.room_master(), isJoining);
    }
    if (!isThere) {
        Quit("room_kicked");
        return;
    }
    // The counts below read taken, so this has to come after the loop.
    const bool mayChange = isJoining && isRoomMaster;
    startButton->GetObject().SetActive(mayChange);
    addBotLeftButton->GetObject().SetActive(mayChange && CountTaken(Team::Left) < TeamSize);
    addBotRightButton->GetObject().SetActive(mayChange && CountTaken(Team::Right) < TeamSize);
    // AddBot disables the button that was tapped. It comes back here, when the count of its team
    // is up to date.
    addBotLeftButton->EnableInput();
    addBotRightButton->EnableInput();
}

// Left covers the places from 0 to TeamSize - 1, Right the next TeamSize places, so Places must be
// at least twice TeamSize.
int RoomController::CountTaken(Team team) const {
    const auto first = taken.begin() + (team == Team::Left ? 0 : TeamSize);
    return int(std::count(first, first + TeamSize, true));
}

// The loop is stopped first, so that no later poll comes back here. Whereabouts must be told as
// well, because Open asks it for the player's own room.
void RoomController::Quit(const char* reason) {
    loadData.Stop();
    LobbyAndRoomManager::ForgetRoom();
    Whereabouts::LeaveRoom(currentRoomId);
    VoiceCommunicator::Instance().Leave();
    MenuManager::Close(GetPath());
    // Not awaited, as the screen it belongs to has just been closed.
    if (reason && !hasLeft) Forget(ShowErrorPopup(GetLocalizedValue(reason)));
}

// ---- What the master decides ----

Task<void> RoomController::StartRoom() {
    // A tournament draft needs every place taken, by players or bots. For other modes this screen
    // makes no such check.
    if (ServerGameMode(gameMode) == ServerGameMode::TOURNAMENT_DRAFTING && std::ranges::count(taken, true) < Places) {
        co_await ShowErrorPopup(GetLocalizedValue("room_custombanpicked_emptyslot"));
        co_return;
    }
    const auto busy = loading->Begin();
    // They stay on until OnClosed switches them off.
    for (const auto& decoration : {vfxStart, animationStart}) {
        if (decoration) decoration->SetActive(true);
    }
    co_await Client::SessionData::StartRoom();  // LobbyAndRoomManager then opens the draft for everybody
    loadData.AskNow();
}

Task<void> RoomController::AddBot(Team team) {
    const std::size_t last = team == Team::Left ? TeamSize - 1 : Places - 1;
    // In a tournament draft a bot isn't added when the team's last place is the only one free.
    // With teams of five and places 0 to 3 taken, the left team counts 4 and place 4 is free, so
    // the popup appears. If place 2 is the free one, the bot is requested.
    if (ServerGameMode(gameMode) == ServerGameMode::TOURNAMENT_DRAFTING && CountTaken(team) == TeamSize - 1 &&
        !taken[last]) {
        Forget(ShowErrorPopup(GetLocalizedValue("room_custombanpicked_invalidslot")));
        co_return;
    }
    const auto busy = loading->Begin();
    (team == Team::Left ? addBotLeftButton : addBotRightButton)->DisableInput();
    co_await Client::SessionData::AddBot(int(team));
    loadData.AskNow();
}

Task<void> RoomController::Kick(int slot) {
    const auto busy = loading->Begin();
    // Nothing is changed on the screen here; the slot follows when the poll asked for below is
    // answered.
    co_await Client::SessionData::Kick(slot);
    loadData.AskNow();
}

Task<void> RoomController::ChangeSlot(int slot) {
    const auto busy = loading->Begin();
    co_await Client::SessionData::ChangeSlot(slot);
    loadData.AskNow();
}

// ---- Leaving ----

void RoomController::MinimizeLobby() {
    // The list is closed too, or the player would land on it while he is still in a room. Quit
    // isn't called, so he keeps his place and the voice channel.
    MenuManager::Close(GetPath());
    MenuManager::Close("roomlist");
}

void RoomController::Back(const std::string&) {
    // A second tap doesn't wait for an answer: the room stays open, and the home screen leads back to it.
    if (!leaveRoomStatus.Run([this] { return LeaveRoom(); })) MinimizeLobby();
}

Task<void> RoomController::LeaveRoom() {
    const auto busy = loading->Begin();
    const auto showing = GetShowing();
    hasLeft = true;
    const auto reply = co_await Client::SessionData::LeaveRoom();
    if (showing.IsCanceled()) co_return;  // it is another room by now, or none
    if (reply) {
        Quit();
    } else {
        // From here on he must be told again if he is kicked.
        hasLeft = false;
        MinimizeLobby();  // he is still in the room, but can leave its screen
    }
}

void RoomController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    // Binds as many slots as there are places, under the names roomSlots0, roomSlots1 and so on,
    // as in the sheet.
    f("roomSlots", roomSlots, Places)("startButton", startButton)("addBotLeftButton", addBotLeftButton);
    f("addBotRightButton", addBotRightButton)("minimizeButton", minimizeButton)("textChat", textChat);
    // The optional decorations may stay empty, which is why StartRoom and OnClosed check them
    // before use.
    f("loading", loading).Optional("frameStart", frameStart).Optional("vfxStart", vfxStart);
    f.Optional("animationStart", animationStart);
}

}  // namespace Menu::Match
