// What is wrong with a name or another text that a player typed.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(NameInvalidState, std::int32_t, NameValid = 0, NameEmpty = 1, LengthNotSuitable = 2, SubsequentSpaces = 3,
            ContainSpace = 4, ContainNotAlphaNumeric = 5, ContainNotEnglishAlphabet = 6, ContainLetter = 7,
            WordCountNotSuitable = 8);

}  // namespace Services
