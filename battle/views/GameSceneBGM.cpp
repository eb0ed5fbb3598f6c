/*
 * Starts the music once and switches its state between calm and battle. Damage dealt or taken by
 * the player's hero moves fightEnd ahead, and OnFrame returns to calm once the clock has passed
 * it.
 */
#include "battle/views/GameSceneBGM.h"

#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/Clock.h"
#include "game/targeting/OwnerFinder.h"

namespace Game {

using Engine::Sound::SetState;

ENGINE_COMPONENT(GameSceneBGM);

void GameSceneBGM::OnStarted() {
    playingId = Engine::Sound::Post(bgm, GetObject());
    SetState("BGM_InGame", "Default");
    GameApplication::Current()->GetGlobalEventSystem().DamageEvent.Add(this, &GameSceneBGM::OnDamaged);
}

void GameSceneBGM::OnDamaged(IObject& unit, IObject* source, float, DamageType, DamageSourceType, bool, int, int) {
    constexpr double Echo = 4;
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    const IObject* attacker = OwnerFinder::Find(source);
    if (!hero || !attacker) return;
    const int id = hero->GetObjectId();
    if (unit.GetObjectId() != id && attacker->GetObjectId() != id) return;
    fightEnd = Engine::Clock::Game() + Echo;
    // The state is set on the first hit of a fight. Later hits just extend it.
    if (!std::exchange(isFighting, true)) SetState("BGM_InGame", "Battle");
}

void GameSceneBGM::OnFrame(float) {
    if (!isFighting || Engine::Clock::Game() < fightEnd) return;
    isFighting = false;
    SetState("BGM_InGame", "Default");
}

}  // namespace Game
