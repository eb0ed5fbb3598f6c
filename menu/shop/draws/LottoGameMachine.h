// `LottoGameMachine`: shows a glass machine full of capsules. The player steers a claw to one of them, first to the
// right, then up. The capsule drops out, and opens in the colour of the prize. The machine doesn't choose the prize.
//
//     co_await machine->PlayGame(GetShowing());            // until the capsule has dropped
//     co_await machine->ShowPrize(prize.tier, picture, false);
//     co_await machine->PostShowPrize();                   // back to rest
#pragma once

#include "engine/animation/SkeletonGraphic.h"
#include "engine/animation/Tween.h"
#include "engine/core/Cancel.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "foundation/Button.h"
#include "menu/shop/draws/PrizeBurst.h"

namespace Menu::Shop {

class LottoGameMachine : public Engine::Component, public Engine::IPlainTemplate {
public:
    void SetIdleState();
    /// Only one game runs at a time: another call waits for the same one. When the player leaves, the game ends at
    /// once.
    Engine::Task<void> PlayGame(Engine::CancelToken newShowing);
    /// Ends the game as if the player had left.
    void StopGame();
    Engine::Task<void> ShowPrize(int tier, Engine::SpriteRef picture, bool skipAnimation);
    Engine::Task<void> PostShowPrize();

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> Run();
    /// Moves the claw until the player stops it, or it reaches the wall.
    Engine::Task<void> Steer(Engine::Ref<Foundation::Button> button, Engine::Axis axis);
    Engine::Task<void> MoveTo(Engine::Vec2 target);
    /// Ends early when the player leaves.
    Engine::Task<void> Wait(double milliseconds);
    /// The capsule in front of the claw.
    Engine::Ref<Engine::Image> PickBall() const;
    /// Highlights one of the buttons, and disables the others.
    void Offer(const Engine::Ref<Foundation::Button>& button);
    /// Returns how long the animation takes, in milliseconds.
    static double Play(Engine::SkeletonGraphic& figure, const char* animation, bool loops);
    /// Shows the machine above the layer that blocks touches, or below it.
    void Raise(bool isRaised);

    Engine::Vec2 GetMinion() const { return minionPivotPoint->GetObject().GetRect()->GetAnchoredPosition(); }
    void SetMinion(Engine::Vec2 place) { minionPivotPoint->GetObject().GetRect()->SetAnchoredPosition(place); }
    Engine::Vec2 GetDefaultPlace() const;

    Engine::Ref<Engine::Image> lottoBackground, blackOverlay;
    std::vector<Engine::Ref<Engine::Image>> balls;
    Engine::Ref<Engine::SkeletonGraphic> minionPivotPoint, machineLamp, prizeBall;
    Engine::Ref<PrizeBurst> prizeBurst;
    Engine::Ref<Foundation::Button> horizontalButton, verticalButton;
    float gridSize = 100;

    Engine::Task<void> game;
    Engine::CancelToken showing;
    Engine::Ref<Engine::Image> ballSelected;
    int presses = 0;
    Engine::Tween blinking, fade;
};

}  // namespace Menu::Shop
