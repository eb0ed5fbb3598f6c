/*
 * Tells the player how the device is connected, as a translated line of text. The connection is
 * read when the page awakes and again at a press of the test button; nothing here refreshes it in
 * between. A press then raises `NetworkTestEvent`, so listeners run after the text is up to date.
 */
#include "menu/shell/settings/NetworkSettingsController.h"

#include "client/texts/Translation.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Sheet.h"

namespace Menu::Shell {

FOUNDATION_PAGE("settings/network", NetworkSettingsController);
ENGINE_SHEET(
    NetworkSettingsController,
    // The ping isn't measured yet.
    "_ / (_ [#'@settings_connection' / networkTypeText / networkTestButton'@settings_networktest']:720 _) / _");

void NetworkSettingsController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("networkTypeText", networkTypeText)("networkPingText", networkPingText)("networkTestButton", networkTestButton);
}

void NetworkSettingsController::OnAwake() {
    ShowNetwork();
    networkTestButton->ButtonUp.Add(this, &NetworkSettingsController::OnNetworkTestPressed);
}

NetworkSettingsController::NetworkType NetworkSettingsController::ObtainNetworkType() {
    switch (Engine::Device::Current().handset.GetReachability()) {
        case Engine::Reachability::Carrier:
            return NetworkType::MobileData;
        case Engine::Reachability::Local:
            return NetworkType::WiFi;
        // Whatever is neither carrier nor local counts as no connection.
        default:
            return NetworkType::None;
    }
}

void NetworkSettingsController::ShowNetwork() {
    // Indexed by the value of `NetworkType`, so the order must be that of the enum: a carrier
    // gives `MobileData`, which is 2, and Names[2] is "MobileData".
    constexpr const char* Names[] = {"None", "WiFi", "MobileData", "LAN"};
    networkTypeText->SetText(
        Client::Say("Network Type: {0}", Client::Translate(Names[std::size_t(ObtainNetworkType())])));
    networkPingText->SetText("0");
}

void NetworkSettingsController::OnNetworkTestPressed() {
    ShowNetwork();
    NetworkTestEvent.Raise();
}

}  // namespace Menu::Shell
