#include "engine/render/DrawList.h"

namespace Engine {

void DrawList::Begin(Layer layer, float distance, const Look& look) {
    pieces.push_back({layer, distance, look, vertices.size(), corners.size(), vertices.size(), corners.size()});
}

void DrawList::Add(Layer layer, float distance, std::function<void(SDL_Renderer&)> draw) {
    Begin(layer, distance, {});
    pieces.back().draw = std::move(draw);
}

int DrawList::AddVertex(Vec2 pixel, const Color& color, Vec2 texture) {
    const auto [r, g, b, a] = (color * Color{1, 1, 1, pieces.back().look.alpha}).ToBytes();
    // Not a hair's breadth outside the texture: everything drawn along would be refused.
    const SDL_FPoint part{std::clamp(texture.x, 0.0f, 1.0f), std::clamp(texture.y, 0.0f, 1.0f)};
    vertices.push_back({{pixel.x, pixel.y}, {r, g, b, a}, part});
    pieces.back().lastVertex = vertices.size();
    return static_cast<int>(vertices.size() - 1 - pieces.back().firstVertex);
}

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

void DrawList::Flush(SDL_Renderer& renderer) {
    std::ranges::stable_sort(pieces, [](const Piece& a, const Piece& b) {
        return a.layer != b.layer ? a.layer < b.layer : a.distance > b.distance;
    });
    for (std::size_t i = 0; i < pieces.size();) {
        if (pieces[i].draw) {
            pieces[i++].draw(renderer);
            continue;
        }
        const Look& look = pieces[i].look;
        joinedVertices.clear();
        joinedCorners.clear();
        for (; i < pieces.size() && !pieces[i].draw && pieces[i].look.Matches(look); ++i) {
            const Piece& piece = pieces[i];
            const int first = static_cast<int>(joinedVertices.size());
            joinedVertices.insert(joinedVertices.end(),
                                  vertices.begin() + static_cast<std::ptrdiff_t>(piece.firstVertex),
                                  vertices.begin() + static_cast<std::ptrdiff_t>(piece.lastVertex));
            for (std::size_t c = piece.firstCorner; c < piece.lastCorner; ++c)
                joinedCorners.push_back(first + corners[c]);
        }
        SDL_RenderSetClipRect(&renderer, SDL_RectEmpty(&look.clip) ? nullptr : &look.clip);
        if (look.texture) {
            SDL_SetTextureBlendMode(look.texture, look.blend);
        } else {
            SDL_SetRenderDrawBlendMode(&renderer, look.blend);
        }
        SDL_RenderGeometry(&renderer, look.texture, joinedVertices.data(), static_cast<int>(joinedVertices.size()),
                           joinedCorners.data(), static_cast<int>(joinedCorners.size()));
    }
    SDL_RenderSetClipRect(&renderer, nullptr);
    pieces.clear();
    vertices.clear();
    corners.clear();
}

}  // namespace Engine
