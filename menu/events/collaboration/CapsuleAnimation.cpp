/*
 * Plays the opening of a capsule over a darkened screen and tidies up after itself. Play() resets
 * the skeleton, fades the overlay in, then starts the animation and the sound, and waits until the
 * animation is over. Stop() brings back the hidden state, both at creation and at the end of each
 * Play().
 */
#include "menu/events/collaboration/CapsuleAnimation.h"

#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/ScopeGuard.h"
#include "engine/scene/RectTransform.h"
#include "foundation/CanvasOrder.h"
#include "menu/widgets/SunRays.h"

namespace Menu::Events {

using namespace Engine;

ENGINE_COMPONENT(CapsuleAnimation);

namespace {

constexpr char Animation[] = "animation";
constexpr float AnimationLength = 4.5f, FadeLength = 0.3f, SoundDelay = 0.5f, Darkness = 0.5f;

}  // namespace

void CapsuleAnimation::Fields(FieldList& f) {
    f.Beside<Canvas>()("overlay", overlay)("capsuleVFX", capsuleVFX)("capsuleSkeletonGraphic", capsuleSkeletonGraphic);
}

void CapsuleAnimation::CompletePlainly() {
    GetObject().GetRect()->Stretch();
    Get<Canvas>()->SetOverridesSorting(true);
    Get<Canvas>()->SetSortingOrder(Foundation::CanvasOrder::AboveModels);
    overlay->GetObject().GetRect()->Stretch();
    // Black but fully clear, so that the fade in Play() changes nothing but the alpha.
    overlay->SetColor({0, 0, 0, 0});
    capsuleVFX->GetRect()->Stretch();
    capsuleVFX->Add<SunRays>();
    capsuleSkeletonGraphic->GetObject().GetRect()->SetSizeDelta({560, 560});
    // Play() waits for the same constant, so the picture's length and the wait can't drift apart.
    capsuleSkeletonGraphic->SetAnimations({{Animation, AnimationLength}});
    capsuleSkeletonGraphic->SetPicture(Client::ClientResourceManager::LoadSprite("menu/eventscenery", "Capsule"));
}

Task<> CapsuleAnimation::Play(CancelToken showing) {
    // Runs at the normal end, on cancellation and on other exceptions alike. The Ref is tested
    // because the component may be gone by then.
    const ScopeGuard end([self = Ref(this)] {
        if (self) self->Stop();
    });
    Get<Canvas>()->SetEnabled(true);
    // Without this reset, a second capsule would begin with what the last one left behind.
    capsuleSkeletonGraphic->ClearTracks();
    capsuleSkeletonGraphic->SetToSetupPose();
    overlay->SetAlpha(0);
    TweenAlpha(Ref<Graphic>(overlay.Get()), Darkness, FadeLength).SetEase(Ease::Linear);
    try {
        co_await GameSeconds(FadeLength, showing);
        // Not awaited, so the animation starts at once. The sound follows 0.5 seconds later, 0.8
        // after the start of Play(), which takes 4.8 in all.
        Forget(PlaySound());
        capsuleSkeletonGraphic->SetAnimation(0, Animation, false);
        capsuleSkeletonGraphic->SetEnabled(true);
        capsuleVFX->SetActive(true);
        co_await GameSeconds(AnimationLength, showing);
    } catch (const Canceled&) {  // the player has left
    }
}

Task<> CapsuleAnimation::PlaySound() {
    co_await GameSeconds(SoundDelay);
    Sound::Post(Client::AudioEvent::Menu::EventCollaboration1::GachaBall, GetObject());
}

void CapsuleAnimation::Stop() {
    Get<Canvas>()->SetEnabled(false);
    capsuleSkeletonGraphic->SetEnabled(false);
    capsuleVFX->SetActive(false);
}

}  // namespace Menu::Events
