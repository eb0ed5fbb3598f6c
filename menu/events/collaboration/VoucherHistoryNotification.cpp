/*
 * Sets the red dot from HasNewVoucher, at the start and again whenever the voucher history is
 * updated; an unknown answer leaves the dot as it was.
 */
#include "menu/events/collaboration/VoucherHistoryNotification.h"

#include "client/session/EventBoards.h"

namespace Menu::Events {

using namespace Client::SessionData;

ENGINE_COMPONENT(VoucherHistoryNotification);

void VoucherHistoryNotification::OnStart() {
    EventCollab1VoucherHistoryUpdated.Add(this, [this] { OnActionTriggered(); });
    OnActionTriggered();
}

Engine::Task<> VoucherHistoryNotification::RefreshDataByAction() {
    const Answer isNew = co_await HasNewVoucher();
    if (isNew != Answer::Unknown) SetShown(isNew == Answer::Yes);
}

}  // namespace Menu::Events
