// The time until missions begin anew, and the response codes of the mission service.
#include "services/clients/MissionService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Services {

std::string MissionService::ParseErrorCode(int code) {
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {800, "Invalid mission"},
        {801, "Mission not found"},
        {802, "Mission is claimed or not complete"},
        {803, "Energy reward not found"},
        {804, "Energy reward claimed"},
        {805, "Not enough energy"},
    };
    return ErrorText(texts, code);
}

/// A refusal brings the same message as a success.
Engine::Task<Reply<MissionModel::Reset>> MissionService::TimeRemaining() {
    Answer answer =
        co_await Exchange(Send(clientProto, Engine::HttpVerb::Get, "api/Mission/Reset"), {"{2}", LogNothing});
    const int refusal = answer.succeeded ? 0 : answer.status;
    answer.succeeded = answer.error.empty();
    Reply<MissionModel::Reset> reply;
    if (!Parse(answer, reply.message)) reply = FailureReply<MissionModel::Reset>(answer.text);
    reply.status = refusal != 0 ? refusal : answer.status;
    reply.read = "TimeRemaining";
    co_return reply;
}

}  // namespace Services
