// How to write an area of `SessionData`: what the client knows of the player, and what the player changes at the back
// end. Screens call nothing else.
//
// An area is a header and a source (Currencies.h is a short one). The header says what can be read and done, in tasks
// of `Found` answers, and needs the messages' names alone (AccountServiceModel.fwd.h). The source includes this header,
// the services and their messages, and is a row for each read and each change:
//
//     /// What the player owns of each item.
//     Cell<FoundList<AccountModel::ItemSingle>> inventoryItem(10, {.holds = ItemType::Item});
//
//     Task<FoundList<AccountModel::ItemSingle>> GetInventoryItemData(bool forceUpdate) {
//         if (forceUpdate) inventoryItem.Invalidate();
//         return inventoryItem.Get(UserId(), &AccountService::InventoryItem,
//                                  &AccountModel::InventoryItemResult::itemlist);
//     }
//     Task<Found<GuildModel::UpdateGuildResult>> ClaimGuildMission(int mission) {
//         return Ask(GuildService::Instance().ClaimMission(mission), Accepted, guildMissionInfo,
//                    ClaimGuildMissionChanged);
//     }
//
// What fits no row is a coroutine:
//
//     Task<bool> Rename(std::string name) {
//         const auto reply = co_await SocialService::Instance().UpdateUsername(name);
//         if (!co_await Succeeded(reply, Accepted)) co_return false;   // the player has read why
//         ...
//     }
//
// Cell.h: reads that are kept for a while · Ask.h: reads that aren't, changes, looking into answers · Rule.h: which
// answers are good · OrDone.h: changes that happened though nobody answered · UntilKnown.h: answers that are waited for,
// however long it takes · Granted.h: what comes in with a purchase or a reward · Errors.h: failures of other kinds.
//
// Think of these: what a change empties, and in which order · a cell that others empty stands in the header, `extern` ·
// numbers in answers are anybody's: `Engine::AtOrNone(*list, page + 1)` · what isn't a cell has to begin anew with the
// player: `const PlayersOwn emotesMemory([] { emotes.clear(); });`, under a name that no other file of the folder has.
//
// Tests: SessionTest (tests/client/session/SessionFixture.h) has a back end and an error popup, and tells in a line
// what a change sent and which reads ask anew after it.
#pragma once

#include "client/session/Ask.h"
#include "client/session/Cell.h"
#include "client/session/Errors.h"
#include "client/session/Found.h"
#include "client/session/Granted.h"
#include "client/session/OrDone.h"
#include "client/session/Rule.h"
#include "client/session/UntilKnown.h"

namespace Client::SessionData {

using namespace Services;

}  // namespace Client::SessionData
