// An HTTP exchange as it travels, whether over a real or a simulated network. Peers in tests read it, too.
#pragma once

#include <optional>

#include "engine/core/Files.h"
#include "engine/net/Http.h"

namespace Engine {

/// A request, as the server sees it.
struct HttpCall {
    HttpVerb verb = HttpVerb::Get;
    /// "http://10.0.0.5:8080"
    std::string address;
    /// "/api/room?id=5"
    std::string path;
    HttpHeaders headers;
    std::string body;
};

struct HttpTransfer {
    /// Seconds without a byte in either direction: then its connection may be dead, and then the request has failed.
    static constexpr int Doubtful = 3, Silent = 20;
    /// Seconds after which a request is lost that the other side hasn't even taken.
    static constexpr int Untaken = 10;

    HttpCall call;
    /// Whether it may change something. Else it is asked again, on another connection, when its own one seems dead.
    bool isSentOnce = false;
    double timeout = 0;
    std::size_t limit = 0;
    std::string file;
    std::shared_ptr<std::atomic<float>> progress = std::make_shared<std::atomic<float>>(0);
};

/// Takes an answer's body as it comes: into memory, or into the file if the answer is a success.
class HttpBodySink {
public:
    explicit HttpBodySink(const HttpTransfer& transfer) : limit(transfer.limit), path(transfer.file) {}

    /// Throws when it is too much, or when the disk refuses.
    void Take(int status, std::string_view bytes);
    HttpResponse Finish(int status);

private:
    std::size_t limit;
    std::string path;
    std::size_t size = 0;
    std::string body;
    std::optional<Files::Writer> file;
};

}  // namespace Engine
