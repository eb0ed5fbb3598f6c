// `Files`: the content server's files: what news show, and the pictures that players have uploaded.
//
//     const File& file = backEnd.Know<Files>().Put("NewsInfo/cup.txt", "It begins on Friday.");
#pragma once

#include <map>
#include <string>

namespace Peers {

class Keeper;

struct File {
    /// Behind the folder.
    std::string name;
    std::string bytes;
    std::string digest;
};

class Files {
public:
    const File& Put(const std::string& path, std::string bytes);
    /// None when there is no such file.
    const File* Find(const std::string& path) const;

    /// The player's own picture.
    void Keep(Keeper& keep);

private:
    std::map<std::string, File> files;
};

}  // namespace Peers
