// The other bodies of a hero, with their skills: the raksatriya's, and the second one that some have.
#include "game/protocol/Event.pb.h"
#include "peers/battle/Hero.h"
#include "peers/battle/HeroAbilities.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;

// Fills each active slot from consecutive entries of the skill list, so firstIndex + ActiveSkills
// - 1 must still be an index in it.
void Hero::ShowSkills(int firstIndex) {
    for (int slot = 0; slot < ActiveSkills; ++slot) PutIntoSlot(slot, firstIndex + slot);
}

void Hero::PutIntoSlot(int slot, int skillIndex) {
    constexpr int passive = 3;  // goes into no slot, and isn't counted
    hero->skillSlot[std::size_t(slot)] = hero->skillList[std::size_t(skillIndex)];
    ChangedSkillSlot& changed = field.Tell(&Event::mutable_changedskillslot);
    changed.set_object_id(GetId());
    changed.set_slot_index(slot);
    // The list index counts the passive skill and the told one doesn't: index 2 is told as 2, but
    // index 5 as 4.
    changed.set_new_skill_index(skillIndex - (skillIndex > passive ? 1 : 0));
}

void Hero::ActAs(KsatriyaId id) {
    hero->ksatriyaId = id;
    KsatriyaIdChanged& changed = field.Tell(&Event::mutable_ksatriyaidchanged);
    changed.set_object_id(GetId());
    changed.set_ksatriya_id(int(id));
    changed.set_time_stamp(field.now);
}

int Hero::GetFirstSkill() const { return hero->formId == 0 ? 0 : FirstSkillOfOtherForm; }

// Does nothing for a hero without a second form, or when he already has the wanted one.
void Hero::ChangeForm(bool isOther) {
    const Form* form = FormOf(hero->originalId);
    if (!form || isOther == (hero->formId != 0)) return;
    hero->formId = isOther ? 1 : 0;
    FormChanged& changed = field.Tell(&Event::mutable_form_changed);
    changed.set_object_id(GetId());
    changed.set_form_id(hero->formId);
    // A raksatriya keeps his body for now; only formId changes, and Revert later picks the body by
    // it.
    if (!hero->IsRaksatriya()) TakeOwnBody();
    formSince = field.now;
    if (!isOther || form->duration == 0) return;
    // The timer remembers when its form began, so one left over from an earlier change can't end a
    // later one.
    field.After(form->duration, [this, since = formSince] {
        if (formSince == since) ChangeForm(false);
    });
}

void Hero::TakeOwnBody() {
    // FormOf needs no check here, as formId becomes 1 only after ChangeForm has found a form.
    const KsatriyaId id = hero->formId == 0 ? hero->originalId : FormOf(hero->originalId)->actsAs;
    if (hero->ksatriyaId != id) ActAs(id);
    ShowSkills(GetFirstSkill());
    KeepHpInBounds();
}

void Hero::Transform() {
    constexpr int duration = 60000;
    if (!IsAlive() || hero->IsRaksatriya()) return;
    StopChannelling();
    RaksatriyaTransformed& transformed = field.Tell(&Event::mutable_raksatriya_transformed);
    transformed.set_object_id(GetId());
    transformed.set_raksatriya_level(hero->level);
    hero->raksatriyaLevel = hero->level.GetValue();
    ActAs(KsatriyaId::RAKSATRIYA);
    ShowSkills(FirstRaksatriyaSkill);
    // Comes after ActAs, so the maximum is asked for in the new body.
    SetHp(GetMaxHp());
    field.After(duration, [this] { Revert(); });
}

void Hero::Revert() {
    // Both the timer and OnDeath come here, so he may be back in his own body already.
    if (!hero->IsRaksatriya()) return;
    field.Tell(&Event::mutable_raksatriya_reverted).set_object_id(GetId());
    TakeOwnBody();
}

}  // namespace Peers
