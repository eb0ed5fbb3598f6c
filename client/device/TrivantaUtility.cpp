/*
 * Turns marker files in the data folder into settings, by comparing the MD5 digest of each file's
 * name with those in `markers`. The folder is listed at every call, so a file added while the
 * program runs counts from the next one.
 */
#include "client/device/TrivantaUtility.h"

#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/device/Folders.h"

namespace Client::TrivantaUtility {

namespace {

/// The value that belongs to the first marker among the files.
template <class T>
T Choose(std::initializer_list<std::pair<const std::string&, T>> switches, T otherwise) {
    // Files form the outer loop, so their order in the listing decides between several markers,
    // not the order of the switches.
    for (const std::string& file : Engine::Files::List(Engine::GetFolders().data)) {
        const std::string digest = Engine::Md5(file);
        for (const auto& [marker, value] : switches) {
            if (digest == marker) return value;
        }
    }
    return otherwise;
}

}  // namespace

bool IsDeveloperMode() { return Choose<bool>({{markers.devModeCode, true}}, false); }

Services::Server CheckSelectedServer() {
    using enum Services::Server;
    return Choose<Services::Server>({{markers.stageServer, Stage},
                                     {markers.kubernetesStageServer, StageKubernetes},
                                     {markers.sslStageServer, StageSSL}},
                                    Production);
}

}  // namespace Client::TrivantaUtility
