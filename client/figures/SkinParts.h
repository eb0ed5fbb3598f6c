// `SkinParts`: the looks that a player has bought for the parts of a skin, on a hero's body.
//
//     SkinParts parts{"display/ksatriya", "Standard"};        // a field
//     parts.Wear(*this, 700'102);                             // all bodies below this component
//
// A look's id holds the hero, the skin, the part from 1 on and the variant, in the digits HHHSSPVV. The variant 0 is
// the skin as everybody has it.
#pragma once

#include <map>

#include "engine/scene/Component.h"

namespace Client {

class SkinParts {
public:
    /// `folder`: where the skins' bundles are. `shader`: a word in the name of the shader that can show parts.
    SkinParts(const char* folder, const char* shader) : folder(folder), shader(shader) {}

    void Wear(const Engine::Component& body, int look);

private:
    const char *folder, *shader;
    std::map<int, int> worn;  // the variant of each part
};

}  // namespace Client
