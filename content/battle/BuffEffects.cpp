// The effects of buffs: their looks follow from the buffs' tables. Chains have a line to their anchor, and the mount
// looks as its player bought it.
#include "battle/views/BuffEffectName.h"
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "game/ids/VahanaSkinId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

Json MakeBuffEffect(std::string_view name) {
    Json components;
    components.Add(Json().Set("class", "Client::Effect").Set("fields", Json().Set("buff", name)));
    if (name.ends_with("_Leash") || name.ends_with("_Coil")) {
        const Json line =
            Json::Parse(R"({"startWidth": 0.16, "endWidth": 0.16, "startColor": "#c3c9d1", "endColor": "#ffffff"})");
        components.Add(Json().Set("class", "LineRenderer").Set("fields", line));
    }
    return Json().Set("world", true).Set("components", components);
}

void PackBuffEffects(Packer& out) {
    const auto add = [&out](const std::optional<BuffEffectName>& at, const Json& effect) {
        if (at && !out.Has(at->bundle, at->asset)) out.AddTemplate(at->bundle, at->asset, effect);
    };
    for (const BuffId id : Engine::ValuesOf<BuffId>()) {
        if (id == BuffId::MAN101_Mount) continue;
        constexpr int MostStacks = 5;
        for (int stacks = 1; stacks <= (BuffEffectName::ShowsStacks(id) ? MostStacks : 1); ++stacks) {
            add(BuffEffectName::Of(id, stacks), MakeBuffEffect(NameOf(id)));
        }
    }
    for (const VahanaSkinId skin : Engine::ValuesOf<VahanaSkinId>()) {
        constexpr float Size = 0.87f;  // so that the rider sits on its back
        const Json mount = MakeBody("Mount", {.body = MountOf(skin), .size = Size});
        add(BuffEffectName::Of(BuffId::MAN101_Mount, 1, static_cast<int>(skin)),
            Json().Set("world", true).Set("class", "Game::MountView").Set("children", Json().Add(mount)));
    }
}
CONTENT(PackBuffEffects);

}  // namespace
}  // namespace Content
