/*
 * Shares out room among cells along x (axis 0) and y (axis 1). The Join functions combine the
 * wishes of several cells into one, and CutLine and PutAcross turn wishes into starts and lengths.
 * A flow has to go in order: BreakFlow sets the x side and numbers the lines, and JoinFlow and
 * StackFlow read those numbers to work out the y side. A part whose wish isn't there adds no gap.
 */
#include "engine/ui/Line.h"

#include <algorithm>
#include <vector>

namespace Engine {

namespace {

// Slack for rounding errors, so that parts which fill the room exactly still fit.
constexpr float Hair = 0.01f;

/// Takes a part's wish, except its length, into the wish of its whole line: the largest share and the largest `most`
/// count.
void TakeIn(Wish& all, const Wish& part) {
    all.share = std::max(all.share, part.share);
    all.most = std::max(all.most, part.most);
    all.grows |= part.grows;
}

/// Calls `visit` with the parts of each line of a flow.
template <class Part, class Visit>
void ForEachLine(std::span<Part> parts, Visit&& visit) {
    // Parts of one line have to stand next to each other, which holds because BreakFlow's numbers
    // never fall.
    for (std::size_t begin = 0; begin < parts.size();) {
        std::size_t end = begin + 1;
        while (end < parts.size() && parts[end].line == parts[begin].line) ++end;
        visit(parts.subspan(begin, end - begin));
        begin = end;
    }
}

}  // namespace

Wish JoinAlong(std::span<const Cell> parts, int axis, float gap) {
    Wish all;
    int count = 0;
    for (const Cell& part : parts) {
        const Wish& wish = part.wishes[static_cast<std::size_t>(axis)];
        if (!wish.IsThere()) continue;
        // Gaps stand only between parts that are there: 40, an absent one and 60 with gap 10 make
        // 110.
        all.length += wish.length + (count++ > 0 ? gap : 0);
        TakeIn(all, wish);
    }
    return all;
}

Wish JoinAcross(std::span<const Cell> parts, int axis) {
    Wish all;
    for (const Cell& part : parts) {
        const Wish& wish = part.wishes[static_cast<std::size_t>(axis)];
        if (!wish.IsThere()) continue;
        all.length = std::max(all.length, wish.length);
        TakeIn(all, wish);
    }
    return all;
}

// Room 320, gap 10, a part of 100 and two with shares 1 and 3 whose own lengths are dropped: 300
// remains without gaps, 200 of it is left over, and the two get 50 and 150. The parts begin at 0,
// 110 and 170 from `from`.
void CutLine(std::span<Cell> parts, int axisNumber, float from, float room, float gap, bool keepLengths) {
    const auto axis = static_cast<std::size_t>(axisNumber);
    float shares = 0, growing = 0, count = 0;
    for (const Cell& part : parts) {
        const Wish& wish = part.wishes[axis];
        if (!wish.IsThere()) continue;
        shares += wish.share;
        growing += wish.grows ? 1.0f : 0.0f;
        ++count;
    }
    keepLengths |= shares >= Wish::AllOfIt;
    // A part with a share starts from nothing and lives on its share, unless lengths are kept;
    // then the share comes on top of its length.
    const auto ownLength = [&](const Wish& wish) { return wish.share > 0 && !keepLengths ? 0 : wish.length; };
    float wanted = 0;
    for (const Cell& part : parts) wanted += ownLength(part.wishes[axis]);
    room = std::max(room - gap * std::max(count - 1, 0.0f), 0.0f);
    // Too little room shrinks all by one factor: 150 and 50 in 100 become 75 and 25. `wanted` is
    // above 0 whenever this divides, as `room` isn't negative.
    const float left = room - wanted, shrinking = left < 0 ? room / wanted : 1;
    // Shares go before growing: parts that grow get something only when nobody has a share. With
    // neither, the line is centred.
    const bool nobodyTakes = shares <= 0 && growing <= 0;
    float at = from + (nobodyTakes && left > 0 ? left / 2 : 0);
    for (Cell& part : parts) {
        const Wish& wish = part.wishes[axis];
        float length = ownLength(wish) * shrinking;
        if (left > 0 && shares > 0) {
            length += left * wish.share / shares;
        } else if (left > 0 && wish.grows) {
            length += left / growing;
        }
        part.from[axis] = at;
        part.length[axis] = length;
        if (wish.IsThere()) at += length + gap;
    }
}

void PutAcross(Cell& part, int axisNumber, float from, float room) {
    const auto axis = static_cast<std::size_t>(axisNumber);
    const Wish& wish = part.wishes[axis];
    // With length 40 and `most` 80, a part gets 60 in a room of 60, and 80 in a room of 100, with
    // 10 free on either side.
    const float length = wish.share > 0 ? room : std::min(std::max(wish.length, wish.most), room);
    part.length[axis] = wish.IsThere() ? std::max(length, 0.0f) : 0;
    part.from[axis] = from + (room - part.length[axis]) / 2;
}

// ---- Flows ----

/// Shrinks parts towards their least width, so that they fit in one line.
static void Narrow(std::span<Cell> parts, float room, float gap) {
    // Starting at -gap makes n parts count n - 1 gaps.
    float wanted = -gap, least = -gap;
    for (const Cell& part : parts) {
        const Wish& wish = part.wishes[0];
        if (!wish.IsThere()) continue;
        wanted += wish.length + gap;
        least += (wish.least > 0 ? wish.least : wish.length) + gap;
    }
    // If even the least widths don't fit, the lengths stay whole and the line is broken instead.
    // Past this point `wanted` is larger than `least`, so the division holds.
    if (wanted <= room + Hair || least > room) return;
    // Two parts of 120, at least 80 each, with gap 10 in 200: 250 is wanted, 170 the least, so 30
    // / 80 of the difference is kept. Both become 95, and 95 + 10 + 95 = 200.
    const float kept = (room - least) / (wanted - least);
    for (Cell& part : parts) {
        Wish& wish = part.wishes[0];
        if (wish.least > 0) wish.length = wish.least + (wish.length - wish.least) * kept;
    }
}

void BreakFlow(std::span<Cell> parts, float from, float room, float gap) {
    Narrow(parts, room, gap);
    int line = 0;
    float shortest = room;
    float used = 0, longest = 0, longestCount = 0, count = 0;
    bool isClosed = false, shares = false;
    for (Cell& part : parts) {
        const Wish& wish = part.wishes[0];
        if (wish.IsThere()) {
            const bool takesAll = wish.share >= Wish::AllOfIt;
            const float length = std::min(wish.length, room);
            // A part that takes all stands alone: it breaks the line before itself, and `isClosed`
            // breaks it again after. The first part never breaks, so no line is empty.
            if (count > 0 && (takesAll || isClosed || used + count * gap + length > room + Hair)) {
                ++line;
                used = count = 0;
            }
            isClosed = takesAll;
            shares |= wish.share > 0;
            used += length;
            shortest = std::min(shortest, length);
            ++count;
            // `longest` leaves out the gaps, because only the parts grow later, not the gaps
            // between them.
            if (used + count * gap > longest + longestCount * gap) {
                longest = used;
                longestCount = count;
            }
        }
        part.line = line;
    }
    // A single line that is full of equally wide tiles is placed like the lines of a long list.
    const bool areTiles = longest > 0 && longest <= shortest * longestCount + Hair;
    // Full means that one more tile wouldn't fit. With room 320 and gap 10, three tiles of 100 are
    // full, while two aren't: 200 + 20 + 100 is just 320.
    const bool isFull = areTiles && longestCount > 1 && longest + longestCount * gap + shortest > room;
    if ((line == 0 && !isFull) || shares || longest <= 0) {
        ForEachLine(parts, [&](std::span<Cell> all) { CutLine(all, 0, from, room, gap, true); });
        return;
    }
    // All lines begin at the same x. Their parts widen to fill the room, by this factor at most.
    constexpr float MostGrowth = 1.3f;
    const float gaps = (longestCount - 1) * gap;
    // Three tiles of 100 with gap 10 in 350 grow by 1.1 and fill it. In 420 they would need 1.33
    // and get 1.3: 410 in all, so `start` lies 5 further in.
    const float growth = std::clamp((room - gaps) / longest, 1.0f, MostGrowth);
    const float start = from + std::max(0.0f, room - gaps - longest * growth) / 2;
    // Start and growth are the same for all lines, so equal tiles stand in columns, also in a
    // short last line.
    ForEachLine(parts, [&](std::span<Cell> all) {
        float at = start;
        for (Cell& part : all) {
            part.from[0] = at;
            part.length[0] = std::min(part.wishes[0].length, room) * growth;
            if (part.wishes[0].IsThere()) at += part.length[0] + gap;
        }
    });
}

namespace {

/// The lines of a flow, each as one part of a column.
std::vector<Cell>& LinesOf(std::span<const Cell> parts) {
    // One buffer for all calls: the result holds only until the next call.
    static std::vector<Cell> lines;
    lines.clear();
    ForEachLine(parts, [](std::span<const Cell> own) {
        lines.emplace_back().wishes[1] = JoinAcross(own, 1);
        // A part that grows within its line mustn't make the line itself take spare height; only
        // shares do that.
        lines.back().wishes[1].grows = false;
    });
    return lines;
}

}  // namespace

Wish JoinFlow(std::span<const Cell> parts, float gap) { return JoinAlong(LinesOf(parts), 1, gap); }

void StackFlow(std::span<Cell> parts, float from, float room, float gap) {
    std::vector<Cell>& lines = LinesOf(parts);
    const Wish all = JoinAlong(lines, 1, gap);
    // One line alone stands in the middle. Several lines, and rows, begin at the top.
    const bool isList = lines.size() > 1 || (!parts.empty() && parts.front().wishes[0].share >= Wish::AllOfIt);
    // Without spare room CutLine has nothing to centre. Two lines of 50 with gap 10 in 200 get a
    // room of 110 and begin at `from`; one such line alone begins 75 below it.
    if (isList && all.share <= 0) room = std::min(room, all.length);
    CutLine(lines, 1, from, room, gap, true);
    std::size_t line = 0;
    ForEachLine(parts, [&](std::span<Cell> own) {
        for (Cell& part : own) PutAcross(part, 1, lines[line].from[1], lines[line].length[1]);
        ++line;
    });
}

}  // namespace Engine
