// `VoucherHistoryNotification`: a red dot while there is a voucher that the player hasn't seen yet.
#pragma once

#include "engine/core/DateTime.h"
#include "menu/widgets/RedDotNotification.h"

namespace Menu::Events {

/// When the player last looked at his vouchers; nothing before the first time.
std::optional<Engine::DateTime> GetLastVoucherCheck();
void KeepVoucherCheck();

class VoucherHistoryNotification : public RedDotNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataByAction() override;
};

}  // namespace Menu::Events
