// `ZoomController`: a picture in a square frame. One finger moves it, two zoom it.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "menu/profile/picture/PictureSquare.h"

namespace Menu::Profile {

class ZoomController : public Engine::Component {
public:
    void SetImage(Engine::PictureRef newPicture);
    const Engine::PictureRef& GetPicture() const { return picture; }
    /// The part that is seen, in the picture's pixels.
    Engine::Rect GetArea() const { return square.GetArea(); }

    void OnPointerDown(const Engine::PointerEvent&) override {}
    void OnDragBegan(const Engine::PointerEvent&) override {}
    void OnDragged(const Engine::PointerEvent& event) override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("loadedImage", loadedImage); }

private:
    void Refresh();

    Engine::Ref<Engine::Image> loadedImage;
    Engine::PictureRef picture;
    PictureSquare square;
    /// Between two fingers; 0 while there are fewer.
    float currentDistance = 0;
};

}  // namespace Menu::Profile
