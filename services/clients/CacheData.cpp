// Each file is one raw DEFLATE stream and nothing else.
#include "services/clients/CacheData.h"

#include <stdexcept>

#include "engine/core/Deflate.h"
#include "engine/core/Files.h"
#include "engine/device/Folders.h"

namespace Services::CacheData {

namespace {

// 64 << 20 is 67,108,864 bytes. It bounds the packed file as read, the unpacked result, and the
// bytes given to SaveFile.
constexpr std::size_t largestBlob = 64 << 20;

/// Empty when there can't be such a file.
std::string PathOf(std::string_view fileName) {
    // "a/b" fails because its last part is "b", so a name can't lead into another folder.
    const bool isName = Engine::Files::SafeRelativePath(fileName) && Engine::Files::LastPart(fileName) == fileName;
    return isName && !FolderPath().empty() ? fmt::format("{}/{}", FolderPath(), fileName) : "";
}

}  // namespace

const std::string& FolderPath() { return Engine::GetFolders().cache; }

// True says only that the file is there; LoadFile can still throw when the content doesn't unpack.
bool CheckExist(std::string_view fileName) {
    const std::string path = PathOf(fileName);
    return !path.empty() && Engine::Files::Exists(path);
}

std::string LoadFile(std::string_view fileName) {
    const std::string path = PathOf(fileName);
    const auto packed = path.empty() ? std::nullopt : Engine::Files::Read(path, largestBlob);
    // A refused name, a failed read and a failed unpacking all end as an empty optional, so one
    // throw covers them.
    auto bytes = packed ? Engine::Inflate(*packed, largestBlob) : std::nullopt;
    if (!bytes) throw std::runtime_error(fmt::format("The cache has no \"{}\" that can be read", fileName));
    return std::move(*bytes);
}

void SaveFile(std::string_view fileName, std::string_view bytes) {
    const std::string path = PathOf(fileName);
    // The size is checked before packing, so an oversized blob never touches the old file.
    if (path.empty() || bytes.size() > largestBlob)
        throw std::runtime_error(fmt::format("The cache can't keep \"{}\"", fileName));
    Engine::Files::Write(path, Engine::Deflate(bytes));
}

}  // namespace Services::CacheData
