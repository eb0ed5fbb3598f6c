// `Permissions`: what the player allows the program to use, by the system's names ("android.permission.CAMERA").
#pragma once

#include <string>

namespace Engine {

class Permissions {
public:
    virtual bool HasPermission(const std::string& name) { return true; }
    /// Asks the player, who answers later: look again after a while.
    virtual void RequestPermission(const std::string& name) {}

protected:
    ~Permissions() = default;
};

}  // namespace Engine
