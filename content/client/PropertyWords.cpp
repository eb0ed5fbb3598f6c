// The names of heroes', items' and runes' properties (see client/texts/PropertyText.h), and of the kinds of items.
#include "content/Packer.h"

namespace Content {

namespace {

void PackPropertyWords(Packer& out) {
    out.AddWords({
        {"equipmenttype_Attack", "Attack", "Serangan"},
        {"equipmenttype_Defense", "Defense", "Pertahanan"},
        {"equipmenttype_Jungling", "Jungle", "Hutan"},
        {"equipmenttype_Magic", "Magic", "Sihir"},
        {"equipmenttype_Movement", "Movement", "Gerak"},
        {"equipmenttype_Recommended", "Recommended", "Rekomendasi"},
        {"equipmenttype_Support", "Support", "Dukungan"},
        {"property_abilitypower", "Ability Power", "Kekuatan Sihir"},
        {"property_armor", "Armor", "Pertahanan Fisik"},
        {"property_armorpierce", "Armor Pierce", "Penembus Fisik"},
        {"property_attackdamage", "Attack Damage", "Kekuatan Serang"},
        {"property_attackspeed", "Attack Speed", "Kecepatan Serang"},
        {"property_buff", "Buff", "Penguat"},
        {"property_cdreduction", "CD Reduction", "Pengurangan Jeda"},
        {"property_cooldownreduction", "Cooldown Reduction", "Pengurangan Jeda"},
        {"property_critical", "Critical", "Kritis"},
        {"property_criticalchance", "Critical Chance", "Peluang Kritis"},
        {"property_criticaldamage", "Critical Damage", "Luka Kritis"},
        {"property_hp", "HP", "HP"},
        {"property_hpregen", "HP Regen.", "Pemulihan HP"},
        {"property_hpregeneration", "HP Regeneration", "Pemulihan HP"},
        {"property_lifesteal", "Lifesteal", "Serap Darah"},
        {"property_magicdefense", "Magic Defense", "Pertahanan Sihir"},
        {"property_magicpierce", "Magic Pierce", "Penembus Sihir"},
        {"property_manaregen", "Prana Regen.", "Pemulihan Prana"},
        {"property_maxhp", "Max. HP", "HP Maksimum"},
        {"property_maxmana", "Max. Prana", "Prana Maksimum"},
        {"property_movementspeed", "Movement Speed", "Kecepatan Gerak"},
        {"property_mp", "Prana", "Prana"},
        {"property_mpregeneration", "Prana Regeneration", "Pemulihan Prana"},
        {"property_prana", "Prana", "Prana"},
        {"property_pranaregen", "Prana Regen.", "Pemulihan Prana"},
        {"property_spellvamp", "Spell Vamp", "Serap Sihir"},
        {"property_statusresistance", "Status Resistance", "Ketahanan Status"},
    });
}
CONTENT(PackPropertyWords);

}  // namespace
}  // namespace Content
