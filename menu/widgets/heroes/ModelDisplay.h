// `ModelDisplay`: what the displays of heroes and mounts share: a stage for models, which a finger turns.
//
// In a sheet it takes the room that it gets, and the models on it are as large as that allows. A template of its own
// may show them by a camera instead: then it names no `parentObject`, and they stand on the display itself.
#pragma once

#include "engine/render/Drawable.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/RectTransform.h"

namespace Menu {

class ModelDisplay : public Engine::Component, public Engine::IPlainTemplate, public virtual Engine::IDrawable {
public:
    void OnLateFrame() override { Fit(); }
    void OnDragBegan(const Engine::PointerEvent& event) override;
    void OnDragged(const Engine::PointerEvent& event) override;
    void OnDragEnded(const Engine::PointerEvent& event) override;
    /// The light that models stand in.
    void Draw(Engine::Brush& brush) const override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// What models need, in units of their bodies; `below` is how much of it lies below the place that they stand on.
    struct Room {
        float width, height, below;
    };
    explicit ModelDisplay(const Room& room) : room(room) {}

    /// What a finger turns, or none.
    virtual Engine::Transform* GetTurned() const = 0;
    Engine::SceneObject& GetStage() const { return parentObject ? *parentObject : GetObject(); }
    /// Makes the model of that name; the one that its kind has for none where the content lacks it.
    Engine::Ref<Engine::SceneObject> MakeModel(const std::string& kind, std::string_view name);
    void StopTurning() { rotating = false; }

    double rotatableStartTime = 0;

private:
    void Fit();
    /// Does a press there turn the model?
    bool IsFree(const Engine::Vec2& pixel) const;

    const Room room;
    Engine::Ref<Engine::SceneObject> parentObject;
    /// The screen around it, and what covers the right part of that.
    Engine::Ref<Engine::RectTransform> parentRect, rightPanelRect;
    bool rotating = false;
};

}  // namespace Menu
