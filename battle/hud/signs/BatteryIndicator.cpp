/*
 * Polls the phone's battery about once a second and picks one of four pictures for its level, plus
 * a sign for charging. The loop in `Watch` is started by `OnStarted`, and the end of the match
 * switches the object off.
 */
#include "battle/hud/signs/BatteryIndicator.h"

#include "battle/ClientGameManager.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BatteryIndicator);
ENGINE_SHEET(BatteryIndicator, "@signs batteryIcon:44 chargeIcon:30");

void BatteryIndicator::OnCreated() {
    ClientGameManager::Current()->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

Task<void> BatteryIndicator::Watch() {
    for (;;) {
        // Checked before the first wait, so the icons are right from the start.
        CheckBattery();
        co_await GameSeconds(1);
    }
}

void BatteryIndicator::CheckBattery() {
    Handset& phone = Device::Current().handset;
    const BatteryState state = phone.GetBatteryState();
    // A full battery counts as charging here, so the sign doesn't vanish when the level reaches
    // its end.
    chargeIcon->SetEnabled(state == BatteryState::Charging || state == BatteryState::Full);
    const float level = phone.GetBatteryLevel();
    const bool isKnown = level >= 0;
    // The limits belong to the next picture: 0.25 gives `battery50` and 0.6 gives `battery75`. A
    // negative level means that it isn't known, and shows the full battery.
    batteryIcon->SetSprite(isKnown && level < 0.25f   ? battery25
                           : isKnown && level < 0.5f  ? battery50
                           : isKnown && level < 0.75f ? battery75
                                                      : battery100);
}

void BatteryIndicator::Fields(FieldList& f) {
    f.Beside<Canvas>()("batteryIcon", batteryIcon)("chargeIcon", chargeIcon);
    f("battery25", battery25)("battery50", battery50)("battery75", battery75)("battery100", battery100);
}

}  // namespace Game
