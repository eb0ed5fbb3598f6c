// What all requests have in common, before they go out over a real or a simulated network.
#include "engine/net/Http.h"

#include <algorithm>

#include "engine/core/LowerCase.h"
#include "engine/net/Network.h"
#include "engine/net/PendingTasks.h"

namespace Engine {

namespace {

/// A line break in a value would begin a header of somebody else's choice.
bool IsCleanHeader(const std::pair<const std::string, std::string>& header) {
    // Where `char` is signed, the bytes of UTF-8 text above 0x7F are negative; `c >= 0` keeps them
    // from counting as control characters.
    const auto isControl = [](char c) { return (c >= 0 && c < ' ' && c != '\t') || c == 0x7F; };
    // A tab may stand in a value but not in a name, where a colon or a space is refused as well.
    return !header.first.empty() && std::ranges::none_of(header.first, isControl) &&
           header.first.find_first_of(": \t") == std::string::npos && std::ranges::none_of(header.second, isControl);
}

// The fault travels in the task, so callers meet it where they await the answer, as with faults of
// the network.
Task<HttpResponse> Refuse(const char* text) { return FailedTask<HttpResponse>(NetError(NetFailure::Other, text)); }

Task<HttpResponse> Start(HttpTransfer transfer, const std::string& url, const CancelToken& token) {
    if (token.IsCanceled()) return FailedTask<HttpResponse>(canceledError);
    const std::string carried = CarriedUrl(url);
    const std::size_t scheme = carried.find("://");
    const std::size_t path = carried.find('/', scheme == carried.npos ? 0 : scheme + 3);
    if (scheme == carried.npos || path == scheme + 3) return Refuse("An address without a server");
    transfer.call.address = carried.substr(0, path);
    transfer.call.path = path == carried.npos ? "/" : carried.substr(path);
    if (!std::ranges::all_of(transfer.call.headers, IsCleanHeader)) return Refuse("A header has a control character");
    // `To` reads the address before `transfer` is moved from, since C++17 evaluates the object of
    // a call before its arguments.
    return Network::To(transfer.call.address).Send(std::move(transfer), token);
}

/// A part's name as it stands between quotes.
std::string Quoted(std::string_view text) {
    std::string quoted = "\"";
    for (const char c : text) {
        // These would end the quoted name or its line. They become %22, %0D and %0A; everything
        // else stays as it is.
        if (c == '"' || c == '\r' || c == '\n') {
            quoted += fmt::format("%{:02X}", c);
        } else {
            quoted += c;
        }
    }
    return quoted + '"';
}

// Visits the kinds of body that a request can have. A request without one gets neither a body nor
// a `Content-Type` from here.
struct BodyWriter {
    HttpCall& call;

    void operator()(std::monostate) const {}
    void operator()(const HttpForm& form) const { Write("application/x-www-form-urlencoded", WriteForm(form)); }
    void operator()(HttpText& text) const { Write(std::move(text.type), std::move(text.text)); }
    void operator()(const std::vector<HttpPart>& parts) const {
        std::string boundary = "----part";  // longer than anything like it in the parts
        // Each round adds the present length: "----part" becomes "----part8", then "----part89".
        // One pass over the parts is enough, because a longer boundary begins with the shorter one
        // and so can't occur in a part that lacked that.
        for (const HttpPart& part : parts) {
            while (part.content.find(boundary) != std::string::npos) boundary += std::to_string(boundary.size());
        }
        std::string body;
        for (const HttpPart& part : parts) {
            body += "--" + boundary + "\r\nContent-Disposition: form-data; name=" + Quoted(part.name);
            if (!part.fileName.empty()) body += "; filename=" + Quoted(part.fileName);
            if (!part.type.empty()) body += "\r\nContent-Type: " + part.type;
            body += "\r\n\r\n" + part.content + "\r\n";
        }
        Write("multipart/form-data; boundary=" + boundary, body + "--" + boundary + "--\r\n");
    }
    void Write(std::string type, std::string body) const {
        // Assigned rather than inserted, so the type that fits the body replaces one that the
        // caller or the client has set.
        call.headers["Content-Type"] = std::move(type);
        call.body = std::move(body);
    }
};

}  // namespace

bool IgnoreCase::operator()(std::string_view a, std::string_view b) const {
    // Used as the order of a map, it makes "Content-Type" and "content-type" the same key.
    return std::ranges::lexicographical_compare(a, b, [](char x, char y) { return LowerCase(x) < LowerCase(y); });
}

Task<HttpResponse> HttpClient::Send(HttpRequest request, const CancelToken& token) const {
    HttpTransfer transfer{.call{.verb = request.verb, .headers = std::move(request.headers)},
                          .isSentOnce = request.isChange || request.verb != HttpVerb::Get,
                          .timeout = timeout,
                          .limit = LargestBody};
    // `insert` leaves existing keys alone, so a header of the request wins over the client's
    // header of the same name.
    transfer.call.headers.insert(headers.begin(), headers.end());
    std::visit(BodyWriter{transfer.call}, request.body);
    // The slash is added here, so a path that began with one would get two.
    return Start(std::move(transfer), address + "/" + request.path, token);
}

HttpDownload Download(const std::string& url, const DownloadOptions& options) {
    HttpTransfer transfer{.timeout = options.timeout, .limit = options.limit, .file = options.file};
    // Copied before `transfer` is moved away, so that the caller can follow the download.
    const auto progress = transfer.progress;
    return {Start(std::move(transfer), url, options.token), progress};
}

void HttpBodySink::Take(int status, std::string_view bytes) {
    // Counts the bytes of all calls so far and checks before keeping the new ones. An answer of
    // exactly `limit` bytes still passes.
    size += bytes.size();
    if (size > limit) throw NetError(NetFailure::Other, fmt::format("The answer has more than {} bytes", limit));
    // Only a successful answer goes into the file. The text of an error stays in `body`, where the
    // caller can read it.
    if (path.empty() || !HttpResponse{status, {}}.IsSuccess()) {
        body += bytes;
    } else {
        if (!file) file.emplace(path);
        file->Add(bytes);
    }
}

HttpResponse HttpBodySink::Finish(int status) {
    if (!path.empty()) Take(status, {});  // an empty body makes an empty file
    // No file was begun if the status was no success, so there is nothing to finish then.
    if (file) file->Finish();
    return {status, std::move(body)};
}

}  // namespace Engine
