#include "battle/views/KsatriyaView.h"

#include "battle/net/ClientGameManager.h"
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
