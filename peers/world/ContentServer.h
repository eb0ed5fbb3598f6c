// The content server: the bundles in a folder, as the content tool leaves them there.
//
//     auto& content = stage.backEnd.Know<ContentServer>();
//     content.folder = folder.path;                                       // else what was shipped with the program
//     content.listed = "";                                                // all of them
#pragma once

#include <string>

namespace Peers {

struct ContentServer {
    std::string folder;
    /// Only bundles whose names begin so are there to be downloaded: what was shipped is newer while it is worked on.
    std::string listed = "background/";
};

}  // namespace Peers
