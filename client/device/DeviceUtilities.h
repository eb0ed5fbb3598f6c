// Small things that screens ask of the device.
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Client {

namespace ClipboardUtility {
void CopyToClipboard(const std::string& text);
}

namespace Toast {
/// A line over everything, for a moment or for a longer one.
void Show(const std::string& text, bool longTime);
}  // namespace Toast

namespace AndroidSetting {
/// Ends when the player has come back from the device's settings.
Engine::Task<> OpenWifiSettingAsync();
}  // namespace AndroidSetting

}  // namespace Client
