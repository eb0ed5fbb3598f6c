// `EventCollaboration1Cashier`: the shopkeeper of the guests' shop, who comments on what the player does. A touch
// anywhere shows the whole line at once.
#pragma once

#include "engine/core/Enum.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Events {

/// The first two are said while no panel is open.
ENGINE_ENUM(CashierState, std::int32_t, WelcomeToBrivamart = 0, AfterTransaction = 1, LeaderboardDailyWithRank = 2,
            LeaderboardDailyNoRank = 3, LeaderboardWeeklyWithRank = 4, LeaderboardWeeklyNoRank = 5, ExchangeToken = 6);

class EventCollaboration1Cashier : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// `rank`: the prize that the player has won.
    void ChangeCashierState(CashierState state, std::string_view rank = {});

    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> TypeChat(std::string chat);

    Engine::Ref<Engine::Text> cashierChatText;
    Engine::Ref<Engine::Image> cashierImageA, cashierImageB;
    std::string currentlyTypedText;
    Engine::RequestNumber typing;
};

}  // namespace Menu::Events
