// Templates of the battle's views, with the bodies that they show.
//
//     out.AddTemplate("ingame/object/creep", "CRE002_Creep_View", MakeUnit("Game::CreepView", {"bird"}));
//
// client/figures/Design.cpp has the bodies. `Figure` puts plain things together from a few solids.
#pragma once

#include <string>
#include <vector>

#include "client/figures/Movement.h"
#include "engine/core/Json.h"
#include "engine/render/Mesh.h"

namespace Content {

using enum Engine::ShapeKind;

/// Stands for the colour of the unit's side.
inline constexpr const char* Side = "side";
inline constexpr const char *Skin = "#f0c69c", *Stone = "#9c978f", *DarkStone = "#6f6a66", *Steel = "#c3c9d1",
                            *Wood = "#7a5534", *Gold = "#e5b84b", *Night = "#33303d";

/// What attacks do to their target, for the views of those who attack. Their bundles depend on its own.
inline constexpr const char *HitEffectBundle = "ingame/vfx/common", *HitEffect = "ingame/vfx/common:VFX_COM_Hit";

struct Solid {
    Engine::ShapeKind kind;
    Engine::Vec3 place, size;
    std::string color;
    Engine::Vec3 turn{0, 0, 0};
};
using Figure = std::vector<Solid>;

/// A round place on the ground. Higher ones lie on top.
Figure MakeDisc(const Engine::Vec3& place, float diameter, const char* color);
Figure operator+(Figure figure, const Figure& more);
/// Larger or smaller as a whole.
Figure operator*(Figure figure, float size);

/// What stands there: see client/figures/Design.h.
struct Shown {
    std::string body;
    int number = 0;
    Client::Bearing bearing = Client::Bearing::Tank;
    int skin = 0;
    float size = 1;
};

/// The shapes alone, as children of a template's object.
Engine::Json MakeShapes(const Figure& figure);
/// A view whose body, the renderer "Figure", walks, strikes and falls. `fields` are the view's own.
Engine::Json MakeUnit(const std::string& view, const Shown& shown, Engine::Json fields = {});
/// A view whose body only stands there.
Engine::Json MakeThing(const std::string& view, const Shown& shown, Engine::Json fields = {});
Engine::Json MakeThing(const std::string& view, const Figure& figure, const Engine::Json& fields = {});
/// The bundle of one hero, skill ...: "ingame/object/skill/ski00101".
std::string BundleOf(std::string_view kind, std::string_view id);
/// Another object below a template's root.
Engine::Json With(Engine::Json view, const Engine::Json& child);

}  // namespace Content
