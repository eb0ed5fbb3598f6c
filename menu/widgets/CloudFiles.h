// Pictures and texts of the content server: banners and bodies of news, pictures that players uploaded. What was
// fetched once stays on the device, and is fetched again when the back end names another digest.
//
//     const SpriteRef banner = co_await MenuUtility::GetCloudImageV2("NewsInfo", news.banner(), news.banner_hash());
//
// There is none when it can't be had.
#pragma once

#include <string>

#include "engine/assets/Picture.h"
#include "engine/core/Task.h"

namespace Menu::MenuUtility {

struct CloudSettings {
    /// The content server's address, where it isn't the one that has the asset bundles.
    std::string cloudUrl;
    /// Stands before and behind every stored picture: 14 characters.
    std::string imageMarker = "trivanta-image";
    /// MD5 of the stored file of the picture that the server gives where it has none.
    std::string invalidImageHash;
};
/// A setting of the build: see app/BuildSettings.cpp.
inline CloudSettings cloudSettings;

/// `type` is a folder of the server's, "NewsInfo" or "ProfilePicture"; `hash` the MD5 that the back end names.
Engine::Task<Engine::SpriteRef> GetCloudImageV2(std::string type, std::string filename, std::string hash);
/// An older way to fetch a picture: what is stored is never fetched again.
Engine::Task<Engine::SpriteRef> GetCloudImage(std::string type, std::string filename);
/// Empty when it can't be had.
Engine::Task<std::string> GetCloudStringV2(std::string type, std::string filename, std::string hash);
/// Lets go of the pictures of one type, or of all.
void ClearCloudSpriteDictionary(const std::string& type = "");

}  // namespace Menu::MenuUtility
