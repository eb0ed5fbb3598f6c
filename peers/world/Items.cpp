/*
 * Carries out what the player does with items, boxes, codes and fragments, and keeps what lasts:
 * vouchers, codes and the end of a boost. The handlers turn a request into a call to Use, OpenBox
 * or FindCode, or trade fragments with the purse directly. Where something is paid, it is taken
 * from the purse before the gain is given, and a failed take ends in NotOwned. Times are UTC
 * ticks, and expiry is checked when something is read, not by a timer.
 */
#include "peers/world/Items.h"

#include "client/session/Fragments.h"
#include "content/client/Goods.h"
#include "engine/core/Clock.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "peers/world/Missions.h"
#include "peers/world/Released.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/PartnerServiceModel.pb.h"
#include "services/schemas/VoucherServiceModel.pb.h"

namespace Peers {

namespace AccountModel = trivanta::services::account::model;
namespace ItemData = Client::ItemData;
using Request = BackEnd::Request;

namespace {

enum ItemsRefusal : std::uint16_t { InvalidItem = 950, NotOwned = 951 };

/// Those for a day, three days and a week.
bool IsBooster(int item) { return item >= int(Client::ItemId::CONS001_01) && item <= int(Client::ItemId::CONS001_03); }

}  // namespace

Items::Items(BackEnd& backEnd) : backEnd(backEnd), purse(backEnd.Know<Purse>()), luck(backEnd.Know<Luck>()) {}

// Lapsed vouchers are swept out by this call alone, so whoever needs the current ones must come
// through here. One whose end is the present tick still holds.
std::vector<Items::Voucher>& Items::GetVouchers() {
    std::erase_if(vouchers, [](const Voucher& each) { return each.until < Engine::Clock::UtcTicks(); });
    return vouchers;
}

// The item is taken first, so on NotOwned nothing has changed and given is left as it came. Only
// trial cards write to given; boosters and vouchers just change the state kept here.
int Items::Use(int item, std::vector<Thing>& given) {
    constexpr int Consolation = 20;
    if (!purse.Take({ItemType::Item, item, 1})) return NotOwned;
    const ItemType lent = ItemData::IsKsatriyaTrial(item)       ? ItemType::Ksatriya
                          : ItemData::IsKsatriyaSkinTrial(item) ? ItemType::Skin
                          : ItemData::IsVahanaTrial(item)       ? ItemType::Vahana
                                                                : ItemType::NONE;
    if (lent != ItemType::NONE) {
        const int owner = ItemData::GetOwner(item);
        given = {{lent, owner, 1}};
        // When the purse has the thing already, the card pays 20 Lotus, and given is overwritten
        // to say so.
        if (purse.HasEnoughOf(given.front())) {
            given = {Money(CurrencyType::Lotus, Consolation)};
            purse.Give(given.front());
        } else {
            purse.Lend(Purse::Loan::Trial, lent, owner, Content::DaysOf(item));
        }
    } else if (IsBooster(item)) {
        // Counting from the later of now and the present end lets boosters add up: with two days
        // left, a three-day one ends five days from now.
        boostedUntil = std::max(boostedUntil, Engine::Clock::UtcTicks()) + Content::DaysOf(item) * OneDay;
    } else if (ItemData::IsForNextPurchase(item)) {
        // Vouchers whose ids differ only in the last two digits replace each other: 1203 / 100 and
        // 1207 / 100 are both 12. The new one gets seven days, without the rest of the old.
        std::erase_if(vouchers, [=](const Voucher& each) { return each.item / 100 == item / 100; });
        vouchers.push_back({item, Engine::Clock::UtcTicks() + 7 * OneDay});
    }
    return Done;
}

// The first match decides, even if it is too old. Claimed codes are found too, so the caller must
// check isClaimed. The pointer leads into a vector and holds only until that list changes.
Items::Code* Items::FindCode(const std::string& text) {
    for (auto* list : {&codes, &won}) {
        const auto code = std::ranges::find(*list, text, &Code::text);
        if (code == list->end()) continue;
        const bool isOver = code->date != 0 && code->date + LifeOfWon < Engine::Clock::UtcTicks();
        return isOver ? nullptr : &*code;
    }
    return nullptr;
}

std::vector<Thing> Items::OpenBox(int id) {
    backEnd.Know<Missions>().Count(Feat::OpenBox);
    const Content::Box& box = Content::FindBox(Client::BoxItemId(id));
    std::vector<Thing> found;
    // Such a box holds only yantras. An id is a kind plus a level: 1100 and level 3 make 1103. The
    // same kind can come again.
    if (box.highestLevel > 0) {
        const std::vector kinds{100, 200, 300, 1100, 1200, 1400, 2100, 2200, 3100, 3200};
        for (int i = 0; i < box.things; ++i) {
            found.push_back({ItemType::Yantra, luck.Pick(kinds) + luck.Throw(1, box.highestLevel), 1});
        }
        return found;
    }
    struct Kind {
        ItemType type;
        int id, least, most, weight;
    };
    const std::vector<int> heroes = GetReleasedHeroes();
    const int hero = purse.FindNew(ItemType::Ksatriya, heroes, luck.Throw(1, int(heroes.size())));
    // The weights add up to 100, so ORI has 50 of 100 at first. With a hero of 0 the last row
    // drops out and the others share 90.
    std::vector<Kind> kinds{{ItemType::Currency, int(CurrencyType::ORI), 80, 400, 50},
                            {ItemType::Item, 101, 1, 2, 15},
                            {ItemType::Item, 10101, 1, 3, 15},
                            {ItemType::Currency, int(CurrencyType::Lotus), 5, 20, 10},
                            {ItemType::KsaFragment, hero, 1, 5, hero == 0 ? 0 : 10}};
    for (int i = 0; i < box.things; ++i) {
        Kind& kind = luck.Draw(kinds, &Kind::weight);
        // Draw returns a reference into the list, so this keeps the kind from coming twice in one
        // box. After ORI, item 101 has 15 of 50. A box can't hold more things than there are rows
        // with weight: five, or four without a hero.
        kind.weight = 0;
        found.push_back({kind.type, kind.id, luck.Throw(kind.least, kind.most)});
    }
    return found;
}

namespace {

template <class Message>
Message DescribeGain(int code, const std::vector<Thing>& given) {
    Message result;
    result.set_response_code(code);
    for (const Thing& thing : given) Describe(thing, *result.add_items());
    return result;
}

void ServeItems(BackEnd& backEnd) {
    auto& items = backEnd.Know<Items>();
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer("POST api/account/Inventory/Item", [&](const Request& request) {
        std::vector<Thing> given;
        const int code = items.Use(Number(request, "item"), given);
        return DescribeGain<AccountModel::UpdateInventoryItemResult>(code, given);
    });
    for (const char* version : {"POST api/account/Inventory/Box", "POST api/account/v2/Inventory/Box"}) {
        backEnd.Answer(version, [&](const Request& request) {
            const int box = Number(request, "box_id"), count = std::max(1, Number(request, "count"));
            std::vector<Thing> given;
            // The whole count is asked for at once, before the first box is opened.
            if (!purse.Take({ItemType::Box, box, count}))
                return DescribeGain<AccountModel::OpenBoxResult>(NotOwned, given);
            for (int i = 0; i < count; ++i) std::ranges::copy(items.OpenBox(box), std::back_inserter(given));
            // OpenBox only picks the things. The answer lists what GiveAll returns, not the raw
            // finds.
            given = purse.GiveAll(given);
            return DescribeGain<AccountModel::OpenBoxResult>(Done, given);
        });
    }
    backEnd.Answer("GET api/account/Voucher", [&](const Request&) {
        AccountModel::ActiveVoucherResult list;
        for (const auto& [item, until] : items.GetVouchers()) {
            AccountModel::ActiveVoucherItem& voucher = *list.add_active_vouchers();
            voucher.set_item_type(int(ItemType::Item));
            voucher.set_voucher_item_id(item);
            voucher.set_expired_date(until);
        }
        return list;
    });
    backEnd.Answer("POST api/voucher", [&](const Request& request) {
        constexpr int InvalidCode = 100, ClaimedAlready = 101;
        trivanta::services::voucher::model::VoucherInfo result;
        Items::Code* const code = items.FindCode(request["secret"]);
        // The exchange runs only for a code that was found. It marks the code and yields the
        // former state, so the first request gets Done and the next 101.
        result.set_response_code(!code ? InvalidCode : std::exchange(code->isClaimed, true) ? ClaimedAlready : Done);
        if (result.response_code() != Done) return result;
        for (const Thing& thing : code->things) Describe(purse.Give(thing), *result.add_rewards());
        return result;
    });
}
PEERS_SERVE(ServeItems);

void ServeWonCodes(BackEnd& backEnd) {
    backEnd.Answer("GET api/partner/Grab/Voucher/user", [&won = backEnd.Know<Items>().won](const Request&) {
        trivanta::services::partner::model::GrabVoucherHistoryResult result;
        for (const Items::Code& code : won) {
            auto& voucher = *result.add_voucher_history();
            voucher.set_secret_key(code.text);
            voucher.set_currency("ORI");
            // Each won code needs at least one thing, with the ORI first, as front() of an empty
            // list is undefined.
            voucher.set_amount(code.things.front().qty);
            voucher.set_timestamp(code.date);
            voucher.set_expire_date(code.date + Items::LifeOfWon);
        }
        return result;
    });
}
PEERS_SERVE(ServeWonCodes);
// The name is the key in the saved text, so another name would leave older saves unread. Printed
// codes are matched by their text, which brings back isClaimed.
PEERS_KEEP("items", Items);

// ---- Fragments ----

using Client::SessionData::FragmentsForExchange;

struct Fragments {
    const char* path;
    /// In requests.
    const char* field;
    ItemType piece, whole;
    std::vector<int> (*getReleased)();
};

// Each handler copies kind, because the argument is a temporary that is gone by the time requests
// arrive.
void ServeFragmentsOf(BackEnd& backEnd, const Fragments& kind) {
    auto& purse = backEnd.Know<Purse>();
    backEnd.Answer(fmt::format("GET api/account/Fragment/{}", kind.path), [kind](const Request&) {
        AccountModel::FragmentResult list;
        for (const int id : kind.getReleased()) {
            AccountModel::FragmentItem& item = *list.add_fragment_list();
            item.set_fragment_id(id);
            item.set_amount_needed(FragmentsForExchange);
            item.set_sell_currency_id(int(CurrencyType::ORI));
            item.set_sell_value(Purse::WorthOfFragment);
        }
        return list;
    });
    const std::string inventory = fmt::format("api/account/Inventory/Fragment/{}", kind.path);
    backEnd.Answer("GET " + inventory, [&purse, kind](const Request&) {
        AccountModel::FragmentInventoryResult list;
        for (const auto& owned : purse.GetAll(kind.piece)) {
            AccountModel::FragmentInfo& item = *list.add_fragment_list();
            item.set_fragment_id(owned.id);
            item.set_qty(owned.amount);
        }
        return list;
    });
    // Both trades run through here: the pieces are taken, then getGain tells what they bring. PUT
    // reads its amount from the request, so 0 or less is refused before the purse is asked.
    const auto trade = [&purse, kind](const Request& request, int pieces, auto getGain) {
        AccountModel::UpdateInventoryFragmentResult result;
        const int id = Number(request, kind.field);
        const bool isPaid = pieces > 0 && purse.Take({kind.piece, id, pieces});
        result.set_response_code(isPaid ? Done : int(NotOwned));
        if (!isPaid) return result;
        Describe(purse.Give(getGain(id)), *result.add_fragments());
        return result;
    };
    backEnd.Answer("POST " + inventory, [=](const Request& request) {
        return trade(request, FragmentsForExchange, [&](int id) { return Thing{kind.whole, id, 1}; });
    });
    backEnd.Answer("PUT " + inventory, [=](const Request& request) {
        const int pieces = Number(request, "amount");
        return trade(request, pieces, [=](int) { return Money(CurrencyType::ORI, pieces * Purse::WorthOfFragment); });
    });
}

void ServeFragments(BackEnd& backEnd) {
    ServeFragmentsOf(backEnd, {"Ksatriya", "ksatriya", ItemType::KsaFragment, ItemType::Ksatriya, GetReleasedHeroes});
    ServeFragmentsOf(backEnd,
                     {"KsatriyaSkin", "ksatriyaskin", ItemType::SkinFragment, ItemType::Skin, GetReleasedSkins});
}
PEERS_SERVE(ServeFragments);

}  // namespace
}  // namespace Peers
