// `UnitLook`: tells the figures below a view what becomes of its unit: whose it is, that it was hit, that a building is
// damaged or has fallen.
#pragma once

#include <vector>

#include "battle/views/ViewCapabilities.h"
#include "client/figures/Side.h"
#include "engine/scene/Component.h"

namespace Client {
class Figure;
}

namespace Game {

/// As the player sees it. Without a side of its own, an onlooker sees team A as its allies.
Client::Side GetSide(Faction faction);
/// Blue for what is ours, red for what is theirs.
Engine::Color GetTeamColor(Faction faction);
/// The player's own hero is its own side.
Client::Side GetSide(const IView& view);

class UnitLook : public Engine::Component {
public:
    void OnStarted() override;
    void OnFrame(float dt) override;

private:
    void TellSide();

    Engine::Ref<IView> view;
    std::vector<Engine::Ref<Client::Figure>> figures;
    int unit = 0;  // whose hit points these are: views are used again
    float hp = 0;
};

}  // namespace Game
