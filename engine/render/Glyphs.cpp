/*
 * Draws letters and groups of letters with SDL_ttf and packs them onto texture pages, once for
 * each letter and style until the pages are dropped. Get looks among the known glyphs and on a
 * miss calls one of the two Draw methods. These find a font, render in white, hand the pixels to
 * Place and shift the area it answers to where the glyph sits from the pen.
 */
#include "engine/render/Glyphs.h"

#include <SDL2/SDL_ttf.h>

#include "engine/ui/Font.h"
#include "engine/ui/Shaping.h"

namespace Engine {

namespace {

/// A font in a style. Each file is opened once for single letters and once for groups, for all targets, until the program
/// ends.
TTF_Font* FindFont(const std::string& path, bool forGroups, const GlyphStyle& style) {
    struct OpenFont {
        TTF_Font* font = nullptr;
        int size = 0;
    };
    static auto& fonts = *new std::map<std::pair<std::string, bool>, OpenFont>;
    // Sizes are quarters of a pixel: at 18 dots per inch a size of 50 gives 50 * 18 / 72 = 12.5
    // pixels.
    constexpr unsigned QuartersPerPoint = 72 / 4;
    // A file that fails to open stays here as null and isn't tried again. Groups have a font of
    // their own, since the kerning, direction and script set for them stay with it.
    const auto [entry, isNew] = fonts.try_emplace({path, forGroups});
    auto& [font, size] = entry->second;
    if (isNew) font = TTF_OpenFont(path.c_str(), 1);
    if (!font) return nullptr;
    if (std::exchange(size, style.size) != style.size) {
        TTF_SetFontSizeDPI(font, style.size, QuartersPerPoint, QuartersPerPoint);
    }
    TTF_SetFontStyle(font, style.italic ? TTF_STYLE_ITALIC : TTF_STYLE_NORMAL);
    TTF_SetFontOutline(font, style.outline);
    return font;
}

}  // namespace

const Glyph& Glyphs::Get(char32_t letter, const GlyphStyle& style) {
    // The style takes the lowest 26 bits, which leaves room for all 32 of the letter. A size of
    // 65536 or an outline of 256 would spill into its neighbour's bits and mix up glyphs.
    std::uint64_t key = letter;
    for (const auto& [value, bits] : {std::pair(int{style.bold}, 1), std::pair(int{style.italic}, 1),
                                      std::pair(style.size, 16), std::pair(style.outline, 8)}) {
        key = key << bits | static_cast<std::uint64_t>(value);
    }
    const auto [entry, isNew] = glyphs.try_emplace(key);
    // An empty glyph is kept as well, so a letter that can't be drawn is tried once.
    if (isNew) entry->second = letter < FirstGroup ? Draw(letter, style) : Draw(GetGroup(letter), style);
    return entry->second;
}

Glyph Glyphs::Draw(char32_t letter, const GlyphStyle& style) {
    TTF_Font* font = FindFont(Font::Get(style.bold).GetPath(letter), false, style);
    int left = 0, right = 0, bottom = 0, top = 0;
    if (!font || TTF_GlyphMetrics32(font, letter, &left, &right, &bottom, &top, nullptr) != 0) return {};
    if (left == right || bottom == top) return {};
    const SurfaceHandle drawn(TTF_RenderGlyph32_Blended(font, letter, {255, 255, 255, 255}));
    if (!drawn) return {};
    const SurfaceHandle surface(SDL_ConvertSurfaceFormat(drawn.get(), SDL_PIXELFORMAT_RGBA32, 0));
    Glyph glyph = Place(*surface);
    // The drawn letter begins at the pen, or further left where the letter itself does, and is as high as a line, or
    // higher where the letter is. What the font tells now has the outline in it twice.
    glyph.area.x = static_cast<float>(std::min(left, 0) - style.outline);
    glyph.area.y = static_cast<float>(style.outline - std::max(TTF_FontAscent(font), top));
    return glyph;
}

Glyph Glyphs::Draw(const LetterGroup& group, const GlyphStyle& style) {
    TTF_Font* font = FindFont(group.path, true, style);
    if (!font || (group.hasColors && style.outline > 0)) return {};
    TTF_SetFontKerning(font, 0);
    TTF_SetFontDirection(font, group.isRightToLeft ? TTF_DIRECTION_RTL : TTF_DIRECTION_LTR);
    TTF_SetFontScriptName(font, group.script.c_str());
    const SurfaceHandle drawn(TTF_RenderUTF8_Blended(font, group.text.c_str(), {255, 255, 255, 255}));
    if (!drawn) return {};
    SurfaceHandle surface(SDL_ConvertSurfaceFormat(drawn.get(), SDL_PIXELFORMAT_RGBA32, 0));
    const float size = static_cast<float>(style.size) / 4;
    const auto ascent = static_cast<float>(TTF_FontAscent(font));
    if (group.hasColors) {
        // Makes the group as wide as its advance: 1.25 at 16 pixels is 20, so a surface of 100 by
        // 120 shrinks by 0.2 to 20 by 24.
        const float scale = group.advance * size / static_cast<float>(surface->w);
        const auto scaled = [scale](int length) {
            return std::max(1, static_cast<int>(std::lround(scale * static_cast<float>(length))));
        };
        const int width = scaled(surface->w), height = scaled(surface->h);
        Glyph glyph = Place(*Scale(std::move(surface), width, height));
        glyph.area.y = std::round(-ascent * scale);
        glyph.hasColors = true;
        return glyph;
    }
    // What reaches above the line or to the left of the pen makes the surface larger there.
    Glyph glyph = Place(*surface);
    const auto outline = static_cast<float>(style.outline);
    glyph.area.x = std::floor(group.left * size) - outline;
    // With an ascent of 22, an outline of 2 and a top of 1.5 at 16 pixels, the larger of 20 and 26
    // counts, and the glyph begins 26 above the line.
    glyph.area.y = -std::max(ascent - outline, std::ceil(group.top * size) + outline);
    return glyph;
}

// Fills the newest page row by row, a row being as high as its highest glyph, and cuts off what is
// larger than a page.
Glyph Glyphs::Place(const SDL_Surface& surface) {
    // Linear scaling mixes in neighbouring pixels; the empty one between two glyphs keeps them
    // apart.
    constexpr int Gap = 1;
    const int width = std::min(surface.w, PageSize), height = std::min(surface.h, PageSize);
    if (next.x + width > PageSize) next = {0, next.y + std::exchange(rowHeight, 0)};
    if (pages.empty() || next.y + height > PageSize) {
        pages.emplace_back(
            SDL_CreateTexture(&renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, PageSize, PageSize));
        SDL_SetTextureScaleMode(pages.back().get(), SDL_ScaleModeLinear);
        const std::vector<std::uint32_t> empty(static_cast<std::size_t>(PageSize) * PageSize);
        SDL_UpdateTexture(pages.back().get(), nullptr, empty.data(), PageSize * 4);
        next = {0, 0};
        rowHeight = 0;
    }
    const SDL_Rect place{next.x, next.y, width, height};
    SDL_UpdateTexture(pages.back().get(), &place, surface.pixels, surface.pitch);
    ++drawn;
    next.x += width + Gap;
    rowHeight = std::max(rowHeight, height + Gap);
    const auto part = [](int pixels) { return static_cast<float>(pixels) / PageSize; };
    return {pages.back().get(),
            {part(place.x), part(place.y), part(width), part(height)},
            {0, 0, static_cast<float>(width), static_cast<float>(height)}};
}

void Glyphs::DropOld() {
    // The seventh page makes all of them go, not just the oldest.
    constexpr std::size_t MostPages = 6;
    if (pages.size() > MostPages) DropAll();
}

// Glyphs point to the textures of the pages, so both go together. `next` may stay as it is,
// because Place starts a new page at its corner when there is none.
void Glyphs::DropAll() {
    glyphs.clear();
    pages.clear();
}

}  // namespace Engine
