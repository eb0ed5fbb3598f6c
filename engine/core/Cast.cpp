/*
 * Grows the open-addressing table before an insertion finds it half full, so a probe always meets
 * an empty slot and ends; sizes stay powers of two because the mask needs them.
 */
#include "engine/core/Cast.h"

namespace Engine::Detail {

void CastTable::Add(const std::type_info* type, std::ptrdiff_t offset) {
    if (used * 2 >= size) {
        const std::size_t oldSize = size;
        Slot* old = slots;
        size = oldSize ? oldSize * 2 : 16;
        slots = new Slot[size];
        used = 0;
        for (std::size_t i = 0; i < oldSize; ++i) {
            if (old[i].type) Add(old[i].type, old[i].offset);
        }
        delete[] old;
    }
    std::size_t i = Hash(type);
    while (slots[i & (size - 1)].type) ++i;
    slots[i & (size - 1)] = {type, offset};
    ++used;
}

}  // namespace Engine::Detail
