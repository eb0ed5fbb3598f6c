// `ModelDisplay`: the base of the displays for heroes and mounts: a stage with a model that a finger can turn.
//
// In a sheet, the models are as large as the display's area allows. An artist's template may show them with a camera
// instead: then it has no `parentObject`, and the models are placed on the display itself.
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
    /// Draws the light around the models.
    void Draw(Engine::Brush& brush) const override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    /// The size of a model, in units of its body. `below` is the part under the place where it stands.
    struct Room {
        float width, height, below;
    };
    explicit ModelDisplay(const Room& room) : room(room) {}

    /// The object that a finger turns, or none.
    virtual Engine::Transform* GetTurned() const = 0;
    Engine::SceneObject& GetStage() const { return parentObject ? *parentObject : GetObject(); }
    /// Creates the model of that name. If the content doesn't have it, creates the one that its kind has for `NONE`.
    Engine::Ref<Engine::SceneObject> MakeModel(const std::string& kind, std::string_view name);
    void StopTurning() { rotating = false; }

    double rotatableStartTime = 0;

private:
    void Fit();
    /// Whether a press at that pixel turns the model, because nothing covers it.
    bool IsFree(const Engine::Vec2& pixel) const;

    const Room room;
    Engine::Ref<Engine::SceneObject> parentObject;
    /// The area of the screen, and the panel that covers its right part.
    Engine::Ref<Engine::RectTransform> parentRect, rightPanelRect;
    bool rotating = false;
};

}  // namespace Menu
