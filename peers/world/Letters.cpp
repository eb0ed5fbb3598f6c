/*
 * Keeps the player's letters, the newest first, and answers the requests to list, read, claim and
 * delete them. Send numbers and dates a letter before it joins the list, and the handlers work on
 * that same list by reference. Attached things reach the purse through Claim, which both claiming
 * requests share and which pays each letter once.
 */
#include "peers/world/Letters.h"

#include "engine/core/Clock.h"
#include "peers/world/Answers.h"
#include "peers/world/Keeper.h"
#include "peers/world/People.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace Peers {

namespace InboxModel = trivanta::services::inbox::model;
using Services::MailType;
using Request = BackEnd::Request;

Letters::Letters() {
    Send({.sender = "Trivanta",
          .subject = "Welcome",
          .type = MailType::System,
          .things = {Money(CurrencyType::ORI, 500), {ItemType::Box, 1, 1}},
          .text = 1});
}

// Ids start at 1 and go on rising after letters are deleted, which the check against last_mail_id
// counts on. A date that is already set stays. The reference returned holds while other letters
// come and go, since a std::list doesn't move its elements.
Letter& Letters::Send(Letter letter) {
    letter.id = ++latestId;
    letter.things = Client::MergeItems(letter.things);
    if (letter.date == 0) letter.date = Engine::Clock::UtcTicks();
    return letters.emplace_front(std::move(letter));
}

void Letters::SendRest(std::vector<Thing> things) {
    if (things.empty()) return;
    Send({.sender = "Trivanta", .subject = "Still yours", .things = std::move(things), .text = 5});
}

namespace {

constexpr int NoSuchLetter = 301, ClaimedAlready = 1104;

void DescribeLetter(const Letter& letter, People& people, InboxModel::MailHeader& header) {
    header.set_mail_id(letter.id);
    header.set_sender(letter.sender);
    header.set_subject(letter.subject);
    header.set_mail_type(int(letter.type));
    header.set_date(letter.date);
    header.set_read(letter.isRead);
    // A letter without things counts as claimed, since it has nothing to fetch.
    header.set_claim(letter.isClaimed || letter.things.empty());
    header.set_template_(letter.text);
    header.set_parameter(letter.parameters);
    const Person* const sender = people.Find(letter.senderId);
    if (!sender) return;
    header.set_sender_id(sender->id);
    header.set_avatar_icon(sender->avatar);
    header.set_frame(sender->frame);
}

// The flag is set before the things are given, and a letter claimed earlier adds nothing. Gains
// are appended to the result, so one answer can gather those of several letters.
void Claim(Letter& letter, Purse& purse, InboxModel::ClaimMailResult& result) {
    letter.isRead = true;
    if (std::exchange(letter.isClaimed, true)) return;
    for (const Thing& thing : letter.things) Describe(purse.Give(thing), *result.add_attachment());
}

void ServeLetters(BackEnd& backEnd) {
    auto& letters = backEnd.Know<Letters>().GetAll();
    auto& people = backEnd.Know<People>();
    auto& purse = backEnd.Know<Purse>();
    const auto find = [&](const Request& request) {
        const auto letter = std::ranges::find(letters, Id(request), &Letter::id);
        return letter == letters.end() ? nullptr : &*letter;
    };
    // The type is copied into the predicate, which then no longer needs the request.
    const auto ofType = [](const Request& request) {
        return [type = MailType(Number(request, "type"))](const Letter& letter) { return letter.type == type; };
    };

    for (const char* operation : {"GET api/inbox", "POST api/inbox/Newest/Fetch"}) {
        backEnd.Answer(operation, [&](const Request& request) {
            InboxModel::Mailbox mailbox;
            for (const Letter& letter : letters) {
                // A client that names letter 7 gets 8 and above; 0 brings them all.
                if (letter.id > Number(request, "last_mail_id")) DescribeLetter(letter, people, *mailbox.add_headers());
            }
            return mailbox;
        });
    }
    backEnd.Answer("GET api/inbox/{}", [=, &purse](const Request& request) {
        InboxModel::MailDetail detail;
        Letter* const letter = find(request);
        if (!letter) return detail;
        letter->isRead = true;
        detail.set_body(letter->body);
        for (const Thing& thing : letter->things) {
            Describe(letter->isClaimed ? thing : purse.Promise(thing), *detail.add_attachment());
        }
        return detail;
    });
    backEnd.Answer("POST api/inbox", [=, &letters](const Request& request) {
        // Letters of other types keep their flag, and a read one never turns unread again.
        for (Letter& letter : letters) letter.isRead |= ofType(request)(letter);
        return Code<InboxModel::UpdateInbox>(Done);
    });
    backEnd.Answer("POST api/inbox/Claim/{}", [=, &purse](const Request& request) {
        InboxModel::ClaimMailResult result;
        Letter* const letter = find(request);
        result.set_response_code(!letter ? NoSuchLetter : letter->isClaimed ? ClaimedAlready : Done);
        if (result.response_code() == Done) Claim(*letter, purse, result);
        return result;
    });
    backEnd.Answer("POST api/inbox/Claim", [=, &letters, &purse](const Request& request) {
        InboxModel::ClaimMailResult result;
        result.set_response_code(Done);
        for (Letter& letter : letters) {
            // Claim itself passes over letters claimed before, and the answer is Done even when no
            // letter matches.
            if (ofType(request)(letter)) Claim(letter, purse, result);
        }
        return result;
    });
    backEnd.Answer("DELETE api/inbox/{}", [&](const Request& request) {
        // An id that isn't there erases nothing and is still answered with Done.
        std::erase_if(letters, [id = Id(request)](const Letter& letter) { return letter.id == id; });
        return Code<InboxModel::UpdateInbox>(Done);
    });
    backEnd.Answer("DELETE api/inbox", [=, &letters](const Request& request) {
        std::erase_if(letters, ofType(request));
        return Code<InboxModel::UpdateInbox>(Done);
    });
}
PEERS_SERVE(ServeLetters);
// Reading a save replaces the whole list, the constructor's welcome letter included. The latest id
// is kept as well, so that new letters don't repeat an old one.
PEERS_KEEP("letters", Letters);

}  // namespace
}  // namespace Peers
