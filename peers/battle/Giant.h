// `Giant`: a mega ancient. It arises where its team's ancient stood, marches to the middle and fights whoever is there,
// first of all the other one.
#pragma once

#include "game/units/Building.h"
#include "peers/battle/Repertoire.h"
#include "peers/battle/Unit.h"

namespace Peers {

class Giant final : public Unit {
public:
    /// `anger` makes it stronger.
    static void Enter(Battlefield& field, Game::Faction faction, int anger);

    Giant(Battlefield& field, const std::shared_ptr<Game::MegaAncientModel>& giant);

    void Suffer(Hit hit, Unit& source) override;

protected:
    void Act() override;

private:
    Repertoire repertoire;
    const Engine::Vec2 goal;
    const int arisen;  // when it can walk
    const float speed;
};

}  // namespace Peers
