// `KsatriyaView`: shows a hero, and is what controls, camera and the rest of the screen read one through.
#pragma once

#include "battle/views/UnitView.h"
#include "game/SkillTrait.h"
#include "game/units/KsatriyaModel.h"

namespace Game {

class KsatriyaView
    : public UnitView<KsatriyaModel, ComesIntoSight, FadesInBushes, ActsOut, Follows, ShowsHp, ShowsBuffs, ShowsHits>,
      public virtual IDeathSummarizableView,
      public virtual ISkillHolderView,
      public virtual IRespawnView,
      public virtual IKsatriyaView,
      public virtual IRaksatriyaView {
public:
    /// With the new state, once the view shows it.
    Engine::Event<ObjectState> ObjectStateChanged;

    SkillResource GetResource() const;

    float GetCurrentMana() const override { return GetModel().currentMana; }
    float GetTotalCooldownReduction() const override { return GetModel().Get(Statistic::TotalCooldownReduction); }
    float GetOverheadBuffHeight() const override { return 3.25f; }
    int GetRemainingRespawnTime() const override;
    bool CanCastSkill(StateBypassFlag stateBypassFlag) const override;

    KsatriyaId GetKsatriyaId() const override { return GetModel().ksatriyaId; }
    KsatriyaId GetOriginalId() const override { return GetModel().originalId; }
    KsatriyaSkinId GetKsatriyaSkinId() const override { return GetModel().ksatriyaSkinId; }
    void ClientPlaySpawnSFX() override;
    /// The server has stopped what the hero was doing.
    virtual void KsatriyaInterrupted() { KsatriyaInterruptedEvent.Raise(); }

    void ClientRaksatriyaTransform(int raksatriyaLevel) override;
    void ClientRaksatriyaRevert() override;
    bool IsRaksatriya() const override { return isRaksatriya; }

protected:
    const UnitMotion& GetMotion() const override { return KsatriyaMotion; }
    void OnInitialize() override;
    void OnNewState(ObjectState state) override { ObjectStateChanged.Raise(state); }

private:
    void OnBlinked(int objectId, float positionX, float positionY);
    /// The raksatriya is the hero's own body, grown.
    void Resize();

    bool isRaksatriya = false;
};

}  // namespace Game
