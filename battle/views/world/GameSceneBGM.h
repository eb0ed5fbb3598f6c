// `GameSceneBGM`: the battle's music. It never stops, but changes with what happens: the player's hero fights, also in
// the jungle, dies and comes back; a whole team is wiped out; a mega ancient arises.
//
// Each situation raises a wish for its music. If that may follow the present music, it starts at once. Other wishes
// wait until the present music has ended; then the most important one starts.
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
    /// Called when a state has ended.
    void EnterMostImportant();

    void OnDamaged(IObject& unit, IObject* source, float damage, DamageType damageType,
                   DamageSourceType damageSourceType, bool isCritical, int timeStamp, int comboIndex);
    void OnPlayerStrikes(IObject& hero, IObject& unit);
    void OnDeath(IDeath& unit, IObject* source, int timeStamp);
    void OnBuyback(int objectId);
    void OnSynchronized();
    void OnGameFinished();

    // Scene values; times are in seconds.
    std::string bgm;
    /// In hundredths of a scene unit: fights that are farther away don't change the music.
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
