/*
 * Holds one player's letters in `letterbox`, the newest first, and keeps them in step with the
 * back end. GetMailHeaders lets cachedMailbox ask for what is newer than lastMailId, and Add puts
 * it in front of the rest. A change is sent first and then made here through Edit, which counts
 * anew and raises MailUpdated; if it fails, Change makes the next look fetch everything. The last
 * part turns templates and a header's parameters into text to read.
 */
#include "client/session/Mail.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Insist.h"
#include "client/session/People.h"
#include "client/session/SessionData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "engine/core/Trim.h"
#include "engine/ui/Text.h"
#include "services/clients/DataService.h"
#include "services/clients/InboxService.h"
#include "services/schemas/DataServiceModel.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace Client::SessionData {

using InboxModel::Mailbox, InboxModel::MailHeader;

namespace {

/// The letters that the client has, and whose they are.
struct State {
    int userId = 0;
    /// The newest one; 0 when all are asked for anew.
    int lastMailId = 0;
    // Starts as an empty mailbox, not as unknown, because Edit, IsHeldOf and UpdateMailCounts read
    // it without testing.
    Found<Mailbox> letters{Mailbox()};
};
State letterbox;

// Clears the counts without raising MailUpdated, so listeners don't hear of this reset.
const PlayersOwn mailMemory([] {
    letterbox = {};
    UnreadMailCount = UnclaimedMailCount = 0;
    MailTypeCount.clear();
});

/// Changes a copy of the letters: whoever reads them meanwhile keeps them as they were.
template <class F>
void Edit(F change) {
    // The changed copy must be back in the letterbox before the counting, which reads it from
    // there.
    Mailbox letters = *letterbox.letters;
    change(*letters.mutable_headers());
    letterbox.letters = std::move(letters);
    UpdateMailCounts();
}

auto IsLetter(int mailId) {
    return [mailId](const MailHeader& header) { return header.mail_id() == mailId; };
}
auto IsOf(MailType type) {
    return [type](const MailHeader& header) { return MailType(header.mail_type()) == type; };
}
/// Those of a type that the client has now: others may come before the answer to a change does.
auto IsHeldOf(MailType type) {
    // The limit is taken when the filter is made, so make it before awaiting the answer. If the
    // newest letter held is 120 and 121 comes meanwhile, 121 stays untouched. With no letters the
    // limit is 0.
    const auto& letters = letterbox.letters->headers();
    const int newest = letters.empty() ? 0 : letters[0].mail_id();
    return [=](const MailHeader& header) { return IsOf(type)(header) && header.mail_id() <= newest; };
}
template <class Fits>
void MarkRead(Fits fits, bool isClaimed = false) {
    Edit([=](auto& headers) {
        for (MailHeader& header : headers) {
            if (!fits(header)) continue;
            header.set_read(true);
            // Any value but 0 counts as claimed in UpdateMailCounts. Claiming also marks as read,
            // but reading doesn't claim.
            if (isClaimed) header.set_claim(1);
        }
    });
}

Cell<Found<Mailbox>> cachedMailbox(10);

/// It goes the way of a change, which isn't repeated on a new connection when its own has died. So silence is no answer
/// here, nor is a lost one, but a refusal is.
Task<Reply<Mailbox>> AskForNewer() {
    // With 120 as the last letter only later ones are asked for; 0, for another player or after a
    // failed change, asks for all.
    const int newest = letterbox.userId == UserId() ? letterbox.lastMailId : 0;
    const auto isAnswer = [](const Reply<Mailbox>& reply) { return reply.status != Services::noAnswer; };
    return Insist([newest] { return InboxService::Instance().GetNewMail(newest); }, isAnswer);
}
void Add(const Mailbox& fresh) {
    // The cell's key tells for whom the answer is, while UserId may have changed since. When all
    // letters were asked for, the old ones must go first, or they would be listed twice.
    if (letterbox.userId != cachedMailbox.Key() || letterbox.lastMailId == 0) letterbox = {cachedMailbox.Key()};
    if (fresh.headers_size() > 0) {
        Mailbox letters = fresh;
        // MergeFrom appends, which keeps the newest in front: 122, 121 merged with 120, 119 gives
        // 122, 121, 120, 119, and lastMailId becomes 122.
        letters.mutable_headers()->MergeFrom(letterbox.letters->headers());
        letterbox.letters = std::move(letters);
        letterbox.lastMailId = fresh.headers(0).mail_id();
        // At this point the counts are still the old ones; UpdateMailCounts raises the event again
        // when they are right.
        MailUpdated.Raise();
    }
    UpdateMailCounts();
}

/// Without a good answer nobody knows what has become of them.
template <class M>
Task<Found<M>> Change(Task<Found<M>> answer) {
    const auto found = co_await std::move(answer);
    if (!found) {
        // Both steps are needed: Invalidate makes the next look ask at all, and the 0 makes it ask
        // for every letter. Until then the old ones stay.
        letterbox.lastMailId = 0;
        cachedMailbox.Invalidate();
    }
    co_return found;
}

}  // namespace

// ---- How many there are ----

MailCount GetMailCount(MailType type) {
    // Uses find, since operator[] would add an entry for a type without letters.
    const auto found = MailTypeCount.find(type);
    return found == MailTypeCount.end() ? MailCount() : found->second;
}

void UpdateMailCounts() {
    UnreadMailCount = UnclaimedMailCount = 0;
    MailTypeCount.clear();
    for (const MailHeader& header : letterbox.letters->headers()) {
        // The two are counted apart: a read letter with claim 0 adds to the unclaimed only, an
        // unread one with claim 1 to the unread only.
        const int unread = header.read() ? 0 : 1, unclaimed = header.claim() == 0 ? 1 : 0;
        MailCount& count = MailTypeCount[MailType(header.mail_type())];
        ++count.total;
        count.unread += unread;
        count.unclaimed += unclaimed;
        UnreadMailCount += unread;
        UnclaimedMailCount += unclaimed;
    }
    MailUpdated.Raise();
}

// ---- Letters ----

Task<Found<Mailbox>> GetMailHeaders() {
    for (int i = 0; i < 2; ++i) {  // the first answer may still be for the player who signed out
        if (!co_await cachedMailbox.Get(UserId(), &AskForNewer, Add)) co_return {};
        // A copy for somebody else is never handed out: if the second round doesn't fit either,
        // the result is unknown.
        if (letterbox.userId == UserId()) co_return letterbox.letters;
    }
    co_return {};
}

Task<std::vector<MailHeader>> GetMailHeaders(MailType mailType, int page, int count) {
    std::vector<MailHeader> found;
    const auto letters = co_await GetMailHeaders();
    if (!letters) co_return found;
    // Page 3 with 10 to a page skips 20 letters; pages below 1 count as the first. The product is
    // made in 64 bits, so that a high page number doesn't overflow an int.
    std::int64_t toSkip = std::int64_t(std::max(page, 1) - 1) * count;
    for (const MailHeader& header : letters->headers()) {
        // Compares across signs: a count of 0 or less ends at once with an empty list, where a
        // plain comparison would turn -1 into a huge number.
        if (std::cmp_greater_equal(found.size(), count)) break;
        // The type is tested first, so letters of other types don't use up the skip.
        if (!IsOf(mailType)(header) || toSkip-- > 0) continue;
        found.push_back(header);
    }
    co_return found;
}

// Searches that one page only: a letter on another page isn't found, even if the client has it.
Task<Found<MailHeader>> GetMailHeader(MailType type, int page, int count, int id) {
    const Found<std::vector<MailHeader>> headers = co_await GetMailHeaders(type, page, count);
    co_return co_await First(Task<Found<std::vector<MailHeader>>>::Of(headers), IsLetter(id));
}

Task<Found<InboxModel::MailDetail>> GetMailDetail(int mailId) {
    return Ask(InboxService::Instance().GetMailDetail(mailId), {}, [=] { MarkRead(IsLetter(mailId)); });
}

// ---- Changes ----

Task<Found<InboxModel::UpdateInbox>> ReadAllMail(MailType mailType) {
    // Must be made before the co_await, or letters that come meanwhile would be marked as read
    // here too.
    const auto fits = IsHeldOf(mailType);
    auto reply = co_await InboxService::Instance().ReadAll(int(mailType));
    // A message of nothing but blanks is made empty before Ask gets the reply.
    if (Engine::Trim(reply.message.message()).empty()) reply.message.clear_message();
    co_return co_await Change(Ask(std::move(reply), {.codes = UpTo(1)}, [=] { MarkRead(fits); }));
}

namespace {

template <class Fits>
Task<FoundList<InboxModel::MailAttachment>> Claim(Task<Reply<InboxModel::ClaimMailResult>> answer, Fits fits) {
    // From the inside out: Ask judges the answer and gets the callback that marks the letters and
    // refreshes what was granted, Change deals with a failure, and PartOf picks the attachments.
    return PartOf(Change(Ask(std::move(answer), Accepted,
                             [=](const InboxModel::ClaimMailResult& reply) {
                                 MarkRead(fits, true);
                                 RefreshGranted(reply.attachment(), DataCollection::ClaimMail);
                             })),
                  &InboxModel::ClaimMailResult::attachment);
}

template <class F>
Task<bool> Delete(Task<Reply<InboxModel::UpdateInbox>> answer, F change) {
    // Edit leaves lastMailId alone, so deleting the newest letter doesn't make the next look go
    // back to older ones.
    return Done(Change(Ask(std::move(answer), {.codes = {0, 1}}, [=] { Edit(change); })));
}

}  // namespace

Task<FoundList<InboxModel::MailAttachment>> ClaimMail(int mailId) {
    return Claim(InboxService::Instance().ClaimMail(mailId), IsLetter(mailId));
}
Task<FoundList<InboxModel::MailAttachment>> ClaimAllMail(MailType mailType) {
    return Claim(InboxService::Instance().ClaimAll(int(mailType)), IsHeldOf(mailType));
}

Task<bool> DeleteMail(int mailId) {
    return Delete(InboxService::Instance().Delete(mailId), [=](auto& headers) {
        const auto found = std::find_if(headers.begin(), headers.end(), IsLetter(mailId));
        // The letter may be gone by the time the answer comes, and erasing end() isn't allowed.
        if (found != headers.end()) headers.erase(found);
    });
}
Task<bool> DeleteAllMail(MailType mailType) {
    return Delete(InboxService::Instance().DeleteAll(int(mailType)), [fits = IsHeldOf(mailType)](auto& headers) {
        // remove_if keeps the order of the rest, and IsHeldOf relies on the newest being first.
        headers.erase(std::remove_if(headers.begin(), headers.end(), fits), headers.end());
    });
}

// ---- What they say ----

namespace {

// Kept by the template's id and without a user, unlike the mailbox.
Cells<int, Found<DataModel::MailData>> cachedMailData(std::numeric_limits<double>::infinity());

/// The text for a place in braces. An empty one leaves the place as it is.
Task<std::string> ReadParameter(std::string name, Engine::Json value) {
    using namespace LocalizedData;
    if (name == "ksatriya__id") co_return "";
    if (name == "user_id") {
        // A player who can't be found gives an empty text, so the place in braces stays visible.
        // The same goes for a date that can't be parsed.
        const auto player = co_await GetUsernameById(value.ToInt());
        co_return player ? Engine::Text::Plain(*player) : "";
    }
    if (name == "ksatriya_id") co_return GetKsatriyaString(Game::KsatriyaId(value.ToInt()), LocalizedParameter::Name);
    if (name == "ksatriya_skin_id") {
        co_return GetKsatriyaSkinString(Game::KsatriyaSkinId(value.ToInt()), LocalizedParameter::Name);
    }
    if (name == "date") {
        const auto date = Engine::DateTime::Parse(value.ToText());
        co_return date ? date->ToLocal().ToText() : "";
    }
    co_return Engine::Text::Plain(value.ToText());
}

}  // namespace

Task<Found<std::string>> GetMailString(int id, LocalizedParameter parameter) {
    using enum LocalizedParameter;
    std::string text = LocalizedData::GetMailString(id, parameter);
    if (text.empty()) {
        const auto letter = co_await cachedMailData[id].Get([id] { return DataService::Instance().Mail(id); });
        if (!letter) co_return {};
        // The back end has only a subject and a body: Description and Content take the body,
        // Species and Info give an empty text, and the others take the subject.
        if (parameter == Description || parameter == Content) {
            text = letter->body();
        } else if (parameter != Species && parameter != Info) {
            text = letter->subject();
        }
    }
    // Turns a backslash followed by an n, two characters in the text, into a real line break,
    // whichever source it came from.
    co_return Engine::Fill(text, {{"\\n", "\n"}});
}

Task<std::string> MailTextConverter(std::string headerParameter, std::string replaceText) {
    const Engine::Json parameters = Engine::Json::Parse(headerParameter);
    for (const auto& [name, value] : parameters.Members()) {
        const std::string text = co_await ReadParameter(name, value);
        // The member's name is the place: {"user_id": 7} fills "{user_id}" with that player's
        // name. Members are read one after the other, each waiting for its text.
        if (!text.empty()) replaceText = Engine::Fill(replaceText, {{"{" + name + "}", text}});
    }
    co_return replaceText;
}

}  // namespace Client::SessionData
