// `PartyComposition`: says which roles the team lacks, and of which it has too many, while heroes are chosen.
#pragma once

#include <array>

#include "engine/ui/Text.h"
#include "game/ids/KsatriyaId.h"
#include "menu/match/Places.h"

namespace Menu::Match {

class PartyComposition : public Engine::Component {
public:
    /// `index` is a place in the team, 0 to 4.
    void KsatriyaChanged(int index, Game::KsatriyaId id);

    void Fields(Engine::FieldList& f) override { f("note", note); }

protected:
    /// Whether the line may change now; otherwise it stays as it is.
    virtual bool MayChange() const { return true; }

private:
    void ShowNote();

    Engine::Ref<Engine::Text> note;
    std::array<Game::KsatriyaId, TeamSize> ksatriyas{};
};

}  // namespace Menu::Match
