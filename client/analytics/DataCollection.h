// `DataCollection`: tells the analytics services what happened to the player.
//
//     DataCollection::GetKsatriya(hero, DataCollection::KsatriyaShop);
//
// One call reports one thing. Most of them name an action source, the screen or flow that caused the change. Nothing
// waits for an answer, and a refusal costs one line of the log.
#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

#include "client/ids/ItemId.h"
#include "client/ids/ItemType.h"
#include "client/ids/TutorialState.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/MantraId.h"
#include "game/ids/RuneId.h"
#include "game/ids/VahanaSkinId.h"
#include "services/clients/ids/AccountType.h"
#include "services/clients/ids/CurrencyType.h"

namespace Client::DataCollection {

// ---- Action sources ----

inline constexpr char KsatriyaDetailPurchase[] = "DA_KsatriyaDetailPurchase",
                      VahanaDetailPurchase[] = "DA_VahanaDetailPurchase", FeaturedShop[] = "DA_FeaturedShop",
                      KsatriyaShop[] = "DA_KsatriyaShop", SkinShop[] = "DA_SkinShop",
                      RentSkinShop[] = "DA_RentSkinShop", LotusShop[] = "DA_LotusShop", ItemShop[] = "DA_ItemShop",
                      GachaShop[] = "DA_GachaShop", LottoShop[] = "DA_LottoShop",
                      VahanaSkinShop[] = "DA_VahanaSkinShop", YantraShop[] = "DA_YantraShop",
                      EventItemExchange[] = "DA_EventItemExchange", OfferShop[] = "DA_OfferShop",
                      EventExpenditure[] = "DA_EventExpenditure", ClaimMail[] = "DA_ClaimMail",
                      ClaimDailyLogin[] = "DA_ClaimDailyLogin", ClaimAchievement[] = "DA_ClaimAchievement",
                      ClaimDailyMission[] = "DA_ClaimDailyMission", ClaimDailyActivity[] = "DA_ClaimDailyActivity",
                      ClaimWeeklyActivity[] = "DA_ClaimWeeklyActivity", ClaimEventMission[] = "DA_ClaimEventMission",
                      ClaimGuildMission[] = "DA_ClaimGuildMission", ClaimVoucher[] = "DA_ClaimVoucher",
                      UseInventory[] = "DA_UseInventory", ChangeName[] = "DA_ChangeName",
                      ForgeYantra[] = "DA_ForgeYantra", MergeYantra[] = "DA_MergeYantra",
                      YantraPagePurchase[] = "DA_YantraPagePurchase", CheckInGuild[] = "DA_CheckInGuild",
                      DonateGuild[] = "DA_DonateGuild", ChangeGuildName[] = "DA_ChangeGuildName",
                      CreateGuild[] = "DA_CreateGuild", ClearTutorial[] = "DA_ClearTutorial",
                      ClearDailyMission[] = "DA_ClearDailyMission", ClearGuildMission[] = "DA_ClearGuildMission",
                      ClearBeginnerMission[] = "DA_ClearBeginnerMission", ClearEventMission[] = "DA_ClearEventMission",
                      ClearEventAnniversaryMission[] = "DA_ClearEventAnniversaryMission",
                      ClearEventNewPlayerMission[] = "DA_ClearEventNewPlayerMission",
                      ClearEventGachaMission[] = "DA_ClearEventGachaMission", PlayMatch[] = "DA_PlayMatch",
                      PlayGuildMinigame[] = "DA_PlayGuildMinigame", CitrinePurchase[] = "DA_CitrinePurchase";

// ---- Why a start failed ----

inline constexpr char DownloadFailedConnection[] = "UA_DownloadASBFailed_ConnectionProblem",
                      DownloadFailedMaintenance[] = "UA_DownloadASBFailed_CheckMaintenance",
                      DownloadFailedCheckAssetInfo[] = "UA_DownloadASBFailed_CheckAssetInfo",
                      DownloadFailedDownloadAssetInfo[] = "UA_DownloadASBFailed_DownloadAssetInfo",
                      DownloadFailedDownloadAssetBundle[] = "UA_DownloadASBFailed_DownloadAssetBundle",
                      DownloadFailedOutdatedVersion[] = "UA_DownloadASBFailed_OutdatedVersion",
                      DownloadFailedInvalidAsset[] = "UA_DownloadASBFailed_InvalidAsset",
                      DownloadFailedOthers[] = "UA_DownloadASBFailed_Others";

// ---- What calls are made with ----

ENGINE_ENUM(QuestStatus, std::int32_t, Accept = 0, Clear = 1, Fail = 2, Abandon = 3, Timeover = 4);
ENGINE_ENUM(EquipStatus, std::int32_t, Equip = 0, Unequip = 1);
ENGINE_ENUM(StageStatus, std::int32_t, Start = 0, Win = 1, Lose = 2, Draw = 3, Quit = 4, Timeout = 5, Error = 6);

/// What the player was doing, as the service that keeps records numbers it.
ENGINE_ENUM(Activity, std::int32_t, None = 0, ShopPurchase = 6, Quest = 9, Bonus = 10, StagePlay = 14, Booster = 16,
            EquipmentGain = 22, BoxOpening = 33, TutorialFinished = 54);

/// An id as its enumeration has it, or as the number that came in a message.
template <class... Ids>
struct IdOf {
    constexpr IdOf(std::int32_t number) : number(number) {}  // NOLINT
    template <class Id>
        requires(std::same_as<Id, Ids> || ...)
    constexpr IdOf(Id id) : number(static_cast<std::int32_t>(id)) {}  // NOLINT

    std::int32_t number;
};
using Hero = IdOf<Game::KsatriyaId>;
using Skin = IdOf<Game::KsatriyaSkinId>;
using Mount = IdOf<Game::VahanaSkinId>;
using Rune = IdOf<Game::RuneId, Game::WhiteRuneId>;
using Thing = IdOf<ItemId>;
/// A bundle when it comes from the featured shop.
using Box = IdOf<BoxItemId, BundleItemId>;
using Currency = IdOf<Services::CurrencyType>;
using Account = IdOf<Services::AccountType>;

/// Which match it was, as the back end numbers it.
struct Stage {
    int gameMode = 0, matchId = 0, roomId = 0;
};

// ---- Start, login, tutorial ----

void FailedDownloadAssetBundle(const std::string& downloadState);
void SuccessfullyDownloadAssetBundle();
void LoginFailed(Account accountType);
/// Makes the signed-in player the one of whom all further events tell.
void Join();
void LoginApp(Account accountType);
/// 1 is intermediate, 2 an expert.
void BasicTutorialOption(int expertiseChoice, bool skipTutorial);
void TrackTutorial(TutorialState tutorialState);
/// Sends nothing.
inline void AccessMenu(const std::string& menu) {}
/// Writes only into the log.
void LevelUpCharacter(Hero ksatriya, int levelTo, int levelFrom);

// ---- Shop and draws ----

void TopSellingKsatriya(Hero ksatriya, Currency currency);
void TopSellingSkin(Skin skin);
void TopRentSkin(Hero ksatriya, Skin skin, const std::string& ksaName, const std::string& skinName);
/// Type -1 is a bundle, named by the shop's entry.
void TopSellingFeaturedBundle(int shopItemType, int shopItemId, int shopId, int amount);
void TopSellingLotusShop(int itemId, IdOf<ItemType> itemType, int amount);
void TopSellingItem(int itemId, IdOf<ItemType> itemType, int amount);
/// Paid with real money, in that currency.
void BuyProduct(const std::string& product, float price, const std::string& currency);
void PlayLottoCount(int amount);
void GetLottoFeaturedPrize(int rank);
void PlayGachaCount(int amount);
void GetGachaFeaturedPrize(int rank);

// ---- Gains, uses, runes ----

void GetKsatriya(Hero ksatriya, const std::string& actionSource);
void GetKsatriyaSkin(Skin skin, const std::string& actionSource);
void GetKsatriyaSkinPart(Skin skin, int skinPart1, int skinPart2, int skinPart3);
void GetVahanaSkin(Mount vahanaSkin, const std::string& actionSource);
void GetRandomBox(Box box, int amount, const std::string& actionSource);
void OpenRandomBox(Box box, int amount, const std::string& actionSource);
/// Without an activity, it follows from the action source.
void GetConsumable(Thing item, int amount, const std::string& actionSource, Activity activity = Activity::None);
void UseConsumable(Thing item, const std::string& actionSource);
void GetToken(Thing item, int amount, const std::string& actionSource, Activity activity = Activity::None);
void UseToken(Thing item, int amount, const std::string& actionSource);
void GetRune(Rune rune, int amount, const std::string& actionSource, Activity activity = Activity::None);
void EquipRune(Rune rune, int runeLevel, EquipStatus status);
void DismissRune(Rune rune, const std::string& actionSource);
void GetYantraPage(int page, const std::string& actionSource);
void UnlockedRuneSlot(int slot);
void UseRecommendedYantraSet(Hero ksatriya, const std::string& presetName);

// ---- Missions, events, daily rewards ----

void TrackDailyLogin(int monthlyClaimedCount);
void ClaimDailyActivityReward(int energyId);
void ClaimWeeklyActivityReward(int energyId);
void TrackNewPlayerMission(int day);
void PlayQuest(int questId, QuestStatus status, const std::string& actionSource);
void PlayQuestEvent(int missionId, int eventId, QuestStatus status, const std::string& actionSource);
void TrackEventKsatriya(int rewardId);
/// The event whose screen was opened last: `PlayQuestEvent` tells of its missions.
void SetEventType(const std::string& eventType, const std::string& eventName);

// ---- Matches and currency ----

void LoginAsCharacter(Skin playerSkin);
/// `playTime` in seconds.
void PlayStage(Hero ksatriya, const Stage& stage, StageStatus status, int playTime);
void PlayStageWithInfrastructure(Hero ksatriya, const Stage& stage, Rune whiteRune,
                                 const std::vector<Game::RuneId>& equippedRunes);
void PlayStageWithSkill(Hero ksatriya, const Stage& stage, IdOf<Game::MantraId> mantra);
void PlayStageWithEquipment(Hero ksatriya, const Stage& stage, const std::vector<Game::EquipmentId>& equipments);
/// Sends nothing without an action source.
void UpdateCurrency(Currency currency, int oldValue, int newValue, const std::string& actionSource);

// ---- Rules ----

/// "Rank Mode" and the like; empty for a mode without a name.
std::string_view GetCurrentStage(int gameMode, int matchId);
Activity GetCurrentEntity(std::string_view actionSource);

}  // namespace Client::DataCollection
