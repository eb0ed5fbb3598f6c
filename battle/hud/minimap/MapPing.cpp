// `MapPing`: a ping on the minimap: a sign for its kind, with waves around it.
#include "engine/animation/ParticleEffect.h"
#include "engine/scene/Transform.h"

namespace Game {

using namespace Engine;

class MapPing : public ParticleEffect {
public:
    void Draw(Brush& brush) const override;
    void Fields(FieldList& f) override;

private:
    void DrawWave(Brush& brush, float part) const;

    SpriteRef sign;
};

ENGINE_COMPONENT(MapPing);

void MapPing::Fields(FieldList& f) {
    ParticleEffect::Fields(f);
    f.Optional("sign", sign);
}

void MapPing::Draw(Brush& brush) const {
    if (!IsAlive(false)) return;
    constexpr float Wave = 0.9f, SignSize = 100;
    constexpr int Waves = 2;
    const auto seconds = static_cast<float>(GetTime());
    for (int i = 0; i < Waves; ++i) {
        // The second wave runs half a round behind the first and waits until its own round begins,
        // so it grows from the middle instead of appearing half grown. At 0.45 s the first wave
        // has part 0.5 and radius 95, while the second has just reached round 1 and starts at part
        // 0.
        const float rounds = seconds / Wave + static_cast<float>(i) / Waves;
        if (rounds >= static_cast<float>(i)) DrawWave(brush, rounds - std::floor(rounds));
    }
    if (!sign) return;
    // The sign swings by 15% around its size, between 85 and 115 at a world scale of 1, about
    // every 0.7 s.
    const float size = SignSize * GetTransform().GetWorldScale().x * (1 + 0.15f * std::sin(seconds * 9));
    brush.Sprite(GetTransform().GetPosition(), {size, size}, {}, sign->picture);
}

void MapPing::DrawWave(Brush& brush, float part) const {
    constexpr float Reach = 190, Width = 26;
    constexpr std::uint16_t Corners = 32;
    const float radius = Reach * part;
    std::vector<Vertex> vertices;
    std::vector<std::uint16_t> corners;
    const Color color = Faded(GetStartColor(), 1 - part);
    for (std::uint16_t i = 0; i < Corners; ++i) {
        const Vec2 way = DirectionOf(360.0f * i / Corners);
        // Until the radius passes `Width`, the inner edge stays at 0 and the wave is a full disc.
        // A negative distance would put the inner edge on the opposite side.
        for (const float distance : {radius, std::max(radius - Width, 0.0f)}) {
            const Vec2 place = way * distance;
            vertices.push_back({GetTransform().ToWorld({place.x, place.y, 0}), color});
        }
        // Corner `i` has its outer vertex at 2 * i and its inner one right after. The remainder
        // joins the last corner, 31, to corner 0, which closes the ring.
        const auto here = static_cast<std::uint16_t>(2 * i), next = static_cast<std::uint16_t>(2 * ((i + 1) % Corners));
        for (const int corner : {here + 0, here + 1, next + 0, next + 0, here + 1, next + 1}) {
            corners.push_back(static_cast<std::uint16_t>(corner));
        }
    }
    brush.Triangles(vertices, corners);
}

}  // namespace Game
