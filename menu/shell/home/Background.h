// `Background`: the picture behind the menus. When another menu opens, its picture fades in.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "foundation/MenuInterfaces.h"

namespace Menu::Shell {

/// The picture for a menu; empty when the present one should stay.
std::string FindBackground(std::string_view path);

class Background : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetHome(const std::string& path);
    void SetBackground(const std::string& name);

    Engine::Ref<Engine::Image> imageA, imageB;
    /// The moving parts of the home screen's picture.
    Engine::Ref<Engine::SceneObject> skeletonObject;
    std::string current;
    bool currentlyA = false;
    bool currentlyHome = false;
};

}  // namespace Menu::Shell
