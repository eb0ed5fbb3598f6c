// `KsatriyaModel`: the state of one hero: life, growth, skills, items, runes, buffs, and all figures that follow.
//
//     const float speed = hero.Get(Statistic::TotalMovementSpeed);
#pragma once

#include <vector>

#include "game/Parameters.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/UnitIds.h"
#include "game/mvc/ObservableList.h"
#include "game/units/UnitModel.h"

namespace Game {

class KsatriyaModel
    : public UnitModel<HasState, HasHp, HasAttack, HasDeathTime, HasForceMove, HasBush, HasLevelStatistics, HasVision> {
public:
    /// The hero that the player took.
    KsatriyaId originalId{};
    /// The hero that it is now: `RAKSATRIYA` while it is transformed.
    ObservableValue<KsatriyaId> ksatriyaId;
    ObservableValue<KsatriyaSkinId> ksatriyaSkinId;
    std::vector<int> ksatriyaSkinPart;
    /// The body that the hero has now, for heroes with several.
    ObservableValue<int> formId;
    /// Set by the view that shows the transformation.
    ObservableValue<int> raksatriyaLevel;

    ObservableValue<float> experience = 1, currentMana, shield;
    ObservableValue<int> skillPoint = 1;
    /// In milliseconds of server time.
    ObservableValue<int> respawnTime = 1;

    ObservableValue<Engine::Vec2> moveInput;
    ObservableValue<bool> attackInput;
    ObservableValue<int> skillInput, mantraInput;
    ObservableValue<int> targetTrackerTargetId;

    ObservableValue<int> comboId, currentComboCount;
    ObservableValue<float> comboWindowTime, comboCooldown;

    // Object ids, as the server lists them. They are told with the whole state.
    std::vector<int> skillList, skillSlot, mantraList, mantraSlot;
    ObservableValue<int> castingSkillSlot;

    ObservableList<EquipmentId> equipmentList;
    ObservableValue<ArtifactId> artifactId;

    KsatriyaModel();

    ObjectType GetObjectType() const override { return ObjectType::Ksatriya; }
    /// Turns the hero into another one. `originalId` stays the hero that the player took.
    void SetKsatriyaId(KsatriyaId newKsatriyaId) { ksatriyaId = newKsatriyaId; }
    bool IsRaksatriya() const { return ksatriyaId == KsatriyaId::RAKSATRIYA; }

    /// The sum of what all runes add to a parameter.
    ObservableValue<float>& GetTotalYantra(RuneParameter parameter) { return totalYantra[std::size_t(parameter)]; }

protected:
    const char* FindFault(const trivanta::game::ObjectNetworkData& data) const override;
    void OwnFields(StateFields& f) override;
    bool HasListedLevel() const override { return true; }

    float ReadTable(Status key, int level) const override;
    int GetTableLevel() const override { return (IsRaksatriya() ? raksatriyaLevel : level).GetValue(); }
    std::vector<IObservable<>*> GetTableInputs() override { return {&level, &ksatriyaId, &raksatriyaLevel}; }
    std::vector<IObservable<>*> GetTotalInputs() override { return {&ksatriyaId}; }
    Recipe MakeRecipe(Statistic statistic) override;
    bool Counts(Statistic term) const override;

private:
    static const Total totals[];

    std::array<ObservableValue<float>, std::size_t(RuneParameter::Buff)> totalYantra;
};

/// A hero of the client's own.
std::shared_ptr<KsatriyaModel> MakeKsatriyaModel(KsatriyaId ksatriyaId, KsatriyaSkinId ksatriyaSkinId, Faction faction,
                                                 std::vector<int> ksatriyaSkinPart);

}  // namespace Game
