// `NetworkSettingsController`: tells how the device is connected.
#pragma once

#include "engine/core/Enum.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Shell {

class NetworkSettingsController : public Foundation::SubMenuController {
public:
    // The values index the names in `ShowNetwork`. Whoever adds or reorders a kind must change
    // that list as well, or the wrong name is shown.
    enum class NetworkType : std::int32_t { None = 0, WiFi = 1, MobileData = 2, LAN = 3 };
    static NetworkType ObtainNetworkType();

    Engine::Event<> NetworkTestEvent;

    // The listeners go with the page, so the event holds on to none of them afterwards.
    void OnDestroyed() override { NetworkTestEvent.Clear(); }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;

private:
    void OnNetworkTestPressed();
    void ShowNetwork();

    Engine::Ref<Engine::Text> networkTypeText, networkPingText;
    Engine::Ref<Foundation::Button> networkTestButton;
};

}  // namespace Menu::Shell
