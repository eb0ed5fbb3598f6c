#include "menu/events/collaboration/VoucherHistoryNotification.h"

#include "client/session/EventBoards.h"
#include "engine/device/StoredValues.h"
#include "services/schemas/PartnerServiceModel.pb.h"

namespace Menu::Events {

using namespace Client::SessionData;
using Engine::DateTime;

ENGINE_COMPONENT(VoucherHistoryNotification);

namespace {
constexpr char LastCheck[] = "eventcollab1voucherhistory_lastcheck";
}

std::optional<DateTime> GetLastVoucherCheck() { return DateTime::Parse(Engine::StoredSettings().GetText(LastCheck)); }

void KeepVoucherCheck() {
    Engine::StoredSettings().SetText(LastCheck, DateTime::UtcNow().ToText(DateTime::Iso));
    Engine::StoredSettings().Save();
}

void VoucherHistoryNotification::OnStart() {
    EventCollab1VoucherHistoryUpdated.Add(this, [this] { OnActionTriggered(); });
    OnActionTriggered();
}

Engine::Task<> VoucherHistoryNotification::RefreshDataByAction() {
    const auto history = co_await GetEventCollab1VoucherHistory();
    if (!history) co_return;
    const auto lastCheck = GetLastVoucherCheck();
    const auto& vouchers = history->voucher_history();
    SetShown(!vouchers.empty() && (!lastCheck || *lastCheck < DateTime(vouchers[0].timestamp())));
}

}  // namespace Menu::Events
