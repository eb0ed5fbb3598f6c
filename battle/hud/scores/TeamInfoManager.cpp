// `TeamInfoManager`: the scoreboard. The player's own side stands at the left, whichever it is; above each side are its
// totals. Holding an item describes it. `TeamInfoButton` opens it.
#include <vector>

#include "battle/ClientGameManager.h"
#include "battle/hud/Page.h"
#include "battle/hud/PageButton.h"
#include "battle/hud/scores/PlayerScoreboardInfoObject.h"
#include "battle/hud/scores/TeamEquipmentInfo.h"
#include "client/ClientResourceManager.h"
#include "client/texts/Translation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/ResourceManager.h"
#include "foundation/TabGroup.h"
#include "game/mode/GameRoomData.h"

namespace Game {

using namespace Engine;

// On creation it hides itself, loads the row prefabs and then waits for the player's ksatriya,
// because the sides can't be told apart before the player's faction is known. Initialize then
// fills both sides once, and from there on OnFrame refreshes the rows and totals while the canvas
// is enabled.
class TeamInfoManager : public Page, public IPlainTemplate {
public:
    /// The scoreboard when its rows are filled, or none.
    inline static Ref<TeamInfoManager> Instance;

    void Show();
    void Hide() override;

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

private:
    /// One side of the board.
    struct Side {
        // The rows are instantiated under this object, which may also carry the side's background
        // image.
        Ref<SceneObject> parent;
        SpriteRef background;
        Ref<TeamEquipmentInfo> equipmentInfo;
        Ref<Text> totalGold, raksasaKilled, yaksaKilled;
        // Loaded in OnCreated; AddRow makes each row of this side from it.
        Ref<PlayerScoreboardInfoObject> prefab;
        // In the order they were added. The count also decides where the next row goes.
        std::vector<Ref<PlayerScoreboardInfoObject>> rows;
    };

    void Initialize();
    void AddRow(Side& side, Player& player);
    void ShowTab(const std::string& tab);
    static void UpdateData(const Side& side);

    // Blue is the player's own side and red the other, whatever their factions: for a player of
    // team B, blue holds team B.
    Side blue, red;
    Ref<Foundation::Button> closeButton;
    Ref<Text> roomId, matchId, battleStatusText, heroStatusText;
    Ref<Foundation::TabGroup> teamInfoTab;
    Ref<Transform> backgroundOverlay, scoreboardOverlay;
    // Holds the wait for the first ksatriya, apart from the other subscriptions, so that it can be
    // cleared by itself.
    Subscriptions beginning;
};

ENGINE_COMPONENT(TeamInfoManager);
ENGINE_SHEET(TeamInfoManager,
             "@screen [#'@score_title' roomId matchId _ closeButton / "
             "((#'@score_ours' _ '@score_worth' blueTeamTotalGold '@score_raksasa' blueTeamRaksasaKilled "
             "'@score_yaksa' blueTeamYaksaKilled / blueTeamParent+(_ / blueTeamEquipmentInfo / _):1):884 _:24 "
             "(#'@score_theirs' _ '@score_worth' redTeamTotalGold '@score_raksasa' redTeamRaksasaKilled "
             "'@score_yaksa' redTeamYaksaKilled / redTeamParent+(_ / redTeamEquipmentInfo / _):1):884):800]");

void TeamInfoManager::Fields(FieldList& f) {
    f.Beside<Canvas>()("closeButton", closeButton)("roomId", roomId)("matchId", matchId);
    f("blueTeamParent", blue.parent)("redTeamParent", red.parent);
    f("blueTeamEquipmentInfo", blue.equipmentInfo)("redTeamEquipmentInfo", red.equipmentInfo);
    f("blueTeamTotalGold", blue.totalGold)("redTeamTotalGold", red.totalGold);
    f("blueTeamRaksasaKilled", blue.raksasaKilled)("redTeamRaksasaKilled", red.raksasaKilled);
    f("blueTeamYaksaKilled", blue.yaksaKilled)("redTeamYaksaKilled", red.yaksaKilled);
    // Only in artists' templates.
    f.Optional("bgBlueTeam", blue.background).Optional("bgRedTeam", red.background);
    f.Optional("backgroundOverlay", backgroundOverlay).Optional("scoreboardOverlay", scoreboardOverlay);
    f.Optional("teamInfoTab", teamInfoTab);
    f.Optional("battleStatusText", battleStatusText).Optional("heroStatusText", heroStatusText);
}

void TeamInfoManager::CompletePlainly() {
    blue.totalGold->SetColor(Palette::OwnTeam);
    red.totalGold->SetColor(Palette::OtherTeam);
}

void TeamInfoManager::OnCreated() {
    Hide();
    for (const Side* side : {&blue, &red}) side->equipmentInfo->Hide();
    closeButton->ButtonUp.Add(this, &TeamInfoManager::Hide);
    using namespace Foundation;
    // Both sides load from the same bundle and differ in the prefab's name alone.
    const auto load = [](const char* name) {
        return ResourceManager::Load<PlayerScoreboardInfoObject>(AssetSource::AssetBundle, "ingameui/teaminfo", name);
    };
    blue.prefab = load("BlueTeamScoreboard");
    red.prefab = load("RedTeamScoreboard");
    roomId->SetText(Client::Say("Room ID : {0}", GameRoomData::currentRoomId));
    // An id of 0 counts as none: the label would read "Room ID : 0", so its object is switched
    // off. The match ID below follows the same rule.
    roomId->GetObject().SetActive(GameRoomData::currentRoomId != 0);
    matchId->SetText(Client::Say("Match ID : {0}", GameRoomData::currentMatchId));
    matchId->GetObject().SetActive(GameRoomData::currentMatchId != 0);
    if (teamInfoTab) teamInfoTab->TabSelected.Add(this, &TeamInfoManager::ShowTab);

    // The event can come with a null view, which is passed over and leaves the subscription
    // waiting for the next one.
    ClientGameManager::Current()->PlayerKsatriyaChanged.Add(&beginning, [this](KsatriyaView* view) {
        if (!view) return;
        // Without this, a later change of ksatriya would run Initialize again and add every player
        // a second time.
        beginning.Clear();
        Initialize();
    });
}

void TeamInfoManager::Show() {
    TakeScreen();
    Get<Canvas>()->SetEnabled(true);
}
void TeamInfoManager::Hide() { Get<Canvas>()->SetEnabled(false); }

// ---- Its rows ----

void TeamInfoManager::Initialize() {
    // Set here and not in OnCreated, so that TeamInfoButton can't open a board whose rows haven't
    // been built.
    Instance = this;
    const bool isTeamB = ClientGameManager::CurrentPlayer()->GetFaction() == Faction::TeamB;
    for (const auto& overlay : {backgroundOverlay, scoreboardOverlay}) {
        if (!overlay) continue;
        Vec3 scale = overlay->GetLocalScale();
        // Taking the absolute value first makes the sign depend on the faction alone. A template
        // scale of 1.2 or -1.2 becomes -1.2 for team B and 1.2 for team A, and running it twice
        // changes nothing.
        scale.x = isTeamB ? -std::abs(scale.x) : std::abs(scale.x);
        overlay->SetLocalScale(scale);
    }
    const auto dress = [](const Side& side, const SpriteRef& background) {
        if (auto* image = side.parent->Get<Image>()) image->SetSprite(background);
    };
    dress(blue, isTeamB ? blue.background : red.background);
    dress(red, isTeamB ? red.background : blue.background);

    const Faction own = isTeamB ? Faction::TeamB : Faction::TeamA;
    for (const auto& player : ClientGameManager::Current()->GetGameMode()->GetPlayers()) {
        // The list of players may hold empty entries, which get no row. Whoever isn't of the
        // player's own faction goes to red.
        if (player) AddRow(player->GetFaction() == own ? blue : red, *player);
    }
}

// Rows are stacked downwards by their count: the first stands at y = 0, the second at -146, the
// third at -292. The new row must therefore be pushed after it is placed, or each would stand one
// pitch too low.
void TeamInfoManager::AddRow(Side& side, Player& player) {
    constexpr float Pitch = 146;
    const auto row = Instantiate(side.prefab, side.parent.Get());
    row->GetObject().GetRect()->SetAnchoredPosition({0, -Pitch * static_cast<float>(side.rows.size())});
    row->Initialize();
    // The handler keeps a reference to the side, not a copy, so AddRow must be given one that
    // lasts as long as its rows; Initialize passes the members blue and red. Pressing an empty
    // slot shows nothing.
    row->EquipmentPressed.Add(this, [&side](EquipmentId item) {
        if (item != EquipmentId::NONE) side.equipmentInfo->Show(item);
    });
    // Hiding both descriptions spares the handler from knowing which side was pressed.
    row->EquipmentReleased.Add(this, [this] {
        blue.equipmentInfo->Hide();
        red.equipmentInfo->Hide();
    });
    // The own side is recognised by its address. A copy of blue passed to AddRow would count as
    // the other side.
    row->SetPlayer(player, &side == &blue);
    side.rows.push_back(row);
}

// ---- What it tells ----

void TeamInfoManager::OnFrame(float) {
    // Nothing is refreshed while the board is hidden, so its figures may be old until the first
    // frame after Show.
    if (!Get<Canvas>()->IsEnabled()) return;
    UpdateData(blue);
    UpdateData(red);
}

// Refreshes each row and sums its player in the same pass: two players worth 3000 and 4500 give a
// total of 7500, and a side without rows shows 0. The side can be const because the texts are
// reached through its references.
void TeamInfoManager::UpdateData(const Side& side) {
    int gold = 0, raksasas = 0, yaksas = 0;
    for (const auto& row : side.rows) {
        row->UpdateCurrentData();
        // The sums are taken from the players' own values, not from what the rows display.
        gold += row->GetPlayer().goldNetWorth.GetValue();
        raksasas += row->GetPlayer().rakshasaKilled.GetValue();
        yaksas += row->GetPlayer().yakshaKilled.GetValue();
    }
    side.totalGold->SetText(std::to_string(gold));
    side.raksasaKilled->SetText(std::to_string(raksasas));
    side.yaksaKilled->SetText(std::to_string(yaksas));
}

// Knows two tabs, "detail" and "equipment". Another name returns before rows or labels are
// touched, so the last choice stays visible.
void TeamInfoManager::ShowTab(const std::string& tab) {
    const bool isDetail = tab == "detail";
    if (!isDetail && tab != "equipment") return;
    for (const Side* side : {&blue, &red}) {
        for (const auto& row : side->rows) row->ShowDetailStatus(isDetail);
    }
    const auto dress = [](const Ref<Text>& label, bool isChosen) {
        using enum Client::FontMaterialId;
        // Either label may be absent from the template. The chosen one gets COM009 and the other
        // STA004, so both have to be set at each change.
        if (label) label->SetMaterial(Client::ClientResourceManager::LoadTextMaterial(isChosen ? COM009 : STA004));
    };
    dress(battleStatusText, !isDetail);
    dress(heroStatusText, isDetail);
}

// ---- The way there ----

class TeamInfoButton : public PageButton {
public:
    void Fields(FieldList& f) override { f("rankingButton", button); }

protected:
    void Open() override {
        // Until Initialize has run there is no instance, and a press does nothing.
        if (TeamInfoManager::Instance) TeamInfoManager::Instance->Show();
    }
};
ENGINE_COMPONENT(TeamInfoButton);
ENGINE_SHEET(TeamInfoButton, "@corner rankingButton''");

}  // namespace Game
