/*
 * Shows the kind of network and its strength as lit bars over a full set of bars. `CheckNetwork`
 * reads both from the phone, once a second from `Watch` and also at once when the battle server is
 * lost or synchronized again. `Show` changes the pictures only if the level differs from the last
 * one.
 */
#include "battle/hud/signs/NetworkIndicator.h"

#include "battle/ClientGameManager.h"
#include "engine/device/Device.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(NetworkIndicator);
ENGINE_SHEET(NetworkIndicator, "@signs networkBaseIcon+networkIcon:44");

void NetworkIndicator::OnCreated() {
    // A default colour counts as not set, and is replaced so that the bars behind look unlit.
    if (networkBaseIcon->GetColor() == Color{}) networkBaseIcon->SetColor(Palette::Off);
    const auto battle = ClientGameManager::Current();
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    const auto set = [this](bool isLost) {
        isServerLost = isLost;
        CheckNetwork();
    };
    battle->server.Disconnected.Add(this, [set] { set(true); });
    battle->server.Synchronized.Add(this, [set] { set(false); });
}

Task<void> NetworkIndicator::Watch() {
    for (;;) {
        CheckNetwork();
        co_await GameSeconds(1);
    }
}

void NetworkIndicator::CheckNetwork() {
    Handset& phone = Device::Current().handset;
    const Reachability reachability = phone.GetReachability();
    // `Show` compares levels, not networks. Without this reset, a change from wifi at 3 bars to
    // carrier at 3 bars would keep the wifi picture.
    if (std::exchange(lastNetworkReachability, reachability) != reachability) lastLevel = -1;
    switch (reachability) {
        case Reachability::Local:
            // A lost server outweighs a good signal: no bars are lit.
            return Show(wifi, isServerLost ? 0 : phone.GetWifiSignal());
        case Reachability::Carrier:
            return Show(data, isServerLost ? 0 : phone.GetCarrierSignal());
        case Reachability::None:
            return Show(data, 0);
    }
}

void NetworkIndicator::Show(const Bars& bars, int level) {
    if (std::exchange(lastLevel, level) == level) return;
    // Levels 0 to 4 pick their own picture. One beyond the array, such as 5, takes the last, so
    // the index stays in range.
    const bool isPartial = level >= 0 && level < static_cast<int>(bars.size());
    networkBaseIcon->SetSprite(bars.back());
    networkIcon->SetSprite(isPartial ? bars[static_cast<std::size_t>(level)] : bars.back());
}

void NetworkIndicator::Fields(FieldList& f) {
    f.Beside<Canvas>()("networkBaseIcon", networkBaseIcon)("networkIcon", networkIcon);
    f("data0", data[0])("data1", data[1])("data2", data[2])("data3", data[3])("data4", data[4]);
    f("wifi0", wifi[0])("wifi1", wifi[1])("wifi2", wifi[2])("wifi3", wifi[3])("wifi4", wifi[4]);
}

}  // namespace Game
