// What effects are made of: lines between moving points, and surfaces that appear bit by bit. For templates.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"

namespace Client {

/// Lets the line beside it run through a chain of places.
class LineRendererController : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Transform> start, end;
    std::vector<Engine::Ref<Engine::Transform>> intermediaries;
};

/// Lets the line beside it flicker between two places, like an electric arc.
class LineRendererElectric : public Engine::Component {
public:
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Transform> start, end;
    /// Points between the ends.
    int count = 3;
    /// How far the points stray from the line, by their place along it.
    Engine::Curve strength;
    int updateEveryXFrame = 3;

    int frameCount = 0;  // until the points move
    std::vector<Engine::Vec3> random;
};

/// Moves a number of an object's surface from 0 to 1.1, once. Usually it is the one that cuts the surface away.
class ShaderTween : public Engine::Component {
public:
    void OnStarted() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::SceneObject> tweenedObject;
    std::string propertyName = "_Cutout";
    float delayTime = 0, transitionTime = 1;
};

}  // namespace Client
