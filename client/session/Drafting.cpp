#include "client/session/Drafting.h"

#include "client/session/Insist.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "services/clients/RoomService.h"
#include "services/clients/ids/HttpStatusCode.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Client::SessionData {

namespace {

/// No such room; the player isn't in it. It is what a match that falls apart looks like, and the screen leads him home.
const Codes Gone{201, 301, 501};
const Rule Reading{.codes = {0, 1, 215}, .silent = Gone, .hidden = {215}, .isPolled = true};
const Rule Equipping{.codes = {0, 1, 215}, .hidden = {215}};
const Rule Locking{.codes = {0, 1, 215, 303}, .hidden = {215, 303}, .isUrgent = true};
const Rule Selecting{.codes = {0, 1, 215, 304}, .hidden = {215, 304}, .isUrgent = true};

/// Sends what the player takes with his hero. He reads nothing of one that is lost on its way: the screen sees that the
/// server lacks it, and sends it again.
template <class M>
Task<Found<M>> Equip(Task<Services::Reply<M>> answer) {
    auto reply = co_await InTime(std::move(answer));
    if (!IsAnswered(reply)) co_return {};
    co_return co_await Ask(std::move(reply), Equipping);
}

}  // namespace

Task<Found<RoomModel::LobbyRefresh>> GetDraftingStatus(int roomId) {
    return Ask(RoomService::Instance().LobbyStatus_v2(roomId), Reading);
}
Task<Found<RoomModel::ResultDraftingMode>> GetBanPickStatus(int roomId) {
    return Ask(RoomService::Instance().DraftingMode(roomId), {.hidden = Gone, .isPolled = true});
}

Task<Found<RoomModel::LockingResult>> Lock(int roomId) { return Ask(RoomService::Instance().Locking(roomId), Locking); }
Task<Found<RoomModel::LockingResult>> BanPickLock(int roomId) {
    return Ask(RoomService::Instance().Locking_v2(roomId), Locking);
}
Task<Found<RoomModel::LockingResult>> Unlock(int roomId) {
    return Ask(RoomService::Instance().Unlocking(roomId), Locking);
}
Task<Found<RoomModel::SelectKsatriyaResult>> Select(int roomId, Game::KsatriyaId ksatriyaId) {
    return Ask(RoomService::Instance().SelectKsatriya(roomId, int(ksatriyaId)), Selecting);
}
Task<Found<RoomModel::SelectKsatriyaResult>> BanPickSelect(int roomId, Game::KsatriyaId ksatriyaId) {
    return Ask(RoomService::Instance().SelectKsatriya_v2(roomId, int(ksatriyaId)), Selecting);
}
Task<Found<RoomModel::SelectKsatriyaSkinResult>> Select(int roomId, Game::KsatriyaSkinId skinId) {
    return Equip(RoomService::Instance().SelectKsatriyaSkin(roomId, int(skinId)));
}
Task<Found<RoomModel::SelectMantraResult>> Select(int roomId, Game::MantraId mantraId) {
    return Equip(RoomService::Instance().SelectMantra(roomId, int(mantraId)));
}
Task<Found<RoomModel::ResultUpdateRoom>> Select(int roomId, Game::VahanaSkinId vahanaId) {
    auto reply = co_await InTime(RoomService::Instance().SelectVahanaSkin(roomId, int(vahanaId)));
    Engine::Log::Info("{} {}", Engine::MessageText(reply.message), TextOf(HttpStatusCode(reply.status)));
    co_return co_await Equip(Task<decltype(reply)>::Of(std::move(reply)));
}
Task<Found<RoomModel::SelectYantraResult>> SelectYantra(int roomId, int yantraPage) {
    return Equip(RoomService::Instance().SelectYantra(roomId, yantraPage));
}

}  // namespace Client::SessionData
