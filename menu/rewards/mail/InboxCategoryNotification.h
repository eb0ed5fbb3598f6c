// `InboxCategoryNotification`: how many letters of one kind want to be read, or have something in them.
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
