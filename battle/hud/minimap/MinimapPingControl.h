// `MinimapPingControl`: a tap on the enlarged minimap calls the team there. What lies under it says what for: to attack
// this tower, to defend our ancient, to gather. It also shows the calls of the others, and that a tower of ours is
// attacked.
//
// Places of calls are those of the map's icons (see MinimapIcon.h), which are the same for the whole team.
#pragma once

#include "engine/animation/ParticleEffect.h"
#include "engine/ui/Pointer.h"
#include "game/PingState.h"

namespace Game {

class IObject;
class KsatriyaView;
class Minimap;

class MinimapPingControl : public Engine::Component {
public:
    /// The player's hero, the place, and what about it.
    Engine::Event<int, Engine::Vec2, PingState> MapPinged;

    void OnCreated() override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    struct PingRow;
    static const PingRow pings[];

    PingState CheckPingOnBuilding(Engine::Vec2 position) const;
    void ShowPing(int objectId, Engine::Vec2 place, PingState state);
    void OnDamaged(const IObject& unit);

    // Scene values
    Engine::Ref<Minimap> minimap;
    Engine::Ref<Engine::ParticleEffect> onPingAttackVFX, onPingAlertVFX, onPingDangerVFX;

    Engine::Ref<KsatriyaView> playerKsatriya;
    int towerUnderAttackResetTime = 0;  // in milliseconds of the battle
};

}  // namespace Game
