/*
 * Turns a design, a side and a condition into `Looks`: which body to draw, in which colours and
 * how large. The bodies are read once from a text of lists; `FindBody` joins several lists into
 * one body and keeps it, so that `Looks` can point to it. `GetLooks` chooses the lists by the
 * design's name, starts from the side's palette and lays the design's own colours over it. Heroes
 * derive theirs from a number, creatures and things take them from a table. The bodies are shared
 * between threads under a mutex, as workers ask for looks, too.
 */
#include "client/figures/Design.h"

#include <map>
#include <mutex>
#include <stdexcept>

#include "engine/core/NumberColor.h"
#include "engine/ui/Palette.h"

namespace Client {

using Engine::Color;
using Engine::Palette::FromHex;

namespace {

/// A name, and its body's parts, as `ReadBody` takes them. Several make one body: "minion ours sword".
constexpr std::string_view Lists = R"(
all       side B 0 .6 0 .35, 0 .86 0 .28 / 1 1 .85; cloth 0 .98 0 .28, 0 1.3 0 .34 / 1 1 .75; metal 0 .86 0 .31 / 1 .28 .85
          cloth- ±.4 1.36 0 .15, H 0 0 0 .11; skin 0 0 0 .13
          metal B 0 1.5 0 .27 / 1 .4 .9; skin N 0 1.86 .04 .36; eye ±.14 1.86 .38 .05; hair 0 1.95 -.07 .38
legs      dark B ±.16 .72 0 .16, F 0 .16 0 .13; boot 0 .1 -.02 .15, 0 .08 .13 .12
mane      hair N 0 1.8 -.22 .3, 0 1.4 -.3 .2
beard     hair N 0 1.68 .24 .19, 0 1.44 .3 .08
visor     mask N -.2 1.88 .25 .13, .2 1.88 .25 .13; *eye ±.13 1.88 .39 .04
halo      metal o N 0 2 -.36 .58 .06
crown     crest N 0 2.16 -.04 .35 / 1 .4 1; 0 2.2 .24 .09, 0 2.62 .32 .02; ±.3 2.2 .08 .09, ±.44 2.54 .1 .02
          ±.18 2.2 -.28 .08, ±.26 2.5 -.36 .02
horns     crest N ±.3 2.12 0 .14, ±.6 2.26 .05 .1; ±.6 2.26 .05 .1, ±.62 2.68 .16 .02
spire     crest N 0 2.12 -.03 .37, 0 2.26 -.03 .24; 0 2.3 -.03 .2, 0 2.95 -.06 .03
plume     crest N 0 2.24 .06 .1, 0 2.66 -.16 .17; 0 2.66 -.16 .17, 0 2.4 -.66 .04; crest+ ±.1 2.24 0 .08, ±.24 2.5 -.3 .12
bare      hair N 0 2.28 -.24 .18; crest 0 2.16 -.17 .19 / 1 .3 1
cape      side B 0 1.38 -.26 .24, 0 .5 -.58 .36 / 1 1 .35
Fighter   steel B ±.47 1.44 0 .21; weapon R 0 0 .25 .14, 0 0 1.45 .1 / .3 1 1; 0 0 1.45 .1, 0 0 1.75 .01 / .3 1 1
          gold 0 -.24 .2 .06, 0 .24 .2 .06; wood 0 0 -.2 .05, 0 0 .2 .05
Tank      steel B ±.47 1.42 0 .24; side L 0 -.05 .14 .56 / 1 1.2 .16; metal 0 -.05 .2 .2 / 1 1 .6
          wood R 0 0 -.2 .06, 0 0 .9 .06; weapon 0 0 1 .25; 0 -.3 1 .04, 0 .3 1 .04
Mage      side P 0 .24 0 .5, B 0 .72 0 .36; cloth 0 .7 0 .37, 0 .98 0 .27; gold P 0 .14 0 .54 / 1 .2 1
          weapon R 0 0 -.85 .05, 0 0 1 .05; gold 0 0 1 .1; *glow 0 0 1.2 .2
Marksman  weapon L 0 0 .12 .06, 0 ±.5 0 .05; 0 ±.5 0 .05, 0 ±.78 -.2 .03; B .16 .95 -.36 .13, -.16 1.6 -.4 .14
          side -.18 1.68 -.4 .1, -.26 1.86 -.42 .05
Assassin  dark N 0 1.98 -.1 .42; 0 2.2 -.2 .2, 0 2.3 -.5 .04; side B 0 1.5 0 .3 / 1 .55 .95; .1 1.46 -.3 .12, .2 .95 -.75 .07
          weapon H 0 0 .15 .09, 0 0 .85 .01 / .3 1 1; gold 0 -.1 .12 .05, 0 .1 .12 .05
Support   side P 0 .24 0 .46, B 0 .95 0 .27; cloth+ 0 1.2 .24 .14, P 0 .3 .44 .14 / 1 1 .4
          weapon R 0 0 -.8 .05, 0 0 .85 .05; gold 0 -.2 1 .05, 0 .2 1 .05; 0 0 .8 .05, 0 0 1.25 .05; *glow L 0 .28 .1 .18

minion    dark B ±.17 .6 0 .15, F 0 .14 0 .15; side B 0 .66 0 .34, 0 1 0 .3 / 1 1 .85; side- ±.36 1.08 0 .13, H 0 0 0 .12
          skin N 0 1.5 .04 .37; eye ±.14 1.48 .39 .06
ours      side N 0 1.62 -.05 .41; steel 0 1.58 -.02 .42 / 1 .25 1; 0 1.98 -.05 .09
theirs    side N 0 1.66 -.05 .39, 0 1.8 -.05 .25; steel 0 1.85 -.05 .16, 0 2.4 -.12 .02; ±.36 1.66 0 .12, ±.62 1.98 .05 .02
round     side- L 0 0 .1 .42 / 1 1 .2; steel 0 0 .16 .15
pointed   side- L 0 .22 .1 .3, 0 -.45 .1 .03 / 1 1 .25; steel 0 .1 .18 .12
sword     steel R 0 0 .15 .1, 0 0 .95 .02 / .35 1 1
staff     wood R 0 0 -.7 .06, 0 0 .8 .06; *glow 0 0 1 .2
ram       wood B ±.5 .75 -.7 .14, ±.5 .75 .7 .14; wood- = P 0 .6 0 .5 .12 .75; steel- B 0 1 -.7 .24, 0 1 1 .24; steel 0 1 1 .34
          side 0 1.5 -.75 .2, 0 1.5 .5 .2 / 2.6 .5 1; dark ±.62 .36 ±.55 .36 / .35 1 1

beast     fur B 0 .85 -.6 .45, 0 .95 .35 .52; fur- ±.3 .7 .4 .2, F 0 .14 .4 .15; B ±.28 .7 -.6 .2, G 0 .14 -.6 .15
          belly N 0 1.05 .95 .3, 0 .95 1.35 .2; fur 0 1.2 .8 .46; tusk ±.2 .95 1.3 .08, ±.34 1.3 1.5 .02
          fur- ±.3 1.55 .65 .12, ±.42 1.85 .55 .03; eye ±.2 1.32 1.2 .06; fur- B 0 1 -1 .12, 0 1.35 -1.35 .05
bird      fur B 0 .85 0 .42, 0 .8 -.35 .2; belly 0 .8 .18 .34; fur N 0 1.4 .25 .34; tusk 0 1.36 .55 .13, 0 1.25 .9 .02
          eye ±.18 1.48 .5 .07; fur- B ±.35 1 0 .2, H ±.5 .35 -.3 .06 / 1 .5 1.6; fur+ N 0 1.7 .15 .08, 0 2.05 -.15 .03
          tusk B ±.15 .5 0 .05, F 0 .05 .1 .08
golem     fur B 0 1.15 0 .5, 0 1.6 0 .62 / 1 1 .8; *glow 0 1.5 .42 .22; fur+ N 0 2.25 .12 .34 / 1.1 .8 1
          *glow ±.13 2.28 .42 .07; fur- B ±.75 1.75 0 .3, H 0 0 0 .3; fur 0 -.1 .1 .36; fur- B ±.28 .75 0 .28, F 0 .2 0 .3
dome      side+ N 0 2.5 .05 .34 / 1.1 .6 1; side B ±.75 2 0 .3 / 1 .6 1
spikes    side N 0 2.4 .05 .16, 0 3 -.1 .02; ±.3 2.4 .05 .13, ±.62 2.85 0 .02; B ±.75 1.95 0 .18, ±1.15 2.5 -.1 .02
ogre      dark B ±.3 .75 0 .28, F 0 .15 0 .24; fur B 0 .95 .05 .62, 0 1.6 0 .66; belly 0 1.05 .3 .45; side 0 .72 0 .6 / 1 .4 1
          fur- ±.7 1.75 0 .27, H 0 0 0 .22; fur N 0 2.15 .25 .46; belly 0 1.95 .5 .3 / 1 .7 1; tusk ±.2 2 .72 .09, ±.26 2.3 .85 .02
          ±.36 2.4 .2 .14, ±.75 2.75 .25 .03; *glow ±.17 2.26 .66 .07; wood R 0 0 -.3 .1, 0 0 1.3 .26
          tusk ±.2 0 1.2 .1, ±.45 0 1.25 .02
mount     fur B 0 1 -.62 .38, 0 1 .5 .4; fur- ±.24 .85 .48 .16, F 0 .12 .48 .13; B ±.24 .85 -.62 .17, G 0 .12 -.62 .13
          side B 0 1.2 -.05 .4 / 1.05 .55 1.1; gold ±.4 1.05 -.05 .09; metal 0 1.38 -.05 .3 / 1 .2 1
horse     fur B 0 1.1 .62 .3, N 0 1.62 1.02 .24; fur+ N 0 1.66 1.05 .27, 0 1.46 1.5 .18; belly 0 1.42 1.56 .17
          hair 0 2 .98 .12, 0 1.5 .6 .16; 0 1.9 1.18 .1, 0 1.72 1.38 .06; B 0 1.1 -.98 .14, 0 .5 -1.3 .1
          fur ±.14 1.86 .98 .09, ±.18 2.12 .94 .03; eye ±.21 1.7 1.24 .05
ox        fur B 0 1.05 .55 .46; N 0 1.35 1.05 .34, 0 1.2 1.35 .26; belly 0 1.14 1.5 .21; tusk ±.28 1.55 1 .11, ±.66 1.62 1.05 .08
          ±.66 1.62 1.05 .08, ±.74 2 1.2 .02; fur- ±.34 1.4 .95 .09, ±.56 1.28 .92 .05; eye ±.24 1.42 1.3 .05
          *gold 0 1.16 1.7 .05; fur- B 0 1.1 -1 .05, 0 .5 -1.15 .04; hair 0 .5 -1.15 .1
deer      fur B 0 1.1 .62 .24, N 0 1.7 .98 .19; fur+ N 0 1.72 1 .22, 0 1.55 1.4 .13; ink 0 1.56 1.52 .06
          *glow ±.12 1.9 .94 .05, ±.34 2.35 .82 .05; ±.34 2.35 .82 .05, ±.3 2.75 .95 .02; ±.34 2.35 .82 .05, ±.62 2.6 .7 .02
          ±.23 2.12 .88 .04, ±.2 2.4 1.08 .02; fur ±.2 1.82 .9 .08, ±.4 1.92 .85 .03; eye ±.18 1.76 1.2 .05
          belly B 0 1.2 -1 .13, 0 1.3 -1.15 .08; *glow F 0 .06 .48 .15 / 1 .5 1; G 0 .06 -.62 .15 / 1 .5 1
tiger     fur N 0 1.42 1.02 .36; belly 0 1.28 1.3 .2; fur ±.26 1.7 .95 .12; eye ±.16 1.5 1.33 .05; ink 0 1.36 1.5 .05
          0 1.72 1.1 .06, 0 1.6 1.3 .03; ±.34 1.42 1.12 .05, ±.36 1.4 .9 .03; tusk ±.1 1.16 1.42 .05, ±.1 1 1.45 .01
          ink B ±.3 1.2 .4 .06, ±.41 .85 .4 .03; ±.3 1.16 -.45 .06, ±.4 .8 -.45 .03; ±.28 1.14 -.75 .06, ±.37 .8 -.75 .03
          fur 0 1.05 -1 .1, 0 1.3 -1.4 .09; ink 0 1.3 -1.4 .1, 0 1.62 -1.5 .08
peacock   fur B 0 .85 0 .5, 0 1 .3 .42; side 0 1.14 0 .4 / 1.05 .5 1.1; metal 0 1.32 0 .28 / 1 .2 1
          fur B 0 1.05 .5 .26, N 0 1.7 .85 .16; fur+ N 0 1.76 .88 .2; tusk 0 1.72 1.08 .07, 0 1.68 1.26 .02; eye ±.16 1.8 .98 .04
          *glow 0 1.95 .82 .03, 0 2.2 .75 .05; ±.02 1.95 .82 .03, ±.15 2.15 .75 .05; tusk B ±.2 .45 0 .06, F 0 .06 .1 .1
          fur- B ±.46 .95 .05 .3, ±.5 .9 -.5 .1 / .5 1 1; belly 0 .9 -.5 .2, 0 2.1 -1.1 .12; ±.1 .9 -.5 .2, ±.62 1.95 -1.1 .12
          ±.12 .85 -.5 .2, ±1.1 1.55 -1.05 .12; ±.12 .8 -.5 .18, ±1.35 1 -1 .12
          *glow 0 2.12 -1.06 .12; ±.63 1.97 -1.06 .12; ±1.12 1.56 -1.01 .12; ±1.37 1 -.96 .12
star      *glow B 0 1.1 0 .5 / 1.2 .5 1.2; *belly 0 1.1 .3 .3, 0 1.1 1.25 .02 / 1 .7 1; ±.25 1.1 .15 .3, ±1.2 1.1 .4 .02 / 1 .7 1
          ±.2 1.1 -.2 .3, ±.78 1.1 -1.05 .02 / 1 .7 1; metal 0 1.3 0 .4 / 1 .22 1; *glow 0 .9 -.5 .3, 0 .7 -2 .02
spirit    fur 0 .3 0 .7, B 0 1.3 0 .42; fur+ P 0 .2 0 .74 / 1 .25 1; belly B 0 1.5 .12 .4; metal 0 1.78 0 .4 / 1 .35 1
          belly N 0 2.15 .12 .42; *glow ±.16 2.18 .5 .07; metal 0 2.5 .05 .4, 0 2.62 .05 .25; 0 2.7 .05 .2, 0 3.3 0 .02
          ±.42 2.4 0 .1, ±.7 2.9 -.05 .02; fur- B ±.5 1.6 0 .2, H 0 .1 0 .14; *glow 0 .35 .1 .22

tower     stone- = 0 .2 0 1.25 .2 1.25; stone = 0 .5 0 1 .15 1; 0 .7 0 .82, 0 2.6 0 .62; stone+ = 0 2.75 0 .8 .16 .8
          stone = 0 3 0 .62 .14 .62; side 0 1.6 0 .77 / 1 .2 1
orb       gold ±.7 3 ±.7 .1, ±.7 3.4 ±.7 .03; 0 3.2 0 .3, 0 3.4 0 .12; *side+ 0 3.75 0 .42
flame     steel ±.7 2.9 ±.7 .12, ±1 3.6 ±1 .01; *side+ 0 3.7 0 .34, 0 4.4 0 .02; 0 3.7 0 .34, 0 3.2 0 .06
heart     stone- = 0 .12 0 2.3 .12 2.3; stone = 0 .3 0 1.9 .12 1.9 45; stone+ = 0 .55 0 1.4 .2 1.4
          gold ±1.9 .4 ±1.9 .3, ±1.9 1.9 ±1.9 .08; *side+ ±1.9 2.1 ±1.9 .2; side 0 2.5 0 .95, 0 4.6 0 .1
          side+ 0 2.5 0 .95, 0 1.4 0 .3; gold 0 2.5 0 1.05 / 1 .14 1
fountain  stone = 0 .25 0 1.7 .25 1.7; 0 .5 0 1.5 / 1 .3 1; *water 0 .72 0 1.3 / 1 .2 1; stone 0 .6 0 .4, 0 1.9 0 .25
          side 0 2.3 0 .5; gold 0 2.2 0 .56 / 1 .2 1
temple    stone- = 0 .2 0 1.5 .2 1.5; stone = 0 .6 0 1.1 .25 1.1; stone+ = 0 1 0 .85 .2 .85; stone = 0 1.4 0 .6 .25 .6
          0 1.7 0 .6, 0 2.1 0 .3; gold 0 2.2 0 .25, 0 2.9 0 .03; ink = 0 .75 1 .3 .4 .12; leaf 1 .9 .7 .3 / 1 .6 1
ward      wood 0 0 0 .1, 0 .9 0 .08; gold 0 .9 0 .2 / 1 .4 1; *side+ 0 1.25 0 .28; side 0 1.4 0 .1, 0 1.8 0 .02
rune      stone- 0 .1 0 .5 / 1 .4 1; *glow 0 1 0 .4, 0 1.6 0 .02; 0 1 0 .4, 0 .45 0 .04
rubble    stone = 1 .25 .8 .35 .25 .3 30; = -.9 .3 .9 .3 .3 .3 -20; stone- = -.7 .35 -.8 .4 .25 .3 50
          stone+ = 1.2 .2 -.6 .25 .2 .3 10; side- -.4 .8 .9 .18, .4 .6 1.2 .18; ink 0 .9 0 .45 / 1 .3 1

tree      bark 0 0 0 .28, .05 1.2 0 .2; leaf- .1 1.7 0 1; leaf ±.58 2.05 -.18 .71; leaf+ 0 2.65 0 .75
palm      bark 0 0 0 .2, 0 2.5 0 .12; leaf 0 2.6 0 .2, ±1.2 2.45 .3 .1; leaf+ 0 2.6 0 .2, ±.5 2.4 1 .1
          leaf- 0 2.6 0 .2, ±.5 2.85 -.9 .1
shrub     leaf- -.5 .35 0 .5; leaf .4 .4 .1 .55; leaf+ 0 .65 -.05 .5
grass     leaf- ±.6 .2 0 .36; leaf ±.75 .2 .1 .16, ±1.05 .95 .15 .03; ±.4 .2 .2 .17, ±.6 1.2 .25 .03
          0 .2 .2 .17, .05 1.35 .25 .03; leaf+ ±.6 .15 -.2 .16, ±.87 .8 -.3 .03; ±.2 .15 -.25 .17, ±.28 1 -.35 .03
tuft      leaf+ 0 0 0 .06, ±.2 .42 0 .02; 0 0 0 .07, 0 .55 0 .02
flowers   leaf 0 0 0 .05, ±.12 .3 0 .03; flower ±.14 .36 0 .09
stones    stone 0 .05 0 .2 / 1.2 .7 1; stone- .28 .03 .05 .12
)";

using Bodies = std::map<std::string, Body, std::less<>>;

// Works in two steps: first it gathers the text of each list from its lines, then it lets
// `ReadBody` read each text as a whole. The result holds one body for each name, and `FindBody`
// joins them later.
Bodies ReadLists() {
    // A line that begins with a blank goes on with the list above it.
    std::map<std::string, std::string, std::less<>> lists;
    // Points to the text that is being gathered. It stays good while further lists are added,
    // because a `std::map` doesn't move its elements. It is null until the first name, so the
    // first line with text must not begin with a blank.
    std::string* list = nullptr;
    // The text must end with a line break, because each round takes away a line and one character
    // more. It also begins with one, which gives an empty line that is skipped.
    for (std::string_view rest = Lists; !rest.empty();) {
        const std::string_view line = rest.substr(0, rest.find('\n'));
        rest.remove_prefix(line.size() + 1);
        if (line.empty()) continue;
        // The name ends at the first blank, so "mane      hair N 0 1.8" gives "mane" and leaves
        // the rest, blanks included, as the text. Each line needs a blank: without one `name`
        // would be `npos`, and the last `substr` would throw.
        const std::size_t name = line.find(' ');
        // A blank at place 0 means that the line has no name. It is then joined to the text above
        // with a ';', which keeps the last part of one line apart from the first of the next.
        if (name > 0) {
            list = &lists[std::string(line.substr(0, name))];
        } else {
            *list += ';';
        }
        *list += line.substr(name);
    }
    Bodies bodies;
    for (const auto& [name, text] : lists) bodies[name] = ReadBody(text);
    return bodies;
}

/// The body that one or several lists describe.
const Body& FindBody(const std::string& names) {
    // The lock covers the search as well as the insertion, because another thread may be adding a
    // body meanwhile. The first call reads the lists; others that come at the same time wait until
    // that is done.
    static std::mutex mutex;
    static Bodies bodies = ReadLists();
    const std::lock_guard lock(mutex);
    // Finds single lists and also combinations that were asked for before, as both are kept in the
    // same map. They can't get in each other's way: the name of a list has no blank, that of a
    // combination has one.
    if (const auto known = bodies.find(names); known != bodies.end()) return known->second;
    Body joined;
    // Takes one name after the other, with exactly one blank between them: two in a row would give
    // an empty name, which throws below. Parts are joined in the order of the names, so "ram
    // rubble" and "rubble ram" would be kept as two bodies.
    for (std::string_view rest = names; !rest.empty();) {
        const std::string_view name = rest.substr(0, rest.find(' '));
        // The last name has no blank behind it, so `std::min` keeps this from taking more than is
        // left.
        rest.remove_prefix(std::min(name.size() + 1, rest.size()));
        const auto known = bodies.find(name);
        // Nothing has been kept at this point, so a wrong name throws again each time it is asked
        // for.
        if (known == bodies.end()) throw std::invalid_argument(fmt::format("There is no body \"{}\"", name));
        joined.insert(joined.end(), known->second.begin(), known->second.end());
    }
    // The reference outlives the lock: nothing is ever erased from the map, and adding to it
    // leaves the other bodies where they are.
    return bodies.emplace(names, std::move(joined)).first->second;
}

constexpr Color Blue = FromHex(0x3F8CFF), Red = FromHex(0xF0483E), Orange = FromHex(0xE8703A);

// The colours that all designs start from. Paints that aren't set here, such as `Cloth`, `Fur` or
// `Weapon`, keep the default of their type until the caller sets them. `Metal` is the same as
// `Gold` until a hero brings a metal of its own.
Paints MakePalette(Side side) {
    Paints palette{};
    const auto set = [&palette](Paint paint, std::uint32_t rgb) {
        palette[static_cast<std::size_t>(paint)] = FromHex(rgb);
    };
    using enum Paint;
    set(Dark, 0x4A4460);
    set(Boot, 0x5B3F38);
    set(Steel, 0xD3DBE6);
    set(Wood, 0x8A5A3A);
    set(Gold, 0xF3BE4E);
    set(Metal, 0xF3BE4E);
    set(Glow, 0x8CF3FF);
    set(Eye, 0x140F1F);
    set(Ink, 0x2B2438);
    set(Tusk, 0xFBEFD5);
    set(Stone, 0xB4AEA6);
    set(Bark, 0x6E4B36);
    set(Leaf, 0x4E8C4A);
    set(Flower, 0xFFD0E0);
    set(Water, 0x7FDCF2);
    set(Skin, 0xF2C79E);
    // Theirs is asked about first, then nobody's; whatever is left gets blue. A side added later
    // would thus be blue unless `IsTheirs` claims it.
    palette[static_cast<std::size_t>(Paint::Side)] = IsTheirs(side) ? Red : side == Side::Nobody ? Orange : Blue;
    return palette;
}

// Puts a hero together from lists that depend on its features and its bearing. A Fighter with
// number 0 gets "all legs mane crown cape Fighter"; a Mage with number 5 gets "all visor mane halo
// crown cape Mage".
Looks GetHeroLooks(const Design& design, Side side) {
    const HeroFeatures hero = GetHeroFeatures(design.number, design.skin);
    const bool isTank = design.bearing == Bearing::Tank;
    // The lists of these two bring a robe that reaches the ground, so they go without "legs".
    const bool hasRobe = design.bearing == Bearing::Mage || design.bearing == Bearing::Support;
    // In the order of `HeroFeatures::Headdress`, whose value is the index. Each name begins with a
    // blank, because it is added to the names before it.
    constexpr const char* Headdresses[] = {" crown", " horns", " spire", " plume", " bare"};

    std::string parts = "all";
    if (!hasRobe) parts += " legs";
    if (hero.hasVisor) parts += " visor";
    parts += hero.hasBeard ? " beard" : " mane";
    if (hero.hasHalo) parts += " halo";
    parts += Headdresses[hero.headdress];
    if (isTank || design.bearing == Bearing::Fighter || design.bearing == Bearing::Mage) parts += " cape";
    parts += ' ';
    // The list for the bearing is found by the name of the enum's value, so the two must be
    // spelled alike, capital letter included. Renaming one alone makes `FindBody` throw.
    parts += NameOf(design.bearing);

    // Figures in menus belong to no side, and wear the colours of ours.
    Looks looks{.body = &FindBody(parts), .palette = MakePalette(side == Side::Nobody ? Side::Ally : side)};
    const auto set = [&looks](Paint paint, Color color) { looks.palette[static_cast<std::size_t>(paint)] = color; };
    // The weapon takes the palette's steel for these bearings and its wood for the others, unless
    // the design tints it further below.
    const bool isBladed = design.bearing == Bearing::Fighter || isTank || design.bearing == Bearing::Assassin;
    set(Paint::Cloth, hero.cloth);
    set(Paint::Mask, hero.cloth);
    set(Paint::Metal, hero.metal);
    set(Paint::Crest, hero.headdress >= HeroFeatures::Plume ? hero.cloth : hero.metal);
    set(Paint::Weapon, looks.palette[static_cast<std::size_t>(isBladed ? Paint::Steel : Paint::Wood)]);
    set(Paint::Hair, hero.hair);
    set(Paint::Skin, hero.skin);
    // The design's own tints come last, so that they win over the hero's colours. The first tint
    // goes to both the crest and the mask, the second to the cloth and the third to the weapon.
    for (const auto& [paint, tint] :
         {std::pair(Paint::Crest, 0), {Paint::Mask, 0}, {Paint::Cloth, 1}, {Paint::Weapon, 2}}) {
        // 0 stands for no tint and leaves the colour as it is, so pure black can't be asked for.
        const std::uint32_t color = design.tints[static_cast<std::size_t>(tint)];
        if (color != 0) set(paint, FromHex(color));
    }
    // Tanks are larger and also broader. The width must reach `GetJoints`, too, as `BodyShelf`
    // passes it on, or the limbs wouldn't fit the body.
    looks.size = isTank ? 1.18f : 1.1f;
    looks.width = isTank ? 1.2f : 1;
    // Indexed by side, in the same order as the colours in `GetMarkColor`; a new side needs an
    // entry in both. The rim goes by the side that was asked for, so a figure in a menu wears the
    // colours of ours but has no line around it.
    constexpr Color Rims[] = {{}, FromHex(0xFFE08A), FromHex(0x4FA6FF), FromHex(0xFF4B3E)};
    if (side != Side::Nobody) looks.rim = Rims[static_cast<std::size_t>(side)];
    return looks;
}

/// A kind of creature or thing, by what differs from others; 0 for what it hasn't got.
struct Kind {
    // `name` is what a design asks for, `parts` are the lists that `FindBody` joins. Several kinds
    // may share lists: "beast" and "small beast" differ only in size, shadow and colours.
    std::string_view name, parts;
    float size = 1, shadow = 0.55f;
    // With 0 the paint keeps what `MakePalette` gave it: a pony names no glow, so its palette
    // still has the common one.
    std::uint32_t fur = 0, belly = 0, glow = 0;
    bool isPlant = false, isLarge = false;
};
// The creatures are filled in by position, so a new field belongs at the end of `Kind`: one in the
// middle would shift their values. Names must differ, because the search takes the first that
// fits.
constexpr Kind Kinds[] = {
    {"beast", "beast", 0.85f, 0.6f, 0x8D7B68, 0xE6D3B3},
    {"small beast", "beast", 0.6f, 0.45f, 0xC97B4A, 0xF3D9B1},
    {"bird", "bird", 0.9f, 0.45f, 0x7D6BB0, 0xD9C8F0},
    {"fire golem", "golem", 0.85f, 0.7f, 0x7C7670, 0, 0xFF8C42},
    {"ice golem", "golem", 0.85f, 0.7f, 0x5F7487, 0, 0x5CE1E6},
    {"ogre", "ogre", 1.35f, 1, 0xB5384A, 0xE9A08A, 0xFFE066},
    {"spirit", "spirit", 1.35f, 1, 0x2D7A58, 0xBFEBC8, 0xFFF3B0},
    {"pony", "mount horse", 1, 0.8f, 0xC98B52, 0xF3D9B1},
    {"river ox", "mount ox", 1, 0.85f, 0x5F6E8C, 0xC9D6E6},
    {"cloud deer", "mount deer", 1, 0.8f, 0xE6ECFA, 0xFFFFFF, 0x8CF3FF},
    {"ash tiger", "mount tiger", 1, 0.85f, 0xA9A4B4, 0xF0ECF6},
    {"white peacock", "peacock", 1, 0.8f, 0xF1F4FF, 0xCFE3F5, 0x5CB0FF},
    {"falling star", "star", 1, 0.7f, 0, 0xFFF0B8, 0xFFC04D},
    {.name = "heart", .parts = "heart", .shadow = 0, .isLarge = true},
    {.name = "fountain", .parts = "fountain", .shadow = 0, .isLarge = true},
    {.name = "temple", .parts = "temple", .shadow = 0, .isLarge = true},
    {.name = "ward", .parts = "ward", .shadow = 0.3f},
    {.name = "rune", .parts = "rune", .shadow = 0, .glow = 0xF4F0FF},
    {.name = "rubble", .parts = "rubble", .shadow = 0, .isLarge = true},
    {.name = "tree", .parts = "tree", .shadow = 0, .isPlant = true, .isLarge = true},
    {.name = "palm", .parts = "palm", .shadow = 0, .isPlant = true, .isLarge = true},
    {.name = "shrub", .parts = "shrub", .shadow = 0, .isPlant = true},
    {.name = "grass", .parts = "grass", .shadow = 0.9f, .isPlant = true},
    {.name = "tuft", .parts = "tuft", .shadow = 0, .isPlant = true},
    {.name = "flowers", .parts = "flowers", .shadow = 0, .isPlant = true},
    {.name = "stones", .parts = "stones", .shadow = 0},
};

}  // namespace

// Derives everything from remainders of the number, so that a hero looks the same each time
// without a table. Number 7 gets the second metal (7 / 2 % 2 = 1), the second hair (7 % 3 = 1),
// the fourth skin (7 % 4 = 3), neither visor nor beard (7 / 3 % 4 = 2) and the third headdress (7
// % 5 = 2). Apart from the cloth this repeats after 60 numbers.
HeroFeatures GetHeroFeatures(int number, int skin) {
    // The remainders below are used as indices, so the number must not be negative, and a change
    // in the length of a list needs the same change in its remainder.
    constexpr Color Metals[] = {FromHex(0xFAC75C), FromHex(0xCCD6EB)},
                    Hairs[] = {FromHex(0x292133), FromHex(0x804229), FromHex(0xE0DBEB)},
                    Skins[] = {FromHex(0xF2C79E), FromHex(0xCC9466), FromHex(0x996647), FromHex(0x80A8CC)};
    constexpr int NextSkin = 5;  // numbers apart: far enough for another colour
    // Only the cloth depends on the skin that was chosen: number 2 in skin 1 asks for colour 2 + 1
    // * 5 = 7. Visor and beard compare the same remainder with 1 and 3, so no hero has both.
    // Dividing by 3 first makes them independent of the hair, which uses the remainder of 3.
    return {.cloth = Engine::ColorOf(number + skin * NextSkin),
            .metal = Metals[number / 2 % 2],
            .hair = Hairs[number % 3],
            .skin = Skins[number % 4],
            .hasHalo = number % 4 == 1,
            .hasVisor = number / 3 % 4 == 1,
            .hasBeard = number / 3 % 4 == 3,
            .headdress = HeroFeatures::Headdress(number % 5)};
}

// The side is the index, so the colours must stay in the order of the enum.
Color GetMarkColor(Side side) {
    constexpr Color Colors[] = {FromHex(0xF4F0FC), FromHex(0xFFD36A), FromHex(0x5CB0FF), FromHex(0xFF4B3E)};
    return Colors[static_cast<std::size_t>(side)];
}

// Tries the designs with rules of their own first, then the table `Kinds`. Throws
// `std::invalid_argument` for a body that none of them knows, which `BodyShelf::GetId` relies on
// to refuse a design before a worker gets it. The body it points to stays where it is until the
// program ends, so `Looks` may be copied freely.
Looks GetLooks(const Design& design, Side side, Condition condition) {
    // The condition isn't passed on: heroes stay `Whole`.
    if (design.body == "hero") return GetHeroLooks(design, side);
    Looks looks{.palette = MakePalette(side), .condition = condition};
    const auto set = [&looks](Paint paint, std::uint32_t rgb) {
        if (rgb != 0) looks.palette[static_cast<std::size_t>(paint)] = FromHex(rgb);
    };
    // False for nobody's side as well, so neutral towers and soldiers get the shapes of ours,
    // though in orange.
    const bool isTheirs = IsTheirs(side);
    if (design.body == "tower") {
        // A fallen tower loses its orb or flame and gets rubble instead, the same for both sides.
        looks.body = &FindBody(condition == Condition::Fallen ? "tower rubble"
                               : isTheirs                     ? "tower flame"
                                                              : "tower orb");
        looks.shadow = 1.5f;
        looks.isLarge = true;
        return looks;
    }
    // A swordsman of theirs becomes "minion theirs pointed sword", one of ours "minion ours round
    // sword". A wizard has a staff and no shield, and a ram has the same shape on both sides. All
    // three share size, shadow and glow.
    if (design.body == "swordsman" || design.body == "wizard" || design.body == "ram") {
        const bool hasSword = design.body == "swordsman";
        const std::string soldier = isTheirs ? "minion theirs" : "minion ours";
        looks.body = &FindBody(design.body == "ram" ? "ram"
                               : !hasSword          ? soldier + " staff"
                                                    : soldier + (isTheirs ? " pointed sword" : " round sword"));
        looks.size = 0.7f;
        looks.shadow = 0.36f;
        set(Paint::Glow, 0xFFB14A);
        return looks;
    }
    if (design.body == "giant") {  // the heart of a base, risen
        // Both lists come on top of "golem", and only they tell the sides apart in shape.
        looks.body = &FindBody(isTheirs ? "golem spikes" : "golem dome");
        looks.shadow = 0.7f;
        // Eyes and chest glow in the side's colour, three tenths of the way to white. The
        // reference points into the palette that is being changed, which works because `Side`
        // itself isn't written here.
        const auto& color = looks.palette[static_cast<std::size_t>(Paint::Side)];
        looks.palette[static_cast<std::size_t>(Paint::Glow)] = Lerp(color, Color{1, 1, 1, 1}, 0.3f);
        // The golem's list is painted in `Fur`, which `MakePalette` leaves unset. Other golems get
        // it from `Kinds`, the giant takes the colour of stone.
        looks.palette[static_cast<std::size_t>(Paint::Fur)] = looks.palette[static_cast<std::size_t>(Paint::Stone)];
        return looks;
    }
    // The whole name must fit: "golem" alone isn't found, "fire golem" is.
    const auto kind = std::ranges::find(Kinds, design.body, &Kind::name);
    if (kind == std::end(Kinds)) throw std::invalid_argument(fmt::format("There is no figure \"{}\"", design.body));
    // Only large things leave rubble. Trees and palms count as large, so they do as well, while a
    // fallen ward or shrub keeps its usual lists.
    const bool hasRubble = condition == Condition::Fallen && kind->isLarge;
    // The rubble is added to the lists and doesn't replace them: a fallen temple is "temple
    // rubble".
    looks.body = &FindBody(std::string(kind->parts) + (hasRubble ? " rubble" : ""));
    looks.size = kind->size;
    looks.shadow = kind->shadow;
    looks.isPlant = kind->isPlant;
    looks.isLarge = kind->isLarge;
    set(Paint::Fur, kind->fur);
    set(Paint::Belly, kind->belly);
    set(Paint::Glow, kind->glow);
    // `Kind` has no field for leaves, so the lighter green of grass is set here, over the one that
    // trees and shrubs share.
    if (design.body == "grass") set(Paint::Leaf, 0x6FAE45);
    return looks;
}

}  // namespace Client
