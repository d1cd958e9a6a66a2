#include "Instruments.h"

#include <algorithm>
#include <cstdlib>
#include <fcntl.h>
#include <fstream>
#include <iterator>
#include <spawn.h>
#include <sstream>
#include <sys/wait.h>

extern char** environ;

namespace {

using Command = std::vector<std::string>;

Command Words(const std::string& text) {
    std::istringstream stream(text);
    return {std::istream_iterator<std::string>(stream), {}};
}

Command operator+(Command command, const Command& more) {
    command.insert(command.end(), more.begin(), more.end());
    return command;
}

Command operator+(Command command, const std::filesystem::path& file) {
    return command + Command{file};
}

const Command rawSound = Words("-t f32 -r 44100 -c 2");
static_assert(sampleRate == 44100);

} // namespace

Instruments::Instruments(std::filesystem::path recipe, std::filesystem::path soundfont)
    : recipe(std::move(recipe)), soundfont(std::move(soundfont)) {
    std::string name = (std::filesystem::temp_directory_path() / "sound-XXXXXX").string();
    if (!mkdtemp(name.data())) throw std::runtime_error("cannot make a temporary folder");
    folder = name;
    // fluidsynth's idle threads would wait on a busy processor.
    setenv("OMP_NUM_THREADS", "1", 1);
}

Instruments::~Instruments() {
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
}

Sound Instruments::Play(const Layer& layer) {
    // Filters ring above the level of what they are given: the wave leaves them room.
    SoxWords words = layer.sox;
    words.insert(std::find_if(words.begin() + 1, words.end(), IsSoxEffect), {"vol", "0.1"});
    // A wave without a length would never end.
    const int longest = 240;
    Run(Words("sox -R -r 44100 -c 2 -n") + rawSound + (folder / "out") + words +
            Words("trim 0 " + std::to_string(longest)),
        layer.line);
    Sound sound = Load();
    if (sound.frames.size() >= Frames(longest)) throw RecipeError(recipe, layer.line, "does not end");
    return sound;
}

Sound Instruments::PlayTune(const std::string& abc, int line) {
    // Comment lines stand in for the recipe above the tune: abc2midi then counts lines as the recipe does.
    std::ofstream file(folder / "tune.abc");
    for (int i = 1; i < line; ++i) file << "%\n";
    file << abc;
    file.close();
    std::istringstream report(Run({"abc2midi", folder / "tune.abc", "-o", folder / "tune.mid"}, line));
    for (std::string text; std::getline(report, text);) {
        // Its warnings are of bars that are too long or too short: wrong notes, too.
        int badLine;
        if (std::sscanf(text.c_str(), "%*s in line-char %d", &badLine) == 1)
            throw RecipeError(recipe, badLine, text.substr(text.find(" : ") + 3));
    }
    // Reverb and chorus are the recipe's business. The player's own settings of fluidsynth stay out of it.
    Run(Words("fluidsynth -f /dev/null -niq -R 0 -C 0 -g 0.4 -r 44100 -O float -T raw -F") +
            (folder / "out") + soundfont + (folder / "tune.mid"),
        line);
    return Load();
}

Sound Instruments::Through(const SoxWords& effects, Sound sound, int line) {
    if (effects.empty()) return sound;
    sound.Amplify(0.1 / std::max(sound.Peak(), 1e-6));
    Store(sound);
    Run(Words("sox -R") + rawSound + (folder / "in") + rawSound + (folder / "out") + effects, line);
    return Load();
}

void Instruments::Save(const Sound& sound, int channels, const std::filesystem::path& file) {
    // Written beside the others and then moved, so that a stopped build leaves no half file.
    Store(sound);
    std::filesystem::path unfinished = file;
    unfinished += ".part";
    Run(Words("sox -R") + rawSound + (folder / "in") + Words("-t ogg -C 4 -c " + std::to_string(channels)) +
            unfinished,
        0);
    std::filesystem::rename(unfinished, file);
}

// Returns what the program said.
std::string Instruments::Run(std::vector<std::string> command, int line) {
    std::vector<char*> arguments;
    for (std::string& word : command) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    const std::string log = folder / "log";
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_addopen(&actions, 0, "/dev/null", O_RDONLY, 0);
    posix_spawn_file_actions_addopen(&actions, 1, log.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
    posix_spawn_file_actions_adddup2(&actions, 1, 2);
    pid_t process;
    int failure = posix_spawnp(&process, command[0].c_str(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    if (failure) throw std::runtime_error("cannot start " + command[0] + "; is it installed?");

    int status = 0;
    waitpid(process, &status, 0);
    std::ostringstream said;
    said << std::ifstream(log).rdbuf();
    if (status != 0 || said.str().find("clipped") != std::string::npos)
        throw RecipeError(recipe, line, command[0] + " failed: " + said.str());
    return said.str();
}

Sound Instruments::Load() const {
    Sound sound;
    std::filesystem::path file = folder / "out";
    sound.frames.resize(std::filesystem::file_size(file) / sizeof(Frame));
    std::ifstream(file, std::ios::binary)
        .read(reinterpret_cast<char*>(sound.frames.data()), sound.frames.size() * sizeof(Frame));
    return sound;
}

void Instruments::Store(const Sound& sound) const {
    std::ofstream file(folder / "in", std::ios::binary);
    file.write(reinterpret_cast<const char*>(sound.frames.data()), sound.frames.size() * sizeof(Frame));
    if (!file.flush()) throw std::runtime_error("cannot write to the temporary folder");
}
