// What players read on the screens about heroes.
#include "content/Packer.h"

namespace Content {

namespace {

void PackHeroWords(Packer& out) {
    out.AddWords({
        {"ksatriya_allroles", "All roles", "Semua peran"},
        {"ksatriya_combo", "Combo", "Kombo"},
        {"ksatriya_cooldown", "Cooldown (s)", "Jeda (dtk)"},
        {"ksatriya_difficulty", "Difficulty", "Kesulitan"},
        {"ksatriya_durability", "Defence", "Pertahanan"},
        {"ksatriya_duration", "|DAY|d |HOUR|h", "|DAY| hari |HOUR| jam"},
        {"ksatriya_effects", "Effects", "Efek"},
        {"ksatriya_free", "Free this week", "Gratis minggu ini"},
        {"ksatriya_level", "Level", "Tingkat"},
        {"ksatriya_manacost", "Mana", "Mana"},
        {"ksatriya_matches", "Your matches", "Pertandinganmu"},
        {"ksatriya_offense", "Attack", "Serangan"},
        {"ksatriya_trial", "On trial", "Uji coba"},
        {"ksatriya_winrate", "Won", "Menang"},
    });
}
CONTENT(PackHeroWords);

/// What a skill does at a glance: its card has one for each trait.
void PackTraitTemplate(Packer& out) {
    out.AddTemplate("ingameui/statuspanel", "SkillTraitObject", Engine::Json::Parse(R"({
        "components": [{"class": "Image"}], "rect": {"size": [56, 56]}
    })"));
}
CONTENT(PackTraitTemplate);

}  // namespace
}  // namespace Content
