// The player's account: profile, rank, what is owned and equipped, what is released.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Services {

namespace Account = trivanta::services::account::model;

class AccountService : public ServiceOf<AccountService> {
public:
    using RuneInventory = std::vector<std::pair<int, Account::RuneItemInfo>>;

    AccountService() : ServiceOf(ServiceConnections::Current().AccountServiceUrl, "{0}, AccountService.{1} : {2}") {}

    /// The text of a reply's `response_code`.
    static std::string ParseErrorCode(int code);

    // ---- The player ----
    auto Logout() { return Post<Account::LogoutResult>("api/account/Logout"); }
    /// Whether the player may see what is in testing. False also when there is no answer.
    Engine::Task<bool> Tester();
    auto GetAccountInfo(int userId) { return Get<Account::AccountInfo>({"api/account/{}", userId}); }
    auto GetAchievementBadge() { return Get<Account::AchievementBadgeResult>("api/account/Badge"); }
    auto UpdateRole(int role) { return Put<Account::UpdateAccountInfo>("api/account/Role", {{"role", role}}); }
    auto UpdatePlayingTime(int playingTime) {
        return Put<Account::UpdateAccountInfo>("api/account/PlayingTime", {{"time", playingTime}});
    }
    auto UpdateAchievementBadge(int slotIndex, int achievementId) {
        return Put<Account::UpdateAccountInfo>("api/account/Badge",
                                               {{"achievement", achievementId}, {"slot", slotIndex}}, "UpdateBadge");
    }
    auto GetKarmaChangelog() { return Get<Account::KarmaChangelogResult>("api/account/Karma/Changelog"); }
    auto GetCurrencyInfo() { return Get<Account::CurrencyInfo>("api/account/Currency"); }
    /// Pages count from 1; a `targetId` below 1 means the player.
    auto MatchHistory(int page, int count, int targetId) {
        const std::string target = targetId >= 1 ? fmt::format("&target_id={}", targetId) : "";
        return Get<Account::MatchHistoryResult>(
            fmt::format("api/account/LastPlayed?page={}&count={}{}", std::max(page, 1), count, target));
    }
    auto GetBoost() { return Get<Account::BoostResult>("api/account/Boost"); }
    auto GetAccountRank() { return Get<Account::RankInfo>("api/account/Rank"); }
    auto GetAccountHighestRank() { return Get<Account::RankHighestInfo>("api/account/Rank/Highest"); }
    auto GetAccountHighestRank(int userId) {
        return Get<Account::RankHighestInfo>({"api/account/Rank/Highest/{}", userId});
    }
    auto GetRankChangelog(int roomId) {
        return Get<Account::RankChangelogResult>({"api/account/Rank/Changelog?room={}", roomId});
    }
    auto GetSeasonReward() { return Get<Account::SeasonResult>("api/account/Season"); }
    auto Tutorial() { return Get<Account::TutorialResult>("api/account/Tutorial"); }
    auto UpdateTutorial(int stage) {
        return Post<Account::UpdateTutorialResult>("api/account/Tutorial", {{"tutorial", stage}});
    }
    auto UpdateTutorialV2(int stage) {
        return Post<Account::UpdateTutorialResult>("api/account/Tutorial/V2", {{"tutorial", stage}});
    }
    /// Sends three answers; those that lack are added as 0.
    auto UpdateQuestioner(std::vector<int>& answer) {
        answer.resize(std::max<std::size_t>(answer.size(), 3));
        return Post<Account::UpdateTutorialResult>("api/account/Tutorial/Questioner",
                                                   {{"q1", answer[0]}, {"q2", answer[1]}, {"q3", answer[2]}});
    }

    // ---- What the player owns ----
    auto GetInventoryKsatriya() { return Get<Account::KsatriyaInventory>("api/account/Inventory/Ksatriya"); }
    auto GetKsatriyaStatistic(int ksatriyaId) {
        return Get<Account::KsatriyaStatisticResult>({"api/account/Inventory/Ksatriya/{}", ksatriyaId});
    }
    auto GetInventorySkin() { return Get<Account::KsatriyaSkinInventory>("api/account/Inventory/Skin"); }
    auto GetInventorySkinPart() { return Get<Account::SkinPartInventory>("api/account/Inventory/Skin/Part"); }
    /// The runes by their item id, in the order of the inventory.
    Engine::Task<DataReply<RuneInventory>> GetInventoryRune();
    auto RuneMerge(int runeItemId1, int runeItemId2) {
        return Post<Account::RuneForgeMergeResult>("api/account/Inventory/Rune/Merge",
                                                   {{"runeItemId1", runeItemId1}, {"runeItemId2", runeItemId2}});
    }
    auto RuneForge(int runeItemId1, int runeItemId2) {
        return Post<Account::RuneForgeMergeResult>("api/account/Inventory/Rune/Forge",
                                                   {{"runeItemId1", runeItemId1}, {"runeItemId2", runeItemId2}});
    }
    auto RuneMergePreview(int leftRune, int rightRune) {
        return Get<Account::RuneMergeResult>(
            {"api/account/Inventory/Rune/Merge/Preview?left_rune={}&right_rune={}", leftRune, rightRune});
    }
    auto RuneForgePreview(int leftRuneLevel, int rightRuneLevel) {
        return Get<Account::RuneForgeResult>(
            {"api/account/Inventory/Rune/Forge/Preview?left_rune_level={}&right_rune_level={}", leftRuneLevel,
             rightRuneLevel});
    }
    auto InventoryItem() { return Get<Account::InventoryItemResult>("api/account/Inventory/Item"); }
    auto InventoryItemUse(int itemId) {
        return Post<Account::UpdateInventoryItemResult>("api/account/Inventory/Item", {{"item", itemId}});
    }
    auto UpdateSkinPart(int ksatriyaSkinId, int skinPartId) {
        return Post<Account::UpdatePreparationLoadoutResult>("api/account/Preparation/Loadout/Skin/Edit",
                                                             {{"skin", ksatriyaSkinId}, {"part", skinPartId}});
    }
    auto FrameInventory() { return Get<Account::FrameInventoryResult>("api/account/Inventory/Frame"); }
    auto AvatarInventory() { return Get<Account::AvatarInventoryResult>("api/account/Inventory/Avatar"); }
    auto BoxInventory() { return Get<Account::BoxInventoryResult>("api/account/Inventory/Box"); }
    auto OpenBox(int boxId) { return Post<Account::OpenBoxResult>("api/account/Inventory/Box", {{"box_id", boxId}}); }
    auto OpenBox(int boxId, int count) {
        return Post<Account::OpenBoxResult>("api/account/v2/Inventory/Box", {{"box_id", boxId}, {"count", count}});
    }
    auto VahanaSkinInventory() { return Get<Account::VahanaSkinInventoryResult>("api/account/Inventory/Vahana"); }
    auto MapSkinInventory() { return Get<Account::MapSkinInventoryResult>("api/account/Inventory/Map"); }

    // ---- What is released, free or in testing ----
    auto ReleasedKsatriya() { return Get<Account::ReleasedKsatriyaResult>("api/account/Ksatriya/Release"); }
    auto ReleasedKsatriyaSkin() {
        return Get<Account::ReleasedKsatriyaSkinResult>("api/account/Ksatriya/Skin/Release");
    }
    auto KsatriyaFreeRotation() { return Get<Account::KsatritaFreeRotationResult>("api/account/Ksatriya/Free"); }
    auto KsatriyaTesting() { return Get<Account::KsatritaFreeRotationResult>("api/account/Ksatriya/Test"); }
    auto SkinTesting() { return Get<Account::KsatritaFreeRotationResult>("api/account/Skin/Test"); }
    auto ReleasedKsatriyaSkinPart() {
        return Get<Account::ReleasedKsatriyaSkinPartResult>("api/account/Ksatriya/Part/Release");
    }
    auto SkinPartTesting() { return Get<Account::KsatriyaSkinPartTestResult>("api/account/Skin/Part/Test"); }
    auto ReleasedVahanaSkin() { return Get<Account::ReleasedVahanaSkinResult>("api/account/Vahana/Release"); }
    auto VahanaSkinTesting() { return Get<Account::VahanaSkinTestResult>("api/account/Vahana/Test"); }
    auto ReleasedMapSkin() { return Get<Account::ReleasedMapSkinResult>("api/account/Map/Release"); }
    auto MapSkinTesting() { return Get<Account::MapSkinTestResult>("api/account/Map/Test"); }
    auto ReleasedAvatar() { return Get<Account::ReleasedAvatarResult>("api/account/Avatar/Release"); }
    auto ReleasedFrame() { return Get<Account::ReleasedFrameResult>("api/account/Frame/Release"); }

    // ---- Fragments of heroes and skins: a full set makes one ----
    auto KsatriyaFragment() { return Get<Account::FragmentResult>("api/account/Fragment/Ksatriya"); }
    auto KsatriyaSkinFragment() { return Get<Account::FragmentResult>("api/account/Fragment/KsatriyaSkin"); }
    auto KsatriyaFragmentInventory() {
        return Get<Account::FragmentInventoryResult>("api/account/Inventory/Fragment/Ksatriya");
    }
    auto KsatriyaSkinFragmentInventory() {
        return Get<Account::FragmentInventoryResult>("api/account/Inventory/Fragment/KsatriyaSkin",
                                                     "FragmentInventory");
    }
    auto ExchangeKsatriyaFragment(int ksatriyaId) {
        return Post<Account::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/Ksatriya",
                                                            {{"ksatriya", ksatriyaId}});
    }
    auto ExchangeKsatriyaSkinFragment(int ksatriyaSkinId) {
        return Post<Account::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/KsatriyaSkin",
                                                            {{"ksatriyaskin", ksatriyaSkinId}});
    }
    auto SellKsatriyaFragment(int ksatriyaId, int amount) {
        return Put<Account::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/Ksatriya",
                                                           {{"ksatriya", ksatriyaId}, {"amount", amount}});
    }
    auto SellKsatriyaSkinFragment(int ksatriyaSkinId, int amount) {
        return Put<Account::UpdateInventoryFragmentResult>("api/account/Inventory/Fragment/KsatriyaSkin",
                                                           {{"ksatriyaskin", ksatriyaSkinId}, {"amount", amount}});
    }

    // ---- Rune pages: pages count from 1 here, slot 0 is the white rune's ----
    auto GetYantraInfo() { return Get<Account::YantraInfo>("api/account/Yantra", LogBody); }
    auto GetYantraInfo(int userId, int page) {
        return Get<Account::YantraInfo>({"api/account/Yantra/{}/{}", userId, page}, LogBody);
    }
    auto GetYantraInfo2() { return Get<Account::YantraInfo2>("api/account/v2/Yantra", LogBody); }
    auto GetYantraInfo2(int userId, int page) {
        return Get<Account::YantraInfo2>({"api/account/v2/Yantra/{}/{}", userId, page}, LogBody);
    }
    auto GetYantraInfo3() { return Get<Account::YantraInfo3>("api/account/v3/Yantra", LogBody); }
    auto UpdateYantraSlot(int page, int slot, int runeItemId) {
        return Put<Account::UpdateYantra>("api/account/Yantra",
                                          {{"page", page}, {"slot", slot}, {"rune_id", runeItemId}}, LogBody);
    }
    auto UpdateYantraName(int page, const std::string& newName) {
        return Put<Account::UpdateYantra>("api/account/Yantra/Changename", {{"page", page}, {"newName", newName}},
                                          LogBody);
    }
    auto CreateYantra(const std::string& name) {
        return Post<Account::UpdateYantra>("api/account/Yantra", {{"name", name}}, LogBody);
    }
    auto ClearYantraPage(int page) {
        return Delete<Account::ClearYantra>("api/account/Yantra", {{"page", page}}, LogBody);
    }
    auto RecommendedYantraKsatriya() {
        return Get<Account::RecommendedYantraKsatriyaResult>("api/account/Yantra/Recommended/Ksatriya", LogBody);
    }
    auto RecommendedYantra() {
        return Get<Account::RecommendedYantraResult>("api/account/Yantra/Recommended", LogBody);
    }
    auto ApplyRecommendedYantra(int recommendedId, int yantraPage) {
        return Post<Account::UpdateYantra>("api/account/Yantra/Recommended",
                                           {{"yantra", recommendedId}, {"page", yantraPage}}, LogBody);
    }
    auto PurchaseYantraPage() { return Post<Account::UpdateYantra>("api/account/V4/Yantra", {}, LogBody); }
    auto GetYantraPagePrice() { return Get<Account::YantraPagePriceResult>("api/account/V4/Yantra/Price", LogBody); }

    // ---- Rewards ----
    auto RateUs() { return Post<Account::RateUsResult>("api/account/Rate"); }
    auto ActiveVoucher() { return Get<Account::ActiveVoucherResult>("api/account/Voucher"); }
    auto ShareBattle(int roomId) {
        return Post<Account::UpdateAccountInfo>("api/account/Share/Battle", {{"room", roomId}});
    }

    // ---- Builds and loadouts ----
    auto GetEquipmentBuilds() { return Get<Account::EquipmentBuildsResult>("api/account/Preparation/Build"); }
    auto UpdateBuildName(int ksatriyaId, int page, const std::string& newName) {
        return Put<Account::UpdateBuildNameResult>("api/account/Preparation/Build/ChangeName",
                                                   {{"ksatriyaId", ksatriyaId}, {"page", page}, {"newName", newName}});
    }
    auto UpdateBuildItem(int ksatriyaId, int page, int slot, int newEquipmentId) {
        return Put<Account::UpdateBuildResult>(
            "api/account/Preparation/Build/Edit",
            {{"ksatriya_id", ksatriyaId}, {"page", page}, {"slot", slot}, {"newEquipmentId", newEquipmentId}});
    }
    auto GetPreparationLoadout() { return Get<Account::PreparationLoadoutResult>("api/account/Preparation/Loadout"); }
    auto UpdatePreparationLoadout(int ksatriyaId, int equipmentPage, int skinId, int mantraId, int yantraPage) {
        return Put<Account::UpdatePreparationLoadoutResult>("api/account/Preparation/Loadout/Edit",
                                                            {{"ksatriyaId", ksatriyaId},
                                                             {"equipmentPage", equipmentPage},
                                                             {"skinId", skinId},
                                                             {"mantraId", mantraId},
                                                             {"yantraPage", yantraPage}});
    }
};

}  // namespace Services
