// The rules for typed texts, each with its tests in the order in which they are told.
#include "services/clients/Validator.h"

#include <locale.h>
#include <wctype.h>

#include <initializer_list>
#include <string>

#include "engine/core/Utf8.h"

namespace Services::Validator {

namespace {

using enum NameInvalidState;

// Decodes a typed UTF-8 text into characters and answers the first rule that it breaks, or
// NameValid. Each validator wraps its input in a Text, asks it questions and hands the answers to
// FirstBreach as an ordered list, so the order of the list decides which message the player gets.
// Nothing is kept between calls except the locale that sorts characters into kinds.
constexpr std::wstring_view digits = L"0123456789";
constexpr std::wstring_view lettersAndDigits = L"0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
// Holds line breaks and the blank too, so notes may have several lines. Quotes, apostrophes and
// brackets other than round ones are missing, which makes "it's" a breach.
constexpr std::wstring_view marks = L"\n\r !@#$%^&*()_-=+.,/?;:";
/// The locale doesn't count them as blanks, since no line may end there.
constexpr std::wstring_view unbreakableBlanks = L"\u00A0\u2007\u202F";

/// Characters and their kinds are the same everywhere, whatever language the device speaks.
locale_t Everywhere() {
    // Created by the first call and then kept for the life of the process, so no caller may free
    // it.
    static const locale_t locale = newlocale(LC_CTYPE_MASK, "C.UTF-8", locale_t(0));
    return locale;
}

class Text {
public:
    // The view is a copy, and decoding has to shorten it for the loop to end. The caller's view
    // stays as it was.
    explicit Text(std::string_view utf8) {
        while (!utf8.empty()) characters += wchar_t(Engine::NextCharacter(utf8));
    }

    bool IsEmpty() const { return characters.empty(); }
    /// In 16-bit units, as the back end counts.
    std::size_t Length() const {
        // Characters above 0xFFFF take two units in UTF-16, so each adds one more: a letter
        // followed by an emoji such as U+1F600 has two characters but length 3.
        return characters.size() +
               std::count_if(characters.begin(), characters.end(), [](wchar_t c) { return c > 0xFFFF; });
    }
    bool IsShorter(std::size_t than) const { return Length() < than; }
    bool IsLonger(std::size_t than) const { return Length() > than; }
    std::ptrdiff_t Blanks() const { return std::count(characters.begin(), characters.end(), L' '); }
    // With 3, "ab cd" is caught and "abc d" is not. A text shorter than `first` is searched whole.
    bool HasBlankIn(std::size_t first) const { return characters.substr(0, first).find(L' ') != characters.npos; }
    bool HasDoubleBlank() const { return characters.find(L"  ") != characters.npos; }
    bool HasOtherThan(std::wstring_view allowed, std::wstring_view more = {}) const {
        return std::any_of(characters.begin(), characters.end(),
                           [&](wchar_t c) { return allowed.find(c) == allowed.npos && more.find(c) == more.npos; });
    }
    /// Whether there is a sign that is neither letter, digit nor blank, of any script.
    bool HasMark() const {
        // Accented or non-Latin letters aren't marks; they are left for HasOtherThan, so that the
        // player hears about the alphabet instead.
        return std::any_of(characters.begin(), characters.end(), [](wchar_t c) {
            return !iswalnum_l(c, Everywhere()) && !iswspace_l(c, Everywhere()) &&
                   unbreakableBlanks.find(c) == unbreakableBlanks.npos;
        });
    }

private:
    std::wstring characters;
};

struct Test {
    bool isBreached;
    NameInvalidState state;
};

// All conditions are already computed when the list arrives, so the order spares no work, and
// every question must also cope with an empty text.
NameInvalidState FirstBreach(std::initializer_list<Test> tests) {
    for (const Test& test : tests) {
        if (test.isBreached) return test.state;
    }
    return NameValid;
}

/// Checks a number, which may have from `shortest` to `longest` digits.
NameInvalidState ValidateNumber(std::string_view number, std::size_t shortest, std::size_t longest) {
    // Anything but the ten ASCII digits counts as a letter, blanks and hyphens included. With
    // limits of 12 and 12, "123" gives LengthNotSuitable and "12345678901a" gives ContainLetter.
    const Text text(number);
    return FirstBreach({{text.IsEmpty(), NameEmpty},
                        {text.IsShorter(shortest) || text.IsLonger(longest), LengthNotSuitable},
                        {text.HasOtherThan(digits), ContainLetter}});
}

}  // namespace

// Narrow tests go before wide ones: "ab  c" is told SubsequentSpaces though it also has a blank
// among its first three characters. "Zo!" gives ContainNotAlphaNumeric, "Zoë"
// ContainNotEnglishAlphabet.
NameInvalidState ValidateName(std::string_view name) {
    const Text text(name);
    return FirstBreach({{text.IsEmpty(), NameEmpty},
                        {text.IsShorter(3) || text.IsLonger(LongestName), LengthNotSuitable},
                        {text.HasDoubleBlank(), SubsequentSpaces},
                        {text.HasBlankIn(3), ContainSpace},
                        {text.HasMark(), ContainNotAlphaNumeric},
                        {text.HasOtherThan(lettersAndDigits, L" "), ContainNotEnglishAlphabet}});
}

// Two blanks allow three words; "Red Fox Two Go" has three blanks and gives WordCountNotSuitable.
NameInvalidState ValidateEsportName(std::string_view name) {
    const Text text(name);
    return FirstBreach({{text.IsEmpty(), NameEmpty},
                        {text.IsShorter(3) || text.IsLonger(24), LengthNotSuitable},
                        {text.HasDoubleBlank(), SubsequentSpaces},
                        {text.HasBlankIn(3), ContainSpace},
                        {text.Blanks() > 2, WordCountNotSuitable},
                        {text.HasMark(), ContainNotAlphaNumeric},
                        {text.HasOtherThan(lettersAndDigits, L" "), ContainNotEnglishAlphabet}});
}

// Sets no upper limit on the length.
NameInvalidState ValidateRedemCode(std::string_view code) {
    const Text text(code);
    return FirstBreach({{text.IsEmpty(), NameEmpty},
                        {text.IsShorter(3), LengthNotSuitable},
                        {text.Blanks() > 0, ContainSpace},
                        {text.HasMark(), ContainNotAlphaNumeric},
                        {text.HasOtherThan(lettersAndDigits), ContainNotEnglishAlphabet}});
}

// The alphabet test lets blanks through so that the last test can name them: "A B" gives
// ContainNotAlphaNumeric, while "AB!" gives ContainNotEnglishAlphabet.
NameInvalidState ValidateGuildInitial(std::string_view initial) {
    const Text text(initial);
    return FirstBreach({{text.IsEmpty(), NameEmpty},
                        {text.IsShorter(3) || text.IsLonger(4), LengthNotSuitable},
                        {text.HasOtherThan(lettersAndDigits, L" "), ContainNotEnglishAlphabet},
                        {text.Blanks() > 0, ContainNotAlphaNumeric}});
}

// An empty description is valid, since neither the limit nor the alphabet test objects to it.
NameInvalidState ValidateDescription(std::string_view description) {
    if (Text(description).IsLonger(512)) return LengthNotSuitable;
    return ValidateCommonAlphaNumeric(description);
}

NameInvalidState ValidateCommonAlphaNumeric(std::string_view note) {
    return FirstBreach({{Text(note).HasOtherThan(lettersAndDigits, marks), ContainNotEnglishAlphabet}});
}

// Blanks and marks have no test of their own here and are reported as ContainNotEnglishAlphabet.
NameInvalidState ValidatePassport(std::string_view id) {
    const Text text(id);
    return FirstBreach({{text.IsEmpty(), NameEmpty},
                        {text.IsShorter(8), LengthNotSuitable},
                        {text.HasOtherThan(lettersAndDigits), ContainNotEnglishAlphabet}});
}

NameInvalidState ValidateResidenceID(std::string_view id) { return ValidateNumber(id, 16, 16); }
NameInvalidState ValidateDriverLicense(std::string_view id) { return ValidateNumber(id, 12, 12); }
NameInvalidState ValidateStudentID(std::string_view id) { return ValidateNumber(id, 1, 16); }
NameInvalidState ValidatePhoneNumber(std::string_view number) { return ValidateNumber(number, 1, 11); }

}  // namespace Services::Validator
