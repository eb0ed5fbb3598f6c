// `GuildBlessingController`: the page of the guild's blessing: what it gives, how its master raises it, and the game
// that each member may play once a day.
#pragma once

#include "engine/ui/BackKey.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/guild/blessing/LevelUpBlessingPopup.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

namespace Blessing {
// Enough for the Ref below; the .cpp includes the full type.
class GuildBlessingMiniGameController;
}

// Holds the game's board while one is open: leaving for another screen hides the board, closing
// the page destroys it.
class GuildBlessingController : public Foundation::SubMenuController,
                                public Foundation::IBackOverride,
                                public Engine::IPlainTemplate {
public:
    /// A game can't be left.
    void Back(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // Opening the page and coming back to it do the same, and both start a new reading.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { OnUnhidden(path); }
    void OnHidden(const std::string& path) override { SetGameSeen(false); }
    void OnUnhidden(const std::string& path) override {
        SetGameSeen(true);
        reading.Begin(GetShowing(), [this] { return UpdateBlessingData(); });
    }
    // Also settles prizes still owed, as EndGame destroys the board.
    void OnClosed(const std::string& path) override { EndGame(); }

private:
    using Result = trivanta::services::guild::model::GuildBlessingResult;
    using BuffTable = trivanta::services::guild::model::GuildBlessingBuffResult;
    using PrizeTable = trivanta::services::guild::model::GuildBlessingGamePrizeResult;

    Engine::Task<void> UpdateBlessingData();
    void ShowLevel(const Result& blessing, int maxLevel);
    void SetBlessingBuffData(const BuffTable& table);
    Engine::Task<void> SettleBenefits();
    void SetPrize(const PrizeTable& table);

    Engine::Task<void> OnLevelUpPressed();
    Engine::Task<void> OnPlayPressed();
    Engine::Task<void> OnFinishPlaying();
    void SetGameSeen(bool isSeen);
    void EndGame();

    Engine::Ref<Engine::Text> level, guildExpBuff, oriContributionBuff, noPassiveBuff, cost, maxLevelText, resetTime;
    /// The rows of what the next level adds, experience first, and their texts.
    std::vector<Engine::Ref<Engine::SceneObject>> benefitsObj;
    std::vector<Engine::Ref<Engine::Text>> benefits;
    // Three lines: ORI by size, Lotus, and the rune level.
    std::vector<Engine::Ref<Engine::Text>> rewards;
    Engine::Ref<Engine::SceneObject> nextLevelObj;
    // Optional; without one SettleBenefits does nothing.
    Engine::Ref<Engine::LayoutGroup> layoutGroup;
    Engine::Ref<Engine::Image> gamePicture, blessingPicture;
    Engine::Ref<Foundation::Button> levelUpButton, playButton;
    Engine::Ref<Foundation::Busy> loadingIcon;

    // The last blessing that arrived; empty until then. A failed reading leaves it, and a copy of
    // the pointer keeps an old result alive during a wait.
    std::shared_ptr<const Result> blessingData;
    // Set from OnPlayPressed until EndGame; as long as it is set, Back is refused and no second
    // game starts.
    Engine::Ref<Blessing::GuildBlessingMiniGameController> guildBlessingMiniGameController;
    /// Disables the phone's Back key during a game.
    Engine::BackKey backHold;
    // At least 1, even for a blessing at level 0; ShowLevel sets it before the tables are read.
    int currLevel = 1;
    // In whole percent. At the highest level nextBuff isn't updated.
    BlessingBonus currBuff, nextBuff;
    Foundation::ActionSlot playing, raising;
    // Numbers the readings, so that the late answers of an older one are dropped.
    Engine::RequestNumber updates;
    Reading reading;
};

}  // namespace Menu::Guilds
