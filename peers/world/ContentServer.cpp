/*
 * Answers requests for the list of bundles and for the bundles themselves from files in a folder.
 * ServeContent registers one path for the list and several for bundles, and all of them read
 * through the same function, so a change of folder in ContentServer takes effect with the next
 * request.
 */
#include "peers/world/ContentServer.h"

#include <fmt/ranges.h>

#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "engine/device/Folders.h"
#include "peers/BackEnd.h"

namespace Peers {

namespace {

using Engine::Json;

std::optional<std::string> Read(const ContentServer& content, const std::string& name) {
    const std::string& folder = content.folder.empty() ? Engine::GetFolders().shipped : content.folder;
    // The limit is 512 MiB: 512 shifted left by 20 bits.
    return Engine::Files::Read(folder + "/" + name, 512u << 20);
}

BackEnd::Reply ListBundles(const ContentServer& content) {
    // Without the file the list is empty, not an error.
    const Json all = Json::Parse(Read(content, "AssetBundleInfo.json").value_or("{}"));
    Json listed = Json::Parse("{}");
    for (const auto& [bundle, info] : all.Members()) {
        if (bundle.starts_with(content.listed)) listed.Set(bundle, info);
    }
    return listed.Write();
}

void ServeContent(BackEnd& backEnd) {
    auto& content = backEnd.Know<ContentServer>();
    backEnd.Answer("GET Android/{}/AssetBundleInfo.json",
                   [&](const BackEnd::Request&) { return ListBundles(content); });
    const auto sendBundle = [&content](const BackEnd::Request& request) -> BackEnd::Reply {
        // The first part is the {} after Android and doesn't belong to the name. From "x",
        // "background" and "a.bundle" comes "background/a.bundle", then "background/a".
        std::string name = fmt::format("{}", fmt::join(request.parts.begin() + 1, request.parts.end(), "/"));
        // Without a dot rfind gives npos, and min leaves the name as it is.
        name.resize(std::min(name.rfind('.'), name.size()));  // ".bundle"
        const auto bytes = Read(content, name);
        return bytes ? BackEnd::Reply(*bytes) : BackEnd::Reply(404);
    };
    std::string path = "GET Android/{}";
    // Appends one more {} each time, so the paths take names of one to six parts.
    for (int depth = 0; depth < 6; ++depth) backEnd.Answer(path += "/{}", sendBundle);
}
PEERS_SERVE(ServeContent);

}  // namespace
}  // namespace Peers
