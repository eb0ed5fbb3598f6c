// `GuildController`: the screen around all pages of guilds. Players without one found, search or are invited here;
// members have their guild. It follows the player in and out while it is open.
#pragma once

#include <optional>

#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "foundation/PollLoop.h"
#include "menu/guild/GuildResourceController.h"

namespace Menu::Guilds {

/// Stands while nobody knows yet whether the player is in a guild.
class GuildEmptyController : public Foundation::SubMenuController {};

class GuildController : public Foundation::TabbedMenuController {
public:
    void OnEnabled() override;
    void OnDisabled() override { refreshing.Stop(); }
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    std::string GetDefaultTab() const override { return "empty"; }
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    /// Nothing when nobody knows.
    static Engine::Task<std::optional<bool>> AskMembership();
    /// Finds out whose pages the player is to see, and leads there.
    Engine::Task<void> Enter();
    /// Shows the tabs that the player may use.
    Engine::Task<void> SetTab();
    Engine::Task<void> RefreshGuildData();
    /// From wherever he is in this screen.
    void Lead(const std::string& page);

    std::vector<Engine::Ref<Foundation::TabButton>> notInGuildTabList, inGuildTabList;
    Engine::Ref<GuildResourceController> guildResource;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Foundation::PollLoop refreshing;
    Foundation::ActionSlot entering;
    Engine::RequestNumber tabSettings;
    /// A page of the guild that was asked for by whoever opened this screen.
    std::string wantedPage;
    bool isInGuild = false;
};

}  // namespace Menu::Guilds
