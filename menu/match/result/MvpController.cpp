// The card of a match's most valuable player, for him to enjoy and to show around.
#include "client/ClientResourceManager.h"
#include "client/figures/Celebration.h"
#include "client/session/Found.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "game/ids/KsatriyaId.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/Places.h"
#include "menu/widgets/ShareButtons.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using namespace Client;
using trivanta::game::PlayerResult;
using Account = SessionData::Found<trivanta::services::account::model::AccountInfo>;

/// A screen about the best player. It is given the player's result, the kills of his team and of the other one, and his
/// profile.
class MvpController : public Foundation::MenuController, public Foundation::IAwaitable, public IPlainScreen {
public:
    Task<void> GetTask() override { return tcs.GetTask(); }
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("celebration", celebration)("battleResult", battleResult)("previewKsatriya", previewKsatriya);
        f("allyScore", allyScore)("enemyScore", enemyScore)("avatar", avatar)("frame", frame);
        f("playerName", playerName)("kill", kill)("dead", dead)("assist", assist);
        f("bottomButtons", bottomButtons)("closeButton", closeButton);
    }

protected:
    void OnAwake() override {
        tcs.TrySet();
        bottomButtons->takePicture = [this] { return Screenshot(); };
        closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    }
    void OnShow(const std::string&, const Foundation::ScreenData& data) override {
        tcs = {};
        Sound::Post("Play_MVP", GetObject());
        if (data.Count() > 3 && data.Is<PlayerResult>(0)) {
            SetData(data.Get<PlayerResult>(0), data.Get<int>(1), data.Get<int>(2), data.Get<Account>(3));
        }
    }
    void OnClosed(const std::string&) override {
        tcs.TrySet();
        ShareSocialMedia::DeleteAllPicture();
    }

private:
    void SetData(const PlayerResult& result, int ownKills, int otherKills, const Account& account) {
        const bool hasWon = result.win() == Win, isTeamA = result.slot_index() < TeamSize;
        battleResult->SetText(LocalizedData::GetLocalizedValue(hasWon ? "ingame_victory" : "ingame_defeat"));
        battleResult->SetColor(hasWon ? Palette::Accent : Palette::Bad);
        previewKsatriya->SetSprite(ClientResourceManager::LoadSprite("common/ksatriyaiconmvp",
                                                                     NameOf(Game::KsatriyaId(result.ksatriya_id()))));
        const auto showScore = [](Text& text, int kills, bool ofTeamA) {
            text.SetText(std::to_string(kills));
            text.SetMaterial(
                ClientResourceManager::LoadTextMaterial(ofTeamA ? FontMaterialId::A5 : FontMaterialId::A8));
        };
        showScore(*allyScore, ownKills, isTeamA);
        showScore(*enemyScore, otherKills, !isTeamA);
        playerName->SetText(Text::Plain(result.username()));
        kill->SetText(std::to_string(result.kill()));
        dead->SetText(std::to_string(result.death()));
        assist->SetText(std::to_string(result.assist()));
        if (!account) return;
        avatar->SetIconData(account->public_info().avatar_icon(), result.user_id());
        frame->SetIconData(account->public_info().frame());
    }
    /// Takes a picture of the card alone.
    Task<> Screenshot() {
        bottomButtons->GetObject().SetActive(false);
        closeButton->Hide();
        const ScopeGuard shown([this] {
            bottomButtons->GetObject().SetActive(true);
            closeButton->Show();
        });
        co_await ShareSocialMedia::TakeScreenshot(ScreenshotState::Mvp);
    }

    Ref<Celebration> celebration;
    Ref<Image> previewKsatriya;
    Ref<Text> battleResult, allyScore, enemyScore, playerName, kill, dead, assist;
    Ref<AvatarIcon> avatar;
    Ref<AvatarFrame> frame;
    Ref<ShareButtons> bottomButtons;
    Ref<Foundation::Button> closeButton;
    TaskSource<> tcs;
};
FOUNDATION_MENU("mvp", MvpController);

namespace {
PlayerResult MakeExample() {
    PlayerResult result;
    result.set_ksatriya_id(int(Game::KsatriyaId::KSA003));
    result.set_username("Lakshmana");
    result.set_win(1);
    result.set_kill(12);
    result.set_death(2);
    result.set_assist(9);
    return result;
}
}  // namespace
FOUNDATION_EXAMPLE(MvpController, MakeExample(), 31, 17, Account());
ENGINE_SHEET(
    MvpController,
    "celebration+((_ closeButton) / (_ #allyScore:160 #battleResult #enemyScore:160 _) / _ / "
    "(_ previewKsatriya:480 (_ / #'@mvp_title' / (avatar+frame:110 #playerName) / "
    "['@mvp_kills':1 kill / '@mvp_deaths':1 dead / '@mvp_assists':1 assist] / _):560 _):560 / _ / bottomButtons)");

}  // namespace Menu::Match
