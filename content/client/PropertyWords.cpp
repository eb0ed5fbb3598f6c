// The names of heroes', items' and runes' properties (see client/texts/PropertyText.h), and of the kinds of items.
#include "content/Packer.h"

namespace Content {

namespace {

// Hands the packer one table of keys with their English and Indonesian words: kinds of items under
// equipmenttype_, properties under property_. Some properties stand under several keys with the
// same words, such as property_cdreduction and property_cooldownreduction, or property_manaregen,
// property_mpregeneration and property_pranaregen. The packer gets them as separate rows, so a
// wording changed in one has to be changed in its twins too, or the same property reads
// differently from one key to the next.
void PackPropertyWords(Packer& out) {
    // A key needn't resemble what is shown: equipmenttype_Jungling reads “Jungle”, and keys with
    // mana or mp read “Prana”. Correct the words freely, but leave the keys alone.
    out.AddWords({
        {"equipmenttype_Attack", "Attack", "Serangan"},
        {"equipmenttype_Defense", "Defense", "Pertahanan"},
        {"equipmenttype_Jungling", "Jungle", "Hutan"},
        {"equipmenttype_Magic", "Magic", "Sihir"},
        {"equipmenttype_Movement", "Movement", "Gerak"},
        {"equipmenttype_Recommended", "Recommended", "Rekomendasi"},
        {"equipmenttype_Support", "Support", "Dukungan"},
        {"property_abilitypower", "Ability power", "Kekuatan sihir"},
        {"property_armor", "Armor", "Pertahanan fisik"},
        {"property_armorpierce", "Armor penetration", "Penembus fisik"},
        {"property_attackdamage", "Attack damage", "Kekuatan serang"},
        {"property_attackspeed", "Attack speed", "Kecepatan serang"},
        {"property_buff", "Buff", "Penguat"},
        {"property_cdreduction", "Cooldown reduction", "Pengurangan jeda"},
        {"property_cooldownreduction", "Cooldown reduction", "Pengurangan jeda"},
        {"property_critical", "Critical", "Kritis"},
        {"property_criticalchance", "Critical chance", "Peluang kritis"},
        {"property_criticaldamage", "Critical damage", "Luka kritis"},
        {"property_hp", "HP", "HP"},
        {"property_hpregen", "HP Regen", "Pemulihan HP"},
        {"property_hpregeneration", "HP Regen", "Pemulihan HP"},
        {"property_lifesteal", "Lifesteal", "Serap darah"},
        {"property_magicdefense", "Magic defense", "Pertahanan sihir"},
        {"property_magicpierce", "Magic penetration", "Penembus sihir"},
        {"property_manaregen", "Prana Regen", "Pemulihan Prana"},
        {"property_maxhp", "Max HP", "HP maksimum"},
        {"property_maxmana", "Max Prana", "Prana maksimum"},
        {"property_movementspeed", "Movement speed", "Kecepatan gerak"},
        {"property_mp", "Prana", "Prana"},
        {"property_mpregeneration", "Prana Regen", "Pemulihan Prana"},
        {"property_prana", "Prana", "Prana"},
        {"property_pranaregen", "Prana Regen", "Pemulihan Prana"},
        {"property_spellvamp", "Spell vamp", "Serap sihir"},
        {"property_statusresistance", "Status resistance", "Ketahanan status"},
    });
}
// The function's only use here. It sits in an unnamed namespace, so no other source can call it by
// name.
CONTENT(PackPropertyWords);

}  // namespace
}  // namespace Content
