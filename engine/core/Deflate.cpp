/*
 * Packs and unpacks raw DEFLATE streams with zlib in single calls, with the whole input in memory.
 * Packing reuses one compressor for each thread and reserves the worst-case size up front.
 * Unpacking can't know its size, so Inflater grows its buffer until the stream ends or the limit
 * is passed; the free function Inflate wraps a short-lived Inflater.
 */
#include "engine/core/Deflate.h"

#include <zlib.h>

#include <algorithm>
#include <limits>
#include <new>
#include <stdexcept>

namespace Engine {

namespace {

// Negative window bits make zlib leave out header and checksum; both directions must use the same
// setting.
constexpr int RawStream = -MAX_WBITS;
constexpr std::size_t MostAtOnce = std::numeric_limits<uInt>::max();

Bytef* BytesOf(std::string_view text) { return reinterpret_cast<Bytef*>(const_cast<char*>(text.data())); }

/// A deflater takes 400 KiB: too much to make one for each small packet.
struct Deflater : z_stream {
    Deflater() : z_stream{} {
        if (deflateInit2(this, Z_BEST_COMPRESSION, Z_DEFLATED, RawStream, 9, Z_DEFAULT_STRATEGY) != Z_OK) {
            throw std::bad_alloc();
        }
    }
    ~Deflater() { deflateEnd(this); }
};

}  // namespace

std::string Deflate(std::string_view bytes) {
    // zlib counts in uInt, and the worst-case result is a little larger than the input; half the
    // range leaves room for it.
    if (bytes.size() > MostAtOnce / 2) throw std::length_error("Too much to deflate at once");
    thread_local Deflater stream;
    // The stream still holds the state of this thread's previous call.
    deflateReset(&stream);
    std::string packed(deflateBound(&stream, bytes.size()), '\0');
    stream.next_in = BytesOf(bytes);
    stream.avail_in = uInt(bytes.size());
    stream.next_out = BytesOf(packed);
    stream.avail_out = uInt(packed.size());
    deflate(&stream, Z_FINISH);  // can't fail: the result has room for the worst case
    packed.resize(stream.total_out);
    return packed;
}

std::optional<std::string> Inflate(std::string_view packed, std::size_t limit) {
    Inflater inflater;
    const auto bytes = inflater.Inflate(packed, limit);
    // Copies the bytes, since the view points into the buffer of an Inflater that ends here.
    return bytes ? std::optional<std::string>(*bytes) : std::nullopt;
}

struct Inflater::Stream : z_stream {};

Inflater::Inflater() : stream(std::make_unique<Stream>()) {
    if (inflateInit2(stream.get(), RawStream) != Z_OK) throw std::bad_alloc();
}

Inflater::~Inflater() { inflateEnd(stream.get()); }

std::optional<std::string_view> Inflater::Inflate(std::string_view packed, std::size_t limit) {
    if (packed.empty()) return std::string_view();
    if (packed.size() > MostAtOnce) return {};
    // Keeps `limit + 1` within the uInt that zlib takes as the output size.
    limit = std::min(limit, MostAtOnce - 1);
    inflateReset(stream.get());
    stream->next_in = BytesOf(packed);
    stream->avail_in = uInt(packed.size());
    std::size_t size = 0;
    // One byte more than allowed: else a content that just fits couldn't be told from one that is too large.
    for (std::size_t room = std::max(capacity, packed.size() * 4);; room = capacity * 2) {
        // For 100 packed bytes and an empty buffer the room goes 400, 800, 1600 and so on, up to
        // one byte above the limit. Filling that last byte ends the loop.
        room = std::min(room, limit + 1);
        if (room > capacity) {
            auto larger = std::make_unique_for_overwrite<char[]>(room);
            std::copy_n(buffer.get(), size, larger.get());
            buffer = std::move(larger);
            capacity = room;
        }
        stream->next_out = reinterpret_cast<Bytef*>(buffer.get() + size);
        stream->avail_out = uInt(room - size);
        const int result = inflate(stream.get(), Z_FINISH);
        size = room - stream->avail_out;
        if (size > limit) return {};
        if (result == Z_STREAM_END) return std::string_view(buffer.get(), size);
        if (result != Z_BUF_ERROR && result != Z_OK) return {};
        if (stream->avail_out > 0) return {};  // the stream ends too early
    }
}

}  // namespace Engine
