// What a frame is made of: pieces of coloured, perhaps textured triangles in pixels, with the order they are drawn in.
#pragma once

#include <SDL2/SDL.h>

#include <functional>
#include <span>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/render/Changes.h"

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
    /// A convex polygon, as triangles around its first corner.
    void AddPolygon(std::span<const Vec2> corners, const Color& color);

    /// A whole texture, copied to whole pixels. Many times faster than triangles.
    void AddCopy(Layer layer, float distance, const Look& look, const SDL_Rect& to);
    /// Tells that no pixel of the texture is transparent. Without a need to mix it, a large one is drawn much faster.
    static void MarkOpaque(SDL_Texture& texture);
    /// A piece that draws itself.
    void Add(Layer layer, float distance, std::function<void(SDL_Renderer&)> draw);

    /// Puts the pieces in order, above all those of earlier calls.
    void Close();
    /// Draws all that was closed and forgets it. When the frame is the same as the one before it draws nothing and
    /// answers false, unless `insists`. `version` changes whenever a texture gets another content.
    bool Draw(SDL_Renderer& renderer, const Color& background, int version, bool insists);
    /// Does the target keep the picture that was drawn? Then only the parts that changed are drawn again.
    void SetKeepsPicture(bool keeps) { keepsPicture = keeps; }

private:
    struct Frame;
    /// Pieces of one look, drawn at once.
    struct Batch {
        Look look;
        SDL_Rect copy;   // where the texture is copied to; empty for triangles
        bool coversAll;  // nothing is seen through it
        std::size_t firstVertex, lastVertex, firstCorner, lastCorner;
        std::function<void(SDL_Renderer&)> draw = nullptr;

        void Draw(SDL_Renderer& renderer, const Frame& frame) const;
        /// Draws only these of its corners, and only what lies in that area.
        void Draw(SDL_Renderer& renderer, const Frame& frame, std::size_t from, std::size_t to,
                  const SDL_Rect& area) const;
    };
    /// The place of a marked piece in the batches.
    struct Part {
        std::size_t batch, firstCorner, lastCorner;
    };
    struct Frame {
        std::vector<Batch> batches;
        std::vector<SDL_Vertex> vertices;
        std::vector<int> corners;      // counted from the batch's first vertex
        std::vector<PieceMark> marks;  // of all pieces, when `isMarked`
        std::vector<Part> parts;       // for each mark
        bool isMarked = false;
        Color background;
        int version = -1;
        SDL_Rect screen{0, 0, 0, 0};

        bool IsLike(const Frame& other) const;
        /// None when the frame is to be drawn as a whole.
        std::optional<std::vector<SDL_Rect>> FindChangesSince(const Frame& other) const;
        void Draw(SDL_Renderer& renderer) const;
        void Draw(SDL_Renderer& renderer, const SDL_Rect& area) const;
        void Clear(bool marks);
        /// Adds a triangle, in several pieces when it is too large for the renderer.
        void AddTriangle(std::size_t first, int a, int b, int c, SDL_Texture* texture);
    };
    struct Piece {
        Layer layer;
        float distance;
        Look look;
        bool coversAll;  // nothing is seen through it
        std::size_t firstVertex, firstCorner;
        std::size_t lastVertex, lastCorner;
        SDL_Rect copy{0, 0, 0, 0};
        std::function<void(SDL_Renderer&)> draw = nullptr;
    };
    PieceMark MarkOf(const Piece& piece) const;

    std::vector<Piece> pieces;
    std::vector<SDL_Vertex> vertices;
    std::vector<int> corners;  // counted from the piece's first vertex
    Frame frame, last;
    bool keepsPicture = false;
};

}  // namespace Engine
