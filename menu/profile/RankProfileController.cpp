// `RankProfileController`: the player's rank in this season: his stars and protection points, all ranks with their
// rewards, and the season's reward.
#include "client/ClientResourceManager.h"
#include "client/session/Found.h"
#include "client/session/OtherProfiles.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Palette.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/Countdown.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/profile/RankProfileListItem.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/players/RankEmblem.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.fwd.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;
using Client::LocalizedParameter, Client::RankId, Client::ClientResourceManager::LoadSprite;
using Client::LocalizedData::GetLocalizedValue;
using Game::KsatriyaId, Game::KsatriyaSkinId;

namespace AccountModel = trivanta::services::account::model;

// A showing starts from Reset, then Load fills in whatever answers have come. Season and highest
// outlive a single read, so that a repeated Load can combine a new answer with one that came
// earlier. The rows need the highest rank; their rewards are added once the season is known.
class RankProfileController : public Foundation::MenuController, public IPlainTemplate {
public:
    void Fields(FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override {
        Reset();
        reading.Begin(GetShowing(), [this] { return Load(); });
    }
    // Resetting here also stops the countdown, whose callback writes to this screen.
    void OnClosed(const std::string& path) override { Reset(); }

private:
    using Season = Client::SessionData::Found<AccountModel::SeasonResult>;

    Task<void> Load();
    void Reset();
    void LoadCurrentRank(const AccountModel::RankInfo& rank);
    void LoadStarLevelProgress(const AccountModel::RankInfo& rank);
    void LoadProtection(int protectionGrace);
    void LoadRankList();
    void LoadSeason(const AccountModel::SeasonResult& season);
    void LoadRewardEligibility(Client::RankId highest);

    Ref<RankEmblem> rankEmblem;
    Ref<Text> currRankName, progressText, progressPercentage, protectionText, seasonText, endsInText,
        currentSeasonEndTimeText, rewardText, rewardEligibility;
    Ref<Image> progressBar, rewardImage;
    std::vector<Ref<Image>> protectionDiamonds;
    Ref<ScrollRect> rankProfileScrollRect;
    Ref<RankProfileListItem> rankProfileItemPrefab;
    Foundation::KeyedRows<Client::RankId, RankProfileListItem> rankProfileList;
    Ref<Foundation::Busy> loadingIndicator;
    Foundation::Countdown seasonEnd;
    /// As last read.
    Season season;
    // Empty until a highest rank has been read in this showing. LoadRankList dereferences it
    // without a check, so Load tests it first.
    std::optional<Client::RankId> highest;
    Reading reading;
};

FOUNDATION_MENU("rankprofile", RankProfileController);
ENGINE_SHEET(RankProfileController,
             "[(rankEmblem+(_ currRankName _)+_):1 / '@profile_starbonus' / ((progressText progressPercentage)+_:34) / "
             "progressBar / (_ protectionDiamonds0:64 protectionDiamonds1:64 protectionDiamonds2:64 _) / "
             "((_ protectionText _)+_:34)]:560 "
             "([(rewardImage+(_ _)):260 ('@profile_seasonreward' / #rewardText / _ / rewardEligibility):1 "
             "(#seasonText / endsInText / currentSeasonEndTimeText / _):240] / rankProfileScrollRect:500):1");

namespace {
// Both the number of diamonds and the points needed for protection. The sheet names the diamonds 0
// to 2 one by one, so a larger number needs more of them there.
constexpr int FullProtection = 3;
// Used for the comparison and for the name in the text, so the two can't disagree.
constexpr RankId NeededForReward = RankId::Ekarathi;
}  // namespace

void RankProfileController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("rankEmblem", rankEmblem)("currRankName", currRankName)("progressText", progressText);
    f("progressPercentage", progressPercentage)("progressBar", progressBar)("protectionText", protectionText);
    f("protectionDiamonds", protectionDiamonds, FullProtection)("seasonText", seasonText);
    f("currentSeasonEndTimeText", currentSeasonEndTimeText)("endsInText", endsInText)("rewardImage", rewardImage)(
        "rewardText", rewardText);
    f("rewardEligibility", rewardEligibility)("rankProfileScrollRect", rankProfileScrollRect);
    f.Template("rankProfileItemPrefab", rankProfileItemPrefab)("loadingIndicator", loadingIndicator);
}

// The ranks stand in a row that scrolls sideways, which is why Reset puts back the horizontal
// position.
void RankProfileController::CompletePlainly() {
    constexpr float Gap = 12;
    rankProfileScrollRect->SetHorizontal(true);
    rankProfileScrollRect->SetVertical(false);
    rankProfileScrollRect->GetContent()->GetObject().Add<HorizontalLayout>().SetSpacing(Gap);
}

void RankProfileController::OnAwake() {
    for (const auto& text : {rewardText, seasonText}) text->SetColor(Palette::Text);
    // The rows need their template and their parent before LoadRankList places the first one.
    rankProfileList.SetUp(rankProfileItemPrefab, &rankProfileScrollRect->GetContent()->GetObject());
    const SpriteRef shield = LoadSprite("common/rankstate", "shield");
    // The picture is the same for all diamonds and is set once; LoadProtection only changes the
    // colours.
    for (const auto& diamond : protectionDiamonds) diamond->SetSprite(shield);
}

/// Nothing is said of a rank or a season that hasn't been read.
void RankProfileController::Reset() {
    // Stopped before the texts are cleared, as a later step would write the remaining time into
    // the empty field.
    seasonEnd.Stop();
    season = {};
    highest.reset();
    rankProfileList.Clear();
    rankProfileScrollRect->SetHorizontalPosition(0);
    for (const auto& text : {endsInText, currRankName, progressText, progressPercentage, protectionText, seasonText,
                             currentSeasonEndTimeText, rewardText, rewardEligibility}) {
        // LoadSeason, too, allows for endsInText being unset.
        if (text) text->SetText("");
    }
    rankEmblem->GetObject().SetActive(false);
    rewardImage->GetObject().SetActive(false);
    progressBar->SetFillAmount(0);
    for (const auto& diamond : protectionDiamonds) diamond->SetEnabled(false);
}

Task<void> RankProfileController::Load() {
    // Taken before the waits, so that it stands for the showing that asked.
    const auto showing = GetShowing();
    const auto busy = loadingIndicator->Begin();
    // All three are called before the first is awaited, so no call is held back until another has
    // been answered.
    auto ranks = Client::SessionData::GetAccountRank();
    auto highestRanks = Client::SessionData::GetAccountHighestRank();
    auto seasons = Client::SessionData::GetSeasonInfo();
    const auto rank = co_await ranks;
    const auto newHighest = co_await highestRanks;
    const auto newSeason = co_await seasons;
    // Checked after the last wait and before the first write. Reset may have emptied the screen
    // meanwhile, and late answers would fill it again or leave their values in season and highest.
    if (showing.IsCanceled()) co_return;
    if (rank) {
        LoadCurrentRank(*rank);
        LoadStarLevelProgress(*rank);
        LoadProtection(rank->protection_grace());
    }
    // A failed read doesn't overwrite what an earlier one brought.
    if (newHighest) highest = RankId(newHighest->rank());
    if (newSeason) season = newSeason;
    // The stored value is tested, not the new one. If the season comes only on a second read, the
    // rows are filled again with their rewards, even when that read brought no highest rank.
    if (highest) {
        LoadRankList();
        LoadRewardEligibility(*highest);
    }
    // Only for a new answer, since an older season is already on the screen with its countdown
    // started.
    if (newSeason) LoadSeason(*season);
    // One read has to bring all three answers; those kept from earlier reads don't count.
    if (rank && newHighest && newSeason) reading.End();
}

// ---- Where the player stands ----

void RankProfileController::LoadCurrentRank(const AccountModel::RankInfo& rank) {
    const bool hasRank = rank.rank() != 0;
    rankEmblem->GetObject().SetActive(hasRank);
    // The text and the emblem share one place in the sheet, so the text is emptied when the emblem
    // is shown.
    currRankName->SetText(hasRank ? "" : GetLocalizedValue("rankprofile_notavailable"));
    if (hasRank) rankEmblem->SetRank({rank.rank(), rank.tier(), rank.star_count()});
}

void RankProfileController::LoadStarLevelProgress(const AccountModel::RankInfo& rank) {
    const int most = MenuUtility::GetMaxStarBonusPoint(RankId(rank.rank()));
    const float part = static_cast<float>(rank.star_bonus()) / static_cast<float>(most);
    progressText->SetText(fmt::format("{}/{}", rank.star_bonus(), most));
    // Scaling by 1000 before rounding and dividing by 10 keeps one decimal: 45 of 120 points is
    // 0.375, shown as 37.5%. The bar takes the unrounded fraction.
    progressPercentage->SetText(Format("{0}%", std::round(part * 1000) / 10));
    progressBar->SetFillAmount(part);
}

void RankProfileController::LoadProtection(int protectionGrace) {
    for (int i = 0; i < FullProtection; ++i) {
        const auto& diamond = protectionDiamonds[static_cast<std::size_t>(i)];
        // Reset has switched the diamonds off, so they are switched on again even when they aren't
        // earned.
        diamond->SetEnabled(true);
        // The points light the diamonds from the left. With 2 points the first two are lit and the
        // text says that protection isn't available; with 3 all are lit and it is.
        diamond->SetColor(i < protectionGrace ? Palette::Accent : Palette::Off);
    }
    protectionText->SetText(GetLocalizedValue(protectionGrace < FullProtection
                                                  ? "rankprofile_starprotection_notavailable"
                                                  : "rankprofile_starprotection_available"));
}

// ---- The season ----

void RankProfileController::LoadRankList() {
    int count = 0;
    for (const RankId rank : ValuesOf<RankId>()) {
        if (rank == RankId::None) continue;
        std::vector<Client::QuantitativeItem> rewards;
        // Without a season the rows still appear, with empty rewards.
        if (season) {
            for (const auto& each : season->season_rank_reward()) {
                // The list is assigned, not extended, so if a rank is listed twice the later entry
                // counts.
                if (RankId(each.rank()) == rank) rewards = ToItems(each.reward());
            }
        }
        // The count only rises for rows that are placed, so skipping None leaves no gap and the
        // first real rank gets position 0.
        const auto row = rankProfileList.Place(rank, count++);
        row->UpdateRankData(rank, rewards);
        row->SetReached(rank, *highest);
    }
}

void RankProfileController::LoadSeason(const AccountModel::SeasonResult& season) {
    // Season 0 means that none is running. The method ends before it starts a countdown or draws a
    // reward.
    if (season.season() == 0) {
        return seasonText->SetText(GetLocalizedValue("rankprofile_undergoingseason_noseasonundergoing"));
    }
    seasonText->SetText(fmt::format("{} {} ", GetLocalizedValue("rankprofile_season"), season.season()));
    if (endsInText) endsInText->SetText(GetLocalizedValue("rankprofile_endsin"));
    // The text has no minutes, but a step each minute lets the hour change on time. With 53 hours
    // left it reads 2 days and 5 hours.
    seasonEnd.Start(DateTime(season.end_time()), Foundation::Countdown::Step::Minute, [this](TimeSpan left) {
        currentSeasonEndTimeText->SetText(Client::Say("{0}d {1}h", left.Days(), left.Hours()));
    });
    // Stays 0 when the season gives no skin. If it gives several, the last one is shown.
    int reward = 0;
    for (const auto& item : season.season_reward()) {
        if (Client::ItemType(item.item_type()) == Client::ItemType::Skin) reward = item.item_id();
    }
    // The mystery picture and text are set first. If there is no skin, or no picture for it, the
    // return below leaves them standing.
    rewardImage->GetObject().SetActive(true);
    rewardImage->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(KsatriyaId::NONE));
    rewardText->SetText(GetLocalizedValue("rankprofile_mysteryksatriyaskin"));
    const auto skin = KsatriyaSkinId(reward);
    const SpriteRef picture = reward == 0 ? nullptr : LoadSprite("common/rankskin", TextOf(skin));
    if (!picture) return;
    using namespace Client::LocalizedData;
    rewardImage->SetSprite(picture);
    // A skin's number holds its hero's number before the last two digits: skin 1203 belongs to
    // hero 12.
    const std::string hero = GetKsatriyaString(KsatriyaId(reward / 100), LocalizedParameter::Name),
                      name = GetKsatriyaSkinString(skin, LocalizedParameter::Name);
    // The hero's name is put in front only if the skin's name doesn't contain it already, so that
    // it isn't read twice.
    rewardText->SetText(name.find(hero) == name.npos ? hero + " " + name : name);
}

void RankProfileController::LoadRewardEligibility(RankId highest) {
    // The comparison relies on RankId being numbered from the lowest rank to the highest. The
    // needed rank itself is enough.
    const bool isEligible = highest >= NeededForReward;
    const std::string& text = GetLocalizedValue(isEligible ? "rankprofile_rewardeligibility_eligible"
                                                           : "rankprofile_rewardeligibility_noteligible");
    rewardEligibility->SetText(Fill(text, {{"|rank|", TextOf(NeededForReward)}}));
    rewardEligibility->SetColor(isEligible ? Color::FromBytes(126, 239, 158) : Color::FromBytes(244, 95, 95));
}

}  // namespace Menu::Profile
