/*
 * Sends a form by POST with libcurl on a thread of its own, and tells whether a text is a plain
 * web address. The constructor starts the thread, and Run drives the transfer, fills the reply or
 * the error and sets isOver last. The destructor raises isDropped, wakes the transfer and joins
 * the thread, so the object outlives everything Run touches.
 */
#include "services/WebRequest.h"

#include <algorithm>
#include <csignal>
#include <cstring>
#include <curl/curl.h>
#include <stdexcept>

namespace {

constexpr std::size_t LongestAddress = 2000;
constexpr int LongestSleep = 1000;

struct Receiver {
    std::string& reply;
    std::size_t most;
};

// Taking less than was offered ends the transfer.
std::size_t Receive(char* data, std::size_t, std::size_t size, void* receiver) {
    auto& [reply, most] = *static_cast<Receiver*>(receiver);
    // A reply of exactly the limit still passes. A piece that would go beyond it is refused whole,
    // and the transfer ends with an error.
    if (reply.size() + size > most) return 0;
    reply.append(data, size);
    return size;
}

std::string Escaped(const std::string& text) {
    const std::unique_ptr<char, decltype(&curl_free)> escaped(
        curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size())), &curl_free);
    if (!escaped) throw std::bad_alloc();
    return escaped.get();
}

std::string BodyOf(const WebRequest::Form& form) {
    std::string body;
    for (const auto& [name, value] : form) {
        if (!body.empty()) body += '&';
        body += Escaped(name) + '=' + Escaped(value);
    }
    return body;
}

} // namespace

struct WebRequest::Curl {
    // Once a program, before the first thread needs it.
    static void Prepare() {
        static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
        if (ready != CURLE_OK) throw std::runtime_error(curl_easy_strerror(ready));
    }

    std::unique_ptr<CURLM, decltype(&curl_multi_cleanup)> transfers{(Prepare(), curl_multi_init()),
                                                                    &curl_multi_cleanup};
};

// The thread is the last member, so all that Run uses is ready before it starts. Curl is prepared
// on the caller's thread.
WebRequest::WebRequest(std::string address, const Form& form, Limits limits)
    : curl(std::make_unique<Curl>()),
      thread(&WebRequest::Run, this, std::move(address), BodyOf(form), limits) {}

WebRequest::~WebRequest() {
    isDropped = true;
    // Ends a poll that is sleeping, or the next one if none is yet, so the join need not wait out
    // the sleep.
    curl_multi_wakeup(curl->transfers.get());
    thread.join();
}

void WebRequest::Run(std::string address, std::string body, Limits limits) {
    // A server that hangs up must not end the game.
    sigset_t hangUp;
    // The mask holds for this thread alone. CURLOPT_NOSIGNAL keeps libcurl from setting signal
    // handlers, so SIGPIPE has to be kept off here.
    sigemptyset(&hangUp);
    sigaddset(&hangUp, SIGPIPE);
    pthread_sigmask(SIG_BLOCK, &hangUp, nullptr);

    const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> transfer(curl_easy_init(), &curl_easy_cleanup);
    Receiver receiver{reply, limits.replyBytes};
    const auto set = [&](CURLoption option, auto value) { curl_easy_setopt(transfer.get(), option, value); };
    set(CURLOPT_URL, address.c_str());
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    set(CURLOPT_POSTFIELDSIZE, static_cast<long>(body.size()));
    set(CURLOPT_POSTFIELDS, body.c_str());
    set(CURLOPT_TIMEOUT_MS, static_cast<long>(limits.time.count()));
    set(CURLOPT_FAILONERROR, 1L);
    set(CURLOPT_NOSIGNAL, 1L);
    // Does not wait for a name that is still being looked up.
    set(CURLOPT_QUICK_EXIT, 1L);
    set(CURLOPT_WRITEFUNCTION, &Receive);
    set(CURLOPT_WRITEDATA, &receiver);

    CURLM* transfers = curl->transfers.get();
    curl_multi_add_handle(transfers, transfer.get());
    // Stays an error unless a finished transfer brings its own result, so a dropped request never
    // looks like a success.
    CURLcode result = CURLE_ABORTED_BY_CALLBACK;
    for (int running = 1; running > 0 && !isDropped;) {
        if (curl_multi_perform(transfers, &running) != CURLM_OK) break;
        int left = 0;
        if (const CURLMsg* message = curl_multi_info_read(transfers, &left)) result = message->data.result;
        if (running > 0) curl_multi_poll(transfers, nullptr, 0, LongestSleep, nullptr);
    }
    // The transfer has to leave the multi handle before its own cleanup at the end of Run.
    curl_multi_remove_handle(transfers, transfer.get());
    long status = 0;
    curl_easy_getinfo(transfer.get(), CURLINFO_RESPONSE_CODE, &status);
    // Codes from 400 on already fail through CURLOPT_FAILONERROR. Redirects are not followed, so a
    // 302 ends in the second branch.
    if (result != CURLE_OK) {
        error = curl_easy_strerror(result);
    } else if (status < 200 || status > 299) {
        // Whoever sends the game elsewhere has not answered.
        error = "the server says " + std::to_string(status);
    }
    // Comes last: whoever sees this atomic flag set also sees the finished error and reply.
    isOver = true;
}

bool IsWebAddress(const std::string& text) {
    const std::size_t start = text.starts_with("https://") ? 8 : text.starts_with("http://") ? 7 : 0;
    const auto isPlain = [](char each) {
        return each > ' ' && each < 127 && !std::strchr("\"'`\\<>{}|^", each);
    };
    return start > 0 && text.size() > start && text.size() <= LongestAddress && text[start] != '/' &&
           std::ranges::all_of(text, isPlain);
}
