// The player's account: profile, rank, what is owned and equipped, what is released.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Services {

namespace AccountModel = trivanta::services::account::model;

// Nearly all methods here are thin wrappers: the template argument names the schema type of the
// reply, the function names the HTTP verb, and the first argument is the path below the account
// service's URL. A path in braces comes with the values for its placeholders, and a list of pairs
// holds the named fields to send. One path often serves several verbs, so the verb matters as much
// as the path. Field names are spelled differently from call to call (`ksatriyaId`, `ksatriya_id`,
// `ksatriya`), so copy them exactly.
class AccountService : public ServiceOf<AccountService> {
public:
    using RuneInventory = std::vector<std::pair<int, AccountModel::RuneItemInfo>>;

    // The URL is taken from the current connections when the service is made. The second argument
    // is a pattern with three places that the base fills.
    AccountService() : ServiceOf(ServiceConnections::Current().AccountServiceUrl, "{0}, AccountService.{1} : {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- The player ----
    auto Logout() { return Post<AccountModel::LogoutResult>("api/account/Logout"); }
    /// Whether the player may see what is in testing. False also when there is no answer.
    Engine::Task<DataReply<bool>> Tester();
    // The id becomes part of the path: 42 asks for `api/account/42`.
    auto GetAccountInfo(int userId) { return Get<AccountModel::AccountInfo>({"api/account/{}", userId}); }
    auto GetAchievementBadge() { return Get<AccountModel::AchievementBadgeResult>("api/account/Badge"); }
    auto UpdateRole(int role) { return Put<AccountModel::UpdateAccountInfo>("api/account/Role", {{"role", role}}); }
    auto UpdatePlayingTime(int playingTime) {
        return Put<AccountModel::UpdateAccountInfo>("api/account/PlayingTime", {{"time", playingTime}});
    }
    // The slot comes first here but second among the fields. Both are plain ints, so swapped
    // arguments compile without a word. `GetAchievementBadge` reads from the same path with GET.
    auto UpdateAchievementBadge(int slotIndex, int achievementId) {
        return Put<AccountModel::UpdateAccountInfo>(
            "api/account/Badge", {{"achievement", achievementId}, {"slot", slotIndex}}, "UpdateBadge");
    }
    auto GetKarmaChangelog() { return Get<AccountModel::KarmaChangelogResult>("api/account/Karma/Changelog"); }
    auto GetCurrencyInfo() { return Get<AccountModel::CurrencyInfo>("api/account/Currency"); }
    /// Pages count from 1; a `targetId` below 1 means the player.
    auto MatchHistory(int page, int count, int targetId) {
        // The parameter is left out altogether for the player himself, not sent as 0.
        const std::string target = targetId >= 1 ? fmt::format("&target_id={}", targetId) : "";
        // A page below 1 becomes 1, while `count` goes out as given. `MatchHistory(0, 20, 0)` asks
        // for `?page=1&count=20`, and `MatchHistory(2, 20, 42)` for
        // `?page=2&count=20&target_id=42`.
        return Get<AccountModel::MatchHistoryResult>(
            fmt::format("api/account/LastPlayed?page={}&count={}{}", std::max(page, 1), count, target));
    }
    auto GetBoost() { return Get<AccountModel::BoostResult>("api/account/Boost"); }
    auto GetAccountRank() { return Get<AccountModel::RankInfo>("api/account/Rank"); }
    auto GetAccountHighestRank() { return Get<AccountModel::RankHighestInfo>("api/account/Rank/Highest"); }
    // Differs from the overload without arguments only by the id at the end of the path; the reply
    // has the same type.
    auto GetAccountHighestRank(int userId) {
        return Get<AccountModel::RankHighestInfo>({"api/account/Rank/Highest/{}", userId});
    }
    // The room goes into the query, not into the path: room 7 asks for `Changelog?room=7`.
    auto GetRankChangelog(int roomId) {
        return Get<AccountModel::RankChangelogResult>({"api/account/Rank/Changelog?room={}", roomId});
    }
    auto GetSeasonReward() { return Get<AccountModel::SeasonResult>("api/account/Season"); }
    auto Tutorial() { return Get<AccountModel::TutorialResult>("api/account/Tutorial"); }
    auto UpdateTutorial(int stage) {
        return Post<AccountModel::UpdateTutorialResult>("api/account/Tutorial", {{"tutorial", stage}});
    }
    // Sends the same field and reads the same type as `UpdateTutorial`; only the path differs.
    auto UpdateTutorialV2(int stage) {
        return Post<AccountModel::UpdateTutorialResult>("api/account/Tutorial/V2", {{"tutorial", stage}});
    }
    /// Sends three answers; missing ones are sent as 0.
    auto UpdateQuestioner(std::vector<int>& answer) {
        // Lengthens the caller's own vector, as it comes by reference: {4} is {4, 0, 0}
        // afterwards. Without this the indexes below could run past the end. A longer vector keeps
        // its size, but only its first three answers are sent.
        answer.resize(std::max<std::size_t>(answer.size(), 3));
        return Post<AccountModel::UpdateTutorialResult>("api/account/Tutorial/Questioner",
                                                        {{"q1", answer[0]}, {"q2", answer[1]}, {"q3", answer[2]}});
    }

    // ---- What the player owns ----
    auto GetInventoryKsatriya() { return Get<AccountModel::KsatriyaInventory>("api/account/Inventory/Ksatriya"); }
    auto GetKsatriyaStatistic(int ksatriyaId) {
        return Get<AccountModel::KsatriyaStatisticResult>({"api/account/Inventory/Ksatriya/{}", ksatriyaId});
    }
    auto GetInventorySkin() { return Get<AccountModel::KsatriyaSkinInventory>("api/account/Inventory/Skin"); }
    auto GetInventorySkinPart() { return Get<AccountModel::SkinPartInventory>("api/account/Inventory/Skin/Part"); }
    /// The runes by their item id, in the order of the inventory.
    Engine::Task<DataReply<RuneInventory>> GetInventoryRune();
    // Takes the item ids of two runes, the same ids that `GetInventoryRune` gives as the first of
    // each pair. Merging and forging share a reply type and differ in the path alone.
    auto RuneMerge(int runeItemId1, int runeItemId2) {
        return Post<AccountModel::RuneForgeMergeResult>("api/account/Inventory/Rune/Merge",
                                                        {{"runeItemId1", runeItemId1}, {"runeItemId2", runeItemId2}});
    }
    auto RuneForge(int runeItemId1, int runeItemId2) {
        return Post<AccountModel::RuneForgeMergeResult>("api/account/Inventory/Rune/Forge",
                                                        {{"runeItemId1", runeItemId1}, {"runeItemId2", runeItemId2}});
    }
    // The preview asks with GET and carries both runes in the query, whereas `RuneMerge` posts
    // them as fields. Its reply has a type of its own.
    auto RuneMergePreview(int leftRune, int rightRune) {
        return Get<AccountModel::RuneMergeResult>(
            {"api/account/Inventory/Rune/Merge/Preview?left_rune={}&right_rune={}", leftRune, rightRune});
    }
    // Wants the levels of the two runes, not their item ids, so the arguments of `RuneForge` can't
    // be passed on here. Two runes of level 3 ask for `?left_rune_level=3&right_rune_level=3`.
    auto RuneForgePreview(int leftRuneLevel, int rightRuneLevel) {
        return Get<AccountModel::RuneForgeResult>(
            {"api/account/Inventory/Rune/Forge/Preview?left_rune_level={}&right_rune_level={}", leftRuneLevel,
             rightRuneLevel});
    }
    auto InventoryItem() { return Get<AccountModel::InventoryItemResult>("api/account/Inventory/Item"); }
    // Posts to the path from which `InventoryItem` reads. No amount is sent, just the item's id.
    auto InventoryItemUse(int itemId) {
        return Post<AccountModel::UpdateInventoryItemResult>("api/account/Inventory/Item", {{"item", itemId}});
    }
    // Belongs to the loadout by its path and its reply type, though it stands among the inventory.
    // It is a POST, unlike `UpdatePreparationLoadout`, which is a PUT.
    auto UpdateSkinPart(int ksatriyaSkinId, int skinPartId) {
        return Post<AccountModel::UpdatePreparationLoadoutResult>("api/account/Preparation/Loadout/Skin/Edit",
                                                                  {{"skin", ksatriyaSkinId}, {"part", skinPartId}});
    }
    auto FrameInventory() { return Get<AccountModel::FrameInventoryResult>("api/account/Inventory/Frame"); }
    auto AvatarInventory() { return Get<AccountModel::AvatarInventoryResult>("api/account/Inventory/Avatar"); }
    auto BoxInventory() { return Get<AccountModel::BoxInventoryResult>("api/account/Inventory/Box"); }
    auto OpenBox(int boxId) {
        return Post<AccountModel::OpenBoxResult>("api/account/Inventory/Box", {{"box_id", boxId}});
    }
    // Goes to the v2 path, so `OpenBox(5, 1)` and `OpenBox(5)` are different requests: the latter
    // goes to the older path and sends no count.
    auto OpenBox(int boxId, int count) {
        return Post<AccountModel::OpenBoxResult>("api/account/v2/Inventory/Box", {{"box_id", boxId}, {"count", count}});
    }
    auto VahanaSkinInventory() { return Get<AccountModel::VahanaSkinInventoryResult>("api/account/Inventory/Vahana"); }
    auto MapSkinInventory() { return Get<AccountModel::MapSkinInventoryResult>("api/account/Inventory/Map"); }

    // ---- What is released, free or in testing ----
    auto ReleasedKsatriya() { return Get<AccountModel::ReleasedKsatriyaResult>("api/account/Ksatriya/Release"); }
    auto ReleasedKsatriyaSkin() {
        return Get<AccountModel::ReleasedKsatriyaSkinResult>("api/account/Ksatriya/Skin/Release");
    }
    auto KsatriyaFreeRotation() { return Get<AccountModel::KsatritaFreeRotationResult>("api/account/Ksatriya/Free"); }
    auto KsatriyaTesting() { return Get<AccountModel::KsatritaFreeRotationResult>("api/account/Ksatriya/Test"); }
    // Skins in testing come in the same reply type as the free heroes and the heroes in testing.
    // The type doesn't show which of the three lists one holds; the caller has to remember what
    // was asked.
    auto SkinTesting() { return Get<AccountModel::KsatritaFreeRotationResult>("api/account/Skin/Test"); }
    auto ReleasedKsatriyaSkinPart() {
        return Get<AccountModel::ReleasedKsatriyaSkinPartResult>("api/account/Ksatriya/Part/Release");
    }
    auto SkinPartTesting() { return Get<AccountModel::KsatriyaSkinPartTestResult>("api/account/Skin/Part/Test"); }
    auto ReleasedVahanaSkin() { return Get<AccountModel::ReleasedVahanaSkinResult>("api/account/Vahana/Release"); }
    auto VahanaSkinTesting() { return Get<AccountModel::VahanaSkinTestResult>("api/account/Vahana/Test"); }
    auto ReleasedMapSkin() { return Get<AccountModel::ReleasedMapSkinResult>("api/account/Map/Release"); }
    auto MapSkinTesting() { return Get<AccountModel::MapSkinTestResult>("api/account/Map/Test"); }
    auto ReleasedAvatar() { return Get<AccountModel::ReleasedAvatarResult>("api/account/Avatar/Release"); }
    auto ReleasedFrame() { return Get<AccountModel::ReleasedFrameResult>("api/account/Frame/Release"); }

    // ---- Fragments of heroes and skins: a full set makes one ----
    auto KsatriyaFragment() { return Get<AccountModel::FragmentResult>("api/account/Fragment/Ksatriya"); }
    // Has the reply type of `KsatriyaFragment`, so here too only the path decides whether the
    // fragments are of heroes or of skins.
    auto KsatriyaSkinFragment() { return Get<AccountModel::FragmentResult>("api/account/Fragment/KsatriyaSkin"); }
    auto KsatriyaFragmentInventory() {
        return Get<AccountModel::FragmentInventoryResult>("api/account/Inventory/Fragment/Ksatriya");
    }
    auto KsatriyaSkinFragmentInventory() {
        return Get<AccountModel::FragmentInventoryResult>("api/account/Inventory/Fragment/KsatriyaSkin",
                                                          "FragmentInventory");
    }
    // The verb alone separates exchanging from selling: POST on this path exchanges, and PUT in
    // `SellKsatriyaFragment` sells. The amount isn't sent here, only the hero.
    auto ExchangeKsatriyaFragment(int ksatriyaId) {
        return Post<AccountModel::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/Ksatriya",
                                                                 {{"ksatriya", ksatriyaId}});
    }
    auto ExchangeKsatriyaSkinFragment(int ksatriyaSkinId) {
        return Post<AccountModel::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/KsatriyaSkin",
                                                                 {{"ksatriyaskin", ksatriyaSkinId}});
    }
    auto SellKsatriyaFragment(int ksatriyaId, int amount) {
        return Put<AccountModel::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/Ksatriya",
                                                                {{"ksatriya", ksatriyaId}, {"amount", amount}});
    }
    // Takes the skin's id first and then the amount, as `SellKsatriyaFragment` does with the
    // hero's. Its field is written `ksatriyaskin`, in small letters throughout.
    auto SellKsatriyaSkinFragment(int ksatriyaSkinId, int amount) {
        return Put<AccountModel::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/KsatriyaSkin",
                                                                {{"ksatriyaskin", ksatriyaSkinId}, {"amount", amount}});
    }

    // ---- Rune pages: pages count from 1 here, slot 0 is the white rune's ----
    auto GetYantraInfo() { return Get<AccountModel::YantraInfo>("api/account/Yantra", LogBody); }
    // Asks for one page of the given user: user 42 and page 1 give `api/account/Yantra/42/1`. The
    // overload without arguments names neither user nor page.
    auto GetYantraInfo(int userId, int page) {
        return Get<AccountModel::YantraInfo>({"api/account/Yantra/{}/{}", userId, page}, LogBody);
    }
    // Each version of the path has its own reply type, so code that reads `YantraInfo` can't
    // simply be moved to v2 or v3.
    auto GetYantraInfo2() { return Get<AccountModel::YantraInfo2>("api/account/v2/Yantra", LogBody); }
    auto GetYantraInfo2(int userId, int page) {
        return Get<AccountModel::YantraInfo2>({"api/account/v2/Yantra/{}/{}", userId, page}, LogBody);
    }
    auto GetYantraInfo3() { return Get<AccountModel::YantraInfo3>("api/account/v3/Yantra", LogBody); }
    // The rune's item id travels as `rune_id`. Filling the white rune's slot on the second page
    // means page 2 and slot 0.
    auto UpdateYantraSlot(int page, int slot, int runeItemId) {
        return Put<AccountModel::UpdateYantra>("api/account/Yantra",
                                               {{"page", page}, {"slot", slot}, {"rune_id", runeItemId}}, LogBody);
    }
    auto UpdateYantraName(int page, const std::string& newName) {
        return Put<AccountModel::UpdateYantra>("api/account/Yantra/Changename", {{"page", page}, {"newName", newName}},
                                               LogBody);
    }
    // Sends just the name; no page number goes with it. The same path takes PUT for a slot and
    // DELETE for clearing a page.
    auto CreateYantra(const std::string& name) {
        return Post<AccountModel::UpdateYantra>("api/account/Yantra", {{"name", name}}, LogBody);
    }
    auto ClearYantraPage(int page) {
        return Delete<AccountModel::ClearYantra>("api/account/Yantra", {{"page", page}}, LogBody);
    }
    auto RecommendedYantraKsatriya() {
        return Get<AccountModel::RecommendedYantraKsatriyaResult>("api/account/Yantra/Recommended/Ksatriya", LogBody);
    }
    auto RecommendedYantra() {
        return Get<AccountModel::RecommendedYantraResult>("api/account/Yantra/Recommended", LogBody);
    }
    // The id of the recommendation is sent as `yantra`, and `page` is the player's own page. Both
    // are ints, so mind their order.
    auto ApplyRecommendedYantra(int recommendedId, int yantraPage) {
        return Post<AccountModel::UpdateYantra>("api/account/Yantra/Recommended",
                                                {{"yantra", recommendedId}, {"page", yantraPage}}, LogBody);
    }
    // There are no fields to send; the empty pair of braces holds their place so that `LogBody`
    // can follow as the third argument.
    auto PurchaseYantraPage() { return Post<AccountModel::UpdateYantra>("api/account/V4/Yantra", {}, LogBody); }
    auto GetYantraPagePrice() {
        return Get<AccountModel::YantraPagePriceResult>("api/account/V4/Yantra/Price", LogBody);
    }

    // ---- Rewards ----
    auto RateUs() { return Post<AccountModel::RateUsResult>("api/account/Rate"); }
    auto ActiveVoucher() { return Get<AccountModel::ActiveVoucherResult>("api/account/Voucher"); }
    // Replies with the same type as the updates of role, playing time and badge, though it is a
    // POST and they are PUTs.
    auto ShareBattle(int roomId) {
        return Post<AccountModel::UpdateAccountInfo>("api/account/Share/Battle", {{"room", roomId}});
    }

    // ---- Builds and loadouts ----
    auto GetEquipmentBuilds() { return Get<AccountModel::EquipmentBuildsResult>("api/account/Preparation/Build"); }
    // The hero's field is `ksatriyaId` here but `ksatriya_id` in `UpdateBuildItem`, although both
    // edit the same builds.
    auto UpdateBuildName(int ksatriyaId, int page, const std::string& newName) {
        return Put<AccountModel::UpdateBuildNameResult>(
            "api/account/Preparation/Build/ChangeName",
            {{"ksatriyaId", ksatriyaId}, {"page", page}, {"newName", newName}});
    }
    // Four ints in a row: hero, page, slot and the new equipment. The compiler can't notice a
    // wrong order. One call changes a single slot.
    auto UpdateBuildItem(int ksatriyaId, int page, int slot, int newEquipmentId) {
        return Put<AccountModel::UpdateBuildResult>(
            "api/account/Preparation/Build/Edit",
            {{"ksatriya_id", ksatriyaId}, {"page", page}, {"slot", slot}, {"newEquipmentId", newEquipmentId}});
    }
    auto GetPreparationLoadout() {
        return Get<AccountModel::PreparationLoadoutResult>("api/account/Preparation/Loadout");
    }
    // All five parts go out in each call and none has a default. Whoever wants to change only the
    // skin must therefore also have the equipment page, the mantra and the rune page at hand, for
    // instance from `GetPreparationLoadout`.
    auto UpdatePreparationLoadout(int ksatriyaId, int equipmentPage, int skinId, int mantraId, int yantraPage) {
        return Put<AccountModel::UpdatePreparationLoadoutResult>("api/account/Preparation/Loadout/Edit",
                                                                 {{"ksatriyaId", ksatriyaId},
                                                                  {"equipmentPage", equipmentPage},
                                                                  {"skinId", skinId},
                                                                  {"mantraId", mantraId},
                                                                  {"yantraPage", yantraPage}});
    }
};

}  // namespace Services
