/*
 * Builds a capsule machine from a still picture and two moving figures, the balls and the lever,
 * and plays one roll on demand. The setup gives both figures an animation of the same name and
 * length, and `PlayAnimation` relies on both: it starts them by that name and waits for that
 * length.
 */
#include "menu/events/collaboration/EventCollaboration1GachaMachine.h"

#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "engine/audio/Sound.h"
#include "engine/core/Format.h"
#include "engine/scene/RectTransform.h"

namespace Menu::Events {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;

ENGINE_COMPONENT(EventCollaboration1GachaMachine);

namespace {

constexpr char RollAnimation[] = "animation";
// In seconds. It is both the length given to the animations and the time that `PlayAnimation`
// waits, so a change keeps the two in step.
constexpr float RollLength = 1.1f;

}  // namespace

void EventCollaboration1GachaMachine::Fields(FieldList& f) {
    f("machineImage", machineImage)("gachaBallsSkeletonGraphic", gachaBallsSkeletonGraphic)("gachaLeverSkeletonGraphic",
                                                                                            gachaLeverSkeletonGraphic);
}

void EventCollaboration1GachaMachine::CompletePlainly() {
    const auto place = [](Component& part, const Vec2& middle, const Vec2& size) {
        RectTransform& rect = *part.GetObject().GetRect();
        rect.SetSizeDelta(size);
        rect.SetAnchoredPosition(middle);
    };
    machineImage->SetTakesTouches(false);
    place(*machineImage, {0, 1}, {375, 500});
    // With these values as middles, the balls reach down to 100 - 125 = -25 and the lever up to
    // -110 + 45 = -65, so the two don't overlap.
    place(*gachaBallsSkeletonGraphic, {0, 100}, {250, 250});
    place(*gachaLeverSkeletonGraphic, {0, -110}, {90, 90});
    for (const auto& figure : {gachaBallsSkeletonGraphic, gachaLeverSkeletonGraphic}) {
        figure->SetAnimations({{RollAnimation, RollLength}});
        figure->SetTakesTouches(false);
    }
    gachaBallsSkeletonGraphic->SetPicture(LoadSprite("menu/eventscenery", "Capsules"), 0);
    gachaLeverSkeletonGraphic->SetPicture(LoadSprite("menu/eventscenery", "Lever"), 0);
}

void EventCollaboration1GachaMachine::SetPlainLook(int number) {
    machineImage->SetSprite(LoadSprite("menu/eventscenery", Format("Machine{0}", number)));
}

Task<> EventCollaboration1GachaMachine::PlayAnimation(CancelToken showing) {
    Sound::Post(Client::AudioEvent::Menu::EventCollaboration1::GachaMachine, GetObject());
    for (const auto& figure : {gachaLeverSkeletonGraphic, gachaBallsSkeletonGraphic}) {
        // A finished roll leaves the figure in its last pose. Clearing the tracks and going back
        // to the setup pose makes each roll start alike.
        figure->ClearTracks();
        figure->SetToSetupPose();
        figure->SetAnimation(0, RollAnimation, false);
    }
    try {
        co_await GameSeconds(RollLength, showing);
    } catch (const Canceled&) {  // the player has left
    }
}

}  // namespace Menu::Events
