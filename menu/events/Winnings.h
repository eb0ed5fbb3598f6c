// Shows what an event gave: things together, then each hero and each skin on a screen of its own.
//
//     co_await ShowWinnings(ToItems(reply->item_list()), DataCollection::ClearEventMission);
#pragma once

#include <string>
#include <vector>

#include "client/tables/ItemData.h"
#include "engine/core/Task.h"

namespace Menu::Events {

Engine::Task<> ShowWinnings(std::vector<Client::QuantitativeItem> items, std::string actionSource);

}  // namespace Menu::Events
