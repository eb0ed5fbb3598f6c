/*
 * Draws an emblem from three tinted images, where the hundreds of a shape's id tell its layer: 101
 * is a base, 201 a figure, 301 a sign. The figure's picture depends on the base too, so `part1`
 * and `part2` remember both ids, and a change of either loads the figure anew. `SetEmblem` goes
 * from the base up and passes each layer to `SetEmblemData` and `SetEmblemColor`.
 */
#include "menu/widgets/players/GuildEmblem.h"

#include "client/ClientResourceManager.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Sheet.h"

namespace Menu {

using Client::GuildEmblemId;
using Client::ClientResourceManager::LoadSprite;
using Engine::Color, Engine::SpriteRef;

ENGINE_COMPONENT(GuildEmblem);
ENGINE_SHEET(GuildEmblem, "(imagePart1+imagePart2+imagePart3):1");

namespace {
constexpr const char* Bundle = "guild/emblem";
}

Color GuildEmblem::GetColor(int color) {
    struct Bytes {
        int red, green, blue;
    };
    // The index is the colour's number. `Colors` fixes the size, so an entry left out would still
    // compile and give black for the last number.
    static constexpr std::array<Bytes, Colors> Palette{{{201, 80, 80},  {201, 131, 80},  {234, 211, 81}, {162, 201, 80},
                                                        {80, 201, 102}, {91, 208, 229},  {80, 131, 201}, {108, 80, 201},
                                                        {201, 80, 188}, {228, 215, 217}, {116, 47, 47},  {106, 70, 44},
                                                        {126, 114, 44}, {92, 118, 39},   {33, 103, 46},  {41, 116, 130},
                                                        {37, 77, 132},  {57, 36, 127},   {121, 35, 112}, {44, 42, 42}}};
    const Bytes* bytes = Engine::AtOrNone(Palette, color);
    return bytes ? Color::FromBytes(bytes->red, bytes->green, bytes->blue) : Color{1, 1, 1, 1};
}

SpriteRef GuildEmblem::LoadShape(GuildEmblemId id) { return IsDeclared(id) ? LoadSprite(Bundle, NameOf(id)) : nullptr; }

SpriteRef GuildEmblem::LoadFigure() const {
    // Base 101 and figure 201 give the name of 201 followed by "_1".
    return LoadSprite(Bundle, fmt::format("{}_{}", NameOf(GuildEmblemId(part2)), part1 % 100));
}

void GuildEmblem::SetEmblemData(int id) {
    if (!IsDeclared(GuildEmblemId(id))) return;
    const int layer = id / 100;
    if (layer == 2) {
        // `LoadFigure` reads `part2`, so the new id goes in first. When no picture comes back, the
        // former id returns, and later changes of the base go on with the figure that is still
        // shown.
        const int former = std::exchange(part2, id);
        if (const SpriteRef figure = LoadFigure()) {
            imagePart2->SetSprite(figure);
        } else {
            part2 = former;
        }
        return;
    }
    const SpriteRef shape = LoadShape(GuildEmblemId(id));
    if (!shape) return;
    (layer == 1 ? imagePart1 : imagePart3)->SetSprite(shape);
    if (layer == 1) {
        // Must come before `LoadFigure`, which takes the ending of the picture's name from the new
        // base.
        part1 = id;
        imagePart2->SetSprite(LoadFigure());
    }
}

void GuildEmblem::SetEmblemColor(int color, int partIndex) {
    const std::array images{imagePart1, imagePart2, imagePart3};
    if (const auto* image = Engine::AtOrNone(images, partIndex)) (*image)->SetColor(GetColor(color));
}

void GuildEmblem::SetEmblem(const EmblemLayers& layers) {
    for (std::size_t layer = 0; layer < layers.size(); ++layer) {
        const bool isKnown = IsDeclared(GuildEmblemId(layers.at(layer).first));
        // Shape and colour come from the same source: an undeclared id with colour 7 on the lowest
        // layer becomes {101, 0}, not 101 in colour 7.
        const auto& [id, color] = (isKnown ? layers : DefaultEmblem).at(layer);
        SetEmblemData(id);
        SetEmblemColor(color, int(layer));
    }
}

void GuildEmblem::Fields(Engine::FieldList& f) {
    f("imagePart1", imagePart1)("imagePart2", imagePart2)("imagePart3", imagePart3);
}

}  // namespace Menu
