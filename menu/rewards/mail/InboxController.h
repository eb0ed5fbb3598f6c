// `InboxController`: the player's letters, a list for each kind, and beside it the one that is read.
//
//     MenuManager::Show("inbox/system");                    // "inbox" opens those of friends
#pragma once

#include "client/session/Mail.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/PagedLoader.h"
#include "menu/rewards/mail/InboxListItem.h"
#include "menu/rewards/mail/MailPane.h"

namespace Menu::Rewards {

// Joins the tabs for the kinds of letter, the scrolled list and the reading pane into one menu
// screen. Two values steer it: currentMailType says which kind the list holds, and currentMailId
// which letter is open. Tapping a row opens a letter, while switching tabs, deleting, and the
// actions on all letters end in a reload that closes it.
class InboxController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    bool ReportPathOnShow() const override { return false; }
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    using MailType = Client::SessionData::MailType;
    using Attachments = Client::SessionData::FoundList<trivanta::services::inbox::model::MailAttachment>;

    void OnTabSelected(const std::string& tab);
    // Closes the open letter before the list is read from its first page.
    void Reload();
    Engine::Task<Foundation::PageResult> LoadPage(int page);
    // Works from the counts of the current kind, so it is called again after steps that may change
    // them.
    void UpdateAllButtonState();
    void UpdateDescription();

    // Waits for the letter's content; if another is opened meanwhile, the earlier one isn't put
    // into the pane.
    Engine::Task<void> ShowMailDetail(int mailId);
    void CloseMail();

    Engine::Task<void> Claim();
    Engine::Task<void> ClaimAll();
    Engine::Task<void> ReadAll();
    Engine::Task<void> Delete();
    Engine::Task<void> DeleteAll();
    // Takes the attachments by value, so the task holds its own handle across its waits.
    Engine::Task<void> ProcessClaim(Attachments attachments);

    Engine::Ref<Foundation::TabGroup> tabGroup;
    Engine::Ref<Foundation::Button> deleteAllButton, readAllButton, claimAllButton, claimButton, deleteButton;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<InboxListItem> inboxItemPrefab;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Engine::Ref<Engine::Text> descriptionText;
    Engine::Ref<MailPane> mailBody;

    // Rows by mail id, which is also how the open letter's row is found for marking.
    Foundation::KeyedRows<int, InboxListItem> items;
    Foundation::PagedLoader loader;
    Foundation::ActionSlot actions;
    MailType currentMailType{};
    int currentMailId = 0;  // the one that is read; 0 for none
};

}  // namespace Menu::Rewards
