// `GameSceneBGM`: the battle's music. It never stops; what happens to the player's hero changes what it sounds like: it
// fights, in the jungle too, it dies and comes back, a whole team is wiped out, a mega ancient arises.
//
// Each situation raises a wish. One that may follow what is heard now begins at once; others wait until that has ended,
// and then the most important one comes.
#pragma once

#include <array>
#include <string>

#include "engine/audio/Sound.h"
#include "engine/core/Enum.h"
#include "engine/scene/Component.h"
#include "game/Capabilities.h"

namespace Engine {
class Scene;
}

namespace Game {

class KsatriyaView;

ENGINE_ENUM(BGMStateEnum, std::uint8_t, neutral, megaAncient, playerDeath, playerRespawn, wiped_all_win,
            wiped_all_death, battle, jungle, raksasa, yaksa, raksatriya, result);

class GameSceneBGM : public Engine::Component {
public:
    BGMStateEnum GetState() const { return currBgmState; }

    void OnCreated() override;
    void OnStarted() override;
    void OnFrame(float dt) override;
    void OnDestroyed() override { Engine::Sound::Stop(bgmAudioEvent); }
    void Fields(Engine::FieldList& f) override;

private:
    using enum BGMStateEnum;

    struct Wish {
        bool isRaised = false;
        /// Battle time in milliseconds.
        int end = 0;
    };
    Wish& WishOf(BGMStateEnum state) { return wishes[std::size_t(state)]; }

    void Begin(const std::string& quiet);
    void OnBattleReady();

    void Raise(BGMStateEnum state);
    void Lower(BGMStateEnum state);
    /// Lets a state go on for so many seconds from now.
    void Prolong(BGMStateEnum state, float seconds);
    void Enter(BGMStateEnum state);
    /// What it was has ended.
    void EnterMostImportant();

    void OnDamaged(IObject& unit, IObject* source, float damage, DamageType damageType,
                   DamageSourceType damageSourceType, bool isCritical, int timeStamp, int comboIndex);
    void OnPlayerStrikes(IObject& hero, IObject& unit);
    void OnDeath(IDeath& unit, IObject* source, int timeStamp);
    void OnBuyback(int objectId);
    void OnSynchronized();
    void OnGameFinished();

    // Scene values, in seconds but for the distance
    std::string bgm;
    /// In hundredths of a unit: farther fights are nothing to the player.
    float distanceThresholdToPlayBGM = 800;
    float timeToStartRespawnBGM = 2, timeToStartMegaAncientBGM = 1440;
    float endRespawnDuration = 5, endJungleDuration = 6, endRaksasaBGMDuration = 8, endWipedAllDuration = 7,
          endBattleBGMDuration = 4;

    Engine::PlayingId bgmAudioEvent = 0;
    bool gameActive = false;
    BGMStateEnum currBgmState = neutral;
    std::array<Wish, std::size_t(result)> wishes{};
    bool hasMegaAncientTimeCome = false, isMegaAncientDying = false, isRaksasaDying = false;
};

}  // namespace Game
