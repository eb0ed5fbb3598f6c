/*
 * Derives a picture from a title by summing its characters, so nothing has to be stored.
 */
#include "menu/community/watch/PreviewPicture.h"

#include <numeric>

#include "client/ClientResourceManager.h"

namespace Menu::Community {

Engine::SpriteRef PickPreview(std::string_view title) {
    const auto heroes = Engine::ValuesOf<Game::KsatriyaId>();
    const std::size_t sum = std::accumulate(title.begin(), title.end(), std::size_t{0});
    // Index 0 is left out: with 5 values, a sum of 130 gives 1 + 130 % 4 = 3. There must be at
    // least two values.
    return Client::ClientResourceManager::LoadNoBGKsatriyaSprite(heroes[1 + sum % (heroes.size() - 1)]);
}

}  // namespace Menu::Community
