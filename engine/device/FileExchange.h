// `FileExchange`: files that come from the player's other programs, and go to them.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Task.h"

namespace Engine {

class FileExchange {
public:
    /// Lets the player choose a file of one of these types ("image/png"). Empty when he chooses none.
    virtual Task<std::string> PickFile(std::vector<std::string> types) { return Task<std::string>::Of(); }
    virtual bool HasApp(const std::string& package) { return false; }
    /// Opens that program with the file attached.
    virtual void ShareFile(const std::string& path, const std::string& package) {}
    /// Makes a picture known to the device's gallery.
    virtual void AddToGallery(const std::string& path) {}

protected:
    ~FileExchange() = default;
};

}  // namespace Engine
