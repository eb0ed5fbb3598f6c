// The Vikara shop: a part of the tournament service that names items, their prices and what they hold. Nothing uses
// this yet.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/VikaraShopModel.fwd.h"

namespace Services {

namespace TournamentModel = trivanta::services::tournament::model;

class VikaraShopService : public ServiceOf<VikaraShopService> {
public:
    VikaraShopService()
        : ServiceOf(ServiceConnections::Current().TournamentServiceUrl, "{0} VikaraShopService.{1} {2}") {}

    auto GetVikaraShop() { return Get<TournamentModel::VikaraShopResult>("api/vikarashop"); }
};

}  // namespace Services
