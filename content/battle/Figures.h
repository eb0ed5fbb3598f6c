// `Figure`: the plain bodies of the battle, put together from a few solids each.
//
//     Figure minion{{Capsule, {0, 0.5f, 0}, {0.5f, 1, 0.4f}, Side}, {Sphere, {0, 1.1f, 0}, {0.4f, 0.4f, 0.4f}, Skin}};
//     out.AddTemplate("ingame/object/minion", "MNI001_TeamA_Minion_View", MakeUnit("Game::MinionView", minion));
//
// Figures stand on the ground and look along z. Units are two high, more or less, heroes taller than minions.
#pragma once

#include <string>
#include <vector>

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

/// The shapes alone, as children of a template's object.
Engine::Json MakeShapes(const Figure& figure);
/// A view whose figure runs, strikes and falls. `fields` are the view's own.
Engine::Json MakeUnit(const std::string& view, const Figure& figure, Engine::Json fields = {});
/// A view whose figure only stands there.
Engine::Json MakeThing(const std::string& view, const Figure& figure, const Engine::Json& fields = {});
/// The bundle of one hero, skill ...: "ingame/object/skill/ski00101".
std::string BundleOf(std::string_view kind, std::string_view id);
/// Another object below a template's root.
Engine::Json With(Engine::Json view, const Engine::Json& child);

}  // namespace Content
