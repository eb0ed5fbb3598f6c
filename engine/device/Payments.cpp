#include "engine/device/Payments.h"

#include "engine/device/StoredValues.h"

namespace Engine::Payments {

namespace {

constexpr const char* Key = "OpenPayments";

void Keep(const std::vector<std::string>& open) {
    std::string text;
    for (const std::string& product : open) text += product + "\n";
    StoredSettings().SetText(Key, text);
    StoredSettings().Save();
}

}  // namespace

std::vector<std::string> GetOpen() {
    std::vector<std::string> open;
    const std::string text = StoredSettings().GetText(Key);
    for (std::size_t begin = 0, end; (end = text.find('\n', begin)) != text.npos; begin = end + 1) {
        open.push_back(text.substr(begin, end - begin));
    }
    return open;
}

void Make(const std::string& product) {
    std::vector<std::string> open = GetOpen();
    open.push_back(product);
    Keep(open);
    Made.Raise(product);
}

void Close(const std::string& product) {
    std::vector<std::string> open = GetOpen();
    const auto closed = std::ranges::find(open, product);
    if (closed == open.end()) return;
    open.erase(closed);
    Keep(open);
}

}  // namespace Engine::Payments
