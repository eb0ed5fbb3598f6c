// `Doubted`: raised when something that the player wanted to change has no good answer. It may have happened all the
// same, or was refused because the client didn't know better; so what is shown is read anew. Pages that read with
// `Reading` (menu/widgets/Reading.h) do that by themselves. What the player has scrolled and chosen stays then:
//
//     SessionData::Doubted.Add(this, [this] { Forget(people.ReadAgain()); });
#pragma once

#include "engine/core/Event.h"

namespace Client::SessionData {

inline Engine::Event<> Doubted;

}  // namespace Client::SessionData
