// Asks for pictures and sends the player's own.
#include "services/clients/ProfilePictureService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"

namespace Services {

// Both operations pass through here. `Read` has already turned a failure into a message with its
// text, so only the status is left to adjust: 201 / 100 is 2 and becomes 200, while 404 or 410
// stays as it is.
Engine::Task<Reply<PictureModel::ProfilePictureData>> ProfilePictureService::Await(
    Engine::Task<Engine::HttpResponse> response, Label label) {
    Reply<PictureModel::ProfilePictureData> reply =
        co_await Read<PictureModel::ProfilePictureData>(std::move(response), label);
    if (reply.status / 100 == 2) reply.status = 200;
    co_return reply;
}

Engine::Task<Reply<PictureModel::ProfilePictureData>> ProfilePictureService::GetProfilePictureData(int userId) {
    Label label("");
    // `Read` copies the operation's name into `reply.read` only when this is set, which tells
    // callers that nothing was changed.
    label.isRead = true;
    return Await(Send(clientProto, Engine::HttpVerb::Get, {"api/profilepicture?user_id={}", userId}), label);
}

Engine::Task<Reply<PictureModel::ProfilePictureData>> ProfilePictureService::UploadProfilePicture(int userId,
                                                                                                  std::string file,
                                                                                                  std::string hash) {
    // Built by hand because `Service::Send` can only write a body as form fields, and a picture
    // has to travel as a part with its own type and file name.
    Engine::HttpRequest request{Engine::HttpVerb::Post, "api/profilepicture/Upload"};
    request.headers["user_id"] = std::to_string(userId);
    request.body = std::vector<Engine::HttpPart>{
        {.name = "file", .content = std::move(file), .type = "image/jpg", .fileName = "randomFileName"},
        {.name = "hash", .content = std::move(hash), .type = "text/plain; charset=utf-8"}};
    // The label brings its own dot, since this service's refusal pattern has none before {1}: user
    // 7 gets "7, ProfilePictureService.Upload : ..." in the log.
    return Await(clientUpload.Send(std::move(request)), ".Upload");
}

}  // namespace Services
