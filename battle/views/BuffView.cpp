/*
 * Turns a unit's list of buffs into scene objects, at most one for each buff id. A change of the
 * list only sets `dirty`; the next frame in which the unit is visible removes the effects of ended
 * buffs, then makes the missing ones. A mount rearranges the others: slows disappear and ground
 * effects shift in height until it ends. Chains are moved in each frame, even while the unit is
 * hidden. `Initialize` has to come first, as frames do nothing without an owner.
 */
#include "battle/views/BuffView.h"

#include "battle/ObjectFactories.h"
#include "battle/views/BuffEffectName.h"
#include "engine/render/LineRenderer.h"
#include "engine/scene/Transform.h"
#include "foundation/ResourceManager.h"
#include "game/mode/BaseGameMode.h"
#include "game/mvc/GameApplication.h"
#include "game/tables/KsatriyaData.h"
#include "game/units/KsatriyaModel.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BuffView);

namespace {

constexpr BuffId MountBuff = BuffId::MAN101_Mount, Leash = BuffId::SKI00401_Leash, Coil = BuffId::SKI00512_Coil;
/// How much higher the other effects are while the unit rides.
constexpr float MountHeight = 1;

// Moves along the effect's own up axis; a negative height lowers it.
void Raise(SceneObject& effect, float height) {
    Transform& place = effect.GetTransform();
    place.SetPosition(place.GetPosition() + place.GetUp() * height);
}

bool IsSlow(const Buff& buff) {
    const bool isSpeed =
        buff.buffType == BuffType::MoveSpeedModifier || buff.buffType == BuffType::MoveSpeedModifierPercentage;
    return isSpeed && buff.GetBuffDisposition() == BuffDisposition::Negative;
}

/// The place where a buff's chain ends, if it has one.
std::optional<Vec2> AnchorOf(const Buff& buff) {
    // The first two numbers of such a buff are the anchor's place on the ground.
    if (buff.floats.size() < 2) return std::nullopt;
    return Vec2{buff.floats[0], buff.floats[1]};
}

}  // namespace

// Effects of the unit shown before go first, along with the subscriptions to it, so that its
// changes no longer reach this view. Setting `dirty` makes the buffs that the new unit already has
// appear in the next frame.
void BuffView::Initialize(IBuffableView& view) {
    while (!buffEffects.empty()) Remove(buffEffects.begin()->first);
    ownerView = &view;
    owner.Clear();
    view.GetBuffList().Changed.Add(&owner, [this] { OnBuffChanged(); });
    dirty = visible = true;
    if (auto* seen = As<IVisionView>(&view)) {
        seen->visible.Changed.Add(&owner, [this](bool isVisible) { OnVisibilityChanged(isVisible); });
        visible = seen->visible;
    }
}

void BuffView::OnFrame(float dt) {
    if (!ownerView) return;
    // While the unit is hidden the flag stays set, so any number of changes is caught up with in
    // one pass when it is seen again. Ended effects go first: otherwise a ground effect made in
    // this pass would be raised by the end of the mount.
    if (visible && dirty) {
        dirty = false;
        RemoveEnded();
        CreateMissing();
    }
    UpdateChains(dt);
}

void BuffView::OnDestroyed() {
    for (const auto& [id, effect] : buffEffects) Destroy(effect);  // leashes aren't destroyed with their unit
}

void BuffView::OnVisibilityChanged(bool isVisible) {
    visible = isVisible;
    for (const auto& [id, effect] : buffEffects) {
        // An effect may have been destroyed elsewhere, which leaves an empty reference in the map.
        if (effect) Show(*effect);
    }
}

void BuffView::Show(const SceneObject& effect) const {
    // Only the renderers are switched, so the effect itself stays active while hidden.
    for (auto* renderer : effect.FindAllBelow<Renderer>()) renderer->SetEnabled(visible);
}

void BuffView::Remove(BuffId id) {
    const auto shown = buffEffects.find(id);
    if (shown == buffEffects.end()) return;
    Destroy(shown->second);
    buffEffects.erase(shown);
    // The chain belongs to the effect just destroyed, so its entry must go too.
    chainVFX.erase(id);
}

void BuffView::RemoveEnded() {
    const BuffList& buffs = ownerView->GetBuffList();
    // Collected first, because `Remove` erases from the map that this loop walks through.
    std::vector<BuffId> ended;
    for (const auto& [id, effect] : buffEffects) {
        if (!buffs.Has(id)) ended.push_back(id);
    }
    for (const BuffId id : ended) {
        Remove(id);
        if (id != MountBuff) continue;
        for (const auto& buff : buffs) {
            const auto shown = buffEffects.find(buff->buffId);
            const bool isOnGround = HasFlag(buff->GetBuffViewFlag(), BuffViewFlag::Ground);
            // Takes back the lowering done in `Mount`. Slows need nothing here: they have no
            // effect while riding, so `CreateMissing` finds them missing right afterwards.
            if (shown != buffEffects.end() && shown->second && isOnGround) Raise(*shown->second, MountHeight);
        }
    }
}

void BuffView::CreateMissing() {
    // Buffs that show their stacks count as missing each time, since the list may have changed
    // only in their count. `Create` then replaces the old effect.
    const auto isMissing = [this](const std::shared_ptr<Buff>& buff) {
        return !HasFlag(buff->GetBuffFlag(), BuffFlag::NoVisualFX) &&
               (!buffEffects.contains(buff->buffId) || BuffEffectName::ShowsStacks(buff->buffId));
    };
    std::vector<std::shared_ptr<Buff>> missing;
    std::ranges::copy_if(ownerView->GetBuffList(), std::back_inserter(missing), isMissing);
    for (const auto& buff : missing) Create(*buff);
}

void BuffView::Create(const Buff& buff) {
    const bool isMounted = ownerView->GetBuffList().Has(MountBuff);
    // A slow isn't shown on a rider. It stays without an entry, so later passes try it again.
    if (isMounted && IsSlow(buff)) return;
    Remove(buff.buffId);
    const Template source = FindTemplate(buff);
    // Nothing is recorded without a template; the next pass asks again, and the cache answers.
    if (!source) return;

    Transform& unit = ownerView->GetTransform();
    const Vec2 place = ToGround(unit.GetPosition());
    Ref<SceneObject> effect;
    if (buff.buffId == Leash) {
        // A leash has no parent, so it doesn't move with the unit, and `OnDestroyed` has to remove
        // it.
        effect = Instantiate(source, unit.GetPosition(), Quat::Identity());
    } else {
        const bool isAbove = HasFlag(buff.GetBuffViewFlag(), BuffViewFlag::Overhead);
        const float height = isAbove ? ownerView->GetOverheadBuffHeight() : 0;
        // All others hang on the unit and follow it. They start at ground level, or at the view's
        // overhead height.
        effect = Instantiate(source, FromGround(place, height), unit.GetRotation(), &unit.GetObject());
        const bool isOnGround = HasFlag(buff.GetBuffViewFlag(), BuffViewFlag::Ground);
        if (isMounted && !isOnGround && buff.buffId != MountBuff) Raise(*effect, MountHeight);
    }
    buffEffects[buff.buffId] = effect;

    if (buff.buffId == Leash || buff.buffId == Coil) {
        const auto anchor = AnchorOf(buff);
        LineRenderer* chain = effect->FindBelow<LineRenderer>();
        if (chain && !anchor) chain->SetPointCount(0);  // it has no end any more
        if (chain && anchor) {
            // The first point stays at the anchor; only the second follows the unit, in
            // `UpdateChains`.
            chain->SetPoint(0, FromGround(*anchor, buff.buffId == Coil ? 1 : 0));
            chain->SetPoint(1, FromGround(place, 1));
            chainVFX[buff.buffId] = chain;
        }
    }
    if (buff.buffId == MountBuff) Mount(*effect);
    Show(*effect);
}

// Sizes the mount for its rider and adapts the effects that are there already; those made later
// are adapted in `Create`.
void BuffView::Mount(SceneObject& mount) {
    if (const auto* hero = As<KsatriyaModel>(Application::Current()->GetModel(ownerView->GetObjectId()))) {
        constexpr float GrownChild = 1.35f;
        const auto* forms = As<IChangeableFormView>(ownerView.Get());
        // This hero in a form other than 0 takes the fixed size instead of the one in the table.
        const bool isGrown = hero->ksatriyaId == KsatriyaId::KSA022 && forms && forms->GetFormId() != 0;
        const float size = isGrown ? GrownChild : KsatriyaData::GetFloat(hero->ksatriyaId, Status::VahanaScale);
        // Only length and breadth change, so a size of 1.35 gives {1.35, 1, 1.35}.
        mount.GetTransform().SetLocalScale({size, 1, size});
    }
    for (const auto& buff : ownerView->GetBuffList()) {
        const auto shown = buffEffects.find(buff->buffId);
        if (shown == buffEffects.end() || !shown->second || buff->buffId == MountBuff) continue;
        if (IsSlow(*buff)) {
            // This changes the map of effects, not the list of buffs being walked through.
            Remove(buff->buffId);
        } else if (HasFlag(buff->GetBuffViewFlag(), BuffViewFlag::Ground)) {
            Raise(*shown->second, -MountHeight);
        }
    }
}

void BuffView::UpdateChains(float dt) {
    constexpr float CheckInterval = 5;
    checkTimer += dt;
    const bool isCheck = checkTimer >= CheckInterval;
    if (isCheck) checkTimer = 0;
    const Vec2 place = ToGround(ownerView->GetTransform().GetPosition());
    for (const auto& [id, chain] : chainVFX) {
        if (!chain) continue;
        // The buff is looked up only on a check, once in about 5 seconds. In the frames between
        // there is no anchor, so the chain's end is back at a height of 1.
        const auto buff = isCheck ? ownerView->GetBuffList().Find(id) : nullptr;
        const auto anchor = buff ? AnchorOf(*buff) : std::nullopt;
        // A chain that is stretched too far is hidden under the ground for a moment.
        const bool isTorn =
            anchor && buff->floats.size() > 2 && DistanceSquared(*anchor, place) > buff->floats[2] * 1.2f;
        chain->SetPoint(1, FromGround(place, isTorn ? -1 : 1));
    }
}

BuffView::Template BuffView::FindTemplate(const Buff& buff) {
    int vahanaSkin = 0;
    if (buff.buffId == MountBuff) {
        const auto* mode = GameApplication::Current()->GetGameMode();
        // Without a game mode or a player for this unit the skin stays 0.
        const Player* player = mode ? mode->FindPlayerByObjectId(ownerView->GetObjectId()) : nullptr;
        if (player) vahanaSkin = int(player->GetVahanaSkinId());
    }
    const auto name = BuffEffectName::Of(buff.buffId, buff.stackCount, vahanaSkin);
    if (!name) return nullptr;
    if (BuffEffectName::HasSkins(buff.buffId)) {
        // The skin is that of the buff's source, not of the unit that bears it. If the skin has no
        // effect of its own, the plain one below is used.
        const std::string skin = GetSkinSuffix(Application::Current()->GetModel(buff.sourceId));
        const Template own = skin.empty() ? nullptr : GetTemplate(name->bundle + skin, name->asset);
        if (own) return own;
    }
    return GetTemplate(name->bundle, name->asset);
}

BuffView::Template BuffView::GetTemplate(const std::string& path, const std::string& name) {
    // The entry is made before loading, so a failed load leaves an empty template there and isn't
    // repeated.
    const auto [cached, isNew] = templateCache.try_emplace(path + "/" + name);
    if (isNew) {
        using namespace Foundation;
        cached->second = ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, path, name);
    }
    return cached->second;
}

}  // namespace Game
