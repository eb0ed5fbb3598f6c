// `SoundSystem`: the battle's sounds that belong to no single view.
#pragma once

#include <memory>

#include "engine/core/Ref.h"

namespace Game {

class Buff;
class ClientGameManager;
class IBuffable;
class KsatriyaView;

class SoundSystem : public Engine::Owner {
public:
    void Initialize(ClientGameManager& gameManager);
    void Clear() { playerKsatriyaView = nullptr; }

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp);

    Engine::Ref<KsatriyaView> playerKsatriyaView;
};

}  // namespace Game
