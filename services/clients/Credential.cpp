// Keeps the credential on the device, whole in the protected storage. The settings have a copy of the user for log
// lines, and never the key.
#include "services/clients/Credential.h"

#include "engine/core/App.h"
#include "engine/device/StoredValues.h"

namespace Services {

namespace {

constexpr const char* userIdKey = "user_id";
constexpr const char* sessionKeyKey = "session_key";

/// Earlier versions kept the session key among the settings, where others could read it.
void MoveLegacyKey() {
    Engine::StoredValues& settings = Engine::StoredSettings();
    if (!settings.Has(sessionKeyKey)) return;
    Engine::StoredValues& secrets = Engine::ProtectedStorage();
    if (!secrets.Has(sessionKeyKey)) secrets.SetInt(sessionKeyKey, settings.GetInt(sessionKeyKey));
    if (!secrets.Save()) return;  // also when it has failed before
    settings.Erase(sessionKeyKey);
    settings.Save();
}

Credential current;

/// A new run of the program begins without a login.
void ForgetCurrent() { current = {}; }
ENGINE_PHASE(Engine::Phase::Teardown, ForgetCurrent);

}  // namespace

const Credential& Credential::Current() { return current; }

void Credential::Set(const Credential& credential) {
    current = credential;
    CredentialChanged.Raise(current);
}

void Credential::New(std::int32_t userId, std::int32_t sessionKey) {
    Set(Credential(userId, sessionKey));
    // One file has both: a program that is killed leaves the old login or the new one.
    Engine::ProtectedStorage().SetInt(userIdKey, userId);
    Engine::ProtectedStorage().SetInt(sessionKeyKey, sessionKey);
    Engine::ProtectedStorage().Save();
    Engine::StoredSettings().SetInt(userIdKey, userId);
    Engine::StoredSettings().Erase(sessionKeyKey);
    Engine::StoredSettings().Save();
}

bool Credential::Load() {
    MoveLegacyKey();
    const Engine::StoredValues& secrets = Engine::ProtectedStorage();
    // Earlier versions kept the user among the settings alone.
    const Credential stored(secrets.GetInt(userIdKey, StoredUserId()), secrets.GetInt(sessionKeyKey));
    if (stored.userId == 0 && stored.sessionKey == 0) return false;
    Set(stored);
    return true;
}

void Credential::Clear() {
    Set({});
    Engine::StoredSettings().Erase(userIdKey);
    Engine::StoredSettings().Erase(sessionKeyKey);
    Engine::StoredSettings().Save();
    Engine::ProtectedStorage().Erase(userIdKey);
    Engine::ProtectedStorage().Erase(sessionKeyKey);
    Engine::ProtectedStorage().Save();
}

std::int32_t Credential::StoredUserId() { return Engine::StoredSettings().GetInt(userIdKey); }

}  // namespace Services
