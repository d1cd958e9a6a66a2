#pragma once

#include "base/Names.h"
#include "services/Advertising.h"
#include "services/ServiceSettings.h"

#include <deque>

namespace engine {
class Text;
}
class UIAnimation;

// Shows a short picture where a network would show a video, and has a strip, a page and questions of its own.
class PlayedAdvertising : public Advertising {
public:
    explicit PlayedAdvertising(PlayedAdvert kind, bool isInTheEU) : kind(kind), isInTheEU(isInTheEU) {}

    void Start(const AdvertPlaces&) override {}
    void Load(const std::string& video, Callback<const std::string&> failed) override;
    bool IsReady(const std::string&) const override { return kind != PlayedAdvert::Missing; }
    void Show(const std::string& video, Callback<const End&> end) override;

    void LoadBanner(const std::string& banner, Vec2 size) override;
    void ShowBanner(bool isShown) override;
    void LoadPage(const std::string&, const std::map<std::string, std::string>&) override { hasPage = true; }
    bool IsPageReady() const override { return hasPage; }
    void ShowPage() override;

    void AskLocation(std::shared_ptr<LocationListener> listener) override;
    Consent GetConsent() const override;
    void AskConsent() override;
    bool HasPermission(const std::string& name) const override;
    void AskPermission(const std::string& name) override;

private:
    struct Question {
        std::string words;
        // Where the answer is kept: 1 for yes, 2 for no
        std::string key;
    };

    void Ask(Question question);
    void AskNext();

    PlayedAdvert kind;
    bool isInTheEU;
    bool hasPage = false;
    Ref<SceneObject> banner;
    std::deque<Question> questions;
};

// The picture. Whoever looks at it until the end has earned the reward.
class AdvertPicture : public Component {
public:
    Ref<UIAnimation> Body;
    Ref<engine::Text> Left;
    Ref<SceneObject> Early;
    Ref<SceneObject> Done;

    void Show(Callback<const Advertising::End&> end);
    void Close();

    DESCRIBE(AdvertPicture, void, Body, Left, Early, Done, Close)

private:
    Routine CountDown();

    Callback<const Advertising::End&> end;
    bool isSeen = false;
};

// A strip that is only there to be seen.
class AdvertBanner : public Component {
public:
    DESCRIBE(AdvertBanner, void)
};

// Asks for something, and takes a no.
class AdvertQuestion : public Component {
public:
    Ref<engine::Text> Words;

    void Ask(const std::string& words, Callback<bool> answered);
    void Yes() { Answer(true); }
    void No() { Answer(false); }

    DESCRIBE(AdvertQuestion, void, Words, Yes, No)

private:
    void Answer(bool isYes);

    Callback<bool> answered;
};
