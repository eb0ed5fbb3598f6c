// The card of a match's best player, which he can save or share.
#include "client/ClientResourceManager.h"
#include "client/figures/Celebration.h"
#include "client/session/Account.h"
#include "client/session/Heroes.h"
#include "client/settings/PersistentLocalData.h"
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
#include "menu/widgets/Reading.h"
#include "menu/widgets/ShareButtons.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using namespace Client;
using trivanta::game::PlayerResult;

/// A screen about the player as the best one. It is given his result, and the kills of his team and of the other one.
class MvpController : public Foundation::MenuController, public Foundation::IAwaitable, public IPlainScreen {
public:
    // Finishes when the screen has closed. OnShow starts a new wait, so the task should be fetched
    // after the screen is shown, or it is the finished one of before.
    Task<void> GetTask() override { return closed.GetTask(); }
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("celebration", celebration)("battleResult", battleResult)("ksatriyaDisplay", ksatriyaDisplay);
        // Optional because the plain sheet below has no such picture. The field is then null and
        // SetData leaves it out.
        f.Optional("previewKsatriya", previewKsatriya);
        f("allyScore", allyScore)("enemyScore", enemyScore)("avatar", avatar)("frame", frame);
        f("playerName", playerName)("kill", kill)("dead", dead)("assist", assist);
        f("bottomButtons", bottomButtons)("closeButton", closeButton);
    }

protected:
    void OnAwake() override {
        celebration->GetObject().SetFirstSibling();  // behind everything that has text
        // Nothing is open yet, so whoever waits for a screen that was never shown goes on at once.
        closed.TrySet();
        bottomButtons->takePicture = [this] { return Screenshot(); };
        closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    }
    void OnShow(const std::string&, const Foundation::ScreenData& data) override {
        // Replaces the finished source, so that new waiters wait for this showing to close.
        closed = {};
        Sound::Post("Play_MVP", GetObject());
        // Filling needs all three values: the result, the kills of his team and those of the
        // other. Without them the screen opens with the texts of its template.
        if (data.Count() > 2 && data.Is<PlayerResult>(0)) {
            SetData(data.Get<PlayerResult>(0), data.Get<int>(1), data.Get<int>(2));
        }
    }
    void OnHiding(const std::string&) override { ksatriyaDisplay->Hide(); }
    void OnUnhidden(const std::string&) override { ksatriyaDisplay->Unhide(); }
    void OnClosing(const std::string&) override { ksatriyaDisplay->Close(); }
    void OnClosed(const std::string&) override {
        closed.TrySet();
        // The pictures are needed only while the player can share them from here, so they go when
        // the screen has closed.
        ShareSocialMedia::DeleteAllPicture();
    }

private:
    void SetData(const PlayerResult& result, int ownKills, int otherKills) {
        // Places below TeamSize belong to team A, so with five in a team place 7 is in team B.
        const bool hasWon = result.win() == Win, isTeamA = result.slot_index() < TeamSize;
        battleResult->SetText(LocalizedData::GetLocalizedValue(hasWon ? "ingame_victory" : "ingame_defeat"));
        battleResult->SetColor(hasWon ? Palette::Accent : Palette::Bad);
        if (previewKsatriya) {
            previewKsatriya->SetSprite(ClientResourceManager::LoadSprite(
                "common/ksatriyaiconmvp", NameOf(Game::KsatriyaId(result.ksatriya_id()))));
        }
        // Runs beside the rest, so the texts don't wait for the hero. The skin is the one last
        // used on this device for this hero, since only the hero is read from the result.
        Forget(ShowHero(PersistentLocalData::GetLastUsedSkin(Game::KsatriyaId(result.ksatriya_id()))));
        const auto showScore = [](Text& text, int kills, bool ofTeamA) {
            text.SetText(std::to_string(kills));
            text.SetColor(Palette::Text);
            // The team shows in the font material, as the text colour is the same for both. For a
            // player of team B the first score gets A8 and the second A5.
            text.SetMaterial(
                ClientResourceManager::LoadTextMaterial(ofTeamA ? FontMaterialId::A5 : FontMaterialId::A8));
        };
        showScore(*allyScore, ownKills, isTeamA);
        showScore(*enemyScore, otherKills, !isTeamA);
        playerName->SetText(Text::Plain(result.username()));
        for (const auto& [text, count] :
             {std::pair(kill, result.kill()), {dead, result.death()}, {assist, result.assist()}}) {
            text->SetText(std::to_string(count));
            text->SetColor(Palette::Text);
        }
        // The avatar and the frame aren't part of the match result and are read from the account,
        // for as long as this showing lasts.
        reading.Begin(GetShowing(), [this] { return ShowFace(); });
    }
    // Gives true once the face is shown, and false if there was no account or the screen has gone
    // meanwhile.
    Task<bool> ShowFace() {
        // Taken before the wait, so it stands for this showing even if the screen has been closed
        // and opened again by the time the answer comes.
        const CancelToken showing = GetShowing();
        const auto account = co_await SessionData::GetAccountInfo();
        if (!account || showing.IsCanceled()) co_return false;
        // This is the signed-in user's own profile, which fits because the screen is only about
        // him.
        const auto& profile = account->public_info();
        avatar->SetIconData(profile.avatar_icon(), profile.user_id());
        frame->SetIconData(profile.frame());
        co_return true;
    }
    /// Shows the hero with the looks that the player has given him.
    Task<> ShowHero(Game::KsatriyaSkinId skin) {
        const CancelToken showing = GetShowing();
        // Shows the bare skin at once, and the second call adds the parts when they have been
        // read. If that fails, the hero simply stays as he is here.
        ksatriyaDisplay->Show(skin);
        const auto record = co_await SessionData::GetKsatriyaSkinData(skin);
        if (!record || showing.IsCanceled()) co_return;
        // Records may hold fewer than three parts, and a missing one counts as 0: a record with 7
        // and 9 gives 7, 9 and 0.
        const auto part = [&record](int slot) { return slot < record->parts_size() ? record->parts(slot) : 0; };
        ksatriyaDisplay->Show(skin, part(0), part(1), part(2));
    }
    /// Takes a picture without the buttons.
    Task<> Screenshot() {
        bottomButtons->GetObject().SetActive(false);
        closeButton->Hide();
        // Brings the buttons back however the method ends, also when taking the picture throws.
        const ScopeGuard shown([this] {
            bottomButtons->GetObject().SetActive(true);
            closeButton->Show();
        });
        // Awaited here instead of returned, because the guard would otherwise show the buttons
        // again before the picture is taken.
        co_await ShareSocialMedia::TakeScreenshot(ScreenshotState::Mvp);
    }

    Ref<Celebration> celebration;
    Ref<KsatriyaDisplay> ksatriyaDisplay;
    Ref<Image> previewKsatriya;  // for templates that show a picture, too
    Ref<Text> battleResult, allyScore, enemyScore, playerName, kill, dead, assist;
    Ref<AvatarIcon> avatar;
    Ref<AvatarFrame> frame;
    Ref<ShareButtons> bottomButtons;
    Ref<Foundation::Button> closeButton;
    TaskSource<> closed;
    Reading reading;
};
FOUNDATION_MENU("mvp", MvpController);

namespace {
// Sets no place, which leaves it at 0, so the example player belongs to team A.
PlayerResult MakeBestPlayer() {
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
// His 12 kills are part of the 31 of his team, and the other team has 17.
FOUNDATION_EXAMPLE(MvpController, MakeBestPlayer(), 31, 17);
// The columns at both sides are 520 wide, which keeps the hero between them in the middle. The
// names after each # and the bare ones must match those in Fields.
ENGINE_SHEET(
    MvpController,
    "celebration+((_ closeButton) / (_ #allyScore:160 #battleResult #enemyScore:160 _) / "
    "((_ / #'@mvp_title' / (avatar+frame):150 / #playerName / _):520 (_:60 / ksatriyaDisplay:1):1 "
    "(_ / ['@mvp_kills':1 #kill / '@mvp_deaths':1 #dead / '@mvp_assists':1 #assist] / _):520):1 / bottomButtons)");

}  // namespace Menu::Match
