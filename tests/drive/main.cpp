// The test player, for a person or a script.

#include "engine/Log.h"
#include "support/Gallery.h"
#include "support/GamePlayer.h"

#include <iostream>

namespace {

// Printed by --help. The options are told apart in main and the command lines in GamePlayer::Obey,
// so a change to either has to be repeated here by hand.
constexpr const char* Help =
    R"(Plays the shipped game without a window, obeying the lines of standard input. Ends with 1 at the first line
that cannot be done.

    tap TEXT, tap #ObjectName      press X Y      hold SECONDS X Y      drag X1 Y1 X2 Y2 SECONDS
    read TEXT                      turns pages until the text can be tapped, and taps it
    wait SECONDS      until TEXT      texts      tree      shot FILE.png
    covered            prints which words cannot be read whole, and what lies on them
    window WIDTH HEIGHT            plays in a window of another shape from now on
    play               plays or changes cards in a lesson, as a sensible beginner does
    shop, shop Beginner            spends the inspiration as who knows the game, or as a beginner
    afternoon Beginner             spends the beginning of the free time so
    buy GOOD           one of it, as at the market
    tool NAME          one more teaching tool
    event TITLE                    tells an event of data/events, as the classroom does
    meeting TITLE      meets a child doing that
    errand NAME                    goes to whoever asks for it today, with what it takes in the bag
    game 拔河          the class plays it in the yard
    tutor 1 3          the first and the third child of the class stay after school
    ill 1 3            falls ill
    visit 2            stands at the door of the second one
    exam; graduation   the year, or the third one, ends
    night, night 2                 tells the evening of the class, after so many sheets of homework
    lesson             begins one, with the cards dealt
    open SCREEN        as BeikePanel      place NAME      goes there in free time: place 湖边
    restart; continue              goes on with the saved game, and fails if anything of it is lost

    --store FOLDER    where it saves; otherwise in a folder that goes away afterwards
    --seed NUMBER     another game than the usual one
    --by-hand         says which line cannot be done, and goes on
    --gallery         opens the pages that show every animation, text effect, bar, list and sound
    --debug           with the strip of helpers, as the game itself
)";

} // namespace

// Reads the options, then hands standard input line by line to one player until the input ends.
// The exit status is 1 if a failure gets out of the loop or if anything was logged as an error,
// otherwise 0.
int main(int count, char** values) {
    support::GamePlayer::Options options;
    options.title = true;
    bool gallery = false, byHand = false;
    for (int i = 1; i < count; ++i) {
        const std::string option = values[i];
        if (option == "--store" && i + 1 < count) {
            options.store = values[++i];
        } else if (option == "--seed" && i + 1 < count) {
            // Text without leading digits counts as seed 0, for strtoull reports no failure here.
            options.seed = std::strtoull(values[++i], nullptr, 10);
        } else if (option == "--help") {
            std::cout << Help;
            return 0;
        } else if (option == "--by-hand") {
            byHand = true;
        } else if (option == "--gallery") {
            gallery = true;
        } else {
            // Whatever is not known here goes on to the game, --debug among it. So does a --store
            // or --seed that stands last, because it has no value to take.
            options.arguments.push_back(option);
        }
    }
    // Stands in for a command until the first one is read, so a failure while the player or the
    // gallery is being set up is reported as "start: ...".
    std::string line = "start";
    try {
        support::GamePlayer player(options);
        if (gallery) support::OpenGallery(player.GetWorld());
        while (std::getline(std::cin, line)) {
            try {
                player.Obey(line, std::cout);
            } catch (const std::exception& failure) {
                // Without --by-hand the failure goes on to the outer handler and ends the run.
                // With it the message joins the normal output, flushed at once, and the next line
                // is read; such a failure does not by itself change the exit status.
                if (!byHand) throw;
                std::cout << line << ": " << failure.what() << std::endl;
            }
        }
    } catch (const std::exception& failure) {
        // What the earlier lines printed has to come out before the error when both streams end in
        // the same place.
        std::cout << std::flush;
        std::cerr << line << ": " << failure.what() << "\n";
        return 1;
    }
    // Even when every line was obeyed, a logged error makes the run fail.
    return engine::log::ErrorCount() == 0 ? 0 : 1;
}
