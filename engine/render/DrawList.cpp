/*
 * Gathers the pieces of a picture, puts them in order and paints them with SDL, doing no more than
 * the last picture makes necessary. Begin, Add or AddCopy opens a piece, and AddVertex and
 * AddTriangle extend the newest one through the shared vertices and corners. Close sorts the
 * pieces, joins neighbours of one look into batches of `frame` and empties the lists. Draw
 * compares `frame` with `last`, swaps them and paints nothing, the changed areas or the whole, so
 * it sees only what was closed before.
 */
#include "engine/render/DrawList.h"

#include <cmath>
#include <cstring>

namespace Engine {

// The user data serves as a mere flag: Begin asks whether it is set and doesn't follow the
// pointer.
void DrawList::MarkOpaque(SDL_Texture& texture) { SDL_SetTextureUserData(&texture, &texture); }

void DrawList::Begin(Layer layer, float distance, const Look& look) {
    // Switching the mixing off, as Batch::Draw does for what covers all, leaves the result the
    // same only in plain blending. See-through colours added later take this back.
    const bool isOpaque = look.blend == SDL_BLENDMODE_BLEND && look.texture && SDL_GetTextureUserData(look.texture);
    const std::size_t vertex = vertices.size(), corner = corners.size();
    pieces.push_back({layer, distance, look, isOpaque, vertex, corner, vertex, corner});
}

void DrawList::Add(Layer layer, float distance, std::function<void(SDL_Renderer&)> draw) {
    Begin(layer, distance, {});
    pieces.back().draw = std::move(draw);
}

void DrawList::AddCopy(Layer layer, float distance, const Look& look, const SDL_Rect& to) {
    Begin(layer, distance, look);
    pieces.back().copy = to;
    if (look.alpha < 1) pieces.back().coversAll = false;
}

/// Moves a place that misses a whole pixel by a hair's breadth: a rectangle that ends at 99.9999 would lose its last
/// row, and show a seam to its neighbour.
static float Settle(float pixel) {
    // 99.9999 lies 0.0001 from 100 and becomes 100; 99.98 lies 0.02 away, more than 1/64 = 0.0156,
    // and stays.
    constexpr float Error = 1.0f / 64;
    const float whole = std::round(pixel);
    return std::abs(pixel - whole) < Error ? whole : pixel;
}

// Needs an open piece. Answers the vertex's number within that piece, as AddTriangle expects it.
// The look's alpha goes into the colour here, so triangles need none when they are drawn.
int DrawList::AddVertex(Vec2 pixel, const Color& color, Vec2 texture) {
    const auto [r, g, b, a] = Faded(color, pieces.back().look.alpha).ToBytes();
    // Not a hair's breadth outside the texture: everything drawn along would be refused.
    const SDL_FPoint part{std::clamp(texture.x, 0.0f, 1.0f), std::clamp(texture.y, 0.0f, 1.0f)};
    vertices.push_back({{Settle(pixel.x), Settle(pixel.y)}, {r, g, b, a}, part});
    if (a < 255) pieces.back().coversAll = false;
    pieces.back().lastVertex = vertices.size();
    return static_cast<int>(vertices.size() - 1 - pieces.back().firstVertex);
}

namespace {

/// The software renderer multiplies a triangle's area with places on the texture, in 32 bits: of larger ones it shows
/// the wrong part, or reads beyond the texture. Upright rectangles of one colour it copies, whatever their size.
bool IsTooLarge(const SDL_Vertex& a, const SDL_Vertex& b, const SDL_Vertex& c, SDL_Texture* texture) {
    // `area` is twice the triangle's. Up to 5e8 / 16384, about 30517, it passes without a question
    // for the texture's size; with a texture of 1024 by 1024 the limit is about 488281.
    constexpr float Most = 5e8f, LargestSide = 16384;
    const Vec2 way{b.position.x - a.position.x, b.position.y - a.position.y};
    const Vec2 otherWay{c.position.x - a.position.x, c.position.y - a.position.y};
    const float area = std::abs(way.x * otherWay.y - way.y * otherWay.x);
    if (!texture || area * LargestSide <= Most) return false;
    int width = 0, height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
    if (area * static_cast<float>(std::max(width, height)) <= Most) return false;
    const auto isOneOf = [](float value, float first, float second) { return value == first || value == second; };
    // True when the three values are two distinct ones. On both axes at once that means half of an
    // upright rectangle: (0,0), (10,0), (0,5) has x of 0 and 10, and y of 0 and 5.
    const auto isUpright = [&](auto axis) {
        const float p = a.position.*axis, q = b.position.*axis, r = c.position.*axis;
        return p == q ? p != r : isOneOf(r, p, q);
    };
    const auto isLike = [&a](const SDL_Color& other) { return std::memcmp(&a.color, &other, sizeof other) == 0; };
    return !isUpright(&SDL_FPoint::x) || !isUpright(&SDL_FPoint::y) || !isLike(b.color) || !isLike(c.color);
}

SDL_Vertex MiddleOf(const SDL_Vertex& a, const SDL_Vertex& b) {
    const auto part = [](Uint8 one, Uint8 other) { return static_cast<Uint8>((one + other) / 2); };
    return {{(a.position.x + b.position.x) / 2, (a.position.y + b.position.y) / 2},
            {part(a.color.r, b.color.r), part(a.color.g, b.color.g), part(a.color.b, b.color.b),
             part(a.color.a, b.color.a)},
            {(a.tex_coord.x + b.tex_coord.x) / 2, (a.tex_coord.y + b.tex_coord.y) / 2}};
}

}  // namespace

void DrawList::AddTriangle(int a, int b, int c) {
    corners.insert(corners.end(), {a, b, c});
    pieces.back().lastCorner = corners.size();
}

// Four places give the triangles 0 1 2 and 0 2 3; fewer than three give none.
void DrawList::AddPolygon(std::span<const Vec2> places, const Color& color) {
    int first = -1;
    for (std::size_t i = 0; i < places.size(); ++i) {
        const int vertex = AddVertex(places[i], color);
        if (i == 0) first = vertex;
        if (i >= 2) AddTriangle(first, vertex - 1, vertex);
    }
}

// Splits at the middles of the sides into four triangles of a quarter of the area, and tries those
// again. A slanted one whose `area` is 2000000 on a texture of 1024 by 1024 goes to 500000, then
// to 125000, and ends as 16 triangles.
void DrawList::Frame::AddTriangle(std::size_t first, int a, int b, int c, SDL_Texture* texture) {
    // Gives a copy, as adding a middle may move the vector's memory.
    const auto at = [&](int i) { return vertices[first + static_cast<std::size_t>(i)]; };
    if (IsTooLarge(at(a), at(b), at(c), texture)) {
        const auto addMiddle = [&](int one, int other) {
            vertices.push_back(MiddleOf(at(one), at(other)));
            return static_cast<int>(vertices.size() - 1 - first);
        };
        const int ab = addMiddle(a, b), bc = addMiddle(b, c), ca = addMiddle(c, a);
        // Upright triangles of one colour would be taken for halves of rectangles.
        Uint8& alpha = vertices.at(first + static_cast<std::size_t>(bc)).color.a;
        const bool isEven = at(a).color.a == at(b).color.a && at(b).color.a == at(c).color.a;
        // Corner alphas of 200, 100 and 200 give 150 at both `ab` and `bc`, so `bc` becomes 149.
        // An alpha of 0 is left alone, for it would wrap to 255.
        if (!isEven && alpha > 0 && alpha == at(ab).color.a) --alpha;
        AddTriangle(first, a, ab, ca, texture);
        AddTriangle(first, ab, b, bc, texture);
        AddTriangle(first, ca, bc, c, texture);
        AddTriangle(first, ab, bc, ca, texture);
        return;
    }
    corners.insert(corners.end(), {a, b, c});
}

// Sums up a piece as a hash and the box of pixels it may touch. Layer and distance stay out, as
// they decide nothing but the order.
PieceMark DrawList::MarkOf(const Piece& piece) const {
    std::size_t sum = 0;
    const auto add = [&sum](const void* data, std::size_t size) {
        constexpr std::size_t Wild = 0x9E3779B97F4A7C15;
        sum = sum * Wild + std::hash<std::string_view>()({static_cast<const char*>(data), size});
    };
    const auto addAll = [&add](const auto& values, std::size_t first, std::size_t end) {
        if (end > first) add(&values[first], (end - first) * sizeof values[first]);
    };
    const Look& look = piece.look;
    add(&look.texture, sizeof look.texture);
    add(&look.blend, sizeof look.blend);
    add(&look.clip, sizeof look.clip);
    add(&piece.copy, sizeof piece.copy);
    // A copy has no vertices to carry its alpha, so that is hashed here. It lands on whole pixels,
    // so its box needs no margin.
    if (!SDL_RectEmpty(&piece.copy)) {
        add(&look.alpha, sizeof look.alpha);
        return {sum, piece.copy};
    }
    addAll(vertices, piece.firstVertex, piece.lastVertex);
    addAll(corners, piece.firstCorner, piece.lastCorner);

    // Keeps the numbers within what an int holds. Without vertices `low` stays above `high`, and
    // the box gets a negative size, which SDL counts as empty.
    constexpr float Farthest = 1 << 20;
    Vec2 low{Farthest, Farthest}, high{-Farthest, -Farthest};
    for (std::size_t i = piece.firstVertex; i < piece.lastVertex; ++i) {
        const SDL_FPoint& place = vertices[i].position;
        low = {std::min(low.x, place.x), std::min(low.y, place.y)};
        high = {std::max(high.x, place.x), std::max(high.y, place.y)};
    }
    const auto round = [Farthest](float value, int margin) {
        return static_cast<int>(std::floor(std::clamp(value, -Farthest, Farthest))) + margin;
    };
    // A pixel more on each side: renderers round in their own ways.
    const int left = round(low.x, -1), top = round(low.y, -1);
    // From 10.3 to 20.7 the box starts at 9 and ends before 22, so it is 13 wide.
    SDL_Rect box{left, top, round(high.x, 2) - left, round(high.y, 2) - top};
    if (!SDL_RectEmpty(&look.clip)) SDL_IntersectRect(&box, &look.clip, &box);
    return {sum, box};
}

void DrawList::Close() {
    // Farther pieces come first within a layer. The sort has to be stable, so that equals stay in
    // the order they were added.
    std::ranges::stable_sort(pieces, [](const Piece& a, const Piece& b) {
        return a.layer != b.layer ? a.layer < b.layer : a.distance > b.distance;
    });
    const auto standsAlone = [](const auto& one) { return one.draw || !SDL_RectEmpty(&one.copy); };
    for (std::size_t i = 0; i < pieces.size(); ++i) {
        Piece& piece = pieces[i];
        // Nobody can tell what a function draws, so such a frame can't be compared with the next.
        if (piece.draw) frame.isMarked = false;
        if (frame.isMarked) frame.marks.push_back(MarkOf(piece));
        // `i > 0` keeps a piece from joining a batch of an earlier call, and `back()` from an
        // empty list. Alpha may differ within a batch, because triangles have it in their colours.
        const bool isJoined = i > 0 && !standsAlone(piece) && !standsAlone(frame.batches.back()) &&
                              piece.look.Matches(frame.batches.back().look);
        if (!isJoined) {
            const std::size_t vertex = frame.vertices.size(), corner = frame.corners.size();
            frame.batches.push_back(
                {piece.look, piece.copy, piece.coversAll, vertex, vertex, corner, corner, std::move(piece.draw)});
        }
        Batch& batch = frame.batches.back();
        batch.coversAll = batch.coversAll && piece.coversAll;
        // Corners count from the piece's first vertex, but in the frame from the batch's: behind 4
        // vertices, 0 1 2 become 4 5 6. The offset must be taken before the vertices go in, and
        // they must be in before the triangles, which read them and may add middles.
        const int offset = static_cast<int>(frame.vertices.size() - batch.firstVertex);
        frame.vertices.insert(frame.vertices.end(), vertices.begin() + static_cast<std::ptrdiff_t>(piece.firstVertex),
                              vertices.begin() + static_cast<std::ptrdiff_t>(piece.lastVertex));
        const std::size_t firstCorner = frame.corners.size();
        for (std::size_t c = piece.firstCorner; c < piece.lastCorner; c += 3) {
            frame.AddTriangle(batch.firstVertex, offset + corners[c], offset + corners[c + 1], offset + corners[c + 2],
                              piece.look.texture);
        }
        batch.lastVertex = frame.vertices.size();
        batch.lastCorner = frame.corners.size();
        // Goes with the mark added above, at the same index; Frame::Draw relies on that.
        if (frame.isMarked) frame.parts.push_back({frame.batches.size() - 1, firstCorner, batch.lastCorner});
    }
    pieces.clear();
    vertices.clear();
    corners.clear();
}

// ---- What changed ----

bool DrawList::Frame::IsLike(const Frame& other) const {
    // What a function draws can't be compared, so a batch with one is like no other. First
    // vertices and corners need no check, since a batch starts where the one before it ends.
    const auto isLike = [](const Batch& a, const Batch& b) {
        const bool isSameCopy = SDL_RectEmpty(&a.copy) || a.look.alpha == b.look.alpha;
        return !a.draw && !b.draw && a.look.Matches(b.look) && SDL_RectEquals(&a.copy, &b.copy) && isSameCopy &&
               a.lastVertex == b.lastVertex && a.lastCorner == b.lastCorner;
    };
    return version == other.version && background == other.background && SDL_RectEquals(&screen, &other.screen) &&
           corners == other.corners && vertices.size() == other.vertices.size() &&
           std::ranges::equal(batches, other.batches, isLike) &&
           std::memcmp(vertices.data(), other.vertices.data(), vertices.size() * sizeof(SDL_Vertex)) == 0;
}

std::optional<std::vector<SDL_Rect>> DrawList::Frame::FindChangesSince(const Frame& other) const {
    // Marks hold a texture's address, not its content, so another version rules the comparison
    // out. Another background or screen size concerns the whole picture.
    const bool isComparable = isMarked && other.isMarked && version == other.version &&
                              background == other.background && SDL_RectEquals(&screen, &other.screen);
    if (!isComparable) return {};
    return FindChanges(other.marks, marks, screen);
}

// ---- Drawing ----

void DrawList::Batch::Draw(SDL_Renderer& renderer, const Frame& frame) const {
    if (draw) return draw(renderer);
    Draw(renderer, frame, firstCorner, lastCorner, frame.screen);
}

void DrawList::Batch::Draw(SDL_Renderer& renderer, const Frame& frame, std::size_t from, std::size_t to,
                           const SDL_Rect& area) const {
    SDL_Rect clip = area;
    if (!SDL_RectEmpty(&look.clip) && !SDL_IntersectRect(&area, &look.clip, &clip)) return;
    SDL_RenderSetClipRect(&renderer, SDL_RectEquals(&clip, &frame.screen) ? nullptr : &clip);
    if (look.texture) {
        SDL_SetTextureBlendMode(look.texture, coversAll ? SDL_BLENDMODE_NONE : look.blend);
    } else {
        SDL_SetRenderDrawBlendMode(&renderer, look.blend);
    }
    if (!SDL_RectEmpty(&copy)) {
        SDL_SetTextureAlphaMod(look.texture, static_cast<std::uint8_t>(std::clamp(look.alpha, 0.0f, 1.0f) * 255));
        SDL_RenderCopy(&renderer, look.texture, nullptr, &copy);
        SDL_SetTextureAlphaMod(look.texture, 255);
        return;
    }
    // Without corners `from` may be the end of the list, where there is no element to point to.
    if (from == to) return;
    SDL_RenderGeometry(&renderer, look.texture, &frame.vertices[firstVertex],
                       static_cast<int>(lastVertex - firstVertex), &frame.corners[from], static_cast<int>(to - from));
}

void DrawList::Frame::Draw(SDL_Renderer& renderer) const {
    const auto [r, g, b, a] = background.ToBytes();
    SDL_SetRenderDrawColor(&renderer, r, g, b, 255);
    SDL_RenderClear(&renderer);
    for (const Batch& batch : batches) batch.Draw(renderer, *this);
}

void DrawList::Frame::Draw(SDL_Renderer& renderer, const SDL_Rect& area) const {
    const auto [r, g, b, a] = background.ToBytes();
    // An earlier batch may have left a clip that cuts this area, or a blend mode that mixes the
    // background with the old picture.
    SDL_RenderSetClipRect(&renderer, nullptr);
    SDL_SetRenderDrawBlendMode(&renderer, SDL_BLENDMODE_NONE);
    SDL_SetRenderDrawColor(&renderer, r, g, b, 255);
    SDL_RenderFillRect(&renderer, &area);
    for (std::size_t i = 0; i < parts.size(); ++i) {
        if (!SDL_HasIntersection(&marks[i].box, &area)) continue;
        // Parts of one batch follow each other in `corners`, so a run of them is one range. If
        // parts 3 and 4 touch the area and 5 doesn't, one call draws from the start of 3 to the
        // end of 4.
        const std::size_t batch = parts[i].batch, from = parts[i].firstCorner;
        // Neighbours of one look are drawn at once.
        while (i + 1 < parts.size() && parts[i + 1].batch == batch && SDL_HasIntersection(&marks[i + 1].box, &area))
            ++i;
        batches[batch].Draw(renderer, *this, from, parts[i].lastCorner, area);
    }
}

void DrawList::Frame::Clear(bool marksPieces) {
    batches.clear();
    vertices.clear();
    corners.clear();
    marks.clear();
    parts.clear();
    isMarked = marksPieces;
}

// Changes alone can be drawn from the third call on at the earliest, as both frames need marks: in
// the first call the new frame has none, in the second the last one.
bool DrawList::Draw(SDL_Renderer& renderer, const Color& background, int version, bool insists) {
    frame.background = background;
    frame.version = version;
    SDL_GetRendererOutputSize(&renderer, &frame.screen.w, &frame.screen.h);
    const bool isNew = insists || !frame.IsLike(last);
    const auto changes = isNew && !insists ? frame.FindChangesSince(last) : std::nullopt;
    // From here on `last` is the new frame and `frame` the old one, emptied for the next Close.
    // Both comparisons must be done before.
    std::swap(frame, last);
    frame.Clear(keepsPicture);
    if (!isNew) return false;

    if (changes) {
        for (const SDL_Rect& area : *changes) last.Draw(renderer, area);
    } else {
        last.Draw(renderer);
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
    return true;
}

}  // namespace Engine
