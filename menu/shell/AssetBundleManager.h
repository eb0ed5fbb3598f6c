// `AssetBundleManager`: keeps the downloaded bundles in step with the content server. It has no user interface: the
// start-up sequence calls it in this order, and owns every question and message.
//
//     SetAssetBundleVersion("12");                             // which folder of the server belongs to this program
//     co_await DownloadLatestInfo(progress);                   // what the server has; empty when it worked
//     LoadCurrentInfo();                                       // what has been downloaded
//     auto missing = CheckUpdate();
//     const auto left = co_await UpdateAssetBundle(missing, progress);
//     const auto invalid = co_await ValidateAssetBundle(progress);
//
// The server's "AssetBundleInfo.json" names each bundle with its "FileHash" (MD5), "Size" and "Version". The local one
// holds hash and version of what was downloaded completely, and is written after each bundle: a download that broke off
// goes on where it was.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/core/Task.h"

namespace Menu::Shell::AssetBundleManager {

/// The progress from 0 to 1, and the bundle that is loaded or checked now.
using BundleProgress = std::function<void(float progress, const std::string& bundle)>;

std::string GetAssetBundleServerUrl();
std::string GetCurrentInfoPath();
void SetAssetBundleVersion(std::string version);

/// Returns the error, or an empty text when it worked.
Engine::Task<std::string> DownloadLatestInfo(std::function<void(float progress)> onProgress);
void LoadCurrentInfo();

/// The bundles whose latest version isn't here, in the server's order.
std::vector<std::string> CheckUpdate();
/// The bundles that were downloaded and that the server doesn't have any more.
std::vector<std::string> CheckUnused();
/// In bytes.
std::int64_t GetDownloadSize(const std::vector<std::string>& bundles);

struct UpdateResult {
    /// The reason why the download stopped; empty when all bundles are here.
    std::string failure;
    /// The bundles that weren't fetched.
    std::vector<std::string> missing;
};
/// Several are under way at once, and count as downloaded in their order.
Engine::Task<UpdateResult> UpdateAssetBundle(std::vector<std::string> bundles, BundleProgress onProgress);

/// Compares every file with its hash, in the background. Returns the bundles that are damaged or missing.
Engine::Task<std::vector<std::string>> ValidateAssetBundle(BundleProgress onProgress);

/// Lower-case hexadecimal digits; empty when there is no such file.
std::string CalculateHash(const std::string& path);

}  // namespace Menu::Shell::AssetBundleManager
