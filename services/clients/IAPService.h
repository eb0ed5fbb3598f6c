// What is sold for money through the device's store, and the bonuses on it.
#pragma once

#include "services/clients/Service.h"
#include "services/clients/ids/Platform.h"
#include "services/schemas/IAPServiceModel.fwd.h"

namespace Services {

namespace AccountModel = trivanta::services::account::model;

class IAPService : public ServiceOf<IAPService> {
public:
    IAPService();
    ~IAPService() override;

    /// The catalogue as `GetIAPList` found it last.
    const std::vector<AccountModel::ProductDetail>& Products() const { return products; }
    /// The store's ids of these products, in the same order.
    const std::vector<std::string>& ProductIds() const { return productIds; }

    Engine::Task<Reply<AccountModel::IAPResult>> GetIAPList(Platform platform);
    Engine::Task<Reply<AccountModel::IAPBonusResult>> GetIAPBonus();

private:
    /// Refused players aren't told why: the reason is in the log.
    template <class T>
    Engine::Task<Reply<T>> Ask(Path path, Label label);

    std::vector<AccountModel::ProductDetail> products;
    std::vector<std::string> productIds;
};

}  // namespace Services
