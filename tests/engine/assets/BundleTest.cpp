/*
 * Packs small bundles into a temporary folder, opens them and checks what loading gives: sprites,
 * templates, scenes and texts. Damaged assets must give nothing and be logged once. A component
 * that counts its living instances shows when templates are released, whether by closing a scene
 * or along with their bundle. The last tests look at folder entries in the archive and at the
 * number of files kept open.
 */
#include "engine/assets/Bundle.h"

#include <gmock/gmock.h>
#include <zip.h>

#include <filesystem>

#include "content/Drawing.h"
#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"
#include "tests/support/TempFolder.h"

namespace Engine::BundleTest {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;

/// A window that opens another one.
class Window : public Component {
public:
    // Counts the instances that exist, templates included, so a test can tell whether they have
    // been released.
    inline static int living = 0;
    Window() { ++living; }
    ~Window() override { --living; }

    Ref<Window> next;
    Ref<Text> title;

protected:
    void Fields(FieldList& f) override { f("next", next)("title", title); }
};
ENGINE_COMPONENT(Window);

struct BundleTest : testing::Test {
    // Writes what has been added to the packer so far, so all assets must be added before this
    // call.
    std::shared_ptr<Bundle> Open() {
        packer.Write(folder.path);
        return Bundle::Open(folder.path + "/own");
    }
    App app;
    TempFolder folder;
    Content::Packer packer;
};

TEST_F(BundleTest, ADamagedAssetIsNoneAndToldOnceWithItsFile) {
    const auto document = [](const char* text) { return Json::Parse(text); };
    packer.AddPicture("own", "Flag", Content::Draw({{.color = Content::ColorOf(1)}}, 20, 10));
    packer.AddSprite("own", "Part", document(R"({"picture": "Flag", "area": [10, 0, 10, 10]})"));
    // The area would reach to 15 + 10 = 25 in a picture 20 wide, while that of Part ends exactly
    // at 20.
    packer.AddSprite("own", "Outside", document(R"({"picture": "Flag", "area": [15, 0, 10, 10]})"));
    packer.AddSprite("own", "Lost", document(R"({"picture": "None"})"));
    // 9000 pixels of four bytes are 36000 bytes, so the amount of data fits the stated size and is
    // not what makes it fail.
    packer.AddPicture("own", "Huge", {"Huge", 9000, 1, std::vector<std::uint8_t>(36000)});
    packer.AddAtlas("own", "Atlas", document("[]"));
    packer.AddMaterial("own", "Paint", document("5"));
    packer.AddTemplate("own", "Window", document("[]"));
    packer.AddScene("own", document("[]"));
    const auto bundle = Open();
    const Log::Capture log;
    EXPECT_TRUE(bundle->Load<Sprite>("Part"));
    // A name that leads out of its folder finds nothing and, unlike a damaged asset, logs nothing.
    EXPECT_FALSE(bundle->Load<Picture>("../Flag"));
    EXPECT_THAT(log.Lines(), ElementsAre());
    const std::pair<const char*, std::function<bool()>> cases[] = {
        {"Outside", [&] { return bundle->Load<Sprite>("Outside") != nullptr; }},
        {"Lost", [&] { return bundle->Load<Sprite>("Lost") != nullptr; }},
        {"Huge", [&] { return bundle->Load<Sprite>("Huge") != nullptr; }},
        {"Atlas", [&] { return bundle->Load<SpriteAtlas>("Atlas") != nullptr; }},
        {"Paint", [&] { return bundle->Load<Material>("Paint") != nullptr; }},
        {"Window", [&] { return bool(bundle->Load<Window>("Window")); }},
        {"own", [&] { return bundle->Load<SceneAsset>("own") != nullptr; }},
    };
    for (const auto& [name, load] : cases) {
        const Log::Capture own;
        // The second load runs only because the first gave nothing. One line in the log for both
        // shows that the failure is remembered.
        EXPECT_FALSE(load() || load()) << name;
        EXPECT_THAT(own.Lines(), ElementsAre(AllOf(HasSubstr(folder.path + "/own"), HasSubstr(name))));
    }
}

TEST_F(BundleTest, TemplatesMayReferToEachOther) {
    // Each refers to the other as bundle and name, so loading A needs B, which needs A again.
    for (const auto& [name, next] : {std::pair("A", "own:B"), std::pair("B", "own:A")}) {
        Json fields;
        fields.Set("next", next).Set("title", "");
        packer.AddTemplate("own", name, Json().Set("class", "Engine::BundleTest::Window").Set("fields", fields));
    }
    std::shared_ptr<Bundle> bundle = Open();
    // References between templates are resolved through this function. It holds the local variable
    // by reference and so must be cleared before the test ends.
    findBundle = [&bundle](const std::string&) { return bundle; };
    Ref<Window> first = bundle->Load<Window>("A");
    ASSERT_TRUE(first && first->next);
    // The circle closes on the same object. Loading a fresh copy for each reference would never
    // come to an end.
    EXPECT_EQ(first->next->next, first);

    // Templates go when neither their bundle nor anybody else refers to them.
    const auto endAScene = [this] { app.Await(Scenes::Close(&Scenes::Create("short"))); };
    endAScene();
    findBundle = nullptr;
    bundle.reset();
    app.RunFrames(1);
    // The reference to A keeps both windows alive, as A refers to B. Once it is dropped, their
    // references to each other must not keep them past the closing of the next scene.
    EXPECT_EQ(Window::living, 2);
    first = nullptr;
    endAScene();
    EXPECT_EQ(Window::living, 0);
    const Log::Capture quiet;
    // The bundle is a temporary and goes at the end of this statement. No scene has to be closed
    // for its templates to follow.
    Open()->Load<Window>("A");
    app.RunFrames(1);
    EXPECT_EQ(Window::living, 0);  // with the bundle
}

TEST_F(BundleTest, ASceneTakesItsTemplatesAlong) {
    packer.AddScene("own", Json::Parse(R"({"roots": [{"class": "Engine::BundleTest::Window"}]})"));
    // Both the bundle and the scene asset are temporaries here, so nothing holds the window after
    // this line.
    EXPECT_EQ(Open()->Load<SceneAsset>("own")->roots.size(), 1u);
    app.RunFrames(1);
    EXPECT_EQ(Window::living, 0);
}

/// As ordinary tools pack them: with an entry for each folder.
TEST_F(BundleTest, FoldersInTheArchiveAreNoAssets) {
    packer.AddScene("own", Json::Parse(R"({"roots": []})"));
    packer.Write(folder.path);
    const std::string path = folder.path + "/own";
    // Opens the archive just written and adds directory entries to it, which reach the file only
    // when zip_close succeeds.
    zip_t* archive = zip_open(path.c_str(), 0, nullptr);
    zip_dir_add(archive, "scenes", 0);
    zip_dir_add(archive, "scenes/woods", 0);
    ASSERT_EQ(zip_close(archive), 0);
    EXPECT_THAT(Bundle::Open(path)->GetScenePaths(), ElementsAre("own"));
}

TEST_F(BundleTest, HundredsMayBeInUse) {
    for (int i = 0; i < 300; ++i) packer.AddText(fmt::format("own{}", i), "text", std::to_string(i));
    packer.Write(folder.path);
    std::vector<std::shared_ptr<Bundle>> bundles;
    for (int i = 0; i < 300; ++i) bundles.push_back(Bundle::Open(fmt::format("{}/own{}", folder.path, i)));
    // Lists the descriptors this process has open. With 300 bundles alive there must be fewer than
    // 100, so a bundle cannot keep a file open for itself, yet each must still load its text
    // afterwards.
    const auto files = std::filesystem::directory_iterator("/proc/self/fd");
    EXPECT_LT(std::distance(files, {}), 100);
    for (int i = 0; i < 300; ++i) EXPECT_EQ(bundles[std::size_t(i)]->Load<TextAsset>("text")->text, std::to_string(i));
}

}  // namespace Engine::BundleTest
