// `CanvasPainter`: draws images and texts where the canvases lay them out, and drawables that stand among them.
#pragma once

#include "engine/render/Painter.h"
#include "engine/ui/Seen.h"

namespace Engine {

class Image;
class Text;
struct TextRun;

class CanvasPainter {
public:
    CanvasPainter(Target& target, const Frame& frame, const View& view)
        : target(target), frame(frame), view(view), painter(target, frame, view) {}

    void Paint(const SeenWidget& newWidget);

private:
    /// None when nothing of the widget can be seen.
    std::optional<Painter::Place> FindPlace() const;
    void PaintImage(const Image& image);
    /// A picture's part on an area, stretched between its borders, fading where the widget does.
    void PaintBox(const Rect& area, const Color& color, const PictureRef& picture, const Rect& part, float border);
    void PaintText(const Text& text);
    void PaintRun(const TextRun& run, const Color& color, float outline);
    /// A polygon on the widget's plane. It shows its piece of a picture that is spread over `area`.
    void PaintPolygon(std::span<const Vec2> corners, const Color& color, const PictureRef& picture = nullptr,
                      const Rect& area = {}, const Rect& part = {});

    Target& target;
    Frame frame;
    View view;
    Painter painter;
    const SeenWidget* widget = nullptr;
    std::vector<Painter::Knot> knots;  // kept to spare allocations
};

}  // namespace Engine
