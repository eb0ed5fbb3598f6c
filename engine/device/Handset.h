// `Handset`: what the device tells of itself, and the small things that it does for the player.
#pragma once

#include <cstdint>
#include <string>

namespace Engine {

enum class BatteryState : std::uint8_t { Unknown, Charging, Discharging, NotCharging, Full };
/// `Local`: through Wi-Fi or a cable.
enum class Reachability : std::uint8_t { None, Carrier, Local };

class Handset {
public:
    virtual BatteryState GetBatteryState() { return BatteryState::Unknown; }
    /// From 0 to 1; -1 when it can't be told.
    virtual float GetBatteryLevel() { return -1; }
    virtual Reachability GetReachability() { return Reachability::Local; }
    /// From 0 to 3.
    virtual int GetWifiSignal() { return 3; }
    /// From 0 to 4.
    virtual int GetCarrierSignal() { return 0; }

    virtual void Vibrate() {}
    virtual void SetClipboard(const std::string& text) {}
    virtual std::string GetClipboard() { return {}; }
    /// Shows a line of text over everything for a moment.
    virtual void ShowToast(const std::string& text, bool isLong) {}
    virtual void OpenWifiSettings() {}
    /// Shows a page in the device's browser. Other addresses than those of web pages are refused: they may come from
    /// other players, and would start programs. That is logged, and the answer is false.
    bool OpenUrl(const std::string& url);

protected:
    ~Handset() = default;
    virtual bool OpenPage(const std::string& url) { return false; }
};

}  // namespace Engine
