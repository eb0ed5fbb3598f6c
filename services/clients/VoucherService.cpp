// The replies of the voucher service, and its response codes.
#include "services/clients/VoucherService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/VoucherServiceModel.pb.h"

namespace Services {

std::string VoucherService::ParseErrorCode(int code) {
    static constexpr ErrorCode texts[] = {{1, "Success"}, {100, "Invalid key"}, {101, "Key is claim"}};
    return ErrorText(texts, code);
}

}  // namespace Services
