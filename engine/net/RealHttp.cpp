// HTTP over the real network: libcurl's transfers, driven by the I/O thread's sockets and timer.
#include <curl/curl.h>
#include <linux/sockios.h>
#include <netinet/tcp.h>
#include <sys/ioctl.h>
#include <asio/posix/stream_descriptor.hpp>
#include <asio/steady_timer.hpp>

#include "engine/core/App.h"
#include "engine/core/Loop.h"
#include "engine/net/IoThread.h"
#include "engine/net/PendingTasks.h"
#include "engine/net/RealNetwork.h"

namespace Engine {

namespace {

PendingTasks<HttpResponse> responses;
void EndTransfers() { responses.Clear(); }
ENGINE_PHASE(Phase::Teardown, EndTransfers);

using SteadyClock = std::chrono::steady_clock;
using Seconds = std::chrono::duration<double>;

struct EndEasy {
    void operator()(CURL* easy) const { curl_easy_cleanup(easy); }
};
struct EndList {
    void operator()(curl_slist* list) const { curl_slist_free_all(list); }
};
struct EndShare {
    void operator()(CURLSH* share) const { curl_share_cleanup(share); }
};

struct Running {
    std::uint64_t id;
    HttpTransfer transfer;
    SteadyClock::time_point start = SteadyClock::now();
    /// For one that is asked again: when its first connection began to seem dead.
    std::optional<SteadyClock::time_point> doubted;
    /// How many bytes have gone and come, and when the last of them did.
    std::int64_t moved = 0;
    SteadyClock::time_point lastMove = SteadyClock::now();
    int redirections = 0;
    /// Whether its first connection didn't come about in time, and it waits for another.
    bool isConnectingAnew = false;
    /// The library takes an answer for whole that breaks off within its head.
    bool isHeadWhole = false;
    curl_socket_t socket = CURL_SOCKET_BAD;
    std::optional<HttpBodySink> sink;
    std::optional<NetError> refused;  // why this side didn't take the answer
    std::array<char, CURL_ERROR_SIZE> detail{};
    std::unique_ptr<curl_slist, EndList> headers;
    std::unique_ptr<CURL, EndEasy> easy{curl_easy_init()};

    /// Sets up the next request: the first one, or the one that a redirection asks for. It takes no connection that was
    /// made before `trustedSince`.
    void Prepare(SteadyClock::time_point trustedSince, CURLSH* sessions) {
        CURL* const to = easy.get();
        const HttpCall& call = transfer.call;
        curl_easy_reset(to);
        sink.emplace(transfer);
        socket = CURL_SOCKET_BAD;
        curl_easy_setopt(to, CURLOPT_PRIVATE, this);
        curl_easy_setopt(to, CURLOPT_ERRORBUFFER, detail.data());
        curl_easy_setopt(to, CURLOPT_NOSIGNAL, 1L);
        // Else giving up a slow name lookup would hold up all sockets.
        curl_easy_setopt(to, CURLOPT_QUICK_EXIT, 1L);
        curl_easy_setopt(to, CURLOPT_SHARE, sessions);
        // With a later version all requests to a server share one connection, and die with it.
        curl_easy_setopt(to, CURLOPT_HTTP_VERSION, CURL_HTTP_VERSION_1_1);
        const Seconds trusted = SteadyClock::now() - trustedSince;
        curl_easy_setopt(to, CURLOPT_MAXLIFETIME_CONN, std::max(1L, long(trusted.count())));
        // A change that meets a dead connection is lost, and on one that was used before the library may send it twice.
        const bool isTrial = doubted && *doubted > trustedSince;
        curl_easy_setopt(to, CURLOPT_FRESH_CONNECT, long(transfer.isSentOnce || isTrial));
        curl_easy_setopt(to, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(to, CURLOPT_PATH_AS_IS, 1L);
        curl_easy_setopt(to, CURLOPT_URL, (call.address + call.path).c_str());
        if (IsThisMachine(call.address)) curl_easy_setopt(to, CURLOPT_PROXY, "");
        curl_easy_setopt(to, CURLOPT_HEADERFUNCTION, &Running::OnHead);
        curl_easy_setopt(to, CURLOPT_HEADERDATA, this);
        curl_easy_setopt(to, CURLOPT_WRITEFUNCTION, &Running::OnBody);
        curl_easy_setopt(to, CURLOPT_WRITEDATA, this);
        // The library gives each address of a server its part of this time. After a change of networks none is good.
        const int patience = isConnectingAnew ? HttpTransfer::Silent : 2 * HttpTransfer::Doubtful;
        curl_easy_setopt(to, CURLOPT_CONNECTTIMEOUT, long(patience));
        if (transfer.timeout > 0) {
            const Seconds spent = SteadyClock::now() - start;
            curl_easy_setopt(to, CURLOPT_TIMEOUT_MS, std::max(1L, long((transfer.timeout - spent.count()) * 1000)));
        }

        if (call.verb != HttpVerb::Get) {  // says that there is no body, too: some servers wait for one
            curl_easy_setopt(to, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(call.body.size()));
            curl_easy_setopt(to, CURLOPT_POSTFIELDS, call.body.c_str());
        }
        constexpr const char* Verbs[] = {"GET", "POST", "PUT", "DELETE"};
        curl_easy_setopt(to, CURLOPT_CUSTOMREQUEST, Verbs[int(call.verb)]);

        std::vector<std::string> lines;
        for (const char* unasked : {"Accept", "Content-Type", "Expect"}) {  // the library would add them
            if (!call.headers.contains(unasked)) lines.push_back(std::string(unasked) + ":");
        }
        for (const auto& [name, value] : call.headers) lines.push_back(name + (value.empty() ? ";" : ": " + value));
        headers.reset();
        for (const std::string& line : lines) headers.reset(curl_slist_append(headers.release(), line.c_str()));
        curl_easy_setopt(to, CURLOPT_HTTPHEADER, headers.get());
    }

    /// Whether nothing of the request can have gone out yet.
    bool IsConnecting() const {
        curl_off_t sending = 0;
        curl_easy_getinfo(easy.get(), CURLINFO_PRETRANSFER_TIME_T, &sending);
        return sending == 0;
    }
    /// When a server's address fails, the library waits for somebody to wake it before it tries the next one.
    void WakeUp() const {
        curl_easy_pause(easy.get(), CURLPAUSE_RECV);
        curl_easy_pause(easy.get(), CURLPAUSE_CONT);
    }

    /// How long no byte has gone or come. What the system still holds back hasn't gone.
    Seconds GetSilence() {
        curl_off_t sent = 0, received = 0;
        long head = 0;
        int unsent = 0;
        curl_easy_getinfo(easy.get(), CURLINFO_SIZE_UPLOAD_T, &sent);
        curl_easy_getinfo(easy.get(), CURLINFO_SIZE_DOWNLOAD_T, &received);
        curl_easy_getinfo(easy.get(), CURLINFO_HEADER_SIZE, &head);
        ioctl(socket, SIOCOUTQ, &unsent);
        const std::int64_t before = std::exchange(moved, sent + received + head - unsent);
        if (moved != before) lastMove = SteadyClock::now();
        return SteadyClock::now() - lastMove;
    }
    /// Whether the other side hasn't even taken what was sent, for longer than the way there and back takes.
    bool IsCutOff(double silence) const {
        tcp_info known{};
        socklen_t size = sizeof known;
        getsockopt(socket, IPPROTO_TCP, TCP_INFO, &known, &size);
        return known.tcpi_unacked > 0 && known.tcpi_rtt > 0 && silence > 1.5e-6 * known.tcpi_rtt;
    }

    /// Lets the system forget what hasn't been taken: it mustn't arrive when the player has been told that it is lost.
    void Abort() const {
        constexpr linger Forgotten{.l_onoff = 1, .l_linger = 0};
        setsockopt(socket, SOL_SOCKET, SO_LINGER, &Forgotten, sizeof Forgotten);
    }

    HttpResponse Finish() {
        HttpResponse response = sink->Finish(GetStatus());
        curl_header* date = nullptr;
        if (curl_easy_header(easy.get(), "Date", 0, CURLH_HEADER, -1, &date) == CURLHE_OK) {
            const std::time_t seconds = curl_getdate(date->value, nullptr);
            if (seconds > 0) response.date = DateTime(1970, 1, 1) + TimeSpan::FromSeconds(double(seconds));
        }
        return response;
    }
    int GetStatus() const {
        long status = 0;
        curl_easy_getinfo(easy.get(), CURLINFO_RESPONSE_CODE, &status);
        return int(status);
    }

    /// Follows a redirection, if it leads to the same server.
    bool Redirect() {
        char* target = nullptr;
        curl_easy_getinfo(easy.get(), CURLINFO_REDIRECT_URL, &target);
        if (!target || ++redirections > 10) return false;
        HttpCall& call = transfer.call;
        const std::string url = CarriedUrl(target);
        const std::size_t path = std::min(url.find('/', url.find("://") + 3), url.size());
        const IgnoreCase less;
        const std::string address = url.substr(0, path);
        if (less(address, call.address) || less(call.address, address)) return false;
        call.path = path == url.size() ? "/" : url.substr(path);
        const int status = GetStatus();
        if (status == 303 || (status < 303 && call.verb == HttpVerb::Post)) {
            call.verb = HttpVerb::Get;
            call.body.clear();
            call.headers.erase("Content-Type");
        }
        return true;
    }

    NetError Explain(CURLcode code) const {
        if (refused) return *refused;
        const std::string text = detail[0] ? detail.data() : curl_easy_strerror(code);
        long reason = 0;
        switch (code) {
            case CURLE_OPERATION_TIMEDOUT:
                return {NetFailure::TimedOut, text};
            case CURLE_COULDNT_CONNECT:
                curl_easy_getinfo(easy.get(), CURLINFO_OS_ERRNO, &reason);
                return {reason == ECONNREFUSED ? NetFailure::Refused : NetFailure::Lost, text};
            case CURLE_UNSUPPORTED_PROTOCOL:
            case CURLE_URL_MALFORMAT:
            case CURLE_WEIRD_SERVER_REPLY:
            case CURLE_OUT_OF_MEMORY:
                return {NetFailure::Other, text};
            default:
                return {NetFailure::Lost, text};
        }
    }

    /// Called for each line, also for those of what comes before the answer itself.
    static std::size_t OnHead(const char* bytes, std::size_t, std::size_t size, Running* self) {
        const std::string_view line(bytes, size);
        if (line.starts_with("HTTP/")) self->isHeadWhole = false;
        if (line == "\r\n" || line == "\n") self->isHeadWhole = true;
        return size;
    }
    static std::size_t OnBody(const char* bytes, std::size_t, std::size_t size, Running* self) {
        try {
            self->sink->Take(self->GetStatus(), {bytes, size});
        } catch (const std::exception& error) {
            self->refused.emplace(NetFailure::Other, error.what());
            return CURL_WRITEFUNC_ERROR;
        }
        curl_off_t expected = 0, received = 0;
        curl_easy_getinfo(self->easy.get(), CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &expected);
        curl_easy_getinfo(self->easy.get(), CURLINFO_SIZE_DOWNLOAD_T, &received);
        if (expected > 0) self->transfer.progress->store(std::min(1.0f, float(received) / float(expected)));
        return size;
    }

    static bool IsThisMachine(std::string_view address) {
        const std::string_view host = address.substr(address.find("://") + 3);
        return host.starts_with("127.") || host.starts_with("localhost") || host.starts_with("[::1]");
    }
};

/// All transfers under way. Lives on the I/O thread.
class Multi : public std::enable_shared_from_this<Multi> {
public:
    Multi() : timer(IoThread::Context()), look(IoThread::Context()) {
        curl_multi_setopt(multi, CURLMOPT_SOCKETFUNCTION, &Multi::OnSocketWanted);
        curl_multi_setopt(multi, CURLMOPT_SOCKETDATA, this);
        curl_multi_setopt(multi, CURLMOPT_TIMERFUNCTION, &Multi::OnTimeWanted);
        curl_multi_setopt(multi, CURLMOPT_TIMERDATA, this);
        curl_share_setopt(sessions.get(), CURLSHOPT_SHARE, CURL_LOCK_DATA_SSL_SESSION);
    }
    Multi(const Multi&) = delete;
    Multi& operator=(const Multi&) = delete;
    ~Multi() {
        for (const auto& [id, running] : transfers) curl_multi_remove_handle(multi, running->easy.get());
        curl_multi_cleanup(multi);
    }

    void Start(std::uint64_t id, HttpTransfer transfer) {
        if (transfers.empty()) LookAfter();
        Begin(*transfers.emplace(id, std::make_unique<Running>(id, std::move(transfer)))->second);
    }
    void Stop(std::uint64_t id) {
        const auto [begin, end] = transfers.equal_range(id);
        for (auto each = begin; each != end; ++each) curl_multi_remove_handle(multi, each->second->easy.get());
        transfers.erase(begin, end);
    }

private:
    void Begin(Running& running) {
        running.Prepare(trustedSince, sessions.get());
        curl_easy_setopt(running.easy.get(), CURLOPT_SOCKOPTFUNCTION, &Multi::OnSocketMade);
        curl_easy_setopt(running.easy.get(), CURLOPT_SOCKOPTDATA, this);
        curl_multi_add_handle(multi, running.easy.get());
    }

    /// Looks twice a second for requests on which nothing moves.
    void LookAfter() {
        look.expires_after(std::chrono::milliseconds(500));
        look.async_wait([self = weak_from_this()](const asio::error_code& error) {
            const auto multi = self.lock();
            if (!multi || error || multi->transfers.empty()) return;
            multi->FindSilent();
            if (!multi->transfers.empty()) multi->LookAfter();
        });
    }
    /// After a change of networks old connections are silent, and so is a server that is slow. To tell them apart, one
    /// read is asked again for each server.
    void FindSilent() {
        for (Running* const running : GetAll()) {
            if (running->IsConnecting()) running->WakeUp();
            const double silence = running->GetSilence().count();
            const bool isCutOff = running->IsCutOff(silence);
            if (silence >= (isCutOff ? HttpTransfer::Untaken : HttpTransfer::Silent)) {
                running->refused.emplace(NetFailure::TimedOut, fmt::format("Silent for {:.0f} s", silence));
                if (isCutOff) running->Abort();
                Finish(*running, CURLE_OPERATION_TIMEDOUT);
            } else if (silence >= HttpTransfer::Doubtful && MayBeAskedAgain(*running)) {
                if (isCutOff) {
                    TrustOnlySince(SteadyClock::now());
                } else if (!IsAskingAgain(running->transfer.call.address)) {
                    AskAgain(*running, SteadyClock::now());
                }
            }
        }
    }
    /// Older connections are dead: they are used no more, and what waits on them is asked again.
    void TrustOnlySince(SteadyClock::time_point time) {
        if (time <= trustedSince) return;
        trustedSince = time;
        for (const Running* const running : GetAll()) {
            if (MayBeAskedAgain(*running)) AskAgain(*running, time);
        }
    }
    void AskAgain(const Running& first, SteadyClock::time_point doubted) {
        auto again = std::make_unique<Running>(first.id, first.transfer);
        again->start = first.start;
        again->doubted = doubted;
        Begin(*transfers.emplace(first.id, std::move(again))->second);
    }
    bool MayBeAskedAgain(const Running& running) const {
        return !running.transfer.isSentOnce && running.transfer.file.empty() && transfers.count(running.id) == 1;
    }
    bool IsAskingAgain(const std::string& address) const {
        return std::ranges::any_of(transfers, [&](const auto& each) {
            return each.second->doubted && each.second->transfer.call.address == address;
        });
    }
    std::vector<Running*> GetAll() const {
        std::vector<Running*> all;
        for (const auto& [id, running] : transfers) all.push_back(running.get());
        return all;
    }

    /// A socket of the library's, and what the library waits for on it. It is watched by a number of our own: the
    /// library says after closing some that they are gone, and then their number may be another one's.
    struct Watched {
        explicit Watched(curl_socket_t watched) : number(watched), socket(IoThread::Context()) {
            std::error_code error;  // who can't be watched falls silent
            socket.assign(fcntl(number, F_DUPFD_CLOEXEC, 0), error);
        }
        curl_socket_t number;
        asio::posix::stream_descriptor socket;
        int wanted = 0;
        bool waits[2] = {};
    };

    static int OnSocketWanted(CURL* easy, curl_socket_t socket, int wanted, Multi* self, void*) {
        if (wanted == CURL_POLL_REMOVE) {
            self->Unwatch(socket);
            return 0;
        }
        Running* running = nullptr;
        curl_easy_getinfo(easy, CURLINFO_PRIVATE, &running);
        if (running) running->socket = socket;
        self->Watch(socket, wanted);
        return 0;
    }
    /// A new socket may have the number of one that was closed without a word. The library takes it for the same.
    static int OnSocketMade(Multi* self, curl_socket_t socket, curlsocktype) {
        NoticeLoss(socket);
        if (const int wanted = self->Unwatch(socket)) self->Watch(socket, wanted);
        return CURL_SOCKOPT_OK;
    }
    void Watch(curl_socket_t socket, int wanted) {
        auto& watch = watches[socket];
        if (!watch) watch = std::make_shared<Watched>(socket);
        watch->wanted = wanted;
        Await(watch);
    }
    /// Returns what was awaited on it.
    int Unwatch(curl_socket_t socket) {
        const auto watch = watches.extract(socket);
        if (!watch) return 0;
        std::error_code error;
        watch.mapped()->socket.close(error);
        return std::exchange(watch.mapped()->wanted, 0);
    }
    void Await(const std::shared_ptr<Watched>& watch) {
        if (!watch->socket.is_open()) return;
        constexpr struct {
            int wanted, happened;
            asio::posix::stream_descriptor::wait_type type;
        } Ways[] = {{CURL_POLL_IN, CURL_CSELECT_IN, asio::posix::stream_descriptor::wait_read},
                    {CURL_POLL_OUT, CURL_CSELECT_OUT, asio::posix::stream_descriptor::wait_write}};
        for (int i = 0; i < 2; ++i) {
            if (!(watch->wanted & Ways[i].wanted) || std::exchange(watch->waits[i], true)) continue;
            const auto way = Ways[i];
            watch->socket.async_wait(way.type, [self = weak_from_this(), watch, i, way](const asio::error_code& error) {
                watch->waits[i] = false;
                const auto multi = self.lock();
                if (!multi || !(watch->wanted & way.wanted)) return;
                multi->Advance(watch->number, error ? CURL_CSELECT_ERR : way.happened);
                if (watch->wanted) multi->Await(watch);
            });
        }
    }
    static int OnTimeWanted(CURLM*, long milliseconds, Multi* self) {
        if (milliseconds < 0) {
            self->timer.cancel();
            return 0;
        }
        self->timer.expires_after(std::chrono::milliseconds(milliseconds));
        self->timer.async_wait([self = self->weak_from_this()](const asio::error_code& error) {
            const auto multi = self.lock();
            if (multi && !error) multi->Advance(CURL_SOCKET_TIMEOUT, 0);
        });
        return 0;
    }

    void Advance(curl_socket_t socket, int happened) {
        int left = 0;
        curl_multi_socket_action(multi, socket, happened, &left);
        while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
            if (message->msg != CURLMSG_DONE) continue;
            Running* running = nullptr;
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &running);
            const bool isCutShort = message->data.result == CURLE_OK && !running->isHeadWhole;
            const CURLcode code = isCutShort ? CURLE_RECV_ERROR : message->data.result;
            curl_multi_remove_handle(multi, running->easy.get());
            const bool isLate = code == CURLE_OPERATION_TIMEDOUT && running->IsConnecting();
            if (isLate ? !std::exchange(running->isConnectingAnew, true) : code == CURLE_OK && running->Redirect()) {
                Begin(*running);
            } else {
                Finish(*running, code);
            }
        }
    }

    void Finish(Running& running, CURLcode code) {
        const std::uint64_t id = running.id;
        const auto [begin, end] = transfers.equal_range(id);
        if (code != CURLE_OK && std::distance(begin, end) > 1) {  // it may still be answered on the other connection
            curl_multi_remove_handle(multi, running.easy.get());
            transfers.erase(std::find_if(begin, end, [&](const auto& each) { return each.second.get() == &running; }));
            return;
        }
        const auto doubted = code == CURLE_OK ? running.doubted : std::nullopt;
        try {
            if (code != CURLE_OK) throw running.Explain(code);
            HttpResponse response = running.Finish();
            Loop::Post([id, response = std::move(response)]() mutable { responses.Finish(id, std::move(response)); });
        } catch (const NetError& error) {
            Loop::Post([id, error] { responses.Fail(id, error); });
        } catch (const std::exception& error) {
            Loop::Post([id, error = NetError(NetFailure::Other, error.what())] { responses.Fail(id, error); });
        }
        Stop(id);
        if (doubted) TrustOnlySince(*doubted);  // the first connection is still silent
    }

    CURLM* multi = curl_multi_init();
    /// Those of encrypted connections, so that a new one begins with less talk.
    const std::unique_ptr<CURLSH, EndShare> sessions{curl_share_init()};
    asio::steady_timer timer, look;
    /// Connections that were made before are dead: the phone has changed its network.
    SteadyClock::time_point trustedSince = SteadyClock::now() - std::chrono::hours(24);
    std::unordered_map<curl_socket_t, std::shared_ptr<Watched>> watches;
    /// One for each request, or two where the first one's connection seems dead. The first answer counts: perhaps the
    /// server is only slow.
    std::unordered_multimap<std::uint64_t, std::unique_ptr<Running>> transfers;
};

std::shared_ptr<Multi> multi;
void EndMulti() { multi.reset(); }
ENGINE_PHASE(Phase::Teardown, EndMulti, 1001);  // when the I/O thread has ended

}  // namespace

Task<HttpResponse> RealNetwork::Send(HttpTransfer transfer, const CancelToken& token) {
    static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
    if (ready != CURLE_OK) throw std::runtime_error("HTTP isn't available");
    auto [id, task] = responses.Add(token, [](std::uint64_t unwanted) {
        IoThread::Post([unwanted] {
            if (multi) multi->Stop(unwanted);
        });
    });
    IoThread::Post([id, transfer = std::move(transfer)]() mutable {
        if (!multi) multi = std::make_shared<Multi>();
        multi->Start(id, std::move(transfer));
    });
    return task;
}

}  // namespace Engine
