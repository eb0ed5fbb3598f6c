// Pictures that players upload of themselves, as the back end describes them: the file on the content server and its
// MD5. And reports of profiles that nobody should have to see.
#pragma once

#include <string>
#include <utility>

#include "client/session/Found.h"
#include "services/clients/ids/PlayerReportType.h"
#include "services/schemas/ProfilePictureServiceModel.fwd.h"

namespace Client::SessionData {

namespace PictureModel = trivanta::services::profilePicture::model;

/// Nothing for a player without a picture.
Task<Found<PictureModel::ProfilePictureData>> GetProfilePictureData(int userId);
/// The reply of the back end, and the HTTP status. Shows no error. A refusal has only a code or only a message; there
/// is no reply when the back end couldn't be asked.
Task<std::pair<Found<PictureModel::ProfilePictureData>, int>> UploadProfilePicture(int userId, std::string rawData,
                                                                                   std::string hash);
/// Whether it was sent, and how many more the player may send; -1 when it wasn't.
Task<std::pair<bool, int>> SendReportProfile(int playerId, Services::PlayerReportType reportType);

}  // namespace Client::SessionData
