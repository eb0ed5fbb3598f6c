// Shows a mega ancient. It rises from its side's ancient and walks to the middle; a ring of stones around it grows with
// its strength. The battle ends when it falls.
#include "battle/Slot.h"
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "engine/audio/Sound.h"
#include "engine/core/Random.h"
#include "engine/scene/Scene.h"
#include "game/mode/BaseGameMode.h"
#include "game/tables/GameModeData.h"
#include "game/units/Building.h"

namespace Game {

using namespace Engine;

// The model's state drives the sounds and effects in `OnNewState`, while `Update` moves the body
// and turns the stones in each frame. The walking speed comes from `OnModelSet` and the extra
// turning speed from `OnBuffApplied`; until those run, both are 0.
class MegaAncientView : public UnitView<MegaAncientModel, ActsOut, ShowsHp, ShowsBuffs, ShowsHits>,
                        public virtual IUpdate,
                        public virtual ISkillHitSFX {
public:
    float GetOverheadBuffHeight() const override { return 4.2f; }
    void Update(int timeStamp, float timeStep) override;
    void PlaySkillHitSound(SkillId skillId, SceneObject& hit) override;
    void Fields(FieldList& f) override;

protected:
    void OnModelSet(MegaAncientModel& model) override;
    void OnInitialize() override;
    bool TellsDeath() const override { return false; }  // the battle's end tells it
    void OnNewState(ObjectState state) override;
    void OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) override;

    /// Moves hits a little at random, as the mega ancient strikes clumsily.
    Vec3 PlaceHit(const Vec3& aim, const Transform& victim) const override {
        // The offsets follow the victim's own axes, so the hit shifts at most 0.3 to its side and
        // 0.2 up or down, whichever way it faces, and is not moved along its forward axis.
        return aim + victim.GetRight() * Random::Real(-0.3f, 0.3f) + victim.GetUp() * Random::Real(-0.2f, 0.2f);
    }
    void PlayOnNormalHitSFX(SceneObject& target, int) override {
        Sound::Post("Play_Ancient_Megazord_Attack_OnHit", target);
    }

private:
    /// The floor that it stood on as an ancient.
    Task<void> BreakPlate();

    // Set by the template
    Ref<SceneObject> normalAttackLaunchEffect, arisedVFX, ancientPlateBrokenPrefab, jawObj, stoneFormationObj,
        stoneFormationPrefab;

    // Found by name in `OnInitialize` and hidden by `BreakPlate`; it is empty if the scene has no
    // such object.
    Ref<SceneObject> myTeamAncientPlate;
    float megaAncientMovementSpeed = 0;
    // The level of the last attack damage buff, in degrees a second on top of the slowest turn.
    int additionalStoneSpeed = 0;
};
ENGINE_COMPONENT(MegaAncientView);

void MegaAncientView::Fields(FieldList& f) {
    UnitView::Fields(f);
    f.Template("normalAttackLaunchEffect", normalAttackLaunchEffect).Template("arisedVFX", arisedVFX);
    f.Template("ancientPlateBrokenPrefab", ancientPlateBrokenPrefab);
    f.Template("stoneFormationPrefab", stoneFormationPrefab);
    f.Optional("jawObj", jawObj).Optional("stoneFormationObj", stoneFormationObj);
}

// Derives the speed from the tables, so that the walk from the model's present position to the
// battle position takes the set duration.
void MegaAncientView::OnModelSet(MegaAncientModel& model) {
    UnitView::OnModelSet(model);
    const GameModeId mode = GameApplication::Current()->GetGameMode()->GetId();
    const Vec2 goal = ToGround(GameModeData::GetMegaAncientBattlePosition(mode, GetFaction()));
    const float duration = GameModeData::GetMegaAncientMoveDuration(mode);
    // A way of 30 with a duration of 15 gives a speed of 2. A duration of 0 or less gives 0
    // instead of a division by zero.
    megaAncientMovementSpeed = duration > 0 ? Distance(model.position.GetValue(), goal) / duration : 0;
}

void MegaAncientView::OnInitialize() {
    // The name is built from the side, so the scene's plates have to keep the form "Ancient
    // Plate_" followed by the name of the faction.
    myTeamAncientPlate = Scenes::Find(fmt::format("Ancient Plate_{}", NameOf(GetFaction())));
    UnitView::OnInitialize();
}

void MegaAncientView::Update(int, float timeStep) {
    constexpr UnitMotion March{.jumpDistance = 3,
                               .slack = 3,
                               .hurries = true,
                               .jumpsWhenPushed = true,
                               .turnPerSecond = 0,
                               .turnPerFrame = 360};
    March.Follow(GetTransform(), GetModel().position, GetModel().rotation, {megaAncientMovementSpeed}, timeStep);
    if (!stoneFormationObj) return;
    constexpr float Slowest = 10;  // degrees a second
    Transform& stones = stoneFormationObj->GetTransform();
    // The turn is scaled by the time step, so its speed does not depend on the frame rate: at
    // level 5 the ring turns 15 degrees a second, or 0.3 degrees in a step of 0.02. Only the
    // parent turns; the stones are its children and go round with it.
    stones.SetLocalRotation(stones.GetLocalRotation() *
                            FromYaw((Slowest + static_cast<float>(additionalStoneSpeed)) * timeStep));
}

void MegaAncientView::OnNewState(ObjectState state) {
    UnitView::OnNewState(state);
    const auto post = [this](const std::string& what) { Sound::Post("Play_Ancient_Megazord_" + what, GetObject()); };
    switch (state) {
        case ObjectState::Attack: {
            post(fmt::format("Attack_{}", Random::Whole(1, 2)));
            constexpr float Duration = 2;
            // The launch effect is placed at the jaw and tied to it, so a template without a jaw
            // gives only the sound of the attack.
            if (!jawObj) break;
            const Transform& jaw = jawObj->GetTransform();
            ShowEffect(normalAttackLaunchEffect, jaw.GetPosition(), jaw.GetRotation(), GetFaction(), Duration,
                       jawObj.Get());
            break;
        }
        case ObjectState::Skill:
            // The slot is raised by one because the sound names count from 1: slot 0 posts
            // "Play_Ancient_Megazord_Skill_1".
            post(fmt::format("Skill_{}", GetCastingSlot(GetModel()) + 1));
            break;
        case ObjectState::Dead:
            post("Destroyed");
            break;
        // This state stands for the rising out of the ancient: it starts the sound, the effect and
        // the breaking of the floor together.
        case ObjectState::Channeling: {
            constexpr float Duration = 15;
            post("Respawn");
            ShowEffect(arisedVFX, GetTransform().GetPosition() + Vec3{0, 0.7f, 0}, Quat::Identity(), GetFaction(),
                       Duration);
            // The task waits some seconds by itself, so this handler returns at once and does not
            // hold up the state change.
            Forget(BreakPlate());
            break;
        }
        default:
            break;
    }
}

// Swaps the whole plate for the broken one after a delay. The whole plate is hidden even when
// there is no broken one to take its place.
Task<void> MegaAncientView::BreakPlate() {
    co_await GameSeconds(4);
    if (myTeamAncientPlate) myTeamAncientPlate->SetActive(false);
    if (!ancientPlateBrokenPrefab) co_return;
    const GameModeId mode = GameApplication::Current()->GetGameMode()->GetId();
    // Only the height is taken from the mega ancient, as it stands after the wait; the place on
    // the ground comes from the tables, because the unit may have walked on by then. The extra 0.1
    // lifts the broken plate above that height.
    const float height = GetTransform().GetPosition().y + 0.1f;
    Instantiate(ancientPlateBrokenPrefab, FromGround(GameModeData::GetAncientPosition(mode, GetFaction()), height),
                Quat::Identity());
}

void MegaAncientView::OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) {
    UnitView::OnBuffApplied(buff, unit, timeStamp);
    if (buff->buffId != BuffId::MEGA_AttackDamage_Buff) return;
    constexpr int Most = 12;  // around it there is no room for more
    // The speed takes the full level while the number of stones is limited: level 15 turns at 25
    // degrees a second but places 12 stones.
    additionalStoneSpeed = buff->level;
    if (!stoneFormationObj || !stoneFormationPrefab) return;
    // The lower bound keeps the count at 1 or more, so the division for the yaw below never meets
    // a zero.
    const int count = std::clamp(buff->level, 1, Most);
    for (int i = 0; i < count; ++i) {
        Transform& stone = Instantiate(stoneFormationPrefab, stoneFormationObj.Get())->GetTransform();
        // The stones share the circle evenly: four of them stand at 0, 90, 180 and 270 degrees,
        // each turned to its own yaw. A single stone sits in the middle instead.
        const float yaw = 360.0f * static_cast<float>(i) / static_cast<float>(count);
        stone.SetLocalRotation(FromYaw(yaw));
        stone.SetLocalPosition(count > 1 ? FromGround(DirectionOf(yaw)) : Vec3{0, 0, 0});
    }
}

void MegaAncientView::PlaySkillHitSound(SkillId skillId, SceneObject& hit) {
    // Relies on the skill ids of the mega ancient following each other in the enumeration:
    // `MEGA001` gives 1 and posts "Play_Ancient_Megazord_Skill01_OnHit". Ids outside 1 to 3 stay
    // silent.
    const int number = static_cast<int>(skillId) - static_cast<int>(SkillId::MEGA001) + 1;
    if (number >= 1 && number <= 3) Sound::Post(fmt::format("Play_Ancient_Megazord_Skill{:02}_OnHit", number), hit);
}

BATTLE_OBJECT(
    MegaAncient, MegaAncientModel, .controller = "megaancient:Base_MegaAncient_Controller",
    .view = "megaancient:{id}{team}_View",
    .id = [](const MegaAncientModel& ancient) { return WithoutTutorial(TextOf(ancient.megaAncientId.GetValue())); },
    .bar = {"MegaAncientObjectInfo", 3.5f});

}  // namespace Game
