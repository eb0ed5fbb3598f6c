// `HomeSubHeader`: the left part of the home screen's header, with the player's picture, name, karma and rank.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"

namespace Menu::Shell {

/// The picture and the stars of a rank.
class RankPanel : public Engine::Component {
public:
    /// `rank` is above 0.
    void Show(int rank, int starCount);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> rankIcon;
    std::vector<Engine::Ref<Engine::Image>> rankStarIcon;
    Engine::Ref<Engine::Text> rankStarsCount;
    Engine::SpriteRef starEmptySprite, starFillSprite;
};

class HomeSubHeader : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// False while something isn't known. What could be read is shown.
    Engine::Task<bool> UpdateHome();

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Foundation::Button> playerProfileButton, playerRankButton;

private:
    Engine::Task<bool> UpdateAccount();
    Engine::Task<bool> UpdateRank();

    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> avatarFrame;
    Engine::Ref<Engine::Text> username, rankName, karma;
    Engine::Ref<RankPanel> rankPanel;
    Engine::Ref<Engine::Image> karmaBar;
};

}  // namespace Menu::Shell
