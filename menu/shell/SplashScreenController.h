// `SplashScreenController`: leads from the program's start to the login scene. It checks the network, the program's
// version, maintenance, and the asset bundles, in this order. When a check fails, it tells the player, who can try
// again or quit.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "menu/shell/SplashPopups.h"

namespace Menu::Shell {

/// The logos of the companies that made the game.
class SplashLogos : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Takes seven seconds.
    Engine::Task<> Play();
    void OnDestroyed() override { sequence.Kill(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::CanvasGroup> partnerLogo, developerLogo;
    Engine::Sequence sequence;
};

class SplashScreenController : public Engine::Component, public Engine::IPlainScreen {
public:
    void OnStarted() override { Forget(Begin()); }
    void Fields(Engine::FieldList& f) override;

    // ---- Texts ----
    static std::string BytesToString(float bytes);
    /// A word that tells the player what a bundle contains.
    static std::string DisplayName(const std::string& bundle);
    /// Is the first version older? Numbers between dots are compared as numbers.
    static bool IsOlder(const std::string& version, const std::string& other);

private:
    using Bundles = std::vector<std::string>;

    Engine::Task<> Begin();
    Engine::Task<> CheckAll();
    Engine::Task<> CheckInternetReachability();
    Engine::Task<> CheckVersion();
    Engine::Task<> CheckMaintenance();
    Engine::Task<> CheckAssetBundle();
    Engine::Task<> GetAssetBundleVersion();
    Engine::Task<> GetLatestAssetBundleInfo();
    Engine::Task<> ConfirmDownloadUsingData(std::int64_t updateSize);
    Engine::Task<> DownloadAssetBundle(Bundles updates);
    Engine::Task<Bundles> ValidateAssetBundle();
    Engine::Task<> LoadLoginScene();

    /// Shows an error; ends when the player wants to try again.
    Engine::Task<> AskToRetry(std::string message, std::string retry = "Retry");
    /// Ends the program when the player has read it.
    Engine::Task<> QuitAfter(Engine::Task<int> read);

    void UpdateProgressBar(const std::string& info);
    void UpdateProgressBar(float progress, const std::string& info);
    void UpdateProgressBar(float progress, const std::string& info, std::int64_t size);

    Engine::Ref<SplashLogos> creatorCanvas;
    Engine::Ref<Engine::Image> progressBarFill;
    /// Shown in place of the logos when they have ended.
    Engine::Ref<Engine::Text> titleText;
    Engine::Ref<Engine::Text> progressText, progressPercentText, versionText;
    bool isDeveloperMode = false;
};

}  // namespace Menu::Shell
