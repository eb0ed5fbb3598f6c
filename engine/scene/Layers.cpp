#include "engine/scene/Layers.h"

#include <stdexcept>
#include <string>
#include <vector>

namespace Engine {

int LayerOf(std::string_view name) {
    static std::vector<std::string> names{"Default"};
    const auto found = std::find(names.begin(), names.end(), name);
    if (found == names.end() && names.size() == 32) throw std::logic_error("There are 32 layers at most");
    const auto number = found - names.begin();
    if (found == names.end()) names.emplace_back(name);
    return static_cast<int>(number);
}

}  // namespace Engine
