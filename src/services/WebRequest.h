#pragma once

#include <atomic>
#include <chrono>
#include <cstddef>
#include <memory>
#include <string>
#include <thread>
#include <utility>
#include <vector>

// A form sent to a web server, on a thread of its own. Whoever sent it looks in now and then, and may drop it
// at any time: nobody ever waits for the net.
class WebRequest {
public:
    using Form = std::vector<std::pair<std::string, std::string>>;

    struct Limits {
        std::chrono::milliseconds time = std::chrono::seconds(10);
        std::size_t replyBytes = 64 * 1024;
    };

    WebRequest(std::string address, const Form& form, Limits limits);
    WebRequest(std::string address, const Form& form) : WebRequest(std::move(address), form, Limits{}) {}
    ~WebRequest();
    WebRequest(const WebRequest&) = delete;
    WebRequest& operator=(const WebRequest&) = delete;

    bool IsOver() const { return isOver; }
    // Both only once it is over. Without an error the server has said yes, with this reply.
    const std::string& Error() const { return error; }
    const std::string& Reply() const { return reply; }

private:
    struct Curl;

    void Run(std::string address, std::string body, Limits limits);

    std::string error;
    std::string reply;
    std::atomic<bool> isOver = false;
    std::atomic<bool> isDropped = false;
    std::unique_ptr<Curl> curl;
    std::thread thread;
};

// Whether a text from outside is a plain address of the web, and nothing else.
bool IsWebAddress(const std::string& text);
