#include "foundation/ScreenRegistry.h"

#include <algorithm>
#include <map>

namespace Foundation {

namespace {

std::map<const Engine::ClassInfo*, ScreenEntry>& Screens() {
    static std::map<const Engine::ClassInfo*, ScreenEntry> screens;
    return screens;
}

}  // namespace

Detail::ScreenRegistration::ScreenRegistration(ScreenKind kind, const char* route, const Engine::ClassInfo& type) {
    Screens()[&type] = {kind, route, &type};
}

const std::string& ScreenRegistry::RouteOf(const Engine::ClassInfo& type) {
    static const std::string none;
    const auto found = Screens().find(&type);
    return found == Screens().end() ? none : found->second.route;
}

std::vector<ScreenEntry> ScreenRegistry::All() {
    std::vector<ScreenEntry> all;
    for (const auto& [type, entry] : Screens()) all.push_back(entry);
    std::sort(all.begin(), all.end(), [](const ScreenEntry& a, const ScreenEntry& b) { return a.route < b.route; });
    return all;
}

}  // namespace Foundation
