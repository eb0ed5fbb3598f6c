// The things of the event in which a hero is put together: draws give parts, parts make whole things, and all of these
// bring the hero. One whole thing is bought instead.
//
//     const OwnedThings owned = CountThings(*inventory);
//     ShowThings(*priceText);                                   // <sprite index=4> is the first part now
#pragma once

#include <map>
#include <string>

#include "client/ids/ItemId.h"
#include "client/session/Found.h"
#include "engine/core/DateTime.h"
#include "engine/ui/Text.h"
#include "foundation/Countdown.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Events {

using Client::ItemId;

inline constexpr ItemId FirstThing = ItemId::EVT39_01, FirstPart = ItemId::EVT39_05, LastPart = ItemId::EVT39_08;
inline constexpr ItemId BoughtThing = ItemId::EVT39_09, DrawTicket = ItemId::EVT39_10;

/// How many there are of each item; what the player has none of isn't there.
using OwnedThings = std::map<int, int>;
OwnedThings CountThings(const Client::SessionData::ListOf<trivanta::services::account::model::ItemSingle>& inventory);
inline int CountOf(const OwnedThings& owned, int item) {
    const auto found = owned.find(item);
    return found == owned.end() ? 0 : found->second;
}

/// The thing's place among the pictures that a text has after `ShowThings`.
constexpr int GetThingNumber(int item) { return item - int(FirstThing); }
constexpr bool IsThing(int item) { return item >= int(FirstThing) && item <= int(BoughtThing); }
void ShowThings(Engine::Text& text);

/// "3/5", red while that isn't enough.
std::string GetCountText(int owned, int needed);

/// Keeps a text of the time until then; hidden when that has passed. `words` is its key.
void ShowPeriod(Foundation::Countdown& countdown, const Engine::Ref<Engine::Text>& text, Engine::DateTime end,
                const char* words);

}  // namespace Menu::Events
