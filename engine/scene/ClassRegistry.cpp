/*
 * Keeps the component classes and their aliases in two tables, which registrations fill and
 * `FindClass` reads, real names before aliases.
 */
#include "engine/scene/ClassRegistry.h"

#include <cstdio>
#include <cstdlib>
#include <map>

namespace Engine {

namespace {

struct Entry {
    const ClassInfo* info;
    const char* file;
    int line;
};

std::map<std::string_view, Entry>& Classes() {
    // Made at the first call, so it is there for registrations that run before `main`, in whatever
    // order their files come.
    static std::map<std::string_view, Entry> classes;
    return classes;
}

std::map<std::string, const ClassInfo*, std::less<>>& Aliases() {
    static std::map<std::string, const ClassInfo*, std::less<>> aliases;
    return aliases;
}

}  // namespace

Detail::ClassRegistration::ClassRegistration(const ClassInfo& info, const char* file, int line) {
    // A name that is taken keeps its first entry, so the message can tell both places.
    const auto [entry, isNew] = Classes().emplace(info.name, Entry{&info, file, line});
    if (isNew) return;
    std::fprintf(stderr, "%s:%d: the component class %.*s stands in %s:%d already\n", file, line,
                 static_cast<int>(info.name.size()), info.name.data(), entry->second.file, entry->second.line);
    std::abort();
}

// The first use of an alias stays; later ones are ignored.
void AddClassAlias(std::string name, const ClassInfo& info) { Aliases().emplace(std::move(name), &info); }

const ClassInfo* FindClass(std::string_view name) {
    if (const auto found = Classes().find(name); found != Classes().end()) return found->second.info;
    const auto alias = Aliases().find(name);
    return alias == Aliases().end() ? nullptr : alias->second;
}

}  // namespace Engine
