// `PartyMemberSelectionLite` and `PartyMemberSelectionExtended`: the player's team while all choose at once, in a short
// and a detailed form. Only one of them is shown at a time.
#pragma once

#include <vector>

#include "engine/core/AtOrNone.h"
#include "menu/match/Places.h"
#include "menu/match/drafting/DraftingSlot.h"

namespace Menu::Match {

template <class Slot>
class PartyMemberSelection : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show() { GetObject().SetActive(true); }
    void Hide() { GetObject().SetActive(false); }
    /// `slotIndex` is a place in the team, 0 to 4.
    void SetPartyMemberData(int slotIndex, const SingleSlotStatus& slot) {
        if (const auto* member = Engine::AtOrNone(partyMembers, slotIndex)) (*member)->SetData(slot);
    }

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    static void ShowBase(const std::vector<Engine::Ref<Engine::Image>>& images, const Engine::SpriteRef& base);

    Engine::SpriteRef redTeamBase, blueTeamBase;

private:
    std::vector<Engine::Ref<Slot>> partyMembers;
};

class PartyMemberSelectionLite : public PartyMemberSelection<BlindPickDraftingSlot> {
public:
    /// `userIndex` is the player's own place.
    void SetTeam(int userIndex);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> background;
};

class PartyMemberSelectionExtended : public PartyMemberSelection<DraftingSlot> {
public:
    void SetTeam(int userIndex);
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<Engine::Image>> backgrounds, lines;
    Engine::SpriteRef redTeamLine, blueTeamLine;
};

}  // namespace Menu::Match
