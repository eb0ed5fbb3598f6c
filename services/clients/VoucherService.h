// Redeems the codes that players type or scan. The service has the address of the account service.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/VoucherServiceModel.fwd.h"

namespace Services {

namespace VoucherModel = trivanta::services::voucher::model;

class VoucherService : public ServiceOf<VoucherService> {
public:
    VoucherService() : ServiceOf(ServiceConnections::Current().AccountServiceUrl, "{0} VoucherService.{1} {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    auto Claim(const std::string& key) { return Post<VoucherModel::VoucherInfo>("api/voucher", {{"secret", key}}); }
};

}  // namespace Services
