// `BattleResultSlot`: how one player did in a match. It has two faces, the fight and the hero's figures, and buttons to
// follow, like or report the player, which its screen answers.
#pragma once

#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/protocol/BattleResult.fwd.h"
#include "menu/widgets/items/EquipmentRow.h"

namespace Menu::Match {

/// The sums of a team. They start at 1, because players' values are divided by them.
struct TeamTotals {
    int teamfights = 1, damageDealt = 1, damageTaken = 1;
};

/// Kills, deaths, assists, gold, items.
class BattleStatusFace : public Engine::Component {
public:
    void SetData(const trivanta::game::PlayerResult& result);
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<EquipmentRow> equipment;

private:
    Engine::Ref<Engine::Text> killCountText, deathCountText, assistCountText, goldCountText;
};

/// Shows the player's shares of his team's sums.
class HeroStatusFace : public Engine::Component {
public:
    void SetData(const trivanta::game::PlayerResult& result, const TeamTotals& team);
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> dmgDealtText, dmgTakenText, participationText, towerDestroyed, minionKilled, jungleKilled;
    Engine::Ref<Engine::Image> dmgDealtFilled, dmgTakenFilled, participationFilled;
};

class BattleResultSlot : public Engine::Component {
public:
    /// The sheet that places the slot's parts, also in derived classes.
    static constexpr const char* Sheet =
        "0x0 (ksatriyaImage+(((playerLevelBackground+playerLevelText):40 _):40 / _)+(_ / _ mantraIcon:44)):100 "
        "(((playerNameText:230 _):38 / _)+"
        "(battleStatusObj:1 (badge:64 / performanceScoreText+_):78 "
        "(_ followFriendButton''+reportButton'' likeButton''):184)+heroStatusObj):1";

    Engine::Event<> FollowPlayerEvent, ReportPlayerEvent, LikePlayerEvent;

    /// `matchId` is 0 for matches in custom rooms, in which players can't like each other.
    void SetData(const trivanta::game::PlayerResult& result, int newMatchId, const TeamTotals& totals);
    int GetPlayerId() const { return playerId; }
    /// The name that is shown.
    const std::string& GetPlayerName() const { return playerNameText->GetText(); }
    EquipmentRow& GetEquipment() const { return *battleStatusObj->equipment; }

    void ShowBattleStatus() { ShowFace(true); }
    void ShowHeroStatus() { ShowFace(false); }
    // The buttons belong to the first face.
    void ShowReportButton() { ShowButtons(Buttons::Report); }
    void HideReportButton() { ShowButtons(Buttons::Social); }
    /// Hides the buttons for a picture.
    void HideButtons() { ShowButtons(Buttons::None); }

    void SuccessfullyFollow() { followFriendButton->DisableInput(); }
    void SuccessfullyLike() { likeButton->DisableInput(); }
    void SuccessfullReport() { reportButton->DisableInput(); }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// The badge for players who have none of their own.
    virtual std::string_view GetPlainBadge() const { return "bronze"; }

private:
    enum class Buttons : std::uint8_t { None, Social, Report };

    void ShowFace(bool newIsBattle);
    void ShowButtons(Buttons newButtons);
    void ShowBadge(const trivanta::game::PlayerResult& result);

    Engine::Ref<Engine::SceneObject> ownHighlight;
    Engine::Ref<Engine::Image> ksatriyaImage, mantraIcon, playerLevelBackground, badge;
    Engine::Ref<Engine::Text> playerNameText, playerLevelText, performanceScoreText;
    Engine::Ref<BattleStatusFace> battleStatusObj;
    Engine::Ref<HeroStatusFace> heroStatusObj;
    Engine::Ref<Foundation::Button> followFriendButton, reportButton, likeButton;

    int playerId = 0, matchId = 0;
    bool isBattle = true;
    Buttons buttons = Buttons::Social;
};

}  // namespace Menu::Match
