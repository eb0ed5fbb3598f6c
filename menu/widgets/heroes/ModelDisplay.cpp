/*
 * Keeps a model's stage fitted to the display, draws a glowing floor under it and lets one finger
 * turn it. `Fit` runs on each late frame and before a model is made, and sets the stage's place
 * and scale from `room`. `Draw` derives the floor from that same stage, so the two stay together.
 * A drag is accepted or refused when it begins, and `rotating` carries that decision to the later
 * events.
 */
#include "menu/widgets/heroes/ModelDisplay.h"

#include <numbers>

#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Image.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Pointer.h"
#include "foundation/ResourceManager.h"

namespace Menu {

using namespace Engine;
using Foundation::AssetSource, Foundation::ResourceManager::Load;

namespace {
constexpr float UnitsOfBody = 100;  // of the canvas
}  // namespace

void ModelDisplay::Fields(FieldList& f) {
    f.Optional("parentObject", parentObject);
    f.Optional("parentRect", parentRect).Optional("rightPanelRect", rightPanelRect);
}

void ModelDisplay::CompletePlainly() {
    // A template that brings its own stage keeps it.
    if (parentObject) return;
    SceneObject& area = SceneObject::Create("area", &GetObject());
    area.Add<Image>().SetColor({0, 0, 0, 0});
    area.GetRect()->Stretch();
    parentObject = &SceneObject::Create("parentObject", &GetObject());
    // Anchored to the middle of the lower edge, from which `Fit` measures the height.
    parentObject->GetRect()->SetAnchors({0.5f, 0}, {0.5f, 0});
}

Ref<SceneObject> ModelDisplay::MakeModel(const std::string& kind, std::string_view name) {
    const std::string folder = "display/" + kind + "/";
    Ref<SceneObject> source =
        Load<SceneObject>(AssetSource::AssetBundle, folder + Engine::LowerCase(name), std::string(name));
    if (!source) source = Load<SceneObject>(AssetSource::AssetBundle, folder + "none", "NONE");
    // Gives the stage its scale before the model appears, without waiting for the next late frame.
    Fit();
    return source ? Instantiate(source, &GetStage()) : nullptr;
}

// ---- The stage ----

void ModelDisplay::Fit() {
    if (!parentObject) return;
    const Vec2 size = GetObject().GetRect()->GetSize();
    // The tighter side decides, so the whole room fits. An area of 600 by 900 and a room of 3 by 4
    // with 0.5 below give 200 for a unit, 50 of free room, a height of 150 and a scale of 2.
    const float unit = std::min(size.x / room.width, size.y / room.height);
    RectTransform& stage = *parentObject->GetRect();
    // The free room above and below is the same.
    const float rest = (size.y - unit * room.height) / 2;
    const Vec2 place{0, rest + unit * room.below};
    const float scale = unit / UnitsOfBody;
    // Called on each frame, so it writes only what has changed.
    if (stage.GetAnchoredPosition() != place) stage.SetAnchoredPosition(place);
    if (stage.GetLocalScale().y != scale) stage.SetLocalScale(scale);
}

void ModelDisplay::Draw(Brush& brush) const {
    if (!parentObject || !GetTurned()) return;
    // A round floor, as seen from a little above.
    constexpr float Radius = 1.15f, Flatness = 0.45f, Edge = 0.93f, Feet = 0.6f;
    constexpr std::uint16_t Corners = 48;
    const float unit = parentObject->GetTransform().GetWorldScale().y * UnitsOfBody;
    // The stage's position is where the model stands. This goes down to the room's lower edge and
    // up again by `Feet`.
    const Vec3 middle = parentObject->GetTransform().GetPosition() - Vec3{0, (room.below - Feet) * unit, 0};
    const auto tint = [](float alpha) { return Faded(Palette::Accent, alpha); };
    std::vector<Vertex> vertices{{middle, tint(0.34f)}};
    std::vector<std::uint16_t> triangles;
    // One step more than there are corners: the last points repeat the first place and close the
    // circle.
    for (std::uint16_t i = 0; i <= Corners; ++i) {
        const float angle = static_cast<float>(i) / Corners * 2 * std::numbers::pi_v<float>;
        const Vec3 way = Vec3{std::cos(angle), Flatness * std::sin(angle), 0} * (Radius * unit);
        // Two points share this place with different strengths, so the light jumps at the edge:
        // the floor fades to 0.1, the rim starts at 0.6.
        vertices.push_back({middle + way * Edge, tint(0.1f)});
        vertices.push_back({middle + way * Edge, tint(0.6f)});
        vertices.push_back({middle + way, tint(0.25f)});
        if (i == 0) continue;
        const auto at = static_cast<std::uint16_t>(3 * i + 1);  // the corner before has three points
        // Offsets from this corner's first point; `-at` leads back to the middle, point 0. For the
        // first step `at` is 4, which gives 0 1 4 for the floor, and 2 5 6 and 2 6 3 for the rim.
        for (const int corner : {-at, -3, 0, -2, 1, 2, -2, 2, -1}) {
            triangles.push_back(static_cast<std::uint16_t>(at + corner));
        }
    }
    brush.Triangles(vertices, triangles);
}

// ---- Turning ----

bool ModelDisplay::IsFree(const Vec2& pixel) const {
    if (!rightPanelRect) return true;
    const float whole = parentRect ? parentRect->GetWidth() : 1;
    const float screen = App::Current().GetScreenSize().x;
    // Converts the panel's width to pixels: on a screen of 1920, with a parent 1280 wide and a
    // panel of 400, the panel covers 600, and presses left of 1320 are free.
    return pixel.x < screen - rightPanelRect->GetWidth() * (screen / whole);
}

void ModelDisplay::OnDragBegan(const PointerEvent& event) {
    // Only the place of the press counts, so a turn that began beside the panel goes on over it.
    if (event.finger == 0) rotating = IsFree(event.pressPosition);
}

void ModelDisplay::OnDragged(const PointerEvent& event) {
    constexpr float DegreesPerPixel = -0.5f;
    Transform* turned = GetTurned();
    if (event.finger != 0 || !rotating || !turned || Clock::Game() <= rotatableStartTime) return;
    // 100 pixels to the right turn the model by -50 degrees around its upright axis.
    turned->SetLocalRotation(turned->GetLocalRotation() * AngleAxis(event.delta.x * DegreesPerPixel, {0, 1, 0}));
}

void ModelDisplay::OnDragEnded(const PointerEvent& event) {
    if (event.finger == 0) rotating = false;
}

}  // namespace Menu
