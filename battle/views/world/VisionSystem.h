// `VisionSystem`: the side from which the battle is drawn, and whose sight decides what is shown.
//
//     if (unit.SeenBy(VisionSystem::Current()->GetCurrentVision())) ...
//
// It is that of the player's own hero. `Neutral`, as referees have it, sees everything.
#pragma once

#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "game/Faction.h"

namespace Game {

class ClientGameManager;
class IView;
class KsatriyaView;

class VisionSystem : public Engine::Owner {
public:
    /// The running battle's, or none.
    static Engine::Ref<VisionSystem> Current() { return current; }

    /// All views know the side by then.
    Engine::Event<> VisionChanged;

    void Initialize(ClientGameManager& gameManager);
    void Clear() { current = nullptr; }

    Faction GetCurrentVision() const { return currentVision; }
    void SetVision(Faction faction);

private:
    void InitializeVision(IView& view);
    void OnPlayerKsatriyaChanged(KsatriyaView* view);

    inline static Engine::Ref<VisionSystem> current;

    Faction currentVision = Faction::Neutral;
};

}  // namespace Game
