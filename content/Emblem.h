// Emblems: a bright sign on a coloured plate, for skills, mantras, buffs and things.
//
//     out.AddPicture("common/itemicon", "ITE001", DrawEmblem({"flask", ColorOf(1), Plate::Box}));
#pragma once

#include <string_view>

#include "engine/assets/Picture.h"

namespace Content {

enum class Plate : std::uint8_t { Disc, Box };
/// The emblem's edge: gold for the most precious things.
enum class Edge : std::uint8_t { Plain, Silver, Gold };

struct Emblem {
    std::string_view sign;
    Engine::Color color;
    Plate plate = Plate::Disc;
    Edge edge = Edge::Plain;
};

/// Throws when there is no sign of that name.
Engine::Picture DrawEmblem(const Emblem& emblem);
/// The sign alone, as a `PenPath`.
std::string_view GetSignPath(std::string_view sign);

}  // namespace Content
