/*
 * Extends the plain bar with name, level, experience and shield, and stacks the signs of heroes
 * that stand close together. The base class calls ShowSide and then Refresh in a frame in which
 * the sign is shown; Refresh updates the bars and ends by making room. All signs share one static
 * list, which MakeRoom sorts and cleans and GetAreas reads for the texts that avoid them.
 */
#include "battle/views/overhead/KsatriyaObjectInfo.h"

#include "battle/GetUsernameById.h"
#include "battle/views/world/GameCamera.h"
#include "engine/core/Clock.h"
#include "game/mode/BaseGameMode.h"
#include "game/tables/GameModeData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaObjectInfo);

void KsatriyaObjectInfo::Fields(FieldList& f) {
    ObjectInfo::Fields(f);
    f("shieldBar", shieldBar)("experienceBar", experienceBar)("levelBox", levelBox)("levelText", levelText);
    f("nameText", nameText)("eyeIcon", eyeIcon)("healthSlices", healthSlices);
}

void KsatriyaObjectInfo::Initialize(KsatriyaView& newView) {
    ObjectInfo::Initialize(newView);
    view = &newView;
    const BaseGameMode* mode = GameApplication::Current()->GetGameMode();
    const Player* player = mode ? mode->FindPlayerByObjectId(view->GetObjectId()) : nullptr;
    // A player with an id but no name has it looked up; the name text is filled from that result.
    if (player && player->GetUsername().empty() && player->GetUserId() != 0) {
        nameText.Fill(GetUsernameById::GetUsername(player->GetUserId()));
    } else {
        nameText->SetText(player ? Text::Plain(player->GetUsername()) : "");
    }
}

bool KsatriyaObjectInfo::IsTold() {
    const BuffList& buffs = view->GetModel().buffList;
    // Replaces the base rule, so an unhurt hero has a sign as well. It is hidden only if one and
    // the same buff is a Banish and carries NoVisualFX.
    return !buffs.Has(BuffType::Banish) || !buffs.Exists([](const Buff& buff) {
        return buff.buffType == BuffType::Banish && HasFlag(buff.GetBuffFlag(), BuffFlag::NoVisualFX);
    });
}

float KsatriyaObjectInfo::GetTotal() const {
    const KsatriyaModel& hero = view->GetModel();
    // With 900 of 1000 hit points and a shield of 300 the total is 1200: hit points fill 0.75 and
    // the shield bar reaches 1. A shield of 50 leaves the total at 1000.
    return std::max(ObjectInfo::GetTotal(), hero.currentHp + std::max(hero.shield.GetValue(), 0.0f));
}

void KsatriyaObjectInfo::Refresh() {
    ObjectInfo::Refresh();
    const KsatriyaModel& hero = view->GetModel();
    const float total = GetTotal();
    // The marks depend on the total alone, so they are moved only when it changes.
    if (std::exchange(maxTotal, total) != total) PlaceSlices(total);
    shieldBar->SetFillAmount(hero.shield > 0 ? (hero.currentHp + hero.shield) / total : 0);
    levelText->SetText((hero.IsRaksatriya() ? hero.raksatriyaLevel : hero.level).ToString());
    experienceBar->SetFillAmount(GetExperience());
    eyeIcon->SetEnabled(hero.inBush);
    MakeRoom();
    const bool isTall = view->IsRaksatriya();
    // The height is changed by a difference, so it must happen once per change of form, not in
    // each frame.
    if (std::exchange(isRaised, isTall) == isTall) return;
    constexpr float Taller = 1.4f;  // is the raksatriya
    Transform& place = GetTransform();
    place.SetLocalPosition(place.GetLocalPosition() + Vec3{0, isTall ? Taller : -Taller, 0});
}

void KsatriyaObjectInfo::MakeRoom() {
    constexpr float LevelBox = 0.55f, Highest = 3 * Size.y, Speed = 6;
    const auto camera = GameCamera::Current();
    if (!camera) return;
    const Vec3 seen = camera->See(GetTransform().GetPosition());
    // The level box sticks out on one side, so the middle of the whole sign lies half a box
    // towards it.
    spot = {seen.x + (isTheirs ? LevelBox : -LevelBox) / 2, seen.y};

    float goal = 0;
    // Signs that are gone must leave the list before the sort, which dereferences each entry.
    std::erase(signs, nullptr);
    std::ranges::sort(signs, {}, [](const auto& sign) { return sign->GetRank(); });
    // Only signs of lower rank can push this one. Two signs therefore never push each other
    // upwards in turn.
    const std::span first(signs.begin(), std::ranges::find(signs, this));
    const auto getHeight = [this](const auto& sign) { return sign->spot.y + sign->lift - spot.y; };
    const auto isInTheWay = [&](const auto& sign) {
        constexpr float Rounding = 0.01f;
        return sign->canvas->IsEnabled() && std::abs(sign->spot.x - spot.x) < Size.x &&
               std::abs(getHeight(sign) - goal) < Size.y - Rounding;
    };
    const auto findObstacle = [&] { return std::ranges::find_if(first, isInTheWay); };
    // Each pass puts the goal on top of one obstacle and looks again, as another may be there. A
    // sign at height 0.3 moves the goal from 0 to 1.25. The goal grows by more than Rounding each
    // time, so the search ends.
    for (auto sign = findObstacle(); sign != first.end(); sign = findObstacle()) goal = getHeight(*sign) + Size.y;
    // Glides at 6 units a second and stops at 2.85, three sign heights, even if that still
    // overlaps.
    const float before = std::exchange(lift, MoveTowards(lift, std::min(goal, Highest), Speed * Clock::Delta()));
    RectTransform& rect = *canvas->GetObject().GetRect();
    // Adds just this frame's difference, which preserves the offset that the canvas had before.
    rect.SetAnchoredPosition(rect.GetAnchoredPosition() + Vec2{0, lift - before});
}

std::vector<Rect> KsatriyaObjectInfo::GetAreas() {
    constexpr float Below = 0.2f;  // the canvas's middle
    std::vector<Rect> areas;
    const auto camera = GameCamera::Current();
    for (const auto& sign : signs) {
        // An entry may be empty here, because the list is cleaned only in MakeRoom.
        if (!camera || !sign || !sign->canvas->IsEnabled()) continue;
        const Vec3 middle = camera->See(sign->canvas->GetTransform().GetPosition());
        areas.push_back({sign->spot.x - Size.x / 2, middle.y - Below, Size.x, Size.y});
    }
    return areas;
}

void KsatriyaObjectInfo::PlaceSlices(float total) {
    constexpr float Slice = 1000;
    constexpr float Most = 50;  // more marks couldn't be told apart
    // Clamped before the cast, since a negative or huge float has no valid std::size_t. A total of
    // 3500 gives 3 marks.
    const std::size_t count = std::size_t(std::min(std::max(0.0f, total / Slice), Most));
    const float width = hpBar->GetObject().GetRect()->GetWidth();
    while (healthSlices.size() < count) {
        healthSlices.push_back(Instantiate(healthSlices.front(), healthSlices.front()->GetObject().GetParent()));
    }
    for (std::size_t i = 0; i < healthSlices.size(); ++i) {
        // Copies are never removed; those beyond the count are hidden and used again when the
        // total grows.
        healthSlices[i]->GetObject().SetActive(i < count);
        RectTransform& rect = *healthSlices[i]->GetObject().GetRect();
        const float x = width * (Slice * static_cast<float>(i + 1) / total - 0.5f);
        if (i < count) rect.SetAnchoredPosition({x, rect.GetAnchoredPosition().y});
    }
}

float KsatriyaObjectInfo::GetExperience() const {
    const KsatriyaModel& hero = view->GetModel();
    if (isTheirs || hero.IsRaksatriya()) return 1;  // the enemies' experience is secret
    const BaseGameMode* mode = GameApplication::Current()->GetGameMode();
    const int required = mode ? GameModeData::GetRequiredExperience(mode->GetId(), hero.level) : 0;
    // Without a mode or a requirement the bar is full, which also avoids a division by zero.
    return required > 0 ? hero.experience / static_cast<float>(required) : 1;
}

void KsatriyaObjectInfo::ShowSide(Client::Side newSide) {
    ObjectInfo::ShowSide(newSide);
    constexpr float Usual = 24, Larger = 30;
    // These two flags are set before Refresh, which needs them for the rank, the level box's side
    // and the experience.
    isOwn = newSide == Client::Side::Own;
    isTheirs = Client::IsTheirs(newSide);
    hpBar->GetObject().GetRect()->SetHeight(isOwn ? Larger : Usual);
    const Color mark = Client::GetMarkColor(newSide);
    const auto shade = [&mark](float light) { return Color{mark.r * light, mark.g * light, mark.b * light, 1}; };
    levelBox->SetColor(shade(0.35f));
    experienceBar->SetColor(shade(0.65f));
    RectTransform& box = *levelBox->GetObject().GetRect();
    // The absolute value makes this repeatable: a box that is already on the other side is placed
    // correctly again.
    const float aside = std::abs(box.GetAnchoredPosition().x);
    box.SetAnchoredPosition({isTheirs ? aside : -aside, box.GetAnchoredPosition().y});
}

}  // namespace Game
