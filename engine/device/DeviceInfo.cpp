// Asks Linux what it runs on.
#include "engine/device/DeviceInfo.h"

#include <sys/sysinfo.h>
#include <sys/utsname.h>

#include <fstream>
#include <thread>

#include "engine/core/Digest.h"

namespace Engine {

namespace {

std::string FirstLineOf(const char* path) {
    std::string line;
    std::getline(std::ifstream(path), line);
    return line;
}

/// The value of a line like "cpu MHz    : 2400.000".
std::string ProcessorFact(std::string_view name) {
    std::ifstream file("/proc/cpuinfo");
    for (std::string line; std::getline(file, line);) {
        const std::size_t colon = line.find(": ");
        if (line.starts_with(name) && colon != std::string::npos) return line.substr(colon + 2);
    }
    return {};
}

DeviceInfo AskSystem() {
    DeviceInfo info;
    utsname system{};
    uname(&system);
    struct sysinfo memory {};
    sysinfo(&memory);
    // The machine's own id is a secret between it and its programs: they show a digest of it instead.
    info.uniqueId = Md5("client " + FirstLineOf("/etc/machine-id") + system.nodename);
    info.model = FirstLineOf("/sys/devices/virtual/dmi/id/product_name");
    if (info.model.empty()) info.model = system.machine;
    info.system = fmt::format("{} {}", system.sysname, system.release);
    info.processor = ProcessorFact("model name");
    if (info.processor.empty()) info.processor = system.machine;
    info.processorCount = int(std::thread::hardware_concurrency());
    info.processorMegahertz = std::atoi(ProcessorFact("cpu MHz").c_str());
    info.memoryMegabytes = int(std::uint64_t(memory.totalram) * memory.mem_unit >> 20);
    return info;
}

}  // namespace

DeviceInfo& ThisDevice() {
    static DeviceInfo info = AskSystem();
    return info;
}

}  // namespace Engine
