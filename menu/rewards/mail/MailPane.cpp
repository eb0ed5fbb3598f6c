/*
 * Shows the open letter: its title, sender, date and body, and the things attached to it. The pane
 * and its attachment boxes are used again from letter to letter, so Show sets or hides each part
 * anew and makes itself visible at the end.
 */
#include "menu/rewards/mail/MailPane.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/ScrolledColumn.h"
#include "menu/widgets/items/GenericItemDetail.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;

ENGINE_COMPONENT(MailPane);
ENGINE_SHEET(MailPane, "mailTitleText / mailSenderText mailDateText / mailScrollRect:1 / attachmentLine");

void MailPane::Fields(FieldList& f) {
    f("mailTitleText", mailTitleText)("mailDateText", mailDateText)("mailSenderText", mailSenderText);
    f("mailBodyText", mailBodyText)("mailScrollRect", mailScrollRect)("attachmentLine", attachmentLine);
    f("attachmentParent", attachmentParent).Template("attachmentPrefab", attachmentPrefab);
}

void MailPane::CompletePlainly() {
    // However many things there are, the player can reach them all.
    PutIntoColumn(*mailScrollRect, {&mailBodyText->GetObject(), attachmentParent.Get()});
    auto& things = attachmentParent->Add<GridLayout>();
    things.SetCellSize({164, 188});
    things.SetSpacing({8, 8});
    // Done on the prefab, so the boxes that Show makes from it come with the detail already added.
    GenericItemDetail::AddTo(*attachmentPrefab);
}

void MailPane::Show(const MailHeader& header, const MailText& text,
                    const std::vector<Client::QuantitativeItem>& things) {
    mailTitleText->SetText(text.subject);
    mailSenderText->SetText(Client::LocalizedData::GetLocalizedValue("inboxmail_from") + " " +
                            Text::Plain(header.sender()));
    mailDateText->SetText(DateTime(header.date()).ToLocal().ToText());
    mailBodyText->SetText(text.body);
    // Otherwise a new letter would open at the place to which the last one was scrolled.
    mailScrollRect->SetVerticalPosition(1);

    // Boxes are added when needed and then kept. After a letter with 5 things, one with 2 makes
    // none, and the loop below hides the other 3.
    while (attachments.size() < things.size()) {
        attachments.push_back(Instantiate(attachmentPrefab, attachmentParent.Get()));
    }
    for (std::size_t i = 0; i < attachments.size(); ++i) {
        attachments[i]->GetObject().SetActive(i < things.size());
        if (i < things.size()) attachments[i]->SetData(things[i]);
    }
    // InboxController passes no things for a letter that has been claimed, so the line and the
    // grid vanish there just as for a letter without attachments.
    attachmentLine->GetObject().SetActive(!things.empty());
    attachmentParent->SetActive(!things.empty());
    GetObject().SetActive(true);
}

}  // namespace Menu::Rewards
