// `KarmaHistoryController`: how the player's karma changed, and why.
#include "client/session/Account.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/profile/karma/KarmaHistoryObject.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

// Lists the changes of the player's karma, and reads them again whenever the menu is shown or
// comes back from being hidden. `Read` starts `GetKarmaHistory` through `reading`, which the
// list's reload also uses. The answer is written into rows keyed by their position, so a new read
// refills the rows that exist.
class KarmaHistoryController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Read(); }
    void OnUnhidden(const std::string& path) override { Read(); }

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return GetKarmaHistory(); });
    }
    Engine::Task<void> GetKarmaHistory();

    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Foundation::ExtendedScrollRect> karmaHistoryList;
    Engine::Ref<KarmaHistoryObject> rowTemplate;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, KarmaHistoryObject> rows;
    Reading reading;
};

FOUNDATION_MENU("karmahistory", KarmaHistoryController);
ENGINE_SHEET(KarmaHistoryController,
             "1200x860 (#'@profile_karmalog' _ closeButton) / karmaHistoryList+(_ emptyText'@profile_nokarmalog' _):1");

void KarmaHistoryController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("closeButton", closeButton)("karmaHistoryList", karmaHistoryList).Template("rowTemplate", rowTemplate);
    f("emptyText", emptyText)("loadingIndicator", loadingIndicator);
}

void KarmaHistoryController::OnAwake() {
    // Has to come before the first read, which places its rows in the list's content.
    rows.SetUp(rowTemplate, &karmaHistoryList->GetContent()->GetObject());
    karmaHistoryList->Reload.Add(this, [this] { Forget(reading.Again()); });
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    // Hidden until an answer proves the log empty, or it would claim so while the log is still
    // loading.
    emptyText->GetObject().SetActive(false);
}

Engine::Task<void> KarmaHistoryController::GetKarmaHistory() {
    const auto showing = GetShowing();
    // The indicator is asked for after a reload by the player or when there are no rows yet. A
    // read on coming back to a filled list passes false.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || rows.Count() == 0);
    // The qualified name picks the session's function; without it the method would call itself.
    const auto log = co_await Client::SessionData::GetKarmaHistory();
    if (showing.IsCanceled()) co_return;
    // A failed read marks the list and leaves the old rows in place; a later success takes the
    // mark away.
    karmaHistoryList->SetFailed(!log);
    if (!log) co_return;
    reading.End();
    // The index is the key: if the log shrinks from 5 entries to 3, rows 0 to 2 are refilled and
    // `Trim(3)` removes the rest.
    for (int i = 0; i < log->size(); ++i) rows.Place(i, i)->SetLogInfo(log->Get(i));
    rows.Trim(static_cast<std::size_t>(log->size()));
    emptyText->GetObject().SetActive(log->empty());
}

}  // namespace Menu::Profile
