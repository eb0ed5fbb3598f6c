// `TrivantaUtility`: what testers switch on by files that they put into the folder for data, whatever is in them.
//
// The program knows those files by the digests of their names only. An empty digest is a switch that is off: players'
// builds have no others.
#pragma once

#include <string>

#include "services/clients/ids/Server.h"

namespace Client::TrivantaUtility {

struct Markers {
    std::string devModeCode, stageServer, kubernetesStageServer, sslStageServer;
};
/// A setting of the build: see app/BuildSettings.cpp.
inline Markers markers;

bool IsDeveloperMode();
/// The servers of the first file that names any.
Services::Server CheckSelectedServer();

}  // namespace Client::TrivantaUtility
