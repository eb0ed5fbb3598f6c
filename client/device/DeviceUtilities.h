// Small things that screens ask of the device.
#pragma once

#include <string>

#include "engine/core/Task.h"

namespace Client {

namespace ClipboardUtility {
void CopyToClipboard(const std::string& text);
}

namespace Toast {
/// Shows a line of text over everything, for a short or a longer moment.
void Show(const std::string& text, bool longTime);
}  // namespace Toast

namespace AndroidSetting {
/// Ends when the player has come back from the device's settings.
Engine::Task<> OpenWifiSettingAsync();
}  // namespace AndroidSetting

}  // namespace Client
