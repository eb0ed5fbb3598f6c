// The vouchers that the player won in the event of the guests, with their codes, seven to a page.
#include "client/device/DeviceUtilities.h"
#include "client/session/EventBoards.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/PartnerServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Voucher = SessionData::PartnerModel::GrabVoucherHistoryItem;

// A row for one voucher. Rows are reused from page to page, so the copy handler is added once and
// reads `code` when clicked, which gives the voucher that the row shows at that time.
class EventCollaboration1VoucherHistoryListItem : public Component {
public:
    void SetData(const Voucher& data) {
        dateText->SetText(DateTime(data.expire_date()).ToLocal().ToText("dd/MM/yy, HH:mm"));
        prizeText->SetText(Fill(GetLocalizedValue("eventcollab1_voucher"),
                                {{"[VALUE]", Format("{0} {1}", data.currency(), data.amount())}}));
        code = data.secret_key();
        codeText->SetText(Text::Plain(code));
    }
    void OnCreated() override {
        copyButton->ButtonUp.Add(this, [this] {
            std::string copied = code;
            // Only ASCII letters and digits are copied: "AB12-CD 34" becomes "AB12CD34", while the
            // row still shows the code in full. Bytes from 0x80 are dropped before isalnum sees
            // them, since its answer for them depends on the locale.
            std::erase_if(copied, [](unsigned char c) { return c >= 0x80 || !std::isalnum(c); });
            ClipboardUtility::CopyToClipboard(copied);
            ShowNotification(GetLocalizedValue("eventcollab1_voucherhistory_copysuccess"));
        });
    }
    void Fields(FieldList& f) override {
        f("prizeText", prizeText)("dateText", dateText)("codeText", codeText)("copyButton", copyButton);
    }

private:
    Ref<Text> prizeText, dateText, codeText;
    Ref<Foundation::Button> copyButton;
    std::string code;
};
ENGINE_COMPONENT(EventCollaboration1VoucherHistoryListItem);
ENGINE_SHEET(EventCollaboration1VoucherHistoryListItem, "(prizeText / dateText):1 codeText:1 copyButton");

// Gets the history in one request and turns its pages in memory. OnShow goes back to page 0 and
// begins the reading, LoadData keeps the answer in currentData, and ShowPage draws from it. The
// page buttons call ShowPage without a new request. As ShowPage dereferences currentData, OnShow
// hides both buttons until a page has been drawn.
class EventCollaboration1VoucherHistoryController : public Foundation::MenuController, public IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("closeButton", closeButton)("prevButton", prevButton)("nextButton", nextButton);
        f("listItemParent", listItemParent)("emptyText", emptyText)("loadingIndicator", loadingIndicator);
        f.Template("listItemPrefab", listItemPrefab);
    }

protected:
    void OnAwake() override {
        listItems.SetUp(listItemPrefab, listItemParent);
        closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
        prevButton->ButtonUp.Add(this, [this] { ShowPage(currentPage - 1); });
        nextButton->ButtonUp.Add(this, [this] { ShowPage(currentPage + 1); });
    }
    void OnShow(const std::string&, const Foundation::ScreenData&) override {
        emptyText->GetObject().SetActive(false);
        prevButton->Hide();
        nextButton->Hide();
        currentPage = 0;
        reading.Begin(GetShowing(), [this] { return LoadData(); });
    }

private:
    Task<> LoadData() {
        // Taken before the wait, so that it belongs to the showing that started this load.
        const auto showing = GetShowing();
        const auto busy = loadingIndicator->Begin(reading.IsAsked() || !currentData);
        const auto found = co_await SessionData::GetEventCollab1VoucherHistory();
        // A failed or late answer leaves the old data in place and doesn't end the reading.
        if (!found || showing.IsCanceled()) co_return;
        currentData = found;
        // Reached only when the list is about to be drawn, so an answer that came too late doesn't
        // count its vouchers as seen.
        SessionData::SeeVouchers();
        // Draws the current page, not the first one, so a repeated reading leaves the player where
        // he was.
        ShowPage(currentPage);
        reading.End();
    }
    void ShowPage(int page) {
        constexpr int PageLength = 7;
        const auto& vouchers = currentData->voucher_history();
        currentPage = page;
        // With 10 vouchers, page 1 has first = 7 and count = 3. If a new reading brings fewer
        // vouchers and the page now lies past the end, the difference is negative and becomes 0,
        // so nothing outside the list is read.
        const int first = page * PageLength, count = std::clamp(vouchers.size() - first, 0, PageLength);
        // The place on the page is also the row's key, so turning the page fills the same rows
        // again. Trim then cuts the list down to `count` rows.
        for (int i = 0; i < count; ++i) listItems.Place(i, i)->SetData(vouchers[first + i]);
        listItems.Trim(std::size_t(count));
        emptyText->GetObject().SetActive(vouchers.empty());
        prevButton->GetObject().SetActive(page > 0);
        // With 14 vouchers, page 0 compares 14 > 7 and shows the button; page 1 compares 14 > 14
        // and hides it, so a full last page isn't followed by an empty one.
        nextButton->GetObject().SetActive(vouchers.size() > first + PageLength);
    }

    Ref<Foundation::Button> closeButton, prevButton, nextButton;
    Ref<SceneObject> listItemParent;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<Text> emptyText;
    Ref<EventCollaboration1VoucherHistoryListItem> listItemPrefab;
    Foundation::KeyedRows<int, EventCollaboration1VoucherHistoryListItem> listItems;
    SessionData::Found<SessionData::PartnerModel::GrabVoucherHistoryResult> currentData;
    Reading reading;
    int currentPage = 0;
};
FOUNDATION_MENU("eventcollaboration1voucherhistory", EventCollaboration1VoucherHistoryController);
ENGINE_SHEET(EventCollaboration1VoucherHistoryController,
             "1100x0 (_:88 _ #'@eventcollab1_vouchers' _ closeButton) / "
             "listItemParent+emptyText'@eventcollab1_novouchers'+_:262 / "
             "prevButton _ '@eventcollab1_voucherhistory_hint' _ nextButton");

}  // namespace Menu::Events
