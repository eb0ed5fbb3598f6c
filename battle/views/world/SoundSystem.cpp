/*
 * Remembers the view of the player's hero and plays a sound on it when that hero receives a rune's
 * buff.
 */
#include "battle/views/world/SoundSystem.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/audio/Sound.h"

namespace Game {

void SoundSystem::Initialize(ClientGameManager& gameManager) {
    gameManager.PlayerKsatriyaChanged.Add(this, &SoundSystem::OnPlayerKsatriyaChanged);
    gameManager.GetGlobalEventSystem().ApplyBuffEvent.Add(this, &SoundSystem::OnBuffApplied);
}

void SoundSystem::OnPlayerKsatriyaChanged(KsatriyaView* view) { playerKsatriyaView = view; }

void SoundSystem::OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int) {
    constexpr int FirstRune = 1'100'000, BehindRunes = 1'200'000;
    const int id = int(buff->buffId);
    // Without a hero, or for buffs on other units, there is nothing to play.
    if (!playerKsatriyaView || unit.GetObjectId() != playerKsatriyaView->GetObjectId()) return;
    // Runes are told by their id alone: 1,199,999 still counts, 1,200,000 doesn't.
    if (id >= FirstRune && id < BehindRunes) {
        Engine::Sound::Post("Play_Rune_Picked_Up", playerKsatriyaView->GetObject());
    }
}

}  // namespace Game
