/*
 * Shows one reward of a hero's event and how far the player has come towards it. SetData turns the
 * reward and the player's points into a text, a bar and exactly one of three states: claimable, in
 * progress or claimed. It also keeps the id and the items, which a press of the claim button hands
 * to the listeners of ClaimPressed; the claim itself is left to them.
 */
#include "menu/events/EventMissionListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/events/RewardTiles.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using Client::LocalizedData::GetLocalizedValue;
using Engine::Fill, Engine::Format;

ENGINE_COMPONENT(EventMissionListItem);
ENGINE_SHEET(
    EventMissionListItem,
    "400x700 energyNameText / #energyText / energyBar / _ / {prizeList} / _ / "
    "(claimButton'@common_claim'!+onProgressText'@eventmission_onprogress'+claimedText'@eventmission_claimed'):88");

void EventMissionListItem::Fields(Engine::FieldList& f) {
    constexpr int Tiles = 4;
    f("energyNameText", energyNameText)("energyText", energyText)("energyBar", energyBar);
    f("prizeList", prizeList, Tiles)("claimButton", claimButton);
    f("onProgressText", onProgressText)("claimedText", claimedText);
}

void EventMissionListItem::OnCreated() {
    // Reads the members at the moment of the press, so an item that was filled again raises its
    // newest reward.
    claimButton->ButtonUp.Add(this, [this] { ClaimPressed.Raise(rewardId, rewards); });
}

void EventMissionListItem::SetData(int eventId, int currentPoint, int id, const Reward& reward) {
    rewardId = id;
    rewards = ToItems(reward.rewards());
    // Capped at the target: 150 points towards 100 are shown as "100 / 100".
    const int target = reward.target_energy(), reached = std::min(target, currentPoint);
    const bool isReached = currentPoint >= target, isClaimed = reward.claimed();
    energyNameText->SetText(Fill(GetLocalizedValue("eventmission_missiondescription"),
                                 {{"[ENERGY]", GetLocalizedValue(Format("eventmission_energyname{0}", eventId))}}));
    energyText->SetText(Format(isReached ? "{0} / {1}" : "<color=#C04A59>{0}</color> / {1}", reached, target));
    // 30 of 120 points fill a quarter of the bar. A target of 0 counts as full, which also avoids
    // the division by zero.
    energyBar->SetFillAmount(target > 0 ? float(reached) / float(target) : 1);
    claimButton->GetObject().SetActive(!isClaimed && isReached);
    onProgressText->SetActive(!isClaimed && !isReached);
    claimedText->SetActive(isClaimed);
    ShowInTiles(prizeList, rewards);
}

}  // namespace Menu::Events
