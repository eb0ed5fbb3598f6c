#include "app/Client.h"

#include <fmt/format.h>
#include <sys/file.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <thread>

#include "client/AudioEvent.h"
#include "client/settings/SettingsAppliers.h"
#include "client/texts/Translation.h"
#include "engine/audio/Sound.h"
#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/device/DesktopDevice.h"
#include "engine/device/Folders.h"
#include "engine/device/Payments.h"
#include "engine/device/StoredValues.h"
#include "engine/net/Http.h"
#include "engine/render/Window.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "foundation/PollLoop.h"
#include "foundation/ResourceManager.h"
#include "services/clients/ServiceConnections.h"

using namespace Engine;
using Services::ServiceConnections;

namespace {

/// Stands in for the servers of the device's shop: a computer has none, and a back end that is another program can't
/// know what was paid here.
class ShopServers : public Component {
public:
    void OnCreated() override {
        constexpr double Pause = 2;
        telling.Start(Pause, [this] { return TellOfPayments(); });
    }

private:
    /// The back end names the payment that it has handed over: a hotspot's page doesn't. One that takes no payments from
    /// here, as real ones do, isn't told again.
    Task<> TellOfPayments() {
        const HttpClient backEnd(ServiceConnections::Current().IAPServiceUrl);
        for (const auto& [id, product] : Payments::GetOpen()) {
            const HttpForm payment{{"payment", id}, {"product", product}};
            const HttpResponse answer = co_await backEnd.Send({HttpVerb::Post, "api/IAP/Payment", payment});
            if (answer.status / 100 == 4) co_return telling.Stop();
            if (answer.IsSuccess() && answer.body == id) Payments::Close(id);
        }
    }

    Foundation::PollLoop telling;
};
ENGINE_COMPONENT(ShopServers);

}  // namespace

bool FindServers() {
    const char* const named = std::getenv("TRIVANTA_SERVERS");
    const std::string file = named ? named : "";
    if (file.empty() && gameServers.empty()) return false;
    try {
        const auto read = file.empty() ? std::string(gameServers) : Files::Read(file, 1 << 20);
        if (!read) throw std::runtime_error("There is no such file");
        ServiceConnections::Configure(*read);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("{}: {}", file.empty() ? "BuildSettings.cpp" : file, error.what()));
    }
    return true;
}

int Play(const std::function<Task<>()>& open) {
    DesktopDevice device;
    App app({.realTime = true});
    KeepStoredValuesIn(GetFolders().data);
    if (!Window::Open("Trivanta")) return 1;
    Sound::OpenDevice();
    Client::AudioEvent::Load();
    Client::GraphicsSetting::Initialize();
    Client::SoundSetting::Initialize();
    Forget(open());
    app.RunUntilQuit();
    return 0;
}

int PlayAlone(const std::function<Task<>()>& open) {
    const std::string& folder = GetFolders().data;
    std::error_code ignored;  // where nothing can be kept, nothing can be lost
    std::filesystem::create_directories(folder, ignored);
    std::optional<Files::Lock> own;
    for (int i = 0; i < 50; ++i) {  // for 5 s: a game that was just closed still writes what he has
        own.emplace(folder, LOCK_EX | LOCK_NB);
        if (!own->IsTaken()) return Play(open);
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    }
    const App app;  // for his language
    Window::Excuse("Trivanta", Client::Translate("Trivanta is open already."));
    return 1;
}

Task<> OpenStart() {
    co_await Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/splash");
}

Task<> OpenClient() {
    SceneObject& object = SceneObject::Create("shop servers");
    Scenes::KeepAcrossScenes(object);
    object.Add<ShopServers>();
    co_await OpenStart();
}
