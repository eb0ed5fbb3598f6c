// Victory and defeat, as the battle's last picture shows them.
#include "content/Drawing.h"
#include "content/Packer.h"

namespace Content {

namespace {

using Engine::Json;

// Builds the result screen as JSON text and stores it as a template, with its picture, its words
// and a Game::ResultUI object in two scenes. The text has gaps in capitals: PackResultBanner fills
// Effect once for each outcome and side, joins the pieces, and sets them into Banner in place of
// EFFECTS. Parsing comes last, since the texts are not valid JSON while bare gaps remain in them.
// The paths in the fields of Game::ResultUIManager must match the names of the objects below,
// including those that Effect makes, such as VictoryA and VictoryALooping.
constexpr const char* Banner = R"({
    "name": "ResultCanvas", "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]},
    "components": [{"class": "Canvas", "fields": {"sortingOrder": 8}}, {"class": "Game::ResultUIManager", "fields": {
        "uiCanvas": "Screen", "tapToContinueButton": "Screen/tapToContinueButton",
        "tapToContinueText": "Screen/tapToContinueText",
        "ksatriyaBorder": "Screen/Hero/Border", "maskKsatriya": "Screen/Hero/Border/Mask",
        "ksatriyaIcon": "Screen/Hero/Border/Mask/Icon",
        "vfxVictoryA": "Screen/Effects/VictoryA", "vfxVictoryALooping": "Screen/Effects/VictoryALooping",
        "vfxVictoryB": "Screen/Effects/VictoryB", "vfxVictoryBLooping": "Screen/Effects/VictoryBLooping",
        "vfxDefeatA": "Screen/Effects/DefeatA", "vfxDefeatALooping": "Screen/Effects/DefeatALooping",
        "vfxDefeatB": "Screen/Effects/DefeatB", "vfxDefeatBLooping": "Screen/Effects/DefeatBLooping",
        "ksaMastery": "Screen/ksaMastery", "ksaMasteryIcon": "Screen/ksaMastery/Icon",
        "ksaMasteryFilled": "Screen/ksaMastery/Bar", "expValue": "Screen/ksaMastery/Gain",
        "masteryLevel": "Screen/ksaMastery/Level"}}],
    "children": [{
        "name": "Screen", "class": "Canvas", "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]},
        "children": [
            {"name": "Shade", "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]},
             "class": "Image", "fields": {"color": "#05040ea6"}},
            {"name": "Effects", "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]}, "children": [EFFECTS]},
            {"name": "Hero", "rect": {"anchoredPosition": [0, 40], "size": [0, 0], "scale": [1.8, 1.8, 1]}, "children": [
                {"name": "Border", "rect": {"size": [0, 0]}, "children": [
                    {"name": "Frame", "class": "Image", "rect": {"anchoredPosition": [0, 88], "size": [196, 196]},
                     "fields": {"sprite": "ingameui/result:Frame"}},
                    {"name": "Mask", "class": "Mask", "rect": {"anchoredPosition": [0, 88], "size": [170, 170]}, "children": [
                        {"name": "Icon", "class": "Image",
                         "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]}}]}]}]},
            {"name": "ksaMastery", "active": false, "rect": {"anchoredPosition": [0, -290], "size": [560, 90]}, "children": [
                {"name": "Icon", "class": "Image", "rect": {"anchoredPosition": [-235, 0], "size": [80, 80]}},
                {"name": "Level", "class": "Text", "rect": {"anchoredPosition": [-80, 22], "size": [200, 40]},
                 "fields": {"fontSize": 30, "bold": true, "alignment": "MiddleLeft"}},
                {"name": "Gain", "class": "Text", "rect": {"anchoredPosition": [170, 22], "size": [200, 40]},
                 "fields": {"fontSize": 30, "bold": true, "alignment": "MiddleRight", "color": "#5fd68a"}},
                {"name": "Bar", "class": "Image", "rect": {"anchoredPosition": [45, -18], "size": [450, 20]},
                 "fields": {"color": "#f0ae50", "trackColor": "#0d0c20"}}]},
            {"name": "tapToContinueText", "class": "Text", "rect": {"anchoredPosition": [0, -410], "size": [1200, 60]},
             "fields": {"fontSize": 40, "alignment": "MiddleCenter", "outlineColor": "#12112a", "takesTouches": false}},
            {"name": "tapToContinueButton", "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]}, "components": [
                {"class": "Image", "fields": {"color": "#00000000"}}, {"class": "Foundation::Button"}]}]}]})";

/// The banner for one result: a streak of light, and the picture that comes out of it.
constexpr const char* Effect = R"(
    {"name": "NAME", "active": false, "class": "Image", "fields": {"color": "COLOR"},
     "rect": {"anchorMin": [0, 0.5], "anchorMax": [1, 0.5], "anchoredPosition": [0, -130], "size": [0, 10]}},
    {"name": "NAMELooping", "active": false,
     "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "size": [0, 0]}, "children": [
        {"name": "Light", "class": "Client::Celebration", "fields": {"color": "COLOR", "isSad": SAD},
         "rect": {"anchorMin": [0, 0], "anchorMax": [1, 1], "anchoredPosition": [0, 198], "size": [0, 400]}},
        {"name": "Title", "rect": {"anchoredPosition": [0, -130], "size": [1600, 200]}, "components": [
            {"class": "Text", "fields": {"fontSize": 170, "bold": true, "alignment": "MiddleCenter",
             "color": "COLOR", "outlineColor": "#12112a", "takesTouches": false}},
            {"class": "Client::LocalizedText", "fields": {"localizedString": {"key": "WORD"}}},
            {"class": "Client::PopIn", "fields": {"from": 2.6}}]}]})";

// Replaces each gap wherever it stands, on a copy of the text, so the constants stay as they are.
// Capitals matter: EFFECTS is a gap, while the object name "Effects" is left alone. The gaps are
// filled in order, so words set in for one are searched for the next. A gap must not be empty, as
// it would be found at each position.
std::string Fill(std::string text, std::initializer_list<std::pair<std::string_view, std::string_view>> gaps) {
    for (const auto& [gap, words] : gaps) {
        // The search goes on behind the words just set in, so words that contain their own gap
        // cannot loop for ever. In "NAMELooping" the 4 letters of NAME become the 8 of "VictoryA",
        // and the next search starts at "Looping".
        for (std::size_t at = text.find(gap); at != text.npos; at = text.find(gap, at + words.size())) {
            text.replace(at, gap.size(), words);
        }
    }
    return text;
}

void PackResultBanner(Packer& out) {
    // The size is that of the Frame object in the banner. The mask over it is 170 wide, which
    // leaves a visible border of 13 on each side.
    out.AddPicture("ingameui/result", "Frame", Draw({{Shape::Box, {0.94f, 0.68f, 0.31f, 1}}}, 196, 196));
    // The columns are name, colour, sadness and the key of the title. They are all text because
    // they are pasted into JSON: "false" stands there without quotes and so becomes a boolean,
    // while the others land between quotes.
    constexpr const char* Outcomes[][4] = {{"Victory", "#f0ae50", "false", "ingame_victory"},
                                           {"Defeat", "#f45f5f", "true", "ingame_defeat"}};
    std::string effects;
    for (const auto& [outcome, color, isSad, word] : Outcomes) {
        // A and B get the same look and differ in name alone. With two outcomes this gives four
        // effects of two objects each, matching the eight vfx fields of the banner.
        for (const char* side : {"A", "B"}) {
            // The comma goes before each piece but the first, as JSON allows none at the end of a
            // list.
            if (!effects.empty()) effects += ",";
            const std::string name = std::string(outcome) + side;
            // The gaps hold views and not copies, so the name needs its own variable that outlives
            // the call.
            effects += Fill(Effect, {{"NAME", name}, {"COLOR", color}, {"SAD", isSad}, {"WORD", word}});
        }
    }
    // EFFECTS is the one gap in Banner. The pieces put there are already filled, so a single pass
    // is enough before parsing.
    out.AddTemplate("ingameui/result", "ResultCanvas", Json::Parse(Fill(Banner, {{"EFFECTS", effects}})));
    // The scenes receive just the object with Game::ResultUI. The banner itself is not among their
    // roots but stays a template in the bundle.
    for (const char* scene : {"scene/ui", "scene/uispectate"}) {
        out.AddScene(scene,
                     Json::Parse(R"({"roots": [{"name": "Result", "world": true, "class": "Game::ResultUI"}]})"));
    }
    // Each row has the key, then the English and the Indonesian text. The keys for victory and
    // defeat are those in the last column of Outcomes, which the titles look up, so rename them in
    // both places.
    out.AddWords({
        {"ingame_calculateresult", "Counting the score...", "Menghitung hasil..."},
        {"ingame_defeat", "Defeat", "Kalah"},
        {"ingame_taptocontinue", "Tap to continue", "Ketuk untuk lanjut"},
        {"ingame_victory", "Victory", "Menang"},
    });
}
CONTENT(PackResultBanner);

}  // namespace
}  // namespace Content
