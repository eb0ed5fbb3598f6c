// `OwnerFinder`: the unit behind a skill, combo, mantra or item passive.
#pragma once

namespace Game {

class IObject;

namespace OwnerFinder {

/// Whatever belongs to nobody is its own owner. None gives none, and so does what has lost its owner.
IObject* Find(IObject* object);

}  // namespace OwnerFinder
}  // namespace Game
