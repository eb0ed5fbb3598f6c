// There is one JSON file for the settings, and one for protected values, which only its owner can read.
#include "engine/device/StoredValues.h"

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/ParseNumber.h"

namespace Engine {

namespace {

// 4 << 20 is 4,194,304 bytes, the limit passed on for reading either file.
constexpr std::size_t largestFile = 4 << 20;

// Both stores are statics and outlive the `App`. Without this, values of one `App` would still be
// there for the next in the same process. Nothing is saved here: what wasn't written by `Save` is
// lost.
void ForgetStoredValues() { KeepStoredValuesIn(""); }
ENGINE_PHASE(Phase::Teardown, ForgetStoredValues, 1000);

}  // namespace

std::int32_t StoredValues::GetInt(std::string_view key, std::int32_t absent) const {
    const auto found = values.find(key);
    if (found == values.end()) return absent;
    // The values are all held as text, so a number is parsed at each reading.
    return ParseNumber<std::int32_t>(found->second).value_or(absent);
}

std::string StoredValues::GetText(std::string_view key, std::string_view absent) const {
    const auto found = values.find(key);
    return std::string(found == values.end() ? absent : found->second);
}

void StoredValues::Erase(std::string_view key) {
    // Found first, because erasing by a `std::string_view` directly needs C++23, while
    // `std::less<>` already lets `find` take one.
    if (const auto found = values.find(key); found != values.end()) values.erase(found);
}

bool StoredValues::Save() const {
    // Without a folder there is nothing to write, which counts as success.
    if (path.empty()) return true;
    Json document;
    for (const auto& [key, text] : values) document.Set(key, text);
    try {
        Files::Keep(path, document.Write(), mode);
        return true;
    } catch (const std::exception& error) {
        Log::Exception(error);
        return false;
    }
}

void StoredValues::KeepIn(const std::string& folder) {
    path = folder.empty() ? "" : folder + "/" + fileName;
    // Cleared before the file is read, so values of the former folder never mix with those of the
    // new one.
    values.clear();
    const auto bytes = path.empty() ? std::nullopt : Files::Read(path, largestFile);
    if (!bytes) return;
    std::string fault;
    const Json document = Json::Parse(*bytes, &fault);
    if (!document.Exists()) Log::Error("{} can't be read: {}", path, fault);
    for (const auto& [key, text] : document.Members()) values[key] = text.ToText();
}

StoredValues& StoredSettings() {
    // Built at the first call, so code that runs during static initialization can use it too.
    static StoredValues values("settings.json", 0666);
    return values;
}

StoredValues& ProtectedStorage() {
    // 0600 lets the owner read and write, and nobody else.
    static StoredValues values("protected.json", 0600);
    return values;
}

void KeepStoredValuesIn(const std::string& folder) {
    StoredSettings().KeepIn(folder);
    ProtectedStorage().KeepIn(folder);
}

}  // namespace Engine
