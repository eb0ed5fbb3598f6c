// `AbilityEffects`: shows and sounds the rows of one skill, mantra or combo: see EffectRow.h. Its view tells what
// happens; each row's effects come from a pool of their own.
#pragma once

#include <deque>
#include <map>
#include <string>
#include <vector>

#include "battle/views/EffectPool.h"
#include "battle/views/abilities/EffectRow.h"
#include "engine/scene/FieldList.h"
#include "game/abilities/AbilityEntity.h"

namespace Game {

class IObject;
class IView;

/// The view of an ability, as its effects need it.
class IEffectSource {
public:
    virtual ~IEffectSource() = default;
    virtual Engine::SceneObject& GetSceneObject() const = 0;
    /// Whose it is, and whom it is aimed at. Each may be none.
    virtual IView* GetOwner() const = 0;
    virtual IObject* GetTargetUnit() const = 0;
    virtual Faction GetEffectFaction() const = 0;
    /// In seconds.
    virtual float GetTime(SkillParameter parameter) const = 0;
    /// A new entity has come, and its effect.
    virtual void OnEntityShown(int entityType, Engine::SceneObject& effect) {}
};

class AbilityEffects {
public:
    using Effect = EffectPool::Instance;
    using Cue = EffectRow::Cue;

    explicit AbilityEffects(IEffectSource& source) : source(source) {}
    /// Before the template is read. `ending`: of the fields' names.
    void SetRows(const std::vector<EffectRow>& rows, std::string_view ending);
    void Fields(Engine::FieldList& f);

    /// From now on there are effects.
    void Initialize();
    /// What belongs to entities goes, everything else ends at its time.
    void Clear();

    void Show(Cue cue, const Engine::Vec3& position, const Engine::Quat& rotation);
    void OnSpecialEvent(SpecialSkillEventId event, int unitId);
    /// The owner has given one, or got one.
    void OnBuff(Cue cue, BuffId buff, int unitId);
    /// Casting effects stay where they are from now on.
    void LeaveBehind(bool isInterruption);

    /// For each frame: new entities appear, the effects of those that have gone go one by one. `speedOf` answers how
    /// fast one flies, in scene units a second.
    template <class Entity, class SpeedOf>
    void Follow(const std::vector<Entity>& entities, float timeStep, SpeedOf speedOf) {
        ++pass;
        for (const Entity& entity : entities) {
            float toldSpeed = 0;
            if constexpr (requires { entity.float0; }) toldSpeed = entity.float0;
            Follow(entity, &entity == entities.data(), speedOf(entity) * timeStep, toldSpeed * timeStep);
        }
        Sweep();
    }
    /// The effect of that name which an entity shows, or none.
    Effect Find(std::string_view name, int entityId) const;

private:
    struct Stock {
        std::string field;
        Effect source;
        EffectPool pool;
    };
    struct Shown {
        Effect effect;
        std::int64_t pass;  // in which its entity was there last
    };
    struct Row {
        EffectRow row;
        Stock* ours;                      // also for team A
        Stock* theirs;                    // the same where there is only one look
        std::map<int, Shown> entities{};  // by their ids
        Effect left{};
    };

    Stock& StockOf(const EffectRow& row, const char* side, std::string_view ending);
    EffectPool& PoolOf(const Row& row) const;
    Effect Spawn(Row& row, const Engine::Vec3& position, const Engine::Quat& rotation);
    /// `subject`: the new effect, or the unit that is concerned; or none.
    void Post(const EffectRow& row, const Engine::Vec3& position, Engine::SceneObject* subject);
    void PostAt(const EffectRow& row, int unitId);
    /// With how far it flies in this frame, by its skill's table and by what the server says of it.
    void Follow(const AbilityEntity& entity, bool isFirst, float way, float toldWay);
    static void Move(EffectRow::Course course, const Effect& effect, const AbilityEntity& entity, float way);
    void Sweep();
    /// The pool that made the effect takes it back, once its entity is gone.
    static void Return(const Row& row, const Effect& effect);

    IEffectSource& source;
    std::deque<Stock> stocks;
    std::vector<Row> rows;
    std::int64_t pass = 0;
};

}  // namespace Game
