// `PrizeWheel`: a ring of prizes around a chest. A frame runs round the ring until it stops on the player's prize; then
// the chest opens.
//
//     wheel->wait = [this](double seconds) { return Wait(seconds); };        // false to skip the rest
//     co_await wheel->Turn(prize.id);
//     co_await wheel->Open(true);
#pragma once

#include <functional>

#include "engine/animation/SkeletonGraphic.h"
#include "menu/shop/draws/PrizeBox.h"
#include "menu/shop/draws/PrizeBurst.h"

namespace Menu::Shop {

class PrizeWheel : public Engine::Component, public Engine::IPlainTemplate {
public:
    static constexpr int Slots = 16;
    /// Arranges the ring: the first and the second prize are opposite each other, and all others appear twice between
    /// them.
    static std::vector<Prize> ArrangeRing(const std::vector<Prize>& prizes);

    void SetPrizes(const std::vector<Prize>& prizes);

    /// Plays the light from the chest.
    Engine::Task<void> Begin();
    /// Runs round, slower and slower, and stops on the prize.
    Engine::Task<void> Turn(int prizeId);
    /// A short version for one of several prizes: the frame jumps about.
    Engine::Task<void> Hop(int prizeId);
    Engine::Task<void> Open(bool isSpecial);
    Engine::Task<void> Close(bool isSpecial);
    /// Resets the wheel.
    void Rest();

    std::function<Engine::Task<bool>(double seconds)> wait;

    void OnCreated() override { Rest(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Puts a prize on the ring if it isn't there: besides the first two, only seven prizes are.
    void BringOnto(int prizeId);
    void MoveFrame(int slot);
    /// Returns false when the rest should be skipped.
    Engine::Task<bool> Step(int slot, double seconds);
    Engine::Task<void> Take();
    void Play(Engine::SkeletonGraphic& layer, const char* animation);
    std::array<Engine::Ref<Engine::SkeletonGraphic>, 4> GetScene() const {
        return {prizeLight, doorLight, goldMove, doorOpen};
    }

    Engine::Ref<Engine::SceneObject> rewardParent, selectedRewardFrame;
    Engine::Ref<PrizeBox> rewardTemplate;
    // The chest's animations, the rearmost first.
    Engine::Ref<Engine::SkeletonGraphic> prizeLight, doorLight, goldMove, doorOpen;
    Engine::Ref<PrizeBurst> burst;

    std::vector<Prize> all, ring;
    std::vector<Engine::Ref<PrizeBox>> rewardList;
    Engine::Ref<PrizeBox> rewardResult;
};

}  // namespace Menu::Shop
