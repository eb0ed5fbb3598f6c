/*
 * Keeps a hero's icon in step with his view. It is hidden in two separate ways: SetSeen switches
 * frame and portrait off while he is unseen, and a scale of 0 hides the whole icon while he is
 * dead. Neither undoes the other, so both have to allow it before he shows.
 */
#include "battle/hud/minimap/KsatriyaMapIcon.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaMapIcon);

void KsatriyaMapIcon::Fields(FieldList& f) {
    f("ksatriyaImage", ksatriyaImage)("borderIconImage", borderIconImage)("skillShapeImage", skillShapeImage);
    f.Optional("player", player).Optional("ally", ally).Optional("enemy", enemy);
}

void KsatriyaMapIcon::OnSetTarget(IView& view) {
    // Done before the target changes, so that a direction shown for the former hero doesn't stay.
    HideSkillDirection();
    hero = As<KsatriyaView>(&view);
    if (!hero) return;
    hero->visible.Changed.Add(&targetEvents, [this](bool isSeen) { SetSeen(isSeen); });
    // Hides the icon at once, without waiting for the next UpdateIcon.
    hero->Death.Add(&targetEvents, [this](int) { GetTransform().SetLocalScale(0); });
    // An enemy shows again when he is seen.
    hero->KsatriyaRespawnedEvent.Add(&targetEvents, [this] { SetSeen(IsOurs()); });
    hero->RaksatriyaTransformed.Add(&targetEvents, [this](int) { ShowPortrait(); });
    hero->RaksatriyaReverted.Add(&targetEvents, [this] { ShowPortrait(); });
    SetSeen(hero->visible);
    ShowPortrait();
}

// Needs a hero: OnSetTarget calls it, and subscribes it, only after its null check.
void KsatriyaMapIcon::ShowPortrait() {
    // Without a ground of his own: the frame is one.
    ksatriyaImage->SetSprite(hero->IsRaksatriya()
                                 ? Client::ClientResourceManager::LoadSprite("common/objecticon", "Rakshasa")
                                 : Client::ClientResourceManager::LoadNoBGKsatriyaSprite(hero->GetOriginalId()));
}

void KsatriyaMapIcon::SetSeen(bool isSeen) {
    borderIconImage->SetEnabled(isSeen);
    ksatriyaImage->SetEnabled(isSeen);
}

void KsatriyaMapIcon::UpdateIcon() {
    // A dead hero whose remaining time is -1 doesn't count as away and keeps the full scale.
    const bool isAway = hero && hero->IsDead() && hero->GetRemainingRespawnTime() != -1;
    GetTransform().SetLocalScale(isAway ? 0 : 1);
}

void KsatriyaMapIcon::UpdateFaction(Faction playerFaction) {
    MinimapIcon::UpdateFaction(playerFaction);
    const bool isOwn = hero && hero == ClientGameManager::Current()->GetPlayerKsatriya();
    // The own hero is tested first, because he would otherwise pass as an ally.
    borderIconImage->SetSprite(isOwn ? player : IsOurs() ? ally : enemy);
    borderIconImage->SetNativeSize();
}

// ---- Aiming ----

bool KsatriyaMapIcon::IsAiming() const {
    // The ids differ while he is transformed, which rules out aiming then.
    return hero && hero == ClientGameManager::Current()->GetPlayerKsatriya() &&
           hero->GetKsatriyaId() == hero->GetOriginalId();
}

void KsatriyaMapIcon::ShowSkillDirection() {
    if (!IsAiming()) return;
    const Vec2 ahead = DirectionOf(hero->GetTransform().GetEuler().y);
    // UpdateSkillDirection expects the direction as the player sees it. For TeamB that is the
    // opposite of the hero's own, so {0, 1} becomes {0, -1}.
    UpdateSkillDirection(GetPlayerFaction() == Faction::TeamB ? ahead * -1 : ahead);
    // Shown only after it is turned, so that the former angle doesn't appear.
    skillShapeImage->GetObject().SetActive(true);
}

void KsatriyaMapIcon::UpdateSkillDirection(Vec2 aim) {
    // The sign is reversed: a yaw of 90 becomes -90 about z.
    if (IsAiming()) skillShapeImage->GetTransform().SetLocalEuler({0, 0, -YawOf(aim)});
}

}  // namespace Game
