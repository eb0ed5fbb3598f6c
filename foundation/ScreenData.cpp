/*
 * Builds the error for a screen value that is absent or of another type; an index out of range
 * reads as "nothing".
 */
#include "foundation/ScreenData.h"

#include <fmt/format.h>

namespace Foundation {

void ScreenData::Refuse(int index, const std::string& wanted) const {
    const std::string found =
        index >= 0 && index < Count() ? Engine::TypeName(values[static_cast<std::size_t>(index)].type()) : "nothing";
    throw WrongScreenData(fmt::format("Screen \"{}\": value {} is {} where it takes {}", route, index, found, wanted));
}

}  // namespace Foundation
