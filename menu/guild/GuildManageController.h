// `GuildManageController`: the page where a guild's leaders find new members: players to invite, open invitations, and
// applications. All three use the same list.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PagedLoader.h"
#include "foundation/PollLoop.h"
#include "menu/guild/GuildManageListItem.h"
#include "menu/widgets/RowOrder.h"

namespace Menu::Guilds {

// While it is in view the page reads its list again and again, through a poll loop that stops when
// the page is hidden and starts again when it comes back. What gets loaded depends on the chosen
// tab, the search keyword and the sorting, all kept here between rounds.
class GuildManageController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Hiding stops only the polling; rows, tab and keyword stay as they are, so coming back just
    // needs StartRefreshing.
    void OnHidden(const std::string& path) override { refreshing.Stop(); }
    void OnUnhidden(const std::string& path) override { StartRefreshing(); }
    void OnClosed(const std::string& path) override;

private:
    void OnTabChange(const std::string& category);
    void Restart();
    void StartRefreshing();
    /// Players on that page, or nothing when they couldn't be had.
    Engine::Task<std::optional<std::vector<Candidate>>> Fetch(int page);
    // An empty vector from Fetch is a different answer from no value: it means that the page was
    // read and has nobody on it.
    Engine::Task<Foundation::PageResult> LoadData(Foundation::PageRequest page);
    Engine::Task<void> RefreshData();
    /// Anybody, in place of those whom he searches for by name.
    bool ShowsAnybody() const { return current == Candidates::AllPlayers && lastSearchKeyword.empty(); }

    void Bind(GuildManageListItem& item);
    // The candidate comes by value, so the coroutine has its own copy while it waits, even if the
    // row is given another candidate meanwhile.
    Engine::Task<void> Invite(Candidate candidate);
    Engine::Task<void> Withdraw(Candidate candidate);
    Engine::Task<void> Answer(Candidate candidate, bool isWelcome);
    Engine::Task<void> OnDeclineAllPressed();

    Engine::Ref<Foundation::TabGroup> categoryTabGroup;
    Engine::Ref<Engine::InputField> searchInput;
    Engine::Ref<Engine::Dropdown> dropDownMenu;
    Engine::Ref<Foundation::Button> declineAllButton;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Engine::Ref<GuildManageListItem> manageListItem;

    Foundation::KeyedRows<int, GuildManageListItem> items;
    Foundation::PagedLoader pages;
    Foundation::PollLoop refreshing;
    Foundation::ActionSlots<int> acting;
    RowOrder order;
    // The tab also decides what the id of a candidate means: a player, an invitation or a request.
    // Equal numbers on two tabs need not be the same person.
    Candidates current = Candidates::AllPlayers;
    std::string lastSearchKeyword;
    int currSorting = 1, currSearchSeed = 1;
};

}  // namespace Menu::Guilds
