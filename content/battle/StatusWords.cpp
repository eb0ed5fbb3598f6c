// What players read about their hero in a battle.
#include "content/Packer.h"

namespace Content {

namespace {

void PackStatusWords(Packer& out) {
    out.AddWords({
        {"ingame_away", "Away", "Pergi"},
        {"ingame_buyback", "Come back now", "Bangkit sekarang"},
        {"ingame_remainingrevive", "Revives × ", "Bangkit × "},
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
        {"status_movementspeed", "Movement speed", "Kecepatan gerak"},
        {"status_skills", "Skills", "Jurus"},
        {"status_spellvamp", "Spell vamp", "Serap sihir"},
        {"status_wait", "Cooldown", "Jeda"},
    });
}
CONTENT(PackStatusWords);

}  // namespace
}  // namespace Content
