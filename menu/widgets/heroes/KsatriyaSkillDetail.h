// Cards that describe a skill: `KsatriyaSkillDetail` for passive ones, `KsatriyaUsableSkillDetail` with the cost and a
// table of the skill's values for each level.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/ids/SkillId.h"
#include "menu/widgets/items/DetailCard.h"

namespace Menu {

class KsatriyaSkillDetail : public DetailCard {
public:
    virtual void Show(Game::SkillId skill);
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<Engine::Text> skillManaCostValue;  // on cards that show it

private:
    void UpdateTraits(Game::SkillId skill);

    Engine::Ref<Engine::Text> skillName, skillDescription, skillCooldown;
    Engine::Ref<Engine::SceneObject> traitsParent;
    std::vector<Engine::Ref<Engine::Image>> traits;
};

/// A row with a value's name, and the value at each level.
class SkillFigureRow : public Engine::Component {
public:
    static constexpr int MostLevels = 6;

    void Show(const std::string& name, const std::vector<std::string>& values);
    void Fields(Engine::FieldList& f) override {
        f("parameterName", parameterName)("value", parameterValues, MostLevels);
    }

private:
    Engine::Ref<Engine::Text> parameterName;
    std::vector<Engine::Ref<Engine::Text>> parameterValues;
};

class KsatriyaUsableSkillDetail : public KsatriyaSkillDetail {
public:
    void Show(Game::SkillId skill) override;
    void Fields(Engine::FieldList& f) override;

protected:
    float GetPlainWidth() const override { return 720; }

private:
    /// The heading of the table: the level of each column.
    Engine::Ref<SkillFigureRow> levelRow;
    std::vector<Engine::Ref<SkillFigureRow>> figureRows;
};

}  // namespace Menu
