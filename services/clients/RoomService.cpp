// Making a room takes two requests: one for the room, one for its data.
#include "services/clients/RoomService.h"

#include "game/protocol/BattleResult.pb.h"
#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Services {

namespace {

// Wraps a failure's text in a room, so that callers can read `message` from the pointer instead of
// meeting a null one.
std::shared_ptr<RoomModel::RoomData> Failed(const std::string& text) {
    auto room = std::make_shared<RoomModel::RoomData>();
    room->set_message(text);
    return room;
}

}  // namespace

RoomService::RoomService() : ServiceOf(ServiceConnections::Current().RoomServiceUrl, "{0} RoomService.{1} {2}") {}

// Defined here because destroying `rooms` needs the complete `RoomInfo`, which the header only
// declares.
RoomService::~RoomService() = default;

std::string RoomService::ParseErrorCode(int code) {
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {201, "Invalid room_id"},
        {202, "Wrong password"},
        {203, "No available slot"},
        {204, "Already in room"},
        {301, "Not in room"},
        {302, "Invalid slot"},
        {303, "Occupied slot"},
        {304, "Empty slot"},
        {402, "Not room master"},
        {403, "Invalid room state"},
        {501, "User not in room"},
        {601, "Invalid ksatriya_id"},
        {602, "Invalid ksatriya_skin_id"},
        {603, "Invalid mantra_id"},
        {604, "Ksatriya not selected"},
        {605, "Ksatriya_id not owned"},
        {606, "Not locked"},
        {607, "Ksatriya_id is used or banned"},
        {608, "Invalid yantra page"},
    };
    return ErrorText(texts, code);
}

Engine::Task<> RoomService::Refresh() {
    const Path firstPage("api/room/1/{}", RefreshCount);
    Answer answer = co_await Exchange(Send(clientProto, Engine::HttpVerb::Get, firstPage), LogBody);
    // A refused request keeps the rooms of the last refresh. The list is cleared only after this
    // point, so it also stays visible while the request is under way; a success that can't be
    // parsed leaves it empty.
    if (!answer.succeeded) co_return;
    rooms.clear();
    RoomModel::ListRoomResult list;
    if (Parse(answer, list)) rooms.assign(list.room_list().begin(), list.room_list().end());
}

Engine::Task<Reply<std::shared_ptr<RoomModel::RoomData>>> RoomService::GetRoomData(int roomId) {
    DataReply<RoomModel::GetRoomStatusResult> reply =
        co_await GetData<RoomModel::GetRoomStatusResult>({"api/room/{}", roomId});
    Reply<std::shared_ptr<RoomModel::RoomData>> room{.status = reply.status};
    // Three outcomes: a failure gives a room that holds only the text, room data are moved out of
    // the reply, and an answer without room data leaves the pointer null.
    if (!reply.data) {
        room.message = Failed(reply.text);
    } else if (reply.data->has_room_data()) {
        room.message = std::make_shared<RoomModel::RoomData>(std::move(*reply.data->mutable_room_data()));
    }
    co_return room;
}

// Not a coroutine: `form` may refer to a temporary of the caller, and `Send` copies it into the
// request before this returns. `Load` keeps only the task and the label's pointer.
Engine::Task<RoomService::NewRoom> RoomService::CreateAndLoad(const char* path, const Form& form, const char* label) {
    return Load(Send(clientProto, Engine::HttpVerb::Post, path, form), label);
}

Engine::Task<RoomService::NewRoom> RoomService::Load(Engine::Task<Engine::HttpResponse> created, const char* label) {
    Answer answer = co_await Exchange(std::move(created), label);
    RoomModel::CreateRoomResult result;
    // When the creation itself fails, no second request is sent, `currentRoom` keeps its old value
    // and `responseCode` stays -1.
    if (!Parse(answer, result)) co_return NewRoom{Failed(answer.text), answer.status};
    const auto room = co_await GetRoomData(result.room_id());
    // Set even if loading failed, so it can hold a room with just an error text, or null. It
    // shares its object with the returned `NewRoom`.
    currentRoom = room.message;
    // The status is that of the loading, the code that of the creation: code 1 followed by a load
    // that ends in 500 yields status 500 with `responseCode` 1.
    co_return NewRoom{room.message, room.status, result.response_code()};
}

}  // namespace Services
