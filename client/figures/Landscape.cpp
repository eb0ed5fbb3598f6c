// `Landscape`: the painted ground of a map. Workers paint it while the battle loads, and again when its trees throw
// shadows no more. Forest.cpp has what grows on it.
#include <atomic>

#include "client/figures/Finish.h"
#include "client/figures/Terrain.h"
#include "engine/core/Worker.h"
#include "engine/render/Drawable.h"
#include "engine/render/GroundPicture.h"
#include "engine/render/Window.h"
#include "engine/scene/Component.h"

namespace Client {

using namespace Engine;

class Landscape : public Component, public virtual IDrawable {
public:
    void OnCreated() override;
    void Draw(Brush& brush) const override;
    void Fields(FieldList& f) override { plan.Fields(f); }

private:
    struct Painting;
    void Begin(Finish finish) const;

    MapPlan plan;
    /// The latest one, a small one that is ready much sooner, and the latest that is ready.
    mutable std::shared_ptr<Painting> painting, sketch, shown;
};

ENGINE_COMPONENT(Landscape);

namespace {

Finish GetGroundFinish() { return GetBattleFinish() & ~Finish::Outlined; }

}  // namespace

/// Shared with the workers, who may still be at it when the battle has ended.
struct Landscape::Painting {
    static constexpr int Rows = 48;  // that a worker paints at a time
    static constexpr float Size = GroundSize;

    Painting(std::shared_ptr<const GroundColors> colors, Finish finish, int side)
        : finish(finish), side(side), colors(std::move(colors)) {
        ground.size = Size;
        for (auto& level : ground.levels) {
            level.side = side;
            // Workers write every pixel: filling 50 MB beforehand would hold up a frame.
            level.pixels = std::make_unique_for_overwrite<std::uint32_t[]>(static_cast<std::size_t>(side * side));
            side /= 2;
        }
    }

    /// `run`: a queue of the workers.
    static std::shared_ptr<Painting> Begin(std::shared_ptr<const GroundColors> colors, Finish finish, int side,
                                           void (*run)(UniqueFunction<void()>)) {
        const auto painting = std::make_shared<Painting>(std::move(colors), finish, side);
        for (int row = 0; row < side; row += Rows) run([painting, row] { painting->Paint(row); });
        return painting;
    }

    void Paint(int firstRow) {
        if (!isWanted) return;
        const float pixel = Size / static_cast<float>(side);
        for (int y = firstRow; y < firstRow + Rows; ++y) {
            std::uint32_t* to = &ground.levels[0].pixels[static_cast<std::size_t>(y * side)];
            for (int x = 0; x < side; ++x) {
                const Vec2 middle{static_cast<float>(x) + 0.5f, static_cast<float>(side - y) - 0.5f};
                const Vec2 place = middle * pixel - Vec2{Size / 2, Size / 2};
                const Color day = colors->At(place);
                const auto [r, g, b, a] =
                    (HasFlag(finish, Finish::Moonlit) ? GetNightColor(day, place) : day).ToBytes();
                *to++ = 0xFF000000u | std::uint32_t{r} << 16 | std::uint32_t{g} << 8 | b;
            }
        }
        for (const std::size_t level : {1, 2}) Halve(level, firstRow >> level, Rows >> level);
        if (--rest == 0) isReady = true;
    }

    const Finish finish;
    const int side;
    GroundPicture ground;
    std::atomic<int> rest = side / Rows;
    std::atomic<bool> isReady = false, isWanted = true;

private:
    void Halve(std::size_t level, int firstRow, int rows) {
        const auto& from = ground.levels[level - 1];
        auto& to = ground.levels[level];
        const auto side = static_cast<std::size_t>(from.side);
        for (auto y = static_cast<std::size_t>(firstRow); y < static_cast<std::size_t>(firstRow + rows); ++y) {
            for (std::size_t x = 0; x < static_cast<std::size_t>(to.side); ++x) {
                const std::uint32_t* pixel = &from.pixels[y * 2 * side + x * 2];
                std::uint32_t mean = 0;
                for (int part = 0; part < 32; part += 8) {
                    std::uint32_t sum = 2;
                    for (const std::size_t i : {std::size_t{0}, std::size_t{1}, side, side + 1})
                        sum += pixel[i] >> part & 0xFF;
                    mean |= sum / 4 << part;
                }
                to.pixels[y * static_cast<std::size_t>(to.side) + x] = mean;
            }
        }
    }

    const std::shared_ptr<const GroundColors> colors;
};

void Landscape::OnCreated() {
    if (Window::IsOpen()) Begin(GetGroundFinish());
}

void Landscape::Begin(Finish finish) const {
    constexpr int Side = 3072;
    for (const auto& old : {painting, sketch}) {
        if (old) old->isWanted = false;
    }
    const auto colors = std::make_shared<const GroundColors>(
        plan, HasFlag(finish, Finish::Shadowed) ? FindPlants(plan) : std::vector<Plant>());
    // While the battle loads, others are in more of a hurry. On a slow phone it begins before the ground is ready.
    const auto run = shown ? Workers::RunNext : Workers::Run;
    if (!shown && Window::IsOpen()) sketch = Painting::Begin(colors, finish, Side / 4, run);
    painting = Painting::Begin(colors, finish, Side, run);
}

void Landscape::Draw(Brush& brush) const {
    const Finish finish = GetGroundFinish();
    if (!painting || painting->finish != finish) {
        Begin(finish);
        if (!Window::IsOpen()) Workers::Finish();  // nobody minds waiting where there is no window
    }
    if (painting->isReady) shown = painting;
    if (!shown && sketch && sketch->isReady) shown = sketch;
    if (shown) sketch = nullptr;
    if (shown) brush.Ground(shown->ground);
}

}  // namespace Client
