#include "engine/assets/Bundle.h"

#include <gmock/gmock.h>

#include "content/Drawing.h"
#include "content/Packer.h"
#include "engine/assets/TemplateDocument.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Component.h"
#include "engine/scene/RectTransform.h"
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

TEST(Template, WhatIsWrongInItIsNamedAndTheRestStands) {
    App app;
    const Log::Capture log;
    const Ref<SceneObject> made = ReadTemplate("Shop", Json::Parse(R"({
        "components": [
            {"class": "Engine::BundleTest::Window", "fields": {"title": "Nobody", "colour": 5}},
            {"class": "Engine::Graphic"},
            {"class": "RectTransform", "fields": {"size": [300, 200], "pivot": "left"}}],
        "children": [{"name": "Title", "class": "Text", "fields": {"text": "Shop"}}, 7]})"));
    EXPECT_THAT(log.Lines(), testing::UnorderedElementsAre(AllOf(HasSubstr("Shop"), HasSubstr("Engine::Graphic")),
                                                           AllOf(HasSubstr("Shop"), HasSubstr("lacks next")),
                                                           AllOf(HasSubstr("Shop"), HasSubstr("Nobody")),
                                                           AllOf(HasSubstr("Shop"), HasSubstr("colour")),
                                                           AllOf(HasSubstr("Shop"), HasSubstr("pivot"))));
    const Ref<SceneObject> copy = Instantiate(made);
    EXPECT_EQ(copy->GetRect()->GetSize(), (Vec2{300, 200}));
    EXPECT_EQ(copy->GetChild(0)->Get<Text>()->GetText(), "Shop");
}

TEST(Template, APlainOneIsCompletedDownToItsLeaves) {
    App app;
    const Log::Capture log;
    const Ref<SceneObject> made = ReadTemplate("Name", Json::Parse(R"({
        "plain": true, "children": [{"name": "Field", "components": [{"class": "InputField"}]}]})"));
    EXPECT_EQ(made->FindAllBelow<Text>().size(), 2u);
    EXPECT_THAT(log.Lines(), ElementsAre());
}

}  // namespace Engine::BundleTest
