// Sorts the errors of sockets into classes, and lets streams notice that they are dead.
#include "engine/net/RealNetwork.h"

#include <netinet/tcp.h>
#include <sys/socket.h>

#include <asio/error.hpp>
#include <cerrno>

namespace Engine {

NetFailure FailureOf(const std::error_code& error) {
    if (error == asio::error::eof) return NetFailure::Closed;
    const auto& category = error.category();
    if (category == asio::error::get_netdb_category() || category == asio::error::get_addrinfo_category()) {
        return NetFailure::Lost;  // no address for the name
    }
    if (category != asio::error::get_system_category()) return NetFailure::Other;
    switch (error.value()) {
        case ECANCELED:
            return NetFailure::Canceled;
        case ECONNREFUSED:
            return NetFailure::Refused;
        case ETIMEDOUT:
            return NetFailure::TimedOut;
        case ECONNRESET:
        case ECONNABORTED:
        case EPIPE:
        case ENOTCONN:
        case EDESTADDRREQ:  // a datagram whose socket has no peer any more
        case ENETDOWN:
        case ENETUNREACH:
        case ENETRESET:
        case EHOSTDOWN:
        case EHOSTUNREACH:
            return NetFailure::Lost;
        default:
            return NetFailure::Other;
    }
}

NetError ErrorOf(const std::error_code& error, const NetAddress& address) {
    return {FailureOf(error), address.Text() + ": " + error.message()};
}

void NoticeLoss(int socket) {
    constexpr struct {
        int level, option, value;
    } Options[] = {{SOL_SOCKET, SO_KEEPALIVE, 1},
                   // Seconds of silence until the other side is asked, and until it is asked again: three times in all,
                   // since packets get lost.
                   {IPPROTO_TCP, TCP_KEEPIDLE, 4},
                   {IPPROTO_TCP, TCP_KEEPINTVL, 2},
                   {IPPROTO_TCP, TCP_USER_TIMEOUT, 10'000}};  // milliseconds
    for (const auto& [level, option, value] : Options) setsockopt(socket, level, option, &value, sizeof value);
}

}  // namespace Engine
