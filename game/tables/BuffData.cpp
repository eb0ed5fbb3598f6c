/*
 * Builds two tables on first use and keeps them: the buffs that have documents, and the same buffs
 * grouped by giver.
 */
#include "game/tables/BuffData.h"

#include <map>

namespace Game {

const std::vector<BuffId>& BuffData::GetAll() {
    static const auto All = [] {
        std::vector<BuffId> all = Engine::ValuesOf<BuffId>();
        std::erase_if(all,
                      [](BuffId buff) { return NameOf(buff).ends_with("_START") || NameOf(buff).ends_with("_END"); });
        return all;
    }();
    return All;
}

const std::vector<BuffId>& BuffData::ListOf(std::string_view giver) {
    static const auto Lists = [] {
        std::map<std::string_view, std::vector<BuffId>> lists;
        for (const BuffId buff : GetAll()) {
            const std::string_view name = NameOf(buff);
            // The text before the first underscore is the key. A name without one gives `npos`,
            // and `substr` then takes the whole name as its own key.
            lists[name.substr(0, name.find('_'))].push_back(buff);
        }
        return lists;
    }();
    static const std::vector<BuffId> None;
    const auto list = Lists.find(giver);
    return list == Lists.end() ? None : list->second;
}

}  // namespace Game
