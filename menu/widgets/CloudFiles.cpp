/*
 * Loads pictures and texts from the content server and keeps copies in the device's data folder. A
 * request is turned into a relative path, waits for write permission, then looks for a copy it can
 * use and downloads one only when there is none. The V2 functions accept a stored copy when its
 * MD5 equals the hash they were given, while the older picture function accepts whatever is
 * stored. Two collections live between calls: finished sprites, and path and digest pairs of files
 * that could not be decoded. Both are emptied at teardown.
 */
#include "menu/widgets/CloudFiles.h"

#include <map>
#include <set>

#include "client/device/WritePermission.h"
#include "engine/core/App.h"
#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/device/Folders.h"
#include "engine/net/Http.h"
#include "engine/render/PictureFile.h"
#include "services/clients/ServiceConnections.h"

namespace Menu::MenuUtility {

using Engine::SpriteRef;
using Engine::Task;

namespace {

// The key is the path from `PathOf`, such as "NewsInfo/banner.trv". It holds no hash, so an entry
// answers for its name until it is cleared.
std::map<std::string, SpriteRef> cloudSpriteDictionary;  // by type and file name
/// The names and digests of files that are no pictures. A lobby asks for its players' pictures every second.
std::set<std::pair<std::string, std::string>> refused;

void Clear() {
    cloudSpriteDictionary.clear();
    refused.clear();
}
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

constexpr std::string_view PlayersPictures = "ProfilePicture";
// 32 << 20 is 33,554,432 bytes. The limit holds for downloads and for reading stored files.
constexpr std::size_t LargestFile = 32 << 20;
constexpr double Patience = 20;  // seconds

/// The path under which a file of the server is kept. Empty when the name would lead out of the folder: names can come
/// from other players.
std::string PathOf(const std::string& type, const std::string& filename, std::string_view extension) {
    // The file name is checked alone as well as behind its type: "NewsInfo/../x" stays within the
    // data folder, but leaves the folder of its type.
    std::string name = type + "/" + filename;
    if (!Engine::Files::SafeRelativePath(filename) || !Engine::Files::SafeRelativePath(name)) {
        Engine::Log::Warning("No file of the content server can be called {}", name);
        return {};
    }
    if (!extension.empty()) {
        const std::size_t dot = name.rfind('.');
        // Only a dot behind the last slash starts an extension. "NewsInfo/banner.png" becomes
        // "NewsInfo/banner.trv", while "NewsInfo/a.b/banner" keeps its folder and becomes
        // "NewsInfo/a.b/banner.trv".
        if (dot != name.npos && dot > name.rfind('/')) name.resize(dot);
        name += extension;
    }
    return name;
}

/// Nothing when the server has no such file, or can't be reached.
Task<std::string> Fetch(std::string type, std::string filename) {
    const std::string& own = cloudSettings.cloudUrl;
    std::string url = (own.empty() ? Services::ServiceConnections::Current().AssetBundleServerUrl : own) + "/";
    if (!type.empty()) url += type + "/";
    // Players' pictures lie one folder deeper on the server: "ProfilePicture/", the target's short
    // name, then the file name.
    if (type == PlayersPictures) url += std::string(Services::ServiceConnections::CurrentTargetShortName()) + "/";
    try {
        const auto answer =
            co_await Engine::Download(url + filename, {.timeout = Patience, .limit = LargestFile}).response;
        // A failed status and an empty body both give an empty string, which callers take as "no
        // file".
        co_return answer.IsSuccess() ? answer.body : "";
    } catch (const Engine::NetError&) {
        co_return "";
    }
}

Engine::PictureRef Decode(const std::string& type, const std::string& name, std::string_view bytes) {
    // The digest belongs to the pair, so the same bad bytes are decoded once, while new bytes
    // under the same name get another try.
    const std::pair file(name, Engine::Md5(bytes));
    if (refused.contains(file)) return nullptr;
    // The client uploads nothing but JPEG files, so a player's picture is one.
    const auto& limits = type == PlayersPictures ? Engine::ForeignJpeg : Engine::ForeignPicture;
    const Engine::PictureRef picture = Engine::DecodePicture(name, bytes, limits);
    if (!picture) refused.insert(file);
    return picture;
}

SpriteRef MakeSprite(const std::string& type, const std::string& name, std::string_view bytes) {
    const Engine::PictureRef picture = Decode(type, name, bytes);
    if (!picture) return nullptr;
    return std::make_shared<const Engine::Sprite>(
        Engine::Sprite{.name = name,
                       .picture = picture,
                       .area = {0, 0, float(picture->width), float(picture->height)},
                       .pivot = {0, 0}});
}

std::optional<std::string> ReadStored(const std::string& name) {
    return Engine::Files::Read(Engine::GetFolders().data + "/" + name, LargestFile);
}
/// If the file can't be stored, it is downloaded again next time.
void Store(const std::string& name, std::string_view bytes) {
    Engine::Loop::Call("a file of the content server",
                       [&] { Engine::Files::Write(Engine::GetFolders().data + "/" + name, bytes); });
}

}  // namespace

// The strings are taken by value because the coroutine is suspended while it waits, and references
// could outlive what they refer to.
Task<SpriteRef> GetCloudImageV2(std::string type, std::string filename, std::string hash) {
    const std::string name = PathOf(type, filename, ".trv");
    // The name is tested first, so a bad one never gets as far as the permission check.
    if (name.empty() || !co_await Client::CheckWritePermission()) co_return nullptr;
    // Looked up after the wait above, so a sprite that another request added meanwhile is found.
    // The iterator is used before the next `co_await`, since the map may change during one.
    const auto known = cloudSpriteDictionary.find(name);
    if (known != cloudSpriteDictionary.end()) co_return known->second;
    // `Decode` records the MD5 of the content without markers, the same digest that `hash` is
    // compared with below. A file known to be no picture therefore costs neither a read nor a
    // download.
    if (refused.contains({name, hash})) co_return nullptr;

    const std::string& marker = cloudSettings.imageMarker;
    if (const auto stored = ReadStored(name)) {
        // Sizes are unsigned, so without this test the subtraction below would wrap for a file
        // shorter than two markers, which is 28 bytes with the default marker.
        if (stored->size() < 2 * marker.size()) {
            Engine::Log::Error("The stored picture {} is broken", name);
            co_return nullptr;
        }
        // Cuts off the markers without copying: of 1028 stored bytes, the 1000 from offset 14
        // remain. The view is valid as long as `stored` lives.
        const std::string_view content(stored->data() + marker.size(), stored->size() - 2 * marker.size());
        // On another digest control falls through to the download, whose result overwrites the
        // stored file.
        if (Engine::Md5(content) == hash) {
            const SpriteRef sprite = MakeSprite(type, name, content);
            if (sprite) cloudSpriteDictionary[name] = sprite;
            co_return sprite;
        }
    }
    const std::string content = co_await Fetch(type, filename);
    if (content.empty()) co_return nullptr;
    const std::string file = marker + content + marker;
    Store(name, file);
    if (Engine::Md5(file) == cloudSettings.invalidImageHash) co_return nullptr;
    const SpriteRef sprite = MakeSprite(type, name, content);
    // Null is never put into the map, because the lookup above would return it as a known sprite.
    if (sprite) cloudSpriteDictionary[name] = sprite;
    co_return sprite;
}

// With no extension given, the file keeps its own name and is stored without markers. This
// function doesn't use the sprite map, so a repeated call reads and decodes the file again.
Task<SpriteRef> GetCloudImage(std::string type, std::string filename) {
    const std::string name = PathOf(type, filename, "");
    if (name.empty() || !co_await Client::CheckWritePermission()) co_return nullptr;
    if (const auto stored = ReadStored(name)) co_return MakeSprite(type, name, *stored);
    const std::string content = co_await Fetch(type, filename);
    const Engine::PictureRef picture = content.empty() ? nullptr : Decode(type, name, content);
    if (!picture) co_return nullptr;
    // Whatever format arrived, a JPEG is stored. The sprite is made from these same bytes, so the
    // first showing looks like later ones read from the device.
    const std::string bytes = Engine::EncodeJpeg(*picture);
    Store(name, bytes);
    co_return MakeSprite(type, name, bytes);
}

Task<std::string> GetCloudStringV2(std::string type, std::string filename, std::string hash) {
    const std::string name = PathOf(type, filename, ".tvs");
    if (name.empty() || !co_await Client::CheckWritePermission()) co_return "";
    auto stored = ReadStored(name);
    // Texts carry no markers, so the digest is taken over the whole file.
    if (stored && Engine::Md5(*stored) == hash) co_return std::move(*stored);
    std::string content = co_await Fetch(type, filename);
    // A failed download leaves the older stored text in place, though the caller gets an empty
    // string.
    if (!content.empty()) Store(name, content);
    co_return content;
}

void ClearCloudSpriteDictionary(const std::string& type) {
    // The slash keeps a type from matching a longer one: "News" doesn't clear
    // "NewsInfo/banner.trv". The memory of refused files is left as it is.
    std::erase_if(cloudSpriteDictionary,
                  [&type](const auto& entry) { return type.empty() || entry.first.starts_with(type + "/"); });
}

}  // namespace Menu::MenuUtility
