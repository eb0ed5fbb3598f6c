#include "foundation/ExtendedScrollRect.h"

#include "engine/core/App.h"
#include "engine/ui/Canvas.h"

namespace Foundation {

ENGINE_COMPONENT(ExtendedScrollRect);

namespace {
constexpr float PartOfScreen = 0.2f;
}

void ExtendedScrollRect::OnDragEnded(const Engine::PointerEvent& event) {
    const bool wasDragged = IsDragged();
    ScrollRect::OnDragEnded(event);
    if (!wasDragged || IsDragged()) return;  // it was another finger
    const Engine::AppOptions& screen = Engine::App::Current().GetOptions();
    const float unit = Engine::Canvas::GetUnitsPerPixel() * PartOfScreen;
    const Engine::Vec2 pull = GetPull();
    const auto tell = [this](float beyondStart, float enough) {
        if (beyondStart > enough) {
            Reload.Raise();
        } else if (beyondStart < -enough) {
            LoadMore.Raise();
        }
    };
    if (IsVertical()) tell(-pull.y, unit * static_cast<float>(screen.height));
    if (IsHorizontal()) tell(pull.x, unit * static_cast<float>(screen.width));
}

void ExtendedScrollRect::OnDestroyed() {
    ScrollRect::OnDestroyed();
    Reload.Clear();
    LoadMore.Clear();
}

}  // namespace Foundation
