// `VahanaDetailController`: the list of mounts. The selected one is shown with a hero on its back.
//
//     MenuManager::Show("vahanadetail", {true, VahanaSkinId::VHN001});   // the one in use
//     MenuManager::Show("vahanadetail", {false, VahanaSkinId::VHN002});  // another one
#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Events.h"
#include "client/session/Items.h"
#include "client/session/Login.h"
#include "client/session/MapsAndMounts.h"
#include "client/session/Shop.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/heroes/CatalogueController.h"
#include "menu/heroes/VahanaInfo.h"
#include "menu/widgets/heroes/VahanaDisplay.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Client::LocalizedData::GetVahanaSkinString, Client::LocalizedParameter;
using Game::KsatriyaId, Game::VahanaSkinId;

// A type of its own gives the mounts' cards their own component and sheet, while the behaviour
// stays that of `CatalogueCard`.
class VahanaListItem : public CatalogueCard {};

// The base class runs the list and calls the overrides below: `LoadCatalogue` supplies the items
// and `ShowSelected` presents one of them. This class adds the display and the rider. The rider is
// chosen in `vahanaInfo`, which reports him through an event, and `currentKsatriya` keeps him for
// the next call of `ShowSelected`.
class VahanaDetailController : public CatalogueController {
public:
    VahanaDetailController();
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Only the display is switched off. `shownMount` and `currentKsatriya` stay, so `OnUnhidden`
    // can bring back the same picture.
    void OnHiding(const std::string&) override { mountDisplay->GetObject().SetActive(false); }
    void OnUnhidden(const std::string& path) override;
    void OnClosing(const std::string& path) override;
    void OnClosed(const std::string& path) override;

    Ref<CatalogueCard> GetCardTemplate() const override { return mountItemPrefab; }
    CatalogueItem Describe(int id) const override;
    Task<Catalogue> LoadCatalogue() override;
    Task<Answer> MayUse(int id) override { return CanRide(id); }
    Task<bool> IsSold(int id) override;
    void Store(int id) override;
    void ShowSelected(const CatalogueItem& item, int trialSeconds) override;
    void OnBought(int id) override;

private:
    void UpdateKsatriyaPreview(Game::KsatriyaId hero);

    Ref<VahanaDisplay> mountDisplay;
    Ref<VahanaInfo> vahanaInfo;
    Ref<VahanaListItem> mountItemPrefab;
    Game::KsatriyaId currentKsatriya = Game::KsatriyaId::NONE;
    // The mount that `mountDisplay` was last told to show; empty before the first one and after
    // closing.
    std::optional<int> shownMount;
};

namespace DataCollection = Client::DataCollection;

ENGINE_COMPONENT(VahanaListItem);
ENGINE_SHEET(VahanaListItem,
             "itemIcon:104 (itemName / itemDesc):1 (currentEquip'@preparation_currentuse' / "
             "haveTrialCard'@preparation_trialcard' / trialEventLeftIcon'@preparation_fornow' / "
             "unobtainedLayer'@preparation_unobtained'):150");
FOUNDATION_MENU("vahanadetail", VahanaDetailController);
FOUNDATION_EXAMPLE(VahanaDetailController, false, VahanaSkinId::VHN002);
ENGINE_SHEET(VahanaDetailController,
             "scrollRect:600 mountDisplay:1 (vahanaInfo / _ / info / infoWithButton / "
             "goToInventoryButton'@preparation_toinventory' / purchaseButton'@common_buy'! / "
             "equipButton'@preparation_ride'!):400");

VahanaDetailController::VahanaDetailController()
    : CatalogueController(Client::ItemType::Vahana, DataCollection::VahanaDetailPurchase) {}

void VahanaDetailController::Fields(FieldList& f) {
    CatalogueController::Fields(f);
    f("mountDisplay", mountDisplay)("vahanaInfo", vahanaInfo).Template("mountItemPrefab", mountItemPrefab);
}

void VahanaDetailController::OnAwake() {
    CatalogueController::OnAwake();
    // A rider picked in the info panel comes back through here to the display. The panel has
    // already noted him itself by then.
    vahanaInfo->KsatriyaPreviewChanged.Add(this, &VahanaDetailController::UpdateKsatriyaPreview);
}

void VahanaDetailController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // The screen takes two values: at 0 whether the mount is the one in use, at 1 the mount.
    const int shown = static_cast<int>(data.Get<VahanaSkinId>(1));
    mountDisplay->GetObject().SetActive(true);  // the screen may be back from below another one
    // Each opening starts with this rider, whoever was chosen the last time. It comes before
    // `Open` so that `currentKsatriya` is set when a selection is passed on to `vahanaInfo`.
    UpdateKsatriyaPreview(KsatriyaId::KSA001);
    if (data.Get<bool>(0)) {
        Open(shown, {});
    } else {
        // The mount that was asked for isn't the one in use here, so the latter is read from the
        // local settings and both are handed over.
        const int stored = static_cast<int>(Client::PersistentLocalData::GetLastUsedVahana());
        Open(stored, shown, static_cast<int>(VahanaSkinId::VHN000));
    }
}

void VahanaDetailController::OnUnhidden(const std::string& path) {
    CatalogueController::OnUnhidden(path);
    mountDisplay->GetObject().SetActive(true);
    // Puts the rider from before the hiding back on the mount, not the one that `OnShow` begins
    // with.
    UpdateKsatriyaPreview(currentKsatriya);
}

void VahanaDetailController::OnClosing(const std::string&) {
    mountDisplay->Close();
    // Otherwise opening the screen again with the same mount would look like no change to
    // `ShowSelected`, and the closed display would stay without it.
    shownMount.reset();
}

void VahanaDetailController::OnClosed(const std::string& path) {
    CatalogueController::OnClosed(path);
    // Also stops the trial's countdown, which would otherwise keep running behind a closed screen.
    vahanaInfo->Close();
}

void VahanaDetailController::UpdateKsatriyaPreview(KsatriyaId hero) {
    currentKsatriya = hero;
    mountDisplay->UpdateKsatriyaPreview(hero);
}

void VahanaDetailController::ShowSelected(const CatalogueItem& item, int trialSeconds) {
    // `std::exchange` stores the new id and returns the old one, so the display is loaded only
    // when the mount changes. With 2 shown, a second call for 2 refreshes just the info below; an
    // empty `shownMount` differs from every id.
    if (std::exchange(shownMount, item.id) != item.id) mountDisplay->Show(VahanaSkinId(item.id));
    vahanaInfo->UpdateVahanaInfo(item, currentKsatriya, trialSeconds);
}

CatalogueItem VahanaDetailController::Describe(int id) const {
    const auto mount = VahanaSkinId(id);
    return {.id = id,
            .name = GetVahanaSkinString(mount, LocalizedParameter::Name),
            .description = GetVahanaSkinString(mount, LocalizedParameter::Description),
            .picture = Client::ClientResourceManager::LoadVahanaSprite(mount)};
}

// Builds the list in two passes: first the released mounts and, for testers, the tested ones are
// merged by id; then possession, trial cards and events are filled in for each.
Task<CatalogueController::Catalogue> VahanaDetailController::LoadCatalogue() {
    // These requests are made before the first wait and their results are collected further down,
    // where each is needed.
    Task<FoundList<AccountModel::ReleasedVahanaSkinItem>> releasing = GetReleasedVahana();
    Task<FoundList<AccountModel::VahanaSkinTestItem>> testing = GetTestingVahana();
    Task<FoundList<ShopModel::ShopItemSingle>> selling = GetShopData();  // for `IsSold`
    const auto owned = co_await GetOwnedVahana();
    const auto released = co_await releasing;

    // The catalogue counts as whole only if every list it rests on has arrived. A missing one
    // doesn't end the loading: what did arrive is still listed.
    Catalogue catalogue{.items = {}, .isWhole = released && owned && co_await selling};
    const auto add = [&](const auto& mount) {
        // For testers some mounts are listed twice: the later entry counts.
        const auto known = std::ranges::find(catalogue.items, mount.vahana_skin_id(), &CatalogueItem::id);
        // Both branches yield a reference into the vector, so the event id below lands in the
        // stored item. `emplace_back` may move the items, which is why the reference mustn't be
        // kept beyond this call.
        CatalogueItem& item =
            known == catalogue.items.end() ? catalogue.items.emplace_back(Describe(mount.vahana_skin_id())) : *known;
        item.eventId = mount.event_id();
    };
    if (released) std::ranges::for_each(*released, add);
    // The tested mounts go in after the released ones, so for a mount in both lists the tester's
    // event id wins.
    if (co_await GetTesterStatus()) {
        const auto tested = co_await testing;
        if (tested) std::ranges::for_each(*tested, add);
        // Only for testers does a failed test list make the catalogue incomplete.
        catalogue.isWhole = catalogue.isWhole && tested;
    }

    const bool areCardsKnown = bool(co_await GetInventoryItemData(false));
    // Nothing may be added to the list from here on: `item` refers into it across the waits.
    for (CatalogueItem& item : catalogue.items) {
        item.SetPossession(owned, &AccountModel::VahanaSkinInventoryItem::vahana_skin_id);
        // Without the inventory no card is asked for. An unknown answer counts as no card, since
        // only a clear yes is accepted.
        item.hasTrialCard = areCardsKnown && co_await HaveTrialCardVahana(item.id) == Answer::Yes;
        // An id of 0 means that the mount belongs to no event.
        if (item.eventId == 0) continue;
        const auto event = co_await GetEventById(item.eventId);
        // If the event is unknown it is taken to be running, and its end date isn't read.
        // Otherwise the end must still lie ahead, in UTC.
        item.isInEvent = event.IsUnknown() || DateTime(event->event().end_date()) > DateTime::UtcNow();
    }
    co_return catalogue;
}

Task<bool> VahanaDetailController::IsSold(int id) {
    co_return bool(co_await GetShopItemData(id, Client::ItemType::Vahana));
}

void VahanaDetailController::Store(int id) { Client::PersistentLocalData::SetLastUsedVahana(VahanaSkinId(id)); }

// Reports the new mount under the same origin that the constructor gives to the base class.
void VahanaDetailController::OnBought(int id) {
    DataCollection::GetVahanaSkin(id, DataCollection::VahanaDetailPurchase);
}

}  // namespace Menu::Heroes
