// Pictures and texts of the content server: banners and bodies of news, pictures that players uploaded. Files are kept
// on the device, and are downloaded again when the back end sends another hash.
//
//     const SpriteRef banner = co_await MenuUtility::GetCloudImageV2("NewsInfo", news.banner(), news.banner_hash());
//
// Returns none when the file can't be downloaded.
#pragma once

#include <string>

#include "engine/assets/Picture.h"
#include "engine/core/Task.h"

namespace Menu::MenuUtility {

struct CloudSettings {
    /// The address of the content server, if it isn't the one with the asset bundles.
    std::string cloudUrl;
    /// 14 characters before and after every stored picture.
    std::string imageMarker = "trivanta-image";
    /// The MD5 of the file that the server sends in place of a missing picture.
    std::string invalidImageHash;
};
/// A setting of the build: see app/BuildSettings.cpp.
inline CloudSettings cloudSettings;

/// `type` is a folder of the server's, "NewsInfo" or "ProfilePicture"; `hash` the MD5 that the back end names.
Engine::Task<Engine::SpriteRef> GetCloudImageV2(std::string type, std::string filename, std::string hash);
/// Older: a picture that is stored is never downloaded again.
Engine::Task<Engine::SpriteRef> GetCloudImage(std::string type, std::string filename);
/// Empty when the text can't be downloaded.
Engine::Task<std::string> GetCloudStringV2(std::string type, std::string filename, std::string hash);
/// Lets go of the pictures of one type, or of all.
void ClearCloudSpriteDictionary(const std::string& type = "");

}  // namespace Menu::MenuUtility
