/*
 * Builds small stages of bodies, widgets and pictures, draws them, and checks single pixels or
 * whole frames. The fixture supplies the program and a camera ten units in front of the origin;
 * its helpers add canvases, widgets and balls and turn world places into pixels. Some tests take a
 * picture with Screen::Capture, while others call DrawStage on targets of their own to see whether
 * a frame was drawn at all, and whether drawing only the changes gives the same bytes as a second
 * target shows.
 */
#include "engine/render/Screen.h"

#include <gmock/gmock.h>

#include <cstring>
#include <random>

#include "engine/core/App.h"
#include "engine/render/Camera.h"
#include "engine/render/Shape.h"
#include "engine/render/Stage.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Text.h"
#include "tests/support/PixelAt.h"

namespace Engine {
namespace {

using testing::ElementsAre;

// The members are built before the constructor's body runs, so the program already stands when the
// camera is created. They go in reverse order, the reference to the camera before the program.
struct ScreenTest : testing::Test {
    ScreenTest() {
        SceneObject& eye = SceneObject::Create("camera");
        eye.GetTransform().SetPosition({0, 0, -10});
        camera = &eye.Add<Camera>();
        camera->SetBackground({0, 0, 0, 1});
    }
    // Builds the canvas as a template with a rectangle and hands out a live copy of it, which is
    // what the tests fill.
    static SceneObject& AddCanvas() {
        SceneObject& canvas = SceneObject::CreateTemplate("canvas", true);
        canvas.Add<Canvas>();
        return *Instantiate(Ref<SceneObject>(&canvas));
    }
    template <class T>
    static T& AddWidget(SceneObject& parent, Rect area) {
        // The area is given by its lower left corner and its size, counted from the middle of the
        // parent with y upwards: {300, 0, 200, 200} puts the centre at (400, 100).
        SceneObject& object = SceneObject::Create("widget", &parent);
        object.GetRect()->SetSizeDelta(area.Size());
        object.GetRect()->SetAnchoredPosition(area.Center());
        return object.Add<T>();
    }
    static Shape& AddBall(Vec3 place, Color color) {
        SceneObject& object = SceneObject::Create("ball");
        object.GetTransform().SetPosition(place);
        Shape& shape = object.Add<Shape>();
        shape.Set(ShapeKind::Sphere, {2, 2, 2}, color);
        return shape;
    }
    std::vector<int> At(const Picture& picture, Vec3 place) const {
        const Vec3 pixel = camera->WorldToScreen(place);
        return PixelAt(picture, {pixel.x, pixel.y});
    }

    App app{{.width = 640, .height = 360}};
    Ref<Camera> camera;
};

TEST_F(ScreenTest, ShowsLargePicturesWhole) {
    const auto picture = std::make_shared<Picture>(Picture{"", 1000, 2, {}});
    for (int i = 0; i < 2000; ++i) {
        for (const int part : {i % 1000 < 500 ? 255 : 0, i % 1000 < 500 ? 0 : 255, 0, 255}) {
            picture->pixels.push_back(static_cast<std::uint8_t>(part));
        }
    }
    Mask& window = AddWidget<Mask>(AddCanvas(), {-960, -540, 1920, 1080});
    // Far larger than the window, 4800 by 4000 units against 1920 by 1080, so that it still fills
    // every corner when turned. The change from red to green runs through the middle of the
    // screen.
    auto& image = AddWidget<Image>(window.GetObject(), {-2400, -2000, 4800, 4000});
    image.SetSprite(std::make_shared<Sprite>(Sprite{"", picture, {0, 0, 1000, 2}}));
    const struct {
        const char* how;
        float angle, fade;
    } cases[] = {{"upright", 0, 0}, {"turned", 20, 0}, {"fading below", 0, 100}};
    // Screen y counts from the lower edge and one pixel is three units here. The samples lie 660
    // units left and right of the middle; a turn of 20 degrees shifts the colour change by at most
    // 450 * 0.364 = 164 units in these rows. The lowest row is 180 units above the edge, beyond
    // the fade of 100.
    for (const auto& [how, angle, fade] : cases) {
        SCOPED_TRACE(how);
        image.GetTransform().SetLocalEuler({0, 0, angle});
        window.SetFade({0, fade}, {0, 0});
        const PictureRef seen = Screen::Capture();
        for (const float y : {60.0f, 180.0f, 330.0f}) {
            EXPECT_GT(PixelAt(*seen, {100, y})[0], 250) << y;
            EXPECT_GT(PixelAt(*seen, {540, y})[1], 250) << y;
        }
    }
}

TEST_F(ScreenTest, ShowsBodiesWhereTheyStandAndNearerOnesInFront) {
    AddBall({0, 0, 0}, {1, 0, 0, 1});
    AddBall({1, 0, 3}, {0, 1, 0, 1});
    // Half transparent over the black background, so the shaded blue must end up between nothing
    // and full, which the limits 50 and 140 below allow for.
    AddBall({-4, 2, 0}, {0, 0, 1, 1}).GetMaterial()->color = {1, 1, 1, 0.5f};
    const PictureRef picture = Screen::Capture();
    ASSERT_EQ(picture->width, 640);
    // The camera looks along z, so the smaller z is nearer. The first sight line would also meet
    // the green ball further back, at about x = 0.43, and must show red only. The second passes
    // the red ball at x = 1.28, outside its radius of 1.
    const std::vector<int> front = At(*picture, Vec3{0.3f, 0, -1}), behind = At(*picture, Vec3{1.6f, 0, 2.5f});
    EXPECT_GT(front[0], 100);
    EXPECT_EQ(front[1], 0);
    EXPECT_GT(behind[1], 100);
    EXPECT_EQ(behind[0], 0);
    const int faded = At(*picture, Vec3{-4, 2, -1})[2];
    EXPECT_GT(faded, 50);
    EXPECT_LT(faded, 140);
    EXPECT_THAT(At(*picture, Vec3{4, 2, 0}), ElementsAre(0, 0, 0));
}

TEST_F(ScreenTest, ShowsWidgetsWhereTheyAreLaidOut) {
    AddBall({0, 0, 0}, {1, 0, 0, 1});
    SceneObject& canvas = AddCanvas();
    Image& bar = AddWidget<Image>(canvas, {-300, -300, 600, 600});
    bar.SetColor({0, 0, 1, 1});
    bar.SetFillAmount(0.5f);
    SceneObject& window = AddWidget<Mask>(canvas, {300, 0, 200, 200}).GetObject();
    // White at half alpha over black gives the 128 expected below. The group sits on the window
    // itself and has to act on the image inside it.
    window.Add<CanvasGroup>().SetAlpha(0.5f);
    // Counted from the window's middle at (400, 100), this image covers x from 400 to 1000 and y
    // from -200 to 400. The sample at y = 210 is therefore inside the image and only the mask,
    // which ends at 200, can hide it.
    AddWidget<Image>(window, {0, -300, 600, 600});
    Text& text = AddWidget<Text>(canvas, {-900, 400, 600, 100});
    text.SetText("<color=#00FF00>WWWWWWWWWWWWWWWW</color>");

    const PictureRef picture = Screen::Capture();
    const auto at = [&](Vec2 place) { return PixelAt(*picture, RectToScreen(*canvas.GetRect(), place)); };
    EXPECT_THAT(at({-150, 0}), ElementsAre(0, 0, 255));  // covers the ball
    EXPECT_THAT(at({290, 290}), ElementsAre(0, 0, 0));   // not filled
    EXPECT_THAT(at({450, 100}), ElementsAre(128, 128, 128));
    EXPECT_THAT(at({450, 210}), ElementsAre(0, 0, 0));  // cut off by the mask
    int green = 0;
    // Takes 200 samples along one row through the text. Counting the green ones avoids depending
    // on the exact shape or place of a letter.
    for (float x = -900; x < -300; x += 3) green += at({x, 485})[1] > 60;
    EXPECT_GT(green, 20);
}

/// 4 × 4 pixels: a white border around black.
SpriteRef MakeFrame() {
    auto picture = std::make_shared<Picture>(Picture{"frame", 4, 4, std::vector<std::uint8_t>(64, 255)});
    // These four are the inner two by two pixels. Only three bytes of each are cleared, so the
    // black stays opaque.
    for (const int pixel : {5, 6, 9, 10}) std::fill_n(picture->pixels.begin() + pixel * 4, 3, 0);
    auto sprite = std::make_shared<Sprite>(Sprite{"frame", picture, {0, 0, 4, 4}});
    sprite->border = 1;
    return sprite;
}

TEST_F(ScreenTest, StretchesPicturesBetweenTheirBordersAndFadesThemAtSoftEdges) {
    SceneObject& canvas = AddCanvas();
    Image& bar = AddWidget<Image>(canvas, {-600, 0, 600, 300});
    bar.SetSprite(MakeFrame());
    // Half of 600 leaves a bar from -600 to -300 with its right border drawn at the new end. The
    // track fills the rest up to 0 in red.
    bar.SetFillAmount(0.5f);  // shortened, and not cut
    bar.SetTrackColor({1, 0, 0, 1});
    Mask& window = AddWidget<Mask>(canvas, {100, -300, 400, 600});
    // Softens the lower 200 units of a window that begins at y = -300: at -200 the image has 100 /
    // 200 of its strength, at -295 only 5 / 200.
    window.SetFade({0, 200}, {0, 0});
    AddWidget<Image>(window.GetObject(), {-200, -300, 400, 600});

    // At this size one pixel is one canvas unit, so samples at half units hit the middle of a
    // pixel and can find a border one unit wide.
    app.SetScreenSize(1920, 1080);
    const PictureRef picture = Screen::Capture();
    const auto at = [&](Vec2 place) { return PixelAt(*picture, RectToScreen(*canvas.GetRect(), place)); };
    EXPECT_THAT(at({-450, 150}), ElementsAre(0, 0, 0));
    EXPECT_THAT(at({-599.5f, 150}), ElementsAre(255, 255, 255));
    EXPECT_THAT(at({-300.5f, 150}), ElementsAre(255, 255, 255));
    EXPECT_THAT(at({-0.5f, 150}), ElementsAre(255, 0, 0));
    EXPECT_GT(at({300, 0})[0], 250);
    EXPECT_NEAR(at({300, -200})[0], 128, 4);
    EXPECT_LT(at({300, -295})[0], 10);
}

TEST_F(ScreenTest, IsDrawnAnewOnlyWhenSomethingChanges) {
    // The software renderer draws into this surface, so it is declared first and outlives the
    // target.
    const SurfaceHandle surface = MakeSurface(640, 360);
    Target target(RendererHandle(SDL_CreateSoftwareRenderer(surface.get())));
    SceneObject& canvas = AddCanvas();
    Text& text = AddWidget<Text>(canvas, {-100, 0, 200, 100});
    text.SetText("12");
    const auto draw = [&](bool insists = false) { return DrawStage(target, 640, 360, insists); };
    EXPECT_TRUE(draw());
    draw();  // the letters are new in the first frame
    EXPECT_FALSE(draw());
    // The same two letters in another order: nothing new has to be prepared for them, so one
    // drawing is enough before the stage rests again.
    text.SetText("21");
    EXPECT_TRUE(draw());
    EXPECT_FALSE(draw());
    EXPECT_TRUE(draw(true));
    // The stage is unchanged, but a target that has lost what it held must be drawn again.
    target.DropAll();
    EXPECT_TRUE(draw());
    AddBall({0, 0, 0}, {1, 0, 0, 1});
    EXPECT_TRUE(draw());
}

/// Stands on its canvas.
class Post : public Component, public virtual IDrawable {
public:
    Post() {
        auto picture = std::make_shared<Picture>(Picture{.width = 40, .height = 60});
        for (int i = 0; i < 40 * 60; ++i) {
            // The shade grows by 6 with each column, from 0 to 234, so a picture shifted by a
            // single column gives different bytes.
            const auto shade = static_cast<std::uint8_t>(i % 40 * 6);
            picture->pixels.insert(picture->pixels.end(), {255, shade, 0, 255});
        }
        cutout = {picture, {20, 60}, 36};
    }
    void Draw(Brush& brush) const override { brush.Stand(cutout, GetTransform().GetPosition(), 1, alpha); }

    float alpha = 1;

private:
    Cutout cutout;
};
ENGINE_COMPONENT(Post);

// Changes one thing at random per frame and draws the stage into two targets. One keeps its
// picture and may draw only what changed, and after each frame both surfaces must be equal byte
// for byte.
TEST_F(ScreenTest, LooksTheSameWhenOnlyWhatChangedIsDrawn) {
    const SurfaceHandle whole = MakeSurface(640, 360), inParts = MakeSurface(640, 360);
    Target wholeTarget(RendererHandle(SDL_CreateSoftwareRenderer(whole.get())));
    Target target(RendererHandle(SDL_CreateSoftwareRenderer(inParts.get())));
    target.GetList().SetKeepsPicture(true);

    SceneObject& canvas = AddCanvas();
    AddWidget<Image>(canvas, {-960, -540, 1920, 1080}).SetColor({0.2f, 0.3f, 0.4f, 1});
    std::vector<Image*> images;
    for (int i = 0; i < 24; ++i) {
        const Vec2 place{static_cast<float>(i % 6) * 250 - 800, static_cast<float>(i / 6) * 200 - 400};
        images.push_back(&AddWidget<Image>(canvas, {place.x, place.y, 220, 180}));
        images.back()->SetColor({1, static_cast<float>(i) / 24, 0, 0.6f});
        if (i % 3 == 0) images.back()->SetSprite(MakeFrame());
    }
    Text& text = AddWidget<Text>(canvas, {-100, 0, 200, 100});
    Post& post = AddWidget<Post>(canvas, {0, 0, 10, 10});

    // A fixed seed gives the same run each time. The remainder is used instead of a library
    // distribution, whose results may differ between standard libraries, and the braces in place()
    // make x be picked before y.
    std::mt19937 chance(7);
    const auto pick = [&chance](int count) { return static_cast<int>(chance() % static_cast<unsigned>(count)); };
    const auto place = [&pick] {
        return Vec2{static_cast<float>(pick(1700) - 850), static_cast<float>(pick(800) - 400)};
    };
    int drawnInParts = 0;
    for (int i = 0; i < 120; ++i) {
        Image& image = *images[static_cast<std::size_t>(pick(24))];
        SceneObject& object = image.GetObject();
        switch (i % 7) {
            case 0:
                object.GetRect()->SetAnchoredPosition(place());
                break;
            case 1:
                image.SetColor({0, 1, static_cast<float>(pick(10)) / 10, 0.5f});
                break;
            case 2:
                object.SetActive(!object.IsActive());
                break;
            case 3:
                // Ranges from 1 to 24, so an image can't slip under the backdrop, which is the
                // canvas's first child.
                object.SetSiblingIndex(1 + pick(24));
                break;
            case 4:
                text.SetText(std::to_string(pick(100)));
                break;
            case 5:
                object.GetTransform().SetLocalEuler({0, 0, static_cast<float>(pick(90))});
                break;
            default:
                post.alpha = static_cast<float>(pick(10)) / 10;
                post.GetObject().GetRect()->SetAnchoredPosition(place());
        }
        // Drawing all of the frame draws over this pixel, too.
        auto* corner = static_cast<std::uint32_t*>(inParts->pixels);
        // Marks the first pixel with a value to look for afterwards. If the mark survives, the
        // frame was drawn in parts; it is counted and the old pixel put back, as the comparison
        // below would otherwise fail on the mark.
        const std::uint32_t before = std::exchange(*corner, 0x12345678);
        DrawStage(target, 640, 360, false);
        // SDL collects drawing commands, so without this the surface could still lack them when
        // its pixels are read.
        SDL_RenderFlush(&target.GetRenderer());
        if (*corner == 0x12345678) {
            ++drawnInParts;
            *corner = before;
        }
        DrawStage(wholeTarget, 640, 360);
        SDL_RenderFlush(&wholeTarget.GetRenderer());
        ASSERT_EQ(std::memcmp(whole->pixels, inParts->pixels, 640 * 360 * 4), 0) << "frame " << i;
    }
    // Without this, a target that draws everything in each frame would pass the comparison and
    // prove nothing.
    EXPECT_GT(drawnInParts, 80);
}

}  // namespace
}  // namespace Engine
