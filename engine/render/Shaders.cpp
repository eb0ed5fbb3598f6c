/*
 * Two tables by name, one for numbers and one for colours, shared by whoever draws. They last
 * until teardown empties them, so settings don't reach beyond it.
 */
#include "engine/render/Shaders.h"

#include <map>
#include <string>

#include "engine/core/App.h"

namespace Engine::Shaders {

namespace {

// `std::less<>` lets `find` take a `string_view` without building a string; only the setters build
// one for the key.
template <class T>
using Values = std::map<std::string, T, std::less<>>;

Values<float> numbers;
Values<Color> colors;

template <class T>
T Get(const Values<T>& values, std::string_view name) {
    const auto found = values.find(name);
    return found == values.end() ? T{} : found->second;
}

void Clear() {
    numbers.clear();
    colors.clear();
}
ENGINE_PHASE(Phase::Teardown, Clear);

}  // namespace

float GetNumber(std::string_view name) { return Get(numbers, name); }
void SetNumber(std::string_view name, float value) { numbers.insert_or_assign(std::string(name), value); }
Color GetColor(std::string_view name) { return Get(colors, name); }
void SetColor(std::string_view name, const Color& value) { colors.insert_or_assign(std::string(name), value); }

}  // namespace Engine::Shaders
