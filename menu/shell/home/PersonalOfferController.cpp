// `PersonalOfferController`: the list of the offers made to this player.
#include "client/analytics/OfferService.h"
#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/shell/home/PersonalizationOfferManager.h"

namespace Menu::Shell {

using Engine::Text;

// One row of the list. It knows only the id of its offer and raises it when pressed; fetching and
// showing are left to the screen.
class OfferItem : public Engine::Component {
public:
    Engine::Event<int> ShowOfferClicked;
    int OfferId = 0;

    void SetData(const Client::Offer& offer);
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> title, count;
    Engine::Ref<Foundation::Button> showOfferButton;
    Engine::Ref<Engine::Image> newIcon;
};

// Draws its rows from what PersonalizationOfferManager holds, and has the manager show an offer
// below tpPersonalizedOfferController. When that offer is closed, the offers are fetched again and
// the list is rebuilt, since the close count and the set of offers may have changed.
class PersonalOfferController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override { scrollRect->SetEnabled(false); }
    // The list is rebuilt and not just enabled, because FetchAgain may have ended while the screen
    // was hidden, and the manager's offers may differ from the rows.
    void OnUnhidden(const std::string& path) override {
        scrollRect->SetEnabled(true);
        ShowList();
    }
    void OnClosed(const std::string& path) override;

private:
    void ShowList();
    Engine::Task<> ShowOffer(int offerId);
    void OnOfferClosed(const std::string& action);
    Engine::Task<> FetchAgain(std::string action);

    Engine::Ref<Engine::SceneObject> tpPersonalizedOfferController, showOfferUI;
    // The display whose Closed event this screen listens to, or none before the first offer is
    // shown. Whoever replaces it must first take the handler off the old one.
    Engine::Ref<Client::OfferDisplay> offerShowed;
    Engine::Ref<Engine::Text> noOfferIndicator;
    Engine::Ref<OfferItem> offerPrefab;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    // Rows keyed by offer id, though the manager keys its offers by title.
    Foundation::KeyedRows<int, OfferItem> offerList;
};

ENGINE_COMPONENT(OfferItem);
ENGINE_SHEET(OfferItem, "newIcon (title / count) showOfferButton'@personaloffer_show'");
FOUNDATION_MENU("personaloffer", PersonalOfferController);
ENGINE_SHEET(PersonalOfferController, "scrollRect:1+noOfferIndicator'@personaloffer_none'");

// ---- A row ----

void OfferItem::Fields(Engine::FieldList& f) {
    f("title", title)("count", count)("showOfferButton", showOfferButton)("newIcon", newIcon);
}

void OfferItem::OnCreated() {
    // OfferId is read at the press, not when the handler is added, so a row that SetData fills
    // anew reports its present offer.
    showOfferButton->ButtonUp.Add(this, [this] { ShowOfferClicked.Raise(OfferId); });
}

// For id 7, title "Offer 01" and a close count of 0, the row reads "7", then "Offer 01" on the
// next line, then "view: 0", with the new icon on. After one close it reads "view: 1" and the icon
// is off.
void OfferItem::SetData(const Client::Offer& offer) {
    OfferId = offer.id;
    title->SetText(Engine::Format("{0} \n {1}", offer.id, Text::Plain(offer.title)));
    count->SetText(Engine::Format("view: {0}", offer.closedCount));
    newIcon->SetEnabled(offer.closedCount == 0);
}

// ---- The screen ----

void PersonalOfferController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("scrollRect", scrollRect)("noOfferIndicator", noOfferIndicator).Template("offerPrefab", offerPrefab);
    f("tpPersonalizedOfferController", tpPersonalizedOfferController)("showOfferUI", showOfferUI);
}

void PersonalOfferController::OnAwake() {
    showOfferUI->SetActive(false);
    // The handler is added here, where a row is set up, and not in ShowList, which runs many times
    // over the same rows and would add it again each time.
    offerList.SetUp(offerPrefab, &scrollRect->GetContent()->GetObject(), [this](OfferItem& row) {
        row.ShowOfferClicked.Add(this, [this](int id) { Forget(ShowOffer(id)); });
    });
}

void PersonalOfferController::OnShow(const std::string&, const Foundation::ScreenData&) {
    const auto& offers = PersonalizationOfferManager::Instance;
    // The manager needs this host before any row can be pressed: without one, its ShowOffer
    // answers 0 and nothing appears.
    if (offers) offers->SetTPOfferController(*tpPersonalizedOfferController);
    ShowList();
    scrollRect->SetEnabled(true);
    scrollRect->GetContent()->SetAnchoredPosition({0, 0});
}

void PersonalOfferController::OnClosed(const std::string&) {
    scrollRect->SetEnabled(false);
    // The display is not owned by this screen and may raise Closed later, so the handler must come
    // off here.
    if (offerShowed) offerShowed->Closed.Remove(this, &PersonalOfferController::OnOfferClosed);
    offerList.Clear();
}

// Rows follow the order of the manager's map, which is by title. With two offers they take places
// 0 and 1, Trim(2) drops what is left over from a longer list, and the indicator is hidden. With
// no offers or no manager, index stays 0: every row goes and the indicator shows.
void PersonalOfferController::ShowList() {
    int index = 0;
    if (const auto& offers = PersonalizationOfferManager::Instance) {
        for (const auto& [title, offer] : offers->GetAllCurrentOffer())
            offerList.Place(offer.id, index++)->SetData(offer);
    }
    offerList.Trim(static_cast<std::size_t>(index));
    noOfferIndicator->GetObject().SetActive(index == 0);
}

Engine::Task<> PersonalOfferController::ShowOffer(int offerId) {
    // Taken before the await, so it stands for the showing in which the row was pressed. If that
    // one has ended by the time the answer comes, nothing is opened.
    const auto showing = GetShowing();
    const Engine::Ref offers = PersonalizationOfferManager::Instance;
    if (!offers || co_await offers->ShowOffer(offerId) != 1 || showing.IsCanceled()) co_return;
    // The search below may find the same display as last time; without this removal a single close
    // would then be handled twice.
    if (offerShowed) offerShowed->Closed.Remove(this, &PersonalOfferController::OnOfferClosed);
    offerShowed = tpPersonalizedOfferController->FindBelow<Client::OfferDisplay>(true);
    if (!offerShowed) co_return;
    offerShowed->Closed.Add(this, &PersonalOfferController::OnOfferClosed);
    // Turned on last, so a refused offer or a host without a display leaves the list uncovered.
    showOfferUI->SetActive(true);
}

// FetchAgain takes its string by value: it runs on after this call has returned, when the event's
// reference may no longer hold.
void PersonalOfferController::OnOfferClosed(const std::string& action) { Forget(FetchAgain(action)); }

Engine::Task<> PersonalOfferController::FetchAgain(std::string action) {
    showOfferUI->SetActive(false);
    // The fetch is asked for before the menu moves, and awaited after it, so the player is not
    // kept waiting for the answer.
    auto fetched = PersonalizationOfferManager::Instance->GetOffer();
    if (!action.empty()) Foundation::MenuManager::Show(action);
    co_await fetched;
    if (!GetShowing().IsCanceled()) ShowList();  // the player may have come back meanwhile
}

}  // namespace Menu::Shell
