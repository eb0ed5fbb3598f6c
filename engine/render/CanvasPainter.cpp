/*
 * Draws one laid-out widget at a time. `Paint` stores it, has `FindPlace` work out its layer,
 * distance and clip, hands these to the painter, and only then draws the image, text or raw
 * picture, followed by the drawables on the same object. The helpers work in the widget's own
 * units with y upwards and reach the world through `widget->place`, so they rely on `Paint` having
 * set the widget. Plain shapes end as polygons, boxes with borders or a fade as a net of knots,
 * letters as quads.
 */
#include "engine/render/CanvasPainter.h"

#include <numbers>

#include "engine/core/AtOrNone.h"
#include "engine/core/Loop.h"
#include "engine/core/Utf8.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Font.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Engine {

namespace {

// Goes round from the upper left corner by way of the upper right, so that neighbours in the array
// share an edge, as the fan in `PaintPolygon` needs.
std::array<Vec2, 4> CornersOf(const Rect& area) {
    return {Vec2{area.x, area.Max().y}, area.Max(), Vec2{area.Max().x, area.y}, area.Min()};
}

/// The part of an area that the hand of a clock has passed since the top: the middle, then points on the edges.
std::vector<Vec2> CutRadially(const Rect& area, float amount) {
    std::vector<Vec2> corners{area.Center()};
    const auto add = [&](float turn) {
        const float angle = turn * 2 * std::numbers::pi_v<float>;
        const Vec2 way{std::sin(angle), std::cos(angle)};
        // Stretches the direction until its longer part is 0.5, which puts it on the edge of a
        // square of side 1; the area's size then stretches that square. A quarter turn gives (1,
        // 0), and so the middle of the right edge.
        const float toEdge = 0.5f / std::max(std::abs(way.x), std::abs(way.y));
        corners.push_back(area.Center() + way * toEdge * area.Size());
    };
    add(0);
    // The corners lie at odd eighths of a turn. An amount of 0.4 yields the middle, the top, two
    // corners and the end point. At most there are 7 points, which fit the 8 vertices of
    // `PaintPolygon`.
    for (const float corner : {0.125f, 0.375f, 0.625f, 0.875f}) {
        if (corner < amount) add(corner);
    }
    add(amount);
    return corners;
}

/// The sprite's part of its picture, 0 to 1.
Rect PartOf(const Sprite& sprite) {
    // Needs a sprite with a picture; the callers check that first.
    const auto width = static_cast<float>(sprite.picture->width), height = static_cast<float>(sprite.picture->height);
    const Rect& area = sprite.area;
    return {area.x / width, area.y / height, area.width / width, area.height / height};
}

/// Where a stretched picture is cut, along one axis: in the widget's units, and the picture's place there.
struct Cut {
    float at, texture;
};
using Cuts = std::vector<Cut>;

// With an edge there are three pieces, of which the outer two keep their length: 0 to 100 with an
// edge of 10 is cut at 0, 10, 90 and 100. `textureEdge` is negative where the texture runs against
// the axis.
Cuts CutAt(float from, float to, float edge, float textureFrom, float textureTo, float textureEdge) {
    if (edge <= 0) return {{from, textureFrom}, {to, textureTo}};
    return {{from, textureFrom},
            {from + edge, textureFrom + textureEdge},
            {to - edge, textureTo - textureEdge},
            {to, textureTo}};
}

/// Adds cuts between `from` and `to`, so that no piece is longer than some 24 units: between corners light changes
/// evenly.
void CutFiner(Cuts& cuts, float from, float to) {
    constexpr float Longest = 24;
    if (to <= from) return;
    Cuts finer;
    for (const Cut& cut : cuts) {
        if (!finer.empty()) {
            // A copy, since `add` appends to `finer` and may move its elements. New cuts are
            // interpolated from this one, not from those added in between.
            const Cut last = finer.back();
            const float begin = std::max(last.at, from), end = std::min(cut.at, to);
            const auto add = [&](float at) {
                // Keeps the cuts rising, and drops those that would nearly coincide with a
                // neighbour and leave a sliver.
                if (at <= finer.back().at + 0.01f || at >= cut.at - 0.01f) return;
                const float way = (at - last.at) / (cut.at - last.at);
                finer.push_back({at, last.texture + (cut.texture - last.texture) * way});
            };
            if (end > begin) {
                // A stretch of 50 units gets ceil(50 / 24) = 3 pieces. Both its ends become cuts
                // too, so that the fade begins and stops exactly there.
                const float count = std::ceil((end - begin) / Longest);
                for (float i = 0; i <= count; ++i) add(begin + (end - begin) * i / count);
            }
        }
        finer.push_back(cut);
    }
    cuts = std::move(finer);
}

Color GetTint(const Graphic& graphic) { return graphic.GetMaterial() ? graphic.GetMaterial()->color : Color{}; }

}  // namespace

void CanvasPainter::Paint(const SeenWidget& newWidget) {
    widget = &newWidget;
    // Without a place nothing is drawn, the drawables included.
    const std::optional<Painter::Place> place = FindPlace();
    if (!place) return;
    painter.SetPlace(place);
    if (const auto* image = As<const Image>(widget->graphic)) {
        PaintImage(*image);
    } else if (const auto* text = As<const Text>(widget->graphic)) {
        PaintText(*text);
    } else if (const auto* raw = As<const RawImage>(widget->graphic)) {
        const Rect area = raw->GetObject().GetRect()->GetRect();
        const Color color = raw->GetColor() * GetTint(*raw);
        PaintPolygon(CornersOf(area), color, raw->GetPicture(), area, {0, 0, 1, 1});
    }
    for (const Component* component : widget->object->GetComponents()) {
        const auto* drawable = As<const IDrawable>(component);
        if (!drawable || !component->IsEnabled()) continue;
        Loop::Call(component->GetClassInfo().name, [&] { drawable->Draw(painter); });
    }
}

std::optional<Painter::Place> CanvasPainter::FindPlace() const {
    const float alpha = widget->appearance.alpha;
    if (alpha <= 0) return {};
    if (view.orthographic) {
        const Rect& clip = widget->appearance.clip;
        // The clip's corners go to `ToScreen` without `FromWorld`, so they count from the camera.
        // The depth of 0 does no harm, as an orthographic view doesn't divide by it. Clamping
        // comes before the conversion to whole numbers, which a very large clip would overflow.
        const auto pixel = [&](Vec2 corner) {
            const Vec2 at = frame.ToTarget(view.ToScreen({corner.x, corner.y, 0}));
            return Vec2{std::round(std::clamp(at.x, 0.0f, frame.target.x)),
                        std::round(std::clamp(at.y, 0.0f, frame.target.y))};
        };
        const Vec2 low = pixel(clip.Min()), high = pixel(clip.Max());
        // The target's rows run downwards, so the clip's upper edge has the smaller y. Corners at
        // (100, 500) and (300, 200) give a rectangle at (100, 200), 200 wide and 300 high.
        const SDL_Rect area{int(low.x), int(high.y), int(high.x - low.x), int(low.y - high.y)};
        if (SDL_RectEmpty(&area)) return {};
        return Painter::Place{Layer::Above, 0, area, alpha};
    }
    // In the world: what lies on the ground is below the bodies, what stands upright above them.
    const SceneObject* outermost = &widget->canvas->GetObject();
    while (outermost->GetParent() && outermost->GetParent()->GetRect()) outermost = outermost->GetParent();
    // All widgets below the same outermost object share its position, and so are sorted as one.
    const Transform& place = outermost->GetTransform();
    // True when the canvas faces within some 18 degrees of straight up or down.
    const bool liesFlat = std::abs(place.GetForward().y) > 0.95f;
    // The canvas's order counts first, then how near it is. From the lowest order on, canvases cover all effects.
    constexpr float Farthest = 1000;
    constexpr int Lowest = -1;
    const auto order = static_cast<float>(widget->sortingOrder - Lowest + 1);
    // At 30 units from the camera, order -1 gives 30 - 1000 = -970 and order 0 gives -1970. The
    // order decides only as long as canvases differ by less than `Farthest` in distance.
    const float distance = view.FromWorld(place.GetPosition()).z - Farthest * order;
    return Painter::Place{liesFlat ? Layer::Flat : Layer::Above, distance, {}, alpha};
}

// ---- Images ----

void CanvasPainter::PaintImage(const Image& image) {
    const Color color = image.GetColor() * GetTint(image);
    const float amount = image.IsFilled() ? image.GetFillAmount() : 1;
    const Rect area = image.GetDrawnArea();
    Rect part{0, 0, 1, 1};
    float border = 0;
    PictureRef picture;
    if (const SpriteRef& sprite = image.GetSprite(); sprite && sprite->picture) {
        picture = sprite->picture;
        const Rect whole = PartOf(*sprite), seen = image.GetSeenPart();
        // The seen part is a fraction of the sprite, not of the whole picture: a sprite from 0.5
        // with width 0.25, seen from its middle on, starts at 0.5 + 0.5 * 0.25 = 0.625.
        part = {whole.x + seen.x * whole.width, whole.y + seen.y * whole.height, seen.width * whole.width,
                seen.height * whole.height};
        border = sprite->border;
    }
    // The track fills the whole area and comes first, so that the filled part lies on top of it.
    // It shows even when nothing is filled.
    if (image.GetTrackColor().a > 0 && amount < 1) PaintBox(area, image.GetTrackColor(), picture, part, border);
    if (color.a <= 0 || amount <= 0) return;
    if (amount < 1 && image.GetFillMethod() == FillMethod::Radial) {
        PaintPolygon(CutRadially(area, amount), color, picture, area, part);
        return;
    }
    // A partly filled image is cut off, not squeezed: area and picture shrink by the same factor.
    // An image that isn't filled has an amount of 1, which leaves both as they are.
    Rect filled = area, shown = part;
    if (image.GetFillMethod() == FillMethod::Horizontal) {
        filled.width *= amount;
        shown.width *= amount;
    }
    if (image.GetFillMethod() == FillMethod::Vertical) {
        filled.height *= amount;
        shown.height *= amount;
        // The area fills from below, but the picture's y runs downwards, so its lower end must be
        // kept: an amount of 0.25 of the full picture shows 0.75 to 1.
        shown.y = part.Max().y - shown.height;
    }
    // With a border the whole part is used, since its edges must keep their size while the middle
    // takes the change in length.
    PaintBox(filled, color, picture, border > 0 ? part : shown, border);
}

void CanvasPainter::PaintBox(const Rect& area, const Color& color, const PictureRef& picture, const Rect& part,
                             float border) {
    const Fade& fade = widget->appearance.fade;
    const Placement& place = widget->place;
    // Here x in the world depends only on x in the widget, and y only on y. That allows the fade
    // to be cut along rows and columns, and corners to be rounded without tearing the shape.
    const bool isUpright = place.right.y == 0 && place.right.z == 0 && place.up.x == 0 && view.orthographic;
    const Vec3 low = place.At(area.Min()), high = place.At(area.Max());
    // Only a box that reaches into one of the fading strips needs the net; others stay cheap.
    const bool fades = fade.IsOn() && isUpright &&
                       (low.x < fade.area.x + fade.before.x || high.x > fade.area.Max().x - fade.after.x ||
                        low.y < fade.area.y + fade.before.y || high.y > fade.area.Max().y - fade.after.y);
    if (area.width <= 0 || area.height <= 0) return;
    if (!fades && border <= 0) {
        PaintPolygon(CornersOf(area), color, picture, area, part);
        return;
    }
    // An edge is never longer than half the widget.
    const float edge = std::min({border, area.width / 2, area.height / 2});
    const Vec2 whole =
        picture ? Vec2(static_cast<float>(picture->width), static_cast<float>(picture->height)) : Vec2{1, 1};
    Cuts across = CutAt(area.x, area.Max().x, edge, part.x, part.Max().x, border / whole.x);
    // The lower edge shows the part's greatest y, because the texture runs downwards; hence the
    // swapped ends and the negative edge.
    Cuts up = CutAt(area.y, area.Max().y, edge, part.Max().y, part.y, -border / whole.y);
    if (fades) {
        const float unitX = place.right.x, unitY = place.up.y;
        const auto cut = [](Cuts& cuts, float origin, float unit, float from, float to) {
            // Brings the strip from the world into the widget's units. With an origin of 100 and a
            // scale of 2, a strip from 300 to 360 lies at 100 to 130, and is cut into two pieces
            // of 15.
            CutFiner(cuts, (from - origin) / unit, (to - origin) / unit);
        };
        const Vec2 from = fade.area.Min(), to = fade.area.Max();
        cut(across, place.origin.x, unitX, from.x, from.x + fade.before.x);
        cut(across, place.origin.x, unitX, to.x - fade.after.x, to.x);
        cut(up, place.origin.y, unitY, from.y, from.y + fade.before.y);
        cut(up, place.origin.y, unitY, to.y - fade.after.y, to.y);
    }
    knots.clear();
    for (std::size_t row = 0; row < up.size(); ++row) {
        for (std::size_t column = 0; column < across.size(); ++column) {
            const Vec3 at = place.At({across[column].at, up[row].at});
            const std::optional<Vec2> pixel = painter.Find(at);
            // A single knot without a pixel drops the whole box, as the net must be complete.
            if (!pixel) return;
            Color own = color;
            // Pieces that show less than a pixel of their picture are drawn rightly only where their corners differ.
            if (fades) own.a *= fade.AlphaAt({at.x, at.y}) * ((row + column) % 2 == 0 ? 1 : 0.995f);
            // Pieces that don't stand on whole pixels would leave gaps between them.
            const Vec2 placed = isUpright ? Vec2{std::round(pixel->x), std::round(pixel->y)} : *pixel;
            knots.push_back({placed, own, {across[column].texture, up[row].texture}});
        }
    }
    // The knots lie row by row, so the number of columns tells the painter where each row ends.
    painter.Net(knots, across.size(), picture);
}

// Draws a fan around the first corner, so each other corner must be visible from there. Takes from
// 3 to 8 corners: 8 make six triangles, which fill all 18 indices.
void CanvasPainter::PaintPolygon(std::span<const Vec2> corners, const Color& color, const PictureRef& picture,
                                 const Rect& area, const Rect& part) {
    if (picture && (area.width <= 0 || area.height <= 0)) return;
    std::array<Vertex, 8> vertices;
    std::array<std::uint16_t, 18> triangles;
    const std::size_t count = corners.size();
    for (std::size_t i = 0; i < count; ++i) {
        vertices[i] = {widget->place.At(corners[i]), color};
        if (picture) {
            // Measures from the area's upper left corner, as the picture does. Corners at the edge
            // of `area` get the edge of `part`, whatever the polygon's shape.
            const Vec2 way{(corners[i].x - area.x) / area.width, (area.Max().y - corners[i].y) / area.height};
            vertices[i].texture = part.Min() + way * part.Size();
        }
        if (i < 2) continue;
        // Corner 2 writes indices 0 to 2 with the triangle 0, 1, 2; corner 3 writes 3 to 5 with 0,
        // 2, 3.
        triangles[i * 3 - 6] = 0;
        triangles[i * 3 - 5] = static_cast<std::uint16_t>(i - 1);
        triangles[i * 3 - 4] = static_cast<std::uint16_t>(i);
    }
    painter.Triangles({vertices.data(), count}, {triangles.data(), (count - 2) * 3}, picture, Blend::Cover);
}

// ---- Texts ----

void CanvasPainter::PaintText(const Text& text) {
    const Color tint = GetTint(text);
    // The outline takes the text's alpha too, or it would stay behind when the text fades out.
    const Color outline = text.GetOutlineColor() * Faded(tint, text.GetAlpha());
    for (const TextRun& run : text.GetRuns()) {
        const Color color = text.GetColorOf(run) * tint;
        if (run.sprite >= 0) {
            const SpriteRef sprite = text.GetSprite(run.sprite);
            if (!sprite || !sprite->picture) continue;
            Rect area = run.area;  // as high as the line, of which the picture takes what letters would
            area.height = run.style.size;
            area.y = run.area.Center().y - area.height / 2;
            // White leaves the picture its own colours; only the alpha follows the text.
            PaintPolygon(CornersOf(area), {1, 1, 1, color.a}, sprite->picture, area, PartOf(*sprite));
            continue;
        }
        // The outline comes first, so that the letters cover its inner half. At size 28 it is 2
        // units wide.
        if (outline.a > 0) PaintRun(run, outline, run.style.size / 14);
        PaintRun(run, color, 0);
    }
}

void CanvasPainter::PaintRun(const TextRun& run, const Color& color, float outline) {
    const Font& font = Font::Get(run.style.bold);
    const float size = run.style.size, ascent = font.GetAscent() * size;
    // The left end of the baseline, one ascent below the run's upper edge.
    const Vec2 start{run.area.x, run.area.Max().y - ascent};
    const auto pen = painter.Find(widget->place.At(start));
    const auto end = painter.Find(widget->place.At(start + Vec2{run.area.width, 0}));
    const auto top = painter.Find(widget->place.At(start + Vec2{0, ascent}));
    if (!pen || !end || !top || run.area.width <= 0) return;
    // Three points stand for the whole run: in perspective its letters are all spaced by the
    // average between its ends.
    const Vec2 right = (*end - *pen) / run.area.width, down = (*pen - *top) / ascent;  // pixels for a unit
    constexpr float Smallest = 3, Largest = 400;
    const float pixels = size * Length(down);
    if (!(pixels >= Smallest)) return;  // nor when they are no number
    // Names beside the picture may be near the camera: their large letters would drive out all others.
    const auto pixelAt = [&](float x, float y) { return *pen + right * x + down * y; };
    const float after = run.area.width + size, above = -ascent - size;
    // A margin of one letter size on all sides holds slanted letters, outlines and the underline.
    // The test comes before the glyphs are fetched, so runs off the target cost none.
    const Vec2 around[] = {pixelAt(-size, size), pixelAt(after, size), pixelAt(after, above), pixelAt(-size, above)};
    if (!painter.IsOnTarget(around)) return;

    // Rounds to quarters of a pixel, so that nearly equal sizes share their glyphs: 17.3 becomes
    // 17.25, which the style holds as 69.
    const float drawnSize = std::round(std::min(pixels, Largest) * 4) / 4;
    const GlyphStyle style{
        .bold = run.style.bold,
        .italic = run.style.italic,
        .size = static_cast<int>(drawnSize * 4),
        .outline = outline > 0 ? std::max(1, static_cast<int>(std::round(outline * drawnSize / size))) : 0};
    // Letters on upright texts lie on whole pixels: that keeps them sharp. A text that folds is squeezed as a whole.
    const bool isSqueezed = std::abs(right.x - Length(down)) > 0.01f * right.x;
    const bool isUpright =
        std::abs(right.y) < 1e-3f && std::abs(down.x) < 1e-3f && right.x > 0 && !isSqueezed && pixels <= Largest;
    // A glyph's corners are in pixels at the drawn size. Upright letters are copied one to one;
    // others are scaled to their true size, also beyond `Largest`.
    const Vec2 across = isUpright ? Vec2{1, 0} : right * (size / drawnSize);
    const Vec2 along = isUpright ? Vec2{0, 1} : down * (size / drawnSize);
    Vec2 at = *pen;
    float passed = 0;
    for (std::string_view rest = run.text; !rest.empty();) {
        const char32_t letter = NextCharacter(rest);
        const Glyph& glyph = target.GetGlyphs().Get(letter, style);
        const float advance = font.GetAdvance(letter) * size;
        // A letter without a page draws nothing but still moves the pen.
        if (glyph.page) {
            const Vec3 middle = widget->place.At({run.area.x + passed + advance / 2, run.area.Center().y});
            Color own = glyph.hasColors ? Color{1, 1, 1, color.a} : color;
            own.a *= widget->appearance.fade.AlphaAt({middle.x, middle.y});
            // Only the copy is rounded. The pen keeps its fractions, so that errors don't add up
            // along the line.
            const Vec2 origin = isUpright ? Vec2{std::round(at.x), std::round(at.y)} : at;
            std::array<Vec2, 4> corners = CornersOf(glyph.area);
            for (Vec2& corner : corners) corner = origin + across * corner.x + along * corner.y;
            painter.Quad(corners, own, glyph.page, glyph.part);
        }
        at += right * advance;
        passed += advance;
    }
    if (run.style.underlined) {
        // Lies below the baseline: at size 50 from 3 to 6 units under it.
        PaintPolygon(CornersOf({start.x, start.y - size * 0.12f, run.area.width, size * 0.06f}), color);
    }
}

}  // namespace Engine
