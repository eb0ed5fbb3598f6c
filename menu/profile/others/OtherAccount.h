// Asks for the profile of another player, and for no other.
#pragma once

#include "client/session/Found.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Profile {

/// The client asks for one profile at a time: while another one's is on its way, that is what everybody gets.
Engine::Task<Client::SessionData::Found<trivanta::services::account::model::AccountInfo>> LoadOtherAccount(int userId);

}  // namespace Menu::Profile
