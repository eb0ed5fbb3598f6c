// `DesktopDevice`: a computer in the place of a phone. It needs a window for the clipboard and the screen's facts.
#pragma once

#include "engine/device/DeviceParts.h"

namespace Engine {

/// Guests play here: there are no accounts of other companies, no cameras and no reminders, and nobody pays real money.
class DesktopDevice final : public DeviceParts, public Device {
public:
    DesktopDevice() : Device(static_cast<DeviceParts&>(*this)) {}

    BatteryState GetBatteryState() override;
    float GetBatteryLevel() override;
    void SetClipboard(const std::string& text) override;
    std::string GetClipboard() override;
    void ShowToast(const std::string& text, bool isLong) override;

    /// The window has the size that the player gives it.
    void SetResolution(int width, int height, bool fullScreen) override {}
    int GetRefreshRate() override;
    void SetTargetFrameRate(int framesPerSecond) override;
    void KeepAwake() override;

    Task<std::string> PickFile(std::vector<std::string> types) override;

    /// Asks in a window what is to happen.
    Task<Purchase> Buy(std::string productId) override;
    Task<std::optional<std::vector<std::string>>> GetOpenPayments() override;

protected:
    bool OpenPage(const std::string& url) override;
};

}  // namespace Engine
