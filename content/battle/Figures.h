// Templates of the battle's views, with the bodies that they show.
//
//     out.AddTemplate("ingame/object/creep", "CRE002_Creep_View", MakeUnit("Game::CreepView", {"bird"}));
//
// client/figures/Design.cpp has the bodies.
#pragma once

#include <string>

#include "client/figures/Design.h"
#include "content/game/Heroes.h"
#include "engine/core/Json.h"
#include "game/ids/VahanaSkinId.h"

namespace Content {

/// What attacks do to their target, for the views of those who attack. Their bundles depend on its own.
inline constexpr const char *HitEffectBundle = "ingame/vfx/common", *HitEffect = "ingame/vfx/common:VFX_COM_Hit";

/// The trail of a weapon, for the views of those who strike: it comes from either side in turn.
enum class Weapon { Sword, Mace, Daggers, Staff, Bow, Claws, Club };
std::string SwingOf(Weapon weapon, int stroke = 0);

struct Shown {
    std::string body;
    int number = 0;
    Client::Bearing bearing = Client::Bearing::Tank;
    int skin = 0;
    float size = 1;
    Client::Condition condition = Client::Condition::Whole;
};

Shown ShownAs(const Hero& hero, int skin);
/// What a player rides, as menus show it, too.
std::string MountOf(Game::VahanaSkinId skin);

/// An object with an animator that knows all acts of units.
Engine::Json MakeBody(const std::string& name, const Shown& shown);
/// A view whose body, the object "Figure", walks, strikes and falls. `fields` are the view's own.
Engine::Json MakeUnit(const std::string& view, const Shown& shown, Engine::Json fields = {});
/// One that lets its side see what happens around it.
Engine::Json MakeWatcher(const std::string& view, const Shown& shown, Engine::Json fields = {});
/// A circle on the ground that is shown now and then, as the object "Range", so many units wide until its view knows
/// better.
Engine::Json MakeRange(float radius = 5);
/// An area that notices who comes near.
Engine::Json MakeTrigger(const std::string& name, const char* filter = "None", float radius = 1);
/// A view whose body only stands there.
Engine::Json MakeThing(const std::string& view, const Shown& shown, const Engine::Json& fields = {});

/// The bundle of one hero, skill ...: "ingame/object/skill/ski00101".
std::string BundleOf(std::string_view kind, std::string_view id);
/// Another object below a template's root.
Engine::Json With(Engine::Json view, const Engine::Json& child);

}  // namespace Content
