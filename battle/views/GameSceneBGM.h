// `GameSceneBGM`: the battle's music. It grows fierce while the player's own hero fights.
#pragma once

#include <string>

#include "engine/audio/Sound.h"
#include "engine/scene/Component.h"
#include "game/Capabilities.h"

namespace Game {

class GameSceneBGM : public Engine::Component {
public:
    void OnStarted() override;
    void OnFrame(float dt) override;
    void OnDestroyed() override { Engine::Sound::Stop(playingId); }
    void Fields(Engine::FieldList& f) override { f("bgm", bgm); }

private:
    void OnDamaged(IObject& unit, IObject* source, float damage, DamageType damageType,
                   DamageSourceType damageSourceType, bool isCritical, int timeStamp, int comboIndex);

    std::string bgm;
    Engine::PlayingId playingId = 0;
    bool isFighting = false;
    double fightEnd = 0;
};

}  // namespace Game
