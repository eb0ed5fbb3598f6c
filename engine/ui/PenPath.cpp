/*
 * Reads small drawings from text and measures how far a point is from their ink. The constructor
 * cuts the text at semicolons, and `Add` sorts each part by its first character into strokes,
 * rings, discs or holes. `DistanceTo` takes the least distance to all of these and applies the
 * holes last.
 */
#include "engine/ui/PenPath.h"

#include <algorithm>
#include <charconv>
#include <numbers>

namespace Engine {

namespace {

std::vector<float> ReadNumbers(std::string_view text) {
    std::vector<float> numbers;
    // What can't begin a number is skipped, letters and commas included. So is the one character
    // behind a number, which is why numbers need a separator: "1-2" gives 1 and 2.
    for (const char* at = text.data(); at < text.data() + text.size(); ++at) {
        float number = 0;
        const auto [end, error] = std::from_chars(at, text.data() + text.size(), number);
        if (error != std::errc()) continue;
        numbers.push_back(number);
        at = end;
    }
    return numbers;
}

}  // namespace

PenPath::PenPath(std::string_view text) {
    while (!text.empty()) {
        const std::string_view part = text.substr(0, text.find(';'));
        Add(part);
        text.remove_prefix(std::min(part.size() + 1, text.size()));
    }
}

// Expects a part that isn't empty, with three numbers for a circle and five for rays.
void PenPath::Add(std::string_view part) {
    const std::vector<float> n = ReadNumbers(part);
    switch (part.front()) {
        case 'o':
            return rings.push_back({{n[0], n[1]}, n[2]});
        case 'd':
            return discs.push_back({{n[0], n[1]}, n[2]});
        case 'h':
            return holes.push_back({{n[0], n[1]}, n[2]});
        case '*':
            for (float i = 0; i < n[4]; ++i) {
                const float angle = i / n[4] * 2 * std::numbers::pi_v<float>;
                // Angle 0 points to (0, 1), down the sheet. Of 8 rays, the third has a quarter
                // turn and points right.
                const Vec2 middle{n[0], n[1]}, way{std::sin(angle), std::cos(angle)};
                strokes.push_back({{middle + way * n[2], middle + way * n[3]}});
            }
            return;
        default:
            Stroke stroke{{}, part.front() == 'f'};
            for (std::size_t i = 0; i + 1 < n.size(); i += 2) stroke.points.push_back({n[i], n[i + 1]});
            // Closes the outline, without which the inside test would miss a side.
            if (stroke.isFilled) stroke.points.push_back(stroke.points.front());
            strokes.push_back(std::move(stroke));
    }
}

float PenPath::DistanceTo(Vec2 point) const {
    // No distance comes out greater than the sheet's side.
    float nearest = Sheet;
    for (const auto& [middle, radius] : rings) {
        nearest = std::min(nearest, std::abs(Distance(point, middle) - radius));
    }
    for (const auto& [middle, radius] : discs) nearest = std::min(nearest, Distance(point, middle) - radius);
    for (const Stroke& stroke : strokes) {
        bool isInside = false;
        for (std::size_t i = 0; i + 1 < stroke.points.size(); ++i) {
            const Vec2 from = stroke.points[i], way = stroke.points[i + 1] - from;
            // The lower limit avoids a division by zero where two points of a stroke coincide.
            const float along = std::clamp(Dot(point - from, way) / std::max(LengthSquared(way), 1e-6f), 0.0f, 1.0f);
            nearest = std::min(nearest, Distance(point, from + way * along));
            const bool crosses = (from.y > point.y) != (from.y + way.y > point.y);
            // Counts the sides to the right of the point: an odd number means inside. A side that
            // crosses the point's height can't be level, so `way.y` isn't 0 here.
            if (crosses && point.x < from.x + way.x * (point.y - from.y) / way.y) isInside = !isInside;
        }
        if (stroke.isFilled && isInside) nearest = std::min(nearest, 0.0f);
    }
    // Must come last, since a hole cuts into everything: 1 from the middle of a hole of radius 3,
    // the distance is at least 2.
    for (const auto& [middle, radius] : holes) nearest = std::max(nearest, radius - Distance(point, middle));
    return nearest;
}

}  // namespace Engine
