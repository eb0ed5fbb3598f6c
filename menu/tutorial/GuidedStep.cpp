/*
 * Leads the player through a row of moments, each with a line from the mascot, a button and
 * perhaps a panel or a menu widget to light up. States count from 1, so state n uses entry n - 1
 * of moments, panels and buttons. Enter starts a moment, and OnFrame keeps the button in place
 * from then on. Hiding or disabling the button starts a wait in pressedAt, which brings up the
 * loading sign and at last ends the step; Enter stops it.
 */
#include "menu/tutorial/GuidedStep.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Clock.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "engine/ui/Unseen.h"
#include "foundation/CanvasOrder.h"

namespace Menu::Tutorial {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

namespace {

// CompletePlainly creates the button's words under this name, and PlaceButton looks them up by it.
constexpr const char* LabelName = "label";

/// The visible widget with that field name in the open menus. `apart`: an object to ignore.
const RectTransform* FindSeen(std::string_view name, const SceneObject& apart) {
    const RectTransform* found = nullptr;
    int highest = 0;
    for (const Canvas* canvas : Canvas::GetShown()) {
        const SceneObject& ground = canvas->GetObject();
        // Inner canvases are searched as part of their outermost one.
        if (!canvas->IsOutermost() || &ground == &apart) continue;
        const auto search = [&](auto& self, const SceneObject& at) -> const SceneObject* {
            // Returning here leaves out everything below too, so nothing inside a hidden parent is
            // found.
            if (!at.IsSelfActive() || at.Get<Unseen>()) return nullptr;
            if (const auto* part = at.Get<Canvas>(); part && !part->IsEnabled()) return nullptr;
            if (at.GetName() == name) return &at;
            for (const SceneObject* child : at.GetChildren()) {
                if (const SceneObject* below = self(self, *child)) return below;
            }
            return nullptr;
        };
        const SceneObject* object = search(search, ground);
        // The highest canvas wins, and among equals the later one: orders 10, 30, 20 give the
        // second.
        if (!object || !object->GetRect() || (found && canvas->GetSortingOrder() < highest)) continue;
        found = object->GetRect();
        highest = canvas->GetSortingOrder();
    }
    return found;
}

}  // namespace

// ---- The template ----

void GuidedStep::Fields(FieldList& f) {
    TutorialStep::Fields(f);
    // Sized before the loop, which hands out references to the elements; growing the vectors later
    // would move them.
    panels.resize(moments.size());
    buttons.resize(moments.size());
    for (std::size_t i = 0; i < moments.size(); ++i) {
        if (moments[i].panel) f(moments[i].panel, panels[i]);
        f(moments[i].button, buttons[i]);
    }
    f("inverseMask", inverseMask)("loading", loading);
}

void GuidedStep::CompletePlainly() {
    inverseMask->GetObject().GetRect()->Stretch();
    inverseMask->GetObject().SetFirstSibling();
    for (std::size_t i = 0; i < moments.size(); ++i) {
        SceneObject& button = buttons[i]->GetObject();
        if (panels[i]) {
            panels[i]->GetRect()->Stretch();
            // Inside its panel, the button is shown and hidden together with it.
            button.SetParent(panels[i].Get(), false);
        }
        // With anchors and pivot in the lower left corner, PlaceButton can set the button's
        // position and size straight from an area.
        button.GetRect()->SetAnchors({0, 0}, {0, 0});
        button.GetRect()->SetPivot({0, 0});
        button.GetRect()->SetSizeDelta({0, 0});
        button.Get<Image>()->SetSprite(FindLook("main"));
        SceneObject& words = SceneObject::Create(LabelName, &button);
        words.GetRect()->Stretch();
        words.GetRect()->SetOffsets({20, 6}, {-20, 0});
        auto& text = words.Add<Text>();
        text.SetFontSize(38);
        text.SetSmallestSize(27);
        text.SetBold(true);
        text.SetColor(Palette::OnAccent);
        text.SetAlignment(Alignment::MiddleCenter);
        text.SetTakesTouches(false);
        if (giveWords) giveWords(text, moments[i].label ? moments[i].label : "tutorial_next");
    }
}

// ---- Its moments ----

void GuidedStep::OnCreated() {
    TutorialStep::OnCreated();
    for (std::size_t i = 0; i < buttons.size(); ++i) {
        const int state = static_cast<int>(i) + 1;
        buttons[i]->ButtonUp.Add(this, [this, state] {
            // Only the button of the current moment counts.
            if (state == currentState) OnPressed(state);
        });
        // Some buttons are above the mascot's bubble, so they need a canvas of their own.
        auto& ground = buttons[i]->GetObject().Add<Canvas>();
        ground.SetOverridesSorting(true);
        ground.SetSortingOrder(Foundation::CanvasOrder::Tutorial + 2);
        buttons[i]->GetObject().SetActive(false);
        if (panels[i]) panels[i]->SetActive(false);
    }
    inverseMask->GetObject().SetActive(false);  // the player can use the menus until the first moment begins
}

// With `other`, the line and the mascot's corner come from there, while button and panel still
// belong to the state. Only the pointer is kept, so `other` must outlive the moment.
void GuidedStep::Enter(int state, const Moment* other) {
    currentState = state;
    now = other ? other : &moments[static_cast<std::size_t>(state) - 1];
    enteredAt = Clock::Real();
    pressedAt.reset();
    // Otherwise the widget of the last moment would stay lit while it is active.
    lit = nullptr;
    inverseMask->GetObject().SetActive(true);
    mascot->Show(now->corner);
    mascot->Talk(GetLocalizedValue(now->line));
    for (std::size_t i = 0; i < buttons.size(); ++i) {
        const bool isNow = static_cast<int>(i) + 1 == state;
        if (panels[i]) panels[i]->SetActive(isNow);
        buttons[i]->GetObject().SetActive(isNow);
    }
    if (!now->widget) inverseMask->ShowAll();
    PlaceButton();
}

// The step now waits for something, and OnFrame measures how long.
void GuidedStep::HideButton() {
    buttons[static_cast<std::size_t>(currentState) - 1]->Hide();
    pressedAt = Clock::Real();
}

// Like HideButton, but the button stays in sight; switching it on again ends the wait.
void GuidedStep::SetButtonInput(bool on) {
    const auto& button = buttons[static_cast<std::size_t>(currentState) - 1];
    if (on) {
        button->EnableInput();
        pressedAt.reset();
    } else {
        button->DisableInput();
        pressedAt = Clock::Real();
    }
}

void GuidedStep::StandBack() {
    HideButton();
    mascot->Hide();
    // Has to follow HideButton, which has just started the wait. Standing back may take any time,
    // without loading sign or time limit.
    pressedAt.reset();
}

void GuidedStep::StepAside() {
    StandBack();
    // This also makes IsLeading false, until Enter shows the mask again.
    inverseMask->GetObject().SetActive(false);
}

// Runs the handlers of a menu's button as if it had been tapped. Does nothing if no such widget is
// visible or it isn't a button.
void GuidedStep::PressInMenu(const char* button) const {
    const RectTransform* found = FindSeen(button, GetObject());
    if (auto* pressed = found ? found->GetObject().Get<Foundation::Button>() : nullptr) pressed->ButtonUp.Raise();
}

/// Before its first moment, and when it has stepped aside, nobody sees it.
bool GuidedStep::IsLeading() const { return TutorialStep::IsLeading() && inverseMask->GetObject().IsActive(); }

bool GuidedStep::IsLit() const { return lit && lit->GetObject().IsActive(); }

const RectTransform* GuidedStep::FindWidget(int state) const {
    const char* widget = moments[static_cast<std::size_t>(state) - 1].widget;
    return widget && *widget ? FindSeen(widget, GetObject()) : nullptr;
}

void GuidedStep::OnFrame(float dt) {
    constexpr double Bearable = 0.5, LongestWait = 20;
    TutorialStep::OnFrame(dt);
    // Time spent covered doesn't count: the wait starts over until the step is uncovered.
    if (pressedAt && IsCovered()) pressedAt = Clock::Real();
    const double waiting = pressedAt ? Clock::Real() - *pressedAt : 0;
    if (waiting > LongestWait) return Finish(0);
    loading->GetObject().SetActive(waiting > Bearable);
    // Before the first Enter there is no moment and no state to find a button by.
    if (now && IsAlive()) PlaceButton();
}

void GuidedStep::PlaceButton() {
    constexpr Vec2 Size{260, 96};
    constexpr float Gap = 24;       // between the button and the bubble's lower edge
    constexpr double Patience = 2;  // after this time the button appears even if its widget is missing
    if (now->widget) {
        // A widget that is missing or has become inactive is looked for again at every frame, one
        // that is lit isn't. An empty name stands for no widget at all.
        if (*now->widget && !IsLit()) lit = FindWidget(currentState);
        inverseMask->Show(lit.Get());
    }
    const auto& button = buttons[static_cast<std::size_t>(currentState) - 1];
    RectTransform& rect = *button->GetObject().GetRect();
    // Without a label of its own, the button lies unseen over the lit widget and takes the tap in
    // its place.
    const bool liesOnWidget = !now->label && IsLit();
    const bool isLate = Clock::Real() - enteredAt > Patience;
    if (liesOnWidget) {
        const Rect area = inverseMask->GetGoal();
        rect.SetSizeDelta(area.Size());
        rect.SetAnchoredPosition(area.Min());
    } else {
        const Rect bubble = inverseMask->AreaOf(mascot->GetBubble());
        // A button without a label has no size while its widget is missing, but after two seconds
        // it appears under the bubble, so the player can still go on.
        rect.SetSizeDelta(now->label || isLate ? Size : Vec2{0, 0});
        // Centered below the bubble: with its middle at 600 and its lower edge at 400, the
        // button's corner is at 470, 304.
        rect.SetAnchoredPosition({bubble.Center().x - Size.x / 2, bubble.y - Size.y});
    }
    // The bubble keeps 96 + 24 = 120 free for a button below it, and nothing if there is none.
    mascot->SetRoomBelow(liesOnWidget || rect.GetSizeDelta().y == 0 ? 0 : Size.y + Gap);
    button->GetInputArea()->SetAlpha(liesOnWidget ? 0 : 1);
    if (auto* label = button->GetObject().Find(LabelName)) label->SetActive(!liesOnWidget);
}

}  // namespace Menu::Tutorial
