// `NotificationController`: announces what happens in the match: a short line with the units that it is about, and the
// announcer's voice. Kills that others will remember have a banner of their own: see SpecialNotification.h.
//
// A new line replaces the one that is shown.
#include <array>
#include <set>

#include "battle/ClientGameManager.h"
#include "battle/hud/announcements/NotificationIcon.h"
#include "battle/hud/announcements/SpecialNotification.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/UnitLook.h"
#include "client/AudioEvent.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/audio/Sound.h"
#include "engine/core/Clock.h"
#include "engine/core/Wait.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "game/Capabilities.h"
#include "game/GameState.h"
#include "game/LaneType.h"
#include "game/ids/QuickChatId.h"
#include "game/mode/BaseGameMode.h"
#include "game/targeting/OwnerFinder.h"
#include "game/units/Building.h"
#include "game/units/KsatriyaController.h"

namespace Game {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

/// A unit beside an announcement, and whether its frame is that of allies or enemies.
struct AnnouncedUnit {
    // None hides the icon on that side of the text.
    const IObject* unit = nullptr;
    // Not always the unit's own side: for a fallen tower it is the opposite of the tower's side.
    bool isAlly = false;
};

// Event handlers turn what happens into a text, up to two units and a voice, and pass them to
// `Show`, which fills the line and sets when it ends. `OnFrame` alone switches the canvas, from
// that time and from the banner's state. Kills between heroes go through `AnnounceVictor`, which
// picks either the banner or the line.
class NotificationController : public Component {
public:
    /// Has no player killed a hero yet?
    static bool FirstBlood();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override;

private:
    // Does nothing until the server's snapshot is complete; after that it overwrites the present
    // line and gives it the full time again. An empty voice is silent.
    void Show(const std::string& text, AnnouncedUnit left = {}, AnnouncedUnit right = {}, std::string_view voice = {});
    void ShowMinions(const std::string& text, bool areOurs, std::string_view voice = {});
    void Say(std::string_view voice);
    Task<void> SayWelcome();

    void OnInitialized(ClientGameManager& manager);
    void OnGameStateChanged(GameState state);
    void OnFirstMinionSpawn(bool isAwaited);
    void OnSynchronized();
    void OnDeath(IDeath& death, IObject* source, int timeStamp);
    void OnKsatriyaKilled(int deadObjectId, int killerObjectId, const std::vector<int>& assistObjectIds);
    // Takes one hero's death from the choice of banner or line to the "ALL DOWN" that may follow
    // it.
    Task<void> AnnounceKill(int deadObjectId, int killerObjectId);
    /// One hero has killed another.
    Task<void> AnnounceVictor(SpecialNotificationData data, int deadObjectId);
    void ShowKill(const char* text, int deadObjectId, int killerObjectId, std::string_view voice);
    Task<void> AnnounceStone(int newHolder);
    void OnQuickChat(int sender, QuickChatId chat, int target);
    void OnQuickChatPing(int source, int target, QuickChatId chat);

    Faction GetOwnFaction() const;

    Ref<Text> mainText;
    Ref<NotificationIcon> unit01Obj, unit02Obj;
    float welcomeSFXDelay = 2;

    // Looked up in `OnInitialized`; it may be none, so each use checks it.
    Ref<SpecialNotification> banner;
    Ref<KsatriyaView> playerKsatriya;
    // In seconds of `Clock::Real`. The line is visible while the clock is below it, so the initial
    // 0 means no line.
    double expireTime = 0;
    // The last killer of the Raksasa or, later, the last known holder of the stone; -1 for none.
    // `AnnounceStone` stays quiet when the new holder is the same.
    int raksashaKillerId = -1;
    /// The lanes of each team whose super minions are known.
    std::array<std::set<LaneType>, 2> minionSuperSpawnedNotif;
};

namespace Announce = Client::AudioEvent::Game::Announce;

ENGINE_COMPONENT(NotificationController);
ENGINE_SHEET(NotificationController, "@announcements [unit01Obj #mainText unit02Obj]");

namespace {

// Seconds of real time that a line stays, not counting the time it waits for the banner.
constexpr double Length = 2;
// Game seconds before a line that follows from another event, so that the first one can be read
// and heard.
constexpr float Pause = 1.5f;

const IObject* FindView(int objectId) { return As<IObject>(Application::Current()->GetView(objectId)); }
// No unit counts as not ours; its icon is hidden anyway.
bool IsOurs(const IObject* unit) { return unit && GetSide(unit->GetFaction()) == Client::Side::Ally; }
AnnouncedUnit Announced(const IObject* unit) { return {unit, IsOurs(unit)}; }

/// Whether all heroes of that side are dead.
bool IsAllDown(Faction side) {
    // Players without a hero are passed over. One hero of that side in a state other than `Dead`
    // is enough for false.
    return std::ranges::none_of(ClientGameManager::Current()->GetGameMode()->GetPlayers(), [side](const auto& player) {
        const auto* hero = player ? player->GetKsatriya() : nullptr;
        return hero && hero->GetFaction() == side && hero->GetModel().state != ObjectState::Dead;
    });
}

/// Whether enemies hear the line, too: only thanks and praise.
bool IsForAll(QuickChatId chat) {
    using enum QuickChatId;
    return chat == QC116 || chat == QC118 || chat == QC120 || chat == QC122 || chat == QC124;
}

}  // namespace

// ---- Showing ----

void NotificationController::Show(const std::string& text, AnnouncedUnit left, AnnouncedUnit right,
                                  std::string_view voice) {
    // What a snapshot tells had happened before the player came.
    if (!ClientGameManager::Current()->server.IsSynchronized()) return;
    // Callers pass both plain English lines and texts that `GetLocalizedValue` has already looked
    // up.
    mainText->SetText(Client::Translate(text));
    unit01Obj->SetNotificationIcon(left.unit, left.isAlly);
    unit02Obj->SetNotificationIcon(right.unit, right.isAlly);
    expireTime = Clock::Real() + Length;
    // Brings the canvas up to date at once instead of a frame later; with 0 the end of the line
    // isn't moved.
    OnFrame(0);
    // The voice isn't held back by the banner, only the line is.
    Say(voice);
}
void NotificationController::ShowMinions(const std::string& text, bool areOurs, std::string_view voice) {
    Show(text, {}, {}, voice);
    // Must come after `Show`, which hides both icons because it gets no units here.
    unit01Obj->SetNotificationIcon(ObjectType::Minion, areOurs);
}
void NotificationController::Say(std::string_view voice) {
    if (!voice.empty()) Sound::Post(voice, GetObject());
}

void NotificationController::OnFrame(float dt) {
    // Both at once would reach down to the hero. The line waits until the banner has gone.
    const bool isWaiting = banner && banner->IsShown();
    // Moves the end along with the wait, so that the line keeps its time: one that has 2 seconds
    // left when the banner appears still has about 2 when it goes.
    if (isWaiting) expireTime += dt;
    Get<Canvas>()->SetEnabled(!isWaiting && Clock::Real() < expireTime);
}

Faction NotificationController::GetOwnFaction() const {
    // Without a hero of his own the viewer belongs to neither team, so comparisons with `TeamA` or
    // `TeamB` fail.
    return playerKsatriya ? playerKsatriya->GetFaction() : Faction::Neutral;
}

// ---- The match ----

void NotificationController::OnCreated() {
    const auto manager = ClientGameManager::Current();
    // Kept up to date for `GetOwnFaction`, on which the choice of texts and voices rests.
    manager->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView* view) { playerKsatriya = view; });
    manager->Initialized.Add(this, &NotificationController::OnInitialized);
    manager->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    manager->QuickChatNotificationReceived.Add(this, &NotificationController::OnQuickChat);
    manager->QuickChatPingReceived.Add(this, &NotificationController::OnQuickChatPing);
    manager->SurrenderSuccessNotification.Add(
        this, [this](Faction side) { Show(side == GetOwnFaction() ? "Surrender" : "Enemies Surrender"); });
    manager->BuybackNotification.Add(
        this, [this](int hero) { Show(GetLocalizedValue("ingame_revive"), Announced(FindView(hero))); });
    manager->MegaAncientWarningEvent.Add(this, [this] {
        Show(GetLocalizedValue("mod001_ancientwarning"), {}, {}, "Play_VA_5_Minutes_before_Ancients_are_summoned");
    });
    GlobalEventSystem& events = manager->GetGlobalEventSystem();
    events.DeathEvent.Add(this, &NotificationController::OnDeath);
    events.KsatriyaKilledEvent.Add(this, &NotificationController::OnKsatriyaKilled);
    events.ClientRaksatriyaTransform.Add(this, [this](int hero) {
        if (playerKsatriya) Show("Raksasha has been summoned", Announced(FindView(hero)));
    });
}

void NotificationController::OnInitialized(ClientGameManager& manager) {
    banner = Scenes::FindFirst<SpecialNotification>();
    BaseGameMode& mode = *manager.GetGameMode();
    mode.GetRaksatriyaManager().transformationStoneHolderId.Changed.Add(
        this, [this](int holder) { Forget(AnnounceStone(holder)); });
    // The lines about minions exist in this mode alone.
    if (mode.GetId() == GameModeId::MOD001) {
        // Once the flag is false the first wave has already come, and a player who joins later
        // isn't told of it.
        if (mode.isFirstMinionSpawn) {
            mode.isFirstMinionSpawn.Changed.Add(this, &NotificationController::OnFirstMinionSpawn);
        }
        // Takes over the lanes known so far, so that `OnSynchronized` announces only those that
        // are added from now on.
        minionSuperSpawnedNotif = {mode.teamASuperMinion, mode.teamBSuperMinion};
        mode.DataChanged.Add(this, [this](const auto&) { OnSynchronized(); });
    }
    const GameState state = mode.GetGameState();
    // Someone without a hero who comes during the preparation is welcomed at once. Before that
    // phase everyone waits for the change of state; one who already has his hero in it, or comes
    // after it, hears no welcome.
    if (!playerKsatriya && state > GameState::WaitingLoaders && state <= GameState::PreparationTime) {
        Forget(SayWelcome());
    } else if (state <= GameState::WaitingLoaders) {
        mode.GameStateChanged.Add(this, &NotificationController::OnGameStateChanged);
    }
}

void NotificationController::OnGameStateChanged(GameState state) {
    if (state != GameState::PreparationTime) return;
    // The welcome is said once, so the handler takes itself off before it starts.
    ClientGameManager::Current()->GetGameMode()->GameStateChanged.Remove(this,
                                                                         &NotificationController::OnGameStateChanged);
    Forget(SayWelcome());
}
Task<void> NotificationController::SayWelcome() {
    co_await GameSeconds(welcomeSFXDelay);
    // Voice only: it doesn't pass through `Show`, so neither the snapshot check nor the present
    // line matters.
    Say(Announce::Welcome);
}

void NotificationController::OnFirstMinionSpawn(bool isAwaited) {
    // The flag is true while the first wave is still awaited; its change to false is the spawn.
    if (isAwaited) return;
    ClientGameManager::Current()->GetGameMode()->isFirstMinionSpawn.Changed.Remove(
        this, &NotificationController::OnFirstMinionSpawn);
    ShowMinions("Minion spawned", true, Announce::Showdown);
}

void NotificationController::OnSynchronized() {
    const BaseGameMode& mode = *ClientGameManager::Current()->GetGameMode();
    const auto announce = [this](std::set<LaneType>& known, const std::set<LaneType>& now, Faction side) {
        for (const LaneType lane : now) {
            // `insert` tells whether the lane is new. With one lane known and two in `now`, one
            // line appears. Lanes are not taken out again, so each is announced at most once for a
            // team.
            if (!known.insert(lane).second) continue;
            const bool areOurs = GetOwnFaction() == side;
            ShowMinions(std::string(areOurs ? "Allied" : "Enemy") + " Super Minion spawned", areOurs);
        }
    };
    announce(minionSuperSpawnedNotif[0], mode.teamASuperMinion, Faction::TeamA);
    announce(minionSuperSpawnedNotif[1], mode.teamBSuperMinion, Faction::TeamB);
}

// ---- Deaths ----

void NotificationController::OnDeath(IDeath& death, IObject* source, int) {
    // Heroes are not announced here but in `OnKsatriyaKilled`; kinds without a branch below pass
    // silently.
    auto* unit = As<IObject>(&death);
    if (!unit) return;
    const AnnouncedUnit killer = Announced(source), killed = Announced(unit);
    if (unit->GetObjectType() == ObjectType::Raksasa) {
        Show("HAS KILLED", killer, killed, "Play_VA_Rakshasa_Has_Been_Slayed");
        // The killer is already named in this line, so `AnnounceStone` needn't name him again when
        // he gets the stone.
        raksashaKillerId = source ? source->GetObjectId() : -1;
    } else if (unit->GetObjectType() == ObjectType::Yaksa) {
        Show("HAS KILLED", killer, killed, "Play_VA_Yaksha_Has_Been_Slayed");
    } else if (unit->GetObjectType() == ObjectType::Tower) {
        // In this phase towers fall without a line.
        if (ClientGameManager::Current()->GetGameMode()->GetGameState() == GameState::MegaAncient) return;
        // The source may act for another unit, so the tower is credited to the owner that
        // `OwnerFinder` finds for it.
        const IObject* destroyer = OwnerFinder::Find(source);
        // The frame shows the side that gains from the fall: red when our tower falls, blue
        // otherwise, whatever the destroyer's own faction.
        const AnnouncedUnit left{destroyer, !IsOurs(unit)};
        const auto* tower = As<TowerModel>(Application::Current()->GetModel(unit->GetObjectId()));
        if (unit->GetFaction() == GetOwnFaction()) {
            // The lane is known only to the tower's model; without one the text names no lane.
            const std::string lane = tower ? TextOf(tower->laneType) : "";
            Show(lane + " tower destroyed", left, {}, Announce::AllyTowerDestroyed);
        } else {
            const bool isOwn = destroyer && ClientGameManager::IsPlayersHero(destroyer->GetObjectId());
            Show("Enemy tower destroyed", left, {},
                 isOwn ? Announce::PlayerDestroyTower : Announce::EnemyTowerDestroyed);
        }
    }
}

bool NotificationController::FirstBlood() {
    const auto& players = ClientGameManager::Current()->GetGameMode()->GetPlayers();
    // Empty places among the players count as no kills. The answer stays true until the counters
    // have taken in the first kill, which `AnnounceVictor` relies on.
    return std::ranges::all_of(players, [](const auto& player) { return !player || player->killCount == 0; });
}

void NotificationController::OnKsatriyaKilled(int deadObjectId, int killerObjectId, const std::vector<int>&) {
    // The event can't wait, so the announcement runs on by itself after the handler returns.
    Forget(AnnounceKill(deadObjectId, killerObjectId));
}

Task<void> NotificationController::AnnounceKill(int deadObjectId, int killerObjectId) {
    const auto* fallen = As<IObject>(Application::Current()->GetController(deadObjectId));
    if (!fallen) co_return;
    // Read before the first wait: the fallen unit isn't touched after it.
    const Faction side = fallen->GetFaction();
    const auto* dead = As<const KsatriyaController>(fallen);
    const auto* killer = As<KsatriyaController>(Application::Current()->GetController(killerObjectId));
    // Only a hero killed by a hero can earn a banner. If, say, a tower is the killer, the cast
    // gives none and the plain line is shown.
    if (dead && killer) {
        co_await AnnounceVictor({.killer = killer->GetModel().originalId,
                                 .victim = dead->GetModel().originalId,
                                 .killerFaction = killer->GetFaction(),
                                 .victimFaction = side,
                                 .killerObjectID = killerObjectId,
                                 .isAlly = killer->GetFaction() == GetOwnFaction()},
                                deadObjectId);
    } else {
        ShowKill("HAS KILLED", deadObjectId, killerObjectId, Announce::Collapse);
    }
    // Asked before the pause, so a hero who returns during it doesn't cancel the line.
    if (!IsAllDown(side)) co_return;
    co_await GameSeconds(Pause);
    Show("ALL DOWN", {}, {}, Announce::AllDown);
}

Task<void> NotificationController::AnnounceVictor(SpecialNotificationData data, int deadObjectId) {
    const auto play = [this](const SpecialNotificationData& kill) {
        if (banner) banner->PlayAnimation(kill);
    };
    // Must be asked before the wait for the next frame, while this kill isn't counted yet. The
    // data is played as it was built, with its `notifType` left at the default.
    if (FirstBlood()) co_return play(data);
    const BaseGameMode& mode = *ClientGameManager::Current()->GetGameMode();
    const Player* const of = mode.FindPlayerByObjectId(deadObjectId);
    // The victim's streak has to be read before the wait, while it still stands as it was before
    // this death.
    const int endedStreak = of ? of->killStreakCount.GetValue() : 0;
    co_await NextFrame();  // the players' counters follow
    // The killer's counters are read after the wait, so that they include this kill.
    const Player* const by = mode.FindPlayerByObjectId(data.killerObjectID);
    const int quick = by ? by->shortKillStreakCount.GetValue() : 0;
    data.killerStreakCount = by ? by->killStreakCount.GetValue() : 0;
    constexpr int Famous = 7, Quick = 2;
    // The order sets the rank: quick kills, then an ended streak of 7 or more, then the killer's
    // own long streak, then the plain line.
    if (quick >= Quick) {
        using enum SpecialNotificationType;
        constexpr SpecialNotificationType Quicks[] = {DoubleKill, TripleKill, Brutal, MadSlayer};
        // Two quick kills give place 0, `DoubleKill`; five give place 3, `MadSlayer`; with six,
        // `min` keeps the place at 3.
        data.notifType = Quicks[std::min(quick - Quick, 3)];
        // The streak count stays in the data, so the banner adds the long streak itself: two quick
        // kills within a streak of 4 show `DoubleKill` and then `Uproar`.
        play(data);
    } else if (endedStreak >= Famous) {
        ShowKill("SHUTDOWN", deadObjectId, data.killerObjectID, Announce::Shutdown);
    } else if (auto streak = GenerateLongStreak(data)) {
        // `PlayAnimation` derives a following streak banner from this count; 0 is below its first
        // step of 3 and gives none.
        streak->killerStreakCount = 0;  // so that it is announced only once
        play(*streak);
    } else {
        // The first match wins, so the order matters: the player's own death is also a death on
        // his side and has to be asked first. The last voice is for an enemy killed by someone
        // else.
        ShowKill("HAS KILLED", deadObjectId, data.killerObjectID,
                 ClientGameManager::IsPlayersHero(deadObjectId)          ? Announce::PlayerKilled
                 : data.victimFaction == GetOwnFaction()                 ? Announce::AllyKilled
                 : ClientGameManager::IsPlayersHero(data.killerObjectID) ? Announce::PlayerKill
                                                                         : Announce::EnemyKilled);
    }
}

void NotificationController::ShowKill(const char* text, int deadObjectId, int killerObjectId, std::string_view voice) {
    // Looks up controllers, as `AnnounceKill` does, not views. The killer stands on the left and
    // the fallen on the right.
    const auto find = [](int id) { return Announced(As<IObject>(Application::Current()->GetController(id))); };
    Show(text, find(killerObjectId), find(deadObjectId), voice);
}

// ---- Others ----

Task<void> NotificationController::AnnounceStone(int newHolder) {
    if (!playerKsatriya || newHolder == raksashaKillerId) co_return;
    // Stored before the checks below, so that a holder from the snapshot or an empty place is
    // remembered though no line tells of it.
    raksashaKillerId = newHolder;
    if (newHolder < 1 || !ClientGameManager::Current()->server.IsSynchronized()) co_return;
    co_await GameSeconds(Pause);
    // Reads the field and not `newHolder`: if the stone changes hands during the pause, the line
    // names the latest holder.
    Show("Seized Raksasha's blessing", Announced(FindView(raksashaKillerId)));
}

void NotificationController::OnQuickChat(int sender, QuickChatId chat, int target) {
    const IObject* from = FindView(sender);
    if (!from) return;
    const bool isPlayer = ClientGameManager::Current()->GetUserRole() == UserRole::Player;
    // A player gets the enemies' lines only if they are meant for all; viewers in other roles get
    // those of both teams.
    if (isPlayer && from->GetFaction() != GetOwnFaction() && !IsForAll(chat)) return;
    // 0 stands for a line without a target.
    const IObject* to = target != 0 ? FindView(target) : nullptr;
    Show(Client::LocalizedData::GetQCData(chat).chatText, Announced(from), Announced(to),
         Client::AudioEvent::Game::QuickChat::Get(chat));
}
void NotificationController::OnQuickChatPing(int source, int target, QuickChatId chat) {
    // Referees see no pings, though chat lines reach them.
    if (ClientGameManager::Current()->GetUserRole() == UserRole::Referee) return;
    const IObject *from = FindView(source), *to = FindView(target);
    Show(Client::LocalizedData::GetQCData(chat).chatText, Announced(from), Announced(to),
         Client::AudioEvent::Game::QuickChat::Get(chat));
}

void NotificationController::Fields(FieldList& f) {
    f.Beside<Canvas>()("mainText", mainText)("unit01Obj", unit01Obj)("unit02Obj", unit02Obj);
    f("welcomeSFXDelay", welcomeSFXDelay);
}

}  // namespace Game
