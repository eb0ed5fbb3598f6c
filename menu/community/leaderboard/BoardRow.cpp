/*
 * Shows one leaderboard entry, with a medal and a coloured bar for the first three places and a
 * number for the others. SetData keeps a copy of the entry, which the page reads when the row is
 * selected, and chooses between the world and the country rank.
 */
#include "menu/community/leaderboard/BoardRow.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Menu::Community {

namespace {
constexpr int Medals = 3;
}

void BoardRow::SetData(const BoardEntry& newEntry, bool isWorld) {
    entry = newEntry;
    // A reused row must not keep the mark of its former player.
    SetSelected(false);
    ShowPlayer(entry.userId, entry.name.empty() ? "-" : entry.name, entry.avatar, entry.frame, entry.rank.rank);
    ShowOrigin(entry.gender, entry.country);
    SetIndex(isWorld ? entry.place : entry.countryPlace);
}

void BoardRow::SetIndex(int place) {
    const bool hasMedal = place >= 1 && place <= Medals;
    rankNumberIcon->GetObject().SetActive(hasMedal);
    singleRankBarImage->GetObject().SetActive(hasMedal);
    // Place 2 leaves the text empty beside its medal, 12 gives "12", and 0, which means no rank,
    // gives "-".
    rankNumberText->SetText(hasMedal ? "" : place < 1 ? "-" : std::to_string(place));
    if (!hasMedal) return;
    rankNumberIcon->SetSprite(
        Client::ClientResourceManager::LoadSprite("common/leaderboardmedal", fmt::format("MEDAL0{}", place)));
    constexpr Engine::Color Metals[] = {Engine::Palette::Accent, Engine::Palette::Tiers[0],
                                        Engine::Palette::FromHex(0xD1804D)};
    // Place 1 takes the first colour. The array needs as many colours as Medals says.
    singleRankBarImage->SetColor(Metals[place - 1]);
}

void BoardRow::CompletePlainly() {
    playerName->SetBold(true);
    playerName->SetColor(Engine::Palette::Text);
    singleRankBarImage->SetSprite(Engine::FindLook("tier"));
    // The bar covers the whole row, which has to receive the taps itself.
    singleRankBarImage->SetTakesTouches(false);
    singleRankBarImage->GetObject().SetFirstSibling();
    singleRankBarImage->GetObject().GetRect()->Stretch();
}

void BoardRow::Fields(Engine::FieldList& f) {
    f.Beside<Foundation::Tappable>()("avatar", avatar)("frame", frame)("userNameText", playerName);
    f("regionText", region)("genderIcon", genderIcon)("rankNumberText", rankNumberText);
    f("rankNumberIcon", rankNumberIcon)("singleRankBarImage", singleRankBarImage);
    f("selectedFrameObject", selectedFrameObject);
}

}  // namespace Menu::Community
