// What a crowded battle takes to draw, by the processor alone: for players without a graphics chip.
#include "client/figures/Effect.h"
#include "client/figures/Figure.h"
#include "engine/core/App.h"
#include "engine/render/Camera.h"
#include "engine/render/SdlHandle.h"
#include "engine/render/Stage.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "foundation/ResourceManager.h"
#include "tests/bench/Goal.h"

namespace Client {

using namespace Engine;
using namespace std::chrono_literals;

namespace {

constexpr int Fighters = 250, Effects = 60, Heroes = 10;

/// Walks on the spot, or strikes.
class Drill : public Component {
public:
    void OnFrame(float dt) override {
        time += dt;
        // The phase runs from 0 to 1 and starts over each second. The figure has to be on the same
        // object, as AddCrowd arranges.
        Get<Figure>()->Hold(isWalking ? Movement::Walk : Movement::Strike, std::fmod(time, 1.0f));
    }
    bool isWalking = true;
    float time = 0;
};
ENGINE_COMPONENT(Drill);

// Puts a bar above the unit, in the world instead of on the screen. At a scale of 0.01 the dark
// part of 90 is 0.9 units wide, and the part in the side's colour 0.6. The tilt of 45 degrees
// matches the camera's.
void AddBar(SceneObject& unit, Color color) {
    SceneObject& made = SceneObject::CreateTemplate("bar", true);
    made.Add<Canvas>().SetInWorld(true);
    const Ref<SceneObject> bar = Instantiate(Ref<SceneObject>(&made), &unit);
    bar->GetTransform().SetLocalPosition({0, 2, 0});
    bar->GetTransform().SetLocalScale(0.01f);
    bar->GetTransform().SetEuler({45, 0, 0});
    for (const float width : {90.0f, 60.0f}) {
        SceneObject& part = SceneObject::Create("part", bar.Get());
        part.GetRect()->SetSizeDelta({width, 10});
        part.Add<Image>().SetColor(width > 80 ? Color{0.06f, 0.05f, 0.12f, 1} : color);
    }
}

void AddCrowd() {
    const Design minions[] = {
        {"swordsman", 0, Bearing::Fighter}, {"wizard", 0, Bearing::Mage}, {"ram"}, {"fire golem"}};
    const char* const looks[] = {"area", "wait", "bolt", "shield", "burn", "slow"};
    for (int i = 0; i < Fighters; ++i) {
        const bool isHero = i < Heroes;
        const Side side = i % 2 == 0 ? Side::Ally : Side::Enemy;
        SceneObject& unit = SceneObject::Create("unit");
        // Ten rows of 25: x runs from -13.2 to 13.2 and z from -7 to 6.5. i / 25 has to stay a
        // division of whole numbers, or the rows would slant.
        unit.GetTransform().SetPosition(
            {static_cast<float>(i % 25) * 1.1f - 13.2f, 0, static_cast<float>(i / 25) * 1.5f - 7});
        unit.GetTransform().SetEuler({0, static_cast<float>(i % 16) * 22.5f, 0});
        auto& figure = unit.Add<Figure>();
        // The first ten are heroes, each with a number of his own; the others take the four
        // designs in turn.
        figure.SetDesign(isHero ? Design{"hero", i + 1, Bearing(i % 6)} : minions[i % 4]);
        figure.SetSide(side);
        auto& drill = unit.Add<Drill>();
        drill.isWalking = i % 3 > 0;
        // Shifts each unit's phase, so they don't move in step and show many different poses: unit
        // 10 starts at 1.3, which is phase 0.3.
        drill.time = static_cast<float>(i) * 0.13f;
        AddBar(unit, GetMarkColor(side));
        // 250 / 60 is 4 in whole numbers, so units 0, 4, 8 and so on get an effect.
        if (i % (Fighters / Effects) != 0) continue;
        auto& effect = SceneObject::Create("effect", &unit).Add<Effect>();
        effect.SetLooks(looks[i / (Fighters / Effects) % 6], {.length = 1.5f}, i);
        effect.SetSide(side);
        effect.Play();
    }
}

/// As many pictures as there are fighters and effects, and as large, drawn by the library alone.
class PicturesAlone {
public:
    explicit PicturesAlone(SDL_Renderer& renderer) : renderer(renderer) {
        constexpr int Side = 96;
        const SurfaceHandle picture(SDL_CreateRGBSurfaceWithFormat(0, Side, Side, 32, SDL_PIXELFORMAT_ARGB8888));
        // The alpha of 0x80 is about half, so the library has to blend each picture, not merely
        // copy it.
        SDL_FillRect(picture.get(), nullptr, 0x80FF8040);
        texture.reset(SDL_CreateTextureFromSurface(&renderer, picture.get()));
    }
    void Draw() const {
        for (int i = 0; i < Fighters + Effects; ++i) {
            // Pictures of 96 pixels stand 48 apart and so overlap. The last column ends at 1248
            // and the last row at 672, so nothing is cut off on a screen of 1280 by 720.
            const SDL_Rect place{i % 25 * 48, i / 25 * 48, 96, 96};
            SDL_RenderCopy(&renderer, texture.get(), nullptr, &place);
        }
        // SDL may only queue the copies; without the flush their cost would fall outside the
        // measured time.
        SDL_RenderFlush(&renderer);
    }

private:
    SDL_Renderer& renderer;
    TextureHandle texture;
};

void ACrowdDrawnByTheProcessor(benchmark::State& state) {
    App app;
    app.SetScreenSize(1280, 720);
    using namespace Foundation;
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/mod001"));
    auto& camera = SceneObject::Create("camera").Add<Camera>();
    camera.SetFieldOfView(50);
    // From 14 up and 14 back, a tilt of 45 degrees looks at the origin, amid the crowd.
    camera.GetTransform().SetPosition({0, 14, -14});
    camera.GetTransform().SetEuler({45, 0, 0});
    AddCrowd();

    // Declared before the target, because the software renderer draws into this surface and must
    // be gone before it is.
    const SurfaceHandle screen(SDL_CreateRGBSurfaceWithFormat(0, 1280, 720, 32, SDL_PIXELFORMAT_ARGB8888));
    Target target(RendererHandle(SDL_CreateSoftwareRenderer(screen.get())));
    const auto draw = [&] {
        DrawStage(target, 1280, 720);
        SDL_RenderFlush(&target.GetRenderer());
    };
    // Every picture has been drawn once before the figure counts.
    for (int i = 0; i < 70; ++i) {
        app.RunFrames(1);
        draw();
    }
    // Uses the same renderer as the crowd, so both sides of the ratio draw into the same surface.
    const PicturesAlone alone(target.GetRenderer());
    // The frame runs as preparation, outside both times: only the drawing is compared, not the
    // moving of the figures.
    Bench::Compare(
        state, draw, [&] { alone.Draw(); }, [&] { app.RunFrames(1); });
}
// A ratio, not a time: the crowd may take four times as long as the plain pictures.
GOAL(ACrowdDrawnByTheProcessor, 4.0);

}  // namespace
}  // namespace Client
