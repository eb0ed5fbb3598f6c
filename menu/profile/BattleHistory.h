// `BattleHistory`: the matches of a player, the latest first: the base of a page in both profiles.
#pragma once

#include "client/session/Found.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PagedLoader.h"
#include "menu/profile/BattleHistoryListItem.h"
#include "menu/widgets/Reading.h"

namespace Menu::Profile {

class BattleHistory : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnUnhidden(const std::string& path) override { Read(); }
    void OnClosed(const std::string& path) override;
    /// Loads the latest matches first.
    void Load(int userId);

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return loader.ReadAgain(); });
    }
    Engine::Task<Foundation::PageResult> LoadData(Foundation::PageRequest page);

    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<BattleHistoryListItem> historyItemPrefab;
    Engine::Ref<Engine::SceneObject> loadingIndicator;
    Engine::Ref<Engine::Text> emptyText;
    Foundation::KeyedRows<int, BattleHistoryListItem> items;  // by their rooms
    Foundation::PagedLoader loader;
    Reading reading;
    int targetUserId = 0;
};

}  // namespace Menu::Profile
