/*
 * Builds the descriptions of what stands on the battlefield, from the inside out. MakeBody makes
 * the figure with its animations, MakeThing puts it below an object with a view, and MakeUnit and
 * MakeWatcher add the references to the animator and the sight. The parts are tied together by the
 * names of the child objects, so a name and the field that holds it must change together.
 * PackSkinParts is the one function here that writes to a packer; the others return values.
 */
#include "content/battle/Figures.h"

#include <algorithm>

#include "content/Packer.h"
#include "engine/core/LowerCase.h"

namespace Content {

using Engine::Json;

namespace {

/// The animations of units: how long each one takes, and which one follows.
Json States() {
    // "Idle" and "Run" lead to each other through the parameter "moving". "Death" has no `next`,
    // so nothing follows it here, and "Charging" and "Disabled" loop without naming a way out.
    Json states = Json::Parse(R"([
        {"name": "Idle", "length": 2, "loops": true, "untilTrue": "moving", "next": "Run"},
        {"name": "Run", "length": 0.625, "loops": true, "whileTrue": "moving", "next": "Idle", "speed": "move_speed"},
        {"name": "ChargingRun", "length": 0.9, "loops": true, "whileTrue": "moving", "next": "Idle"},
        {"name": "Charging", "length": 1, "loops": true},
        {"name": "Spawn", "length": 1, "next": "Idle"},
        {"name": "Disabled", "length": 1, "loops": true},
        {"name": "Death", "length": 0.7}])");
    // Numbers have two digits: "Atk01", "Skill11". Each of these states returns to "Idle", and
    // those of attacks alone follow the parameter "attack_speed".
    const auto add = [&states](std::string_view kind, int number, float length) {
        Json state = Json().Set("name", fmt::format("{}{:02}", kind, number)).Set("length", length).Set("next", "Idle");
        if (kind == "Atk") state.Set("speed", "attack_speed");
        states.Add(state);
    };
    for (int attack = 1; attack <= 8; ++attack) add("Atk", attack, 0.7f);
    for (const int skill : {1, 2, 3, 4, 11, 12, 13, 14, 21, 22, 23, 24}) add("Skill", skill, 0.7f);
    return states;
}

}  // namespace

// The bearing is found by the name of the role. The result is read without a test, so each role
// needs a bearing of the same name.
Shown ShownAs(const Hero& hero, int skin) {
    return {.body = "hero",
            .number = static_cast<int>(hero.id),
            .bearing = *Engine::ParseEnum<Client::Bearing>(NameOf(hero.role)),
            .skin = skin};
}

// Packs three textures, "Cloth", "Cloth_01" and "Cloth_02", and a material, and returns the
// reference to the material. Each texture is 3 pixels wide, one for each part of the body.
std::string PackSkinParts(Packer& out, const std::string& bundle, int hero, int skin, const char* shader) {
    // Textures of one pixel for each part. The skin's own is transparent.
    constexpr const char *Texture = "Cloth", *Body = "Body";
    for (int variant = 0; variant < 3; ++variant) {
        Engine::Picture picture{.width = 3, .height = 1};
        for (int part = 0; part < 3; ++part) {
            const std::uint32_t color = variant == 0 ? 0 : GetSkinColor(hero, skin, part, variant);
            // Splits a colour of the form 0xRRGGBB into bytes. The cast keeps the lowest 8 bits,
            // so 0x8E2F8F gives 8E, 2F and 8F. The alpha is full except in variant 0, where all
            // four bytes are 0.
            for (const std::uint32_t value : {color >> 16, color >> 8, color, variant == 0 ? 0 : 255u}) {
                picture.pixels.push_back(static_cast<std::uint8_t>(value));
            }
        }
        out.AddPicture(bundle, variant == 0 ? Texture : fmt::format("{}_{:02}", Texture, variant), picture);
    }
    // The material names the transparent texture alone; the other two are packed beside it.
    out.AddMaterial(bundle, Body, Json().Set("shader", shader).Set("textures", Json().Set("_MainTex", Texture)));
    return fmt::format("{}:{}", bundle, Body);
}

std::string MountOf(Game::VahanaSkinId skin) {
    using enum Game::VahanaSkinId;
    // The first row also serves skins that aren't listed, so it has to stay first.
    constexpr std::pair<Game::VahanaSkinId, const char*> Mounts[] = {
        {VHN000, "pony"},          {VHN001, "river ox"},          {VHN002, "cloud deer"},
        {VHNK024_01, "ash tiger"}, {VHNK029_01, "white peacock"}, {VHNK901_01, "falling star"}};
    const auto mount = std::ranges::find(Mounts, skin, [](const auto& each) { return each.first; });
    return (mount == std::end(Mounts) ? Mounts[0] : *mount).second;
}

// Strokes alternate between 0 and 1, so a third attack, stroke 2, looks like the first. The
// weapon's number in the enum is part of the name, and a negative stroke would give a name that
// PackSwings doesn't pack.
std::string SwingOf(Weapon weapon, int stroke) {
    return fmt::format("{}:VFX_COM_Swing_{}_{}", HitEffectBundle, static_cast<int>(weapon), stroke % 2);
}

// Writes optional values just where they matter: number and skin for heroes, the condition if it
// isn't Whole, the scale if the size isn't 1.
Json MakeBody(const std::string& name, const Shown& shown) {
    Json figure = Json().Set("body", shown.body).Set("bearing", NameOf(shown.bearing));
    // A figure has either a shader or a material of its own, never both.
    if (shown.material.empty()) {
        figure.Set("shader", "Unlit/UnlitFade");
    } else {
        figure.Set("materials", Json().Add(shown.material));
    }
    if (shown.body == "hero") figure.Set("number", shown.number).Set("skin", shown.skin);
    if (shown.condition != Client::Condition::Whole) figure.Set("condition", NameOf(shown.condition));
    Json components;
    components.Add(Json().Set("class", "Animator").Set("fields", Json().Set("states", States())));
    components.Add(Json().Set("class", "Client::Figure").Set("fields", figure));
    Json body = Json().Set("name", name).Set("components", components);
    if (shown.size == 1) return body;
    const Json scale = Json().Add(shown.size).Add(shown.size).Add(shown.size);
    return body.Set("place", Json().Set("scale", scale));
}

// "Figure" is the name that MakeThing gives to the body, whose components include the animator.
Json MakeUnit(const std::string& view, const Shown& shown, Json fields) {
    return MakeThing(view, shown, fields.Set("animator", "Figure"));
}

// The field and the child share the name "Sight". Filter and radius are left to the defaults of
// MakeTrigger.
Json MakeWatcher(const std::string& view, const Shown& shown, Json fields) {
    return With(MakeUnit(view, shown, fields.Set("visionTrigger", "Sight")), MakeTrigger("Sight"));
}

// Starts inactive, so the circle stays hidden until something turns it on.
Json MakeRange(float radius) {
    const Json fields = Json().Set("radius", radius);
    return Json().Set("name", "Range").Set("active", false).Set("class", "Client::RangeCircle").Set("fields", fields);
}

// The collider gives the reach and the trigger beside it says whom it counts, so both belong on
// the same object.
Json MakeTrigger(const std::string& name, const char* filter, float radius) {
    Json components;
    components.Add(Json().Set("class", "SphereCollider").Set("fields", Json().Set("radius", radius)));
    components.Add(Json().Set("class", "Game::Trigger").Set("fields", Json().Set("targetFlag", filter)));
    return Json().Set("name", name).Set("components", components);
}

Json MakeThing(const std::string& view, const Shown& shown, const Json& fields) {
    Json components;
    components.Add(Json().Set("class", view).Set("fields", fields));
    components.Add(Json().Set("class", "Game::UnitLook"));
    return Json()
        .Set("world", true)
        .Set("components", components)
        .Set("children", Json().Add(MakeBody("Figure", shown)));
}

// Puts the id alone in lower case; `kind` is used as given.
std::string BundleOf(std::string_view kind, std::string_view id) {
    return fmt::format("ingame/object/{}/{}", kind, Engine::LowerCase(id));
}

// Adds the child after those that are there, on copies of the view and its list, so the caller's
// view stays as it was.
Json With(Json view, const Json& child) {
    Json children = view["children"];
    return view.Set("children", children.Add(child));
}

}  // namespace Content
