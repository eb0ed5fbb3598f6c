/*
 * Builds small pictures on SDL surfaces from layers of tinted shapes and text. `Draw` takes the
 * layers in order: each shape comes as a white plate from a cache, is tinted while it is blitted,
 * and then gets its text fitted on top. The plates are computed pixel by pixel from the depth
 * inside the shape, which yields both the smooth outline and the dark rim. Plates and fonts live
 * in static maps without a lock, so drawing belongs on one thread at a time.
 */
#include "content/Drawing.h"

#include <SDL2/SDL_ttf.h>

#include "engine/core/Utf8.h"
#include "engine/render/SdlHandle.h"
#include "engine/ui/Font.h"

namespace Content {

using Engine::Color;
using Engine::SurfaceHandle;
using Engine::Vec2;

namespace {

/// How far a point lies inside a shape; `half` are half the picture's width and height.
float DepthOf(Shape shape, Vec2 point, Vec2 half) {
    // Points are measured from the centre with y downwards. The result is in pixels: positive
    // inside, 0 on the outline, negative outside.
    const float side = std::min(half.x, half.y);
    const float fromCenter = Engine::Length(point);
    // `out` is measured from the centre of the corner's rounding. Where both parts are positive,
    // the distance to that arc counts, elsewhere the nearer side. With corner {32, 32} and
    // rounding 6.4, the centre gives 6.4 + 25.6 = 32 and the corner itself 6.4 - 9.05 = -2.65.
    const auto inBox = [&point](Vec2 corner, float rounding) {
        const Vec2 out{std::abs(point.x) - corner.x + rounding, std::abs(point.y) - corner.y + rounding};
        return rounding - Engine::Length(Vec2{std::max(out.x, 0.0f), std::max(out.y, 0.0f)}) -
               std::min(std::max(out.x, out.y), 0.0f);
    };
    const auto inDisc = [&point](Vec2 center, float radius) { return radius - Engine::Length(point - center); };
    switch (shape) {
        case Shape::None:
            return -1;
        case Shape::Box:
            return inBox(half, side * 0.2f);
        case Shape::Disc:
            return side - fromCenter;
        case Shape::Diamond:
            // 0.7 is about 1 / √2 and turns the sum of both coordinates into the distance from the
            // slanted edge.
            return (side - std::abs(point.x) - std::abs(point.y)) * 0.7f;
        case Shape::Shield:  // a box above, two arcs below
            // The smaller depth keeps what lies in both shapes. Each half is bounded by a disc
            // centred on the opposite side, which makes the flanks curve inwards.
            return std::min(inBox(half * 0.94f, side * 0.1f),
                            inDisc({point.x > 0 ? -half.x * 0.6f : half.x * 0.6f, -half.y * 0.25f}, side * 1.5f));
        case Shape::Ring:
            return std::min(side - 1 - fromCenter, fromCenter - side * 0.82f);  // its edge is smooth, too
        case Shape::Bust:                                                       // a head on shoulders
            // The larger depth joins the two discs. The shoulders' centre lies below the picture,
            // so only the top of that disc shows.
            return std::max(inDisc({0, half.y - side * 1.3f}, side * 0.42f),
                            inDisc({0, half.y + side * 0.1f}, side * 0.95f));
    }
    return -1;
}

/// The shape in white, lit from above and with a darker edge, to be tinted. Drawn once for each size.
SDL_Surface& PlateOf(Shape shape, int width, int height) {
    static std::map<std::tuple<Shape, int, int>, SurfaceHandle> plates;
    // A new key yields an empty handle, which is filled below. References into a map stay valid
    // when other sizes are added.
    SurfaceHandle& plate = plates[{shape, width, height}];
    if (plate) return *plate;
    plate = Engine::MakeSurface(width, height);
    const Vec2 half{static_cast<float>(width) / 2, static_cast<float>(height) / 2};
    const float edge = std::min(half.x, half.y) * 0.09f;
    for (int y = 0; y < height; ++y) {
        auto* row = static_cast<std::uint8_t*>(plate->pixels) + y * plate->pitch;
        for (int x = 0; x < width; ++x) {
            // Half a pixel is added to measure at the pixel's centre.
            const Vec2 point = Vec2{static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f} - half;
            const float depth = DepthOf(shape, point, half);
            // Runs from 1.1 at the top to 0.6 at the bottom, before the rim's factor; the excess
            // over 1 is cut off below.
            const float light = (0.85f - 0.25f * point.y / half.y) * (depth < edge ? 0.6f : 1.0f);
            // An outline through the pixel's centre gives half the alpha, and half a pixel further
            // in it is full.
            const float alpha = std::clamp(depth + 0.5f, 0.0f, 1.0f);
            for (int i = 0; i < 3; ++i) row[x * 4 + i] = static_cast<std::uint8_t>(std::min(light, 1.0f) * 255);
            row[x * 4 + 3] = static_cast<std::uint8_t>(alpha * 255);
        }
    }
    return *plate;
}

/// Draws the text as large as it fits into a part of the picture.
void DrawText(SDL_Surface& on, const SDL_Rect& room, const std::string& text, const Color& color) {
    static auto& fonts = *new std::map<std::string, TTF_Font*>;  // letters have one, signs another
    std::string_view first = text;
    // The first character chooses the font for the whole text, so letters and signs in one text
    // share it.
    const std::string& path = Engine::Font::Get(true).GetPath(Engine::NextCharacter(first));
    // A font that fails to open stays in the map as null: it is not tried again, and its texts are
    // left out.
    const auto [entry, isNew] = fonts.try_emplace(path, nullptr);
    TTF_Font*& font = entry->second;
    if (isNew) {
        font = TTF_OpenFont(path.c_str(), 32);
        if (font) TTF_SetFontHinting(font, TTF_HINTING_NONE);
    }
    if (!font) return;
    // Measures the letters themselves: signs have many sizes and heights.
    constexpr int TrialSize = 200;
    TTF_SetFontSize(font, TrialSize);
    int top = 0, bottom = TrialSize, width = 1;
    for (std::string_view rest = text; !rest.empty();) {
        int lowest = 0, highest = 0;
        TTF_GlyphMetrics32(font, Engine::NextCharacter(rest), nullptr, nullptr, &lowest, &highest, nullptr);
        top = std::max(top, highest);
        bottom = std::min(bottom, lowest);
    }
    TTF_SizeUTF8(font, text.c_str(), &width, nullptr);
    // The text may take 70% of the room's width and half its height. Letters 140 wide and 150 high
    // at the trial size, in a room of 64 by 64, get min(0.32, 0.213), so size 42.
    const float scale = std::min(0.7f * static_cast<float>(room.w) / static_cast<float>(std::max(width, 1)),
                                 0.5f * static_cast<float>(room.h) / static_cast<float>(std::max(top - bottom, 1)));
    TTF_SetFontSize(font, std::max(static_cast<int>(TrialSize * scale), 6));

    const float middle = static_cast<float>(top + bottom) / 2 * scale;  // above the base line
    const auto blit = [&](const Color& ink, int offset) {
        const auto [r, g, b, a] = ink.ToBytes();
        const SurfaceHandle letters(TTF_RenderUTF8_Blended(font, text.c_str(), {r, g, b, a}));
        if (!letters) return;
        // The rendered surface has its base line at the font's ascent. Subtracting that and adding
        // `middle` centres the visible letters, not the font's line.
        SDL_Rect place{room.x + (room.w - letters->w) / 2 + offset,
                       room.y + room.h / 2 + static_cast<int>(middle) - TTF_FontAscent(font) + offset, 0, 0};
        SDL_BlitSurface(letters.get(), nullptr, &on, &place);
    };
    // The shadow goes first, to lie under the letters: 2 pixels off at a height of 128, and never
    // less than 1.
    blit({0, 0, 0, 0.6f}, std::max(on.h / 48, 1));
    blit(color, 0);
}

}  // namespace

Engine::Picture Draw(std::initializer_list<Layer> layers, int width, int height) {
    const SurfaceHandle surface = Engine::MakeSurface(width, height);
    for (const Layer& layer : layers) {
        if (layer.shape != Shape::None) {
            SDL_Surface& plate = PlateOf(layer.shape, width, height);
            const auto [r, g, b, a] = layer.color.ToBytes();
            // SDL keeps the tint on the surface, and the plate is shared by all layers of its
            // shape and size, so both values are set before each blit.
            SDL_SetSurfaceColorMod(&plate, r, g, b);
            SDL_SetSurfaceAlphaMod(&plate, a);
            SDL_BlitSurface(&plate, nullptr, surface.get(), nullptr);
        }
        if (layer.text.empty()) continue;
        const int side = std::min(width, height);
        // On a bust the text goes on the lower three fifths, below the face: for 64 by 64, 38 rows
        // from y = 26.
        const SDL_Rect chest{0, height - side * 3 / 5, width, side * 3 / 5}, all{0, 0, width, height};
        DrawText(*surface, layer.shape == Shape::Bust ? chest : all, layer.text, layer.textColor);
    }
    return *Engine::ToPicture("", *surface);
}

// `below` is a copy of its own and is drawn on through the view, so the caller's picture changes
// only if it was moved in.
Engine::Picture Cover(Engine::Picture below, const Engine::Picture& above) {
    SDL_BlitSurface(Engine::ViewAsSurface(above).get(), nullptr, Engine::ViewAsSurface(below).get(), nullptr);
    return below;
}

void Place(Engine::Picture& below, const Engine::Picture& above, int x, int y) {
    // SDL takes just the position from this rectangle and clips what reaches over the border.
    SDL_Rect to{x, y, above.width, above.height};
    SDL_BlitSurface(Engine::ViewAsSurface(above).get(), nullptr, Engine::ViewAsSurface(below).get(), &to);
}

}  // namespace Content
