#include "menu/widgets/HomeWidget.h"

namespace Menu {

bool IsHome(const std::string& path) { return path.empty() || path == "happyhourguide"; }

void HomeQuestion::Begin(std::function<Engine::Task<bool>()> ask) {
    constexpr double Pause = 5;  // seconds
    loop.Start(Pause, [this, ask = std::move(ask)] { return Ask(ask); });
}

Engine::Task<> HomeQuestion::Ask(std::function<Engine::Task<bool>()> ask) {
    const Engine::CancelToken token = loop.GetToken();
    if (co_await ask() && !token.IsCanceled()) loop.Stop();
}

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
    canvas->SetTakesTouches(false);
    co_await transitionState->Out();
    Settle();
}

void HomeWidget::Settle() {
    if (transitionState->ShouldActive()) {
        canvas->SetTakesTouches(true);
    } else if (!transitionState->IsLeaving()) {
        canvas->SetEnabled(false);
    }
}

}  // namespace Menu
