/*
 * Keeps two tables, one of screens and one of example data, both keyed by the address of the class
 * description. Static registration objects fill them before the program proper starts, and the
 * lookups read them afterwards. Looking up by class uses the key; looking up by route walks
 * through all entries.
 */
#include "foundation/ScreenRegistry.h"

#include <algorithm>
#include <map>
#include <stdexcept>

namespace Foundation {

namespace {

// Created at the first call, because static objects of different source files are constructed in
// no fixed order and a registration may come first.
std::map<const Engine::ClassInfo*, ScreenEntry>& Screens() {
    static std::map<const Engine::ClassInfo*, ScreenEntry> screens;
    return screens;
}

std::map<const Engine::ClassInfo*, ScreenData (*)()>& Examples() {
    static std::map<const Engine::ClassInfo*, ScreenData (*)()> examples;
    return examples;
}

}  // namespace

Detail::ExampleRegistration::ExampleRegistration(const Engine::ClassInfo& type, ScreenData (*make)()) {
    Examples()[&type] = make;
}

Detail::ScreenRegistration::ScreenRegistration(ScreenKind kind, const char* route, const Engine::ClassInfo& type) {
    // Checked before the insertion, so a route leads to one class at most.
    if (ScreenRegistry::Find(route)) throw std::logic_error(fmt::format("There are two screens \"{}\"", route));
    Screens()[&type] = {kind, route, &type};
}

const std::string& ScreenRegistry::RouteOf(const Engine::ClassInfo& type) {
    // Static because a reference to it is returned.
    static const std::string none;
    const auto found = Screens().find(&type);
    return found == Screens().end() ? none : found->second.route;
}

const ScreenEntry* ScreenRegistry::Find(std::string_view route) {
    const auto found = std::ranges::find(Screens(), route, [](const auto& screen) { return screen.second.route; });
    return found == Screens().end() ? nullptr : &found->second;
}

ScreenData ScreenRegistry::ExampleOf(const Engine::ClassInfo& type) {
    const auto found = Examples().find(&type);
    return found == Examples().end() ? ScreenData() : found->second();
}

std::vector<ScreenEntry> ScreenRegistry::All() {
    std::vector<ScreenEntry> all;
    for (const auto& [type, entry] : Screens()) all.push_back(entry);
    // The map is ordered by address, which can differ between runs; sorting by route makes the
    // list repeatable.
    std::sort(all.begin(), all.end(), [](const ScreenEntry& a, const ScreenEntry& b) { return a.route < b.route; });
    return all;
}

}  // namespace Foundation
