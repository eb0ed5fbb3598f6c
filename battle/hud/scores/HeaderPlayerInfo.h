// `HeaderPlayerInfo`: a hero's tile in the battle's header: his portrait, while he is dead the seconds until he is
// back, and whether his player is away. Of his own team the player also sees the hit points, and how often each can
// still buy himself back.
#pragma once

#include <vector>

#include "battle/hud/chat/CommandChatPanel.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Game {

class KsatriyaView;
class Player;

class HeaderPlayerInfo : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Without such a hero the tile stays empty.
    void SetKsatriya(int objectId, bool isOfOtherTeam);
    void CheckBuybackAmount();

    void OnCreated() override;
    void CompletePlainly() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    void UpdateHPBar();
    void ShowDead(bool isDead);

    Engine::Ref<Engine::Image> ksatriyaIcon, hpBarFill;
    Engine::SpriteRef blueHpBar, redHpBar, buybackActive, buybackPassive;
    std::vector<Engine::Ref<Engine::Image>> buyback;
    Engine::Ref<Engine::Text> respawnText;
    Engine::Ref<Engine::SceneObject> delayImg, afkIndicator;
    Engine::Ref<CommandChatPanel> commandChatPanel;
    Engine::Ref<Foundation::Button> commandChatButton;
    bool isEnemy = false;

    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Player> player;
    Engine::Subscriptions hero;
    bool isShownDead = false;
};

}  // namespace Game
