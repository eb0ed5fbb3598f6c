#include "menu/rewards/mail/InboxListItem.h"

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

Task<void> InboxListItem::SetData(MailHeader header) {
    const auto fill = fills.Next();
    mailSenderText->SetText("From: " + Text::Plain(header.sender()));
    mailReceivedDate->SetText(DateTime(header.date()).ToLocal().ToText());
    mailIconImage->SetSprite(header.read() ? readMailIcon : unreadMailIcon);
    mailIconImage->SetColor(header.read() ? Palette::Dim : Palette::Text);
    unclaimedIconImage->GetObject().SetActive(header.claim() == 0);
    const std::string subject = co_await WriteSubject(header);
    if (fill.IsLatest()) mailNameText->SetText(subject);
}

}  // namespace Menu::Rewards
