/*
 * Asks a server for the newest game version and turns its reply into an offer to update, or into
 * nothing. Ask sends a form with a time and a token made from it, and Answer reads the finished
 * request. The reply is then checked for being JSON, for its kind of update and for a version
 * above the running one.
 */
#include "services/VersionCheck.h"

#include "engine/JsonText.h"
#include "engine/Log.h"
#include "engine/NumberText.h"

#include <openssl/evp.h>

#include <array>
#include <chrono>
#include <vector>

namespace {

constexpr const char* Path = "/orvik/gave/api/ApiGameActionV2.php";
// More would not fit on the note.
constexpr std::size_t LongestWords = 600;

std::optional<std::vector<std::uint32_t>> PartsOf(const std::string& version) {
    std::vector<std::uint32_t> parts;
    // Reaching the size itself still counts as a round, so a dot at the end hands an empty last
    // part to ReadNumber instead of being passed over.
    for (std::size_t from = 0; from <= version.size();) {
        const std::size_t end = std::min(version.find('.', from), version.size());
        const auto part = engine::ReadNumber<std::uint32_t>(version.substr(from, end - from));
        if (!part) return std::nullopt;
        parts.push_back(*part);
        from = end + 1;
    }
    while (!parts.empty() && parts.back() == 0) parts.pop_back();
    // Zeros at the end are gone by now, so 1.2.0 and 1.2 both give the parts 1 and 2.
    return parts;
}

// A number may come as a number or as a text.
std::string Member(const engine::Json& reply, const char* name) {
    const auto found = reply.find(name);
    if (found == reply.end()) return "";
    if (found->is_string()) return found->get<std::string>();
    return found->is_number() ? engine::WriteJson(*found) : "";
}

// Cut between two characters
std::string Shortened(std::string text, std::size_t most) {
    if (text.size() <= most) return text;
    while (most > 0 && (static_cast<unsigned char>(text[most]) & 0xC0) == 0x80) --most;
    // The loop steps back over UTF-8 continuation bytes: with a limit of 600, a three byte
    // character that starts at byte 599 is left out whole. The ellipsis comes on top of the limit.
    return text.substr(0, most) + "…";
}

} // namespace

void WebVersionServer::Ask() {
    const auto now =
        std::chrono::duration_cast<std::chrono::seconds>(std::chrono::system_clock::now().time_since_epoch())
            .count();
    // Path begins with a slash, so those at the end of the address are dropped first.
    std::string address = settings.address;
    while (address.ends_with('/')) address.pop_back();
    // The same second goes into ts and into the token, so that the two agree. Asking again
    // replaces the earlier request, whose destructor drops it.
    request = std::make_unique<WebRequest>(address + Path,
                                           WebRequest::Form{{"gameid", settings.gameId},
                                                            {"ac", "readgameversion"},
                                                            {"ts", std::to_string(now)},
                                                            {"token", UserMd5(settings.signingText, now)}},
                                           limits);
}

std::optional<NewerVersion> WebVersionServer::Answer() const {
    if (!request) return std::nullopt;
    // Error and Reply are written by the request's thread, so this may be read only once IsOver
    // says yes.
    if (request->Error().empty()) return ReadVersionReply(request->Reply(), runningVersion);
    engine::log::Warning("no word about newer versions: " + request->Error());
    return std::nullopt;
}

std::string GameVersion() {
    return GAME_VERSION;
}

std::string UserMd5(const std::string& signingText, std::int64_t secondsSince1970) {
    const std::string text = signingText + std::to_string(secondsSince1970) + "|";
    std::array<unsigned char, EVP_MAX_MD_SIZE> digest{};
    unsigned int size = 0;
    if (!EVP_Digest(text.data(), text.size(), digest.data(), &size, EVP_md5(), nullptr)) return "";
    std::string hex;
    for (unsigned int i = 0; i < size; ++i) {
        // The high half of the byte comes first, so 0x0f gives "0f" and the 16 bytes of an MD5
        // always give 32 digits.
        hex += "0123456789abcdef"[digest[i] >> 4];
        hex += "0123456789abcdef"[digest[i] & 15];
    }
    return hex;
}

bool CompareVersion(const std::string& newest, const std::string& running) {
    const auto theirs = PartsOf(newest);
    const auto ours = PartsOf(running);
    // Vectors compare part by part as numbers: 10 beats 9 in 1.10 against 1.9, and 1.2.1 beats 1.2
    // by being longer.
    return !theirs || !ours || *ours >= *theirs;
}

std::optional<NewerVersion> ReadVersionReply(const std::string& reply, const std::string& runningVersion) {
    engine::Json read;
    try {
        read = engine::ParseJson(reply);
    } catch (const engine::JsonError& error) {
        engine::log::Warning(std::string("the word about newer versions makes no sense: ") + error.what());
        return std::nullopt;
    }
    if (!read.is_object()) return std::nullopt;
    const std::string force = Member(read, "force_update");
    // CompareVersion is true when the running version is new enough or either text is no version,
    // so a reply without last_client_version offers nothing.
    if ((force != "1" && force != "2") || CompareVersion(Member(read, "last_client_version"), runningVersion))
        return std::nullopt;
    const std::string address = Member(read, "downlaod_url");
    return NewerVersion{force == "1" ? UpdateType::强更 : UpdateType::弱更,
                        Shortened(Member(read, "tiptxt"), LongestWords),
                        IsWebAddress(address) ? address : ""};
}
