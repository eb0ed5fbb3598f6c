// Shows a tower: its shots, its fall, and the shield that protects it from attacks behind the lines.
#include "battle/ClientGameManager.h"
#include "battle/views/TemplateFactory.h"
#include "battle/views/buildings/BuildingView.h"
#include "engine/animation/ParticleEffect.h"
#include "game/tables/GameModeData.h"
#include "game/units/Building.h"

namespace Game {

using namespace Engine;

// `OnStateChanged` and `OnDamaged` react to the model and the controller, and `Update` carries on
// what they began: it ends the shield, moves the energy and sinks the ruin. `Fall` is the one way
// from the standing tower to the ruin.
class TowerView : public BuildingView<TowerModel, ShowsBuffs>, public virtual IUpdate {
public:
    float GetOverheadBuffHeight() const override { return 4.2f; }
    void Update(int timeStamp, float timeStep) override;
    void Fields(FieldList& f) override;

protected:
    void OnInitialize() override;

private:
    void OnStateChanged(ObjectState state);
    void Fall();
    void DimPlate() const;
    /// Sends the fallen tower's strength to its side's ancient.
    Task<void> SendEnergy();
    void OnDamaged();

    // Set by the template
    Ref<ParticleEffect> normalAttackCrystalEffect;
    Ref<SceneObject> towerDestroyedEffect, backDoorProtectionVFXPrefab, energyToMegaAncientVFXPrefab;

    // Set by `Fall` and not cleared again; from then on state changes and damage are ignored.
    bool isTowerDestroyed = false;
    // The time stamp from which the ruin sinks; it has a meaning only once `isTowerDestroyed` is
    // set.
    int viewStartGoingDownTime = 0;
    Ref<ParticleEffect> backDoorProtectionVFX;
    bool backDoorProtectionVFXActive = false;
    int bdProtTime = 0;  // until when the shield is seen
    Ref<SceneObject> energySentMegaAncientVFX;
    Vec3 ancientPosition{0, 0, 0};
    float energySpeed = 0;
};
ENGINE_COMPONENT(TowerView);

void TowerView::Fields(FieldList& f) {
    BuildingView::Fields(f);
    f.Optional("normalAttackCrystalEffect", normalAttackCrystalEffect);
    f.Template("towerDestroyedEffect", towerDestroyedEffect);
    f.Template("backDoorProtectionVFXPrefab", backDoorProtectionVFXPrefab);
    f.Template("energyToMegaAncientVFXPrefab", energyToMegaAncientVFXPrefab);
}

void TowerView::OnInitialize() {
    BuildingView::OnInitialize();
    if (backDoorProtectionVFXPrefab) {
        const auto shield = Instantiate(backDoorProtectionVFXPrefab, GetPlace(), Quat::Identity(), &GetObject());
        backDoorProtectionVFX = shield->FindBelow<ParticleEffect>();
        // The shield is made in advance but kept still until `OnDamaged` plays it.
        if (backDoorProtectionVFX) backDoorProtectionVFX->StopAndClear();
    }
    // Damage is reported by the controller, not by the model. If the controller is not
    // `IDamageable`, the shield is never played.
    if (auto* tower = As<IDamageable>(Application::Current()->GetController(GetObjectId()))) {
        tower->Damaged.Add(this, [this](auto&&...) { OnDamaged(); });
    }
    GetModel().state.Changed.Add(this, &TowerView::OnStateChanged);
    // A tower may have fallen before its view was made, and the change event would not tell that.
    // This comes last because `Fall` uses the shield and the targeting that were set up above.
    if (IsDead()) Fall();
}

void TowerView::OnStateChanged(ObjectState state) {
    if (isTowerDestroyed) return;
    if (state == ObjectState::Attack && normalAttackCrystalEffect) normalAttackCrystalEffect->Play();
    if (state == ObjectState::Dead) Fall();
}

// Turns the tower into its ruin. `Death` is raised at the end, so its listeners find the view
// already broken, its targeting ended and its plate dimmed.
void TowerView::Fall() {
    constexpr float CrownHeight = 2.32f;
    constexpr int Rest = 2000;
    isTowerDestroyed = true;
    Sound::Post("Play_Tower_Destroyed", GetObject());
    targeting.End();
    constexpr float Duration = 5;  // longer than any explosion
    ShowEffect(towerDestroyedEffect, GetPlace(CrownHeight), Quat::Identity(), GetFaction(), Duration);
    if (backDoorProtectionVFX) backDoorProtectionVFX->StopAndClear();
    Break();
    // The ruin rests for 2000 units of the time stamp before `Update` lets it sink.
    viewStartGoingDownTime = GameApplication::Current()->GetCurrentTimeStamp() + Rest;
    DimPlate();
    if (GameApplication::Current()->GetGameMode()->GetGameState() == GameState::MegaAncient) Forget(SendEnergy());
    Death.Raise(GetObjectId());
}

void TowerView::DimPlate() const {
    std::string tower = TextOf(GetModel().towerId.GetValue());
    // The scene's plates are named without the tutorial mark, so it is cut out: a text "ATUTB"
    // becomes "AB". If no object has the resulting name, the plate is left alone.
    if (const auto tutorial = tower.find("TUT"); tutorial != tower.npos) tower.erase(tutorial, 3);
    BuildingView::DimPlate(
        fmt::format("{}_{}_{}_PlateTower", tower, NameOf(GetModel().laneType), NameOf(GetFaction())));
}

// ---- Its energy ----

Task<void> TowerView::SendEnergy() {
    constexpr float Height = 3, LongestWay = 3;  // seconds, from the outer towers
    co_await GameSeconds(0.5);
    if (!energyToMegaAncientVFXPrefab) co_return;
    // No further wait lies between this and the choice of the speed, so `Update` does not meet the
    // effect before its goal and speed are set.
    energySentMegaAncientVFX =
        ShowEffect(energyToMegaAncientVFXPrefab, GetPlace(Height), Quat::Identity(), GetFaction());
    const GameModeId mode = GameApplication::Current()->GetGameMode()->GetId();
    ancientPosition = FromGround(GameModeData::GetAncientPosition(mode, GetFaction()));
    // The last digit of the id picks the speed. For 1 it depends on the distance, so that the
    // flight lasts three seconds: 33 away gives a speed of 11. The others fly at a fixed speed and
    // take longer the farther they stand.
    switch (int(GetModel().towerId.GetValue()) % 10) {  // the tutorials' towers have the same last digits
        case 1:
            energySpeed = Distance(GetPlace(Height), ancientPosition) / LongestWay;
            break;
        case 2:
            energySpeed = 11;
            break;
        default:
            energySpeed = 6;
            break;
    }
}

void TowerView::Update(int timeStamp, float timeStep) {
    // Each hit moves `bdProtTime` on, so the shield stops only when no hit has come for that
    // while.
    if (backDoorProtectionVFXActive && TimeBetween(bdProtTime, timeStamp) > 0) {
        backDoorProtectionVFX->Stop();
        backDoorProtectionVFXActive = false;
    }
    if (energySentMegaAncientVFX) {
        constexpr float Arrived = 0.1f;
        Transform& energy = energySentMegaAncientVFX->GetTransform();
        energy.LookAt(ancientPosition);
        energy.SetPosition(MoveTowards(energy.GetPosition(), ancientPosition, energySpeed * timeStep));
        if (Distance(energy.GetPosition(), ancientPosition) < Arrived) Engine::Destroy(energySentMegaAncientVFX);
    }
    constexpr float Grave = -10;
    // Sinks one unit a second until the ruin lies below -10, which takes about ten seconds from
    // height 0. The hidden building is moved by the same step and so keeps its place relative to
    // the ruin.
    if (isTowerDestroyed && TimeBetween(viewStartGoingDownTime, timeStamp) >= 0 &&
        destroyedVersion->GetTransform().GetPosition().y >= Grave) {
        for (Transform* part : {&animator->GetTransform(), &destroyedVersion->GetTransform()}) {
            part->SetPosition(part->GetPosition() - Vec3{0, timeStep, 0});
        }
    }
}

// ---- Its shield ----

void TowerView::OnDamaged() {
    constexpr int Afterwards = 1500;
    // The shield shows only while the tower has the damage reduction buff; other hits leave it
    // unseen.
    if (isTowerDestroyed || !backDoorProtectionVFX || !GetModel().buffList.Has(BuffId::TWR_DamageReduction)) return;
    // Only the first hit starts the effect, and later ones merely prolong it: hits at 10000 and
    // 11000 keep it until after 12500, without a restart in between.
    if (!std::exchange(backDoorProtectionVFXActive, true)) {
        backDoorProtectionVFX->GetObject().SetActive(true);  // it is switched off when it has faded
        backDoorProtectionVFX->Play();
    }
    bdProtTime = GameApplication::Current()->GetCurrentTimeStamp() + Afterwards;
}

BATTLE_OBJECT(Tower, TowerModel, .controller = "tower:Base_Tower_Controller", .view = "tower:Tower{team}_View",
              .bar = {"TowerObjectInfo", 3.5f}, .showsBuffs = true);

}  // namespace Game
