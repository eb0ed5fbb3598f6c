// Pictures of the event in which a hero is put together.
#include "client/ids/ItemId.h"
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Events.h"
#include "peers/world/Purse.h"

namespace {

using Client::ItemId, Client::ItemType;

void ShowCharms() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& purse = stage.backEnd.Know<Peers::Purse>();
    stage.PlayForAYear();
    // Given in the back end before the page opens, so that the page starts with 7, 3 and 5 of the
    // three items. Only the first pair names its type; the item goes into the purse as a plain
    // number.
    for (const auto& [item, count] : {std::pair(ItemId::EVT39_05, 7), {ItemId::EVT39_06, 3}, {ItemId::EVT39_07, 5}}) {
        purse.Give({ItemType::Item, int(item), count});
    }
    stage.Open("eventtype5gacha");
    stage.Run(2);
    stage.TakePicture("charms, their story");
    stage.Run(5);
    stage.TakePicture("charms");
    stage.Tap("gachaButton");
    stage.Run(4);
    stage.TakePicture("charms, a draw");
    stage.Tap("okButton");
    stage.Run(1);
    stage.TakePicture("charms, after it");
    stage.Tap("combineButton");
    stage.Run(2);
    stage.TakePicture("charms, five");
    stage.Tap("shopButton");
    stage.TakePicture("charms, one for sale");
    stage.Tap("cancelButton");
    stage.Tap("exchangeButton");
    stage.Run(1);
    stage.TakePicture("charms, trading");
    stage.Tap("claimButton", 0);
    stage.TakePicture("charms, how often");
    stage.Tap("backButton");
    stage.Tap("closeButton");
    stage.Tap("shareButton");
    stage.Run(2);
    stage.TakePicture("charms, for friends");
    stage.Back();
    stage.Back();
    // Counts through the ids as numbers, so it needs 01 to 04 to follow each other without a gap.
    // With the one given after the loop that makes one each of five items, for the last picture.
    for (int charm = int(ItemId::EVT39_01); charm <= int(ItemId::EVT39_04); ++charm) {
        purse.Give({ItemType::Item, charm, 1});
    }
    purse.Give({ItemType::Item, int(ItemId::EVT39_09), 1});
    stage.Run(11);  // until the client reads the balances again
    // The combining page is opened anew, now with the whole set in the purse, and this time the
    // claim is tapped as well.
    stage.Tap("combineButton");
    stage.Tap("claimButton");
    stage.Run(2);
    stage.TakePicture("charms, all five");
    stage.Clear();
}
ENGINE_PICTURES(49, ShowCharms);

}  // namespace
