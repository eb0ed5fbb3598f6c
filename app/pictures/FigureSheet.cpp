/*
 * Places figures, effects and labels by the pixel at which they shall appear. The constructor sets
 * up a far camera at 45 degrees whose field of view makes one unit a fixed number of pixels wide,
 * and `Find` turns that projection round to get from a pixel to the ground. Things hang below
 * `ground` and labels below a canvas of their own, so `Clear` only has to destroy these two.
 */
#include "app/pictures/FigureSheet.h"

#include "battle/views/world/EffectVision.h"
#include "engine/core/App.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"

using namespace Engine;
using namespace Client;

namespace {

// The sine and also the cosine of the pitch, so the two must be changed together.
constexpr float Pitch = 45, Slope = 0.70710678f;

}  // namespace

FigureSheet::FigureSheet(float unit, Vec2 size) : unit(unit), size(size) {
    App::Current().SetScreenSize(static_cast<int>(size.x), static_cast<int>(size.y));
    ground = &SceneObject::Create("ground");
    auto& camera = SceneObject::Create("camera", ground.Get()).Add<Camera>();
    constexpr float Distance = 6000;  // so far away that there is no visible perspective
    // Up and back by the same share, whose squares add up to 1, so the camera is 6000 units from
    // the origin and looks straight at it.
    camera.GetTransform().SetPosition(Vec3{0, Slope, -Slope} * Distance);
    camera.GetTransform().SetEuler({Pitch, 0, 0});
    // Half the height in units over the distance is the tangent of half the angle. For 720 pixels
    // at 45 a unit that is 8 / 6000, which makes about 0.15 degrees in all.
    camera.SetFieldOfView(2 * std::atan(size.y / 2 / unit / Distance) * DegreesPerRadian);
    camera.SetBackground(Color::FromBytes(0x5F, 0x88, 0x4E));

    SceneObject& made = SceneObject::CreateTemplate("labels", true);
    made.Add<Canvas>();
    labels = Instantiate(Ref<SceneObject>(&made));
}

Vec3 FigureSheet::Find(Vec2 pixel) const {
    // Depth on the ground looks shorter by `Slope`, so it is divided out again. At 45 pixels a
    // unit, pixel (80, 460) of 1280 by 720 gives x = -12.4 and z = -3.1.
    return {(pixel.x - size.x / 2) / unit, 0, (size.y / 2 - pixel.y) / unit / Slope};
}

template <class T>
T& FigureSheet::Add(Vec2 pixel, float yaw) {
    SceneObject& object = SceneObject::Create("thing", ground.Get());
    object.GetTransform().SetPose({Find(pixel), FromYaw(yaw)});
    return object.Add<T>();
}

Figure& FigureSheet::AddFigure(Vec2 pixel, float yaw, const Design& design, Side side) {
    Figure& figure = Add<Figure>(pixel, yaw);
    figure.SetDesign(design);
    figure.SetSide(side);
    return figure;
}

Effect& FigureSheet::AddEffect(Vec2 pixel, const std::string& looks, Side side, const Zone& zone, int hero) {
    Effect& effect = Add<Effect>(pixel, 90);
    effect.SetLooks(looks, zone, hero);
    effect.SetSide(side);
    effect.Play();
    return effect;
}

void FigureSheet::AddTemplate(const Ref<SceneObject>& source, const Vec3& place) {
    // Unlike the other methods this takes a place in the world; `Find` gives one for a pixel.
    const auto made = Instantiate(source, place, FromYaw(90), ground.Get());
    for (auto* vision : made->FindAllBelow<Game::EffectVision>()) vision->SetFaction(Game::Faction::TeamA);
}

void FigureSheet::AddLabel(Vec2 pixel, const std::string& words) {
    SceneObject& object = SceneObject::Create("label", labels.Get());
    object.GetRect()->SetSizeDelta({300, 40});
    // The canvas has a fixed reference height, so pixels are scaled to it. Position and font size
    // both use this, which keeps the letters at 16 pixels of the picture whatever its height.
    const float scale = Canvas::ReferenceSize.y / size.y;
    object.GetRect()->SetAnchoredPosition(Vec2{pixel.x - size.x / 2, size.y / 2 - pixel.y} * scale);
    Text& text = object.Add<Text>();
    text.SetText(words);
    text.SetBold(true);
    text.SetFontSize(16 * scale);
    text.SetOutlineColor({0, 0, 0, 1});
    text.SetAlignment(Alignment::MiddleCenter);
}

// The camera is below `ground` and goes with it. Only the constructor makes these objects, so the
// next picture needs a new sheet.
void FigureSheet::Clear() {
    Destroy(ground);
    Destroy(labels);
}
