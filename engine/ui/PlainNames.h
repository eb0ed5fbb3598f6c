// What a widget's name says of its look in a plain template. This is the one place where names decide looks: whoever
// renames a field finds here what that changes. Icons and labels follow from names, too: see Look.h and PlainLayout.h.
//
//     if (Says(object.GetName(), Meaning::Bar)) image.SetSprite(FindLook("bar"));
#pragma once

#include <cstdint>
#include <string_view>

namespace Engine::Plain {

enum class Meaning : std::uint8_t {
    Bar,        // shows how much of something there is
    Line,       // separates two parts of a screen
    Pie,        // covers an icon like a clock until something is ready
    Content,    // a picture that code fills: empty until then
    Loading,    // turns while something is on its way
    Cover,      // darkens what can't be used
    Frame,      // surrounds what is chosen
    Dot,        // a red dot: there is something new
    SmallIcon,  // half as large as other pictures
    Heading,    // letters of a heading
    Holder,     // holds what code makes, and shows nothing itself
    Danger      // a button that takes something away: red
};

bool Says(std::string_view name, Meaning meaning);

}  // namespace Engine::Plain
