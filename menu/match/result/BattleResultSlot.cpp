#include "menu/match/result/BattleResultSlot.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Format.h"
#include "engine/core/Round.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/ids/MantraId.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/Places.h"
#include "services/clients/Credential.h"

namespace Menu::Match {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;
using trivanta::game::PlayerResult;

ENGINE_COMPONENT(EquipmentBox);

ENGINE_COMPONENT(BattleStatusFace);
ENGINE_SHEET(BattleStatusFace,
             "(killCountText:34 '/':20 deathCountText:34 '/':20 assistCountText:34 _ goldCountText:130) / "
             "{equipmentBoxList}");

ENGINE_COMPONENT(HeroStatusFace);
ENGINE_SHEET(
    HeroStatusFace,
    "((dmgDealtText / dmgDealtFilled:8):4 (dmgTakenText / dmgTakenFilled:8):4 "
    "(participationText / participationFilled:8):3) / "
    "(towerDestroyed:4 minionKilled:4 jungleKilled:3)");

ENGINE_COMPONENT(BattleResultSlot);
ENGINE_SHEET(BattleResultSlot,
             "0x0 (ksatriyaImage+(_ / _ mantraIcon:44)):100 "
             "((playerNameText (playerLevelBackground+playerLevelText):36):36 / (battleStatusObj+heroStatusObj)):1 "
             "(badge:64 / performanceScoreText+_):78 (followFriendButton''+reportButton'' likeButton'' _):184");

namespace {

int Teamfights(const PlayerResult& result) { return result.kill() + result.assist(); }

}  // namespace

// ---- The two faces ----

void EquipmentBox::PlaceParts() {
    Get<Image>()->SetColor({0, 0, 0, 0});  // only for fingers
    for (const auto& part : {icon, overlay}) {
        part->SetKeepsAspect(true);
        part->GetObject().GetRect()->Stretch();
    }
}

void BattleStatusFace::SetData(const PlayerResult& result) {
    killCountText->SetText(std::to_string(result.kill()));
    deathCountText->SetText(std::to_string(result.death()));
    assistCountText->SetText(std::to_string(result.assist()));
    goldCountText->SetText(Format("<color=#F0AE50>{0:#,0}</color>", result.gold()));
    for (std::size_t i = 0; i < equipmentBoxList.size(); ++i) {
        const int* item = AtOrNone(result.equipments(), i);
        equipmentBoxList[i]->SetData(Game::EquipmentId(item ? *item : 0), static_cast<int>(i));
    }
}

void BattleStatusFace::Fields(FieldList& f) {
    f("killCountText", killCountText)("deathCountText", deathCountText)("assistCountText", assistCountText);
    f("goldCountText", goldCountText)("equipmentBoxList", equipmentBoxList, 6);
}

void HeroStatusFace::SetData(const PlayerResult& result, const TeamTotals& team) {
    const auto tell = [](Text& text, const char* what, int count) {
        text.SetWraps(false);
        text.SetText(Format("{0} {1:#,0}", Client::LocalizedData::GetLocalizedValue(what), count));
    };
    const auto share = [](Image& bar, int part, int whole) {
        bar.SetColor(Palette::Accent);
        bar.SetFillAmount(static_cast<float>(part) / static_cast<float>(whole));
    };
    tell(*dmgDealtText, "battleresult_dealt", result.damage_dealt());
    share(*dmgDealtFilled, result.damage_dealt(), team.damageDealt);
    tell(*dmgTakenText, "battleresult_taken", result.damage_taken());
    share(*dmgTakenFilled, result.damage_taken(), team.damageTaken);
    tell(*participationText, "battleresult_fights", Teamfights(result));
    share(*participationFilled, Teamfights(result), team.teamfights);
    tell(*towerDestroyed, "battleresult_towers", result.tower_destroyed());
    tell(*minionKilled, "battleresult_minions", result.minion_kill());
    tell(*jungleKilled, "battleresult_jungle", result.creep_kill());
}

void HeroStatusFace::Fields(FieldList& f) {
    f("dmgDealtFilled", dmgDealtFilled)("dmgTakenFilled", dmgTakenFilled)("participationFilled", participationFilled);
    f("dmgDealtText", dmgDealtText)("dmgTakenText", dmgTakenText)("participationText", participationText);
    f("towerDestroyed", towerDestroyed)("minionKilled", minionKilled)("jungleKilled", jungleKilled);
}

// ---- The row ----

void BattleResultSlot::OnCreated() {
    followFriendButton->ButtonUp.Add(this, [this] { FollowPlayerEvent.Raise(); });
    reportButton->ButtonUp.Add(this, [this] { ReportPlayerEvent.Raise(); });
    likeButton->ButtonUp.Add(this, [this] { LikePlayerEvent.Raise(); });
}

void BattleResultSlot::SetData(const PlayerResult& result, int newMatchId, const TeamTotals& totals) {
    playerId = result.user_id();
    matchId = newMatchId;
    GetObject().SetActive(true);
    ksatriyaImage->SetSprite(
        Client::ClientResourceManager::LoadNoBGKsatriyaSprite(Game::KsatriyaId(result.ksatriya_id())));
    const bool hasMantra = result.mantra_id() != 0;
    mantraIcon->SetColor(hasMantra ? Color{} : Color{0, 0, 0, 1});
    mantraIcon->SetSprite(hasMantra ? LoadSprite("common/mantraicon", TextOf(Game::MantraId(result.mantra_id())))
                                    : nullptr);
    playerNameText->SetText(playerId == 0 ? "Bot" : Text::Plain(result.username()));
    const bool isTeamA = TeamOf(result.slot_index()) == 0;
    playerLevelText->SetText(fmt::format("<color={}>{}</color>", isTeamA ? "#AEFCFF" : "#FFC0CD", result.level()));
    constexpr Color Darker{0.4f, 0.4f, 0.4f, 1};
    playerLevelBackground->SetSprite(FindLook("round"));
    const Color& team = isTeamA ? Palette::OwnTeam : Palette::OtherTeam;
    playerLevelBackground->SetColor(team * Darker);
    if (auto* ground = Get<Image>()) ground->SetColor(team);
    battleStatusObj->SetData(result);
    heroStatusObj->SetData(result, totals);
    ShowBadge(result);
    HideReportButton();
    followFriendButton->EnableInput();
}

void BattleResultSlot::ShowBadge(const PlayerResult& result) {
    constexpr float LeastScore = 20;
    const std::string_view Badges[] = {GetPlainBadge(), "bronze", "silver", "gold", "mvp"};
    const std::string_view* known = AtOrNone(Badges, result.mvp_badge());
    const std::string_view name = result.afk() ? "afk" : known ? *known : Badges[0];
    badge->SetSprite(LoadSprite("common/mvpbadgeicon", fmt::format("score.{}_icon", name)));
    const double score = RoundDecimals(std::max(result.mvp_score(), LeastScore), 2);
    performanceScoreText->SetText(result.afk() ? "" : Format("{0}", static_cast<float>(score)));
}

void BattleResultSlot::ShowFace(bool isBattle) {
    battleStatusObj->GetObject().SetActive(isBattle);
    heroStatusObj->GetObject().SetActive(!isBattle);
}

void BattleResultSlot::ShowReportButton() {
    followFriendButton->Hide();
    likeButton->Hide();
    if (playerId != Services::Credential::Current().UserId()) reportButton->Show();
}

void BattleResultSlot::HideReportButton() {
    const bool isOther = playerId != 0 && playerId != Services::Credential::Current().UserId();
    followFriendButton->GetObject().SetActive(isOther);
    likeButton->GetObject().SetActive(isOther && matchId > 0);
    reportButton->Hide();
}

void BattleResultSlot::HideButtons() {
    for (const auto& button : {followFriendButton, likeButton, reportButton}) button->Hide();
}

void BattleResultSlot::Fields(FieldList& f) {
    f("ksatriyaImage", ksatriyaImage)("mantraIcon", mantraIcon)("playerNameText", playerNameText);
    f("playerLevelBackground", playerLevelBackground)("playerLevelText", playerLevelText);
    f("battleStatusObj", battleStatusObj)("heroStatusObj", heroStatusObj);
    f("performanceScoreText", performanceScoreText)("badge", badge);
    f("followFriendButton", followFriendButton)("reportButton", reportButton)("likeButton", likeButton);
}

}  // namespace Menu::Match
