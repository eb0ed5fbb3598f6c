/*
 * Packs small bundles into a temporary folder, points the engine's folders there and checks what
 * ResourceManager makes of them. Shipped bundles lie under their plain name, downloaded ones under
 * AssetBundle in the data folder with the ending .bundle. The tests put new, damaged or no files
 * in these places, then load texts, pictures and scenes. What is already open matters as much as
 * what is on disk, so some tests unload or forget bundles before they read again. Captured log
 * lines show which failures are reported.
 */
#include "foundation/ResourceManager.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/device/Folders.h"
#include "engine/scene/Scene.h"
#include "tests/support/TempFolder.h"

namespace Foundation {
namespace {

using testing::ElementsAre;

/// A phone with content of its own: what was shipped, and what came later.
struct Resources : testing::Test {
    // Runs when the members exist, so the old folders are already saved. The dependency
    // asset/ui/missing is never packed: menu/home has to load without it.
    Resources() {
        Engine::GetFolders().shipped = folder.path + "/shipped";
        Engine::GetFolders().data = folder.path + "/data";
        Content::Packer shipped;
        shipped.AddText("menu/home", "Title", "old");
        shipped.AddText("menu/other", "Title", "other");
        shipped.AddText("asset/ui/heroes", "Title", "heroes");
        shipped.AddDependency("menu/home", "asset/ui/heroes");
        shipped.AddDependency("menu/home", "asset/ui/missing");
        shipped.Write(Engine::GetFolders().shipped);
    }
    // The folders are global, so tests that run later in the same process would otherwise look
    // into a deleted folder.
    ~Resources() override { Engine::GetFolders() = saved; }

    // Turns a null asset into "none", so that tests can compare plain strings.
    static std::string Read(const std::string& bundle) {
        const auto text = ResourceManager::Load<Engine::TextAsset>(AssetSource::AssetBundle, bundle, "Title");
        return text ? text->text : "none";
    }

    Engine::Folders saved = Engine::GetFolders();
    TempFolder folder;
    Engine::App app;
};

TEST_F(Resources, ADownloadedBundleWinsOverTheShippedOne) {
    EXPECT_EQ(Read("menu/home"), "old");
    // Nobody asked for this bundle; it was opened as a dependency of menu/home.
    EXPECT_TRUE(ResourceManager::GetLoadedAssetBundles().contains("asset/ui/heroes"));
    // The packer writes a bundle called new, whose bytes are then stored as the download of
    // menu/home. Which bundle a file stands for thus depends on its path.
    Content::Packer later;
    later.AddText("new", "Title", "new");
    later.Write(folder.path);
    Engine::Files::Write(Engine::GetFolders().data + "/AssetBundle/menu/home.bundle",
                         *Engine::Files::Read(folder.path + "/new", 1 << 20));
    EXPECT_EQ(Read("menu/home"), "old");  // the bundle is still open
    Read("menu/other");
    // The prefix closes menu/home and menu/other. Just asset/ui/heroes stays open, hence the size
    // of 1, and the next read has to look at the disk again, where it finds the download.
    ResourceManager::UnloadAllAssetBundle("menu/", false);
    EXPECT_EQ(ResourceManager::GetLoadedAssetBundles().size(), 1u);
    EXPECT_EQ(Read("menu/home"), "new");
}

TEST_F(Resources, WhatIsMissingIsNone) {
    const Engine::Log::Capture log;
    // Joined to the shipped folder, the third name leads to a real bundle and the last to a
    // folder, yet neither may be read. The empty name must not fail either.
    for (const char* name : {"menu/none", "", "../shipped/menu/home", "/etc/passwd", "menu"}) {
        EXPECT_EQ(Read(name), "none") << name;
    }
    // Something missing is an ordinary answer and leaves no line in the log, unlike a damaged
    // file.
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

TEST_F(Resources, InPlaceOfADamagedDownloadTheShippedBundleIsRead) {
    const std::string whole = *Engine::Files::Read(Engine::GetFolders().shipped + "/menu/home", 1 << 20);
    // Three kinds of damage: an empty file, one cut off in the middle, and 5000 bytes that were
    // never a bundle.
    for (const std::string& damaged : {std::string(), whole.substr(0, whole.size() / 2), std::string(5000, 'x')}) {
        const Engine::Log::Capture log;
        // Bundles left open by the round before would be used from memory, and the new damage
        // would go unnoticed.
        ResourceManager::ForgetAssetBundles();
        for (const char* name : {"Android", "menu/home", "asset/ui/heroes"}) {
            Engine::Files::Write(Engine::GetFolders().data + "/AssetBundle/" + name + ".bundle", damaged);
        }
        EXPECT_TRUE(app.Await(ResourceManager::LoadAssetBundleAsync("menu/home")));
        EXPECT_EQ(Read("menu/home"), "old");
        EXPECT_EQ(Read("asset/ui/heroes"), "heroes");
        // Three damaged files give three lines, although menu/home is asked for twice: falling
        // back isn't reported anew with each read.
        EXPECT_EQ(log.Lines().size(), 3u);
    }
}

TEST_F(Resources, InPlaceOfADamagedSceneTheShippedOneOpens) {
    const Engine::Log::Capture log;
    Content::Packer content;
    content.AddScene("scene/wood", Engine::Json().Set("roots", Engine::Json().Add(Engine::Json().Set("name", "tree"))));
    content.Write(Engine::GetFolders().shipped);
    std::string bundle = *Engine::Files::Read(Engine::GetFolders().shipped + "/scene/wood", 1 << 20);
    const std::string_view entry = "scenes/scene/wood";
    // Overwrites five bytes with five others shortly after the first place where the entry's name
    // stands. The length stays the same, so the archive still opens and the damage shows when the
    // scene itself is read.
    bundle.replace(bundle.find(entry) + entry.size() + 2, 5, "xxxxx");  // the archive's list of entries is whole
    Engine::Files::Write(Engine::GetFolders().data + "/AssetBundle/scene/wood.bundle", bundle);
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/wood"));
    EXPECT_TRUE(Engine::Scenes::Find("tree"));
    EXPECT_EQ(log.Lines().size(), 1u);
}

TEST_F(Resources, PicturesThatNobodyHasGoWithAScene) {
    Content::Packer content;
    content.AddPicture("common/flags", "Flag", {.width = 1, .height = 1, .pixels = {1, 2, 3, 255}});
    content.AddPicture("common/flags", "Sign", {.width = 1, .height = 1, .pixels = {1, 2, 3, 255}});
    content.AddScene("scene/wood", Engine::Json().Set("roots", Engine::Json().Add(Engine::Json().Set("name", "tree"))));
    content.Write(Engine::GetFolders().shipped);
    const auto load = [](const char* name) {
        return ResourceManager::Load<Engine::Sprite>(AssetSource::AssetBundle, "common/flags", name);
    };
    // Keeps the Flag sprite in use across the change of scene, while the next line merely watches
    // the picture of Sign without holding it.
    const Engine::SpriteRef shown = load("Flag");
    const std::weak_ptr<const Engine::Picture> old = load("Sign")->picture;
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/wood"));
    EXPECT_TRUE(old.expired());
    // Dropped doesn't mean lost: Sign can be loaded again, and Flag, which was held all along, is
    // still the very same object.
    EXPECT_TRUE(load("Sign"));
    EXPECT_EQ(load("Flag"), shown);
}

TEST_F(Resources, ABundleThatManyOpenAtOnceIsOne) {
    // All three requests are made before any is awaited, so the direct load meets two that are
    // under way. They must share one bundle instead of opening the file again.
    const auto first = ResourceManager::LoadAssetBundleAsync("menu/home");
    const auto second = ResourceManager::LoadAssetBundleAsync("menu/home");
    const auto direct = ResourceManager::LoadAssetBundle("menu/home");
    EXPECT_EQ(app.Await(first), direct);
    EXPECT_EQ(app.Await(second), direct);
    EXPECT_EQ(ResourceManager::LoadAssetBundle("menu/home"), direct);
}

TEST_F(Resources, ReportsTheProgressOfOpening) {
    std::vector<float> seen;
    const auto report = [&seen](float progress) { seen.push_back(progress); };
    EXPECT_TRUE(app.Await(ResourceManager::LoadAssetBundleAsync("menu/home", report)));
    // The exact list matters: progress starts at 0, never falls and ends with 1. One third has no
    // exact float, hence FloatEq.
    EXPECT_THAT(seen, ElementsAre(0, 0, testing::FloatEq(1.0f / 3), 1));
}

TEST_F(Resources, ScenesAreOpenedStepByStep) {
    Content::Packer later;
    Engine::Json roots;
    // Forty roots are enough work to spread the opening over several frames.
    for (int i = 0; i < 40; ++i) roots.Add(Engine::Json().Set("name", "tree"));
    later.AddScene("scene/wood", Engine::Json().Set("roots", roots));
    later.Write(Engine::GetFolders().shipped);
    const auto wood = ResourceManager::LoadSceneAdditive(AssetSource::AssetBundle, "scene/wood");
    std::set<float> steps;
    // The comma notes the progress before asking whether the scene is done, so the last value is
    // in the set too. The set keeps distinct values in order, which makes rbegin the highest.
    app.RunUntil([&] { return steps.insert(wood.GetProgress()), wood.scene.IsDone(); });
    EXPECT_GT(steps.size(), 5u);
    EXPECT_EQ(*steps.rbegin(), 1);
    EXPECT_EQ(wood.scene.Get()->GetRoots().size(), 40u);
    // This bundle exists but holds no scene; the error comes out of Await.
    EXPECT_THROW(app.Await(ResourceManager::LoadSceneAdditive(AssetSource::AssetBundle, "menu/home").scene),
                 std::runtime_error);
}

}  // namespace
}  // namespace Foundation
