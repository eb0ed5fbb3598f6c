// `Account`: what the player has at the program's own servers, kept in a file for their next start.
//
//     Account account(backEnd, GetFolders().data + "/account.json");
//     account.Save();                                                     // in each frame
#pragma once

#include <string>

namespace Peers {
class BackEnd;
}

class Account {
public:
    /// Takes up what the file tells. Without one that can be read, the player begins anew.
    Account(Peers::BackEnd& backEnd, std::string path);
    /// A match that runs at the program's end is written down as it stands.
    ~Account();

    /// Writes the file if a request has changed something since. Whatever changes at other times asks for it by itself
    /// (see `BackEnd::save`).
    void Save();

private:
    /// False when the disk refuses.
    bool Write();

    Peers::BackEnd& backEnd;
    const std::string path;
    std::string written;
    bool isOnDisk = true;
};
