/*
 * Builds the bundle and asset names of a buff's effect from the buff's own name and the range of
 * its id. Skills and combos, mantras, and all other buffs each have their own folder scheme.
 */
#include "battle/views/BuffEffectName.h"

#include <fmt/format.h>

#include "engine/core/LowerCase.h"

namespace Game {

bool BuffEffectName::ShowsStacks(BuffId id) {
    using enum BuffId;
    // The count becomes the end of the asset's name, so a new count needs a new effect.
    return id == SKI00304_Vital || id == SKI02001_Mark || id == SKI02313_ShotCount || id == SKI02904_Stack;
}

std::optional<BuffEffectName> BuffEffectName::Of(BuffId id, int stackCount, int vahanaSkin) {
    constexpr std::size_t SkillLength = 8, ComboLength = 6, MantraLength = 6;  // of the names' beginnings
    constexpr int FirstMantra = 1000001, LastMantra = 1099999, FirstCombo = 91;
    const std::string_view name = NameOf(id);
    if (name.empty()) return std::nullopt;
    std::string asset = fmt::format("VFX_BUFF_{}", name);
    if (HasSkins(id)) {
        // Last digits of 91 to 99 mean a combo: 1191 % 100 is 91. The folder is the name's
        // beginning in lower case, so `SKI00303_Stun` gives `skill/ski00303`.
        const std::string folder = int(id) % 100 >= FirstCombo
                                       ? "combo/" + Engine::LowerCase(name.substr(0, ComboLength))
                                       : "skill/" + Engine::LowerCase(name.substr(0, SkillLength));
        if (ShowsStacks(id)) asset += std::to_string(stackCount);
        return BuffEffectName{"ingame/object/" + folder, asset};
    }
    if (int(id) < FirstMantra || int(id) > LastMantra) return BuffEffectName{"ingame/vfx/common", asset};

    std::string bundle = "ingame/object/mantra/" + Engine::LowerCase(name.substr(0, MantraLength));
    if (bundle.ends_with("man101") && id != BuffId::MAN101_Stun) bundle += "var";
    if (id != BuffId::MAN101_Mount) return BuffEffectName{bundle, asset};
    // The skin is padded to three digits: skin 7 gives the bundle
    // `ingame/object/mantra/man101var/007` and an asset that ends in `_007`.
    return BuffEffectName{fmt::format("{}/{:03}", bundle, vahanaSkin), fmt::format("{}_{:03}", asset, vahanaSkin)};
}

}  // namespace Game
