// `InboxListItem`: a letter in the list.
#pragma once

#include "client/session/Found.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/rewards/mail/MailText.h"

namespace Menu::Rewards {

class InboxListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    /// Shows a letter's header. The subject may come later.
    Engine::Task<void> SetData(MailHeader newHeader);
    /// The header as the list shows it.
    Client::SessionData::Found<MailHeader> GetHeader() const { return header; }
    /// Marks the letter that is open.
    void SetActive(bool on) { selectedBorder->SetActive(on); }

    void OnCreated() override { SetActive(false); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> mailNameText, mailSenderText, mailReceivedDate;
    Engine::Ref<Engine::Image> mailIconImage, unclaimedIconImage;
    Engine::Ref<Engine::SceneObject> selectedBorder;
    Engine::SpriteRef unreadMailIcon, readMailIcon;
    Engine::RequestNumber fills;
    Client::SessionData::Found<MailHeader> header;
};

}  // namespace Menu::Rewards
