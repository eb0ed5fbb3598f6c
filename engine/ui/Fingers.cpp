/*
 * Turns the presses, moves and releases of fingers into pointer calls on components. Press stores
 * the touched object and its parents as grasped, and the takers of both tap and drag come from
 * that chain, wherever the finger goes later. Move chooses the taker of a drag once the finger has
 * gone far enough, and Release ends tap and drag and forgets the finger. Follow compares the
 * objects under a finger before and now to report what it entered and left. Handlers may destroy
 * objects, so these are held by Ref and tested before a call.
 */
#include "engine/ui/Fingers.h"

#include "engine/core/Clock.h"
#include "engine/core/Loop.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Focus.h"
#include "engine/ui/Seen.h"

namespace Engine {

namespace {

using Call = void (Component::*)(const PointerEvent&);

bool Hears(const Component& component, Hook hook) {
    return component.GetClassInfo().Has(hook) && component.IsActiveAndEnabled() && component.IsAlive();
}

void Tell(const Ref<SceneObject>& object, Hook hook, Call call, const PointerEvent& event) {
    if (!object) return;
    const std::vector<Component*> components = object->GetComponents();  // handlers may add some
    for (Component* component : components) {
        if (Hears(*component, hook)) {
            Loop::Call(component->GetClassInfo().name, [&] { (component->*call)(event); });
        }
    }
}

bool Takes(const SceneObject& object, Hook hook) {
    return std::ranges::any_of(object.GetComponents(), [hook](const Component* c) { return Hears(*c, hook); });
}

/// The touched object and all above it, without those in a group that isn't interactable.
std::vector<Ref<SceneObject>> Upwards(SceneObject* touched) {
    std::vector<Ref<SceneObject>> objects;
    for (SceneObject* at = touched; at; at = at->GetParent()) {
        objects.emplace_back(at);
        const auto* group = at->Get<CanvasGroup>();
        // Clearing drops the group's object and all below it, while the walk goes on: for a button
        // in such a group on a panel, the panel and its parents remain.
        if (group && group->IsEnabled() && !group->IsInteractable()) objects.clear();
    }
    return objects;
}

Ref<SceneObject> FirstTaking(const std::vector<Ref<SceneObject>>& objects, Hook hook) {
    for (const auto& object : objects) {
        if (object && Takes(*object, hook)) return object;
    }
    return nullptr;
}

bool WantsDrag(const SceneObject& object, const Vec2& way) {
    for (const Component* component : object.GetComponents()) {
        const auto* dragged = As<const IDragged>(component);
        // One enabled component that refuses the direction is enough; an object without any
        // IDragged accepts every direction.
        if (dragged && component->IsEnabled() && !dragged->WantsDrag(way)) return false;
    }
    return true;
}

bool IsGliding(const Ref<SceneObject>& object) {
    const auto* dragged = object->Get<IDragged>();
    return dragged && dragged->IsGliding();
}

Ref<SceneObject> FindDragged(const std::vector<Ref<SceneObject>>& objects, const Vec2& way) {
    // The hook counts before nearness: an object that takes Dragged wins over a nearer one that
    // takes only DragBegan. Within a hook, the nearest object that wants the direction wins, else
    // the nearest that takes the hook. So a vertical drag on a sideways list inside a vertical one
    // moves the outer list.
    for (const Hook hook : {Hook::Dragged, Hook::DragBegan, Hook::DragEnded}) {
        Ref<SceneObject> nearest;
        for (const auto& object : objects) {
            if (!object || !Takes(*object, hook)) continue;
            if (WantsDrag(*object, way)) return object;
            if (!nearest) nearest = object;
        }
        if (nearest) return nearest;
    }
    return nullptr;
}

bool Holds(const std::vector<Ref<SceneObject>>& objects, const Ref<SceneObject>& wanted) {
    return std::ranges::find(objects, wanted) != objects.end();
}

}  // namespace

Ref<SceneObject> Fingers::FindTaker(SceneObject& touched, Hook hook) { return FirstTaking(Upwards(&touched), hook); }

Fingers::Finger* Fingers::Find(int id) {
    const auto found = std::ranges::find_if(fingers, [id](const auto& finger) { return finger->event.finger == id; });
    return found == fingers.end() ? nullptr : found->get();
}

void Fingers::Follow(Finger& finger, SceneObject* touched) {
    const Objects before = std::exchange(finger.under, Upwards(touched));
    // A copy, since a handler may lead to another Follow that replaces finger.under during the
    // loops.
    const Objects now = finger.under;
    for (const auto& object : before) {
        if (!Holds(now, object)) Tell(object, Hook::PointerExited, &Component::OnPointerExited, finger.event);
    }
    for (const auto& object : now) {
        if (!Holds(before, object)) Tell(object, Hook::PointerEntered, &Component::OnPointerEntered, finger.event);
    }
}

bool Fingers::IsMeantFor(const Ref<SceneObject>& object, const Vec2& position) const {
    constexpr double Quick = 0.4;  // seconds: nobody has seen by then what came
    constexpr float Near = 2 * DragThreshold;
    // A quick second tap near the first counts only for the same object. If the first tap opened a
    // popup under the finger, the second doesn't press a button on it.
    const bool isSecondTap = lastTap.time > 0 && Clock::Real() - lastTap.time < Quick &&
                             Length(position - lastTap.position) * Canvas::GetUnitsPerPixel() < Near;
    return !isSecondTap || object == lastTap.object;
}

void Fingers::Press(int id, const Vec2& position) {
    // A press without a release in between ends the earlier one, so that an id belongs to one
    // finger at a time.
    if (Find(id)) Release(id, position);
    // Each finger has its own allocation, so this reference stays valid when a handler adds
    // fingers and the vector grows.
    Finger& finger = *fingers.emplace_back(std::make_unique<Finger>());
    finger.event = {.finger = id, .position = position, .pressPosition = position, .delta = {}};
    const Ref<SceneObject> touched = FindTouched(position);
    finger.grasped = Upwards(touched.Get());
    const auto* focused = As<Component>(Focus::Get());
    if (focused && !Holds(finger.grasped, &focused->GetObject())) {
        Loop::Call("the end of typing", [] { Focus::Set(nullptr); });
    }
    // Asked before the pointer handlers run, since one of them may stop the list.
    const bool stopsList = std::ranges::any_of(finger.grasped, IsGliding);
    Follow(finger, touched.Get());
    finger.pressed = FirstTaking(finger.grasped, Hook::PointerDown);
    if (!finger.pressed) finger.pressed = FirstTaking(finger.grasped, Hook::PointerUp);
    // Only the tap is dropped; grasped stays, so the same finger can still drag.
    if (stopsList || !IsMeantFor(finger.pressed, position)) finger.pressed = nullptr;
    Tell(finger.pressed, Hook::PointerDown, &Component::OnPointerDown, finger.event);
}

void Fingers::Move(int id, const Vec2& position) {
    Finger* finger = Find(id);
    if (!finger || finger->event.position == position) return;
    PointerEvent& event = finger->event;
    event.delta = position - event.position;
    event.position = position;
    Follow(*finger, FindTouched(position));
    const Vec2 way = position - event.pressPosition;
    // The way is measured from the press, in canvas units: on a screen of 3840 × 2160, two pixels
    // make one. While nobody takes the drag, each further move searches again.
    if (!event.dragging && Length(way) * Canvas::GetUnitsPerPixel() >= DragThreshold) {
        finger->dragged = FindDragged(finger->grasped, way);
        // Where nobody takes drags, a finger that strays a little still taps.
        event.dragging = static_cast<bool>(finger->dragged);
        Tell(finger->dragged, Hook::DragBegan, &Component::OnDragBegan, event);
    }
    if (event.dragging) Tell(finger->dragged, Hook::Dragged, &Component::OnDragged, event);
}

void Fingers::Release(int id, const Vec2& position) {
    // Brings the last position to the handlers before the finger goes up.
    Move(id, position);
    // Looked up only after Move, whose handlers may have removed the finger.
    Finger* finger = Find(id);
    if (!finger) return;
    finger->event.delta = {};
    if (finger->pressed && !finger->event.dragging) {
        // Noted before the handler runs, so that the tap is known even if the handler changes the
        // screen.
        lastTap = {finger->pressed, finger->event.pressPosition, Clock::Real()};
    }
    // Sent after a drag as well; handlers tell a tap by event.dragging and event.cancelled.
    Tell(finger->pressed, Hook::PointerUp, &Component::OnPointerUp, finger->event);
    if (finger->event.dragging) Tell(finger->dragged, Hook::DragEnded, &Component::OnDragEnded, finger->event);
    Follow(*finger, nullptr);
    std::erase_if(fingers, [finger](const auto& each) { return each.get() == finger; });
}

void Fingers::Refresh() {
    // Objects may come, go or move under a finger that rests, and Move does nothing without a new
    // position.
    for (const auto& finger : fingers) Follow(*finger, FindTouched(finger->event.position));
}

void Fingers::Cancel() {
    while (!fingers.empty()) {
        // Set before Release, so that the handlers called there see it and don't act as for a tap.
        fingers.back()->event.cancelled = true;
        Follow(*fingers.back(), nullptr);
        // With the finger's own position, Move returns at once and nothing is entered again.
        // Release removes the finger, which brings the loop to its end.
        Release(fingers.back()->event.finger, fingers.back()->event.position);
    }
}

}  // namespace Engine
