// `CatalogueController`: the base of the screens where players choose a mount or a skin of the map. It lists all of
// them, shows which ones the player has, and lets him use, try or buy one.
#pragma once

#include "client/session/Found.h"
#include "client/tables/ItemData.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/heroes/CatalogueCard.h"
#include "menu/widgets/Reading.h"

namespace Menu::Heroes {

class CatalogueController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    template <class T = void>
    using Task = Engine::Task<T>;

    CatalogueController(Client::ItemType itemType, const char* actionSource)
        : itemType(itemType), actionSource(actionSource) {}

    // ---- What the screens have to define ----
    virtual Engine::Ref<CatalogueCard> GetCardTemplate() const = 0;
    /// The part that is the same for every player.
    virtual CatalogueItem Describe(int id) const = 0;
    struct Catalogue {
        /// Everything that the player may see, in its order.
        std::vector<CatalogueItem> items;
        /// False when some items couldn't be read; the screen then keeps what it shows.
        bool isWhole = false;
    };
    virtual Task<Catalogue> LoadCatalogue() = 0;
    virtual Task<Client::SessionData::Answer> MayUse(int id) = 0;
    virtual Task<bool> IsSold(int id) { return Task<bool>::Of(true); }
    virtual void Store(int id) = 0;
    /// Called when another item is selected, or when its state has changed.
    virtual void ShowSelected(const CatalogueItem& item, int trialSeconds) = 0;
    virtual void OnBought(int id) {}

    void OnAwake() override;
    void OnUnhidden(const std::string& path) override { Read(); }
    void OnClosed(const std::string& path) override;

    /// Shows the item that the player wants to see, or else the one in use. If he doesn't have that any more,
    /// `standard` replaces it.
    void Open(int inUse, std::optional<int> wish, std::optional<int> standard = {});
    void Select(int id);
    void ShowSelectedAgain();

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }
    Task<> LoadData();
    void ReplaceLost(bool isLost);
    void HideFooter();
    void RefreshFooter() { Forget(UpdateFooter()); }
    Task<> UpdateFooter();
    Task<> Purchase();
    void Equip();

    const Client::ItemType itemType;
    const std::string actionSource;

    Engine::Ref<Foundation::Button> equipButton, goToInventoryButton, purchaseButton;
    /// What stands beside the buttons, and in place of them.
    Engine::Ref<Engine::Text> infoWithButton, info;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    Foundation::KeyedRows<int, CatalogueCard> cards;
    static constexpr int None = -1;
    int currentId = None, selectedId = None;
    bool hasWish = false, isNew = false;
    std::optional<int> replacement;  // replaces the item in use if the player doesn't have that any more
    Engine::RequestNumber loads, footers;
    Reading reading;
};

}  // namespace Menu::Heroes
