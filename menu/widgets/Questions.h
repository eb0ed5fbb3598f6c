// Small windows with questions and messages, for all screens.
//
//     if (co_await AskConfirmation(Format(GetLocalizedValue("friend_remove"), name)) != 1) co_return;
//     ShowNotification(GetLocalizedValue("lobby_starttoofast"), Mood::Bad);
#pragma once

#include <string>

#include "engine/core/Task.h"
#include "game/ids/KsatriyaId.h"

namespace Menu {

/// 1 when the player agrees, else -1. Title and warning may lack.
Engine::Task<int> AskConfirmation(std::string text, std::string title = {}, std::string warning = {});
/// A title, a text and "OK". 1 when the player has read it, -1 when it was closed otherwise.
Engine::Task<int> ShowNotice(std::string header, std::string description);

/// One of the released heroes; `NONE` when the player wants none of them.
Engine::Task<Game::KsatriyaId> ChooseKsatriya();
/// The index of one of the hero's builds; the one in use when the player changes nothing.
Engine::Task<int> ChooseEquipmentBuild(Game::KsatriyaId hero);

enum class Mood : std::uint8_t { Good, Bad };
/// Shows a line for 1.5 seconds. Nobody can wait for it: it tells what is done, and the player goes on meanwhile.
void ShowNotification(std::string message, Mood mood = Mood::Good);

}  // namespace Menu
