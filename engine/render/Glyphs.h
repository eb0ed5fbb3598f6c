// Letters as textures: drawn once at each size, side by side on large pages.
#pragma once

#include <SDL2/SDL.h>

#include <tuple>
#include <unordered_map>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/render/SdlHandle.h"

namespace Engine {

struct LetterGroup;

struct GlyphStyle {
    bool bold = false, italic = false;
    /// The size of the letters, in quarters of a pixel.
    int size = 0;
    /// How far the letter is widened on all sides, in pixels: for what is drawn around it.
    int outline = 0;
};

struct Glyph {
    SDL_Texture* page = nullptr;  // none for blanks
    Rect part;                    // of the page, 0 to 1
    /// In pixels, from the pen's place on the base line; y goes down.
    Rect area;
    bool hasColors = false;  // its own, whatever the text's is
};

class Glyphs {
public:
    explicit Glyphs(SDL_Renderer& renderer) : renderer(renderer) {}

    const Glyph& Get(char32_t letter, const GlyphStyle& style);
    /// Forgets all letters when many of them may not be needed any more. Call it between frames.
    void DropOld();
    void DropAll();
    /// How many letters were drawn since the beginning.
    int CountDrawn() const { return drawn; }

private:
    Glyph Draw(char32_t letter, const GlyphStyle& style);
    Glyph Draw(const LetterGroup& group, const GlyphStyle& style);
    Glyph Place(const SDL_Surface& surface);

    static constexpr int PageSize = 1024;

    SDL_Renderer& renderer;
    std::vector<TextureHandle> pages;
    SDL_Point next{0, 0};  // on the last page
    int rowHeight = 0;
    int drawn = 0;
    std::unordered_map<std::uint64_t, Glyph> glyphs;
};

}  // namespace Engine
