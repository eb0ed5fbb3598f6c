// Signing in and out, and the accounts of other companies that the player can sign in with.
//
//     const auto session = co_await SessionData::AutoLogin();
//     if (session) Credential::New(session->user_id(), session->session_key());
#pragma once

#include <string>
#include <vector>

#include "client/session/Found.h"
#include "services/clients/LoginService.h"
#include "services/schemas/DataServiceModel.fwd.h"

namespace Client::SessionData {

using Services::AccountType;
using GameCenterAuth = Services::LoginService::GameCenterAuth;
namespace DataModel = trivanta::services::data::model;
namespace LoginModel = trivanta::services::login::model;

// ---- The session ----

Task<Found<LoginModel::SessionInfo>> Login(AccountType accountType, std::string token);
Task<Found<LoginModel::SessionInfo>> Login(GameCenterAuth player);
/// Signs in with what the device remembers of the last login. Unknown when the back end doesn't answer: then he hasn't
/// been told, since he still has his session, and can try again.
Task<Found<LoginModel::SessionInfo>> AutoLogin();
/// The device forgets the credential, too, unless the back end refuses.
Task<bool> Logout();

// ---- Accounts of other makers ----

Task<Found<std::vector<AccountType>>> GetBindStatus();
/// Signs in through the provider's own pages.
Task<bool> LoginFacebook();
Task<bool> LoginGoogle();
/// Signs nobody in: no device of today has it. True all the same.
Task<bool> LoginApple();
Task<bool> BindAccount(AccountType account, std::string token);
Task<bool> BindAccount(GameCenterAuth player);
Task<bool> UnbindAccount(AccountType account);

// ---- Testers see what isn't released ----

/// Whether a feature is open, and since when. No screen asks for it.
Task<Found<DataModel::FeatureDevResult>> GetFeatureState(std::string path);
Task<bool> GetTesterStatus();
/// Whether the player is a tester, as the back end said last.
inline bool TesterAccount = false;

}  // namespace Client::SessionData
