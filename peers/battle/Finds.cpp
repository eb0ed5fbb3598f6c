/*
 * Each step handles the runes first and the temples after them. A rune waits for its time, stands
 * until a hero takes it, and the taking sets the time of the next one. A temple waits empty, draws
 * a content at random, gives it to a hero who holds the ground around it long enough, then waits
 * again. Buffs work at once, while an artifact stays with the hero until `UseArtifact` spends it.
 * What artifacts show in the world hangs on a temple's model, and delayed calls clear it away.
 */
#include "peers/battle/Finds.h"

#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/tables/GameModeData.h"
#include "game/tables/UnitData.h"
#include "game/units/Temple.h"
#include "game/units/WhiteRune.h"
#include "peers/battle/Match.h"

namespace Peers {

using namespace trivanta::game;
using Engine::Vec2;
using Game::ArtifactId;
using Game::BuffId;
using Game::GameModeData;
using Game::TempleId;
using Game::TempleParameter;

namespace {

Game::TempleType TypeOf(const Game::TempleModel& temple) {
    const bool givesBuffs = temple.templeId == TempleId::BuffTempleA || temple.templeId == TempleId::BuffTempleB;
    return givesBuffs ? Game::TempleType::BuffTemple : Game::TempleType::ArtifactTemple;
}

float Read(const Game::TempleModel& temple, TempleParameter parameter) {
    return Game::TempleData::GetFloat(TypeOf(temple), parameter);
}

}  // namespace

Finds::Finds(Match& match) : match(match) {
    Battlefield& field = match.field;
    constexpr int runeCount = 2;
    for (int i = 0; i < runeCount; ++i) {
        runes.push_back({.place = GameModeData::GetWhiteRunePosition(field.mode, i),
                         .nextSpawn = match.TimeOf(GameModeData::GetWhiteRuneSpawnTime(field.mode))});
    }
    int position = 0;
    for (const TempleId id :
         {TempleId::BuffTempleA, TempleId::BuffTempleB, TempleId::ArtifactTempleA, TempleId::ArtifactTempleB}) {
        const auto temple = field.Make<Game::TempleModel>(Game::Faction::Neutral,
                                                          GameModeData::GetTemplePosition(field.mode, ++position));
        // `TypeOf` goes by this id, so it must be set before `Read` is called below.
        temple->templeId = id;
        temple->activeContentIndex = 0;
        // The first content comes after half the usual cooldown: with 60 in the table, 30 goes
        // into `TimeOf`.
        temple->cooldownFinishedTimestamp = match.TimeOf(Read(*temple, TempleParameter::Cooldown) / 2);
        field.Add(temple);
        // `Show` keeps references to these elements in delayed calls, so the list mustn't grow or
        // shrink after the constructor.
        temples.push_back({temple});
    }
}

Finds::~Finds() = default;

void Finds::Step() {
    for (Rune& rune : runes) Step(rune);
    for (Temple& temple : temples) Step(temple);
}

// ---- Runes ----

void Finds::Step(Rune& rune) {
    Battlefield& field = match.field;
    if (!rune.model) {
        if (field.now < rune.nextSpawn) return;
        rune.model = field.Make<Game::WhiteRuneModel>(Game::Faction::Neutral, rune.place);
        field.Add(rune.model);
    }
    const float range = float(GameModeData::GetWhiteRuneRange(field.mode)) / 100;
    for (Hero* hero : match.GetHeroes()) {
        const bool isNear = hero->IsAlive() && Distance(hero->GetPlace(), rune.place) <= range;
        // Taking him out and putting him back if he is near keeps him in the list at most once.
        // The number removed tells whether he was there before, and only a change is told.
        const bool wasNear = std::erase(rune.near, hero->GetId()) > 0;
        if (isNear) rune.near.push_back(hero->GetId());
        if (isNear != wasNear) {
            WhiteRuneInRanged& told = field.Tell(&Event::mutable_whiteruneinranged);
            told.set_object_id(hero->GetId());
            told.set_near_white_rune(isNear);
        }
        // Players take a rune with their attack button, bots by coming near.
        if (isNear && (hero->IsAttacking() || !hero->IsPlayed())) return Take(rune, *hero);
    }
}

// The caller has to leave its loop over the heroes right after this, as the rune's model is gone
// and the list of those nearby is empty.
void Finds::Take(Rune& rune, Hero& hero) {
    constexpr BuffId gifts[] = {BuffId::RUN9000, BuffId::RUN9010, BuffId::RUN9020, BuffId::RUN9040};
    constexpr int bodyTime = 500;
    Battlefield& field = match.field;
    hero.AddBuff(gifts[std::size_t(field.Random(0, 3.99f))], 1, hero);
    // The loop runs over the old list while the rune already has an empty one. The flag isn't set
    // in these events, so it reads as false.
    for (const int id : std::exchange(rune.near, {})) {
        field.Tell(&Event::mutable_whiteruneinranged).set_object_id(id);
    }
    const auto taken = std::exchange(rune.model, nullptr);
    taken->state = Game::ObjectState::Dead;
    StateChanged& changed = field.Tell(&Event::mutable_statechanged);
    changed.set_object_id(taken->GetObjectId());
    changed.set_new_state(int(Game::ObjectState::Dead));
    field.After(bodyTime, [&field, id = taken->GetObjectId()] { field.Remove(id); });
    rune.nextSpawn = field.now + int(GameModeData::GetWhiteRuneRespawnTime(field.mode) * 1000);
}

// ---- Temples ----

void Finds::Tell(const Temple& temple) const {
    match.field.Tell(&Event::mutable_temple_model_changed) = temple.model->GenerateObjectNetworkData();
}

void Finds::Step(Temple& temple) {
    Battlefield& field = match.field;
    Game::TempleModel& model = *temple.model;
    if (model.activeContentIndex == 0) {
        if (field.now < model.cooldownFinishedTimestamp) return;
        // The draw is cut to 0 to 2 or 0 to 3, then raised by 1, because 0 stands for an empty
        // temple. A draw of 2.5 makes content 3.
        const float contents = TypeOf(model) == Game::TempleType::BuffTemple ? 3 : 4;
        model.activeContentIndex = 1 + int(field.Random(0, contents - 0.01f));
        return Tell(temple);
    }
    // Only a hero without enemies beside him captures it.
    const float radius = Read(model, TempleParameter::CaptureRadius) / 100;
    Hero* captor = nullptr;
    for (Hero* hero : match.GetHeroes()) {
        if (!hero->IsAlive() || Distance(hero->GetPlace(), model.position) > radius) continue;
        // One comparison is enough, since all those counted so far are on the captor's side. With
        // the id at 0, the capture begins anew once the ground is no longer disputed.
        if (captor && captor->IsEnemyOf(*hero)) {
            temple.captorId = 0;
            return;
        }
        // Whoever has been capturing stays the captor when a friend steps in, even one earlier in
        // the list, so the time already spent isn't lost.
        if (!captor || hero->GetId() == temple.captorId) captor = hero;
    }
    const int captorId = captor ? captor->GetId() : 0;
    if (std::exchange(temple.captorId, captorId) != captorId) temple.capturedSince = field.now;
    // A faster pace shortens the capture: 3 seconds at pace 2 are 1500 milliseconds.
    const int duration = int(Read(model, TempleParameter::CaptureDuration) * 1000 / field.pace);
    if (!captor || field.now < temple.capturedSince + duration) return;
    // This must come before the content is set to 0, because `Give` reads it from the model.
    Give(temple, *captor);
    temple.captorId = 0;
    model.activeContentIndex = 0;
    model.cooldownFinishedTimestamp = field.now + int(Read(model, TempleParameter::Cooldown) * 1000);
    Tell(temple);
}

void Finds::Give(const Temple& temple, Hero& hero) {
    const int content = temple.model->activeContentIndex;
    if (TypeOf(*temple.model) == Game::TempleType::ArtifactTemple) return hero.TakeArtifact(ArtifactId(content));
    // Shield, fire and wind.
    constexpr BuffId gifts[] = {BuffId::MAN005_Shield, BuffId::MAN003_AttackDamagePercentage,
                                BuffId::FOUNTAIN_MovespeedPercentage};
    // Contents 1 to 3 become places 0 to 2 in the array.
    hero.AddBuff(gifts[content - 1], hero.GetModel().level, hero);
}

void Finds::Show(Temple& temple, int entityType, const Hero& owner, Vec2 place, int duration) {
    Battlefield& field = match.field;
    TempleEntityState state;
    state.set_type(entityType);
    state.set_id(field.MakeId());
    state.set_owner_id(owner.GetId());
    state.set_spawn_time_stamp(field.now);
    state.mutable_position()->set_x(place.x);
    state.mutable_position()->set_y(place.y);
    temple.model->templeEntities.emplace_back(state);
    Tell(temple);
    // The entity is found again by its id, as its place in the list may have changed by then.
    field.After(duration, [this, &temple, id = state.id()] {
        std::erase_if(temple.model->templeEntities, [id](const auto& entity) { return entity.entityID == id; });
        Tell(temple);
    });
}

void Finds::UseArtifact(Hero& hero, int targetId) {
    // The temples' entities, as clients number them.
    enum Entity { HealingPool, Vision, VisionPulse, Channel, Arrive, Refresh };
    constexpr int glimpse = 1500;
    Battlefield& field = match.field;
    const ArtifactId artifact = hero.GetArtifact();
    if (!hero.IsAlive() || artifact == ArtifactId::None) return;
    const auto found = std::ranges::find(temples, TempleId::ArtifactTempleA,
                                         [](const Temple& each) { return each.model->templeId.GetValue(); });
    Temple& temple = *found;
    const auto seconds = [&](TempleParameter parameter) { return int(Read(*temple.model, parameter) * 1000); };
    switch (artifact) {
        case ArtifactId::Healing: {
            const int duration = seconds(TempleParameter::HealingDuration);
            Show(temple, HealingPool, hero, hero.GetPlace(), duration);
            field.Follow([&field, this, team = hero.GetFaction(), id = hero.GetId(), place = hero.GetPlace(),
                          end = field.now + duration] {
                constexpr float radius = 3, share = 0.05f;
                // Heals on full seconds of battle time, by 5 percent of each friend's own maximum:
                // 100 HP for one with 2000. The place was fixed at the start, so the pool doesn't
                // follow the hero.
                if (field.now % 1000 == 0) {
                    for (Hero* each : match.GetHeroes()) {
                        const bool isIn = each->GetFaction() == team && Distance(each->GetPlace(), place) <= radius;
                        if (isIn) each->Heal(each->GetMaxHp() * share, *field.Find(id));
                    }
                }
                return field.now < end;
            });
            break;
        }
        case ArtifactId::Vision:
            Show(temple, VisionPulse, hero, hero.GetPlace(), seconds(TempleParameter::VisionDuration));
            hero.AddBuff(BuffId::TMPL_ArtifactVision, 1, hero);
            break;
        case ArtifactId::Teleportation: {
            const Unit* ally = field.Find(targetId);
            // Leaves before the last line, so the artifact isn't spent when there is no ally to go
            // to.
            if (!ally || ally->IsEnemyOf(hero)) return;
            const int delay = seconds(TempleParameter::TeleportationDelay);
            Show(temple, Channel, hero, hero.GetPlace(), delay);
            Show(temple, Arrive, hero, ally->GetPlace(), delay + glimpse);
            // The place is copied now: he arrives where the ally stood at the start, even if the
            // ally has walked on. If he is dead when the delay ends, nothing happens and the
            // artifact stays spent.
            field.After(delay, [&hero, place = ally->GetPlace()] {
                if (hero.IsAlive()) hero.Blink(place);
            });
            break;
        }
        case ArtifactId::MantraRefresh:
            Show(temple, Refresh, hero, hero.GetPlace(), glimpse);
            hero.RefreshMantras();
            break;
        case ArtifactId::None:
            return;
    }
    hero.TakeArtifact(ArtifactId::None);
}

}  // namespace Peers
