// `HeaderPanel`: both teams with their kills, and the time between them. The player's own team stands on the left.
#pragma once

#include <vector>

#include "battle/hud/scores/HeaderPlayerInfo.h"

namespace Game {

enum class Faction : std::uint8_t;

class HeaderPanel : public Engine::Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Once, as soon as the player's side is known.
    void Initialize(Faction playerFaction);
    void UpdateTotalKill();

    Engine::Ref<Engine::SceneObject> BattleTimeBG;
    Engine::Ref<Engine::Text> blueTeamTotal, redTeamTotal, battleTime;
    std::vector<Engine::Ref<HeaderPlayerInfo>> headerTeamPlayerList;

    Faction faction{};
    int previousSecond = -1;
};

}  // namespace Game
