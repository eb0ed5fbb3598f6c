// The items of the event in which players get a hero from charms. Draws give parts, parts are combined into charms, and
// all charms together bring the hero. One of the charms is bought instead.
//
//     const OwnedThings owned = CountThings(*inventory);
//     ShowThings(*priceText);                                   // <sprite index=4> is the first part now
#pragma once

#include <map>
#include <string>

#include "client/ids/ItemId.h"
#include "client/session/Found.h"
#include "engine/core/DateTime.h"
#include "engine/core/NearestInt.h"
#include "engine/ui/Text.h"
#include "foundation/Countdown.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Events {

using Client::ItemId;

inline constexpr ItemId FirstThing = ItemId::EVT39_01, FirstPart = ItemId::EVT39_05, LastPart = ItemId::EVT39_08;
inline constexpr ItemId BoughtThing = ItemId::EVT39_09, DrawTicket = ItemId::EVT39_10;

/// How many the player has of each item. Items that he doesn't have are missing.
using OwnedThings = std::map<int, int>;
OwnedThings CountThings(const Client::SessionData::ListOf<trivanta::services::account::model::ItemSingle>& inventory);
inline int CountOf(const OwnedThings& owned, int item) {
    const auto found = owned.find(item);
    return found == owned.end() ? 0 : found->second;
}

/// The item's place among the pictures that `ShowThings` gives to a text.
constexpr int GetThingNumber(int item) { return Engine::NearestInt(std::int64_t(item) - int(FirstThing)); }
constexpr bool IsThing(int item) { return item >= int(FirstThing) && item <= int(BoughtThing); }
void ShowThings(Engine::Text& text);

/// "3/5", in red while the player has too few.
std::string GetCountText(int owned, int needed);

/// Shows in a text how long it is until `end`, and hides it afterwards. `words` is the text's key.
void ShowPeriod(Foundation::Countdown& countdown, const Engine::Ref<Engine::Text>& text, Engine::DateTime end,
                const char* words);

}  // namespace Menu::Events
