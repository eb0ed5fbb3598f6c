// The views of the jungle: creeps, the raksasa and the yaksa, white runes, wards, and temples.
#include "content/Packer.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "game/ids/UnitIds.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

void PackJungleBodies(Packer& out) {
    constexpr std::pair<std::string_view, const char*> Creeps[] = {{"CRE001", "beast"},
                                                                   {"CRE002", "bird"},
                                                                   {"CRE003", "small beast"},
                                                                   {"CRE004", "fire golem"},
                                                                   {"CRE005", "ice golem"}};
    // All creeps share these fields. There is one swing, so their strokes don't change sides as
    // those of heroes do.
    const Json hit = Json().Set("normalAttackHitEffect", HitEffect).Set("normalAttackSwingFX", SwingOf(Weapon::Claws));
    for (const char* kind : {"creep", "specialcreep"}) {
        out.AddDependency(std::string("ingame/object/") + kind, HitEffectBundle);
    }
    for (const CreepId id : Engine::ValuesOf<CreepId>()) {
        // An id whose name begins with none of the five gets no view. No prefix is the beginning
        // of another, so no id gets two.
        for (const auto& [name, body] : Creeps) {  // the names of the tutorials' copies begin the same
            if (!NameOf(id).starts_with(name)) continue;
            out.AddTemplate("ingame/object/creep", std::string(NameOf(id)) + "_Creep_View",
                            MakeUnit("Game::CreepView", {body}, hit));
        }
    }

    // Unlike creeps, these two have a pair of hit effects and a list of two swings, strokes 0 and
    // 1, which come from different sides.
    Json hits = Json().Set("normalAttackHitEffect1", HitEffect).Set("normalAttackHitEffect2", HitEffect);
    hits.Set("normalAttackSwingFX", Json().Add(SwingOf(Weapon::Club, 0)).Add(SwingOf(Weapon::Club, 1)));
    out.AddTemplate("ingame/object/specialcreep", "RAK_Raksasa_View", MakeUnit("Game::RaksasaView", {"ogre"}, hits));
    out.AddTemplate("ingame/object/specialcreep", "YAK_Yaksa_View", MakeUnit("Game::YaksaView", {"spirit"}, hits));

    // Camps have no body: the ground shows where they are.
    const auto camp = [](const char* view) {
        // Both fields name children that are added two lines below: the trigger "Area", and the
        // circle, which MakeRange always calls "Range".
        const Json fields = Json().Set("campTrigger", "Area").Set("rangeAreaView", "Range");
        const Json made = Json().Set("world", true).Set("class", view).Set("fields", fields);
        return With(With(made, MakeTrigger("Area")), MakeRange());
    };
    out.AddTemplate("ingame/object/creep", "CreepCamp_View", camp("Game::CreepCampView"));
    out.AddTemplate("ingame/object/specialcreep", "RaksasaCamp_View", camp("Game::RaksasaCampView"));
    out.AddTemplate("ingame/object/specialcreep", "YaksaCamp_View", camp("Game::YaksaCampView"));
}
CONTENT(PackJungleBodies);

void PackFinds(Packer& out) {
    // "Figure" is the body that MakeUnit makes, and "Range" is the circle that is added around it.
    // The fields must keep to these names.
    const Json ward = Json().Set("wardRenderer", "Figure").Set("sightCircle", "Range");
    out.AddTemplate("ingame/object/ward", "Ward_View", With(MakeUnit("Game::WardView", {"ward"}, ward), MakeRange()));
    out.AddMaterial("ingame/object/ward", "Mat_MAN010_TeamB",
                    Engine::Json().Set("shader", "Unlit/UnlitFade").Set("color", "#b08a7a"));

    out.AddTemplate("ingame/object/whiterune", "WhiteRune_View", MakeUnit("Game::WhiteRuneView", {"rune"}));

    // What temples hold, in its order: a shield, fire, wind; healing, sight, teleportation, new mantras.
    constexpr std::pair<std::string_view, std::array<const char*, 4>> Contents[] = {
        {"Buff", {"shield 1.6 + aura 2.2 steel", "burn + aura 2.2 fire", "better 1.4 + aura 2.2 storm"}},
        {"Artifact", {"aura 2.2 wild", "aura 2.2 light", "aura 2.2 dark", "aura 2.2 water"}},
    };
    for (const TempleId id : Engine::ValuesOf<TempleId>()) {
        // None is a value of the enum but no temple, so it must not get a template.
        if (id == TempleId::None) continue;
        const std::string name(NameOf(id)), bundle = "ingame/object/temple";
        Json fields = AddEffects(out, bundle, "Game::TempleView", "temple",
                                 Json().Set("warningTrigger", "Area").Set("rangeImage", "Range"));
        Json prefabs;
        for (const auto& [kind, looks] : Contents) {
            for (const char* look : looks) {
                // The beginning of the temple's name picks the row. "Buff" has only three looks
                // for four places, so its last one is null and has to be skipped before it is
                // used.
                if (!name.starts_with(kind) || !look) continue;
                // The number is the count of this temple's prefabs so far plus one. A temple whose
                // name begins with "Buff" gets "BuffContent1" to "BuffContent3", in the order of
                // the table; that order must match what the temple can hold.
                const std::string content = fmt::format("{}Content{}", kind, prefabs.Items().size() + 1);
                const Json effect = Json().Set("class", "Client::Effect").Set("fields", Json().Set("looks", look));
                // Temples of the same kind share these templates. Only the first one adds them,
                // but each lists them all in its own `contentPrefabs`.
                if (!out.Has(bundle, content)) out.AddTemplate(bundle, content, Json(effect).Set("world", true));
                prefabs.Add(bundle + ":" + content);
            }
        }
        const Json temple = MakeThing("Game::TempleView", {"temple"}, fields.Set("contentPrefabs", prefabs));
        // The trigger and the circle share one radius, so that the circle on the ground shows just
        // where the trigger reacts.
        constexpr float Radius = 3;
        out.AddTemplate(bundle, name + "_View",
                        With(With(temple, MakeTrigger("Area", "Ksatriya", Radius)), MakeRange(Radius)));
    }

    for (const SummonedUnitId id : Engine::ValuesOf<SummonedUnitId>()) {
        // The class of the view comes from the name without its last part: "ABC_01" would give the
        // skill "ABC" and the class "Game::ABCView", while the template keeps the full name. A
        // name without an underscore is used whole, because substr then takes everything.
        const std::string name(NameOf(id)), skill = name.substr(0, name.rfind('_'));
        out.AddTemplate("ingame/object/summonedunit", name + "_View",
                        MakeWatcher("Game::" + skill + "View",
                                    {.body = "swordsman", .bearing = Client::Bearing::Fighter, .size = 1.3f}));
    }
}
CONTENT(PackFinds);

}  // namespace
}  // namespace Content
