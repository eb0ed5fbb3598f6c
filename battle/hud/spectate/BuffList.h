// `BuffList`: the buffs of the hero that is watched, in a row.
#pragma once

#include <vector>

#include "battle/hud/status/BuffUIIcon.h"
#include "engine/core/Subscriptions.h"

namespace Game {
class KsatriyaView;
}

namespace Game::Spectate {

class BuffList : public Engine::Component {
public:
    void SetKsatriya(KsatriyaView* view);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("buffIcons", buffIcons, 8); }

private:
    void RefreshBuffIcon(const Game::BuffList& buffs);

    std::vector<Engine::Ref<BuffUIIcon>> buffIcons;
    Engine::Subscriptions hero;
};

}  // namespace Game::Spectate
