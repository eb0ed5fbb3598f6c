/*
 * Runs the display of a surrender vote, from the first call until it ends. Once the battle is
 * initialized, the panel subscribes to the game mode if that has such a vote. Every update arrives
 * in `SurrenderCalled`, which sets the end time, the vote icons and whether the buttons are there,
 * while `OnFrame` keeps the countdown going. The buttons merely send the player's choice to the
 * server, and the display changes when the mode reports it.
 */
#include "battle/hud/signs/SurrenderInput.h"

#include "battle/ClientGameManager.h"
#include "battle/hud/Page.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/mode/Classic.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(SurrenderInput);
ENGINE_SHEET(SurrenderInput,
             "@side [#'@ingame_surrendervote' surrenderDurationText:60 / "
             "voteListsIcons0:56 voteListsIcons1:56 voteListsIcons2:56 voteListsIcons3:56 voteListsIcons4:56 / "
             "durationBar / yesButton noButton]");

void SurrenderInput::OnCreated() {
    Get<Canvas>()->SetEnabled(false);
    const auto manager = ClientGameManager::Current();
    manager->Initialized.Add(this, &SurrenderInput::OnGameManagerInitialized);
    manager->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    // Makes the handler for a button, with the choice stored in it. The battle is looked up when
    // the button is pressed.
    const auto vote = [](bool value) {
        return [value] { ClientGameManager::Current()->server.inputs.SendSurrenderGameInput(value); };
    };
    yesButton->ButtonUp.Add(this, vote(true));
    noButton->ButtonUp.Add(this, vote(false));
}

void SurrenderInput::OnGameManagerInitialized() {
    iSurrender = As<ISurrender>(ClientGameManager::Current()->GetGameMode());
    // Without a vote in this mode the canvas stays off, and `OnFrame` returns at once.
    if (!iSurrender) return;
    iSurrender->SurrenderEvent.Add(this, &SurrenderInput::SurrenderCalled);
    iSurrender->SurrenderSuccessfulEvent.Add(this, &SurrenderInput::SurrenderSuccessfulCalled);
}

void SurrenderInput::SurrenderCalled(bool currentlyVoting, Faction surrenderingFaction, int acceptCount, int denyCount,
                                     const std::vector<int>& votedUserIds, int startSurrenderTime) {
    const Player* player = ClientGameManager::CurrentPlayer();
    // False for the other team and also when the vote has ended, so the same update that reports
    // the end hides the panel.
    const bool isOurs = currentlyVoting && player && player->GetFaction() == surrenderingFaction;
    if (isOurs) {
        // Must be set before `ShowCountdown`, which works out the remaining time from it.
        clientEndSurrenderTime = static_cast<float>(startSurrenderTime) + ISurrender::SurrenderWindowTime;
        ShowCountdown();
        ShowVotes(acceptCount, denyCount);
    }
    Get<Canvas>()->SetEnabled(isOurs);
    // A player whose id is in the list has voted and loses the buttons, but still sees the icons.
    SetCanVote(!player || std::ranges::find(votedUserIds, player->GetUserId()) == votedUserIds.end());
}

void SurrenderInput::ShowVotes(int acceptCount, int denyCount) {
    for (const auto& icon : voteListsIcons) {
        // Uses up the counts from left to right, first those for it, then those against. With 2
        // for and 1 against, five icons become two green, one red and two not voted.
        const bool accepts = acceptCount > 0, denies = !accepts && denyCount > 0;
        if (accepts) --acceptCount;
        if (denies) --denyCount;
        icon->SetSprite(accepts ? greenVoteSprite : denies ? redVoteSprite : golputVoteSprite);
        icon->SetColor(accepts ? Palette::Good : denies ? Palette::Bad : Palette::Dim);
    }
}

void SurrenderInput::OnFrame(float) {
    if (!iSurrender || !iSurrender->IsCurrentlyVoting()) return;
    ShowCountdown();
    constexpr Vec2 BelowButtons{0, -140};  // an open page is closed in this corner, and the shop sells there
    // Goes back to its usual place as soon as the page is closed.
    shift.Move(GetObject(), Page::IsOpen() ? BelowButtons : Vec2());
}

void SurrenderInput::ShowCountdown() {
    const auto now = static_cast<float>(ClientGameManager::Current()->GetCurrentTimeStamp());
    float left = std::max((clientEndSurrenderTime - now) / 1000, 0.0f);
    // Rounding would show 1.7 as 2 and 0.3 as 0. Showing 1 for both keeps 0 for the moment when
    // the time is up. It also means that the bar below gets either 0 or at least 1.
    if (left > 0 && left < 2) left = 1;
    surrenderDurationText->SetText(fmt::format("{:.0f}", left));
    durationBar->SetFillAmount(left);  // full until the end
}

void SurrenderInput::SurrenderSuccessfulCalled() {
    // The canvas is left as it is, so the votes can still be seen without the countdown.
    surrenderDurationText->GetObject().SetActive(false);
    for (const auto& bar : {durationBar, durationBGBar}) bar->GetObject().SetActive(false);
    SetCanVote(false);
}

// Called with every update of the vote, and with false once the surrender has succeeded.
void SurrenderInput::SetCanVote(bool can) {
    SetAbovePages(*this, can);
    canVoteParent->SetActive(can);
    // A sheet places them beside it.
    for (const auto& button : {yesButton, noButton}) button->GetObject().SetActive(can);
}

void SurrenderInput::Fields(FieldList& f) {
    f.Beside<Canvas>()("voteListsIcons", voteListsIcons, 5)("surrenderDurationText", surrenderDurationText);
    f("greenVoteSprite", greenVoteSprite)("redVoteSprite", redVoteSprite)("golputVoteSprite", golputVoteSprite);
    f("durationBar", durationBar)("durationBGBar", durationBGBar);
    f("canVoteParent", canVoteParent)("yesButton", yesButton)("noButton", noButton);
}

}  // namespace Game
