/*
 * Turns a value into a rising text and finds it a free place. Show writes the text, tries places
 * around the unit, then starts the tweens and activates the object. Add changes only the number
 * and the time of the last write, from which OnFrame counts the fade and the final Reset. Enabled
 * texts are in one shared list, which FindPlace reads to measure overlaps.
 */
#include "battle/views/overhead/BaseWorldText.h"

#include <algorithm>
#include <limits>
#include <vector>

#include "battle/views/overhead/KsatriyaObjectInfo.h"
#include "battle/views/world/GameCamera.h"
#include "client/texts/Translation.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/core/Round.h"
#include "engine/scene/Transform.h"
#include "game/BuffType.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BaseWorldText);

namespace {

constexpr float Lifespan = 2;

// Holds plain pointers without ownership, so a text must be disabled, and thereby erased, before
// it is destroyed.
std::vector<const BaseWorldText*> shown;  // all that are seen now

struct Manner {
    TextType kind;
    const char* format;
    // The text's size at the beginning and at the end. Damage of more than two digits is larger by `more`.
    float startScale, endScale, more = 0;
    float moveY = 1.2f;
    // Both count from the last write. With these defaults alpha would reach 0 at 1.53 + 1/2 = 2.03
    // s, so Reset, just after 2 s, cuts off the last 6 percent. At 10 per second a fade takes only
    // 0.1 s.
    float fadeDelay = 1.53f, fadesPerSecond = 2;
};
constexpr Manner Manners[] = {
    {TextType::PhysicalDamage, "{}", 1.5f, 1.7f, 0.3f},
    {TextType::MagicalDamage, "{}", 1.5f, 1.7f, 0.3f},
    {TextType::PureDamage, "{}", 1.3f, 1.5f, 0.2f},
    {TextType::Heal, "{}", 2, 2, 0, 1},
    {TextType::SharedBounty, "+{}G", 1.5f, 2.5f, 0, 1.4f},
    {TextType::LastHitBounty, "{}G", 2, 3, 0, 1.4f},
    {TextType::PhysicalCriticalDamage, "<sprite index=0>{}!", 2.5f, 3, 0, 1.2f, 1.83f, 10},
    {TextType::MagicalCriticalDamage, "<sprite index=1>{}!", 2.5f, 3, 0, 1.2f, 1.53f, 10},
    {TextType::Status, "{}", 2, 2, 0, 1.2f, 1.5f},
};
const Manner& MannerOf(TextType kind) {
    const auto* found = std::ranges::find(Manners, kind, &Manner::kind);
    // A kind without a row gets the first one, so callers needn't check.
    return found == std::end(Manners) ? Manners[0] : *found;
}

/// What players read of a buff's effect, in English. Empty for those that they aren't told.
std::string_view NameOfStatus(BuffType type) {
    constexpr std::pair<BuffType, std::string_view> Told[] = {
        {BuffType::Stun, "Stun"},
        {BuffType::Silence, "Silence"},
        {BuffType::Shield, "Shield"},
        {BuffType::Assist, "Assist"},
        {BuffType::ChangeForm, "Change form"},
        {BuffType::Invulnerable, "Invulnerable"},
        {BuffType::PhysicalImmunity, "Physical immunity"},
        {BuffType::MagicImmunity, "Magic immunity"},
        {BuffType::BuffImmunity, "Buff immunity"},
        {BuffType::DamageReduction, "Damage reduction"},
        {BuffType::Untargetable, "Untargetable"},
        {BuffType::Uncontrollable, "Uncontrollable"},
        {BuffType::Banish, "Banish"},
        {BuffType::Knockup, "Knock-up"},
    };
    const auto* found = std::ranges::find(Told, type, &std::pair<BuffType, std::string_view>::first);
    return found == std::end(Told) ? std::string_view() : found->second;
}

/// How large the part is that both cover.
float GetShared(const Rect& a, const Rect& b) {
    const float width = std::min(a.Max().x, b.Max().x) - std::max(a.x, b.x);
    const float height = std::min(a.Max().y, b.Max().y) - std::max(a.y, b.y);
    // Each side is clamped before multiplying, because two negative lengths would give a positive
    // area for rectangles that lie apart diagonally. Spans 0 to 2 and 1 to 4 share min(2, 4) -
    // max(0, 1) = 1.
    return std::max(width, 0.0f) * std::max(height, 0.0f);
}

}  // namespace

bool BaseWorldText::Write() {
    // For Status the total isn't an amount but the number of a BuffType.
    const std::string said =
        kind == TextType::Status ? Client::Translate(NameOfStatus(BuffType(total))) : std::to_string(total);
    worldText->SetText(fmt::format(fmt::runtime(MannerOf(kind).format), said));
    worldText->SetAlpha(1);
    latestTime = Clock::Game();
    return !said.empty();
}

void BaseWorldText::Show(const Vec3& position, int value) {
    total = value;
    // Writing comes first, since FindPlace measures the size of the finished text. If there is no
    // word, the object is neither moved nor activated.
    if (!Write()) return;
    const Manner& manner = MannerOf(kind);
    // Only the first value decides: a text that starts with 60 and grows to 120 through Add keeps
    // the smaller size.
    const float more = value > 99 ? manner.more : 0;
    Transform& place = GetTransform();
    // Must precede FindPlace, which steps along this transform's right and up axes.
    if (const auto camera = GameCamera::Current()) place.SetRotation(camera->GetTransform().GetRotation());
    // The search uses the final, largest scale, so that the text doesn't grow into a neighbour
    // later. The starting scale is set only after a place is found.
    place.SetLocalScale(manner.endScale + more);
    FindPlace(position);

    // A reused text may still have running tweens, which would pull it away from its new place.
    sequence.Kill();
    sequence = Sequence();
    // Steadily, so that none catches up with an older one.
    const Vec3 end = place.GetPosition() + Vec3{0, manner.moveY, 0};
    sequence.Insert(0, TweenPosition(place, end, Lifespan).SetEase(Ease::Linear));
    place.SetLocalScale(manner.startScale + more);
    sequence.Insert(0, TweenScale(place, manner.endScale + more, Lifespan));
    spawnTime = Clock::Game();
    active = true;
    GetObject().SetActive(true);
}

bool BaseWorldText::TakesMore() const {
    constexpr double Closely = 0.9, Longest = 2;
    const double now = Clock::Game();
    // The second limit keeps a steady stream of hits from feeding one text forever. Shown at 10.0
    // and last added to at 10.8, it takes a hit at 11.6, but none from 12.0 on, however recent the
    // last one was.
    return active && now < latestTime + Closely && now < spawnTime + Longest;
}

void BaseWorldText::Add(int value) {
    // Summed as double, because adding two large ints could overflow before Truncate sees the
    // result.
    total = Truncate(double(total) + value);  // the server may send any numbers
    Write();
}

Rect BaseWorldText::GetArea() const {
    const Transform& text = worldText->GetTransform();
    const auto camera = GameCamera::Current();
    if (!camera) return {};
    const Vec3 seen = camera->See(text.GetPosition());
    // The third component of See is the factor from world size to size on the screen at that
    // depth.
    const float scale = text.GetWorldScale().x * seen.z;
    const Vec2 size = Vec2{worldText->GetPreferredWidth(), worldText->GetPreferredHeight()} * scale;
    return {seen.x - size.x / 2, seen.y - size.y / 2, size.x, size.y};
}

void BaseWorldText::FindPlace(const Vec3& position) {
    // To the right, and up. Above a unit is its bar.
    constexpr Vec2 Places[] = {{0.9f, 0}, {-0.9f, 0}, {0.9f, -0.6f}, {-0.9f, -0.6f}, {0.9f, -1.2f}, {-0.9f, -1.2f},
                               {2.1f, 0}, {-2.1f, 0}, {2.1f, -0.6f}, {-2.1f, -0.6f}, {0, -1.2f}};
    // Mirrors the whole table at random, so that the preferred side varies: {0.9, 0} is tried as
    // -0.9 when side is -1.
    const float side = Random::Whole(0, 1) == 0 ? 1 : -1;
    const std::vector<Rect> signs = KsatriyaObjectInfo::GetAreas();
    std::vector<Rect> others;
    for (const BaseWorldText* other : shown) others.push_back(other->GetArea());
    Transform& place = GetTransform();
    // The part of the upward movement that the camera sees along its own up axis: with moveY 1.2
    // and an up.y of 0.8 it is 0.96.
    const float rise = MannerOf(kind).moveY * place.GetUp().y;
    const auto measureCovered = [&] {
        Rect area = GetArea();
        float covered = 0;
        for (const Rect& other : others) covered += GetShared(area, other);  // they rise, too
        // Enlarged only after the other texts are counted: signs don't rise along, so the whole
        // path must be clear of them.
        area.height += rise;
        for (const Rect& sign : signs) covered += GetShared(area, sign);
        return covered;
    };
    float least = std::numeric_limits<float>::max();
    Vec3 best = position;
    for (const Vec2& way : Places) {
        place.SetPosition(position + place.GetRight() * (way.x * side) + place.GetUp() * way.y);
        const float covered = measureCovered();
        // On a tie the earlier place stays, so the table's order is the order of preference.
        if (covered >= least) continue;
        least = covered;
        best = place.GetPosition();
        if (least == 0) break;
    }
    // The last place tried needn't be the best one.
    place.SetPosition(best);
}

void BaseWorldText::OnEnabled() { shown.push_back(this); }
void BaseWorldText::OnDisabled() { std::erase(shown, this); }

void BaseWorldText::Reset() {
    active = false;
    sequence.Kill();
    GetObject().SetActive(false);
}

void BaseWorldText::OnFrame(float dt) {
    const Manner& manner = MannerOf(kind);
    // The tweens run from Show, but the age restarts with each Add: a text that gets a hit after
    // 1.8 s stops rising at 2 s and stays until 3.8 s.
    const double age = Clock::Game() - latestTime;
    if (age > manner.fadeDelay) {
        worldText->SetAlpha(std::max(worldText->GetAlpha() - manner.fadesPerSecond * dt, 0.0f));
    }
    if (age > Lifespan) Reset();
}

}  // namespace Game
