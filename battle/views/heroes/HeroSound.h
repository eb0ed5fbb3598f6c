// `HeroSound`: how heroes sound to the player: their own, a friend's or a foe's, and in the skin that they wear.
//
//     HeroSound::SetRelation(*this);
//     HeroSound::Post(*this, "Play_KSA011_Skill03_OnHit", hit);    // "..._Skin_02" in a skin that sounds different
#pragma once

#include <string_view>

#include "engine/audio/Sound.h"
#include "game/Capabilities.h"

namespace Game::HeroSound {

/// What is heard of the hero next is that of the player's own, of an ally or of an enemy.
void SetRelation(const IKsatriyaView& hero);

/// The number of a skin as sounds are named after it, "01".
std::string_view GetSkinCode(KsatriyaSkinId skin);

/// Plays the event of the hero's skin, if that has one of its own, else the plain one.
Engine::PlayingId Post(const IKsatriyaView& hero, std::string_view event, Engine::SceneObject& at);

}  // namespace Game::HeroSound
