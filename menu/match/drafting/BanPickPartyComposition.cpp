/*
 * Registers the note for drafts with bans and gives it its layout.
 */
#include "menu/match/drafting/BanPickPartyComposition.h"

#include "engine/ui/Sheet.h"

namespace Menu::Match {

ENGINE_COMPONENT(BanPickPartyComposition);
ENGINE_SHEET(BanPickPartyComposition, "note");

}  // namespace Menu::Match
