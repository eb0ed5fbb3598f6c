// `CatalogueController`: the base of screens on which players choose among mounts or among the skins of a map: what
// there is, what of it is theirs, and taking it into the next match, trying it or buying it.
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

namespace Menu::Heroes {

class CatalogueController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    template <class T = void>
    using Task = Engine::Task<T>;

    CatalogueController(Client::ItemType itemType, const char* actionSource)
        : itemType(itemType), actionSource(actionSource) {}

    // ---- What differs ----
    virtual Engine::Ref<CatalogueCard> GetCardTemplate() const = 0;
    /// What is the same for every player.
    virtual CatalogueItem Describe(int id) const = 0;
    struct Catalogue {
        /// Everything that the player may see, in its order.
        std::vector<CatalogueItem> items;
        /// Otherwise some of it couldn't be read, and what is shown already stays.
        bool isWhole = false;
    };
    virtual Task<Catalogue> LoadCatalogue() = 0;
    /// For good.
    virtual Task<Client::SessionData::Answer> IsOwned(int id) = 0;
    virtual Task<bool> IsSold(int id) { return Task<bool>::Of(true); }
    virtual void Store(int id) = 0;
    /// Another one was chosen, or more is known of it now.
    virtual void ShowSelected(const CatalogueItem& item, int trialSeconds) = 0;
    virtual void OnBought(int id) {}

    void OnAwake() override;
    void OnClosed(const std::string& path) override;

    /// Shows what the player wants to look at: without a wish, what he takes into matches. When that isn't his any more
    /// the standard takes its place, if there is one.
    Task<> Open(int inUse, std::optional<int> wish, std::optional<int> standard = {});
    Task<> LoadData();
    void Select(int id);
    void ShowSelectedAgain();

private:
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
    bool hasWish = false;
    std::optional<int> replacement;  // for what is in use, until it is known whose that is
    Engine::RequestNumber loads, footers;
};

}  // namespace Menu::Heroes
