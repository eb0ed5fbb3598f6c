/*
 * Shows a body as a flat picture that is looked up by design, side, condition, movement, moment,
 * direction, size and finish. SetDesign turns the design into the number by which pictures are
 * found; until then Draw shows nothing. For each drawing GetAct picks the movement from the
 * animator's state, and Draw adds fading, the mark and the shine of a hit. Enabled figures share
 * one list, from which buildings and plants learn where heroes stand.
 */
#include "client/figures/Figure.h"

#include <numbers>

#include "client/figures/Sketch.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/animation/Beat.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"

namespace Client {

using namespace Engine;

ENGINE_COMPONENT(Figure);

namespace {

/// Pictures of bodies are made for units of this many to the screen's height, and scaled to where they stand.
constexpr float UnitsOnScreen = 16;
/// Fighting figures are shown from every second direction only.
constexpr int BattleStep = 2;

// Holds bare pointers, so OnDisabled has to run before a figure goes away.
std::vector<const Figure*> shown;  // all enabled figures

/// The movement that shows a state of the animator. The first row counts with which the state's name begins.
constexpr struct {
    // The longer of two names with the same beginning must come first: behind "Charging",
    // "ChargingRun" would be held as a cast instead of walking.
    std::string_view state;
    Movement movement;
    /// The time at which the figure is held; below 0 it moves.
    float held = -1;
} Acts[] = {
    {"Run", Movement::Walk},   {"ChargingRun", Movement::Walk},
    {"Atk", Movement::Strike}, {"Charging", Movement::Cast, 0.5f},
    {"Skill", Movement::Cast}, {"Disabled", Movement::Hurt, 0},
    {"Death", Movement::Fall},
};

}  // namespace

// Sets only the fields; OnCreated then passes the design to SetDesign, which finds the body for
// it.
void Figure::Fields(FieldList& f) {
    Renderer::Fields(f);
    f.Optional("body", design.body).Optional("number", design.number).Optional("bearing", design.bearing);
    f.Optional("skin", design.skin).Optional("condition", condition);
}

void Figure::SetDesign(Design newDesign) {
    design = std::move(newDesign);
    body = BodyShelf::GetId(design);
    const Looks looks = GetLooks(design, side);
    isBuilding = looks.isLarge && !looks.isPlant;
}

// Pixel i begins at byte 4 * i, so the third texture needs at least 12 bytes. An opaque pixel of
// 255, 128, 0 becomes 0xFF8000.
void Figure::WearTextures() {
    const Material& material = *GetMaterial();
    for (std::size_t i = 0; i < design.tints.size(); ++i) {
        const auto found = material.textures.find(fmt::format("_Tex{}", i));
        const PictureRef texture = found == material.textures.end() ? nullptr : found->second;
        // Cleared first, so that a missing texture or a see-through pixel doesn't leave the tint
        // from before.
        design.tints[i] = 0;
        if (!texture || texture->pixels.size() < 4 * (i + 1)) continue;
        const std::uint8_t* pixel = &texture->pixels[4 * i];
        if (pixel[3] > 0) design.tints[i] = std::uint32_t(pixel[0] << 16 | pixel[1] << 8 | pixel[2]);
    }
    SetDesign(design);
}

void Figure::OnCreated() {
    if (!design.body.empty()) SetDesign(design);
    animator = Get<Animator>();
    for (auto* setting : {&PersistentLocalData::Settings().outline, &PersistentLocalData::Settings().shadow})
        setting->Changed.Add(this, &Figure::Prepare);
}

void Figure::OnEnabled() { shown.push_back(this); }
void Figure::OnDisabled() { std::erase(shown, this); }

std::vector<Vec2> Figure::FindHeroes() {
    std::vector<Vec2> places;
    for (const Figure* figure : shown) {
        if (figure->design.body == "hero") places.push_back(ToGround(figure->GetTransform().GetPosition()));
    }
    return places;
}

// Distances are measured in sizes of the thing. A hero 4 units straight behind a tree of size 2 is
// at depth 2, well inside all limits, so cover is 1 and alpha 0.45. Near the limits cover falls
// smoothly to 0, so nothing jumps as a hero walks past.
float Figure::GetAlpha(Vec2 place, float size, const Sight& sight, std::span<const Vec2> heroes) {
    constexpr float Width = 1.7f, Depth = 4.5f;  // of what a thing of size 1 hides
    constexpr float Fades = 0.55f;
    const Vec2 away = Normalize(ToGround(sight.forward));
    float cover = 0;
    for (const Vec2& hero : heroes) {
        const Vec2 way = (hero - place) / size;
        const float depth = Dot(way, away), aside = std::abs(way.x * away.y - way.y * away.x);
        if (depth <= 0 || depth >= Depth || aside >= Width) continue;
        // The largest cover counts, not the sum: several heroes behind one thing make it no
        // fainter than one does.
        cover = std::max(cover, Smooth(0, 0.4f, depth) * Smooth(0, 1, Depth - depth) * Smooth(0, 0.5f, Width - aside));
    }
    return 1 - Fades * cover;
}

void Figure::SetSide(Side newSide) {
    if (std::exchange(side, newSide) != newSide) Prepare();
}

Finish Figure::GetFinish() const {
    if (GetObject().GetRect()) return MenuFinish;
    // Fighters are seen as well by night.
    const Finish finish = GetBattleFinish();
    // MenuFinish is a mask here: it leaves outline and shadow as the settings have them and takes
    // away only the moonlight.
    return isBuilding ? finish : finish & MenuFinish;
}

// Runs when the side or a setting for the finish changes, as pictures are kept for each side and
// finish. Does nothing for a hero without a side or a body.
void Figure::Prepare() const {
    // Heroes are drawn while the battle loads.
    if (design.body != "hero" || side == Side::Nobody || body < 0 || !Window::IsOpen()) return;
    const int unit = static_cast<int>(std::lround(App::Current().GetScreenSize().y / UnitsOnScreen));
    for (const Movement movement : {Movement::Stand, Movement::Walk}) {
        for (int moment = 0; moment < CountMoments(movement); ++moment) {
            // Steps as Draw does in battle, which asks for no directions between these.
            for (int direction = 0; direction < BodyShelf::Directions; direction += BattleStep) {
                BodyShelf::Prepare({body, side, condition, movement, moment, direction, unit, GetFinish()});
            }
        }
    }
}

void Figure::Flash() {
    constexpr double Duration = 0.08;
    flashesUntil = Clock::Game() + Duration;
}

// A held movement goes before everything, even a stun. Without an animator, or in a state that no
// row knows, the figure stands at time 0.
Figure::Act Figure::GetAct() const {
    if (held) return *held;
    const std::string_view state = animator ? animator->GetStateName() : std::string_view();
    const auto known = std::ranges::find_if(Acts, [&](const auto& each) { return state.starts_with(each.state); });
    Act act;
    if (known != std::end(Acts)) act = {known->movement, known->held < 0 ? animator->GetStateTime() : known->held};
    // A figure that only stands shrinks back from a blow.
    constexpr double Shrinking = 0.12;
    // The shrinking outlasts the shine: 0.08 s of flash and 0.12 s more make 0.2 s.
    const bool isStruck = !isBuilding && act.movement == Movement::Stand && Clock::Game() < flashesUntil + Shrinking;
    // A stunned figure still falls when it dies.
    return (isStunned && act.movement != Movement::Fall) || isStruck ? Act{Movement::Hurt, 0} : act;
}

// Swings between 0.994 and 1.006 once a second. Draw uses it only on a canvas.
float Figure::GetBreath(Movement movement) const {
    constexpr float Depth = 0.006f;
    if (!animator || movement != Movement::Stand) return 1;
    const float time = animator->GetStateTime() - static_cast<float>(Clock::Game() - GetBeat());
    return 1 + Depth * std::sin(time * 2 * std::numbers::pi_v<float>);
}

void Figure::Draw(Brush& brush) const {
    const Transform& transform = GetTransform();
    Vec3 place = transform.GetPosition();
    const Sight sight = brush.LookAt(place);
    if (sight.unit <= 0 || body < 0) return;
    // On a canvas 100 units are as long as one in the world.
    const bool isOnCanvas = GetObject().GetRect() != nullptr;
    const Act act = GetAct();
    const float size = transform.GetWorldScale().y * (isOnCanvas ? 100 : 1);
    // A body that sinks into the ground fades. What is left of buildings stays.
    if (isBuilding) place.y = std::max(place.y, 0.0f);
    constexpr float Depth = 1.5f;
    // Half faded at 0.75 below the ground, gone at 1.5.
    const float sunken = isOnCanvas ? 0 : std::clamp(-place.y / Depth, 0.0f, 1.0f);
    float alpha = GetSurface({}).color.a * (1 - sunken);
    if (alpha <= 0) return;
    // Fallen buildings stay solid, whoever stands behind them.
    if (isBuilding && !isOnCanvas && condition != Condition::Fallen) {
        const float breadth = design.body == "heart" ? 1.4f : 1;
        alpha *= GetAlpha(ToGround(place), size * breadth, sight, FindHeroes());
    }
    const bool isLarge = design.body == "giant" || design.body == "ogre";
    // A hero's mark keeps its size whatever the scale of the hero; that of large creatures grows
    // with them, and other bodies have none.
    const float markSize = design.body == "hero" ? 1 : isLarge ? size * 1.2f : 0;
    // Drawn before the body, so that the body covers it.
    if (markSize > 0 && side != Side::Nobody && act.movement != Movement::Fall) DrawMark(brush, place, markSize);

    const int step = isOnCanvas ? 1 : BattleStep;
    const float angle = 360.0f / static_cast<float>(BodyShelf::Directions / step);
    constexpr float Askew = 205;  // buildings always show their best side
    // Other bodies turn relative to the view, so the same yaw shows another side when the camera
    // turns.
    float yaw = isBuilding ? Askew : transform.GetEuler().y - YawOf(ToGround(sight.forward));
    if (act.movement == Movement::Fall) {
        // Falls across the picture: seen from head or feet, a body that lies looks like one that stands.
        constexpr float Right = 90, Left = 270, Turn = 180;  // the last one in the whole fall
        // From a yaw of 30, a quarter of the fall turns the body by 45 to 75, and it stops at 90.
        yaw = MoveTowardsAngle(yaw, WrapAngle(yaw) < 180 ? Right : Left, Turn * std::min(act.time, 1.0f));
    }
    // A screen 1080 high gives 68. If a figure needs 150, the next multiple is taken, 204, so that
    // figures of similar size share pictures.
    float unit = std::ceil(sight.screenHeight / UnitsOnScreen);
    // Figures in menus are larger, and have larger pictures.
    if (sight.unit * size > unit * 1.5f) unit = std::ceil(sight.unit * size / unit) * unit;
    // The remainder brings a yaw just below 360, which rounds up to a full turn, back to direction
    // 0.
    const Cutout* cutout = BodyShelf::Find(
        {.body = body,
         .side = side,
         .condition = condition,
         .movement = act.movement,
         .moment = FindMoment(act.movement, act.time),
         .direction = static_cast<int>(std::lround(WrapAngle(yaw) / angle)) * step % BodyShelf::Directions,
         .unit = static_cast<int>(unit),
         .finish = GetFinish()});
    if (!cutout) return;
    brush.Stand(*cutout, place, isOnCanvas ? size * GetBreath(act.movement) : size, alpha);
    constexpr float Shine = 0.6f;
    // The same picture once more on top, glowing, brightens just the body's own shape.
    if (Clock::Game() < flashesUntil) brush.Stand(*cutout, place, size, alpha * Shine, Blend::Glow);
}

// Angles are in degrees and radii in parts of the mark's size. As the arrows are placed from the
// figure's yaw, they turn with it.
void Figure::DrawMark(Brush& brush, const Vec3& place, float size) const {
    const Vec2 center = ToGround(place);
    const float yaw = GetTransform().GetEuler().y;
    const auto at = [=](float angle, float radius) { return center + DirectionOf(angle) * (radius * size); };
    Sketch sketch(brush, place);
    const Color color = GetMarkColor(side);
    switch (side) {
        case Side::Nobody:
            break;
        case Side::Own: {
            sketch.Cover(MakeDisc(center, 0.86f * size), Faded(color, 0.22f));
            sketch.Arc(center, 0.74f * size, 0.87f * size, color);
            sketch.Flat(std::array{at(yaw, 1.25f), at(yaw + 16, 0.92f), at(yaw - 16, 0.92f)}, color);
            break;
        }
        case Side::Ally:
            sketch.Arc(center, 0.66f * size, 0.75f * size, color);
            break;
        case Side::Enemy: {
            // Four arcs of 66 degrees, one around each arrow, leave gaps of 24 between them.
            constexpr float Angle = 66;
            for (const float middle : {0.0f, 90.0f, 180.0f, 270.0f}) {
                const float turn = yaw + middle;
                sketch.Arc(center, 0.66f * size, 0.76f * size, color, turn - Angle / 2, Angle);
                sketch.Flat(std::array{at(turn, 1.02f), at(turn + 14, 0.74f), at(turn - 14, 0.74f)}, color);
            }
            break;
        }
    }
}

}  // namespace Client
