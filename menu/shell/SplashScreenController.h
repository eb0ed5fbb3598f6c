// `SplashScreenController`: from a cold start to the login scene. It checks the network, the program's version,
// maintenance, and the asset bundles, in this order, and never goes on past a check that fails: the player is told and
// tries again, or quits.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "menu/shell/SplashPopups.h"

namespace Menu::Shell {

/// The signs of those who made the game.
class SplashLogos : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Seven seconds.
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
    /// What a bundle holds, in a word.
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

    /// Tells what went wrong; ends when the player wants to try again.
    Engine::Task<> AskToRetry(std::string message, std::string retry = "Retry");
    /// Ends the program when the player has read it.
    Engine::Task<> QuitAfter(Engine::Task<int> read);

    void UpdateProgressBar(const std::string& info);
    void UpdateProgressBar(float progress, const std::string& info);
    void UpdateProgressBar(float progress, const std::string& info, std::int64_t size);

    Engine::Ref<SplashLogos> creatorCanvas;
    Engine::Ref<Engine::Image> progressBarFill;
    /// Takes the logos' place after them.
    Engine::Ref<Engine::Text> titleText;
    Engine::Ref<Engine::Text> progressText, progressPercentText, versionText;
    bool isDeveloperMode = false;
};

}  // namespace Menu::Shell
