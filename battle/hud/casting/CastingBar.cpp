/*
 * Runs one timer for a bar that fills: Begin starts it for the own hero, OnFrame passes the share
 * of time gone to Show, and Stop or the reaching of GetLastPart hides the canvas. A wholeTime of 0
 * means idle.
 */
#include "battle/hud/casting/CastingBar.h"

#include "battle/ClientGameManager.h"

namespace Game {

void CastingBar::OnCreated() { Get<Engine::Canvas>()->SetEnabled(false); }

void CastingBar::Begin(int casterObjectId, float seconds) {
    // Written as a negation so that NaN is turned away too.
    if (!ClientGameManager::IsPlayersHero(casterObjectId) || !(seconds > 0)) return;
    progress = 0;
    wholeTime = seconds;
    Show(0);
    Get<Engine::Canvas>()->SetEnabled(true);
}

void CastingBar::Stop(int casterObjectId) {
    if (!ClientGameManager::IsPlayersHero(casterObjectId)) return;
    wholeTime = 0;
    Get<Engine::Canvas>()->SetEnabled(false);
}

void CastingBar::OnFrame(float dt) {
    if (wholeTime == 0) return;
    progress += dt;
    Show(progress / wholeTime);
    // With 2 s and a last part of 2, the bar hides after 4 s.
    if (progress < GetLastPart() * wholeTime) return;
    wholeTime = 0;
    Get<Engine::Canvas>()->SetEnabled(false);
}

}  // namespace Game
