/*
 * Ties a hero's state to the ObjectNetworkData message and sets up heroes that the client makes
 * itself. FindFault turns down a message with an undeclared hero, OwnFields pairs members with
 * message fields, and MakeKsatriyaModel fills in the identity of a fresh model. The rune totals
 * paired here are the same observables that the rune terms of the statistics listen to, so a new
 * amount reaches the hero's totals by itself.
 */
#include "game/units/KsatriyaModel.h"

#include "game/mvc/StateFields.h"
#include "game/protocol/ObjectNetworkData.pb.h"

namespace Game {

// Set in the body because deathTime is inherited, and an initialiser list can name only the
// class's own members and bases.
KsatriyaModel::KsatriyaModel() { deathTime = 1; }

const char* KsatriyaModel::FindFault(const trivanta::game::ObjectNetworkData& data) const {
    // Both ids are checked because they differ while the hero is transformed: a declared
    // original_id says nothing about ksatriya_id.
    const bool isKnown = IsDeclared(KsatriyaId(data.original_id())) && IsDeclared(KsatriyaId(data.ksatriya_id()));
    return isKnown ? UnitModel::FindFault(data) : "there is no such hero";
}

void KsatriyaModel::OwnFields(StateFields& f) {
    f(GAME_FIELD(original_id), originalId);
    f(GAME_FIELD(ksatriya_id), ksatriyaId);
    f(GAME_FIELD(ksatriya_skin_id), ksatriyaSkinId);
    f(GAME_FIELD(ksatriya_skin_part), ksatriyaSkinPart);
    f(GAME_FIELD(experience), experience, Thousandths());
    f(GAME_FIELD(level), level);
    f(GAME_FIELD(shield), shield);
    f(GAME_FIELD(attack_input), attackInput);
    f(GAME_FIELD(current_mana), currentMana);
    f(GAME_FIELD(respawn_time), respawnTime);
    f(GAME_FIELD(current_combo_count), currentComboCount);
    f(GAME_FIELD(combo_window_time), comboWindowTime);
    f(GAME_FIELD(combo_cooldown), comboCooldown);
    f(GAME_FIELD(combo_id), comboId);
    f(GAME_FIELD(form_id), formId);
    f(GAME_FIELD(artifact_id), artifactId);
    f(GAME_FIELD(skill_input), skillInput);
    f(GAME_FIELD(casting_skill_slot), castingSkillSlot);
    f(GAME_FIELD(skill_point), skillPoint);
    f(GAME_FIELD(mantra_input), mantraInput);
    f.Unsent(moveInput, targetTrackerTargetId, raksatriyaLevel);

    // The slots of totalYantra are picked by RuneParameter, so field and parameter must be matched
    // by hand. The pierces are whole percents: 30 here becomes 0.3 in the statistics.
    f(GAME_FIELD(yantra_attack_damage), GetTotalYantra(RuneParameter::AttackDamage));
    f(GAME_FIELD(yantra_ability_power), GetTotalYantra(RuneParameter::AbilityPower));
    f(GAME_FIELD(yantra_armor_pierce), GetTotalYantra(RuneParameter::ArmorPierce));
    f(GAME_FIELD(yantra_magic_pierce), GetTotalYantra(RuneParameter::MagicPierce));
    f(GAME_FIELD(yantra_max_hp), GetTotalYantra(RuneParameter::MaxHp));
    f(GAME_FIELD(yantra_max_mana), GetTotalYantra(RuneParameter::MaxMana));
    f(GAME_FIELD(yantra_armor), GetTotalYantra(RuneParameter::Armor));
    f(GAME_FIELD(yantra_magic_defense), GetTotalYantra(RuneParameter::MagicDefense));
    f(GAME_FIELD(yantra_hp_regen), GetTotalYantra(RuneParameter::HpRegen));
    f(GAME_FIELD(yantra_mana_regen), GetTotalYantra(RuneParameter::ManaRegen));
    f(GAME_FIELD(yantra_move_speed), GetTotalYantra(RuneParameter::MovementSpeed));
    f(GAME_FIELD(yantra_attack_speed), GetTotalYantra(RuneParameter::AttackSpeed));
    f(GAME_FIELD(yantra_cooldown_reduction), GetTotalYantra(RuneParameter::CooldownReduction));
    f(GAME_FIELD(yantra_critical_chance), GetTotalYantra(RuneParameter::CriticalChance));
    f(GAME_FIELD(yantra_critical_damage), GetTotalYantra(RuneParameter::CriticalDamage));
    f(GAME_FIELD(yantra_life_steal), GetTotalYantra(RuneParameter::LifeSteal));
    f(GAME_FIELD(yantra_spell_vamp), GetTotalYantra(RuneParameter::SpellVamp));

    f(GAME_FIELD(skill_list), skillList);
    f(GAME_FIELD(skill_slot), skillSlot);
    f(GAME_FIELD(mantra_list), mantraList);
    f(GAME_FIELD(mantra_slot), mantraSlot);
    // Unlike the plain vectors above, this list is observable: the item statistics are computed
    // anew when it changes.
    f(GAME_FIELD(equipments), equipmentList);
}

std::shared_ptr<KsatriyaModel> MakeKsatriyaModel(KsatriyaId ksatriyaId, KsatriyaSkinId ksatriyaSkinId, Faction faction,
                                                 std::vector<int> ksatriyaSkinPart) {
    auto model = MakeModel<KsatriyaModel>(faction);
    model->originalId = ksatriyaId;
    // Both ids start out equal, so the hero begins as the one that the player took.
    model->ksatriyaId = ksatriyaId;
    model->ksatriyaSkinId = ksatriyaSkinId;
    model->ksatriyaSkinPart = std::move(ksatriyaSkinPart);
    return model;
}

}  // namespace Game
