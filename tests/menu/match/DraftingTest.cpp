#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "client/PersistentLocalData.h"
#include "menu/match/drafting/BanPickDraftingController.h"
#include "menu/match/drafting/BlindPickDraftingController.h"
#include "tests/peers/world/Draft.h"
#include "tests/peers/world/People.h"
#include "tests/peers/world/Purse.h"
#include "tests/stage/Stage.h"

namespace Menu::Match {
namespace {

using Client::ItemType;
using Game::KsatriyaId, Game::KsatriyaSkinId, Game::MantraId, Game::ServerGameMode;
using namespace Client;
using testing::Contains, testing::HasSubstr, testing::Not;

struct DraftStage : Peers::Stage {
    explicit DraftStage(ServerGameMode mode, std::size_t place = 0) : room(draft.Gather(mode, place)), place(place) {}
    Peers::Seat& GetMySeat() { return room.seats.at(place); }

    Peers::Draft& draft = backEnd.Know<Peers::Draft>();
    Peers::Room& room;
    std::size_t place;
};

}  // namespace
}  // namespace Menu::Match
