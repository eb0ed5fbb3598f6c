// The models that menus put on display: the battle's heroes with an entrance, skins whose parts can be changed, and the
// mounts that only menus show.
#include <cctype>

#include "content/Drawing.h"
#include "content/Packer.h"
#include "content/battle/Figures.h"
#include "engine/core/LowerCase.h"
#include "engine/core/NumberColor.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/VahanaSkinId.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

/// Half turned to the player.
constexpr const char* Askew = "[0, 160, 0]";

// The order of the states matters: Animator starts with the first of its list, so the entrance has
// to stand before DisplayIdle. It runs once for 0.9 seconds and then hands over through `next`.
// With a null entrance the list holds only the idle loop, which starts at once.
Json MakeAnimator(const char* entrance) {
    Json states;
    if (entrance) states.Add(Json().Set("name", entrance).Set("length", 0.9).Set("next", "DisplayIdle"));
    states.Add(Json().Set("name", "DisplayIdle").Set("length", 3.2).Set("loops", true));
    return Json().Set("class", "Animator").Set("fields", Json().Set("states", states));
}

// Puts the animator and the figure on the same object. Number and skin are set only for the body
// "hero", and an empty material leaves the field out altogether instead of passing an empty name.
Json MakeFigure(const Shown& shown, const char* entrance, const std::string& material = {}) {
    Json fields = Json().Set("body", shown.body).Set("bearing", NameOf(shown.bearing));
    if (shown.body == "hero") fields.Set("number", shown.number).Set("skin", shown.skin);
    if (!material.empty()) fields.Set("materials", Json().Add(material));
    Json components;
    components.Add(MakeAnimator(entrance)).Add(Json().Set("class", "Client::Figure").Set("fields", fields));
    return Json()
        .Set("name", "Figure")
        .Set("components", components)
        .Set("rect", Json().Set("rotation", Json::Parse(Askew)));
}

// ---- Heroes ----

/// Sparks for heroes who wear another skin than their first.
Json MakeSparks(int skin) {
    Json sparks = Json::Parse(R"({"loops": true, "rate": 9, "lifetime": 2.6, "size": 0.2, "startSpeed": 0.9,
                                  "spread": 55, "startColor": "#FFE08A", "otherStartColor": "#8CF3FF"})");
    Json components;
    components.Add(Json().Set("class", "ParticleEffect").Set("fields", sparks));
    // The first skin gets this object too, only switched off, so the name "Sparks" in the effect
    // list of PackHeroes has a child to match in each hero's template.
    return Json().Set("name", "Sparks").Set("active", skin > 0).Set("components", components);
}

void PackHeroes(Packer& out) {
    const auto find = [](int hero) { return std::ranges::find(Heroes(), KsatriyaId(hero), &Hero::id); };
    for (const KsatriyaSkinId id : Engine::ValuesOf<KsatriyaSkinId>()) {
        // An id is the hero's number times 100 plus the skin: 1203 would be skin 3 of hero 12.
        // Skin 0 is the hero's first look.
        const int hero = static_cast<int>(id) / 100, skin = static_cast<int>(id) % 100;
        const auto known = find(hero);
        // Skins of heroes that the battle doesn't list are left out before anything is packed for
        // them, and `known` may be dereferenced from here on.
        if (known == Heroes().end()) continue;
        const std::string name(NameOf(id)), bundle = "display/ksatriya/" + Engine::LowerCase(name);
        // Has to run before the figure is made, because it returns the name of the material that
        // the figure wears. The parts go into the same bundle as the template.
        const std::string material = PackSkinParts(out, bundle, hero, skin, "Trivanta/Standard");
        const char* entrance = known->IsMagical() ? "Skill Entrance" : "Atk Entrance";
        Json components;
        components.Add(
            Json().Set("class", "Menu::KsatriyaVFXDisplay").Set("fields", Json().Set("vfxList", Json().Add("Sparks"))));
        components.Add(Json().Set("class", "Menu::KsatriyaSkinPartDisplay"));
        Json children;
        children.Add(MakeSparks(skin)).Add(MakeFigure(ShownAs(*known, skin), entrance, material));
        out.AddTemplate(bundle, name, Json().Set("components", components).Set("children", children));
    }
    // A stand-alone template with a rune for a body; it has no entrance, sparks or skin parts.
    out.AddTemplate("display/ksatriya/none", "NONE", Json().Set("children", Json().Add(MakeFigure({"rune"}, nullptr))));
}
CONTENT(PackHeroes);

// ---- Mounts ----

/// The mount from the side, for its card.
Engine::Picture DrawMount(const std::string& body, int number) {
    constexpr int Side = 256;
    constexpr float Unit = 88, Yaw = 130;
    Engine::Picture picture = Draw({{Shape::Box, ColorOf(number)}}, Side, Side);
    const Client::Joints joints = Client::GetJoints(Client::Bearing::Tank, Client::Movement::Stand, 0);
    const Engine::Cutout mount = Client::PaintBody(Client::GetLooks({body}, Client::Side::Nobody), joints, Yaw, Unit);
    // Centers the mount: one 200 pixels wide starts at (256 - 200) / 2 = 28. A mount larger than
    // the card would give a negative start, so Unit has to keep it small enough.
    Place(picture, *mount.picture, (Side - mount.picture->width) / 2, (Side - mount.picture->height) / 2);
    return picture;
}

void PackMounts(Packer& out) {
    const auto pack = [&out](const std::string& bundle, const std::string& name, const std::string& body) {
        // The height at which the rider sits.
        constexpr float Back = 144, Size = 1.25f;
        Json figure = MakeFigure({body}, nullptr);
        // The rotation is given again because this sets the same key "rect" that MakeFigure has
        // filled. The figure is moved down by Back, which brings the rider's seat to the origin
        // instead of the mount's feet.
        figure.Set("rect", Json()
                               .Set("rotation", Json::Parse(Askew))
                               .Set("scale", Json().Add(Size).Add(Size).Add(Size))
                               .Set("anchoredPosition", Json().Add(0).Add(-Back)));
        out.AddTemplate(bundle, name, Json().Set("children", Json().Add(figure)));
    };
    for (const VahanaSkinId id : Engine::ValuesOf<VahanaSkinId>()) {
        const std::string body = MountOf(id), name(NameOf(id)), icon = Engine::LowerCase(name);
        // Here the lower-case name serves for both the bundle and the picture, while the template
        // below keeps the id's own spelling.
        out.AddPicture("common/vahanaicon/" + icon, icon, DrawMount(body, static_cast<int>(id) + 3));
        pack("display/vahana/" + icon, name, body);
    }
    pack("display/vahana/none", "NONE", "stones");
}
CONTENT(PackMounts);

}  // namespace
}  // namespace Content
