// `BanPickPartyComposition`: the same note in a draft with bans, where it changes only while heroes are picked.
#pragma once

#include "menu/match/drafting/DraftingPhase.h"
#include "menu/match/drafting/PartyComposition.h"

namespace Menu::Match {

class BanPickPartyComposition : public PartyComposition {
public:
    void UpdateBanPickState(DraftingPhase phase) { currentState = phase; }

protected:
    bool MayChange() const override { return currentState.IsPick(); }

private:
    DraftingPhase currentState;
};

}  // namespace Menu::Match
