// The answers that a contented server gives where an empty message or a mere "done" would mean something else. A file
// of world/ that remembers more of a matter takes its rows over: delete them here.
#include <google/protobuf/descriptor.h>
#include <google/protobuf/message.h>
#include <google/protobuf/text_format.h>

#include "peers/BackEnd.h"

namespace Peers {

namespace {

struct MessageRow {
    const char* operation;
    const char* type;  // below "trivanta.services."
    const char* fields;
};
constexpr MessageRow messages[] = {
    {"GET api/lobby/Match", "lobby.model.MatchLobbyResult", ""},
    {"POST api/daily", "daily.model.DailyLoginInfo", "response_code: 1"},
};

struct TextRow {
    const char* operation;
    int status;
    const char* text;
};
constexpr TextRow texts[] = {
    {"GET api/version/{}", 200, "1.0"},
    {"GET api/version/asset/{}", 200, "1"},
    {"GET api/chat/LoginLive", 200, "login-token"},
    {"GET api/chat/JoinLive", 200, "join-token"},
};

BackEnd::Reply MakeReply(const MessageRow& row) {
    const std::string name = std::string("trivanta.services.") + row.type;
    const auto* type = google::protobuf::DescriptorPool::generated_pool()->FindMessageTypeByName(name);
    const auto* prototype = google::protobuf::MessageFactory::generated_factory()->GetPrototype(type);
    const std::unique_ptr<google::protobuf::Message> message(prototype->New());
    if (!google::protobuf::TextFormat::ParseFromString(row.fields, message.get())) {
        throw std::logic_error(fmt::format("{} has no such fields: {}", name, row.fields));
    }
    return *message;
}

void AnswerPlainly(BackEnd& backEnd) {
    for (const MessageRow& row : messages) backEnd.Answer(row.operation, MakeReply(row));
    for (const TextRow& row : texts) backEnd.Answer(row.operation, BackEnd::Reply(row.text, row.status));
}
PEERS_SERVE(AnswerPlainly);

}  // namespace

}  // namespace Peers
