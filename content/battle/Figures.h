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

class Packer;

/// The effect of a hit, for the views of units that attack. Their bundles must depend on this one.
inline constexpr const char *HitEffectBundle = "ingame/vfx/common", *HitEffect = "ingame/vfx/common:VFX_COM_Hit";

/// The trail of a weapon, for the views of units that strike. Strokes come from the left and the right in turns.
enum class Weapon { Sword, Mace, Daggers, Staff, Bow, Claws, Club };
std::string SwingOf(Weapon weapon, int stroke = 0);

struct Shown {
    std::string body;
    int number = 0;
    Client::Bearing bearing = Client::Bearing::Tank;
    int skin = 0;
    float size = 1;
    Client::Condition condition = Client::Condition::Whole;
    /// "bundle:asset"; without one it has a plain one that can fade.
    std::string material{};
};

Shown ShownAs(const Hero& hero, int skin);
/// Packs the looks that players can buy for the parts of a skin. Gives the material of a body that can wear them.
std::string PackSkinParts(Packer& out, const std::string& bundle, int hero, int skin, const char* shader);
/// The body of a mount; menus show it, too.
std::string MountOf(Game::VahanaSkinId skin);

/// An object with an animator that knows all acts of units.
Engine::Json MakeBody(const std::string& name, const Shown& shown);
/// A view whose body, the object "Figure", walks, strikes and falls. `fields` are the view's own.
Engine::Json MakeUnit(const std::string& view, const Shown& shown, Engine::Json fields = {});
/// The same for units that see for their side.
Engine::Json MakeWatcher(const std::string& view, const Shown& shown, Engine::Json fields = {});
/// A circle on the ground, as the object "Range". Views show it when it is needed, and may change its radius.
Engine::Json MakeRange(float radius = 5);
/// An area that reports who enters and leaves it.
Engine::Json MakeTrigger(const std::string& name, const char* filter = "None", float radius = 1);
/// A view whose body doesn't move.
Engine::Json MakeThing(const std::string& view, const Shown& shown, const Engine::Json& fields = {});

/// The bundle of one hero, skill ...: "ingame/object/skill/ski00101".
std::string BundleOf(std::string_view kind, std::string_view id);
/// Another object below a template's root.
Engine::Json With(Engine::Json view, const Engine::Json& child);

}  // namespace Content
