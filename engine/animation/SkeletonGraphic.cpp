/*
 * Plays named animations by time alone and draws a swaying picture, or two plain shapes, in their
 * place. SetAnimation records the start and length in a track, from which Track::GetPart derives
 * the progress, and Draw turns that of the lowest track into sway, size and choice of picture. The
 * last progress stays in `pose`, so a cleared figure holds still until SetToSetupPose.
 */
#include "engine/animation/SkeletonGraphic.h"

#include <numbers>

#include "engine/animation/Beat.h"
#include "engine/core/Clock.h"
#include "engine/scene/RectTransform.h"

namespace Engine {

ENGINE_COMPONENT(SkeletonGraphic);

void SkeletonGraphic::Fields(FieldList& f) {
    Graphic::Fields(f);
    f.Optional("animations", animations).Optional("initialSkin", initialSkin);
    f.Optional("startingAnimation", startingAnimation).Optional("startingLoops", startingLoops);
    f.Optional("picture", picture).Optional("lastPicture", lastPicture).Optional("growth", growth);
}

void SkeletonGraphic::Initialize(bool overwrite) {
    if (ready && !overwrite) return;
    ready = true;
    skin = initialSkin;
    ClearTracks();
    SetToSetupPose();
    if (!startingAnimation.empty()) SetAnimation(0, startingAnimation, startingLoops);
}

float SkeletonGraphic::GetLength(const std::string& name) const {
    if (animations.empty()) return 1;
    const auto found = std::ranges::find(animations, name, &SkeletonAnimation::name);
    return found == animations.end() ? 0 : found->length;
}

float SkeletonGraphic::SetAnimation(int track, const std::string& name, bool loops) {
    const float length = GetLength(name);
    // A name of length 0 leaves the track as it was. The new number is needed even when the name
    // is the same, because End recognises a replacement by it.
    if (length > 0) tracks[track] = {name, length, loops, Clock::Game(), ++lastNumber};
    return length;
}

std::string SkeletonGraphic::GetAnimation(int track) const {
    const auto found = tracks.find(track);
    return found == tracks.end() ? std::string() : found->second.name;
}

float SkeletonGraphic::GetPart(int track) const {
    const auto found = tracks.find(track);
    return found == tracks.end() ? 0 : found->second.GetPart();
}

Task<void> SkeletonGraphic::End(int track) {
    const auto first = tracks.find(track);
    const int number = first == tracks.end() ? 0 : first->second.number;
    // Looks the track up anew in each frame, since it may be cleared or replaced while the caller
    // waits. A looping animation ends this wait only in those two ways.
    const auto plays = [this, track, number] {
        const auto now = tracks.find(track);
        return now != tracks.end() && now->second.number == number && (now->second.loops || now->second.GetPart() < 1);
    };
    while (plays()) co_await NextFrame();
}

float SkeletonGraphic::Track::GetPart() const {
    if (!loops) return static_cast<float>(std::min((Clock::Game() - start) / length, 1.0));
    // The last beat may lie before the start: with a start of 1.05 and a beat of 1.0 the
    // difference is -0.05, and without the limit the fraction would show a moment near the end
    // first. The length is above 0, as SetAnimation stores no other.
    const double rounds = std::max(GetBeat() - start, 0.0) / length;
    return static_cast<float>(rounds - std::floor(rounds));
}

void SkeletonGraphic::Draw(Brush& brush) const {
    if (!tracks.empty()) pose = tracks.begin()->second.GetPart();
    const RectTransform* rect = GetObject().GetRect();
    if (!rect) return;
    const Rect area = rect->GetRect();
    const float sway = std::sin(pose * 2 * std::numbers::pi_v<float>), scale = rect->GetWorldScale().x;
    if (picture) {
        // With a growth of 0.3 the side goes from 70 % at pose 0 to its full size at pose 1, while
        // the turn swings once to each side.
        const float side = std::min(area.width, area.height) * (1 - growth * (1 - pose)) * scale, turn = 8 * sway;
        constexpr float Turns = 0.55f;
        const SpriteRef& shown = lastPicture && pose > Turns ? lastPicture : picture;
        brush.Sprite(rect->ToWorld({area.Center().x, area.Center().y, 0}), {side, side}, GetColor(), shown->picture,
                     turn);
        return;
    }
    const auto draw = [&](float height, float aside, Vec2 size) {
        const Vec2 place = area.Center() + area.Size() * Vec2{aside * sway, height};
        brush.Sprite(rect->ToWorld({place.x, place.y, 0}), area.Size() * size * scale, GetColor());
    };
    // The second, smaller shape swings four times as far aside as the first.
    draw(-0.15f, 0.02f, {0.5f, 0.7f});
    draw(0.3f, 0.08f, {0.35f, 0.35f});
}

}  // namespace Engine
