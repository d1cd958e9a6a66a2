/*
 * Plays a whole game by taps until a given day is over, closing and reopening the program at
 * random moments, and at last compares the final score on the screen with the one worked out from
 * the records. Each session lies between Begin and Quit: only there do the game and the child
 * exist. Within it every pass of LiveThrough makes one tap, chosen by Decide, by Teach or by the
 * child's own fancy. All chance comes from one generator, which also gives each session its seed.
 * The folder holds the saved game, a copy of it from before the session, and the script of the
 * session's taps.
 */
#include "support/LongGame.h"

#include "calendar/GlobalString.h"
#include "calendar/Today.h"
#include "classroom/events/ClassEventOption.h"
#include "classroom/events/TeachingEventBox.h"
#include "classroom/NV_SelectCoursePanel.h"
#include "classroom/NV_SingleCourse.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/TeachPanel.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/Cupboard.h"
#include "support/Decisions.h"
#include "support/LessonPlayer.h"
#include "teacher/Player.h"
#include "ui/PellButton.h"

#include <algorithm>
#include <iostream>
#include <utility>

namespace support {

namespace {

// Some children close the window far more often than others.
constexpr int FewestTapsBetweenQuits = 80;
constexpr int MostTapsBetweenQuits = 400;
// In the same part of a day
constexpr int MostQuits = 3;
// Counted anew in each part of a day. One tap more is taken as proof that the child is stuck, and
// ends the game with a failure.
constexpr int MostTaps = 2000;
constexpr int LinesToTell = 40;
// CheckBooks divides by it: the first class has days 1 to 22, the second begins on day 23.
constexpr int DaysOfAClass = 22;
constexpr int PupilsOfAClass = 6;

// Has a name of its own because Stroll takes it out of the ways on when there is no teacher.
const std::string SkipGuide = "我会了，跳过";

// What leads through a day, the things in the way first.
const std::vector<std::string> WaysOn{"收下",   "信件",         "回家睡觉",      "知道了",     "了解",
                                      "下一份", "结束今天",     "发卷子",        "自由活动",   "送他们上车",
                                      "继续",   "去教室",       SkipGuide,       "收好这封信", "写回信",
                                      "寄出去", "看看最终成绩", "迎接新一届学生"};

// What leads to another place, and up the mountain for whoever has packed something to eat.
const std::vector<std::string> WaysAbout{"上山", "就用它", "继续前进", "该回家了", "出发", "去操场"};

const std::string Provisions = "干馒头";
const std::string ExerciseBook = "作业本";

// The file in the folder that LookForCoveredWords writes and ReadFinds reads.
constexpr const char* Finds = "covered";

// The child must not touch this one at any time, or the saved game would be lost. Going to bed is
// only avoided while it strolls and while it looks for the final score.
const std::string DeleteGame = "Normal/Again";
const std::string GoToBed = "DayEndPanel/Body/Buttons/Yes";

const GameManager& Game() {
    return *GameManager::Instance();
}

// A file with fewer lines is given whole: with 3 lines and a count of 40 the start is 3 - 3 = 0. A
// file that cannot be opened gives an empty text.
std::string LastLines(const std::filesystem::path& file, std::size_t count) {
    std::ifstream stream(file);
    std::vector<std::string> lines;
    for (std::string line; std::getline(stream, line);) lines.push_back(line);
    std::string last;
    for (std::size_t i = lines.size() - std::min(count, lines.size()); i < lines.size(); ++i)
        last += lines[i] + "\n";
    return last;
}

} // namespace

// The parameter has the name of the member and has been moved from, so the body must say
// this->folder. Emptying the store makes the first session start without a saved game; creating it
// also creates the folder itself, into which Begin writes.
LongGame::LongGame(std::uint64_t seed, std::filesystem::path folder)
    : chance(seed), folder(std::move(folder)) {
    std::filesystem::remove_all(this->folder / "store");
    std::filesystem::create_directories(this->folder / "store");
}

// The second session opens the game that was saved last, so the final score is read from what has
// survived a restart. A PlayFailure gets the last taps of its session added; other exceptions pass
// as they are.
LongGame::Ending LongGame::Play(int days) {
    try {
        Begin();
        LiveThrough(days);
        Quit();
        Begin();
        OpenFinalScore();
        // Searches the world, so it has to come before the Quit that destroys it.
        ending.neverPressed = AutoPlayer::NeverPressed(game->GetWorld(), pressed);
        Quit();
    } catch (const PlayFailure& failure) {
        throw PlayFailure(std::string(failure.what()) + "\nThe last taps of " + (folder / "taps").string() +
                          ":\n" + LastLines(folder / "taps", LinesToTell));
    }
    return ending;
}

void LongGame::LiveThrough(int days) {
    // Drawn once for the whole game and used as odds, not as a countdown: with 200, each tap
    // closes the window with a chance of one in 200.
    const int tapsBetweenQuits = FewestTapsBetweenQuits + chance.Below(MostTapsBetweenQuits);
    // The morning, the afternoon or the evening of a day.
    std::pair<int, SaverPoint> now;
    int today = 0, taps = 0, quits = 0, tapsToStroll = 0, dayOfIdea = 0;
    while (Game().Timer.AbsoluteDay <= days) {
        // A new part of the day has begun: the counts start again, and what is done once in each
        // part is done now. A restart within the same part leaves the pair as it was, so nothing
        // is bought twice for that reason.
        if (now != std::pair(Game().Timer.AbsoluteDay, Game().CurrentGameStat)) {
            now = {Game().Timer.AbsoluteDay, Game().CurrentGameStat};
            taps = quits = 0;
            tapsToStroll = chance.Below(mostTapsToStroll);
            if (teacher && Game().CurrentGameStat == SaverPoint::FreeAcion) {
                // Comes before the shop and the afternoon, because it notes how things stood when
                // the free time began.
                ending.NoteAfternoon();
                Obey("shop " + engine::NameOf(*teacher));
                Obey("afternoon " + engine::NameOf(*teacher));
            }
            if (teacher && KnowsTheGame(*teacher) && Player::Instance()->Money > 100 &&
                Owned(ExerciseBook) < 3)
                Obey("buy " + ExerciseBook);
            if (Player::Instance()->Money > 50 && Owned(Provisions) == 0) Obey("buy " + Provisions);
        }
        // The day only counts when it is later than any before. If a restart leads back to an
        // earlier day, its diary is not written a second time.
        if (Game().Timer.AbsoluteDay > today) {
            today = Game().Timer.AbsoluteDay;
            CheckBooks();
            WriteDiary();
        }
        // Sets the wishes anew before each tap. With 5 taps to stroll, taps 1 to 5 look around and
        // the sixth wants to get on; with 0 there is no stroll.
        Stroll(++taps <= tapsToStroll);
        // One tap in eight is a whim even with a teacher, and every second one without. Otherwise
        // the child taps something only when neither a decision nor a lesson has used up this
        // pass.
        if (chance.Below(teacher ? 8 : 2) == 0 || (!Decide() && !Teach())) child->TapSomething();
        ++ending.taps;
        if (isAttentive) LookForCoveredWords();
        const ClassEventManager& missions = *ClassEventManager::Instance();
        // An idea is done when there was a new one and none is left. The exchange comes last, so
        // the day is marked only then, and the later taps of that day don't count it again.
        if (missions.NewMissionThisTurn && missions.CurrentMissions.empty() &&
            std::exchange(dayOfIdea, today) != today)
            ++ending.ideas;
        ending.mostTaps = std::max(ending.mostTaps, taps);
        if (taps > MostTaps) throw PlayFailure("there is no way on; one reads:\n" + game->Texts());
        // The count is asked first: after three restarts in one part of a day the window stays
        // open until the next part.
        if (quits < MostQuits && chance.Below(tapsBetweenQuits) == 0) {
            Quit();
            Begin();
            ++quits;
        }
    }
    // The loop ends as soon as the day is past the last one, before that day's own entry. With 66
    // days, day 67 is written here.
    WriteDiary();
}

// Builds both lists from the beginning each time, so that what is put in front for one tap doesn't
// pile up over the next ones.
void LongGame::Stroll(bool on) {
    child->waysOn = on ? WaysAbout : WaysOn;
    // Who reads nothing doesn't read that either, and meets the guide of the first lesson.
    if (!teacher) std::erase(child->waysOn, SkipGuide);
    child->avoided = {DeleteGame};
    if (on) child->avoided.insert(GoToBed);
    if (teacher) {
        // Avoiding the two other papers leaves the child only the one that suits this teacher.
        // Without a teacher it may touch any.
        const TermExam::Difficulty paper = PaperFor(*teacher);
        if (paper != TermExam::Hard) child->avoided.insert("Options/Hard");
        if (paper != TermExam::Normal) child->avoided.insert("Options/Middle");
        if (paper != TermExam::Easy) child->avoided.insert("Options/Easy");
    }
    // Who loves the lessons goes on after them; who loves the village does so every other day.
    if (on && teacher && KnowsTheGame(*teacher) &&
        (*teacher != Teacher::Countryman || Game().Timer.Day % 2 == 0))
        child->waysOn.insert(child->waysOn.begin(), {"就这样", "补课"});
    // A known teacher sees the parents on a free day.
    const Today& today = *Today::Instance();
    if (on && teacher && Player::Instance()->Fame > 200 && today.Timer.CheckIsVacationDay() &&
        today.CheckGlobalTime(GlobalString::家访过了, 1))
        child->waysOn.insert(child->waysOn.begin(), "家访");
    // Who has saved something has the school repaired.
    if (on && teacher && Player::Instance()->Money > 800) child->waysOn.insert(child->waysOn.begin(), "修葺");
}

// Asks for one screen after the other: the choice of a course, the homework, the number of plays.
// An open course panel settles the answer alone, even when its tap fails.
bool LongGame::Decide() {
    if (!teacher) return false;
    const engine::World& world = game->GetWorld();
    if (const auto* choice = world.Find<NV_SelectCoursePanel>()) {
        const std::vector<NV_Course> offers = StudentAndCourseManager::Instance()->GetOfferedCourses();
        const std::string course = CourseFor(*teacher, offers).CourseName;
        // Choosing a course takes two passes: the first taps its card, and once that is selected
        // the next taps the button to begin.
        if (choice->CurrentSelect && choice->CurrentSelect->thisCourse.CourseName == course)
            return child->Tap(choice->BeggingClassBtn->Object());
        const auto card = std::ranges::find(choice->courses, course, [](const Ref<NV_SingleCourse>& each) {
            return each->thisCourse.CourseName;
        });
        return card != choice->courses.end() && child->Tap((*card)->Object());
    }
    if (const auto* board = world.Find<TeachingEventBox>()) {
        const int sheets = HomeworkToday(*teacher);
        for (const Ref<ClassEventOption>& each : board->eventOptions)
            if (each->Object().IsActive() && SheetsOf(*each->thisOption) == sheets)
                return child->Tap(each->Object());
    }
    const std::string plays = "出牌 " + std::to_string(PlaysToday(*teacher)) + " 次";
    // Obey tells nothing of its success, so whether the button can be tapped has to be asked
    // before.
    if (!world.Find<TeachPanel>() || !game->CanTap(plays)) return false;
    Obey("tap " + plays);
    return true;
}

// Makes one tap and remembers nothing: the next pass looks at the table again and goes on from
// there. The left button plays the laid cards, the right one discards them.
bool LongGame::Teach() {
    const PlayCardsArea* board = game->GetWorld().Find<PlayCardsArea>();
    if (!board || CardGameManager::Instance()->gameStat != GameStat::SelectCard) return false;
    const CardTable& table = CardGameManager::Instance()->table;
    const DealtCards& laid = table.laid;
    // False when the card has no display on the board; the caller then taps something else.
    const auto tap = [&](const std::shared_ptr<DealtCard>& card) {
        const CardDisplay* display = board->cardAreas->Find(*card);
        return display && child->Tap(display->Object());
    };
    // Without a teacher cards are laid at random until the slots are full or the hand is empty,
    // and then played.
    if (!teacher) {
        if (table.CheckCardSlotIsFull() || table.hand.empty()) return child->Tap(board->LeftBtn->Object());
        return tap(table.hand[chance.Below(static_cast<int>(table.hand.size()))]);
    }
    const LessonPlayer::Move move = LessonPlayer().NextMove();
    // Compares the pointers, so two cards with the same face are still two. The test refers to the
    // cards it is given, which must outlive it.
    const auto isIn = [](const DealtCards& cards) {
        return [&](const auto& card) { return std::ranges::find(cards, card) != cards.end(); };
    };
    // Takes back what doesn't belong before laying what is missing. For a move of A and B with A
    // and C laid, the passes tap C, then B, then the button.
    const auto wrong = std::ranges::find_if_not(laid, isIn(move.cards));
    if (wrong != laid.end()) return tap(*wrong);
    const auto missing = std::ranges::find_if_not(move.cards, isIn(laid));
    if (missing != move.cards.end()) return tap(*missing);
    return child->Tap((move.isDiscard ? board->RightBtn : board->LeftBtn)->Object());
}

void LongGame::LookForCoveredWords() {
    // Each arrangement of texts is searched once in the whole game, restarts included, since the
    // search is slow.
    if (!arrangementsSeen.insert(ArrangementOfTexts(game->GetWorld())).second) return;
    script << "covered" << std::endl;
    for (const CoveredWords& each : FindCoveredWords(*game)) {
        // Only the first find of a kind is kept and gets a picture.
        if (std::ranges::count(finds, each.Kind(), &CoveredWords::Kind) > 0) continue;
        const std::filesystem::path picture =
            folder / ("covered-" + std::to_string(finds.size() + 1) + ".png");
        game->Shot(picture);
        finds.push_back({each, Game().Timer.AbsoluteDay, picture});
        // Writes the whole list again at each find, so that the file is complete even if the game
        // fails later.
        std::ofstream(folder / Finds) << engine::WriteJson(engine::ToJson(finds));
    }
}

// A file that is missing or empty means that nothing was found.
std::vector<LongGame::Find> LongGame::ReadFinds(const std::filesystem::path& folder) {
    std::ifstream file(folder / Finds);
    const std::string text{std::istreambuf_iterator<char>(file), {}};
    return text.empty() ? std::vector<Find>() : engine::FromJson<std::vector<Find>>(engine::ParseJson(text));
}

// Called once for each new day. Most days match nothing here. Mornings and nights are not noted in
// such a game, so its memoirs have no learning.
void LongGame::WriteDiary() {
    const TimeProcess today = Game().Timer.GetCurrentDayTimeProcess();
    if (today == TimeProcess::考试日) ending.NotePapers();
    if (today == TimeProcess::假期第一天) ending.NoteExam();
    if (today == TimeProcess::中考日) ending.NoteCourses();
    if (today == TimeProcess::新游戏第一天) ending.NoteFarewell();
}

void LongGame::Begin() {
    // The old copy must go first, for copying without options fails on a file that is there
    // already. The new one is made before the game starts, so that the script can be played again
    // from the same state.
    std::filesystem::remove_all(folder / "before");
    std::filesystem::copy(folder / "store", folder / "before");
    ++ending.sessions;
    const auto seed = static_cast<std::uint64_t>(chance.Below(1'000'000));
    script = std::ofstream(folder / "taps");
    script << "# In this folder: cp -r before again; drive --seed " << seed << " --store again < taps\n";

    game.emplace(GamePlayer::Options{.store = folder / "store", .seed = seed, .title = true});
    child.emplace(*game, chance.Next());
    child->script = &script;
    child->isHasty = !teacher;
    // A game that was closed before anything was saved begins once more from the start.
    Obey(Game().HasSavedGame() ? "continue" : "tap 新的开始");
}

// The line is written and flushed before the game obeys, so the script also holds the line at
// which a game breaks down.
void LongGame::Obey(const std::string& line) {
    script << line << std::endl;
    game->Obey(line, std::cout);
}

// The buttons and the hours are gathered while the child and the world still exist. The child
// plays through the game and therefore goes first. Errors are counted last, so those logged while
// closing count too.
void LongGame::Quit() {
    for (const auto& [button, times] : child->Pressed()) pressed.insert(button);
    ending.hours += static_cast<float>(game->GetWorld().Now()) * engine::StepTime / 3600;
    child.reset();
    game.reset();
    if (engine::log::ErrorCount() > 0) throw PlayFailure("the game logged an error");
}

// Too many children are as wrong as too few. On day 22 the division gives 21 / 22 = 0 classes, on
// day 23 it gives 1 and 6 children, on day 45 it gives 2 and 12.
void LongGame::CheckBooks() const {
    const SchoolRecords& records = *SchoolRecords::Instance();
    const int classesGone = (Game().Timer.AbsoluteDay - 1) / DaysOfAClass;
    if (records.studentMiddleExamResultList.size() != static_cast<std::size_t>(classesGone) * PupilsOfAClass)
        throw PlayFailure(std::to_string(classesGone) + " classes have left, and the record book has " +
                          std::to_string(records.studentMiddleExamResultList.size()) + " children");
}

void LongGame::OpenFinalScore() {
    child->avoided = {DeleteGame, GoToBed};
    child->waysOn = WaysOn;
    child->waysOn.insert(child->waysOn.begin(), {"毕业纪念册", "办公室", "去操场"});
    child->PlayUntil([&] { return game->Sees("目前最高分"); }, 1800, "the record book is not found");
    game->Tap("结局");
    game->Tap("看看最终成绩");
    const std::string heading = "你获得的总分：";
    game->Until(heading);
    const std::string texts = game->Texts();
    // Works out the score that the number on the screen is compared with, so it has to come before
    // the comparison.
    ending.Close();
    // Reads the digits right behind the heading and stops at the first other character. The wait
    // above makes sure that the heading is there to be found.
    if (std::stoi(texts.substr(texts.find(heading) + heading.size())) != ending.score)
        throw PlayFailure("the final score is wrong");
    game->Tap("#Close");
    game->Wait(2);
}

} // namespace support
