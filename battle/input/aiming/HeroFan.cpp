/*
 * Turns the direction of a drag into one of the portraits, which stand at equal angles. SetHeroes
 * fills them in the order of the list, Point stores the drag, and FindSelected works out the
 * portrait from it whenever it is needed. Nothing stores the selection, so a hero who dies during
 * the drag stops being selected at once.
 */
#include "battle/input/aiming/HeroFan.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

using Engine::Vec2;

ENGINE_COMPONENT(HeroFan);

void HeroFan::Fields(Engine::FieldList& f) {
    f("portraits", portraits).Optional("firstAngle", firstAngle).Optional("step", step);
    f.Optional("halfAngle", halfAngle).Optional("deadZone", deadZone);
}

void HeroFan::SetHeroes(const std::vector<KsatriyaView*>& heroes) {
    for (std::size_t i = 0; i < portraits.size(); ++i) {
        // Portraits beyond the end of the list get null and hide; heroes beyond the last portrait
        // are left out.
        portraits[i]->SetTarget(i < heroes.size() ? heroes[i] : nullptr);
    }
}

void HeroFan::Point(Vec2 newAim) {
    aim = newAim;
    Refresh();
}

const HeroPortrait* HeroFan::FindSelected() const {
    // deadZone is compared with the squared length: 0.04 stands for a drag of 0.2.
    if (!aim || Engine::LengthSquared(*aim) < deadZone) return nullptr;
    const float angle = -Engine::YawOf(*aim);
    for (std::size_t i = 0; i < portraits.size(); ++i) {
        // With firstAngle 0, step 35 and halfAngle 17.5, an angle of 40 is off by 40 from the
        // first portrait and by 5 from the second, which is taken.
        const float off = angle - firstAngle - step * static_cast<float>(i);
        if (off >= -halfAngle && off < halfAngle) return portraits[i]->CanBeChosen() ? portraits[i].Get() : nullptr;
    }
    return nullptr;
}

int HeroFan::GetSelectedObjectId() const {
    const HeroPortrait* selected = FindSelected();
    // A selected portrait has a target, as CanBeChosen has tested it.
    return selected ? selected->GetTarget()->GetObjectId() : 0;
}

void HeroFan::Refresh() {
    const HeroPortrait* selected = FindSelected();
    for (const auto& portrait : portraits) portrait->Refresh(portrait == selected);
}

std::vector<KsatriyaView*> FindHeroes(bool ofSameSide, const IObject& as, bool withHimself) {
    std::vector<KsatriyaView*> heroes;
    const auto battle = ClientGameManager::Current();
    for (const auto& player : battle->GetGameMode()->GetPlayers()) {
        const auto* hero = player ? player->GetKsatriya<IObject>() : nullptr;
        if (!hero || (hero->GetFaction() == as.GetFaction()) != ofSameSide) continue;
        if (!withHimself && hero->GetObjectId() == as.GetObjectId()) continue;
        if (auto* view = Engine::As<KsatriyaView>(battle->GetView(hero->GetObjectId()))) heroes.push_back(view);
    }
    return heroes;
}

}  // namespace Game
