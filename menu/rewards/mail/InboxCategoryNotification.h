// `InboxCategoryNotification`: counts the letters of one kind that are unread, or have something to claim.
#pragma once

#include "client/session/Mail.h"
#include "menu/widgets/RedDotNotification.h"

namespace Menu::Rewards {

class InboxCategoryNotification : public RedDotNotification {
public:
    void SetMailType(Client::SessionData::MailType type) { mailType = type; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnStart() override;
    Engine::Task<> RefreshDataAuto() override;

private:
    void UpdateNotificationStatus();

    Client::SessionData::MailType mailType{};
};

}  // namespace Menu::Rewards
