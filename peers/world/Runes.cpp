/*
 * Keeps the player's rune pages and makes one rune out of two, answering the requests for both. A
 * page's slots hold the numbers of items in `Purse`, and the rune itself is looked up there, so an
 * item that is melted has to leave the pages too. Requests about a page find it first and then
 * change it, while forging and merging share `Combine`, which checks, takes the payment, and only
 * then exchanges the runes. Claimed steps in `Missions` decide which slots are open. Recommended
 * pages come from a fixed table and are filled with the strongest fitting runes of the purse.
 */
#include "peers/world/Runes.h"

#include "game/tables/YantraData.h"
#include "peers/world/Answers.h"
#include "peers/world/Keeper.h"
#include "peers/world/Luck.h"
#include "peers/world/Missions.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Peers {

namespace AccountModel = trivanta::services::account::model;
using Game::YantraData;
using Request = BackEnd::Request;

namespace {

constexpr int HighestLevel = 10;

// These go out as the response code in place of `Done`. `NoSuchPage` also answers for a
// recommended page outside the table, and `NoSuchRune` for one item given as both halves of a
// pair.
enum RunesRefusal : std::uint16_t {
    NoSuchRune = 301,
    DifferentLevels = 304,
    DifferentKinds = 305,
    NoSuchPage = 404,
    PagesFull = 405,
    InvalidSlot = 406,
    WrongColor = 407,
    UsedAlready = 408,
    LockedSlot = 409,
};

}  // namespace

Runes::Runes(BackEnd& backEnd) : purse(backEnd.Know<Purse>()) {
    AddPage();
    AddPage();
}

/// Their names are numbers: this text is for every language.
void Runes::AddPage() {
    constexpr const char* Ones[] = {"", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"};
    // The number of the page to come, so it is taken before the push. Tens become X and the table
    // gives the rest: 14 is "X" and "IV", 20 is "XX" and nothing. That works up to 39, and no more
    // than 20 pages can be had by buying.
    const std::size_t number = pages.size() + 1;
    pages.push_back({std::string(number / 10, 'X') + Ones[number % 10], std::vector<int>(SlotCount)});
}

Runes::Page* Runes::Find(int page) {
    // The signed number is checked before the cast, so 0 or a negative page from a request gives
    // null and not a huge index. The pointer leads into the vector `pages`: don't keep it across
    // `AddPage`.
    return page >= 1 && page <= int(pages.size()) ? &pages.at(std::size_t(page) - 1) : nullptr;
}

int Runes::GetRune(int page, int slot) {
    // A missing page gives 0 just like an empty slot, but a slot outside 0 to 8 makes `at` throw.
    const Page* const found = Find(page);
    return found ? purse.FindRune(found->slots.at(std::size_t(slot))) : 0;
}

namespace {

/// The first steps open one place after the other; the second step brings a page instead. The place of the white rune is
/// open from the beginning.
bool IsOpen(BackEnd& backEnd, std::size_t slot) {
    // Slot 1 waits for step 1, slot 2 for step 3 and slot 8 for step 9, as step 2 is passed over.
    // A slot for which no step is found counts as open, so this is no check of the range: `Socket`
    // does that.
    const Mission* const step = Missions::Find(backEnd.Know<Missions>().beginner, int(slot < 2 ? slot : slot + 1));
    return !step || step->isClaimed;
}

AccountModel::YantraInfo2 DescribePages(BackEnd& backEnd) {
    AccountModel::YantraInfo2 info;
    info.add_pages();  // the first one is nobody's
    for (const auto& [name, slots] : backEnd.Know<Runes>().pages) {
        AccountModel::YantraPageInfo2& page = *info.add_pages();
        page.set_yantra_name(name);
        for (std::size_t slot = 0; slot < slots.size(); ++slot) {
            // Locked slots are left out instead of being sent as empty. After such a gap the place
            // in the list no longer tells the slot, which is why each entry carries its number as
            // the key.
            if (!IsOpen(backEnd, slot)) continue;
            auto& entry = *page.add_slot();
            entry.set_key(int(slot));
            entry.set_value(slots.at(slot));
        }
    }
    return info;
}

/// An item below 1 leaves the slot empty.
int Socket(Runes::Page& page, const Purse& purse, std::size_t slot, int itemId) {
    itemId = std::max(itemId, 0);
    const int rune = purse.FindRune(itemId);
    const std::vector<int> colors = YantraData::GetSlotsColor();
    // Callers cast a signed number, so a negative slot arrives as a huge one and is refused here
    // too, before `at` could throw. This holds for clearing as well; the checks below are only for
    // a real item.
    if (slot >= page.slots.size()) return InvalidSlot;
    if (itemId != 0 && rune == 0) return NoSuchRune;
    if (itemId != 0 && slot < colors.size() && YantraData::GetRuneColor(rune) != colors.at(slot)) return WrongColor;
    // An item lies in a page once at most, and putting it again where it already lies is refused
    // as well. Other pages aren't searched, so one rune can serve in several.
    if (itemId != 0 && std::ranges::count(page.slots, itemId) > 0) return UsedAlready;
    page.slots.at(slot) = itemId;
    return Done;
}

int GetPagePrice(const Runes& runes) { return 1000 * int(runes.pages.size()); }

// ---- Two runes become one ----

/// The price for runes of any level: the question about it names no levels.
constexpr int MergePrice = 200;

/// Two of a kind give a stronger one, of any of these levels.
std::vector<int> GetForgedLevels(int left, int right) {
    // The left level sets where the range starts, the right one how long it is: 3 and 2 give 4 and
    // 5, while 9 and 5 give just 10. `above` is at most 10, so the upper bound of the second clamp
    // never falls below 1, and the list is never empty.
    const int above = std::clamp(left, 0, HighestLevel - 1) + 1;
    std::vector<int> levels(std::size_t(std::clamp(right, 1, HighestLevel + 1 - above)));
    std::iota(levels.begin(), levels.end(), above);
    return levels;
}

/// Two of a level give one of a third kind, in the colour that the players' guide tells.
int GetMergedKind(int left, int right) {
    enum : std::uint8_t { Red, Blue, Green, Yellow };
    constexpr int Colors[4][4] = {
        // by the left rune's colour, then the right one's
        {Red, Yellow, Blue, Green},
        {Yellow, Blue, Red, Green},
        {Yellow, Red, Green, Blue},
        {Green, Red, Blue, Yellow},
    };
    // Takes the lowest kind that neither rune has, so it ends at 3 at the latest. For 1103 and
    // 2203 the kinds 1 and 2 are taken and 3 is left; the colours Blue and Green give Red, which
    // is 0, so the result is 300.
    int kind = 1;
    while (kind == left / 100 % 10 || kind == right / 100 % 10) ++kind;          // every colour has three at least
    // The cast comes before the division: with a negative number the remainder would otherwise be
    // negative, and so would the index.
    const auto colorOf = [](int rune) { return std::size_t(rune) / 1000 % 4; };  // a client may ask for any number
    return Colors[colorOf(left)][colorOf(right)] * 1000 + kind * 100;
}

// The way that forging and merging have in common. `make` gets the two runes, not the items, and
// returns a `Made`; it decides about the pair without touching the purse.
template <class Make>
AccountModel::RuneForgeMergeResult Combine(BackEnd& backEnd, const Request& request, Make make) {
    auto& purse = backEnd.Know<Purse>();
    const int left = Number(request, "runeItemId1"), right = Number(request, "runeItemId2");
    const int leftRune = purse.FindRune(left), rightRune = purse.FindRune(right);
    AccountModel::RuneForgeMergeResult result;
    // Both items must lead to a rune with a level. The same item twice is refused as well, since
    // one rune would otherwise count as two.
    const bool areFit = YantraData::GetRuneLevel(leftRune) > 0 && YantraData::GetRuneLevel(rightRune) > 0;
    result.set_response_code(areFit && left != right ? Done : int(NoSuchRune));
    if (result.response_code() != Done) return result;
    const auto [code, rune, price] = make(leftRune, rightRune);
    // Paying is the last step that can refuse. Nothing has been taken until then, so a refusal
    // leaves both runes and all pages as they were.
    result.set_response_code(code == Done ? purse.Pay(CurrencyType::ORI, price) : code);
    if (result.response_code() != Done) return result;
    // Pages name items by number, so a melted one is cleared from all of them. The new rune isn't
    // put in its place: those slots stay empty.
    for (const int melted : {left, right}) {
        purse.TakeRune(melted);
        for (Runes::Page& page : backEnd.Know<Runes>().pages) std::ranges::replace(page.slots, melted, 0);
    }
    const Thing made{ItemType::Yantra, rune, 1};
    purse.Give(made);
    backEnd.Know<Missions>().Count(Feat::Forge);
    Describe(made, *result.mutable_result_rune_id());
    return result;
}

// A refusal sets only `code`. The other two are then 0, and `Combine` doesn't use them.
struct Made {
    int code, rune, price;
};

Made Forge(int left, int right, Luck& luck) {
    // The last two digits are the level, and the rest must be equal. 1203 with 1202 gives 1204 or
    // 1205 at the price for level 3; the other way round it gives 1203, 1204 or 1205 at the price
    // for level 2.
    if (left / 100 != right / 100) return {DifferentKinds};
    const int level = luck.Pick(GetForgedLevels(left % 100, right % 100));
    return {Done, left / 100 * 100 + level, YantraData::GetForgePrice(left % 100)};
}

Made Merge(int left, int right) {
    // Merging keeps the level: 1103 and 2203 become 300 + 3 = 303.
    if (left % 100 != right % 100) return {DifferentLevels};
    return {Done, GetMergedKind(left, right) + left % 100, MergePrice};
}

void ServeRunePages(BackEnd& backEnd) {
    auto& runes = backEnd.Know<Runes>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/account/v2/Yantra", [&](const Request&) { return DescribePages(backEnd); });
    // Finds the page for the handlers below, so `apply` runs only with one that exists and returns
    // the response code. They capture this local lambda by value because they are still called
    // when this function has returned.
    const auto change = [&runes](const Request& request, auto apply) {
        Runes::Page* const page = runes.Find(Number(request, "page"));
        return Code<AccountModel::UpdateYantra>(page ? apply(*page) : int(NoSuchPage));
    };
    backEnd.Answer("PUT api/account/Yantra", [=, &backEnd, &purse](const Request& request) {
        return change(request, [&](Runes::Page& page) {
            const auto slot = std::size_t(Number(request, "slot"));
            return IsOpen(backEnd, slot) ? Socket(page, purse, slot, Number(request, "rune_id")) : int(LockedSlot);
        });
    });
    backEnd.Answer("DELETE api/account/Yantra", [=](const Request& request) {
        return change(request, [](Runes::Page& page) {
            // The runes stay in the purse, as slots only name them.
            std::ranges::fill(page.slots, 0);
            return Done;
        });
    });
    backEnd.Answer("PUT api/account/Yantra/Changename", [=](const Request& request) {
        return change(request, [&](Runes::Page& page) {
            page.name = request["newName"];
            return Done;
        });
    });
    backEnd.Answer("GET api/account/V4/Yantra/Price", [&runes](const Request&) {
        AccountModel::YantraPagePriceResult price;
        price.set_currency_type(int(CurrencyType::ORI));
        price.set_price(GetPagePrice(runes));
        return price;
    });
    backEnd.Answer("POST api/account/V4/Yantra", [&](const Request&) {
        constexpr int MostPages = 20;
        // With 20 pages nothing is paid. Otherwise the price is reckoned from the pages there are
        // before the new one is added, so each costs 1000 more than the last.
        const int code = runes.pages.size() < MostPages ? purse.Pay(CurrencyType::ORI, GetPagePrice(runes)) : PagesFull;
        if (code == Done) runes.AddPage();
        return Code<AccountModel::UpdateYantra>(code);
    });
}
PEERS_SERVE(ServeRunePages);
PEERS_KEEP("runes", Runes);

void ServeForge(BackEnd& backEnd) {
    backEnd.Answer("POST api/account/Inventory/Rune/Forge", [&](const Request& request) {
        return Combine(backEnd, request, [&](int left, int right) { return Forge(left, right, backEnd.Know<Luck>()); });
    });
    backEnd.Answer("POST api/account/Inventory/Rune/Merge",
                   [&](const Request& request) { return Combine(backEnd, request, Merge); });
    backEnd.Answer("GET api/account/Inventory/Rune/Forge/Preview", [](const Request& request) {
        const int left = Number(request, "left_rune_level"), right = Number(request, "right_rune_level");
        AccountModel::RuneForgeResult preview;
        for (const int level : GetForgedLevels(left, right)) preview.add_forged_level(level);
        preview.set_ori_price(YantraData::GetForgePrice(left));
        return preview;
    });
    backEnd.Answer("GET api/account/Inventory/Rune/Merge/Preview", [](const Request& request) {
        const int left = Number(request, "left_rune"), right = Number(request, "right_rune");
        AccountModel::RuneMergeResult preview;
        // The kind alone, ending in 00: `Merge` adds the level, which this answer leaves out.
        preview.set_merged_rune_id(GetMergedKind(left, right));
        preview.set_ori_price(MergePrice);
        return preview;
    });
}
PEERS_SERVE(ServeForge);

// ---- Pages that others recommend ----

struct Recommended {
    const char* name;
    std::vector<int> runes;  // the white one first; without levels
    std::vector<int> heroes;
};
const std::vector<Recommended>& GetRecommended() {
    // Each list has nine kinds, one for each slot in order. Their colours have to suit the slots
    // here already, because filling a page from this table doesn't compare them as `Socket` does.
    static const std::vector<Recommended> pages{
        {"Bayu", {9010, 100, 1100, 2100, 3100, 200, 1200, 2200, 3200}, {1, 9, 13, 10, 27}},
        {"Samudra", {9020, 300, 1300, 2300, 3300, 400, 1400, 2100, 3100}, {5, 6, 11, 12}},
        {"Rajawali", {9030, 200, 1500, 2200, 3200, 100, 1600, 2300, 3300}, {3, 20}},
        {"Giri", {9040, 400, 1400, 2300, 3300, 400, 1500, 2200, 3200}, {7, 18, 4, 8}},
    };
    return pages;
}

/// The strongest of a kind that the player has and the page doesn't.
int FindBest(const Purse& purse, const Runes::Page& page, int kind) {
    // Starting from -1 lets a rune of level 0 win as well. For kind 1100 a purse with 1103 and
    // 1107 gives the item of 1107; of equals the first is kept. White runes must match in full,
    // since their last digits belong to the kind here. 0 means that nothing fits.
    int best = 0, bestLevel = -1;
    for (const auto& [itemId, runeId] : purse.GetRunes()) {
        const bool isWhite = kind > 9000;
        const bool fits = isWhite ? runeId == kind : runeId / 100 == kind / 100;
        if (!fits || runeId % 100 <= bestLevel || std::ranges::count(page.slots, itemId) > 0) continue;
        best = itemId;
        bestLevel = runeId % 100;
    }
    return best;
}

void ServeRecommendedPages(BackEnd& backEnd) {
    auto& runes = backEnd.Know<Runes>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("GET api/account/Yantra/Recommended", [](const Request&) {
        AccountModel::RecommendedYantraResult result;
        int key = 0;
        for (const Recommended& page : GetRecommended()) {
            auto& entry = *result.add_list_recommended_yantra();
            entry.set_key(++key);
            entry.mutable_value()->set_name(page.name);
            for (const int rune : page.runes) entry.mutable_value()->add_rune_list(rune);
        }
        return result;
    });
    backEnd.Answer("GET api/account/Yantra/Recommended/Ksatriya", [](const Request&) {
        AccountModel::RecommendedYantraKsatriyaResult result;
        int key = 0;
        for (const Recommended& page : GetRecommended()) {
            ++key;
            for (const int hero : page.heroes) {
                auto& item = *result.add_list_recommended_yantra_ksatriya();
                item.set_ksatriya_id(hero);
                item.add_yantra_rec_id(key);
                // The second choice is the next page, and the last one wraps round: key 2 is
                // followed by 3, key 4 by 4 % 4 + 1 = 1.
                item.add_yantra_rec_id(key % int(GetRecommended().size()) + 1);
            }
        }
        return result;
    });
    backEnd.Answer("POST api/account/Yantra/Recommended", [&](const Request& request) {
        Runes::Page* const page = runes.Find(Number(request, "page"));
        // Recommended pages count from 1. A 0 wraps to the greatest value here and is refused by
        // the comparison with the size.
        const auto wish = std::size_t(Number(request, "yantra")) - 1;
        if (!page || wish >= GetRecommended().size()) return Code<AccountModel::UpdateYantra>(NoSuchPage);
        // The page is emptied first, as `FindBest` passes over items that lie in it. Then each
        // slot's choice is stored before the next is sought, so two slots never get the same item.
        // Locked slots stay at 0.
        page->slots.assign(Runes::SlotCount, 0);
        const std::vector<int>& kinds = GetRecommended().at(wish).runes;
        for (std::size_t slot = 0; slot < kinds.size(); ++slot) {
            if (IsOpen(backEnd, slot)) page->slots.at(slot) = FindBest(purse, *page, kinds.at(slot));
        }
        return Code<AccountModel::UpdateYantra>(Done);
    });
}
PEERS_SERVE(ServeRecommendedPages);

}  // namespace
}  // namespace Peers
