/*
 * Hands small requests for the clipboard, toasts and Wi-Fi settings to the current device's
 * handset.
 */
#include "client/device/DeviceUtilities.h"

#include "engine/core/App.h"
#include "engine/core/Wait.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"

namespace Client {

using Engine::Device;

void ClipboardUtility::CopyToClipboard(const std::string& text) { Device::Current().handset.SetClipboard(text); }

void Toast::Show(const std::string& text, bool longTime) { Device::Current().handset.ShowToast(text, longTime); }

// Takes the program's pause as the sign that the settings are open, and ends in the first frame
// without it.
Engine::Task<> AndroidSetting::OpenWifiSettingAsync() {
    Device::Current().handset.OpenWifiSettings();
    co_await Engine::GameSeconds(1);  // until then the program may still be in front
    while (Engine::App::Current().IsPaused()) co_await Engine::NextFrame();
}

}  // namespace Client
