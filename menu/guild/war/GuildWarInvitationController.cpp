// `GuildWarInvitationController`: the members of the guild, of whom the player invites some into his team for the guild
// war.
#include "client/session/GuildMembers.h"
#include "client/session/GuildWar.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedLoader.h"
#include "menu/guild/war/GuildWarInvitationListItem.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::PageResult;

// Lists guild members page by page, sorted by the back end and filtered by name here, and invites
// those whose button is pressed. Opening, a new search word, another sorting and the list's own
// reload all go through Reload, which resets the pages and reads anew. LoadData does the reading
// for the page loader and places rows by user id. The search word and the sorting are shared
// state, so whoever changes them has to call Reload afterwards.
class GuildWarInvitationController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override { Read(); }
    void OnClosed(const std::string& path) override;

private:
    void Read() {
        // Used for a fresh start and for the return from another menu; in the latter case the
        // pages aren't reset first, so the list keeps its length.
        reading.Begin(GetShowing(), [this] { return pages.ReadAgain(); });
    }
    void Reload();
    Task<PageResult> LoadData(Foundation::PageRequest page);
    Task<void> Invite(int userId, std::string username);

    Engine::Ref<Engine::Dropdown> dropDownMenu;
    Engine::Ref<Engine::InputField> searchInput;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<GuildWarInvitationListItem> invitationItemPrefab;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Engine::Ref<Foundation::Button> closeButton;

    Foundation::KeyedRows<int, GuildWarInvitationListItem> invitationItemsList;
    Foundation::PagedLoader pages;
    // Keyed by user id, so an invitation under way for one member doesn't hold up another.
    Foundation::ActionSlots<int> inviting;
    Reading reading;
    // The filter that LoadData uses, and the means to tell a real change from an edit that ended
    // with the same words.
    std::string lastSearchKeyword;
    GuildPanelSort currSorting = GuildPanelSort::NameAsc;
};

FOUNDATION_MENU("guildwarinvitation", GuildWarInvitationController);
ENGINE_SHEET(GuildWarInvitationController,
             "1500x900 (#'@guild_warinvite' _ closeButton) / (searchInput'@guild_playerinput':1 dropDownMenu) / "
             "scrollRect:1+emptyText'@guild_noplayer'");

namespace {

/// Ignores upper and lower case.
bool Contains(const std::string& name, const std::string& part) {
    // An empty part is found in any name, so without a search word all members pass.
    return Engine::LowerCase(name).find(Engine::LowerCase(part)) != std::string::npos;
}

}  // namespace

void GuildWarInvitationController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("dropDownMenu", dropDownMenu)("searchInput", searchInput)("scrollRect", scrollRect)("emptyText", emptyText);
    f("loadingIcon", loadingIcon)("closeButton", closeButton).Template("invitationItemPrefab", invitationItemPrefab);
}

void GuildWarInvitationController::OnAwake() {
    std::vector<std::string> invitationDropdownOption;
    // The order has to follow GuildPanelSort, as the chosen index is turned into a sorting by
    // number.
    for (const char* key :
         {"player_filter_nameaz", "player_filter_nameza", "guild_filter_lowestrank", "guild_filter_highestrank"}) {
        invitationDropdownOption.push_back(GetLocalizedValue(key));
    }
    dropDownMenu->ClearOptions();
    dropDownMenu->AddOptions(invitationDropdownOption);
    invitationItemsList.SetUp(invitationItemPrefab, &scrollRect->GetContent()->GetObject(),
                              [this](GuildWarInvitationListItem& item) {
                                  item.InviteEvent.Add(this, [this](int user, const std::string& name) {
                                      inviting.Run(user, [&] { return Invite(user, name); });
                                  });
                              });
    pages.SetUp([this](Foundation::PageRequest page) { return LoadData(page); }, scrollRect);
    scrollRect->Reload.Add(this, [this] { Reload(); });
    scrollRect->LoadMore.Add(this, [this] { pages.LoadMore(); });
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    searchInput->EditEnded.Add(this, [this](const std::string& keyword) {
        // Leaving the field without a change must not throw away the pages already read.
        if (std::exchange(lastSearchKeyword, keyword) != keyword) Reload();
    });
    dropDownMenu->ValueChanged.Add(this, [this](int option) {
        // The options count from 0 and the sortings here from 1: option 0 gives 1, option 3 gives
        // 4.
        currSorting = GuildPanelSort(option + 1);
        Reload();
    });
}

void GuildWarInvitationController::OnShow(const std::string&, const Foundation::ScreenData&) {
    currSorting = GuildPanelSort::NameAsc;
    // Silently, as ValueChanged would start a Reload of its own beside the one below.
    dropDownMenu->SetValueSilently(0);
    Reload();
}

void GuildWarInvitationController::OnClosed(const std::string&) {
    pages.Reset();
    invitationItemsList.Clear();
    // Cleared together with the field, since LoadData filters by this word and not by what the
    // field shows.
    lastSearchKeyword.clear();
    searchInput->SetText("");
}

void GuildWarInvitationController::Reload() {
    emptyText->GetObject().SetActive(false);
    scrollRect->GetContent()->SetAnchoredPosition({});
    // The reset has to come before the read, so that the pages start over. The old rows aren't
    // cleared: they stay until LoadData has placed the new ones and trimmed the rest.
    pages.Reset();
    Read();
}

Task<PageResult> GuildWarInvitationController::LoadData(Foundation::PageRequest page) {
    const auto busy = loadingIcon->Begin(!page.isAgain);
    constexpr int PageSize = 10;
    // The first row of the page: page 1 starts at 0, page 3 at 20.
    int place = (page.number - 1) * PageSize;
    bool isLast = false;
    // The back end can't search members by name, so all pages are searched here, as one.
    for (int number = page.number; !isLast; ++number) {
        const auto members = co_await GetGuildMemberStatus(number, currSorting);
        if (!members) co_return PageResult::Failed;
        // Checked after each wait, as a new search or closing may have reset the pages; rows for
        // the old word must not get into the new list.
        if (!page.IsWanted()) co_return PageResult::Last;
        for (const auto& member : *members) {
            if (!Contains(member.username(), lastSearchKeyword)) continue;
            // The place moves on for matches only, so no gaps appear: if the 4th and the 17th
            // member match, they get places 0 and 1.
            invitationItemsList.Place(member.user_id(), place++)->SetData(member);
        }
        isLast = members->size() < PageSize;
        if (lastSearchKeyword.empty()) break;
    }
    // Cuts off rows left from a longer list. In the middle of a repeated read this must wait, or
    // reading page 1 again would remove the rows of the pages after it.
    if (isLast || page.IsEnd()) invitationItemsList.Trim(std::size_t(place));
    // Later pages start at 10 or above, so this text can appear only when the list has no rows
    // from its very start.
    emptyText->GetObject().SetActive(place == 0);
    co_return isLast ? PageResult::Last : PageResult::More;
}

// The name is taken by value, as it is needed after the wait, when the event's reference may be
// gone. A failed invitation ends without the success message.
Task<void> GuildWarInvitationController::Invite(int userId, std::string username) {
    if (!co_await InviteGuildWarTeam(userId, username)) co_return;
    ShowNotification(
        Engine::Fill(GetLocalizedValue("guild_successinvite"), {{"|PlayerName|", Engine::Text::Plain(username)}}));
}

}  // namespace Menu::Guilds
