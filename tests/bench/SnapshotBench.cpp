// A whole snapshot from the datagram's bytes to its message, beside what the libraries alone take for it.
#include <zlib.h>

#include "engine/core/Deflate.h"
#include "engine/core/Message.h"
#include "game/protocol/GameState.pb.h"
#include "tests/bench/Goal.h"

namespace Game {
namespace {

using trivanta::game::GameState;

// Each unit carries five buffs, and the numbers vary from unit to unit, so the bytes are not one
// block repeated. Packed once, before anything is timed.
std::string PackSnapshot() {
    GameState state;
    state.set_server_time(123456);
    state.set_incremental_id(77);
    for (int i = 0; i < 250; ++i) {
        auto& unit = *state.add_object_network_data();
        unit.set_object_id(1000 + i);
        unit.set_ksatriya_id(i % 40);
        unit.set_level(i % 15);
        unit.mutable_position()->set_position_x(static_cast<float>(i) * 0.37f);
        unit.mutable_position()->set_position_y(static_cast<float>(i) * -0.21f);
        for (int k = 0; k < 5; ++k) {
            auto& buff = *unit.add_buffs();
            buff.set_buff_id(i * 5 + k);
            buff.set_buff_level(k);
        }
    }
    return Engine::Deflate(state.SerializeAsString());
}

// Expects a stream that is already initialised: the reset keeps its memory and sets the counters
// back to zero. The cast is needed for zlib's input pointer, and `inflate` does not write through
// it. The buffer is larger than the message, so `total_out` tells the parser where to stop.
void InflateAndParseAlone(const std::string& packed, z_stream& stream, std::string& buffer) {
    inflateReset(&stream);
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(packed.data()));
    stream.avail_in = static_cast<uInt>(packed.size());
    stream.next_out = reinterpret_cast<Bytef*>(buffer.data());
    stream.avail_out = static_cast<uInt>(buffer.size());
    inflate(&stream, Z_FINISH);
    GameState state;
    state.ParseFromArray(buffer.data(), static_cast<int>(stream.total_out));
    benchmark::DoNotOptimize(state);
}

void ASnapshotOf250ObjectsIsRead(benchmark::State& state) {
    const std::string packed = PackSnapshot();
    Engine::Inflater inflater;
    z_stream stream{};
    // Negative window bits mean raw deflate data without a zlib header or checksum, which has to
    // match what `Engine::Deflate` writes.
    inflateInit2(&stream, -MAX_WBITS);
    std::string buffer(1 << 20, '\0');
    const auto read = [&] {
        benchmark::DoNotOptimize(Engine::ParseMessage<GameState>(*inflater.Inflate(packed, 1 << 20)));
    };
    Bench::Compare(state, read, [&] { InflateAndParseAlone(packed, stream, buffer); });
    // Both readers are done by now; the second one borrows this stream by reference.
    inflateEnd(&stream);
}
GOAL(ASnapshotOf250ObjectsIsRead, 1.1);

}  // namespace
}  // namespace Game
