/*
 * Compares two frames as lists of pieces in drawing order. `FindChanges` strips what both have in
 * common at the start and end, has `FindAgain` match the rest by sum, and `KeepOrder` drop matches
 * that changed their order. The boxes of unmatched pieces, old and new, are gathered in `Areas`,
 * which merges them into a few rectangles without overlap.
 */
#include "engine/render/Changes.h"

#include <algorithm>
#include <limits>
#include <unordered_map>

namespace Engine {

namespace {

std::int64_t AreaOf(const SDL_Rect& rect) { return std::int64_t{rect.w} * rect.h; }

SDL_Rect Join(const SDL_Rect& a, const SDL_Rect& b) {
    SDL_Rect both;
    SDL_UnionRect(&a, &b, &both);
    return both;
}

/// Rectangles that don't overlap, so that no pixel is drawn twice.
class Areas {
public:
    explicit Areas(const SDL_Rect& screen) : screen(screen) {}

    // Cuts the box to the screen first, so pieces outside add nothing and the sums in `TakesHalf`
    // count only real pixels.
    void Add(const SDL_Rect& box) {
        SDL_Rect added;
        if (!SDL_IntersectRect(&box, &screen, &added)) return;
        Put(added);
        while (areas.size() > Most) JoinNearest();
    }
    bool TakesHalf() const {
        std::int64_t sum = 0;
        for (const SDL_Rect& area : areas) sum += AreaOf(area);
        return sum * 2 > AreaOf(screen);
    }
    std::vector<SDL_Rect> Take() { return std::move(areas); }

private:
    static constexpr std::size_t Most = 6;

    // Swallows each area that the new one meets, then adds the result, which keeps the areas
    // apart.
    void Put(SDL_Rect added) {
        for (auto other = areas.begin(); other != areas.end();) {
            if (!SDL_HasIntersection(&added, &*other)) {
                ++other;
                continue;
            }
            added = Join(added, *other);
            areas.erase(other);
            other = areas.begin();  // this area has grown, perhaps over others that were far from it
        }
        areas.push_back(added);
    }
    // Needs at least two areas. Takes out two and puts back one, so the loop in `Add` comes to an
    // end.
    void JoinNearest() {
        std::size_t first = 0, second = 1;
        std::int64_t least = std::numeric_limits<std::int64_t>::max();
        for (std::size_t i = 0; i < areas.size(); ++i) {
            for (std::size_t k = i + 1; k < areas.size(); ++k) {
                // The pixels that the joined rectangle covers needlessly: two squares of 10 by 10
                // with a gap of 10 between them waste 300 - 100 - 100 = 100.
                const std::int64_t wasted = AreaOf(Join(areas[i], areas[k])) - AreaOf(areas[i]) - AreaOf(areas[k]);
                if (wasted >= least) continue;
                least = wasted;
                first = i;
                second = k;
            }
        }
        const SDL_Rect both = Join(areas[first], areas[second]);
        // The later one goes first, as erasing the earlier would shift its index.
        areas.erase(areas.begin() + static_cast<std::ptrdiff_t>(second));
        areas.erase(areas.begin() + static_cast<std::ptrdiff_t>(first));
        // The joined rectangle may meet further areas, so it must go through `Put`.
        Put(both);
    }

    const SDL_Rect screen;
    std::vector<SDL_Rect> areas;
};

constexpr std::size_t Nowhere = std::numeric_limits<std::size_t>::max();

/// Finds the place in `before` of each piece of `after`; `Nowhere` for new ones.
std::vector<std::size_t> FindAgain(std::span<const PieceMark> before, std::span<const PieceMark> after) {
    std::unordered_map<std::size_t, std::size_t> first;  // for each sum the first place that isn't found yet
    std::vector<std::size_t> next(before.size(), Nowhere);
    // Runs backwards, so that `first` ends at the earliest place and `next` leads on to later
    // ones. Sums A, B, A give A the place 0, and `next[0]` is 2.
    for (std::size_t i = before.size(); i-- > 0;) {
        const auto [known, isNew] = first.try_emplace(before[i].sum, i);
        if (!isNew) next[i] = std::exchange(known->second, i);
    }
    std::vector<std::size_t> places;
    for (const PieceMark& mark : after) {
        const auto found = first.find(mark.sum);
        const bool isKnown = found != first.end() && found->second != Nowhere;
        // Hands out each place once, the earliest first: with A at 0 and 2, a third A in `after`
        // is new.
        places.push_back(isKnown ? std::exchange(found->second, next[found->second]) : Nowhere);
    }
    return places;
}

/// Keeps the longest rising sequence of places, and sets all others to `Nowhere`.
void KeepOrder(std::vector<std::size_t>& places) {
    std::vector<std::size_t> ends;  // for each length the sequence with the lowest end, by its last member
    std::vector<std::size_t> previous(places.size(), Nowhere);
    for (std::size_t i = 0; i < places.size(); ++i) {
        if (places[i] == Nowhere) continue;
        // Places are distinct, so this finds the shortest sequence that the place can't lengthen
        // and gives it a lower end. For 2, 0, 1 the 0 replaces the 2, then 1 follows it: 0 and 1
        // are kept, 2 is dropped.
        const auto row =
            std::ranges::lower_bound(ends, places[i], {}, [&places](std::size_t member) { return places[member]; });
        if (row != ends.begin()) previous[i] = row[-1];
        if (row == ends.end()) {
            ends.push_back(i);
        } else {
            *row = i;
        }
    }
    std::vector<std::size_t> kept(places.size(), Nowhere);
    // Walks back from the end of the longest sequence through the predecessors.
    for (std::size_t i = ends.empty() ? Nowhere : ends.back(); i != Nowhere; i = previous[i]) kept[i] = places[i];
    places = std::move(kept);
}

}  // namespace

std::optional<std::vector<SDL_Rect>> FindChanges(std::span<const PieceMark> before, std::span<const PieceMark> after,
                                                 const SDL_Rect& screen) {
    // Only the sum counts: a piece that moves without a new sum would pass as unchanged.
    const auto isSame = [](const PieceMark& a, const PieceMark& b) { return a.sum == b.sum; };
    const auto start = std::ranges::mismatch(before, after, isSame);
    before = {start.in1, before.end()};
    after = {start.in2, after.end()};
    while (!before.empty() && !after.empty() && isSame(before.back(), after.back())) {
        before = before.first(before.size() - 1);
        after = after.first(after.size() - 1);
    }

    std::vector<std::size_t> places = FindAgain(before, after);
    // Pieces that changed their order may cover each other differently, so they count as both gone
    // and new.
    KeepOrder(places);
    Areas areas(screen);
    std::vector<bool> isGone(before.size(), true);
    for (std::size_t i = 0; i < after.size(); ++i) {
        if (places[i] == Nowhere) {
            areas.Add(after[i].box);
        } else {
            isGone[places[i]] = false;
        }
    }
    for (std::size_t i = 0; i < before.size() && !areas.TakesHalf(); ++i) {
        // What has gone must be drawn over as well, or its old picture would remain.
        if (isGone[i]) areas.Add(before[i].box);
    }
    // None asks for a full redraw, while an empty list means that nothing changed.
    if (areas.TakesHalf()) return {};
    return areas.Take();
}

}  // namespace Engine
