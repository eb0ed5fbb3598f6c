// `KsatriyaObjectInfo`: the sign above a hero: the player's name, the level and the experience, and the hit points with
// the shield and a mark for every thousand. `MPInfo` and `ComboInfo` are on the same object.
//
// Where heroes stand close together, their signs stand above each other. That of the player's own hero never gives way.
#pragma once

#include <vector>

#include "battle/views/KsatriyaView.h"
#include "battle/views/overhead/ObjectInfo.h"
#include "foundation/LateText.h"

namespace Game {

class KsatriyaObjectInfo : public ObjectInfo {
public:
    void Initialize(KsatriyaView& newView);
    /// What all signs cover now, as `GameCamera::See` measures it.
    static std::vector<Engine::Rect> GetAreas();

    void OnCreated() override { signs.emplace_back(this); }
    void Fields(Engine::FieldList& f) override;

protected:
    bool IsTold() override;
    float GetTotal() const override;
    void Refresh() override;
    void ShowSide(Client::Side newSide) override;

private:
    void PlaceSlices(float total);
    /// Rises above the signs that are in the way.
    void MakeRoom();
    /// By this height signs are ordered from below. Half of `lift` counts, so that two don't change places all the time.
    float GetRank() const { return isOwn ? -1000 : spot.y + lift / 2; }
    /// The part of the way to the next level, from 0 to 1.
    float GetExperience() const;

    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> shieldBar, experienceBar, eyeIcon;
    /// The picture behind the level.
    Engine::Ref<Engine::Image> levelBox;
    Engine::Ref<Engine::Text> levelText;
    Foundation::LateText nameText;
    /// The template has the first one; the others are copies.
    std::vector<Engine::Ref<Engine::Image>> healthSlices;

    /// Those of all heroes.
    inline static std::vector<Engine::Ref<KsatriyaObjectInfo>> signs;
    /// The middle of its place on the screen, and how far above it the sign stands at present. A unit is as long as one
    /// of the world where signs have their usual size.
    Engine::Vec2 spot;
    static constexpr Engine::Vec2 Size{2.7f, 0.95f};
    float lift = 0;

    float maxTotal = 0;
    bool isOwn = false, isTheirs = false;
    bool isRaised = false;  // above the raksatriya
};

}  // namespace Game
