/*
 * Keeps the player's items and boxes, uses and opens them, and finds the texts to show for them.
 * After a use, the cell of the stock is dropped, and the granted items from the reply decide what
 * else is refreshed. Texts come from the local tables first; the data service is asked only where
 * those have none, and its answers stay in two caches. A voucher's text also needs the name of its
 * goods, which leads through the shop's data and back into the same search for texts.
 */
#include "client/session/Items.h"

#include "client/analytics/DataCollection.h"
#include "client/ids/AvatarId.h"
#include "client/session/SessionData.h"
#include "client/session/Shop.h"
#include "client/tables/ItemData.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "game/tables/YantraData.h"
#include "services/clients/AccountService.h"
#include "services/clients/DataService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/DataServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Client::SessionData {

Cell<FoundList<AccountModel::ItemSingle>> inventoryItem(10, {.holds = ItemType::Item});

namespace {

Cell<FoundList<AccountModel::BoxInfo>> inventoryBox(10, {.holds = ItemType::Box});

constexpr int LargestBatch = 10;

// The used stock has to be named, since `items` tells only what came in, not what was spent.
void RefreshUsed(CellBase& used, const auto& items) {
    used.Invalidate();
    RefreshGranted(items, DataCollection::UseInventory);
}

}  // namespace

Task<FoundList<AccountModel::ItemSingle>> GetInventoryItemData(bool forceUpdate) {
    if (forceUpdate) inventoryItem.Invalidate();
    return inventoryItem.Get(UserId(), &AccountService::InventoryItem, &AccountModel::InventoryItemResult::itemlist);
}

Task<FoundList<AccountModel::BoxInfo>> GetInventoryBoxData() {
    return inventoryBox.Get(UserId(), &AccountService::BoxInventory, &AccountModel::BoxInventoryResult::box_list);
}

// Compares the stock as last known with one fetched now, past the cell. Only a loss counts: 3
// pieces that became 2, or an item that is gone. New items and larger numbers don't.
Task<bool> HasSpentItem() {
    // Has to be read before `Set` below puts the new list in its place.
    const auto before = inventoryItem.Known();
    const auto now = co_await Ask(AccountService::Instance().InventoryItem(), {.isPolled = true});
    if (now) inventoryItem.Set({now, now->itemlist()}, 0);  // what is gone now isn't taken for the next draw's price
    // Without both lists there is nothing to compare, so the answer is no rather than a guess.
    if (!before || !now) co_return false;
    co_return std::ranges::any_of(*before, [&left = now->itemlist()](const AccountModel::ItemSingle& item) {
        const auto same = std::ranges::find(left, item.item_id(), &AccountModel::ItemSingle::item_id);
        // The test for a missing item comes first: there is no entry then whose number could be
        // read.
        return same == left.end() || same->qty() < item.qty();
    });
}

// Asks whether the item is listed at all; the number of pieces isn't looked at.
Task<Answer> IsItemAvailable(ItemId id) {
    return Any(GetInventoryItemData(false), With(&AccountModel::ItemSingle::item_id, int(id)));
}

Task<Found<AccountModel::UpdateInventoryItemResult>> UseItem(int id) {
    return Ask(AccountService::Instance().InventoryItemUse(id), Accepted, inventoryItem,
               saleData,  // tickets make things cheaper
               [](const auto& reply) { RefreshUsed(inventoryItem, reply.items()); });
}

Task<Found<AccountModel::OpenBoxResult>> OpenBox(int id) {
    return Ask(AccountService::Instance().OpenBox(id), Accepted, inventoryBox,
               [](const auto& reply) { RefreshUsed(inventoryBox, reply.items()); });
}

// Opens the boxes in batches, one after the other: for 25 the requests are for 10, 10 and 5. An
// amount of 0 or less sends none and gives an empty list. The loop also stops when another user
// has signed in meanwhile, so that his boxes aren't opened.
Task<Found<std::vector<AccountModel::Item>>> OpenBox(int id, int amount) {
    std::vector<AccountModel::Item> obtained;
    const auto owner = UserId();
    for (int left = amount; left > 0 && UserId() == owner; left -= LargestBatch) {
        const auto reply = co_await AccountService::Instance().OpenBox(id, std::min(left, LargestBatch));
        // The result isn't used: a refused batch doesn't end the loop, and what the earlier ones
        // brought is kept.
        co_await Succeeded(reply, Accepted);
        Merge(obtained, reply.message.items());
        if (reply.status == noAnswer) break;  // the next request wouldn't be answered either
    }
    // Once for all batches, and also after a lost answer: the back end may have opened those boxes
    // all the same.
    RefreshUsed(inventoryBox, obtained);
    co_return obtained;
}

// ---- Names ----

namespace {

constexpr double Forever = std::numeric_limits<double>::infinity();
using Names = Cells<int, Found<DataModel::ItemData>>;
// Two caches, because the keys are bare numbers: an item and a box with the same number would
// share an entry otherwise.
Names cachedItemData(Forever), cachedBoxData(Forever);

const std::string& InvalidItem() { return LocalizedData::GetLocalizedValue("inventory_invaliditem"); }

/// The back end has a name, and nothing else that could be read.
bool IsName(LocalizedParameter parameter) {
    using enum LocalizedParameter;
    return parameter == Name || parameter == Description || parameter == Topic;
}

// An unknown thing gives the text for invalid items, whatever was asked for. A known one gives an
// empty text if the parameter is none of those that `IsName` accepts.
Task<std::string> ReadName(Task<Found<DataModel::ItemData>> answer, LocalizedParameter parameter) {
    const auto known = co_await std::move(answer);
    if (!known) co_return InvalidItem();
    co_return IsName(parameter) ? known->name() : "";
}

Task<std::string> FindItemText(ItemId id, LocalizedParameter parameter) {
    std::string text = LocalizedData::GetInventoryItemString(id, parameter);
    // A local text makes a finished task, without any request.
    if (!text.empty()) return Task<std::string>::Of(std::move(text));
    return ReadName(cachedItemData[int(id)].Get([id] { return DataService::Instance().Item(int(id)); }), parameter);
}

// The texts hold a break as two characters, a backslash and an n; this makes a real one of them.
std::string BreakLines(std::string_view text) { return Engine::Fill(text, {{"\\n", "\n"}}); }

/// The name of the thing for which a voucher is.
Task<std::string> NameGoods(int shopId) {
    using namespace LocalizedData;
    using enum LocalizedParameter;
    const auto goods = co_await GetShopItemData(shopId);
    if (!goods) co_return InvalidItem();
    // What the number means depends on the type beside it, so it is turned into an id only within
    // the cases.
    const int id = goods->shop_item_id();
    switch (ItemType(goods->shop_item_type())) {
        case ItemType::Currency:
            co_return TextOf(CurrencyType(id));
        case ItemType::Ksatriya:
            co_return GetKsatriyaString(Game::KsatriyaId(id), Name);
        case ItemType::Skin:
            co_return GetKsatriyaSkinString(Game::KsatriyaSkinId(id), Name);
        case ItemType::Yantra:
            co_return GetRuneName(id);
        case ItemType::Item:
            co_return co_await FindItemText(ItemId(id), Name);  // a voucher for a voucher isn't followed further
        case ItemType::Box:
            co_return co_await GetBoxString(BoxItemId(id), Name);
        case ItemType::Frame:
            co_return GetAvatarFrameString(FrameId(id), Name);
        case ItemType::Avatar:
            co_return "Avatar";
        case ItemType::Vahana:
            co_return GetVahanaSkinString(Game::VahanaSkinId(id), Name);
        default:
            co_return InvalidItem();
    }
}

}  // namespace

std::string GetRuneName(int id) {
    // White runes have an id type of their own and are shown without a level. Another rune called
    // "Fire" with level 3 becomes "Fire Lv.3".
    if (Game::YantraData::Rune(Game::RuneId(id)).IsWhite()) {
        return LocalizedData::GetRuneString(Game::WhiteRuneId(id), LocalizedParameter::Name);
    }
    const std::string name = LocalizedData::GetRuneString(Game::RuneId(id), LocalizedParameter::Name);
    return Say("{0} Lv.{1}", name, Game::YantraData::GetRuneLevel(id));
}

Task<std::string> GetItemString(ItemId id, LocalizedParameter parameter) {
    std::string text = co_await FindItemText(id, parameter);
    if (ItemData::IsVoucher(int(id))) {
        // The goods are looked up for every text of a voucher, also for one without the
        // placeholder, which then stays as it is.
        const std::string goods = co_await NameGoods(ItemData::GetOwner(int(id)));
        text = Engine::Fill(text, {{"{item_name}", goods}});
    }
    // Comes after the goods' name is filled in, so that breaks in that name are turned as well.
    co_return BreakLines(text);
}

Task<std::string> GetBoxString(BoxItemId id, LocalizedParameter parameter) {
    std::string text = LocalizedData::GetBoxItemString(id, parameter);
    if (text.empty()) {
        text = co_await ReadName(cachedBoxData[int(id)].Get([id] { return DataService::Instance().Box(int(id)); }),
                                 parameter);
    }
    co_return BreakLines(text);
}

}  // namespace Client::SessionData
