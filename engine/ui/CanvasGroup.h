// `CanvasGroup`: one switch for the alpha and the touches of everything below it.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Appearance.h"

namespace Engine {

class CanvasGroup : public Component, public IAppearance {
public:
    float GetAlpha() const { return alpha; }
    void SetAlpha(float newAlpha) { alpha = newAlpha; }
    /// Whether fingers touch what it holds, or what lies below.
    bool BlocksTouches() const { return blocksTouches; }
    void SetBlocksTouches(bool blocks) { blocksTouches = blocks; }
    /// Switched off, it still catches fingers, but nothing in it hears of them.
    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool on) { interactable = on; }

    bool Shape(Appearance& appearance) const override;
    void Fields(FieldList& f) override {
        f.Optional("alpha", alpha).Optional("blocksTouches", blocksTouches).Optional("interactable", interactable);
    }

private:
    float alpha = 1;
    bool blocksTouches = true;
    bool interactable = true;
};

}  // namespace Engine
