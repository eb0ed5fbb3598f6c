/*
 * Shows one machine with its opening period and raises events for a draw or the prize list; it
 * makes no draw itself. `SetData` supplies the gacha, its period and the player's tokens, and must
 * come before the buttons have an effect. From then on `ShowTime` keeps lock and texts up to date,
 * and the end of each countdown calls it again, which leads the panel from not yet open to open to
 * closed.
 */
#include "menu/events/collaboration/EventCollaboration1GachaPanel.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(EventCollaboration1GachaPanel);
ENGINE_SHEET(EventCollaboration1GachaPanel,
             "[(_ '@eventcollab1_gachatimeleft' eventTimer _) / _ / gachaMachine:505 / _ / eventOpenDuration / "
             "prizeListButton'@eventcollab1_prizes' / "
             "(rollOnceButton'@eventcollab1_rollonce'!:1 rollMultipleButton'@eventcollab1_rollten':1)]:1");

namespace {
constexpr int FewDraws = 1, ManyDraws = 10;
}

void EventCollaboration1GachaPanel::Fields(FieldList& f) {
    f("eventTimer", eventTimer)("gachaMachine", gachaMachine)("eventLockedIndicator", eventLockedIndicator);
    f("eventOpenDuration", eventOpenDuration)("prizeListButton", prizeListButton);
    f("rollOnceButton", rollOnceButton)("rollMultipleButton", rollMultipleButton);
}

/// A lock hangs on the machine.
void EventCollaboration1GachaPanel::CompletePlainly() {
    eventLockedIndicator->SetParent(&gachaMachine->GetObject(), false);
    eventLockedIndicator->GetRect()->SetSizeDelta({160, 160});
    // The same offset that the machine gives its balls, so the lock of 160 sits in the middle of
    // their 250.
    eventLockedIndicator->GetRect()->SetAnchoredPosition({0, 100});
    auto& lock = eventLockedIndicator->Add<Image>();
    lock.SetSprite(FindIcon("lock"));
    lock.SetColor(Palette::Accent);
    lock.SetTakesTouches(false);
}

void EventCollaboration1GachaPanel::OnCreated() {
    const auto roll = [this](int count) {
        // An id of 0 means that `SetData` hasn't been called yet, so there is nothing to draw
        // from.
        if (gachaShopId != 0) RollGacha.Raise(gachaShopId, count);
    };
    rollOnceButton->ButtonUp.Add(this, [roll] { roll(FewDraws); });
    rollMultipleButton->ButtonUp.Add(this, [roll] { roll(ManyDraws); });
    prizeListButton->ButtonUp.Add(this, [this] {
        if (gachaShopId != 0) ShowPrizeList.Raise(gachaShopId);
    });
    countdown.Ended.Add(this, &EventCollaboration1GachaPanel::ShowTime);
    // Locked and without draws until `SetData` brings the real state.
    eventLockedIndicator->SetActive(true);
    rollOnceButton->DisableInput();
    rollMultipleButton->DisableInput();
}

void EventCollaboration1GachaPanel::SetData(const trivanta::services::event::model::EventGachaItem& gacha,
                                            int ownedResources) {
    gachaShopId = gacha.gacha_shop_id();
    startDate = DateTime(gacha.start_date());
    endDate = DateTime(gacha.end_date());
    // Each draw needs one token: with 7 tokens the single draw is on and the ten draws are off.
    rollOnceButton->SetTakesInput(ownedResources >= FewDraws);
    rollMultipleButton->SetTakesInput(ownedResources >= ManyDraws);
    ShowTime();
}

void EventCollaboration1GachaPanel::ShowTime() {
    // `SetData` can call this while an earlier countdown still runs, which would go on writing the
    // old time.
    countdown.Stop();
    const DateTime now = DateTime::UtcNow();
    // The start belongs to the period and the end doesn't. From 10:00 to 12:00, the machine is
    // open at 10:00 sharp and closed at 12:00 sharp.
    const bool isEarly = now < startDate, isOpen = !isEarly && now < endDate;
    eventLockedIndicator->SetActive(!isOpen);
    eventTimer->SetText("-");
    eventOpenDuration->SetText(isEarly || isOpen ? "" : GetLocalizedValue("eventcollab1_gachaperiodends"));
    if (!isEarly && !isOpen) return;
    // Before the opening it counts to the start and writes into `eventOpenDuration`; afterwards it
    // counts to the end and writes into `eventTimer`. `isEarly` is copied and holds for this one
    // countdown; the next call of `ShowTime` decides anew.
    countdown.Start(isEarly ? startDate : endDate, Foundation::Countdown::Step::Minute, [this, isEarly](TimeSpan left) {
        const std::string time = Fill(GetLocalizedValue("eventcollab1_gachatimelimit"),
                                      {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}, {"|MINUTE|", left.Minutes()}});
        isEarly ? eventOpenDuration->SetText(GetLocalizedValue("eventcollab1_gachatimeopen") + time)
                : eventTimer->SetText(time);
    });
}

Task<> EventCollaboration1GachaPanel::RunAnimation(CancelToken showing) {
    // The lock hangs in front of the balls and would cover them during the roll.
    eventLockedIndicator->SetActive(false);
    co_await gachaMachine->PlayAnimation(showing);
    const DateTime now = DateTime::UtcNow();
    // Worked out from the clock instead of put back as it was, since the period may end during the
    // roll. It is the same test as in `ShowTime`, and it also runs when the showing was canceled.
    eventLockedIndicator->SetActive(now < startDate || now >= endDate);
}

}  // namespace Menu::Events
