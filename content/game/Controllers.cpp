// What gives each kind of unit its behaviour: templates without a body.
#include "content/Packer.h"

namespace Content {

namespace {

constexpr struct {
    const char *bundle, *asset, *controller;
} Controllers[] = {
    {"ingame/object/ksatriya/base", "Base_Ksatriya_Controller", "Game::KsatriyaController"},
};

/// Others find a unit by its collider.
constexpr const char* Template = R"({{"world": true, "plain": true, "layer": "Object",
                                      "components": [{{"class": "{}"}}, {{"class": "SphereCollider"}}]}})";

void PackControllers(Packer& out) {
    for (const auto& [bundle, asset, controller] : Controllers) {
        out.AddTemplate(bundle, asset, Engine::Json::Parse(fmt::format(Template, controller)));
    }
}
CONTENT(PackControllers);

}  // namespace
}  // namespace Content
