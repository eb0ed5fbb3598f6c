/*
 * Reads players' pictures through one cell for each user id, uploads new ones and sends reports of
 * profiles. An upload that worked invalidates the cell of that player, so the next read asks the
 * back end again.
 */
#include "client/session/ProfilePictures.h"

#include "client/session/SessionData.h"
#include "services/clients/PlayerReportService.h"
#include "services/clients/ProfilePictureService.h"
#include "services/schemas/PlayerReportServiceModel.pb.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"

namespace Client::SessionData {

using PictureModel::ProfilePictureData;

namespace {

Cells<int, Found<ProfilePictureData>> cachedProfilePictureData(30);

Task<Found<ProfilePictureData>> Fetch(int userId) {
    // 0 means that there is none. Whoever shows pictures asks again by himself.
    auto found = co_await Ask(ProfilePictureService::Instance().GetProfilePictureData(userId),
                              {.codes = {1}, .silent = {0}, .isPolled = true});
    // Code 0 is silent, so it arrives here as a found reply and is turned into None. A failed
    // request stays an empty Found, so callers can tell "no picture" from "not known".
    co_return found && found->response_code() != 1 ? Found<ProfilePictureData>::None() : found;
}

}  // namespace

Task<Found<ProfilePictureData>> GetProfilePictureData(int userId) {
    return cachedProfilePictureData[userId].Get([userId] { return Fetch(userId); });
}

Task<std::pair<Found<ProfilePictureData>, int>> UploadProfilePicture(int userId, std::string rawData,
                                                                     std::string hash) {
    constexpr int Ok = 200;
    const auto reply =
        co_await ProfilePictureService::Instance().UploadProfilePicture(userId, std::move(rawData), std::move(hash));
    if (reply.status != Ok) co_return {{}, reply.status};
    ProfilePictureData refusal;
    if (reply.message.response_code() != 1) {
        refusal.set_response_code(reply.message.response_code());
        co_return {std::move(refusal), Ok};
    }
    // Code 1 with a message is a refusal as well. Only the message is passed on, so the code in
    // the result stays at its default.
    if (!reply.message.message().empty()) {
        refusal.set_message(reply.message.message());
        co_return {std::move(refusal), Ok};
    }
    cachedProfilePictureData[userId].Invalidate();
    co_return {ProfilePictureData(reply.message), Ok};
}

Task<std::pair<bool, int>> SendReportProfile(int playerId, Services::PlayerReportType reportType) {
    const auto sent = co_await Ask(PlayerReportService::Instance().ReportProfile(playerId, reportType), Accepted);
    // 0 means that this report was sent and was the last one; -1 means that it wasn't sent.
    co_return {bool(sent), sent ? sent->remaining_quota() : -1};
}

}  // namespace Client::SessionData
