// `ObjectInfo`: the bar above a unit that tells how much it can still take, in the colour of its side. It hides with
// its unit, and while that is dead.
//
//     Instantiate(infoTemplate, &view.GetObject())->Initialize(view);
#pragma once

#include "battle/views/ViewCapabilities.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace Game {

class ObjectInfo : public Engine::Component {
public:
    void Initialize(IView& newView);

    void OnLateFrame() override;
    void Fields(Engine::FieldList& f) override { f("canvas", canvas)("hpBar", hpBar); }

protected:
    /// The bar's whole width. More than the unit's most hit points when something else protects it.
    virtual float GetTotal() const;
    /// For each frame in which it is seen.
    virtual void Refresh();

    Engine::Ref<IHpView> unit;

private:
    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::Image> hpBar;
};

}  // namespace Game
