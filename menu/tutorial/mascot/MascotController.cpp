/*
 * Runs the mascot as a set of coroutines that share currentType, the three figures, the speech
 * boxes and the canvas order. A new menu path shows or hides it; showing starts Appear as the
 * required flow, and a touch starts ShowOptional as the optional one. Whoever needs the mascot for
 * something else cancels the tokens first and then resets what is visible. A cancelled flow ends
 * at its next token check, so a check has to stand between a wait and the next change to the
 * mascot. Closed popups and invitations come in from outside and interrupt these flows.
 */
#include "menu/tutorial/mascot/MascotController.h"

#include "client/AudioEvent.h"
#include "client/SceneSounds.h"
#include "client/session/Account.h"
#include "client/session/DailyLogin.h"
#include "client/session/Mail.h"
#include "client/session/Matches.h"
#include "client/session/People.h"
#include "client/session/Shop.h"
#include "client/session/Whereabouts.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Fitter.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Region.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/HomeWidget.h"
#include "menu/widgets/IRatePrompt.h"
#include "services/schemas/InboxServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Menu::Tutorial {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;
using Services::MailType;
using enum MascotConditionType;

ENGINE_COMPONENT(MascotController);
ENGINE_SHEET(MascotController, "@mascot _");

// The optional fields are the ones that CompletePlainly creates itself. The others must already
// exist then, as it uses them without a check.
void MascotController::Fields(FieldList& f) {
    f.Beside<Canvas>()("rectObject", rectObject)("mascotButton", mascotButton);
    f("dialogBox", dialogBox)("balloonBox", balloonBox);
    f.Optional("dialog", dialog).Optional("charIdle", charIdle).Optional("charStatistic", charStatistic);
    f.Optional("charSleep", charSleep);
}

/// The mascot stands between the hero and the mode wheel, and speaks above itself.
void MascotController::CompletePlainly() {
    constexpr Vec2 Corner{1, 0}, Figure{230, 276}, Place{-484, 204}, Line{460, 130};
    constexpr float Above = 282;
    // On longer screens the panels are further inwards, and the mascot has to move with the mode wheel.
    const float inwards = GetFreeSide(Canvas::ReferenceSize.x + 1);
    // The anchor moves left by a share of the parent's real width, and the position moves right by
    // the same share of the reference width, so only the extra width counts. With inwards at 0.25
    // and a parent 200 wider than the reference, the part stands 50 further left; at the reference
    // width it doesn't move.
    const auto place = [&](SceneObject& part, const Vec2& from, const Vec2& size) {
        RectTransform& rect = *part.GetRect();
        rect.SetAnchors(Corner - Vec2{inwards, 0}, Corner - Vec2{inwards, 0});
        rect.SetPivot(Corner);
        rect.SetSizeDelta(size);
        rect.SetAnchoredPosition(from + Vec2{inwards * Canvas::ReferenceSize.x, 0});
    };
    SceneObject& stand = SceneObject::Create("stand", &GetObject());  // so that the moving part starts at 0
    place(stand, Place, Figure);
    rectObject->GetObject().SetParent(&stand, false);
    rectObject->Stretch();
    const auto addFigure = [&](const char* name) {
        SceneObject& object = SceneObject::Create(name, &rectObject->GetObject());
        object.GetRect()->Stretch();
        auto& figure = object.Add<MascotFigure>();
        figure.CreatePlainly();
        // The figures let touches through, so that only mascotButton receives them.
        figure.SetTakesTouches(false);
        return &figure;
    };
    charIdle = addFigure("charIdle");
    charStatistic = addFigure("charStatistic");
    charSleep = addFigure("charSleep");
    // As a child of rectObject the button follows the figure when it dives and rises. Its input
    // area is invisible but stays in place for touches.
    mascotButton->GetObject().SetParent(&rectObject->GetObject(), false);
    mascotButton->GetObject().GetRect()->Stretch();
    mascotButton->GetInputArea()->SetAlpha(0);

    // The boxes are placed outside rectObject, so they don't move with the figure. Their lower
    // edge is 282 above the figure's, which is 6 above the head of a figure that is 276 high.
    place(balloonBox->GetObject(), Place + Vec2{0, Above}, {540, 236});
    place(*dialogBox, Place + Vec2{0, Above}, Line);
    dialogBox->Add<Image>().SetSprite(FindLook("window"));
    dialogBox->Get<Image>()->SetTakesTouches(false);
    auto& frame = dialogBox->Add<VerticalLayout>();  // as high as its text
    frame.SetPadding({.left = 30, .right = 30, .top = 20, .bottom = 24});
    frame.SetFitsChildren(false, true);
    frame.SetFillsRoom(true, false);
    dialogBox->Add<ContentFitter>();
    SceneObject& words = SceneObject::Create("dialog", dialogBox.Get());
    dialog = &words.Add<Text>();
    dialog->SetFontSize(30);
    dialog->SetColor(Palette::Text);
    dialog->SetAlignment(Alignment::MiddleCenter);
}

void MascotController::OnCreated() {
    // Has to come before Hide, which already sets the order of the canvas.
    canvas = Get<Canvas>();
    // OnMascotPressed plays a sound of its own, with a minimum pause, so the usual button sound
    // must not be heard as well.
    Client::ButtonSFX::Silence(*mascotButton);
    mascotButton->ButtonUp.Add(this, &MascotController::OnMascotPressed);
    SessionData::Whereabouts::FollowInvitations(this, [this](const auto& invitation) { ShowInvitation(invitation); });
    Hide();
}

// ---- Coming and going ----

void MascotController::OnMenuChanged(const std::string& path) {
    // Without this, a repeated path would start Appear again. lastPath is empty at first, so the
    // first path is always handled, even an empty string.
    if (path == lastPath) return;
    lastPath = path;
    IsHome(path) ? Show() : Hide();
}

void MascotController::Show() {
    GetObject().SetActive(true);
    // The lambda only calls the coroutine and isn't one itself. Begin destroys it on return, so
    // captures used after a wait would dangle; Appear has its own copy of the token and runs on
    // the component.
    Begin([this](Token token) { return Appear(std::move(token)); });
}

// Leaves currentType as it is, because Appear reads from it where the greeting stopped.
void MascotController::Hide() {
    requiredCancellation.Cancel();
    optionalCancellation.Cancel();
    StandNormally();
    canvas->SetSortingOrder(Foundation::CanvasOrder::Mascot);
    GetObject().SetActive(false);
}

/// Stops everything that the mascot does, and returns it to its place.
void MascotController::StandNormally() {
    // The movement has to stop first, or it would go on changing the position that the next line
    // resets. Only y is reset, since the tweens here move nothing else.
    sequence.Kill();
    rectObject->SetAnchoredPosition({rectObject->GetAnchoredPosition().x, 0});
    charIdle->GetObject().SetActive(true);
    charStatistic->GetObject().SetActive(false);
    charSleep->GetObject().SetActive(false);
    dialogBox->SetActive(false);
    balloonBox->Close();
}

// Compares clock times, so the time away counts although nothing runs meanwhile. Exactly five
// minutes are enough for sleep; a resume without a noted pause does nothing.
void MascotController::OnPaused(bool paused) {
    constexpr double MinutesToSleep = 5;
    if (paused) {
        startPauseTime = DateTime::Now();
    } else if (startPauseTime) {
        if ((DateTime::Now() - *startPauseTime).TotalMinutes() >= MinutesToSleep) ShowSleeping();
        startPauseTime.reset();
    }
}

void MascotController::ShowSleeping() {
    // Replaces a login stage too, so a greeting that is under way or resumed later skips its
    // remaining questions.
    currentType = Inactive;
    canvas->SetSortingOrder(Foundation::CanvasOrder::MascotInFront);
    charIdle->GetObject().SetActive(false);
    charStatistic->GetObject().SetActive(false);
    charSleep->GetObject().SetActive(true);
    dialogBox->SetActive(false);
    balloonBox->Close();
    charSleep->SetAnimation(0, "Sleep", true);
}

// ---- By itself ----

/// A greeting that was interrupted goes on where it was.
Task<> MascotController::Appear(Token token) {
    static constexpr Notice Sale{Login_ShopDiscount, "mascot_shopdiscount", "generalshop/featured"};
    static constexpr Notice News{Login_PatchNotes, "mascot_patchnotes", "inbox"};
    if (currentType == None && SessionData::FirstShowMascot) {
        // Cleared before the wait, so an interrupted greeting isn't spoken again. The flag belongs
        // to the session and not to this component, so a newly created mascot doesn't repeat it
        // either.
        SessionData::FirstShowMascot = false;
        co_await Say(Login_Greetings, "mascot_gretings", "Wave", 0, token);
        if (token.IsCanceled()) co_return;
    }
    if (currentType == Login_Greetings) {
        const auto sales = co_await SessionData::GetSaleData();
        if (token.IsCanceled()) co_return;
        if (sales && !sales->empty() && co_await Ask(Sale, token)) co_return;
    }
    // Ask returns false for a refusal and for a cancellation alike, so the token has to be tested
    // here again.
    if (currentType == Login_ShopDiscount && !token.IsCanceled()) {
        // The first request is started before the second is awaited, so both run at the same time.
        // The counts are read only when both have finished.
        auto updates = SessionData::GetMailHeaders(MailType::Update, 1, 10);
        co_await SessionData::GetMailHeaders(MailType::System, 1, 10);
        co_await updates;
        if (token.IsCanceled()) co_return;
        const bool hasNews = SessionData::GetMailCount(MailType::System).unread > 0 ||
                             SessionData::GetMailCount(MailType::Update).unread > 0;
        if (hasNews && co_await Ask(News, token)) co_return;
    }
    co_await ShowIdle(token);
}

Task<> MascotController::ShowIdle(Token token) {
    constexpr float ChatLength = 3;
    if (token.IsCanceled()) co_return;
    const auto variant = RandomIdle();
    if (variant == Idle_Chat) {
        co_await Say(variant, "mascot_idle", "Idle", ChatLength, token);
    } else if (variant == Idle_Wave) {
        currentType = variant;
        co_await GameSeconds(charIdle->SetAnimation(0, "Wave", false));
    }
    // A cancelled flow must not write currentType or the animation, since both may already belong
    // to its successor.
    if (token.IsCanceled()) co_return;
    currentType = Idle;
    charIdle->SetAnimation(0, "Idle", true);
}

/// Chooses what the mascot does next. Nothing special comes twice in a row.
MascotConditionType MascotController::RandomIdle() const {
    // The angry answer leaves Tap_RepeatedNoNotif behind, so plain idling follows it. A cancelled
    // chat or wave leaves its type behind in the same way.
    if (currentType == Idle_Chat || currentType == Idle_Wave || currentType == Tap_RepeatedNoNotif) return Idle;
    const int chance = Random::Whole(0, 9);
    // Rolls up to 3 idle, 4 and 5 chat, and higher ones wave. A roll of 5 fails the first test and
    // passes the second, so it chats.
    return chance <= 3 ? Idle : chance <= 5 ? Idle_Chat : Idle_Wave;
}

// With 0 seconds the box stays as long as the animation: the greeting passes 0 with "Wave", which
// lasts 2 in MascotFigure. Idle chat passes 3 instead.
Task<> MascotController::Say(MascotConditionType type, const char* line, const char* animation, float seconds,
                             Token token) {
    currentType = type;
    dialog->SetText(GetLocalizedValue(line));
    dialogBox->SetActive(true);
    const float length = charIdle->SetAnimation(0, animation, false);
    co_await GameSeconds(seconds > 0 ? seconds : length);
    // After a cancellation the box may already show another flow's text, so it is left alone.
    if (!token.IsCanceled()) dialogBox->SetActive(false);
}

Task<bool> MascotController::Ask(Notice notice, Token token) {
    currentType = notice.type;
    // Waits for only a third of the animation, 0.3 of 0.9 in MascotFigure, before the looping one
    // replaces it.
    co_await GameSeconds(charIdle->SetAnimation(0, "Clipboard_in", false) / 3);
    if (token.IsCanceled()) co_return false;
    charIdle->SetAnimation(0, "Notification", true);
    // Only the answer 1 opens the route; every other result counts as a refusal.
    if (co_await balloonBox->Ask(GetLocalizedValue(notice.line)) != 1) co_return false;
    MenuManager::Show(notice.route);
    co_return true;
}

// ---- Touched ----

void MascotController::OnMascotPressed() {
    constexpr double SoundPause = 3;
    // The pause is measured in real time. The sound also answers touches that the next check
    // ignores.
    if (Clock::Real() - lastAudioEvent > SoundPause) {
        Sound::Post(AudioEvent::Menu::MascotClick, GetObject());
        lastAudioEvent = Clock::Real();
    }
    // A touch never interrupts a running flow. This also keeps quick touches from starting several
    // lookups side by side.
    if (requiredTask.IsRunning() || optionalTask.IsRunning()) return;
    optionalCancellation.Renew();
    optionalTask = ShowOptional(optionalCancellation.GetToken());
}

/// Says the first of these things that applies.
Task<> MascotController::ShowOptional(Token token) {
    static constexpr Notice Reward{Tap_UnclaimedDailyReward, "mascot_unclaimeddaily", "dailylogin"};
    static constexpr Notice Mail{Tap_MailReward, "mascot_unclaimedmail", "inbox"};
    static constexpr Notice Follower{Tap_Follower, "mascot_newfollower", "social/follower"};
    constexpr int Patience = 2;
    constexpr float ShortLine = 2;

    const bool isRatingDue = SessionData::IsBattleDone && co_await SessionData::CheckShowRatePopup();
    if (token.IsCanceled()) co_return;
    // If no prompt is found in the scene, the touch is answered with the ordinary notices below.
    if (auto* prompt = isRatingDue ? Scenes::FindFirst<IRatePrompt>(true) : nullptr) {
        canvas->SetSortingOrder(Foundation::CanvasOrder::MascotInFront);
        charIdle->SetAnimation(0, "Wave", true);
        co_await prompt->ShowRatePopup();
        canvas->SetSortingOrder(Foundation::CanvasOrder::Mascot);
        // Doesn't go through ShowIdle; when the "rate" popup is reported as closed, StepBack
        // starts the idle flow.
        co_return;
    }
    std::optional<Notice> notice;
    // Only a definite No counts, so any other answer goes on to the mail. Each later lookup is
    // made only if the earlier ones found nothing.
    if (co_await SessionData::IsDailyLoginClaimed() == SessionData::Answer::No) notice = Reward;
    if (!notice) {
        co_await SessionData::GetMailHeaders();
        if (SessionData::UnclaimedMailCount > 0) notice = Mail;
    }
    if (!notice) {
        const auto followers = co_await SessionData::GetFollowerList("", 1, Services::Sorting::NameASC);
        const auto isNew = [](const auto& each) { return each.last_seen() == 0; };
        if (followers.first && std::ranges::any_of(*followers.first, isNew)) notice = Follower;
    }
    // One check after all lookups is enough, because they change nothing on the mascot.
    if (token.IsCanceled()) co_return;
    if (notice) {
        // tapCount rises only on touches without a notice. The first three bring it from 0 to 3,
        // the fourth finds 3 > 2, resets it and gets the angry line.
        if (co_await Ask(*notice, token)) co_return;
    } else if (tapCount > Patience) {
        tapCount = 0;
        co_await Say(Tap_RepeatedNoNotif, "mascot_angry", "Tap_angry", 0, token);
    } else {
        ++tapCount;
        co_await Say(Tap_NoNotif, "mascot_nomorenotification", "Idle", ShortLine, token);
    }
    co_await ShowIdle(token);
}

// ---- After popups ----

void MascotController::OnPopupClosed(const std::string& popupPath) {
    if (!GetObject().IsActive()) return;
    if (popupPath == "battlereward") Forget(CheckKarmaPoint());
    if (popupPath == "invitation" || popupPath == "rate") Forget(StepBack());
}

Task<> MascotController::StepBack() {
    co_await EndOfFrame();
    canvas->SetSortingOrder(Foundation::CanvasOrder::Mascot);
    if (!GetObject().IsActive()) co_return;
    // It always finishes its comment on the player's karma.
    const bool isReacting = charStatistic->GetObject().IsSelfActive();
    // Begin would cancel ReactToKarma, so a running reaction is left to finish. The wait below
    // then covers either that reaction or the new idle flow.
    if (!isReacting) Begin([this](Token token) { return ShowIdle(std::move(token)); });
    co_await requiredTask;
    // It may wave again for an invitation that is still open.
    seenInvitation = {};
}

// Both lookups finish before anything is cancelled, so the present flow goes on undisturbed if the
// account is unknown or the mascot was hidden meanwhile.
Task<> MascotController::CheckKarmaPoint() {
    const bool isKnown(co_await SessionData::GetAccountInfo());
    const int karma = co_await SessionData::GetKarmaPoint();
    if (!isKnown || !GetObject().IsActive()) co_return;
    requiredCancellation.Cancel();  // cancels a question that it was about to ask
    optionalCancellation.Cancel();
    dialogBox->SetActive(false);
    balloonBox->Close();
    Dive([this, karma] {
        charIdle->GetObject().SetActive(false);
        charStatistic->GetObject().SetActive(true);
        // Started from the callback, so that the reaction begins only when the figures have been
        // exchanged out of view.
        Begin([this, karma](Token token) { return ReactToKarma(karma, std::move(token)); });
    });
}

namespace {

// In the layout of CompletePlainly the figure's top is at 204 + 276 = 480. At Depth it is at -70,
// below the lower edge. The hop and the fall take 0.35 together.
constexpr float JumpHeight = 80, Depth = -550, JumpLength = 0.15f, MoveLength = 0.2f;

}  // namespace

void MascotController::Dive(std::function<void()> change) {
    sequence.Kill();
    Sequence moves;
    moves.Append(TweenAnchoredPosition(rectObject, Axis::Y, JumpHeight, JumpLength));
    // The callback hangs on the second tween, so it runs at the lowest point and not after the
    // hop.
    moves.Append(TweenAnchoredPosition(rectObject, Axis::Y, Depth, MoveLength).OnEnd(this, std::move(change)));
    sequence = moves;
}

// Returns to height 0, the resting place that the stand in CompletePlainly provides.
void MascotController::Rise(std::function<void()> then) {
    sequence.Kill();
    sequence = TweenAnchoredPosition(rectObject, Axis::Y, 0, MoveLength).OnEnd(this, std::move(then));
}

Task<> MascotController::ReactToKarma(int karma, Token token) {
    constexpr int Good = 80, Medium = 70;
    // Medium karma differs from bad only in its line: 75 shows "mascot_mediumkarma", but with the
    // type and animation for bad karma. 80 is already good, and 70 still medium.
    const bool isGood = karma >= Good;
    currentType = isGood ? AfterBattle_GoodKarma : AfterBattle_BadKarma;
    co_await GameSeconds(MoveLength);
    if (token.IsCanceled()) co_return;
    dialog->SetText(GetLocalizedValue(isGood            ? "mascot_goodkarma"
                                      : karma >= Medium ? "mascot_mediumkarma"
                                                        : "mascot_badkarma"));
    // The box doesn't move with the figure, so it appears only when the figure has arrived.
    Rise([this] { dialogBox->SetActive(true); });
    co_await GameSeconds(charStatistic->SetAnimation(0, isGood ? "Good_karma" : "Bad_karma", false));
    if (token.IsCanceled()) co_return;
    Dive([this] {
        dialogBox->SetActive(false);
        charIdle->GetObject().SetActive(true);
        charStatistic->GetObject().SetActive(false);
        Rise([] {});
    });
    co_await ShowIdle(token);
}

// ---- Invitations ----

/// Waves beside the popup with the invitation.
void MascotController::ShowInvitation(const SessionData::Invitation& invitation) {
    const bool isAsked = MenuManager::GetPopupCount() > 0;
    // Without an open popup there is nothing to wave beside. An invitation already seen is
    // skipped, so a repeated report doesn't restart the wave.
    if (!GetObject().IsActive() || !isAsked || seenInvitation == invitation) return;
    seenInvitation = invitation;
    optionalCancellation.Cancel();
    requiredCancellation.Cancel();
    StandNormally();
    currentType = PartyInvitation;
    canvas->SetSortingOrder(Foundation::CanvasOrder::MascotInFront);
    // Loops without a task of its own. It ends when another flow takes over, such as the one that
    // StepBack starts after the popup closes.
    charIdle->SetAnimation(0, "Wave", true);
}

}  // namespace Menu::Tutorial
