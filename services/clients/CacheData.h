// Keeps blobs as packed files in the folder that the device may empty at any time.
#pragma once

#include <string>
#include <string_view>

namespace Services::CacheData {

inline constexpr std::string_view InboxFile = "inbox_mail.cache";

/// Where they are; empty when the device has no such folder.
const std::string& FolderPath();

// A name is that of a file in the folder, without a path. With any other name, and without a folder, no file is found
// and none can be written.

bool CheckExist(std::string_view fileName);
/// Throws when there is no such file, or when it is damaged.
std::string LoadFile(std::string_view fileName);
/// Throws when it can't be written; the old file is whole then.
void SaveFile(std::string_view fileName, std::string_view bytes);

}  // namespace Services::CacheData
