// `ResultHeadings`: what stands in the columns of a team's rows, for each of their two faces.
#pragma once

#include "engine/scene/Component.h"

namespace Menu::Match {

class BattleHeadings;
class HeroHeadings;

class ResultHeadings : public Engine::Component {
public:
    void ShowFace(bool isBattle);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<BattleHeadings> battle;
    Engine::Ref<HeroHeadings> hero;
};

/// Puts each text of a row, or above the rows, in the middle of its column.
void StandInColumns(const Engine::SceneObject& row, const Engine::Color& color);

}  // namespace Menu::Match
