/*
 * Fades a part of the home screen in and out, and copes with a call that comes while the other
 * animation still runs.
 */
#include "menu/widgets/HomeWidget.h"

namespace Menu {

bool IsHome(const std::string& path) { return path.empty() || path == "happyhourguide"; }

void HomeWidget::OnCreated() {
    canvas = Get<Engine::Canvas>();
    canvas->SetEnabled(false);
    transitionState = &GetObject().Add<Foundation::TransitionState>();
}

Engine::Task<> HomeWidget::Show() {
    canvas->SetEnabled(true);
    co_await transitionState->In();
    Settle();
}

Engine::Task<> HomeWidget::Hide() {
    // Touches end before the animation does, so a widget on its way out can't be pressed.
    canvas->SetTakesTouches(false);
    co_await transitionState->Out();
    Settle();
}

void HomeWidget::Settle() {
    // Decides by the present state, not by which call got here. If `Show` came during a `Hide`,
    // the older call finds the widget wanted and leaves it enabled. While it is still leaving
    // nothing is done.
    if (transitionState->ShouldActive()) {
        canvas->SetTakesTouches(true);
    } else if (!transitionState->IsLeaving()) {
        canvas->SetEnabled(false);
    }
}

}  // namespace Menu
