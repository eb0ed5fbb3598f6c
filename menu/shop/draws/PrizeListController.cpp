// `PrizeListController`: the list of all prizes of a game of chance, shown above its page.
//
//     MenuManager::Show("gachaprizelist", {groups});             // std::vector<PrizeGroup>
#include "client/texts/LocalizedData.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/shop/draws/PrizeBox.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType;
using Groups = std::vector<PrizeGroup>;

// One group in the list: its title, its note and a tile for each prize. The row is made from the
// controller's groupTemplate and has a template of its own for the tiles.
class PrizeGroupRow : public Component {
public:
    void SetData(const PrizeGroup& group);
    void Fields(FieldList& f) override;

private:
    Ref<Text> titleText, noteText;
    Ref<SceneObject> lottoBoxParent;
    Ref<PrizeBox> itemTemplate;
    // Keyed by the prize's id, not by its place in the group.
    Foundation::KeyedRows<int, PrizeBox> boxes;
};

class PrizeListController : public Foundation::MenuController, public IPlainWindow {
public:
    // The page that opened the list stays visible behind it.
    bool HidePreviousMenu() const override { return false; }
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override { rows.Clear(); }

private:
    Ref<ScrollRect> scrollRect;
    Ref<Foundation::Button> exitButton;
    Ref<PrizeGroupRow> groupTemplate;
    // Keyed by position, as a group has no id.
    Foundation::KeyedRows<int, PrizeGroupRow> rows;
};

namespace {

// The chances add up to 100, and the two ranks bring out both special frames. No prize sets a
// limit, so the tiles show percentages instead of counts.
Groups MakeExample() {
    using Client::LocalizedData::GetLocalizedValue;
    return {{GetLocalizedValue("generalshop_bestprizes"),
             "",
             {{.id = 1, .item = {ItemType::Skin, 301, 1}, .chance = 1, .rank = 1},
              {.id = 2, .item = {ItemType::Ksatriya, 5, 1}, .chance = 2, .rank = 2}}},
            {GetLocalizedValue("generalshop_moreprizes"),
             "",
             {{.id = 3, .item = {ItemType::Currency, 1, 200}, .chance = 45},
              {.id = 4, .item = {ItemType::Currency, 3, 10}, .chance = 30},
              {.id = 5, .item = {ItemType::Item, 101, 1}, .chance = 22}}}};
}

/// Both games have the same list.
class GachaPrizeList : public PrizeListController {};
FOUNDATION_MENU("gachaprizelist", GachaPrizeList);
FOUNDATION_EXAMPLE(GachaPrizeList, MakeExample());
// The layout is given once for each of the two classes, so a change here belongs in the sheet of
// LottoPrizeList too.
ENGINE_SHEET(GachaPrizeList, "1500x940 (_:88 _ #'@generalshop_prizes' _ exitButton) / scrollRect:1");
class LottoPrizeList : public PrizeListController {};
FOUNDATION_MENU("lottoprizelist", LottoPrizeList);
FOUNDATION_EXAMPLE(LottoPrizeList, MakeExample());
ENGINE_SHEET(LottoPrizeList, "1500x940 (_:88 _ #'@generalshop_prizes' _ exitButton) / scrollRect:1");

}  // namespace

ENGINE_COMPONENT(PrizeGroupRow);
ENGINE_SHEET(PrizeGroupRow, "(titleText:1 noteText:1) / lottoBoxParent");

void PrizeGroupRow::Fields(FieldList& f) {
    f("titleText", titleText)("noteText", noteText)("lottoBoxParent", lottoBoxParent);
    f.Template("itemTemplate", itemTemplate);
}

void PrizeGroupRow::SetData(const PrizeGroup& group) {
    titleText->SetText(group.title);
    noteText->SetText(group.note);
    // The controller prepares its rows in OnAwake, but a row has no such step, so the tiles are
    // set up here, before the first Place.
    boxes.SetUp(itemTemplate, lottoBoxParent);
    int count = 0;
    // Key and position differ: a prize with id 7 that comes third is placed with key 7 at position
    // 2.
    for (const Prize& prize : group.prizes) boxes.Place(prize.id, count++)->SetPrize(prize);
}

void PrizeListController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("scrollRect", scrollRect)("exitButton", exitButton).Template("groupTemplate", groupTemplate);
}

void PrizeListController::OnAwake() {
    rows.SetUp(groupTemplate, &scrollRect->GetContent()->GetObject());
    // GetPath tells which menu this is, so one handler closes either game's list.
    exitButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
}

void PrizeListController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    int count = 0;
    // The first argument of MenuManager::Show has to be exactly a std::vector of PrizeGroup.
    for (const PrizeGroup& group : data.Get<Groups>(0)) {
        rows.Place(count, count)->SetData(group);
        ++count;
    }
    // Set after the rows are in place and at every showing, so the list doesn't open where it was
    // last left.
    scrollRect->SetVerticalPosition(1);
}

}  // namespace Menu::Shop
