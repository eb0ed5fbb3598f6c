/*
 * Compares the server's list of bundles with the list of what was downloaded, fetches what
 * differs, and checks the files against their MD5 hashes. The functions share one global state:
 * DownloadLatestInfo and LoadCurrentInfo fill its two lists, so they have to run before the
 * comparing and fetching. UpdateAssetBundle runs several Fetch tasks side by side and hands each
 * bundle that arrived to Record, which enters it in the local list and writes that to disk.
 */
#include "menu/shell/AssetBundleManager.h"

#include <atomic>
#include <cmath>

#include "engine/core/App.h"
#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "engine/core/Wait.h"
#include "engine/core/Worker.h"
#include "engine/device/Folders.h"
#include "engine/net/Http.h"
#include "engine/net/HttpStatus.h"
#include "services/clients/ServiceConnections.h"

namespace Menu::Shell::AssetBundleManager {

using Engine::Json;
using Engine::Task;

namespace {

constexpr const char* FolderName = "Android";
constexpr const char* InfoFileName = "AssetBundleInfo.json";
constexpr int Tries = 3;
constexpr double InfoTimeout = 20;              // seconds
constexpr std::size_t AtOnce = 6;               // bundles: else the way there and back takes longest
constexpr float SlowestNetwork = 62500;         // bytes in a second, which all of them share
constexpr double ShortestTimeout = 10;          // seconds: connecting takes its time, too
constexpr std::size_t LargestInfo = 16u << 20;  // bytes
// 2048 shifted by 20 bits is 2147483648, one more than a 32-bit int can hold, hence the ull.
constexpr std::size_t LargestBundle = 2048ull << 20;

/// The data that the start-up has collected. It exists until the program ends.
struct State {
    std::string version;
    Json latestInfo, currentInfo;
};
State state;

void Clear() { state = {}; }
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

std::string GetFolder() { return Engine::GetFolders().data + "/AssetBundle/"; }
std::string GetPath(const std::string& bundle) { return GetFolder() + bundle + ".bundle"; }

/// Why a request failed; empty when it didn't.
std::string WhyFailed(const Task<Engine::HttpResponse>& response) {
    try {
        // Get throws when no response came, and the handlers below turn that into text. A response
        // with a bad status, such as 404, gives a text that begins with "HTTP/1.1 404".
        const int status = response.Get().status;
        return response.Get().IsSuccess() ? ""
                                          : fmt::format("HTTP/1.1 {} {}", status, TextOf(Engine::HttpStatus(status)));
    } catch (const Engine::Canceled&) {
        return "Canceled";
    } catch (const std::exception& error) {
        return error.what();
    }
}

/// Yields why it failed, or nothing.
template <class Report>
Task<std::string> Wait(Engine::HttpDownload download, Report report) {
    while (!download.response.IsDone()) {
        co_await Engine::NextFrame();
        report(download.GetProgress());
    }
    co_return WhyFailed(download.response);
}

}  // namespace

std::string GetAssetBundleServerUrl() {
    // Until SetAssetBundleVersion has been called, the version from the program's options names
    // the folder. With version 12 the address ends in "/Android/12".
    const std::string version = state.version.empty() ? Engine::App::Current().GetOptions().version : state.version;
    return fmt::format("{}/{}/{}", Services::ServiceConnections::Current().AssetBundleServerUrl, FolderName, version);
}

std::string GetCurrentInfoPath() { return GetFolder() + InfoFileName; }

void SetAssetBundleVersion(std::string version) { state.version = std::move(version); }

std::string CalculateHash(const std::string& path) {
    return Engine::Files::Exists(path) ? Engine::Md5OfFile(path) : "";
}

// ---- What there is ----

Task<std::string> DownloadLatestInfo(std::function<void(float progress)> onProgress) {
    std::string failure;
    // A body that can't be parsed or isn't an object costs one of the three tries, just like a
    // broken connection. After the last try the caller gets the latest reason.
    for (int i = 0; i < Tries; ++i) {
        const std::string address = GetAssetBundleServerUrl() + "/" + InfoFileName;
        const auto download = Engine::Download(address, {.timeout = InfoTimeout, .limit = LargestInfo});
        failure = co_await Wait(download, onProgress);
        if (!failure.empty()) continue;
        state.latestInfo = Json::Parse(download.response.Get().body, &failure);
        if (!state.latestInfo.IsObject() && failure.empty()) failure = "It is no list of bundles";
        if (failure.empty()) break;
    }
    co_return failure;
}

void LoadCurrentInfo() {
    const auto text = Engine::Files::Read(GetCurrentInfoPath(), LargestInfo);
    // Without a local list this becomes an empty Json, in which CheckUpdate finds no bundle, so
    // that it asks for all of them.
    state.currentInfo = text ? Json::Parse(*text) : Json();
}

std::vector<std::string> CheckUpdate() {
    std::vector<std::string> updates;
    for (const auto& [bundle, latest] : state.latestInfo.Members()) {
        const Json& current = state.currentInfo[bundle];
        const Json& known = current["FileHash"];
        // A bundle needs an entry in the local list, even when its file is there. The recorded
        // hash is compared without opening the file, which is hashed only when the entry has no
        // FileHash. Damage on the disk is therefore found by ValidateAssetBundle, not here.
        const bool isHere = current.Exists() && (known.Exists() ? known.ToText() : CalculateHash(GetPath(bundle))) ==
                                                    latest["FileHash"].ToText();
        if (!isHere) updates.push_back(bundle);
    }
    return updates;
}

std::vector<std::string> CheckUnused() {
    std::vector<std::string> unused;
    for (const auto& [bundle, current] : state.currentInfo.Members()) {
        if (!state.latestInfo[bundle].Exists()) unused.push_back(bundle);
    }
    return unused;
}

std::int64_t GetDownloadSize(const std::vector<std::string>& bundles) {
    std::int64_t size = 0;
    for (const std::string& bundle : bundles) size += std::max(0, state.latestInfo[bundle]["Size"].ToInt());
    return size;
}

// ---- Fetching it ----

namespace {

Task<std::string> Fetch(std::string bundle, std::function<void(float progress)> onProgress, Engine::CancelToken token) {
    // The name comes from the server's list and becomes part of a local path, so it is checked
    // before GetPath uses it.
    if (!Engine::Files::SafeRelativePath(bundle)) co_return "\"" + bundle + "\" can't be the name of a bundle";
    const Json latest = state.latestInfo[bundle];
    const double size = latest["Size"].ToInt();
    // Assumes that six downloads share the slowest network. For 1,000,000 bytes that is 1,000,000
    // * 6 / 62,500 = 96, plus 1, so 97 seconds; 50,000 bytes would give 6, which the lower bound
    // raises to 10.
    const double timeout = std::max(ShortestTimeout, std::ceil(size * AtOnce / SlowestNetwork) + 1);
    std::string failure;
    for (int i = 0; i < Tries; ++i) {
        const std::string address = GetAssetBundleServerUrl() + "/" + bundle + ".bundle";
        failure = co_await Wait(
            Engine::Download(address,
                             {.file = GetPath(bundle), .timeout = timeout, .limit = LargestBundle, .token = token}),
            onProgress);
        if (failure.empty()) break;
    }
    co_return failure;
}

/// A bundle counts when the disk has it: a phone that goes out before would take an empty file for the bundle.
Task<> Record(std::string bundle) {
    // The list gets its entry only after Settle has finished with the file.
    co_await Engine::OnWorker([path = GetPath(bundle)] { Engine::Files::Settle(path); });
    const Json latest = state.latestInfo[bundle];
    state.currentInfo.Set(bundle, Json().Set("Version", latest["Version"]).Set("FileHash", latest["FileHash"]));
    Engine::Files::Write(GetCurrentInfoPath(), state.currentInfo.Write());
}

}  // namespace

Task<UpdateResult> UpdateAssetBundle(std::vector<std::string> bundles, BundleProgress onProgress) {
    const auto count = static_cast<float>(bundles.size());
    Engine::CancelSource fetchingAhead;
    std::vector<Task<std::string>> fetching;
    std::vector<Task<>> recording;  // the disk takes its time, and the next bundles come meanwhile
    std::string failure;
    while (failure.empty() && recording.size() < bundles.size()) {
        // Keeps up to six downloads ahead of the bundles handed to Record. With 10 bundles the
        // first six start together, and the seventh starts when the first has arrived, even if the
        // third was faster.
        while (fetching.size() < std::min(recording.size() + AtOnce, bundles.size())) {
            const auto report = [&, index = fetching.size()](float part) {
                // One bundle reports at a time, so the progress doesn't jump between files:
                // halfway through the second of 4 it is (0.5 + 1) / 4 = 0.375.
                if (index != recording.size()) return;  // it is told of the first one that isn't here
                onProgress((part + static_cast<float>(index)) / count, bundles[index]);
            };
            fetching.push_back(Fetch(bundles[fetching.size()], report, fetchingAhead.GetToken()));
        }
        failure = co_await fetching[recording.size()];
        if (failure.empty()) recording.push_back(Record(bundles[recording.size()]));
    }
    fetchingAhead.Cancel();  // the player may try again at once, and then they write the same files
    // The fetches report through references to the locals of this function, so they have to end
    // before it does.
    for (const auto& each : fetching) co_await each;
    std::ptrdiff_t recorded = 0;
    try {
        // Counts from the front and stops at the first error. If the third of 5 fails, recorded is
        // 2 and missing names the last three, even those that were already fetched ahead.
        for (const Task<>& each : recording) {
            co_await each;
            ++recorded;
        }
        if (recorded > 0) Engine::Files::Keep(GetCurrentInfoPath(), state.currentInfo.Write());
    } catch (const std::exception& error) {  // the disk is full, or can't be written
        failure = error.what();
    }
    if (failure.empty()) co_return {};
    co_return {failure, {bundles.begin() + recorded, bundles.end()}};
}

// ---- Checking it ----

Task<std::vector<std::string>> ValidateAssetBundle(BundleProgress onProgress) {
    struct Bundle {
        std::string name, path, digest;
    };
    std::vector<Bundle> bundles;
    for (const auto& [name, latest] : state.latestInfo.Members()) {
        const bool isSafe = Engine::Files::SafeRelativePath(name);
        // Name, path and digest are copied so that the worker doesn't read the shared state.
        bundles.push_back({name, isSafe ? GetPath(name) : "", latest["FileHash"].ToText()});
    }
    const auto done = std::make_shared<std::atomic<std::size_t>>(0);
    const auto checking = Engine::OnWorker([bundles, done] {
        std::vector<std::string> invalid;
        for (const Bundle& bundle : bundles) {
            // An exception leaves this false, so a file that can't be read is reported like a
            // damaged one.
            bool isValid = false;
            try {
                isValid = CalculateHash(bundle.path) == bundle.digest;
            } catch (const std::exception&) {  // the file can't be read
            }
            if (!isValid) invalid.push_back(bundle.name);
            ++*done;
        }
        return invalid;
    });
    while (!checking.IsDone()) {
        const std::size_t count = *done;
        // Counts finished bundles: at 0 there is no name to show, and count - 1 would lie outside
        // the list. After 3 of 4 the report is 0.75 with the third name.
        if (count > 0)
            onProgress(static_cast<float>(count) / static_cast<float>(bundles.size()), bundles[count - 1].name);
        co_await Engine::NextFrame();
    }
    co_return co_await checking;
}

}  // namespace Menu::Shell::AssetBundleManager
