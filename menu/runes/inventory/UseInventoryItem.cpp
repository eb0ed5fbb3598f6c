/*
 * Carries a use of an inventory item from the question to the result. `UseInventoryItem` sends
 * fragments to the hero's screen, asks how many for a stack of boxes, and lets `ChooseQuestion`
 * find the question for the rest. After a yes, `OpenBoxes` or `UseOne` sends the request, calls
 * `onUsed` and then shows what came of it. Since the player can move on during each wait,
 * `isLookedAt` is tested again before he is asked.
 */
#include "menu/runes/inventory/UseInventoryItem.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Heroes.h"
#include "client/session/Items.h"
#include "client/session/Missions.h"
#include "client/session/Vouchers.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Format.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using namespace Client;
using namespace Client::SessionData;
using Engine::Ref;
using Foundation::Busy, Foundation::MenuManager;
using Game::KsatriyaId, Game::KsatriyaSkinId;
using LocalizedData::GetLocalizedValue;

namespace {

constexpr const char* Source = DataCollection::UseInventory;

// Both kinds are used on the guild screen and need the same milestone.
bool IsVrata(int item) { return ItemData::IsParinamaVrata(item) || ItemData::IsRestuVrata(item); }

/// The text for the key with the value in it. When the content has no such text, returns `otherwise`.
std::string Say(const char* key, const std::string& value, const std::string& otherwise) {
    const std::string& word = GetLocalizedValue(key);
    // The '|' marks the place of the value. A text without it can't show the value, so
    // `otherwise`, which already contains it, is taken.
    return word.find('|') == word.npos ? otherwise : MenuUtility::FillIn(word, value);
}

// ---- The question before ----

/// The question for a voucher. Only one voucher of a kind can be active, and a better one replaces it. Nothing when
/// this one can't be used.
Task<std::optional<std::string>> AskForVoucher(int item, std::string plainQuestion, Ref<Busy> loading,
                                               std::function<bool()> isLookedAt) {
    constexpr int MostReads = 3;
    Found<AccountModel::ActiveVoucherResult> active;
    {
        const auto busy = loading->Begin();
        // The first read passes false and the repeats pass true, the value with which `UseOne` has
        // the vouchers read anew. The loop ends at the first answer.
        for (int read = 0; read < MostReads && !active; ++read) active = co_await GetActiveVoucher(read > 0);
    }
    // Without knowing the active vouchers, the player can't be warned that one would be replaced,
    // so the use ends here.
    if (!active) co_return std::nullopt;
    const auto& vouchers = active->active_vouchers();
    const auto same = std::ranges::find_if(vouchers, [item](const AccountModel::ActiveVoucherItem& each) {
        // The number without its last two digits is the kind, and these digits are the rank: 4105
        // and 4110 are both of kind 41, with ranks 5 and 10. Undeclared vouchers are passed over.
        return IsDeclared(ItemId(each.voucher_item_id())) && each.voucher_item_id() / 100 == item / 100;
    });
    if (same == vouchers.end()) co_return plainQuestion;
    const int other = same->voucher_item_id();
    const std::string name = co_await GetItemString(ItemId(other), LocalizedParameter::Name);
    // With 4105 active, 4110 may replace it. An equal rank is refused like a lower one.
    if (other % 100 < item % 100) {
        co_return Say("inventory_useitemreplace", name,
                      "You already have 1 active voucher: " + name +
                          ". Using another voucher will automatically delete the previous one and replace it. \nDo you "
                          "want to continue?");
    }
    // The name was awaited, so the player may have left by now. He then gets no notice about an
    // item he no longer looks at.
    if (!isLookedAt()) co_return std::nullopt;
    co_await ShowNotice("", Say("inventory_useitemrestricted", name,
                                "Unable to use a voucher with a lower amount than the current active one's. "
                                "\nCurrently active voucher: " +
                                    name));
    co_return std::nullopt;
}

/// The question for an item. Nothing when it can't be used now; then the player was told why.
Task<std::optional<std::string>> ChooseQuestion(QuantitativeItem item, Ref<Busy> loading,
                                                std::function<bool()> isLookedAt) {
    constexpr int GuildMilestone = 10;
    const std::string question = GetLocalizedValue("inventory_useconfirmation");
    // Boxes have no conditions, and the tests below apply to item numbers only.
    if (item.itemType != ItemType::Item) co_return question;
    if (ItemData::IsChangeName(item.itemId)) co_return GetLocalizedValue("inventory_changenameconfirmation");
    if (ItemData::IsForNextPurchase(item.itemId))
        co_return co_await AskForVoucher(item.itemId, question, loading, isLookedAt);
    if (!IsVrata(item.itemId)) co_return question;
    const Answer isUnlocked = co_await BeginnerMilestoneClaimedStatusById(GuildMilestone);
    if (isUnlocked == Answer::Yes) co_return GetLocalizedValue("inventory_restuvrataconfirmation");
    // Any answer but yes refuses the item, but only a definite no is explained, because otherwise
    // it isn't known that the feature is locked.
    if (isUnlocked == Answer::No && isLookedAt()) {
        co_await ShowNotice("", "Vrata feature is locked. You have to clear the Beginner Milestone first.");
    }
    co_return std::nullopt;
}

// ---- The result ----

/// If the player has the hero or the skin already, the trial card is converted to Lotus. Otherwise he can now use it
/// for a while.
void ShowTrial(int card, const std::vector<QuantitativeItem>& given) {
    // A first entry of currency means that the card was converted.
    if (!given.empty() && given.front().itemType == ItemType::Currency) {
        std::int64_t sum = 0;
        for (const QuantitativeItem& each : given) {
            // Only the currency of the first entry is counted: 10 and 5 of it with 3 of another
            // make 15.
            const bool isSame = each.itemType == ItemType::Currency && each.itemId == given.front().itemId;
            sum += isSame ? each.qty : 0;
        }
        const std::string amount = std::to_string(sum);
        if (MenuManager* const place = MenuManager::GetInstance()) {
            Engine::Sound::Post("Play_Get_Currency_2", place->GetObject());
        }
        ShowNotification(
            Say("inventory_itemconverted", amount, Engine::Format("Item converted to {0} Lotus!", amount)));
    } else if (ItemData::IsKsatriyaTrial(card)) {
        Forget(ShowNewKsatriya(KsatriyaId(ItemData::GetOwner(card)), Source, KsatriyaViewState::TrialKsatriya));
    } else {
        // For a skin card the owner is the skin itself, so it isn't divided by 100 as in `UseOne`,
        // which needs the hero.
        Forget(ShowNewSkin(KsatriyaSkinId(ItemData::GetOwner(card)), Source, KsatriyaViewState::TrialSkin));
    }
}

// Sends one use to the back end and then shows the result according to the item's type. Types
// other than consumables and trial cards end without a message, though `onUsed` has been called
// for them too.
Task<void> UseOne(int item, Ref<Busy> loading, std::function<void()> onUsed) {
    const auto type = InventoryItemType(ItemData::GetInt(item, ItemParameter::Type));
    const bool isSkin = type == InventoryItemType::TrialCardKsatriyaSkin;
    // A skin is of no use without its hero, so this is checked before the card is spent. If the
    // answer is neither yes nor no, nothing is sent and no error is shown here.
    if (isSkin) {
        const Answer hasHero = co_await IsKsatriyaOwned(KsatriyaId(ItemData::GetOwner(item) / 100));
        if (hasHero == Answer::No) co_await ShowErrorPopup(GetLocalizedValue("inventory_noksatriya"));
        if (hasHero != Answer::Yes) co_return;
    }
    Found<AccountModel::UpdateInventoryItemResult> reply;
    {
        // The block ends the busy sign with the request, before any message appears.
        const auto busy = loading->Begin();
        reply = co_await UseItem(item);
    }
    onUsed();
    Forget(GetActiveVoucher(true));  // other screens show the active vouchers
    if (!reply) co_return;
    if (type == InventoryItemType::Consumable) {
        const std::string name = co_await GetItemString(ItemId(item), LocalizedParameter::Name);
        ShowNotification(Say("inventory_itemused", name, name + " used."));
        DataCollection::UseConsumable(item, Source);
    } else if (isSkin || type == InventoryItemType::TrialCardKsatriya) {
        ShowTrial(item, ToItems(reply->items()));
    }
}

/// The analytics services are told of most rewards when these are shown.
Task<void> OpenBoxes(int box, int amount, Ref<Busy> loading, std::function<void()> onUsed) {
    std::vector<QuantitativeItem> given;
    {
        const auto busy = loading->Begin();
        // One box and several boxes have separate requests with different replies. Both end up in
        // `given`, so the rest needs no distinction.
        if (amount == 1) {
            const auto reply = co_await OpenBox(box);
            if (reply) given = ToItems(reply->items());
        } else {
            const auto items = co_await OpenBox(box, amount);
            if (items) given = ToItems(*items);
        }
    }
    onUsed();
    // Covers a failed request as well as boxes without content. In both cases there is no
    // animation and no report.
    if (given.empty()) co_return;
    co_await ShowBoxOpening(ItemData::GetBoxAnimationType(BoxItemId(box)));
    if (MenuManager* const place = MenuManager::GetInstance()) {
        Engine::Sound::Post("Play_Using_Item", place->GetObject());
    }
    DataCollection::OpenRandomBox(box, amount, Source);
    // Has to come before `ShowRewards`, which takes the list over.
    for (const QuantitativeItem& item : given) {  // items of events, which `ShowRewards` doesn't report
        if (item.itemType != ItemType::Item || IsReportedWithRewards(item.itemId)) continue;
        DataCollection::GetToken(item.itemId, item.qty, Source);
    }
    co_await ShowRewards(std::move(given), Source);
}

}  // namespace

Task<void> UseInventoryItem(QuantitativeItem item, Ref<Busy> loading, std::function<bool()> isSelected,
                            std::function<void()> onUsed) {
    const int id = item.itemId;
    if (item.itemType == ItemType::KsaFragment) MenuManager::Show("ksatriyadetail", {KsatriyaId(id)});
    if (item.itemType == ItemType::SkinFragment) MenuManager::Show("ksatriyadetail", {KsatriyaSkinId(id)});
    const bool isBox = item.itemType == ItemType::Box;
    // Fragments end here too, after their screen was opened above. Nothing is used up for them and
    // `onUsed` isn't called.
    if (item.qty < 1 || (!isBox && item.itemType != ItemType::Item)) co_return;
    // For a stack the choice of a number is the confirmation, so no second question follows.
    // Cancelling gives -1, which opens nothing.
    if (isBox && item.qty > 1) {
        const int amount = co_await AskHowMany(item);
        if (amount > 0) co_await OpenBoxes(id, amount, loading, onUsed);
        co_return;
    }
    // The path is stored now, before the first wait for a question. Later calls compare it with
    // the path of that moment.
    const auto isLookedAt = [place = MenuManager::GetCurrentPath(), isSelected] {
        return MenuManager::GetCurrentPath() == place && isSelected();
    };
    const auto question = co_await ChooseQuestion(item, loading, isLookedAt);
    // Finding the question may have taken several requests, so the player's place is tested once
    // more before the popup opens.
    if (!question || !isLookedAt()) co_return;
    if (co_await AskConfirmation(*question) < 1) co_return;
    // Larger stacks have returned above, so exactly one box is left.
    if (isBox) co_return co_await OpenBoxes(id, 1, loading, onUsed);
    if (!ItemData::IsChangeName(id) && !IsVrata(id)) co_return co_await UseOne(id, loading, onUsed);
    // Nothing has been used at this point, so `onUsed` isn't called.
    MenuManager::Show(IsVrata(id) ? "guild" : "profile/overview");  // that is where the item is used
}

}  // namespace Menu::Runes
