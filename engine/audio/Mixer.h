// The machine's sound output: plays simple tunes on its channels.
#pragma once

#include <map>
#include <memory>
#include <vector>

namespace Engine {

struct Tune {
    std::vector<float> notes;  // in hertz, one after the other
    float seconds = 0.3f;
    bool loops = false;
};

class Mixer {
public:
    /// None when the machine has no sound, with one line in the log.
    static std::unique_ptr<Mixer> Open();
    ~Mixer();

    /// The channel, or -1 when all are busy. The tune must stay.
    int Play(const Tune& tune);
    void Stop(int channel);
    /// `volume` from 0 to 1, `side` from -1 (left) to 1.
    void SetVolume(int channel, float volume, float side);
    void Pause(bool paused);

private:
    struct Chunk;
    Mixer() = default;
    std::map<const Tune*, std::unique_ptr<Chunk>> chunks;
};

}  // namespace Engine
