// The pictures that players have uploaded: where they are, and the player's own.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/ProfilePictureServiceModel.fwd.h"

namespace Services {

namespace PictureModel = trivanta::services::profilePicture::model;

/// Every success has status 200 here.
class ProfilePictureService : public ServiceOf<ProfilePictureService> {
public:
    ProfilePictureService()
        : ServiceOf(ServiceConnections::Current().ProfilePictureServiceUrl, "{0}, ProfilePictureService{1} : {2}") {}

    /// A `response_code` of 0 means that the player has none.
    Engine::Task<Reply<PictureModel::ProfilePictureData>> GetProfilePictureData(int userId);
    /// `file` is a JPEG file, `hash` its MD5 digest.
    Engine::Task<Reply<PictureModel::ProfilePictureData>> UploadProfilePicture(int userId, std::string file,
                                                                               std::string hash);

private:
    Engine::Task<Reply<PictureModel::ProfilePictureData>> Await(Engine::Task<Engine::HttpResponse> response,
                                                                Label label);
};

}  // namespace Services
