#include "menu/profile/others/OtherAccount.h"

#include "client/session/OtherProfiles.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

Engine::Task<Client::SessionData::Found<trivanta::services::account::model::AccountInfo>> LoadOtherAccount(int userId) {
    constexpr int MostTries = 3;  // as fast as a player goes from one to the next
    auto account = co_await Client::SessionData::GetOtherAccountInfo(userId);
    for (int i = 1; i < MostTries && account && account->public_info().user_id() != userId; ++i) {
        account = co_await Client::SessionData::GetOtherAccountInfo(userId);
    }
    co_return account;
}

}  // namespace Menu::Profile
