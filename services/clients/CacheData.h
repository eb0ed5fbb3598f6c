// Keeps blobs as packed files in the folder that the device may empty at any time.
#pragma once

#include <string>
#include <string_view>

namespace Services::CacheData {

inline constexpr std::string_view InboxFile = "inbox_mail.cache";

/// The device's folder for what can be fetched again; empty when it has none.
const std::string& FolderPath();

bool CheckExist(std::string_view fileName);
/// Throws when there is no such file, or when it can't be unpacked.
std::string LoadFile(std::string_view fileName);
/// Throws when it can't be written; the old file is whole then.
void SaveFile(std::string_view fileName, std::string_view bytes);

}  // namespace Services::CacheData
