/*
 * Keeps a list of guild members up to date and carries out rank changes, removals and leaving. A
 * poll loop runs LoadData while there are no rows and RefreshMemberList afterwards, which places
 * one row per member and hands it what is known about the viewer. Rows raise events that Bind
 * connects to the actions here. When a rank change or removal succeeds, the loop is started again,
 * provided that the page is still showing.
 */
#include "menu/guild/GuildMemberController.h"

#include "client/session/Doubted.h"
#include "client/session/GuildMembers.h"
#include "client/session/Login.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/guild/GuildMemberDetailPopup.h"
#include "menu/guild/GuildRoles.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/players/OpenProfile.h"
#include "services/clients/Credential.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::MenuManager;
using Services::CurrencyType;

FOUNDATION_PAGE("guild/member", GuildMemberController);
ENGINE_SHEET(GuildMemberController, "(memberCount:1 infoTierButton quitButton'@guild_quittitle') / scrollRect:1");

namespace {

int OwnId() { return Services::Credential::Current().UserId(); }

/// Fills a member's name into a text.
std::string Name(const char* key, const std::string& memberName, const char* color = nullptr) {
    // Only the name goes through Text::Plain; the color tag is put around it afterwards and stays
    // markup. With the color #D297ED, Rina becomes <color=#D297ED>Rina</color>.
    const std::string plain = Engine::Text::Plain(memberName);
    return Engine::Fill(GetLocalizedValue(key),
                        {{"|PlayerName|", color ? fmt::format("<color={}>{}</color>", color, plain) : plain}});
}

}  // namespace

void GuildMemberController::OnAwake() {
    memberItemsList.SetUp(memberItemPrefab, &scrollRect->GetContent()->GetObject(),
                          [this](GuildMemberListItem& item) { Bind(item); });
    scrollRect->Reload.Add(this, &GuildMemberController::StartRefreshing);
    Doubted.Add(this, [this] { refreshing.AskNow(); });
    // An open box closes once the list has moved more than 40 units from where it was at the last
    // NormalizeOptionBox. Opened at 100, it survives a scroll to 130 but not one to 141.
    scrollRect->ValueChanged.Add(this, [this] {
        constexpr float Way = 40;
        if (Engine::Distance(scrollRect->GetContent()->GetAnchoredPosition(), openedAt) > Way) NormalizeOptionBox();
    });
    infoTierButton->ButtonUp.Add(this, [] { MenuManager::Show("infotier"); });
    // Leaving shares one slot with the rank changes and removals started in Bind.
    acting.Add(*this, quitButton, &GuildMemberController::OnQuitPressed);
}

void GuildMemberController::Bind(GuildMemberListItem& item) {
    // Tapping an open row passes null, which closes all boxes; tapping a closed one opens it and
    // closes the others.
    item.Tapped.Add(this, [this, &item] { NormalizeOptionBox(item.IsOpen() ? nullptr : &item); });
    item.ViewProfileClicked.Add(this, [&item] { OpenProfile(item.GetMemberId()); });
    item.SetRoleClicked.Add(this, [this, &item](MemberRank role) {
        // SetRole takes the name by value, so its message still names the right member if the row
        // is filled anew while the request runs.
        acting.Run([&] { return SetRole(item.GetMemberId(), item.GetMemberName(), role); });
    });
    item.KickClicked.Add(this,
                         [this, &item] { acting.Run([&] { return Kick(item.GetMemberId(), item.GetMemberName()); }); });
    item.DetailClicked.Add(this, [&item] {
        const auto detail = GetGuildMemberDetail(item.GetMemberId(), item.GetContribution(CurrencyType::Citrine),
                                                 item.GetContribution(CurrencyType::ORI));
        // Nobody waits for the popup's answer, so its task is let go.
        Forget(ShowMemberDetail(detail, item.GetMemberName()));
    });
}

void GuildMemberController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Only a fresh show goes back to the top; unhiding leaves the scroll position alone.
    scrollRect->GetContent()->SetAnchoredPosition({});
    StartRefreshing();
}

void GuildMemberController::OnClosed(const std::string&) {
    refreshing.Stop();
    // With no rows left, the next show goes through LoadData and its loading sign again. Hiding
    // keeps the rows and so skips that.
    memberItemsList.Clear();
}

// ---- The list ----

void GuildMemberController::StartRefreshing() {
    constexpr double Pause = 10;  // seconds
    // The choice is made anew each round, so after a failed first load the next round shows the
    // loading sign again.
    refreshing.Start(Pause, [this] { return memberItemsList.Count() == 0 ? LoadData() : RefreshMemberList(); });
}

Task<void> GuildMemberController::LoadData() {
    const auto busy = loadingIcon->Begin();
    scrollRect->SetComing(true);
    co_await RefreshMemberList();
    scrollRect->SetComing(false);
}

Task<void> GuildMemberController::RefreshMemberList() {
    // Taken before the first wait, so that it belongs to the run of the loop that started this
    // round and not to a later one.
    const Engine::CancelToken refresh = refreshing.GetToken();
    const int guild = co_await GetGuildId();
    // A guild id of 0 counts as a failed load; rows already there stay.
    if (guild == 0) co_return scrollRect->SetFailed(true);
    // The five questions run side by side, so the round waits for the slowest and not for their
    // sum.
    const auto [members, leads, isVice, isTester, overview] =
        co_await WhenAll(GetGuildMemberList(guild), IsGuildLeader(false), IsGuildViceLeader(false), GetTesterStatus(),
                         GetCurrentGuildInfo());
    // The page may have closed during the wait and cleared its rows; going on would fill them
    // again.
    if (refresh.IsCanceled()) co_return;
    scrollRect->SetFailed(!members);
    if (!members) co_return;
    viewer.userId = OwnId();
    // An unknown answer keeps the last known rank, so a leader doesn't lose his buttons because
    // one question failed.
    if (leads != Answer::Unknown) viewer.leads = leads == Answer::Yes;
    if (isVice != Answer::Unknown) viewer.isVice = isVice == Answer::Yes;
    viewer.isTester = isTester;
    int count = 0;
    // The counter gives each row its position and ends as the number of members: three members
    // take positions 0, 1 and 2, and Trim then keeps 3 rows.
    for (const auto& member : *members) memberItemsList.Place(member.user_id(), count++)->SetData(member, viewer);
    memberItemsList.Trim(std::size_t(count));
    if (overview) {
        memberCount->SetText(fmt::format("<color=#6C6D8A>{}:</color> ( {} / {} )", GetLocalizedValue("guild_members"),
                                         count, overview->max_member()));
    }
}

void GuildMemberController::NormalizeOptionBox(const GuildMemberListItem* open) {
    // Remembered on every call, also when closing, as the point from which the scroll handler
    // measures.
    openedAt = scrollRect->GetContent()->GetAnchoredPosition();
    for (const int id : memberItemsList.GetKeys()) {
        // If `open` is null no row matches it, and every open box is closed.
        const auto item = memberItemsList.Find(id);
        if (item.Get() == open) {
            item->ShowOptionBox();
        } else if (item->IsOpen()) {
            item->HideOptionBox();
        }
    }
}

// ---- Ranks, removing and leaving ----

Task<void> GuildMemberController::SetRole(int memberId, std::string memberName, MemberRank role) {
    // Taken before waiting: if the page is left meanwhile, the list isn't read again, but the
    // notification still appears.
    const auto showing = GetShowing();
    if (!co_await ChangeRole(memberId, role)) co_return;
    Refresh(showing);
    ShowNotification(Engine::Fill(Name("guild_positionmessage", memberName), {{"|Position|", GetRoleText(role)}}));
}

Task<void> GuildMemberController::Kick(int memberId, std::string memberName) {
    const auto showing = GetShowing();
    // Only the answer 1 goes ahead; any other ends here without a request.
    if (co_await AskConfirmation(Name("guild_kick", memberName, "#D297ED")) != 1) co_return;
    if (!co_await KickGuildMember(memberId)) co_return;
    Refresh(showing);
    ShowNotification(Name("guild_kickmessage", memberName));
}

Task<void> GuildMemberController::OnQuitPressed() {
    NormalizeOptionBox();
    const int answer = co_await AskConfirmation(GetLocalizedValue("guild_quit"), GetLocalizedValue("guild_quittitle"),
                                                GetLocalizedValue("guild_quitwarning"));
    // LeaveGuild is asked only after a yes, and the guild menu closes only if leaving succeeded.
    if (answer == 1 && co_await LeaveGuild()) MenuManager::Close("guild");
}

void GuildMemberController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("scrollRect", scrollRect)("memberCount", memberCount)("quitButton", quitButton)("infoTierButton", infoTierButton);
    f("loadingIcon", loadingIcon).Template("memberItemPrefab", memberItemPrefab);
}

}  // namespace Menu::Guilds
