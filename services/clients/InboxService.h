// The player's mail. Types of mail are those of `MailType`.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/InboxServiceModel.fwd.h"

namespace Services {

namespace InboxModel = trivanta::services::inbox::model;

class InboxService : public ServiceOf<InboxService> {
public:
    InboxService() : ServiceOf(ServiceConnections::Current().InboxServiceUrl, "{0}, InboxService.{1} : {2}") {}

    /// The mails that came after the newest one that the caller has; the newest first.
    auto GetNewMail(int lastMailId) {
        Label label("GetAllMailbox");
        label.isRead = true;
        return Post<InboxModel::Mailbox>("api/inbox/Newest/Fetch", {{"last_mail_id", lastMailId}}, label);
    }
    auto GetAllMailbox() { return Get<InboxModel::Mailbox>("api/inbox?"); }
    auto GetMailSubject(int mailId) { return Get<InboxModel::Mailbox>({"api/inbox/Subject/{}", mailId}); }
    auto GetMailDetail(int mailId) { return Get<InboxModel::MailDetail>({"api/inbox/{}", mailId}); }
    auto ReadAll(int mailType) { return Post<InboxModel::UpdateInbox>("api/inbox", {{"type", mailType}}); }
    auto Delete(int mailId) { return Service::Delete<InboxModel::UpdateInbox>({"api/inbox/{}", mailId}); }
    auto DeleteAll(int mailType) { return Service::Delete<InboxModel::UpdateInbox>("api/inbox", {{"type", mailType}}); }
    /// Takes what is attached.
    auto ClaimMail(int mailId) { return Post<InboxModel::ClaimMailResult>({"api/inbox/Claim/{}", mailId}); }
    auto ClaimAll(int mailType) { return Post<InboxModel::ClaimMailResult>("api/inbox/Claim", {{"type", mailType}}); }
};

}  // namespace Services
