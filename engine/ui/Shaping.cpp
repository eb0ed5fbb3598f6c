/*
 * Replaces runs of letters that need a system font by single letters from FirstGroup on, each
 * standing for a piece of text shaped with HarfBuzz and kept in one table for the whole program.
 * ShapeLetters finds the direction levels of each paragraph, cuts the text into runs of one font,
 * script, style and level, shapes each run to learn where it may be cut, and has LetterOf number
 * the pieces. GetGroup turns such a number back into its measures. Lines are put in visual order
 * afterwards by OrderForEyes, from the levels stored here. When the table is emptied, its first
 * number moves, and HasForgottenGroups notices by comparing it with the number the text remembers.
 */
#include "engine/ui/Shaping.h"

#include <fribidi/fribidi.h>
#include <harfbuzz/hb-ot.h>

#include <filesystem>
#include <map>
#include <unordered_map>

#include "engine/core/Utf8.h"
#include "engine/ui/Font.h"

namespace Engine {

namespace {

/// Letters before this one (Latin, Greek, Cyrillic) need nothing of all this.
constexpr char32_t FirstShaped = 0x590;
// The zero width joiner glues emoji into one picture; the variation selector asks for the sign
// before it as a coloured picture.
constexpr char32_t Joiner = 0x200D, AsPicture = 0xFE0F;

// ---- Fonts ----

struct SystemFont {
    std::string path;
    hb_font_t* font;
    bool hasColors;
};

/// The game's own font of signs and all of the system's, open until the program ends. Those with colours come first:
/// others have some emoji, too.
std::vector<SystemFont> OpenFonts() {
    std::vector<std::string> paths;
    for (const char* folder : {"/system/fonts", "/usr/share/fonts"}) {
        // With an error code a missing folder gives an iterator at its end instead of an
        // exception.
        std::error_code error;
        for (std::filesystem::recursive_directory_iterator file(folder, error), end; file != end;
             file.increment(error)) {
            paths.push_back(file->path());
        }
    }
    // Folders list their files in no fixed order. Sorting makes the choice among fonts that share
    // a letter the same on each start.
    std::ranges::sort(paths);
    // Goes in after the sorting, so that it stands first. The stable partition below keeps it
    // ahead of the other fonts of its sort.
    paths.insert(paths.begin(), Font::GetSigns().GetPath(FirstShaped));
    std::vector<SystemFont> fonts;
    for (const std::string& path : paths) {
        hb_blob_t* const file = hb_blob_create_from_file(path.c_str());
        hb_face_t* const face = hb_face_create(file, 0);
        // A file that HarfBuzz can't read as a font gives a face without glyphs, which is skipped
        // here.
        if (hb_face_get_glyph_count(face) > 0) {
            fonts.push_back({path, hb_font_create(face), hb_ot_color_has_png(face) != 0});
        }
        // The font holds a reference to its face and the face one to the blob, so these two calls
        // give up no more than our own.
        hb_face_destroy(face);
        hb_blob_destroy(file);
    }
    std::ranges::stable_partition(fonts, &SystemFont::hasColors);
    return fonts;
}

hb_script_t ScriptOf(char32_t letter) { return hb_unicode_script(hb_unicode_funcs_get_default(), letter); }
bool IsOneOf(hb_script_t script, std::initializer_list<hb_script_t> some) {
    return std::ranges::count(some, script) > 0;
}
bool IsShared(hb_script_t script) { return IsOneOf(script, {HB_SCRIPT_COMMON, HB_SCRIPT_INHERITED}); }

/// None for a letter that one of the game's own fonts draws alone.
const SystemFont* FindFont(char32_t letter, bool asPicture) {
    static auto& known = *new std::unordered_map<char32_t, const SystemFont*>;
    // Unicode needs 21 bits, so bit 31 is free to keep the plain sign and its picture apart. A new
    // entry starts as null, which the early return below leaves as the remembered answer.
    const auto [entry, isNew] = known.try_emplace(letter | (asPicture ? 1u << 31 : 0));
    if (!isNew) return entry->second;
    const hb_script_t script = ScriptOf(letter);
    // Shared signs from 0x1F000 on, such as the emoji U+1F600, are no signs here: they go to the
    // system's fonts even if one of the game's own has them.
    const bool isSign = IsShared(script) && (letter < FirstShaped || (letter >= 0x2000 && letter < 0x1F000));
    const bool standsAlone = isSign || IsOneOf(script, {HB_SCRIPT_LATIN, HB_SCRIPT_GREEK, HB_SCRIPT_CYRILLIC});
    const bool isOwn = standsAlone && (Font::Get(true).Has(letter) || Font::GetSigns().Has(letter));
    if (isOwn && !asPicture) return nullptr;
    // The folders are searched on the first letter that gets this far. The vector never changes
    // afterwards, so pointers into it may be kept and used as keys.
    static const auto& fonts = *new auto(OpenFonts());
    const auto font = std::ranges::find_if(fonts, [&](const SystemFont& each) {
        hb_codepoint_t shape = 0;
        // A letter that the game can draw itself comes here when a picture was asked for. Then a
        // font without colours is no gain, and null sends it back to the game's own font.
        return (each.hasColors || !isOwn) && hb_font_get_nominal_glyph(each.font, letter, &shape);
    });
    return entry->second = font == fonts.end() ? nullptr : &*font;
}

// ---- Groups ----

/// A text in one font, as it is drawn.
struct Shapes {
    Shapes(hb_font_t* font, std::u32string_view text, bool isRightToLeft) {
        const auto length = static_cast<int>(text.size());
        hb_buffer_add_utf32(buffer.get(), reinterpret_cast<const std::uint32_t*>(text.data()), length, 0, length);
        hb_buffer_set_direction(buffer.get(), isRightToLeft ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
        // Fills in what is still unset, the script and the language; the direction set above
        // stays.
        hb_buffer_guess_segment_properties(buffer.get());
        // Kerning would make a letter's advance depend on its neighbour and mark places between
        // letters as unsafe to cut, though pieces are measured one by one.
        constexpr hb_feature_t NoKerning{HB_TAG('k', 'e', 'r', 'n'), 0, 0, HB_FEATURE_GLOBAL_END};
        hb_shape(font, buffer.get(), &NoKerning, 1);
        unsigned count = 0;
        const hb_glyph_info_t* all = hb_buffer_get_glyph_infos(buffer.get(), &count);
        glyphs = {all, count};
    }
    std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> buffer{hb_buffer_create(), &hb_buffer_destroy};
    // Points into the buffer's own memory, so it is valid as long as this object lives.
    std::span<const hb_glyph_info_t> glyphs;
};

// The group at index i of `all` has the letter `first + i`. The map finds a piece that was
// measured before, so equal pieces share a letter.
struct Groups {
    std::vector<LetterGroup> all;
    std::map<std::tuple<const SystemFont*, bool, std::u32string>, char32_t> letters;
    /// The letter of the first one. It moves on when they are forgotten, so that no old letter means a new group.
    char32_t first = FirstGroup;
};
Groups& GetGroups() {
    static auto& groups = *new Groups;
    return groups;
}

// Shapes the piece alone and walks a pen over its glyphs. Left starts at 0 and can only fall, top
// can only rise, so a piece that stays right of the pen has a left of 0.
LetterGroup Measure(const SystemFont& font, std::u32string_view text, bool isRightToLeft) {
    LetterGroup group{.path = font.path, .hasColors = font.hasColors, .isRightToLeft = isRightToLeft};
    for (const char32_t letter : text) AppendCharacter(group.text, letter);
    const Shapes shapes(font.font, text, isRightToLeft);
    // HarfBuzz writes exactly four characters and no terminating zero.
    group.script.resize(4);
    hb_tag_to_string(hb_script_to_iso15924_tag(hb_buffer_get_script(shapes.buffer.get())), group.script.data());
    const hb_glyph_position_t* place = hb_buffer_get_glyph_positions(shapes.buffer.get(), nullptr);
    int pen = 0, left = 0, top = 0;
    for (const hb_glyph_info_t& glyph : shapes.glyphs) {
        hb_glyph_extents_t extents{};
        hb_font_get_glyph_extents(font.font, glyph.codepoint, &extents);
        left = std::min(left, pen + place->x_offset + extents.x_bearing);
        top = std::max(top, place->y_offset + extents.y_bearing);
        pen += place++->x_advance;
    }
    // A new HarfBuzz font is scaled to its units per em, so dividing by them gives parts of the
    // font's size: 600 of 1000 units become 0.6.
    const auto size = static_cast<float>(hb_face_get_upem(hb_font_get_face(font.font)));
    group.advance = static_cast<float>(pen) / size;
    group.left = static_cast<float>(left) / size;
    group.top = static_cast<float>(top) / size;
    return group;
}

/// The letter that stands for a group.
char32_t LetterOf(const SystemFont& font, std::u32string_view text, bool isRightToLeft) {
    Groups& groups = GetGroups();
    const auto [entry, isNew] = groups.letters.try_emplace({&font, isRightToLeft, std::u32string(text)});
    if (isNew) {
        // Taken before the group is appended, when the size is still the index it will get.
        entry->second = groups.first + static_cast<char32_t>(groups.all.size());
        groups.all.push_back(Measure(font, text, isRightToLeft));
    }
    return entry->second;
}

/// Some languages have no blanks: there a line may end between letters, but not before or behind some of them.
bool MayPart(std::u32string_view text, std::size_t place) {
    constexpr std::u32string_view NeverLast = U"([{（［｛「『【《〈“‘เแโใไເແໂໃໄ\u1039\u17D2";
    constexpr std::u32string_view NeverFirst =
        U" !),.:;?]}%…、。，．！？：；）］｝」』】》〉”’ーっゃゅょッャュョ々ะาำๅๆฯະາຳ";
    const auto isFree = [](char32_t letter) {
        const hb_script_t script = ScriptOf(letter);
        return (script == HB_SCRIPT_COMMON && letter >= 0x3000) ||
               IsOneOf(script, {HB_SCRIPT_HAN, HB_SCRIPT_HIRAGANA, HB_SCRIPT_KATAKANA, HB_SCRIPT_THAI, HB_SCRIPT_LAO,
                                HB_SCRIPT_KHMER, HB_SCRIPT_MYANMAR});
    };
    if (place == 0 || (!isFree(text[place - 1]) && !isFree(text[place]))) return false;
    const bool isMark = hb_unicode_general_category(hb_unicode_funcs_get_default(), text[place]) ==
                        HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK;
    const bool endsSyllable = text.substr(place + 1).starts_with(U'\u103A');  // a Burmese consonant with this mark
    return !isMark && !endsSyllable && NeverLast.find(text[place - 1]) == NeverLast.npos &&
           NeverFirst.find(text[place]) == NeverFirst.npos;
}

// ---- From right to left ----

/// Sets the levels of a paragraph. What it says about its own direction is for nothing else, so it isn't heard.
void FindLevels(std::span<Letter> paragraph) {
    const auto length = static_cast<FriBidiStrIndex>(paragraph.size());
    std::vector<FriBidiChar> characters;
    // A sprite takes part as the object replacement character, which has no direction of its own.
    for (const Letter& letter : paragraph) characters.push_back(letter.sprite < 0 ? letter.character : 0xFFFC);
    std::vector<FriBidiCharType> types(paragraph.size());
    fribidi_get_bidi_types(characters.data(), length, types.data());
    for (FriBidiCharType& type : types) {
        // As boundary neutrals these marks no longer open or close a level.
        if (FRIBIDI_IS_EXPLICIT(type)) type = FRIBIDI_TYPE_BN;
    }
    std::vector<FriBidiBracketType> brackets(paragraph.size());
    fribidi_get_bracket_types(characters.data(), length, types.data(), brackets.data());
    std::vector<FriBidiLevel> levels(paragraph.size());
    // Leaves the paragraph's direction to its first strong letter.
    FriBidiParType direction = FRIBIDI_PAR_ON;
    if (!fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), length, &direction, levels.data())) return;
    // In a paragraph that begins in Latin, Latin letters get 0, Hebrew ones 1 and digits among the
    // Hebrew 2. Odd levels run from right to left.
    for (std::size_t i = 0; i < levels.size(); ++i) paragraph[i].level = static_cast<std::uint8_t>(levels[i]);
}

/// It tells about the order, the joining or the breaking of others, and shows nothing.
bool IsUnseen(char32_t letter) {
    const FriBidiCharType type = fribidi_get_bidi_type(letter);
    return letter >= ' ' && (FRIBIDI_IS_EXPLICIT_OR_BN(type) || FRIBIDI_IS_ISOLATE(type));
}

}  // namespace

// Expects letters as they were parsed, not ones shaped before: groups already in the text would be
// replaced below. Plain text returns at once and keeps its firstGroup.
void ShapeLetters(StyledText& text) {
    if (std::ranges::all_of(text.letters, [](const Letter& each) { return each.character < FirstShaped; })) return;
    Groups& groups = GetGroups();
    constexpr std::size_t MostGroups = 20'000;
    if (groups.all.size() > MostGroups) {
        const char32_t next = groups.first + static_cast<char32_t>(groups.all.size());
        // Emptied only here, before any group of this text exists, so one text can't lose its own
        // groups halfway, though it may push the table over the limit. From 0x110000 with 20,001
        // groups the next first letter is 0x114E21.
        groups = {.first = next < 0x1E0000 ? next : FirstGroup};  // UTF-8 has room up to 0x1FFFFF
    }
    text.firstGroup = groups.first;

    // More marks than any language has on a letter would cover the lines around it.
    constexpr int MostMarks = 6;
    std::vector<Letter> letters = std::exchange(text.letters, {});
    int marks = 0;
    std::erase_if(letters, [&marks](Letter& letter) {
        // A number from this range in the text itself would be taken for a group.
        if (letter.character >= FirstGroup) letter.character = U'\uFFFD';
        marks = fribidi_get_bidi_type(letter.character) == FRIBIDI_TYPE_NSM ? marks + 1 : 0;
        return marks > MostMarks;
    });
    for (auto begin = letters.begin(); begin != letters.end();) {
        const auto end = std::ranges::find(begin, letters.end(), U'\n', &Letter::character);
        FindLevels({begin, end});
        begin = end == letters.end() ? end : end + 1;
    }

    std::u32string all;
    for (const Letter& letter : letters) all += letter.character;
    // Gives the last letter a neighbour, since the font choice and MayPart look one place ahead.
    all += U'\n';
    const auto fontAt = [&](std::size_t i) {
        return letters[i].sprite < 0 && !IsUnseen(all[i]) ? FindFont(all[i], all[i + 1] == AsPicture) : nullptr;
    };
    // What one font draws in one script and one style is shaped at once.
    const auto endOf = [&](std::size_t begin, const SystemFont* font) {
        std::size_t end = begin + 1;
        // The run may begin with shared signs; it takes on the first real script it meets and ends
        // at the next different one.
        for (hb_script_t script = ScriptOf(all[begin]); end < letters.size(); ++end) {
            if (letters[end].style != letters[begin].style || letters[end].level != letters[begin].level) break;
            const hb_script_t next = ScriptOf(all[end]);
            // Marks stay with their letter, and what a joiner ties on stays in the run, without
            // asking for a font: else a sign that the game's own font has would fall out of an
            // emoji family.
            if (next == HB_SCRIPT_INHERITED || (all[end - 1] == Joiner && all[end] > Joiner)) continue;
            if (fontAt(end) != font || (!IsShared(next) && !IsShared(script) && next != script)) break;
            if (!IsShared(next)) script = next;
        }
        return end;
    };
    for (std::size_t begin = 0, end = 0; begin < letters.size(); begin = end) {
        const bool isRightToLeft = letters[begin].level % 2 == 1;
        const auto add = [&](char32_t character, std::size_t next) {
            text.letters.push_back(letters[begin]);
            text.letters.back().character = character;
            text.letters.back().endsWord = MayPart(all, next);
        };
        const SystemFont* const font = fontAt(begin);
        end = font ? endOf(begin, font) : begin + 1;
        if (!font) {
            FriBidiChar shown = all[begin];
            // HarfBuzz mirrors brackets in its own runs; letters that bypass it need it done here,
            // so "(" becomes ")".
            if (isRightToLeft) fribidi_get_mirror_char(shown, &shown);
            if (!IsUnseen(shown)) add(shown, end);
            continue;
        }
        const std::u32string_view piece(&all[begin], end - begin);
        const Shapes shapes(font->font, piece, isRightToLeft);
        std::vector<bool> isSeam(piece.size() + 1);
        // A cluster is the index in the piece of the first letter it covers, so a cut is possible
        // where one begins.
        for (const hb_glyph_info_t& glyph : shapes.glyphs) isSeam[glyph.cluster] = true;
        for (const hb_glyph_info_t& glyph : shapes.glyphs) {
            const bool changesApart = hb_glyph_info_get_glyph_flags(&glyph) & HB_GLYPH_FLAG_UNSAFE_TO_BREAK;
            // In a second pass, because glyphs can share a cluster and one unsafe glyph is enough
            // to close the seam. Where a line may end the seam stays open, or long Thai or Chinese
            // runs couldn't be broken.
            if (changesApart && !MayPart(all, begin + glyph.cluster)) isSeam[glyph.cluster] = false;
        }
        isSeam[piece.size()] = true;
        constexpr std::size_t Longest = 24;  // fits on a page of glyphs
        // Seams at 2 and 5 in five letters give the pieces 0 to 2 and 2 to 5. Thirty letters
        // without a seam are cut at 24 and at 30.
        for (std::size_t from = 0, to = 1; to <= piece.size(); ++to) {
            if (!isSeam[to] && to - from < Longest) continue;
            add(LetterOf(*font, piece.substr(from, to - from), isRightToLeft), begin + to);
            from = to;
        }
    }
}

bool HasForgottenGroups(const StyledText& text) { return text.firstGroup != 0 && text.firstGroup != GetGroups().first; }

// The reference holds until another group is added or the table is emptied.
const LetterGroup& GetGroup(char32_t letter) {
    static const LetterGroup none;
    const Groups& groups = GetGroups();
    // A letter below the first wraps to a huge index, so plain and forgotten letters get the empty
    // group.
    const std::size_t index = letter - groups.first;
    return index < groups.all.size() ? groups.all[index] : none;
}

std::vector<Letter> OrderForEyes(std::span<const Letter> line) {
    std::vector<Letter> letters(line.begin(), line.end());
    auto end = letters.end();
    while (end != letters.begin() && end[-1].character == ' ') --end;  // those hang over the line's end
    // The line must hold at least one letter. Reversing from the highest level down restores
    // nested runs: a B C 1 2 with levels 0 1 1 2 2 becomes a B C 2 1, then a 1 2 C B.
    for (int level = std::ranges::max(line, {}, &Letter::level).level; level > 0; --level) {
        const auto isInside = [level](const Letter& letter) { return letter.level >= level; };
        for (auto from = letters.begin(); (from = std::find_if(from, end, isInside)) != end;) {
            const auto to = std::find_if_not(from, end, isInside);
            std::reverse(from, to);
            from = to;
        }
    }
    return letters;
}

std::vector<std::size_t> FindSeams(std::string_view text) {
    // It knows no letters, so it joins none that could stand alone.
    static hb_font_t* const emptyFont = hb_font_create(hb_face_create(hb_blob_get_empty(), 0));
    std::u32string all;
    std::vector<std::size_t> places;
    for (std::string_view rest = text; !rest.empty(); all += NextCharacter(rest)) {
        // Noted before the loop's step takes the character off, so it is the byte where that
        // character begins.
        places.push_back(text.size() - rest.size());
    }
    std::vector<std::size_t> seams{text.size()};
    // The loop holds on to a member of the temporary, which keeps the whole object and its buffer
    // alive.
    for (const hb_glyph_info_t& glyph : Shapes(emptyFont, all, false).glyphs) {
        seams.push_back(places[glyph.cluster]);
    }
    // The end was put in first, so it has to be moved. A place can appear twice: "e" with a
    // combining accent gives two glyphs of one cluster.
    std::ranges::sort(seams);
    return seams;
}

}  // namespace Engine
