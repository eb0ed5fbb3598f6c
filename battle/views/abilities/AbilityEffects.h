// `AbilityEffects`: shows the effects and plays the sounds of one skill, mantra or combo, as its rows say: see
// EffectRow.h. The ability's view reports what happens. Each row has a pool of effects.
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

/// What the effects need to know of their ability. Its view implements this.
class IEffectSource {
public:
    virtual ~IEffectSource() = default;
    virtual Engine::SceneObject& GetSceneObject() const = 0;
    /// The unit that has the ability, and the one that it is aimed at. Each may be none.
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
    /// Must be called before the template is read. `ending`: the ending of the fields' names.
    void SetRows(const std::vector<EffectRow>& rows, std::string_view ending);
    void Fields(Engine::FieldList& f);

    /// Fills the pools: effects can be shown from now on.
    void Initialize();
    /// Removes the effects of entities. All others end at their time.
    void Clear();

    void Show(Cue cue, const Engine::Vec3& position, const Engine::Quat& rotation);
    void OnSpecialEvent(SpecialSkillEventId event, int unitId);
    /// The owner has given a buff to the unit, or got one from it.
    void OnBuff(Cue cue, BuffId buff, int unitId);
    /// Detaches the casting effects from the owner: they stay where they are.
    void LeaveBehind(bool isInterruption);

    /// Called in each frame. Shows the effects of new entities, and removes those of entities that are gone. `speedOf`
    /// returns how fast an entity flies, in scene units a second.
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
        std::int64_t pass;  // the last one in which its entity was there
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
    /// `way`: how far the entity flies in this frame by its skill's table, and `toldWay` by the speed that the server
    /// sent.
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
