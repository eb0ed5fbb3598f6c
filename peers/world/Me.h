// `Me`: the player's account: how he signs in, his profile, his rank.
//
//     auto& me = backEnd.Know<Me>();
//     me.tutorial = 5;                          // a new account has done all of it, unless somebody says otherwise
#pragma once

#include <set>

#include "peers/world/Ladder.h"
#include "peers/world/People.h"
#include "peers/world/Purse.h"
#include "services/clients/ids/AccountType.h"

namespace Peers {

class BackEnd;

class Me {
public:
    static constexpr int SessionKey = 11;

    explicit Me(BackEnd& backEnd);

    static constexpr int MostKarma = 100;
    void ChangeKarma(int amount, const std::string& reason);
    /// An account that isn't through with the tutorial, and has enough ORI for what that leads to.
    static void BeginTutorial(BackEnd& backEnd, int completed = 0);

    Person& profile;
    int tutorial = 1023;
    bool isTester = false;
    std::set<Services::AccountType> accounts{Services::AccountType::Guest};
    /// The achievements that he shows.
    std::array<int, 3> badges{};
    Ladder ladder;
    static constexpr int ReportsADay = 10;
    int reportsLeft = ReportsADay;
    bool hasRated = false;
    /// By which he is told from players of the same name. He gets it when he first asks for it.
    std::string playerId;

    struct KarmaChange {
        std::string reason;
        int amount, karma;
        std::int64_t date;

        void Keep(auto& keep) { keep("reason", reason)("amount", amount)("karma", karma)("date", date); }
    };
    std::vector<KarmaChange> karmaChanges;

    void Keep(auto& keep) {
        keep("tutorial", tutorial)("accounts", accounts)("badges", badges)("ladder", ladder)("hasRated", hasRated);
        keep("karmaChanges", karmaChanges)("reportsLeft", reportsLeft)("playerId", playerId);
    }
};

}  // namespace Peers
