/*
 * Reads a language's comma-separated text asset into a map from key to text. LoadFile fetches the
 * asset and hands its text to GetDictionaryValues, which goes line by line, cuts at commas outside
 * quotes and strips the quotes.
 */
#include "client/texts/DictionaryLoader.h"

#include <algorithm>
#include <stdexcept>

#include "foundation/ResourceManager.h"

namespace Client::DictionaryLoader {

namespace {

/// A comma inside quotes has an odd number of them behind it.
std::size_t FindSeparator(std::string_view line) {
    // In `shop_empty,"Sorry, nothing left"` the first comma has 2 quotes behind it and separates;
    // the second has 1 and belongs to the text.
    auto quotesBehind = std::ranges::count(line, '"');
    for (std::size_t i = 0; i < line.size(); ++i) {
        if (line[i] == '"') --quotesBehind;
        if (line[i] == ',' && quotesBehind % 2 == 0) return i;
    }
    return line.npos;
}

std::string_view Unquote(std::string_view column) {
    // A column of only spaces and quotes finds npos; min then removes all of it and no more.
    column.remove_prefix(std::min(column.find_first_not_of(" \""), column.size()));
    return column.substr(0, column.find_last_not_of('"') + 1);
}

}  // namespace

Dictionary LoadFile(LanguageId language) {
    using namespace Foundation;
    const std::string bundle = "localizeddata/" + DescriptionOf(language) + "/commonwords";
    const auto file = ResourceManager::Load<Engine::TextAsset>(AssetSource::AssetBundle, bundle, "dictionary");
    if (!file) throw std::runtime_error("There is no dictionary in bundle \"" + bundle + "\"");
    return GetDictionaryValues(file->text);
}

Dictionary GetDictionaryValues(std::string_view text) {
    Dictionary words;
    while (true) {
        // Moving past a line break before reading skips the header, and still reads a last line
        // that has no break of its own.
        const std::size_t end = text.find('\n');
        if (end == text.npos) return words;
        text.remove_prefix(end + 1);
        const std::string_view line = text.substr(0, text.find('\n'));
        const std::size_t separator = FindSeparator(line);
        if (separator == line.npos) continue;
        const std::string_view rest = line.substr(separator + 1);
        words.try_emplace(std::string(Unquote(line.substr(0, separator))),
                          Unquote(rest.substr(0, FindSeparator(rest))));
    }
}

}  // namespace Client::DictionaryLoader
