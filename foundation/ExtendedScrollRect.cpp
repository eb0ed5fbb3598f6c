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
    if (!wasDragged || IsDragged()) return;  // another finger was let go
    const Engine::Vec2 enough =
        Engine::App::Current().GetScreenSize() * Engine::Canvas::GetUnitsPerPixel() * PartOfScreen;
    const Engine::Vec2 pull = GetPull();
    const auto tell = [this](float beyondStart, float least) {
        if (beyondStart > least) {
            Reload.Raise();
        } else if (beyondStart < -least) {
            LoadMore.Raise();
        }
    };
    if (IsVertical()) tell(-pull.y, enough.y);
    if (IsHorizontal()) tell(pull.x, enough.x);
}

void ExtendedScrollRect::OnDestroyed() {
    ScrollRect::OnDestroyed();
    Reload.Clear();
    LoadMore.Clear();
}

}  // namespace Foundation
