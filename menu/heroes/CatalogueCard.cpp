/*
 * Fills a card with a catalogue item and marks it as in use, on trial or not obtained. SetData
 * stores the item, restarts the countdown and ends with SetInUse, which may also be called alone
 * and then judges by the stored item.
 */
#include "menu/heroes/CatalogueCard.h"

namespace Menu::Heroes {

using namespace Engine;

void CatalogueCard::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("itemIcon", itemIcon)("itemName", itemName)("itemDesc", itemDesc);
    f("selectedFrame", selectedFrame)("currentEquip", currentEquip)("haveTrialCard", haveTrialCard);
    f("trialEventLeftIcon", trialEventLeftIcon)("unobtainedLayer", unobtainedLayer);
    f.Optional("background", background).Optional("normalBg", normalBg).Optional("selectedBg", selectedBg);
}

void CatalogueCard::OnCreated() {
    countdown.Ended.Add(this, [this] { TrialEnded.Raise(); });
}

void CatalogueCard::SetData(const CatalogueItem& newItem, bool isInUse) {
    item = newItem;
    itemIcon->SetSprite(item.picture);
    itemName->SetText(item.name);
    itemDesc->SetText(item.description);

    // An item without a trial starts no countdown, so the one of the former item has to be stopped
    // here or it could still raise TrialEnded.
    countdown.Stop();
    trialEnd = DateTime::UtcNow() + TimeSpan::FromSeconds(item.trialSeconds);
    if (item.trialSeconds > 0) countdown.Start(trialEnd, Foundation::Countdown::Step::Minute, [](TimeSpan) {});
    SetInUse(isInUse);
}

void CatalogueCard::SetInUse(bool isInUse) {
    if (background) background->SetSprite(isInUse ? selectedBg : normalBg);
    const bool isTrial = item.trialSeconds > 0, isHis = item.isOwned || isTrial;
    currentEquip->SetActive(isInUse);
    haveTrialCard->SetActive(item.hasTrialCard && !item.isOwned);
    trialEventLeftIcon->SetActive(isTrial || (item.isInEvent && !item.isOwned));
    unobtainedLayer->SetActive(item.isKnown && !isHis && !item.hasTrialCard);
}

int CatalogueCard::GetTrialSeconds() const {
    const double left = (trialEnd - DateTime::UtcNow()).TotalSeconds();
    // Rounds up, so 0.2 seconds left give 1; a trial that is over gives 0, as does an item without
    // one.
    return item.trialSeconds > 0 ? std::max(0, static_cast<int>(std::ceil(left))) : 0;
}

}  // namespace Menu::Heroes
