// What is sold for money through the device's store, and the bonuses on it.
#pragma once

#include "services/clients/Service.h"
#include "services/clients/ids/Platform.h"
#include "services/schemas/IAPServiceModel.fwd.h"

namespace Services {

namespace Account = trivanta::services::account::model;

class IAPService : public ServiceOf<IAPService> {
public:
    IAPService();
    ~IAPService() override;

    /// The catalogue as `GetIAPList` found it last.
    const std::vector<Account::ProductDetail>& Products() const { return products; }
    /// What the store calls them, in the same order.
    const std::vector<std::string>& ProductIds() const { return productIds; }

    Engine::Task<Reply<Account::IAPResult>> GetIAPList(Platform platform);
    Engine::Task<Reply<Account::IAPBonusResult>> GetIAPBonus();

private:
    /// Refused players aren't told why: the reason is in the log.
    template <class T>
    Engine::Task<Reply<T>> Ask(Path path, Label label);

    std::vector<Account::ProductDetail> products;
    std::vector<std::string> productIds;
};

}  // namespace Services
