// Makes replies of answers: what stands behind the rows of the clients. Only their own source files include it.
#pragma once

#include "services/clients/Service.h"

namespace Services {

template <class T>
Engine::Task<Reply<T>> Service::Read(Engine::Task<Engine::HttpResponse> response, Label label) {
    Answer answer = co_await Exchange(std::move(response), label);
    if constexpr (std::is_same_v<T, std::string>) {
        co_return Reply<T>{std::move(answer.text), answer.status};
    } else {
        Reply<T> reply;
        if (!Parse(answer, reply.message)) co_return FailureReply<T>(std::move(answer.text), answer.status);
        reply.status = answer.status;
        co_return reply;
    }
}

template <class T>
Engine::Task<DataReply<T>> Service::ReadData(Engine::Task<Engine::HttpResponse> response, Label label) {
    Answer answer = co_await Exchange(std::move(response), label);
    T data;
    if (!Parse(answer, data)) co_return DataReply<T>{std::move(answer.text), {}, answer.status};
    co_return DataReply<T>{{}, std::move(data), answer.status};
}

}  // namespace Services
