/*
 * Asks for balances at once without awaiting them, and empties the cells of other granted types.
 */
#include "client/session/Granted.h"

#include "client/session/Cell.h"
#include "client/session/Currencies.h"

namespace Client::SessionData {

void RefreshBalances(const std::string& actionSource) { Engine::Forget(GetCurrencyData(true, actionSource)); }

void RefreshGranted(ItemType type, const std::string& actionSource) {
    // Currency leaves here, so this function invalidates no cell for it.
    if (type == ItemType::Currency) return RefreshBalances(actionSource);
    CellBase::Invalidate(type);
    if (type == ItemType::Ksatriya) CellBase::Invalidate(ItemType::Skin);  // heroes bring skins along
}

}  // namespace Client::SessionData
