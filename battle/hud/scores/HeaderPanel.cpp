// `HeaderPanel`: both teams with their kills, and the time between them. The player's own team stands on the left.
#include <vector>

#include "battle/ClientGameManager.h"
#include "battle/hud/scores/HeaderPlayerInfo.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

// Fills a row of hero tiles, two kill totals and a clock, all seen from the side of the hero being
// followed. When that hero's side changes, Initialize assigns the tiles anew and subscribes to the
// kills again. The clock doesn't depend on the side: OnFrame reads it from the game mode. The end
// of the game hides the whole panel.
class HeaderPanel : public Component {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override;

private:
    /// As soon as the player's side is known; a spectator's is that of the hero whom he watches.
    void Initialize(Faction playerFaction);
    void HidePlayers();
    void UpdateTotalKill();

    Ref<SceneObject> BattleTimeBG;
    Ref<Text> blueTeamTotal, redTeamTotal, battleTime;
    std::vector<Ref<HeaderPlayerInfo>> headerTeamPlayerList;

    Subscriptions kills;
    Faction faction{};
    int previousSecond = -1;
};

ENGINE_COMPONENT(HeaderPanel);
ENGINE_SHEET(
    HeaderPanel,
    "@score headerTeamPlayerList0:54 headerTeamPlayerList1:54 headerTeamPlayerList2:54 headerTeamPlayerList3:54 "
    "headerTeamPlayerList4:54 [#blueTeamTotal:54 battleTime:104 #redTeamTotal:54] headerTeamPlayerList5:54 "
    "headerTeamPlayerList6:54 headerTeamPlayerList7:54 headerTeamPlayerList8:54 headerTeamPlayerList9:54");

namespace {

// The first TeamSize tiles belong to the own team and the rest to the other.
constexpr std::size_t TeamSize = BaseGameMode::PlayerCount / 2;

Faction OtherOf(Faction faction) { return faction == Faction::TeamB ? Faction::TeamA : Faction::TeamB; }

}  // namespace

void HeaderPanel::Fields(FieldList& f) {
    f("blueTeamTotal", blueTeamTotal)("redTeamTotal", redTeamTotal)("battleTime", battleTime);
    f("headerTeamPlayerList", headerTeamPlayerList, BaseGameMode::PlayerCount).Optional("BattleTimeBG", BattleTimeBG);
}

void HeaderPanel::OnCreated() {
    HidePlayers();
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView* view) {
        // Left and right depend on the side alone, so moving to another hero of the same side
        // rebuilds nothing.
        if (view && view->GetFaction() != faction) Initialize(view->GetFaction());
    });
    manager->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

// SetKsatriya turns a tile on again when it finds its hero, so only places in use come back.
void HeaderPanel::HidePlayers() {
    for (const auto& tile : headerTeamPlayerList) tile->GetObject().SetActive(false);
}

void HeaderPanel::Initialize(Faction playerFaction) {
    faction = playerFaction;
    const bool isTeamB = faction == Faction::TeamB;
    if (BattleTimeBG) {
        Vec3 scale = BattleTimeBG->GetTransform().GetLocalScale();
        // Mirrored for team B. Taking the absolute value first makes this repeatable: a scale of
        // -1 stays -1 when team B is set again, instead of flipping back.
        scale.x = isTeamB ? -std::abs(scale.x) : std::abs(scale.x);
        BattleTimeBG->GetTransform().SetLocalScale(scale);
    }
    using enum Client::FontMaterialId;
    blueTeamTotal->SetMaterial(Client::ClientResourceManager::LoadTextMaterial(HDR001));
    redTeamTotal->SetMaterial(Client::ClientResourceManager::LoadTextMaterial(HDR002));

    BaseGameMode& mode = *ClientGameManager::Current()->GetGameMode();
    HidePlayers();  // teams may differ in size
    std::size_t own = 0, others = TeamSize;
    for (const auto& player : mode.GetPlayers()) {
        const auto* hero = player ? player->GetKsatriya<IObject>() : nullptr;
        if (!hero) continue;
        const bool isOwn = player->GetFaction() == faction;
        const std::size_t place = isOwn ? own++ : others++;
        // A surplus player gets no tile. With teams of five, a sixth player of the own team would
        // get place 5, which is the other team's first tile. Players without a hero were skipped
        // earlier and use up no place.
        if (place >= (isOwn ? TeamSize : headerTeamPlayerList.size())) continue;
        headerTeamPlayerList[place]->SetKsatriya(hero->GetObjectId(), !isOwn);
    }
    // Without this, each change of side would add another handler per team, and one kill would
    // refresh the totals several times.
    kills.Clear();
    for (auto& [side, team] : mode.GetTeams()) team.TotalKillChanged.Add(&kills, [this](int) { UpdateTotalKill(); });
    // The event only reports later changes, so the present totals are written once here.
    UpdateTotalKill();
}

void HeaderPanel::UpdateTotalKill() {
    auto& teams = ClientGameManager::Current()->GetGameMode()->GetTeams();
    const auto show = [&teams](const Ref<Text>& text, Faction side) {
        const auto team = teams.find(side);
        if (team != teams.end()) text->SetText(std::to_string(team->second.GetTotalKill()));
    };
    // The blue text shows the followed side and the red one its opponent, whichever of the two
    // teams that is. A side missing from the map leaves its text as it was.
    show(blueTeamTotal, faction);
    show(redTeamTotal, OtherOf(faction));
}

void HeaderPanel::OnFrame(float) {
    const BaseGameMode* mode = ClientGameManager::Current()->GetGameMode();
    // From the end of the game on, the clock keeps the last time it showed.
    if (!mode || mode->GetGameState() >= GameState::End) return;
    // Times below zero are shown without their sign: -5000 gives 5 and "00:05", while 83456 gives
    // 83 and "01:23".
    const int second = std::abs(mode->GetGameTime() / 1000);
    // Writes the text only when the second changes. The starting value of -1 can't equal an
    // absolute value, so the first frame with a running mode writes.
    if (std::exchange(previousSecond, second) == second) return;
    battleTime->SetText(Format("{0:00}:{1:00}", second / 60, second % 60));
}

}  // namespace Game
