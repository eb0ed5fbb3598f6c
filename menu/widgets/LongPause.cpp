/*
 * Measures how long the app was paused and, after five minutes or more, tells the player and opens
 * the login scene.
 */
#include "menu/widgets/LongPause.h"

#include "client/texts/LocalizedData.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/OpenScene.h"

namespace Menu {

using Engine::DateTime;
using Engine::TimeSpan;

namespace {

Engine::Task<> ReturnToLogin() {
    // Only a press of the button, which gives 1, leads to the login.
    if (co_await ShowErrorPopup(Client::LocalizedData::GetLocalizedValue("mainmenu_inactive")) != 1) co_return;
    co_await OpenScene("scene/login");
}

}  // namespace

void LongPause::OnPaused(bool paused) {
    constexpr TimeSpan Longest(5 * TimeSpan::TicksPerMinute);
    if (paused) {
        startPauseTime = DateTime::UtcNow();
    } else if (isPausing && DateTime::UtcNow() - startPauseTime >= Longest) {
        Forget(ReturnToLogin());
    }
    isPausing = paused;
}

}  // namespace Menu
