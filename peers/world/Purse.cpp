/*
 * Holds what the player owns and answers the account service's inventory requests from it. Give
 * asks Promise what a thing turns into, then hands the result to Add, which puts it into `things`
 * or, for runes, into `runes`. An expired loan isn't removed when its time is up: Find and GetAll
 * pass over it, and Add clears it away when the same thing comes again. A lookup that read
 * `things` directly would therefore still show what has gone back.
 */
#include "peers/world/Purse.h"

#include "engine/core/Clock.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "peers/world/Keeper.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Peers {

namespace AccountModel = trivanta::services::account::model;
using Engine::Clock;

namespace {

/// In Lotus, for things of which one is enough; 0 for all others.
int GetWorth(ItemType type) {
    // The table also decides what is unique, since IsUnique asks for a worth above 0. A type that
    // is added here no longer piles up: Promise turns the second one into Lotus.
    constexpr std::pair<ItemType, int> Worth[] = {
        {ItemType::Ksatriya, 200}, {ItemType::Skin, 150}, {ItemType::Vahana, 150}, {ItemType::MapSkin, 100},
        {ItemType::SkinPart, 30},  {ItemType::Frame, 20}, {ItemType::Avatar, 20}};
    const auto found = std::ranges::find(Worth, type, &std::pair<ItemType, int>::first);
    return found == std::end(Worth) ? 0 : found->second;
}

}  // namespace

bool IsUnique(ItemType type) { return GetWorth(type) > 0; }

// Uses Give like any later gift, so the heroes 1, 3 and 7 bring the skins 100, 300 and 700 along.
Purse::Purse() {
    Give(Money(CurrencyType::ORI, 3000));
    Give(Money(CurrencyType::Citrine, 50));
    // Leaves an entry with nothing in it. Without an entry, Take would refuse even a price of 0.
    Give(Money(CurrencyType::Lotus, 0));
    for (const int hero : {1, 3, 7}) Give({ItemType::Ksatriya, hero, 1});
    Give({ItemType::Avatar, 1, 1});
    Give({ItemType::Frame, 0, 1});
    Give({ItemType::Vahana, 0, 1});
    Give({ItemType::MapSkin, 100, 1});
    Give({ItemType::Item, int(Client::ItemId::CONS102_01), 1});
    // The copies are numbered 1 to 7 in this order, because latestRune starts at 0.
    for (const int rune : {101, 201, 1101, 1201, 2101, 3101, 9010}) Give({ItemType::Yantra, rune, 1});
}

// Null for what he never had and for a loan that has run out. The pointer leads into the vector of
// that kind, so it must not be used after an Add or a removal there.
Purse::Possession* Purse::Find(ItemType type, int id) {
    const auto kind = things.find(type);
    if (kind == things.end()) return nullptr;
    const auto found = std::ranges::find(kind->second, id, &Possession::id);
    // A loan still counts in the very tick in which it ends. GetAll draws the line at the same
    // place, and the two must agree.
    return found == kind->second.end() || (found->until > 0 && found->until < Clock::UtcTicks()) ? nullptr : &*found;
}

// False for whatever can pile up, such as money, however much of it there is, and false for a
// loan, so that he can still get the thing for good.
bool Purse::HasEnoughOf(const Thing& thing) const {
    const Possession* owned = IsUnique(thing.itemType) ? Find(thing.itemType, thing.itemId) : nullptr;
    return owned && owned->until == 0;
}

// With three ids and turn 5 the search begins at index 2 and goes on with 0 and 1. An empty list
// skips the loop, and so never divides by its size.
int Purse::FindNew(ItemType type, const std::vector<int>& ids, std::int64_t turn) const {
    for (std::size_t i = 0; i < ids.size(); ++i) {
        const int id = ids.at((std::size_t(turn) + i) % ids.size());
        if (!HasEnoughOf({type, id, 1})) return id;
    }
    return 0;
}

// Changes nothing, so it can also be used to show a prize beforehand. If hero 12 is his for good,
// another one becomes 200 Lotus, and 10 fragments of that hero become 120 ORI.
Thing Purse::Promise(const Thing& thing) const {
    if (HasEnoughOf(thing)) return Money(CurrencyType::Lotus, GetWorth(thing.itemType));
    // For all other types this is NONE, which has no worth. HasEnoughOf is then false, and the
    // thing passes through as it is.
    const ItemType whole = thing.itemType == ItemType::KsaFragment    ? ItemType::Ksatriya
                           : thing.itemType == ItemType::SkinFragment ? ItemType::Skin
                                                                      : ItemType::NONE;
    return HasEnoughOf({whole, thing.itemId, 1}) ? Coins(thing.qty * WorthOfFragment) : thing;
}

Thing Purse::Give(const Thing& thing) {
    // Has to be asked before Add: afterwards the thing would be his already, and each new hero
    // would be reported as Lotus.
    const Thing given = Promise(thing);
    Add(given);
    if (given.itemType == ItemType::Ksatriya) {
        // Hero 12 brings skin 1200. It goes straight to Add, so a skin that he owns already isn't
        // paid out in Lotus, and it doesn't appear in the returned thing.
        const Thing plainSkin{ItemType::Skin, given.itemId * 100, 1};
        if (!HasEnoughOf(plainSkin)) Add(plainSkin);
    }
    return given;
}

std::vector<Thing> Purse::GiveAll(const std::vector<Thing>& all) {
    std::vector<Thing> got;
    // One after the other, so that each gift sees those before it: hero 12 twice in one list gives
    // the hero once and 200 Lotus.
    for (const Thing& thing : all) got.push_back(Give(thing));
    return Client::MergeItems(got);
}

void Purse::Add(const Thing& thing) {
    if (thing.itemType == ItemType::Yantra) {
        // The first number is that of the copy, the second is the kind of rune. Two runes of a
        // kind thus stay apart, and TakeRune removes just one of them.
        for (int i = 0; i < thing.qty; ++i) runes.push_back({++latestRune, thing.itemId});
        return;
    }
    // Only what is his for good grows. A loan, running or expired, is replaced by a new entry
    // without an end, which also forgets when it was last played.
    if (Possession* owned = Find(thing.itemType, thing.itemId); owned && owned->until == 0) {
        owned->amount += thing.qty;
    } else {
        auto& kind = things[thing.itemType];
        // Keeps each id at most once in its kind. Find stops at the first match, so an expired
        // entry left in front would hide the new one.
        std::erase_if(kind, [&](const Possession& each) { return each.id == thing.itemId; });
        kind.push_back({thing.itemId, thing.qty, Clock::UtcTicks()});
    }
}

bool Purse::Take(const Thing& thing) {
    Possession* owned = Find(thing.itemType, thing.itemId);
    if (!owned || owned->amount < thing.qty) return false;
    owned->amount -= thing.qty;
    // Money keeps its entry at 0. The rest disappears from the inventory lists with its last
    // piece.
    const bool isGone = owned->amount == 0 && thing.itemType != ItemType::Currency;
    if (isGone) std::erase_if(things[thing.itemType], [&](const Possession& each) { return each.id == thing.itemId; });
    return true;
}

// Loans count too, so Has is true for a hero on trial while HasEnoughOf is false.
int Purse::Count(ItemType type, int id) const {
    const Possession* owned = Find(type, id);
    return owned ? owned->amount : 0;
}

int Purse::Pay(CurrencyType currency, int price) {
    constexpr int NotEnoughCoin = 501;
    // Each currency has its own refusal: 501 for the one numbered 1, 502 for number 2, and so on.
    return Take({ItemType::Currency, int(currency), price}) ? Done : NotEnoughCoin + int(currency) - 1;
}

// What he owns for good is left alone. Otherwise the days are added to what remains: 2 days left
// and 3 more make 5.
void Purse::Lend(Loan loan, ItemType type, int id, int days) {
    if (HasEnoughOf({type, id, 1})) return;
    // Must be read before Add, which replaces the running loan and its end.
    const int left = GetTimeLeft(type, id);
    Add({type, id, 1});
    // The hero's first skin comes for the same time. The call goes no deeper, because a skin
    // brings nothing along, and it does nothing if the skin is already his.
    if (type == ItemType::Ksatriya) Lend(loan, ItemType::Skin, id * 100, days);
    // Looked up only now, since Add may have moved the entries. Until the next line sets an end,
    // the entry counts as his for good.
    Possession& lent = *Find(type, id);
    lent.until = Clock::UtcTicks() + left * Clock::TicksPerSecond + days * OneDay;
    lent.loan = loan;
}

// Whole seconds, rounded down, so a loan in its last second gives 0 as well. 0 is also the answer
// for what he doesn't have; ask Has to tell these apart.
int Purse::GetTimeLeft(ItemType type, int id) const {
    const Possession* owned = Find(type, id);
    return owned && owned->until > 0 ? int((owned->until - Clock::UtcTicks()) / Clock::TicksPerSecond) : 0;
}

// Returns copies, so the caller may change the purse while going through them.
std::vector<Purse::Possession> Purse::GetAll(ItemType type) const {
    std::vector<Possession> all;
    const auto kind = things.find(type);
    if (kind == things.end()) return all;
    std::ranges::copy_if(kind->second, std::back_inserter(all),
                         [](const Possession& each) { return each.until == 0 || each.until >= Clock::UtcTicks(); });
    return all;
}

void Purse::Play(ItemType type, int id, std::int64_t date) {
    // The date only moves forward: an older match that is reported late doesn't overwrite a newer
    // one.
    if (Possession* const possession = Find(type, id)) possession->played = std::max(possession->played, date);
}

// Takes the number of the copy, as Add has given it, and returns the kind of rune.
int Purse::FindRune(int itemId) const {
    const auto rune = std::ranges::find(runes, itemId, &Rune::itemId);
    return rune == runes.end() ? 0 : rune->runeId;
}

void Purse::TakeRune(int itemId) {
    std::erase_if(runes, [=](const Rune& rune) { return rune.itemId == itemId; });
}

namespace {

AccountModel::KsatriyaInventory ListHeroes(const Purse& purse) {
    AccountModel::KsatriyaInventory list;
    for (const auto& owned : purse.GetAll(ItemType::Ksatriya)) {
        AccountModel::KsatriyaInfo& hero = *list.add_pages();
        hero.set_ksatriya_id(owned.id);
        hero.set_purchase_date(owned.since);
        hero.set_last_played(owned.played);
        hero.set_trial(purse.GetTimeLeft(ItemType::Ksatriya, owned.id));
    }
    return list;
}

AccountModel::KsatriyaSkinInventory ListSkins(const Purse& purse) {
    AccountModel::KsatriyaSkinInventory list;
    for (const auto& owned : purse.GetAll(ItemType::Skin)) {
        AccountModel::KsatriyaSkinInfo& skin = *list.add_pages();
        skin.set_skin_id(owned.id);
        skin.set_purchase_date(owned.since);
        skin.set_last_played(owned.since);
        skin.set_duration(purse.GetTimeLeft(ItemType::Skin, owned.id));
        // Indexed by Loan, so the words must stay in the order None, Trial, Rental.
        constexpr const char* Words[] = {"permanent", "trial", "rent"};
        skin.set_owned_status(Words[int(owned.loan)]);
        const auto parts = purse.wornParts.find(owned.id);
        // Three parts are written for each skin, even if he has never changed it, so that the
        // position tells the part.
        for (int i = 0; i < 3; ++i) skin.add_parts(parts == purse.wornParts.end() ? 0 : parts->second.at(i));
    }
    return list;
}

/// Mounts and maps are told in the same way.
template <class List, class Item>
List ListSceneries(const Purse& purse, ItemType type, Item* (List::*add)(), void (Item::*setId)(std::int32_t)) {
    // The messages differ in the names of their adder and id setter, so these come in as member
    // pointers, from which List and Item are deduced. The other setters must have the same names
    // in each Item.
    List list;
    for (const auto& owned : purse.GetAll(type)) {
        Item& item = *(list.*add)();
        (item.*setId)(owned.id);
        item.set_purchase_date(owned.since);
        item.set_last_played(owned.since);
        item.set_duration(purse.GetTimeLeft(type, owned.id));
    }
    return list;
}

/// Things that are told by their ids alone.
template <class List>
List ListIds(const Purse& purse, ItemType type, void (List::*add)(std::int32_t)) {
    List list;
    for (const auto& owned : purse.GetAll(type)) (list.*add)(owned.id);
    return list;
}

/// Things of which there can be several.
template <class List, class Item>
List ListStacks(const Purse& purse, ItemType type, Item* (List::*add)(), void (Item::*setId)(std::int32_t)) {
    List list;
    for (const auto& owned : purse.GetAll(type)) {
        Item& item = *(list.*add)();
        (item.*setId)(owned.id);
        item.set_qty(owned.amount);
    }
    return list;
}

AccountModel::CurrencyInfo ListBalances(const Purse& purse) {
    AccountModel::CurrencyInfo balances;
    balances.set_coin(purse.GetBalance(CurrencyType::ORI));
    balances.set_citrine(purse.GetBalance(CurrencyType::Citrine));
    balances.set_lotus(purse.GetBalance(CurrencyType::Lotus));
    return balances;
}

AccountModel::RuneInventory ListRunes(const Purse& purse) {
    AccountModel::RuneInventory list;
    // Unpacked by position: the order of the fields in Rune matters here.
    for (const auto& [itemId, runeId] : purse.GetRunes()) {
        AccountModel::RuneItemInfo& rune = *list.add_pages();
        rune.set_rune_item_id(itemId);
        rune.set_rune_id(runeId);
    }
    return list;
}

/// The last digits of a part's look tell the part: 1 to 3 in the hundreds.
int WearPart(Purse& purse, int skin, int part) {
    constexpr int InvalidSkin = 200, InvalidPart = 202;
    // For 12345 the hundreds digit is 3, which gives place 2, the last one. A digit of 0 or above
    // 3 is refused below, and so is a part of 0.
    const int place = part / 100 % 10 - 1;
    if (!purse.Has(ItemType::Skin, skin)) return InvalidSkin;
    if (place < 0 || place > 2) return InvalidPart;
    // The first change of a skin creates its entry with three zeros, so the other two places keep
    // the skin's own look.
    purse.wornParts[skin].at(std::size_t(place)) = part;
    return Done;
}

void ServePurse(BackEnd& backEnd) {
    auto& purse = backEnd.Know<Purse>();
    const auto answer = [&](const char* list, auto write) {
        // The handlers stay when this function has returned, so `write` is copied into them. They
        // read the purse anew at each request and need no word of changes.
        backEnd.Answer(std::string("GET api/account/") + list, [&purse, write](const auto&) { return write(purse); });
    };
    answer("Currency", ListBalances);
    answer("Inventory/Ksatriya", ListHeroes);
    answer("Inventory/Skin", ListSkins);
    answer("Inventory/Rune", ListRunes);
    answer("Inventory/Skin/Part", [](const Purse& all) {
        return ListIds(all, ItemType::SkinPart, &AccountModel::SkinPartInventory::add_skinparts);
    });
    answer("Inventory/Frame", [](const Purse& all) {
        return ListIds(all, ItemType::Frame, &AccountModel::FrameInventoryResult::add_frame_id);
    });
    answer("Inventory/Avatar", [](const Purse& all) {
        return ListIds(all, ItemType::Avatar, &AccountModel::AvatarInventoryResult::add_avatar_id);
    });
    answer("Inventory/Item", [](const Purse& all) {
        return ListStacks(all, ItemType::Item, &AccountModel::InventoryItemResult::add_itemlist,
                          &AccountModel::ItemSingle::set_item_id);
    });
    answer("Inventory/Box", [](const Purse& all) {
        return ListStacks(all, ItemType::Box, &AccountModel::BoxInventoryResult::add_box_list,
                          &AccountModel::BoxInfo::set_box_id);
    });
    answer("Inventory/Vahana", [](const Purse& all) {
        return ListSceneries(all, ItemType::Vahana, &AccountModel::VahanaSkinInventoryResult::add_vahana_skins,
                             &AccountModel::VahanaSkinInventoryItem::set_vahana_skin_id);
    });
    answer("Inventory/Map", [](const Purse& all) {
        return ListSceneries(all, ItemType::MapSkin, &AccountModel::MapSkinInventoryResult::add_map_skins,
                             &AccountModel::MapSkinInventoryItem::set_map_skin_id);
    });
    backEnd.Answer("POST api/account/Preparation/Loadout/Skin/Edit", [&purse](const BackEnd::Request& request) {
        return Code<AccountModel::UpdatePreparationLoadoutResult>(
            WearPart(purse, Number(request, "skin"), Number(request, "part")));
    });
}
PEERS_SERVE(ServePurse);
PEERS_KEEP("purse", Purse);

}  // namespace
}  // namespace Peers
