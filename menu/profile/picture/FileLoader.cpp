/*
 * Brings pictures from the phone into memory and passes the cut-out part on through one file per
 * user. SaveImage writes that file, and TakeCut reads and deletes it, so a cut is handed over
 * once. Reading a picked file and reading a cut share LoadFile.
 */
#include "menu/profile/picture/FileLoader.h"

#include <filesystem>

#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Worker.h"
#include "engine/device/Device.h"
#include "engine/device/FileExchange.h"
#include "engine/device/Folders.h"
#include "engine/render/PictureFile.h"

namespace Menu::Profile {

using namespace Engine;

Task<std::optional<PictureRef>> FileLoader::GetFile() {
    const std::string path = co_await Device::Current().files.PickFile({"image/png", "image/jpg", "image/jpeg"});
    if (path.empty()) co_return std::nullopt;
    co_return LoadFile(path);
}

PictureRef FileLoader::LoadFile(const std::string& path) {
    // 64 << 20 is 67,108,864 bytes, or 64 MB.
    constexpr std::size_t LargestFile = 64 << 20;
    const auto bytes = Files::Read(path, LargestFile);
    if (!bytes) return nullptr;
    Log::Info("File picked: {}", Files::LastPart(path));
    return DecodePicture(std::string(Files::LastPart(path)), *bytes);
}

std::string FileLoader::GetCutFile(int userId) {
    return fmt::format("{}/ProfilePicture/customimage_{}.jpg", GetFolders().data, userId);
}

PictureRef FileLoader::TakeCut(int userId) {
    const std::string file = GetCutFile(userId);
    const PictureRef cut = LoadFile(file);
    std::error_code ignored;
    // Removed even when it couldn't be decoded, so a broken file doesn't come back at the next
    // call.
    std::filesystem::remove(file, ignored);
    return cut;
}

Task<> FileLoader::SaveImage(PictureRef picture, Rect area, int userId) {
    constexpr int Side = 512;
    const std::string file =
        co_await OnWorker([picture, area] { return EncodeJpeg(*CutPicture(*picture, area, Side, Side)); });
    Files::Write(GetCutFile(userId), file);
}

SpriteRef FileLoader::MakeSprite(const PictureRef& picture, const Rect& area) {
    return std::make_shared<const Sprite>(Sprite{.name = picture->name, .picture = picture, .area = area});
}

}  // namespace Menu::Profile
