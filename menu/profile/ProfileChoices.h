// What players choose for their profiles, each in a popup of its own. The answer is what they gave when nothing else
// was chosen; whoever asks stores it.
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
/// The one that is fixed can't be chosen: it is shown beside this one.
Engine::Task<Game::FaveRole> ChooseFaveRole(Game::FaveRole fixed, Game::FaveRole current);
Engine::Task<Client::PlayingTime> ChoosePlayingDay(Client::PlayingTime current);
Engine::Task<Client::PlayingTime> ChoosePlayingTime(Client::PlayingTime current);
/// One of the candidates or none.
Engine::Task<Client::AchievementId> ChooseAchievementBadge(std::vector<Client::AchievementId> candidates,
                                                           Client::AchievementId current);

}  // namespace Menu::Profile
