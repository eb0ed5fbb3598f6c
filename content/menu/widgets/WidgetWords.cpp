// Words of windows that all menus use.
#include "content/Packer.h"

namespace Content {

namespace {

void PackWidgetWords(Packer& out) {
    out.AddWords({
        {"common_cancel", "Cancel", "Batal"},
        {"common_confirm", "Confirm", "Ya"},
        {"common_exchange", "Exchange", "Tukar"},
        {"common_ok", "OK", "OK"},
    });
}
CONTENT(PackWidgetWords);

}  // namespace
}  // namespace Content
