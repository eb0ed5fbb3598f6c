/*
 * Keeps the devices as a chain in which the newest answers for all, and holds the checks that no
 * single device can skip. Each `Device` remembers the one before it and puts that back when it
 * ends.
 */
#include "engine/device/Device.h"

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/LowerCase.h"
#include "engine/device/DeviceParts.h"

namespace Engine {

namespace {
Device* latest = nullptr;
}

Device::Device(DeviceParts& parts)
    : analytics(parts),
      cameras(parts),
      display(parts),
      files(parts),
      handset(parts),
      notifications(parts),
      offers(parts),
      permissions(parts),
      signIn(parts),
      store(parts),
      voiceChat(parts),
      previous(latest) {
    latest = this;
}

// Devices must end in the reverse order of their making, or `latest` would point to one that is
// gone.
Device::~Device() { latest = previous; }

Device& Device::Current() {
    if (!latest) {
        // The constructor sets `latest`, so the answer is never null.
        static DeviceParts nothing;
        static Device device(nothing);
    }
    return *latest;
}

bool Handset::OpenUrl(const std::string& url) {
    const auto startsWith = [&url](std::string_view scheme) {
        return url.size() > scheme.size() && IsSameWord(std::string_view(url).substr(0, scheme.size()), scheme);
    };
    const bool isPage = (startsWith("https://") || startsWith("http://")) &&
                        std::ranges::none_of(url, [](char c) { return (c >= 0 && c <= ' ') || c == 0x7F; });
    if (!isPage) Log::Warning("\"{}\" isn't opened: it is no page of the web", url);
    return isPage && OpenPage(url);
}

void Display::SetResolution(int width, int height, bool fullScreen) {
    if (App::Exists()) App::Current().SetScreenSize(width, height);
}

}  // namespace Engine
