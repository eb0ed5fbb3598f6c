// Packs the sample content into bundles, as a content server and the app's own package hold them.
//
// Content registers itself where it is made, in a .cpp below content/ (a folder for each layer, which it may use):
//
//     void PackRoles(Packer& out) {
//         for (Role role : ValuesOf<Role>()) out.AddPicture("common/roleicon", TextOf(role), Draw(role));
//         out.AddJson("data/role", "Roles", Json().Set("Tank", 5));
//     }
//     CONTENT(PackRoles);
//
// Bundles are named as the client asks for them, in lower case. The same content always gives the same bytes.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/assets/Picture.h"
#include "engine/core/Json.h"

namespace Content {

/// A text in each of the game's languages.
struct Text {
    std::string key, english, indonesian;
    friend bool operator==(const Text&, const Text&) = default;
};

class Packer {
public:
    /// What `earlier` has counts as packed, too.
    explicit Packer(const Packer* earlier = nullptr) : earlier(earlier) {}

    /// Common words, which screens ask for by key. Each area brings those of its own screens; a key that several bring
    /// must have the same texts everywhere, or the program ends at its start. Line breaks and markup are allowed, double
    /// quotes aren't.
    void AddWords(const std::vector<Text>& words);
    /// Translations of the English texts that the code contains: see client/texts/Translation.h.
    void AddLabels(const std::vector<std::pair<std::string, std::string>>& labels);
    /// The texts of a hero, an item, a mission ...; the keys are the fields:
    /// AddTexts("ksatriyaflavor", "KSA001", {{"Name", "Heron", "Bangau"}, {"Title", "Still Water", "Air Tenang"}})
    void AddTexts(const std::string& kind, const std::string& id, const std::vector<Text>& fields);

    void AddText(const std::string& bundle, const std::string& asset, std::string text);
    void AddJson(const std::string& bundle, const std::string& asset, const Engine::Json& document);
    /// Drawing.h has helpers for simple pictures.
    void AddPicture(const std::string& bundle, const std::string& asset, const Engine::Picture& picture);
    /// {"picture": "Sheet", "area": [x, y, width, height], "pivot": [0.5, 0.5], "border": 16}
    /// A whole picture is a sprite already.
    void AddSprite(const std::string& bundle, const std::string& asset, const Engine::Json& document);
    /// {"sprites": {"Name": {the fields of a sprite}, ...}}
    void AddAtlas(const std::string& bundle, const std::string& asset, const Engine::Json& document);
    /// {"shader": "...", "color": "#...", "numbers": {...}, "colors": {...}, "textures": {"_MainTex": "Picture"}}
    void AddMaterial(const std::string& bundle, const std::string& asset, const Engine::Json& document);
    /// See engine/assets/TemplateDocument.h.
    void AddTemplate(const std::string& bundle, const std::string& asset, const Engine::Json& document);
    /// {"roots": [templates]}. Widgets that refer to each other must be below the same root. Several areas may add
    /// roots to one scene.
    void AddScene(const std::string& bundle, const Engine::Json& document);
    /// `needed` is opened before `bundle`.
    void AddDependency(const std::string& bundle, const std::string& needed);
    /// Whether an asset of that name has been packed already. Pictures by artists are packed before the plain ones.
    bool Has(const std::string& bundle, const std::string& asset) const;

    /// All of it as bytes, and the content of such bytes added to this one's.
    std::string Save() const;
    void Add(std::string_view saved);

    /// Writes all bundles, the manifest that tells their dependencies, and "AssetBundleInfo.json" with their hashes.
    void Write(const std::string& folder) const;

private:
    void Add(const std::string& bundle, const std::string& entry, std::string bytes);

    const Packer* earlier;
    std::map<std::string, std::map<std::string, std::string>> bundles;
    std::map<std::string, Engine::Json> scenes;
    std::map<std::string, std::vector<std::string>> dependencies;
    std::map<std::string, Text> words;
};

/// All registered content, drawn by as many processes as there are cores.
Packer PackAll();
/// Packs everything into a folder beside this program, unless that has been done, and uses it as the folder of shipped
/// content. When several programs start at once, the others wait for the first one. Each build has a folder of its own,
/// which stays for as long as a program reads from it.
void Prepare();

struct Registration {
    Registration(int order, void (*pack)(Packer&));
};

#define CONTENT(function) static const ::Content::Registration content_##function(0, function)
/// For plain content that fills the gaps of all other.
#define CONTENT_LAST(function) static const ::Content::Registration content_##function(1, function)

}  // namespace Content
