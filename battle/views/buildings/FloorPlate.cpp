// `FloorPlate`: the floor below a tower or an ancient. While the building stands, it glows in the colour of its side,
// so that players see from the ground who holds it.
#include "battle/views/UnitLook.h"
#include "client/figures/Finish.h"
#include "client/figures/Zone.h"
#include "engine/core/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Transform.h"
#include "game/Faction.h"

namespace Game {

using namespace Engine;

// The look hangs on one number, the intensity. Above 0 it gives pale stone, narrow joints and a
// breathing rim; at 0 it gives soot, wide cracks and no rim. `isBroken` forces it to 0.
class FloorPlate : public Renderer {
public:
    void Draw(Brush& brush) const override;
    void Fields(FieldList& f) override;

private:
    Faction faction = Faction::Neutral;
    float radius = 2.2f;
    bool isBroken = false;
};

ENGINE_COMPONENT(FloorPlate);

void FloorPlate::Fields(FieldList& f) {
    Renderer::Fields(f);
    f.Optional("faction", faction).Optional("radius", radius).Optional("isBroken", isBroken);
}

void FloorPlate::Draw(Brush& brush) const {
    constexpr Color Stone{0.70f, 0.68f, 0.65f, 0.55f}, Joint{0.42f, 0.40f, 0.38f, 0.7f},
        Soot{0.10f, 0.08f, 0.07f, 0.45f};
    const Vec3 place = GetTransform().GetPosition();
    if (brush.LookAt(place).unit <= 0) return;
    const Vec2 center = ToGround(place);
    // `BuildingView::DimPlate` writes 0 under this same name when a tower falls, so a dimmed plate
    // is drawn just like one with `isBroken` set.
    const float intensity = isBroken ? 0 : GetNumber("_Intensity", 1);
    const Color light = Client::GetMapLight();
    Client::Sketch sketch(brush, place);
    sketch.Cover(Client::MakeDisc(center, radius), (intensity > 0 ? Stone : Soot) * light);
    for (int i = 0; i < 8; ++i) {  // slabs, or what is left of them
        const Vec2 way = DirectionOf(22.5f + 45 * static_cast<float>(i)),
                   aside = DirectionOf(112.5f + 45 * static_cast<float>(i));
        // Intact joints begin at half the radius. On a broken plate joints 0, 3 and 6 still do,
        // but 1, 4 and 7 begin at 0.15 and 2 and 5 at 0.3 of it, so the cracks run unevenly
        // towards the centre.
        const float inner = intensity > 0 || i % 3 == 0 ? 0.5f : 0.15f * static_cast<float>(i % 3);
        const Vec2 half = aside * (intensity > 0 ? 0.03f : 0.06f);
        const Vec2 from = center + way * (radius * inner), to = center + way * radius;
        sketch.Flat(std::array{from - half, to - half, to + half, from + half}, Joint * light);
    }
    if (intensity <= 0) return;
    // The remainder is taken before the cast to float, so the sine's argument stays below 1600
    // however long the game runs. The result swings between 0.3 and 0.7.
    const float breath = 0.5f + 0.2f * std::sin(static_cast<float>(std::fmod(Clock::Game(), 1000)) * 1.6f);
    const Client::Side side = GetSide(faction);
    const Color rim = Faded(Client::GetMarkColor(side), std::min(breath * intensity, 1.0f));
    sketch.Arc(center, radius - 0.14f, radius, rim);
    if (!Client::IsTheirs(side)) return sketch.Arc(center, radius - 0.34f, radius - 0.28f, rim);
    for (int i = 0; i < 8; ++i) {  // the enemies' plates are pointed
        const float yaw = 45 * static_cast<float>(i);
        // The tip of each triangle points inwards: with a radius of 2.2 it lies 1.6 from the
        // centre, and the two outer corners lie at 2.1, seven degrees to either side.
        sketch.Flat(
            std::array{center + DirectionOf(yaw) * (radius - 0.6f), center + DirectionOf(yaw - 7) * (radius - 0.1f),
                       center + DirectionOf(yaw + 7) * (radius - 0.1f)},
            rim);
    }
}

}  // namespace Game
