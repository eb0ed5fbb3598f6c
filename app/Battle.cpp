// A match against bots, and pictures of one.
#include "app/LocalMatch.h"
#include "battle/ClientGameManager.h"
#include "battle/input/buttons/RaksatriyaChooserButton.h"
#include "battle/views/KsatriyaView.h"
#include "client/session/Drafting.h"
#include "engine/core/App.h"
#include "engine/core/Random.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "game/mode/Classic.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"
#include "peers/world/Luck.h"
#include "peers/world/Matches.h"

namespace {

using namespace Engine;

/// From the loading screen to the result, with a back end behind it.
Task<> OpenBattle() {
    // A fresh seed goes to the matches and to luck before the draft is skipped, so both are set
    // when the room comes into being. The loading screen then gets the room's number and its
    // drafting status, as it would after a real draft.
    Peers::BackEnd& backEnd = Peers::Stage::Get().backEnd;
    const auto seed = std::uint32_t(Random::Whole(1, 1'000'000'000));
    backEnd.Know<Peers::Matches>().options.seed = seed;
    backEnd.Know<Peers::Luck>().Begin(seed);
    const int room = backEnd.Know<Peers::Draft>().Skip(Game::ServerGameMode::CLASSIC_CUSTOM).id;
    Menu::Match::BattleLoadingController::Load(room, Client::SessionData::GetDraftingStatus(room));
    co_return;
}
ENGINE_SAMPLE("battle", OpenBattle);

/// Does the player's hero cast at an enemy hero next to it?
bool IsInFight() {
    const auto battle = Game::ClientGameManager::Current();
    const auto hero = battle->GetPlayerKsatriya();
    // There may be no hero to ask yet, which counts as no fight. So does a hero that is doing
    // anything but using a skill.
    if (!hero || hero->GetModel().state != Game::ObjectState::Skill) return false;
    const auto isClose = [&](const Game::KsatriyaView* other) {
        constexpr float Near = 5;
        // The other hero must be of another faction, visible, alive and less than 5 units away.
        // One at exactly 5 doesn't count.
        return other->GetFaction() != hero->GetFaction() && other->visible && !other->IsDead() &&
               Distance(other->GetTransform().GetPosition(), hero->GetTransform().GetPosition()) < Near;
    };
    return std::ranges::any_of(battle->FindViews<Game::KsatriyaView>(), isClose);
}

/// All announcements of the battle, one after the other.
Task<> ShowAnnouncements() {
    const auto match = co_await BeginBattle(3);
    co_await GameSeconds(5);
    const auto battle = Game::ClientGameManager::Current();
    const auto heroes = battle->FindViews<Game::KsatriyaView>();
    // Both events are raised on the client alone, with the first and the last hero in its list.
    // Nobody dies in the server's match, so the picture doesn't depend on how the bots fare.
    battle->GetGlobalEventSystem().OnKsatriyaKilled(heroes.back()->GetObjectId(), heroes.front()->GetObjectId(),
                                                    std::vector<int>());
    battle->BuybackNotification.Raise(heroes.front()->GetObjectId());
    co_await GameSeconds(1);
    co_await TakePicture("battle, announcements");
}
ENGINE_PICTURES(62, ShowAnnouncements);

/// A hero behind a strong shield, hidden in tall grass, in the middle of its combo.
Task<> ShowOverhead() {
    const auto match = co_await BeginBattle(3);
    co_await GameSeconds(5);
    // The client's model is changed directly and the server's match knows nothing of it. The wait
    // before the picture is therefore short: it gives the views time to follow.
    Game::KsatriyaModel& hero = Game::ClientGameManager::Current()->GetPlayerKsatriya()->GetModel();
    hero.inBush = true;
    hero.shield = 2500;
    hero.currentComboCount = 2;
    // This is a moment and not a length, so it is counted from the battle's current time stamp. A
    // bare 1000 would lie in the past of a match that has run longer than that.
    hero.comboWindowTime = static_cast<float>(Game::ClientGameManager::Current()->GetCurrentTimeStamp() + 1000);
    co_await GameSeconds(0.2);
    co_await TakePicture("battle, above a hero");
}
ENGINE_PICTURES(62, ShowOverhead);

/// The connection is lost while the team votes in a paused match.
Task<> ShowSigns() {
    const auto match = co_await BeginBattle(3);
    co_await GameSeconds(5);
    const auto battle = Game::ClientGameManager::Current();
    // Three signs at once, each raised by hand at the client: the server goes on running, and
    // neither the pause nor the vote exists there.
    battle->server.Disconnected.Raise();
    battle->GetGameMode()->PausedChanged.Raise(true);
    As<Game::ISurrender>(battle->GetGameMode())
        ->VoteSurrender(Game::Faction::TeamA, 2, 1, {}, battle->GetCurrentTimeStamp());
    co_await GameSeconds(0.7);
    co_await TakePicture("battle, signs");
}
ENGINE_PICTURES(63, ShowSigns);

/// The page about the player's hero, and his death.
void ShowHeroStatus() {
    // A plain function can't co_await, so Await runs the app until the match has begun.
    const auto match = App::Current().Await(BeginBattle(3));
    Peers::Player player;
    player.Run(5);
    Peers::Hero &own = *match->server->match->GetHeroes()[0], &enemy = *match->server->match->GetHeroes()[5];
    // The buff is given on the server's side, and the run after it lets it reach the client, where
    // its icon must exist before Find(...).front() is used.
    own.AddBuff(Game::BuffId::RAK001_Slow, 1, enemy);
    player.Run(0.5);
    // The finger stays down until after the picture, since the buff's text is wanted while its
    // icon is held.
    player.touch.Press(*Peers::Player::Find("buffIconButton").front());
    player.Run(0.2);
    player.TakePicture("status, a buff");
    player.touch.Release();
    player.Tap("infoButton");
    player.TakePicture("status, skills");
    player.Tap("comboInfoButton");
    player.TakePicture("status, combo");
    player.Tap("hideButtonRight");
    own.RaiseSkill(0);
    // The damage is meant to exceed the health of any hero this early, so that the next picture
    // shows the player's hero dead.
    own.Suffer({.damage = 10'000}, enemy);
    player.Run(1);
    player.TakePicture("status, dead");
}
ENGINE_PICTURES(64, ShowHeroStatus);

/// A spectator, who goes from one hero to another.
void ShowSpectator() {
    // Hero 0 keeps the one from the setup. As a spectator takes no hero over, the server doesn't
    // wait for a player and bots play all of them.
    const auto match = App::Current().Await(BeginBattle(12, 0, 0, Game::UserRole::Spectator));
    Peers::Player player;
    player.Run(60);
    player.TakePicture("spectator");
    player.Tap("button", 7);
    player.Run(20);
    player.TakePicture("spectator, another hero");
    while (!Game::ClientGameManager::Current()->IsGameFinished()) player.Run(1);
    player.Run(5);
    player.TakePicture("spectator, the end");
}
ENGINE_PICTURES(66, ShowSpectator);

// One match from its start to its end. A bot takes the player's hero, and the client is then asked
// every 0.1 s whether that hero is in a fight, and later every second whether the game is over.
// Neither wait has a time limit, so both rely on the bots to get there.
Task<> ShowBattle() {
    const auto match = co_await BeginBattle(12);
    co_await GameSeconds(5);
    co_await TakePicture("battle, the start");
    match->server->match->GetHeroes()[0]->SetUser(0);  // a bot plays on for the player
    while (!IsInFight()) co_await GameSeconds(0.1);
    // Lets the cast that was just noticed unfold before the picture.
    co_await GameSeconds(0.3);
    co_await TakePicture("battle, a fight");
    while (!Game::ClientGameManager::Current()->IsGameFinished()) co_await GameSeconds(1);
    co_await GameSeconds(1);
    co_await TakePicture("battle, the end");
}
ENGINE_PICTURES(60, ShowBattle);

/// The player's hands on the controls: one walks, the other one learns a skill and aims it.
void ShowControls() {
    const auto match = App::Current().Await(BeginBattle(3));
    Peers::Player player;
    player.Run(4);
    player.TakePicture("controls");
    // The skill has to be learned before the second finger can aim it.
    player.Tap("levelUpButton");
    // The first finger goes down on the left and is pulled by 100 and 70, which makes the hero
    // walk. It isn't lifted in this function, so he still walks when the skill is cast.
    player.touch.Press({330, 260});
    player.touch.Move({430, 330});
    // The last argument tells the fingers apart: 1 is the second one, and leaving it out means the
    // first.
    player.touch.Press(*Peers::Player::Find("skillButton").front(), 1);
    player.touch.Move({1350, 250}, 1);
    player.Run(0.5);
    player.TakePicture("controls, two fingers");
    // Lifting only the second finger casts the skill where it was aimed.
    player.touch.Release(1);
    player.Run(0.5);
    player.TakePicture("controls, a skill was cast");
}
ENGINE_PICTURES(61, ShowControls);

/// What each kind of skill would hit, and where a cast is about to be cancelled.
void ShowAiming() {
    // Each row takes a player's place in the match and the slot of a skill whose aim has that
    // shape. The row for the cone, for instance, uses the hero in place 7 and his first skill.
    constexpr struct {
        const char* kind;
        int playerIndex, slot;
        // How far the finger is dragged from the middle of the button. None of the rows gives its
        // own, so all use this one.
        Vec2 aim{70, 60};
    } Aims[] = {{"line", 1, 1},   {"circle", 1, 0}, {"cone", 7, 0},
                {"around", 0, 0}, {"at one", 3, 0}, {"charging", 2, 1}};
    for (const auto& [kind, playerIndex, slot, aim] : Aims) {
        // Which hero is the player's is settled when a match begins, so each row needs a match of
        // its own.
        const auto match = App::Current().Await(BeginBattle(3, playerIndex));
        Peers::Player player;
        player.Run(4);
        auto& hero = *match->server->match->GetHeroes()[std::size_t(playerIndex)];
        // Places below 5 are one team and the rest the other, so the enemy is the first hero of
        // the opposite team: place 5 for player 1, place 0 for player 7.
        auto& enemy = *match->server->match->GetHeroes()[playerIndex < 5 ? 5 : 0];
        constexpr Vec2 River{-12, 12};
        hero.PutAt(River);
        // The enemy stands about 2.8 units away, towards the side that the player's team faces.
        // For player 1 that is (-10, 14), for player 7 it is (-14, 10).
        enemy.PutAt(River + Vec2{2, 2} * (playerIndex < 5 ? 1.0f : -1.0f));
        hero.GainExperience(400);
        hero.RaiseSkill(slot);
        player.Run(0.5);
        const auto& button = *As<const Component>(Peers::Player::Find("skillButton")[std::size_t(slot)]);
        player.touch.Press(button);
        const RectTransform& rect = *button.GetObject().GetRect();
        // The offset is added in the button's own coordinates and only then turned into a place on
        // the screen.
        player.touch.Move(RectToScreen(rect, rect.GetRect().Center() + aim));
        player.Run(0.9);
        player.TakePicture(fmt::format("aiming, {}", kind));
        // Comparing with a string_view compares the text; two plain pointers would be compared by
        // address.
        if (kind == std::string_view("line")) {
            player.touch.Move(RectToScreen(
                *As<const Component>(Peers::Player::Find("cancelButton").front())->GetObject().GetRect(), {0, 0}));
            player.TakePicture("aiming, about to cancel");
        }
        // In the row for the line the finger is on the cancel button by now, so nothing is cast.
        // In the others it lifts at the aim.
        player.touch.Release();
        // The match is kept across scenes, so the next one wouldn't replace it. It is destroyed by
        // hand, and the short run lets that take effect.
        Destroy(match);
        player.Run(0.1);
    }
}
ENGINE_PICTURES(61, ShowAiming);

/// Skills that reach a hero wherever he is, and the choice of who becomes the raksatriya.
void ShowHeroFans() {
    // The hero ids are put in the player's place. Each of the two has a third skill that picks its
    // target from a fan of heroes: his own team for 14, the other one for 21.
    for (const auto& [hero, kind] : {std::pair{14, "allies"}, std::pair{21, "enemies"}}) {
        const auto match = App::Current().Await(BeginBattle(3, 0, hero));
        Peers::Player player;
        player.Run(4);
        constexpr float Much = 9000;
        match->server->match->GetHeroes()[0]->GainExperience(Much);
        match->server->match->GetHeroes()[0]->RaiseSkill(2);
        // Far from where the heroes start, to show that distance doesn't matter to the choice.
        match->server->match->GetHeroes()[5]->PutAt({-36, -36});
        player.Run(0.5);
        const auto& button = *As<const Component>(Peers::Player::Find("skillButton")[2]);
        player.touch.Press(button);
        const RectTransform& rect = *button.GetObject().GetRect();
        player.touch.Move(RectToScreen(rect, rect.GetRect().Center() + Vec2{-60, 100}));
        player.TakePicture(fmt::format("aiming, one of the {}", kind));
        player.touch.Release();
        if (kind == std::string_view("allies")) {
            // The hero who kills the raksasa gets its stone.
            match->server->match->FillJungle();
            player.Run(0.5);
            for (const auto& unit : match->server->match->field.GetUnits()) {
                if (unit->GetType() != Game::ObjectType::Raksasa) continue;
                // Far more than the unit can have, with the player's hero as the one who deals it,
                // so that the kill is his.
                unit->Suffer({.damage = 1e6f, .type = Game::DamageType::Pure}, *match->server->match->GetHeroes()[0]);
            }
            player.Run(1);
            // The button is taken for granted here: without the second that ran before, the client
            // might not show it yet.
            const auto& chooser = *Scenes::FindFirst<Game::RaksatriyaChooserButton>();
            player.touch.Press(chooser);
            // The choice is made by dragging, so the picture comes before the finger lifts and
            // settles it.
            player.touch.Move(RectToScreen(*chooser.GetObject().GetRect(), {0, 100}));
            player.TakePicture("choosing the raksatriya");
            player.touch.Release();
            player.Run(3);
            player.TakePicture("the raksatriya");
        }
        Destroy(match);
        player.Run(0.1);
    }
}
ENGINE_PICTURES(61, ShowHeroFans);

/// A match in full swing on the minimap, then a call to the team on the large one.
void ShowMinimap() {
    const auto match = App::Current().Await(BeginBattle(6));
    // Hands the hero from the player to a bot, so that he takes part in the minute that follows
    // instead of standing still.
    match->server->match->GetHeroes()[0]->SetUser(0);
    Peers::Player player;
    player.Run(60);
    player.TakePicture("minimap");
    player.Tap("zoomMapButton");
    player.TakePicture("minimap, large");
    const auto& map = *As<const Component>(Peers::Player::Find("minimapRect").front());
    // The place is given in the map's own coordinates, so it stays the same spot on the map
    // wherever the large map lies on the screen.
    player.touch.Tap(RectToScreen(*map.GetObject().GetRect(), {60, 40}));
    player.Run(0.7);
    player.TakePicture("minimap, a call");
}
ENGINE_PICTURES(61, ShowMinimap);

}  // namespace
