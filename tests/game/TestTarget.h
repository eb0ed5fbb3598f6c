// A unit for targeting tests: it stands somewhere, lives, sees and is seen as the test says.
#pragma once

#include "tests/game/TestBattle.h"

namespace Game {

// Its answers come from plain fields that a test may change at any moment. The calls that would
// move, hurt, heal, kill, hide or buff it have empty bodies, so code under test can't alter it by
// those ways.
class TestTarget : public TestUnit<IPosition, IDamageable, IHp, IDeath, IVision, IBuffable> {
public:
    static TestTarget& Make(int objectId, ObjectType type, Faction faction, Engine::Vec2 place = {}, float hp = 100,
                            float maxHp = 100) {
        const auto model = MakeTestModel(objectId, faction, place);
        // The type is set before MakeUnit, so whatever looks at the model during initialization or
        // registration already sees the right one. Health lives on the unit and can only follow
        // afterwards.
        model->type = type;
        TestTarget& target = MakeUnit<TestTarget>(model);
        target.GetObject().SetName("target");
        target.hp = hp;
        target.maxHp = maxHp;
        return target;
    }

    bool dead = false, visible = true, untargetable = false;
    float hp = 0;
    // An observable, unlike hp, because GetTotalMaxHp has to hand out a reference to one.
    ObservableValue<float> maxHp;

    Engine::Vec2 GetPosition() const override { return GetModel().position; }
    float GetRotation() const override { return GetModel().rotation; }
    void SetPosition(Engine::Vec2 position, float rotation) override {}
    void SetRotation(float rotation) override {}
    Engine::Vec3 GetTargetPosition() const override { return {}; }
    void Damage(IObject*, float, DamageType, DamageSourceType, bool, int, int) override {}
    IObservable<float>& GetTotalMaxHp() override { return maxHp; }
    float GetCurrentHp() const override { return hp; }
    void SyncHp(float) override {}
    void Heal(IObject*, float, int) override {}
    bool IsDead() const override { return dead; }
    void Die(int, IObject*) override {}
    // The faction is ignored: the target is seen by both sides or by neither.
    bool SeenBy(Faction) const override { return visible; }
    void Seen(Faction) override {}
    void Unseen(Faction) override {}
    float GetTotalStatusResist() const override { return 0; }
    // There is no list to refer to, so a test that gets here fails at once.
    BuffList& GetBuffList() override { throw std::logic_error("not asked for"); }
    // Only the Untargetable type follows its flag; other types, and buffs asked for by id, are
    // absent.
    bool HasBuff(BuffType type) const override { return type == BuffType::Untargetable && untargetable; }
    bool HasBuff(BuffId) const override { return false; }
    std::shared_ptr<Buff> GetBuff(BuffId) const override { return nullptr; }
    void UpdateBuffApplied(const trivanta::game::BuffState&) override {}
    void UpdateBuffRemoved(const trivanta::game::BuffState&, bool) override {}
    void UpdateBuffExpired(const trivanta::game::BuffState&) override {}
};

}  // namespace Game
