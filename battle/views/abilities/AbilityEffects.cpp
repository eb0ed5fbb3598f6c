/*
 * Turns what an ability reports into pooled effects and sounds, by looking for the rows that
 * match. SetRows has to come first, since it makes the stocks whose templates Fields reads and
 * whose pools Initialize then fills. One-off cues go through Show, or through PostAt where there
 * is only a sound. Entities are followed frame by frame: each one still present is stamped with
 * the current pass, and Sweep takes back effects whose stamp is older.
 */
#include "battle/views/abilities/AbilityEffects.h"

#include <algorithm>

#include "battle/ClientGameManager.h"
#include "battle/views/heroes/HeroSound.h"
#include "engine/audio/Sound.h"
#include "engine/scene/Transform.h"
#include "game/targeting/ObjectFilter.h"

namespace Game {

using namespace Engine;

void AbilityEffects::SetRows(const std::vector<EffectRow>& newRows, std::string_view ending) {
    for (const EffectRow& row : newRows) {
        const bool isAlike = row.looks == EffectRow::Looks::Same, isTeam = row.looks == EffectRow::Looks::ForTeams;
        Stock* ours = nullptr;
        Stock* theirs = nullptr;
        if (!row.name.empty()) {
            ours = &StockOf(row, isAlike ? "" : isTeam ? "A" : "Ally", ending);
            theirs = isAlike ? ours : &StockOf(row, isTeam ? "B" : "Enemy", ending);
        }
        rows.push_back({row, ours, theirs});
    }
}

AbilityEffects::Stock& AbilityEffects::StockOf(const EffectRow& row, const char* side, std::string_view ending) {
    // With the ending "Template", a row "hit" for sides asks for "hitAllyEffectTemplate" and
    // "hitEnemyEffectTemplate", while "hitEffect" gives "hitEffectAllyTemplate": the word is not
    // added twice.
    const bool isWhole = row.name.find("Effect") != row.name.npos;
    std::string field = fmt::format("{}{}{}{}", row.name, side, isWhole ? "" : "Effect", ending);
    // Rows that lead to the same field share one stock and its pool. Rows keep pointers to stocks,
    // which stay valid because a deque doesn't move its elements when it grows at the end.
    const auto known = std::ranges::find(stocks, field, &Stock::field);
    if (known != stocks.end()) return *known;
    Stock& stock = stocks.emplace_back();
    stock.field = std::move(field);
    return stock;
}

void AbilityEffects::Fields(FieldList& f) {
    for (Stock& stock : stocks) f.Template(stock.field.c_str(), stock.source);
}

void AbilityEffects::Initialize() {
    for (Stock& stock : stocks) stock.pool.Initialize(stock.source);
}

// Entity effects go back first, while the rows still know them; only then are the pools cleared.
void AbilityEffects::Clear() {
    for (Row& row : rows) {
        for (const auto& [id, shown] : row.entities) Return(row, shown.effect);
        row.entities.clear();
    }
    for (Stock& stock : stocks) stock.pool.Clear();
}

// Teams have fixed looks, whoever watches, but sides depend on the current player. With no player,
// the ability gets the enemy's look.
EffectPool& AbilityEffects::PoolOf(const Row& row) const {
    bool isOurs = true;
    if (row.row.looks == EffectRow::Looks::ForTeams) {
        isOurs = source.GetEffectFaction() == Faction::TeamA;
    } else if (row.row.looks == EffectRow::Looks::ForSides) {
        const Player* player = ClientGameManager::CurrentPlayer();
        isOurs = player && player->GetFaction() == source.GetEffectFaction();
    }
    return (isOurs ? row.ours : row.theirs)->pool;
}

void AbilityEffects::Show(Cue cue, const Vec3& position, const Quat& rotation) {
    for (Row& row : rows) {
        if (row.row.cue != cue) continue;
        Vec3 place = position;
        Quat turn = rotation;
        if (row.row.place == EffectRow::Place::Target) {
            const auto target = ObjectFilter::PositionOf(source.GetTargetUnit());
            // A row aimed at a target that has no position is skipped, its sound included.
            if (!target) continue;
            place = FromGround(*target);
            turn = Quat::Identity();
        }
        const Effect effect = Spawn(row, place, turn);
        // Only the latest effect is remembered, so LeaveBehind detaches that one alone.
        if (row.row.isLeftWhenActivated) row.left = effect;
        Post(row.row, position, effect.Get());
    }
}

void AbilityEffects::OnSpecialEvent(SpecialSkillEventId event, int unitId) {
    for (const Row& row : rows) {
        if (row.row.cue == Cue::SpecialEvent && row.row.event == event) PostAt(row.row, unitId);
    }
}

void AbilityEffects::OnBuff(Cue cue, BuffId buff, int unitId) {
    for (const Row& row : rows) {
        if (row.row.cue == cue && row.row.buff == buff) PostAt(row.row, unitId);
    }
}

// Plays a sound without spawning anything. A unit that has no view gives no subject, which
// silences rows heard from the unit but not the others.
void AbilityEffects::PostAt(const EffectRow& row, int unitId) {
    const IView* unit = Application::Current()->GetView(unitId);
    Post(row, source.GetSceneObject().GetTransform().GetPosition(), unit ? &unit->GetTransform().GetObject() : nullptr);
}

AbilityEffects::Effect AbilityEffects::Spawn(Row& row, const Vec3& position, const Quat& rotation) {
    EffectPool& pool = PoolOf(row);
    const EffectRow& how = row.row;
    const Faction faction = source.GetEffectFaction();
    const bool isOfEntity = how.cue == Cue::Entity;
    // An entity's effect without a time of its own has no end here; it lasts until Return hands it
    // back.
    if (isOfEntity && !how.seconds) return pool.Spawn(position, rotation, faction);
    // A row of 0.5 seconds whose parameter gives 2 lasts 2.5 seconds.
    const float seconds = how.seconds.value_or(EffectLifeSpan) + (how.lasting ? source.GetTime(*how.lasting) : 0);
    const IView* owner = how.place == EffectRow::Place::OwnerMoving ? source.GetOwner() : nullptr;
    return pool.Spawn(position, rotation, faction, seconds, owner ? &owner->GetTransform().GetObject() : nullptr);
}

void AbilityEffects::Post(const EffectRow& row, const Vec3& position, SceneObject* subject) {
    if (row.sound.empty()) return;
    const IView* owner = source.GetOwner();
    SceneObject& own = source.GetSceneObject();
    const auto* hero = As<const IKsatriyaView>(owner);
    switch (row.heard) {
        case EffectRow::Heard::HereAsHero:
            if (!hero) return;
            HeroSound::SetRelation(*hero);
            [[fallthrough]];
        case EffectRow::Heard::Here:
            // The sound is posted on the ability's own object, so that object has to be moved to
            // the place first.
            own.GetTransform().SetPosition(position);
            Sound::Post(row.sound, own);
            return;
        case EffectRow::Heard::AtOwner:
            if (owner) own.GetTransform().SetPosition(owner->GetTransform().GetPosition());
            Sound::Post(row.sound, own);
            return;
        case EffectRow::Heard::FromOwner:
            if (owner) Sound::Post(row.sound, owner->GetTransform().GetObject());
            return;
        case EffectRow::Heard::FromHero:
            if (!hero) return;
            HeroSound::SetRelation(*hero);
            Sound::Post(row.sound, owner->GetTransform().GetObject());
            return;
        case EffectRow::Heard::FromEffect:
        case EffectRow::Heard::FromUnit:
            if (subject) Sound::Post(row.sound, *subject);
            return;
    }
}

// After an interruption, rows not marked for it keep their effect attached and remembered, so a
// later call without interruption can still detach it.
void AbilityEffects::LeaveBehind(bool isInterruption) {
    for (Row& row : rows) {
        if (!row.left || (isInterruption && !row.row.isLeftWhenInterrupted)) continue;
        row.left->SetParent(nullptr);
        row.left = nullptr;
    }
}

void AbilityEffects::Follow(const AbilityEntity& entity, bool isFirst, float way, float toldWay) {
    for (Row& row : rows) {
        const EffectRow& how = row.row;
        const bool isOfType = how.entityType == EffectRow::AnyType || how.entityType == entity.entityType;
        if (how.cue != Cue::Entity || !isOfType || (how.isOnlyFirst && !isFirst)) continue;
        const auto known = row.entities.find(entity.entityID);
        if (known == row.entities.end()) {
            const Vec3 place = FromGround(entity.position);
            const Effect effect = Spawn(row, place, FromYaw(entity.rotation));
            // Noted even if no effect came, so that the next frame takes the entity as known and
            // doesn't play its sound again.
            row.entities[entity.entityID] = {effect, pass};
            Post(how, place, effect.Get());
            if (effect) source.OnEntityShown(entity.entityType, *effect);
        } else {
            known->second.pass = pass;
            const bool isTold = how.course == EffectRow::Course::DriftsAsTold;
            if (known->second.effect) Move(how.course, known->second.effect, entity, isTold ? toldWay : way);
        }
    }
}

void AbilityEffects::Move(EffectRow::Course course, const Effect& effect, const AbilityEntity& entity, float way) {
    using enum EffectRow::Course;
    Transform& place = effect->GetTransform();
    if (course == Stays) return;
    if (course == Follows) {
        place.SetPosition(FromGround(entity.position));
        return;
    }
    // Drifting adds to the effect's own last place and takes only the direction from the entity.
    // At speed 10 and a step of 0.05 it moves half a unit, whatever position the entity reports.
    place.SetPosition(place.GetPosition() + FromGround(DirectionOf(entity.rotation)) * way);
    if (course == DriftsTurned) place.SetRotation(FromYaw(entity.rotation));
}

// Takes at most one entity from each row per call. Others that are gone keep their old stamp and
// follow in later frames.
void AbilityEffects::Sweep() {
    for (Row& row : rows) {
        const auto gone =
            std::ranges::find_if(row.entities, [this](const auto& each) { return each.second.pass < pass; });
        if (gone == row.entities.end()) continue;
        Return(row, gone->second.effect);
        row.entities.erase(gone);
    }
}

void AbilityEffects::Return(const Row& row, const Effect& effect) {
    if (row.row.seconds && !row.row.endsWithEntity) return;  // the pool ends it at its time
    // The row doesn't record which pool made the effect, and the player's side may have changed
    // since, so both are asked. For a single look they are the same pool.
    row.ours->pool.DestroyInstance(effect);
    row.theirs->pool.DestroyInstance(effect);
}

// Rows may share a name; the first that holds this entity answers. The result can also be null
// when the entity is known but got no effect.
AbilityEffects::Effect AbilityEffects::Find(std::string_view name, int entityId) const {
    for (const Row& row : rows) {
        const auto known = row.entities.find(entityId);
        if (row.row.name == name && known != row.entities.end()) return known->second.effect;
    }
    return nullptr;
}

}  // namespace Game
