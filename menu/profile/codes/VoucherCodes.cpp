/*
 * Finds mistakes in a typed voucher code and claims the voucher. `FindCodeMistake` turns the
 * validator's verdict into a message, and `RedeemVoucher` sends the code, then reports a refusal
 * or shows the rewards.
 */
#include "menu/profile/codes/VoucherCodes.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Vouchers.h"
#include "client/texts/LocalizedData.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/clients/Validator.h"
#include "services/schemas/VoucherServiceModel.pb.h"

namespace Menu::Profile {

using Client::LocalizedData::GetLocalizedValue;

std::string FindCodeMistake(const std::string& code) {
    using enum Services::NameInvalidState;
    switch (Services::Validator::ValidateRedemCode(code)) {
        case NameEmpty:
            return GetLocalizedValue("playerprofile_errorcodeempty");
        case LengthNotSuitable:
            return GetLocalizedValue("playerprofile_errorcodelength");
        case ContainSpace:
            return GetLocalizedValue("playerprofile_errorcodespace");
        case ContainNotAlphaNumeric:
        case ContainNotEnglishAlphabet:
            return GetLocalizedValue("playerprofile_errorcodechar");
        // A verdict without a message of its own counts as no mistake, and callers take the empty
        // text as leave to send the code.
        default:
            return "";
    }
}

Engine::Task<> RedeemVoucher(std::string code, std::function<void()> onTaken) {
    using namespace Client::SessionData;
    const auto voucher = co_await ClaimVoucher(std::move(code));
    // Without an answer it ends here and `onTaken` isn't called, so the caller's menu stays open
    // with the code.
    if (!voucher) co_return;
    const int answer = voucher->response_code();
    if (answer == UnknownCode) co_return ShowNotification(GetLocalizedValue("profile_unknowncode"), Mood::Bad);
    if (answer == UsedCode) co_return ShowNotification(GetLocalizedValue("profile_usedcode"), Mood::Bad);
    // Called before the rewards are shown, so the menu where the code was typed closes first. The
    // callback is empty by default, hence the test.
    if (onTaken) onTaken();
    co_await ShowRewards(ToItems(voucher->rewards()), Client::DataCollection::ClaimVoucher);
}

}  // namespace Menu::Profile
