// The vouchers of partners that the player has obtained. The service has the address of the data service, and the log
// names it so, too.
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
