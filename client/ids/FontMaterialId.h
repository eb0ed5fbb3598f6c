// The fonts and their text materials; the descriptions are the paths of the assets.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

// Not interchangeable with the materials below: 0 is the regular Expressway in both, but 1 is
// RussoOne here and the bold Expressway there.
ENGINE_ENUM(FontTypeId, std::int32_t, ExpresswayRegular = 0 ENGINE_DESCRIPTION("Expressway-Regular SDF"),
            RussoOneRegular = 1 ENGINE_DESCRIPTION("RussoOne-Regular SDF"));

// The number in a name is not the value: COM001 is 2 and COM010 is 11. Nor does the name always
// end the path, as BHDR001 leads to a material called HDR001. A new material for any font but the
// regular one needs its own description.
ENGINE_ENUM(FontMaterialId, std::int32_t, ExpresswayRegular = 0 ENGINE_DESCRIPTION("Expressway-Regular SDF"),
            ExpresswayBold = 1 ENGINE_DESCRIPTION("Expressway-Bold SDF"), COM001 = 2, COM002 = 3, COM003 = 4,
            COM004 = 5, COM005 = 6, COM006 = 7, COM007 = 8, COM008 = 9, COM009 = 10,
            COM010 = 11 ENGINE_DESCRIPTION("Expressway-Bold SDF COM010"),
            COM011 = 12 ENGINE_DESCRIPTION("Expressway-Bold SDF COM011"), LDI001 = 13,
            LDI002 = 14 ENGINE_DESCRIPTION("RussoOne-Regular SDF LDI002"), DES001 = 15, DES002 = 16, DES003 = 17,
            NUM001 = 18, NUM002 = 19, NUM003 = 20, SKI001 = 21, SKI002 = 22, SKI003 = 23, SKI004 = 24, SKI005 = 25,
            SKI006 = 26, ATT001 = 27, ATT002 = 28, ATT003 = 29, ATT004 = 30, ATT005 = 31, ATT006 = 32, STA001 = 33,
            STA002 = 34, STA003 = 35, STA004 = 36, STA005 = 37,
            HDR001 = 38 ENGINE_DESCRIPTION("RussoOne-Regular SDF HDR001"),
            HDR002 = 39 ENGINE_DESCRIPTION("RussoOne-Regular SDF HDR002"), HDR003 = 40,
            BHDR001 = 41 ENGINE_DESCRIPTION("Expressway-Bold SDF HDR001"),
            BHDR002 = 42 ENGINE_DESCRIPTION("Expressway-Bold SDF HDR002"), SCO001 = 43, NOT001 = 44, NOT002 = 45,
            QTA001 = 46, QTA002 = 47 ENGINE_DESCRIPTION("RussoOne-Regular SDF QTA002"),
            QTA003 = 48 ENGINE_DESCRIPTION("RussoOne-Regular SDF QTA003"), QTA004 = 49, SPC001 = 50, SPC002 = 51,
            SPC003 = 52, SPC004 = 53, SPC005 = 54, SPC006 = 55, SPC007 = 56, SPC008 = 57, ROL001 = 58, ROL002 = 59,
            ROL003 = 60, ROL004 = 61, ROL005 = 62, ROL006 = 63, RNK001 = 64, RNK002 = 65, RNK003 = 66, RNK004 = 67,
            RNK005 = 68, RNK006 = 69, RNK007 = 70, PRI001 = 71, PRI002 = 72, PRI003 = 73, PRI004 = 74, PRI005 = 75,
            PRI006 = 76, PRI007 = 77, PRI008 = 78, PRI009 = 79, PRI010 = 80, SEC001 = 81, SEC002 = 82, SEC003 = 83,
            TER001 = 84, TER002 = 85, TER003 = 86, ICO001 = 87, ICO002 = 88, RIB001 = 89, RIB002 = 90, TOG001 = 91,
            TAB001 = 92, TAB002 = 93, TOG003 = 94, SPB001 = 95, SPB002 = 96, SPB003 = 97, SPB004 = 98, BLD001 = 99,
            A0Bold = 100 ENGINE_DESCRIPTION("Expressway-Bold SDF Material"), A0 = 101, A3 = 102, A4 = 103, A5 = 104,
            A6 = 105, A7 = 106, A8 = 107);

/// Without a description of its own, a material belongs to the regular font and is named after the value.
inline std::string DescriptionOf(FontMaterialId id) {
    // The call must name Engine: without it, this function would find itself and never return.
    const std::string text = Engine::DescriptionOf(id);
    // A text equal to the name means that no description was given. COM001 becomes
    // "Expressway-Regular SDF COM001", while COM010 keeps its "Expressway-Bold SDF COM010".
    return text == NameOf(id) ? "Expressway-Regular SDF " + text : text;
}

// Goes through the overload above, so the path has its font in front; Engine's own function would
// give just "COM001".
struct FontMaterialIdUtil {
    static std::string AssetPath(FontMaterialId id) { return DescriptionOf(id); }
};

}  // namespace Client
