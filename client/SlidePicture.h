// `SlidePicture`: the contents of a tutorial's slide: some pictures in a line, with their meaning below them.
//
//     // in CompletePlainly
//     SlidePicture::Paint(*slides[0], {{"common/objecticon", "TowerRed"}}, "tutorial_basic_towers");
#pragma once

#include <initializer_list>

#include "engine/scene/Component.h"

namespace Client {

class SlidePicture : public Engine::Component {
public:
    struct Picture {
        const char *bundle, *asset;
    };
    static void Paint(Engine::SceneObject& slide, std::initializer_list<Picture> pictures, const char* words);
    // For a slide with a sheet of its own, which leaves room for the pictures at its top and places `words`.
    static void AddPictures(Engine::SceneObject& slide, std::initializer_list<Picture> pictures);
    static void AddWords(Engine::SceneObject& slide, const char* words);

    void OnCreated() override;
};

}  // namespace Client
