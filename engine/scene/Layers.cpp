/*
 * Numbers layers in the order of their first mention, from a list that starts with "Default" at 0.
 */
#include "engine/scene/Layers.h"

#include <string>
#include <vector>

#include "engine/core/Log.h"

namespace Engine {

int LayerOf(std::string_view name) {
    static std::vector<std::string> names{"Default"};
    const auto found = std::find(names.begin(), names.end(), name);
    // An unknown name gives the list's size, which is the index it gets when appended below.
    const auto number = static_cast<int>(found - names.begin());
    if (number == 32) {
        Log::Error("There are 32 layers at most: {} is none", name);
        return 0;
    }
    if (found == names.end()) names.emplace_back(name);
    return number;
}

}  // namespace Engine
