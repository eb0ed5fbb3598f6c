#include "client/figures/BodyShelf.h"

#include <map>
#include <unordered_map>

#include "engine/core/App.h"
#include "engine/core/Worker.h"
#include "engine/render/Window.h"

namespace Client::BodyShelf {

using Engine::Cutout;

namespace {

constexpr std::size_t MostBytes = 64 << 20;

struct Entry {
    Cutout cutout;  // without a picture as long as a worker draws it
    std::uint64_t seen = 0;
    bool isUrgent = false;  // somebody looked for it already

    std::size_t GetBytes() const { return cutout.picture ? cutout.picture->pixels.size() : 0; }
};

struct Shelf {
    std::vector<Design> designs;
    std::vector<int> units;  // in which size each was shown last
    std::unordered_map<std::uint64_t, Entry> entries;
    std::size_t bytes = 0;
    std::uint64_t questions = 0;
    bool isFull = false;  // and will soon have room again
};
Shelf shelf;

std::uint64_t KeyOf(const Wish& wish) {
    std::uint64_t key = static_cast<std::uint64_t>(wish.body);
    const auto add = [&key](auto part, int bits) { key = key << bits | static_cast<std::uint64_t>(part); };
    add(wish.side, 2);
    add(wish.condition, 2);
    add(wish.unit, 12);
    add(wish.movement, 3);
    add(wish.moment, 3);
    add(wish.direction, 5);
    add(wish.finish, 3);
    return key;
}

/// Without a window frames are drawn twice as large, then halved: their edges are smooth anyway.
int GetFineness() { return Engine::Window::IsOpen() ? 2 : 1; }

Cutout Draw(const Design& design, const Wish& wish, int fineness) {
    Looks looks = GetLooks(design, wish.side, wish.condition);
    looks.finish = wish.finish;
    const Joints joints = GetJoints(design.bearing, wish.movement, GetTimeOf(wish.movement, wish.moment), looks.width);
    constexpr float Step = 360.0f / Directions;
    return PaintBody(looks, joints, static_cast<float>(wish.direction) * Step, static_cast<float>(wish.unit), fineness);
}

/// Drops the pictures that weren't seen for longest. Between frames: what is drawn may still need them.
void MakeRoom() {
    shelf.isFull = false;
    if (shelf.bytes <= MostBytes) return;
    std::vector<std::pair<std::uint64_t, std::uint64_t>> bySight;
    for (const auto& [key, entry] : shelf.entries) {
        if (entry.cutout.picture) bySight.emplace_back(entry.seen, key);
    }
    std::ranges::sort(bySight);
    for (const auto& [seen, key] : bySight) {
        if (shelf.bytes <= MostBytes * 3 / 4) break;
        const auto old = shelf.entries.find(key);
        shelf.bytes -= old->second.GetBytes();
        shelf.entries.erase(old);
    }
}

void Put(std::uint64_t key, Cutout cutout) {
    Entry& entry = shelf.entries[key];
    entry.cutout = std::move(cutout);
    entry.seen = shelf.questions;
    shelf.bytes += entry.GetBytes();
}

/// What is seen already is drawn before the thousands of pictures that are only prepared, even if it is one of them.
void LetDraw(const Wish& wish, std::uint64_t key, bool isUrgent) {
    shelf.entries[key].isUrgent = isUrgent;
    const auto run = isUrgent ? Engine::Workers::RunNext : Engine::Workers::Run;
    run([design = shelf.designs[static_cast<std::size_t>(wish.body)], wish, key, fineness = GetFineness()] {
        Engine::Loop::Post([key, cutout = Draw(design, wish, fineness)]() mutable {
            const auto place = shelf.entries.find(key);  // none when the shelf was cleared meanwhile
            if (place != shelf.entries.end() && !place->second.cutout.picture) Put(key, std::move(cutout));
            MakeRoom();
        });
    });
}

const Cutout* FindDrawn(const Wish& wish) {
    const auto found = shelf.entries.find(KeyOf(wish));
    return found != shelf.entries.end() && found->second.cutout.picture ? &found->second.cutout : nullptr;
}

/// The picture of that side that differs least from a wish.
const Cutout* FindNearestOfSide(const Wish& wanted) {
    Wish wish = wanted;
    const int direction = wish.direction;
    for (const Movement movement : {wish.movement, Movement::Stand}) {
        wish.movement = movement;
        for (int turn = 0; turn <= Directions / 2; ++turn) {
            for (const int way : {turn, Directions - turn}) {
                wish.direction = (direction + way) % Directions;
                for (wish.moment = 0; wish.moment < CountMoments(movement); ++wish.moment) {
                    if (const Cutout* cutout = FindDrawn(wish)) return cutout;
                }
            }
        }
    }
    return nullptr;
}

const Cutout* FindNearestOfSize(Wish wish) {
    // The player has just changed how battles are drawn: what he sees goes on as it was.
    const Finish finish = wish.finish;
    constexpr int Finishes = 8;
    for (const auto find : {FindDrawn, FindNearestOfSide}) {
        for (int i = 0; i < Finishes; ++i) {
            wish.finish = Finish(int(finish) ^ i);
            if (const Cutout* nearest = find(wish)) return nearest;
        }
    }
    // A spectator has just changed sides.
    wish.finish = finish;
    for (const Side side : Engine::ValuesOf<Side>()) {
        wish.side = side;
        if (const Cutout* nearest = FindNearestOfSide(wish)) return nearest;
    }
    return nullptr;
}

const Cutout* FindNearest(Wish wish) {
    if (const Cutout* nearest = FindNearestOfSize(wish)) return nearest;
    wish.unit = shelf.units[static_cast<std::size_t>(wish.body)];  // it has just grown or shrunk
    return wish.unit > 0 ? FindNearestOfSize(wish) : nullptr;
}

}  // namespace

int GetId(const Design& design) {
    const auto known = std::ranges::find(shelf.designs, design);
    if (known == shelf.designs.end()) {
        GetLooks(design, Side::Nobody);  // throws now for what nobody knows, and not in a worker
        shelf.designs.push_back(design);
        shelf.units.push_back(0);
        return static_cast<int>(shelf.designs.size()) - 1;
    }
    return static_cast<int>(known - shelf.designs.begin());
}

const Cutout* Find(const Wish& wish) {
    const std::uint64_t key = KeyOf(wish);
    const auto found = shelf.entries.find(key);
    if (found != shelf.entries.end() && found->second.cutout.picture) {
        found->second.seen = ++shelf.questions;
        shelf.units[static_cast<std::size_t>(wish.body)] = wish.unit;
        return &found->second.cutout;
    }
    if (Engine::Window::IsOpen()) {
        if (found == shelf.entries.end() || !found->second.isUrgent) LetDraw(wish, key, true);
        return FindNearest(wish);
    }
    if (shelf.bytes > MostBytes && !std::exchange(shelf.isFull, true)) Engine::Loop::Post([] { MakeRoom(); });
    Put(key, Draw(shelf.designs[static_cast<std::size_t>(wish.body)], wish, GetFineness()));
    return &shelf.entries[key].cutout;
}

void Prepare(const Wish& wish) {
    const std::uint64_t key = KeyOf(wish);
    if (shelf.bytes < MostBytes && !shelf.entries.contains(key)) LetDraw(wish, key, false);
}

void Clear() {
    shelf.entries.clear();
    shelf.bytes = 0;
}

}  // namespace Client::BodyShelf
