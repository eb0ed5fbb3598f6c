// Common words that belong to no screen of their own.
#include "content/Packer.h"

namespace Content {

namespace {

void PackWords(Packer& out) {
    out.AddWords({
        {"inventory_invaliditem", "Unknown item", "Barang tidak dikenal"},
    });
}
CONTENT(PackWords);

}  // namespace
}  // namespace Content
