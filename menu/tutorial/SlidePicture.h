// `SlidePicture`: what stands on a slide of the tutorial: some pictures in a line, and what they mean below them.
//
//     // in CompletePlainly
//     SlidePicture::Paint(*slides[0], {{"common/objecticon", "TowerRed"}}, "tutorial_basic_towers");
#pragma once

#include <initializer_list>

#include "engine/scene/Component.h"

namespace Menu::Tutorial {

class SlidePicture : public Engine::Component {
public:
    struct Picture {
        const char *bundle, *asset;
    };
    static void Paint(Engine::SceneObject& slide, std::initializer_list<Picture> pictures, const char* words);
    /// Only these. The slide's own sheet leaves room for them at its top.
    static void AddPictures(Engine::SceneObject& slide, std::initializer_list<Picture> pictures);

    void OnCreated() override;
};

}  // namespace Menu::Tutorial
