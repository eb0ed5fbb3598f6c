// `MailPane`: shows an open letter, and what is in it.
#pragma once

#include "client/tables/ItemData.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollRect.h"
#include "menu/rewards/mail/MailText.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu::Rewards {

// The pane writes only what it is handed: `Show` takes a finished `MailText`, so a caller has to
// await the text before opening the letter.
class MailPane : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(const MailHeader& header, const MailText& text, const std::vector<Client::QuantitativeItem>& things);
    // Switches the object off and does nothing else. The texts, the scroll view and the boxes in
    // `attachments` are not emptied here.
    void Hide() { GetObject().SetActive(false); }

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> mailTitleText, mailDateText, mailSenderText, mailBodyText;
    Engine::Ref<Engine::ScrollRect> mailScrollRect;
    Engine::Ref<Engine::Image> attachmentLine;
    Engine::Ref<Engine::SceneObject> attachmentParent;
    Engine::Ref<GenericItemBox> attachmentPrefab;
    std::vector<Engine::Ref<GenericItemBox>> attachments;
};

}  // namespace Menu::Rewards
