// The network outside, by libcurl and Asio. All of it happens on the I/O thread.
#pragma once

#include <system_error>

#include "engine/net/Network.h"

namespace Engine {

class RealNetwork final : public Network {
public:
    Task<HttpResponse> Send(HttpTransfer transfer, const CancelToken& token) override;
    std::unique_ptr<UdpSocket> ConnectUdp(const NetAddress& peer) override;
    std::unique_ptr<UdpSocket> BindUdp(const NetAddress& at) override;
    Task<std::unique_ptr<TcpConnection>> ConnectTcp(const NetAddress& peer, const CancelToken& token) override;
    std::unique_ptr<TcpListener> ListenTcp(const NetAddress& at, TcpListener::Accepted accepted) override;
};

/// The class of a socket's error.
NetFailure FailureOf(const std::error_code& error);
NetError ErrorOf(const std::error_code& error, const NetAddress& address);

/// Lets a stream end when the other side hasn't answered for some 10 seconds, though nobody may have said anything. By
/// itself a stream waits for a quarter of an hour.
void NoticeLoss(int socket);

}  // namespace Engine
