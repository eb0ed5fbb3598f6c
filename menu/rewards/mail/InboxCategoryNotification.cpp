/*
 * Keeps the number on a mail tab up to date: each MailUpdated event makes it read the counts of
 * its mail type again.
 */
#include "menu/rewards/mail/InboxCategoryNotification.h"

#include "services/schemas/InboxServiceModel.pb.h"

namespace Menu::Rewards {

using namespace Client::SessionData;

ENGINE_COMPONENT(InboxCategoryNotification);

void InboxCategoryNotification::Fields(Engine::FieldList& f) {
    RedDotNotification::Fields(f);
    f.Optional("mailType", mailType);
}

void InboxCategoryNotification::OnStart() {
    MailUpdated.Add(this, &InboxCategoryNotification::UpdateNotificationStatus);
    // The event tells of later changes, so the first count is read here.
    UpdateNotificationStatus();
}

void InboxCategoryNotification::UpdateNotificationStatus() {
    const MailCount count = GetMailCount(mailType);
    // A letter can be both unread and unclaimed, and a sum would count it twice. With 3 unread and
    // 5 unclaimed the number is 5.
    SetCount(std::max(count.unread, count.unclaimed));
}

/// Letters come at any time.
Engine::Task<> InboxCategoryNotification::RefreshDataAuto() {
    co_await GetMailHeaders();
    co_await RedDotNotification::RefreshDataAuto();
}

}  // namespace Menu::Rewards
