// Words of windows that all menus use.
#include "content/Packer.h"

namespace Content {

namespace {

void PackWidgetWords(Packer& out) {
    out.AddWords({
        {"common_cancel", "Cancel", "Batal"},
        {"common_confirm", "Confirm", "Ya"},
        {"common_exchange", "Trade", "Tukar"},
        {"common_ok", "OK", "OK"},
        {"list_failed", "The list couldn't be loaded. Pull it down to try again.",
         "Daftar tidak bisa dimuat. Tarik ke bawah untuk mencoba lagi."},
    });
}
CONTENT(PackWidgetWords);

}  // namespace
}  // namespace Content
