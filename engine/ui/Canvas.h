// `Canvas`: the ground on which widgets stand. A disabled canvas is neither drawn nor touched; the components on it
// keep their frames.
//
// Screen canvases are laid out in units of a screen of 1920 × 1080: another shape of screen gives more units on one
// side, never fewer. They stand centred at the world's origin, ten world units high, so that what lies on the right
// half has a positive x. A world canvas stands where its object does. Canvases below a canvas are parts of it, with a
// switch of their own, and with an order of their own on request.
#pragma once

#include <optional>

#include "engine/render/Camera.h"
#include "engine/ui/Appearance.h"
#include "engine/ui/Layout.h"

namespace Engine {

class Canvas : public Component, public ILayoutPart, public IAppearance {
public:
    static constexpr Vec2 ReferenceSize{1920, 1080};
    /// How screen canvases are seen.
    static View GetScreenView();
    static float GetUnitsPerPixel();

    /// Canvases of a higher order are drawn above the others; of the same order, the one that was made later.
    int GetSortingOrder() const { return sortingOrder; }
    void SetSortingOrder(int order) { sortingOrder = order; }
    /// Whether a canvas inside another one is sorted by its own order; else it is drawn where it stands.
    bool OverridesSorting() const { return overridesSorting; }
    void SetOverridesSorting(bool overrides) { overridesSorting = overrides; }

    bool IsInWorld() const { return inWorld; }
    void SetInWorld(bool on);
    /// Whether fingers reach it at all. World canvases are never touched.
    bool TakesTouches() const { return takesTouches; }
    void SetTakesTouches(bool takes) { takesTouches = takes; }

    Ref<Camera> GetCamera() const { return camera; }
    void SetCamera(Ref<Camera> newCamera) { camera = std::move(newCamera); }

    /// The canvas of the whole screen, or of a sign in the world, that something stands on.
    static const Canvas* FindOutermost(const SceneObject& object);
    /// Does it stand in no other canvas?
    bool IsOutermost() const;
    /// The canvases that are active and enabled.
    static const std::vector<Canvas*>& GetShown();

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void SizeSelf(int axis) override;
    bool Shape(Appearance& appearance) const override { return IsEnabled(); }
    void Fields(FieldList& f) override;

private:
    Ref<Camera> camera;
    int sortingOrder = 0;
    bool overridesSorting = false;
    bool inWorld = false;
    bool takesTouches = true;
};

/// Where a point of the screen (in pixels from the lower left corner) lies on a rectangle, in its own units about its
/// pivot. None where the rectangle can't be seen there: edge-on, or behind the camera.
std::optional<Vec2> ScreenToRect(const RectTransform& rect, const Vec2& pixel);
/// The pixel of a place on a rectangle.
Vec2 RectToScreen(const RectTransform& rect, const Vec2& local);

}  // namespace Engine
