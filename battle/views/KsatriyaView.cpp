#include "battle/views/KsatriyaView.h"

#include "battle/net/ClientGameManager.h"
#include "battle/views/GroundLight.h"
#include "engine/audio/Sound.h"
#include "game/tables/KsatriyaData.h"

namespace Game {

ENGINE_COMPONENT(KsatriyaView);

SkillResource KsatriyaView::GetResource() const {
    return SkillResource(KsatriyaData::GetInt(GetKsatriyaId(), Status::SkillResource));
}

int KsatriyaView::GetRemainingRespawnTime() const {
    return (GetModel().respawnTime - GameApplication::Current()->GetCurrentTimeStamp()) / 1000;
}

bool KsatriyaView::CanCastSkill(StateBypassFlag stateBypassFlag) const {
    const auto* holder = Engine::As<ISkillHolder>(Application::Current()->GetController(GetObjectId()));
    return holder && holder->CanCastSkill(stateBypassFlag);
}

void KsatriyaView::ClientPlaySpawnSFX() {
    Engine::Sound::Post(fmt::format("Play_VK_{}_Spawn", NameOf(GetKsatriyaId())), GetObject());
}

void KsatriyaView::OnInitialize() {
    UnitView::OnInitialize();
    GameApplication::Current()->GetGlobalEventSystem().BlinkEvent.Add(this, &KsatriyaView::OnBlinked);
}

void KsatriyaView::OnBlinked(int objectId, float positionX, float positionY) {
    if (objectId == GetObjectId()) {
        GetTransform().SetPosition(Engine::FromGround({positionX, positionY}, GetTransform().GetPosition().y));
    }
}

void KsatriyaView::Draw(Engine::Brush& brush) const {
    if (IsDead() || ClientGameManager::Current()->GetPlayerKsatriya() != this) return;
    const Engine::Vec2 place = ToGround(GetTransform().GetPosition());
    GroundLight{.center = place, .length = 1.1f}.Draw(brush, {1, 1, 0.6f, 0.5f});
}

void KsatriyaView::ClientRaksatriyaTransform(int raksatriyaLevel) {
    isRaksatriya = true;
    GetModel().raksatriyaLevel = raksatriyaLevel;
    Resize();
    RaksatriyaTransformed.Raise(raksatriyaLevel);
    GameApplication::Current()->GetGlobalEventSystem().CallClientRaksatriyaTransform(GetObjectId());
}

void KsatriyaView::ClientRaksatriyaRevert() {
    isRaksatriya = false;
    Resize();
    RaksatriyaReverted.Raise();
}

void KsatriyaView::Resize() {
    if (animation.animator) animation.animator->GetTransform().SetLocalScale(isRaksatriya ? 1.6f : 1);
}

}  // namespace Game
