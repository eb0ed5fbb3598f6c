// `ActivityPanel`: shows the player's energy from missions, the chests that it opens, and when it is reset.
// `DailyActivityPanel` is for the day, `WeeklyActivityPanel` for the week.
//
//     dailyPanel->ClaimActivity.Add(this, ...);
//     dailyPanel->UpdateActivity(energy, chests, remaining.daily());
//     dailyPanel->Stop();                                               // when the screen closes
#pragma once

#include "engine/ui/Image.h"
#include "foundation/Countdown.h"
#include "menu/rewards/daily/ActivityRewardObject.h"

namespace Menu::Rewards {

class ActivityPanel : public Engine::Component {
public:
    Engine::Event<int, const std::vector<Client::QuantitativeItem>&> ClaimActivity;

    void UpdateActivity(const trivanta::services::mission::model::EnergyResult& energy,
                        const trivanta::services::mission::model::MissionRewardResult& chests, int secondsLeft);
    void Stop() { countdown.Stop(); }

    void OnCreated() override;
    void OnDestroyed() override { ClaimActivity.Clear(); }

protected:
    ActivityPanel(int chestCount, int firstChest, bool setsScore)
        : chestCount(chestCount), firstChest(firstChest), setsScore(setsScore) {}
    void Fields(Engine::FieldList& f) override;
    virtual void ShowScore(int score) = 0;

    Engine::Ref<Engine::Text> scoreText;

private:
    const int chestCount, firstChest;  // its part of the table of all chests
    const bool setsScore;
    Engine::Ref<Engine::Text> refreshText;
    std::vector<Engine::Ref<ActivityRewardObject>> activityRewards;
    Foundation::Countdown countdown;
};

class DailyActivityPanel : public ActivityPanel {
public:
    DailyActivityPanel() : ActivityPanel(4, 0, false) {}
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void ShowScore(int score) override;

private:
    Engine::Ref<Engine::Image> progressBar, initialCircle;
};

class WeeklyActivityPanel : public ActivityPanel {
public:
    WeeklyActivityPanel() : ActivityPanel(2, 4, true) {}

protected:
    void ShowScore(int score) override;
};

/// "Refreshes in 3h 4m 5s", or whole days.
std::string TellTimeLeft(Engine::TimeSpan left);

}  // namespace Menu::Rewards
