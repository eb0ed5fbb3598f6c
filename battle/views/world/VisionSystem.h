// `VisionSystem`: knows from which side the battle is drawn. Only what that side sees is shown.
//
//     if (unit.SeenBy(VisionSystem::Current()->GetCurrentVision())) ...
//
// Players have the side of their hero. Referees have `Neutral`, which sees everything.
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

    /// Raised after all views know the new side.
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
