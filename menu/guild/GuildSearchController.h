// `GuildSearchController`: the page on which a player without a guild looks for one and joins it, or asks to.
#pragma once

#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PagedLoader.h"
#include "menu/guild/GuildItem.h"
#include "menu/widgets/Reading.h"

namespace Menu::Guilds {

class GuildSearchController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override { Read(); }
    void OnClosed(const std::string& path) override;

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return ReadList(); });
    }
    /// Loads the first page again, and cancels other requests.
    void RefreshList();
    /// False while something isn't known.
    Engine::Task<bool> ReadList();
    Engine::Task<Foundation::PageResult> LoadPage(Foundation::PageRequest page);
    Engine::Task<void> Request(GuildItem::Info guild);
    Engine::Task<void> Cancel(GuildItem::Info guild);

    Engine::Ref<Engine::InputField> searchInputField;
    Engine::Ref<Foundation::Button> refreshButton;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Engine::Text> penalty, emptyText;
    Engine::Ref<Foundation::Busy> loading;
    Engine::Ref<GuildItem> guildListItemPrefab;

    Foundation::KeyedRows<int, GuildItem> guildItemList;
    Foundation::PagedLoader pages;
    Foundation::ActionSlot acting;
    Reading reading;
    /// Which guilds the player may join depends on it.
    std::optional<int> ownRank;
    std::string lastSearchValue;
    int searchRandomSeed = 1;
};

}  // namespace Menu::Guilds
