// What players may type, and which of several faults they are told.
#include "services/clients/Validator.h"

#include <gtest/gtest.h>

namespace Services::Validator {
namespace {

using enum NameInvalidState;

// The validators share one signature, so a plain function pointer lets a single table cover them
// all.
struct Case {
    NameInvalidState (*validate)(std::string_view);
    std::string text;
    NameInvalidState expected;
};

// Length is counted in units of 16 bits: 15 letters and the emoji make 17 and are too long, while
// 14 and the emoji make 16 and fail on the character instead.
TEST(Validator, TellsTheFirstFault) {
    const std::string emoji = "\U0001F600";  // two units of 16 bits
    // Which fault comes first differs by validator. A residence ID of 15 digits fails on length,
    // and with a letter as the 16th character on the letter; but "+6281", far too short for a
    // phone number, is told about its plus sign. A name needs three characters before its first
    // space, so "ab cd" fails and "abc d" passes. For a name "!" is ContainNotAlphaNumeric, for a
    // guild's initials ContainNotEnglishAlphabet. An e-sport name may have three words, not four.
    const Case cases[] = {
        {ValidateName, "", NameEmpty},
        {ValidateName, "ab", LengthNotSuitable},
        {ValidateName, std::string(16, 'a'), NameValid},
        {ValidateName, std::string(17, 'a'), LengthNotSuitable},
        {ValidateName, std::string(15, 'a') + emoji, LengthNotSuitable},
        {ValidateName, std::string(14, 'a') + emoji, ContainNotAlphaNumeric},
        {ValidateName, "a  b", SubsequentSpaces},
        {ValidateName, "ab cd", ContainSpace},
        {ValidateName, "abc d", NameValid},
        {ValidateName, "abc!", ContainNotAlphaNumeric},
        {ValidateName, "abcé", ContainNotEnglishAlphabet},
        {ValidateName, "abc\t", ContainNotEnglishAlphabet},
        {ValidateName, "abc\u00A0d", ContainNotEnglishAlphabet},
        {ValidateName, "abc\xC3", ContainNotAlphaNumeric},
        {ValidateRedemCode, "abc d", ContainSpace},
        {ValidateRedemCode, std::string(40, '7'), NameValid},
        {ValidateGuildInitial, "ab c", ContainNotAlphaNumeric},
        {ValidateGuildInitial, "ab!", ContainNotEnglishAlphabet},
        {ValidateGuildInitial, "abcde", LengthNotSuitable},
        {ValidateDescription, "", NameValid},
        {ValidateDescription, std::string(512, '?'), NameValid},
        {ValidateDescription, std::string(513, '?'), LengthNotSuitable},
        {ValidateDescription, "Who?\nWe, (all) of us.", NameValid},
        {ValidateCommonAlphaNumeric, "don't", ContainNotEnglishAlphabet},
        {ValidateEsportName, "ab c d e", ContainSpace},
        {ValidateEsportName, "abc d e f", WordCountNotSuitable},
        {ValidateEsportName, "abc d e", NameValid},
        {ValidateResidenceID, std::string(15, '1'), LengthNotSuitable},
        {ValidateResidenceID, std::string(15, '1') + "a", ContainLetter},
        {ValidateDriverLicense, std::string(12, '1'), NameValid},
        {ValidateStudentID, "1", NameValid},
        {ValidatePassport, "ab12345", LengthNotSuitable},
        {ValidatePassport, "ab123456", NameValid},
        {ValidatePassport, "ab-123456", ContainNotEnglishAlphabet},
        {ValidatePhoneNumber, std::string(12, '1'), LengthNotSuitable},
        {ValidatePhoneNumber, "+6281", ContainLetter},
    };
    // The text is printed with a mismatch, since the loop gives every case the same line.
    for (const auto& [validate, text, expected] : cases) EXPECT_EQ(validate(text), expected) << text;
}

}  // namespace
}  // namespace Services::Validator
