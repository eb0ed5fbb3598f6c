// The parts of signing in that are more than plain requests.
#include "services/clients/LoginService.h"

#include "engine/core/Json.h"
#include "engine/core/Trim.h"
#include "engine/device/DeviceInfo.h"
#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/LoginServiceModel.pb.h"

namespace Services {

std::string LoginService::ParseErrorCode(int code) {
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {5, "Invalid user"},
        {6, "Invalid account type"},
        {7, "Other account already bound"},
        {8, "Account already bound to other id"},
    };
    return ErrorText(texts, code);
}

std::string LoginService::GameCenterAuth::ToJson() const {
    return Engine::Json()
        .Set("PlayerId", PlayerId)
        .Set("BundleId", BundleId)
        .Set("Name", Name)
        .Set("PublicKeyUrl", PublicKeyUrl)
        .Set("Signature", Signature)
        .Set("Salt", Salt)
        .Set("Timestamp", Timestamp)
        .Write();
}

Engine::Task<Reply<std::string>> LoginService::Ask(Path path, Label label) {
    Engine::HttpClient anonymous(ServiceConnections::Current().LoginServiceUrl);
    auto reply = co_await Read<std::string>(Send(anonymous, Engine::HttpVerb::Get, path), label);
    if (reply.status == 200) reply.message = std::string(Engine::Trim(reply.message));
    if (reply.message.starts_with('<')) reply.status = noAnswer;  // a hotspot's page
    co_return reply;
}

Engine::Task<Reply<LoginModel::BindInfo>> LoginService::Device() {
    const Engine::DeviceInfo& device = Engine::ThisDevice();
    return Post<LoginModel::BindInfo>("api/login/Device",
                                      {{"uid", device.uniqueId},
                                       {"device_model", device.model},
                                       {"os", device.system},
                                       {"processor_type", device.processor},
                                       {"processor_count", device.processorCount},
                                       {"processor_freq", device.processorMegahertz},
                                       {"ram", device.memoryMegabytes},
                                       {"gpu_vendor", device.graphicsVendor},
                                       {"gpu_type", device.graphicsInterface},
                                       {"gpu_name", device.graphicsDevice},
                                       {"gpu_memory", device.graphicsMegabytes}},
                                      LogBody);
}

}  // namespace Services
