// The vouchers of partners that the player has obtained. It stands at the data service, and is logged as a part of it.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/PartnerServiceModel.fwd.h"

namespace Services {

namespace PartnerModel = trivanta::services::partner::model;

class PartnerService : public ServiceOf<PartnerService> {
public:
    PartnerService() : ServiceOf(ServiceConnections::Current().DataServiceUrl, "{0} DataService.{1} {2}") {}

    auto GrabVoucherHistory() {
        return Get<PartnerModel::GrabVoucherHistoryResult>("api/partner/Grab/Voucher/user", "Feature");
    }
};

}  // namespace Services
