// The popups before and after a draw at the guests' machines.
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/tables/ItemData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/device/StoredValues.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/ToggleButton.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Foundation::Button, Foundation::Popup, Foundation::ScreenData;
using Items = std::vector<QuantitativeItem>;

// ---- Before ----

class EventCollaboration1GachaConfirmationPopup : public Popup<int> {
public:
    // The base gets -1, the same value that cancelButton finishes with. A caller should go on with
    // the draw only on 1.
    EventCollaboration1GachaConfirmationPopup() : Popup(-1) {}
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("titleText", titleText)("confirmationText", confirmationText)("warningText", warningText);
        f("skipConfirmationToggle", skipConfirmationToggle)("cancelButton", cancelButton)("confirmButton",
                                                                                          confirmButton);
    }

protected:
    // The data go by position: 0 is the question, 1 the title, 2 the warning. A missing question
    // or warning empties its text, while a missing title keeps the one from the sheet.
    void OnShow(const ScreenData& data) override {
        confirmationText->SetText(data.GetOr<std::string>(0, ""));
        if (data.Count() > 1) titleText->SetText(data.Get<std::string>(1));
        warningText->SetText(data.GetOr<std::string>(2, ""));
        skipConfirmationToggle->SetValue(false);
        cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
        confirmButton->ButtonUp.Add(this, [this] {
            // Written only on confirming: switching the toggle on and then canceling leaves the
            // stored value alone. The toggle starts off at each showing, so confirming without
            // touching it stores 0.
            StoredSettings().SetInt("EventSkipGachaConfirmation35", skipConfirmationToggle->GetValue() ? 1 : 0);
            StoredSettings().Save();
            Finish(1);
        });
    }

private:
    Ref<Text> titleText, confirmationText, warningText;
    Ref<Button> cancelButton, confirmButton;
    Ref<Foundation::ToggleButton> skipConfirmationToggle;
};
FOUNDATION_POPUP("eventcollaboration1gachaconfirmation", EventCollaboration1GachaConfirmationPopup);
FOUNDATION_EXAMPLE(EventCollaboration1GachaConfirmationPopup,
                   Fill(LocalizedData::GetLocalizedValue("eventcollab1_gacharollconfirmation"),
                        {{"|amount|", 10}, {"|count|", 10}}));
ENGINE_SHEET(EventCollaboration1GachaConfirmationPopup,
             "#titleText'@header_eventcollaboration1missiongacha' / confirmationText / warningText / "
             "(_ '@eventcollab1_dontask' skipConfirmationToggle _) / cancelButton'@common_cancel' "
             "confirmButton'@eventcollab1_draw'!");

// ---- After ----

class EventCollaboration1GachaResultPopup : public Popup<int> {
public:
    EventCollaboration1GachaResultPopup() : Popup(-1, 50) {}
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("itemsParent", itemsParent)("okButton", okButton).Template("itemPrefab", itemPrefab);
    }

protected:
    // Position 0 holds the items won, position 1 the source for the analytics. Showing the popup
    // is also what reports the items, so opening it twice for the same draw would report them
    // twice. Without items it opens with no boxes and nothing is reported.
    void OnShow(const ScreenData& data) override {
        okButton->ButtonUp.Add(this, [this] { Finish(1); });
        const Items items = data.GetOr<Items>(0, {});
        for (const QuantitativeItem& item : items) {
            Report(item, data.GetOr<std::string>(1, ""));
            Instantiate(itemPrefab, itemsParent.Get())->SetData(item);
        }
        // Called once with the whole list, after the loop, rather than for each item.
        PlayRewardSounds(items, GetObject());
    }

private:
    // Chooses the analytics call by the item's type. Yantra and Box are reported with the caller's
    // source and skipped if that is empty. Item doesn't use the source and is reported under
    // EventItemExchange. Other types are shown but not reported: of 250 Currency and one Box with
    // id 2, only the box is passed on, as GetRandomBox(2, 1, source).
    static void Report(const QuantitativeItem& item, const std::string& source) {
        const char* const exchange = DataCollection::EventItemExchange;
        if (item.itemType == ItemType::Yantra && !source.empty()) {
            DataCollection::GetRune(item.itemId, item.qty, source);
        } else if (item.itemType == ItemType::Box && !source.empty()) {
            DataCollection::GetRandomBox(item.itemId, item.qty, source);
        } else if (item.itemType == ItemType::Item) {
            // Tokens have the type Item too, so only their ids tell them from consumables. Either
            // kind of token is enough.
            const bool isToken = ItemData::IsEventToken(item.itemId) || ItemData::IsLastingToken(item.itemId);
            isToken ? DataCollection::GetToken(item.itemId, item.qty, exchange)
                    : DataCollection::GetConsumable(item.itemId, item.qty, exchange);
        }
    }

    Ref<Button> okButton;
    Ref<GenericItemBox> itemPrefab;
    Ref<SceneObject> itemsParent;
};
FOUNDATION_POPUP("eventcollaboration1gacharesult", EventCollaboration1GachaResultPopup);
FOUNDATION_EXAMPLE(EventCollaboration1GachaResultPopup, Items{{ItemType::Currency, 1, 250}, {ItemType::Box, 2, 1}},
                   std::string(DataCollection::EventItemExchange));
ENGINE_SHEET(EventCollaboration1GachaResultPopup,
             "#'@eventcollab1_result' / (_ itemsParent:930 _) / okButton'@common_ok'!");

}  // namespace Menu::Events
