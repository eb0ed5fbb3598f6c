// What carries requests, datagrams and streams: the real network, or a simulated one in its place. Programs use Http.h,
// Udp.h and Tcp.h, which don't tell the two apart.
#pragma once

#include <memory>
#include <string_view>

#include "engine/net/HttpTransfer.h"
#include "engine/net/Tcp.h"
#include "engine/net/Udp.h"

namespace Engine {

class Network {
public:
    virtual ~Network() = default;

    virtual Task<HttpResponse> Send(HttpTransfer transfer, const CancelToken& token) = 0;
    virtual std::unique_ptr<UdpSocket> ConnectUdp(const NetAddress& peer) = 0;
    virtual std::unique_ptr<UdpSocket> BindUdp(const NetAddress& at) = 0;
    virtual Task<std::unique_ptr<TcpConnection>> ConnectTcp(const NetAddress& peer, const CancelToken& token) = 0;
    virtual std::unique_ptr<TcpListener> ListenTcp(const NetAddress& at, TcpListener::Accepted accepted) = 0;

    /// The network through which an address is reached: "http://10.0.0.5:8080", "10.0.0.5:7000".
    static Network& To(std::string_view address);
    /// The network on which this program listens.
    static Network& Here();
};

}  // namespace Engine
