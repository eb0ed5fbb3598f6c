#include "engine/assets/TemplateDocument.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/scene/RectTransform.h"

namespace Engine {
namespace {

TEST(TemplateDocumentTest, ACanvasInTheWorldHasItsOwnRectangle) {
    const App app;
    const auto unit = Instantiate(ReadTemplate("Unit", Json::Parse(R"({"world": true, "children": [
        {"name": "Bar", "class": "Canvas", "fields": {"inWorld": true},
         "rect": {"size": [200, 60], "anchoredPosition": [0, 2]}}]})")));
    const RectTransform* bar = unit->Find("Bar")->GetRect();
    EXPECT_EQ(bar->GetSize(), (Vec2{200, 60}));
    EXPECT_EQ(bar->GetPosition(), (Vec3{0, 2, 0}));
}

}  // namespace
}  // namespace Engine
