/*
 * Turns touches and keys into input events and plays one frame for each. An object is first
 * resolved to a pixel: `Find` takes the middle of its rectangle and accepts it only when a hit
 * test there leads back to that object. Otherwise it throws with a reason, found among the
 * switches on and above the object or in what lies at that pixel. The map of fingers keeps where
 * each was last put, since a release has to name a position too.
 */
#include "engine/ui/TouchDriver.h"

#include "engine/core/App.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Focus.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Seen.h"

namespace Engine {

namespace {

/// Names a switch that is off, on the object or above it; empty when there is none.
std::string FindSwitchedOff(const SceneObject& object) {
    if (!object.IsAlive()) return "it was destroyed";
    // Goes from the object upwards, so of several switches the nearest one is named.
    for (const SceneObject* at = &object; at; at = at->GetParent()) {
        const std::string path = at->GetPath();
        if (!at->IsSelfActive()) return path + " isn't active";
        const auto* canvas = at->Get<Canvas>();
        if (canvas && !canvas->IsEnabled()) return "the canvas " + path + " is disabled";
        if (canvas && !canvas->TakesTouches()) return "the canvas " + path + " takes no touches";
        const auto* group = at->Get<CanvasGroup>();
        // A disabled group has no say, so the walk goes on above it.
        if (!group || !group->IsEnabled()) continue;
        if (!group->BlocksTouches()) return "the group " + path + " lets touches through";
        if (!group->IsInteractable()) return "the group " + path + " isn't interactable";
    }
    return object.IsActive() ? "" : "it stands in no scene";
}

/// Whether a touch there is one of the object, and not of a button inside it.
bool Touches(const Vec2& pixel, const SceneObject& object, std::initializer_list<Hook> hooks) {
    SceneObject* touched = FindTouched(pixel);
    if (!touched || !touched->IsWithin(object)) return false;
    for (const Hook hook : hooks) {
        // The first hook that has a taker decides, and later ones aren't tried. The taker must be
        // the object or stand above it: a label in a button passes, but a panel fails where a
        // button inside it takes the touch.
        if (const Ref<SceneObject> taker = Fingers::FindTaker(*touched, hook)) return object.IsWithin(*taker);
    }
    return false;
}

std::string FindCover(const Vec2& pixel, const SceneObject& object) {
    const Vec2 screen = App::Current().GetScreenSize();
    if (!Rect{0, 0, screen.x, screen.y}.Contains(pixel))
        return fmt::format("it lies outside the screen, at ({}, {})", pixel.x, pixel.y);
    const SceneObject* touched = FindTouched(pixel);
    if (!touched) return "nothing there takes touches";
    // `Touches` has failed before this, so a hit inside the object means that no hook had a taker
    // or that the taker sits further in.
    if (touched->IsWithin(object))
        return "nobody hears of touches on " + touched->GetPath() + ", or somebody inside it does";
    if (object.IsWithin(*touched)) return "it takes no touches itself: " + touched->GetPath() + " does";
    return touched->GetPath() + " covers it";
}

}  // namespace

Vec2 TouchDriver::Target::Find(bool forDrag) const {
    // A plain pixel is taken as it is, without a look at what lies there.
    if (pixel) return *pixel;
    if (!object) throw Untouchable("There is nothing to touch: the reference is empty");
    const auto* component = As<const Component>(object);
    const SceneObject& wanted = component ? component->GetObject() : *As<const SceneObject>(object);
    std::string reason = FindSwitchedOff(wanted);
    const RectTransform* rect = wanted.GetRect();
    if (reason.empty() && !rect) reason = "it has no rectangle";
    if (reason.empty()) {
        const std::initializer_list<Hook> presses{Hook::PointerDown, Hook::PointerUp};
        const std::initializer_list<Hook> drags{Hook::Dragged, Hook::DragBegan, Hook::DragEnded};
        const Vec2 middle = RectToScreen(*rect, rect->GetRect().Center());
        if (Touches(middle, wanted, forDrag ? drags : presses)) return middle;
        reason = FindCover(middle, wanted);
    }
    throw Untouchable(wanted.GetPath() + " can't be touched: " + reason);
}

void TouchDriver::Step(InputEvent event) {
    Input::Post(std::move(event));
    App::Current().RunFrames(1);
}

void TouchDriver::Put(const Vec2& pixel, int finger) {
    fingers[finger] = pixel;
    Step({.kind = InputEvent::Kind::Press, .finger = finger, .position = pixel});
}

void TouchDriver::Move(const Vec2& pixel, int finger) {
    fingers[finger] = pixel;
    Step({.kind = InputEvent::Kind::Move, .finger = finger, .position = pixel});
}

void TouchDriver::Release(int finger) {
    Step({.kind = InputEvent::Kind::Release, .finger = finger, .position = fingers[finger]});
}

void TouchDriver::Tap(const Target& target) {
    Press(target);
    Release();
}

void TouchDriver::Drag(const Target& from, const Vec2& way, int finger) {
    const Vec2 start = from.Find(true);
    Put(start, finger);
    constexpr int Steps = 5;
    // Each move is reckoned from the start, so rounding errors don't add up. With a way of {0,
    // 300} the finger goes to 60, 120, 180, 240 and 300 pixels above it, one frame each.
    for (int i = 1; i <= Steps; ++i) Move(start + way * (static_cast<float>(i) / Steps), finger);
    Release(finger);
}

void TouchDriver::Type(std::string_view text) {
    if (!Focus::Get()) throw Untouchable("Nothing has the focus to type into");
    Step({.kind = InputEvent::Kind::Text, .text = std::string(text)});
}

void TouchDriver::TypeInto(const Target& field, std::string_view text) {
    Tap(field);
    // Read after the tap, whose frames may have moved the focus. Without a focused input field
    // nothing is erased. Otherwise each Backspace takes two frames, down and up, before the text
    // is looked at again.
    const auto* focused = As<const InputField>(Focus::Get());
    while (focused && !focused->GetText().empty()) Press(Key::Backspace);
    Type(text);
}

void TouchDriver::Press(Key key) {
    Step({.kind = InputEvent::Kind::KeyDown, .key = key});
    Step({.kind = InputEvent::Kind::KeyUp, .key = key});
}

}  // namespace Engine
