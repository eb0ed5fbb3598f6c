// The runes that the player owns. Each is an item of its own, with an id; many may be of one `RuneId`.
#pragma once

#include <map>
#include <utility>
#include <vector>

#include "client/session/Found.h"
#include "game/ids/RuneId.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;
using Game::RuneId;

/// The items of each rune, both in the order of the inventory. None is without items.
using OwnedRunes = std::vector<std::pair<int, std::vector<int>>>;
/// 0 for an item that isn't among them.
int RuneOf(const OwnedRunes& runes, int item);

// ---- What there is ----

Task<Found<OwnedRunes>> GetAllRunes();
Task<Found<OwnedRunes>> GetAllRunesOfSameColor(int colorCode);
Task<Found<OwnedRunes>> GetAllRunesOfSameStatus(int statusCode);
Task<Found<OwnedRunes>> GetAllRunesOfSameLevel(int level);
/// All runes but white ones.
Task<Found<OwnedRunes>> GetAllColoredRunes();
/// `NONE` when no such rune has a level.
Task<RuneId> GetHighestLeveRuneOfSameStatus(int color, int status);
Task<Answer> CheckRuneAvailability(int runeId);
/// 0 for an item that the player hasn't.
Task<int> GetRuneId(int runeItemid);
/// Asks anew for the runes: something was redeemed that may have been one.
void UpdateRuneInventory();
extern Cell<Found<OwnedRunes>> runeInventory;

// ---- On pages, which count from 0 ----

Task<std::vector<int>> GetUnusedRuneItemIds(int page, int runeId);
Task<Found<OwnedRunes>> GetUnusedRunePerPage(int page, int color);
/// How many items of each rune are on any page.
Task<Found<std::map<int, int>>> GetAllEquippedRuneId();
/// The items of all pages, page by page: an item may be on several.
Task<Found<std::vector<int>>> GetAllEquippedRuneItemId();

// ---- What can be forged or merged: with the rune in the other slot, or with any ----

/// The left slot, 0, takes the stronger rune.
Task<Found<OwnedRunes>> GetForgableRunes(int status, int level, int otherRuneItemId, int forgeSlot);
Task<Found<OwnedRunes>> GetForgeableRunes(int forgeSlot);
Task<Found<OwnedRunes>> GetMergableRunes(int level, int otherRuneItemId);
Task<Found<OwnedRunes>> GetMergableRunes();
Task<Found<AccountModel::RuneMergeResult>> CheckMergeResult(RuneId leftRune, RuneId rightRune);
Task<Found<AccountModel::RuneForgeResult>> CheckForgeResult(RuneId leftRune, RuneId rightRune);

}  // namespace Client::SessionData
