// Draws painted ground. To an onlooker who looks along an axis of the world a row of pixels is equally far away
// everywhere: it is one row of the picture, stretched. As triangles the same would take four times as long.
#include "engine/render/GroundPicture.h"
#include "engine/render/Painter.h"

namespace Engine {

namespace {

using Pixel = std::uint32_t;

/// Between two pixels, all four parts at once; `part` goes up to 256.
Pixel Mix(Pixel a, Pixel b, std::uint32_t part) {
    constexpr Pixel Even = 0x00FF00FF;
    const Pixel even = (a & Even) * (256 - part) + (b & Even) * part;
    const Pixel odd = (a >> 8 & Even) * (256 - part) + (b >> 8 & Even) * part;
    return (even >> 8 & Even) | (odd & ~Even);
}

/// Mixes two rows, pixel by pixel.
void Mix(std::span<const Pixel> row, std::span<const Pixel> next, std::uint32_t part, std::vector<Pixel>& to) {
    to.resize(row.size());
    for (std::size_t i = 0; i < row.size(); ++i) to[i] = Mix(row[i], next[i], part);
}

/// `first`: the place in the row that the first pixel shows; the others follow in steps. What lies beyond the row's
/// ends looks like them.
void Stretch(std::span<const Pixel> row, double first, double step, std::span<Pixel> to) {
    constexpr double One = 65536;
    const auto start = static_cast<std::int64_t>(first * One), forward = static_cast<std::int64_t>(step * One);
    const auto last = static_cast<std::int64_t>(row.size() - 2) << 16 | 0xFFFF;
    const auto at = [&](std::size_t i) { return start + forward * static_cast<std::int64_t>(i); };
    const auto isBeyond = [&](std::size_t i) { return at(i) < 0 || at(i) > last; };
    const auto get = [&row](std::uint32_t place) {
        return Mix(row[place >> 16], row[(place >> 16) + 1], place >> 8 & 0xFF);
    };
    std::size_t from = 0, end = to.size();
    for (; from < end && isBeyond(from); ++from) to[from] = at(from) < 0 ? row.front() : row.back();
    for (; end > from && isBeyond(end - 1); --end) to[end - 1] = at(end - 1) < 0 ? row.front() : row.back();
    auto place = static_cast<std::uint32_t>(at(from));
    for (std::size_t i = from; i < end; ++i, place += static_cast<std::uint32_t>(forward)) to[i] = get(place);
}

}  // namespace

void Painter::Ground(const GroundPicture& ground) {
    const int width = static_cast<int>(frame.target.x), height = static_cast<int>(frame.target.y);
    const float facing = view.right.x > 0 ? 1 : -1;
    if (view.orthographic || std::abs(view.right.x) < 0.999f) return;  // no camera of the game does

    SDL_Texture* canvas = target.GetCanvas(width, height);
    void* pixels = nullptr;
    int pitch = 0;
    if (!canvas || SDL_LockTexture(canvas, nullptr, &pixels, &pitch) != 0) return;
    std::vector<Pixel> mixed;
    int horizon = height;  // the first row that shows ground
    for (int y = height - 1; y >= 0; --y) {
        const float up =
            (frame.screen.y * (1 - (static_cast<float>(y) + 0.5f) / frame.target.y) - view.center.y) / view.scale;
        const Vec3 ray = view.forward + view.up * up;
        if (ray.y > -1e-3f) break;
        horizon = y;
        const float distance = -view.eye.y / ray.y;
        const float z = view.eye.z + ray.z * distance;
        const float pixel = distance / view.scale * frame.screen.x / frame.target.x;  // how much of the ground it shows
        const float left = view.eye.x - facing * (view.center.x / view.scale * distance - pixel / 2);

        const float finest = static_cast<float>(ground.levels[0].side) / ground.size;
        const auto& level = ground.levels[pixel * finest < 1.5f ? 0 : pixel * finest < 3 ? 1 : 2];
        const float fineness = static_cast<float>(level.side) / ground.size;
        const float row =
            std::clamp((ground.size / 2 - z) * fineness - 0.5f, 0.0f, static_cast<float>(level.side) - 1.01f);
        const auto side = static_cast<std::size_t>(level.side), above = static_cast<std::size_t>(row);
        // Only the part of the rows that is seen.
        const float from = (left + ground.size / 2) * fineness - 0.5f, step = facing * pixel * fineness;
        const float to = from + step * static_cast<float>(width);
        const auto edge = [side](float at) {
            return static_cast<std::size_t>(std::clamp(at, 0.0f, static_cast<float>(side - 2)));
        };
        const std::size_t first = edge(std::min(from, to)), count = edge(std::max(from, to)) + 2 - first;
        const std::span all(level.pixels.get(), side * side);
        Mix(all.subspan(above * side + first, count), all.subspan((above + 1) * side + first, count),
            static_cast<std::uint32_t>((row - static_cast<float>(above)) * 256), mixed);
        auto* line = reinterpret_cast<Pixel*>(static_cast<std::uint8_t*>(pixels) + y * pitch);
        Stretch(mixed, from - static_cast<float>(first), step, {line, static_cast<std::size_t>(width)});
    }
    SDL_UnlockTexture(canvas);
    if (horizon == height) return;
    list.Add(Layer::Ground, 0, [canvas, horizon, width, height](SDL_Renderer& renderer) {
        const SDL_Rect part{0, horizon, width, height - horizon};
        SDL_RenderSetClipRect(&renderer, nullptr);
        SDL_RenderCopy(&renderer, canvas, &part, &part);
    });
}

}  // namespace Engine
