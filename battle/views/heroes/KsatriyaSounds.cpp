// `KsatriyaView`: the hero's sounds and voice.
#include <algorithm>

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/heroes/HeroSound.h"
#include "battle/views/heroes/HeroSounds.h"
#include "engine/core/Random.h"

namespace Game {

using namespace Engine;

// Gives back the id of the playing sound, which PlaySkillAnimation hands on to SetSkillSound.
PlayingId KsatriyaView::Post(const std::string& event) { return HeroSound::Post(*this, event, GetObject()); }

// The line is the last part of the event's name, so "Death" becomes Play_VK_, the hero's name and
// _Death. It doesn't set the relation itself: OnAnyDeath does that just before calling it.
void KsatriyaView::PlayVoice(std::string_view line) { Post(fmt::format("Play_VK_{}_{}", GetName(), line)); }

void KsatriyaView::PostOn(int objectId, std::string_view event) const {
    // The sound tables answer with an empty name for what makes no sound, so callers pass their
    // answer on untested. A unit that has no view is passed over too.
    const IView* view = event.empty() ? nullptr : Application::Current()->GetView(objectId);
    if (!view) return;
    HeroSound::SetRelation(*this);
    HeroSound::Post(*this, event, view->GetTransform().GetObject());
}

void KsatriyaView::PlayLoop(const std::string& event) {
    // loopingSFXUid holds a single id, so the old loop has to end before its id is overwritten.
    StopLoop();
    loopingSFXUid = Sound::Post(event, GetObject());
}

// Slots count from 0. Hero 11 is only in the second list, so slot 2 gives true for him and slot 1
// false; slot 0 gives false for everyone.
bool KsatriyaView::SfxCanBeCancelled(KsatriyaId id, int skillSlot) {
    constexpr int InSecondSlot[] = {6, 8, 16}, InThirdSlot[] = {6, 8, 11, 14, 16, 18, 19, 24, 27, 28};
    return (skillSlot == 1 && std::ranges::count(InSecondSlot, int(id)) > 0) ||
           (skillSlot == 2 && std::ranges::count(InThirdSlot, int(id)) > 0);
}

// ---- Strokes and skills ----

void KsatriyaView::PlayAttackAnimation(int index) {
    CrossFade(fmt::format("Atk{:02}", index + 1));
    // An unseen hero still goes through the animation but makes no sound.
    if (!visible) return;
    HeroSound::SetRelation(*this);
    if (isRaksatriya) {
        Sound::Post(fmt::format("Play_Raksasha_Attack_{}", index + 1), GetObject());
    } else {
        Post(fmt::format("Play_{}_Attack_{:02}", GetName(), index + 1));
    }
}

void KsatriyaView::PlaySkillAnimation(int skillSlot) {
    // A skill with a row of its own takes its animation and sound from there. Others are named by
    // their slot: slot 0 gives Skill01. A row without an animation ends the method, so neither is
    // played here.
    const auto* own = HeroSounds::FindCast(GetSkillId(skillSlot));
    if (own && !own->animation) return;
    CrossFade(own ? own->animation : fmt::format("Skill{:02}", skillSlot + 1));
    if (!visible && !(own && own->isHeardUnseen)) return;
    HeroSound::SetRelation(*this);
    const PlayingId id = Post(own ? own->sound : fmt::format("Play_{}_Skill_{:02}", GetName(), skillSlot + 1));
    SetSkillSound(id, skillSlot);
    // Remembered only for sounds marked as cut short, so other casts leave the earlier id in
    // place.
    if (own && own->isCutShort) lastSkillSFXUid = id;
}

void KsatriyaView::PlayRaksatriyaSkill(int skillSlot) {
    CrossFade(fmt::format("Skill{:02}", skillSlot + 1));
    if (!visible) return;
    HeroSound::SetRelation(*this);
    Sound::Post(fmt::format("Play_Raksasha_Skill_{}", skillSlot + 1), GetObject());
}

void KsatriyaView::PlayOnNormalHitSFX(SceneObject& target, int) {
    HeroSound::SetRelation(*this);
    HeroSound::Post(*this, fmt::format("Play_{}_BasicAttack_OnHit", GetName()), target);
}

void KsatriyaView::PlayOnSkillHitSFX(SkillId skillId, SceneObject& hit) {
    const std::string_view event = HeroSounds::OfHit(skillId);
    if (event.empty()) return;
    HeroSound::SetRelation(*this);
    HeroSound::Post(*this, event, hit);
}

void KsatriyaView::OnSpecialSkillEvent(int unitId, SpecialSkillEventId event) {
    PostOn(unitId, HeroSounds::OfEvent(event));
}

void KsatriyaView::OnSpecialBuffEvent(int objectId, int unitId, SpeciallBuffEventId event) {
    // Other objects' events arrive here as well. The sound belongs to this hero but is heard at
    // the unit the event names.
    if (objectId == GetObjectId()) PostOn(unitId, HeroSounds::OfEvent(event));
}

void KsatriyaView::OnAnyBuff(const std::shared_ptr<Buff>& buff, IBuffable& unit, int) {
    // Only buffs that this hero gave count. The stack count takes part in the choice, so one buff
    // can sound different as it grows.
    if (buff->sourceId == GetObjectId()) PostOn(unit.GetObjectId(), HeroSounds::OfBuff(buff->buffId, buff->stackCount));
}

// ---- What it says ----

void KsatriyaView::ClientPlaySpawnSFX() {
    constexpr float Pause = 3;
    // spawnSpeech refuses a second call during the pause. Afterwards nextSpawn does: with 0.01
    // left, a frame of 0.02 leaves -0.01, which isn't 0.
    if (!IsPlayersHero() || spawnSpeech || nextSpawn != 0) return;
    spawnSpeech = true;
    nextSpawn = Pause;
}

void KsatriyaView::OnFrame(float dt) {
    UnitView::OnFrame(dt);
    if (IsPlayersHero()) Speak(dt);
}

void KsatriyaView::Speak(float dt) {
    if (spawnSpeech) nextSpawn -= dt;
    if (spawnSpeech && nextSpawn <= 0) {
        spawnSpeech = false;
        HeroSound::SetRelation(*this);
        PlaySpawnSpeechSFX();
    }
    const auto* mode = GameApplication::Current()->GetGameMode();
    const bool isOn =
        mode && mode->GetGameState() >= GameState::PreparationTime && mode->GetGameState() < GameState::End;
    // isOn is tested first because it also proves that there is a mode to ask for the time.
    if (!isOn || isRaksatriya || nextSpeechTime >= mode->GetGameTime()) return;
    constexpr int ShortestSilence = 17000, LongestSilence = 23000;
    // Drawn before the state is looked at, so a hero who is busy now loses his turn. At 40000 ms
    // the next one comes between 57000 and 63000.
    nextSpeechTime = mode->GetGameTime() + Random::Whole(ShortestSilence, LongestSilence);
    if (prevState != ObjectState::Idle && prevState != ObjectState::Move && prevState != ObjectState::Attack) return;
    HeroSound::SetRelation(*this);
    PlayInBetweenSFX();
}

void KsatriyaView::OnAnyDeath(IDeath& unit, IObject*, int) {
    if (unit.GetObjectId() != GetObjectId()) return;
    HeroSound::SetRelation(*this);
    PlayVoice(IsPlayersHero() ? "Death" : "Death_NonPlayer");
}

}  // namespace Game
