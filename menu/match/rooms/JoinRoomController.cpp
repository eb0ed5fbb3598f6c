// `JoinRoomController`: asks for the password of a room.
//
//     MenuManager::Show("joinroom", {roomInfo});
#include "client/session/Rooms.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/match/lobby/LobbyAndRoomManager.h"
#include "menu/match/rooms/RankedRooms.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Text;
using RoomModel::RoomInfo;

// OnShow copies the room's id and mode out of the screen data, and JoinRoom later works from these
// copies. The window doesn't build the room's screen itself: once the back end has let the player
// in, the room's data goes to LobbyAndRoomManager.
class JoinRoomController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> JoinRoom();
    void Close();

    Engine::Ref<Foundation::Button> closeButton, joinButton;
    Engine::Ref<Engine::Text> roomIdText, roomNameText;
    Engine::Ref<Engine::InputField> roomPassInput;
    Engine::Ref<Foundation::Busy> loading;
    // Set anew by each OnShow. The RoomInfo itself isn't kept.
    int roomId = 0, gameMode = 0;
};

// Has the shape that OnShow expects as its first item. The mode isn't set, so it reads as 0, the
// protobuf default.
static Found<RoomInfo> MakeExample() {
    RoomInfo room;
    room.set_room_id(1002);
    room.set_room_name("Mabar malam");
    return room;
}
FOUNDATION_MENU("joinroom", JoinRoomController);
FOUNDATION_EXAMPLE(JoinRoomController, MakeExample());
ENGINE_SHEET(JoinRoomController,
             "760x0 (#'@room_jointitle' _ closeButton) / roomNameText / roomIdText / "
             "roomPassInput'@room_passwordinput' / joinButton'@room_join'!");

void JoinRoomController::OnAwake() {
    Foundation::ActionSlot::Bind(*this, joinButton, &JoinRoomController::JoinRoom);
    closeButton->ButtonUp.Add(this, &JoinRoomController::Close);
}

void JoinRoomController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // The caller must pass a room that isn't empty, since it is dereferenced at once.
    const auto room = data.Get<Found<RoomInfo>>(0);
    roomId = room->room_id();
    gameMode = room->game_mode();
    roomIdText->SetText(Engine::Format("{0} : {1}", GetLocalizedValue("common_roomid"), roomId));
    // The name is free text, so it goes through Text::Plain before it is put into the label. The
    // id is a number and needs no such step.
    roomNameText->SetText(
        Engine::Format("{0} : {1}", GetLocalizedValue("common_roomname"), Text::Plain(room->room_name())));
    // Otherwise the password typed for the room before would still be in the field.
    roomPassInput->SetText("");
}

Engine::Task<void> JoinRoomController::JoinRoom() {
    const auto busy = loading->Begin();
    // Asked before the password is sent, so a player who may not enter never joins.
    if (!co_await MayEnterRoom(gameMode)) {
        Close();
        co_return;
    }
    // A copy, because OnShow can set roomId for another room during the waits below. The join and
    // the reading of the room must concern the same id.
    const int id = roomId;
    const auto answer = co_await Client::SessionData::JoinRoom(id, roomPassInput->GetText());
    // The window stays open and keeps the password, so the player can try again. The same holds
    // for a wrong password.
    if (!answer) co_return;
    if (answer->response_code() == WrongPassword) {
        co_return ShowNotification(GetLocalizedValue("room_wrongpassword"), Mood::Bad);
    }
    const auto room = co_await GetRoomData(id);
    if (room) LobbyAndRoomManager::JoinRoom(room);
}

void JoinRoomController::Close() { Foundation::MenuManager::Close(GetPath()); }

void JoinRoomController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("closeButton", closeButton)("joinButton", joinButton)("roomIdText", roomIdText)("roomNameText", roomNameText);
    f("roomPassInput", roomPassInput)("loading", loading);
}

}  // namespace Menu::Match
