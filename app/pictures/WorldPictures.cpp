// Pictures of the battle's buildings and monsters and how they change: towers, camps, bosses, temples, ancients.
#include "app/LocalMatch.h"
#include "engine/core/App.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "game/tables/GameModeData.h"
#include "peers/battle/Troops.h"
#include "peers/stage/Player.h"

namespace {

using namespace Engine;
using Game::ObjectType;
using Peers::Unit;

/// Leads the player's hero, at a high level, from place to place.
class Tour : public Peers::Player {
public:
    // The battle is awaited while the member is initialised, so GetHero and GetMatch already work
    // in the body.
    Tour() : match(App::Current().Await(BeginBattle(1))) {
        Run(2);
        // The hint would lie over the pictures. It may be absent, which is fine.
        if (SceneObject* hint = Scenes::Find("Hint")) hint->SetActive(false);
        GetHero().GainExperience(1e6f);
    }

    Peers::Match& GetMatch() const { return match->GetMatch(); }

    Peers::Hero& GetHero() const { return match->GetHero(); }
    // Finds the nearest living unit of a type and side, measured from the map's origin when no
    // place is given. It throws when there is none, so a caller can use the reference without a
    // check. The dead are skipped, which ShowMegaAncients relies on.
    Unit& FindUnit(ObjectType type, Game::Faction faction, Vec2 near = {}) const {
        Unit* best = nullptr;
        for (const auto& unit : GetMatch().field.GetUnits()) {
            if (unit->GetType() != type || unit->GetFaction() != faction || !unit->IsAlive()) continue;
            if (!best || Distance(unit->GetPlace(), near) < Distance(best->GetPlace(), near)) best = unit.get();
        }
        if (!best) throw std::runtime_error("There is none of that kind");
        return *best;
    }
    // Jumps instead of walking, then heals far more than a hero can lack, so that damage from the
    // stop before doesn't end the tour. The time afterwards lets the world around the new place
    // appear.
    void Go(Vec2 place, double seconds = 1.5) {
        GetHero().Blink(place);
        GetHero().Heal(1e6f, GetHero());
        Run(seconds);
    }

private:
    const Ref<LocalMatch> match;
};

constexpr auto Enemy = Game::Faction::TeamB, Nobody = Game::Faction::Neutral;

void ShowBuildings() {
    Tour tour;
    tour.Go({-16, -15});
    tour.TakePicture("world, own towers");
    Unit& tower = tour.FindUnit(ObjectType::Tower, Enemy);
    // Stops four units short of the tower on both axes, close enough for it to take aim.
    tour.Go(tower.GetPlace() + Vec2{-4, -4}, 2);
    tour.TakePicture("world, a tower aims at the hero");
    tower.Suffer({.damage = 1e6f}, tour.GetHero());
    // The fall is caught in the middle after 0.35 seconds; four seconds later only the ruin is
    // left.
    tour.Run(0.35);
    tour.TakePicture("world, a tower falls");
    tour.Run(4);
    tour.TakePicture("world, a ruin");
    Unit& heart = tour.FindUnit(ObjectType::Ancient, Enemy);
    tour.Go(heart.GetPlace() + Vec2{-5, -5}, 2);
    tour.TakePicture("world, the enemy's base");
    heart.Die(tour.GetHero());
    tour.Run(0.7);
    tour.TakePicture("world, the end of an ancient");
}
ENGINE_PICTURES(66, ShowBuildings);

void ShowJungle() {
    Tour tour;
    // Fills the camps at once, so the tour needn't wait for monsters to appear.
    tour.GetMatch().FillJungle();
    tour.Run(0.5);
    // Shows one monster hurt, casting and falling. The name becomes part of the pictures' names,
    // as in "world, the yaksa casts".
    const auto fight = [&](ObjectType type, Vec2 near, const char* name) {
        Unit& monster = tour.FindUnit(type, Nobody, near);
        tour.Go(monster.GetPlace() + Vec2{-2.5f, 0.5f}, 0.5);
        // Takes 30 percent of its full life, which provokes the monster but leaves it alive for
        // the later pictures.
        monster.Suffer({.damage = monster.GetMaxHp() * 0.3f}, tour.GetHero());
        tour.Run(1.2);
        tour.TakePicture(std::string("world, ") + name);
        // Ordinary creeps get just the first picture.
        if (type == ObjectType::Creep) return;
        tour.Run(4.2);
        tour.TakePicture(fmt::format("world, {} casts", name));
        monster.Die(tour.GetHero());
        tour.Run(0.6);
        tour.TakePicture(fmt::format("world, {} falls", name));
    };
    fight(ObjectType::Creep, {-36, -10}, "a camp");
    fight(ObjectType::Raksasa, {}, "the raksasa");
    fight(ObjectType::Yaksa, {}, "the yaksa");
}
ENGINE_PICTURES(67, ShowJungle);

void ShowRaksatriya() {
    Tour tour;
    Peers::Hero& hero = tour.GetHero();
    Unit& tower = tour.FindUnit(ObjectType::Tower, Enemy);
    // Starts ten units before the tower on both axes, so steering along {1, 1} below runs straight
    // towards it.
    tour.Go(tower.GetPlace() - Vec2{10, 10});
    hero.Transform();
    tour.Run(1.5);
    hero.Steer({1, 1});
    tour.Run(1.2);
    tour.TakePicture("world, the raksatriya runs");
    hero.Steer({});
    hero.Die(tower);
    tour.Run(0.9);
    tour.TakePicture("world, the raksatriya falls");
}
ENGINE_PICTURES(67, ShowRaksatriya);

void ShowFinds() {
    Tour tour;
    const auto mode = tour.GetMatch().field.mode;
    tour.Go({-20, -20}, 76);  // until temples and runes have something
    tour.Go(Game::GameModeData::GetTemplePosition(mode, 1) + Vec2{-2, -1.5f}, 2);
    tour.TakePicture("world, a temple");
    tour.Run(14);
    tour.Go(Game::GameModeData::GetWhiteRunePosition(mode, 0) + Vec2{-2.5f, 0}, 1);
    tour.TakePicture("world, a rune");
    Peers::Ward::Enter(tour.GetMatch().field, tour.GetHero(), tour.GetHero().GetPlace() + Vec2{2, -2}, 60000);
    // Takes three quarters of the life that is left: of 1000, at least 250 remain, so the hero is
    // hurt but alive in the picture.
    tour.GetHero().Suffer({.damage = tour.GetHero().GetHp() * 0.75f, .type = Game::DamageType::Pure},
                          tour.FindUnit(ObjectType::Tower, Enemy));
    tour.Run(0.3);
    tour.TakePicture("world, a ward, and little life left");
}
ENGINE_PICTURES(68, ShowFinds);

void ShowMegaAncients() {
    Tour tour;
    tour.Go({-38, -40}, 1);
    // FindUnit passes over the dead, so three rounds fell the three nearest towers to this place,
    // one after another. It throws if the side has fewer.
    const auto lose = [&](Game::Faction side) {  // the mega ancient becomes stronger
        for (int i = 0; i < 3; ++i) tour.FindUnit(ObjectType::Tower, side, {-47, 12}).Die(tour.GetHero());
    };
    // The towers must fall before the mega ancients are raised, so that their loss counts. Only
    // TeamA loses any, which makes the two sides unequal.
    lose(Game::Faction::TeamA);
    tour.GetMatch().RaiseMegaAncients();
    tour.Run(1);
    tour.TakePicture("world, the mega ancient arises");
    tour.Run(9);
    // Waits near the middle of the map for both mega ancients to meet.
    tour.Go({-7, -3}, 14);
    tour.TakePicture("world, mega ancients fight");
}
ENGINE_PICTURES(68, ShowMegaAncients);

}  // namespace
