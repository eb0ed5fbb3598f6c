// Small values that the device keeps from one start of the program to the next.
//
//     StoredSettings().SetInt("user_id", 5);
//     StoredSettings().Save();
//     ProtectedStorage().SetText("session_key", key);      // nobody else on the device can read these
//
// Until `KeepStoredValuesIn` names a folder, nothing reaches the disk: tests begin with nothing and leave nothing.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <string_view>

namespace Engine {

class StoredValues {
public:
    /// `mode` are the file's permissions.
    StoredValues(std::string_view fileName, unsigned mode) : fileName(fileName), mode(mode) {}

    bool Has(std::string_view key) const { return values.contains(key); }
    /// `absent` for what isn't there, and for what is no number.
    std::int32_t GetInt(std::string_view key, std::int32_t absent = 0) const;
    std::string GetText(std::string_view key, std::string_view absent = {}) const;
    void SetInt(std::string_view key, std::int32_t value) { SetText(key, std::to_string(value)); }
    void SetText(std::string_view key, std::string_view text) { values.insert_or_assign(std::string(key), text); }
    void Erase(std::string_view key);

    /// Writes the file. When the disk refuses, that is logged, the old file stays and the answer is false.
    bool Save() const;
    /// Forgets everything and reads the file in that folder; an empty name stands for none.
    void KeepIn(const std::string& folder);

private:
    std::string fileName, path;
    unsigned mode;
    std::map<std::string, std::string, std::less<>> values;
};

StoredValues& StoredSettings();
StoredValues& ProtectedStorage();

/// Where both are kept, from now to the end of the `App`.
void KeepStoredValuesIn(const std::string& folder);

}  // namespace Engine
