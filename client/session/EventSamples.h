// The event of combined heroes as it was first tried: without a back end, the same for everybody. Nothing shows it.
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "client/ids/ItemType.h"

namespace Client::SessionData {

// Parts are counted towards a target by hand-written rows. The flags are data of their own: part
// 300003908 has 10 of 10 and still carries combineStatus false, so don't work one out from the
// other.
struct KsaPartItem {
    int partId, owned, target;
    bool fromGacha, combineStatus;
};
struct MissionEventType5ItemDummy {
    int eventMissionId, progress, target;
    bool done, claimStatus;
};
// The text is a plain pointer to a literal, which lives as long as the program. That lets a whole
// table be built at compile time and copied freely.
struct LogEventType5ItemDummy {
    int eventLogId;
    std::int64_t timestamp;
    const char* content;
};
// One exchange gives reqQty pieces of reqFragmentId for resultQty of the result. In row 0, 5
// pieces of 300003905 bring 100 of Currency 1; 50 such exchanges would take 250 pieces.
struct ExchangeEventType5ItemDummy {
    int exchangeFragmentId, reqFragmentId, reqQty, currentExchange, maxExchange, resultItemId;
    ItemType resultItemType;
    int resultQty;
};

// The event number is ignored, and the table is returned by value, so a caller may change its
// copy. Of the three opening braces, the first is the std::array, the second the array inside it,
// the third the first row.
constexpr std::array<KsaPartItem, 5> GetKsaPartInfo(int /*eventId*/) {
    return {{{300003905, 2, 10, true, false},
             {300003906, 5, 10, true, false},
             {300003907, 1, 10, true, false},
             {300003908, 10, 10, true, false},
             {300003909, 0, 1, false, false}}};
}
constexpr std::array<MissionEventType5ItemDummy, 4> GetEventType5Mission(int /*eventId*/) {
    return {{{0, 3, 10, true, true}, {1, 2, 5, true, false}, {2, 0, 15, false, false}, {3, 1, 8, true, false}}};
}
constexpr std::array<LogEventType5ItemDummy, 6> GetEventType5Log(int /*eventId*/) {
    return {
        {{0, 11, "Log 1"}, {1, 12, "Log 2"}, {2, 13, "Log 3"}, {3, 14, "Log 4"}, {4, 15, "Log 5"}, {5, 16, "Log 6"}}};
}
// The required ids repeat those of GetKsaPartInfo, so change them together. The last two rows turn
// one part into another, 300003907 into 300003905 for instance.
constexpr std::array<ExchangeEventType5ItemDummy, 8> GetEventType5ExchangeList(int /*eventId*/) {
    using enum ItemType;
    return {{{0, 300003905, 5, 0, 50, 1, Currency, 100},
             {1, 300003906, 5, 0, 50, 1, Currency, 100},
             {2, 300003907, 5, 0, 10, 19, Box, 1},
             {3, 300003908, 5, 0, 10, 19, Box, 1},
             {4, 300003905, 10, 0, 5, 101, Item, 1},
             {5, 300003906, 10, 0, 5, 101, Item, 1},
             {6, 300003907, 1, 0, 99, 300003905, Item, 1},
             {7, 300003908, 1, 0, 99, 300003906, Item, 1}}};
}

// Each of these answers with 1: done.
constexpr int ClaimEventType5Mission(int /*eventId*/, int /*missionId*/) { return 1; }
constexpr int ResetMissionEventType5() { return 1; }
constexpr int ClaimEventType5Exchange(int /*eventId*/, int /*missionId*/) { return 1; }
constexpr int RollGachaEventType5() { return 1; }
constexpr int ClaimEventType5KsatriyaReward(int /*eventId*/) { return 1; }
// Nothing is remembered: GetKsaPartInfo gives the same counts after this call as before.
constexpr int CombineKsaPart(int /*partId*/) { return 1; }
constexpr int PurchaseKsaPart(int /*partId*/) { return 1; }

}  // namespace Client::SessionData
