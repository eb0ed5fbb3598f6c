#include "battle/views/overhead/BaseWorldText.h"

#include <algorithm>

#include "battle/views/world/GameCamera.h"
#include "client/texts/Translation.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/Transform.h"
#include "game/BuffType.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BaseWorldText);

namespace {

constexpr float Lifespan = 2;

struct Manner {
    TextType kind;
    const char* format;
    // The text's size at the beginning and at the end. Damage of more than two digits is larger by `more`.
    float startScale, endScale, more = 0;
    float moveY = 1.2f;
    bool drifts = true;
    float fadeDelay = 1.53f, fadesPerSecond = 2;
};
constexpr Manner Manners[] = {
    {TextType::PhysicalDamage, "{}", 1.5f, 1.7f, 0.3f},
    {TextType::MagicalDamage, "{}", 1.5f, 1.7f, 0.3f},
    {TextType::PureDamage, "{}", 1.3f, 1.5f, 0.2f},
    {TextType::Heal, "{}", 2, 2, 0, 1, false},
    {TextType::SharedBounty, "+{}G", 1.5f, 2.5f, 0, 1.4f},
    {TextType::LastHitBounty, "{}G", 2, 3, 0, 1.4f},
    {TextType::PhysicalCriticalDamage, "<sprite index=0>{}!", 2.5f, 3, 0, 1.2f, true, 1.83f, 10},
    {TextType::MagicalCriticalDamage, "<sprite index=1>{}!", 2.5f, 3, 0, 1.2f, true, 1.53f, 10},
    {TextType::Status, "{}", 2, 2, 0, 1.2f, false, 1.5f},
};
const Manner& MannerOf(TextType kind) {
    const auto* found = std::ranges::find(Manners, kind, &Manner::kind);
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

}  // namespace

void BaseWorldText::Show(const Vec3& position, int value) {
    const Manner& manner = MannerOf(kind);
    const std::string said =
        kind == TextType::Status ? Client::Translate(NameOfStatus(BuffType(value))) : std::to_string(value);
    if (said.empty()) return;
    worldText->SetText(fmt::format(fmt::runtime(manner.format), said));
    worldText->SetAlpha(1);

    const Vec2 aside{Random::Real(-0.25f, 0.25f), Random::Real(-0.3f, 0.25f)};
    const Vec3 start = position + Vec3{aside.x, aside.y, 0};
    const float drift = manner.drifts && aside.x != 0 ? std::copysign(Random::Real(0, 0.7f), aside.x) : 0;
    const float more = value > 99 ? manner.more : 0;
    Transform& place = GetTransform();
    place.SetPosition(start);
    if (const auto camera = GameCamera::Current()) place.SetRotation(camera->GetTransform().GetRotation());
    place.SetLocalScale(manner.startScale + more);

    sequence.Kill();
    sequence = Sequence();
    sequence.Insert(0, TweenPosition(place, start + Vec3{drift, manner.moveY, 0}, Lifespan));
    sequence.Insert(0, TweenScale(place, manner.endScale + more, Lifespan));
    spawnTime = Clock::Game();
    active = true;
    GetObject().SetActive(true);
}

void BaseWorldText::Reset() {
    active = false;
    sequence.Kill();
    GetObject().SetActive(false);
}

void BaseWorldText::OnFrame(float dt) {
    const Manner& manner = MannerOf(kind);
    const double age = Clock::Game() - spawnTime;
    if (age > manner.fadeDelay) {
        worldText->SetAlpha(std::max(worldText->GetAlpha() - manner.fadesPerSecond * dt, 0.0f));
    }
    if (age > Lifespan) Reset();
}

}  // namespace Game
