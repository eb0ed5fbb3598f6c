// `Figure`: a hero, a creature, a building or a tree, as it is seen in battles and in menus. An `Animator` on the same
// object tells what it does: states that begin with "Run", "Atk", "Skill" ... let it walk, strike and cast.
//
//     {"name": "Figure", "components": [{"class": "Animator", "fields": {"states": [...]}},
//                                       {"class": "Client::Figure", "fields": {"body": "hero", "number": 7,
//                                                                              "bearing": "Tank"}}]}
//
// Design.cpp has the bodies. Heroes have a mark below them that tells whose they are. On a canvas, where a unit of the
// body is a hundred of the canvas's, a yaw of 180 shows the face:
//
//     figure.SetDesign({.body = "hero", .number = 7, .bearing = Bearing::Tank});
//     figure.GetTransform().SetLocalEuler({0, 160, 0});
#pragma once

#include "client/figures/BodyShelf.h"
#include "engine/animation/Animator.h"
#include "engine/render/Renderer.h"

namespace Client {

class Figure : public Engine::Renderer, public virtual IShowsSide {
public:
    const Design& GetDesign() const { return design; }
    void SetDesign(Design newDesign);
    void SetSide(Side newSide) override;
    Side GetSide() const { return side; }
    bool IsBuilding() const { return isBuilding; }
    /// The state of a building: whole, damaged or fallen.
    void SetCondition(Condition newCondition) { condition = newCondition; }
    Condition GetCondition() const { return condition; }
    /// Holds that moment of a movement, whatever the animator does.
    void Hold(Movement movement, float time) { held = Act{movement, time}; }
    /// Wears the colours of its material's textures "_Tex0" to "_Tex2". The head gets that of the first pixel of the
    /// first texture, the body the second pixel of the second, the weapon the third pixel of the third. Where such a
    /// pixel is see-through, the figure keeps its own colour.
    void WearTextures();
    /// The figure was hit: for a moment it shines.
    void Flash();
    /// The figure can't do anything, and looks so.
    void SetStunned(bool stunned) { isStunned = stunned; }

    /// The places of all heroes that are seen now.
    static std::vector<Engine::Vec2> FindHeroes();
    /// How solid a tree or a building is drawn: one that hides a hero right behind it is half see-through.
    static float GetAlpha(Engine::Vec2 place, float size, const Engine::Sight& sight,
                          std::span<const Engine::Vec2> heroes);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override;

private:
    struct Act {
        Movement movement = Movement::Stand;
        float time = 0;
    };
    Act GetAct() const;
    /// How large the figure is at the moment: in menus it breathes.
    float GetBreath(Movement movement) const;
    std::optional<Act> held;
    Finish GetFinish() const;
    /// Lets workers draw the pictures that are seen most.
    void Prepare() const;
    /// Draws the mark that tells whose the figure is.
    void DrawMark(Engine::Brush& brush, const Engine::Vec3& place, float size) const;

    Design design;
    Side side = Side::Nobody;
    Condition condition = Condition::Whole;
    int body = -1;
    bool isBuilding = false;
    Engine::Ref<Engine::Animator> animator;
    bool isStunned = false;
    double flashesUntil = -1;
};

}  // namespace Client
