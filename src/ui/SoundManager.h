#pragma once

#include "base/Names.h"

#include <map>
#include <string>
#include <vector>

namespace engine {
class AudioSource;
class Toggle;
} // namespace engine
class ScreenMusic;

// The one sound player of the game: every sound and all music, by short name.
//
// A sound that begins several times in one step is heard once, so nothing piles up. What is too
// loud beside the others gets its loudness in data/sounds, not another volume in the code.
class SoundManager : public Component {
public:
    Ref<engine::AudioSource> bg_music;
    Ref<engine::Toggle> sound_toggle;
    Ref<engine::AudioSource> Sound_Source;

    // The first one that lives. Reads as none in a scene without sound.
    static Ref<SoundManager> Instance() { return _instance; }

    void Created() override;
    void FirstStep() override { SetSound(); }
    void EachStep() override;

    // Sounds. PlaySound doubles the volume, except for the stamp, and keeps it within 0 to 1.
    void PlaySound(const std::string& name, float volume);
    // As loud as it says.
    void PlaySoundAudioByName(const std::string& name, float volume = 1);
    // The same for what is heard hundreds of times: each time a little higher or lower than the last.
    void PlayTouch(const std::string& name, float volume);
    void PlayComfirmSound() { PlayTouch("按钮2", 0.8f); }
    void PlayGameClickSound() { PlayTouch("按钮2", 0.5f); }
    void PlayMessageSound() { PlaySoundAudioByName("消息提示音", 0.7f); }
    void GainInspoSound() { PlaySoundAudioByName("获得灵感", 0.8f); }
    void GainBultSound() { PlaySoundAudioByName("获得知识2", 1); }
    void CardResultSound() { PlaySoundAudioByName("卡牌结算", 0.8f); }
    void PlayTapSound() { PlayTouch("打字", 0.3f); }
    void PlayAppearSound() { PlayTouch("出现声音2", 0.6f); }
    // Higher with every time that came before it in the same play, or the same chain.
    void PlayHigher(const std::string& name, float volume, int timesBefore);
    void PlayCardEffectSound(int effectsBefore = 0) { PlayHigher("卡牌效果", 1, effectsBefore); }
    void PlayCardSound() { PlayTouch("发牌", 0.6f); }

    // The music of the screens. It fades over into the next, and goes on where it was left.
    void Follow(ScreenMusic& music);
    void Leave(ScreenMusic& music);
    // What the screens are hearing; empty for quiet.
    const std::string& Piece() const { return piece; }

    // Other music, until the screens want something else. Each start ends what the one before still planned.
    void MusicBeggin(const std::string& name, float volume);
    void MusicBegginAndFadeOutAndDestroy(const std::string& name, float volume, float time);
    // At once, or little by little; what is on screen now does not bring it back.
    void StopMusic();
    void FadeOutMusic();
    Routine MusicFadeIn(float volume);
    // Waits for as long as a fade takes, and then begins at once.
    Routine MusicFadeIn();
    // Holds the music for so many seconds, and ends it.
    Routine MusicFadeInAndOut(float volume, float time);
    // How much of the full volume goes in a second.
    Routine MusicFadeOutAndDestroy(float speed = 1);
    Routine ChangeMusic(std::string name, float volume);
    // With a pause between the two
    Routine ChangeMusic(std::string name);

    // The player's switch, kept in the settings.
    void SetSound();
    void SoundMute(bool on);
    void SetUI();

    // For whoever builds on it
    void PlayFootStepSound() { PlaySoundAudioByName("脚步", 0.7f); }
    void PlayTravelSound() { PlaySoundAudioByName("旅行声", 0.7f); }
    void ChangeMusicVolume(float volume);
    void PlayMusicByName(const std::string& name);

    DESCRIBE(SoundManager, void, bg_music, sound_toggle, Sound_Source, PlayComfirmSound, PlayAppearSound,
             (PlaySound, const std::string&, float), (MusicBeggin, const std::string&, float), StopMusic,
             SoundMute)

protected:
    void SetMuted(bool muted);

private:
    // 1 for on, 0 for off; written as on when it was never set.
    int ReadSwitch();
    // What the screens want to hear now
    std::string Wanted() const;
    void StartMusicRoutine(Routine routine);
    Routine Interrupt(std::string name, float volume, float time);
    void StopWhereItIs();

    static inline Ref<SoundManager> _instance;
    Started musicRoutine;
    // On screen now, the newest last.
    std::vector<Ref<ScreenMusic>> screens;
    std::string piece;
    int stepsWanted = 0; // for which they have wanted another
    // Seconds into each clip that was stopped.
    std::map<std::string, double> leftAt;
};
