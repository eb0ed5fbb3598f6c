/*
 * Posts a single sound event on the component's own object and afterwards steers it through named
 * sound states. Each music state has a wish with a flag and an end time: Raise sets the flag and
 * enters the state if the running one lets it follow, Lower clears it and may hand over to the
 * most important wish left. Battle events raise and prolong wishes, and OnFrame takes back those
 * whose time is over. The handlers are connected once the battle is initialized, and the end of
 * the match puts the machine into a state that no wish can leave.
 */
#include "battle/views/world/GameSceneBGM.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/scene/Scene.h"
#include "game/targeting/ObjectFilter.h"
#include "game/targeting/OwnerFinder.h"

namespace Game {

using Engine::As;
using Engine::Sound::SetState;

ENGINE_COMPONENT(GameSceneBGM);

namespace {

using enum BGMStateEnum;

// Packs states into a bit mask, where state number n takes bit n. Set(battle, raksatriya) has bits
// 6 and 10, which is 64 + 1024 = 1088; Has shifts the wanted bit down to test it.
constexpr auto Set = [](auto... states) { return (0u | ... | (1u << unsigned(states))); };
constexpr bool Has(unsigned set, BGMStateEnum state) { return set >> unsigned(state) & 1; }

constexpr unsigned Fights = Set(battle, raksatriya);

/// By state.
const struct {
    // The rows must stay in the order of BGMStateEnum, because its number is the index here. No
    // row lists itself as a follower, so raising the running state again doesn't restart its
    // music.
    const char* sound;
    /// The states that may start without waiting for the end of this one.
    unsigned followers;
    /// Whether the state ends when nothing wishes it any more. Others last until another one starts.
    bool endsByItself;
} States[] = {
    {"Default", Set(megaAncient, playerDeath, wiped_all_win, jungle, raksasa, yaksa) | Fights, false},
    {"Ancient", Set(playerDeath), false},
    {"Death", Set(playerRespawn, wiped_all_death), false},
    {"Respawn", 0, true},
    {"Wiped_All_Win", Set(playerDeath), true},
    {"Wiped_All_Lose", Set(playerRespawn), true},
    {"Battle", Set(megaAncient, playerDeath, wiped_all_win, raksasa, yaksa, raksatriya), true},
    {"Jungle", Set(playerDeath) | Fights, true},
    {"Rakshasa_Battle", Set(playerDeath, wiped_all_win) | Fights, true},
    {"Yaksha", Set(playerDeath, wiped_all_win) | Fights, true},
    {"Raksatriya", 0, true},
    {"", 0, false},
};

/// The most important one first.
constexpr BGMStateEnum Importance[] = {playerRespawn, playerDeath, wiped_all_death, megaAncient, raksatriya,
                                       raksasa,       yaksa,       battle,          jungle,      wiped_all_win};

/// The states that end some time after the last event that caused them.
constexpr BGMStateEnum Timed[] = {playerRespawn, wiped_all_win, wiped_all_death, jungle, raksasa, yaksa, battle};

int GetTime() { return GameApplication::Current()->GetGameMode()->GetGameTime(); }

/// Whether a unit has less than a tenth of its hit points left.
bool IsDying(IObject& unit) {
    constexpr float Rest = 0.1f;
    auto* mortal = As<IHp>(&unit);
    // Units without hit points are never dying. With a maximum of 2000 this holds at 199 but not
    // at 200, and it holds for a unit at zero too.
    return mortal && mortal->GetCurrentHp() < mortal->GetTotalMaxHp() * Rest;
}

}  // namespace

void GameSceneBGM::Fields(Engine::FieldList& f) {
    f("bgm", bgm);
    f.Optional("distanceThresholdToPlayBGM", distanceThresholdToPlayBGM);
    f.Optional("timeToStartRespawnBGM", timeToStartRespawnBGM);
    f.Optional("timeToStartMegaAncientBGM", timeToStartMegaAncientBGM);
    f.Optional("endRespawnDuration", endRespawnDuration).Optional("endJungleDuration", endJungleDuration);
    f.Optional("endRaksasaBGMDuration", endRaksasaBGMDuration).Optional("endWipedAllDuration", endWipedAllDuration);
    f.Optional("endBattleBGMDuration", endBattleBGMDuration);
}

// ---- The beginning ----

void GameSceneBGM::OnCreated() {
    // The event system of the battle is first asked for in OnBattleReady, so nothing is heard from
    // it before the manager has been initialized.
    ClientGameManager::Current()->Initialized.Add(this, [this] { OnBattleReady(); });
}

void GameSceneBGM::OnStarted() {
    // If the battle's scene is active already, no change of scene need be awaited, and the music
    // begins at once with the loop instead of the early piece.
    if (&Engine::Scenes::GetActive() == GetObject().GetScene()) return Begin("BGM_InGame_Loop");
    // Waits until the loading screen is gone.
    Engine::Scenes::ActiveChanged.Add(this, [this](Engine::Scene*, Engine::Scene* active) {
        // The scene can become active more than once. The id is zero until something has been
        // posted, which keeps a second music from starting over the first.
        if (active != GetObject().GetScene() || bgmAudioEvent != 0) return;
        Begin("Early_Game_0min");
    });
}

void GameSceneBGM::Begin(const std::string& quiet) {
    bgmAudioEvent = Engine::Sound::Post(bgm, GetObject());
    // This matches currBgmState, which starts as neutral, so Enter isn't needed here.
    SetState("BGM_InGame", "Default");
    SetState("BGM_InGame_Default", quiet);
}

void GameSceneBGM::OnBattleReady() {
    // OnFrame does nothing until this is set, since it reads the battle time and the player's
    // hero.
    gameActive = true;
    const auto gameManager = ClientGameManager::Current();
    GlobalEventSystem& events = gameManager->GetGlobalEventSystem();
    events.DamageEvent.Add(this, &GameSceneBGM::OnDamaged);
    events.DeathEvent.Add(this, &GameSceneBGM::OnDeath);
    events.ClientRaksatriyaTransform.Add(this, [this] { Raise(raksatriya); });
    events.ClientRaksatriyaRevert.Add(this, [this] { Lower(raksatriya); });
    gameManager->GameFinished.Add(this, &GameSceneBGM::OnGameFinished);
    gameManager->BuybackNotification.Add(this, &GameSceneBGM::OnBuyback);
    gameManager->server.Synchronized.Add(this, &GameSceneBGM::OnSynchronized);
}

void GameSceneBGM::OnSynchronized() {
    for (const auto* hero : ClientGameManager::Current()->FindViews<IRaksatriyaView>()) {
        // Reads the present state of the heroes instead of waiting for a transform event. Raising
        // the wish again does no harm, since it is only a flag.
        if (hero->IsRaksatriya()) Raise(raksatriya);
    }
}

// ---- Wishes ----

void GameSceneBGM::Raise(BGMStateEnum state) {
    WishOf(state).isRaised = true;
    // A wish that may not start now stays raised for EnterMostImportant. Jungle can't follow
    // battle, for example, so it waits until battle ends and is entered only if its own time
    // hasn't run out by then.
    if (Has(States[std::size_t(currBgmState)].followers, state)) Enter(state);
}

void GameSceneBGM::Lower(BGMStateEnum state) {
    // The flag must be cleared first, or EnterMostImportant could choose the same state again.
    WishOf(state).isRaised = false;
    // Lowering playerDeath or megaAncient leaves the music as it is, because their rows don't end
    // by themselves.
    if (currBgmState == state && States[std::size_t(state)].endsByItself) EnterMostImportant();
}

void GameSceneBGM::Prolong(BGMStateEnum state, float seconds) {
    // Replaces the old end, even by an earlier one, and doesn't raise the wish. At 60000 ms, 4
    // seconds give an end of 64000.
    WishOf(state).end = GetTime() + Engine::Truncate(seconds * 1000);
}

void GameSceneBGM::Enter(BGMStateEnum state) {
    currBgmState = state;
    // A raksasa close to death has a sound of its own, so the same state can be entered twice with
    // different music.
    SetState("BGM_InGame", state == raksasa && isRaksasaDying ? "Rakshasa_Death" : States[std::size_t(state)].sound);
    if (state == neutral) SetState("BGM_InGame_Default", "BGM_InGame_Loop");
    if (state == megaAncient) SetState("BGM_Ancient", "BGM_Ancient_Loop");
    // The respawn music is timed from its entry, not from the event that raised it.
    if (state == playerRespawn) Prolong(state, endRespawnDuration);
}

void GameSceneBGM::EnterMostImportant() {
    const auto* next = std::ranges::find_if(Importance, [this](BGMStateEnum state) { return WishOf(state).isRaised; });
    // The megaAncient wish is never lowered. Once its time has come, the music therefore falls
    // back to that state instead of neutral.
    Enter(next == std::end(Importance) ? neutral : *next);
}

void GameSceneBGM::OnFrame(float) {
    if (!gameActive) return;
    // The default of 1440 seconds is 1,440,000 ms, or 24 minutes of battle time. The flag makes
    // this happen once.
    if (!hasMegaAncientTimeCome && GetTime() >= Engine::Truncate(timeToStartMegaAncientBGM * 1000)) {
        hasMegaAncientTimeCome = true;
        Raise(megaAncient);
    }
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    // The death wish is tested as well, because a short remaining time alone doesn't show that the
    // hero has died.
    if (WishOf(playerDeath).isRaised && hero && float(hero->GetRemainingRespawnTime()) < timeToStartRespawnBGM) {
        // Lowering the death wish doesn't stop its music, so the respawn music can still follow it
        // directly.
        Lower(playerDeath);
        Raise(playerRespawn);
    }
    for (const BGMStateEnum state : Timed) {
        // A state lasts through its end millisecond. If two run out in one frame, lowering the
        // first may enter the second, which this loop then lowers in its turn.
        if (!WishOf(state).isRaised || GetTime() <= WishOf(state).end) continue;
        // The next raksasa fight must begin with the normal music again.
        if (state == raksasa) isRaksasaDying = false;
        Lower(state);
    }
}

// ---- What happens ----

void GameSceneBGM::OnDamaged(IObject& unit, IObject* source, float, DamageType, DamageSourceType, bool, int, int) {
    // This comes before the search for an attacker, so damage without one counts too. The ancient
    // of either team can cause the change, but only once.
    if (unit.GetObjectType() == ObjectType::MegaAncient && hasMegaAncientTimeCome && !isMegaAncientDying &&
        IsDying(unit)) {
        isMegaAncientDying = true;
        if (currBgmState == megaAncient) SetState("BGM_Ancient", "BGM_Ancient_Final");
    }
    IObject* attacker = OwnerFinder::Find(source);
    if (!attacker) return;
    if (ClientGameManager::IsPlayersHero(attacker->GetObjectId())) return OnPlayerStrikes(*attacker, unit);
    if (!ClientGameManager::IsPlayersHero(unit.GetObjectId())) return;
    // A unit that strikes back keeps a fight going, but doesn't begin one.
    const ObjectType type = attacker->GetObjectType();
    // Prolong raises nothing, so being hit by a hero can't start the battle music. The other kinds
    // also need their own music to be running.
    if (type == ObjectType::Ksatriya) Prolong(battle, endBattleBGMDuration);
    if (type == ObjectType::Creep && currBgmState == jungle) Prolong(jungle, endJungleDuration);
    if (type == ObjectType::Raksasa && currBgmState == raksasa) Prolong(raksasa, endRaksasaBGMDuration);
    if (type == ObjectType::Yaksa && currBgmState == yaksa) Prolong(yaksa, endJungleDuration);
}

void GameSceneBGM::OnPlayerStrikes(IObject& hero, IObject& unit) {
    const std::pair<ObjectType, std::pair<BGMStateEnum, float>> fights[] = {
        {ObjectType::Ksatriya, {battle, endBattleBGMDuration}},
        {ObjectType::Creep, {jungle, endJungleDuration}},
        {ObjectType::Raksasa, {raksasa, endJungleDuration}},
        {ObjectType::Yaksa, {yaksa, endJungleDuration}},
    };
    const auto* fight = std::ranges::find(fights, unit.GetObjectType(), [](const auto& each) { return each.first; });
    // Targets outside the table, such as towers, and damage that the hero does to itself leave the
    // music alone.
    if (fight == std::end(fights) || unit.GetObjectId() == hero.GetObjectId()) return;
    const auto [state, seconds] = fight->second;
    Prolong(state, seconds);
    // The flag is set by the first strike on a dying raksasa even while other music runs, so a
    // later Enter picks the right sound. Further strikes don't enter the state again.
    if (state == raksasa && IsDying(unit) && !std::exchange(isRaksasaDying, true) && currBgmState == raksasa) {
        Enter(raksasa);
    }
    const auto from = ObjectFilter::PositionOf(&hero), to = ObjectFilter::PositionOf(&unit);
    const float reach = distanceThresholdToPlayBGM / 100;
    // The default of 800 gives a reach of 8 units, compared as squares: 64 or more is too far.
    // Unknown positions count as near. A distant strike has still prolonged the state above, but
    // doesn't raise it.
    if (!from || !to || DistanceSquared(*from, *to) < reach * reach) Raise(state);
}

void GameSceneBGM::OnDeath(IDeath& unit, IObject*, int) {
    if (unit.GetObjectType() == ObjectType::Raksasa && currBgmState == raksasa && isRaksasaDying) {
        // Gives the death music its full time after the last blow, in place of the end set by the
        // last strike.
        Prolong(raksasa, endRaksasaBGMDuration);
    }
    if (unit.GetObjectType() != ObjectType::Ksatriya) return;
    constexpr int TeamSize = BaseGameMode::PlayerCount / 2;
    const auto& players = GameApplication::Current()->GetGameMode()->GetPlayers();
    const auto dead = std::ranges::count_if(players, [&unit](const auto& player) {
        const auto* hero =
            player && player->GetFaction() == unit.GetFaction() ? player->template GetKsatriya<IDeath>() : nullptr;
        // The unit itself is counted whatever IsDead says at this moment. Empty player slots
        // aren't counted, so a team with a free slot never reaches TeamSize.
        return hero && (hero == &unit || hero->IsDead());
    });
    if (dead == TeamSize) {
        const Player* player = ClientGameManager::CurrentPlayer();
        // Without a current player, a wipe of either team takes the winning music.
        const BGMStateEnum state =
            player && player->GetFaction() == unit.GetFaction() ? wiped_all_death : wiped_all_win;
        Prolong(state, endWipedAllDuration);
        Raise(state);
    } else if (ClientGameManager::IsPlayersHero(unit.GetObjectId())) {
        Raise(playerDeath);
    }
}

void GameSceneBGM::OnBuyback(int objectId) {
    if (!ClientGameManager::IsPlayersHero(objectId)) return;
    Lower(playerDeath);
    // The order matters: respawn may follow wiped_all_death directly. If that were lowered first,
    // another wish could take over whose music respawn may not interrupt.
    Raise(playerRespawn);
    Lower(wiped_all_death);
}

void GameSceneBGM::OnGameFinished() {
    // The result state has no followers and no wish, so later events can't change the music, and a
    // second call ends here.
    if (std::exchange(currBgmState, result) == result) return;
    const Player* player = ClientGameManager::CurrentPlayer();
    if (!player) return;
    if (player->matchWin == MatchResultType::Win) SetState("BGM_InGame", "Winning");
    if (player->matchWin == MatchResultType::Lose) SetState("BGM_InGame", "Losing");
}

}  // namespace Game
