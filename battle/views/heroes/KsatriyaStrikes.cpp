// `KsatriyaView`: the effects of the hero's normal attacks.
#include "battle/views/KsatriyaView.h"
#include "battle/views/heroes/HeroSound.h"
#include "engine/animation/ParticleEffect.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Log.h"

namespace Game {

using namespace Engine;

// Keeps one entry for each template, even where no effect came of it, so that an index means the
// same stroke in both lists. The effects wait switched off until PlayAttackEffect shows them.
KsatriyaView::Effects KsatriyaView::PrepareAttackEffects(const Effects& templates) {
    Effects effects;
    for (const auto& source : templates) {
        auto& effect = effects.emplace_back(ShowEffect(source, GetTransform().GetPosition(),
                                                       GetTransform().GetRotation(), GetFaction(), 0, &GetObject()));
        if (effect) effect->SetActive(false);
    }
    return effects;
}

void KsatriyaView::PlayAttackEffect(const Effects& effects, int index, float speed) {
    const auto* effect = AtOrNone(effects, index);
    if (!effect || !*effect) return;
    currentAttackVFX = *effect;
    SceneObject& shown = **effect;
    // The parent comes first, since the position and rotation set next are relative to it.
    shown.SetParent(VFXPoolingParent ? &VFXPoolingParent->GetObject() : &GetObject());
    shown.GetTransform().SetLocalPosition({0, 0, 0});
    shown.GetTransform().SetLocalRotation(Quat::Identity());
    shown.SetActive(true);
    SetEffectSpeed(shown, speed);
    for (auto* particles : shown.FindAllBelow<ParticleEffect>()) particles->Play(false);
}

// Stops the particles but leaves the object itself active.
void KsatriyaView::StopEffect(const SceneObject& effect) {
    for (auto* particles : effect.FindAllBelow<ParticleEffect>()) particles->Stop(false);
}

void KsatriyaView::PlayAttackVFX(int index) {
    // The statistic is what is added to the normal speed: 0.25 plays the effect at 1.25.
    PlayAttackEffect(pooledNormalAttackVFX, index, GetModel().Get(Statistic::TotalAttackSpeed) + 1);
}

void KsatriyaView::InstantiateNormalHitFX(IObject& target, int comboIndex, Vec2) {
    constexpr float Duration = 2;
    const IView* view = Application::Current()->GetView(target.GetObjectId());
    if (!view) {
        Log::Warning("targetView Null {}", target.GetObjectId());
        return;
    }
    SceneObject& victim = view->GetTransform().GetObject();
    const auto* aim = As<IProjectileTarget>(&target);
    const auto* own = AtOrNone(normalAttackHitEffect, comboIndex);
    // A target that can't be aimed at, or a stroke without an effect of its own, shows nothing,
    // but the hit is still heard below.
    if (aim && own && *own) {
        const Quat turn = victim.GetTransform().GetRotation();
        // The raksatriya's hits come from a pool, while others are made anew and attached to the
        // victim.
        if (isRaksatriya && raksatriyaAttackHitEffect) {
            raksatriyaHitEffectPool.Spawn(aim->GetTargetPosition(), turn, GetFaction(), Duration);
        } else {
            ShowEffect(*own, aim->GetTargetPosition(), turn, GetFaction(), Duration, &victim);
        }
    }
    if (!isRaksatriya) return PlayOnNormalHitSFX(victim, comboIndex);
    HeroSound::SetRelation(*this);
    Sound::Post("Play_Raksasha_Attack_OnHit", victim);
}

}  // namespace Game
