// An example of a whole screen in one file: three widgets, a list and a popup. Start from it when you write a new
// screen. It is opened by `./run samplemail`; a test taps through it in SampleMailTest.cpp.
//
// Real menus are split up: each class has a file of its own, requests to the back end are in client/session, words and
// pictures in content/menu, and the back end's data in peers/world.
#include "client/session/SessionData.h"
#include "client/texts/LocalizedData.h"
#include "content/Packer.h"
#include "engine/core/Format.h"
#include "engine/render/Sample.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"
#include "menu/widgets/Reading.h"
#include "peers/stage/Stage.h"
#include "services/clients/InboxService.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace Content::Mail {

using namespace Foundation;
using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::FieldList;
using Engine::Ref;
using Engine::Text;
using Menu::Reading;

// ---- What the back end knows ----

Cell<Found<InboxModel::Mailbox>> mailbox(60);

// Shows a mailbox as a list with the chosen letter beside it. GetMailbox reads the letters through
// the cell, and Load places them as MailRows by mail id. A tap copies the row's header into
// chosen, which fills the texts and is what Delete acts on. Delete waits for the popup's answer,
// then for the back end, and then has the list read again; Load in turn drops the choice if its
// letter has gone. ShowSampleMail plays this through with three letters.
Task<Found<InboxModel::Mailbox>> GetMailbox() { return mailbox.Get(UserId(), &InboxService::GetAllMailbox); }
Task<bool> DeleteMail(int id) { return Done(Ask(InboxService::Instance().Delete(id), {.codes = {1}}, mailbox)); }

// ---- A popup, and the one function that knows how it is opened ----

class DeleteMailPopup : public Popup<bool> {
public:
    DeleteMailPopup() : Popup(false) {}
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("titleText", titleText)("cancelButton", cancelButton)("deleteButton", deleteButton);
    }

protected:
    void OnShow(const ScreenData& data) override {
        // The subject arrives as the first piece of screen data, put there by AskToDelete. It
        // passes through Text::Plain, while the pattern around it doesn't: “Welcome” gives “Delete
        // “Welcome”?”.
        titleText->SetText(Engine::Format(GetLocalizedValue("samplemail_ask"), Text::Plain(data.Get<std::string>(0))));
        cancelButton->ButtonUp.Add(this, [this] { Finish(false); });
        deleteButton->ButtonUp.Add(this, [this] { Finish(true); });
    }

private:
    Ref<Text> titleText;
    Ref<Button> cancelButton, deleteButton;
};
FOUNDATION_POPUP("sampledeletemail", DeleteMailPopup);
FOUNDATION_EXAMPLE(DeleteMailPopup, "Welcome");
ENGINE_SHEET(DeleteMailPopup, "#titleText / cancelButton deleteButton'@samplemail_delete'");

// The popup reads the list by position and type, so the subject must stay first and a std::string.
// True comes from the delete button, false from cancel.
Task<bool> AskToDelete(const std::string& subject) {
    return MenuManager::ShowPopup<bool>("sampledeletemail", {subject});
}

// ---- A row of the list ----

class MailRow : public Tappable {
public:
    void Fields(FieldList& f) override {
        Tappable::Fields(f);
        f("mailIcon", mailIcon)("subjectText", subjectText)("senderText", senderText);
    }
    // Keeps a copy of the whole header, as the tap handler needs the id later and the mailbox may
    // be gone by then.
    void SetData(const InboxModel::MailHeader& data) {
        mail = data;
        subjectText->SetText(Text::Plain(data.subject()));
        senderText->SetText(Text::Plain(data.sender()));
    }
    InboxModel::MailHeader mail;

private:
    Ref<Engine::Image> mailIcon;
    Ref<Text> subjectText, senderText;
};
ENGINE_COMPONENT(MailRow);
ENGINE_SHEET(MailRow, "mailIcon (subjectText / senderText)");

// ---- The screen ----

class MailScreen : public MenuController {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("subjectText", subjectText)("senderText", senderText)("deleteButton", deleteButton);
        f("mailList", mailList)("loading", loading).Template("mailRow", mailRow);
    }

protected:
    void OnAwake() override {
        // The handler reads row.mail when the tap comes, not when the row is made, so a row given
        // other data by SetData hands on the new letter.
        rows.SetUp(mailRow, &mailList->GetContent()->GetObject(),
                   [this](MailRow& row) { row.Tapped.Add(this, [this, &row] { Choose(row.mail); }); });
        mailList->Reload.Add(this, [this] {
            // Has to come before reading again, or the cell could answer with what it still holds.
            mailbox.Invalidate();
            Forget(reading.Again());
        });
        ActionSlot::Bind(*this, deleteButton, &MailScreen::Delete);
    }
    void OnShow(const std::string&, const ScreenData&) override {
        // An empty header has mail id 0, so the screen opens with the prompt and without a delete
        // button.
        Choose({});
        Read();
    }
    // Unlike OnShow this keeps the chosen letter, for instance after a return from another screen.
    void OnUnhidden(const std::string&) override { Read(); }

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return Load(); });
    }
    // Id 0 means that no letter is chosen: the prompt takes the subject's place, the sender is
    // empty and the button is hidden. Letters must therefore have other ids.
    void Choose(const InboxModel::MailHeader& mail) {
        chosen = mail;
        subjectText->SetText(chosen.mail_id() ? Text::Plain(chosen.subject()) : GetLocalizedValue("samplemail_choose"));
        senderText->SetText(Text::Plain(chosen.sender()));
        deleteButton->GetObject().SetActive(chosen.mail_id() != 0);
    }
    Task<> Load() {
        // Taken before the wait, so that it stands for the showing that asked and not for a later
        // one.
        const auto showing = GetShowing();
        // A refresh that nobody asked for stays quiet while there are rows to look at.
        const auto busy = loading->Begin(reading.IsAsked() || rows.Count() == 0);
        const auto found = co_await GetMailbox();
        if (showing.IsCanceled()) co_return;  // the player has left the screen
        mailList->SetFailed(!found);
        if (!found) co_return;  // it is read again in some seconds
        reading.End();
        int count = 0;
        // Positions count up from 0 in the mailbox's order, and the id decides which row a letter
        // gets.
        for (const InboxModel::MailHeader& mail : found->headers()) rows.Place(mail.mail_id(), count++)->SetData(mail);
        rows.Trim(count);
        // Comes after Trim, so that a deleted letter's row is no longer found and the texts beside
        // the list are cleared.
        if (!rows.Find(chosen.mail_id())) Choose({});
    }
    Task<> Delete() {
        // Answering no is the one way out that leaves the list unread.
        if (!co_await AskToDelete(chosen.subject())) co_return;
        if (!co_await DeleteMail(chosen.mail_id())) co_return co_await reading.Ended();  // perhaps it is gone
        co_await reading.Again();
    }

    Ref<Text> subjectText, senderText;
    Ref<Button> deleteButton;
    Ref<ExtendedScrollRect> mailList;
    Ref<Busy> loading;
    Ref<MailRow> mailRow;
    KeyedRows<int, MailRow> rows;
    Reading reading;
    // A copy of its own, so it outlasts both the row it came from and the mailbox.
    InboxModel::MailHeader chosen;
};
FOUNDATION_MENU("samplemail", MailScreen);
ENGINE_SHEET(MailScreen, "mailList:1 [#subjectText / senderText / _ / deleteButton'@samplemail_delete']:560");

void PackWords(Packer& out) {
    out.AddWords({
        {"header_samplemail", "Mail", "Surat"},  // the screen's title
        {"samplemail_choose", "Choose a letter", "Pilih surat"},
        {"samplemail_delete", "Delete", "Hapus"},
        {"samplemail_ask", "Delete “{0}”?", "Hapus “{0}”?"},
    });
}
CONTENT(PackWords);

// ---- Its picture ----

void ShowSampleMail() {
    Peers::Stage& stage = Peers::Stage::Get();
    InboxModel::Mailbox letters;
    for (const char* subject : {"Welcome", "Your reward", "A new season begins"}) {
        auto& mail = *letters.add_headers();
        // The size already counts the new letter, so the ids are 1, 2 and 3 and avoid 0.
        mail.set_mail_id(letters.headers_size());
        mail.set_subject(subject);
        mail.set_sender("The game's makers");
    }
    // Set before the screen opens, as OnShow starts reading at once.
    stage.backEnd.Answer("GET api/inbox", letters);
    stage.Open("samplemail");
    // A letter has to be chosen first, because the delete button is hidden until then.
    stage.TapText("Your reward");
    stage.TakePicture("sample mail");
    stage.Tap("deleteButton");
    stage.TakePicture("sample mail, a question");
}
ENGINE_PICTURES(11, ShowSampleMail);

}  // namespace Content::Mail
