/*
 * Saves and restores each registered matter under its name: Write and Read run the same registered
 * functions, and the Keeper they pass decides the direction.
 */
#include "peers/world/Keeper.h"

#include <map>

#include "engine/core/Log.h"

namespace Peers {

using Engine::Json;

namespace {

using KeepFunction = void (*)(BackEnd&, Keeper&);

// A local static is built on first use, so registrations that run during static initialization of
// other .cpp files find the map, whatever their order.
std::map<std::string_view, KeepFunction>& Registered() {
    static std::map<std::string_view, KeepFunction> all;
    return all;
}

}  // namespace

Keeper::Registration::Registration(const char* name, KeepFunction keep) {
    if (!Registered().emplace(name, keep).second) throw std::logic_error(fmt::format("Two matters keep {}", name));
}

std::string Keeper::Write(BackEnd& backEnd) {
    Keeper keeper;
    for (const auto& [name, keep] : Registered()) keep(backEnd, keeper);
    return keeper.written.Write();
}

bool Keeper::Read(BackEnd& backEnd, const std::string& text) {
    const Json all = Json::Parse(text);
    if (!all.IsObject()) return false;
    Keeper keeper(&all);
    for (const auto& [name, keep] : Registered()) keep(backEnd, keeper);
    return true;
}

void Keeper::TellUnreadable(const Json& kept) {
    constexpr std::size_t Longest = 80;
    Engine::Log::Warning("What was kept as {} can't be read", kept.Write().substr(0, Longest));
}

}  // namespace Peers
