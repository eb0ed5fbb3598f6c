// What a frame is made of: pieces of coloured, perhaps textured triangles in pixels, with the order they are drawn in.
#pragma once

#include <SDL2/SDL.h>

#include <functional>
#include <span>
#include <vector>

#include "engine/core/Maths.h"

namespace Engine {

/// From what lies lowest to what covers all.
enum class Layer : std::uint8_t { Ground, Shadow, Flat, Body, Above };

struct Look {
    SDL_Texture* texture = nullptr;
    SDL_BlendMode blend = SDL_BLENDMODE_BLEND;
    SDL_Rect clip{0, 0, 0, 0};  // everything when empty
    float alpha = 1;            // of all colours

    /// Can both be drawn at once?
    bool Matches(const Look& other) const {
        return texture == other.texture && blend == other.blend && SDL_RectEquals(&clip, &other.clip);
    }
};

class DrawList {
public:
    /// Triangles added from here on belong to a new piece. In a layer farther ones come first, then earlier ones.
    void Begin(Layer layer, float distance, const Look& look);
    int AddVertex(Vec2 pixel, const Color& color, Vec2 texture = {0, 0});
    void AddTriangle(int a, int b, int c);
    /// A fan about the first of them.
    void AddPolygon(std::span<const Vec2> corners, const Color& color);

    /// A piece that draws itself.
    void Add(Layer layer, float distance, std::function<void(SDL_Renderer&)> draw);

    /// Puts the pieces in order, above all those of earlier calls.
    void Close();
    /// Draws all that was closed and forgets it. False, and nothing is drawn, when the frame before was the same and
    /// nobody insists. `version` tells apart what textures hold.
    bool Draw(SDL_Renderer& renderer, const Color& background, int version, bool insists);

private:
    /// Pieces of one look, drawn at once.
    struct Batch {
        Look look;
        std::size_t lastVertex, lastCorner;
        std::function<void(SDL_Renderer&)> draw = nullptr;
    };
    struct Frame {
        std::vector<Batch> batches;
        std::vector<SDL_Vertex> vertices;
        std::vector<int> corners;  // counted from the batch's first vertex
        Color background;
        int version = -1;

        bool IsLike(const Frame& other) const;
        /// In several pieces, when it is too large for the renderer.
        void AddTriangle(std::size_t first, int a, int b, int c, SDL_Texture* texture);
    };
    struct Piece {
        Layer layer;
        float distance;
        Look look;
        std::size_t firstVertex, firstCorner;
        std::size_t lastVertex, lastCorner;
        std::function<void(SDL_Renderer&)> draw = nullptr;
    };
    std::vector<Piece> pieces;
    std::vector<SDL_Vertex> vertices;
    std::vector<int> corners;  // counted from the piece's first vertex
    Frame frame, last;
};

}  // namespace Engine
