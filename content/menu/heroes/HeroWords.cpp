// What players read on the screens about heroes.
#include "content/Packer.h"

namespace Content {

namespace {

// Packs the words of the hero screens in English and Indonesian, and a small template for the sign
// on a skill's card. The two functions share nothing but the packer and are handed to CONTENT one
// by one, so neither needs the other to have run. The words are told apart by key and the template
// by its folder and name, so renaming one means renaming it wherever it is looked up.
void PackHeroWords(Packer& out) {
    // Keys and texts may use different words: ksatriya_manacost reads Prana, ksatriya_durability
    // reads Defense and ksatriya_customization reads Skins. ksatriya_duration has two marks, |DAY|
    // and |HOUR|, spelled alike in both languages; with 2 and 5 in their places it reads 2d 5h, or
    // 2 hari 5 jam. The skinpart keys count from 0, so skinpart_2 is the third part, the weapon.
    out.AddWords({
        {"header_ksatriyadetail", "Hero", "Pahlawan"},
        {"header_statusattribute", "Statistics", "Statistik"},
        {"ksatriya_allroles", "All roles", "Semua peran"},
        {"ksatriya_armor", "Armor", "Pertahanan fisik"},
        {"ksatriya_askparts", "Are you sure you want to buy these part(s)?", "Yakin ingin membeli bagian ini?"},
        {"ksatriya_attackdamage", "Attack damage", "Kekuatan serang"},
        {"ksatriya_attackrange", "Attack range", "Jarak serangan"},
        {"ksatriya_attackspeed", "Attack speed", "Kecepatan serang"},
        {"ksatriya_build", "Your items in battle", "Barangmu di pertarungan"},
        {"ksatriya_buy", "Buy", "Beli"},
        {"ksatriya_change", "Change", "Ganti"},
        {"ksatriya_combo", "Combo", "Kombo"},
        {"ksatriya_combohold", "Combo (hold)", "Kombo (tahan)"},
        {"ksatriya_cooldown", "Cooldown (s)", "Jeda (dtk)"},
        {"ksatriya_criticaldamage", "Critical damage", "Luka kritis"},
        {"ksatriya_difficulty", "Difficulty", "Kesulitan"},
        {"ksatriya_durability", "Defense", "Pertahanan"},
        {"ksatriya_duration", "|DAY|d |HOUR|h", "|DAY| hari |HOUR| jam"},
        {"ksatriya_effects", "Effects", "Efek"},
        {"ksatriya_equip", "Wear", "Pakai"},
        {"ksatriya_equipped", "Worn", "Dipakai"},
        {"ksatriya_free", "Free this week", "Gratis pekan ini"},
        {"ksatriya_heronotowned", "Get the hero first", "Miliki pahlawannya dulu"},
        {"ksatriya_hpregen", "HP Regen", "Pemulihan HP"},
        {"ksatriya_level", "Level", "Level"},
        {"ksatriya_limited", "Not for sale", "Tidak dijual"},
        {"ksatriya_magicdefense", "Magic defense", "Pertahanan sihir"},
        {"ksatriya_manacost", "Prana", "Prana"},
        {"ksatriya_manaregen", "Prana Regen", "Pemulihan Prana"},
        {"ksatriya_mastery", "Mastery", "Keahlian"},
        {"ksatriya_matches", "Your matches", "Pertandinganmu"},
        {"ksatriya_maxhp", "Max HP", "HP maksimum"},
        {"ksatriya_maxmana", "Max Prana", "Prana maksimum"},
        {"ksatriya_movementspeed", "Movement speed", "Kecepatan gerak"},
        {"ksatriya_newparts", "New looks for its parts", "Tampilan baru untuk bagiannya"},
        {"ksatriya_obtained", "Yours", "Milikmu"},
        {"ksatriya_offense", "Attack", "Serangan"},
        {"ksatriya_partsnotowned", "Get this skin to give its parts other colors.",
         "Miliki kostum ini untuk mengganti warna bagiannya."},
        {"ksatriya_rental", "Rented", "Sewaan"},
        {"ksatriya_reset", "Reset", "Atur ulang"},
        {"ksatriya_customization", "Skins", "Kostum"},
        {"ksatriya_status", "Statistics", "Statistik"},
        {"ksatriya_story", "Story", "Kisah"},
        {"ksatriya_trial", "On trial", "Uji coba"},
        {"ksatriya_winrate", "Won", "Menang"},
        {"skinpart_0", "Head", "Kepala"},
        {"skinpart_1", "Body", "Badan"},
        {"skinpart_2", "Weapon", "Senjata"},
    });
}
CONTENT(PackHeroWords);

/// A sign on a skill's card, one for each trait of the skill.
void PackTraitTemplate(Packer& out) {
    // The raw string is parsed when the function runs, not when it is compiled, so a lost brace or
    // quote still builds. The object is 56 by 56 with one Image, and no picture is named for it
    // here.
    out.AddTemplate("ingameui/statuspanel", "SkillTraitObject", Engine::Json::Parse(R"({
        "components": [{"class": "Image"}], "rect": {"size": [56, 56]}
    })"));
}
CONTENT(PackTraitTemplate);

}  // namespace
}  // namespace Content
