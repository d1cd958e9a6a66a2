#pragma once

#include "base/Names.h"
#include "services/Advertising.h"
#include "services/ServiceSettings.h"

namespace engine {
class Text;
}
class UIAnimation;

// Shows a short picture where a network would show a video.
class PlayedAdvertising : public Advertising {
public:
    explicit PlayedAdvertising(PlayedAdvert kind) : kind(kind) {}

    bool IsReady() const override { return kind != PlayedAdvert::Missing; }
    void Show(const std::string& sceneName, Callback<const End&> end) override;

private:
    PlayedAdvert kind;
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
