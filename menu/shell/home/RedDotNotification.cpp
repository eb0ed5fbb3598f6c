/*
 * Keeps at most one timed and one action-driven refresh running at a time. OnFrame starts the
 * timed one anew as soon as the last is done, so the length of RefreshDataAuto sets the pace.
 */
#include "menu/shell/home/RedDotNotification.h"

#include "engine/core/Wait.h"

namespace Menu::Shell {

namespace {
bool IsRunning(const Engine::Task<>& task) { return task && !task.IsDone(); }
}  // namespace

void RedDotNotification::OnFrame(float) {
    if (!IsRunning(refreshingTask)) refreshingTask = RefreshDataAuto();
}

void RedDotNotification::OnActionTriggered() {
    if (!IsRunning(refreshDataByActionTask)) refreshDataByActionTask = RefreshDataByAction();
}

Engine::Task<> RedDotNotification::RefreshDataAuto() {
    constexpr int Pause = 30'000;
    co_await Engine::RealTime(Pause);
}

}  // namespace Menu::Shell
