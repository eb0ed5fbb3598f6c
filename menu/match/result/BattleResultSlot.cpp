/*
 * Turns one player's result into a row: SetData fills the labels and icons and passes the same
 * result on to both faces, the second of which also needs the team's sums. Which parts can be seen
 * is decided apart from that, by ShowFace and ShowButtons, from the remembered face, button
 * choice, player id and match id. Those ids must therefore be set before the buttons are worked
 * out. Clicks only raise the row's events, and the screen that listens reports success back
 * through the Successfully methods.
 */
#include "menu/match/result/BattleResultSlot.h"

#include "client/ClientResourceManager.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/core/NearestInt.h"
#include "engine/core/Round.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/ids/MantraId.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/Places.h"
#include "menu/match/result/ResultHeadings.h"
#include "services/clients/Credential.h"

namespace Menu::Match {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;
using trivanta::game::PlayerResult;

ENGINE_COMPONENT(BattleStatusFace);
// The empty 230 by 38 at the left is where the row's own sheet lays the player's name over this
// face, so these two sizes must change together with those in BattleResultSlot::Sheet.
ENGINE_SHEET(BattleStatusFace,
             "(_:230 killCountText:40 deathCountText:40 assistCountText:40 goldCountText:92):38 / equipment:1");

ENGINE_COMPONENT(HeroStatusFace);
// The first 38 stay empty for the name here as well, because the name lies above both faces.
ENGINE_SHEET(HeroStatusFace,
             "_:38 / ((dmgDealtText / dmgDealtFilled / _):1 (dmgTakenText / dmgTakenFilled / _):1 "
             "(participationText / participationFilled / _):1 (towerDestroyed / _):1 (minionKilled / _):1 "
             "(jungleKilled / _):1)");

ENGINE_COMPONENT(BattleResultSlot);
ENGINE_SHEET(BattleResultSlot, BattleResultSlot::Sheet);

namespace {

// Adds in 64 bits, so that two large counts can't overflow before the sum is brought back to an
// int. AddUp in the match summary uses the same sum of kills and assists, which keeps a player's
// value comparable with his team's.
int Teamfights(const PlayerResult& result) { return NearestInt(std::int64_t(result.kill()) + result.assist()); }

}  // namespace

// ---- The two faces ----

void BattleStatusFace::SetData(const PlayerResult& result) {
    killCountText->SetText(std::to_string(result.kill()));
    deathCountText->SetText(std::to_string(result.death()));
    assistCountText->SetText(std::to_string(result.assist()));
    // The pattern groups thousands and still writes a zero: 12345 becomes 12,345 and 0 stays 0.
    goldCountText->SetText(Format("<color=#F0AE50>{0:#,0}</color>", result.gold()));
    // Passes a pointer into the result's own array with its length, so the result has to outlive
    // this call.
    equipment->SetData({result.equipments().data(), static_cast<std::size_t>(result.equipments_size())});
}

// These names are the ones that the sheet above uses, so a renamed field must change in both
// places.
void BattleStatusFace::Fields(FieldList& f) {
    f("killCountText", killCountText)("deathCountText", deathCountText)("assistCountText", assistCountText);
    f("goldCountText", goldCountText)("equipment", equipment);
}

void HeroStatusFace::OnCreated() {
    constexpr Vec3 Thin{1, 0.5f, 1};
    for (const auto& bar : {dmgDealtFilled, dmgTakenFilled, participationFilled}) {
        bar->SetColor(Palette::Accent);
        bar->GetTransform().SetLocalScale(Thin);
    }
}

// Writes each figure as text and fills three bars with the player's part of his team's sum. The
// sums must not be 0, which TeamTotals ensures by starting at 1.
void HeroStatusFace::SetData(const PlayerResult& result, const TeamTotals& team) {
    const auto tell = [](Text& text, int count) { text.SetText(Format("{0:#,0}", count)); };
    const auto share = [](Image& bar, int part, int whole) {
        // Both numbers become floats before the division, since whole numbers would give 0 for
        // nearly every player. With 4500 of 18000 damage the bar is filled to 0.25.
        bar.SetFillAmount(static_cast<float>(part) / static_cast<float>(whole));
    };
    tell(*dmgDealtText, result.damage_dealt());
    share(*dmgDealtFilled, result.damage_dealt(), team.damageDealt);
    tell(*dmgTakenText, result.damage_taken());
    share(*dmgTakenFilled, result.damage_taken(), team.damageTaken);
    tell(*participationText, Teamfights(result));
    share(*participationFilled, Teamfights(result), team.teamfights);
    tell(*towerDestroyed, result.tower_destroyed());
    tell(*minionKilled, result.minion_kill());
    tell(*jungleKilled, result.creep_kill());
}

void HeroStatusFace::Fields(FieldList& f) {
    f("dmgDealtFilled", dmgDealtFilled)("dmgTakenFilled", dmgTakenFilled)("participationFilled", participationFilled);
    f("dmgDealtText", dmgDealtText)("dmgTakenText", dmgTakenText)("participationText", participationText);
    f("towerDestroyed", towerDestroyed)("minionKilled", minionKilled)("jungleKilled", jungleKilled);
}

// ---- The row ----

void BattleResultSlot::OnCreated() {
    StandInColumns(battleStatusObj->GetObject(), Palette::Text);
    StandInColumns(heroStatusObj->GetObject(), Palette::Text);
    playerNameText->SetAlignment(Alignment::MiddleLeft);
    playerNameText->SetBold(true);
    playerNameText->SetWraps(false);
    playerNameText->SetSmallestSize(20);  // the longest names in capitals
    // The lambdas read no player data. A listener asks the row for GetPlayerId, so the same
    // subscription stays right when the row is filled again for somebody else.
    followFriendButton->ButtonUp.Add(this, [this] { FollowPlayerEvent.Raise(); });
    reportButton->ButtonUp.Add(this, [this] { ReportPlayerEvent.Raise(); });
    likeButton->ButtonUp.Add(this, [this] { LikePlayerEvent.Raise(); });
}

// Can be called again for another player, so each value is set in both of its cases instead of
// relying on what the row showed before.
void BattleResultSlot::SetData(const PlayerResult& result, int newMatchId, const TeamTotals& totals) {
    playerId = result.user_id();
    matchId = newMatchId;
    // MatchSummary::Clear switches rows off, and a row comes back only by being filled here.
    GetObject().SetActive(true);
    ksatriyaImage->SetSprite(
        Client::ClientResourceManager::LoadNoBGKsatriyaSprite(Game::KsatriyaId(result.ksatriya_id())));
    // An id of 0 means that no mantra was taken. The icon then loses its sprite and turns black,
    // and a later player with a mantra gets the normal colour back.
    const bool hasMantra = result.mantra_id() != 0;
    mantraIcon->SetColor(hasMantra ? Color{} : Color{0, 0, 0, 1});
    mantraIcon->SetSprite(hasMantra ? LoadSprite("common/mantraicon", TextOf(Game::MantraId(result.mantra_id())))
                                    : nullptr);
    playerNameText->SetText(playerId == 0 ? "Bot" : Text::Plain(result.username()));
    const bool isTeamA = TeamOf(result.slot_index()) == 0;
    playerLevelText->SetText(fmt::format("<color={}>{}</color>", isTeamA ? "#AEFCFF" : "#FFC0CD", result.level()));
    // Keeps 40% of each colour channel and the full alpha, so the level stands on a darker shade
    // of the row's team colour.
    constexpr Color Darker{0.4f, 0.4f, 0.4f, 1};
    playerLevelBackground->SetSprite(FindLook("round"));
    const Color& team = isTeamA ? Palette::OwnTeam : Palette::OtherTeam;
    playerLevelBackground->SetColor(team * Darker);
    // The row's own background is optional: a template without an image on the row just stays
    // uncoloured.
    if (auto* ground = Get<Image>()) ground->SetColor(team);
    const bool isOwn = playerId == Services::Credential::Current().UserId();
    ownHighlight->SetActive(isOwn);
    playerNameText->SetColor(isOwn ? Palette::Accent : Palette::Text);
    battleStatusObj->SetData(result);
    heroStatusObj->SetData(result, totals);
    ShowBadge(result);
    // Puts the buttons back to the social set, whatever an earlier screen state had chosen, and
    // works out their visibility for the new player.
    HideReportButton();
    // A follow of the previous player has disabled this button through SuccessfullyFollow. Marks
    // for followed players must therefore come after SetData, or this line wipes them out.
    followFriendButton->EnableInput();
}

void BattleResultSlot::ShowBadge(const PlayerResult& result) {
    constexpr float LeastScore = 20;
    // The place in this list is the badge number of the result. Place 0 comes from a virtual
    // method, so that derived rows can choose another badge for players without one.
    const std::string_view Badges[] = {GetPlainBadge(), "bronze", "silver", "gold", "mvp"};
    const std::string_view* known = AtOrNone(Badges, result.mvp_badge());
    // Being afk beats any badge, and a number outside the list falls back to the plain one. For
    // example 3 gives score.gold_icon, while 7 gives the same icon as 0.
    const std::string_view name = result.afk() ? "afk" : known ? *known : Badges[0];
    badge->SetSprite(LoadSprite("common/mvpbadgeicon", fmt::format("score.{}_icon", name)));
    // Scores below 20 are shown as 20, and others are rounded to two decimals: 12.5 becomes 20 and
    // 87.456 becomes 87.46. Players who were afk get no score at all.
    const double score = RoundDecimals(std::max(result.mvp_score(), LeastScore), 2);
    performanceScoreText->SetText(result.afk() ? "" : Format("{0}", static_cast<float>(score)));
}

void BattleResultSlot::ShowFace(bool newIsBattle) {
    isBattle = newIsBattle;
    battleStatusObj->GetObject().SetActive(isBattle);
    badge->GetObject().SetActive(isBattle);
    performanceScoreText->GetObject().SetActive(isBattle);
    heroStatusObj->GetObject().SetActive(!isBattle);
    // The buttons depend on the face too, so the last choice is applied again after each change.
    ShowButtons(buttons);
}

void BattleResultSlot::ShowButtons(Buttons newButtons) {
    // Remembered even while the hero face is open. A report button that is asked for there appears
    // once the battle face returns.
    buttons = newButtons;
    const bool isOwn = playerId == Services::Credential::Current().UserId(), isBot = playerId == 0;
    // Nobody can follow or like himself or a bot, whose player id is 0.
    const bool isSocial = isBattle && buttons == Buttons::Social && !isOwn && !isBot;
    followFriendButton->GetObject().SetActive(isSocial);
    // A match id of 0 leaves the follow button and takes away only the like button.
    likeButton->GetObject().SetActive(isSocial && matchId > 0);
    reportButton->GetObject().SetActive(isBattle && buttons == Buttons::Report && !isOwn);
}

void BattleResultSlot::Fields(FieldList& f) {
    f("ownHighlight", ownHighlight)("ksatriyaImage", ksatriyaImage)("mantraIcon", mantraIcon);
    f("playerNameText", playerNameText)("playerLevelBackground", playerLevelBackground);
    f("playerLevelText", playerLevelText)("battleStatusObj", battleStatusObj)("heroStatusObj", heroStatusObj);
    f("performanceScoreText", performanceScoreText)("badge", badge);
    f("followFriendButton", followFriendButton)("reportButton", reportButton)("likeButton", likeButton);
}

}  // namespace Menu::Match
