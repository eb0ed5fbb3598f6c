/*
 * Sends scripted letters to a signed-in player's mailbox and checks the lists, counters and
 * requests that come of it. A test puts letters on the back end with `Send`, which also lets
 * simulated time pass, then reads them with `Ids` and compares `Counts`. The list is read before
 * the counters, because `Counts` awaits nothing itself. Other tests lose answers, change the
 * player while a request is under way, or claim and delete letters, and compare what the session
 * then holds with what the back end was asked.
 */
#include "client/session/Mail.h"

#include <gmock/gmock.h>

#include "client/session/Currencies.h"
#include "client/session/Heroes.h"
#include "services/schemas/DataServiceModel.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using enum MailType;

struct MailTest : SessionTest {
    struct Letter {
        int id;
        MailType type = System;
        bool isRead = false;
        int claim = 0;
    };
    /// Sends letters, which come with the next look, the newest first.
    void Send(std::initializer_list<Letter> letters) {
        InboxModel::Mailbox box;
        for (const Letter& letter : letters) {
            auto& header = *box.add_headers();
            header.set_mail_id(letter.id);
            header.set_mail_type(int(letter.type));
            header.set_read(letter.isRead);
            header.set_claim(letter.claim);
        }
        // The answer replaces itself with an empty mailbox as it is given, so the letters arrive
        // once. Otherwise the next fetch would bring the same ones again.
        backEnd.Answer("POST api/inbox/Newest/Fetch", [this, box](const auto&) {
            backEnd.Answer("POST api/inbox/Newest/Fetch", InboxModel::Mailbox());
            return box;
        });
        // The tests rely on this much time passing for the next read to fetch anew instead of
        // using what the session holds.
        app.Run(10.1);
    }
    std::vector<int> Ids(MailType type = System, int page = 1, int count = 100) {
        std::vector<int> ids;
        for (const auto& letter : Await(GetMailHeaders(type, page, count))) ids.push_back(letter.mail_id());
        return ids;
    }
    // The first three numbers cover System letters alone, the last two cover Gifts as well.
    std::string Counts() const {
        const MailCount system = GetMailCount(System);
        return fmt::format("{} {} {}, {} {}", system.total, system.unread, system.unclaimed, UnreadMailCount,
                           UnclaimedMailCount);
    }
};

TEST_F(MailTest, LooksForNewerLettersOnly) {
    int updates = 0;
    MailUpdated.Add(&network, [&] { ++updates; });
    Send({{5}, {4, Gifts, true}, {3, System, true, 2}});
    EXPECT_THAT(Ids(), ElementsAre(5, 3));
    // Letter 5 is unread and unclaimed and 3 is neither, hence 2 1 1. The totals add the gift 4,
    // which is read but has a claim of 0: 1 unread, 2 unclaimed.
    EXPECT_EQ(Counts(), "2 1 1, 1 2");
    EXPECT_EQ(updates, 2);
    Send({{9}, {8}, {7}});
    EXPECT_THAT(Ids(), ElementsAre(9, 8, 7, 5, 3));
    Send({});
    EXPECT_THAT(Ids(System, 2, 2), ElementsAre(7, 5));
    EXPECT_EQ(updates, 5);
    // Each fetch names the newest id held so far: 0 for none, then 5, then 9. An empty answer
    // leaves the list as it was.
    const std::string fetch = "POST api/inbox/Newest/Fetch last_mail_id=";
    EXPECT_EQ(TakeRequests(), fetch + "0, " + fetch + "5, " + fetch + "9");
    EXPECT_THAT(Ids(System, 3, 2), ElementsAre(3));
    // Five letters in pages of 2 end with page 3. The largest int is tried because an offset
    // computed from it as an int would overflow.
    for (const int page : {4, std::numeric_limits<int>::max()}) EXPECT_THAT(Ids(System, page, 2), IsEmpty());
    // A page below the first reads as the first, while a negative count gives no letters.
    EXPECT_THAT(Ids(System, -1, 2), ElementsAre(9, 8));
    EXPECT_THAT(Ids(System, 1, -1), IsEmpty());
    // A header is looked for on the given page only: page 1 holds 9 and 8, page 2 holds 7 and 5.
    EXPECT_EQ(Told(GetMailHeader(System, 1, 2, 8)).mail_id(), 8);
    EXPECT_FALSE(Await(GetMailHeader(System, 2, 2, 8)));

    // A failed fetch must not empty the mailbox or change its counters.
    backEnd.Fail("", {.status = 500});
    app.Run(10.1);
    EXPECT_THAT(Ids(), ElementsAre(9, 8, 7, 5, 3));
    EXPECT_EQ(Counts(), "5 4 4, 4 5");
}

TEST_F(MailTest, AfterALostClaimAllLettersAreReadAnew) {
    Send({{5}});
    EXPECT_THAT(Ids(), ElementsAre(5));
    backEnd.Fail("POST api/inbox/Claim/5", {.isDropped = true});
    EXPECT_FALSE(Await(ClaimMail(5)));
    // Letter 5 comes a second time, now read and claimed. It has to replace the copy held, not
    // stand beside it, so only 6 counts as unread and unclaimed.
    Send({{6}, {5, System, true, 1}});
    EXPECT_THAT(Ids(), ElementsAre(6, 5));
    EXPECT_EQ(Counts(), "2 1 1, 1 1");
}

TEST_F(MailTest, ALostAnswerIsAskedForAgain) {
    // The failure is used up by the first try. The same task has to outlive it and bring the
    // letter that is sent afterwards.
    backEnd.Fail("POST api/inbox/Newest/Fetch", {.isDropped = true, .times = 1});
    const auto headers = GetMailHeaders(System, 1, 9);
    app.Run(1);
    Send({{5}});
    EXPECT_THAT(Await(headers), SizeIs(1));
}

TEST_F(MailTest, LettersThatComeMeanwhileAreLeftAlone) {
    Send({{5}});
    Ids();
    // The claim takes 15 seconds and `Send` lets 10.1 pass, so letter 6 is listed before the
    // answer comes. Only 5 was there when the claim was made, so 6 stays unread and unclaimed.
    backEnd.Fail("POST api/inbox/Claim", {.delay = 15, .times = 1});
    const auto claimed = ClaimAllMail(System);
    Send({{6}});
    EXPECT_THAT(Ids(), ElementsAre(6, 5));
    Await(claimed);
    EXPECT_EQ(Counts(), "2 1 1, 1 1");
}

/// Another player never sees them, not even when the first one signs out while they are on their way.
TEST_F(MailTest, LettersArePrivate) {
    Send({{5}});
    // This fetch takes the one answer that holds letter 5. The second player also asks from 0 and
    // gets the empty mailbox, and the first player's task still ends, without letters.
    const auto mine = GetMailHeaders(System, 1, 9);
    Credential::New(8, 1);
    EXPECT_THAT(Ids(), IsEmpty());
    const std::string fetch = "POST api/inbox/Newest/Fetch last_mail_id=0";
    EXPECT_EQ(TakeRequests(), fetch + ", " + fetch);
    EXPECT_THAT(Await(mine), IsEmpty());

    const auto deleted = DeleteAllMail(System);
    Credential::New(9, 1);
    Send({{5}});
    EXPECT_FALSE(Await(deleted));
    EXPECT_THAT(Ids(), ElementsAre(5)) << "what the last one did is nothing to him";
}

TEST_F(MailTest, ChangesAreMadeHereAsWell) {
    Send({{5}, {4, Gifts}, {3}, {2, Gifts}});
    Ids();
    InboxModel::ClaimMailResult claimed;
    claimed.set_response_code(1);
    // The types of the attachments decide what is read anew after the claim. A Ksatriya makes the
    // skins be asked for too, though no skin is attached.
    for (const auto type : {ItemType::Ksatriya, ItemType::Currency}) claimed.add_attachment()->set_item_type(int(type));
    backEnd.Answer("POST api/inbox/Claim/{}", claimed);
    reads = {Asks([] { return GetOwnedKsatriya(); }), Asks([] { return GetOwnedKsatriyaSkin(); }),
             Asks([] { return GetCurrencyData(false, ""); }), Asks([] { return GetMailHeaders(); })};
    // Reading the detail marks letter 3 as read here, without another fetch of the list. Unread
    // are then 5, 4 and 2.
    EXPECT_EQ(After([] { return GetMailDetail(3); }), "GET api/inbox/3");
    EXPECT_EQ(Counts(), "2 1 2, 3 4");
    EXPECT_EQ(After([] { return ClaimMail(5); }),
              "POST api/inbox/Claim/5, GET api/account/Currency, GET api/account/Inventory/Ksatriya, "
              "GET api/account/Inventory/Skin");
    EXPECT_EQ(Counts(), "2 0 1, 2 3");
    // Code 1 with nothing but blanks as its message is a success, so both gifts become read.
    backEnd.Fail("POST api/inbox", {.code = 1, .message = "  "});
    EXPECT_EQ(After([] { return ReadAllMail(Gifts); }), "POST api/inbox type=4");
    EXPECT_EQ(Counts(), "2 0 1, 0 3");
    EXPECT_EQ(After([] { return ClaimAllMail(Gifts); }), "POST api/inbox/Claim type=4");
    EXPECT_EQ(Counts(), "2 0 1, 0 1");
    EXPECT_TRUE(Await(DeleteMail(5)));
    // Deleting an id that isn't in the list succeeds and takes nothing else away.
    EXPECT_TRUE(Await(DeleteMail(77)));
    EXPECT_THAT(Ids(), ElementsAre(3));
    EXPECT_TRUE(Await(DeleteAllMail(Gifts)));
    EXPECT_THAT(Ids(Gifts), IsEmpty());
    backEnd.Fail("DELETE api/inbox/{}", {.message = "no"});
    EXPECT_FALSE(Await(DeleteMail(3)));
    EXPECT_EQ(TakeErrors(), "Service Error\nno");
}

TEST_F(MailTest, TextsAreFilledIn) {
    // The name loses its angle brackets and slash but keeps the square ones, which turns it into
    // `b[A]nab`.
    backEnd.Answer("GET api/social/{}/Username", Peers::BackEnd::Reply("<b>[A]na</b>"));
    const auto fill = [this](const char* parameters, const char* text) {
        return Await(MailTextConverter(parameters, text));
    };
    // A parameter with an empty value and one that isn't given both leave their placeholder in the
    // text.
    EXPECT_EQ(fill(R"({"user_id":5,"count":10,"none":""})", "{user_id}: {count} {count} {none} {other}"),
              "b[A]nab: 10 10 {none} {other}");
    EXPECT_EQ(fill(R"({"date":"2024-05-15 10:00"})", "{date}"), "15/05/2024 10:00:00");
    // An unreadable date, JSON that breaks off, JSON that isn't an object and no JSON at all leave
    // the text as it is.
    for (const char* damaged : {R"({"date":"soon"})", R"({"date":)", "[1]", ""})
        EXPECT_EQ(fill(damaged, "{date}"), "{date}");

    trivanta::services::data::model::MailData letter;
    letter.set_subject("Hello");
    // The body holds a backslash and an n, two characters that become one line break.
    letter.set_body("One\\nTwo");
    backEnd.Answer("GET api/data/MailTemplate/{}", letter);
    TakeRequests();
    EXPECT_EQ(Told(GetMailString(999, LocalizedParameter::Title)), "Hello");
    EXPECT_EQ(Told(GetMailString(999, LocalizedParameter::Content)), "One\nTwo");
    EXPECT_EQ(Told(GetMailString(999, LocalizedParameter::Info)), "");
    EXPECT_EQ(TakeRequests(), "GET api/data/MailTemplate/999");
    // The template 999 is kept after its first request, so the failure needs an id that wasn't
    // asked for yet.
    backEnd.Fail("", {.status = 500});
    EXPECT_FALSE(Await(GetMailString(998, LocalizedParameter::Title)));
}

}  // namespace
}  // namespace Client::SessionData
