/*
 * Plays the claw game and the opening of the capsule. `PlayGame` starts `Run`, which steers across
 * and up, grabs a capsule and drops it; `ShowPrize` then opens one in the colour of the tier, and
 * `PostShowPrize` brings everything back to rest. The steps share `showing`: once that token is
 * canceled, loops and moves finish early, but `Run` still goes through its remaining steps and so
 * ends in the same state. Button presses reach the game only through the counter `presses`, which
 * `Steer` watches.
 */
#include "menu/shop/draws/LottoGameMachine.h"

#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Clock.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"

namespace Menu::Shop {

using namespace Engine;
using Foundation::Button;

ENGINE_COMPONENT(LottoGameMachine);
ENGINE_SHEET(LottoGameMachine,
             "_ / (_ horizontalButton'@generalshop_right':300 verticalButton'@generalshop_up':300 _)");

namespace {

// `Steer` and `MoveTo` share the speed, in layout units per unit of game time. `Barrier` is the
// gap that `Steer` keeps to the wall.
constexpr float MovingSpeed = 100, Barrier = 30;

/// The looks of the capsules, by tier.
constexpr struct {
    // The entries go from tier 1 to tier 5. `ShowPrize` uses tier - 1 as the index here and in
    // `Palette::Tiers`, and tier as the number of the capsule picture, so the three must keep the
    // same order.
    const char* skin;
    const char* sound;
} Reveals[] = {{"White", "Play_Lotto_Reward_White"},
               {"Green", "Play_Lotto_Reward_Blue_Green"},
               {"Blue", "Play_Lotto_Reward_Blue_Green"},
               {"Gold", "Play_Lotto_Reward_Gold"},
               {"Iridescent", "Play_Lotto_Reward_Rainbow"}};

SpriteRef LoadPicture(const std::string& name) {
    return Client::ClientResourceManager::LoadSprite("asset/ui/generalshop", name);
}

}  // namespace

void LottoGameMachine::Fields(FieldList& f) {
    // Five full rows of the nine columns in `CompletePlainly`.
    constexpr int Balls = 45;
    f.Beside<Canvas>()("lottoBackground", lottoBackground)("machineLamp", machineLamp)("balls", balls, Balls);
    f("minionPivotPoint", minionPivotPoint)("blackOverlay", blackOverlay)("prizeBurst", prizeBurst);
    f("prizeBall", prizeBall)("horizontalButton", horizontalButton)("verticalButton", verticalButton);
    f.Optional("gridSize", gridSize);
}

/// Moving parts are placed from the machine's middle.
void LottoGameMachine::CompletePlainly() {
    constexpr int Columns = 9;
    constexpr float ButtonsHeight = 112, Left = -412, Bottom = -280;
    const auto place = [](SceneObject& object, Vec2 at, Vec2 size) {
        object.GetRect()->SetSizeDelta(size);
        object.GetRect()->SetAnchoredPosition(at);
    };
    lottoBackground->SetSprite(LoadPicture("machine"));
    lottoBackground->GetObject().GetRect()->SetAnchors({0, 0}, {1, 1});
    // Leaves the lowest 112 units free for the buttons.
    lottoBackground->GetObject().GetRect()->SetOffsets({0, ButtonsHeight}, {0, 0});
    RectTransform& lamp = *machineLamp->GetObject().GetRect();  // below the machine's upper edge
    lamp.SetAnchors({0.5f, 1}, {0.5f, 1});
    lamp.SetPivot({0.5f, 1});
    place(machineLamp->GetObject(), {0, 4}, {150, 150});
    machineLamp->SetPicture(LoadPicture("lamp"));
    for (std::size_t i = 0; i < balls.size(); ++i) {
        const int column = static_cast<int>(i) % Columns, row = static_cast<int>(i) / Columns;
        // Every other row is moved by a quarter of a cell, 25 units at the default grid, so that
        // the capsules don't stand in straight columns.
        const float shift = row % 2 == 0 ? 0 : gridSize / 4;
        // Mixes the five pictures without chance: capsules 0 to 3 get 1, 3, 5 and 2. Adding i / 4
        // breaks the repetition, so capsule 4 gets 5 where it would otherwise get 4.
        balls[i]->SetSprite(LoadPicture("capsule" + std::to_string(1 + (i * 7 + i / 4) % 5)));
        balls[i]->SetTakesTouches(false);
        // Index 0 is at the lower left, and the index grows to the right, then upwards; `PickBall`
        // relies on this order. With a grid of 100, capsule 10 is in column 1 of row 1, at (-412 +
        // 25 + 100, -280 + 100) = (-287, -180).
        place(balls[i]->GetObject(), {Left + shift + gridSize * float(column), Bottom + gridSize * float(row)},
              {96, 96});
    }
    minionPivotPoint->SetPicture(LoadPicture("claw"));
    place(minionPivotPoint->GetObject(), {}, {190, 190});
    blackOverlay->SetSprite(lottoBackground->GetSprite());  // dark, and in the background's shape
    // Fully transparent until `ShowPrize` fades it in.
    blackOverlay->SetColor({0, 0, 0, 0});
    blackOverlay->SetTakesTouches(false);
    blackOverlay->GetObject().GetRect()->SetAnchors({0, 0}, {1, 1});
    blackOverlay->GetObject().GetRect()->SetOffsets({0, ButtonsHeight}, {0, 0});
    place(prizeBurst->GetObject(), {0, 40}, {900, 700});
    place(prizeBall->GetObject(), {0, 40}, {360, 360});
}

void LottoGameMachine::OnCreated() {
    for (const auto& button : {horizontalButton, verticalButton}) {
        // Both buttons feed one counter. That is enough because `Offer` enables at most one of
        // them at a time.
        button->ButtonUp.Add(this, [this] { ++presses; });
    }
    SetMinion(GetDefaultPlace());
    SetIdleState();
}

// ---- Its parts ----

Vec2 LottoGameMachine::GetDefaultPlace() const {
    // Half a cell above the first capsule, which is (-412, -230) with the plain layout. Needs at
    // least one capsule.
    return balls.front()->GetObject().GetRect()->GetAnchoredPosition() + Vec2{0, gridSize / 2};
}

double LottoGameMachine::Play(SkeletonGraphic& figure, const char* animation, bool loops) {
    // `Run` hides the lamp and `ShowPrize` the capsule, so a figure may be inactive when its next
    // animation starts.
    figure.GetObject().SetActive(true);
    return std::floor(figure.SetAnimation(0, animation, loops) * 1000);
}

void LottoGameMachine::Raise(bool isRaised) {
    Get<Canvas>()->SetOverridesSorting(isRaised);
    Get<Canvas>()->SetSortingOrder(Foundation::CanvasOrder::InsideMenu);
}

void LottoGameMachine::Offer(const Ref<Button>& button) {
    // The old blinking must end before the scales are reset, or it would go on changing them.
    blinking.Complete();
    for (const auto& each : {horizontalButton, verticalButton}) {
        each->GetTransform().SetLocalScale(1);
        // With `nullptr` neither button matches, so both are disabled.
        if (each == button) {
            each->EnableInput();
            blinking = TweenScale(each->GetObject(), 1.08f, 0.5f).SetLoops(Tween::Endless, Loops::Yoyo);
        } else {
            each->DisableInput();
        }
    }
}

void LottoGameMachine::SetIdleState() {
    prizeBurst->Hide();
    prizeBall->GetObject().SetActive(false);
    Play(*machineLamp, "Lamp1", true);
    Play(*minionPivotPoint, "Idle", true);
    Offer(nullptr);
}

// ---- The game ----

Task<void> LottoGameMachine::PlayGame(CancelToken newShowing) {
    Raise(true);
    // Replaced even when a game is already running. Its loops read `showing` afresh each frame,
    // and so follow the newest caller.
    showing = std::move(newShowing);
    if (!game || game.IsDone()) game = Run();
    return game;
}

void LottoGameMachine::StopGame() {
    // Puts an already canceled token in place of the caller's, which itself stays untouched.
    // `PlayGame` overwrites it, so a stop only counts when it comes after that call.
    CancelSource over;
    over.Cancel();
    showing = over.GetToken();
}

Task<void> LottoGameMachine::Wait(double milliseconds) {
    // The cancellation ends here, so the caller carries on with its next step and isn't torn down
    // halfway.
    try {
        co_await RealTime(milliseconds, showing);
    } catch (const Canceled&) {  // the player has left
    }
}

Task<void> LottoGameMachine::Run() {
    machineLamp->GetObject().SetActive(false);
    co_await Steer(horizontalButton, Axis::X);
    co_await Steer(verticalButton, Axis::Y);
    Offer(nullptr);

    // Kept in a member because `PostShowPrize` has to show the capsule again after this task has
    // ended.
    ballSelected = PickBall();
    co_await MoveTo(ballSelected->GetObject().GetRect()->GetAnchoredPosition());
    Sound::Post("Play_Lotto_Take_Capsule", GetObject());
    // Waits for only a tenth of the animation, 100 ms for one of 1000. It keeps looping while the
    // claw carries the capsule.
    co_await Wait(Play(*minionPivotPoint, "Ball.hold", true) / 10);
    ballSelected->GetObject().SetActive(false);
    // To the middle of the machine, at the height of the lowest row.
    co_await MoveTo({0, balls.front()->GetObject().GetRect()->GetAnchoredPosition().y});

    co_await Wait(Play(*minionPivotPoint, "Ball.release", false));
    Play(*minionPivotPoint, "Idle", true);
    Sound::Post("Play_Lotto_Drop_Capsule", GetObject());
    co_await Wait(Play(*machineLamp, "Lamp3", false));
}

Task<void> LottoGameMachine::Steer(Ref<Button> button, Axis axis) {
    const bool isAcross = axis == Axis::X;
    const Vec2 room = lottoBackground->GetObject().GetRect()->GetSize() * 0.5f;
    // Positions count from the middle, so half the size is the wall. Half a width of 600 with a
    // grid of 100 ends the way at 600 - 100 - 30 = 470.
    const float end = isAcross ? room.x - gridSize - Barrier : room.y - gridSize / 2 - Barrier;
    Offer(button);
    // The first press sets the claw moving. If the player leaves before it, the claw stays and no
    // sound has been started.
    for (const int before = presses; presses == before; co_await NextFrame()) {
        if (showing.IsCanceled()) co_return;
    }
    const auto sound =
        Sound::Post(isAcross ? "Play_Lotto_Minion_Horizontal_Loop" : "Play_Lotto_Minion_Vertical_Loop", GetObject());
    // Read only after the first press, or the time spent waiting for it would count as movement.
    double time = Clock::Game();
    for (const int before = presses; presses == before && !showing.IsCanceled();) {
        co_await NextFrame();
        // `std::exchange` yields the time of the last step and stores the present one. A step of
        // 0.02 moves the claw by 2 units.
        const auto way = static_cast<float>(Clock::Game() - std::exchange(time, Clock::Game())) * MovingSpeed;
        const Vec2 place = GetMinion() + (isAcross ? Vec2{way, 0} : Vec2{0, way});
        SetMinion(place);
        // Tested after the move, so the claw can pass the end by up to one step.
        if ((isAcross ? place.x : place.y) > end) break;
    }
    Sound::Stop(sound);
}

Ref<Image> LottoGameMachine::PickBall() const {
    constexpr float Reach = 20;
    const Vec2 claw = GetMinion();
    for (const Ref<Image>& ball : balls) {
        const Vec2 place = ball->GetObject().GetRect()->GetAnchoredPosition();
        // Takes the first capsule, from the lower left, that isn't wholly left of or below the
        // claw; the order makes lower bounds needless. A claw at (-300, -230) passes capsule 0,
        // since -412 + 50 is less than -300, and takes capsule 1 at -312. If none fits, the last
        // one is taken.
        if (place.x + gridSize / 2 > claw.x && place.y + gridSize + Reach > claw.y) return ball;
    }
    return balls.back();
}

Task<void> LottoGameMachine::MoveTo(Vec2 target) {
    const Vec2 from = GetMinion();
    const double length = Distance(from, target) / MovingSpeed, start = Clock::Game();
    const auto sound = Sound::Post("Play_Lotto_Minion_General_Loop", GetObject());
    for (float part = 0; part < 1;) {
        co_await NextFrame();
        // Without a distance, or once canceled, the claw jumps to the target on the next frame.
        // This also avoids a division by zero.
        part = length > 0 && !showing.IsCanceled()
                   ? std::min(static_cast<float>((Clock::Game() - start) / length), 1.0f)
                   : 1;
        SetMinion(from + (target - from) * part);
    }
    Sound::Stop(sound);
}

// ---- The prize ----

Task<void> LottoGameMachine::ShowPrize(int tier, SpriteRef picture, bool skipAnimation) {
    constexpr float Darkness = 0.77f, FadeTime = 0.7f;
    constexpr double ConfettiDelay = 2700;
    // Tiers outside 1 to 5 look like tier 1. That includes 0, which `LottoShopController` passes
    // when no prize has a known tier.
    const std::size_t index = tier >= 1 && tier <= 5 ? static_cast<std::size_t>(tier) - 1 : 0;
    prizeBall->SetPicture(LoadPicture("capsule" + std::to_string(index + 1)));
    prizeBall->SetSkin(Reveals[index].skin);
    co_await Wait(Play(*prizeBall, "Ball.drop", false));
    if (!skipAnimation) {
        Sound::Post(Reveals[index].sound, GetObject());
        fade.Kill();
        fade = TweenAlpha(blackOverlay, Darkness, FadeTime).SetEase(Ease::Linear);
        prizeBurst->Show(Palette::Tiers[index], index >= 3);
        co_await Wait(Play(*prizeBall, "Ball.popup", false));
        // Without a picture the capsule keeps its own.
        if (picture) prizeBall->SetPicture(picture);  // shows the prize as if it had been in the capsule
        co_await Wait(ConfettiDelay);
        // A wait can end early, with the fade still running. It has to be stopped first, or it
        // would darken the machine again.
        fade.Kill();
        blackOverlay->SetAlpha(0);
    }
    prizeBall->ClearTracks();
    prizeBall->GetObject().SetActive(false);
}

Task<void> LottoGameMachine::PostShowPrize() {
    SetIdleState();
    co_await MoveTo(GetDefaultPlace());
    // Null when no capsule has been taken since the last reset.
    if (ballSelected) ballSelected->GetObject().SetActive(true);
    ballSelected = nullptr;
    // Undoes the raise from `PlayGame`, so each game must be followed by this method.
    Raise(false);
}

}  // namespace Menu::Shop
