/*
 * Shows the chosen square of a picture and turns fingers into moves and zooms of it. OnDragged
 * moves the square, OnFrame zooms it, and both end in Refresh, which makes a new sprite from the
 * square's area. They share currentDistance: OnFrame writes it in each frame, and while it is
 * above 0 a drag does nothing.
 */
#include "menu/profile/picture/ZoomController.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/Sheet.h"
#include "menu/profile/picture/FileLoader.h"

namespace Menu::Profile {

ENGINE_COMPONENT(ZoomController);
ENGINE_SHEET(ZoomController, "loadedImage:1");

namespace {
constexpr float ZoomedSize = 800;
}

// Needs a real picture, as its size is read at once. The square starts afresh, so an earlier zoom
// is lost.
void ZoomController::SetImage(Engine::PictureRef newPicture) {
    picture = std::move(newPicture);
    square = PictureSquare(picture->width, picture->height, ZoomedSize);
    Refresh();
}

void ZoomController::OnDragged(const Engine::PointerEvent& event) {
    if (!picture || currentDistance > 0) return;
    // A frame laid out 400 units wide gives 2, so a drag of 10 units moves the picture by 20 of
    // the square's 800. The lower bound of 1 avoids a division by 0.
    const float unitsOfFrame = ZoomedSize / std::max(1.0f, loadedImage->GetObject().GetRect()->GetWidth());
    square.Move(event.delta * Engine::Canvas::GetUnitsPerPixel() * unitsOfFrame);
    Refresh();
}

void ZoomController::OnFrame(float) {
    const auto touches = Engine::Input::GetTouches();
    const float distance = touches.size() < 2 ? 0 : Length(touches[1].position - touches[0].position);
    const float before = std::exchange(currentDistance, distance);
    // The first frame with two fingers only stores their distance, as before is still 0. Going
    // from 100 to 150 then zooms by 1.5.
    if (!picture || before <= 0 || distance <= 0 || before == distance) return;
    square.Zoom(distance / before);
    Refresh();
}

void ZoomController::Refresh() { loadedImage->SetSprite(FileLoader::MakeSprite(picture, square.GetArea())); }

}  // namespace Menu::Profile
