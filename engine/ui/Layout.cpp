#include "engine/ui/Layout.h"

#include "engine/core/App.h"
#include "engine/core/Hook.h"
#include "engine/core/Loop.h"

namespace Engine {

namespace {

template <class F>
void ForEachPart(const SceneObject& object, F&& visit) {
    for (Component* component : object.GetComponents()) {
        if (!component->IsEnabled() || !component->IsAlive()) continue;
        auto* part = As<ILayoutPart>(component);
        if (!part) continue;
        try {
            visit(*part);
        } catch (...) {  // the others are laid out all the same
            Loop::LogError(component->GetClassInfo().name);
        }
    }
}

RectTransform* Above(const RectTransform& rect) {
    const SceneObject* parent = rect.GetObject().GetParent();
    return parent ? parent->GetRect() : nullptr;
}

bool HoldsChildren(const RectTransform& rect) {
    bool holds = false;
    ForEachPart(rect.GetObject(), [&holds](const ILayoutPart& part) { holds |= part.HoldsChildren(); });
    return holds;
}

/// Marks a rectangle for layout, and the groups around it, as long as each stands directly in the next.
void MarkDue(RectTransform* rect) {
    while (rect && !rect->laidOut.isDue) {
        rect->laidOut.isDue = true;
        RectTransform* above = Above(*rect);
        rect = above && HoldsChildren(*above) ? above : nullptr;
    }
}

RectTransform& TopmostDue(RectTransform& rect) {
    RectTransform* top = &rect;
    for (RectTransform* at = &rect; at; at = Above(*at)) {
        if (at->laidOut.isDue) top = at;
    }
    return *top;
}

/// Lays out a rectangle, and what is due below it, along one axis.
void LayOut(RectTransform& rect, int axis) {
    // A new object has no widths yet when only the height changed of the rectangle that it stands in.
    if (axis == 1 && !rect.laidOut.hasWidths) LayOut(rect, 0);
    const SceneObject& object = rect.GetObject();
    ForEachPart(object, [axis](ILayoutPart& part) { part.SizeSelf(axis); });
    ForEachPart(object, [axis](ILayoutPart& part) { part.PlaceChildren(axis); });
    for (const SceneObject* child : object.GetChildren()) {
        RectTransform* below = child->GetRect();
        if (!below) continue;
        if (Along(below->GetSize(), axis) != Along(below->laidOut.size, axis)) below->laidOut.isDue = true;
        if (below->laidOut.isDue) LayOut(*below, axis);
    }
    const Vec2 size = rect.GetSize();
    if (axis == 0) {
        rect.laidOut.size.x = size.x;
        rect.laidOut.hasWidths = true;
    } else {
        rect.laidOut.size.y = size.y;
        rect.laidOut.isDue = rect.laidOut.hasWidths = false;
    }
}

/// Lays out all that is waiting, and what is unsettled by that.
void Settle(std::vector<RectTransform*>& waiting) {
    for (std::size_t done = 0; done < waiting.size();) {
        const std::size_t end = waiting.size();  // layout may unsettle others
        for (std::size_t i = done; i < end; ++i) MarkDue(waiting[i]);
        for (; done < end; ++done) {
            while (waiting[done] && waiting[done]->laidOut.isDue) {
                RectTransform& top = TopmostDue(*waiting[done]);
                LayOut(top, 0);
                LayOut(top, 1);
            }
        }
    }
}

void SettleFrame() { RectTransform::Settle(); }
ENGINE_PHASE(Phase::Layout, SettleFrame);

const SetHook settling(RectTransform::settle, Settle);

}  // namespace

float PreferredLength(const SceneObject& object, int axis) {
    float preferred = 0;
    ForEachPart(object, [&](const ILayoutPart& part) { preferred = std::max(preferred, part.GetPreferred(axis)); });
    return preferred;
}

}  // namespace Engine
