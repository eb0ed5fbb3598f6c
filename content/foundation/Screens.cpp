// A plain template for every registered menu and popup that has none made for it.
#include "content/Packer.h"
#include "foundation/ScreenRegistry.h"

namespace Content {

namespace {

void PackScreens(Packer& out) {
    for (const Foundation::ScreenEntry& screen : Foundation::ScreenRegistry::All()) {
        if (screen.kind == Foundation::ScreenKind::Page) continue;
        const std::string bundle = "menu/" + screen.route;
        const std::string asset = screen.route + (screen.kind == Foundation::ScreenKind::Menu ? "Canvas" : "Popup");
        if (out.Has(bundle, asset)) continue;
        out.AddTemplate(bundle, asset, Engine::Json().Set("class", std::string(screen.type->name)).Set("plain", true));
    }
}
CONTENT_LAST(PackScreens);

}  // namespace
}  // namespace Content
