// Colours and pictures that all drafts share.
#pragma once

#include "client/ClientResourceManager.h"
#include "engine/ui/Palette.h"
#include "game/ids/MantraId.h"

namespace Menu::Match {

/// Colours of portraits: for a choice that is final or may still change, and for a hero who is available or isn't.
inline constexpr Engine::Color Settled{}, Unsettled = Engine::Palette::Dim, Free{}, Taken = Engine::Palette::Off;

/// The colour of a team, 0 or 1, whichever the player is in.
constexpr Engine::Color GetTeamColor(int team) {
    return team == 0 ? Engine::Palette::OwnTeam : Engine::Palette::OtherTeam;
}

/// Tints a white picture.
Engine::SpriteRef Tint(const Engine::SpriteRef& sprite, const Engine::Color& color);

inline Engine::SpriteRef LoadMantraSprite(Game::MantraId mantra) {
    return Client::ClientResourceManager::LoadSprite("common/mantraicon", NameOf(mantra));
}

}  // namespace Menu::Match
