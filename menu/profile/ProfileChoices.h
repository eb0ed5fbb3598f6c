// Popups for the choices on a player's profile. They return the present value when the player doesn't change it. The
// caller has to store the choice.
//
//     const int answer = co_await ChooseGender(gender);
#pragma once

#include <vector>

#include "client/ids/AchievementId.h"
#include "client/ids/PlayingTime.h"
#include "engine/core/Task.h"
#include "game/Role.h"

namespace Menu::Profile {

Engine::Task<int> ChooseGender(int current);
Engine::Task<int> ChooseRegion(int current);
/// `fixed`: the other role on the profile, which can't be chosen again.
Engine::Task<Game::FaveRole> ChooseFaveRole(Game::FaveRole fixed, Game::FaveRole current);
Engine::Task<Client::PlayingTime> ChoosePlayingDay(Client::PlayingTime current);
Engine::Task<Client::PlayingTime> ChoosePlayingTime(Client::PlayingTime current);
/// Returns one of the candidates, or none.
Engine::Task<Client::AchievementId> ChooseAchievementBadge(std::vector<Client::AchievementId> candidates,
                                                           Client::AchievementId current);

}  // namespace Menu::Profile
