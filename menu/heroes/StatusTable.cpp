/*
 * Writes eleven statistics of a hero into eleven texts, matched by position alone: Shown[i] goes
 * to values[i], whose label stands in the sheet. Shown[5], for one, is AttackRange, and values5 is
 * labelled as the attack range. A change to the order or the number of entries must therefore be
 * made in both, or numbers end up beside the wrong labels.
 */
#include "menu/heroes/StatusTable.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"

namespace Menu::Heroes {

using Game::Status;

namespace {
/// In the order of the sheet's lines.
constexpr std::array Shown{Status::MaxHp,          Status::MaxMana,     Status::HpRegen,      Status::ManaRegen,
                           Status::MovementSpeed,  Status::AttackRange, Status::AttackDamage, Status::AttackSpeed,
                           Status::CriticalDamage, Status::Armor,       Status::MagicDefense};
}  // namespace

ENGINE_COMPONENT(StatusTable);
ENGINE_SHEET(StatusTable,
             "('@ksatriya_maxhp' values0) / ('@ksatriya_maxmana' values1) / ('@ksatriya_hpregen' values2) / "
             "('@ksatriya_manaregen' values3) / ('@ksatriya_movementspeed' values4) / "
             "('@ksatriya_attackrange' values5) / ('@ksatriya_attackdamage' values6) / "
             "('@ksatriya_attackspeed' values7) / ('@ksatriya_criticaldamage' values8) / ('@ksatriya_armor' values9) / "
             "('@ksatriya_magicdefense' values10)");

// The number of texts follows from Shown, so only the sheet needs care when a statistic is added.
void StatusTable::Fields(Engine::FieldList& f) { f("values", values, int(Shown.size())); }

void StatusTable::Show(Game::KsatriyaId hero) {
    constexpr int HighestLevel = 15;
    // The smaller size is the limit, so neither list is read past its end if fewer texts are
    // bound.
    for (std::size_t i = 0; i < std::min(values.size(), Shown.size()); ++i) {
        values[i]->SetText(Engine::Format("{0}", Game::KsatriyaData::GetFloat(hero, Shown[i], HighestLevel)));
    }
}

}  // namespace Menu::Heroes
