// Requests to HTTP servers, and downloads.
//
//     HttpClient client("http://10.0.0.5:8080");
//     client.headers["id"] = "7";                                     // goes with every request from now on
//     const HttpResponse answer = co_await client.Send({HttpVerb::Post, "api/guild", HttpForm{{"name", "Rama"}}});
//
//     HttpDownload download = Download(url, {.file = path, .timeout = 20});
//     while (!download.response.IsDone()) { bar->SetValue(download.GetProgress()); co_await NextFrame(); }
//
// A request is under way when the call returns, and doesn't need its client any more. An answer of whatever status is a
// response; where there is none, the task throws a `NetError`, also when its token was canceled. Redirections are
// followed on the same server only: the headers are meant for nobody else.
//
// Phones change their network, and connections die without a word. So a request ends when no byte has moved for 20
// seconds, and a read whose connection seems dead is asked again on a new one. What changes something is sent once, on a
// new connection: when it fails, nobody knows whether it was done.
#pragma once

#include <atomic>
#include <cstddef>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "engine/core/Cancel.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "engine/net/NetError.h"
#include "engine/net/UrlText.h"

namespace Engine {

ENGINE_ENUM(HttpVerb, std::uint8_t, Get, Post, Put, Delete);

struct IgnoreCase {
    bool operator()(std::string_view a, std::string_view b) const;
};
/// Values by name, in whatever letter case.
using HttpHeaders = std::map<std::string, std::string, IgnoreCase>;

struct HttpText {
    std::string type, text;
};
/// One part of a body that has several. It may have no `type` and no `fileName`.
struct HttpPart {
    std::string name, content, type, fileName;
};
using HttpBody = std::variant<std::monostate, HttpForm, HttpText, std::vector<HttpPart>>;

struct HttpRequest {
    HttpVerb verb = HttpVerb::Get;
    /// The path below the client's address, with its query. It is sent as it stands here.
    std::string path;
    HttpBody body;
    /// For this request only; they win over the client's.
    HttpHeaders headers;
    /// Whether it changes something though it is a `Get`. All others count as changes.
    bool isChange = false;
};

struct HttpResponse {
    int status = 0;
    std::string body;
    /// When the server answered, by its own clock. Unset if it doesn't say.
    DateTime date = {};

    bool IsSuccess() const { return status >= 200 && status < 300; }
};

class HttpClient {
public:
    static constexpr std::size_t LargestBody = 64 << 20;

    /// Scheme, host and perhaps a port: "http://10.0.0.5:8080".
    explicit HttpClient(std::string address) : address(std::move(address)) {}

    Task<HttpResponse> Send(HttpRequest request, const CancelToken& token = {}) const;

    const std::string& GetAddress() const { return address; }

    HttpHeaders headers;
    /// Seconds from the call to the end of the answer.
    double timeout = 100;

private:
    std::string address;
};

struct DownloadOptions {
    /// The file that gets a successful answer's body: all of it, or nothing. Without a file the body is in the
    /// response.
    std::string file = {};
    /// In seconds; 0 for none.
    double timeout = 0;
    std::size_t limit = HttpClient::LargestBody;
    CancelToken token = {};
};

struct HttpDownload {
    Task<HttpResponse> response;
    std::shared_ptr<const std::atomic<float>> progress;

    /// From 0 to 1; it stays at 0 while the server doesn't tell how much there is.
    float GetProgress() const { return response.HasValue() ? 1 : progress->load(); }
};

HttpDownload Download(const std::string& url, const DownloadOptions& options = {});

}  // namespace Engine
