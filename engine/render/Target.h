// Where a frame is drawn: SDL's renderer of a window or of a surface, with the textures made for it.
#pragma once

#include <unordered_map>

#include "engine/assets/Picture.h"
#include "engine/render/DrawList.h"
#include "engine/render/Glyphs.h"
#include "engine/render/SdlHandle.h"

namespace Engine {

class Target {
public:
    /// `format`: how the pixels lie where it draws. Copies of the same kind are faster by half.
    explicit Target(RendererHandle newRenderer, std::uint32_t format = SDL_PIXELFORMAT_ARGB8888)
        : renderer(std::move(newRenderer)), format(format), glyphs(*renderer) {}

    SDL_Renderer& GetRenderer() { return *renderer; }
    Glyphs& GetGlyphs() { return glyphs; }
    /// The list of all that is drawn next. It stays from frame to frame, to spare allocations.
    DrawList& GetList() { return list; }
    /// Makes the texture when it is first asked for; none for no picture.
    SDL_Texture* GetTexture(const PictureRef& picture) { return Get(textures, picture, 1); }
    /// A texture that repeats the picture two by two, so that a body's texture may begin anywhere in it.
    SDL_Texture* GetTiles(const PictureRef& picture) { return Get(tiles, picture, 2); }
    /// To be filled anew in each frame: 0xAARRGGBB.
    SDL_Texture* GetCanvas(int width, int height);
    /// Another number whenever a texture holds something new.
    int GetVersion() const { return made + glyphs.CountDrawn(); }
    /// Lets go of the textures of pictures that nobody has any more. Between frames.
    void DropUnused();
    /// Lets go of all textures, so that each is made again: a phone may lose them while another program is in front.
    void DropAll();

private:
    struct Entry {
        std::weak_ptr<const Picture> picture;
        TextureHandle texture;
    };
    using Textures = std::unordered_map<const Picture*, Entry>;
    SDL_Texture* Get(Textures& from, const PictureRef& picture, int repeat);

    RendererHandle renderer;
    const std::uint32_t format;
    Textures textures, tiles;
    TextureHandle canvas;
    Glyphs glyphs;
    DrawList list;
    int made = 0;  // textures
};

}  // namespace Engine
