/*
 * Keeps what boxes and bundles contain and turns it into the texts and the data that the client
 * shows. Packing goes through all ids of the two enums, not through the tables, so an id without a
 * row still gets a general name and description. The descriptions take their numbers from the same
 * tables, so they follow when a row changes. How many days an item lasts is a rule of its own,
 * which needs no table of items.
 */
#include "content/client/Goods.h"

#include "content/Packer.h"
#include "content/client/HeroTexts.h"
#include "engine/core/Format.h"

namespace Content {

using namespace Client;
using Engine::Json;

// Reads the last digit of the number: 1013 ends in 3 and gives 7 days. Digits above 4 count as 4,
// so 27 gives 30, and a negative remainder counts as 0.
int DaysOf(int item) {
    constexpr int Days[] = {0, 1, 3, 7, 30};  // by the last digit
    return Days[std::clamp(item % 10, 0, int(std::size(Days)) - 1)];
}

// The result refers to a static table and stays valid. For an id without a row it is the last row,
// whose id is NONE, so callers have to keep the id that they asked for.
const Box& FindBox(BoxItemId id) {
    using enum BoxItemId;
    constexpr int LevelOfRuneBox = 3;
    // After the names come the number of things and, for runes, the highest level. The row with
    // NONE has to stay last, because the search falls back on the last one.
    static constexpr Box Boxes[] = {
        {BOX0001, "Rune Box", "Kotak Rune", 1, LevelOfRuneBox},
        {BOX0001_11, "Eleven Rune Boxes", "Sebelas Kotak Rune", 11, LevelOfRuneBox},
        {BOX0002, "Travel Chest", "Peti Perjalanan", 3},
        {BOX0003, "Treasure Chest", "Peti Harta", 4},
        {BOX0301, "Rune Box", "Kotak Rune", 1, LevelOfRuneBox},
        {BOX0302, "Large Rune Box", "Kotak Rune Besar", 1, 4},
        {BOX0304, "Rune Box", "Kotak Rune", 1, LevelOfRuneBox},
        {NONE, "Box", "Kotak", 2},  // all others
    };
    const auto box = std::ranges::find(Boxes, id, &Box::id);
    return box == std::end(Boxes) ? *std::rbegin(Boxes) : *box;
}

const std::vector<Bundle>& Bundles() {
    using enum BundleItemId;
    // The order counts: the descriptions read the hero, the tickets and the chests by their places
    // 0, 1 and 2.
    const auto make = [](int hero) -> std::vector<QuantitativeItem> {
        return {{ItemType::Ksatriya, hero, 1},
                {ItemType::Item, int(ItemId::CONS101_01), 5},
                {ItemType::Box, int(BoxItemId::BOX0002), 3}};
    };
    // Being static, it is the same vector at each call, so an iterator from one call can be
    // compared with the end from another.
    static const std::vector<Bundle> bundles{{BUN0001, "Dawn Bundle", "Paket Fajar", make(10)},
                                             {BUN0002, "River Bundle", "Paket Sungai", make(14)},
                                             {BUN0003, "Palace Bundle", "Paket Istana", make(18)}};
    return bundles;
}

namespace {

// `goods` may be a Box or a Bundle, as both have the two names. The id comes separately because a
// fallback box does not carry the right one.
void AddTextsOf(Packer& out, const char* kind, const std::string& id, const auto& goods, const std::string& english,
                const std::string& indonesian) {
    out.AddTexts(kind, id,
                 {{"Name", goods.name, goods.indonesianName},
                  {"Description", english, indonesian},
                  {"Info", english, indonesian}});
}

void PackBoxesAndBundles(Packer& out) {
    const auto opensAs = [](BoxAnimationType animation) { return Json().Set("AnimationType", TextOf(animation)); };
    for (const BoxItemId id : Engine::ValuesOf<BoxItemId>()) {
        const Box& box = FindBox(id);
        const auto say = [&box](const char* pattern) { return Engine::Format(pattern, box.things, box.highestLevel); };
        const bool holdsRunes = box.highestLevel > 0, isPack = box.things > 1;
        // BOX0001_11 has 11 things and level 3: "Open them to find 11 runes of level 1 to 3."
        // BOX0302 has one thing and level 4: "Open it to find a rune of level 1 to 4."
        AddTextsOf(out, "box", TextOf(id), box,
                   say(!holdsRunes ? "Open it to find {0} different things."
                       : isPack    ? "Open them to find {0} runes of level 1 to {1}."
                                   : "Open it to find a rune of level 1 to {1}."),
                   say(!holdsRunes ? "Buka dan temukan {0} barang yang berbeda."
                       : isPack    ? "Buka semuanya dan temukan {0} rune level 1 sampai {1}."
                                   : "Buka dan temukan satu rune level 1 sampai {1}."));
        out.AddJson("clientdata/box", TextOf(id),
                    opensAs(holdsRunes ? BoxAnimationType::Rune : BoxAnimationType::Common));
    }
    for (const BundleItemId id : Engine::ValuesOf<BundleItemId>()) {
        out.AddJson("clientdata/bundle", TextOf(id), opensAs(BoxAnimationType::Common));
        const auto bundle = std::ranges::find(Bundles(), id, &Bundle::id);
        // The client's data is written above for these bundles too. The `continue` is needed, as
        // there is no row to read below.
        if (bundle == Bundles().end()) {
            AddTextsOf(out, "bundle", TextOf(id), Bundle{id, "Bundle", "Paket", {}},
                       "Several things at once, for less.", "Beberapa barang sekaligus; lebih hemat.");
            continue;
        }
        const auto say = [&things = bundle->things](const char* pattern) {
            return Engine::Format(pattern, NameOfHero(things.at(0).itemId), things.at(1).qty, things.at(2).qty);
        };
        // For BUN0001 the numbers are 5 and 3. The words for tickets and chests are fixed in the
        // pattern, so other goods in the bundles need new sentences here.
        AddTextsOf(out, "bundle", TextOf(id), *bundle,
                   say("The hero {0}, {1} Fortune Tickets and {2} Travel Chests, for less."),
                   say("Pahlawan {0}, {1} Tiket Hoki, dan {2} Peti Perjalanan; lebih hemat."));
    }
}
CONTENT(PackBoxesAndBundles);

}  // namespace
}  // namespace Content
