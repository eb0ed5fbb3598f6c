// Class names as text, for templates and log lines: "Menu::Match::ConfirmMatchSlot".
#pragma once

#include <string>
#include <string_view>
#include <typeinfo>

namespace Engine {

std::string TypeName(const std::type_info& type);

/// The name of a type known when compiling, without any cost at run time.
template <class T>
constexpr std::string_view TypeName() {
    constexpr std::string_view whole = __PRETTY_FUNCTION__;  // "... TypeName() [T = Menu::Match::ConfirmMatchSlot]"
    constexpr std::size_t begin = whole.find("T = ") + 4;
    return whole.substr(begin, whole.size() - begin - 1);
}

}  // namespace Engine
