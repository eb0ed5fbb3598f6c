// The player's login at the back end: which user, and the session key that proves it.
#pragma once

#include <cstdint>

#include "engine/core/Event.h"

namespace Services {

class Credential {
public:
    /// None.
    Credential() = default;

    std::int32_t UserId() const { return userId; }
    std::int32_t SessionKey() const { return sessionKey; }
    /// False before login and after logout; the user is 0 then.
    explicit operator bool() const { return exists; }

    static const Credential& Current();
    /// Raised with the new credential, or with none when the player has signed out.
    inline static Engine::Event<const Credential&> CredentialChanged;

    /// Makes the credential of a login the current one, and keeps it for the next start.
    static void New(std::int32_t userId, std::int32_t sessionKey);
    /// Takes up the login of the last start. False when there is none.
    static bool Load();
    /// Forgets the login, here and on the device.
    static void Clear();

    /// The user whom the device remembers, for log lines. 0 after logout.
    static std::int32_t StoredUserId();

private:
    Credential(std::int32_t userId, std::int32_t sessionKey) : userId(userId), sessionKey(sessionKey), exists(true) {}
    static void Set(const Credential& credential);

    std::int32_t userId = 0, sessionKey = 0;
    bool exists = false;
};

}  // namespace Services
