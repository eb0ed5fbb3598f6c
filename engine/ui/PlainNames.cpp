/*
 * Decides from a widget's name whether a meaning applies to it, by looking for pieces of words in
 * a table. Says picks the row of the meaning, and Fits tests the row's pieces until one matches.
 * Meanings are asked for one at a time, so a name can carry several.
 */
#include "engine/ui/PlainNames.h"

#include <algorithm>
#include <array>

namespace Engine::Plain {

namespace {

enum class Place : std::uint8_t { Begin, Anywhere, End };

struct Row {
    Meaning meaning;
    Place place;
    /// One of them is enough. Without its first letter a word fits at the beginning of a name, too: "progressBar".
    std::array<std::string_view, 11> pieces;
};

// Each Meaning needs a row here, since Says uses the row it finds without a check. Case counts,
// and "rogress" fits both "progressBar" and "expProgress".
constexpr Row NameRows[] = {
    {Meaning::Bar, Place::Anywhere, {"Bar", "rogress", "Fill"}},
    {Meaning::Line, Place::Anywhere, {"Line", "eparator", "ivider"}},
    {Meaning::Pie, Place::Anywhere, {"ooldown", "uration"}},
    {Meaning::Content,
     Place::Anywhere,
     {"satriya", "hero", "Hero", "rank", "Rank", "item", "Item", "chieve", "eward", "ission", "event"}},
    {Meaning::Loading, Place::Anywhere, {"oading"}},
    {Meaning::Cover, Place::Anywhere, {"locker", "verlay"}},
    {Meaning::Frame, Place::Anywhere, {"order", "elected", "ighlight", "Glow"}},
    {Meaning::Dot, Place::Anywhere, {"otification", "nclaimed", "Dot", "Badge"}},
    {Meaning::SmallIcon, Place::End, {"Icon"}},
    {Meaning::Heading, Place::Anywhere, {"itle"}},
    {Meaning::Holder, Place::End, {"Parent", "Container", "Content", "Holder", "List", "Root", "Layout", "Grid"}},
    {Meaning::Danger,
     Place::Begin,
     {"delete", "remove", "leave", "logout", "logOut", "kick", "quit", "block", "surrender", "decline", "setLeader"}},
};

bool Fits(std::string_view name, std::string_view piece, Place place) {
    // A row with fewer than 11 pieces is filled up with empty ones, which would fit any name.
    if (piece.empty()) return false;
    if (place == Place::Anywhere) return name.find(piece) != name.npos;
    return place == Place::Begin ? name.starts_with(piece) : name.ends_with(piece);
}

}  // namespace

bool Says(std::string_view name, Meaning meaning) {
    const Row& row = *std::ranges::find(NameRows, meaning, &Row::meaning);
    return std::ranges::any_of(row.pieces, [&](std::string_view piece) { return Fits(name, piece, row.place); });
}

}  // namespace Engine::Plain
