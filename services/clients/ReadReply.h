// Makes replies from the back end's answers, for all operations of the clients. Only the source files of the clients
// include it.
#pragma once

#include "services/clients/Service.h"

namespace Services {

template <class T>
Engine::Task<Reply<T>> Service::Read(Engine::Task<Engine::HttpResponse> response, Label label) {
    Answer answer = co_await Exchange(std::move(response), label);
    Reply<T> reply;
    if constexpr (std::is_same_v<T, std::string>) {
        reply.message = std::move(answer.text);
    } else {
        if (!Parse(answer, reply.message)) reply = FailureReply<T>(std::move(answer.text));
    }
    reply.status = answer.status;
    if (label.isRead) reply.read = label.operation;
    co_return reply;
}

template <class T>
Engine::Task<DataReply<T>> Service::ReadData(Engine::Task<Engine::HttpResponse> response, Label label) {
    Answer answer = co_await Exchange(std::move(response), label);
    T data;
    if (!Parse(answer, data)) co_return DataReply<T>{std::move(answer.text), {}, answer.status, label.operation};
    co_return DataReply<T>{{}, std::move(data), answer.status, label.operation};
}

}  // namespace Services
