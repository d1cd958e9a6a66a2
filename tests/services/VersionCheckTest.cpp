// The game asks a small server on this computer for its newest version.

#include "services/VersionCheck.h"

#include "engine/Log.h"

#include <gtest/gtest.h>

#include <arpa/inet.h>
#include <functional>
#include <poll.h>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

using namespace std::chrono_literals;

namespace {

// Answers one request after another, each as it was told to.
class SmallServer {
public:
    using Answer = std::function<void(SmallServer&, int connection)>;

    // The port stays 0 for bind, so the system picks a free one and getsockname reads back which.
    // The socket listens before the thread starts, so a client may connect as soon as the
    // constructor returns.
    explicit SmallServer(Answer answer) : answer(std::move(answer)) {
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof place;
        if (bind(door, reinterpret_cast<sockaddr*>(&place), size) != 0 || listen(door, 4) != 0 ||
            getsockname(door, reinterpret_cast<sockaddr*>(&place), &size) != 0)
            throw std::runtime_error("no server on this computer");
        port = ntohs(place.sin_port);
        thread = std::thread([this] { Serve(); });
    }
    // The flag goes first, since join waits for Serve to see it, and the socket is closed last
    // because Serve still polls it. An answer that waits must watch IsClosing itself, or join
    // never returns.
    ~SmallServer() {
        isClosing = true;
        thread.join();
        close(door);
    }

    std::string Address() const { return "http://127.0.0.1:" + std::to_string(port); }
    bool IsClosing() const { return isClosing; }
    // False once the other side has gone.
    static bool Say(int connection, const std::string& text) {
        // Without MSG_NOSIGNAL, sending to a side that has gone would raise SIGPIPE and end the
        // whole test run.
        return send(connection, text.data(), text.size(), MSG_NOSIGNAL) >= 0;
    }

    // The latest request, stored before the answer goes out, so that a test can read it once it
    // has its reply.
    std::string request;

private:
    void Serve() {
        while (!isClosing) {
            pollfd waiting{door, POLLIN, 0};
            // Waits 10 ms at most, so that closing is noticed even if nobody asks.
            if (poll(&waiting, 1, 10) != 1) continue;
            const int connection = accept(door, nullptr, nullptr);
            request = Hear(connection);
            answer(*this, connection);
            close(connection);
        }
    }
    static std::string Hear(int connection) {
        std::string heard;
        char part[4096];
        // The headers and the form may come in separate pieces, so it reads on until the token
        // turns up. If the other side hangs up early, what was heard so far is returned.
        while (heard.find("token=") == std::string::npos) {
            const ssize_t size = recv(connection, part, sizeof part, 0);
            if (size <= 0) break;
            heard.append(part, static_cast<std::size_t>(size));
        }
        return heard;
    }

    Answer answer;
    int door = socket(AF_INET, SOCK_STREAM, 0);
    int port = 0;
    std::atomic<bool> isClosing = false;
    std::thread thread;
};

SmallServer::Answer Says(const std::string& body, const std::string& status = "200 OK") {
    // The strings are captured as copies, because the answer runs later on the server's thread.
    // The status may bring header lines along, as the 302 answer below does with its Location.
    return [=](SmallServer&, int connection) {
        SmallServer::Say(connection, "HTTP/1.1 " + status +
                                         "\r\nContent-Length: " + std::to_string(body.size()) +
                                         "\r\nConnection: close\r\n\r\n" + body);
    };
}

std::string Reply(const std::string& force, const std::string& version) {
    return R"({"force_update":")" + force + R"(","last_client_version":")" + version +
           R"(","downlaod_url":"https://school.example/new","tiptxt":"\u65b0\u7248, 1:1"})";
}

std::optional<NewerVersion> Ask(const std::string& address, WebRequest::Limits limits = {.time = 2s}) {
    WebVersionServer server({.address = address, .gameId = "123456", .signingText = "sign & seal"}, "1.2.10",
                            limits);
    server.Ask();
    const auto end = std::chrono::steady_clock::now() + 5s;
    while (!server.IsOver() && std::chrono::steady_clock::now() < end) std::this_thread::sleep_for(1ms);
    EXPECT_TRUE(server.IsOver());
    return server.Answer();
}

} // namespace

TEST(VersionCheck, TellsOfNewerVersionsOnly) {
    engine::log::Capture capture;
    // The game says it is 1.2.10, so 1.2.9 is older, although it sorts later as text.
    const struct {
        std::string reply;
        UpdateType expected;
    } cases[] = {
        {Reply("2", "1.3.0"), UpdateType::弱更},
        {Reply("1", "1.3.0"), UpdateType::强更},
        {R"({"force_update":1,"last_client_version":"2"})", UpdateType::强更},
        {Reply("2", "1.2.10"), UpdateType::不更},
        {Reply("1", "1.2.9"), UpdateType::不更},
        {Reply("3", "9.0.0"), UpdateType::不更},
        {Reply("1", "newest"), UpdateType::不更},
        {Reply("1", ""), UpdateType::不更},
        {"[]", UpdateType::不更},
        {"{\"force_update\":", UpdateType::不更},
        {"", UpdateType::不更},
    };
    for (const auto& each : cases) {
        const SmallServer server(Says(each.reply));
        const auto answer = Ask(server.Address());
        // No answer at all counts as 不更, so those rows pass whether the reply is dropped or read
        // as no update.
        EXPECT_EQ(answer ? answer->type : UpdateType::不更, each.expected) << each.reply;
    }
}

TEST(VersionCheck, SendsASignedForm) {
    const SmallServer server(Says(Reply("2", "1.3")));
    // The slash at the end must not double the one that begins the path.
    const auto answer = Ask(server.Address() + "/");
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->words, "新版, 1:1");
    EXPECT_EQ(answer->address, "https://school.example/new");
    EXPECT_TRUE(server.request.starts_with("POST /orvik/gave/api/ApiGameActionV2.php ")) << server.request;
    const std::size_t form = server.request.find("gameid=123456&ac=readgameversion&ts=");
    ASSERT_NE(form, std::string::npos) << server.request;
    // The 4 skips "&ts=" and the 7 below skips "&token=". The time is taken from the request, so
    // the expected token needs no clock, and the token must be the last thing sent.
    const std::size_t time = server.request.find("&ts=", form) + 4;
    const std::size_t token = server.request.find("&token=", time);
    const std::int64_t seconds = std::stoll(server.request.substr(time, token - time));
    EXPECT_EQ(server.request.substr(token + 7), UserMd5("sign & seal", seconds));
    EXPECT_EQ(UserMd5("", 0), "8b879ac2faef4250990ec6ed768bed18");
}

TEST(VersionCheck, LivesWithAnyServer) {
    engine::log::Capture capture;
    const SmallServer::Answer silent = [](SmallServer& server, int) {
        while (!server.IsClosing()) std::this_thread::sleep_for(1ms);
    };
    // With no Content-Length the body lasts until the connection closes, so the client has to stop
    // by its own limits.
    const SmallServer::Answer endless = [](SmallServer& server, int connection) {
        SmallServer::Say(connection, "HTTP/1.1 200 OK\r\n\r\n");
        while (!server.IsClosing() && SmallServer::Say(connection, std::string(1000, ' '))) {
        }
    };
    const SmallServer::Answer hangsUp = [](SmallServer&, int) {};
    // Its body offers version 9, so a client that overlooked the status would take it for an
    // update.
    const SmallServer::Answer elsewhere = Says(Reply("1", "9"), "302 Found\r\nLocation: file:///etc/passwd");
    for (const auto& answer : {silent, endless, hangsUp, elsewhere, Says(Reply("1", "9"), "500 Broken")}) {
        const SmallServer server(answer);
        EXPECT_FALSE(Ask(server.Address(), {.time = 300ms}));
    }
    EXPECT_FALSE(Ask("http://127.0.0.1:1"));
    EXPECT_FALSE(Ask("file:///etc/passwd?"));
    EXPECT_FALSE(Ask("no address at all"));
}

TEST(VersionCheck, IsDroppedAtOnce) {
    const SmallServer server([](SmallServer& self, int) {
        while (!self.IsClosing()) std::this_thread::sleep_for(1ms);
    });
    const auto start = std::chrono::steady_clock::now();
    {
        // The inner block destroys the asker while its request still hangs, and the clock is read
        // before the server closes. A destructor that waited for a reply would get none in that
        // time.
        WebVersionServer asked({.address = server.Address()}, "1");
        asked.Ask();
        std::this_thread::sleep_for(50ms);
        EXPECT_FALSE(asked.IsOver());
    }
    EXPECT_LT(std::chrono::steady_clock::now() - start, 2400ms);
}

TEST(VersionCheck, ComparesVersionsPartByPart) {
    EXPECT_TRUE(CompareVersion("1.9", "1.10"));
    EXPECT_FALSE(CompareVersion("1.3.0", "1.2.10"));
    EXPECT_TRUE(CompareVersion("1.2.0", "1.2"));
    EXPECT_TRUE(CompareVersion("", "1"));
    EXPECT_TRUE(CompareVersion("1..2", "0"));
    EXPECT_TRUE(CompareVersion("99999999999", "1"));
}

TEST(WebAddress, IsHttpAndNothingElse) {
    for (const char* good : {"https://school.example/a?b=c&d=%20", "http://127.0.0.1:80"})
        EXPECT_TRUE(IsWebAddress(good)) << good;
    for (const char* bad :
         {"", "https://", "https:///x", "file:///etc/passwd", "--version", "javascript:alert(1)",
          "http://a b", "http://a\nb", "http://a'b", "HTTPS//x", " https://a"})
        EXPECT_FALSE(IsWebAddress(bad)) << bad;
}
