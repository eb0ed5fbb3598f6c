#include "battle/views/BuffView.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/scene/Transform.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BuffView);

void BuffView::Draw(Brush& brush) const {
    const auto* unit = As<IVisionView>(view.Get());
    if (!view || (unit && !unit->visible)) return;
    constexpr Color Good{0.45f, 0.95f, 0.5f, 1}, Bad{1, 0.85f, 0.3f, 1};
    constexpr int Sparks = 3;
    int shown = 0;
    for (const auto& buff : view->GetBuffList()) {
        const BuffViewFlag place = buff->GetBuffViewFlag();
        if (place == BuffViewFlag::None || HasFlag(buff->GetBuffFlag(), BuffFlag::NoVisualFX)) continue;
        const bool isAbove = place == BuffViewFlag::Overhead;
        const Vec3 center = GetTransform().GetPosition() + Vec3{0, isAbove ? view->GetOverheadBuffHeight() : 0.2f, 0};
        const float radius = isAbove ? 0.45f : 0.9f;
        for (int i = 0; i < Sparks; ++i) {
            const float part = static_cast<float>(i) / Sparks + static_cast<float>(shown) / 7;
            const float angle =
                (static_cast<float>(std::fmod(Clock::Game(), 1.0)) + part) * 2 * std::numbers::pi_v<float>;
            brush.Sprite(center + Vec3{std::cos(angle), 0, std::sin(angle)} * radius, {0.3f, 0.3f},
                         buff->GetBuffDisposition() == BuffDisposition::Negative ? Bad : Good);
        }
        ++shown;
    }
}

}  // namespace Game
