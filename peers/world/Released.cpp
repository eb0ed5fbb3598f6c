/*
 * Works out what has been released and answers the account service's requests for it. Nothing is
 * stored: the ids come from the program's own enums and skin tables, cut off after the last
 * released hero, and the dates and the free heroes follow from the clock. Each answer is made when
 * it is asked for, so a running program moves on to the next week by itself.
 */
#include "peers/world/Released.h"

#include "client/ids/AvatarId.h"
#include "client/ids/MapSkinId.h"
#include "engine/core/Clock.h"
#include "game/ids/VahanaSkinId.h"
#include "game/tables/KsatriyaData.h"
#include "peers/world/Answers.h"
#include "peers/world/Calendar.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Peers {

namespace AccountModel = trivanta::services::account::model;
using Engine::Clock;
using Request = BackEnd::Request;

namespace {

constexpr int LatestHero = 30;  // later heroes are trial runs
// In UTC ticks. Weeks are counted from tick 0, so the free heroes and the release dates change at
// the same moment.
constexpr std::int64_t Week = 7 * OneDay;

// Values below `lowest` are left out. Callers pass 1 where 0 isn't a thing that can be owned.
template <class Id>
std::vector<int> NumbersOf(int lowest = 0) {
    std::vector<int> numbers;
    for (const Id id : Engine::ValuesOf<Id>()) {
        if (int(id) >= lowest) numbers.push_back(int(id));
    }
    return numbers;
}

/// One thing came out every week.
std::int64_t DateOf(std::size_t index, std::size_t count) {
    // With ten things in week 100, the first came out in week 90 and the last in week 99, so no
    // date lies in the future. `index` must be below `count`, and all dates move along by a week
    // as time passes.
    return (Clock::UtcTicks() / Week - std::int64_t(count - index)) * Week;
}

}  // namespace

std::vector<int> GetReleasedHeroes() {
    std::vector<int> heroes = NumbersOf<Game::KsatriyaId>(1);
    std::erase_if(heroes, [](int hero) { return hero > LatestHero; });
    return heroes;
}

// Each week takes the next eight and wraps around at the end. With 30 heroes, week 3 starts at 24
// and takes the last six and the first two; week 4 starts at 2.
std::vector<int> GetFreeHeroes() {
    constexpr std::size_t Count = 8;
    std::vector<int> heroes = GetReleasedHeroes();
    const auto week = std::size_t(Clock::UtcTicks() / Week);
    std::ranges::rotate(heroes, heroes.begin() + std::ptrdiff_t(week * Count % heroes.size()));
    // Relies on there being at least eight heroes; with fewer, this would fill up with zeros.
    heroes.resize(Count);
    return heroes;
}

std::vector<int> GetReleasedSkins() {
    std::vector<int> skins = NumbersOf<Game::KsatriyaSkinId>(100);
    // The hundreds tell the hero: 3001 belongs to hero 30 and stays, 3100 belongs to hero 31 and
    // goes.
    std::erase_if(skins, [](int skin) { return skin / 100 > LatestHero; });
    return skins;
}

namespace {

// The place in `ids` decides the date, so a new order or a new entry in the middle shifts the
// dates of others.
template <class Message, class Item>
Message List(const std::vector<int>& ids, Item* (Message::*add)(), void (Item::*setId)(std::int32_t)) {
    Message list;
    for (std::size_t i = 0; i < ids.size(); ++i) {
        Item& item = *(list.*add)();
        (item.*setId)(ids.at(i));
        item.set_release_date(DateOf(i, ids.size()));
    }
    return list;
}

// A part counts by its textures: each texture of each part of a released skin is an entry of its
// own.
std::vector<int> GetReleasedParts() {
    std::vector<int> parts;
    for (const int skin : GetReleasedSkins()) {
        for (const Game::SkinPart& part : Game::SkinData::GetSkinParts(Game::KsatriyaSkinId(skin))) {
            for (const Game::SkinTexture& texture : part.textures) parts.push_back(texture.id);
        }
    }
    return parts;
}

void ServeReleased(BackEnd& backEnd) {
    const auto answer = [&](const char* kind, auto make) {
        // `make` is copied into the handler and called for each request, which keeps the dates and
        // the free heroes up to date.
        backEnd.Answer(fmt::format("GET api/account/{}", kind), [make](const Request&) { return make(); });
    };
    answer("Ksatriya/Release", [] {
        return List(GetReleasedHeroes(), &AccountModel::ReleasedKsatriyaResult::add_released_ksatriya,
                    &AccountModel::ReleasedKsatriyaItem::set_ksatriya_id);
    });
    answer("Ksatriya/Free", [] {
        // Takes bare ids without dates, so List doesn't fit here.
        AccountModel::KsatritaFreeRotationResult list;
        for (const int hero : GetFreeHeroes()) list.add_ksatriya_id(hero);
        return list;
    });
    answer("Ksatriya/Skin/Release", [] {
        return List(GetReleasedSkins(), &AccountModel::ReleasedKsatriyaSkinResult::add_released_ksatriya_skin,
                    &AccountModel::ReleasedKsatriyaSkinItem::set_ksatriya_skin_id);
    });
    answer("Ksatriya/Part/Release", [] {
        return List(GetReleasedParts(), &AccountModel::ReleasedKsatriyaSkinPartResult::add_released_ksatriya_skin_part,
                    &AccountModel::ReleasedKsatriyaSkinPartItem::set_skin_part_id);
    });
    answer("Vahana/Release", [] {
        // Starts at 0, unlike maps and avatars: mount 0 is a real one, which a new account owns.
        // The same goes for frame 0.
        return List(NumbersOf<Game::VahanaSkinId>(), &AccountModel::ReleasedVahanaSkinResult::add_released_vahana_skins,
                    &AccountModel::ReleasedVahanaSkinItem::set_vahana_skin_id);
    });
    answer("Map/Release", [] {
        return List(NumbersOf<Client::MapSkinId>(1), &AccountModel::ReleasedMapSkinResult::add_released_map_skins,
                    &AccountModel::ReleasedMapSkinItem::set_map_skin_id);
    });
    answer("Avatar/Release", [] {
        return List(NumbersOf<Client::AvatarId>(1), &AccountModel::ReleasedAvatarResult::add_released_avatar,
                    &AccountModel::ReleasedAvatarItem::set_avatar_id);
    });
    answer("Frame/Release", [] {
        return List(NumbersOf<Client::FrameId>(), &AccountModel::ReleasedFrameResult::add_released_frame,
                    &AccountModel::ReleasedFrameItem::set_frame_id);
    });
}
PEERS_SERVE(ServeReleased);

}  // namespace
}  // namespace Peers
