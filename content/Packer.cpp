/*
 * Gathers content in memory as bundles of named entries and writes them as zip archives. The typed
 * adders turn documents, texts and pictures into bytes and end in the private `Add`, while words,
 * scenes and dependencies have maps of their own, where the contributions of several areas meet.
 * `Save` and the public `Add` carry a packer's content from one process to another. `Write` zips
 * the bundles, then the dictionaries and the manifest, and ends with AssetBundleInfo.json, whose
 * presence tells `Prepare` that a folder is complete.
 */
#include "content/Packer.h"

#include <sys/file.h>
#include <zip.h>

#include <filesystem>
#include <stdexcept>

#include "client/texts/Translation.h"
#include "engine/core/Digest.h"
#include "engine/core/Files.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/device/Folders.h"
#include "engine/render/PictureFile.h"

namespace Content {

using Engine::Json;

namespace {

// Ties a bundle folder to the member of `Text` that holds its language, so that the same loops
// serve every language in the table.
struct Language {
    const char* folder;
    std::string Text::*text;
};
constexpr Language Languages[] = {{"localizeddata/en/", &Text::english}, {"localizeddata/in/", &Text::indonesian}};

/// One comma-separated line for each word, after a header.
std::string MakeDictionary(const std::map<std::string, Text>& words, std::string Text::*language) {
    std::string lines = "key,text\n";
    for (const auto& [key, word] : words) {
        lines += key + ",\"";
        for (const char c : word.*language) {
            // Quotes enclose the text and there is no escape for them, so one inside would end it
            // early.
            if (c == '"') throw std::logic_error("The word " + key + " has a double quote");
            // A line break becomes a backslash and an n, and a tab a backslash and a t, so each
            // word keeps to one line of the dictionary.
            lines += c == '\n' ? "\\n" : c == '\t' ? "\\t" : std::string(1, c);
        }
        lines += "\"\n";
    }
    return lines;
}

// Builds the archive in memory. The map hands over its entries sorted by name, which keeps the
// bytes the same for the same content.
std::string Zip(const std::map<std::string, std::string>& entries) {
    zip_error_t error;
    zip_error_init(&error);
    zip_source_t* target = zip_source_buffer_create(nullptr, 0, 0, &error);
    zip_t* zip = zip_open_from_source(target, ZIP_TRUNCATE, &error);
    if (!zip) throw std::runtime_error("A bundle can't be written");
    // Closing the archive gives up its hold on the target. This extra reference keeps the finished
    // bytes readable until zip_source_free below.
    zip_source_keep(target);
    for (const auto& [name, bytes] : entries) {
        // The 0 means that libzip neither owns nor frees the bytes. They are read when the archive
        // is closed, so `entries` must stay unchanged until then.
        zip_source_t* source = zip_source_buffer(zip, bytes.data(), bytes.size(), 0);
        const zip_int64_t index = zip_file_add(zip, name.c_str(), source, ZIP_FL_ENC_UTF_8);
        if (index < 0) throw std::runtime_error("A bundle can't hold " + name);
        // Without a fixed time, the current one would be stored, and the hash would differ with
        // each run.
        constexpr std::time_t AlwaysTheSame = 1'000'000'000;
        zip_file_set_mtime(zip, static_cast<zip_uint64_t>(index), AlwaysTheSame, 0);
        // Files that are read often are packed lightly; small ones and pictures, which are packed already, aren't
        // packed at all.
        const int method = bytes.size() < 500 || name.starts_with("picture/") ? ZIP_CM_STORE : ZIP_CM_DEFLATE;
        // A text of 499 bytes is stored as it is, one of 500 is deflated, and a picture is stored
        // whatever its size. The last argument is the level, 1 being the fastest.
        zip_set_file_compression(zip, static_cast<zip_uint64_t>(index), method, 1);
    }
    // The entries are compressed and written only here, so errors in their data show up now, and
    // the size can be asked for only afterwards.
    if (zip_close(zip) != 0) throw std::runtime_error("A bundle can't be written");
    zip_stat_t stat;
    zip_source_stat(target, &stat);
    std::string bytes(stat.size, '\0');
    zip_source_open(target);
    zip_source_read(target, bytes.data(), bytes.size());
    zip_source_close(target);
    zip_source_free(target);
    return bytes;
}

}  // namespace

void Packer::Add(const std::string& bundle, const std::string& entry, std::string bytes) {
    // The name becomes a path below the output folder in `Write`, so it must not lead out of it.
    if (!Engine::Files::SafeRelativePath(bundle)) throw std::logic_error("No bundle can be called " + bundle);
    // An entry that exists already is replaced. `AddScene` relies on this to renew its document.
    bundles[bundle][entry] = std::move(bytes);
}

void Packer::AddText(const std::string& bundle, const std::string& asset, std::string text) {
    Add(bundle, "text/" + asset, std::move(text));
}
void Packer::AddJson(const std::string& bundle, const std::string& asset, const Json& document) {
    AddText(bundle, asset, document.Write());
}
void Packer::AddWords(const std::vector<Text>& added) {
    for (const Text& word : added) {
        // try_emplace leaves a known key alone and returns the word that is there. A new word
        // therefore equals itself, an exact repeat passes, and a difference in either language
        // throws.
        if (words.try_emplace(word.key, word).first->second == word) continue;
        throw std::logic_error(fmt::format("The word {} has two meanings", word.key));
    }
}
void Packer::AddLabels(const std::vector<std::pair<std::string, std::string>>& labels) {
    const auto onOneLine = [](const std::string& text) { return Engine::Fill(text, {{"\n", "\\n"}}); };
    for (const auto& [english, indonesian] : labels) {
        // The key is made from the English text with its real line breaks; only the stored texts
        // have them replaced by a backslash and an n.
        AddWords({{Client::KeyOf(english), onOneLine(english), onOneLine(indonesian)}});
    }
}
void Packer::AddTexts(const std::string& kind, const std::string& id, const std::vector<Text>& fields) {
    // Writes one document for each language under the same asset name. Kind "ksatriyaflavor" and
    // id "KSA001" give the entry "text/KSA001" in "localizeddata/en/ksatriyaflavor" and again in
    // "localizeddata/in/ksatriyaflavor".
    for (const Language& language : Languages) {
        Json document = Json::Parse("{}");
        for (const Text& field : fields) document.Set(field.key, field.*language.text);
        AddJson(language.folder + kind, id, document);
    }
}
void Packer::AddPicture(const std::string& bundle, const std::string& asset, const Engine::Picture& picture) {
    Add(bundle, "picture/" + asset, Engine::EncodePng(picture));
}
void Packer::AddSprite(const std::string& bundle, const std::string& asset, const Json& document) {
    Add(bundle, "sprite/" + asset, document.Write());
}
void Packer::AddAtlas(const std::string& bundle, const std::string& asset, const Json& document) {
    Add(bundle, "atlas/" + asset, document.Write());
}
void Packer::AddMaterial(const std::string& bundle, const std::string& asset, const Json& document) {
    Add(bundle, "material/" + asset, document.Write());
}
void Packer::AddTemplate(const std::string& bundle, const std::string& asset, const Json& document) {
    Add(bundle, "template/" + asset, document.Write());
}
void Packer::AddScene(const std::string& bundle, const Json& document) {
    // The first document of a scene is kept whole. Later ones only append their roots; whatever
    // other fields they have are ignored.
    const auto [scene, isNew] = scenes.try_emplace(bundle, document);
    if (!isNew) {
        Json roots = scene->second["roots"];
        for (const Json& root : document["roots"].Items()) roots.Add(root);
        scene->second.Set("roots", roots);
    }
    // The entry is written anew after every addition, so it holds all roots so far.
    Add(bundle, "scenes/" + bundle, scene->second.Write());
}
void Packer::AddDependency(const std::string& bundle, const std::string& needed) {
    dependencies[bundle].push_back(needed);
}

bool Packer::Has(const std::string& bundle, const std::string& asset) const {
    // The question goes down the whole chain of earlier packers before this one's own bundles are
    // searched.
    if (earlier && earlier->Has(bundle, asset)) return true;
    const auto found = bundles.find(bundle);
    if (found == bundles.end()) return false;
    // Only what follows the first slash is compared, so the kind doesn't matter: both
    // "picture/Glow" and "sprite/Glow" answer for "Glow".
    return std::any_of(found->second.begin(), found->second.end(),
                       [&asset](const auto& entry) { return entry.first.substr(entry.first.find('/') + 1) == asset; });
}

// Writes records of four fields, each as its length, a colon and its bytes: "word" becomes
// "4:word". As lengths mark the ends, a field may contain colons, zeros or whole pictures. Kinds
// that need fewer fields fill up with empty ones.
std::string Packer::Save() const {
    std::string saved;
    const auto add = [&saved](std::initializer_list<std::string_view> texts) {
        for (const std::string_view text : texts) saved.append(std::to_string(text.size())).append(":").append(text);
    };
    for (const auto& [bundle, entries] : bundles) {
        for (const auto& [entry, bytes] : entries) {
            // Scenes travel as documents below instead. As plain entries, the scene of one part
            // would replace that of another, and its roots would be lost.
            if (!entry.starts_with("scenes/")) add({"entry", bundle, entry, bytes});
        }
    }
    for (const auto& [bundle, scene] : scenes) add({"scene", bundle, scene.Write(), ""});
    for (const auto& [bundle, needed] : dependencies) {
        for (const std::string& other : needed) add({"dependency", bundle, other, ""});
    }
    for (const auto& [key, word] : words) add({"word", key, word.english, word.indonesian});
    return saved;
}

void Packer::Add(std::string_view saved) {
    // Cuts one field off the front. From "4:word2:hi" it takes size 4, returns "word" and leaves
    // "2:hi".
    const auto next = [&saved] {
        const std::size_t colon = saved.find(':'), size = std::stoul(std::string(saved.substr(0, colon)));
        const std::string text(saved.substr(colon + 1, size));
        saved.remove_prefix(colon + 1 + size);
        return text;
    };
    while (!saved.empty()) {
        // Declarators are initialised from left to right, so the fields come out in the order in
        // which `Save` wrote them. As arguments of one call, their order wouldn't be certain.
        const std::string kind = next(), first = next(), second = next(), third = next();
        if (kind == "entry") Add(first, second, third);
        if (kind == "scene") AddScene(first, Json::Parse(second));
        if (kind == "dependency") AddDependency(first, second);
        if (kind == "word") AddWords({{first, second, third}});
    }
}

void Packer::Write(const std::string& folder) const {
    Json info;
    const auto write = [&](const std::string& name, const std::map<std::string, std::string>& entries) {
        const std::string bytes = Zip(entries);
        Engine::Files::Write(folder + "/" + name, bytes);
        // The hash and size are those of the zipped bytes, just as they are in the file.
        info.Set(name, Json().Set("FileHash", Engine::Md5(bytes)).Set("Version", 1).Set("Size", bytes.size()));
    };
    for (const auto& [name, entries] : bundles) write(name, entries);
    for (const auto& [languageFolder, text] : Languages) {
        write(languageFolder + std::string("commonwords"), {{"text/dictionary", MakeDictionary(words, text)}});
    }
    // Starting from a parsed object keeps the manifest an object even if there are no
    // dependencies.
    Json manifest = Json::Parse("{}");
    for (const auto& [name, needed] : dependencies) {
        Json list;
        for (const std::string& other : needed) list.Add(other);
        manifest.Set(name, list);
    }
    write("Android", {{"manifest/assetbundlemanifest", manifest.Write()}});
    // Must stay the last file written: if packing is interrupted before it, the next start finds
    // the folder incomplete and packs again.
    Engine::Files::Write(folder + "/AssetBundleInfo.json", info.Write());
}

void Prepare() {
    namespace fs = std::filesystem;
    using Engine::Files::Lock;
    // The link leads to the real program, so the content lies beside it even if it was started
    // through a symbolic link.
    const fs::path program = fs::read_symlink("/proc/self/exe");
    const std::string latest = program.string() + ".content";
    // The time of the program file is part of the folder's name, so a rebuilt program doesn't take
    // up the content of the build before.
    const auto built = std::chrono::file_clock::to_sys(fs::last_write_time(program));
    const std::string folder = fmt::format("{}.{}", latest, built.time_since_epoch().count());
    Engine::GetFolders().shipped = folder;
    fs::create_directories(folder);
    // Being static, this shared lock lasts until the program ends. It keeps other builds from
    // removing the folder while it is in use.
    static const Lock reading(folder, LOCK_SH);
    const auto isPacked = [&] { return Engine::Files::Exists(folder + "/AssetBundleInfo.json"); };  // written last
    if (isPacked()) return;

    // Programs that start together queue here. Those that waited find the folder complete at the
    // second check and leave.
    const Lock packing(program, LOCK_EX);
    if (isPacked()) return;
    for (const fs::path& other : fs::directory_iterator(program.parent_path())) {
        // Matches the folder of any other build, whatever its age. The dot leaves out the link
        // `latest` itself.
        const bool isOlder = other.string().starts_with(latest + ".") && other != folder;
        // With LOCK_NB the attempt fails at once instead of waiting when a running program still
        // holds its shared lock, and that folder stays.
        if (isOlder && Lock(other, LOCK_EX | LOCK_NB).IsHeld()) fs::remove_all(other);
    }
    PackAll().Write(folder);
    // remove_all doesn't follow a symbolic link, so only the link goes and not the folder it
    // points to. The new one has a relative target, and stays valid if the whole directory is
    // moved.
    fs::remove_all(latest);
    fs::create_directory_symlink(fs::path(folder).filename(), latest);  // for whoever looks for it
}

}  // namespace Content
