// How the referee's answers are read, and how the device learns its public address.
#include "services/clients/JudgeService.h"

#include <arpa/inet.h>

#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "engine/core/Trim.h"
#include "services/schemas/JudgeServiceModel.pb.h"

namespace Services {

namespace {

bool IsAddress(const std::string& text) {
    in6_addr address;
    if (text.find('\0') != std::string::npos) return false;  // the system's functions would take the text to end there
    return inet_pton(AF_INET, text.c_str(), &address) == 1 || inet_pton(AF_INET6, text.c_str(), &address) == 1;
}

template <class T>
T MessageOf(const Engine::HttpResponse& response) {
    std::optional<T> message = Engine::ParseMessage<T>(response.body);
    if (!message) throw std::runtime_error("The answer of the referee service can't be read");
    return std::move(*message);
}

}  // namespace

template <class T>
Engine::Task<T> JudgeService::Take(Engine::Task<Engine::HttpResponse> response) {
    co_return MessageOf<T>(co_await std::move(response));
}

/// The answer becomes a header of every request, and it comes from a stranger: only an address will do.
Engine::Task<> JudgeService::GetIp() {
    if (clientProto.headers.contains("ip")) co_return;
    const std::string& service = ServiceConnections::Current().PublicAddressService;
    const Engine::HttpResponse response =
        co_await Engine::Download(service, {.timeout = clientProto.timeout, .limit = 1024}).response;
    const std::string found(Engine::Trim(response.body));
    if (!response.IsSuccess() || !IsAddress(found)) throw std::runtime_error("The device's public address isn't known");
    clientProto.headers["ip"] = ip = found;
}

Engine::Task<JudgeModel::LoginResult> JudgeService::Login(std::string username, std::string password) {
    const Engine::HttpResponse response = co_await Send(clientProto, Engine::HttpVerb::Post, "api/judge/Login",
                                                        {{"username", username}, {"password", password}});
    co_await GetIp();
    if (!response.IsSuccess()) Engine::Log::Info("{}", response.body);
    co_return MessageOf<JudgeModel::LoginResult>(response);
}

Engine::Task<JudgeModel::RoomListResult> JudgeService::RoomList() {
    const Engine::HttpResponse response = co_await Send(clientProto, Engine::HttpVerb::Get, "api/judge/Room");
    if (response.status != 200) Engine::Log::Info("{}", response.body);
    co_return MessageOf<JudgeModel::RoomListResult>(response);
}

Engine::Task<JudgeModel::UpdateRoomResult> JudgeService::StartGame() {
    if (!clientProto.headers.contains("ip")) throw std::logic_error("A referee signs in before a battle starts");
    Engine::Log::Info("{}", clientProto.headers["ip"]);
    co_return co_await Ask<JudgeModel::UpdateRoomResult>(Engine::HttpVerb::Post, {"api/judge/Room/{}/Start", roomId});
}

}  // namespace Services
