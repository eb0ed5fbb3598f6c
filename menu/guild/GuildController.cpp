// `GuildController`: the screen around all pages of guilds. Players without one found, search or are invited here;
// members have their guild. When the player joins or leaves a guild while it is open, it changes its pages.
#include "client/session/Account.h"
#include "client/session/Guild.h"
#include "client/session/Login.h"
#include "client/settings/NonPersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Log.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PollLoop.h"
#include "menu/guild/GuildCreateController.h"
#include "menu/guild/GuildManageController.h"
#include "menu/guild/GuildMemberController.h"
#include "menu/guild/GuildOverviewController.h"
#include "menu/guild/GuildResourceController.h"
#include "menu/guild/GuildSearchController.h"
#include "menu/guild/GuildSettingController.h"
#include "menu/guild/GuildShopController.h"
#include "menu/guild/PlayerGuildInvitationController.h"
#include "menu/guild/blessing/GuildBlessingController.h"
#include "menu/guild/missions/GuildMissionController.h"
#include "menu/guild/war/GuildWarController.h"
#include "menu/widgets/ErrorPopup.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Engine::Task;
using Foundation::MenuManager;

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
    /// Reads whether the player is in a guild, and opens the right page.
    Engine::Task<void> Enter();
    /// Shows the tabs that the player may use.
    Engine::Task<void> SetTab();
    Engine::Task<void> RefreshGuildData();
    /// Opens a page of this screen, wherever the player is in it.
    void Lead(const std::string& page);

    std::vector<Engine::Ref<Foundation::TabButton>> notInGuildTabList, inGuildTabList;
    Engine::Ref<GuildResourceController> guildResource;
    Engine::Ref<Foundation::Busy> loadingIcon;
    Foundation::PollLoop refreshing;
    Foundation::ActionSlot entering;
    Engine::RequestNumber tabSettings;
    /// The page that the caller wanted to open.
    std::string wantedPage;
    /// Nothing before the first answer.
    std::optional<bool> isInGuild;
    /// The player's rank in the guild when the tabs were last updated.
    int rank = 0;
};

FOUNDATION_MENU("guild", GuildController);
FOUNDATION_PAGE("guild/empty", GuildEmptyController);
ENGINE_SHEET(GuildEmptyController, "_ / _");
ENGINE_SHEET(GuildController,
             "(tabGroup _ guildResource) / "
             "(empty+create+search+invitation+overview+member+mission+blessing+guildwar+shop+manage+setting):1");

namespace {

constexpr double RefreshPause = 1;  // seconds

enum class Whose : std::uint8_t { Strangers, Members, Managers, Leader, Testers };

/// The pages in the order of their tabs, with the players who see them, and the tab's badge.
struct Page {
    const char* name;
    Whose whose;
    const char* badge = nullptr;
};
constexpr Page Pages[] = {{"create", Whose::Strangers},
                          {"search", Whose::Strangers},
                          {"invitation", Whose::Strangers, "GuildInvitationNotification"},
                          {"overview", Whose::Members},
                          {"member", Whose::Members},
                          {"mission", Whose::Members, "GuildMissionNotification"},
                          {"blessing", Whose::Members},
                          {"guildwar", Whose::Testers},
                          {"shop", Whose::Testers},
                          {"manage", Whose::Managers, "GuildManageNotification"},
                          {"setting", Whose::Leader}};

const Page& FindPage(const std::string& name) {
    static constexpr Page Other{"", Whose::Members};
    const auto* const page = std::ranges::find(Pages, name, &Page::name);
    return page == std::end(Pages) ? Other : *page;
}

void ShowTabs(const std::vector<Engine::Ref<Foundation::TabButton>>& tabs, bool areShown) {
    for (const auto& tab : tabs) tab->GetObject().SetActive(areShown);
}

}  // namespace

void GuildController::Fields(Engine::FieldList& f) {
    TabbedMenuController::Fields(f);
    f("loadingIcon", loadingIcon)("guildResource", guildResource);
    f.Optional("notInGuildTabList", notInGuildTabList).Optional("inGuildTabList", inGuildTabList);
    f.Child<GuildEmptyController>("empty").Child<GuildCreateController>("create");
    f.Child<GuildSearchController>("search").Child<PlayerGuildInvitationController>("invitation");
    f.Child<GuildOverviewController>("overview").Child<GuildMemberController>("member");
    f.Child<GuildMissionController>("mission").Child<GuildBlessingController>("blessing");
    f.Child<GuildWarController>("guildwar").Child<GuildShopController>("shop");
    f.Child<GuildManageController>("manage").Child<GuildSettingController>("setting");
}

void GuildController::CompletePlainly() {
    std::vector<std::string> tabs;
    for (const Page& page : Pages) {
        if (GetObject().Find(page.name)) tabs.emplace_back(page.name);
    }
    tabGroup->AddPlainTabs(tabs, "guild_tab");
    for (auto* tab : tabGroup->FindAllBelow<Foundation::TabButton>(true)) {
        const Page& page = FindPage(tab->GetPath());
        (page.whose == Whose::Strangers ? notInGuildTabList : inGuildTabList).emplace_back(tab);
        if (page.badge) tab->GetObject().Add(*Engine::FindClass(std::string("Menu::Guilds::") + page.badge));
    }
}

void GuildController::OnAwake() {
    TabbedMenuController::OnAwake();
    guildResource->GetObject().SetActive(false);
    ShowTabs(notInGuildTabList, false);
    ShowTabs(inGuildTabList, false);
}

void GuildController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    TabbedMenuController::OnShow(path, data);
    if (path != "guild/empty") return;
    wantedPage = data.GetOr<std::string>(0, "");
    entering.Run([this] { return Enter(); });
}

void GuildController::OnClosed(const std::string& path) {
    TabbedMenuController::OnClosed(path);
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Guild);
}

void GuildController::OnEnabled() {
    refreshing.Start(RefreshPause, [this] { return RefreshGuildData(); });
}

// ---- In and out ----

Task<void> GuildController::Enter() {
    const auto busy = loadingIcon->Begin();
    ShowTabs(notInGuildTabList, false);
    ShowTabs(inGuildTabList, false);
    const Answer membership = co_await IsInGuild();
    co_await Engine::EndOfFrame();
    const bool isUnknown = membership == Answer::Unknown;
    if (isUnknown || MenuManager::GetCurrentPath() != "guild/empty") co_return;  // it is tried again
    isInGuild = membership == Answer::Yes;
    Forget(SetTab());
    MenuManager::Close("guild/empty");
    if (!*isInGuild) {
        MenuManager::Show("guild/create");
    } else {
        const bool isWar = wantedPage == "guild/guildwar";
        MenuManager::Show(isWar ? wantedPage : "guild/overview");
    }
}

Task<void> GuildController::SetTab() {
    const auto setting = tabSettings.Next();
    const bool isMember = isInGuild.value_or(false);
    ShowTabs(notInGuildTabList, !isMember);
    guildResource->GetObject().SetActive(isMember);
    if (!isMember) co_return ShowTabs(inGuildTabList, false);
    const auto show = [this](Whose whose, bool areShown) {
        for (const auto& tab : inGuildTabList) {
            if (FindPage(tab->GetPath()).whose == whose) tab->GetObject().SetActive(areShown);
        }
    };
    show(Whose::Members, true);  // these needn't wait for the answers
    const bool leads = co_await IsGuildLeader(false) == Answer::Yes;
    const bool manages = leads || co_await IsGuildViceLeader(false) == Answer::Yes;
    const bool tests = co_await GetTesterStatus();
    if (!setting.IsLatest()) co_return;
    show(Whose::Managers, manages);
    show(Whose::Leader, leads);
    show(Whose::Testers, tests);
}

Task<void> GuildController::RefreshGuildData() {
    if (!isWanted) co_return;  // the player has another screen open; the page changes when he is back
    if (MenuManager::GetCurrentPath() == "guild/empty") {
        entering.Run([this] { return Enter(); });
        co_return;
    }
    const Answer membership = co_await IsInGuild();
    const auto guild = co_await GetGuildInfo();
    if (membership == Answer::Unknown) co_return;
    const bool isMember = membership == Answer::Yes;
    // A page that was opened by its own route stands before anybody has asked, and stays.
    const bool isFirst = !isInGuild;
    if (isFirst || isMember == isInGuild) {
        isInGuild = isMember;
        // A member with a new rank may see other pages.
        const int newRank = guild ? guild->member_rank() : rank;
        if (std::exchange(rank, newRank) != newRank || isFirst) Forget(SetTab());
        co_return;
    }
    if (!isWanted || entering.IsBusy()) co_return;
    isInGuild = isMember;
    if (isMember) {
        Engine::Log::Info("The player is in a guild now");
        Lead("guild/overview");
    } else {
        Lead("guild/create");
        if (LeaveGuildTask) co_return;
        Engine::Log::Info("The player was removed from the guild");
        co_await ShowErrorPopup(Client::LocalizedData::GetLocalizedValue("guild_kicked"));
    }
}

/// Also closes windows and questions about the guild before.
void GuildController::Lead(const std::string& page) {
    Forget(SetTab());
    MenuManager::Close("confirmation");
    for (const Foundation::ScreenEntry& screen : Foundation::ScreenRegistry::All()) {
        const bool isOfGuilds = screen.type->name.starts_with("Menu::Guilds::");
        if (isOfGuilds && screen.kind != Foundation::ScreenKind::Page) MenuManager::Close(screen.route);
    }
    MenuManager::Show(page);
}

}  // namespace Menu::Guilds
