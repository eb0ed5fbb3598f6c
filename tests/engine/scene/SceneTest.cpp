/*
 * Follows objects and components from template to copy to destruction, and checks references,
 * look-ups and scene switches on the way. The component Note writes a word to a shared string in
 * each hook, so a test can compare the whole order as one text. Destruction has two stages here:
 * Destroy marks at once, which empties references and hides the object from searches, and the next
 * frame runs the last hook and removes it.
 */
#include "engine/scene/Scene.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/scene/Component.h"
#include "engine/scene/RectTransform.h"

namespace Engine::SceneTest {

// Shared by the tests of this program, so each one that reads it clears it first.
std::string heard;

class IGreeter {
public:
    virtual ~IGreeter() = default;
    virtual std::string Greet() = 0;
};

class Note : public Component, public virtual IGreeter {
public:
    std::string Greet() override { return "note of " + GetObject().GetName(); }
    Ref<SceneObject> other;
    Ref<Note> friendNote;
    int number = 0;
    std::vector<Ref<IGreeter>> greeters;
    std::vector<std::vector<Ref<Note>>> groups;

protected:
    // What is listed here is what a copy takes over and what gets redirected into the copy. The
    // frame counter is left out, so a copy counts its own frames from zero.
    void Fields(FieldList& f) override {
        f("other", other)("friend", friendNote)("number", number)("greeters", greeters, 2)("groups", groups);
    }
    void OnCreated() override { heard += GetObject().GetName() + ":created "; }
    void OnEnabled() override { heard += GetObject().GetName() + ":enabled "; }
    void OnStarted() override { heard += GetObject().GetName() + ":started "; }
    void OnFrame(float) override {
        if (frames++ == 0) heard += GetObject().GetName() + ":frame ";
    }
    void OnDisabled() override { heard += GetObject().GetName() + ":disabled "; }
    void OnDestroyed() override {
        heard += GetObject().GetName() + ":destroyed ";
        // Asks whether the reference was set instead of testing it directly, since it already
        // reads as empty once its target is marked as destroyed.
        if (friendNote.GetLife().IsSet()) friendNote->number = 99;  // still stands while the hooks run
    }

private:
    int frames = 0;
};
ENGINE_COMPONENT(Note);

TEST(Scene, HooksRunInOrder) {
    App app;
    heard.clear();
    SceneObject& parent = SceneObject::Create("parent");
    SceneObject& child = SceneObject::Create("child", &parent);
    // Switched off before the note is added, so no hook runs until the parent is active, even over
    // two frames.
    parent.SetActive(false);
    Ref<Note> note = &child.Add<Note>();
    app.RunFrames(2);
    EXPECT_EQ(heard, "");
    parent.SetActive(true);
    EXPECT_EQ(heard, "child:created child:enabled ");
    app.RunFrames(2);
    // Both hooks run at once, but created and started are not repeated, as the full text below
    // shows.
    note->SetEnabled(false);
    note->SetEnabled(true);
    Destroy(&parent);
    // The reference tests false right after Destroy, yet can still be followed until the frame has
    // run. After that, following it throws.
    EXPECT_FALSE(note);
    EXPECT_EQ(note->GetObject().GetName(), "child");
    app.RunFrames(1);
    EXPECT_EQ(heard,
              "child:created child:enabled child:started child:frame child:disabled child:enabled child:disabled "
              "child:destroyed ");
    EXPECT_THROW(note->GetObject(), EmptyRef);
}

TEST(Scene, ACopysFieldsPointIntoTheCopy) {
    App app;
    heard.clear();
    SceneObject& outside = SceneObject::Create("outside");
    SceneObject& source = SceneObject::CreateTemplate("source");
    SceneObject& below = SceneObject::CreateTemplate("below");
    below.SetParent(&source);
    Note& a = source.Add<Note>();
    Note& b = below.Add<Note>();
    a.friendNote = &b;
    // Lies outside the tree that is copied, so the copy must keep pointing at this same object,
    // unlike the references to a and b.
    a.other = &outside;
    a.number = 7;
    a.greeters = {&b, &a};
    a.groups = {{}, {&b}};
    EXPECT_EQ(heard, "");

    const Ref<Note> copy = Instantiate(Ref<Note>(&a));
    EXPECT_EQ(heard, "source:created source:enabled below:created below:enabled ");
    ASSERT_TRUE(copy);
    EXPECT_EQ(copy->number, 7);
    EXPECT_EQ(copy->other, &outside);
    EXPECT_EQ(copy->friendNote, copy->GetObject().GetChild(0)->Get<Note>());
    EXPECT_EQ(copy->greeters[0]->Greet(), "note of below");
    // The interface is a virtual base with an address of its own, so the pointer is converted
    // before the two are compared.
    EXPECT_EQ(copy->greeters[1].Get(), static_cast<IGreeter*>(copy.Get()));
    EXPECT_EQ(copy->groups[1][0], copy->friendNote);
    // Two and not four: the notes in the templates are not found, only those of the copy.
    EXPECT_EQ(Scenes::FindAll<IGreeter>().size(), 2u);
    Destroy(copy);
    app.RunFrames(1);
    EXPECT_TRUE(Scenes::FindAll<IGreeter>().empty());
}

TEST(Scene, ACopyIsOfTheComponentThatWasAskedFor) {
    App app;
    SceneObject& source = SceneObject::CreateTemplate("source");
    source.Add<Note>();
    // With two notes on one object, the copy's first one would be the wrong answer; the number
    // tells them apart.
    Note& second = source.Add<Note>();
    second.number = 2;
    EXPECT_EQ(Instantiate(Ref<Note>(&second))->number, 2);
}

TEST(Scene, LookUpsPassOverWhatWasDestroyed) {
    App app;
    SceneObject& list = SceneObject::Create("list");
    SceneObject& old = SceneObject::Create("row", &list);
    old.Add<Note>();
    SceneObject& row = SceneObject::Create("row", &list);
    Note& note = row.Add<Note>();
    Destroy(&old);
    EXPECT_EQ(list.FindBelow<Note>(), &note);
    EXPECT_EQ(list.FindAllBelow<Note>().size(), 1u);
    EXPECT_EQ(list.Find("row"), &row);
    EXPECT_EQ(Scenes::Find("row"), &row);
    EXPECT_TRUE(old.Get<Note>());  // as its destroy hooks do
    DestroyComponent(&note);
    EXPECT_FALSE(Scenes::FindFirst<Note>());
    // Added while the destroyed note is still on the object, so Get has to pass over that one to
    // find the new one.
    const Note& next = row.Add<Note>();
    EXPECT_EQ(row.Get<Note>(), &next);
}

TEST(Scene, ATemplateComesToLifeWhereItIsMoved) {
    App app;
    SceneObject& moved = SceneObject::CreateTemplate("moved");
    SceneObject& child = SceneObject::Create("child", &moved);
    child.SetActive(false);
    // Moving the tree into an open scene makes it live, and the child that was switched off as
    // part of the template must still react to being switched on.
    moved.MoveToScene(Scenes::GetActive());
    child.SetActive(true);
    EXPECT_TRUE(child.IsActive());
}

TEST(Scene, ASwitchEndsTheOldSceneAndResumesBeforeTheFirstFrame) {
    App app;
    heard.clear();
    auto asset = std::make_shared<SceneAsset>();
    asset->path = "scene/new";
    SceneObject& root = SceneObject::CreateTemplate("new");
    root.Add<Note>();
    asset->roots = {&root};
    SceneObject::Create("old").Add<Note>();
    app.RunFrames(1);
    // Marks where the comparison starts, so that the hooks of the old note's own beginning are
    // left out.
    heard += "| ";
    // The asset is a parameter and not a capture: a coroutine keeps its parameters, while the
    // captures would go with the temporary lambda before it resumes.
    Forget([](std::shared_ptr<SceneAsset> asset) -> Task<void> {
        const Ref<Scene> scene = co_await Scenes::OpenOnly(asset);
        heard += "open:" + scene->GetPath() + " ";
    }(asset));
    app.RunFrames(2);
    EXPECT_EQ(heard.substr(heard.find('|')),
              "| old:disabled old:destroyed new:created new:enabled open:scene/new new:started new:frame ");
    EXPECT_EQ(Scenes::GetOpen().size(), 1u);

    // The asset holds the template and the scene runs a copy. Once the asset is let go, the
    // template must disappear and the copy's note stay.
    const Ref<SceneObject> original = &root;
    asset.reset();
    app.RunFrames(1);
    EXPECT_FALSE(original) << "it would stay for every scene that was ever opened";
    EXPECT_TRUE(Scenes::FindFirst<Note>());
}

TEST(RectTransform, FollowsItsParentByAnchors) {
    App app;
    SceneObject& canvas = SceneObject::CreateTemplate("canvas", true);
    canvas.GetRect()->SetSizeDelta({1920, 1080});
    SceneObject& bar = SceneObject::Create("bar", &canvas);
    bar.GetRect()->SetAnchors({0, 1}, {1, 1});
    bar.GetRect()->SetPivot({0.5f, 1});
    // Stretched along the upper edge, the bar is 1920 - 10 - 10 = 1900 wide and reaches from 100
    // below the edge up to it. With the pivot at its top, it stands at y = 1080 / 2 = 540.
    bar.GetRect()->SetOffsets({10, -100}, {-10, 0});
    EXPECT_EQ(bar.GetRect()->GetSize(), (Vec2{1900, 100}));
    EXPECT_EQ(bar.GetTransform().GetPosition(), (Vec3{0, 540, 0}));
    bar.GetRect()->SetWidth(500);
    EXPECT_EQ(bar.GetRect()->GetWidth(), 500);
    bar.GetTransform().SetPosition({100, 0, 0});
    // Counted from the anchor in the middle of the upper edge, so world y = 0 is 540 below it.
    EXPECT_EQ(bar.GetRect()->GetAnchoredPosition(), (Vec2{100, -540}));
}

}  // namespace Engine::SceneTest
