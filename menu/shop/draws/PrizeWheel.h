// `PrizeWheel`: a ring of prizes on which a frame runs round until it stops on what the player has won, and the chest
// in its middle that opens then.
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
    /// The first prize and the second stand opposite each other, all others twice between them.
    static std::vector<Prize> ArrangeRing(const std::vector<Prize>& prizes);

    void SetPrizes(const std::vector<Prize>& prizes);

    /// Begins with light from the chest.
    Engine::Task<void> Begin();
    /// Runs round, slower and slower, and stops on the prize.
    Engine::Task<void> Turn(int prizeId);
    /// Shows a prize in short, for one of several: the frame jumps about.
    Engine::Task<void> Hop(int prizeId);
    Engine::Task<void> Open(bool isSpecial);
    Engine::Task<void> Close(bool isSpecial);
    /// As if nobody had ever drawn.
    void Rest();

    std::function<Engine::Task<bool>(double seconds)> wait;

    void OnCreated() override { Rest(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Only seven others stand on the ring: one that was won takes the place of one of them.
    void BringOnto(int prizeId);
    void MoveFrame(int slot);
    /// False to skip the rest.
    Engine::Task<bool> Step(int slot, double seconds);
    Engine::Task<void> Take();
    void Play(Engine::SkeletonGraphic& layer, const char* animation);
    std::array<Engine::Ref<Engine::SkeletonGraphic>, 4> GetScene() const {
        return {prizeLight, doorLight, goldMove, doorOpen};
    }

    Engine::Ref<Engine::SceneObject> rewardParent, selectedRewardFrame;
    Engine::Ref<PrizeBox> rewardTemplate;
    // The scene in the middle, from behind.
    Engine::Ref<Engine::SkeletonGraphic> prizeLight, doorLight, goldMove, doorOpen;
    Engine::Ref<PrizeBurst> burst;

    std::vector<Prize> all, ring;
    std::vector<Engine::Ref<PrizeBox>> rewardList;
    Engine::Ref<PrizeBox> rewardResult;
};

}  // namespace Menu::Shop
