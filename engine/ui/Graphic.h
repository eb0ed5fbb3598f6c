// `Graphic`: what canvases show: images, pictures and texts derive from it.
#pragma once

#include "engine/assets/Picture.h"
#include "engine/ui/Layout.h"

namespace Engine {

class Graphic : public Component, public ILayoutPart {
public:
    const Color& GetColor() const { return color; }
    void SetColor(const Color& newColor) { color = newColor; }
    float GetAlpha() const { return color.a; }
    void SetAlpha(float alpha) { color.a = alpha; }

    /// How it is drawn, where that isn't the ordinary way.
    const MaterialRef& GetMaterial() const { return material; }
    virtual void SetMaterial(MaterialRef newMaterial) { material = std::move(newMaterial); }

    /// Whether a finger touches it, or what lies below it.
    bool TakesTouches() const { return takesTouches; }
    void SetTakesTouches(bool takes) { takesTouches = takes; }

    void Fields(FieldList& f) override {
        f.Optional("color", color).Optional("material", material).Optional("takesTouches", takesTouches);
    }

private:
    Color color;
    MaterialRef material;
    bool takesTouches = true;
};

}  // namespace Engine
