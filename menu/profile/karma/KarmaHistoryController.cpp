#include "menu/profile/karma/KarmaHistoryController.h"

#include "client/session/Account.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

FOUNDATION_MENU("karmahistory", KarmaHistoryController);
ENGINE_SHEET(KarmaHistoryController,
             "1200x860 (#'@profile_karmalog' _ closeButton) / karmaHistoryList+(_ emptyText'@profile_nokarmalog' _):1");

void KarmaHistoryController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("closeButton", closeButton)("karmaHistoryList", karmaHistoryList).Template("rowTemplate", rowTemplate);
    f("emptyText", emptyText);
}

void KarmaHistoryController::OnAwake() {
    rows.SetUp(rowTemplate, &karmaHistoryList->GetContent()->GetObject());
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Pop(GetPath(), true); });
    emptyText->GetObject().SetActive(false);
}

Engine::Task<void> KarmaHistoryController::GetKarmaHistory() {
    const auto showing = GetShowing();
    const auto log = co_await Client::SessionData::GetKarmaHistory();
    if (!log || showing.IsCanceled()) co_return;
    for (int i = 0; i < log->size(); ++i) rows.Place(i, i)->SetLogInfo(log->Get(i));
    rows.Trim(static_cast<std::size_t>(log->size()));
    emptyText->GetObject().SetActive(log->empty());
}

}  // namespace Menu::Profile
