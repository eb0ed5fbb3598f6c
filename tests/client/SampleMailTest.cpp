/*
 * Plays the sample mail screen against a scripted back end: the list fails once, is asked for
 * again, and a picked letter is deleted after a popup has confirmed it.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "peers/stage/Stage.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace {

TEST(SampleMail, DeletesTheLetterThatThePlayerPicks) {
    Peers::Stage stage;
    trivanta::services::inbox::model::Mailbox letters;
    letters.add_headers()->set_subject("Welcome");
    letters.mutable_headers(0)->set_mail_id(5);
    stage.backEnd.Answer("GET api/inbox", letters);

    // This failure goes before the answer above but lasts for one request, so the second GET
    // brings the letters.
    stage.backEnd.Fail("GET api/inbox", {.status = 500, .times = 1});
    stage.Open("samplemail");
    stage.Run(6);  // the screen asks again
    stage.TapText("Welcome");
    stage.Tap("deleteButton");
    EXPECT_EQ(stage.Read("titleText"), "Delete “Welcome”?");
    stage.Tap("deleteButton");  // the button of the popup, which lies on top
    EXPECT_THAT(stage.TakeRequests(),
                testing::ElementsAre("GET api/inbox?", "GET api/inbox?", "DELETE api/inbox/5", "GET api/inbox?"));
}

}  // namespace
