/*
 * Shows the card of one level, with a standard and a premium half that work alike. `SetData` keeps
 * the item and fills the level and the icons; `SetActive` then picks the state of both halves from
 * the player's level and pass. It reads the item that `SetData` kept, so `SetData` has to come
 * first.
 */
#include "menu/rewards/pass/KestprimeRewardListItem.h"

#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/SheetLayout.h"

namespace Menu::Rewards {

ENGINE_COMPONENT(KestprimeRewardListItem);
ENGINE_SHEET(KestprimeRewardListItem,
             "200x772 levelText / _ / standardItemIcon / _:8 / (standardClaimButton'@mission_claim'+"
             "standardClaimedText'@mission_claimed'+standardLockObject:56):88 / _ / premiumItemIcon / _:8 / "
             "(premiumClaimButton'@mission_claim'+premiumClaimedText'@mission_claimed'+premiumLockObject:56):88");

// The names are flat, as in the sheet, while the members sit in two `Half` structs.
void KestprimeRewardListItem::Fields(Engine::FieldList& f) {
    f("levelText", levelText)("standardItemIcon", standard.itemIcon)("standardClaimButton", standard.claimButton);
    f("standardClaimedText", standard.claimedText)("standardLockObject", standard.lockObject);
    f("premiumItemIcon", premium.itemIcon)("premiumClaimButton", premium.claimButton);
    f("premiumClaimedText", premium.claimedText)("premiumLockObject", premium.lockObject);
}

void KestprimeRewardListItem::SetData(const KestprimeDummyRewardItem& item) {
    currentDummyData = item;
    levelText->SetText(Client::Say("Level {0}", item.level));
    standard.itemIcon->SetData(item.standardReward);
    ShowPremium(*premium.itemIcon, item.premiumReward);
}

void ShowPremium(GenericItemBox& tile, const Client::QuantitativeItem& reward) {
    constexpr int Gold = 4;
    tile.SetData(reward);
    auto* ground = tile.Get<Engine::Image>();
    // Comes after `SetData`, so that gold is the last look applied. A tile without a `SheetLayout`
    // or an image of its own keeps what `SetData` gave it.
    if (tile.Get<Engine::SheetLayout>() && ground) Engine::ShowTier(*ground, Gold);
}

void KestprimeRewardListItem::SetActive(int currentLevel, bool isPremium) {
    // The present level itself is still closed: at level 12, the rewards up to 11 are open.
    const bool isReached = currentDummyData.level < currentLevel;
    standard.Show(isReached, currentDummyData.standardClaimStatus);
    premium.Show(isReached && isPremium, currentDummyData.premiumClaimStatus);
}

// Leaves exactly one of the three visible. A closed half shows the lock, even if its reward is
// marked as claimed.
void KestprimeRewardListItem::Half::Show(bool isOpen, bool isClaimed) {
    claimButton->GetObject().SetActive(isOpen && !isClaimed);
    claimedText->GetObject().SetActive(isOpen && isClaimed);
    lockObject->SetActive(!isOpen);
}

}  // namespace Menu::Rewards
