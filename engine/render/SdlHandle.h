// Owning handles for what SDL hands out. Only for .cpp files.
#pragma once

#include <SDL2/SDL.h>

#include <memory>

#include "engine/assets/Picture.h"

namespace Engine {

template <auto End>
struct SdlEnd {
    template <class T>
    void operator()(T* thing) const {
        End(thing);
    }
};
template <class T, auto End>
using SdlHandle = std::unique_ptr<T, SdlEnd<End>>;

using SurfaceHandle = SdlHandle<SDL_Surface, SDL_FreeSurface>;
using RendererHandle = SdlHandle<SDL_Renderer, SDL_DestroyRenderer>;
using TextureHandle = SdlHandle<SDL_Texture, SDL_DestroyTexture>;

inline SurfaceHandle MakeSurface(int width, int height) {
    return SurfaceHandle(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32));
}
/// The picture's own pixels as a surface, to be read only and no longer than the picture stands.
inline SurfaceHandle ViewAsSurface(const Picture& picture) {
    auto* pixels = const_cast<std::uint8_t*>(picture.pixels.data());
    return SurfaceHandle(SDL_CreateRGBSurfaceWithFormatFrom(pixels, picture.width, picture.height, 32,
                                                            picture.width * 4, SDL_PIXELFORMAT_RGBA32));
}
/// A surface of that size which shows the whole of another one made by `MakeSurface`.
SurfaceHandle Scale(SurfaceHandle surface, int width, int height);
/// The pixels of a surface made by `MakeSurface`.
std::shared_ptr<Picture> ToPicture(std::string name, const SDL_Surface& surface);
std::string EncodePng(SDL_Surface& surface);

}  // namespace Engine
