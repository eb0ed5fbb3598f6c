// `HeroFan`: portraits of heroes around a button. Dragging towards one chooses him, wherever in the battle he is.
//
//     fan->SetHeroes(FindHeroes(true, *owner));
//     fan->Show();
//     fan->Point(stick.GetAim());
//     if (const int id = fan->GetSelectedObjectId()) ...
//
// The first portrait stands `firstAngle` degrees to the left of straight up, each next one `step` further.
#pragma once

#include <vector>

#include "battle/input/aiming/HeroPortrait.h"

namespace Game {

class IObject;

class HeroFan : public Engine::Component {
public:
    void SetHeroes(const std::vector<KsatriyaView*>& heroes);
    void Show() { GetObject().SetActive(true); }
    void Reset() { GetObject().SetActive(false); }
    /// Each of x and y from -1 to 1.
    void Point(Engine::Vec2 newAim);
    /// The hero that the player points at; 0 when there is none, or he can't be chosen now.
    int GetSelectedObjectId() const;
    /// Points at nobody.
    void Clear() { aim.reset(); }

    void OnCreated() override { Reset(); }
    void OnFrame(float dt) override { Refresh(); }
    void Fields(Engine::FieldList& f) override;

private:
    const HeroPortrait* FindSelected() const;
    void Refresh();

    // Scene values
    std::vector<Engine::Ref<HeroPortrait>> portraits;
    float firstAngle = 0, step = 35;
    /// How many degrees the finger may point beside a portrait.
    float halfAngle = 17.5f;
    /// Drags that are shorter than this choose nobody.
    float deadZone = 0;

    std::optional<Engine::Vec2> aim;
};

/// The heroes of the same side as `as`, or of the other one, in the order of the match's players.
std::vector<KsatriyaView*> FindHeroes(bool ofSameSide, const IObject& as, bool withHimself = false);

}  // namespace Game
