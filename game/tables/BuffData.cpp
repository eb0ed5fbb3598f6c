#include "game/tables/BuffData.h"

#include <map>

namespace Game {

const std::vector<BuffId>& BuffData::ListOf(std::string_view giver) {
    static const auto Lists = [] {
        std::map<std::string_view, std::vector<BuffId>> lists;
        for (const BuffId buff : Engine::ValuesOf<BuffId>()) {
            const std::string_view name = NameOf(buff);
            if (name.ends_with("_START") || name.ends_with("_END")) continue;  // they have no documents
            lists[name.substr(0, name.find('_'))].push_back(buff);
        }
        return lists;
    }();
    static const std::vector<BuffId> None;
    const auto list = Lists.find(giver);
    return list == Lists.end() ? None : list->second;
}

}  // namespace Game
