// `Text`: shows a text with markup (see Markup.h), broken into lines at its rectangle's width.
//
//     winner->SetText(fmt::format("<color=#FFD700>{}</color> wins", Text::Plain(name)));  // a player's name: no markup
//     panel->SetHeight(description->GetPreferredHeight() + 130);
//
// It lays itself out when something about it is read, once for each change. Its runs say what to paint where.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/ui/Alignment.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Markup.h"

namespace Engine {

/// Neighbouring letters of one look, or a sprite.
struct TextRun {
    std::string text;
    /// The sprite's number among the text's sprites, in place of letters.
    int sprite = -1;
    /// In the units of the text's rectangle. As high as its font's lines.
    Rect area;
    TextStyle style;
};

class Text : public Graphic {
public:
    /// As it was set, with its markup.
    const std::string& GetText() const { return text; }
    void SetText(std::string newText);
    static std::string Plain(std::string_view outside) { return WithoutMarkup(outside); }

    float GetFontSize() const { return fontSize; }
    void SetFontSize(float size) { Change(fontSize, size); }
    /// The text becomes smaller, down to this size, where it doesn't fit; 0 for never.
    void SetSmallestSize(float size) { Change(smallestSize, size); }
    /// As small as the smallest of them: labels of buttons that stand beside each other.
    void SetPeers(std::vector<Ref<Text>> texts) { peers = std::move(texts); }
    bool IsBold() const { return bold; }
    void SetBold(bool on) { Change(bold, on); }
    Alignment GetAlignment() const { return alignment; }
    void SetAlignment(Alignment place) { Change(alignment, place); }
    const Padding& GetMargins() const { return margins; }
    void SetMargins(const Padding& room) { Change(margins, room); }
    bool Wraps() const { return wraps; }
    void SetWraps(bool on) { Change(wraps, on); }

    /// Drawn around the letters, unless it is transparent.
    const Color& GetOutlineColor() const { return outlineColor; }
    void SetOutlineColor(const Color& color) { outlineColor = color; }
    /// The sprite for `<sprite index=n>`: one of the text's own, or else the one that all texts share.
    SpriteRef GetSprite(int index) const;
    void SetSprites(std::vector<SpriteRef> newSprites);
    /// Gives the sprites that all texts share. The client's are the pictures of its currencies.
    inline static SpriteRef (*findSharedSprite)(int index) = nullptr;

    /// The width of the text in one line, as far as it has no line breaks.
    float GetPreferredWidth() const;
    /// The height that the text needs at its present width.
    float GetPreferredHeight() const;

    /// The text that goes on with the lines that don't fit here, whatever its own text is.
    void SetNextText(Ref<Text> next);
    /// Is there more text than fits, and no next text that goes on with it?
    bool IsOverflowing() const;

    const std::vector<TextRun>& GetRuns() const;
    /// The run's own colour or the text's, with the text's alpha.
    Color GetColorOf(const TextRun& run) const;
    /// The id of the link at a pixel of the screen, or empty.
    std::string GetLinkAt(const Vec2& pixel) const;

    float GetPreferred(int axis) const override { return axis == 0 ? GetPreferredWidth() : GetPreferredHeight(); }
    void Fields(FieldList& f) override;

private:
    struct Line {
        std::size_t begin, end;  // letters
        float width, ascent, height;
    };
    template <class T>
    void Change(T& member, const T& value) {
        if (member == value) return;
        member = value;
        Reset();
    }
    void Reset();

    const StyledText& GetStyled() const;
    float GetAdvance(const Letter& letter) const;
    std::vector<Line> BreakLines(float width) const;
    /// The part of the font size at which the text fits.
    float FindScale(const Vec2& room) const;
    float GetOwnScale() const;
    Vec2 GetRoom() const;
    void LayOut() const;
    void AddRuns(const Line& line, Vec2 corner, float scale) const;

    std::string text;
    float fontSize = 28, smallestSize = 0;
    bool bold = false, wraps = true;
    Alignment alignment = Alignment::UpperLeft;
    Padding margins;
    Color outlineColor{0, 0, 0, 0};
    std::vector<SpriteRef> sprites;
    Ref<Text> next, previous;
    std::vector<Ref<Text>> peers;

    // Computed when it is first asked for, and kept until something above changes.
    mutable std::optional<StyledText> styled;
    mutable std::optional<float> preferredWidth, preferredHeight;
    mutable float heightsWidth = 0;  // the width for which the preferred height was found
    mutable Vec2 scaledIn{-1, -1}, laidOutIn{-1, -1};
    mutable float ownScale = 1, laidOutScale = 1;
    mutable std::vector<TextRun> runs;
    mutable std::size_t firstLeft = 0;  // the first letter that is left for the next text
    mutable bool overflows = false;
};

}  // namespace Engine
