// `ItemRewardPopup`: what the player has got. Opened by `ShowRewards` (Rewards.h).
#include "client/analytics/DataCollection.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/Tween.h"
#include "engine/audio/Sound.h"
#include "engine/core/Log.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/items/GenericItemBox.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "menu/widgets/trade/Rewards.h"
#include "menu/widgets/trade/UntilSeen.h"

namespace Menu {

using namespace Engine;
using Client::ItemType, Client::QuantitativeItem;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::ScreenData;
using Items = std::vector<QuantitativeItem>;

// `OnShow` merges the rewards, reports them and makes a tile for each, then fills in the texts. If
// the template has a scroll rect, `FitRow` adjusts the row afterwards and `ShowArrows` follows its
// scrolling. The popup finishes with 1 when the ok button is released.
class ItemRewardPopup : public Foundation::Popup<int>, public IPlainTemplate {
public:
    ItemRewardPopup() : Popup(-1, 50) {}
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void FitRow(int count);
    void ShowArrows(Vec2 position);

    Ref<Foundation::Button> okButton;
    Ref<GenericItemBox> itemPrefab;
    Ref<SceneObject> itemsParent;
    Ref<Text> descriptionText, noticeText;
    // Only in templates whose tiles are all in one row.
    Ref<ScrollRect> scrollRect;
    Ref<RectTransform> scrollTransform;
    Ref<SceneObject> leftArrow, rightArrow;
    // Set by `FitRow`. While it is false, `ShowArrows` returns at once and both arrows stay
    // hidden.
    bool isScrollable = false;
};

FOUNDATION_POPUP("itemreward", ItemRewardPopup);
FOUNDATION_EXAMPLE(ItemRewardPopup, Items{{ItemType::Currency, 1, 200}, {ItemType::Ksatriya, 5, 1}},
                   std::string(Client::DataCollection::ClaimMail));
ENGINE_SHEET(ItemRewardPopup, "#noticeText / descriptionText / rays+itemsParent / okButton'@common_ok'");

Task<int> ShowRewards(Items items, std::string actionSource) {
    // `OnShow` reads these values by position: 0 the items, 1 the source, 2 the description, 3 the
    // notice. Here the last two are left out, so it falls back to its default texts.
    return ShowUntilSeen("itemreward", {items, actionSource});
}
Task<int> ShowRewards(Items items, std::string actionSource, std::string description, std::string notice) {
    return ShowUntilSeen("itemreward", {items, actionSource, description, notice});
}

namespace {

// An event token counts only if it is listed here; for other ids `IsLastingToken` decides.
bool IsToken(int id) {
    constexpr int OfEvents[] = {300003501, 300003502, 300003910};
    if (Client::ItemData::IsEventToken(id)) return std::ranges::count(OfEvents, id) > 0;
    return Client::ItemData::IsLastingToken(id);
}
// Types without a case, such as currencies and heroes, are not reported from here.
void ReportReward(const QuantitativeItem& item, const std::string& source) {
    using namespace Client;
    switch (item.itemType) {
        case ItemType::Yantra:
            DataCollection::GetRune(item.itemId, item.qty, source);
            break;
        case ItemType::Box:
            DataCollection::GetRandomBox(item.itemId, item.qty, source);
            break;
        case ItemType::Energy:
            DataCollection::GetToken(item.itemId, item.qty, source);
            break;
        case ItemType::Item:
            if (IsToken(item.itemId)) {
                DataCollection::GetToken(item.itemId, item.qty, source);
            } else if (IsReportedWithRewards(item.itemId)) {
                DataCollection::GetConsumable(item.itemId, item.qty, source);
            }
            break;
        default:
            break;
    }
}

}  // namespace

// False only for an event token that is missing from the list in `IsToken`. `ReportReward` skips
// such an item altogether, neither as a token nor as a consumable.
bool IsReportedWithRewards(int item) { return IsToken(item) || !Client::ItemData::IsEventToken(item); }

void PlayRewardSounds(const Items& items, SceneObject& at) {
    // Each is heard once, in this order.
    constexpr struct {
        ItemType type;
        int id;  // 0 for any
        const char* event;
    } Sounds[] = {{ItemType::Yantra, 0, "Play_Using_Yantra"},
                  {ItemType::Currency, 2, "Play_Get_Currency_3"},
                  {ItemType::Currency, 1, "Play_Get_Currency_1"},
                  {ItemType::Currency, 3, "Play_Get_Currency_2"}};
    // Going through the sounds rather than the items gives the fixed order and keeps repeats out:
    // three stacks of currency 1 post `Play_Get_Currency_1` once.
    for (const auto& [type, id, event] : Sounds) {
        const auto isMeant = [type = type, id = id](const QuantitativeItem& item) {
            return item.itemType == type && (id == 0 || item.itemId == id);
        };
        if (std::ranges::any_of(items, isMeant)) Sound::Post(event, at);
    }
}

void ItemRewardPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("okButton", okButton).Template("itemPrefab", itemPrefab);
    f("itemsParent", itemsParent)("descriptionText", descriptionText)("noticeText", noticeText);
    f.Optional("scrollRect", scrollRect).Optional("scrollTransform", scrollTransform);
    f.Optional("leftArrow", leftArrow).Optional("rightArrow", rightArrow);
}

void ItemRewardPopup::CompletePlainly() {
    // Added to the prefab, because `OnShow` instantiates every tile from it.
    GenericItemDetail::AddTo(*itemPrefab);
    SceneObject& rays = SceneObject::Create("rays", &GetObject());
    rays.Add<SunRays>();
    rays.SetFirstSibling();
}

void ItemRewardPopup::OnShow(const ScreenData& data) {
    constexpr float Growth = 0.35f, Most = 0.5f;
    // Merging comes first, so that the reports, the tiles, their timing and the width of the row
    // all go by the same list.
    const Items items = MergeItems(data.Get<Items>(0));
    // Keeps the last tile's delay below `Most`. Up to 4 items start 0.09 apart; with 9 items the
    // interval is 0.5 / 10 = 0.05, so the last starts at 0.45 and is full-sized at 0.8. The added
    // 1 also prevents a division by zero when the list is empty.
    const float interval = std::min(0.09f, Most / static_cast<float>(items.size() + 1));
    float wait = 0;
    for (const QuantitativeItem& item : items) {
        // A repeated showing must not report the same rewards again.
        if (!data.isRepeated) ReportReward(item, data.Get<std::string>(1));
        const Ref<GenericItemBox> tile = Instantiate(itemPrefab, itemsParent.Get());
        tile->Show();
        tile->SetData(item);
        // Without this the tile would stand there at full size until its delay is over.
        tile->GetTransform().SetLocalScale(0);
        // `wait` grows before it is used, so even the first tile waits for one interval.
        TweenScale(tile, 1, Growth).SetEase(Ease::OutBack).SetDelay(wait += interval);
    }
    PlayRewardSounds(items, GetObject());
    // Has to come after the loop, since `FitRow` measures the parent that the tiles were put into.
    if (scrollRect) FitRow(static_cast<int>(items.size()));
    if (data.Count() == 3) Log::Info("item reward popup -> data length 3");
    noticeText->SetText(data.GetOr<std::string>(3, GetLocalizedValue("inboxmail_congratulations")));
    descriptionText->SetText(data.GetOr<std::string>(2, GetLocalizedValue("inventory_itemreceived")));
    okButton->ButtonUp.Add(this, [this] { Finish(1); });
}

// ---- A single row ----

void ItemRewardPopup::FitRow(int count) {
    constexpr float ItemWidth = 198;
    const float width = scrollRect->GetObject().GetRect()->GetWidth();
    // Counts the whole tiles that would still fit. A view 1000 wide holds 5, so 3 tiles leave 2
    // places empty and the right edge moves in by 396. With 7 tiles the difference is negative,
    // and the maximum with 0 leaves the edge where it is.
    const int empty = std::max(0, static_cast<int>(width / ItemWidth) - count);
    if (scrollTransform) {
        const Vec2 end = scrollTransform->GetOffsetMax();
        const Vec2 pulledIn{end.x - ItemWidth * static_cast<float>(empty), end.y};
        scrollTransform->SetOffsets(scrollTransform->GetOffsetMin(), pulledIn);
    }
    // The view is measured again instead of using `width`, because the new offsets may have
    // changed it.
    isScrollable = itemsParent->GetRect()->GetWidth() > scrollRect->GetObject().GetRect()->GetWidth();
    for (const Ref<SceneObject>& arrow : {leftArrow, rightArrow}) {
        if (arrow) arrow->SetActive(isScrollable);
    }
    scrollRect->SetHorizontalPosition(0);
    scrollRect->ValueChanged.Add(this, &ItemRewardPopup::ShowArrows);
    // Sets the arrows for the left end without waiting for the first scroll: the left one is
    // hidden, and the right one shows if the row is scrollable.
    ShowArrows({0, 0});
}

void ItemRewardPopup::ShowArrows(Vec2 position) {
    // Tolerance at both ends of the position, which runs from 0 to 1. At 0.005 the left arrow is
    // hidden already, and at 0.995 the right one is.
    constexpr float End = 0.01f;
    if (!isScrollable) return;
    if (leftArrow) leftArrow->SetActive(position.x >= End);
    if (rightArrow) rightArrow->SetActive(position.x <= 1 - End);
}

}  // namespace Menu
