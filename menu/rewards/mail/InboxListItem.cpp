/*
 * Shows one letter's header as a row of the list. SetData fills in what the header itself
 * contains, then starts ShowSubject for the subject, which has to be waited for. A row can be
 * given new data during that wait, so a late answer is checked before it is shown.
 */
#include "menu/rewards/mail/InboxListItem.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Engine;

ENGINE_COMPONENT(InboxListItem);
ENGINE_SHEET(InboxListItem,
             "mailIconImage:64 (mailNameText / mailSenderText):3 mailReceivedDate:2 unclaimedIconImage:52");

void InboxListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("mailIconImage", mailIconImage)("mailNameText", mailNameText)("mailSenderText", mailSenderText);
    f("mailReceivedDate", mailReceivedDate)("unclaimedIconImage", unclaimedIconImage)("selectedBorder", selectedBorder);
    f.Optional("unreadMailIcon", unreadMailIcon).Optional("readMailIcon", readMailIcon);
}

void InboxListItem::CompletePlainly() {
    unclaimedIconImage->SetSprite(FindIcon("gift"));
    unclaimedIconImage->SetColor(Palette::Accent);
}

void InboxListItem::SetData(const MailHeader& newHeader) {
    // Stored before the subject is begun, since ShowSubject reads this copy. GetHeader also hands
    // it out as the last known state of the letter.
    header = newHeader;
    mailSenderText->SetText(Client::Say("From: {0}", Text::Plain(newHeader.sender())));
    mailReceivedDate->SetText(DateTime(newHeader.date()).ToLocal().ToText());
    mailIconImage->SetSprite(newHeader.read() ? readMailIcon : unreadMailIcon);
    mailIconImage->SetColor(newHeader.read() ? Palette::Dim : Palette::Text);
    // A claim value of 0 means that there is still something to claim.
    unclaimedIconImage->GetObject().SetActive(newHeader.claim() == 0);
    subject.Begin([this](auto request) { return ShowSubject(request); });
}

Task<bool> InboxListItem::ShowSubject(Foundation::Patience::Request request) {
    const auto text = co_await WriteSubject(*header);
    // SetData has begun a newer request, and the text at hand may belong to the header before it.
    if (!request.IsLatest()) co_return false;
    mailNameText->SetText(text ? *text : Client::LocalizedData::GetLocalizedValue("inbox_invalidmail"));
    co_return text.has_value();
}

}  // namespace Menu::Rewards
