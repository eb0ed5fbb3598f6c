// `OwnerFinder`: the unit behind a skill, combo, mantra or item passive.
#pragma once

namespace Game {

class IObject;

namespace OwnerFinder {

/// The owner of an object; the object itself if it belongs to nobody. None for no object, and for one whose owner is
/// gone.
IObject* Find(IObject* object);

}  // namespace OwnerFinder
}  // namespace Game
