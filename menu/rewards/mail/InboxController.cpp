// `InboxController`: the player's letters, with a list for each kind, and the open letter beside it.
//
//     MenuManager::Show("inbox/system");                    // "inbox" opens the letters from friends
#include "client/analytics/DataCollection.h"
#include "client/session/Ask.h"
#include "client/session/Mail.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedLoader.h"
#include "menu/rewards/mail/InboxCategoryNotification.h"
#include "menu/rewards/mail/InboxListItem.h"
#include "menu/rewards/mail/MailPane.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager, Foundation::PageResult;
using LocalizedData::GetLocalizedValue;
using SessionData::MailType, SessionData::MailCount;

// Runs the inbox screen. OnShow takes the kind of letter from the path, and Reload closes the open
// letter and has the loader fetch pages through LoadPage, which places a row for each header. A
// tap on a row leads to ShowMailDetail, which fills the pane and offers either claiming or
// deleting. LoadPage and ShowMailDetail may be overtaken while they wait, so after waiting they
// compare currentMailType or currentMailId with the value they began with.
class InboxController : public Foundation::MenuController, public IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(FieldList& f) override;

protected:
    bool ReportPathOnShow() const override { return false; }
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // Reads the list again but leaves the open letter alone, unlike Reload.
    void OnUnhidden(const std::string& path) override { Read(); }

private:
    using MailType = Client::SessionData::MailType;
    using Attachments = Client::SessionData::FoundList<trivanta::services::inbox::model::MailAttachment>;

    void OnTabSelected(const std::string& tab);
    void Choose(MailType type);
    void Read() {
        reading.Begin(GetShowing(), [this] { return loader.ReadAgain(); });
    }
    /// From the first page on, without an open letter.
    void Reload();
    Task<Foundation::PageResult> LoadPage(Foundation::PageRequest page);
    void UpdateAllButtonState();
    void UpdateDescription();

    Task<void> ShowMailDetail(int mailId);
    void CloseMail();

    Task<void> Claim();
    Task<void> ClaimAll();
    Task<void> ReadAll();
    Task<void> Delete();
    Task<void> DeleteAll();
    /// Belongs to no screen: a match may come between the rewards, and the screen ends with its scene.
    static Task<void> ProcessClaim(Attachments attachments);

    Ref<Foundation::TabGroup> tabGroup;
    Ref<Foundation::Button> deleteAllButton, readAllButton, claimAllButton, claimButton, deleteButton;
    Ref<Foundation::ExtendedScrollRect> scrollRect;
    Ref<InboxListItem> inboxItemPrefab;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<Text> descriptionText;
    Ref<MailPane> mailBody;

    // The key is the mail id, so reading a page again finds the rows that are there and updates
    // them in place.
    Foundation::KeyedRows<int, InboxListItem> items;
    Foundation::PagedLoader loader;
    Foundation::ActionSlot actions;
    Reading reading;
    MailType currentMailType{};
    /// The text for an empty list; empty until the list is loaded.
    const char* emptyWords = "";
    int currentMailId = 0;  // the one that is read; 0 for none
};

FOUNDATION_MENU("inbox", InboxController);
ENGINE_SHEET(
    InboxController,
    "tabGroup _ readAllButton'@inbox_readall' claimAllButton'@inbox_claimall' deleteAllButton'@inbox_deleteall' /"
    "scrollRect:5 [(mailBody:1 / _ deleteButton'@inbox_delete' claimButton'@mission_claim'!)+"
    "(_ / _ descriptionText _ / _)]:4");

namespace {

// Also marks the end of the list: a page with fewer letters than this is the last.
constexpr int PageSize = 10;
// The order matters: the first entry is the one that a bare "inbox" path opens, and
// CompletePlainly matches the entries to the tab buttons by position.
constexpr struct {
    const char* tab;
    MailType type;
} Tabs[] = {{"friend", MailType::Friend}, {"system", MailType::System}, {"update", MailType::Update}};

/// The letter's header with its latest state.
Task<SessionData::Found<MailHeader>> FindHeader(int mailId) {
    using namespace SessionData;
    return First(PartOf(SessionData::GetMailHeaders(), &InboxModel::Mailbox::headers),
                 With(&MailHeader::mail_id, mailId));
}

}  // namespace

void InboxController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("tabGroup", tabGroup)("deleteAllButton", deleteAllButton)("readAllButton", readAllButton);
    f("claimAllButton", claimAllButton)("claimButton", claimButton)("deleteButton", deleteButton);
    f("scrollRect", scrollRect)("descriptionText", descriptionText)("mailBody", mailBody);
    f("loadingIndicator", loadingIndicator).Template("inboxItemPrefab", inboxItemPrefab);
}

void InboxController::CompletePlainly() {
    std::vector<std::string> tabs;
    for (const auto& [tab, type] : Tabs) tabs.emplace_back(tab);
    tabGroup->AddPlainTabs(tabs, "inbox_");
    std::size_t place = 0;
    for (auto* button : tabGroup->FindAllBelow<Foundation::TabButton>(true)) {
        // The first button gets the first entry's type, and so on. The buttons must therefore come
        // in the order of Tabs, and there must not be more of them than entries.
        button->GetObject().Add<InboxCategoryNotification>().SetMailType(Tabs[place++].type);
    }
}

void InboxController::OnAwake() {
    tabGroup->TabSelected.Add(this, &InboxController::OnTabSelected);
    actions.Add(*this, deleteAllButton, &InboxController::DeleteAll)
        .Add(*this, readAllButton, &InboxController::ReadAll);
    actions.Add(*this, claimAllButton, &InboxController::ClaimAll).Add(*this, claimButton, &InboxController::Claim);
    actions.Add(*this, deleteButton, &InboxController::Delete);
    items.SetUp(inboxItemPrefab, &scrollRect->GetContent()->GetObject());
    loader.SetUp([this](Foundation::PageRequest page) { return LoadPage(page); }, scrollRect);
    scrollRect->Reload.Add(this, &InboxController::Reload);
    scrollRect->LoadMore.Add(this, [this] { loader.LoadMore(); });
}

// ---- Lists ----

/// Each kind has a path of its own.
void InboxController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    // Leads back here with the path of the first tab, as OnTabSelected shows the menu anew.
    if (path == GetPath()) return OnTabSelected(Tabs[0].tab);
    // Skips the menu's own path and the slash after it. From "inbox/system/12" this leaves
    // "system/12", and the comparison below uses the part before the next slash, "system". A key
    // that matches no tab changes nothing.
    const std::string key = path.substr(GetPath().size() + 1);
    for (const auto& [tab, type] : Tabs) {
        if (key.substr(0, key.find('/')) != tab) continue;
        MenuManager::PushMenu(GetPath() + "/" + tab, true);
        // Has to come before Reload, because LoadPage asks for the letters of currentMailType.
        Choose(type);
        tabGroup->SetSelected(tab);
        Reload();
    }
}

/// Removes the letters of the other kind: the buttons for all letters act on those in the list.
void InboxController::Choose(MailType type) {
    // Choosing the same kind keeps its rows, so the list doesn't go blank while Reload fetches it
    // again.
    if (type == currentMailType) return;
    currentMailType = type;
    items.Clear();
    emptyWords = "";
    // They stay hidden until UpdateAllButtonState has the counts of the new kind.
    for (const auto& button : {deleteAllButton, readAllButton, claimAllButton}) button->Hide();
}

void InboxController::OnTabSelected(const std::string& tab) {
    // A tab is switched by showing its path, so OnShow does the work whether the player tapped the
    // tab or a path was opened from elsewhere.
    MenuManager::Close(GetPath());
    MenuManager::Show(GetPath() + "/" + tab);
}

void InboxController::Reload() {
    CloseMail();
    loader.Reset();
    Read();
}

Task<PageResult> InboxController::LoadPage(Foundation::PageRequest page) {
    // The player may change tabs during the waits below; this remembers what the page was asked
    // for.
    const MailType type = currentMailType;
    const auto busy = loadingIndicator->Begin(!page.isAgain);
    // An empty page alone wouldn't tell an empty mailbox from a failed request, so the whole
    // answer is checked as well.
    const bool isThere = bool(co_await SessionData::GetMailHeaders());
    const auto headers = co_await SessionData::GetMailHeaders(type, page.number, PageSize);
    // The list now belongs to another kind, or the loader no longer wants this page. Placing its
    // rows would mix old letters into the new list.
    if (type != currentMailType || !page.IsWanted()) co_return PageResult::Last;
    if (!isThere) co_return PageResult::Failed;
    UpdateAllButtonState();
    // Pages count from 1, so page 3 starts at place 20.
    int place = (page.number - 1) * PageSize;
    for (const MailHeader& header : headers) {
        const int id = header.mail_id();
        const bool isNew = !items.Find(id);
        const Ref<InboxListItem> row = items.Place(id, place++);
        // Done for new rows alone. A row that is found again still has its handler, and a second
        // one would open the letter twice on a tap.
        if (isNew) row->Tapped.Add(this, [this, id] { Forget(ShowMailDetail(id)); });
        row->SetData(header);
    }
    // A full page of 10 counts as having more after it, even if the next one turns out empty.
    const bool isLast = std::cmp_less(headers.size(), PageSize);
    // By now place is one past the last row that was set. If page 2 brought 4 letters it is 14,
    // and rows from there on are left over from a longer list.
    if (isLast || page.IsEnd()) items.Trim(static_cast<std::size_t>(place));
    emptyWords = currentMailType == MailType::Friend ? "inboxmail_nofriendmail" : "inboxmail_mailavailable";
    UpdateDescription();
    co_return isLast ? PageResult::Last : PageResult::More;
}

void InboxController::UpdateAllButtonState() {
    const MailCount count = SessionData::GetMailCount(currentMailType);
    deleteAllButton->GetObject().SetActive(count.total != 0);
    claimAllButton->GetObject().SetActive(count.unclaimed > 0);
    // Unclaimed gifts come first: with 4 unread letters and 1 unclaimed, the button to claim all
    // is shown and the one to read all is not.
    readAllButton->GetObject().SetActive(count.unread > 0 && count.unclaimed == 0);
}

// ---- The open letter ----

void InboxController::CloseMail() {
    // Set first, since UpdateDescription shows its text at 0 alone. It also makes a ShowMailDetail
    // that is still waiting give up.
    currentMailId = 0;
    mailBody->Hide();
    claimButton->Hide();
    deleteButton->Hide();
    for (const int id : items.GetKeys()) items.Find(id)->SetActive(false);
    UpdateDescription();
}

void InboxController::UpdateDescription() {
    // With no rows the text is about the empty list, or blank while that isn't known yet. With
    // rows it is the text for when no letter is open.
    const std::string words = items.Count() == 0 ? emptyWords : "inboxmail_mailempty";
    descriptionText->SetText(words.empty() ? "" : GetLocalizedValue(words));
    descriptionText->GetObject().SetActive(currentMailId == 0);
}

Task<void> InboxController::ShowMailDetail(int mailId) {
    // Set before the first wait, so that of several quick taps the last one wins.
    currentMailId = mailId;
    for (const int id : items.GetKeys()) items.Find(id)->SetActive(id == mailId);
    const auto busy = loadingIndicator->Begin();
    const auto detail = co_await SessionData::GetMailDetail(mailId);
    auto header = co_await FindHeader(mailId);
    // The row may have been removed during the waits, so it is looked up now and not held from the
    // start.
    if (const auto row = items.Find(mailId)) {
        if (header) {
            row->SetData(*header);  // to show that it has been read
        } else {
            header = row->GetHeader();  // the list's header is the latest that is known
        }
    }
    // Comes before the check below, because opening a letter can change the counts even if the
    // player has moved on since.
    UpdateAllButtonState();
    if (currentMailId != mailId) co_return;  // the player has opened another letter, or closed this one
    // Without a body or a header there is nothing to show, so the screen returns to having no open
    // letter.
    if (!detail || !header) co_return CloseMail();
    const MailText text = co_await WriteMail(*header, detail->body());
    // Checked a second time, as WriteMail is a wait of its own.
    if (currentMailId != mailId) co_return;
    // A claim value of 0 stands for not yet claimed. A letter that still holds attachments offers
    // claiming and hides the delete button; once they are claimed, or if it never had any, it is
    // the other way round.
    const bool isFull = header->claim() == 0 && detail->attachment_size() > 0;
    mailBody->Show(*header, text, isFull ? ToItems(detail->attachment()) : std::vector<QuantitativeItem>());
    claimButton->GetObject().SetActive(isFull);
    deleteButton->GetObject().SetActive(!isFull);
    UpdateDescription();
}

// ---- What can be done ----

Task<void> InboxController::ProcessClaim(Attachments attachments) {
    const auto rewards = MergeItems(ToItems(*attachments));
    co_await ShowRewards(rewards, DataCollection::ClaimMail);
    // The joint list comes first, then these two kinds of reward get a showing of their own. Each
    // is awaited, so they follow one another and don't overlap.
    for (const QuantitativeItem& reward : rewards) {
        if (reward.itemType == ItemType::Ksatriya) {
            co_await ShowNewKsatriya(Game::KsatriyaId(reward.itemId), DataCollection::ClaimMail);
        } else if (reward.itemType == ItemType::Skin) {
            co_await ShowNewSkin(Game::KsatriyaSkinId(reward.itemId), DataCollection::ClaimMail);
        }
    }
}

Task<void> InboxController::Claim() {
    const int mailId = currentMailId;
    if (const auto attachments = co_await loadingIndicator->During(SessionData::ClaimMail(mailId))) {
        co_await ProcessClaim(attachments);
    } else {
        co_await reading.Ended();
    }
    // Shows the letter anew, so that after a claim the delete button takes the place of the claim
    // button. If the player has opened another letter meanwhile, that one is left alone.
    if (currentMailId == mailId) co_await ShowMailDetail(mailId);
}

Task<void> InboxController::ClaimAll() {
    const auto attachments = co_await loadingIndicator->During(SessionData::ClaimAllMail(currentMailType));
    if (attachments) co_await ProcessClaim(attachments);
    // Runs whether or not the claim brought anything, so the list matches the present state.
    Reload();
}

Task<void> InboxController::ReadAll() {
    co_await loadingIndicator->During(SessionData::ReadAllMail(currentMailType));
    Reload();
}

Task<void> InboxController::Delete() {
    co_await loadingIndicator->During(SessionData::DeleteMail(currentMailId));
    // Also closes the pane, which still shows the letter that was to be deleted.
    Reload();
}

Task<void> InboxController::DeleteAll() {
    // Kept because the tab may change while the question is open; the answer has to apply to the
    // kind that was asked about.
    const MailType type = currentMailType;
    const int gifts = SessionData::GetMailCount(type).unclaimed;
    // With 3 unclaimed letters "|count|" becomes 3. With none the warning stays empty.
    const std::string warning =
        gifts > 0 ? Fill(GetLocalizedValue("inboxmail_deleteallgifts"), {{"|count|", gifts}}) : "";
    // Going on takes the answer 1; any other leaves the letters as they are.
    if (co_await AskConfirmation(GetLocalizedValue("inboxmail_deleteallconfirmation"), "", warning) != 1) co_return;
    co_await loadingIndicator->During(SessionData::DeleteAllMail(type));
    Reload();
}

}  // namespace Menu::Rewards
