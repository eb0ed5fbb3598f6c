// Makes the templates of effects. An effect's look follows from its name: "castEffect" closes a ring around who casts,
// "projectile" flies, "explosion" bursts; EffectTemplates.cpp lists those that look otherwise.
//
//     out.AddTemplate(bundle, "hitEffect", MakeEffect("hitEffect", "SKI00102"));
//     // All that the view asks for.
//     view.Set("fields", AddEffects(out, bundle, "Game::TowerView", "tower", fields));
#pragma once

#include <string>
#include <vector>

#include "engine/core/Json.h"

namespace Content {

class Packer;

/// `source`: the skill, combo, mantra, unit ... that it belongs to. Effects have the colours of their hero, and are as
/// large as their ability reaches.
Engine::Json MakeEffect(const std::string& name, const std::string& source = "");
/// An effect with that look.
Engine::Json MakeFlash(const std::string& looks);
/// A missile with that look.
Engine::Json MakeMissile(const std::string& view, const std::string& looks, const std::string& source = "");

/// The effects that a view's class lists: "castEffect", "explosionEffect".
std::vector<std::string> FindEffectNames(const std::string& view);
/// Packs an effect for each field of the view's class that takes one and has none yet. Gives the fields with them.
Engine::Json AddEffects(Packer& out, const std::string& bundle, const std::string& view, const std::string& source,
                        Engine::Json fields = {});

}  // namespace Content
