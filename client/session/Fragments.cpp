/*
 * Reads what fragments are worth and how many the player has, and exchanges or sells them, for
 * heroes and skins alike. Each of the four lists has one cell; a lookup by id goes through the
 * list's read and picks its entry there. Exchanges and sales pass Ask the cells that they make out
 * of date, so the next read asks the back end again.
 */
#include "client/session/Fragments.h"

#include "client/session/Heroes.h"
#include "client/session/SessionData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

using AccountModel::FragmentInfo, AccountModel::FragmentItem, AccountModel::FragmentInventoryResult,
    AccountModel::FragmentResult, AccountModel::UpdateInventoryFragmentResult;

namespace {

// General data about fragments, the same cell for whoever plays, kept for half a minute. The
// inventories below last ten seconds and name in `holds` the kind of thing they contain, so that
// they can be matched with things that come in.
Cell<FoundList<FragmentItem>> ksatriyaFragmentData(30), ksatriyaSkinFragmentData(30);
Cell<FoundList<FragmentInfo>> ksatriyaFragmentInventory(10, {.holds = ItemType::KsaFragment}),
    ksatriyaSkinFragmentInventory(10, {.holds = ItemType::SkinFragment});

}  // namespace

Task<FoundList<FragmentItem>> GetKsatriyaFragmentData() {
    // The second pointer picks the list out of the reply, so callers get the list and never see
    // the message around it.
    return ksatriyaFragmentData.Get(&AccountService::KsatriyaFragment, &FragmentResult::fragment_list);
}
Task<Found<FragmentItem>> GetKsatriyaFragmentData(int ksatriyaId) {
    // First takes the entry whose fragment_id equals the hero's id. While the list is kept,
    // looking up several heroes costs no further request.
    return First(GetKsatriyaFragmentData(), With(&FragmentItem::fragment_id, ksatriyaId));
}
Task<FoundList<FragmentItem>> GetKsatriyaSkinFragment() {
    return ksatriyaSkinFragmentData.Get(&AccountService::KsatriyaSkinFragment, &FragmentResult::fragment_list);
}
Task<Found<FragmentItem>> GetKsatriyaSkinFragmentData(int ksatriyaSkinId) {
    return First(GetKsatriyaSkinFragment(), With(&FragmentItem::fragment_id, ksatriyaSkinId));
}

Task<FoundList<FragmentInfo>> GetKsatriyaFragmentInventory() {
    // Keyed by the user, as the counts belong to one player.
    return ksatriyaFragmentInventory.Get(UserId(), &AccountService::KsatriyaFragmentInventory,
                                         &FragmentInventoryResult::fragment_list);
}
Task<Found<FragmentInfo>> GetKsatriyaFragmentInventory(int ksatriyaId) {
    return First(GetKsatriyaFragmentInventory(), With(&FragmentInfo::fragment_id, ksatriyaId));
}
Task<FoundList<FragmentInfo>> GetKsatriyaSkinFragmentInventory() {
    return ksatriyaSkinFragmentInventory.Get(UserId(), &AccountService::KsatriyaSkinFragmentInventory,
                                             &FragmentInventoryResult::fragment_list);
}
Task<Found<FragmentInfo>> GetKsatriyaSkinFragmentInventory(int ksatriyaSkinId) {
    return First(GetKsatriyaSkinFragmentInventory(), With(&FragmentInfo::fragment_id, ksatriyaSkinId));
}

// Making a hero uses up fragments and adds to the heroes owned; the owned skins are dropped along
// with them. The exchange for a skin leaves the heroes alone.
Task<Found<UpdateInventoryFragmentResult>> ExchangeKsatriyaFragment(int ksatriyaId) {
    return Ask(AccountService::Instance().ExchangeKsatriyaFragment(ksatriyaId), Accepted, ksatriyaFragmentInventory,
               ownedKsatriya, ownedKsatriyaSkin);
}
Task<Found<UpdateInventoryFragmentResult>> ExchangeKsatriyaSkinFragment(int ksatriyaSkinId) {
    return Ask(AccountService::Instance().ExchangeKsatriyaSkinFragment(ksatriyaSkinId), Accepted,
               ksatriyaSkinFragmentInventory, ownedKsatriyaSkin);
}
// The amount goes to the back end unchecked, so a caller should keep it within what the inventory
// shows. A screen with balances has to read those itself afterwards.
Task<Found<UpdateInventoryFragmentResult>> SellKsatriyaFragment(int ksatriyaId, int amount) {
    return Ask(AccountService::Instance().SellKsatriyaFragment(ksatriyaId, amount), Accepted,
               ksatriyaFragmentInventory);
}
Task<Found<UpdateInventoryFragmentResult>> SellKsatriyaSkinFragment(int ksatriyaSkinId, int amount) {
    return Ask(AccountService::Instance().SellKsatriyaSkinFragment(ksatriyaSkinId, amount), Accepted,
               ksatriyaSkinFragmentInventory);
}

}  // namespace Client::SessionData
