#include "client/session/Account.h"

#include "client/session/SessionData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

Cell<Found<AccountModel::AccountInfo>> accountInfo(10, {.keepsFailure = false});

Task<Found<AccountModel::AccountInfo>> GetAccountInfo() {
    return accountInfo.Get(UserId(), [] { return AccountService::Instance().GetAccountInfo(UserId()); });
}

}  // namespace Client::SessionData
