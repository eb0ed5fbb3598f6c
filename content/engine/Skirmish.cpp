// A sample: a small skirmish between simple bodies, led with a finger. It shows what the engine can draw.
#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/LineRenderer.h"
#include "engine/render/Sample.h"
#include "engine/render/Shape.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"

namespace Content {

using namespace Engine;

namespace {

constexpr Color Blue{0.25f, 0.5f, 0.95f, 1}, Red{0.9f, 0.3f, 0.25f, 1}, Stone{0.62f, 0.6f, 0.58f, 1};
// Camera and health bars share this one turn, which keeps the bars parallel to the picture. The
// camera's offset in Commander is matched to the 50 degrees and has to change with them.
const Quat towardsCamera = FromEuler({50, 0, 0});

Shape& AddBody(SceneObject& parent, ShapeKind kind, Vec3 place, Vec3 size, Color color) {
    SceneObject& object = SceneObject::Create("body", &parent);
    object.GetTransform().SetLocalPosition(place);
    Shape& shape = object.Add<Shape>();
    shape.Set(kind, size, color);
    return shape;
}

/// `area` counts from a point of the parent: its middle, or an edge or corner.
template <class T>
T& AddWidget(SceneObject& parent, Rect area, Vec2 anchor = {0.5f, 0.5f}) {
    SceneObject& object = SceneObject::Create("widget", &parent);
    // Both anchors are the same point, so the size delta is the whole size and does not stretch
    // with the parent. The area {-77, -7, 154, 14} gives a size of 154 by 14 and a centre of (0,
    // 0).
    object.GetRect()->SetAnchors(anchor, anchor);
    object.GetRect()->SetSizeDelta(area.Size());
    object.GetRect()->SetAnchoredPosition(area.Center());
    return object.Add<T>();
}

SceneObject& AddCanvas(const char* name, SceneObject* parent = nullptr) {
    SceneObject& canvas = SceneObject::CreateTemplate(name, true);
    canvas.Add<Canvas>();
    return *Instantiate(Ref<SceneObject>(&canvas), parent);
}

/// Walks between the two ends of its lane, and strikes the enemies that it meets.
class Fighter : public Component {
public:
    static Fighter& Create(const std::string& name, Vec2 place, Color color, float size) {
        SceneObject& object = SceneObject::Create(name);
        object.GetTransform().SetPosition(FromGround(place));
        // Heights grow with the size so that the feet stay on the ground: a capsule 1.5 high is
        // centred at 0.75, which at size 1.2 becomes 1.8 and 0.9.
        AddBody(object, ShapeKind::Capsule, {0, size * 0.75f, 0}, Vec3{0.8f, 1.5f, 0.6f} * size, color);
        AddBody(object, ShapeKind::Sphere, {0, size * 1.7f, 0}, Vec3{0.55f, 0.55f, 0.55f} * size,
                {0.95f, 0.78f, 0.62f, 1});
        AddBody(object, ShapeKind::Box, {0.5f * size, size * 0.9f, 0.45f * size}, Vec3{0.1f, 0.1f, 1.1f} * size, Stone);
        Fighter& fighter = object.Add<Fighter>();
        // The goal starts at the place itself, so a fighter stands still until GoTo is called.
        fighter.goal = place;

        SceneObject& canvas = AddCanvas("bar", &object);
        canvas.Get<Canvas>()->SetInWorld(true);
        canvas.GetTransform().SetLocalPosition({0, 2.5f * size, 0});
        canvas.GetTransform().SetLocalScale(0.01f);
        canvas.GetRect()->SetSizeDelta({160, 20});
        AddWidget<Image>(canvas, {-80, -10, 160, 20}).SetColor({0, 0, 0, 0.75f});
        fighter.health = &AddWidget<Image>(canvas, {-77, -7, 154, 14});
        fighter.health->SetColor(color);
        if (size > 1) {
            Text& label = AddWidget<Text>(canvas, {-150, 12, 300, 40});
            label.SetText(name);
            label.SetAlignment(Alignment::MiddleCenter);
            label.SetOutlineColor({0, 0, 0, 1});
        }
        return fighter;
    }

    void GoTo(Vec2 place) { goal = place; }

protected:
    void Fields(FieldList& f) override { f("health", health); }
    void OnFrame(float dt) override {
        Transform& place = GetTransform();
        const Vec2 now = ToGround(place.GetPosition());
        // At the goal the difference is zero and has no direction, so the last turn is kept.
        if (now != goal) place.SetRotation(FromYaw(YawOf(goal - now)));
        place.SetPosition(FromGround(MoveTowards(now, goal, 3 * dt)));
        // A sine runs from -1 to 1, so the bar fills between 0.2 and 1. The id shifts the wave,
        // which keeps the bars from moving in step.
        const float ache = static_cast<float>(std::sin(Clock::Game() * 0.7 + GetObject().GetId()));
        health->SetFillAmount(0.6f + 0.4f * ache);
        // The canvas hangs below the fighter and turns with it, so its rotation is set again after
        // the fighter's own, in each frame.
        health->GetTransform().GetParent()->SetRotation(towardsCamera);
    }

private:
    Vec2 goal;
    Ref<Image> health;
};
ENGINE_COMPONENT(Fighter);

/// Leads the hero where a finger points, and the camera after the hero.
class Commander : public Component {
public:
    Ref<Fighter> hero;
    Ref<Text> clock;
    std::vector<Ref<Image>> cooldowns;

protected:
    void OnFrame(float) override {
        if (Input::IsPointerDown()) {
            const Ray ray = Camera::GetMain()->ScreenToRay(Input::GetPointerPosition());
            // Finds where the ray meets the ground at height 0: from a height of 15 with a
            // direction of -0.75 in y, that is 20 along the ray. The ray has to point downwards; a
            // level one would divide by zero.
            hero->GoTo(ToGround(ray.At(-ray.origin.y / ray.direction.y)));
        }
        // 15 up and 12.5 back make an angle of about 50 degrees, the tilt of the camera, so the
        // hero stays near the middle.
        GetTransform().SetPosition(hero->GetTransform().GetPosition() + Vec3{0, 15, -12.5f});
        const int seconds = static_cast<int>(Clock::Game());
        clock->SetText(fmt::format("{:02}:{:02}", seconds / 60, seconds % 60));
        for (std::size_t i = 0; i < cooldowns.size(); ++i) {
            const double length = 3.0 + 2 * static_cast<double>(i);
            // The four lengths are 3, 5, 7 and 9 seconds. Each cover shrinks from full to empty
            // and starts again: at 6 seconds the second has run 1 of 5 and is filled to 0.8.
            cooldowns[i]->SetFillAmount(1 - static_cast<float>(std::fmod(Clock::Game(), length) / length));
        }
    }
};
ENGINE_COMPONENT(Commander);

void BuildMap() {
    SceneObject& map = SceneObject::Create("map");
    AddBody(map, ShapeKind::Ground, {0, 0, 0}, {120, 0, 80}, {0.36f, 0.5f, 0.3f, 1});
    // Small steps in height keep the flat grounds from lying in one plane, where they would
    // flicker through each other.
    AddBody(map, ShapeKind::Ground, {0, 0.01f, 0}, {120, 0, 6}, {0.62f, 0.54f, 0.4f, 1});
    AddBody(map, ShapeKind::Ground, {0, 0.02f, 0}, {7, 0, 80}, {0.3f, 0.52f, 0.62f, 1});
    for (const float side : {-1.0f, 1.0f}) {
        const Color color = side < 0 ? Blue : Red;
        SceneObject& tower = SceneObject::Create("tower", &map);
        tower.GetTransform().SetLocalPosition({side * 11, 0, 1.5f});
        AddBody(tower, ShapeKind::Cylinder, {0, 0.3f, 0}, {3, 0.6f, 3}, Stone);
        AddBody(tower, ShapeKind::Cylinder, {0, 2.2f, 0}, {1.7f, 3.4f, 1.7f}, Stone);
        AddBody(tower, ShapeKind::Cone, {0, 4.8f, 0}, {2.3f, 1.8f, 2.3f}, color);
    }
    for (int i = 0; i < 60; ++i) {
        // Remainders scatter the trees the same way on each run, x from -50 to 50 and z from -33
        // to 33. For i = 1 they give -13 and 20. Trees within 6 of either middle line are left
        // out, which keeps both strips and the towers free.
        const float x = static_cast<float>(i * 37 % 101) - 50, z = static_cast<float>(i * 53 % 67) - 33;
        if (std::abs(x) < 6 || std::abs(z) < 6) continue;
        AddBody(map, ShapeKind::Cylinder, {x, 0.5f, z}, {0.4f, 1, 0.4f}, {0.42f, 0.3f, 0.2f, 1});
        AddBody(map, ShapeKind::Cone, {x, 2.2f, z}, {2.4f, 3, 2.4f}, {0.2f, 0.42f, 0.24f, 1});
    }
}

void OpenSkirmish() {
    BuildMap();
    SceneObject::Create("sun").Add<Light>().GetTransform().SetEuler({55, -40, 0});
    SceneObject& eye = SceneObject::Create("camera");
    eye.GetTransform().SetRotation(towardsCamera);
    eye.Add<Camera>().SetFieldOfView(50);
    Commander& commander = eye.Add<Commander>();

    commander.hero = &Fighter::Create("Arjuna", {-2.5f, -3}, Blue, 1.2f);
    Fighter& foe = Fighter::Create("Kurawa", {4.5f, 2.5f}, Red, 1.2f);
    for (int i = 0; i < 4; ++i) {
        // Two rows and two ranks, by remainder and whole division. For i = 3 the row is 0.8 and
        // the rank 1.5, so the blue one walks from x -10.5 to -3 and the red one mirrors it.
        const float row = static_cast<float>(i % 2) * 1.6f - 0.8f, rank = static_cast<float>(i / 2) * 1.5f;
        Fighter::Create("minion", {-9 - rank, row}, Blue, 0.7f).GoTo({-1.5f - rank, row});
        Fighter::Create("minion", {9 + rank, row}, Red, 0.7f).GoTo({1.5f + rank, row});
    }
    LineRenderer& shot = SceneObject::Create("shot").Add<LineRenderer>();
    // The end is worked out once; that is enough because the foe gets no new goal.
    shot.SetPoints({{11, 5, 1.5f}, foe.GetTransform().GetPosition() + Vec3{-2.6f, 0.8f, -0.8f}});
    shot.SetWidth(0.12f, 0.3f);
    shot.SetColor({1, 0.6f, 0.3f, 0.9f}, {1, 0.95f, 0.6f, 0.9f});

    SceneObject& screen = AddCanvas("screen");
    constexpr Vec2 Top{0.5f, 1}, LowerRight{1, 0};
    AddWidget<Image>(screen, {-130, -80, 260, 64}, Top).SetColor({0.07f, 0.09f, 0.14f, 0.8f});
    Text& clock = AddWidget<Text>(screen, {-130, -80, 260, 64}, Top);
    clock.SetFontSize(44);
    clock.SetBold(true);
    clock.SetAlignment(Alignment::MiddleCenter);
    commander.clock = &clock;
    for (int i = 0; i < 4; ++i) {
        const Rect area{-480 + static_cast<float>(i) * 112, 30, 100, 100};
        AddWidget<Image>(screen, area, LowerRight).SetColor(Lerp(Blue, Red, static_cast<float>(i) / 3));
        Image& cooldown = AddWidget<Image>(screen, area, LowerRight);
        cooldown.SetColor({0, 0, 0, 0.6f});
        cooldown.SetFillMethod(FillMethod::Radial);
        commander.cooldowns.emplace_back(&cooldown);
        Text& number = AddWidget<Text>(screen, area, LowerRight);
        number.SetText(fmt::format("<b>{}</b>", i + 1));
        number.SetFontSize(40);
        number.SetAlignment(Alignment::MiddleCenter);
        number.SetOutlineColor({0, 0, 0, 1});
    }
}
ENGINE_SAMPLE("skirmish", OpenSkirmish);

Task<> ShowSkirmish() {
    OpenSkirmish();
    // Minions walk 7.5 units at 3 a second, so after three seconds they have reached their goals.
    co_await GameSeconds(3);
    co_await TakePicture("skirmish");
}
ENGINE_PICTURES(0, ShowSkirmish);

}  // namespace
}  // namespace Content
