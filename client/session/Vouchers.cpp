/*
 * Reads the active vouchers through a cell, and redeems codes, handing their rewards to
 * `RefreshGranted`.
 */
#include "client/session/Vouchers.h"

#include "client/analytics/DataCollection.h"
#include "client/session/SessionData.h"
#include "services/clients/AccountService.h"
#include "services/clients/VoucherService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/VoucherServiceModel.pb.h"

namespace Client::SessionData {

// Purchases in Shop.cpp empty this cell too, so it can't move into an unnamed namespace.
Cell<Found<AccountModel::ActiveVoucherResult>> voucherResult(10);

Task<Found<AccountModel::ActiveVoucherResult>> GetActiveVoucher(bool forceUpdate) {
    if (forceUpdate) voucherResult.Invalidate();
    return voucherResult.Get(UserId(), &AccountService::ActiveVoucher);
}

Task<Found<VoucherModel::VoucherInfo>> ClaimVoucher(std::string code) {
    // Only code 1 counts as redeemed. The two silent codes are left for the caller to explain.
    return Ask(VoucherService::Instance().Claim(code), {.codes = {1}, .silent = {UnknownCode, UsedCode}},
               [](const auto& reply) { RefreshGranted(reply.rewards(), DataCollection::ClaimVoucher); });
}

}  // namespace Client::SessionData
