// Signs the player in, and answers what the program asks before that: is it up to date, is the back end at work.
#pragma once

#include "services/clients/Service.h"
#include "services/clients/ids/AccountType.h"
#include "services/schemas/LoginServiceModel.fwd.h"

namespace Services {

namespace LoginModel = trivanta::services::login::model;

class LoginService : public ServiceOf<LoginService> {
public:
    /// The proof of a phone's game centre of who its player is, for the back end to check.
    struct GameCenterAuth {
        std::string PlayerId, BundleId, Name, PublicKeyUrl, Signature, Salt;
        std::uint64_t Timestamp = 0;

        std::string ToJson() const;
    };

    LoginService() : ServiceOf(ServiceConnections::Current().LoginServiceUrl, "UserID:{0} LoginService.{1} {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- Before the login: without the headers that tell who asks ----
    /// The newest version of the program.
    auto GetVersion(const std::string& platform) { return Ask({"api/version/{}", platform}, "GetVersion"); }
    /// The version of the asset bundles that belongs to a version of the program.
    auto GetAssetBundleVersion(const std::string& version, const std::string& platform) {
        return Ask({"api/version/asset/{}?version={}", platform, version}, "GetAssetBundleVersion");
    }
    auto Maintenance() {
        return Get<LoginModel::MaintenanceInfo>("api/login/Maintenance", "UserID : {0} LoginService.Maintenance {2}");
    }

    // ---- The session. Answers hold its key, so a failure logs what the back end says and no more ----
    auto Login(AccountType accountType, const std::string& token) {
        return Post<LoginModel::SessionInfo>("api/login", {{"acc", TextOf(accountType)}, {"token", token}}, LogBody);
    }
    auto Login(const GameCenterAuth& player) {
        return PostJson<LoginModel::SessionInfo>("api/login/GameCenter", player);
    }
    /// A new session for the credential that the device remembered.
    auto AutoLogin() { return GetOnce<LoginModel::SessionInfo>("api/login/newsession", LogBody); }

    // ---- What the account can be signed in with ----
    auto BindAccount(AccountType accountType, const std::string& token) {
        return Post<LoginModel::BindInfo>("api/login/bind", {{"acc", TextOf(accountType)}, {"token", token}}, LogBody);
    }
    auto BindAccount(const GameCenterAuth& player) {
        return PostJson<LoginModel::BindInfo>("api/login/bind/GameCenter", player);
    }
    auto UnbindAccount(AccountType accountType) {
        return Post<LoginModel::BindInfo>("api/login/unbind", {{"acc", TextOf(accountType)}}, LogBody);
    }
    auto BindStatus() { return Get<LoginModel::BindStatus>("api/login/bind"); }

    /// Reports what the program runs on, after each login.
    Engine::Task<Reply<LoginModel::BindInfo>> Device();

private:
    Engine::Task<Reply<std::string>> Ask(Path path, Label label);
    template <class T>
    Engine::Task<Reply<T>> PostJson(const char* path, const GameCenterAuth& player,
                                    const char* caller = __builtin_FUNCTION()) {
        return Read<T>(
            clientProto.Send({Engine::HttpVerb::Post, path, Engine::HttpText{"application/json", player.ToJson()}}),
            {caller, LogBody});
    }
};

}  // namespace Services
