/*
 * Holds the sorted lists of samples and picture scripts, and numbers the pictures that scripts
 * write. Registrations fill the lists as static objects are built; the folder and the counter are
 * shared by all pictures that follow.
 */
#include "engine/render/Sample.h"

#include <filesystem>

#include "engine/core/Wait.h"
#include "engine/render/Screen.h"

namespace Engine {

namespace {

// The lists are local statics, so they exist at the first registration, whichever source file is
// initialised first.
std::vector<Sample>& Registered(Detail::SampleKind kind) {
    static std::array<std::vector<Sample>, 2> samples;
    return samples[static_cast<std::size_t>(kind)];
}

std::string pictureFolder = ".";
int pictureCount = 0;

}  // namespace

Detail::SampleRegistration::SampleRegistration(SampleKind kind, Sample sample) {
    std::vector<Sample>& all = Registered(kind);
    const auto before = [](const Sample& a, const Sample& b) {
        return std::tie(a.order, a.name) < std::tie(b.order, b.name);
    };
    // Keeps the list sorted at each insertion: order 10 goes before 40, and full equals stay in
    // the order they came.
    all.insert(std::ranges::upper_bound(all, sample, before), sample);
}

const std::vector<Sample>& GetSamples() { return Registered(Detail::SampleKind::Sample); }
const std::vector<Sample>& GetPictureScripts() { return Registered(Detail::SampleKind::Pictures); }

Task<> TakePicture(std::string name) {
    co_await EndOfFrame();
    WritePicture(name);
}

void WritePicture(const std::string& name) {
    Screen::SavePicture(fmt::format("{}/{:02} {}.png", pictureFolder, ++pictureCount, name));
}

void SetPictureFolder(const std::string& folder) {
    std::filesystem::remove_all(folder);
    pictureFolder = folder;
    pictureCount = 0;
}

}  // namespace Engine
