// The red dots of the guild screens, with how many people or rewards wait behind a button. They count anew when they
// come into sight and when the player has done something about it.
#pragma once

#include <optional>

#include "menu/widgets/RedDotNotification.h"

namespace Menu::Guilds {

class GuildBadge : public RedDotNotification {
public:
    void OnEnabled() override;

protected:
    explicit GuildBadge(Engine::Event<>& changed) : changed(changed) {}
    /// Nothing when nobody knows: then the badge stays as it is.
    virtual Engine::Task<std::optional<int>> Count() = 0;

private:
    void OnStart() override;
    Engine::Task<> RefreshDataByAction() override;

    Engine::Event<>& changed;
    bool hasStarted = false;
};

}  // namespace Menu::Guilds
