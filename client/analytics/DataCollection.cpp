// The events and records, one after the other. Two services hear of most things: one gets events, with their parameters
// in a fixed order; the other keeps records, which it uploads later.
#include "client/analytics/DataCollection.h"

#include "client/tables/ItemData.h"
#include "client/tables/MissionData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/Analytics.h"
#include "engine/device/Device.h"
#include "game/ids/GameModeId.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/YantraData.h"
#include "services/clients/Credential.h"

namespace Client::DataCollection {

using namespace Game;
using Engine::Json;
using Services::CurrencyType;
using enum LocalizedParameter;

namespace {

// Without a credential the id is the text "-1", so what is sent before a login still has a value
// in its user field.
std::string CurrentUser() {
    const Services::Credential& credential = Services::Credential::Current();
    return credential ? std::to_string(credential.UserId()) : "-1";
}

// What lasts between calls: the user that `Send` and `Record` put first, and the event that
// `SetEventType` names for `PlayQuestEvent` and `TrackEventKsatriya`. The user is read when the
// state is built, so a later login shows only after `Join` has read it again.
struct State {
    std::string playerUuid = CurrentUser();
    std::string currEventName, currEventType;
};
std::optional<State> current;

// Builds the state on first use, so the credential is read then and not at program start. After
// `Clear` the next call starts over, with the user read anew and no event set.
State& Current() {
    if (!current) current.emplace();
    return *current;
}
// Runs at teardown. Without it, a later start in the same process would go on with the old user
// and event.
void Clear() { current.reset(); }
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

// ---- The two services ----

using Values = std::initializer_list<std::pair<const char*, Json>>;

// Sets the user's field first and then the others as the caller lists them, so reordering a list
// at a call changes the order in which the service's fields are set.
Json MakeObject(const char* firstName, const std::string& first, const Values& others) {
    Json object;
    object.Set(firstName, first);
    for (const auto& [name, value] : others) object.Set(name, value);
    return object;
}

/// `refusal` is the line that the log gets when the service refuses; {0} in it is the answer.
template <class... Args>
void SendFor(const std::string& user, const char* event, const Values& parameters,
             fmt::format_string<std::string, Args...> refusal, Args... args) {
    // The answer's name is passed ahead of `args`, which is why the callers' own placeholders
    // count from {1}. `fmt::format_string` checks the line against the arguments at compile time:
    // a line may leave an argument out, but can't ask for one that isn't passed. A refused event
    // is only logged, not sent again.
    const auto answer = Engine::Device::Current().analytics.SendEvent(event, MakeObject("user_id", user, parameters));
    if (answer != Engine::AnalyticsAnswer::Ok) Engine::Log::Info(refusal, TextOf(answer), std::move(args)...);
}
template <class... Args>
void Send(const char* event, const Values& parameters, fmt::format_string<std::string, Args...> refusal, Args... args) {
    // Takes the user from the state. Events that can come before a login call `SendFor`
    // themselves, with an empty user.
    SendFor(Current().playerUuid, event, parameters, refusal, std::move(args)...);
}

// Records name the user "player", where events say "user_id". Among the functions here only `Join`
// asks for the upload.
void Record(const char* kind, const Values& values) {
    Engine::Device::Current().analytics.AddRecord(kind, MakeObject("player", Current().playerUuid, values));
}

/// Sent in place of a hero where none is concerned.
constexpr char NoCharacter[] = "-";

// `activity` is written as its number, so renumbering the enum would change what records already
// written mean.
void RecordItem(const char* kind, const std::string& character, const std::string& item, int quantity,
                Activity activity, const std::string& actionSource) {
    Record(kind, {{"character", character},
                  {"item", item},
                  {"quantity", quantity},
                  {"activity", int(activity)},
                  {"source", actionSource}});
}

/// How the services are told that the player got a thing, or lost it.
struct ItemRow {
    // `title` serves the log only. `parameter` is the event's field for the item, which runes set
    // to "rune_id"; the record says "item" in either case.
    const char *record, *event, *title;
    const char* parameter = "item_id";
};
// Tells both services of one item. The source goes to both, as "source" in the record and as
// "category" in the event, but the activity reaches the record only.
void TellOfItem(const ItemRow& row, const std::string& item, int quantity, Activity activity,
                const std::string& actionSource) {
    RecordItem(row.record, NoCharacter, item, quantity, activity, actionSource);
    Send(row.event, {{row.parameter, item}, {"item_quantity", quantity}, {"category", actionSource}}, "== UA {1}: {0}",
         row.title);
}

// ---- What things are called: the id's name, and the player's word for it ----

template <class Id>
std::string IdName(Id id, const std::string& name) {
    // The id comes first, so two things with the same localized name still stay apart in the data.
    return TextOf(id) + "_" + name;
}
std::string NameOfHero(KsatriyaId id) { return IdName(id, LocalizedData::GetKsatriyaString(id, Name)); }
std::string NameOfHero(Hero hero) { return NameOfHero(KsatriyaId(hero.number)); }
// A skin's number is its hero's number times 100 plus a variant, and whole-number division drops
// the variant: 1203 belongs to hero 12.
std::string NameOfHeroOf(Skin skin) { return NameOfHero(KsatriyaId(skin.number / 100)); }
std::string RoleOf(Hero hero) { return KsatriyaData::GetString(KsatriyaId(hero.number), Flavor::Role); }
std::string NameOfSkin(Skin skin) {
    const auto id = KsatriyaSkinId(skin.number);
    return IdName(id, LocalizedData::GetKsatriyaSkinString(id, Name));
}
std::string NameOfItem(Thing item) {
    const auto id = ItemId(item.number);
    return IdName(id, LocalizedData::GetInventoryItemString(id, Name));
}
std::string NameOfBundle(int number) {
    const auto id = BundleItemId(number);
    return IdName(id, LocalizedData::GetBundleItemString(id, Name));
}
std::string NameOfBox(int number) {
    const auto id = BoxItemId(number);
    return IdName(id, LocalizedData::GetBoxItemString(id, Name));
}
// The source decides which table the number belongs to: from the featured shop it is a bundle's
// number, from elsewhere a box's. A wrong source would therefore give the name of another thing.
std::string NameOfBox(Box box, const std::string& actionSource) {
    return actionSource == FeaturedShop ? NameOfBundle(box.number) : NameOfBox(box.number);
}
std::string NameOfRune(Rune rune) {
    // White runes have an id type of their own, and with it their own texts, although their
    // numbers are also valid for the table of runes, which tells the two kinds apart.
    if (YantraData::Rune(RuneId(rune.number)).IsWhite()) {
        const auto id = WhiteRuneId(rune.number);
        return IdName(id, LocalizedData::GetRuneString(id, Name));
    }
    return IdName(RuneId(rune.number), LocalizedData::GetRuneString(RuneId(rune.number), Name));
}
std::string NameOfCurrency(Currency currency) { return TextOf(CurrencyType(currency.number)); }
std::string NameOfAccount(Account account) { return TextOf(Services::AccountType(account.number)); }

// A custom match has the match id 0, so the room's id is the only part that tells two of them
// apart.
std::string StageId(const Stage& stage) { return fmt::format("RoomId {0}_MatchID {1}", stage.roomId, stage.matchId); }
std::string StageMode(const Stage& stage) { return std::string(GetCurrentStage(stage.gameMode, stage.matchId)); }

/// The names with commas between them. Empty places are left out, but when the last one is empty the comma before it
/// stays.
template <class Id>
std::string ListOf(const std::vector<Id>& ids, const std::function<std::string(Id)>& name) {
    std::string list;
    // Whether a comma follows depends on the position, not on what comes after it: A, NONE, B
    // gives "A, B", while A, NONE gives "A, ".
    for (std::size_t i = 0; i < ids.size(); ++i) {
        if (ids[i] != Id::NONE) list += name(ids[i]) + (i + 1 < ids.size() ? ", " : "");
    }
    return list;
}

// An activity named by the caller wins. `None` asks for the one that belongs to the source, and
// that can be `None` again.
Activity ActivityOr(Activity given, const std::string& actionSource) {
    return given != Activity::None ? given : GetCurrentEntity(actionSource);
}

}  // namespace

// ---- Start, login, tutorial ----

void FailedDownloadAssetBundle(const std::string& downloadState) {
    // Sent with an empty user and not through `Send`, so that the shared state isn't built, and no
    // user read into it, before a login.
    SendFor("", "FailedDownloadAssetBundle", {{"state", downloadState}}, "== UA FailedDownloadAssetBundle: {0} | {1}",
            downloadState);
}

void SuccessfullyDownloadAssetBundle() {
    // Goes to the service with the event's name alone, so it has no user field at all, whereas a
    // failed download sends an empty one.
    const auto answer = Engine::Device::Current().analytics.SendEvent("SuccessfullyDownloadAssetBundle");
    if (answer != Engine::AnalyticsAnswer::Ok) {
        Engine::Log::Info("== UA SuccessfullyDownloadAssetBundle: {0}", TextOf(answer));
    }
}

void LoginFailed(Account accountType) {
    const std::string account = NameOfAccount(accountType);
    SendFor("", "LoginFailed", {{"account_type", account}}, "== UA LoginFailed: {0} | accountType {1}", account);
}

// Has to run once the credential is there, and before whatever is to be booked on the new user: it
// replaces the id that the state took earlier, which may be "-1". The upload is asked for after
// the join's own record is added, so that this record can go with it.
void Join() {
    Current().playerUuid = CurrentUser();
    Record("PlayerJoined", {});
    Engine::Device::Current().analytics.UploadRecords();
}

// Takes the user from the state and not from the credential, so after a change of user `Join` has
// to come first. Otherwise the login is booked on the earlier one.
void LoginApp(Account accountType) {
    const std::string version = Engine::App::Current().GetOptions().version;
    Record("AppLogin", {{"app_version", version}});
    Send("Login", {{"app_version", version}, {"account_type", NameOfAccount(accountType)}}, "== UA Login: {0}");
    Engine::Device::Current().analytics.SetAnalyticsUser(Current().playerUuid);
}

void BasicTutorialOption(int expertiseChoice, bool skipTutorial) {
    // A choice other than 1 and 2 is sent as an empty text and not left out, so the event keeps
    // both of its fields.
    const std::string expertise = expertiseChoice == 1 ? "Intermediate" : expertiseChoice == 2 ? "Expert" : "";
    Send("BasicTutorialOption", {{"expertise", expertise}, {"skip_tutorial", skipTutorial}},
         "== UA BasicTutorialOption: {0} | action {1} |skip {2}", expertise, skipTutorial ? "True" : "False");
}

void TrackTutorial(TutorialState tutorialState) {
    const std::string state = TextOf(tutorialState);
    Send("TrackTutorial", {{"tutorial_state", state}}, "== UA TrackTutorial:  | state {1}", state);
}

void LevelUpCharacter(Hero ksatriya, int levelTo, int levelFrom) { Engine::Log::Info("{}", NameOfHero(ksatriya)); }

// ---- Shop and draws ----

void TopSellingKsatriya(Hero ksatriya, Currency currency) {
    const std::string hero = NameOfHero(ksatriya), paidWith = NameOfCurrency(currency);
    Send("TopSellingKsatriya",
         {{"character_id", hero}, {"character_type", RoleOf(ksatriya)}, {"currency_type", paidWith}},
         "== UA TopSellingKsatriya : {0} | {1} | {2}", hero, paidWith);
}

void TopSellingSkin(Skin skin) {
    const std::string name = NameOfSkin(skin);
    Send("TopSellingSkin", {{"character_id", NameOfHeroOf(skin)}, {"character_skin_id", name}},
         "== UA TopSellingSkin : {0} | {1}", name);
}

void TopRentSkin(Hero ksatriya, Skin skin, const std::string& ksaName, const std::string& skinName) {
    // The names come from the caller, but the ids are still put in front, so the results have the
    // same form as those of `NameOfHero` and `NameOfSkin`.
    const std::string name = IdName(KsatriyaSkinId(skin.number), skinName);
    Send("TopRentSkin", {{"character_id", IdName(KsatriyaId(ksatriya.number), ksaName)}, {"character_skin_id", name}},
         "== UA TopRentSkin : {0} | {1}", name);
}

void TopSellingFeaturedBundle(int shopItemType, int shopItemId, int shopId, int amount) {
    // The type -1 means a whole bundle, and only then does `shopId` give the name; for skins and
    // heroes it is `shopItemId`. Other types are sent with an empty item.
    const std::string item = shopItemType == int(ItemType::Skin)       ? NameOfSkin(shopItemId)
                             : shopItemType == int(ItemType::Ksatriya) ? NameOfHero(shopItemId)
                             : shopItemType == -1                      ? NameOfBundle(shopId)
                                                                       : "";
    Send("TopSellingFeaturedBundle", {{"item_id", item}, {"amount", amount}},
         "== UA TopSellingFeaturedBundle : {0} | item {1} | amount {2}", item, amount);
}

void TopSellingLotusShop(int itemId, IdOf<ItemType> itemType, int amount) {
    std::string item;
    // A type without a case of its own is sent as its bare number, whereas `TopSellingItem` sends
    // an empty text for a type that it doesn't name.
    switch (ItemType(itemType.number)) {
        case ItemType::Ksatriya:
            item = NameOfHero(itemId);
            break;
        case ItemType::Skin:
            item = NameOfSkin(itemId);
            break;
        case ItemType::Item:
            item = NameOfItem(itemId);
            break;
        case ItemType::Box:
            item = NameOfBox(itemId);
            break;
        default:
            item = std::to_string(itemId);
    }
    Send("TopSellingLotusShop", {{"item_id", item}, {"amount", amount}},
         "== UA TopSellingLotusShop : {0} | item {1} | amount {2}", item, amount);
}

void TopSellingItem(int itemId, IdOf<ItemType> itemType, int amount) {
    const auto type = ItemType(itemType.number);
    const std::string item = type == ItemType::Box    ? NameOfBox(itemId)
                             : type == ItemType::Item ? NameOfItem(itemId)
                                                      : "";
    Send("TopSellingItem", {{"item_id", item}, {"amount", amount}},
         "== UA TopSellingItem : {0} | item {1} | amount {2}", item, amount);
}

void BuyProduct(const std::string& product, float price, const std::string& currency) {
    Send("BuyProduct", {{"product_id", product}, {"price", price}, {"currency", currency}},
         "== UA BuyProduct : {0} | product {1} | price {2} {3}", product, price, currency);
}

void PlayLottoCount(int amount) {
    Send("PlayLottoCount", {{"amount", amount}}, "== UA PlayLottoCount : {0} | amount {1}", amount);
}

void GetLottoFeaturedPrize(int rank) {
    // Any rank but 1, even 0, is told as the second prize. The log line has the number itself.
    Send("GetLottoFeaturedPrize", {{"prize_rank", rank == 1 ? "1st prize" : "2nd prize"}},
         "== UA GetLottoFeaturedPrize : {0} | rank {1}", rank);
}

void PlayGachaCount(int amount) {
    Send("PlayGachaCount", {{"amount", amount}}, "== UA PlayGachaCount : {0} | amount {1}", amount);
}

void GetGachaFeaturedPrize(int rank) {
    Send("GetGachaFeaturedPrize", {{"prize_rank", rank == 1 ? "1st prize" : "2nd prize"}},
         "== UA GetGachaFeaturedPrize : {0} | rank {1}", rank);
}

// ---- Gains, uses, runes ----

void GetKsatriya(Hero ksatriya, const std::string& actionSource) {
    const std::string hero = NameOfHero(ksatriya), role = RoleOf(ksatriya);
    // Not made by `RecordItem`, because a hero's record has a role, and neither an item nor a
    // quantity.
    Record("CharacterGained", {{"character", hero},
                               {"role", role},
                               {"activity", int(GetCurrentEntity(actionSource))},
                               {"source", actionSource}});
    Send("GetCharacter", {{"character_id", hero}, {"character_type", role}, {"category", actionSource}},
         "== UA Get Ksa: {0}");
}

void GetKsatriyaSkin(Skin skin, const std::string& actionSource) {
    const std::string hero = NameOfHeroOf(skin), name = NameOfSkin(skin);
    RecordItem("CosmeticGained", hero, name, 1, GetCurrentEntity(actionSource), actionSource);
    Send("GetCharacterSkin", {{"character_id", hero}, {"character_skin_id", name}, {"category", actionSource}},
         "== UA Get Skin: {0}");
    // One gain can raise a second event: a rental counts for `TopRentSkin` as well, a purchase in
    // the skin shop for `TopSellingSkin`. Other sources raise neither.
    if (actionSource == RentSkinShop) {
        const auto owner = KsatriyaId(skin.number / 100);
        TopRentSkin(owner, skin, LocalizedData::GetKsatriyaString(owner, Name),
                    LocalizedData::GetKsatriyaSkinString(KsatriyaSkinId(skin.number), Name));
    }
    if (actionSource == SkinShop) TopSellingSkin(skin);
}

void GetKsatriyaSkinPart(Skin skin, int skinPart1, int skinPart2, int skinPart3) {
    // Here the skin takes the hero's place in the data, and its parts, joined to one text, take
    // the item's: parts 4, 0 and 2 give "4_0_2".
    const std::string name = NameOfSkin(skin), parts = fmt::format("{}_{}_{}", skinPart1, skinPart2, skinPart3);
    RecordItem("CosmeticGained", name, parts, 1, Activity::ShopPurchase, KsatriyaDetailPurchase);
    Send("GetCharacterSkinPart",
         {{"character_id", name}, {"character_skin_id", parts}, {"category", KsatriyaDetailPurchase}},
         "== UA Get Skin Part: {0}");
}

void GetVahanaSkin(Mount vahanaSkin, const std::string& actionSource) {
    const auto id = VahanaSkinId(vahanaSkin.number);
    const std::string name = IdName(id, LocalizedData::GetVahanaSkinString(id, Name));
    // `GetCurrentEntity` doesn't list these two sources, so the activity is chosen here. Any other
    // source gives `None`, even one that the table there counts as a purchase.
    const bool isBought = actionSource == VahanaSkinShop || actionSource == VahanaDetailPurchase;
    RecordItem("CosmeticGained", NoCharacter, name, 1, isBought ? Activity::ShopPurchase : Activity::None,
               actionSource);
    Send("GetVahanaSkin", {{"vahana_skin_id", name}, {"category", actionSource}}, "== UA Get Vahana Skin: {0}");
}

void GetRandomBox(Box box, int amount, const std::string& actionSource) {
    TellOfItem({"BoxGained", "GetRandomBox", "Get Box"}, NameOfBox(box, actionSource), amount,
               GetCurrentEntity(actionSource), actionSource);
}

void OpenRandomBox(Box box, int amount, const std::string& actionSource) {
    // Opening is recorded with `None`, whatever the source. The source still decides whether the
    // number is read as a bundle's or a box's.
    TellOfItem({"BoxOpened", "OpenRandomBox", "Open Box"}, NameOfBox(box, actionSource), amount, Activity::None,
               actionSource);
}

void GetConsumable(Thing item, int amount, const std::string& actionSource, Activity activity) {
    constexpr int Consumables = 2;
    // Items of other categories are dropped without a record, an event or a log line, so a caller
    // may pass whatever was gained. `UseConsumable` has no such test and tells of any item that it
    // is given.
    if (ItemData::GetInt(item.number, ItemParameter::Category) != Consumables) return;
    TellOfItem({"ConsumableGained", "GetConsumable", "Get Consumable"}, NameOfItem(item), amount,
               ActivityOr(activity, actionSource), actionSource);
}

void UseConsumable(Thing item, const std::string& actionSource) {
    // The boosters are 101 to 104 and 111 to 114, with both ends included. The numbers between,
    // 105 to 110, are recorded with `None`.
    const bool isBooster = (item.number >= 101 && item.number <= 104) || (item.number >= 111 && item.number <= 114);
    TellOfItem({"ConsumableUsed", "UseConsumable", "Use Consumable"}, NameOfItem(item), 1,
               isBooster ? Activity::Booster : Activity::None, actionSource);
}

void GetToken(Thing item, int amount, const std::string& actionSource, Activity activity) {
    // From a daily mission the number 0 means energy, which gets a fixed name instead of a lookup.
    // With any other source 0 is looked up like the rest.
    const bool isEnergy = item.number == 0 && actionSource == ClaimDailyMission;
    TellOfItem({"TokenGained", "GetToken", "Get Token"}, isEnergy ? "EnergyDailyMission" : NameOfItem(item), amount,
               ActivityOr(activity, actionSource), actionSource);
}

void UseToken(Thing item, int amount, const std::string& actionSource) {
    // Spending a token is recorded as a purchase whatever the source says.
    TellOfItem({"TokenUsed", "UseToken", "Use Token"}, NameOfItem(item), amount, Activity::ShopPurchase, actionSource);
}

void GetRune(Rune rune, int amount, const std::string& actionSource, Activity activity) {
    TellOfItem({"EquipmentGained", "GetEquipment", "Get Equipment", "rune_id"}, NameOfRune(rune), amount,
               ActivityOr(activity, actionSource), actionSource);
}

void GetYantraPage(int page, const std::string& actionSource) {
    // Here only the beginner missions count as a quest, and any other source counts as a purchase.
    // `GetCurrentEntity` can't stand in for this: it doesn't list the beginner missions.
    TellOfItem({"InfrastructureGained", "GetYantraPage", "Get Yantra Page"}, fmt::format("Get yantra page: {0}", page),
               1, actionSource == ClearBeginnerMission ? Activity::Quest : Activity::ShopPurchase, actionSource);
}

void UnlockedRuneSlot(int slot) {
    TellOfItem({"InfrastructureGained", "UnlockedRuneSlot", "Unlocked rune slot"},
               fmt::format("Unlock Rune Slot: {0}", slot), 1, Activity::Quest, ClearBeginnerMission);
}

void EquipRune(Rune rune, int runeLevel, EquipStatus status) {
    const std::string name = NameOfRune(rune), done = TextOf(status);
    // The level is a number in the record but a text in the event, so code that compares the two
    // has to convert one.
    Record("EquipmentEquipped",
           {{"character", NoCharacter}, {"item", name}, {"equip_status", done}, {"level", runeLevel}});
    Send("EquipEquipment", {{"rune_id", name}, {"equip_status", done}, {"rune_level", std::to_string(runeLevel)}},
         "== UA Equip Equipment: {0}");
}

void DismissRune(Rune rune, const std::string& actionSource) {
    const std::string name = NameOfRune(rune);
    // The quantity is fixed, so one call stands for one rune and dismissing several takes a call
    // for each. The source is told in the event only.
    Record("EquipmentDismissed", {{"character", NoCharacter}, {"item", name}, {"quantity", 1}});
    Send("DismissEquipment", {{"rune_id", name}, {"category", actionSource}}, "== UA Dismiss Equipment: {0}");
}

void UseRecommendedYantraSet(Hero ksatriya, const std::string& presetName) {
    // The event has the hero's id and localized name before the preset, while the log line has the
    // id alone.
    Send("UseRecommendedYantraSet", {{"yantra_set", NameOfHero(ksatriya) + "_" + presetName}},
         "== UA UseRecommendedYantraSet : {0} | yantra set {1}_{2}", TextOf(KsatriyaId(ksatriya.number)), presetName);
}

// ---- Missions, events, daily rewards ----

void TrackDailyLogin(int monthlyClaimedCount) {
    Send("TrackDailyLogin", {{"monthly_claimed", std::to_string(monthlyClaimedCount)}},
         "== UA TrackDailyLogin : {0} | monthlyClaimed {1}", monthlyClaimedCount);
}

void ClaimDailyActivityReward(int energyId) {
    // Each reward has a bit of its own: 1, 2, 4 and 8 are the milestones 1 to 4. A sum of bits
    // such as 3, or a weekly id such as 16, gives -1, which is still sent.
    const int milestone = energyId == 1 ? 1 : energyId == 2 ? 2 : energyId == 4 ? 3 : energyId == 8 ? 4 : -1;
    Send("ClaimDailyActivityReward", {{"milestone", milestone}}, "== UA ClaimDailyActivityReward : {0} | milestone {1}",
         milestone);
}

void ClaimWeeklyActivityReward(int energyId) {
    // Goes on with the two bits above the daily ones, 16 and 32. Any other id is sent with an
    // empty milestone.
    const char* const milestone = energyId == 16   ? "Weekly Chest Reward 1"
                                  : energyId == 32 ? "Weekly Chest Reward 2"
                                                   : "";
    Send("ClaimWeeklyActivityReward", {{"milestone", milestone}}, "== UA ClaimWeeklyActivityReward : {0}");
}

void TrackNewPlayerMission(int day) {
    Send("TrackNewPlayerMission", {{"day", day}}, "== UA TrackNewPlayerMission : {0} | day {1}", day);
}

void PlayQuest(int questId, QuestStatus status, const std::string& actionSource) {
    constexpr auto NameParameter = LocalizedMissionParameter::Name;
    // The bare number remains for a source that no branch below knows. The source also decides how
    // the number is read: the same 5 can be a guild mission, a daily mission, a beginner's
    // milestone or a day.
    std::string quest = std::to_string(questId);
    if (actionSource == ClearGuildMission) {
        // The texts of guild and daily missions are looked up by what `GetBulkId` gives for them,
        // not by the mission's own id. The number in front stays the mission's.
        const std::string mission = MissionData::GetBulkId(Services::GuildMissionId(questId));
        quest =
            fmt::format("GuildMission: {}_{}", questId, LocalizedData::GetGuildMissionString(mission, NameParameter));
    } else if (actionSource == ClearDailyMission) {
        const std::string mission = MissionData::GetBulkId(DailyMissionId(questId));
        quest =
            fmt::format("DailyMission: {}_{}", questId, LocalizedData::GetDailyMissionString(mission, NameParameter));
    } else if (actionSource == ClearBeginnerMission) {
        const auto milestone = BeginnerMilestoneId(questId);
        quest = fmt::format("BeginnerMission: {}_{}", questId,
                            LocalizedData::GetBeginnerMilestoneString(milestone, NameParameter));
    } else if (actionSource == ClearEventNewPlayerMission) {
        quest = fmt::format("NewPlayerMission: Day {}", questId);
    }
    const std::string state = TextOf(status);
    Record("QuestStep",
           {{"character", NoCharacter}, {"quest", quest}, {"quest_status", state}, {"source", actionSource}});
    Send("PlayQuest", {{"quest_id", quest}, {"quest_status", state}, {"category", actionSource}},
         "== UA Play Quest: {0}");
}

// Needs `SetEventType` to have been called for this event, because the stored type decides the
// form of the quest's name. With no type, or one that isn't listed, the plain pair remains:
// mission 3 of event 7 is "7_3".
void PlayQuestEvent(int missionId, int eventId, QuestStatus status, const std::string& actionSource) {
    constexpr auto Description = LocalizedMissionParameter::Description;
    // These names refer to the shared state itself and aren't copies, so the state must not be
    // reset or set anew while this function still uses them.
    const auto& [player, eventName, type] = Current();
    std::string quest = fmt::format("{}_{}", eventId, missionId);
    if (type == "ksatriyamission") {
        quest = fmt::format("{}: {}_{}", type, eventId, eventName);
        // For this type the quest's text names only the event and leaves the mission out. The
        // milestone is told by this call, which goes out ahead of the quest's own record and
        // event.
        TrackEventKsatriya(missionId);
    } else if (type == "collaboration1") {
        const auto mission = EventCollaboration1MissionId(missionId);
        quest = fmt::format("{}: {}_{}-{}", type, eventId, missionId,
                            LocalizedData::GetEventCollaboration1MissionString(mission, Description));
    } else if (type == "anniversary") {
        const auto mission = EventAnniversaryMissionId(missionId);
        quest = fmt::format("{}: {}_{}-{}", type, eventId, missionId,
                            LocalizedData::GetEventAnniversaryMissionString(mission, Description));
    } else if (type == "map") {
        quest = fmt::format("{}: {}_{} - milestone {}", type, eventId, eventName, missionId);
    }
    const std::string state = TextOf(status);
    Record("QuestStep",
           {{"character", NoCharacter}, {"quest", quest}, {"quest_status", state}, {"source", actionSource}});
    Send("PlayQuestEvent", {{"quest_id", quest}, {"quest_status", state}, {"category", actionSource}},
         "== UA Play Quest event: {0}");
}

void TrackEventKsatriya(int rewardId) {
    // A hero's event has ten milestones, of which the reward tells the last digit.
    const int digit = std::abs(rewardId % 10);
    // Reward 23 gives milestone 3, and 30 gives 10. The remainder of a negative number is negative
    // in C++, hence the `std::abs`. The name in front is the one last given to `SetEventType`, and
    // is empty before that.
    const std::string milestone = fmt::format("{}_{}", Current().currEventName, digit == 0 ? 10 : digit);
    Send("TrackEventKsatriya", {{"milestone", milestone}}, "== UA TrackEventKsatriya : {0} | milestone {1}", milestone);
}

// Has to come before `PlayQuestEvent` and `TrackEventKsatriya`, which aren't told the type or the
// name. Both values hold until the next call or the teardown, so an event that doesn't set its own
// is told under those of the one before.
void SetEventType(const std::string& eventType, const std::string& eventName) {
    Current().currEventType = eventType;
    Current().currEventName = eventName;
}

// ---- Matches and currency ----

void LoginAsCharacter(Skin playerSkin) {
    const auto id = KsatriyaSkinId(playerSkin.number);
    // Joins both names behind the skin's id, as in "id_hero-skin". The hero is again the skin's
    // number without its last two digits.
    const std::string character =
        IdName(id, LocalizedData::GetKsatriyaString(KsatriyaId(playerSkin.number / 100), Name) + "-" +
                       LocalizedData::GetKsatriyaSkinString(id, Name));
    Record("CharacterLogin", {{"character", character}});
    Send("LoginAsCharacter", {{"character_id", character}}, "== UA Login as Char: {0}");
}

void PlayStage(Hero ksatriya, const Stage& stage, StageStatus status, int playTime) {
    const std::string hero = NameOfHero(ksatriya), state = TextOf(status);
    // The two services get different shapes and spellings: the record a list with one hero and
    // "PvP", the event a plain text and "pvp". The other stage functions keep the same two
    // spellings, so changing one alone would split the data.
    Record("StagePlayed", {{"characters", Json().Add(hero)},
                           {"stage_type", "PvP"},
                           {"stage", StageId(stage)},
                           {"stage_status", state},
                           {"stage_mode", StageMode(stage)},
                           {"play_time", playTime}});
    Send("PlayStage",
         {{"character_id", hero},
          {"stage_type", "pvp"},
          {"stage_id", StageId(stage)},
          {"stage_mode", StageMode(stage)},
          {"stage_status", state},
          {"stage_playtime", playTime}},
         "== UA Play Stage: {0}");
}

void PlayStageWithInfrastructure(Hero ksatriya, const Stage& stage, Rune whiteRune,
                                 const std::vector<RuneId>& equippedRunes) {
    const std::string hero = NameOfHero(ksatriya);
    // A record holds one item, so each rune gets a record of its own, while the event below has
    // them all in one text.
    const auto record = [&](const std::string& rune) {
        Record("StagePlayedWithInfrastructure", {{"character", hero},
                                                 {"item", rune},
                                                 {"stage", StageId(stage)},
                                                 {"stage_type", "PvP"},
                                                 {"stage_mode", StageMode(stage)}});
    };
    const std::string white = NameOfRune(whiteRune);
    // The white rune is recorded without a test for `NONE`, so the caller has to pass a real one.
    // Empty places among the others are skipped.
    record(white);
    for (const RuneId rune : equippedRunes) {
        if (rune != RuneId::NONE) record(NameOfRune(rune));
    }
    // The white rune leads the list, and its comma is added whether or not others follow: with no
    // other rune the text is the white one's name and ", ".
    Send("PlayStageWithInfrastructure",
         {{"character_id", hero},
          {"item_slug", white + ", " + ListOf<RuneId>(equippedRunes, NameOfRune)},
          {"stage_id", StageId(stage)},
          {"stage_type", "pvp"},
          {"stage_mode", StageMode(stage)}},
         "== UA Play Stage With Infrastructure: {0}");
}

void PlayStageWithSkill(Hero ksatriya, const Stage& stage, IdOf<MantraId> mantra) {
    // The plain number becomes a `MantraId` first, because both the id's name and the localized
    // text are looked up by an id of that type.
    const auto id = MantraId(mantra.number);
    const std::string hero = NameOfHero(ksatriya), skill = IdName(id, LocalizedData::GetMantraString(id, Name));
    Record("StagePlayedWithSkill", {{"character", hero},
                                    {"skill", skill},
                                    {"stage", StageId(stage)},
                                    {"category", "Mantra"},
                                    {"stage_type", "PvP"},
                                    {"stage_mode", StageMode(stage)}});
    Send("PlayStageWithSkill",
         {{"character_id", hero},
          {"skill_slug", skill},
          {"stage_id", StageId(stage)},
          {"skill_category_slug", "Mantra"},
          {"stage_type", "pvp"},
          {"stage_mode", StageMode(stage)}},
         "== UA Play Stage With Skill: {0}");
}

void PlayStageWithEquipment(Hero ksatriya, const Stage& stage, const std::vector<EquipmentId>& equipments) {
    const std::string hero = NameOfHero(ksatriya);
    const auto name = [](EquipmentId id) { return IdName(id, LocalizedData::GetEquipmentString(id, Name)); };
    // With no items, or only empty places, there is no record at all, but the event below is still
    // sent, with an empty list.
    for (const EquipmentId item : equipments) {
        if (item == EquipmentId::NONE) continue;
        Record("StagePlayedWithEquipment", {{"character", hero},
                                            {"item", name(item)},
                                            {"stage", StageId(stage)},
                                            {"stage_type", "PvP"},
                                            {"stage_mode", StageMode(stage)}});
    }
    Send("PlayStageWithEquipment",
         {{"character_id", hero},
          {"item_id", ListOf<EquipmentId>(equipments, name)},
          {"stage_id", StageId(stage)},
          {"stage_mode", StageMode(stage)},
          {"stage_type", "pvp"}},
         "== UA Play Stage with Equipment: {0}");
}

void UpdateCurrency(Currency currency, int oldValue, int newValue, const std::string& actionSource) {
    // A change without a source is told to nobody, so a caller can pass an empty one for a balance
    // that is merely refreshed. An unchanged balance is left out too.
    if (actionSource.empty() || newValue == oldValue) return;
    const bool isGain = newValue > oldValue;
    const std::string name = NameOfCurrency(currency);
    // Widened before the subtraction, since two ints can lie further apart than an int can hold:
    // from -2,000,000,000 to 2,000,000,000 it is 4,000,000,000. The sign is lost here, and the
    // names of the record and the event tell gain from use.
    const std::int64_t difference = std::abs(std::int64_t(newValue) - oldValue);
    Record(isGain ? "CurrencyGained" : "CurrencyUsed", {{"character", NoCharacter},
                                                        {"currency", name},
                                                        {"quantity", difference},
                                                        {"balance", newValue},
                                                        {"activity", int(GetCurrentEntity(actionSource))},
                                                        {"source", actionSource}});
    Send(isGain ? "GetCurrency" : "UseCurrency",
         {{"currency_type", name},
          {"quantity", difference},
          {"total_quantity", newValue},
          {"from_action", actionSource}},
         "== UA {1} Currency: {0}", isGain ? "Get" : "Use");
}

// ---- Rules ----

std::string_view GetCurrentStage(int gameMode, int matchId) {
    // Classic and custom matches share one mode on the server, and only a match id of 0 marks the
    // custom ones. A number that isn't listed gives an empty text.
    switch (ServerGameMode(gameMode)) {
        case ServerGameMode::CLASSIC_CUSTOM:
            return matchId != 0 ? "Classic Mode" : "Custom Mode";
        case ServerGameMode::RANK_BLIND_PICK:
        case ServerGameMode::RANK_DRAFTING:
            return "Rank Mode";
        case ServerGameMode::TOURNAMENT_DRAFTING:
            return "Tournament Mode";
        case ServerGameMode::TUTORIAL:
        case ServerGameMode::TUTORIAL002:
            return "Tutorial Mode";
    }
    return "";
}

Activity GetCurrentEntity(std::string_view actionSource) {
    struct Row {
        Activity activity;
        std::vector<std::string_view> sources;
    };
    // Built once, on the first call. The rows are searched in order and the first one with the
    // source wins, so a source listed twice would count for the upper row only. A source that is
    // in none of them gives `None`, which is then recorded as the activity; a new source therefore
    // needs an entry here.
    static const Row rows[] = {
        {Activity::ShopPurchase,
         {KsatriyaDetailPurchase, KsatriyaShop, SkinShop, RentSkinShop, LotusShop, ItemShop, GachaShop, LottoShop,
          YantraShop, FeaturedShop, EventItemExchange}},
        {Activity::Quest,
         {ClaimDailyMission, ClaimDailyActivity, ClaimWeeklyActivity, ClaimGuildMission, ClearEventMission,
          ClearEventAnniversaryMission, ClearEventNewPlayerMission}},
        {Activity::Bonus, {ClaimMail, ClaimDailyLogin, ClaimVoucher}},
        {Activity::StagePlay, {PlayMatch}},
        {Activity::EquipmentGain, {ForgeYantra, MergeYantra}},
        {Activity::BoxOpening, {UseInventory}},
        {Activity::TutorialFinished, {ClearTutorial}},
    };
    for (const auto& [activity, sources] : rows) {
        if (std::ranges::count(sources, actionSource) > 0) return activity;
    }
    return Activity::None;
}

}  // namespace Client::DataCollection
