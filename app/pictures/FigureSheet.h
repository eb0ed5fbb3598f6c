// `FigureSheet`: takes pictures of figures and effects, which stand on plain ground and are seen from the battle's
// angle.
//
//     FigureSheet sheet(45, {1280, 720});                               // 45 pixels a unit
//     sheet.AddFigure({80, 460}, 0, {"tower"}, Side::Enemy);
//     sheet.AddLabel({80, 505}, "enemy's tower");
//     co_await TakePicture("things");
#pragma once

#include "client/figures/Effect.h"
#include "client/figures/Figure.h"

class FigureSheet {
public:
    FigureSheet(float unit, Engine::Vec2 size);

    /// The place in the world that is seen at this pixel, counted from the upper left corner.
    Engine::Vec3 Find(Engine::Vec2 pixel) const;

    /// `yaw`: 0 shows its back, 90 looks to the right.
    Client::Figure& AddFigure(Engine::Vec2 pixel, float yaw, const Client::Design& design,
                              Client::Side side = Client::Side::Ally);
    /// The effect looks to the right, and starts now.
    Client::Effect& AddEffect(Engine::Vec2 pixel, const std::string& looks, Client::Side side = Client::Side::Ally,
                              const Client::Zone& zone = {}, int hero = 1);
    /// Adds an effect from its template, in the colours of team A.
    void AddTemplate(const Engine::Ref<Engine::SceneObject>& source, const Engine::Vec3& place);
    void AddLabel(Engine::Vec2 pixel, const std::string& words);
    /// Removes everything, for the next picture.
    void Clear();

private:
    template <class T>
    T& Add(Engine::Vec2 pixel, float yaw);

    const float unit;
    const Engine::Vec2 size;
    Engine::Ref<Engine::SceneObject> ground, labels;
};
