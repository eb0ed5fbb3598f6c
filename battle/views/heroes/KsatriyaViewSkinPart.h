// `KsatriyaViewSkinPart`: stands on a part of a hero's body that players can buy other looks for.
//
// A look's id holds the hero, the skin, the part from 1 on and the variant, in the digits HHHSSPVV.
#pragma once

#include <map>

#include "engine/scene/Component.h"

namespace Game {

class KsatriyaViewSkinPart : public Engine::Component {
public:
    void SetSkinTexture(int skinPartId);

private:
    std::map<int, int> currentParts;  // the variant of each
};

}  // namespace Game
