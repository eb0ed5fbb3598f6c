/*
 * Turns marked-up text into runs that can be drawn: it is parsed into styled letters, broken into
 * lines, made smaller if it has to fit, and cut into pieces of one style. Each step is done when
 * somebody asks for it and kept until Reset or a new size makes it out of date. Texts can form a
 * chain in which the letters that don't fit into one go on in the next, so a text lays out the one
 * before it prior to using its own letters.
 */
#include "engine/ui/Text.h"

#include "engine/core/AtOrNone.h"
#include "engine/core/Utf8.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Font.h"
#include "engine/ui/Shaping.h"

namespace Engine {

ENGINE_COMPONENT(Text);

namespace {

constexpr float Unlimited = std::numeric_limits<float>::infinity();

/// A word of so many letters isn't broken while it is at most so many times as long as its line: it runs over the
/// margins. Only addresses and laughter have more letters.
constexpr float MostOverhang = 1.25f;
constexpr std::size_t LongestWord = 20;
/// Before a word runs over, the letters become smaller, down to this part of the smallest size.
constexpr float SmallestForWord = 24.0f / 27;

bool IsBlank(const Letter& letter) { return letter.character == ' ' || letter.character == '\t'; }

}  // namespace

// ---- What is set ----

void Text::SetText(std::string newText) {
    if (text == newText) return;
    text = std::move(newText);
    Reset();
}

void Text::SetSprites(std::vector<SpriteRef> newSprites) {
    sprites = std::move(newSprites);
    Reset();
}

SpriteRef Text::GetSprite(int index) const {
    // An entry of its own that is null counts as missing, and the shared sprites are asked
    // instead.
    if (const SpriteRef* own = AtOrNone(sprites, index); own && *own) return *own;
    return findSharedSprite ? findSharedSprite(index) : nullptr;
}

// The old follower is reset because its letters came from this text; the new one is reached by the
// Reset at the end. A chain must not close into a ring, since Reset goes on from each text to the
// next.
void Text::SetNextText(Ref<Text> newNext) {
    if (next) {
        next->previous = nullptr;
        next->Reset();
    }
    next = std::move(newNext);
    if (next) next->previous = this;
    Reset();
}

void Text::Reset() {
    styled.reset();
    preferredWidth.reset();
    preferredHeight.reset();
    // Makes the next comparison with the real size fail, so that the scale and the runs are found
    // again.
    scaledIn = laidOutIn = {-1, -1};
    GetObject().GetRect()->Unsettle();
    if (next) next->Reset();
}

void Text::Fields(FieldList& f) {
    Graphic::Fields(f);
    f.Optional("text", text)
        .Optional("fontSize", fontSize)
        .Optional("smallestSize", smallestSize)
        .Optional("bold", bold);
    f.Optional("alignment", alignment).Optional("margins", margins).Optional("wraps", wraps);
    f.Optional("outlineColor", outlineColor).Optional("sprites", sprites).Optional("peers", peers);
}

// ---- Lines ----

const StyledText& Text::GetStyled() const {
    if (previous) previous->LayOut();  // may reset this one
    if (styled && !HasForgottenGroups(*styled)) return *styled;
    laidOutIn = {-1, -1};
    if (previous) {
        styled = previous->GetStyled();
        // If the text before has 100 letters and shows 60, this one gets the last 40. The list of
        // styles is copied whole, so the style indices in the letters stay right.
        styled->letters.erase(styled->letters.begin(),
                              styled->letters.begin() + static_cast<std::ptrdiff_t>(previous->firstLeft));
    } else {
        TextStyle style;
        style.size = fontSize;
        style.bold = bold;
        styled = ParseMarkup(text, style);
        ShapeLetters(*styled);
    }
    return *styled;
}

// Reads `styled` without a check, so GetStyled has to be called first. The width is at full size;
// callers apply the scale.
float Text::GetAdvance(const Letter& letter) const {
    const TextStyle& style = styled->styles[letter.style];
    if (letter.sprite >= 0) {
        const SpriteRef sprite = GetSprite(letter.sprite);
        const Vec2 size = sprite ? sprite->GetSize() : Vec2{1, 1};
        // A sprite is as high as the font size and keeps its proportions: 64 by 32 at size 30 is
        // 60 wide. A missing one takes a square.
        return size.y > 0 ? style.size * size.x / size.y : 0;
    }
    if (letter.character == '\r') return 0;
    const Font& font = Font::Get(style.bold);
    return style.size * (letter.character == '\t' ? 4 * font.GetAdvance(' ') : font.GetAdvance(letter.character));
}

// Fills each line as far as it goes and then returns to the last place where it may break. The
// width is meant for letters at full size, so callers with a scale divide the room by it.
std::vector<Text::Line> Text::BreakLines(float width) const {
    const std::vector<Letter>& letters = GetStyled().letters;
    std::vector<Line> lines;
    const auto add = [&](std::size_t begin, std::size_t end) {
        // The line keeps its trailing blanks, but its width leaves them out, so they don't shift
        // aligned text.
        Line line{begin, end, 0, 0, 0};
        while (end > begin && IsBlank(letters[end - 1])) --end;
        for (std::size_t i = begin; i < end; ++i) line.width += GetAdvance(letters[i]);
        // An empty line is as high as the line break that ends it.
        const std::size_t last = std::min(std::max(line.end, begin + 1), letters.size());
        // After a final line break `begin` is behind the last letter; the index then steps back to
        // that break and takes its height.
        for (std::size_t i = std::min(begin, last - 1); i < last; ++i) {
            const TextStyle& style = styled->styles[letters[i].style];
            const Font& font = Font::Get(style.bold);
            line.ascent = std::max(line.ascent, font.GetAscent() * style.size);
            line.height = std::max(line.height, font.GetLineHeight() * style.size);
        }
        lines.push_back(line);
    };
    const auto findWordEnd = [&](std::size_t from) {
        float wordLength = 0;
        std::size_t end = from;
        for (; end < letters.size() && !IsBlank(letters[end]) && letters[end].character != '\n'; ++end) {
            wordLength += GetAdvance(letters[end]);
            // Returning `from` means that the word may be broken. In a line of 200 a word of up to
            // 20 letters stays whole as long as it is at most 250 wide.
            if (end - from >= LongestWord || wordLength > width * MostOverhang) return from;
            if (letters[end].endsWord) return end + 1;
        }
        return end;
    };
    std::size_t begin = 0, blank = 0;  // `blank`: after the line's last one, where it may break
    std::size_t whole = 0;             // up to here the line holds one word that isn't broken
    float length = 0, afterBlank = 0;
    for (std::size_t i = 0; i < letters.size(); ++i) {
        if (letters[i].character == '\n') {
            add(begin, i);
            begin = blank = i + 1;
            length = afterBlank = 0;
            continue;
        }
        const float advance = GetAdvance(letters[i]);
        // A line takes at least one letter, however narrow it is, or the loop would add empty
        // lines. Blanks may stand over the edge, and a word that stays whole runs on until
        // `whole`.
        if (length + advance > width + 0.01f && i > begin && i >= whole && !IsBlank(letters[i])) {
            const bool breaksWord = blank <= begin;
            if (breaksWord) whole = findWordEnd(begin);
            if (i >= whole) {
                const std::size_t end = breaksWord ? i : blank;
                add(begin, end);
                // The letters behind the break already belong to the new line. With letters of
                // width 1 and a line of 5, "aa bbb" breaks at its last letter: the new line starts
                // with the 2 of "bb" and then adds 1.
                length = breaksWord ? 0 : afterBlank;
                begin = blank = end;
                afterBlank = 0;
            }
        }
        length += advance;
        afterBlank += advance;
        if (IsBlank(letters[i]) || letters[i].endsWord) {
            blank = i + 1;
            afterBlank = 0;
        }
    }
    if (!letters.empty()) add(begin, letters.size());
    return lines;
}

// ---- Sizes ----

float Text::GetPreferredWidth() const {
    // Comes before the look at the kept width, because it may lay out the text before, which can
    // reset this one.
    GetStyled();
    if (!preferredWidth) {
        float longest = 0;
        for (const Line& line : BreakLines(Unlimited)) longest = std::max(longest, line.width);
        preferredWidth = longest + margins.Sum().x;
    }
    return *preferredWidth;
}

float Text::GetPreferredHeight() const {
    GetStyled();
    const float width = wraps ? GetRoom().x : Unlimited;
    if (!preferredHeight || heightsWidth != width) {
        float sum = 0;
        for (const Line& line : BreakLines(width)) sum += line.height;
        preferredHeight = sum + margins.Sum().y;
        heightsWidth = width;
    }
    return *preferredHeight;
}

Vec2 Text::GetRoom() const { return GetObject().GetRect()->GetSize() - margins.Sum(); }

float Text::FindScale(const Vec2& room) const {
    if (smallestSize <= 0) return 1;
    float longestWord = 0, word = 0;
    for (const Letter& letter : GetStyled().letters) {
        word = (wraps && IsBlank(letter)) || letter.character == '\n' ? 0 : word + GetAdvance(letter);
        longestWord = std::max(longestWord, word);
        if (wraps && letter.endsWord) word = 0;
    }
    // Letters are measured at full size, so the room grows instead: at a scale of 0.5 a room of
    // 200 is broken as 400, and the sums are scaled back for the comparison.
    const auto fits = [&](float scale) {
        float height = 0, width = longestWord;
        for (const Line& line : BreakLines(wraps ? room.x / scale : Unlimited)) {
            height += line.height;
            width = std::max(width, line.width);
        }
        return height * scale <= room.y && width * scale <= room.x + 0.01f;
    };
    float scale = 1;
    if (smallestSize < fontSize && !fits(1)) {
        float high = 1;
        scale = smallestSize / fontSize;
        // Six halvings narrow the gap to a 64th: between 0.5 and 1 that is about 0.008. `scale`
        // stays on the lower side, so it is the smallest size or one that has fitted.
        for (int i = 0; i < 6; ++i) {
            const float middle = (scale + high) / 2;
            (fits(middle) ? scale : high) = middle;
        }
    }
    const float excess = longestWord * scale / std::max(room.x, 1.0f);
    const bool staysWhole = !wraps || excess <= MostOverhang;
    // A word 1.1 times too long is scaled by 1 / 1.1, about 0.91. At 1.2 the limit of 24 / 27,
    // about 0.89, holds and the rest runs over. Beyond 1.25 wrapped text breaks the word instead
    // and isn't made smaller for it.
    return excess > 1 && staysWhole ? scale * std::max(1 / excess, SmallestForWord) : scale;
}

float Text::GetOwnScale() const {
    const Vec2 room = GetRoom();
    if (std::exchange(scaledIn, room) != room) ownScale = FindScale(room);
    return ownScale;
}

// ---- Runs ----

void Text::LayOut() const {
    GetStyled();
    const Rect area = GetObject().GetRect()->GetRect();
    float scale = GetOwnScale();
    for (const Ref<Text>& peer : peers) {
        // Peers are asked for their own scale and not for their layout, so texts can name each
        // other without calling in circles.
        if (peer && peer->GetObject().IsActive()) scale = std::min(scale, peer->GetOwnScale());
    }
    if (laidOutIn == area.Size() && laidOutScale == scale) return;
    laidOutIn = area.Size();
    laidOutScale = scale;
    runs.clear();
    const Vec2 room = GetRoom();
    std::vector<Line> lines = BreakLines(wraps ? room.x / scale : Unlimited);
    float height = 0;
    std::size_t fitting = 0;
    for (const Line& line : lines) {
        if (height + line.height * scale > room.y + 0.5f && next) break;
        height += line.height * scale;
        ++fitting;
    }
    overflows = fitting < lines.size() || height > room.y + 0.5f;
    const std::size_t left = fitting < lines.size() ? lines[fitting].begin : styled->letters.size();
    // Resets the follower only if the cut has moved. The follower calls LayOut here each time it
    // needs its letters, and would otherwise lose its own work on every new layout.
    if (std::exchange(firstLeft, left) != left && next) next->Reset();
    lines.resize(fitting);

    const Vec2 before = RoomBefore(alignment);
    // Heights grow upwards, so lines start at the upper edge and go down. With 100 of room, 60 of
    // text and half the rest before it, the text begins 20 below the upper margin.
    float top = area.Max().y - margins.top - (room.y - height) * before.y;
    for (const Line& line : lines) {
        AddRuns(line, {area.x + margins.left + (room.x - line.width * scale) * before.x, top}, scale);
        top -= line.height * scale;
    }
}

void Text::AddRuns(const Line& line, Vec2 corner, float scale) const {
    std::span<const Letter> letters = std::span(styled->letters).subspan(line.begin, line.end - line.begin);
    std::vector<Letter> ordered;
    // `ordered` has to outlive the loop, as `letters` then points into it.
    if (std::ranges::any_of(letters, &Letter::level)) letters = ordered = OrderForEyes(letters);
    for (std::size_t i = 0; i < letters.size();) {
        const std::uint32_t styleIndex = letters[i].style;
        TextRun run{.text = {}, .sprite = letters[i].sprite, .area = {}, .style = styled->styles[styleIndex]};
        const Font& font = Font::Get(run.style.bold);
        float width = 0;
        do {
            width += GetAdvance(letters[i]) * scale;
            if (letters[i].character == '\t') {
                run.text += "    ";
            } else if (letters[i].sprite < 0 && letters[i].character != '\r') {
                AppendCharacter(run.text, letters[i].character);
            }
            // A sprite ends its run at once and stands alone; other letters join while the style
            // stays the same.
            ++i;
        } while (run.sprite < 0 && i < letters.size() && letters[i].sprite < 0 && letters[i].style == styleIndex);
        run.style.size *= scale;
        const float baseline = corner.y - line.ascent * scale;
        const float height = font.GetLineHeight() * run.style.size;
        // Runs of different sizes share the baseline of the line, which its highest ascent sets.
        // The area begins at its lower left corner.
        run.area = {corner.x, baseline + font.GetAscent() * run.style.size - height, width, height};
        corner.x += width;
        runs.push_back(std::move(run));
    }
}

bool Text::IsOverflowing() const {
    LayOut();
    // With a next text the rest isn't lost but goes on there, so it doesn't count as overflowing.
    return overflows && !next;
}

const std::vector<TextRun>& Text::GetRuns() const {
    LayOut();
    return runs;
}

Color Text::GetColorOf(const TextRun& run) const {
    Color color = run.style.color.value_or(GetColor());
    // A colour from the markup knows nothing of the text's alpha, so it is multiplied in here to
    // let such words fade with the others.
    if (run.style.color) color.a *= GetAlpha();
    return color;
}

std::string Text::GetLinkAt(const Vec2& pixel) const {
    const std::optional<Vec2> place = ScreenToRect(*GetObject().GetRect(), pixel);
    if (!place) return {};
    for (const TextRun& run : GetRuns()) {
        if (!run.style.link.empty() && run.area.Contains(*place)) return run.style.link;
    }
    return {};
}

}  // namespace Engine
