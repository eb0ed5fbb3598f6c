// `StarBonusPanel`: shows the points that lead to another star, and why the player got them.
#pragma once

#include <vector>

#include "engine/animation/Tween.h"
#include "engine/core/Wait.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/RankLog.h"

namespace Menu::Match {

/// A line with points and the reason for them.
class StarBonusPointDetail : public Engine::Component {
public:
    void SetData(const std::string& name, int value);
    void Fields(Engine::FieldList& f) override { f("infoName", infoName)("infoValue", infoValue); }

private:
    Engine::Ref<Engine::Text> infoName, infoValue;
};

class StarBonusPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    void SetStarBonusPoint(int newPoints, int newMost);
    /// Moves the points up or down to `to`.
    Engine::Task<> MovePoints(int to, Engine::CancelToken token);
    /// Changes how many points a star costs, which differs between ranks.
    Engine::Task<> MoveMost(int to, Engine::CancelToken token);
    /// Adds a line for a reason. Reasons that come after the last row aren't listed.
    void AddReason(Game::RankLogReason reason, int amount);
    void ClearReasons();
    /// Says nothing until there are points.
    void Clear();
    int GetPoints() const { return points; }
    int GetMost() const { return most; }
    /// Tells whether the points have spared the player a star.
    void ShowSparedStar(bool on) { starPoinDesc->GetObject().SetActive(on); }

    void CompletePlainly() override;
    void OnDestroyed() override { moving.Kill(); }
    void Fields(Engine::FieldList& f) override;

private:
    void Show();
    Engine::Task<> Move(int StarBonusPanel::*value, int to, Engine::CancelToken token);

    Engine::Ref<Engine::Text> starPoinText, starPoinDesc;
    Engine::Ref<Engine::Image> starPoinFill;
    std::vector<Engine::Ref<StarBonusPointDetail>> rankStarInfoList;

    int points = 0, most = 1;
    std::size_t reasons = 0;
    Engine::Tween moving;
};

}  // namespace Menu::Match
