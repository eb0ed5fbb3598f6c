#include "engine/assets/Bundle.h"

#include <gmock/gmock.h>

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
    packer.AddSprite("own", "Outside", document(R"({"picture": "Flag", "area": [15, 0, 10, 10]})"));
    packer.AddSprite("own", "Lost", document(R"({"picture": "None"})"));
    packer.AddPicture("own", "Huge", {"Huge", 9000, 1, std::vector<std::uint8_t>(36000)});
    packer.AddAtlas("own", "Atlas", document("[]"));
    packer.AddMaterial("own", "Paint", document("5"));
    packer.AddTemplate("own", "Window", document("[]"));
    packer.AddScene("own", document("[]"));
    const auto bundle = Open();
    const Log::Capture log;
    EXPECT_TRUE(bundle->Load<Sprite>("Part"));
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
        EXPECT_FALSE(load() || load()) << name;
        EXPECT_THAT(own.Lines(), ElementsAre(AllOf(HasSubstr(folder.path + "/own"), HasSubstr(name))));
    }
}

TEST_F(BundleTest, TemplatesMayReferToEachOther) {
    for (const auto& [name, next] : {std::pair("A", "own:B"), std::pair("B", "own:A")}) {
        Json fields;
        fields.Set("next", next).Set("title", "");
        packer.AddTemplate("own", name, Json().Set("class", "Engine::BundleTest::Window").Set("fields", fields));
    }
    std::shared_ptr<Bundle> bundle = Open();
    findBundle = [&bundle](const std::string&) { return bundle; };
    Ref<Window> first = bundle->Load<Window>("A");
    ASSERT_TRUE(first && first->next);
    EXPECT_EQ(first->next->next, first);

    // They go when neither their bundle nor anybody else knows them.
    const auto endAScene = [this] { app.Await(Scenes::Close(&Scenes::Create("short"))); };
    endAScene();
    findBundle = nullptr;
    bundle.reset();
    endAScene();
    EXPECT_EQ(Window::living, 2);
    first = nullptr;
    endAScene();
    EXPECT_EQ(Window::living, 0);
}

TEST_F(BundleTest, ASceneTakesItsTemplatesAlong) {
    packer.AddScene("own", Json::Parse(R"({"roots": [{"class": "Engine::BundleTest::Window"}]})"));
    EXPECT_EQ(Open()->Load<SceneAsset>("own")->roots.size(), 1u);
    app.RunFrames(1);
    EXPECT_EQ(Window::living, 0);
}

}  // namespace Engine::BundleTest
