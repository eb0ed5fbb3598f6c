// Plain pictures for all that has an id and no picture of its own: heroes, things, ranks, signs.
#include "client/ids/AchievementId.h"
#include "client/ids/AvatarId.h"
#include "client/ids/ItemId.h"
#include "client/ids/MapSkinId.h"
#include "content/Drawing.h"
#include "content/Emblem.h"
#include "content/Packer.h"
#include "content/client/Portrait.h"
#include "engine/assets/PaintPicture.h"
#include "engine/core/LowerCase.h"
#include "game/SkillTrait.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/VahanaSkinId.h"

namespace Content {

namespace {

using namespace Client;
using namespace Game;
using Engine::Color;
using Engine::ValuesOf;

constexpr Color Night{0.16f, 0.19f, 0.28f, 1}, Gold{0.95f, 0.76f, 0.3f, 1}, Grey{0.5f, 0.53f, 0.6f, 1};
constexpr Color Blue{0.3f, 0.55f, 0.95f, 1}, Red{0.9f, 0.35f, 0.3f, 1}, Green{0.35f, 0.75f, 0.4f, 1};

/// Does nothing if the content has a better picture already.
void Add(Packer& out, const std::string& bundle, const std::string& asset, std::initializer_list<Layer> layers,
         int width = 64, int height = 64) {
    // The check comes before Draw, so a picture that is already there costs no painting. Width and
    // height are the size in pixels of the finished picture, and callers that leave them out get
    // 64 by 64.
    if (!out.Has(bundle, asset)) out.AddPicture(bundle, asset, Draw(layers, width, height));
}

// ---- Heroes ----

constexpr int PortraitSide = 160, LargeWidth = 240, LargeHeight = 300;

/// Packs the portrait with a background in that colour, and without one.
void PackHero(Packer& out, const std::string& skin, const Color& ground, const Engine::Picture& hero) {
    // The bundle's name takes the skin in lower case, while the asset inside keeps the skin's own
    // spelling. Each skin thus gets two bundles with one picture each.
    const std::string framed = "common/genericksatriyaicon/" + Engine::LowerCase(skin);
    const std::string plain = "common/nobgksatriyaicon/" + Engine::LowerCase(skin);
    if (!out.Has(framed, skin)) {
        // The ground is made at PortraitSide in both directions, so the hero handed in should have
        // that size too, as it has in both calls from PackHeroes.
        out.AddPicture(framed, skin, Cover(Draw({{Shape::Box, ground}}, PortraitSide, PortraitSide), hero));
    }
    if (!out.Has(plain, skin)) out.AddPicture(plain, skin, hero);
}

/// A splinter of a stone in which the hero is seen.
Engine::Picture DrawFragment(const Engine::Picture& hero, const Color& color) {
    // Corners are fractions of the picture's side and run clockwise as seen on the screen, where y
    // grows downwards. That order makes {-way.y, way.x} below point inwards. The outline must also
    // stay convex, since the smallest distance to an edge line is taken as the depth.
    constexpr Engine::Vec2 Corners[] = {{0.28f, 0.05f}, {0.66f, 0.02f}, {0.97f, 0.36f}, {0.86f, 0.82f},
                                        {0.46f, 0.98f}, {0.08f, 0.74f}, {0.03f, 0.32f}};
    constexpr float Rim = 7;
    constexpr Color White{1, 1, 1, 1};
    // The width stands for both directions here: corners, shading and shine are all scaled by it.
    // The hero's picture therefore has to be square.
    const auto side = static_cast<float>(hero.width);
    return Engine::PaintPicture(hero.width, hero.height, [&](Engine::Vec2 pixel) {
        // Starts larger than any depth within the stone can be, and shrinks to the distance from
        // the nearest edge. It turns negative as soon as the pixel lies beyond one of the edges.
        float depth = side;
        for (std::size_t i = 0; i < std::size(Corners); ++i) {
            const Engine::Vec2 from = Corners[i] * side, to = Corners[(i + 1) % std::size(Corners)] * side;
            const Engine::Vec2 way = Engine::Normalize(to - from);
            depth = std::min(depth, Engine::Dot(pixel - from, {-way.y, way.x}));
        }
        // Four bytes a pixel, row after row, with the alpha in the fourth. In a picture 160 wide,
        // column 10 of row 2 begins at byte (2 * 160 + 10) * 4 = 1320.
        const auto* seen = &hero.pixels[(std::size_t(pixel.y) * std::size_t(hero.width) + std::size_t(pixel.x)) * 4];
        const Color own = Color::FromBytes(seen[0], seen[1], seen[2]);
        // The bare stone is the colour moved a quarter of the way to white. It then fades towards
        // Night, from not at all at the top to three quarters at the lower edge.
        Color stone = Engine::Lerp(Engine::Lerp(color, White, 0.25f), Night, 0.75f * pixel.y / side);
        // The hero's alpha decides how much of the stone it hides: 0 leaves the bare stone, 255
        // shows the hero alone.
        stone = Engine::Lerp(stone, own, static_cast<float>(seen[3]) / 255);
        const float across = pixel.x + 0.45f * pixel.y;  // where the stone shines
        // Two slanting bands, a broad one at the upper left and a narrow one further right. With a
        // side of 160 they cover values below 67.2 and those between 156.8 and 168. This comes
        // after the hero is mixed in, so the shine lies over the hero as well.
        if (across < 0.42f * side || (across > 0.98f * side && across < 1.05f * side))
            stone = Lerp(stone, White, 0.16f);
        // The rim is painted after hero and shine, so neither shows through it where it is full.
        // With Rim at 7 it is full up to a depth of 6.5 pixels and gone from 7.5 on.
        stone = Engine::Lerp(stone, Engine::Lerp(color, White, 0.55f), std::clamp(Rim - depth + 0.5f, 0.0f, 1.0f));
        // Cuts the stone out of the square. The alpha rises from 0 at a depth of -0.5 to 1 at 0.5,
        // which smooths the outline over one pixel.
        return Engine::Faded(stone, std::clamp(depth + 0.5f, 0.0f, 1.0f));
    });
}

// The fragment's name is the given name with its first three characters exchanged for "FRA", so
// "ABC01_02" would become "FRA01_02". A name shorter than three characters makes substr throw. All
// fragments share one bundle, unlike the portraits.
void PackFragment(Packer& out, std::string_view name, const Engine::Picture& hero, const Color& color) {
    const std::string asset = "FRA" + std::string(name.substr(3));
    if (!out.Has("common/fragmenticon", asset)) {
        out.AddPicture("common/fragmenticon", asset, DrawFragment(hero, color));
    }
}

// Works in two passes. The first gives each hero its basic skin, a fragment and a large picture;
// the second adds portraits and fragments for the other skins. Both the plain and the framed
// portrait come from a single drawing.
void PackHeroes(Packer& out) {
    for (const KsatriyaId id : ValuesOf<KsatriyaId>()) {
        if (id == KsatriyaId::NONE) continue;
        const int number = static_cast<int>(id);
        const std::string name(NameOf(id));
        const Engine::Picture hero = DrawHero(number, PortraitSide, PortraitSide);
        // The basic skin is named after the hero with "_00" added and stands before Night. The
        // second loop leaves out skins whose number ends in 00, so this line is what provides for
        // them.
        PackHero(out, name + "_00", Night, hero);
        // Takes the hero's name without "_00", so the basic fragment carries no skin number.
        PackFragment(out, name, hero, ColorOf(number));
        // Drawn anew at the larger size instead of being scaled up, so the outlines stay sharp.
        const Engine::Picture large = DrawHero(number, LargeWidth, LargeHeight);
        const std::string high = "common/highksatriyaicon/" + Engine::LowerCase(name);
        if (!out.Has(high, name)) {
            out.AddPicture(high, name, Cover(Draw({{Shape::Box, Night}}, LargeWidth, LargeHeight), large));
        }
    }
    for (const KsatriyaSkinId id : ValuesOf<KsatriyaSkinId>()) {
        const int number = static_cast<int>(id);
        if (number % 100 == 0) continue;  // packed together with its hero
        const std::string name(NameOf(id));
        // A skin's number holds the hero in front and the skin in the last two digits: 1203 is
        // skin 3 of hero 12. The colour below comes from the whole number, so skins of one hero
        // can differ in their background.
        const Engine::Picture hero = DrawHero(number / 100, PortraitSide, PortraitSide, number % 100);
        PackHero(out, name, ColorOf(number), hero);
        PackFragment(out, name, hero, ColorOf(number));
    }
    for (const char* folder : {"generic", "nobg", "high"}) {
        // The picture for no hero, once for each of the three folders. The bundle ends in "none"
        // and the asset is "NONE", the same split between lower case and own spelling as for real
        // heroes.
        Add(out, fmt::format("common/{}ksatriyaicon/none", folder), "NONE", {{Shape::Bust, Grey, "?"}}, 96, 96);
    }
}
CONTENT_LAST(PackHeroes);

// ---- Things ----

/// A round picture, so that frames fit around it.
Engine::Picture DrawAvatar(int number) {
    constexpr int Side = 128;
    // The radius is 58.88 pixels of the 64 available, which leaves a transparent margin of about
    // five pixels around the disc.
    constexpr float Middle = Side / 2.0f, Radius = 0.92f * Middle;
    Engine::Picture ground{"", Side, Side, {}};
    const auto color = ColorOf(number + 5).ToBytes();
    for (int i = 0; i < Side * Side; ++i) ground.pixels.insert(ground.pixels.end(), color.begin(), color.end());
    // The hero has to be laid on the ground before the corners are cut away, or it would reach
    // past the circle.
    Engine::Picture picture = Cover(std::move(ground), DrawHero(number, Side, Side));
    for (int i = 0; i < Side * Side; ++i) {
        const float x = float(i % Side) + 0.5f - Middle, y = float(i / Side) + 0.5f - Middle;
        // Full up to one pixel inside the radius, nothing from the radius outwards, and a smooth
        // step between.
        const float inside = std::clamp(Radius - std::hypot(x, y), 0.0f, 1.0f);
        // Replaces the alpha instead of scaling it, so whatever the square held before, only the
        // distance from the middle counts now.
        picture.pixels[std::size_t(i) * 4 + 3] = static_cast<std::uint8_t>(255 * inside);
    }
    return picture;
}

// Takes the name of an emblem, where Add takes layers with text. The number only chooses the
// colour, and 0 means grey.
void AddThing(Packer& out, const char* bundle, const std::string& asset, std::string_view sign, int number,
              Edge edge = Edge::Plain) {
    if (!out.Has(bundle, asset)) {
        out.AddPicture(bundle, asset, DrawEmblem({sign, number == 0 ? Grey : ColorOf(number), Plate::Box, edge}));
    }
}

/// By the beginning of the inventory's ids. The first row that fits counts.
constexpr struct {
    // Longer beginnings have to stand before the shorter ones they contain. "CONS001_12" stops at
    // the first row and gets the lotus, "CONS001_2" gets the hourglass, and "CONS003" falls
    // through to "CONS0" and the star.
    std::string_view beginning, sign;
} ItemSigns[] = {
    {"CONS001_1", "lotus"}, {"CONS001", "hourglass"}, {"CONS002", "sun"}, {"CONS0", "star"},   {"CONS101", "ticket"},
    {"CONS102", "feather"}, {"CONS1", "flame"},       {"CONS905", "gem"}, {"CONS9", "ticket"}, {"TRKS", "cloak"},
    {"TRK", "crown"},       {"TRVHN", "horse"},       {"VCR", "gem"},     {"", "lotus"},
};

// Picked by an achievement's group, starting over after the last sign. With these 27 signs, group
// 1 has the sword, group 27 the star and group 28 the sword again. A sign put in the middle
// changes the look of the groups after it.
constexpr std::string_view AchievementSigns[] = {"star",  "sword", "crown",   "target", "heart",     "hammer", "paw",
                                                 "axe",   "sun",   "feather", "shield", "bolt",      "bow",    "dagger",
                                                 "fang",  "torch", "burst",   "comet",  "cloak",     "lotus",  "drop",
                                                 "horns", "gate",  "gift",    "gem",    "hourglass", "flame"};

void PackThings(Packer& out) {
    for (const ItemId id : ValuesOf<ItemId>()) {
        const std::string name = TextOf(id);
        // The result is used without a check for the end. That holds because the last row has an
        // empty beginning, which fits every name; it must stay, and stay last.
        const auto& [beginning, sign] =
            *std::ranges::find_if(ItemSigns, [&name](const auto& each) { return name.starts_with(each.beginning); });
        AddThing(out, "common/itemicon", name, sign, static_cast<int>(id));
    }
    for (const BoxItemId id : ValuesOf<BoxItemId>()) {
        // Box ids from 300 to 399. They get the golden edge as well as the sign; the two single
        // boxes named below share only the sign.
        const bool isRuneChest = int(id) / 100 == 3;
        const bool holdsRunes = isRuneChest || id == BoxItemId::BOX0001 || id == BoxItemId::BOX0001_11;
        AddThing(out, "common/boxicon", TextOf(id), holdsRunes ? "rune box" : "gift", int(id),
                 isRuneChest ? Edge::Gold : Edge::Plain);
    }
    for (const BundleItemId id : ValuesOf<BundleItemId>()) {
        AddThing(out, "common/bundleicon", TextOf(id), "gift", int(id), Edge::Gold);
    }
    for (const AvatarId id : ValuesOf<AvatarId>()) {
        const std::string name = TextOf(id);
        // Only numbers above zero are drawn as heroes. The others get a grey disc, with a question
        // mark for NONE and a cogwheel for the rest.
        if (int(id) <= 0) {
            Add(out, "common/avataricon", name, {{Shape::Disc, Grey, id == AvatarId::NONE ? "?" : "⚙"}}, 96, 96);
        } else if (!out.Has("common/avataricon", name)) {
            out.AddPicture("common/avataricon", name, DrawAvatar(int(id)));
        }
    }

    // An empty picture, so that no frame shows nothing. It stands before the loop so that a frame
    // id with the same text would not put a ring there first.
    Add(out, "common/avatarframe", "NONE", {{.shape = Shape::None}});
    for (const FrameId id : ValuesOf<FrameId>()) {
        Add(out, "common/avatarframe", TextOf(id), {{Shape::Ring, ColorOf(static_cast<int>(id))}}, 96, 96);
    }
    for (const AchievementId id : ValuesOf<AchievementId>()) {
        // Achievements whose ids differ only in the last two digits form a group and share sign
        // and colour: 1201 and 1207 both belong to group 12. Ids below 100 fall into group 0,
        // which is passed over.
        const int group = static_cast<int>(id) / 100;
        const std::string name(AchievementIdUtil::AsSpriteString(id));
        if (group == 0 || out.Has("common/achievementicon", name)) continue;
        const std::string_view sign = AchievementSigns[std::size_t(group) % std::size(AchievementSigns)];
        out.AddPicture("common/achievementicon", name, DrawEmblem({sign, ColorOf(group), Plate::Disc, Edge::Gold}));
    }
    for (const VahanaSkinId id : ValuesOf<VahanaSkinId>()) {  // menus paint the mounts themselves over these
        // Here the asset is in lower case too, not just the bundle as with the heroes.
        const std::string asset = Engine::LowerCase(TextOf(id));
        Add(out, "common/vahanaicon/" + asset, asset, {{Shape::Box, ColorOf(static_cast<int>(id) + 3), "♞"}}, 96, 96);
    }
    for (const MapSkinId id : ValuesOf<MapSkinId>()) {
        if (id == MapSkinId::NONE) continue;
        const std::string name = TextOf(id);
        // Icons have a bundle for each map and names in lower case. The previews below share one
        // bundle and keep the spelling of the id, with "-1" to "-3" added.
        Add(out, "common/mapicon/" + Engine::LowerCase(name), Engine::LowerCase(name),
            {{Shape::Box, ColorOf(static_cast<int>(id)), "⌂"}}, 96, 96);
        for (int i = 1; i <= 3; ++i) {
            // Each preview takes the next colour, so the second one of map 4 has the same colour
            // as the first one of map 5; the number written on it tells them apart within a map.
            Add(out, "common/mapskinpreview", fmt::format("{}-{}", name, i),
                {{Shape::Box, ColorOf(static_cast<int>(id) + i), std::to_string(i)}}, 320, 180);
        }
    }
}
CONTENT_LAST(PackThings);

// ---- Signs ----

constexpr struct {
    // PackSigns takes these fields apart by position, so a change in their order or number has to
    // be made there too. The text is drawn on the shape, and an empty one leaves a plain dot, as
    // for the friends' status.
    const char *bundle, *asset;
    Shape shape;
    Color color;
    const char* text;
} Signs[] = {
    // As the roles' names are written (see menu/widgets/MenuUtility.h), but stronger.
    {"common/roleicon", "Fighter", Shape::Shield, {0.93f, 0.4f, 0.44f, 1}, "⚔"},
    {"common/roleicon", "Tank", Shape::Shield, {0.2f, 0.72f, 0.76f, 1}, "♜"},
    {"common/roleicon", "Mage", Shape::Shield, Gold, "✴"},
    {"common/roleicon", "Marksman", Shape::Shield, {0.48f, 0.76f, 0.3f, 1}, "➤"},
    {"common/roleicon", "Assassin", Shape::Shield, {0.5f, 0.48f, 0.96f, 1}, "☠"},
    {"common/roleicon", "Support", Shape::Shield, {0.9f, 0.48f, 0.8f, 1}, "✚"},
    {"common/avataricon", "AVANoPlayer", Shape::Bust, Grey, "?"},
    {"common/gendericon", "NONE", Shape::Disc, Grey, "?"},
    {"common/gendericon", "Secret", Shape::Disc, Grey, "⚥"},
    {"common/gendericon", "Male", Shape::Disc, Blue, "♂"},
    {"common/gendericon", "Female", Shape::Disc, {0.9f, 0.45f, 0.7f, 1}, "♀"},
    {"common/friendstatusicon", "status.online_icon", Shape::Disc, Green, ""},
    {"common/friendstatusicon", "status.idle_icon", Shape::Disc, Gold, ""},
    {"common/friendstatusicon", "status.busy_icon", Shape::Disc, Red, ""},
    {"common/friendstatusicon", "status.offline_icon", Shape::Disc, Grey, ""},
    {"common/battlemodeicon", "battlemode.classic_icon", Shape::Disc, Blue, "⚔"},
    {"common/battlemodeicon", "battlemode.ranked_icon", Shape::Disc, Gold, "♛"},
    {"common/battlemodeicon", "battlemode.custom_icon", Shape::Disc, Green, "⚙"},
    {"common/mvpbadgeicon", "score.mvp_icon", Shape::Shield, Red, "★"},
    {"common/mvpbadgeicon", "score.gold_icon", Shape::Shield, Gold, "1"},
    {"common/mvpbadgeicon", "score.silver_icon", Shape::Shield, {0.75f, 0.78f, 0.84f, 1}, "2"},
    {"common/mvpbadgeicon", "score.bronze_icon", Shape::Shield, {0.72f, 0.48f, 0.3f, 1}, "3"},
    {"common/mvpbadgeicon", "score.afk_icon", Shape::Shield, Grey, "☾"},
    {"common/objecticon", "MinionBlue", Shape::Disc, Blue, "♟"},
    {"common/objecticon", "MinionRed", Shape::Disc, Red, "♟"},
    {"common/objecticon", "TowerBlue", Shape::Disc, Blue, "♜"},
    {"common/objecticon", "TowerRed", Shape::Disc, Red, "♜"},
    {"common/objecticon", "FountainBlue", Shape::Disc, Blue, "♨"},
    {"common/objecticon", "FountainRed", Shape::Disc, Red, "♨"},
    {"common/objecticon", "AncientBlue", Shape::Disc, Blue, "♛"},
    {"common/objecticon", "AncientRed", Shape::Disc, Red, "♛"},
    {"common/objecticon", "JungleCreep", Shape::Disc, Green, "☘"},
    {"common/objecticon", "Rakshasa", Shape::Disc, {0.7f, 0.2f, 0.25f, 1}, "☠"},
    {"common/objecticon", "Yaksha", Shape::Disc, {0.2f, 0.6f, 0.55f, 1}, "☠"},
    {"common/artifacticon", "Healing", Shape::Disc, Green, "✚"},
    {"common/artifacticon", "Vision", Shape::Disc, Gold, "☀"},
    {"common/artifacticon", "Teleportation", Shape::Disc, Blue, "⚡"},
    {"common/artifacticon", "MantraRefresh", Shape::Disc, Red, "☯"},
    {"common/equipmenticon", "NONE", Shape::Box, Grey, "?"},
    {"common/mantraicon", "NONE", Shape::Disc, Grey, "?"},
    {"common/vahanaicon/none", "NONE", Shape::Box, Grey, "?"},
    {"common/mapicon/none", "NONE", Shape::Box, Grey, "?"},
    {"common/mapskinpreview", "NONE", Shape::Box, Grey, "?"},
    {"common/achievementicon", "NONE", Shape::Shield, Grey, "?"},
    {"asset/ui/bibliotheca", "transparent_base", Shape::None, {}, ""},
};

// The second part names an emblem for DrawEmblem and is not text to be written. PackSigns goes
// through this table and not through the enum, so a new trait gets a picture only once it has a
// row here.
constexpr std::pair<SkillTrait, std::string_view> SkillTraits[] = {
    {SkillTrait::None, "hush"},     {SkillTrait::Damage, "sword"},  {SkillTrait::Heal, "heart"},
    {SkillTrait::Physical, "axe"},  {SkillTrait::Magical, "flame"}, {SkillTrait::Pure, "star"},
    {SkillTrait::DoT, "poison"},    {SkillTrait::Burst, "burst"},   {SkillTrait::Single, "target"},
    {SkillTrait::AoE, "nova"},      {SkillTrait::Buff, "sun"},      {SkillTrait::CC, "chain"},
    {SkillTrait::Shield, "shield"}, {SkillTrait::Conceal, "moon"},  {SkillTrait::Debuff, "skull"},
    {SkillTrait::Passive, "lotus"}, {SkillTrait::Blink, "bolt"},    {SkillTrait::Summon, "paw"},
    {SkillTrait::Morph, "horns"},
};

/// The sign for how rare a skin is. Skins of a season or a feast have signs of their own.
const struct {
    // Two types may share a colour, as Dvanda and SeasonTwo do with ColorOf(5). Sign and edge then
    // keep them apart.
    KsatriyaSkinType type;
    std::string_view sign;
    Color color;
    Edge edge;
} SkinTypes[] = {
    {KsatriyaSkinType::NONE, "cloak", Grey, Edge::Plain},
    {KsatriyaSkinType::Seatma, "feather", Blue, Edge::Plain},
    {KsatriyaSkinType::Dvanda, "gem", ColorOf(5), Edge::Silver},
    {KsatriyaSkinType::Vriti, "star", ColorOf(6), Edge::Silver},
    {KsatriyaSkinType::Nivriti, "crown", Red, Edge::Gold},
    {KsatriyaSkinType::Limited, "hourglass", Gold, Edge::Gold},
    {KsatriyaSkinType::BackToSchool, "torch", Gold, Edge::Silver},
    {KsatriyaSkinType::NewYear, "burst", Red, Edge::Silver},
    {KsatriyaSkinType::SeasonZero, "comet", Blue, Edge::Gold},
    {KsatriyaSkinType::SeasonOne, "dawn", Gold, Edge::Gold},
    {KsatriyaSkinType::SeasonTwo, "moon", ColorOf(5), Edge::Gold},
};

void PackSigns(Packer& out) {
    for (const auto& [bundle, asset, shape, color, text] : Signs) Add(out, bundle, asset, {{shape, color, text}});
    out.AddPicture("common/objecticon", "Gold", DrawEmblem({"coins", Gold}));
    for (const auto& [trait, sign] : SkillTraits) {
        out.AddPicture("common/skilltraitsicon", TextOf(trait), DrawEmblem({sign, ColorOf(int(trait))}));
    }
    for (const auto& [type, sign, color, edge] : SkinTypes) {
        out.AddPicture("common/ksatriyaskintype", TextOf(type), DrawEmblem({sign, color, Plate::Disc, edge}));
    }
    // Rank 1 gives "rankbg.01". The zero is fixed text, so the pattern holds two digits only for
    // ranks up to 9.
    for (int rank = 1; rank <= 7; ++rank) {
        const Color color = ColorOf(rank + 2);
        const std::string number = std::to_string(rank);
        // Multiplying darkens the colour to 40 percent but leaves the alpha as it is. The half
        // image below uses the full colour.
        Add(out, "common/rankbanner", "rankbg.0" + number, {{Shape::Box, color * Color{0.4f, 0.4f, 0.4f, 1}}}, 160,
            240);
        Add(out, "common/rankbanner", "rankbg.0" + number + ".half_image", {{Shape::Diamond, color}}, 120, 120);
    }
}
CONTENT_LAST(PackSigns);

}  // namespace
}  // namespace Content
