#include "engine/render/Screen.h"

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/render/PictureFile.h"
#include "engine/render/Stage.h"

namespace Engine::Screen {

PictureRef Capture() {
    // Twice as large, then halved: that makes the edges smooth.
    constexpr int Finer = 2;
    const AppOptions& screen = App::Current().GetOptions();
    const int width = screen.width * Finer, height = screen.height * Finer;
    SurfaceHandle surface = MakeSurface(width, height);
    Target target(RendererHandle(SDL_CreateSoftwareRenderer(surface.get())), surface->format->format);
    DrawStage(target, width, height);
    SDL_RenderFlush(&target.GetRenderer());
    return ToPicture("screen", *Scale(std::move(surface), screen.width, screen.height));
}

void SavePicture(const std::string& path) { Files::Write(path, EncodePng(*Capture())); }

}  // namespace Engine::Screen
