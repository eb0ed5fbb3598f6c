/*
 * Shows the reward track as a horizontal line of cards, one for each level, with a panel for the
 * next milestone. `OnAwake` gives the rows their template and parent and listens to scrolling, so
 * it has to run before `OnShow`. `OnShow` takes fresh data, fills the header and the cards, and
 * moves the track to its start. From then on, scrolling alone drives `UpdateMilestone`, which
 * reads the same data and rows.
 */
#include "menu/rewards/pass/KestprimeRewardController.h"

#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/core/Round.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Sheet.h"

namespace Menu::Rewards {

using namespace Engine;

ENGINE_COMPONENT(KestprimeRewardMilestone);
ENGINE_SHEET(KestprimeRewardMilestone,
             "['@kestprime_next' / #levelText / _ / standardItemIcon / _ / premiumItemIcon / _]");
FOUNDATION_PAGE("kestprime/reward", KestprimeRewardController);
ENGINE_SHEET(KestprimeRewardController,
             "[levelText:150 expBar expText:340 claimAllButton'@inbox_claimall'] / scrollRect:1 rewardMilestone:260");

namespace {
// `Card` repeats the 200x772 at the start of the list item's sheet, so change both together.
constexpr Vec2 Card{200, 772}, Gap{12, 12};
}

void KestprimeRewardMilestone::Fields(FieldList& f) {
    f("levelText", levelText)("standardItemIcon", standardItemIcon)("premiumItemIcon", premiumItemIcon);
}

void KestprimeRewardMilestone::SetData(const KestprimeDummyRewardItem& item) {
    levelText->SetText(Client::Say("Level {0}", item.level));
    standardItemIcon->SetData(item.standardReward);
    ShowPremium(*premiumItemIcon, item.premiumReward);
}

void KestprimeRewardController::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("levelText", levelText)("expText", expText)("expBar", expBar)("scrollRect", scrollRect);
    f("rewardMilestone", rewardMilestone)("claimAllButton", claimAllButton).Template("listItemPrefab", listItemPrefab);
}

// A single grid row with horizontal scrolling puts the levels side by side, which
// `UpdateMilestone` needs, since it compares x positions alone.
void KestprimeRewardController::CompletePlainly() {
    scrollRect->SetHorizontal(true);
    scrollRect->SetVertical(false);
    auto& grid = scrollRect->GetContent()->GetObject().Add<GridLayout>();
    grid.SetRows(1);
    grid.SetCellSize(Card);
    grid.SetSpacing(Gap);
}

void KestprimeRewardController::OnAwake() {
    listItems.SetUp(listItemPrefab, &scrollRect->GetContent()->GetObject());
    scrollRect->ValueChanged.Add(this, [this] { UpdateMilestone(); });
}

void KestprimeRewardController::OnShow(const std::string&, const Foundation::ScreenData&) {
    currentDummy = {};
    // No milestone has level 0, so `UpdateMilestone` can't take the panel for up to date and fills
    // it on each show.
    currentMilestone = 0;
    // Experience within the present level: 2430 % 200 = 30, so the text says 30/200 and the bar is
    // filled to 0.15. `expCap` must not be 0.
    const int exp = currentDummy.currentExp % currentDummy.expCap;
    levelText->SetText(Client::Say("Level {0}", currentDummy.currentLevel));
    expText->SetText(Client::Say("Next Level: {0}/{1}", exp, currentDummy.expCap));
    expBar->SetFillAmount(static_cast<float>(exp) / static_cast<float>(currentDummy.expCap));
    int place = 0;
    for (const KestprimeDummyRewardItem& item : currentDummy.rewardList) {
        // The key is the level, by which `UpdateMilestone` finds the card again; the place counts
        // from 0.
        const auto row = listItems.Place(item.level, place++);
        row->SetData(item);
        row->SetActive(currentDummy.currentLevel, currentDummy.premiumStatus);
    }
    scrollRect->SetHorizontalPosition(0);
    // Fills the panel even if the player never scrolls.
    UpdateMilestone();
}

void KestprimeRewardController::UpdateMilestone() {
    const RectTransform& content = *scrollRect->GetContent();
    // The right edge of the viewport, measured from the left edge of the content. Scrolled by 500,
    // the content has an offset of -500, and a viewport 1000 wide gives 1500.
    const float end = -content.GetOffsetMin().x + scrollRect->GetViewport()->GetWidth();
    // A card counts once its right edge is inside, and still counts after it has left on the left
    // side. With cards of 200 and gaps of 12, the seventh ends at 1472 and the eighth at 1684, so
    // an end of 1500 gives 7.
    const auto isSeen = [&](int level) {
        const RectTransform& card = *listItems.Find(level)->GetObject().GetRect();
        return card.GetLocalPosition().x + card.GetRect().Max().x - content.GetRect().x <= end;
    };
    const int milestone = FindMilestone(currentDummy, int(std::ranges::count_if(listItems.GetKeys(), isSeen)));
    // Stores the new milestone and compares the old one, so that scroll events between two
    // milestones don't fill the panel again.
    if (std::exchange(currentMilestone, milestone) == milestone) return;
    // The list starts with level 1, so milestone 10 is at index 9.
    rewardMilestone->SetData(currentDummy.rewardList.at(std::size_t(milestone - 1)));
}

}  // namespace Menu::Rewards
