/*
 * Makes textures from pictures when first asked and keeps them as long as the picture lives. An
 * entry holds its picture weakly, so the cache keeps no picture alive; `DropUnused` frees the
 * textures whose pictures are gone. `made` rises with each new texture and with `DropAll`.
 */
#include "engine/render/Target.h"

namespace Engine {

namespace {

// Looks at every fourth byte from 3, the alpha of RGBA. A picture without pixels counts as opaque.
bool IsOpaque(const Picture& picture) {
    for (std::size_t alpha = 3; alpha < picture.pixels.size(); alpha += 4) {
        if (picture.pixels[alpha] != 255) return false;
    }
    return true;
}

}  // namespace

SDL_Texture* Target::Get(Textures& from, const PictureRef& picture, int repeat) {
    if (!picture) return nullptr;
    // The key is the address alone: `repeat` matters only when the texture is made, and a later
    // call with another one gets the same texture.
    Entry& entry = from[picture.get()];
    if (entry.picture.expired()) {  // a new picture, or another one at the address of an old one
        SurfaceHandle whole = ViewAsSurface(*picture);
        if (repeat > 1) {
            SurfaceHandle tiled = MakeSurface(picture->width * repeat, picture->height * repeat);
            // Copies alpha as it is; blending would mix the pixels with the empty surface.
            SDL_SetSurfaceBlendMode(whole.get(), SDL_BLENDMODE_NONE);
            for (int i = 0; i < repeat * repeat; ++i) {
                // Row by row: with `repeat` 2, tile 3 lands at one width and one height.
                SDL_Rect place{i % repeat * picture->width, i / repeat * picture->height, 0, 0};
                SDL_BlitSurface(whole.get(), nullptr, tiled.get(), &place);
            }
            whole = std::move(tiled);
        }
        if (format != whole->format->format) whole.reset(SDL_ConvertSurfaceFormat(whole.get(), format, 0));
        entry.texture.reset(SDL_CreateTextureFromSurface(renderer.get(), whole.get()));
        SDL_SetTextureScaleMode(entry.texture.get(), SDL_ScaleModeLinear);
        if (IsOpaque(*picture)) DrawList::MarkOpaque(*entry.texture);
        entry.picture = picture;
        ++made;
    }
    return entry.texture.get();
}

SDL_Texture* Target::GetCanvas(int width, int height) {
    int oldWidth = 0, oldHeight = 0;
    if (canvas) SDL_QueryTexture(canvas.get(), nullptr, nullptr, &oldWidth, &oldHeight);
    // A canvas that couldn't be made leaves the old size at 0 x 0, so the next call tries again.
    if (oldWidth != width || oldHeight != height) {
        canvas.reset(
            SDL_CreateTexture(renderer.get(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STREAMING, width, height));
        if (canvas) SDL_SetTextureBlendMode(canvas.get(), SDL_BLENDMODE_NONE);
    }
    return canvas.get();
}

void Target::DropAll() {
    textures.clear();
    tiles.clear();
    canvas.reset();
    glyphs.DropAll();
    ++made;
}

void Target::DropUnused() {
    glyphs.DropOld();
    for (Textures* all : {&textures, &tiles}) {
        std::erase_if(*all, [](const auto& entry) { return entry.second.picture.expired(); });
    }
}

}  // namespace Engine
