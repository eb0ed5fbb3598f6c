#include "engine/render/PictureFile.h"

#include <SDL2/SDL_image.h>

#include "engine/core/Log.h"
#include "engine/render/SdlHandle.h"

namespace Engine {

namespace {

constexpr std::string_view PngStart = "\x89PNG\r\n\x1a\n";
constexpr std::string_view JpegStart = "\xFF\xD8";
constexpr std::string_view JpegScan = "\xFF\xDA";
constexpr std::string_view JpegEnd = "\xFF\xD9";

int ReadNumber(std::string_view bytes, std::size_t at, int length) {
    std::uint32_t number = 0;
    for (int i = 0; i < length; ++i)
        number = number << 8 | static_cast<std::uint8_t>(bytes[at + static_cast<std::size_t>(i)]);
    return static_cast<int>(std::min<std::uint32_t>(number, INT_MAX));
}

struct FileInfo {
    /// The loader of that one format. `IMG_LoadTyped_RW` would choose by the content, whatever type it is told.
    SDL_Surface* (*load)(SDL_RWops*) = nullptr;
    int width = 0, height = 0, scans = 0;
};

/// Size as the file's head tells it: what a few bytes can blow up to must be known before decoding.
FileInfo ReadPngInfo(std::string_view bytes) {
    // The decoder passes over what stands before the head, and finds another size behind it.
    if (bytes.size() < 24 || bytes.substr(12, 4) != "IHDR") return {};
    return {IMG_LoadPNG_RW, ReadNumber(bytes, 16, 4), ReadNumber(bytes, 20, 4)};
}

/// Never too few: what only looks like the beginning of a scan counts, too.
int CountScans(std::string_view bytes) {
    int scans = 0;
    for (auto at = bytes.find(JpegScan); at != bytes.npos; at = bytes.find(JpegScan, at + 1)) ++scans;
    return scans;
}

FileInfo ReadJpegInfo(std::string_view bytes) {
    for (std::size_t at = 2; at + 9 <= bytes.size();) {
        if (bytes[at] != '\xFF') return {};
        const int marker = ReadNumber(bytes, at + 1, 1);
        const bool isFrame = marker >= 0xC0 && marker <= 0xCF && marker != 0xC4 && marker != 0xC8 && marker != 0xCC;
        if (isFrame) {
            // Cameras write baseline, extended or progressive frames. Arithmetic coding takes seconds for a small file.
            if (marker > 0xC2) return {};
            // The decoder fills in the missing rest of a cut file, so the end is looked for here.
            if (bytes.find(JpegEnd, at) == std::string_view::npos) return {};
            return {IMG_LoadJPG_RW, ReadNumber(bytes, at + 7, 2), ReadNumber(bytes, at + 5, 2),
                    CountScans(bytes.substr(at))};
        }
        // The decoder passes over a marker without a length, and finds another frame behind it.
        if (marker < 0xC0 || (marker >= 0xD0 && marker <= 0xD9)) return {};
        at += marker == 0xFF ? 1 : 2 + static_cast<std::size_t>(ReadNumber(bytes, at + 2, 2));
    }
    return {};
}

FileInfo ReadInfo(std::string_view bytes) {
    if (bytes.starts_with(PngStart)) return ReadPngInfo(bytes);
    if (bytes.starts_with(JpegStart)) return ReadJpegInfo(bytes);
    return {};
}

/// Lets a text take what SDL writes.
SDL_RWops* WriteTo(std::string& text) {
    SDL_RWops* ops = SDL_AllocRW();
    ops->hidden.unknown.data1 = &text;
    ops->write = [](SDL_RWops* self, const void* data, std::size_t size, std::size_t count) {
        static_cast<std::string*>(self->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
        return count;
    };
    ops->close = [](SDL_RWops* self) {
        SDL_FreeRW(self);
        return 0;
    };
    return ops;
}

}  // namespace

std::shared_ptr<Picture> ToPicture(std::string name, const SDL_Surface& surface) {
    auto picture = std::make_shared<Picture>(Picture{std::move(name), surface.w, surface.h, {}});
    const auto row = static_cast<std::size_t>(surface.w) * 4;
    picture->pixels.resize(row * static_cast<std::size_t>(surface.h));
    const auto* from = static_cast<const std::uint8_t*>(surface.pixels);
    for (std::size_t y = 0; y < static_cast<std::size_t>(surface.h); ++y) {
        std::memcpy(&picture->pixels[y * row], from + y * static_cast<std::size_t>(surface.pitch), row);
    }
    return picture;
}

SurfaceHandle Scale(SurfaceHandle surface, int width, int height) {
    while (surface->w != width || surface->h != height) {
        // By halves, else most pixels of a large picture would be left out.
        SurfaceHandle next = MakeSurface(std::max(width, surface->w / 2), std::max(height, surface->h / 2));
        SDL_SoftStretchLinear(surface.get(), nullptr, next.get(), nullptr);
        surface = std::move(next);
    }
    return surface;
}

PictureRef DecodePicture(std::string name, std::string_view bytes, const PictureLimits& limits, std::string* error) {
    const auto refuse = [&name, error](std::string_view why) {
        if (error) {
            *error = why;
        } else {
            Log::Error("The picture \"{}\" can't be read: {}", name, why);
        }
        return nullptr;
    };
    if (!limits.takesPng && !bytes.starts_with(JpegStart)) return refuse("it is no JPEG file");
    const FileInfo info = ReadInfo(bytes);
    if (!info.load) return refuse("it is no whole PNG or JPEG file of a usual kind");
    if (info.width < 1 || info.height < 1 || info.width > limits.side || info.height > limits.side) {
        return refuse(fmt::format("it has {} x {} pixels", info.width, info.height));
    }
    if (info.scans > limits.scans) return refuse(fmt::format("it has {} scans", info.scans));
    SDL_RWops* file = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    SurfaceHandle pixels(info.load(file));
    SDL_RWclose(file);
    if (!pixels) return refuse(SDL_GetError());
    if (pixels->format->format != SDL_PIXELFORMAT_RGBA32) {
        pixels.reset(SDL_ConvertSurfaceFormat(pixels.get(), SDL_PIXELFORMAT_RGBA32, 0));
    }
    return ToPicture(std::move(name), *pixels);
}

std::string EncodePng(SDL_Surface& surface) {
    std::string bytes;
    IMG_SavePNG_RW(&surface, WriteTo(bytes), 1);
    return bytes;
}
std::string EncodePng(const Picture& picture) { return EncodePng(*ViewAsSurface(picture)); }

std::string EncodeJpeg(const Picture& picture, int quality) {
    std::string bytes;
    IMG_SaveJPG_RW(ViewAsSurface(picture).get(), WriteTo(bytes), 1, quality);
    return bytes;
}

PictureRef CutPicture(const Picture& picture, const Rect& area, int width, int height) {
    const auto clip = [](float at, int end) { return std::clamp(static_cast<int>(std::lround(at)), 0, end); };
    const int left = std::min(clip(area.x, picture.width), picture.width - 1);
    const int top = std::min(clip(area.y, picture.height), picture.height - 1);
    const int right = std::max(left + 1, clip(area.x + area.width, picture.width));
    const int bottom = std::max(top + 1, clip(area.y + area.height, picture.height));
    SDL_Rect part{left, top, right - left, bottom - top};
    SurfaceHandle cut = MakeSurface(part.w, part.h);
    const SurfaceHandle whole = ViewAsSurface(picture);
    SDL_SetSurfaceBlendMode(whole.get(), SDL_BLENDMODE_NONE);
    SDL_BlitSurface(whole.get(), &part, cut.get(), nullptr);
    return ToPicture(picture.name, *Scale(std::move(cut), width, height));
}

}  // namespace Engine
