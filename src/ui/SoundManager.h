#pragma once

#include "base/Names.h"

#include <string>

namespace engine {
class AudioSource;
class Toggle;
} // namespace engine

// The one sound player of the game: every sound and all music, by short name.
class SoundManager : public Component {
public:
    Ref<engine::AudioSource> bg_music;
    Ref<engine::Toggle> sound_toggle;
    Ref<engine::AudioSource> Sound_Source;

    // The first one that lives. Reads as none in a scene without sound.
    static Ref<SoundManager> Instance() { return _instance; }

    void Created() override;
    void FirstStep() override { SetSound(); }

    // Sounds. PlaySound doubles the volume, except for the stamp, and keeps it within 0 to 1.
    void PlaySound(const std::string& name, float volume);
    void PlaySoundAudioByName(const std::string& name, float volume = 1);
    void PlayComfirmSound() { PlaySoundAudioByName("按钮2", 0.8f); }
    void PlayGameClickSound() { PlaySoundAudioByName("按钮2", 0.5f); }
    void PlayWechatSound() { PlaySoundAudioByName("微信提示音", 0.7f); }
    void PlayFootStepSound() { PlaySoundAudioByName("脚步", 0.7f); }
    void PlayTravelSound() { PlaySoundAudioByName("旅行声", 0.7f); }
    void GainInspoSound() { PlaySoundAudioByName("获得灵感", 0.8f); }
    void GainBultSound() { PlaySoundAudioByName("获得知识2", 1); }
    void CardResultSound() { PlaySoundAudioByName("卡牌结算", 0.8f); }
    void PlayTapSound() { PlaySoundAudioByName("打字", 0.3f); }
    void PlayAppearSound() { PlaySound("出现声音2", 0.3f); }
    void PlayCardEffectSound() { PlaySound("小丑牌2", 1); }
    void PlayCardSound() { PlaySound("发牌", 0.3f); }

    // Music. Each start ends what the one before still had in mind.
    void MusicBeggin(const std::string& name, float volume);
    void MusicBegginAndFadeOutAndDestroy(const std::string& name, float volume, float time);
    void ChangeMusicVolume(float volume);
    void StopMusic();
    void PlayMusicByName(const std::string& name);
    Routine MusicFadeIn(float volume);
    Routine MusicFadeInAndOut(float volume, float time);
    Routine MusicFadeOutAndDestroy();
    Routine MusicFadeIn();
    Routine ChangeMusic(std::string name);

    // The player's switch, kept in the settings.
    void SetSound();
    void SoundMute(bool on);
    void SetUI();

    DESCRIBE(SoundManager, void, bg_music, sound_toggle, Sound_Source, PlayComfirmSound, PlayAppearSound,
             (PlaySound, const std::string&, float), (MusicBeggin, const std::string&, float), StopMusic,
             SoundMute)

private:
    // 1 for on, 0 for off; written as on when it was never set.
    int ReadSwitch();
    void SetMuted(bool muted);
    void PlayFromTheBeginning();
    // Puts another clip into the music source; whatever a routine still planned for the old one is off.
    void StartMusicRoutine(const std::string& name, Routine routine);

    static inline Ref<SoundManager> _instance;
    Started musicRoutine;
};
