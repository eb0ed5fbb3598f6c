// `LottoGameMachine`: a glass machine full of capsules. The player steers a claw to one of them, first to the right,
// then up; the capsule drops out, and opens in the colour of what he has won. The machine decides nothing.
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
    /// One game at a time: who asks again gets the one that runs. When the player has gone, all is over at once.
    Engine::Task<void> PlayGame(Engine::CancelToken newShowing);
    Engine::Task<void> ShowPrize(int tier, Engine::SpriteRef picture, bool skipAnimation);
    Engine::Task<void> PostShowPrize();

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> Run();
    /// Until the player stops it, or it reaches the wall.
    Engine::Task<void> Steer(Engine::Ref<Foundation::Button> button, Engine::Axis axis);
    Engine::Task<void> MoveTo(Engine::Vec2 target);
    /// For as long as the player is there to see it.
    Engine::Task<void> Wait(double milliseconds);
    /// The first one that lies before the claw.
    Engine::Ref<Engine::Image> PickBall() const;
    /// Only one of the buttons waits for the player, and says so.
    void Offer(const Engine::Ref<Foundation::Button>& button);
    /// Answers when it has been seen, in milliseconds.
    static double Play(Engine::SkeletonGraphic& figure, const char* animation, bool loops);
    /// Above what keeps touches from the page.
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
