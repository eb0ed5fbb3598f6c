// `VoucherHistoryNotification`: a red dot while there is a voucher that the player hasn't seen yet.
#pragma once

#include "menu/widgets/RedDotNotification.h"

namespace Menu::Events {

class VoucherHistoryNotification : public RedDotNotification {
protected:
    void OnStart() override;
    Engine::Task<> RefreshDataByAction() override;
};

}  // namespace Menu::Events
