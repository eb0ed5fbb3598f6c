// `ScriptedDevice`: a phone for tests. It tells what the test says, and keeps what it was asked to do.
//
//     ScriptedDevice phone;                                        // for as long as it stands
//     phone.reachability = Reachability::None;
//     phone.accounts[SignInProvider::Google] = {.succeeded = true, .token = "t"};
//     ...
//     EXPECT_THAT(phone.TakeCalls(), ElementsAre("Vibrate", "SetClipboard 42"));
#pragma once

#include <map>
#include <set>

#include "engine/device/DeviceParts.h"

namespace Engine {

// Tests set the public fields before or between calls, and the overrides read them when they are
// called. Most requests that would act on a real device become lines of text in `calls`. Some
// leave their trace in a field instead, such as `scheduled`, or in `Payments`, and plain questions
// leave none. So an empty list from `TakeCalls` doesn't prove that nothing was asked.
class ScriptedDevice final : public DeviceParts, public Device {
public:
    // `DeviceParts` must stay the first base: bases are built in that order, so the parts exist by
    // the time `Device` gets the reference to them.
    ScriptedDevice() : Device(static_cast<DeviceParts&>(*this)) {}

    /// The calls since the last time, each with its arguments, in order.
    std::vector<std::string> TakeCalls() { return std::exchange(calls, {}); }

    BatteryState batteryState = BatteryState::Full;
    float batteryLevel = 1;
    Reachability reachability = Reachability::Local;
    int wifiSignal = 3, carrierSignal = 4, refreshRate = 60;
    /// Permissions that aren't given yet, each with the number of requests that the player will refuse.
    std::map<std::string, int> refusals;
    // The packages that `HasApp` finds; any other counts as not installed.
    std::set<std::string> apps;
    // `PickFile` answers with `pickedFile` whatever types are asked for. `clipboard` holds what
    // `SetClipboard` was given last, or what the test puts there.
    std::string pickedFile, clipboard;
    // A provider that is missing here fails to sign in.
    std::map<SignInProvider, SignInResult> accounts;
    /// The result of the next purchase. With `Bought` and `Unanswered` the player has paid (see Payments.h).
    Purchase purchase;
    AnalyticsAnswer analyticsAnswer = AnalyticsAnswer::Ok;
    // Shared by `FetchOffers`, `SelectOffers` and `ShowOffer`. Showing an offer neither removes it
    // nor raises its `closedCount`; a test that needs this changes the list itself.
    std::vector<Offer> offered;
    // Only what `GetCameras` lists. `OpenCamera` gives a feed for any name, also for one that
    // isn't here.
    std::vector<CameraInfo> cameraList;
    /// The picture that every camera sees.
    PictureRef seen;
    // By id, so scheduling an id again replaces the earlier notification. Neither `Schedule` nor
    // `CancelAllScheduled` adds to the calls: tests look here instead. The channel isn't kept.
    std::map<int, Notification> scheduled;

    BatteryState GetBatteryState() override { return batteryState; }
    float GetBatteryLevel() override { return batteryLevel; }
    Reachability GetReachability() override { return reachability; }
    int GetWifiSignal() override { return wifiSignal; }
    int GetCarrierSignal() override { return carrierSignal; }
    void Vibrate() override { Keep("Vibrate"); }
    // The assignment yields the new `clipboard`, so one expression both stores the text and notes
    // it: "42" gives "SetClipboard 42".
    void SetClipboard(const std::string& text) override { Keep("SetClipboard", clipboard = text); }
    std::string GetClipboard() override { return clipboard; }
    // Whether the toast is long isn't noted, so a test can't tell the two apart.
    void ShowToast(const std::string& text, bool isLong) override { Keep("ShowToast", text); }
    void OpenWifiSettings() override { Keep("OpenWifiSettings"); }

    void SetQuality(int level) override;
    void SetResolution(int width, int height, bool fullScreen) override;
    int GetRefreshRate() override { return refreshRate; }
    void SetTargetFrameRate(int framesPerSecond) override { Keep("SetTargetFrameRate", framesPerSecond); }
    void KeepAwake() override { Keep("KeepAwake"); }

    // An entry means refused, whatever its number; a permission that was never listed counts as
    // given.
    bool HasPermission(const std::string& name) override { return !refusals.contains(name); }
    void RequestPermission(const std::string& name) override;

    Task<std::string> PickFile(std::vector<std::string> types) override { return Task<std::string>::Of(pickedFile); }
    bool HasApp(const std::string& package) override { return apps.contains(package); }
    void ShareFile(const std::string& path, const std::string& package) override { Keep("ShareFile", path, package); }
    void AddToGallery(const std::string& path) override { Keep("AddToGallery", path); }

    void Schedule(int id, const Notification& notification, const std::string& channel) override;
    void CancelAllScheduled() override { scheduled.clear(); }
    void RemoveDisplayed(int id) override { Keep("RemoveDisplayed", id); }
    void RemoveAllDisplayed() override { Keep("RemoveAllDisplayed"); }

    Task<SignInResult> SignInWith(SignInProvider provider) override;
    // Providers are noted by their number: Google gives "SignOutOf 2".
    void SignOutOf(SignInProvider provider) override { Keep("SignOutOf", int(provider)); }
    Task<Purchase> Buy(std::string productId) override;
    Task<std::optional<std::vector<std::string>>> GetOpenPayments() override;

    AnalyticsAnswer SendEvent(const std::string& name, const Json& parameters) override;
    void SetAnalyticsUser(const std::string& id) override { Keep("SetAnalyticsUser", id); }
    void AddRecord(const std::string& kind, const Json& values) override { Keep("AddRecord", kind, values.Write()); }
    void UploadRecords() override { Keep("UploadRecords"); }
    void Track(const std::string& token) override { Keep("Track", token); }

    // 1 when there is something to offer, else 0; it isn't the number of offers.
    Task<int> FetchOffers(std::string player) override { return Task<int>::Of(offered.empty() ? 0 : 1); }
    std::vector<Offer> SelectOffers(const std::string& player, const std::string& language, int mostClosed) override;
    Task<int> ShowOffer(int id, std::string player, std::string language, int mostClosed) override;

    std::vector<CameraInfo> GetCameras() override { return cameraList; }
    std::unique_ptr<CameraFeed> OpenCamera(const std::string& name, int width, int height) override;

protected:
    bool OpenPage(const std::string& url) override;

private:
    // Each argument needs a formatter in fmt, which is why callers turn enums into `int` and JSON
    // into text first. The fold runs from left to right, so the arguments follow the name in
    // order, each after one space: `Keep("SetResolution", 800, 600, true)` would give
    // "SetResolution 800 600 true".
    template <class... Args>
    void Keep(std::string call, const Args&... args) {
        ((call += fmt::format(" {}", args)), ...);
        calls.push_back(std::move(call));
    }

    // Grows until `TakeCalls` moves it out and leaves an empty list, so each call is reported
    // once.
    std::vector<std::string> calls;
};

}  // namespace Engine
