/*
 * Answers requests at once from the fields that the test has set, mostly after `Keep` has noted
 * the call. A purchase that counts as paid goes on into `Payments`, and the open payments are read
 * back from there. Camera feeds hold a reference to the device, which must outlive them.
 */
#include "engine/device/ScriptedDevice.h"

#include "engine/device/Payments.h"

namespace Engine {

namespace {

class ScriptedFeed final : public CameraFeed {
public:
    explicit ScriptedFeed(const ScriptedDevice& device) : device(device) {}
    void Start() override { running = true; }
    void Stop() override { running = false; }
    // Looks at `seen` anew in each call, so a test can change the picture while the feed runs.
    PictureRef GetPicture() override { return running ? device.seen : nullptr; }

private:
    const ScriptedDevice& device;
    bool running = false;
};

}  // namespace

bool ScriptedDevice::OpenPage(const std::string& url) {
    Keep("OpenUrl", url);
    return true;
}

void ScriptedDevice::SetQuality(int level) {
    Keep("SetQuality", level);
    // The qualified name runs the base's own version; an unqualified call would come back here
    // without end.
    Display::SetQuality(level);
}

void ScriptedDevice::SetResolution(int width, int height, bool fullScreen) {
    Keep("SetResolution", width, height);
    Display::SetResolution(width, height, fullScreen);
}

void ScriptedDevice::RequestPermission(const std::string& name) {
    Keep("RequestPermission", name);
    const auto refusal = refusals.find(name);
    // The count is compared before it drops. With 1 the first request only lowers it to 0, and the
    // second erases the entry, which is what `HasPermission` looks for. With 0 the first request
    // is granted.
    if (refusal != refusals.end() && refusal->second-- <= 0) refusals.erase(refusal);
}

void ScriptedDevice::Schedule(int id, const Notification& notification, const std::string& channel) {
    scheduled[id] = notification;
}

Task<SignInResult> ScriptedDevice::SignInWith(SignInProvider provider) {
    Keep("SignInWith", int(provider));
    // A provider without an entry gets a default one here, which is a sign-in that failed.
    return Task<SignInResult>::Of(accounts[provider]);
}

Task<Purchase> ScriptedDevice::Buy(std::string productId) {
    Keep("Buy", productId);
    using enum Purchase::Outcome;
    // The payment is made before the answer is returned, so it is already open when the caller
    // learns the outcome.
    if (purchase.outcome == Bought || purchase.outcome == Unanswered) Payments::Make(productId);
    return Task<Purchase>::Of(purchase);
}

Task<std::optional<std::vector<std::string>>> ScriptedDevice::GetOpenPayments() {
    return Task<std::optional<std::vector<std::string>>>::Of(Payments::GetOpenProducts());
}

AnalyticsAnswer ScriptedDevice::SendEvent(const std::string& name, const Json& parameters) {
    Keep("SendEvent", name, parameters.Exists() ? parameters.Write() : "");
    return analyticsAnswer;
}

std::vector<Offer> ScriptedDevice::SelectOffers(const std::string& player, const std::string& language,
                                                int mostClosed) {
    std::vector<Offer> found;
    // The limit is inclusive: with `mostClosed` 2, an offer closed twice stays and one closed
    // three times goes. Player and language make no difference.
    std::ranges::copy_if(offered, std::back_inserter(found),
                         [=](const Offer& o) { return o.closedCount <= mostClosed; });
    return found;
}

Task<int> ScriptedDevice::ShowOffer(int id, std::string player, std::string language, int mostClosed) {
    Keep("ShowOffer", id);
    return Task<int>::Of(std::ranges::count(offered, id, &Offer::id) > 0 ? 1 : 0);
}

std::unique_ptr<CameraFeed> ScriptedDevice::OpenCamera(const std::string& name, int width, int height) {
    Keep("OpenCamera", name);
    return std::make_unique<ScriptedFeed>(*this);
}

}  // namespace Engine
