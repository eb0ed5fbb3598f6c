// A page of the battle's settings, and how its controls follow what is stored.
#pragma once

#include "client/PersistentLocalData.h"
#include "foundation/ToggleButton.h"

namespace Game {

ENGINE_ENUM(SettingsTabMenu, std::uint8_t, General, Control, Sound, Tester);

class ISettingPanel {
public:
    virtual ~ISettingPanel() = default;
    virtual SettingsTabMenu GetTab() const = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

template <SettingsTabMenu Tab>
class SettingPanel : public Engine::Component, public ISettingPanel {
public:
    SettingsTabMenu GetTab() const override { return Tab; }
    void Show() override { GetObject().SetActive(true); }
    void Hide() override { GetObject().SetActive(false); }
};

/// A control's field, what it sets, and how that is stored. Whoever follows the setting applies it at once.
template <class T>
struct SettingRow {
    const char* field;
    ObservableValue<T> Client::SettingsData::*setting;
    void (*store)(T value);

    template <class Control>
    void Bind(Control& control) const {
        control.ValueChanged.Add(&control, [store = store](T value) { store(value); });
        control.SetValue(Client::PersistentLocalData::Settings().*setting);
    }
};
#define SETTING_ROW(control, name, Setter) \
    { #control, &Client::SettingsData::name, Client::PersistentLocalData::Setter }

}  // namespace Game
