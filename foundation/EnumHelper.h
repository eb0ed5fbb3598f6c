// What tables and screens ask enumerations for, under the names they know: see engine/core/Enum.h. Nothing uses this
// yet.
#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <typeinfo>

#include "engine/core/Enum.h"

namespace Foundation {

template <Engine::NamedEnum T>
struct EnumHelper {
    /// Empty for a number without a name.
    static std::string_view GetName(T value) { return NameOf(value); }

    static T Convert(std::string_view text) {
        if (const auto value = Engine::ParseEnum<T>(text)) return *value;
        throw std::invalid_argument(std::string(text) + " is no " + std::string(Engine::TypeName<T>()));
    }
};

struct EnumDescription {
    template <Engine::NamedEnum T>
    static std::string GetDescriptionValue(T value) {
        return DescriptionOf(value);
    }
};

}  // namespace Foundation
