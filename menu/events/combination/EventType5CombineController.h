// `EventType5CombineController`: where the event's parts become whole things, and these bring its hero.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventComic.h"
#include "menu/events/combination/Charms.h"
#include "menu/events/combination/EventType5KsaPartItem.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"

namespace Menu::Events {

// Backs the screen on which the event's parts are combined and its hero is bought or claimed. Its
// loading steps and click handlers are coroutines that share the fields below, so the event, the
// shop ids and the last shop reply outlive the call that fetched them. Hiding the screen hides the
// hero display, and closing it stops the comic.
class EventType5CombineController : public Foundation::MenuController,
                                    public Foundation::IBackOverride,
                                    public Engine::IPlainScreen {
public:
    void Back(const std::string& path) override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnHidden(const std::string& path) override { ksatriyaDisplay->Hide(); }
    void OnClosing(const std::string& path) override { comic->Stop(); }
    void OnClosed(const std::string& path) override;

private:
    // This and the later tasks suspend, so a field read before a co_await can hold another value
    // after it.
    Engine::Task<> ReloadData();
    void ShowEvent();
    Engine::Task<> UpdateEventItemData(bool forceUpdate);
    /// The one that brings the hero, or none.
    const EventModel::EventCombinationShopDetailItem* GetOffer() const;

    // The id comes in by value, so the task keeps the one that was clicked even if the part items
    // are filled anew while it waits.
    Engine::Task<> OnCombineClicked(int shopItemId);
    Engine::Task<> OnShopClicked();
    Engine::Task<> OnClaimClicked();
    Engine::Task<> Celebrate();

    Engine::Ref<Foundation::Button> backButton, guideButton, claimButton, previewButton, shareButton, exchangeButton;
    Engine::Ref<Engine::Text> eventTimer, combineTimer, descriptionText;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    std::vector<Engine::Ref<EventType5KsaPartItem>> partItems;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<EventComic> comic;

    Found<EventDetail> eventDetail;
    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    // 0 stands for an id that hasn't been set yet.
    int reqCombiShopId = 0, heroShopId = 0;
    /// Where parts are combined, and the last thing is sold.
    int currencyShopId = 0, currency = 0;
    Engine::DateTime combineEndDate;
    Found<EventModel::EventCombinationShopDetailResult> reqKsaDetail;
    Foundation::Countdown eventCountdown, combineCountdown;
    Foundation::ActionSlot acting;
};

}  // namespace Menu::Events
