// `KsatriyaDetail`: all about the hero that a spectator watches: who plays it, how it is, what it can use right now.
#pragma once

#include "battle/hud/spectate/BuffList.h"
#include "battle/hud/spectate/ComboBar.h"
#include "battle/hud/spectate/EquipmentInfo.h"
#include "battle/hud/spectate/HealthBar.h"
#include "battle/hud/spectate/MantraInfo.h"
#include "battle/hud/spectate/SkillInfo.h"
#include "engine/ui/Canvas.h"
#include "foundation/LateText.h"

namespace Game {
// Only a Ref to it is held here, so a declaration is enough.
class Player;
}

namespace Game::Spectate {

// What is shown hangs on two references, ksatriyaView and player, which change together when
// another hero is watched.
class KsatriyaDetail : public Engine::Component, public Engine::IPlainTemplate {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    // Takes null when nobody is watched; the display is then switched off.
    void OnPlayerKsatriyaChanged(KsatriyaView* ksatriya);
    // Reads player, so it must run after that is set.
    void SetPlayerName();
    // Needs a ksatriyaView; it is called from OnFrame after the check for one.
    void UpdateEquipment();

    Engine::Ref<Engine::Image> backgroundImage, ksatriyaIcon, pranaBar;
    Engine::SpriteRef backgroundBlueSprite, backgroundRedSprite;
    Engine::Ref<Engine::Text> ksatriyaName;
    // A LateText, since a name may have to be looked up by user id first.
    Foundation::LateText playerName;
    std::vector<Engine::Ref<Engine::Image>> buybackIcons;
    Engine::Ref<HealthBar> healthBar;
    Engine::Ref<ComboBar> comboBar;
    std::vector<Engine::Ref<SkillInfo>> skillInfos;
    std::vector<Engine::Ref<MantraInfo>> mantraInfos;
    std::vector<Engine::Ref<EquipmentInfo>> equipmentInfos;
    Engine::Ref<BuffList> buffList;

    Engine::Ref<KsatriyaView> ksatriyaView;
    // May be none while a hero is watched, if no player is found for its object id.
    Engine::Ref<Player> player;
};

}  // namespace Game::Spectate
