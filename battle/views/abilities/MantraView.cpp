/*
 * Answers questions about a mantra from its table, and shows and sounds its activation. OnModelSet
 * subscribes to two global events that are raised for other mantras and casters too, so each
 * handler first picks out its own, by mantra object id or by owner id. An activation shows the
 * effect rows and then plays a sound, whose id is kept if a cancel may stop it later.
 */
#include "battle/views/abilities/MantraView.h"

#include "battle/views/TemplateFactory.h"
#include "game/tables/SkillData.h"
#include "game/targeting/Target.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(MantraView);

BATTLE_OBJECT(
    Mantra, MantraModel, .controller = "mantra/{id}:{id}_Controller", .view = "mantra/{id}:{id}_View",
    .id = [](const MantraModel& mantra) { return TextOf(mantra.mantraId); });

float MantraView::GetCooldown() const { return MantraData::GetFloat(GetMantraId(), MantraParameter::Cooldown); }
int MantraView::GetCastRange() const { return MantraData::GetInt(GetMantraId(), MantraParameter::Range); }
MantraTargetingShape MantraView::GetTargetingShape() const {
    return MantraData::GetEnum<MantraTargetingShape>(GetMantraId(), MantraParameter::TargetingShape);
}

std::optional<Vec2> MantraView::GetTargetScaledRange() const {
    using enum MantraTargetingShape;
    const MantraTargetingShape shape = GetTargetingShape();
    const auto* owner = As<IPosition>(Application::Current()->GetController(GetModel().ownerId));
    if (shape == None || !owner) return std::nullopt;
    const auto range = static_cast<float>(GetCastRange());
    const auto filter = MantraData::GetEnum<ObjectFilterFlag>(GetMantraId(), MantraParameter::TargetFilter);
    const auto* target = Target::GetNearest<IPosition>(owner->GetPosition(), range, GetFaction(), filter, false);
    // The nearest unit may be the owner itself. It gives no direction, so the shape decides below.
    if (target && target->GetObjectId() != owner->GetObjectId()) {
        constexpr float Centimetre = 0.01f;
        // Positions are in metres and the range in centimetres: a target 3 metres away with a
        // range of 600 gives a length of 3 / 6 = 0.5. A range of 0 must not reach the division.
        return range > 0 ? (target->GetPosition() - owner->GetPosition()) / (range * Centimetre) : Vec2{0, 0};
    }
    if (shape == SingleTargetCone || shape == Line) return DirectionOf(owner->GetRotation());
    // Only a missing target ends here. If the owner itself was found, the aim is the zero vector,
    // on the owner.
    if (shape == GlobalUnit && !target) return std::nullopt;
    return Vec2{0, 0};
}

void MantraView::OnModelSet(MantraModel& model) {
    AbilityView::OnModelSet(model);
    auto& events = GameApplication::Current()->GetGlobalEventSystem();
    events.ActivateMantraEvent.Add(this, [this](int, int mantraObjectId) {
        if (mantraObjectId == GetObjectId() && GetOwner()) OnMantraActivated();
    });
    events.CancelChannelChargeSFXEvent.Add(this, &MantraView::OnChannellChargeCancelSFX);
}

void MantraView::OnMantraActivated() {
    if (const auto place = GetOwnerPlace()) effects.Show(EffectRow::Cue::Activation, place->position, place->rotation);
    PlaySFX();
}

void MantraView::PlaySFX() {
    if (!GetOwner()) return;
    const std::string event = fmt::format("Play_Mantra_{}", NameOf(GetMantraId()));
    const PlayingId id = Sound::Post(event, GetOwner()->GetTransform().GetObject());
    // Every new sound overwrites the id. The 0 for other mantras keeps a later cancel from cutting
    // them off.
    lastMantraSFXUid = SfxCanBeCancelled(GetMantraId()) ? id : 0;
}

void MantraView::OnChannellChargeCancelSFX(int casterObjectId) {
    // The event names only the caster, not the mantra. The id is forgotten as it is used, so a
    // second cancel doesn't stop the same sound again.
    if (casterObjectId == GetModel().ownerId) Sound::Stop(std::exchange(lastMantraSFXUid, 0));
}

}  // namespace Game
