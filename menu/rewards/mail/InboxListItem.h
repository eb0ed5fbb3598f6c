// `InboxListItem`: a letter in the list.
#pragma once

#include "client/session/Found.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Patience.h"
#include "foundation/Tappable.h"
#include "menu/rewards/mail/MailText.h"

namespace Menu::Rewards {

class InboxListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    /// Shows a letter's header. The subject may come later.
    void SetData(const MailHeader& newHeader);
    /// The header as the list shows it.
    Client::SessionData::Found<MailHeader> GetHeader() const { return header; }
    /// Marks the letter that is open.
    void SetActive(bool on) { selectedBorder->SetActive(on); }

    void OnCreated() override { SetActive(false); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// False when the subject can't be had yet.
    Engine::Task<bool> ShowSubject(Foundation::Patience::Request request);

    Engine::Ref<Engine::Text> mailNameText, mailSenderText, mailReceivedDate;
    Engine::Ref<Engine::Image> mailIconImage, unclaimedIconImage;
    Engine::Ref<Engine::SceneObject> selectedBorder;
    Engine::SpriteRef unreadMailIcon, readMailIcon;
    Foundation::Patience subject;
    Client::SessionData::Found<MailHeader> header;
};

}  // namespace Menu::Rewards
