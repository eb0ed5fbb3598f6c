// `SurrenderInput`: the team's vote whether to surrender. Only that team sees it, while the vote runs. Players who have
// voted see the result so far.
#pragma once

#include "battle/hud/PanelShift.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/Faction.h"

namespace Game {

class ISurrender;

class SurrenderInput : public Engine::Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnGameManagerInitialized();
    void SurrenderCalled(bool currentlyVoting, Faction surrenderingFaction, int acceptCount, int denyCount,
                         const std::vector<int>& votedUserIds, int startSurrenderTime);
    void SurrenderSuccessfulCalled();
    void ShowVotes(int acceptCount, int denyCount);
    void ShowCountdown();
    void SetCanVote(bool can);

    /// One for each member of the team.
    std::vector<Engine::Ref<Engine::Image>> voteListsIcons;
    /// For it, against it, and not voted yet.
    Engine::SpriteRef greenVoteSprite, redVoteSprite, golputVoteSprite;
    Engine::Ref<Engine::Text> surrenderDurationText;
    Engine::Ref<Engine::Image> durationBar, durationBGBar;
    Engine::Ref<Engine::SceneObject> canVoteParent;
    Engine::Ref<Foundation::Button> yesButton, noButton;

    Engine::Ref<ISurrender> iSurrender;  // none in modes without a vote
    float clientEndSurrenderTime = 0;    // on the battle's clock, in milliseconds
    PanelShift shift;
};

}  // namespace Game
