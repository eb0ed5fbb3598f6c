// `MinimapPingControl`: lets the player ping a place for the team by a tap on the enlarged minimap. The kind of ping
// depends on what is there: attack this tower, defend our ancient, or gather. It also shows the pings of others, and
// when a tower of the player's side is attacked.
//
// The places of pings are those of the map's icons (see MinimapIcon.h), which are the same for the whole team.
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
    /// The object id of the player's hero, the place, and the kind of ping.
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
