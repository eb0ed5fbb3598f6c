/*
 * Draws the currencies as lists of inks, each a path with a line width and a colour, and packs
 * them as square pictures. The inks lie from back to front, so their order decides what covers
 * what. The citrine stone is open to other files, which can ask for it in their own size; the
 * other two are drawn only for packing.
 */
#include "content/client/Currencies.h"

#include "content/Inks.h"
#include "content/Packer.h"
#include "content/Painting.h"

namespace Content {

Picture DrawCitrineStone(int side) {
    constexpr Color Light = FromHex(0xFFD27A), Body = FromHex(0xF79A33), Deep = FromHex(0xB85A12);
    // Made at the first call and kept, since the inks do not depend on `side`. The dark path comes
    // first and is slightly larger, so it shows as a rim around the body.
    static const std::vector<Ink> inks{
        {Engine::PenPath("f7 3,17 3,22 9.5,12 22,2 9.5"), 1.4f, Deep},
        {Engine::PenPath("f7 3.5,17 3.5,21.3 9.5,12 21.3,2.7 9.5"), 0, Body},
        {Engine::PenPath("f7.2 3.7,12 3.7,8.4 9.3,3.2 9.3;f12 21,8.6 10,15.4 10"), 0, Light},
        {Engine::PenPath("2.8 9.6,21.2 9.6;8.5 9.6,12 21;15.5 9.6,12 21;8.5 9.6,12 3.6,15.5 9.6"), 0.35f, Deep},
    };
    return DrawInks(inks, side);
}

namespace {

/// A coin with the sun on it.
Picture DrawOri(int side) {
    constexpr Color Gold = FromHex(0xFAC75C), Light = FromHex(0xFFE59A), Deep = FromHex(0xA9691A);
    // Each dark ring lies under a slightly smaller disc, 10.6 under 10.2 and 8.4 under 8, which
    // leaves a thin edge; the sun comes on top.
    static const std::vector<Ink> inks{
        {Engine::PenPath("d 12 12 10.6"), 0.8f, Deep},       {Engine::PenPath("d 12 12 10.2"), 0, Gold},
        {Engine::PenPath("o 12 12 8.4"), 0.9f, Deep},        {Engine::PenPath("d 12 12 8"), 0, FromHex(0xF0AE50)},
        {Engine::PenPath("* 12 12 4.4 6.4 8"), 1.7f, Light}, {Engine::PenPath("d 12 12 3.2"), 0, Light},
    };
    return DrawInks(inks, side);
}

/// A flower that opens, its outer petals behind.
Picture DrawLotus(int side) {
    constexpr Color Edge = FromHex(0x8E2F6B);
    constexpr const char* Outer =
        "f1.6 11.4,6 11.6,10.4 14.6,12 19.4,7 18.8,3.4 16;f22.4 11.4,18 11.6,13.6 14.6,12 19.4,17 18.8,20.6 16";
    constexpr const char* Inner =
        "f5.2 5.6,9.4 8,12 13,12 19.4,7.6 16.6,5.2 11.4;f18.8 5.6,14.6 8,12 13,12 19.4,16.4 16.6,18.8 11.4";
    constexpr const char* Middle = "f12 2.6,15.2 7.4,15.6 12.6,12 19.6,8.4 12.6,8.8 7.4";
    std::vector<Ink> inks;
    // Each ring of petals is drawn twice, first in the edge's colour with a width of 1.2, then in
    // its own, which makes six inks. Only the first pair names its type, and the braces after it
    // take that type over.
    for (const auto& [petals, color] : {std::pair(Outer, 0xD95BA0), {Inner, 0xF08CC0}, {Middle, 0xFFC2DF}}) {
        inks.push_back({Engine::PenPath(petals), 1.2f, Edge});
        inks.push_back({Engine::PenPath(petals), 0, FromHex(color)});
    }
    return DrawInks(inks, side);
}

void PackCurrencies(Packer& out) {
    constexpr int Side = 256;  // the size in which prizes are shown
    out.AddPicture("common/currencyicon", "ORI", DrawOri(Side));
    out.AddPicture("common/currencyicon", "Citrine", DrawCitrineStone(Side));
    out.AddPicture("common/currencyicon", "Lotus", DrawLotus(Side));
}
CONTENT(PackCurrencies);

}  // namespace
}  // namespace Content
