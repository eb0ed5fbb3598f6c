/*
 * Remembers the hero at each place of the team and rewrites the advice from all of them after a
 * change. It checks only tanks, marksmen and supports, each giving at most one line.
 */
#include "menu/match/drafting/PartyComposition.h"

#include <algorithm>

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "game/Role.h"
#include "game/tables/KsatriyaData.h"

namespace Menu::Match {

using Game::KsatriyaData, Game::KsatriyaId, Game::Role;

ENGINE_COMPONENT(PartyComposition);
ENGINE_SHEET(PartyComposition, "note");

void PartyComposition::KsatriyaChanged(int index, KsatriyaId id) {
    KsatriyaId* const place = Engine::AtOrNone(ksatriyas, index);
    if (!place) return;
    *place = id;
    // The hero is stored even when the note may not change, so the next permitted update counts
    // him too.
    if (MayChange()) ShowNote();
}

void PartyComposition::ShowNote() {
    const auto countOf = [this](Role role) {
        return std::ranges::count_if(ksatriyas, [role](KsatriyaId hero) {
            return hero != KsatriyaId::NONE && KsatriyaData::GetEnum<Role>(hero, Game::Flavor::Role) == role;
        });
    };
    constexpr Role Wanted[] = {Role::Tank, Role::Marksman, Role::Support};
    constexpr int TooMany = 3;
    std::string text;
    for (const Role role : Wanted) {
        const auto count = countOf(role);
        // One or two of a role need no remark. Three tanks, no marksman and one support give two
        // lines: too many tanks, then a lack of marksmen.
        if (count > 0 && count < TooMany) continue;
        const char* const key = count == 0 ? "battledrafting_lackofrole" : "battledrafting_toomuchrole";
        text += fmt::format("{}{} {}", text.empty() ? "" : "\n", Client::LocalizedData::GetLocalizedValue(key),
                            Engine::LowerCase(Client::WordOf(role)));
    }
    note->SetText(text);
    // With a tank and a marksman the team is complete enough, and the note is hidden.
    if (countOf(Role::Tank) > 0 && countOf(Role::Marksman) > 0) GetObject().SetActive(false);
}

}  // namespace Menu::Match
