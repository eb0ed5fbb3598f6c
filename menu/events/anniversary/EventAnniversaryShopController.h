// `EventAnniversaryShopController`: the anniversary's shop, where its tokens are traded. Skins have a shelf of their
// own.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/events/anniversary/EventAnniversaryShopListItem.h"

namespace Menu::Events {

/// Both shelves.
class AnniversaryShelves : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override {
        // These names tie the members to the parts that the layout sheet calls the same.
        f("specialSkinParent", specialSkinParent)("otherRewardsParent", otherRewardsParent);
    }
    Engine::Ref<Engine::ScrollRect> specialSkinParent, otherRewardsParent;
};

// Declares the screen that shows offers on the two shelves and trades them. OnShow() starts
// LoadData(), IsOpen() tells whether the event still runs for this player, and Trade() carries out
// one exchange. The three are tasks, so the screen may change or close while one of them waits.
class EventAnniversaryShopController : public Foundation::MenuController,
                                       public Engine::IPlainScreen,
                                       public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // The task is let go and not awaited, so OnShow() returns before the offers are there.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(LoadData()); }
    void OnClosed(const std::string& path) override;

private:
    using ShopItem = EventAnniversaryShopListItem::ShopItem;

    Engine::Task<void> LoadData();
    Engine::Task<bool> IsOpen();
    // By value, since a reference to a row's offer might not last until the task resumes.
    Engine::Task<void> Trade(ShopItem shopItem);

    Engine::Ref<Engine::Text> resourceAmount;
    Engine::Ref<Foundation::Button> backButton;
    Engine::Ref<EventAnniversaryShopListItem> listItemPrefab;
    Engine::Ref<AnniversaryShelves> shopItemsPanel;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::KeyedRows<int, EventAnniversaryShopListItem> skins, others;
    Foundation::ActionSlot trading;
    // Tells the newest load from older ones whose answers come late.
    Engine::RequestNumber loads;
    int ownedResources = 0;
};

}  // namespace Menu::Events
