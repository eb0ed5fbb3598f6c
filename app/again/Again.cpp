#include "app/again/Again.h"

#include <fmt/ranges.h>

#include <filesystem>
#include <regex>

#include "app/again/Trial.h"
#include "client/device/ErrorHandler.h"
#include "engine/core/Log.h"
#include "engine/device/Folders.h"
#include "engine/scene/Scene.h"

using namespace Engine;

namespace {

/// Reads errors in the player's place, and goes on at once: they would cover what there is to see.
class ErrorReader : public Client::ErrorHandler {
public:
    Task<> OnHandle(std::string message) override {
        errors.push_back(std::move(message));
        return Task<>::Of();
    }
    Texts errors;
};
ENGINE_COMPONENT(ErrorReader);

ErrorReader& TakeErrors() {
    for (auto* handler : Scenes::FindAll<Client::ErrorHandler>()) handler->GetObject().SetActive(false);
    SceneObject& object = SceneObject::Create("error reader");
    Scenes::KeepAcrossScenes(object);
    return object.Add<ErrorReader>();
}

/// What is alike is told once, with all that led to it.
std::string Summarize(const Texts& faults) {
    static const std::regex Varying("\"[^\"]*\"|[0-9]+"), NewLine("\n");
    constexpr std::size_t Most = 3;
    std::vector<std::pair<std::string, Texts>> all;  // what is wrong, and when
    std::map<std::string, std::size_t> known;        // by what doesn't vary: where it stands in `all`
    for (std::size_t i = 0; i + 1 < faults.size(); i += 2) {
        const auto [shape, isNew] = known.try_emplace(std::regex_replace(faults[i + 1], Varying, ""), all.size());
        if (isNew) all.push_back({faults[i + 1], {}});
        all[shape->second].second.push_back(faults[i]);
    }
    std::string text;
    for (auto& [what, when] : all) {
        if (when.size() > Most) {
            when[Most] = fmt::format("{} others", when.size() - Most);
            when.resize(Most + 1);
        }
        text += fmt::format("\n    {}:\n        {}", fmt::join(when, "; "),
                            std::regex_replace(what, NewLine, "\n        "));
    }
    return text;
}

/// Copies that run beside each other would read what others are just writing.
void UseOwnFiles(std::size_t number) {
    for (std::string* folder : {&GetFolders().data, &GetFolders().cache}) {
        const std::string own = fmt::format("{} of {}", *folder, number);
        if (std::filesystem::exists(*folder)) {
            std::filesystem::copy(*folder, own, std::filesystem::copy_options::recursive);
        }
        *folder = own;
    }
}

}  // namespace

void ReadAgain(const std::vector<Foundation::ScreenEntry>& screens) {
    Peers::Stage& stage = Peers::Stage::GetAfterAYear();
    stage.Run(6);
    stage.Clear();  // what has opened by itself
    const auto wire = Make<Wire>(stage);
    Ground ground{stage, *wire, TakeErrors().errors, {}};
    for (const Spot& spot : Hands::FindSpots()) ground.around.insert(spot.kind);
    const auto find = [&](std::size_t i) {
        UseOwnFiles(i);
        const Log::Sink silence([](Log::Level, std::string_view) {});  // about all that is refused
        return Trial(ground, screens[i]).FindFaults();
    };
    const auto tell = [&](std::size_t i, const std::optional<Texts>& faults) {
        if (!faults) {
            Log::Warning("{}: the program breaks off", screens[i].route);
        } else if (!faults->empty()) {
            Log::Warning("{}{}", screens[i].route, Summarize(*faults));
        }
    };
    InCopies(screens.size(), find, tell);
}
