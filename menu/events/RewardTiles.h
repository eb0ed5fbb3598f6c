// Shows rewards in the tiles that a row has for them. Tiles without a reward are hidden, and rewards without a tile are
// left out.
#pragma once

#include <vector>

#include "menu/widgets/items/GenericItemBox.h"

namespace Menu::Events {

inline void ShowInTiles(const std::vector<Engine::Ref<GenericItemBox>>& tiles,
                        const std::vector<Client::QuantitativeItem>& rewards) {
    for (std::size_t i = 0; i < tiles.size(); ++i) {
        tiles[i]->GetObject().SetActive(i < rewards.size());
        if (i < rewards.size()) tiles[i]->SetData(rewards[i]);
    }
}

}  // namespace Menu::Events
