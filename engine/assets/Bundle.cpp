/*
 * Serves assets out of a zip archive: an entry is read on demand, turned into a shared object and
 * remembered. Load in the header leads either to LoadShared, which keeps finished assets in
 * `loaded` under folder and name, or to LoadTemplate, which keeps scene objects in `templates`.
 * Both take their bytes from Archive::Get, mostly by way of ReadJson. The Read methods call Load
 * again for the pictures they need, so sprites and materials that name the same picture share it.
 * All archives share one unlocked list of open files, so only Archive::Read may run on a worker.
 */
#include "engine/assets/Bundle.h"

#include <zip.h>

#include "engine/assets/TemplateDocument.h"
#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/core/Worker.h"
#include "engine/render/PictureFile.h"

namespace Engine {

namespace {
constexpr std::size_t LargestAsset = 64u << 20;
}  // namespace

// Calling an empty std::function throws, so until `findBundle` is set every name finds nothing.
std::shared_ptr<Bundle> FindBundle(const std::string& name) { return findBundle ? findBundle(name) : nullptr; }

const std::vector<std::string>& DependencyManifest::GetAllDependencies(std::string_view bundle) const {
    static const std::vector<std::string> none;
    const auto found = dependencies.find(bundle);
    return found == dependencies.end() ? none : found->second;
}

// ---- The archive ----

/// The archive in the bundle's file. It is read when an asset is asked for: only the few bundles used last keep their
/// files open, since hundreds may be in use.
struct Bundle::Archive {
    explicit Archive(std::string path) : path(std::move(path)) {}
    Archive(const Archive&) = delete;
    Archive& operator=(const Archive&) = delete;
    ~Archive() { Close(); }

    // May run on a worker, so it leaves the archive open but out of the shared list; Bundle's
    // constructor enters it there.
    static std::unique_ptr<Archive> Read(const std::string& path) {
        if (!Files::Exists(path)) return nullptr;
        auto archive = std::make_unique<Archive>(path);
        if (!archive->Open()) {
            Log::Error("{} is no bundle", path);
            return nullptr;
        }
        const zip_int64_t count = zip_get_num_entries(archive->zip, 0);
        for (zip_int64_t i = 0; i < count; ++i) {
            const char* name = zip_get_name(archive->zip, static_cast<zip_uint64_t>(i), 0);
            if (name && !std::string_view(name).ends_with('/')) archive->names.emplace_back(name);  // no folders
        }
        archive->sorted = archive->names;
        std::ranges::sort(archive->sorted);
        return archive;
    }

    bool Has(const std::string& entry) const { return std::ranges::binary_search(sorted, entry); }

    std::optional<std::string> Get(const std::string& entry) {
        if (!Has(entry) || !Open()) return std::nullopt;
        StayOpen();
        zip_stat_t stat;
        if (zip_stat(zip, entry.c_str(), 0, &stat) != 0 || stat.size > LargestAsset) return std::nullopt;
        zip_file_t* file = zip_fopen_index(zip, stat.index, 0);
        if (!file) return std::nullopt;
        std::string text(stat.size, '\0');
        // A shorter entry fails here, a longer one at the next read, which then gives 1 instead of
        // 0.
        const bool whole = zip_fread(file, text.data(), stat.size) == static_cast<zip_int64_t>(stat.size);
        char beyond = 0;  // the checksum is compared when the end has been read
        const bool sound = zip_fread(file, &beyond, 1) == 0;
        zip_fclose(file);
        return whole && sound ? std::optional(std::move(text)) : std::nullopt;
    }

    /// On the main thread: takes the place of the one used longest ago.
    void StayOpen() {
        // With 16 files open, a seventeenth makes the list 17 long and its front is closed, which
        // also takes it out. This archive has just moved to the back, so it never closes itself.
        constexpr std::size_t Most = 16;
        std::erase(open, this);
        open.push_back(this);
        if (open.size() > Most) open.front()->Close();
    }

    std::vector<std::string> names;  // in the file's order

private:
    bool Open() {
        if (!zip) zip = zip_open(path.c_str(), ZIP_RDONLY, nullptr);
        return zip;
    }
    void Close() {
        if (!zip) return;  // a file that is no bundle ends on the worker that read it, which mustn't touch the list
        std::erase(open, this);
        zip_discard(std::exchange(zip, nullptr));
    }

    // Used longest ago first. The pointers own nothing: Close takes an archive out before it dies.
    inline static std::vector<Archive*> open;

    std::string path;
    std::vector<std::string> sorted;
    zip_t* zip = nullptr;
};

Bundle::Bundle(std::string path, std::unique_ptr<Archive> archive)
    : path(std::move(path)), archive(std::move(archive)) {
    this->archive->StayOpen();
    for (const std::string& name : this->archive->names) {
        constexpr std::string_view Scenes = "scenes/";
        if (name.starts_with(Scenes)) scenePaths.push_back(name.substr(Scenes.size()));
    }
}

Bundle::~Bundle() {
    if (!templates.empty()) Scenes::DropUnusedTemplates();
}

std::shared_ptr<Bundle> Bundle::Open(const std::string& path) {
    std::unique_ptr<Archive> archive = Archive::Read(path);
    return archive ? std::shared_ptr<Bundle>(new Bundle(path, std::move(archive))) : nullptr;
}

Task<std::shared_ptr<Bundle>> Bundle::OpenAsync(std::string path) {
    // Only reading the archive's names goes to the worker; the constructor runs after the wait
    // because it changes the shared list.
    auto archive = co_await OnWorker([path] { return Archive::Read(path); });
    co_return archive ? std::shared_ptr<Bundle>(new Bundle(path, std::move(archive))) : nullptr;
}

// ---- Assets ----

namespace {

/// The folder of the archive that holds each kind of asset.
const char* FolderOf(const std::type_info& type) {
    static const std::pair<const std::type_info*, const char*> folders[] = {
        {&typeid(TextAsset), "text"},
        {&typeid(Picture), "picture"},
        {&typeid(Sprite), "sprite"},
        {&typeid(SpriteAtlas), "atlas"},
        {&typeid(Material), "material"},
        {&typeid(SceneAsset), "scenes"},
        {&typeid(DependencyManifest), "manifest"},
        {&typeid(SceneObject), "template"},
    };
    for (const auto& [known, folder] : folders) {
        if (*known == type) return folder;
    }
    return "";
}

}  // namespace

// Looks for the name in each folder but that of the scenes, which GetScenePaths lists. It asks the
// archive's names only, so a damaged asset counts as contained.
bool Bundle::Contains(std::string_view name) const {
    for (const char* folder : {"text/", "picture/", "sprite/", "atlas/", "material/", "template/", "manifest/"}) {
        if (archive->Has(folder + std::string(name))) return true;
    }
    return false;
}

void Bundle::DropUnusedPictures() {
    // A picture held by one sprite counts 2, for the map and the sprite; once the sprite has gone
    // it counts 1 and goes in the last round. Damaged assets are null and count 0, so they stay
    // and aren't logged anew. Texts, manifests and scenes stay too.
    for (const std::string_view folder : {"atlas/", "sprite/", "material/", "picture/"}) {  // holders come first
        std::erase_if(loaded, [folder](const auto& asset) {
            return asset.first.starts_with(folder) && asset.second.use_count() == 1;
        });
    }
}

// Answers from `loaded` if it can, else reads the entry by the folder of its type. An asset that
// isn't in the archive gives null without a log line and isn't remembered.
std::shared_ptr<const void> Bundle::LoadShared(const std::type_info& type, std::string_view name) {
    const std::string folder = FolderOf(type);
    const std::string entry = folder + "/" + std::string(name);
    if (const auto found = loaded.find(entry); found != loaded.end()) return found->second;
    // A sprite that shows a whole picture needs no entry of its own.
    const bool wholePicture =
        folder == "sprite" && !archive->Has(entry) && archive->Has("picture/" + std::string(name));
    if (!archive->Has(entry) && !wholePicture) return nullptr;

    const std::string asset(name);
    std::shared_ptr<const void> result;
    std::string why;
    if (folder == "text") {
        if (auto text = archive->Get(entry)) result = std::make_shared<TextAsset>(TextAsset{asset, std::move(*text)});
    } else if (folder == "picture") {
        result = ReadPicture(asset, why);
    } else if (folder == "sprite") {
        result = ReadSprite(asset);
    } else if (folder == "atlas") {
        result = ReadAtlas(asset);
    } else if (folder == "material") {
        result = ReadMaterial(asset);
    } else if (folder == "manifest") {
        result = ReadManifest(asset);
    } else {
        result = ReadScene(asset);
    }
    // A whole picture that fails was already logged by its own load as a picture.
    if (!result && !wholePicture) Log::Error("{} has a damaged asset: {}{}", path, entry, why);
    return loaded[entry] = result;  // also for a damaged asset, so that its error is logged once
}

Json Bundle::ReadJson(const char* folder, const std::string& name) {
    const auto text = archive->Get(std::string(folder) + "/" + name);
    return text ? Json::Parse(*text) : Json();
}

std::shared_ptr<const void> Bundle::ReadPicture(const std::string& name, std::string& why) {
    const auto bytes = archive->Get("picture/" + name);
    PictureRef picture = bytes ? DecodePicture(name, *bytes, {}, &why) : nullptr;
    if (!why.empty()) why.insert(0, ": ");
    return picture;
}

// Serves a sprite's own entry and each sprite of an atlas. Without "picture" the document means
// the picture that has the sprite's name.
SpriteRef Bundle::MakeSprite(const std::string& name, const Json& document) {
    const std::string pictureName = document["picture"].Exists() ? document["picture"].ToText() : name;
    const PictureRef picture = Load<Picture>(pictureName);
    if (!picture) return nullptr;
    auto sprite = std::make_shared<Sprite>();
    sprite->name = name;
    sprite->picture = picture;
    sprite->area = {0, 0, static_cast<float>(picture->width), static_cast<float>(picture->height)};
    if (const Json& area = document["area"]; area.IsList()) {
        const Rect whole = sprite->area;
        sprite->area = {area[0].ToFloat(), area[1].ToFloat(), area[2].ToFloat(), area[3].ToFloat()};
        const Vec2 from = sprite->area.Min(), to = sprite->area.Max();
        // The area must lie within the picture; touching its edge is allowed. For 256 by 128
        // pixels, [192, 96, 64, 32] ends at 256, 128 and is taken, while [200, 0, 64, 32] ends at
        // x 264 and gives no sprite.
        if (from.x < 0 || from.y < 0 || to.x < from.x || to.y < from.y || to.x > whole.width || to.y > whole.height) {
            return nullptr;
        }
    }
    if (const Json& pivot = document["pivot"]; pivot.IsList()) sprite->pivot = {pivot[0].ToFloat(), pivot[1].ToFloat()};
    sprite->border = document["border"].ToFloat();
    return sprite;
}

std::shared_ptr<const void> Bundle::ReadSprite(const std::string& name) {
    return MakeSprite(name, ReadJson("sprite", name));
}

std::shared_ptr<const void> Bundle::ReadAtlas(const std::string& name) {
    const Json document = ReadJson("atlas", name);
    if (!document.IsObject()) return nullptr;
    auto atlas = std::make_shared<SpriteAtlas>();
    atlas->name = name;
    // These sprites aren't entered in `loaded`. One that can't be made stays in the atlas as null,
    // so GetSprite answers as for an unknown name.
    for (const auto& [sprite, data] : document["sprites"].Members()) atlas->sprites[sprite] = MakeSprite(sprite, data);
    return atlas;
}

std::shared_ptr<const void> Bundle::ReadMaterial(const std::string& name) {
    const Json document = ReadJson("material", name);
    if (!document.IsObject()) return nullptr;
    auto material = std::make_shared<Material>();
    material->name = name;
    material->shader = document["shader"].ToText();
    ReadField(material->color, document["color"]);
    for (const auto& [key, value] : document["numbers"].Members()) material->numbers[key] = value.ToFloat();
    for (const auto& [key, value] : document["colors"].Members()) ReadField(material->colors[key], value);
    for (const auto& [key, value] : document["textures"].Members()) {
        material->textures[key] = Load<Picture>(value.ToText());
    }
    return material;
}

std::shared_ptr<const void> Bundle::ReadManifest(const std::string& name) {
    const Json document = ReadJson("manifest", name);
    if (!document.IsObject()) return nullptr;
    auto manifest = std::make_shared<DependencyManifest>();
    for (const auto& [bundle, needed] : document.Members()) {
        std::vector<std::string>& all = manifest->dependencies[bundle];
        for (const Json& other : needed.Items()) all.push_back(other.ToText());
    }
    return manifest;
}

void Bundle::ReadRoot(SceneAsset& scene, const Json& root) {
    // The path, as in "Town/Camera", serves log lines and names the object if the root has no
    // name. A root that isn't a JSON object is left out of the scene.
    if (const auto object = ReadTemplate(scene.path + "/" + root["name"].ToText(), root)) scene.roots.push_back(object);
}

std::shared_ptr<const void> Bundle::ReadScene(const std::string& name) {
    const Json document = ReadJson("scenes", name);
    if (!document.IsObject()) return nullptr;
    auto scene = std::make_shared<SceneAsset>();
    scene->path = name;
    for (const Json& root : document["roots"].Items()) ReadRoot(*scene, root);
    return scene;
}

Task<std::shared_ptr<const SceneAsset>> Bundle::LoadSceneInSteps(std::shared_ptr<Bundle> bundle, std::string name,
                                                                 std::function<void(float)> progress) {
    const std::string entry = "scenes/" + name;
    // A known scene comes at once and without any call of `progress`; a damaged one is known as
    // null.
    if (const auto known = bundle->loaded.find(entry); known != bundle->loaded.end()) {
        co_return std::static_pointer_cast<const SceneAsset>(known->second);
    }
    const Json document = bundle->ReadJson("scenes", name);
    if (!document.IsObject()) co_return bundle->Load<SceneAsset>(name);  // logs what is wrong
    const auto scene = std::make_shared<SceneAsset>();
    scene->path = name;
    constexpr std::size_t Steps = 10;
    const auto roots = document["roots"].Items();
    for (std::size_t i = 0; i < roots.size(); ++i) {
        ReadRoot(*scene, roots[i]);
        progress(static_cast<float>(i + 1) / static_cast<float>(roots.size()));
        // Waits fewer than ten times: 35 roots give 35 / 10 + 1 = 4, so it waits after 4, 8 and so
        // on to 32. With five roots it waits after each one. The added 1 also keeps the divisor
        // from being 0.
        if ((i + 1) % (roots.size() / Steps + 1) == 0) co_await NextFrame();
    }
    // Entered only when whole, so that no load during the waits gets half a scene.
    bundle->loaded[entry] = scene;
    co_return scene;
}

Ref<SceneObject> Bundle::LoadTemplate(std::string_view name) {
    const auto found = templates.find(name);
    // A known name has three cases: a reference that was never set marks a damaged template, given
    // back empty without a second log line; a living object is given back; one that has since been
    // destroyed is read again.
    const bool isDamaged = found != templates.end() && !found->second.GetLife().IsSet();
    if (isDamaged || (found != templates.end() && found->second)) return found->second;
    const std::string asset(name);
    if (!archive->Has("template/" + asset)) return nullptr;
    // A map's entries don't move, so this reference holds even if reading the template loads
    // others into the map.
    Ref<SceneObject>& made = templates[asset];
    ReadTemplate(path + ": " + asset, ReadJson("template", asset), made);
    return made;
}

// ---- Fields ----

namespace {

template <class T>
bool ReadAsset(std::shared_ptr<const T>& to, const Json& from) {
    const std::string text = from.ToText();
    const std::size_t colon = text.find(':');
    if (text.empty()) {
        to = nullptr;
        return true;
    }
    // "heroes:Hero01" is Hero01 in the bundle heroes, split at the first colon. A name without a
    // colon, an unknown bundle and a missing asset all give null and false.
    const auto bundle = colon == std::string::npos ? nullptr : FindBundle(text.substr(0, colon));
    to = bundle ? bundle->Load<T>(text.substr(colon + 1)) : nullptr;
    return to != nullptr;
}

}  // namespace

bool ReadField(SpriteRef& to, const Json& from) { return ReadAsset(to, from); }
bool ReadField(PictureRef& to, const Json& from) { return ReadAsset(to, from); }
bool ReadField(MaterialRef& to, const Json& from) { return ReadAsset(to, from); }

}  // namespace Engine
