// What the pictures of a draft have in common.
#pragma once

#include "client/ClientResourceManager.h"
#include "engine/ui/Palette.h"
#include "game/ids/MantraId.h"

namespace Menu::Match {

/// Colours of a portrait: its choice stands, or may still change; its hero can be had, or can't.
inline constexpr Engine::Color Settled{}, Unsettled = Engine::Palette::Dim, Free{}, Taken = Engine::Palette::Off;

/// The colour of a team, 0 or 1, whichever the player is in.
constexpr Engine::Color GetTeamColor(int team) {
    return team == 0 ? Engine::Palette::OwnTeam : Engine::Palette::OtherTeam;
}

/// A white picture of that colour.
Engine::SpriteRef Tint(const Engine::SpriteRef& sprite, const Engine::Color& color);

inline Engine::SpriteRef LoadMantraSprite(Game::MantraId mantra) {
    return Client::ClientResourceManager::LoadSprite("common/mantraicon", NameOf(mantra));
}

}  // namespace Menu::Match
