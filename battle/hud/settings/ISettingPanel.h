// A page of the battle's settings.
#pragma once

#include "client/settings/SettingRow.h"
#include "foundation/ToggleButton.h"

namespace Game {

ENGINE_ENUM(SettingsTabMenu, std::uint8_t, General, Control, Sound, Tester);

class ISettingPanel {
public:
    virtual ~ISettingPanel() = default;
    // SettingsController files each panel under this value, so two panels with the same tab would
    // displace one another.
    virtual SettingsTabMenu GetTab() const = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

// Fixes the tab at compile time. Show and Hide switch the whole scene object, not just a canvas.
template <SettingsTabMenu Tab>
class SettingPanel : public Engine::Component, public ISettingPanel {
public:
    SettingsTabMenu GetTab() const override { return Tab; }
    void Show() override { GetObject().SetActive(true); }
    void Hide() override { GetObject().SetActive(false); }
};

using Client::SettingRow;

}  // namespace Game
