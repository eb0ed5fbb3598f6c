#include "engine/render/DrawList.h"

#include <cmath>
#include <cstring>

namespace Engine {

void DrawList::Begin(Layer layer, float distance, const Look& look) {
    pieces.push_back({layer, distance, look, vertices.size(), corners.size(), vertices.size(), corners.size()});
}

void DrawList::Add(Layer layer, float distance, std::function<void(SDL_Renderer&)> draw) {
    Begin(layer, distance, {});
    pieces.back().draw = std::move(draw);
}

/// Rectangles lose the part of a pixel: of one that ends at 99.9999 the last row would be missing, and what stands beside
/// it would show a seam.
static float Settle(float pixel) {
    constexpr float Error = 1.0f / 64;
    const float whole = std::round(pixel);
    return std::abs(pixel - whole) < Error ? whole : pixel;
}

int DrawList::AddVertex(Vec2 pixel, const Color& color, Vec2 texture) {
    const auto [r, g, b, a] = (color * Color{1, 1, 1, pieces.back().look.alpha}).ToBytes();
    // Not a hair's breadth outside the texture: everything drawn along would be refused.
    const SDL_FPoint part{std::clamp(texture.x, 0.0f, 1.0f), std::clamp(texture.y, 0.0f, 1.0f)};
    vertices.push_back({{Settle(pixel.x), Settle(pixel.y)}, {r, g, b, a}, part});
    pieces.back().lastVertex = vertices.size();
    return static_cast<int>(vertices.size() - 1 - pieces.back().firstVertex);
}

namespace {

/// The software renderer multiplies a triangle's area with places on the texture, in 32 bits: of larger ones it shows
/// the wrong part, or reads beyond the texture. Upright rectangles of one colour it copies, whatever their size.
bool IsTooLarge(const SDL_Vertex& a, const SDL_Vertex& b, const SDL_Vertex& c, SDL_Texture* texture) {
    constexpr float Most = 5e8f, LargestSide = 16384;
    const Vec2 way{b.position.x - a.position.x, b.position.y - a.position.y};
    const Vec2 otherWay{c.position.x - a.position.x, c.position.y - a.position.y};
    const float area = std::abs(way.x * otherWay.y - way.y * otherWay.x);
    if (!texture || area * LargestSide <= Most) return false;
    int width = 0, height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
    if (area * static_cast<float>(std::max(width, height)) <= Most) return false;
    const auto isOneOf = [](float value, float first, float second) { return value == first || value == second; };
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

void DrawList::AddPolygon(std::span<const Vec2> places, const Color& color) {
    int first = -1;
    for (std::size_t i = 0; i < places.size(); ++i) {
        const int vertex = AddVertex(places[i], color);
        if (i == 0) first = vertex;
        if (i >= 2) AddTriangle(first, vertex - 1, vertex);
    }
}

void DrawList::Frame::AddTriangle(std::size_t first, int a, int b, int c, SDL_Texture* texture) {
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
        if (!isEven && alpha > 0 && alpha == at(ab).color.a) --alpha;
        AddTriangle(first, a, ab, ca, texture);
        AddTriangle(first, ab, b, bc, texture);
        AddTriangle(first, ca, bc, c, texture);
        AddTriangle(first, ab, bc, ca, texture);
        return;
    }
    corners.insert(corners.end(), {a, b, c});
}

void DrawList::Close() {
    std::ranges::stable_sort(pieces, [](const Piece& a, const Piece& b) {
        return a.layer != b.layer ? a.layer < b.layer : a.distance > b.distance;
    });
    std::size_t first = frame.vertices.size();
    for (std::size_t i = 0; i < pieces.size(); ++i) {
        Piece& piece = pieces[i];
        const bool isJoined =
            i > 0 && !piece.draw && !frame.batches.back().draw && piece.look.Matches(frame.batches.back().look);
        if (!isJoined) {
            first = frame.vertices.size();
            frame.batches.push_back({piece.look, first, frame.corners.size(), std::move(piece.draw)});
        }
        const int offset = static_cast<int>(frame.vertices.size() - first);
        frame.vertices.insert(frame.vertices.end(), vertices.begin() + static_cast<std::ptrdiff_t>(piece.firstVertex),
                              vertices.begin() + static_cast<std::ptrdiff_t>(piece.lastVertex));
        for (std::size_t c = piece.firstCorner; c < piece.lastCorner; c += 3) {
            frame.AddTriangle(first, offset + corners[c], offset + corners[c + 1], offset + corners[c + 2],
                              piece.look.texture);
        }
        frame.batches.back().lastVertex = frame.vertices.size();
        frame.batches.back().lastCorner = frame.corners.size();
    }
    pieces.clear();
    vertices.clear();
    corners.clear();
}

bool DrawList::Frame::IsLike(const Frame& other) const {
    const auto isLike = [](const Batch& a, const Batch& b) {
        return !a.draw && !b.draw && a.look.Matches(b.look) && a.lastVertex == b.lastVertex &&
               a.lastCorner == b.lastCorner;
    };
    return version == other.version && background == other.background && corners == other.corners &&
           vertices.size() == other.vertices.size() && std::ranges::equal(batches, other.batches, isLike) &&
           std::memcmp(vertices.data(), other.vertices.data(), vertices.size() * sizeof(SDL_Vertex)) == 0;
}

bool DrawList::Draw(SDL_Renderer& renderer, const Color& background, int version, bool insists) {
    frame.background = background;
    frame.version = version;
    const bool isNew = insists || !frame.IsLike(last);
    std::swap(frame, last);
    frame.batches.clear();
    frame.vertices.clear();
    frame.corners.clear();
    if (!isNew) return false;

    const auto [r, g, b, a] = background.ToBytes();
    SDL_SetRenderDrawColor(&renderer, r, g, b, 255);
    SDL_RenderClear(&renderer);
    std::size_t vertex = 0, corner = 0;
    for (const Batch& batch : last.batches) {
        const Look& look = batch.look;
        if (batch.draw) {
            batch.draw(renderer);
        } else {
            SDL_RenderSetClipRect(&renderer, SDL_RectEmpty(&look.clip) ? nullptr : &look.clip);
            if (look.texture) {
                SDL_SetTextureBlendMode(look.texture, look.blend);
            } else {
                SDL_SetRenderDrawBlendMode(&renderer, look.blend);
            }
            SDL_RenderGeometry(&renderer, look.texture, &last.vertices[vertex],
                               static_cast<int>(batch.lastVertex - vertex), &last.corners[corner],
                               static_cast<int>(batch.lastCorner - corner));
        }
        vertex = batch.lastVertex;
        corner = batch.lastCorner;
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
    return true;
}

}  // namespace Engine
