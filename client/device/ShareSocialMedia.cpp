/*
 * Captures the screen into a file in the data folder, moves that file to the gallery on request
 * and hands it to other apps. The functions share `state`: TakeScreenshot sets the picture and its
 * path, SavePicture points the path at the gallery, and sharing reads it, so a screenshot has to
 * come first. DeleteAllPicture looks only in the data folder, which is why saved pictures outlive
 * it.
 */
#include "client/device/ShareSocialMedia.h"

#include <filesystem>

#include "client/device/WritePermission.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/App.h"
#include "engine/core/DateTime.h"
#include "engine/core/Files.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/core/Worker.h"
#include "engine/device/Device.h"
#include "engine/device/FileExchange.h"
#include "engine/device/Folders.h"
#include "engine/device/Handset.h"
#include "engine/device/Permissions.h"
#include "engine/render/PictureFile.h"
#include "engine/render/Screen.h"

namespace Client::ShareSocialMedia {

using Engine::Device;
using Engine::Task;
using LocalizedData::GetLocalizedValue;

namespace {

struct State {
    Engine::PictureRef snapPic;
    std::string filePath;                   // the latest picture, wherever it is by now
    std::vector<std::string> picNameStack;  // all pictures that were taken since the start
};
State state;

// Releases the picture in the teardown phase instead of leaving it to the destruction of static
// objects. Files stay on the disk.
void Clear() { state = {}; }
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

bool IsInGallery(const std::string& path) { return path.starts_with(Engine::GetFolders().gallery); }

/// The result when a picture's file is gone.
Result Miss(std::string_view attempt) {
    return {false, GetLocalizedValue(attempt) + " " + GetLocalizedValue("socmed_failedsavepic02")};
}

// The first check that fails decides the message: connection, then app, then file. Success means
// that the file was handed over, not that the player posted it.
Result ShareTo(const std::string& app, const std::string& package) {
    const Device& device = Device::Current();
    if (device.handset.GetReachability() == Engine::Reachability::None) {
        return {false, GetLocalizedValue("socmed_noconnection")};
    }
    if (!device.files.HasApp(package)) {
        return {false, fmt::format("{} {} {}", GetLocalizedValue("socmed_donthaveapp01"), app,
                                   GetLocalizedValue("socmed_donthaveapp02"))};
    }
    if (!Engine::Files::Exists(state.filePath)) return Miss("socmed_failedsharepic01");
    device.files.ShareFile(state.filePath, package);
    return {true, GetLocalizedValue("socmed_sharesuccess") + " " + app};
}

}  // namespace

Task<> TakeScreenshot(ScreenshotState occasion) {
    co_await Engine::EndOfFrame();
    state.snapPic = Engine::Screen::Capture();
    const std::string name = Engine::Format("Trivanta-{0}_{1:yyyyMMddhhmmss}.png", occasion, Engine::DateTime::Now());
    state.filePath = Engine::GetFolders().data + "/" + name;
    try {
        // The worker gets its own copies, because `state` may change while it writes, through
        // another screenshot or Clear.
        co_await Engine::OnWorker([picture = state.snapPic, path = state.filePath] {
            Engine::Files::Write(path, Engine::EncodePng(*picture));
        });
        // Reached only when the file was written. After a failure `filePath` still names it, and
        // the checks for existence in SavePicture and ShareTo catch that.
        state.picNameStack.push_back(name);
    } catch (const std::exception& error) {
        Engine::Log::Error("failed to save pic. reason: {}", error.what());
    }
}

Engine::SpriteRef GetPictureResult() {
    const Engine::PictureRef& picture = state.snapPic;
    if (!picture) return nullptr;
    // The sprite covers the whole picture: 1920 by 1080 pixels give {0, 0, 1920, 1080}.
    const Engine::Rect all{0, 0, static_cast<float>(picture->width), static_cast<float>(picture->height)};
    return std::make_shared<Engine::Sprite>(Engine::Sprite{picture->name, picture, all});
}

Task<Result> SavePicture() {
    // Checked before the permission, so that the player isn't asked for it when there is nothing
    // to save.
    if (!Engine::Files::Exists(state.filePath)) co_return Miss("socmed_failedsavepic01");
    if (!co_await CheckWritePermission()) co_return Result{false, GetLocalizedValue("socmed_permission")};
    // False once a picture has been saved: saving it again succeeds without another move.
    if (!IsInGallery(state.filePath)) {
        namespace fs = std::filesystem;
        const fs::path target = fs::path(Engine::GetFolders().gallery) / fs::path(state.filePath).filename();
        // The copy is made under another name, such as "a.png.part", and renamed when complete, so
        // the final name never stands for half a picture. The source goes last, so a failed copy
        // loses nothing.
        const fs::path beside = target.string() + ".part";
        try {
            fs::create_directories(target.parent_path());
            fs::copy_file(state.filePath, beside, fs::copy_options::overwrite_existing);  // maybe to another disk
            fs::rename(beside, target);
            fs::remove(state.filePath);
        } catch (const fs::filesystem_error& error) {
            std::error_code missing;
            // The overload with an error code doesn't throw, which matters inside this handler.
            fs::remove(beside, missing);  // half a picture
            Engine::Log::Exception(error);
            co_return Result{false, GetLocalizedValue("socmed_failedsavepic01") + " " + error.code().message()};
        }
        // From here on ShareTo has to find the file in the gallery.
        state.filePath = target;
        Device::Current().files.AddToGallery(target);
    }
    co_return Result{true, GetLocalizedValue("socmed_savesuccess")};
}

Result ShareToFacebook() { return ShareTo("Facebook", "com.facebook.katana"); }
Result ShareToWhatsApp() { return ShareTo("Whatsapp", "com.whatsapp"); }
Result ShareToLine() { return ShareTo("Line", "jp.naver.line.android"); }

void DeleteAllPicture() {
    // The list is emptied as it is taken, so a second call has nothing to do. Names whose files
    // have moved to the gallery are passed over without an error.
    for (const std::string& name : std::exchange(state.picNameStack, {})) {
        std::error_code missing;
        std::filesystem::remove(Engine::GetFolders().data + "/" + name, missing);
    }
}

}  // namespace Client::ShareSocialMedia
