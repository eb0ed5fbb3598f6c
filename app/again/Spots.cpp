/*
 * Finds the spots where a tap would really arrive. A visible widget counts when an active
 * component of its object handles the release of a pointer, and when a touch at the widget's
 * middle is taken by that same object. What is covered at its middle, or has it off the screen, is
 * left out.
 */
#include "app/again/Spots.h"

#include "engine/core/App.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Seen.h"
#include "peers/stage/Shown.h"

using namespace Engine;

std::vector<Spot> FindSpots() {
    const Vec2 size = App::Current().GetScreenSize();
    const Rect screen{0, 0, size.x, size.y};
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    std::vector<Spot> spots;
    for (const SeenWidget& widget : widgets) {
        const RectTransform* rect = widget.object->GetRect();
        if (widget.appearance.alpha <= 0 || !rect) continue;
        const bool takesTaps = std::ranges::any_of(widget.object->GetComponents(), [](const Component* component) {
            return component->GetClassInfo().Has(Hook::PointerUp) && component->IsActiveAndEnabled();
        });
        if (!takesTaps) continue;
        const Vec2 pixel = RectToScreen(*rect, rect->GetRect().Center());
        SceneObject* touched = screen.Contains(pixel) ? FindTouched(pixel) : nullptr;
        // The object touched may be another than the widget's own, as long as its taker is the
        // widget's. Where nothing is touched the taker is empty and matches no widget.
        const auto taker = touched ? Fingers::FindTaker(*touched, Hook::PointerUp) : Ref<SceneObject>();
        if (taker.Get() != widget.object) continue;
        spots.push_back({pixel, Peers::WithoutNumbers(widget.object->GetPath())});
    }
    return spots;
}
