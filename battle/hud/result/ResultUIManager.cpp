/*
 * Shows the outcome of a match and keeps the continue button locked until there is a reason to
 * open it. Show stores the outcome, room and hero, then starts several tasks that run side by
 * side: banner, requests, time limit and mastery. The requests collect their answers in handOver,
 * which ShowBattleResult passes on at the tap. Whichever task reaches LetGo first unlocks the
 * button.
 */
#include "battle/hud/result/ResultUIManager.h"

#include "battle/ClientGameManager.h"
#include "client/ClientResourceManager.h"
#include "client/ShowBattleResult.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Login.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "game/mode/GameRoomData.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/units/KsatriyaController.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Game {

using namespace Engine;
using namespace Client;
using LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(ResultUIManager);

void ResultUIManager::Fields(FieldList& f) {
    f.Beside<Canvas>()("tapToContinueButton", tapToContinueButton)("tapToContinueText", tapToContinueText);
    f("uiCanvas", uiCanvas)("ksatriyaBorder", ksatriyaBorder)("maskKsatriya", maskKsatriya);
    f("ksatriyaIcon", ksatriyaIcon);
    // Index 0 holds team A's effects and index 1 team B's. PlayBanner picks by the same index, so
    // the order has to match there.
    f("vfxVictoryA", victory[0].vfx)("vfxVictoryALooping", victory[0].looping);
    f("vfxVictoryB", victory[1].vfx)("vfxVictoryBLooping", victory[1].looping);
    f("vfxDefeatA", defeat[0].vfx)("vfxDefeatALooping", defeat[0].looping);
    f("vfxDefeatB", defeat[1].vfx)("vfxDefeatBLooping", defeat[1].looping);
    f("ksaMastery", ksaMastery)("ksaMasteryIcon", ksaMasteryIcon)("ksaMasteryFilled", ksaMasteryFilled);
    f("expValue", expValue)("masteryLevel", masteryLevel);
}

// The border starts at scale 0 because PlayBanner lets it grow to 1. Input stays off until LetGo,
// and both canvases stay off until Show.
void ResultUIManager::OnCreated() {
    ksatriyaBorder->GetTransform().SetLocalScale(0);
    tapToContinueButton->ButtonUp.Add(this, &ResultUIManager::ShowBattleResult);
    tapToContinueButton->DisableInput();
    Hide();
}

void ResultUIManager::Hide() {
    uiCanvas->SetEnabled(false);
    Get<Canvas>()->SetEnabled(false);
}

void ResultUIManager::Show(MatchResultType newMatchResult) {
    matchResult = newMatchResult;
    // Room and hero are stored before the tasks start, since the requests and the mastery lookup
    // read them. Without a hero, the id stays NONE.
    handOver.roomId = GameRoomData::currentRoomId;
    const Player* player = ClientGameManager::CurrentPlayer();
    const auto* ksatriya = player ? player->GetKsatriya() : nullptr;
    if (ksatriya) hero = ksatriya->GetKsatriyaOriginalId();
    uiCanvas->SetEnabled(true);
    Get<Canvas>()->SetEnabled(true);
    Forget(PlayBanner());
    for (const auto& icon : {ksatriyaIcon, ksaMasteryIcon}) {
        icon->SetSprite(ClientResourceManager::LoadKsatriyaSprite(hero));
    }
    // The waiting text is set before the requests start, because LetGo replaces it as soon as a
    // result has come.
    tapToContinueText->SetText(GetLocalizedValue("ingame_calculateresult"));
    Blink();
    Forget(GetBattleResult());
    Forget(LetGoLater());
    Forget(GetKsaMasteryResult());
}

Task<> ResultUIManager::PlayBanner() {
    const struct Banner {
        MatchResultType result;
        const std::array<Effect, 2>& effects;
        const char *first, *second;
        Vec2 place;
        float size;
    } banners[] = {{MatchResultType::Win, victory, "Play_VA_Victory", "Play_BGM_Victory_Banner", {0, 88}, 170},
                   {MatchResultType::Lose, defeat, "Play_BGM_Lose_Banner", "Play_VA_Defeat", {-1, 88}, 180}};
    // An outcome that is neither Win nor Lose has no entry, so there is no sound, no effect, and
    // the border keeps its scale of 0. The table lives in the coroutine's frame, so the pointer
    // into it stays valid across the wait below.
    const auto* banner = std::ranges::find(banners, matchResult, &Banner::result);
    if (banner == std::end(banners)) co_return;

    Sound::Post(banner->first, GetObject());
    Sound::Post(banner->second, GetObject());
    const Player* player = ClientGameManager::CurrentPlayer();
    // Team B takes the second effect. Team A, and a viewer without a player, take the first.
    const Effect& effect = banner->effects.at(player && player->GetFaction() == Faction::TeamB ? 1 : 0);
    effect.vfx->SetActive(true);
    co_await RealTime(200);
    maskKsatriya->SetAnchoredPosition(banner->place);
    maskKsatriya->SetSizeDelta({banner->size, banner->size});
    Forget(TweenScale(ksatriyaBorder, 1, 0.1f).End());
    effect.vfx->SetActive(false);
    effect.looping->SetActive(true);
}

// One round is a fade in of 1, a rest of 0.5, a fade out of 1 and a rest of 0.5, so 3 in all. The
// loop has no end, so the tween is kept in blinking for OnDestroyed to kill.
void ResultUIManager::Blink() {
    constexpr float Fade = 1, Rest = 0.5f;
    tapToContinueText->SetAlpha(0);
    Sequence sequence;
    for (const float alpha : {1.0f, 0.0f}) {
        sequence.Append(TweenAlpha(tapToContinueText, alpha, Fade)).AppendPause(Rest);
    }
    blinking = sequence.SetLoops(Tween::Endless);
}

Task<> ResultUIManager::GetBattleResult() {
    constexpr int Attempts = 3;
    // Up to three rounds, each asking for both parts, until both are there. If the first round
    // brings only the result, the second asks for both again. After the third the button opens
    // even with a part missing.
    for (int i = 0; i < Attempts && !(handOver.battleResult && handOver.followingStatus); ++i) {
        co_await WhenAll(AskForResult(), AskForFollowing());
    }
    LetGo();
}

Task<> ResultUIManager::AskForResult() {
    // An empty answer doesn't overwrite a result from an earlier round. The result alone is enough
    // to open the button; the following status isn't waited for.
    if (const auto result = co_await SessionData::GetBattleResult(handOver.roomId)) handOver.battleResult = result;
    if (handOver.battleResult) LetGo();
}

Task<> ResultUIManager::AskForFollowing() {
    const auto following = co_await SessionData::GetFollowingStatus(handOver.roomId);
    if (following) handOver.followingStatus = following;
}

Task<> ResultUIManager::LetGoLater() {
    constexpr double Longest = 10000;
    co_await RealTime(Longest);
    LetGo();
}

void ResultUIManager::LetGo() {
    // Up to three tasks may call this, and the flag lets only the first through. A later call
    // would otherwise enable the button again after ShowBattleResult has disabled it.
    if (std::exchange(mayGoOn, true)) return;
    tapToContinueText->SetText(GetLocalizedValue("ingame_taptocontinue"));
    tapToContinueButton->EnableInput();
}

Task<> ResultUIManager::GetKsaMasteryResult() {
    if (!SessionData::TesterAccount) co_return;
    expValue->SetText("+0");
    co_await GameSeconds(0.5);
    const auto [level, before, after] = SessionData::GetKsaMasteryResult(handOver.roomId, static_cast<int>(hero));
    // As a float, so that the divisions below keep their fraction. At level 2 the need is 80 * 2 +
    // 20 = 180: going from 90 to 180 moves the bar from 0.5 to 1 and shows "+90".
    const auto most = static_cast<float>(GetMaxKsaMasteryExp(level));
    masteryLevel->SetText(Client::Say("Lv. {0}", level));
    ksaMasteryFilled->SetFillAmount(static_cast<float>(before) / most);
    ksaMastery->SetActive(true);
    co_await GameSeconds(0.8);
    expValue->SetText(fmt::format("+{}", after - before));
    ksaMasteryFilled->SetFillAmount(static_cast<float>(after) / most);
    // A full bar is reported as a level gained, with the level before it: level 2 is sent with 1,
    // and level 1 with 0.
    if (ksaMasteryFilled->GetFillAmount() >= 1)
        DataCollection::LevelUpCharacter(hero, level, level >= 2 ? level - 1 : 0);
}

void ResultUIManager::ShowBattleResult() {
    Log::Info("ShowBattleResult scene/battleresult");
    // Disabled first, so that a second tap doesn't open the next screen twice.
    tapToContinueButton->DisableInput();
    if (handOver.battleResult) Log::Info("result {}", MessageText(*handOver.battleResult));
    if (handOver.followingStatus) Log::Info("following status {}", MessageText(*handOver.followingStatus));
    Client::ShowBattleResult(ClientGameManager::Current()->GetUserRole(), handOver);
}

}  // namespace Game
