// Shows in the menus what the player has earned in a battle.
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Match {

using namespace Engine;
using Client::ItemType;
using Items = std::vector<Client::QuantitativeItem>;

namespace {

// Shows a popup with one box for each item of the list that it is given as its first argument. The
// OK button ends it with the result 1.
class BattleRewardPopup : public Foundation::Popup<int>, public IPlainTemplate {
public:
    BattleRewardPopup() : Popup(-1, 50) {}
    // Adds the item details to the prefab itself, so each copy made in OnShow has them already.
    void CompletePlainly() override { GenericItemDetail::AddTo(*itemPrefab); }
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        // The item box is registered as a template because it is only copied and never filled
        // itself.
        f("okButton", okButton)("itemsParent", itemsParent).Template("itemPrefab", itemPrefab);
    }

protected:
    void OnShow(const Foundation::ScreenData& data) override {
        using namespace Client;
        const Items& items = data.Get<Items>(0);
        for (const QuantitativeItem& item : items) {
            // Boxes are reported to the analytics only when the popup is shown for the first time.
            // Without the check on isRepeated, a repeated showing would count the same box twice.
            if (item.itemType == ItemType::Box && !data.isRepeated) {
                DataCollection::GetRandomBox(item.itemId, item.qty, DataCollection::PlayMatch);
            }
            Instantiate(itemPrefab, itemsParent.Get())->SetData(item);
        }
        PlayRewardSounds(items, GetObject());
        okButton->ButtonUp.Add(this, [this] { Finish(1); });
    }

private:
    Ref<Foundation::Button> okButton;
    Ref<SceneObject> itemsParent;
    Ref<GenericItemBox> itemPrefab;
};
FOUNDATION_POPUP("battlereward", BattleRewardPopup);
// An example with 160 of currency 1 and a single box, which covers both kinds that OnShow treats
// differently.
FOUNDATION_EXAMPLE(BattleRewardPopup, Items{{ItemType::Currency, 1, 160}, {ItemType::Box, 1, 1}});
ENGINE_SHEET(BattleRewardPopup, "#'@battlereward_title' / '@battlereward_text' / itemsParent / okButton'@common_ok'");

}  // namespace

}  // namespace Menu::Match
