// The views of skills, combos, mantras and item passives, with the effects that each of them lists and their missiles.
#include "content/Packer.h"
#include "content/battle/EffectTemplates.h"
#include "content/battle/Figures.h"
#include "engine/core/NumberColor.h"
#include "engine/scene/Component.h"
#include "game/ids/ComboId.h"
#include "game/ids/EquipmentPassiveId.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// The fields of skills that take lines. The lines lead from the skill to the units that it holds.
constexpr struct Line {
    // Compared with the name of the id in `PackViewsOf`. A skill may have several rows, one for
    // each field, as SKI00402 does.
    std::string_view skill;
    // Only chooses the colour of the lines.
    int hero;
    const char* field;
    /// 0 for a field that takes one.
    int count = 0;
} Lines[] = {{"SKI00402", 4, "allyLine", 5},
             {"SKI00402", 4, "enemyLine", 5},
             {"SKI00902", 9, "lineEffect"},
             {"SKI90103", 901, "triangleConnectorLine"}};

// Appends the lines to the view as children with a LineRenderer, and puts their names into the
// field through which the view finds them. Both documents are changed in place.
void AddLines(Json& view, Json& fields, const Line& line) {
    const auto [r, g, b, a] = Engine::ColorOf(line.hero).ToBytes();
    // Two hex digits for each channel, without alpha: 255, 128, 0 gives "#ff8000".
    const std::string color = fmt::format("#{:02x}{:02x}{:02x}", r, g, b);
    Json look = Json().Set("startWidth", 0.18).Set("endWidth", 0.18);
    look.Set("startColor", color).Set("endColor", color);
    // Starts from the children that the view has already and sets the longer list at the end, so a
    // second row for the same skill adds to the first one's lines.
    Json children = view["children"], names;
    for (int i = 0; i < std::max(line.count, 1); ++i) {
        const std::string name = fmt::format("{}{}", line.field, i);
        children.Add(Json().Set("name", name).Set("world", true).Set("class", "LineRenderer").Set("fields", look));
        names.Add(name);
    }
    view.Set("children", children);
    // A count of 5 makes allyLine0 to allyLine4 and stores a list of names. A count of 0 still
    // makes one line, such as lineEffect0, but stores the bare name, as the field takes a single
    // object.
    fields.Set(line.field, line.count > 0 ? names : names[0]);
}

template <Engine::NamedEnum Id>
void PackViewsOf(Packer& out, const std::string& kind, const std::string& usualView) {
    for (const Id id : Engine::ValuesOf<Id>()) {
        const std::string name(NameOf(id));
        if (name == "NONE") continue;
        const std::string bundle = BundleOf(kind, name), ownView = "Game::" + name + "View";
        // An ability with a class of its own, such as Game::SKI00402View, gets that one; the
        // others share the usual view of their kind. Adding such a class is thus enough to change
        // the view, without a table to keep up.
        const std::string view = Engine::FindClass(ownView) ? ownView : usualView;
        // The effects are packed on the way. The fields that come back are extended below and set
        // only at the end, when shadow and lines are in.
        Json fields = AddEffects(out, bundle, view, name);
        Json made = Json().Set("world", true).Set("plain", true).Set("class", view);
        if (name == "SKI01701") {  // the hero's own shadow
            const Shown hero{.body = "hero", .number = 17, .bearing = Client::Bearing::Assassin};
            Json shadow = MakeBody("shadowEffect", hero);
            Json components = shadow["components"];
            // Adds to the components that the body came with, instead of replacing them.
            shadow.Set("components", components.Add(Json().Set("class", "Game::EffectVision")));
            // This sets the children outright, so it has to come before `AddLines`, which extends
            // them.
            made.Set("children", Json().Add(shadow));
            fields.Set("shadowEffect", "shadowEffect");
        }
        for (const Line& line : Lines) {
            if (line.skill == name) AddLines(made, fields, line);
        }
        out.AddTemplate(bundle, name + "_View", made.Set("fields", fields));
    }
}

void PackAbilityViews(Packer& out) {
    // A shadow of the hero that flies to the place where he lands.
    Json shadow = MakeEffect("projectileEffect", "SKI00403");
    const Shown hero{.body = "hero", .number = 4, .bearing = Client::Bearing::Support};
    shadow.Set("children", Json().Add(MakeBody("Shadow", hero)));
    out.AddTemplate("ingame/object/skill/ski00403", "projectileEffect", shadow);

    PackViewsOf<SkillId>(out, "skill", "Game::SkillView");
    PackViewsOf<ComboId>(out, "combo", "Game::ComboView");
    PackViewsOf<MantraId>(out, "mantra", "Game::MantraView");
    // Item passives are packed under the kind "equipment", which differs from the name of their
    // view.
    PackViewsOf<EquipmentPassiveId>(out, "equipment", "Game::PassiveEquipmentView");
}
CONTENT(PackAbilityViews);

// The asset has the same name for every ability, so only the bundle tells the missiles apart.
template <Engine::NamedEnum Id>
void PackMissilesOf(Packer& out, const std::string& kind) {
    for (const Id id : Engine::ValuesOf<Id>()) {
        const std::string name(NameOf(id));
        out.AddTemplate(BundleOf(kind, name), "Projectile_View", MakeMissile("Game::ProjectileView", "bolt 1.4", name));
    }
}

void PackAbilityMissiles(Packer& out) {
    PackMissilesOf<SkillId>(out, "skill");
    PackMissilesOf<ComboId>(out, "combo");
    // This skill's missiles grow with the number of marks on their target.
    for (int marks = 1; marks <= 4; ++marks) {
        out.AddTemplate("ingame/object/skill/ski02001", fmt::format("Projectile_View_{}", marks),
                        MakeMissile("Game::ProjectileView", fmt::format("bolt {}", 1 + marks * 0.5), "SKI02001"));
    }
}
// A registration apart from that of the views, so another process can pack the missiles at the
// same time.
CONTENT(PackAbilityMissiles);

}  // namespace
}  // namespace Content
