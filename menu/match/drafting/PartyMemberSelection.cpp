/*
 * Dresses a team's column of slots in that team's colour. The shared template holds the member
 * slots and the two coloured bases; the lite form has one background, the extended one several and
 * lines besides. `SetTeam` only picks between sprites that are already there, so they must be
 * linked or made by `CompletePlainly` first.
 */
#include "menu/match/drafting/PartyMemberSelection.h"

#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/match/drafting/DraftingPictures.h"

namespace Menu::Match {

ENGINE_COMPONENT(PartyMemberSelectionLite);
ENGINE_COMPONENT(PartyMemberSelectionExtended);
ENGINE_SHEET(PartyMemberSelectionLite,
             "background:20 / partyMembers0 / partyMembers1 / partyMembers2 / partyMembers3 / partyMembers4");
ENGINE_SHEET(PartyMemberSelectionExtended,
             "backgrounds:20 / partyMembers0 / partyMembers1 / partyMembers2 / partyMembers3 / partyMembers4");

template <class Slot>
void PartyMemberSelection<Slot>::Fields(Engine::FieldList& f) {
    f("partyMembers", partyMembers, TeamSize);
    f.Optional("redTeamBase", redTeamBase).Optional("blueTeamBase", blueTeamBase);
}

template <class Slot>
void PartyMemberSelection<Slot>::CompletePlainly() {
    // Each base is tinted once here, so that `SetTeam` doesn't have to copy a picture.
    blueTeamBase = Tint(Engine::FindLook("bar"), GetTeamColor(0));
    redTeamBase = Tint(Engine::FindLook("bar"), GetTeamColor(1));
}

template <class Slot>
void PartyMemberSelection<Slot>::ShowBase(const std::vector<Engine::Ref<Engine::Image>>& images,
                                          const Engine::SpriteRef& base) {
    for (const auto& image : images) {
        image->SetSprite(base);
        // The base is stretched to fill its image, whatever the sprite's own proportions.
        image->SetKeepsAspect(false);
    }
}

void PartyMemberSelectionLite::Fields(Engine::FieldList& f) {
    PartyMemberSelection::Fields(f);
    f("background", background);
}

void PartyMemberSelectionLite::SetTeam(int userIndex) {
    // The parameter is a place in the match, from which the team follows; every place of one team
    // gives the same base.
    ShowBase({background}, TeamOf(userIndex) == 0 ? blueTeamBase : redTeamBase);
}

void PartyMemberSelectionExtended::Fields(Engine::FieldList& f) {
    PartyMemberSelection::Fields(f);
    f("backgrounds", backgrounds).Optional("lines", lines);
    f.Optional("redTeamLine", redTeamLine).Optional("blueTeamLine", blueTeamLine);
}

void PartyMemberSelectionExtended::SetTeam(int userIndex) {
    const bool isBlue = TeamOf(userIndex) == 0;
    ShowBase(backgrounds, isBlue ? blueTeamBase : redTeamBase);
    // Lines are optional: with none linked, the loop in `ShowBase` does nothing.
    ShowBase(lines, isBlue ? blueTeamLine : redTeamLine);
}

}  // namespace Menu::Match
