// Pictures of widgets, drawn by the program when first asked for, and kept.
//
//     frame->SetSprite(FindLook("chosen"));
//     icon->SetSprite(FindIcon("closeButton"));     // by the first word of the name that has one, or none
//     ShowTier(*frame, 4);                          // the frame of something precious: 1 to 5
//
// Looks: panel window strip row tile tier chosen button main danger tab "tab chosen" well bar "switch off" line knob glass
// "glass button" disc "main disc" round dot page cover. They can be stretched: their edges keep their size.
#pragma once

#include <string_view>

#include "engine/assets/Picture.h"

namespace Engine {

class Image;

/// Throws when there is none of that name, since it is misspelt in the code then.
SpriteRef FindLook(std::string_view name);
/// The picture behind full screens.
SpriteRef GetBackdrop();
void ShowTier(Image& image, int tier);

/// An icon word stands in a name where it begins it or begins with a capital, and no small letter follows: "next" in
/// "slideNextButton", not in "context".
SpriteRef FindIcon(std::string_view name);
/// Is the icon of that name so clear that a button needs no label?
bool IconSpeaksAlone(std::string_view name);

}  // namespace Engine
