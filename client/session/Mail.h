// The player's mail. The client keeps what has come: a look asks for newer letters only, and a change is made here as
// at the back end.
//
//     SessionData::MailUpdated.Add(this, &InboxBadge::Count);
//     const auto letters = co_await SessionData::GetMailHeaders(MailType::Gifts, page, 10);
#pragma once

#include <map>
#include <string>
#include <vector>

#include "client/ids/Parameters.h"
#include "client/session/Found.h"
#include "engine/core/Event.h"
#include "services/clients/ids/MailType.h"
#include "services/schemas/InboxServiceModel.fwd.h"

namespace Client::SessionData {

using Services::MailType;
namespace InboxModel = trivanta::services::inbox::model;

// ---- How many there are ----

struct MailCount {
    int total = 0, unread = 0, unclaimed = 0;
    friend bool operator==(const MailCount&, const MailCount&) = default;
};
/// Raised when letters have come, and when they were counted anew.
inline Engine::Event<> MailUpdated;
inline int UnreadMailCount = 0, UnclaimedMailCount = 0;
inline std::map<MailType, MailCount> MailTypeCount;
/// The number of letters at the last look.
MailCount GetMailCount(MailType type);
void UpdateMailCounts();

// ---- Letters, the newest first ----

/// All letters that the client has.
Task<Found<InboxModel::Mailbox>> GetMailHeaders();
/// Pages count from 1. None when the back end can't be asked.
Task<std::vector<InboxModel::MailHeader>> GetMailHeaders(MailType mailType, int page, int count);
Task<Found<InboxModel::MailHeader>> GetMailHeader(MailType type, int page, int count, int id);
/// Opens a letter: it counts as read.
Task<Found<InboxModel::MailDetail>> GetMailDetail(int mailId);

// ---- Changes ----

Task<Found<InboxModel::UpdateInbox>> ReadAllMail(MailType mailType);
/// Claims what is attached to letters, and lists it.
Task<FoundList<InboxModel::MailAttachment>> ClaimMail(int mailId);
Task<FoundList<InboxModel::MailAttachment>> ClaimAllMail(MailType mailType);
Task<bool> DeleteMail(int mailId);
Task<bool> DeleteAllMail(MailType mailType);

// ---- What they say ----

/// The text of a template, from the content or the back end.
Task<Found<std::string>> GetMailString(int id, LocalizedParameter parameter);
/// Fills a text's places in braces with what a letter's header has for them, as JSON.
Task<std::string> MailTextConverter(std::string headerParameter, std::string replaceText);

}  // namespace Client::SessionData
