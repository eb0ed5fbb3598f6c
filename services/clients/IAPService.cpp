// Reads the catalogue of the device's store, and keeps it.
#include "services/clients/IAPService.h"

#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "services/schemas/IAPServiceModel.pb.h"

namespace Services {

IAPService::IAPService() : ServiceOf(ServiceConnections::Current().IAPServiceUrl, "{0}, IAPService.{1} : {2}") {}

IAPService::~IAPService() = default;

template <class T>
Engine::Task<Reply<T>> IAPService::Ask(Path path, Label label) {
    Answer answer = co_await Exchange(Send(clientProto, Engine::HttpVerb::Get, path), label);
    Reply<T> reply;
    if (!Parse(answer, reply.message)) reply = FailureReply<T>(answer.error.empty() ? "IAPService" : answer.text);
    reply.status = answer.status;
    reply.read = label.operation;
    co_return reply;
}

Engine::Task<Reply<AccountModel::IAPResult>> IAPService::GetIAPList(Platform platform) {
    Reply<AccountModel::IAPResult> reply =
        co_await Ask<AccountModel::IAPResult>({"api/IAP/{}", TextOf(platform)}, "GetIAPList");
    if (reply.status / 100 != 2) co_return reply;
    Engine::Log::Info("{}", Engine::MessageText(reply.message));
    products.assign(reply.message.products().begin(), reply.message.products().end());
    productIds.clear();
    for (const AccountModel::ProductDetail& product : products) productIds.push_back(product.product_id());
    co_return reply;
}

Engine::Task<Reply<AccountModel::IAPBonusResult>> IAPService::GetIAPBonus() {
    return Ask<AccountModel::IAPBonusResult>("api/IAP/Bonus", "GetIAPBonus");
}

}  // namespace Services
