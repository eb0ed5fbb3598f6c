/*
 * Reads scene objects from JSON templates and checks what comes out: the rectangle of a canvas in
 * the world, the parts that survive faulty input, and the children added to a plain template. The
 * log is captured to see which faults are reported.
 */
#include "engine/assets/TemplateDocument.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Text.h"

namespace Engine {
namespace {

TEST(TemplateDocumentTest, ACanvasInTheWorldHasItsOwnRectangle) {
    const App app;
    const auto unit = Instantiate(ReadTemplate("Unit", Json::Parse(R"({"world": true, "children": [
        {"name": "Bar", "class": "Canvas", "fields": {"inWorld": true},
         "rect": {"size": [200, 60], "anchoredPosition": [0, 2]}}]})")));
    // The canvas keeps its own size, and its anchored position becomes its position in the world,
    // with z at 0.
    const RectTransform* bar = unit->Find("Bar")->GetRect();
    EXPECT_EQ(bar->GetSize(), (Vec2{200, 60}));
    EXPECT_EQ(bar->GetPosition(), (Vec3{0, 2, 0}));
}

TEST(TemplateDocumentTest, WhatIsWrongIsNamedAndTheRestStands) {
    const App app;
    const Log::Capture log;
    const Ref<SceneObject> made = ReadTemplate("Shop", Json::Parse(R"({
        "components": [{"class": "InputField", "fields": {"label": "Nobody", "colour": 5}}, {"class": "Engine::Graphic"},
                       {"class": "RectTransform", "fields": {"size": [300, 200], "pivot": "left"}}],
        "children": [{"name": "Title", "class": "Text", "fields": {"text": "Shop"}}, 7]})"));
    std::vector<testing::Matcher<std::string>> lines;
    // Five faults must give exactly five lines in any order, each naming the template as well as
    // the fault.
    for (const char* wrong : {"Engine::Graphic", "lacks placeholder", "Nobody", "colour", "pivot"}) {
        lines.push_back(testing::AllOf(testing::HasSubstr("Shop"), testing::HasSubstr(wrong)));
    }
    EXPECT_THAT(log.Lines(), testing::UnorderedElementsAreArray(lines));
    const Ref<SceneObject> copy = Instantiate(made);
    // The bad pivot does not cost the rectangle its size, nor do the faulty components cost the
    // object its child.
    EXPECT_EQ(copy->GetRect()->GetSize(), (Vec2{300, 200}));
    EXPECT_EQ(copy->GetChild(0)->Get<Text>()->GetText(), "Shop");
}

TEST(TemplateDocumentTest, APlainOneIsCompletedDownToItsLeaves) {
    const App app;
    const Log::Capture log;
    const Ref<SceneObject> made = ReadTemplate("Name", Json::Parse(R"({
        "plain": true, "children": [{"name": "Field", "components": [{"class": "InputField"}]}]})"));
    // In a plain template an input field without parts receives its two texts, so the missing
    // placeholder is not reported as it is above.
    EXPECT_EQ(made->FindAllBelow<Text>().size(), 2u);
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

}  // namespace
}  // namespace Engine
