// `KsatriyaController`: what heroes can do. Their damage, healing, deaths and levels are the server's to decide: all of
// it is told on, and only the next target, the moment of respawn and what may be cast now are worked out here.
#pragma once

#include <algorithm>
#include <array>
#include <vector>

#include "game/ObjectFilterFlag.h"
#include "game/units/KsatriyaModel.h"
#include "game/units/UnitController.h"

namespace Game {

/// A hero's skills or mantras that exist, in the order in which they came.
template <class Ability>
class AbilityList {
public:
    /// False when the list has the ability already.
    bool Add(Ability& ability) {
        std::erase_if(abilities, [](const auto& each) { return !each; });
        if (Has(&ability)) return false;
        abilities.push_back(&ability);
        return true;
    }
    bool Has(const IObject* object) const {
        return object && FindIf([=](const Ability& each) { return static_cast<const IObject*>(&each) == object; });
    }
    Ability* Find(int objectId) const {
        return FindIf([=](const Ability& each) { return each.GetObjectId() == objectId; });
    }
    /// The first one for which `fits` is true, or none.
    template <class Fits>
    Ability* FindIf(Fits fits) const {
        for (const auto& each : abilities) {
            if (each && fits(*each)) return each.Get();
        }
        return nullptr;
    }

private:
    std::vector<Engine::Ref<Ability>> abilities;
};

class KsatriyaController : public Unit<KsatriyaModel, Walks, IsPushed, TakesBuffs, Dies, IsHurt, Attacks, ShowsState,
                                       Grows, IsSeen, UsesBushes>,
                           public virtual IBlinkable,
                           public virtual IControllable,
                           public virtual IShield,
                           public virtual IMana,
                           public virtual ITargetTracker,
                           public virtual ICombo,
                           public virtual ISkillHolder,
                           public virtual IMantraHolder,
                           public virtual ICooldownReduction,
                           public virtual IEquipable,
                           public virtual IYantra,
                           public virtual IChangeableId,
                           public virtual ITempleUser {
public:
    static constexpr int SlotCount = 3;

    KsatriyaId GetKsatriyaId() const { return GetModel().ksatriyaId; }
    KsatriyaId GetKsatriyaOriginalId() const { return GetModel().originalId; }
    void SetNewId(KsatriyaId ksatriyaId) override {
        if (IsDeclared(ksatriyaId)) GetModel().SetKsatriyaId(ksatriyaId);
    }

    // ---- Life, mana, growth ----
    void Damage(IObject* source, float damage, DamageType damageType, DamageSourceType damageSourceType,
                bool isCritical, int timeStamp, int comboIndex) override;
    void Heal(IObject* source, float healAmount, int timeStamp) override;
    void Die(int timeStamp, IObject* source) override;
    void SyncShield(float shieldValue) override { GetModel().shield = shieldValue; }
    IObservable<float>& GetTotalMaxMana() override { return GetModel().Get(Statistic::TotalMaxMana); }
    float GetCurrentMana() const override { return GetModel().currentMana; }
    void SyncMana(float currentMana) override;
    void Restore(float manaAmount, int timeStamp) override;
    void SetLevel(int level, int skillPoint) override;
    void SetExp(int experience) override { GetModel().experience = static_cast<float>(experience); }
    float GetTotalStatusResist() const override { return GetModel().Get(Statistic::TotalStatusResist); }
    ObservableList<EquipmentId>& GetEquipmentList() override { return GetModel().equipmentList; }
    void UpdateEquipmentList(std::vector<EquipmentId> equipments) override;
    void ObtainArtifact(ArtifactId artifactId) override { GetModel().artifactId = artifactId; }

    // ---- Movement ----
    void InputMove(Engine::Vec2 direction) override;
    void Blink(Engine::Vec2 target) override;

    // ---- Attacks ----
    float GetProjectileStartHeight() const override { return 1; }
    Engine::Vec3 GetTargetPosition() const override { return Above(1); }
    /// How far it follows a target, in centimetres.
    int GetAttackChaseRange() const;
    /// The target of an attack that has none yet: within reach only the kind that the button names, beyond it any. None
    /// when nobody is near. `targetingType` is the player's target priority.
    IDamageable* FindNewTarget(AttackButtonType prioritize, int targetingType) const;
    void SetTargetTrackerTargetId(int targetId) override;
    void SetCombo(int comboIndex) override { GetModel().currentComboCount = comboIndex; }
    void SetComboWindowTime(float comboTimeStamp) override { GetModel().comboWindowTime = comboTimeStamp; }
    void SetComboCooldown(float comboCooldown) override { GetModel().comboCooldown = comboCooldown; }
    void TriggerAttackPointReached(int targetId, int comboIndex, int timeStamp) override;

    // ---- Skills and mantras ----
    bool CanCastSkill(StateBypassFlag stateBypassFlag) const override;
    float GetTotalCooldownReduction() const override { return GetModel().Get(Statistic::TotalCooldownReduction); }
    void SetCastingSkillSlot(int skillSlot) override { GetModel().castingSkillSlot = skillSlot; }

    /// Called by skills and mantras of this hero, each time their state has come. Those that were there before their
    /// hero are found with the hero's state.
    void SetListSkillReconnect(ISkillController& skillController);
    void SetMantraReconnect(IMantraController& mantraController) { listMantraController.Add(mantraController); }

    const AbilityList<IActiveSkillController>& GetListSkillController() const { return listSkillController; }
    const AbilityList<IMantraController>& GetListMantraController() const { return listMantraController; }
    ISkillController* GetPassiveSkillController() const { return passiveSkillController.Get(); }
    /// The skill with that id, also the passive one, or none.
    ISkillController* FindSkillController(SkillId skillId) const;
    /// The ability in each slot, or none.
    std::array<IActiveSkillController*, SlotCount> GetCurrentSkillControllers() const;
    std::array<IMantraController*, SlotCount> GetCurrentMantraControllers() const;

    /// Puts another of its skills into a slot. `newSkillIndex` counts those that can be cast.
    void ReplaceSkill(int slotIndex, int newSkillIndex);
    void ReplaceMantra(int slotIndex, int newMantraIndex);

protected:
    void OnInitialize() override;
    void OnModelSynchronized(KsatriyaModel& model) override;

private:
    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp);
    void OnAnyDeath(IDeath& unit, IObject* source, int timeStamp);
    void OnUpdateSkillLevel(int skillPoint) { GetModel().skillPoint = skillPoint; }
    /// Puts the object id at `index` of the list into the slot. A slot or an index that there isn't changes nothing.
    bool Replace(std::vector<int>& slots, int slotIndex, const std::vector<int>& list, std::int64_t index);

    AbilityList<IActiveSkillController> listSkillController;
    AbilityList<IMantraController> listMantraController;
    Engine::Ref<ISkillController> passiveSkillController;
};

}  // namespace Game
