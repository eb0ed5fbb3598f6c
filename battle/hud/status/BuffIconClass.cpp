/*
 * Turns the buffs of a unit into what a row of icons needs. ListShownBuffs copies them into
 * BuffIconClass values, which then work out their own progress from server time, without the buff.
 * LoadBuffIcon finds the picture from the id alone.
 */
#include "battle/hud/status/BuffIconClass.h"

#include <algorithm>

#include "client/ClientResourceManager.h"
#include "engine/core/Format.h"
#include "game/mvc/GameApplication.h"
#include "game/tables/BuffData.h"

namespace Game {

// A duration of 0 means no end, except for a CooldownIndicator, which still gets its times.
BuffIconClass::BuffIconClass(const Buff& buff)
    : buffId(buff.buffId),
      isPermanent(buff.duration == 0 && buff.buffType != BuffType::CooldownIndicator),
      stackCount(buff.stackCount) {
    if (isPermanent) return;
    startTime = buff.startTime;
    endTime = buff.GetEndTime();
}

// From 1000 to 5000, at 2000, this gives 0.25. Permanent buffs and those without length give 0,
// which also avoids a division by zero.
float BuffIconClass::GetElapsed() const {
    const int length = TimeBetween(startTime, endTime);
    if (isPermanent || length <= 0) return 0;
    const int elapsed = TimeBetween(startTime, GameApplication::Current()->GetCurrentTimeStamp());
    return static_cast<float>(elapsed) / static_cast<float>(length);
}

std::vector<BuffIconClass> ListShownBuffs(const BuffList& buffs) {
    std::vector<BuffIconClass> shown;
    for (const auto& buff : buffs) {
        if (HasFlag(buff->GetBuffFlag(), BuffFlag::Hidden)) continue;
        // Of several buffs with the same id, the last in the list wins.
        std::erase_if(shown, [&](const BuffIconClass& each) { return each.buffId == buff->buffId; });
        shown.emplace_back(*buff);
    }
    // Sorted by a pair in which false comes before true, so permanent buffs go last. Their start
    // times are all 0, and the stable sort keeps them in list order.
    std::ranges::stable_sort(shown, {},
                             [](const BuffIconClass& each) { return std::pair(each.isPermanent, each.startTime); });
    return shown;
}

Engine::SpriteRef LoadBuffIcon(BuffId buff) {
    // The range of a buff's id tells where it comes from. The ids of skills' buffs begin with the hero's number.
    constexpr struct {
        int first, last;
        const char* bundle;
    } Sources[] = {{1'000'000, 1'099'999, "common/mantraicon"},
                   {1'100'000, 1'199'999, "common/runeicon"},
                   {2'000'000, 2'099'999, "common/equipmenticon"},
                   {3'000'000, 3'099'999, "common/templeicon"}};
    constexpr int LastCommon = 1010, LastOfHeroes = 99'999, FirstOfOthers = 900'000, LastOfOthers = 999'999;
    const int id = int(buff);
    std::string bundle;
    if (id <= LastCommon) {
        bundle = "common/skillicon/others";
    } else if (id <= LastOfHeroes || (id >= FirstOfOthers && id <= LastOfOthers)) {
        // Id 12345 gives hero 12 and the bundle ending in ksa012; the ids from 900'000 on are
        // split in the same way.
        bundle = Engine::Format("common/skillicon/ksa{0:D3}", id / 1000);
    }
    // The ranges don't overlap and lie above those checked before, so at most one matches.
    for (const auto& source : Sources) {
        if (id >= source.first && id <= source.last) bundle = source.bundle;
    }
    return Client::ClientResourceManager::LoadSprite(bundle, BuffData::GetString(buff, BuffParameter::IconPath));
}

}  // namespace Game
