/*
 * Stretches a picture over a whole screen, on a canvas of its own that is sorted one step above
 * the background.
 */
#include "menu/widgets/Scenery.h"

#include "client/ClientResourceManager.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "foundation/CanvasOrder.h"

namespace Menu {

using namespace Engine;

void AddScenery(SceneObject& screen, const std::string& bundle, const char* picture) {
    SceneObject& scenery = SceneObject::Create("scenery", &screen);
    scenery.GetRect()->Stretch();
    auto& canvas = scenery.Add<Canvas>();
    canvas.SetOverridesSorting(true);
    canvas.SetSortingOrder(Foundation::CanvasOrder::Background + 1);  // above the screen's own ground
    auto& image = scenery.Add<Image>();
    image.SetSprite(Client::ClientResourceManager::LoadSprite(bundle, picture));
    image.SetCovers(true);
    // The picture is as large as the screen, so it would otherwise take touches that are meant for
    // something else.
    image.SetTakesTouches(false);
}

}  // namespace Menu
