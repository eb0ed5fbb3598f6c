// A sheet of the models that menus put on display: heroes as they come, in other skins and with other parts, and
// mounts.
#include "engine/core/App.h"
#include "engine/core/Wait.h"
#include "engine/render/Sample.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "menu/widgets/heroes/VahanaDisplay.h"

namespace {

using namespace Engine;
using namespace Game;

/// The models stand beside each other.
class ModelSheet {
public:
    // Makes the canvas that all models hang on, from a template built on the spot. Both numbers
    // must be above zero, as Add divides by them.
    ModelSheet(int columns, int rows) : columns(columns), rows(rows) {
        App::Current().SetScreenSize(1280, 720);
        SceneObject& made = SceneObject::CreateTemplate("canvas", true);
        made.Add<Canvas>();
        canvas = Instantiate(Ref<SceneObject>(&made));
    }
    template <class T>
    T& Add() {
        // Becomes a child of the canvas, so the position below is relative to it.
        const Ref<T> display = Instantiate(BuildPlainTemplate<T>(), canvas.Get());
        const Vec2 size{Canvas::ReferenceSize.x / float(columns), Canvas::ReferenceSize.y / float(rows)};
        RectTransform& rect = *display->GetObject().GetRect();
        rect.SetSizeDelta(size);
        // Cells fill row by row from the top left, measured from the middle. On a sheet of 4 by 2,
        // count 5 is column 1 of row 1: x is 1 + 0.5 - 2, half a cell to the left, and y is 1 -
        // 0.5 - 1, half a cell down. A model beyond columns times rows lands below the grid.
        rect.SetAnchoredPosition({(float(count % columns) + 0.5f - float(columns) / 2) * size.x,
                                  (float(rows) / 2 - 0.5f - float(count / columns)) * size.y});
        ++count;
        return *display;
    }

private:
    const int columns, rows;
    int count = 0;
    Ref<SceneObject> canvas;
};

Task<> ShowModels() {
    ModelSheet heroes(4, 2);
    for (const int skin : {300, 301, 302, 500, 1000, 2600})
        heroes.Add<Menu::KsatriyaDisplay>().Show(KsatriyaSkinId(skin));
    // The same kind of display, but with three parts chosen one by one.
    heroes.Add<Menu::KsatriyaDisplay>().Show(KsatriyaSkinId::KSA001_01, 101101, 101202, 101302);
    co_await GameSeconds(0.45);  // in the middle of their entrance
    // The eighth model fills the last cell. It joins after the wait, so it is pictured earlier in
    // its entrance than the other seven.
    heroes.Add<Menu::KsatriyaDisplay>().Show(KsatriyaId::KSA013);
    co_await TakePicture("models, heroes");
}
ENGINE_PICTURES(61, ShowModels);

Task<> ShowMounts() {
    ModelSheet mounts(3, 2);
    int hero = 1;
    for (const VahanaSkinId mount : ValuesOf<VahanaSkinId>()) {
        auto& display = mounts.Add<Menu::VahanaDisplay>();
        display.Show(mount);
        // exchange hands over the old number and stores the next, so the riders are 1, 3, 4, 5 and
        // so on; 2 is left out.
        display.UpdateKsatriyaPreview(KsatriyaId(std::exchange(hero, hero == 1 ? 3 : hero + 1)));
    }
    co_await GameSeconds(0.2);
    co_await TakePicture("models, mounts");
}
ENGINE_PICTURES(61, ShowMounts);

}  // namespace
