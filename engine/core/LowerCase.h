// `LowerCase`: a text in small letters, as bundles are named. Letters beyond A to Z stay as they are.
#pragma once

#include <string>

namespace Engine {

inline std::string LowerCase(std::string text) {
    for (char& c : text) {
        if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
    }
    return text;
}

}  // namespace Engine
