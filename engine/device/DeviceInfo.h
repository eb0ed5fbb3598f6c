// What the program runs on, as far as it can be told.
#pragma once

#include <string>

namespace Engine {

struct DeviceInfo {
    /// Tells this machine from others, and stays. It signs guests in, so it belongs into no log.
    std::string uniqueId;
    std::string model;
    /// Name and version.
    std::string system;
    std::string processor;
    int processorCount = 1;
    int processorMegahertz = 0;
    int memoryMegabytes = 0;
    /// The renderer fills these in; a headless run draws without any device.
    std::string graphicsVendor = "none";
    std::string graphicsInterface = "none";
    std::string graphicsDevice = "none";
    int graphicsMegabytes = 0;
};

/// The facts of this machine. Code that knows better may change them, and so may tests.
DeviceInfo& ThisDevice();

}  // namespace Engine
