/*
 * Keeps a pool of icons and gives one to each newly registered view that belongs on the map. The
 * side that looks at the battle is stored in `playerFaction`; a change of it turns the picture,
 * the icons and the conversion between map and ground together. Battle events also hide the map at
 * the end and steer the arrow of a skill in flight. Enlarging runs through `ZoomMap`, which raises
 * an event only on a real change, and a running cooldown blocks the zoom button until `OnFrame`
 * has counted it down.
 */
#include "battle/hud/minimap/Minimap.h"

#include "battle/ClientGameManager.h"
#include "battle/hud/chat/QuickChatInGamePanel.h"
#include "battle/hud/minimap/KsatriyaMapIcon.h"
#include "battle/hud/minimap/SKI00303MapIcon.h"
#include "battle/hud/shop/ShopQuickbuyPanel.h"
#include "battle/input/buttons/SkillButtonManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/skills/SKI00303View.h"
#include "battle/views/world/VisionSystem.h"
#include "client/figures/Finish.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Region.h"
#include "foundation/Button.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(Minimap);

namespace {

constexpr float MaxCooldownTime = 3;

/// Most skills and summoned units aren't on the map.
bool IsOnMap(IView& view) {
    switch (view.GetObjectType()) {
        case ObjectType::Skill:
            return As<SKI00303View>(&view);
        case ObjectType::SummonedUnit:
            return As<IMapIcon>(&view);
        default:
            return true;
    }
}

/// Shows or hides a panel that the large map would cover in part.
template <class Panel>
void SetShown(bool on) {
    if (auto* panel = Scenes::FindFirst<Panel>(true)) panel->template Get<Canvas>()->SetEnabled(on);
}

}  // namespace

void Minimap::Fields(FieldList& f) {
    f("mapImage", mapImage)("mapObject", mapObject)("minimapRect", minimapRect)("settingObject", settingObject);
    f("mapIconParent", mapIconParent)("minionIconParent", minionIconParent)("buildingIconParent", buildingIconParent);
    f("zoomMapButton", zoomMapButton)("zoomIcon", zoomIcon)("zoomInDelay", zoomInDelay);
    f.Optional("zoomInMap", zoomInMap).Optional("zoomOutMap", zoomOutMap).Optional("iconTemplates", iconTemplates);
}

void Minimap::OnCreated() {
    KeepFreeSide();
    App::Current().ScreenResized.Add(this, &Minimap::KeepFreeSide);
    zoomInDelay->GetObject().SetActive(false);
    zoomMapButton->ButtonUp.Add(this, [this] {
        // The cooldown holds back this button only. Code that calls `ZoomMap` directly, such as a
        // ping that arrives, still changes the size.
        if (cooldownTime == 0) ZoomMap(!isZoomInMap);
    });
    const auto battle = ClientGameManager::Current();
    battle->ViewRegistered.Add(this, &Minimap::OnViewRegistered);
    battle->Initialized.Add(this, [this] {
        VisionSystem::Current()->VisionChanged.Add(this, &Minimap::ShowSide);
        if (auto* picture = mapImage->GetObject().Get<Image>()) picture->SetColor(Client::GetMapLight());
    });
    battle->MinimapProjectionUpdated.Add(this, [this](int skill, float rotation, Vec2, bool hasEnded) {
        OnMinimapProjectionUpdated(skill, rotation, hasEnded);
    });
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    FollowAiming();
}

// ---- Its size ----

void Minimap::KeepFreeSide() {
    // The map moves by the difference to the last free side, so its position from the scene is
    // kept and repeated calls don't add up. If the side goes from 0 to 40 and later to 30, the map
    // moves by 40 and then by -10.
    const float wanted = GetFreeSide(GetObject().GetRect()->GetWidth());
    const float further = wanted - std::exchange(freeSide, wanted);
    mapObject->SetAnchoredPosition(mapObject->GetAnchoredPosition() + Vec2{further, 0});
}

void Minimap::ZoomMap(bool zoomIn) {
    // The flag changes before the events are raised, and a call for the current size ends here.
    // `MinimapSkillControl` relies on this: it answers `Minimized` with another `ZoomMap(false)`,
    // which would otherwise go round without end.
    if (std::exchange(isZoomInMap, zoomIn) == zoomIn) return;
    constexpr float Zoom = 1.5f;
    zoomIcon->SetSprite(zoomIn ? zoomOutMap : zoomInMap);
    mapObject->SetLocalScale(zoomIn ? Zoom : 1);
    settingObject->SetLocalScale(zoomIn ? 1 / Zoom : 1);  // buttons keep their size
    Get<Canvas>()->SetSortingOrder(zoomIn ? 2 : 0);       // it covers its neighbours
    SetShown<QuickChatInGamePanel>(!zoomIn);
    SetShown<ShopQuickbuyPanel>(!zoomIn);
    (zoomIn ? Maximized : Minimized).Raise();
}

void Minimap::CooldownMapPing() {
    cooldownTime = MaxCooldownTime;
    zoomInDelay->SetFillAmount(1);
    zoomInDelay->GetObject().SetActive(true);
}

void Minimap::OnFrame(float dt) {
    if (cooldownTime == 0) return;
    // The time must end at exactly 0, because the zoom button and the early return above both
    // compare with it. In the frame that reaches 0 the lines below still run, and hide the delay
    // picture.
    cooldownTime = std::max(cooldownTime - dt, 0.0f);
    zoomInDelay->SetFillAmount(cooldownTime / MaxCooldownTime);
    zoomInDelay->GetObject().SetActive(cooldownTime > 0);
}

// ---- Places ----

std::optional<Vec2> Minimap::FindPlace(Vec2 pixel) const { return ScreenToRect(*minimapRect, pixel); }

// A negative scale turns both axes, which is half a turn around the middle. With a picture 226
// wide the scale is 2, so the map's (20, 10) is (10, 5) on the ground, or (-10, -5) for `TeamB`.
float Minimap::GetScale() const {
    constexpr float minimapSize = 113;  // the width of the battle's ground, in units of the world
    const float scale = minimapRect->GetWidth() / minimapSize;
    return playerFaction == Faction::TeamB ? -scale : scale;
}

// ---- Icons ----

std::vector<MinimapIcon*> Minimap::GetIcons(ObjectType type) const {
    std::vector<MinimapIcon*> found;
    for (const auto& icon : icons) {
        // An icon keeps its target's type after it lets go, so free icons are found here too.
        // Callers must check `GetTarget()` before they use it.
        if (icon && icon->GetTargetType() == type) found.push_back(icon.Get());
    }
    return found;
}

// A free icon of the same type is used again before a new one is made from the template. The
// result is null if the type has no template, and the view then stays off the map.
MinimapIcon* Minimap::MakeIcon(ObjectType type) {
    for (MinimapIcon* icon : GetIcons(type)) {
        if (icon->IsFree()) return icon;
    }
    const auto made = std::ranges::find(iconTemplates, type, &IconTemplate::type);
    if (made == iconTemplates.end() || !made->icon) return nullptr;
    // The parent groups the icons: things that move, minions, and all the rest, which includes
    // camps as well as buildings.
    const bool moves = type == ObjectType::Ksatriya || type == ObjectType::SummonedUnit || type == ObjectType::Skill;
    const auto& parent = moves ? mapIconParent : type == ObjectType::Minion ? minionIconParent : buildingIconParent;
    return icons.emplace_back(Instantiate(made->icon, parent.Get())).Get();
}

void Minimap::OnViewRegistered(IView& view) {
    MinimapIcon* icon = IsOnMap(view) ? MakeIcon(view.GetObjectType()) : nullptr;
    if (!icon) return;
    // The target comes first, since icons that pick a picture by side ask for the target's faction
    // in `UpdateFaction`. That second call also places a new icon again, now turned for the
    // current side.
    icon->SetTarget(view);
    icon->UpdateFaction(playerFaction);
    // A new or reused icon may lie above the player's hero, so the order is restored each time.
    RaiseOwnHero();
    if (view.GetObjectType() != ObjectType::MegaAncient) return;
    // No faction is compared here: the icons of all ancients are hidden, whichever side the new
    // one belongs to.
    for (MinimapIcon* ancient : GetIcons(ObjectType::Ancient)) ancient->GetObject().SetActive(false);
}

void Minimap::RaiseOwnHero() {
    const auto own = ClientGameManager::Current()->GetPlayerKsatriya();
    for (MinimapIcon* icon : GetIcons(ObjectType::Ksatriya)) {
        // Views are matched by object id. Before the player has a hero nothing is raised, and free
        // icons are passed over.
        if (own && icon->GetTarget() && icon->GetTarget()->GetObjectId() == own->GetObjectId()) {
            icon->GetObject().SetLastSibling();
        }
    }
}

void Minimap::ShowSide() {
    // The side must be stored before the icons and `GetScale` use it. Icons without a target just
    // remember it for later.
    playerFaction = VisionSystem::Current()->GetCurrentVision();
    // The battle's ground turns with the side that looks at it, and so do all places on it.
    mapImage->SetLocalScale(playerFaction == Faction::TeamB ? Vec3{-1, -1, 1} : Vec3{1, 1, 1});
    for (const auto& icon : icons) {
        if (icon) icon->UpdateFaction(playerFaction);
    }
    RaiseOwnHero();
}

void Minimap::FollowAiming() {
    auto* skills = Scenes::FindFirst<SkillButtonManager>(true);
    if (!skills) return;
    const auto tell = [this](auto call) {
        // The icons are looked up at each call, so heroes that appear after this subscription are
        // reached too. The template for `Ksatriya` must hold a `KsatriyaMapIcon`, since the result
        // of the cast is used unchecked.
        for (MinimapIcon* icon : GetIcons(ObjectType::Ksatriya)) call(*As<KsatriyaMapIcon>(icon));
    };
    skills->MinimapShowSkillPressed.Add(this, [tell] { tell([](KsatriyaMapIcon& i) { i.ShowSkillDirection(); }); });
    skills->MinimapShowSkillButtonUp.Add(this, [tell] { tell([](KsatriyaMapIcon& i) { i.HideSkillDirection(); }); });
    skills->MinimapShowSkillJoystickMoved.Add(this, [tell](float x, float y) {
        tell([x, y](KsatriyaMapIcon& icon) { icon.UpdateSkillDirection({x, y}); });
    });
}

void Minimap::OnMinimapProjectionUpdated(int skillObjectId, float rotation, bool hasEnded) {
    for (MinimapIcon* icon : GetIcons(ObjectType::Skill)) {
        // Several such skills can be in flight, so the event is for the icon with that object id.
        // If none has it, nothing happens.
        if (!icon->GetTarget() || icon->GetTarget()->GetObjectId() != skillObjectId) continue;
        auto& arrow = *As<SKI00303MapIcon>(icon);
        hasEnded ? arrow.RemoveSkillProjection() : arrow.UpdateSkillProjectionPosition(rotation);
        return;
    }
}

}  // namespace Game
