/*
 * Measures how far the list is pulled past either end when a drag finishes, and asks for a reload
 * or for more rows. It also keeps a message over the empty list after a failed load, checked again
 * each frame while the failure stands.
 */
#include "foundation/ExtendedScrollRect.h"

#include "engine/core/App.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"

namespace Foundation {

ENGINE_COMPONENT(ExtendedScrollRect);

namespace {
constexpr float PartOfScreen = 0.2f;
}

void ExtendedScrollRect::OnLateFrame() {
    ScrollRect::OnLateFrame();
    if (hasFailed) ShowFailure();  // rows may have come by another way
}

void ExtendedScrollRect::ShowFailure() {
    const auto* rows = GetContent();
    // Rows count only while active; hidden ones don't keep the message away.
    const bool isShown =
        hasFailed && rows && std::ranges::none_of(rows->GetObject().GetChildren(), &Engine::SceneObject::IsSelfActive);
    if (isShown && !failure) {
        Engine::SceneObject& object = Engine::SceneObject::Create("Failure", &GetViewport()->GetObject());
        object.GetRect()->Stretch();
        failure = &object.Add<Engine::Text>();
        failure->SetFontSize(32);
        failure->SetColor(Engine::Palette::Dim);
        failure->SetAlignment(Engine::Alignment::MiddleCenter);
        failure->SetTakesTouches(false);  // the list below is pulled
        if (Engine::giveWords) Engine::giveWords(*failure, "list_failed");
    }
    if (failure) failure->GetObject().SetActive(isShown);
}

void ExtendedScrollRect::OnDragEnded(const Engine::PointerEvent& event) {
    // Read before the base handles the event, which may end the drag.
    const bool wasDragged = IsDragged();
    ScrollRect::OnDragEnded(event);
    if (!wasDragged || IsDragged()) return;  // another finger was let go
    // A fifth of the screen, in canvas units: at 1080 pixels of height and 0.5 units per pixel,
    // 108.
    const Engine::Vec2 enough =
        Engine::App::Current().GetScreenSize() * Engine::Canvas::GetUnitsPerPixel() * PartOfScreen;
    const Engine::Vec2 pull = GetPull();
    const auto tell = [this](float beyondStart, float least) {
        if (beyondStart > least) {
            Pull();
        } else if (beyondStart < -least) {
            LoadMore.Raise();
        }
    };
    // The vertical pull is negated so that a positive value means beyond the start on both axes.
    if (IsVertical()) tell(-pull.y, enough.y);
    if (IsHorizontal()) tell(pull.x, enough.x);
}

void ExtendedScrollRect::Pull() {
    if (isComing) return;
    SetFailed(false);
    Reload.Raise();
}

void ExtendedScrollRect::OnDestroyed() {
    ScrollRect::OnDestroyed();
    Reload.Clear();
    LoadMore.Clear();
}

}  // namespace Foundation
