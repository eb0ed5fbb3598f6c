// `Letters`: the player's mail.
//
//     backEnd.Know<Letters>().Send({.sender = "Guild", .subject = "Welcome", .body = "Good to have you.",
//                                   .things = {{ItemType::Box, 1, 1}}});
#pragma once

#include <list>
#include <string>
#include <vector>

#include "peers/world/Purse.h"
#include "services/clients/ids/MailType.h"

namespace Peers {

struct Letter {
    std::string sender, subject, body;
    Services::MailType type = Services::MailType::System;
    /// Attached: they can be claimed once.
    std::vector<Thing> things = {};
    /// Another player, or 0.
    int senderId = 0;
    /// A letter of the content, in place of subject and body; its parameters are a JSON object.
    int text = 0;
    std::string parameters = {};

    int id = 0;
    std::int64_t date = 0;
    bool isRead = false, isClaimed = false;

    void Keep(auto& keep) {
        keep("sender", sender)("subject", subject)("body", body)("type", type)("things", things)("senderId", senderId);
        keep("text", text)("parameters", parameters)("id", id)("date", date)("isRead", isRead)("isClaimed", isClaimed);
    }
};

class Letters {
public:
    /// A welcome with a present.
    Letters();

    Letter& Send(Letter letter);
    /// What he has earned and not claimed in time. None is sent without things.
    void SendRest(std::vector<Thing> things);
    /// The newest first.
    std::list<Letter>& GetAll() { return letters; }

    void Keep(auto& keep) { keep("letters", letters)("latestId", latestId); }

private:
    std::list<Letter> letters;
    int latestId = 0;
};

}  // namespace Peers
