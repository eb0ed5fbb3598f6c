// `TeamInfoManager`: the scoreboard. The player's own side stands at the left, whichever it is; above each side stands
// what it is worth. An item that is held tells what it does. `TeamInfoButton` opens it.
#pragma once

#include <vector>

#include "battle/hud/scores/PlayerScoreboardInfoObject.h"
#include "battle/hud/scores/TeamEquipmentInfo.h"
#include "foundation/Button.h"
#include "foundation/TabGroup.h"

namespace Game {

class TeamInfoManager : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The one whose rows stand, or none.
    inline static Engine::Ref<TeamInfoManager> Instance;

    void Show();
    void Hide();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// One side of the board.
    struct Side {
        Engine::Ref<Engine::SceneObject> parent;
        Engine::SpriteRef background;
        Engine::Ref<TeamEquipmentInfo> equipmentInfo;
        Engine::Ref<Engine::Text> totalGold, raksasaKilled, yaksaKilled;
        Engine::Ref<PlayerScoreboardInfoObject> prefab;
        std::vector<Engine::Ref<PlayerScoreboardInfoObject>> rows;
    };

    void Initialize();
    void AddRow(Side& side, Player& player);
    void ShowTab(const std::string& tab);
    static void UpdateData(const Side& side);

    Side blue, red;
    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Engine::Text> roomId, matchId, battleStatusText, heroStatusText;
    Engine::Ref<Foundation::TabGroup> teamInfoTab;
    Engine::Ref<Engine::Transform> backgroundOverlay, scoreboardOverlay;
    Engine::Subscriptions beginning;
};

}  // namespace Game
