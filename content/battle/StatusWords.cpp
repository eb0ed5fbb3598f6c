// What players read about their hero in a battle.
#include "content/Packer.h"

namespace Content {

namespace {

// The words before the underscore group the keys. Those after "resource_" and "trait_" are written
// with capitals, as in "trait_AoE", unlike the "status_" ones; keep the spelling when adding rows,
// since a key has to match what is looked up.
void PackStatusWords(Packer& out) {
    // {0} may stand at different places in the two languages, so the value has to be filled in and
    // cannot just be appended: with "Energy" and "Energi", "status_maxresource" becomes "Max
    // Energy" and "Energi maksimum". "ingame_remainingrevive" works the other way: it ends in a
    // space, which keeps the sign apart from whatever follows. Two keys are easy to mix up:
    // "status_cooldown" is the reduction, and "status_wait" is the cooldown itself.
    out.AddWords({
        {"ingame_away", "Away", "Pergi"},
        {"ingame_buyback", "Come back now", "Bangkit sekarang"},
        {"ingame_remainingrevive", "Revives × ", "Bangkit × "},
        {"resource_Energy", "Energy", "Energi"},
        {"resource_Prana", "Prana", "Prana"},
        {"resource_Rage", "Rage", "Amarah"},
        {"status_abilitypower", "Ability power", "Kekuatan sihir"},
        {"status_armor", "Armor", "Pertahanan fisik"},
        {"status_attackdamage", "Attack damage", "Kekuatan serang"},
        {"status_attackspeed", "Attack speed", "Kecepatan serang"},
        {"status_close", "Close", "Tutup"},
        {"status_combo", "Combo", "Kombo"},
        {"status_cooldown", "Cooldown reduction", "Pengurangan jeda"},
        {"status_cost", "Cost", "Biaya"},
        {"status_hpregen", "HP Regen", "Pemulihan HP"},
        {"status_lifesteal", "Lifesteal", "Serap darah"},
        {"status_magicdefense", "Magic defense", "Pertahanan sihir"},
        {"status_magicpenetration", "Magic penetration", "Penembus sihir"},
        {"status_maxhp", "Max HP", "HP maksimum"},
        {"status_maxresource", "Max {0}", "{0} maksimum"},
        {"status_movementspeed", "Movement speed", "Kecepatan gerak"},
        {"status_resourceregen", "{0} Regen", "Pemulihan {0}"},
        {"status_skills", "Skills", "Jurus"},
        {"status_spellvamp", "Spell vamp", "Serap sihir"},
        {"status_wait", "Cooldown", "Jeda"},
        {"trait_AoE", "AoE", "Area"},
        {"trait_Blink", "Blink", "Kilat"},
        {"trait_Buff", "Buff", "Penguat"},
        {"trait_Burst", "Burst", "Ledakan"},
        {"trait_CC", "CC", "Kendali"},
        {"trait_Conceal", "Conceal", "Sembunyi"},
        {"trait_Damage", "Damage", "Luka"},
        {"trait_Debuff", "Debuff", "Pelemah"},
        {"trait_DoT", "DoT", "Beruntun"},
        {"trait_Heal", "Heal", "Pulih"},
        {"trait_Magical", "Magical", "Sihir"},
        {"trait_Morph", "Morph", "Wujud"},
        {"trait_Passive", "Passive", "Pasif"},
        {"trait_Physical", "Physical", "Fisik"},
        {"trait_Pure", "Pure", "Murni"},
        {"trait_Shield", "Shield", "Perisai"},
        {"trait_Single", "Single", "Satu lawan"},
        {"trait_Summon", "Summon", "Panggil"},
    });
}
CONTENT(PackStatusWords);

}  // namespace
}  // namespace Content
