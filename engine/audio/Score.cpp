/*
 * Turns an event's name into notes, and notes into samples of 16 bits. A ScoreBook reads its text
 * once into groups of rows. Find takes the first group and row that fit the name and lays the
 * row's parts on one time line; digits and letters of the name vary pitch and instrument, so one
 * name gives the same score each time. Render plays the notes into one buffer, adds the echo,
 * closes a loop and sets the loudness last, as it is measured on the finished sound.
 */
#include "engine/audio/Score.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <sstream>
#include <stdexcept>

namespace Engine {

using Voice::HertzOf;
using Voice::Rate;
using Voice::Scale;

namespace {

constexpr float EchoSeconds = 0.19f;

bool IsDigit(char sign) { return std::isdigit(static_cast<unsigned char>(sign)) != 0; }

bool FitsWord(std::string_view name, std::string_view word) {
    // Only the first plus divides the word: "a+b+c" looks for "a" and for "b+c".
    const std::size_t plus = word.find('+');
    return word == "else" ||
           (Has(name, word.substr(0, plus)) && (plus == word.npos || Has(name, word.substr(plus + 1))));
}
bool Fits(std::string_view name, const std::vector<std::string>& words) {
    return std::ranges::any_of(words, [name](const std::string& word) { return FitsWord(name, word); });
}

/// The numbers in an event's name, and what they mean.
struct Numbers {
    explicit Numbers(std::string_view name) {
        bool hasHero = false;
        for (std::size_t i = 0; i < name.size();) {
            std::size_t end = i;
            while (end < name.size() && IsDigit(name[end])) ++end;
            const std::size_t digits = end - i;
            // "KSA007_Skill2" gives own 7 and lift 2, and "Skill12" gives lift 9. Runs of four or
            // more digits are skipped, and of several short numbers the last one stays.
            const int number = digits > 0 && digits < 4 ? std::stoi(std::string(name.substr(i, digits))) : 0;
            if (digits == 3 && !std::exchange(hasHero, true)) own = number;
            if (digits == 1 || digits == 2) lift = std::min(number, 9);
            i = end + 1;
        }
        if (hasHero) return;
        for (const char sign : name) own += static_cast<unsigned char>(sign);
    }
    /// The hero's number; in a name without a hero, one made of its letters.
    int own = 0;
    /// The number of a skill or a blow: each sounds a little higher than the one before.
    int lift = 0;
};

/// The element that fits a hero's colour (see NumberColor.h).
std::string_view ElementOf(int number) {
    constexpr std::string_view Elements[] = {"fire", "light", "wild", "earth", "water", "storm", "dark", "steel"};
    // The fraction of the product spreads neighbouring numbers over the list: 7 gives 4.326, of
    // which 0.326 * 8 = 2.6 picks "wild".
    return Elements[static_cast<std::size_t>(8 * std::fmod(0.618034 * number, 1))];
}

}  // namespace

ScoreBook::ScoreBook(std::string_view rows) {
    std::istringstream lines{std::string(rows)};
    for (std::string line; std::getline(lines, line);) {
        if (line.empty()) continue;
        if (!line.ends_with(':')) {
            if (groups.empty()) throw std::invalid_argument("A sound belongs to no group: " + line);
            groups.back().rows.push_back(ReadRow(line));
            continue;
        }
        line.pop_back();
        std::istringstream words(line == "all others" ? "else" : line);
        Group& group = groups.emplace_back();
        for (std::string word; words >> word;) group.words.push_back(word);
    }
}

ScoreBook::Row ScoreBook::ReadRow(std::string_view line) {
    Row row;
    std::istringstream words{std::string(line)};
    std::string word;
    while (words >> word && !word.starts_with('-')) row.words.push_back(word);
    // The first word with a minus sign is the loudness. When there is none, the loop above has
    // used up the line and the stream has failed.
    if (!words) throw std::invalid_argument("A sound has no loudness: " + std::string(line));
    row.decibels = std::stof(word);
    for (Part part; words >> part.instrument >> part.notes;) {
        if (part.notes.ends_with(',')) part.notes.pop_back();
        const std::size_t slash = part.notes.find('/');
        // "adfi/110" becomes the notes "adfi", 0.11 seconds apart. Without a slash the distance is
        // 0 and the notes sound together.
        part.distance = slash == part.notes.npos ? 0 : std::stof(part.notes.substr(slash + 1)) / 1000;
        part.notes.resize(std::min(slash, part.notes.size()));
        if (part.instrument != "@") Voice::FindInstrument(part.instrument);  // throws for an unknown one
        row.parts.push_back(part);
    }
    return row;
}

Score ScoreBook::Find(std::string_view event) const {
    const auto group = std::ranges::find_if(groups, [event](const Group& one) { return Fits(event, one.words); });
    if (group == groups.end()) return {};
    const auto row = std::ranges::find_if(group->rows, [event](const Row& one) { return Fits(event, one.words); });
    // Later groups aren't tried, even if one of their rows would fit the name.
    if (row == group->rows.end()) return {};

    const Numbers numbers(event);
    const bool isEnemy = Has(event, "VA_Enemy");
    const bool isLoop = Fits(event, {"Loop", "Walk", "Panning", "Fetching"});
    Score score{.decibels = row->decibels, .echoes = Has(event, "VA_")};
    for (const Part& part : row->parts) {
        std::string_view instrument =
            part.instrument == "@" ? ElementOf(numbers.own) : std::string_view(part.instrument);
        if (isEnemy && (instrument == "bell" || instrument == "bar" || instrument == "pluck")) instrument = "horn";
        // An enemy's horn is five degrees lower, so lift 2 becomes -3; a gong keeps its written
        // pitch.
        const int lift = instrument == "gong" ? 0 : numbers.lift - (isEnemy && instrument == "horn" ? 5 : 0);
        const float carrier = instrument == "call" ? static_cast<float>(2 + numbers.own % 4) : 1;
        Scale scale = isEnemy ? Scale::Dark : Scale::Bright;
        float at = 0;
        int own = numbers.own;
        for (const char sign : part.notes) {
            if (sign == '!') {
                scale = Scale::Dark;
                continue;
            }
            int degree = IsDigit(sign) ? sign - '0' : sign - 'a' + 10;
            if (sign == '#') {
                // Several marks in one part can differ, as each uses up a digit to base 6: 20
                // gives 14, then 15, then 12.
                degree = 12 + own % 6;
                own /= 6;
            }
            if (sign != '.') {
                score.notes.push_back(
                    {{&Voice::FindInstrument(instrument), HertzOf(degree + lift, scale), carrier}, at});
            }
            at += part.distance;
        }
        // The longest part sets the loop, with the gap after its last note. Parts without a
        // distance add nothing, so a loop of chords alone ends like other sounds.
        if (isLoop) score.loop = std::max(score.loop, at);
    }
    return score;
}

float Score::GetSeconds() const {
    float seconds = 0;
    for (const auto& [note, at] : notes) seconds = std::max(seconds, at + note.GetSeconds());
    return seconds + (echoes ? EchoSeconds : 0);
}

std::vector<std::int16_t> Score::Render() const {
    const auto countOf = [](float seconds) { return static_cast<std::size_t>(seconds * Rate); };
    std::vector<float> sound(countOf(GetSeconds()) + 1);
    for (const auto& [note, at] : notes) Voice::Play(note, std::span(sound).subspan(countOf(at)));
    if (echoes) {
        const std::size_t delay = countOf(EchoSeconds);
        // Going upwards, this reads samples that already have their echo, so the echo returns at
        // 0.3, then 0.09 and so on.
        for (std::size_t i = delay; i < sound.size(); ++i) sound[i] += 0.3f * sound[i - delay];
    }
    if (loop > 0) {  // notes that ring beyond the end of a loop go on at its beginning
        const std::size_t length = countOf(loop);
        for (std::size_t i = length; i < sound.size(); ++i) sound[i % length] += sound[i];
        sound.resize(length);
    }

    // Phones give little below 350 Hz, so only what is above counts for the loudness.
    constexpr float WindowSeconds = 0.05f, Highest = 0.7f;
    const std::size_t window = countOf(WindowSeconds);
    float low = 0, peak = 0;
    double power = 0, loudest = 0;
    std::vector<float> heard(sound.size());
    for (std::size_t i = 0; i < sound.size(); ++i) {
        low += 0.05f * (sound[i] - low);
        heard[i] = (sound[i] - low) * (sound[i] - low);
        // A running sum: the value that leaves the window is taken off, so `loudest` ends as the
        // power of the loudest 0.05 seconds.
        power += heard[i] - (i >= window ? heard[i - window] : 0);
        loudest = std::max(loudest, power);
        peak = std::max(peak, std::abs(sound[i]));
    }
    const auto loudness = static_cast<float>(std::sqrt(loudest / static_cast<double>(window)));
    // At -20 decibels the goal is 0.1, so a loudness of 0.2 gives a gain of 0.5, or less if the
    // peak would go above 0.7. That bound also keeps the samples within 16 bits; silence gets 0
    // instead of a division by 0.
    const float gain = loudness > 0 ? std::min(std::pow(10.0f, decibels / 20) / loudness, Highest / peak) : 0;
    std::vector<std::int16_t> samples(sound.size());
    std::ranges::transform(sound, samples.begin(),
                           [gain](float sample) { return static_cast<std::int16_t>(sample * gain * 32767); });
    return samples;
}

}  // namespace Engine
