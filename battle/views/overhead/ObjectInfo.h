// `ObjectInfo`: shows a unit's hit points in a bar above it, in the colour of its side; enemies' bars are mirrored. The
// bar is hidden while the unit is hidden, dead or unhurt. Those of minions and monsters also hide some seconds after
// the last change.
//
//     Instantiate(infoTemplate, &view.GetObject())->Initialize(view);
//
// It reads the unit in each frame, so it needs no call when the view shows another unit.
#pragma once

#include "battle/views/ViewCapabilities.h"
#include "client/figures/Side.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace Game {

class ObjectInfo : public Engine::Component {
public:
    void Initialize(IView& newView);

    void OnLateFrame() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// Whether the bar is shown: for a unit that is alive and in sight.
    virtual bool IsTold();
    /// The value that fills the whole bar. More than the maximum of hit points when a shield protects the unit.
    virtual float GetTotal() const { return unit->GetMaxHp(); }
    /// Called in each frame in which the bar is shown.
    virtual void Refresh();
    virtual void ShowSide(Client::Side newSide);

    Engine::Ref<IHpView> unit;
    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::Image> hpBar;

private:
    bool IsInSight() const;
    /// The sorting order: the unit that the player attacks is on top, then the player's own hero, then other heroes.
    int GetOrder() const;
    /// Turns the bar to the camera, right above the unit, and keeps its size on the screen.
    void FaceCamera();

    /// The part that is mirrored for enemies.
    Engine::Ref<Engine::SceneObject> bars;
    /// How long a monster has been away from its camp.
    Engine::Ref<Engine::Image> campTimerBar;
    /// For how many seconds after a change; 0 for as long as it is hurt.
    float showsFor = 0;

    std::optional<Client::Side> side;
    float ownScale = 0;
    float lastHp = -1;  // forgotten while the unit is out of sight
    double hidingTimeStamp = 0;
};

}  // namespace Game
