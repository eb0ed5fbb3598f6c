/*
 * Shows the guild's blessing, lets its leader raise it and runs the game from this page.
 * UpdateBlessingData reads the back end and hands the answers on: ShowLevel sets currLevel first,
 * because the bonuses and prizes are looked up by it. Raising a level and ending a game both
 * finish by asking for a new reading instead of changing the numbers here. The game's board lives
 * from OnPlayPressed to EndGame, and while it exists the page refuses Back.
 */
#include "menu/guild/blessing/GuildBlessingController.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Granted.h"
#include "client/session/GuildBlessing.h"
#include "client/session/Login.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/Round.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "foundation/ResourceManager.h"
#include "menu/guild/blessing/BlessingPrice.h"
#include "menu/guild/blessing/GuildBlessingMiniGameController.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Blessing::GuildBlessingMiniGameController;
using Client::ItemType;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Fill, Engine::Format, Engine::Task;
using Services::BlessingBuffType, Services::CurrencyType;

FOUNDATION_PAGE("guild/blessing", GuildBlessingController);
ENGINE_SHEET(GuildBlessingController,
             "[#level / blessingPicture:1 / noPassiveBuff'@guild_nobuff' / guildExpBuff / oriContributionBuff / _:24 / "
             "nextLevelObj'@guild_nextlevel' / benefits0 / benefits1 / maxLevelText'@guild_highestlevel' / _:24 / "
             "cost / levelUpButton'@guild_raiseblessing']:780 "
             "[#'@guild_blessinggame' / gamePicture:1 / rewards / "
             "(resetTime:1 playButton'@guild_playgame'!:320)]:1");

namespace {

/// The entry for a level; none when the table has no valid one.
template <class List>
auto* EntryOf(const List& list, int level, const char* error) {
    // Levels count from 1 and the list from 0: level 3 reads Get(2), and the entry must then say
    // level 3 itself. Level 0 or one past the end gives none.
    const auto* const entry = level >= 1 && level <= list.size() ? &list.Get(level - 1) : nullptr;
    if (entry && entry->level() == level) return entry;
    Engine::Log::Error("{}", error);
    // The cast gives both returns one type, which the deduced return type needs.
    return static_cast<decltype(entry)>(nullptr);
}

BlessingBonus ReadBonus(const trivanta::services::guild::model::GuildBlessingBuff& entry) {
    constexpr float MaxPercent = 100, BaseBuffValue = 1;
    BlessingBonus bonus;
    for (const auto& buff : entry.buff()) {
        // Amounts are factors: 1.05 becomes 5, and 1.125, which is the tie 12.5, becomes 12.
        // Rounding to whole numbers also lets levels be compared with == and != later.
        const float percent = float(Engine::RoundHalfToEven((buff.amount() - BaseBuffValue) * MaxPercent));
        if (buff.buff_type() == int(BlessingBuffType::ORI)) bonus.ori = percent;
        if (buff.buff_type() == int(BlessingBuffType::EXP)) bonus.exp = percent;
    }
    return bonus;
}

std::string DescribeExp(float value) {
    return Fill(GetLocalizedValue("guild_expearning"), {{"|EXP|", Format("+{0}", value)}});
}
std::string DescribeOri(float value) {
    return Fill(GetLocalizedValue("guild_oricontribution"), {{"|VALUE|", Format("+{0}", value)}});
}

}  // namespace

void GuildBlessingController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    // The row numbers used later, 0 to 1 for benefits and 0 to 2 for rewards, rely on these
    // counts. The two optional fields may be missing: OnAwake and SettleBenefits deal with that.
    constexpr int Benefits = 2, Rewards = 3;
    f("level", level)("guildExpBuff", guildExpBuff)("oriContributionBuff", oriContributionBuff);
    f("noPassiveBuff", noPassiveBuff)("nextLevelObj", nextLevelObj)("benefits", benefits, Benefits);
    f("maxLevelText", maxLevelText)("cost", cost)("levelUpButton", levelUpButton)("gamePicture", gamePicture);
    f("blessingPicture", blessingPicture);
    f("rewards", rewards, Rewards)("resetTime", resetTime)("playButton", playButton)("loadingIcon", loadingIcon);
    f.Optional("benefitsObj", benefitsObj).Optional("layoutGroup", layoutGroup);
}

void GuildBlessingController::CompletePlainly() {
    using Client::ClientResourceManager::LoadSprite;
    gamePicture->SetSprite(LoadSprite("menu/guildblessingminigame", "Poster"));
    blessingPicture->SetSprite(LoadSprite("menu/guildblessingminigame", "Blessing"));
}

// Hides or disables what depends on the back end, until UpdateBlessingData turns it on.
void GuildBlessingController::OnAwake() {
    if (benefitsObj.empty()) {
        // Without rows of their own the texts' objects serve as rows, so hiding a row hides its
        // text.
        for (const auto& text : benefits) benefitsObj.emplace_back(&text->GetObject());
    }
    for (const auto& row : benefitsObj) row->SetActive(false);
    nextLevelObj->SetActive(false);
    maxLevelText->GetObject().SetActive(false);
    noPassiveBuff->GetObject().SetActive(false);
    blessingPicture->SetEnabled(false);  // until the words that move it are known
    levelUpButton->Hide();
    playButton->DisableInput();
    raising.Add(*this, levelUpButton, &GuildBlessingController::OnLevelUpPressed);
    playing.Add(*this, playButton, &GuildBlessingController::OnPlayPressed);
}

void GuildBlessingController::Back(const std::string&) {
    if (!guildBlessingMiniGameController) Foundation::MenuManager::Close(GetPath());
}

// ---- What the blessing gives ----

Task<void> GuildBlessingController::UpdateBlessingData() {
    // Taken before the wait: if a newer reading begins meanwhile, this one's answers are dropped
    // below and can't overwrite it.
    const auto update = updates.Next();
    const auto busy = loadingIcon->Begin(reading.IsAsked() || !blessingData);
    const auto [blessing, buffs, prizes, leads, guild, ori, citrine] =
        co_await WhenAll(GetBlessingData(), GetBlessingBuffData(), GetBlessingPrize(), IsGuildLeader(false),
                         GetCurrentGuildInfo(), GetORIGuild(), GetCitrineGuild());
    if (!buffs || !update.IsLatest()) co_return;  // nobody knows the highest level
    // Ends the reading when these answers have come; the balances don't count. A missing one
    // leaves it open, though what did come is still shown.
    if (blessing && prizes && leads != Answer::Unknown && guild) reading.End();

    // The size of the table is taken for the highest level: with 10 entries, level 10 can't be
    // raised.
    const int maxLevel = buffs->buff_list_size();
    if (blessing) {
        blessingData = std::make_shared<const Result>(*blessing);
        ShowLevel(*blessing, maxLevel);
        // Unknown leaves the button as it was, rather than hiding it from a leader after one
        // failed answer.
        if (leads != Answer::Unknown) {
            levelUpButton->GetObject().SetActive(leads == Answer::Yes && currLevel < maxLevel);
        }
        // One currency is enough: with prices of 500 ORI and 20 Citrine, a guild with 0 and 20 can
        // press.
        levelUpButton->SetTakesInput(ori >= GetNextPrice(*blessing, CurrencyType::ORI) ||
                                     citrine >= GetNextPrice(*blessing, CurrencyType::Citrine));
    }
    if (!blessingData) co_return;  // nobody knows its level
    // When this reading brought no blessing, an older one has set currLevel, and the tables are
    // shown for that level.
    SetBlessingBuffData(*buffs);
    Forget(SettleBenefits());
    if (prizes) SetPrize(*prizes);
}

void GuildBlessingController::ShowLevel(const Result& blessing, int maxLevel) {
    // A blessing at level 0 uses the entries of level 1, while the label still says "Lv. 0".
    currLevel = std::max(blessing.level(), 1);
    level->SetText(Client::Say("Lv. {0}", blessing.level()));
    blessingPicture->SetEnabled(true);
    const bool isHighest = currLevel >= maxLevel;
    nextLevelObj->SetActive(!isHighest);
    maxLevelText->GetObject().SetActive(isHighest);
    cost->SetText(isHighest ? ""
                            : Format("{0}<sprite index=0> <color=#FFFFFF>{1}</color> / <sprite index=1> "
                                     "<color=#FEF095>{2}</color>",
                                     GetLocalizedValue("guild_levelupcost"), GetNextPrice(blessing, CurrencyType::ORI),
                                     GetNextPrice(blessing, CurrencyType::Citrine)));

    const bool mayPlay = blessing.can_play() || TesterAccount;
    playButton->SetTakesInput(mayPlay);
    resetTime->GetObject().SetActive(!mayPlay);
    // Worked out once per reading; the text doesn't count down in between.
    const Engine::TimeSpan left = Engine::DateTime(blessing.reset_date()) - Engine::DateTime::UtcNow();
    resetTime->SetText(
        Fill(GetLocalizedValue("guild_playresettime"), {{"|HOUR|", left.Hours()}, {"|MINUTE|", left.Minutes()}}));
}

void GuildBlessingController::SetBlessingBuffData(const BuffTable& table) {
    const auto showRow = [this](std::size_t row, bool isShown, const std::string& words) {
        benefitsObj.at(row)->SetActive(isShown);
        if (isShown) benefits.at(row)->SetText(words);
    };
    // Without a valid entry currBuff and the texts keep what they had.
    if (const auto* entry = EntryOf(table.buff_list(), currLevel, "buff curr level error")) {
        currBuff = ReadBonus(*entry);
        guildExpBuff->SetText(currBuff.exp == 0 ? "" : DescribeExp(currBuff.exp));
        oriContributionBuff->SetText(currBuff.ori == 0 ? "" : DescribeOri(currBuff.ori));
        noPassiveBuff->GetObject().SetActive(currBuff == BlessingBonus());
    }
    // The highest level has no next entry: leaving here avoids logging an error, and nextBuff
    // keeps its old value.
    if (currLevel >= table.buff_list_size()) {
        showRow(0, false, "");
        showRow(1, false, "");
        return;
    }
    if (const auto* entry = EntryOf(table.buff_list(), currLevel + 1, "buff next level error")) {
        nextBuff = ReadBonus(*entry);
        // The rows show the next level's full bonus, not the gain, and just where it differs: from
        // 5 to 5 experience and 3 to 4 contribution, the one row shown says "+4".
        showRow(0, nextBuff.exp != currBuff.exp, DescribeExp(nextBuff.exp));
        showRow(1, nextBuff.ori != currBuff.ori, DescribeOri(nextBuff.ori));
    }
}

/// An artist's list of them stands still otherwise.
Task<void> GuildBlessingController::SettleBenefits() {
    // The group must stay on until the frame ends to place the rows just shown or hidden; then it
    // is switched off again. Without a group there is nothing to settle.
    if (!layoutGroup) co_return;
    layoutGroup->SetEnabled(true);
    co_await Engine::EndOfFrame();
    layoutGroup->SetEnabled(false);
}

void GuildBlessingController::SetPrize(const PrizeTable& table) {
    const auto* const entry = EntryOf(table.prize_list(), currLevel, "prize curr level error");
    if (!entry) return;
    // Prizes that the entry lacks are shown as 0.
    int ori[3] = {}, lotus = 0, box = 0;
    for (const auto& prize : entry->prize()) {
        const auto& item = prize.item();
        const auto type = ItemType(item.item_type());
        if (type == ItemType::Box) {
            box = item.amount();
        } else if (type == ItemType::Currency && CurrencyType(item.item_id()) == CurrencyType::Lotus) {
            lotus = item.amount();
        } else if (type == ItemType::Currency && prize.prize_type() >= 1 && prize.prize_type() <= 3) {
            // Types 1 to 3 are the small, medium and large ORI of PrizeType: type 2 goes to ori[1]
            // and the word |Medium|. Lotus is a currency as well, so it is tested before.
            ori[prize.prize_type() - 1] = item.amount();
        }
    }
    rewards.at(0)->SetText(Fill(GetLocalizedValue("guild_minigamereward1"),
                                {{"|Small|", ori[0]}, {"|Medium|", ori[1]}, {"|Large|", ori[2]}}));
    rewards.at(1)->SetText(Fill(GetLocalizedValue("guild_minigamereward2"), {{"|LotusValue|", lotus}}));
    rewards.at(2)->SetText(Fill(GetLocalizedValue("guild_minigamereward3"), {{"|RuneLevel|", box}}));
}

// ---- The next level ----

Task<void> GuildBlessingController::OnLevelUpPressed() {
    // Own pointer to the result: a reading may replace blessingData while the popup is open.
    const auto blessing = blessingData;
    if (!blessing) co_return;
    const int currency = co_await AskBlessingLevelUp(*blessing, currBuff, nextBuff);
    if (currency == -1 || currency == 0) {
        Engine::Log::Info("Canceled");
        co_return;
    }
    if (currency != int(CurrencyType::ORI) && currency != int(CurrencyType::Citrine)) co_return;
    const auto busy = loadingIcon->Begin();
    levelUpButton->Hide();  // nobody pays twice because an answer was lost
    // The answer isn't looked at, as the new reading shows whether the level rose and brings the
    // button back to a leader.
    co_await BlessingLevelUp(currency);
    co_await reading.Again();
}

// ---- The game ----

Task<void> GuildBlessingController::OnPlayPressed() {
    if (guildBlessingMiniGameController) co_return;
    // Taken before the wait, so that a page left meanwhile doesn't open the board.
    const auto showing = GetShowing();
    const auto busy = loadingIcon->Begin();
    const auto game = co_await GetMiniGame();
    if (!game || showing.IsCanceled()) co_return;
    // Loaded before the game begins: if that fails, the player doesn't lose today's game.
    const auto board = Foundation::ResourceManager::Load<Engine::SceneObject>(
        Foundation::AssetSource::AssetBundle, "menu/guildblessingminigame", "guildblessingminigamecanvas");
    if (!board) co_return;
    // It covers the page before the game begins: whoever left meanwhile would lose it, too.
    backHold = Foundation::MenuManager::DisableBackEscape();
    guildBlessingMiniGameController = Engine::Instantiate(board)->Get<GuildBlessingMiniGameController>();
    guildBlessingMiniGameController->FinishPlaying.Add(this,
                                                       [this] { playing.Run([this] { return OnFinishPlaying(); }); });
    if (!co_await StartMiniGame(game->game_id())) {
        EndGame();
        co_return co_await reading.Again();  // it may have begun all the same
    }
    // The page may have been closed during the wait, in which case EndGame has already removed the
    // board.
    if (guildBlessingMiniGameController) guildBlessingMiniGameController->StartMiniGame(&*game);
}

Task<void> GuildBlessingController::OnFinishPlaying() {
    using Client::DataCollection::PlayGuildMinigame;
    // Declared outside the block, since the rewards are shown after the busy sign has gone.
    std::vector<Client::QuantitativeItem> gain;
    {
        const auto busy = loadingIcon->Begin();
        const auto reward = co_await guildBlessingMiniGameController->ClaimReward();
        // The board goes before the rewards are shown, and with it the hold on Back.
        EndGame();
        RefreshBalances(PlayGuildMinigame);  // an answer that got lost may have paid, too
        if (reward) {
            gain = ToItems(reward->rewards());
            RefreshGranted(reward->rewards(), PlayGuildMinigame);
        }
        // Not waited for, so the rewards don't have to wait for the reading.
        Forget(reading.Again());
    }
    if (!gain.empty()) co_await ShowRewards(std::move(gain), PlayGuildMinigame);
}

/// While another screen is above the page, the board neither covers it nor holds its Back.
void GuildBlessingController::SetGameSeen(bool isSeen) {
    if (!guildBlessingMiniGameController) return;
    guildBlessingMiniGameController->Get<Engine::Canvas>()->SetEnabled(isSeen);
    backHold = isSeen ? Foundation::MenuManager::DisableBackEscape() : Engine::BackKey();
}

// Can be called without a game, as OnClosed may do. Destroying the board runs its OnDestroyed,
// which settles prizes still owed.
void GuildBlessingController::EndGame() {
    if (guildBlessingMiniGameController) Engine::Destroy(&guildBlessingMiniGameController->GetObject());
    guildBlessingMiniGameController = nullptr;
    backHold = {};
}

}  // namespace Menu::Guilds
