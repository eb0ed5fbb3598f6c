// `ObjectInfo`: the bar above a unit that tells how much it can still take, in the colour of its side; enemies' bars
// are mirrored. It hides with its unit, and while that is dead or unhurt. Those of minions and monsters also hide when
// nothing has happened to them for some seconds.
//
//     Instantiate(infoTemplate, &view.GetObject())->Initialize(view);
//
// It reads the unit in each frame: a view that is given another model needs nobody to tell it.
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
    /// The bar's whole width. More than the unit's most hit points when something else protects it.
    virtual float GetTotal() const { return unit->GetMaxHp(); }
    /// For each frame in which it is seen.
    virtual void Refresh();
    virtual void ShowSide(Client::Side newSide);

    Engine::Ref<IHpView> unit;
    Engine::Ref<Engine::Image> hpBar;

private:
    bool IsInSight() const;
    /// Whom the player attacks is above all others, then comes the player's own hero.
    int GetOrder() const;
    /// Turned to the camera, and as large on the screen wherever the unit stands.
    void FaceCamera();

    Engine::Ref<Engine::Canvas> canvas;
    /// All that is mirrored.
    Engine::Ref<Engine::SceneObject> bars;
    /// How long a monster has been away from its camp.
    Engine::Ref<Engine::Image> campTimerBar;
    /// For how many seconds after a change; 0 for as long as it is hurt.
    float showsFor = 0;

    std::optional<Client::Side> side;
    float ownScale = 0;
    float lastHp = -1;  // out of sight it is forgotten
    double hidingTimeStamp = 0;
};

}  // namespace Game
