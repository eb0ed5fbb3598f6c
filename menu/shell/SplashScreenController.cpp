/*
 * Leads the player from the opening logos through a chain of checks to the login scene. Begin sets
 * up the screen and repeats CheckAll until it ends without an exception. A failed request is
 * handled within its own step, which asks the player and loops, while an exception goes up to
 * Begin and restarts the chain from the first check. The bundle steps share the state of
 * AssetBundleManager, so their order matters: folder, latest info, current info, then the
 * comparison. Progress and texts go through UpdateProgressBar, and questions through the scene's
 * popups.
 */
#include "menu/shell/SplashScreenController.h"

#include "client/AudioEvent.h"
#include "client/analytics/DataCollection.h"
#include "client/device/DeviceUtilities.h"
#include "client/device/TrivantaUtility.h"
#include "client/session/Insist.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/App.h"
#include "engine/core/DateTime.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "engine/core/ParseNumber.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/device/Handset.h"
#include "engine/net/HttpStatus.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Sheet.h"
#include "foundation/ResourceManager.h"
#include "menu/shell/AssetBundleManager.h"
#include "menu/shell/StoreAddress.h"
#include "services/clients/LoginService.h"
#include "services/schemas/LoginServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Task;
using Services::LoginService;
using SessionData::Insist;

ENGINE_COMPONENT(SplashLogos);
ENGINE_COMPONENT(SplashScreenController);
ENGINE_SHEET(SplashLogos, "partnerLogo+developerLogo");
ENGINE_SHEET(
    SplashScreenController,
    "_ / _ creatorCanvas+#titleText _ / _ / progressText _ progressPercentText / progressBarFill / versionText");

namespace {

constexpr const char* Platform = "Android";
// 5 << 20 is 5,242,880. The size is compared with >, so an update of just this size is loaded
// without a question.
constexpr std::int64_t LargestWithoutAsking = 5 << 20;  // bytes, over mobile data
constexpr const char* DatePattern = "dddd, dd MMM yyyy hh:mm tt";
constexpr const char* InvalidAsset = "Invalid Asset";

/// The scene's popup of that kind.
template <class Popup>
Popup& Find() {
    Popup* popup = Engine::Scenes::FindFirst<Popup>(true);
    // A missing popup throws instead of giving null. Begin reports failures through
    // SplashNoticePopup, found here as well, so the scene must have at least that one for its loop
    // to go on.
    if (!popup) throw std::logic_error("The start-up scene has no " + std::string(Engine::TypeName<Popup>()));
    return *popup;
}

Task<int> Tell(const std::string& header, const std::string& message) {
    return Find<SplashNoticePopup>().Show(header, message);
}

Engine::Handset& Phone() { return Engine::Device::Current().handset; }

std::string NameOfStatus(int status) { return TextOf(Engine::HttpStatus(status)); }

}  // namespace

// ---- Logos ----

void SplashLogos::Fields(Engine::FieldList& f) { f("partnerLogo", partnerLogo)("developerLogo", developerLogo); }

void SplashLogos::CompletePlainly() {
    const auto write = [](const Engine::Ref<Engine::CanvasGroup>& logo, const char* words) {
        // The text is created beneath the logo's object, whose group is the one that Play fades.
        auto& text = Engine::SceneObject::Create("logoTitle", &logo->GetObject()).Add<Engine::Text>();
        text.SetText(words);
    };
    write(partnerLogo, "Avanti Partners");
    write(developerLogo, "Trivanta Studio");
}

Task<> SplashLogos::Play() {
    using Engine::TweenAlpha;
    GetObject().SetActive(true);
    for (const auto& logo : {partnerLogo, developerLogo}) logo->SetAlpha(0);
    // Ends an earlier run first, so that two sequences don't change the same alphas.
    sequence.Kill();
    sequence = Engine::Sequence();
    const auto fade = [&](double at, const Engine::Ref<Engine::CanvasGroup>& logo, float to, float seconds) {
        sequence.Insert(at, TweenAlpha(logo, to, seconds).SetEase(Engine::Ease::Linear));
    };
    // The first logo appears from 0 to 0.5 s, stays until 1.5 and is gone at 3. The second appears
    // from 3.5 to 4, stays until 5 and is gone at 6.5.
    fade(0, partnerLogo, 1, 0.5f);
    fade(1.5, partnerLogo, 0, 1.5f);
    fade(3.5, developerLogo, 1, 0.5f);
    fade(5, developerLogo, 0, 1.5f);
    // A fixed wait, not tied to the sequence: it covers the 6.5 seconds of fades and half a second
    // of rest. Whoever changes the times above must change this too.
    co_await Engine::GameSeconds(7);
    GetObject().SetActive(false);
}

// ---- The sequence ----

void SplashScreenController::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>().Beside<Engine::CanvasGroup>()("creatorCanvas", creatorCanvas);
    f("progressBarFill", progressBarFill)("progressText", progressText)("progressPercentText", progressPercentText);
    f("versionText", versionText)("titleText", titleText);
}

Task<> SplashScreenController::Begin() {
    versionText->SetText(Say("Version {0}", Engine::App::Current().GetOptions().version));
    isDeveloperMode = TrivantaUtility::IsDeveloperMode();
    // Must come before CheckAll, whose first requests to the login service are the version and
    // maintenance checks.
    Services::ServiceConnections::SetTarget(TrivantaUtility::CheckSelectedServer());
    Engine::Device::Current().display.KeepAwake();
    titleText->SetText("<size=110>Trivanta");
    titleText->GetObject().SetActive(false);
    UpdateProgressBar("");
    // UpdateProgressBar with a text alone fills the bar completely, so the bar is emptied after
    // that call and not before it.
    progressBarFill->SetFillAmount(0);
    if (isDeveloperMode) {
        creatorCanvas->GetObject().SetActive(false);
    } else {
        co_await creatorCanvas->Play();
    }
    titleText->GetObject().SetActive(true);
    // Left only when CheckAll ends normally. After an exception the whole chain runs again from
    // the network check, once the player has closed the notice.
    while (true) {
        // Keeps the error's text beyond the handler, since C++ doesn't allow co_await inside a
        // catch block. The popup must therefore be awaited after it.
        std::string failure;
        try {
            co_await CheckAll();
            co_return;
        } catch (const std::exception& error) {
            failure = error.what();
        }
        Engine::Log::Error("The start-up broke off: {}", failure);
        DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedOthers);
        co_await Tell(Say("Error"), failure);
    }
}

Task<> SplashScreenController::CheckAll() {
    co_await CheckInternetReachability();
    co_await CheckVersion();
    // Developer mode leaves out this check, as it leaves out the logos; the network, version and
    // bundles are still checked.
    if (!isDeveloperMode) co_await CheckMaintenance();
    co_await CheckAssetBundle();
    co_await LoadLoginScene();
}

Task<> SplashScreenController::LoadLoginScene() {
    // Reported whenever the bundle check has ended, also when nothing had to be downloaded.
    DataCollection::SuccessfullyDownloadAssetBundle();
    co_await Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/login");
}

// The message comes already translated, but the caption of the retry button is translated here, so
// callers pass its plain English key. Both are taken by value, so the coroutine owns them while
// the popup is open.
Task<> SplashScreenController::AskToRetry(std::string message, std::string retry) {
    if (co_await Find<SplashPopup>().Show(message, Say(retry), Say("Quit")) == 1)
        co_await Engine::App::Current().Quit();
}

// Takes the task of a popup that is already on the screen. Which button was pressed doesn't
// matter.
Task<> SplashScreenController::QuitAfter(Task<int> read) {
    co_await read;
    co_await Engine::App::Current().Quit();
}

// ---- Network, version, maintenance ----

Task<> SplashScreenController::CheckInternetReachability() {
    UpdateProgressBar(Say("Checking Internet"));
    while (Phone().GetReachability() == Engine::Reachability::None) {
        DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedConnection);
        co_await AskToRetry(Say("No internet connection detected.\nPlease check your internet connection."),
                            "Reconnect");
        // After the player chooses to reconnect, the Wi-Fi settings are opened first; then the
        // loop looks at the network again.
        co_await AndroidSetting::OpenWifiSettingAsync();
    }
}

// "1.9" is older than "1.10", because {1, 9} sorts before {1, 10}; as text it would be the other
// way round. If one list is the beginning of the other, the shorter is older: "1.2" comes before
// "1.2.0". If a part of either version isn't a number, both are compared as text.
bool SplashScreenController::IsOlder(const std::string& version, const std::string& other) {
    const auto split = [](std::string_view text) -> std::optional<std::vector<int>> {
        std::vector<int> numbers;
        while (true) {
            const std::string_view part = text.substr(0, text.find('.'));
            const auto number = Engine::ParseNumber<int>(part);
            if (!number) return std::nullopt;
            numbers.push_back(*number);
            // Without a further dot the part is the whole rest, so this was the last number.
            // Otherwise the part and its dot are cut off: "1.10" gives 1, then "10" remains and
            // gives 10.
            if (part.size() == text.size()) return numbers;
            text.remove_prefix(part.size() + 1);
        }
    };
    const auto own = split(version), wanted = split(other);
    return own && wanted ? *own < *wanted : version < other;
}

Task<> SplashScreenController::CheckVersion() {
    UpdateProgressBar(Say("Checking Version"));
    while (true) {
        const auto version = co_await Insist([] { return LoginService::Instance().GetVersion(Platform); });
        if (version.status != 200) {
            DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedConnection);
            co_await AskToRetry(
                Say("Poor internet connection, failed to collect data from server.\n "
                    "Please check your internet connection and try again."));
            continue;
        }
        // On success the message holds the version that the server asks for. An equal or newer
        // program passes; an older one gets the notice, then the store page, and then quits.
        if (!IsOlder(Engine::App::Current().GetOptions().version, version.message)) co_return;
        DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedOutdatedVersion);
        co_await Tell(Say("Outdated"), Say("The app is outdated. Please update the app from playstore."));
        Phone().OpenUrl(storeAddress);
        co_await Engine::App::Current().Quit();
    }
}

Task<> SplashScreenController::CheckMaintenance() {
    UpdateProgressBar(Say("Checking Maintenance"));
    while (true) {
        const auto reply = co_await Insist([] { return LoginService::Instance().Maintenance(); });
        const auto& info = reply.message;
        if (reply.status != 200) {
            DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedMaintenance);
            co_await AskToRetry(Say("Maintenance check failed.\n{0}\n{1}", NameOfStatus(reply.status),
                                    Engine::Text::Plain(Engine::MessageText(info))));
            continue;
        }
        const std::string start = SayDate(Engine::DateTime(info.start()), DatePattern);
        const std::string end = SayDate(Engine::DateTime(info.end()), DatePattern);
        // Three cases. Maintenance under way shows its end and quits. With both dates set, it is
        // announced and the start-up goes on once the notice is closed. Otherwise, when either
        // date is 0, nothing is shown and a tenth of a second passes.
        if (info.ongoing()) {
            co_await QuitAfter(Find<MaintenancePopup>().Show(Say(
                "Dear Ksatriya, currently we are doing system maintenance to ensure your optimum experience in playing "
                "Trivanta.\r\nThe maintenance is scheduled to be done by\r\n<color=yellow>{0}</color>\r\n\r\n"
                "We are very sorry for the inconvenience and thank you very much.",
                end)));
        } else if (info.start() != 0 && info.end() != 0) {
            co_await Find<MaintenancePopup>().Show(
                Say("Dear Ksatriya, to ensure your optimum playing experience we will need to do maintenance\r\n"
                    "from <color=yellow>{0}</color>\r\nto <color=yellow>{1}</color>\r\n\r\n"
                    "We are very sorry for the inconvenience and thank you very much.",
                    start, end));
        } else {
            co_await Engine::GameSeconds(0.1);
        }
        co_return;
    }
}

// ---- Bundles ----

Task<> SplashScreenController::CheckAssetBundle() {
    using namespace AssetBundleManager;
    // The first call sets the folder in AssetBundleManager, and the second downloads the latest
    // info. Both must be done, and the current info loaded, before CheckUpdate can tell what to
    // download.
    co_await GetAssetBundleVersion();
    co_await GetLatestAssetBundleInfo();
    LoadCurrentInfo();
    const Bundles updates = CheckUpdate();
    if (!updates.empty()) {
        const std::int64_t size = GetDownloadSize(updates);
        // For small updates the player isn't asked. For larger ones the question still depends on
        // the connection, which ConfirmDownloadUsingData looks at.
        if (size > LargestWithoutAsking) co_await ConfirmDownloadUsingData(size);
        co_await DownloadAssetBundle(updates);
    }
    // Runs even when there was nothing to update, so files damaged since an earlier download are
    // found too. Invalid bundles get one more download and one more validation.
    Bundles invalid = co_await ValidateAssetBundle();
    if (!invalid.empty()) {
        const std::string size = BytesToString(static_cast<float>(GetDownloadSize(invalid)));
        co_await Tell(Say(InvalidAsset), Say("Invalid assets detected.\nThe game requires {0} of download.", size));
        co_await DownloadAssetBundle(invalid);
        invalid = co_await ValidateAssetBundle();
    }
    // Reached with an empty list if the first or the second validation found nothing. Bundles that
    // are still invalid after a new download end the program, as there is no further try.
    if (!invalid.empty()) {
        DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedInvalidAsset);
        co_await QuitAfter(Tell(Say(InvalidAsset), Say("Invalid asset file from server. Please contact our support.")));
    }
    // Files that are open have the old versions' contents.
    Foundation::ResourceManager::ForgetAssetBundles();
    LocalizedData::Clear();
    AudioEvent::Load();
}

Task<> SplashScreenController::GetAssetBundleVersion() {
    UpdateProgressBar(Say("Getting Asset Version"));
    const std::string& version = Engine::App::Current().GetOptions().version;
    while (true) {
        const auto folder =
            co_await Insist([version] { return LoginService::Instance().GetAssetBundleVersion(version, Platform); });
        if (folder.status == 200) {
            AssetBundleManager::SetAssetBundleVersion(folder.message);
            co_return;
        }
        DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedCheckAssetInfo);
        co_await AskToRetry(Say("Asset info versioning failed. {0}", NameOfStatus(folder.status)));
    }
}

Task<> SplashScreenController::GetLatestAssetBundleInfo() {
    UpdateProgressBar(Say("Getting Asset Info"));
    while (true) {
        // The result is the reason for a failure; an empty string means success.
        const std::string failure = co_await AssetBundleManager::DownloadLatestInfo(
            [this](float progress) { UpdateProgressBar(progress, Say("Downloading asset info")); });
        if (failure.empty()) co_return;
        DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedDownloadAssetInfo);
        Engine::Log::Error("Failed to download AssetBundleInfo {}", failure);
        co_await AskToRetry(Say("Download asset info failed. {0}", failure));
    }
}

Task<> SplashScreenController::ConfirmDownloadUsingData(std::int64_t updateSize) {
    const std::string question = Say("The game requires {0} of update.\nIt is recommended to use WiFi.",
                                     BytesToString(static_cast<float>(updateSize)));
    // Asks only while the phone is on mobile data, so on Wi-Fi it returns at once. Continue ends
    // the question; Setting opens the Wi-Fi settings, after which the connection is looked at
    // again. A player who has switched to Wi-Fi by then isn't asked a second time.
    while (Phone().GetReachability() == Engine::Reachability::Carrier) {
        if (co_await Find<SplashPopup>().Show(question, Say("Continue"), Say("Setting")) == 0) co_return;
        co_await AndroidSetting::OpenWifiSettingAsync();
    }
}

// The list is a copy, since it is replaced after a failure by what is left to load. The size is
// worked out anew for each try, so the progress text counts the remaining bundles and not the
// first total.
Task<> SplashScreenController::DownloadAssetBundle(Bundles updates) {
    while (true) {
        const std::int64_t size = AssetBundleManager::GetDownloadSize(updates);
        const auto [failure, missing] = co_await AssetBundleManager::UpdateAssetBundle(
            updates, [this, size](float progress, const std::string& bundle) {
                UpdateProgressBar(progress, Say("Downloading {0}", Say(DisplayName(bundle))), size);
            });
        if (failure.empty()) co_return;
        Engine::Log::Error("Failed to download AssetBundleInfo {}", failure);
        DataCollection::FailedDownloadAssetBundle(DataCollection::DownloadFailedDownloadAssetBundle);
        co_await AskToRetry(Say("Download asset failed. {0}", Translate(failure)));
        // Damaged files count as downloaded, so `CheckUpdate` doesn't list them: they are added here.
        updates = AssetBundleManager::CheckUpdate();
        // If c is still to be loaded and b came damaged, CheckUpdate gives c and missing gives b,
        // so the next try loads c and b. The test keeps a bundle that is in both lists from being
        // entered twice.
        for (const std::string& bundle : missing) {
            if (std::ranges::count(updates, bundle) == 0) updates.push_back(bundle);
        }
    }
}

Task<SplashScreenController::Bundles> SplashScreenController::ValidateAssetBundle() {
    UpdateProgressBar(0, Say("Validating Assets"));
    // This isn't a coroutine: it returns the manager's task while the callback still refers to
    // this object, so the controller must live until the task has ended.
    return AssetBundleManager::ValidateAssetBundle([this](float progress, const std::string& bundle) {
        UpdateProgressBar(progress, Say("Validating {0}", Say(DisplayName(bundle))));
    });
}

// ---- Texts ----

void SplashScreenController::UpdateProgressBar(const std::string& info) {
    // For steps whose progress can't be measured: the bar is full and no percentage is shown.
    progressBarFill->SetFillAmount(1);
    progressText->SetText(info);
    progressPercentText->SetText("");
}

void SplashScreenController::UpdateProgressBar(float progress, const std::string& info) {
    progressBarFill->SetFillAmount(progress);
    progressText->SetText(info);
    // Expects a progress from 0 to 1. The cast cuts off the fraction, so 0.999 shows as 99%.
    progressPercentText->SetText(fmt::format("{}%", static_cast<int>(progress * 100)));
}

void SplashScreenController::UpdateProgressBar(float progress, const std::string& info, std::int64_t size) {
    UpdateProgressBar(progress, info);
    const auto bytes = static_cast<float>(size);
    // Replaces the plain percentage that the call above has written. Half of 10 MB gives "5.0 MB /
    // 10.0 MB (50%)".
    progressPercentText->SetText(fmt::format("{} / {} ({}%)", BytesToString(bytes * progress), BytesToString(bytes),
                                             static_cast<int>(progress * 100)));
}

// Units are powers of 1024: 1536 bytes give "1.5 kB". Gigabytes begin at 0.8 of one, about 819 MB,
// so 900 MB are written as "0.88 GB".
std::string SplashScreenController::BytesToString(float bytes) {
    constexpr float Kilo = 1 << 10, Mega = 1 << 20, Giga = 1 << 30;
    if (bytes < Kilo) return fmt::format("{} bytes", bytes);
    if (bytes < Mega) return fmt::format("{:.1f} kB", bytes / Kilo);
    if (bytes < 0.8f * Giga) return fmt::format("{:.1f} MB", bytes / Mega);
    return fmt::format("{:.2f} GB", bytes / Giga);
}

// The first match wins, so the order of the tests counts: "asset/ui/icon" is an icon and not UI,
// and "scene/menu" is a scene. The callers translate the result. A bundle that matches nothing is
// shown by its own path.
std::string SplashScreenController::DisplayName(const std::string& bundle) {
    const auto has = [&bundle](std::string_view part) { return bundle.find(part) != bundle.npos; };
    /// "ksatriya 001" for "display/ksatriya/ksa001".
    const auto withNumber = [&bundle](std::string kind, std::string_view prefix) {
        // Looks for the part after the second slash. In "display/ksatriya/ksa001" the slashes are
        // at 7 and 16, so the part is "ksa001", and without its prefix "001" is left. With no
        // second slash, or no prefix in the part, the kind stands alone.
        std::size_t begin = bundle.find('/');
        if (begin != bundle.npos) begin = bundle.find('/', begin + 1);
        if (begin == bundle.npos) return kind;
        // The part ends at the next slash, so "display/vahana/vhn012/skin" gives "vhn012". Without
        // one the length becomes very large, and substr stops at the end of the string.
        std::string part = bundle.substr(begin + 1, bundle.find('/', begin + 1) - begin - 1);
        const std::size_t at = part.find(prefix);
        return at == part.npos ? kind : kind + " " + part.erase(at, prefix.size());
    };
    if (has("icon") || has("common/")) return "icon";
    if (has("data/")) return "data object";
    if (has("display/ksatriya")) return withNumber("ksatriya", "ksa");
    if (has("display/vahana")) return withNumber("vahana", "vhn");
    for (const char* part : {"ingame/", "ingameui/", "asset/ancient", "asset/pedestal", "asset/font"}) {
        if (has(part)) return "ingame asset and object";
    }
    if (has("scene/")) return "scene";
    if (has("asset/ui/") || has("background/") || has("menu/")) return "UI";
    return bundle;
}

}  // namespace Menu::Shell
