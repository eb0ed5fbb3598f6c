/*
 * Checks how touches and keys travel from the input to components: who hears a press, when it
 * turns into a drag, what blocks it and what cancels it. The Pointer fixture owns the App and a
 * TouchDriver that plays the finger. Button and Stick write what they hear into one shared string,
 * and the tests compare that string with the expected order of events. Since the string outlives a
 * test, the fixture clears it at the start, and Heard empties it with each reading.
 */
#include "engine/ui/Pointer.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TouchDriver.h"

namespace Engine::PointerTest {

using testing::HasSubstr, testing::Not;

std::string heard;

// Adds one entry such as "a:down ", or "a:up! " when the event is flagged as part of a drag. The
// space at the end separates entries, so expected strings end with one too.
void Hear(const Component& component, const char* what, const PointerEvent& event) {
    heard += component.GetObject().GetName() + ":" + what + (event.dragging ? "! " : " ");
}

class Button : public Component {
public:
    void OnPointerDown(const PointerEvent& e) override { Hear(*this, "down", e); }
    void OnPointerUp(const PointerEvent& e) override { Hear(*this, "up", e); }
    void OnPointerEntered(const PointerEvent& e) override { Hear(*this, "in", e); }
    void OnPointerExited(const PointerEvent& e) override { Hear(*this, "out", e); }
};
ENGINE_COMPONENT(Button);

// Takes drags, unlike Button, and doesn't record entering or leaving. That is why its entries
// start with "down" and not with "in".
class Stick : public Component {
public:
    void OnPointerDown(const PointerEvent& e) override { Hear(*this, "down", e); }
    void OnPointerUp(const PointerEvent& e) override { Hear(*this, "up", e); }
    void OnDragBegan(const PointerEvent& e) override { Hear(*this, "began", e); }
    void OnDragged(const PointerEvent& e) override { Hear(*this, "drag", e); }
    void OnDragEnded(const PointerEvent& e) override { Hear(*this, "ended", e); }
};
ENGINE_COMPONENT(Stick);

class Pointer : public testing::Test {
protected:
    Pointer() { heard.clear(); }

    static SceneObject& MakeCanvas(const char* name, int order = 0) {
        SceneObject& object = SceneObject::Create(name);
        object.Add<Canvas>().SetSortingOrder(order);
        return object;
    }
    // Both anchors sit in the lower left corner of the parent, so the anchored position is
    // measured from there and the size delta is the whole size. With the default size, a center of
    // {200, 200} covers x from 100 to 300 and y from 150 to 250. The Image is added before T to
    // give it something that can be touched.
    template <class T>
    static T& Make(SceneObject& parent, const char* name, const Vec2& center, const Vec2& size = {200, 100}) {
        SceneObject& object = SceneObject::Create(name, &parent);
        object.Add<Image>();
        object.GetRect()->SetAnchors({0, 0}, {0, 0});
        object.GetRect()->SetAnchoredPosition(center);
        object.GetRect()->SetSizeDelta(size);
        return object.Add<T>();
    }
    // Returns what was heard since the last call and empties the string, so each expectation
    // covers just the steps before it.
    static std::string Heard() { return std::exchange(heard, ""); }

    App app;
    TouchDriver touch;
};

TEST_F(Pointer, ThePressedObjectKeepsTheFingerWhileOthersSeeItPass) {
    SceneObject& canvas = MakeCanvas("canvas");
    auto& a = Make<Button>(canvas, "a", {200, 200});
    Make<Button>(canvas, "b", {600, 200});
    touch.Press(a);
    // The finger leaves a and enters b while still down. The release goes to a, which was pressed,
    // and b merely sees the finger go.
    touch.Move({600, 200});
    touch.Release();
    EXPECT_EQ(Heard(), "a:in a:down a:out b:in a:up b:out ");
    touch.Press(a);
    touch.Move({230, 200});  // nobody takes drags here: a finger that strays still taps
    touch.Release();
    EXPECT_EQ(Heard(), "a:in a:down a:up a:out ");
}

TEST_F(Pointer, ADragBeginsAfterAThresholdAndIsFlaggedInTheRelease) {
    SceneObject& canvas = MakeCanvas("canvas");
    Make<Stick>(canvas, "stick", {200, 200});
    auto& skill = Make<Button>(canvas, "skill", {600, 200});
    // The 7 and 8 are finger ids. Moves and releases must name the same id to continue that
    // finger's press.
    touch.Press({200, 200}, 7);
    // 5 units from the press are too few to begin a drag, so nothing new is heard.
    touch.Move({205, 200}, 7);
    EXPECT_EQ(Heard(), "stick:down ");
    touch.Press(skill, 8);
    EXPECT_EQ(Input::GetTouches().size(), 2u);
    // The second finger has gone down elsewhere, yet the pointer position still follows the first.
    EXPECT_EQ(Input::GetPointerPosition(), (Vec2{205, 200}));
    // Now 17 units from the press, which is enough: the same move brings both "began" and "drag".
    // The delta checked below counts from the last position, 217 - 205 = 12.
    touch.Move({217, 200}, 7);
    EXPECT_EQ(Input::GetTouches()[0].delta, (Vec2{12, 0}));
    touch.Release(8);
    touch.Release(7);
    // The finger on skill never moved, so its release has no "!". The stick hears "up" before
    // "ended", and both are flagged, which lets a component tell the end of a drag from a tap.
    EXPECT_EQ(Heard(), "skill:in skill:down stick:began! stick:drag! skill:up skill:out stick:up! stick:ended! ");
    EXPECT_TRUE(Input::PointerWentUp());
}

TEST_F(Pointer, TheSecondTapOfAQuickFingerIsNotForWhatCameUnderIt) {
    SceneObject& canvas = MakeCanvas("canvas");
    auto& row = Make<Button>(canvas, "row", {200, 200});
    auto& next = Make<Button>(canvas, "next", {200, 400});
    const std::string tapped = "row:in row:down row:up row:out ";
    touch.Tap(row);
    touch.Tap(row);
    EXPECT_EQ(Heard(), tapped + tapped);
    // Puts another button where the finger just tapped, as when a screen changes under a player
    // who taps twice.
    row.GetObject().SetActive(false);
    next.GetObject().GetRect()->SetAnchoredPosition({200, 200});
    touch.Tap(next);
    // The finger is seen to enter and leave, but press and release are withheld. Repeated taps on
    // the same row above were all heard, so it is the change of target that matters.
    EXPECT_EQ(Heard(), "next:in next:out ");
    // After this pause a tap at the same place counts as a new one and is delivered in full.
    app.Run(0.4);
    touch.Tap(next);
    EXPECT_EQ(Heard(), "next:in next:down next:up next:out ");
}

TEST_F(Pointer, TheTopmostTakesTheTouch) {
    SceneObject& low = MakeCanvas("low");
    auto& button = Make<Button>(low, "button", {200, 200});
    SceneObject& high = MakeCanvas("high", 5);
    auto& cover = Make<Button>(high, "cover", {200, 200}, {400, 400});
    // Taps the button and returns either why that was impossible or what was heard, so both
    // outcomes can be compared as strings.
    const auto reason = [&]() -> std::string {
        try {
            touch.Tap(button);
        } catch (const Untouchable& error) {
            return error.what();
        }
        return Heard();
    };
    EXPECT_EQ(reason(), "low/button can't be touched: high/cover covers it");
    const std::string tapped = "button:in button:down button:up button:out ";

    // Four ways of letting the touch through follow, each undone before the next is tried: the
    // image ignores touches, the canvas sorts below, the group doesn't block, and later the canvas
    // is disabled.
    cover.Get<Image>()->SetTakesTouches(false);
    EXPECT_EQ(reason(), tapped);
    cover.Get<Image>()->SetTakesTouches(true);
    high.Get<Canvas>()->SetSortingOrder(-1);
    EXPECT_EQ(reason(), tapped);
    high.Get<Canvas>()->SetSortingOrder(5);
    auto& group = high.Add<CanvasGroup>();
    group.SetBlocksTouches(false);
    EXPECT_EQ(reason(), tapped);
    group.SetBlocksTouches(true);
    // A group that isn't interactable still blocks. The tap on the bare position below reaches
    // neither the cover nor the button under it.
    group.SetInteractable(false);
    EXPECT_THAT(reason(), HasSubstr("high/cover covers it"));
    touch.Tap({200, 200});
    EXPECT_EQ(Heard(), "");
    high.Get<Canvas>()->SetEnabled(false);
    EXPECT_EQ(reason(), tapped);

    SceneObject& inner = SceneObject::Create("inner", &low);
    inner.Add<Canvas>();
    button.GetObject().SetParent(&inner);
    EXPECT_EQ(reason(), tapped);
    inner.Get<Canvas>()->SetEnabled(false);
    EXPECT_EQ(reason(), "low/inner/button can't be touched: the canvas low/inner is disabled");
    // The canvas is still disabled at this point, but the message now names the inactive object,
    // so that reason is looked for first.
    inner.SetActive(false);
    EXPECT_EQ(reason(), "low/inner/button can't be touched: low/inner isn't active");
    inner.SetActive(true);
    inner.Get<Canvas>()->SetEnabled(true);
    button.GetObject().GetRect()->SetAnchoredPosition({-2000, 0});
    EXPECT_THAT(reason(), HasSubstr("outside the screen"));
}

TEST_F(Pointer, AListTakesDragsFromItsRowsAndTheyStillHearTheRelease) {
    auto& list = Make<ScrollRect>(MakeCanvas("canvas"), "list", {500, 500}, {400, 600});
    list.GetObject().Add<Mask>();
    SceneObject& content = SceneObject::Create("content", &list.GetObject());
    // PlaceParts comes after SetContent, as it needs to know the content it has to place.
    list.SetContent(content.GetRect());
    list.PlaceParts();
    std::vector<Vec2> told;
    list.ValueChanged.Add(&list, [&told](Vec2 position) { told.push_back(position); });
    for (int i = 0; i < 10; ++i) Make<Button>(content, "row", {}, {400, 112});  // 10 × 112 + 9 × 8 = 1192
    EXPECT_EQ(content.GetRect()->GetHeight(), 1192);
    EXPECT_EQ(list.GetVerticalPosition(), 1);
    // The list spans y from 200 to 800 and rows follow each other every 120 units, so row 2 covers
    // 448 to 560 and lies under the finger at 500.
    const SceneObject& row = *content.GetChild(2);
    heard.clear();
    touch.Press({500, 500});
    // 1 is the top and 0 the bottom. The content can travel 1192 - 600 = 592 units, so a drag of
    // 296 is half the way and leaves 0.5.
    touch.Move({500, 500 + 296});
    EXPECT_NEAR(list.GetVerticalPosition(), 0.5f, 0.001f);
    EXPECT_FLOAT_EQ(told.back().y, list.GetVerticalPosition());
    touch.Release();
    EXPECT_THAT(heard, HasSubstr("row:down"));
    EXPECT_THAT(heard, HasSubstr("row:up!"));
    app.Run(3);
    EXPECT_LT(list.GetVerticalPosition(), 0.4f);  // the list went on for a while
    // Below 0.4 the content has moved by more than 355 units, which puts the lower edge of row 2
    // above 803, past the list's upper edge at 800.
    EXPECT_THROW(touch.Tap(row), Untouchable);    // outside the mask

    list.SetVerticalPosition(1);
    // One frame lets the change of position be told before the calls are counted.
    app.RunFrames(1);
    const std::size_t changes = told.size();
    app.Run(1);
    EXPECT_EQ(told.size(), changes);  // at rest nothing is told
    // The list is at its top, so pulling down by 400 stretches it past its end. It follows by a
    // part of the way, and a second after the release it is back.
    touch.Press({500, 500});
    touch.Move({500, 100});
    EXPECT_LT(list.GetPull().y, -100);  // pulled down, but not by all of the way
    EXPECT_GT(list.GetPull().y, -400);
    touch.Release();
    app.Run(1);
    EXPECT_NEAR(list.GetPull().y, 0, 0.2f);

    // The release leaves the list gliding, which the next tap depends on.
    touch.Drag({500, 500}, {0, 200});
    heard.clear();
    touch.Tap({500, 500});  // stops the list, and chooses none of its rows
    EXPECT_THAT(heard, Not(HasSubstr("row:down")));
    touch.Tap({500, 500});
    EXPECT_THAT(heard, HasSubstr("row:down"));

    for (int i = 0; i < 30; ++i) {  // a chat asks so whether it goes on with the newest line
        // The heights have fractions to provoke rounding errors. The comparison is exact on
        // purpose, since a position just beside 0 would fail a test for the end of the list.
        list.GetObject().GetRect()->SetSize({400, 219.7f + i});
        list.SetVerticalPosition(0);
        EXPECT_EQ(list.GetVerticalPosition(), 0) << i;
    }
}

TEST_F(Pointer, EditingEndsBeforeTheButtonThatTookTheFocusHears) {
    SceneObject& canvas = MakeCanvas("canvas");
    auto& field = Make<InputField>(canvas, "name", {200, 200});
    auto& button = Make<Button>(canvas, "send", {600, 200});
    int changes = 0;
    const auto hear = [](const char* what) { return [what](const std::string& text) { heard += what + text + " "; }; };
    field.ValueChanged.Add(&field, [&](const std::string& text) {
        ++changes;
        // Changes the text from within its own listener. "ab" is the first change and "AB" the
        // second; the second call doesn't match the condition, so it stops there.
        if (text == "ab") field.SetText("AB");
    });
    field.EditEnded.Add(&field, hear("ended:"));
    field.Submitted.Add(&field, hear("submitted:"));
    field.Selected.Add(&field, hear("selected:"));
    touch.TypeInto(field, "ab");
    EXPECT_EQ(changes, 2);
    // Setting the text it already has tells no listener.
    field.SetText("AB");
    EXPECT_EQ(changes, 2);
    touch.Tap(button);
    // "ended" stands before all of the button's entries, so a handler on the button can rely on
    // the finished text. "selected:" has no text after it because the field was still empty then.
    EXPECT_EQ(Heard(), "selected: ended:AB send:in send:down send:up send:out ");

    field.SetKind(TypedKind::Integer);
    field.SetLimit(3);
    // The x and the second minus are refused for an integer, and the limit of 3 cuts off the last
    // digit, which leaves "-12". Left and Backspace then remove the 1.
    touch.TypeInto(field, "-1x-23");
    touch.Press(Key::Left);
    touch.Press(Key::Backspace);
    EXPECT_EQ(field.GetText(), "-2");
    touch.Press(Key::Return);
    EXPECT_EQ(Heard(), "selected:AB submitted:-2 ended:-2 ");
    ScriptedDevice phone;
    // Long pressing pastes from this clipboard. The field holds "-2" with a limit of 3, so there
    // is room for the 3 but not for the 4.
    phone.clipboard = "34";
    touch.Press(field);
    app.Run(1);
    touch.Release();
    EXPECT_EQ(field.GetText(), "-23") << "a long press pastes, as far as there is room";
    touch.Press(Key::Backspace);
    touch.TypeInto(field, "5");
    bool wentDown = false;
    Input::Post({.kind = InputEvent::Kind::KeyDown, .key = Key::Escape});
    app.RunFrames(1);
    wentDown = Input::WentDown(Key::Escape);
    EXPECT_FALSE(wentDown);  // Back closes the keyboard first
    // Escape also takes back the 5 that was typed.
    EXPECT_EQ(field.GetText(), "-2");
    touch.TypeInto(field, "6");
    heard.clear();
    // Hiding a field ends its editing and reports the text so far. Nothing has the focus
    // afterwards, which is why typing throws below.
    field.GetObject().SetActive(false);
    EXPECT_EQ(Heard(), "ended:6 ");
    EXPECT_THROW(touch.Type("7"), Untouchable);
}

TEST_F(Pointer, ALongTextShowsThePartThatIsWritten) {
    const auto field = Instantiate(BuildPlainTemplate<InputField>(), &MakeCanvas("canvas"));
    field->GetObject().GetRect()->SetSize({400, 88});
    const auto* label = field->GetObject().Find("label")->Get<Text>();
    // Measured in the label's own space, like the areas of its runs, so their edges can be
    // compared directly.
    const Rect room = label->GetObject().GetRect()->GetRect();
    touch.TypeInto(field, "a name that is longer than the field, as names are sometimes");
    EXPECT_NEAR(label->GetRuns().back().area.Max().x, room.Max().x, 0.1f);
    // At first the end of the text touches the right edge, where the caret is. Home brings the
    // beginning back to the left edge.
    touch.Press(Key::Home);
    EXPECT_NEAR(label->GetRuns().front().area.x, room.x, 0.1f);
}

TEST_F(Pointer, BackspaceTakesAMarkOrAWholeEmoji) {
    auto& field = Make<InputField>(MakeCanvas("canvas"), "name", {200, 200});
    // A Thai consonant with two marks, a family joined from five code points, and a flag of two.
    // One press removes the whole flag or family, but just one mark of the Thai letter.
    touch.TypeInto(field, "กี่👨‍👩‍👧🇮🇩");
    for (const char* left : {"กี่👨‍👩‍👧", "กี่", "กี", "ก", ""}) {
        touch.Press(Key::Backspace);
        EXPECT_EQ(field.GetText(), left);
    }
    touch.TypeInto(field, "กี่");
    // The caret, unlike Backspace, steps over the letter together with its marks, so the "a" lands
    // in front of all of it.
    touch.Press(Key::Left);
    touch.Type("a");
    EXPECT_EQ(field.GetText(), "aกี่");
}

TEST_F(Pointer, SlidersAndDropdowns) {
    SceneObject& canvas = MakeCanvas("canvas");
    auto& slider = Make<Slider>(canvas, "slider", {500, 800}, {200, 40});
    std::vector<float> values;
    slider.ValueChanged.Add(&slider, [&values](float value) { values.push_back(value); });
    slider.SetRange(10, 20);
    slider.SetValueSilently(12);
    // (12 - 10) / (20 - 10) = 0.2.
    EXPECT_FLOAT_EQ(slider.GetNormalizedValue(), 0.2f);
    touch.Press({500, 800});
    // The slider spans x from 400 to 600, so the press in its middle gives 15. This move ends
    // beyond it and far below, yet the slider keeps the finger and stops at 20. Neither SetRange
    // nor the silent setter has told a value.
    touch.Move({900, 300});
    touch.Release();
    EXPECT_EQ(values, (std::vector<float>{15, 20}));

    auto& dropdown = Make<Dropdown>(canvas, "sort", {500, 300});
    dropdown.GetObject().Add<Mask>();  // doesn't cut off its list
    auto& below = Make<Button>(canvas, "below", {500, 150});
    std::vector<int> chosen;
    dropdown.ValueChanged.Add(&dropdown, [&chosen](int value) { chosen.push_back(value); });
    dropdown.AddOptions({"a", "b", "c"});
    touch.Tap(dropdown);
    // The open list lies over the button below and covers it.
    EXPECT_THROW(touch.Tap(below), Untouchable);
    touch.Tap(*dropdown.GetRow(2));
    EXPECT_FALSE(dropdown.IsOpen());
    // Already the value after the tap on row 2, so the listener isn't told again.
    dropdown.SetValue(2);
    dropdown.SetValueSilently(0);
    EXPECT_EQ(chosen, (std::vector<int>{2}));
    touch.Tap(dropdown);
    touch.Tap({1500, 900});
    EXPECT_FALSE(dropdown.IsOpen());
    touch.Press(dropdown);
    app.Pause(true);
    app.RunFrames(1);
    EXPECT_FALSE(dropdown.IsOpen()) << "a call came in";
    touch.Tap(dropdown);
    int others = 0;
    // Registered while the dropdown is open. The first Escape goes to the dropdown alone, and the
    // popup gets the second.
    const BackKey popup(BackKey::Popups, [&others] { return ++others; });
    touch.Press(Key::Escape);
    EXPECT_FALSE(dropdown.IsOpen());
    EXPECT_EQ(others, 0);
    touch.Press(Key::Escape);
    EXPECT_EQ(others, 1);
    // Would throw Untouchable if the closed list still covered the button.
    touch.Tap(below);
}

TEST_F(Pointer, AFailingOrVanishingListenerHarmsNobody) {
    class Fragile : public Component {
    public:
        // The component is gone before the finger is lifted, so "late" must not appear.
        void OnPointerDown(const PointerEvent&) override { Destroy(this); }
        void OnPointerUp(const PointerEvent&) override { heard += "late "; }
    };
    SceneObject& canvas = MakeCanvas("canvas");
    auto& fragile = Make<Fragile>(canvas, "fragile", {200, 200});
    touch.Tap(fragile);
    EXPECT_EQ(Heard(), "");

    auto& button = Make<Button>(canvas, "button", {600, 200});
    touch.Press(button);
    app.Pause(true);  // a call comes in: the press is no tap
    app.RunFrames(1);
    // In a finished tap "up" comes before "out". Here "out" comes first, which tells the button
    // that the finger no longer counts as being on it.
    EXPECT_EQ(Heard(), "button:in button:down button:out button:up ");
}

}  // namespace Engine::PointerTest
