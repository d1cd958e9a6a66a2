#pragma once

#include "engine/Describe.h"
#include "services/ServiceSettings.h"
#include "services/WebRequest.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

// Whether one has to take a newer version, may take it, or need not think about it.
ENUMERATION(UpdateType, 强更 = 0, 弱更 = 1, 不更 = 2)

// A newer version than the running one, as its server tells of it.
struct NewerVersion {
    UpdateType type = UpdateType::不更;
    std::string words;
    // Where it is to be had; empty unless that is a plain address of the web.
    std::string address;
};

// Somebody who knows the newest version of the game.
class VersionServer {
public:
    virtual ~VersionServer() = default;
    virtual void Ask() = 0;
    // Also when nobody has answered, or nothing that makes sense.
    virtual bool IsOver() const = 0;
    // Only once it is over
    virtual std::optional<NewerVersion> Answer() const = 0;
};

class WebVersionServer : public VersionServer {
public:
    WebVersionServer(VersionServerSettings settings, std::string runningVersion,
                     WebRequest::Limits limits = {})
        : settings(std::move(settings)), runningVersion(std::move(runningVersion)), limits(limits) {}

    void Ask() override;
    bool IsOver() const override { return !request || request->IsOver(); }
    std::optional<NewerVersion> Answer() const override;

private:
    VersionServerSettings settings;
    std::string runningVersion;
    WebRequest::Limits limits;
    std::unique_ptr<WebRequest> request;
};

// This build's own version
std::string GameVersion();

// Proves that the game asks, without giving the signing text away.
std::string UserMd5(const std::string& signingText, std::int64_t secondsSince1970);

// Whether the running version is at least the newest one, part by part: 1.10 comes after 1.9, and 1.2 is
// 1.2.0. What is no version never calls for an update.
bool CompareVersion(const std::string& newest, const std::string& running);

// What a server's reply means for the running version.
std::optional<NewerVersion> ReadVersionReply(const std::string& reply, const std::string& runningVersion);
