#include "engine/render/Screen.h"

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/render/PictureFile.h"
#include "engine/render/Stage.h"

namespace Engine::Screen {

namespace {

/// What a picture is drawn on: twice as large, then halved. That makes the edges smooth.
class Sheet {
public:
    explicit Sheet(const AppOptions& screen)
        : width(screen.width),
          height(screen.height),
          surface(MakeSurface(width * Finer, height * Finer)),
          halved(MakeSurface(width, height)),
          target(RendererHandle(SDL_CreateSoftwareRenderer(surface.get())), surface->format->format) {}

    bool Fits(const AppOptions& screen) const { return width == screen.width && height == screen.height; }
    SDL_Surface& Capture() {
        target.DropUnused();
        DrawStage(target, surface->w, surface->h);
        SDL_RenderFlush(&target.GetRenderer());
        SDL_SoftStretchLinear(surface.get(), nullptr, halved.get(), nullptr);
        return *halved;
    }

private:
    static constexpr int Finer = 2;
    const int width, height;
    const SurfaceHandle surface, halved;
    Target target;
};

/// Scripts take one picture after the other: most of the work is to make a sheet and its textures.
std::optional<Sheet> kept;

void DropSheet() { kept.reset(); }
ENGINE_PHASE(Phase::Teardown, DropSheet);

}  // namespace

PictureRef Capture() { return ToPicture("screen", Sheet(App::Current().GetOptions()).Capture()); }

void SavePicture(const std::string& path) {
    const AppOptions& screen = App::Current().GetOptions();
    if (!kept || !kept->Fits(screen)) kept.emplace(screen);
    Files::Write(path, EncodePng(kept->Capture()));
}

}  // namespace Engine::Screen
