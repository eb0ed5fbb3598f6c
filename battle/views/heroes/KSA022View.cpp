#include "battle/views/heroes/KSA022View.h"

#include <algorithm>

#include "battle/views/heroes/HeroSound.h"
#include "game/mode/BaseGameMode.h"
#include "game/units/KsatriyaController.h"

namespace Game {

ENGINE_COMPONENT(KSA022View);

bool KSA022View::MeetsItsOpponent() const {
    return std::ranges::any_of(GameApplication::Current()->GetGameMode()->GetPlayers(), [this](const auto& player) {
        const auto* hero = player ? player->GetKsatriya() : nullptr;
        return hero && hero->GetFaction() != GetFaction() && hero->GetKsatriyaId() == KsatriyaId::KSA004;
    });
}

void KSA022View::Speak(const char* line, bool isOtherLine) {
    Engine::Sound::Post(fmt::format("Play_VK_{}_{}{}", GetName(), line, isOtherLine ? "_Alt" : ""), GetObject());
}

void KSA022View::PlayAttackAnimation(int index) {
    if (IsRaksatriya()) return KsatriyaView::PlayAttackAnimation(index);
    CrossFade(fmt::format("Atk{:02}", index + 1));
    if (!visible) return;
    HeroSound::SetRelation(*this);
    Engine::Sound::Post(fmt::format("Play_{}_{}_Attack_{:02}", GetName(), GetForm(), index + 1), GetObject());
}

void KSA022View::PlaySkillAnimation(int skillSlot) {
    constexpr int HeardFromItsSkill = 1;
    CrossFade(fmt::format("Skill{:02}", skillSlot + 1));
    if (!visible || skillSlot == HeardFromItsSkill) return;
    HeroSound::SetRelation(*this);
    SetSkillSound(Post(fmt::format("Play_{}_{}_Skill_{:02}", GetName(), GetForm(), skillSlot + 1)), skillSlot);
}

void KSA022View::PlayOnNormalHitSFX(Engine::SceneObject& target, int) {
    HeroSound::SetRelation(*this);
    Engine::Sound::Post(fmt::format("Play_{}_{}_BasicAttack_OnHit", GetName(), GetForm()), target);
}

}  // namespace Game
