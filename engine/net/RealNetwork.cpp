// Sorts the errors of sockets into classes.
#include "engine/net/RealNetwork.h"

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

}  // namespace Engine
