// Codes that players redeem, and the vouchers that are active.
#pragma once

#include <string>

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"
#include "services/schemas/VoucherServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;
namespace VoucherModel = trivanta::services::voucher::model;

Task<Found<AccountModel::ActiveVoucherResult>> GetActiveVoucher(bool forceUpdate);
inline constexpr int UnknownCode = 100, UsedCode = 101;
/// Redeems a code as it was typed or scanned. The caller tells of these two refusals.
Task<Found<VoucherModel::VoucherInfo>> ClaimVoucher(std::string code);

extern Cell<Found<AccountModel::ActiveVoucherResult>> voucherResult;

}  // namespace Client::SessionData
