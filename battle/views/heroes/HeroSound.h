// `HeroSound`: chooses between the versions of a hero's sounds: for the player's own hero, for a friend or an enemy,
// and for each skin.
//
//     HeroSound::SetRelation(*this);
//     HeroSound::Post(*this, "Play_KSA011_Skill03_OnHit", hit);    // "..._Skin_02" in a skin that sounds different
#pragma once

#include <string_view>

#include "engine/audio/Sound.h"
#include "game/Capabilities.h"

namespace Game::HeroSound {

/// Sets whether the sounds that follow are those of the player's own hero, of an ally or of an enemy.
void SetRelation(const IKsatriyaView& hero);

/// The skin's number in the names of sounds, "01".
std::string_view GetSkinCode(KsatriyaSkinId skin);

/// Plays the skin's own version of the event if there is one, else the usual one.
Engine::PlayingId Post(const IKsatriyaView& hero, std::string_view event, Engine::SceneObject& at);

}  // namespace Game::HeroSound
