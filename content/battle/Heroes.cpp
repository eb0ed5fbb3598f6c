// The heroes' bodies. The weapon shows a hero's role; the colour of the clothes tells heroes apart.
#include "content/game/Heroes.h"
#include "content/Packer.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "engine/scene/ClassRegistry.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Content {

using Engine::Json;

namespace {

using namespace Game;

/// The larger body that two of the heroes can turn into.
std::optional<Shown> FindOtherForm(const Hero& hero, Shown usual) {
    // An empty result means that the hero has no other form. This one takes nothing from `usual`,
    // not even its material, while the next is a copy that differs only in size.
    if (hero.id == KsatriyaId::KSA005) return Shown{.body = "spirit", .size = 0.85f};
    if (hero.id != KsatriyaId::KSA022) return std::nullopt;
    usual.size = 1.25f;  // grown up
    return usual;
}

// Roles without a case of their own strike with a sword.
Weapon WeaponOf(Role role) {
    switch (role) {
        case Role::Tank:
            return Weapon::Mace;
        case Role::Assassin:
            return Weapon::Daggers;
        case Role::Marksman:
            return Weapon::Bow;
        case Role::Mage:
        case Role::Support:
            return Weapon::Staff;
        default:
            return Weapon::Sword;
    }
}

void PackHeroBodies(Packer& out) {
    const auto pack = [&out](const Hero& hero, const std::string& name, int skin) {
        const std::string bundle = BundleOf("ksatriya", name);
        constexpr int MostStrokes = 8;  // of a combo
        Json hits, swings, clubs;
        // One entry for each stroke of the longest combo. `i` is passed on so that the swings
        // change sides from stroke to stroke.
        for (int i = 0; i < MostStrokes; ++i) {
            hits.Add(HitEffect);
            swings.Add(SwingOf(WeaponOf(hero.role), i));
            clubs.Add("Club");
        }
        auto fields = Json().Set("normalAttackHitEffect", hits).Set("raksatriyaAttackHitEffect", HitEffect);
        fields.Set("normalAttackComboFX", swings).Set("raksatriyaAttackVFX", clubs);
        const int number = static_cast<int>(hero.id);
        Shown shown = ShownAs(hero, skin);
        // Must come before FindOtherForm: a form that is a copy of `shown` would otherwise lack
        // the material that can wear the parts.
        shown.material = PackSkinParts(out, bundle, number, skin, "Trivanta/Unlit_ShadowCaster_Fade_Part");
        const auto otherForm = FindOtherForm(hero, shown);
        const bool leavesWake = hero.id == KsatriyaId::KSA005;
        // These fields refer to child objects by name. "Wake" and "OtherForm" are added to the
        // view below under the same conditions, so a new name or condition must go in both places.
        if (leavesWake) fields.Set("walkVFX", "Wake").Set("walkVFXParticleSystem", "Wake");
        if (otherForm) fields.Set("animatorAltForm", "OtherForm").Set("normalAlternateAttackComboFX", swings);
        const std::string own = fmt::format("Game::{}View", NameOf(hero.id));
        // A hero with a registered view class named after its id gets that one; the others share
        // the general class.
        Json body = MakeWatcher(Engine::FindClass(own) ? own : "Game::KsatriyaView", shown, fields);
        body.Set("components", Json(body["components"]).Add(Json().Set("class", "Game::KsatriyaViewSkinPart")));
        Json view = With(body, MakeFlash("swing 3 fire").Set("name", "Club"));
        if (leavesWake) view = With(view, MakeFlash("aura 1.2 water").Set("name", "Wake").Set("active", false));
        out.AddTemplate(bundle, name + "_View", otherForm ? With(view, MakeBody("OtherForm", *otherForm)) : view);
        out.AddDependency(bundle, HitEffectBundle);
    };
    for (const Hero& hero : Heroes()) {
        pack(hero, std::string(NameOf(hero.id)) + "_00", 0);
        for (const KsatriyaSkinId skin : Engine::ValuesOf<KsatriyaSkinId>()) {
            const int number = static_cast<int>(skin);
            // A skin's number is its hero's times 100 plus its own: 502 would be skin 2 of hero 5.
            // Numbers that end in 00 are skipped, since the call above has already packed the
            // usual look.
            if (number % 100 != 0 && number / 100 == static_cast<int>(hero.id)) {
                pack(hero, std::string(NameOf(skin)), number % 100);
            }
        }
    }
}
CONTENT(PackHeroBodies);

/// Its body is unseen until somebody turns into it.
void PackRaksatriyaBody(Packer& out) {
    const Json body = MakeBody("Raksatriya", {.body = "ogre", .size = 1.2f});
    Json components;
    // Relies on the order in which MakeBody lists its components: the first stays as it is, and
    // the second is switched off, which hides the body. A third one would be lost here.
    components.Add(body["components"][0]).Add(Json(body["components"][1]).Set("enabled", false));
    out.AddTemplate("ingame/object/ksatriya/raksatriya", "Raksatriya",
                    Json(body).Set("world", true).Set("components", components));
}
CONTENT(PackRaksatriyaBody);

}  // namespace
}  // namespace Content
