/*
 * Plays the player's hands on whatever screen is open, without knowing which it is. `FindSpots`
 * tells what a finger would really reach, while the other methods move lists and menus directly or
 * tap through the stage. After most of these steps the program has to run for a while, which
 * `Wait` does, or the effects would not show yet.
 */
#include "app/again/Hands.h"

#include <regex>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Seen.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/MenuManager.h"
#include "peers/stage/Shown.h"

using namespace Engine;
using Foundation::ExtendedScrollRect, Foundation::MenuManager;

std::vector<Spot> Hands::FindSpots() {
    const Vec2 size = App::Current().GetScreenSize();
    const Rect screen{0, 0, size.x, size.y};
    std::vector<SeenWidget> widgets;
    CollectWidgets(false, widgets);
    std::vector<Spot> spots;
    for (const SeenWidget& widget : widgets) {
        const RectTransform* rect = widget.object->GetRect();
        if (widget.appearance.alpha <= 0 || !rect) continue;
        // Being able to take a tap isn't enough: the component has to be active and enabled as
        // well.
        const bool takesTaps = std::ranges::any_of(widget.object->GetComponents(), [](const Component* component) {
            return component->GetClassInfo().Has(Hook::PointerUp) && component->IsActiveAndEnabled();
        });
        if (!takesTaps) continue;
        const Vec2 pixel = RectToScreen(*rect, rect->GetRect().Center());
        // Tries a touch at the widget's center. If something else lies on top and would take the
        // tap, or the center is off the screen, the widget is no spot.
        SceneObject* touched = screen.Contains(pixel) ? FindTouched(pixel) : nullptr;
        const auto taker = touched ? Fingers::FindTaker(*touched, Hook::PointerUp) : Ref<SceneObject>();
        if (taker.Get() != widget.object) continue;
        spots.push_back({pixel, Peers::WithoutNumbers(widget.object->GetPath())});
    }
    return spots;
}

void Hands::Wait(double seconds) {
    if (seconds <= 0) return;
    // A minute takes 300 frames of 0.2 seconds, where frames of 0.05 would make it 1200.
    App::Current().SetFrameLength(seconds > 3 ? 0.2 : 0.05);
    App::Current().Run(seconds);
}
// A time that has already passed gives a negative wait, which returns at once.
void Hands::WaitUntil(double time) { Wait(time - Clock::Real()); }

void Hands::ScrollOn() {
    // Twice, because what is loaded in the first round makes a list longer, and its end moves
    // away.
    for (int i = 0; i < 2; ++i) {
        for (auto* list : Scenes::FindAll<ScrollRect>()) {
            if (!list->GetContent()) continue;
            if (list->IsVertical()) list->SetVerticalPosition(0);
            if (list->IsHorizontal()) list->SetHorizontalPosition(1);
        }
        Wait(0.5);
        for (auto* list : Scenes::FindAll<ExtendedScrollRect>()) list->LoadMore.Raise();
        Wait(2);
    }
}

void Hands::LookElsewhere() {
    // Goes to the inbox when the settings are already open, so that it is another menu in either
    // case.
    MenuManager::Show(MenuManager::GetCurrentPath().starts_with("settings") ? "inbox" : "settings");
    Wait(1.5);
    MenuManager::Pop();
}

void Hands::PullAndSort(std::size_t which) {
    static const std::regex Name("refresh|sort|reload", std::regex::icase);
    // Two of three values of `which` pull the lists, and the third loads more: 5 leaves 2, so it
    // loads.
    for (auto* list : Scenes::FindAll<ExtendedScrollRect>()) which % 3 == 2 ? list->LoadMore.Raise() : list->Pull();
    std::vector<const SceneObject*> buttons;
    for (const auto* button : Scenes::FindAll<Foundation::Button>()) {
        if (std::regex_search(button->GetObject().GetName(), Name)) buttons.push_back(&button->GetObject());
    }
    // Wraps around, so each `which` fits: with 4 buttons, 5 taps the second. Without buttons there
    // is nothing to divide by, hence the check.
    if (!buttons.empty()) TryToTap(*buttons[which % buttons.size()]);
    Wait(0.3);
}

void Hands::Agree() {
    // The order is that of preference: the first of these that can be tapped is, and the rest are
    // left alone.
    TapAny({"confirmButton", "yesButton", "oriButton", "citrineButton", "buyButton", "useButton", "donateButton",
            "okButton"});
}

void Hands::ClosePopup() {
    // Escape is for popups that have none of these buttons within reach.
    if (!TapAny({"okButton", "closeButton", "skipButton"})) stage.touch.Press(Key::Escape);
}

bool Hands::TapAny(std::initializer_list<const char*> fields) {
    for (const char* field : fields) {
        const auto found = Peers::Player::Find(field);
        // `any_of` stops at the first success, so at most one tap goes through, even if several
        // objects share a field.
        if (std::ranges::any_of(found, [this](const Owner* owner) { return TryToTap(*owner); })) return true;
    }
    return false;
}

bool Hands::TryToTap(const Owner& object) {
    try {
        stage.touch.Tap(object);
        return true;
    } catch (const Untouchable&) {
        // An object that can't be touched is an ordinary answer here, and the caller tries the
        // next one.
        return false;
    }
}
