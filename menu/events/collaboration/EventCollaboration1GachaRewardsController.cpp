// All prizes of one of the guests' machines, with their chances. This screen opens above the machines.
//
//     MenuManager::Show("eventcollaboration1gacharewards", {eventId, gachaId});
#include "client/session/EventMissions.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;

// One prize with its chance. It keeps no copy of the data, so a row can simply be given another
// prize.
class EventCollaboration1GachaRewardsListItem : public Component {
public:
    void SetData(const SessionData::EventModel::EventGachaDetailItem& data) {
        // The chance comes in ten-thousandths of a percent: 12500 shows as 1.25% and 1000000 as
        // 100%. The divisor is a double so that the fraction isn't cut off.
        constexpr double Percent = 10000;
        itemIcon->SetData({ItemType(data.item().item_type()), data.item().item_id(), data.item().amount()});
        itemChance->SetText(Format("{0}%", data.chance() / Percent));
    }
    void Fields(FieldList& f) override { f("itemIcon", itemIcon)("itemChance", itemChance); }

private:
    Ref<GenericItemBox> itemIcon;
    Ref<Text> itemChance;
};
ENGINE_COMPONENT(EventCollaboration1GachaRewardsListItem);
ENGINE_SHEET(EventCollaboration1GachaRewardsListItem, "200x262 itemIcon / itemChance");

// A window that reads the prizes of one machine each time it is shown. The caller passes two ints,
// first the event's id and then the gacha's, and the rows are dropped on closing, so the next
// machine never starts with the prizes of the last.
class EventCollaboration1GachaRewardsController : public Foundation::MenuController, public IPlainWindow {
public:
    // The machines stay visible behind this window.
    bool HidePreviousMenu() const override { return false; }
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("backButton", backButton)("listItemParent", listItemParent)("loadingIndicator", loadingIndicator);
        f.Template("listItemPrefab", listItemPrefab);
    }

protected:
    void OnAwake() override {
        listItems.SetUp(listItemPrefab, &listItemParent->GetContent()->GetObject());
        backButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    }
    void OnShow(const std::string&, const Foundation::ScreenData& data) override {
        // Without both ids there is nothing to ask for, so no read begins and the list stays
        // empty.
        if (!data.Is<int>(0) || !data.Is<int>(1)) return;
        reading.Begin(GetShowing(),
                      [this, event = data.Get<int>(0), gacha = data.Get<int>(1)] { return LoadData(event, gacha); });
    }
    void OnClosed(const std::string&) override { listItems.Clear(); }

private:
    Task<> LoadData(int eventId, int gachaId) {
        // Taken before the wait, so that it stands for the showing that asked. Asking for it
        // afterwards could give that of a later showing.
        const auto showing = GetShowing();
        const auto busy = loadingIndicator->Begin(reading.IsAsked() || listItems.Count() == 0);
        const auto found = co_await SessionData::GetEventGachaDetail(eventId, gachaId);
        // A late answer must not refill the rows that `OnClosed` has cleared. After a failed
        // request the rows stay as they are, and `reading.End` isn't reached.
        if (!found || showing.IsCanceled()) co_return;
        int count = 0;
        // Rows are keyed by position, and `count` goes up only after the row is filled. Five
        // prizes take rows 0 to 4, and `Trim` gets 5.
        for (const auto& reward : found->reward_list()) listItems.Place(count, count)->SetData(reward), ++count;
        listItems.Trim(std::size_t(count));
        reading.End();
    }

    Ref<Foundation::Button> backButton;
    Ref<ScrollRect> listItemParent;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<EventCollaboration1GachaRewardsListItem> listItemPrefab;
    Foundation::KeyedRows<int, EventCollaboration1GachaRewardsListItem> listItems;
    Reading reading;
};
FOUNDATION_MENU("eventcollaboration1gacharewards", EventCollaboration1GachaRewardsController);
FOUNDATION_EXAMPLE(EventCollaboration1GachaRewardsController, 35, 351);
ENGINE_SHEET(EventCollaboration1GachaRewardsController,
             "1200x0 (backButton _ #'@eventcollab1_prizes' _ _:88) / listItemParent:420");

}  // namespace Menu::Events
