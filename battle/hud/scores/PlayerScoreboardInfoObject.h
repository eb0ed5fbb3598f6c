// `PlayerScoreboardInfoObject`: a player's row on the scoreboard: his hero, what he has done, and what he carries.
#pragma once

#include <vector>

#include "battle/hud/scores/ResultEquipmentBox.h"
#include "client/communication/MuteButton.h"
#include "foundation/LateText.h"

namespace Game {

// Offers a row that its owner drives: connect the boxes, set the player, then refresh whenever the
// numbers should be current. Presses on items leave the row only as events, so the owner decides
// what to show for them.
class Player;

class PlayerScoreboardInfoObject : public Engine::Component, public Engine::IPlainTemplate {
public:
    // Carries the item's id, which is NONE when the pressed box is empty.
    Engine::Event<EquipmentId> EquipmentPressed;
    Engine::Event<> EquipmentReleased;

    void Initialize();
    void SetPlayer(Player& newPlayer, bool isOurs);
    void UpdateCurrentData();
    /// Bars in place of the items.
    void ShowDetailStatus(bool state);
    // Only valid after SetPlayer, as it dereferences the stored player without a test.
    const Player& GetPlayer() const { return *player; }

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    // Called by UpdateCurrentData, so the countdown moves only when the row is refreshed.
    void ShowDeath(const Player& who);

    Engine::Ref<Engine::Image> ksatriyaImage, mantraImage, playerLevelBG;
    Engine::SpriteRef blueLevelBG, redLevelBG;
    Foundation::LateText playerNameText;
    Engine::Ref<Engine::Text> playerLevelText, killCountText, deathCountText, assistCountText, goldCountText;
    Engine::Ref<Engine::SceneObject> listEquipment, damageStatus, deadLayer;
    std::vector<Engine::Ref<ResultEquipmentBox>> equipmentBoxList;
    Engine::Ref<Engine::Image> dmgInvokeFill, dmgTakenFill, participationFill;
    Engine::Ref<Engine::Text> dmgInvokeText, dmgTakenText, participationText;
    Engine::Ref<Engine::Text> respawnCount;
    Engine::Ref<Client::MuteButton> muteButton;

    Engine::Ref<Player> player;
};

}  // namespace Game
