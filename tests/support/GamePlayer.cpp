/*
 * Plays the game by script. Boot starts a world in a store folder, PlaceOf turns a text or an
 * object name into a point on the canvas, and Press and its kin move the pointer there and step
 * the world so that the game can react. Obey reads one line, splits off the verb and hands the
 * rest to these methods or to the helpers for lessons, shops, visits and nights. Game time passes
 * only through steps of the world, so limits are counted in steps and not in real time. What
 * cannot be done is thrown as PlayFailure with the reason in its text.
 */
#include "support/GamePlayer.h"

#include "base/ManagerOfManagers.h"
#include "base/Program.h"
#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "cards/CardGameManager.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "day/GameManager.h"
#include "day/GameSaverNew.h"
#include "engine/Canvas.h"
#include "engine/Pointer.h"
#include "goods/InventoryManager.h"
#include "pupils/IllnessManager.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "services/Services.h"
#include "support/Classroom.h"
#include "support/CoveredWords.h"
#include "support/LessonPlayer.h"
#include "support/Neighbour.h"
#include "support/Shopper.h"
#include "support/SpareTime.h"
#include "support/Viewer.h"
#include "ui/PellButton.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameSceanManager.h"
#include "visits/HomeVisits.h"

#include <algorithm>
#include <cstdlib>
#include <ostream>
#include <sstream>

using namespace engine;

namespace support {

namespace {

// Both limits are seconds of game time, which StepsOf turns into steps. The shorter one also
// bounds the wait for dealt cards in PlayCards.
constexpr float LongestForTap = 10;
constexpr float LongestForText = 60;

// The words of a line; the last one takes the rest.
std::vector<std::string> Words(const std::string& line, std::size_t most) {
    std::istringstream stream(line);
    std::vector<std::string> words;
    // The count is tested before the stream is read, so no word is taken out and then dropped.
    // With most at 2, "tap go home" gives "tap" and "go home"; blanks inside or behind the last
    // part stay in it.
    for (std::string word; words.size() + 1 < most && stream >> word;) words.push_back(word);
    std::string rest;
    std::getline(stream >> std::ws, rest);
    if (!rest.empty()) words.push_back(rest);
    return words;
}

float Number(const std::vector<std::string>& words, std::size_t index) {
    if (index >= words.size()) throw PlayFailure("a number is missing");
    char* end = nullptr;
    const float number = std::strtof(words[index].c_str(), &end);
    // The number has to fill the whole word, so "1.5s" is refused. An empty word would pass as 0,
    // but Words puts none into its list.
    if (*end != '\0') throw PlayFailure("\"" + words[index] + "\" is no number");
    return number;
}

// Of the class, from 1
const std::shared_ptr<StudentInfoNew>& PupilAt(const std::vector<std::string>& words, std::size_t index) {
    // Taking 1 off makes the first pupil index 0. A 0 wraps round to the largest size_t, which
    // at() refuses.
    return StudentAndCourseManager::Instance()->GetCurretnGenerationStudent().at(
        static_cast<std::size_t>(Number(words, index)) - 1);
}

Teacher ReadTeacher(const std::string& name) {
    const auto teacher = engine::ValueOf<Teacher>(name);
    if (!teacher) throw PlayFailure("\"" + name + "\" is no kind of teacher");
    return *teacher;
}

// The topmost first.
std::vector<SceneObject*> ObjectsNamed(std::string_view name, World& world) {
    std::vector<SceneObject*> found;
    // A stack walks the tree with parents before children. An object that is not active is dropped
    // with all that lies below it, since its children are never pushed.
    std::vector<SceneObject*> open{&world.Root()};
    while (!open.empty()) {
        SceneObject* object = open.back();
        open.pop_back();
        if (!object->IsActive()) continue;
        // Each find goes to the front, so the object met last comes out first: if siblings A and B
        // both match, the result is B, A.
        if (object->name == name) found.insert(found.begin(), object);
        // Pushed from last to first, so that the first child is popped first and the walk keeps
        // the order of the tree.
        for (int i = object->ChildCount() - 1; i >= 0; --i) open.push_back(&object->Child(i));
    }
    return found;
}

// Those with exactly this text come before those that only contain it.
std::vector<SceneObject*> ObjectsThatShow(std::string_view text, World& world) {
    std::vector<SceneObject*> exact, containing;
    for (const SeenText& seen : VisibleTexts(world)) {
        if (seen.text == text) {
            exact.push_back(seen.object);
        } else if (seen.text.find(text) != std::string::npos) {
            containing.push_back(seen.object);
        }
    }
    // Within both groups the order of VisibleTexts is kept. Asked for "Go", a text "Go" wins over
    // "Go home" even when that one was seen earlier.
    exact.insert(exact.end(), containing.begin(), containing.end());
    return exact;
}

// Holds what the managers would save now against the pairs that were saved, key by key, and throws
// at the first that is absent or different. It makes sense only once the saved game has been
// loaded.
void CheckNothingIsLost(const std::vector<SaverKeyValuePairs>& saved) {
    // A morning begins in the office, wherever the teacher fell asleep.
    const bool isMorning = GameManager::Instance()->CurrentGameStat == SaverPoint::Morning;
    for (const SaverEntry& now : ManagerOfManagers::Instance()->GetAllSaverDatas()) {
        if (now.type != SaverType::CurrentGame || (isMorning && now.key == "GameSceanSaver")) continue;
        const auto before = std::ranges::find(saved, now.key, &SaverKeyValuePairs::key);
        if (before == saved.end()) throw PlayFailure(now.key + " was not saved");
        if (before->data == now.value) continue;
        const auto difference = std::ranges::mismatch(before->data, now.value).in1 - before->data.begin();
        // Shows up to 80 characters before the first difference and 80 from it on. The subtraction
        // is signed, so a difference at 30 starts at 0 and one at 200 starts at 120. The start is
        // never past the end of either text, because mismatch stops with the shorter one.
        const std::size_t from = std::max<std::ptrdiff_t>(0, difference - 80);
        throw PlayFailure(now.key + " was saved as\n" + before->data.substr(from, 160) + "\nand is now\n" +
                          now.value.substr(from, 160));
    }
}

} // namespace

GamePlayer::GamePlayer(Options given) : options(std::move(given)) {
    // Noted before the folder is made, because from then on options.store is filled and no longer
    // tells whose folder it is. Boot makes no folder itself, so a restart finds the same saves.
    ownStore = options.store.empty();
    if (ownStore) {
        std::string name = (std::filesystem::temp_directory_path() / "brookside-XXXXXX").string();
        // mkdtemp writes the final name over the X characters, so it needs a string of its own
        // that can be changed.
        if (!mkdtemp(name.data())) throw PlayFailure("no folder can be made for the store");
        options.store = name;
    }
    Boot();
}

GamePlayer::~GamePlayer() {
    // The world closes first, while its folder still exists. A store given by the caller is left
    // where it is.
    world.reset();
    std::error_code ignored;
    // The error code takes up a failed removal; an exception leaving a destructor would end the
    // program.
    if (ownStore) std::filesystem::remove_all(options.store, ignored);
}

void GamePlayer::Boot() {
    std::string error;
    ProgramOptions program = ProgramOptions::Read(options.arguments, error);
    if (!error.empty()) throw PlayFailure(error);
    // Store and seed are set after the arguments are read, so they win over whatever those say.
    program.store = options.store;
    program.seed = options.seed;
    world = std::make_unique<World>();
    if (!BeginGame(*world, program)) throw PlayFailure("the game does not start");
    // Nobody's browser opens while the game is played by hand or by itself.
    world->Get<Services>().browser = [](const std::string&) {};
    world->Step();
    if (options.title) return;
    UIManager::Instance()->DestroyPanel("LoadGamePanel");
    world->Step();
}

void GamePlayer::Restart() {
    // The old world has to be gone before Boot makes the next. Without this line the assignment in
    // Boot would build the new world while the old one still lives, and both would share one
    // store.
    world.reset();
    Boot();
}

void GamePlayer::Continue() {
    const SaverManager& saver = *SaverManager::Instance();
    // A copy, taken before the tap, because the game may save again as soon as it goes on. The
    // pending night is read now for the same reason. The title must be on the screen, so this
    // belongs to a player made with Options::title.
    const std::vector<SaverKeyValuePairs> saved = saver.CurrentGameSaveFile.valuePairs;
    const bool isNight = saver.GetCurrentGameSaver<GameSaverNew>("GameManager")->IsNightPending;
    Tap("继续");
    Wait(0.1f);
    // A night that was interrupted has passed now, and was saved again.
    CheckNothingIsLost(isNight ? saver.CurrentGameSaveFile.valuePairs : saved);
}

void GamePlayer::Wait(float seconds) {
    world->Steps(static_cast<int>(StepsOf(seconds)));
}

void GamePlayer::WaitFor(const std::function<bool()>& condition, float longest, const std::string& what) {
    // The condition is tested before the first step and once more after the last one. What is true
    // already costs no time, and a limit of 0 still gets one look.
    for (std::uint64_t steps = 0; !condition(); ++steps) {
        if (steps >= StepsOf(longest)) throw PlayFailure(what);
        world->Step();
    }
}

bool GamePlayer::Sees(std::string_view text) const {
    for (const SeenText& seen : VisibleTexts(*world)) {
        if (seen.text.find(text) != std::string::npos) return true;
    }
    return false;
}

void GamePlayer::Until(std::string_view text) {
    WaitFor([&] { return Sees(text); }, LongestForText, "\"" + std::string(text) + "\" does not appear");
}

// Where a press would reach the target.
Vec2 GamePlayer::PlaceOf(std::string_view target, std::string& why) const {
    const std::vector<SceneObject*> candidates =
        target.starts_with('#') ? ObjectsNamed(target.substr(1), *world) : ObjectsThatShow(target, *world);
    // The reason is also the verdict: callers take the place as valid when it is empty, and the
    // returned point means nothing otherwise. When several candidates fail, the reason of the last
    // one remains.
    why = "is not there";
    const Pointer& pointer = world->Get<Pointer>();
    for (SceneObject* candidate : candidates) {
        // The object that shows a text need not be the one that takes the tap, so the place is
        // sought on the candidate but has to reach its taker.
        const SceneObject* taker = TakerOfClicks(*candidate);
        if (!taker) {
            why = "takes no taps";
            continue;
        }
        if (const std::optional<Vec2> place = PlaceToPress(*candidate, *taker)) {
            why.clear();
            return *place;
        }
        // No free place was found. The centre is looked at just to name what lies in the way.
        const SceneObject* topmost = pointer.TopmostAt(candidate->RectOnCanvas().Center());
        why = topmost ? "is covered by " + topmost->Path() : "does not catch the pointer";
    }
    return {};
}

void GamePlayer::Tap(std::string_view target) {
    std::string why;
    Vec2 place;
    // The place is sought afresh at each step, since the target may still be moving, covered or
    // not yet there. No step lies between finding it and pressing, so it cannot move away in
    // between.
    for (std::uint64_t steps = 0;; ++steps) {
        place = PlaceOf(target, why);
        if (why.empty()) break;
        if (steps >= StepsOf(LongestForTap)) throw PlayFailure("\"" + std::string(target) + "\" " + why);
        world->Step();
    }
    // PlaceOf answers in canvas coordinates, while Press counts from the top left and converts
    // back.
    Press(ToTopLeft(place));
}

bool GamePlayer::CanTap(std::string_view target) const {
    std::string why;
    // One look without waiting; the place itself is not needed, just whether a reason against it
    // was given.
    PlaceOf(target, why);
    return why.empty();
}

std::string GamePlayer::ReadTo(const std::vector<std::string>& targets) {
    // The limit is set on the world's clock because both the press and the wait below use up
    // steps.
    const std::uint64_t end = world->Now() + StepsOf(LongestForText);
    while (world->Now() < end) {
        // Earlier targets win when several can be tapped at once. The list must not be empty,
        // since the failure below names its first entry.
        for (const std::string& target : targets) {
            if (CanTap(target)) return target;
        }
        // Above everything, also the blackboard with its cards.
        Press({CanvasWidth / 2, 6});
        Wait(0.2f);
    }
    throw PlayFailure("there is no way to \"" + targets.front() + "\"; one reads:\n" + Texts());
}

std::string GamePlayer::ReadAndTap(const std::vector<std::string>& targets) {
    std::string target = ReadTo(targets);
    Tap(target);
    return target;
}

void GamePlayer::Press(Vec2 point) {
    Pointer& pointer = world->Get<Pointer>();
    pointer.Move(FromTopLeft(point));
    // Press and release fall into the same step, which makes a tap; Hold lets time pass between
    // them. The two steps afterwards give the game a chance to react before the caller looks
    // again.
    pointer.Press();
    pointer.Release();
    world->Steps(2);
}

void GamePlayer::Hold(float seconds, Vec2 point) {
    Pointer& pointer = world->Get<Pointer>();
    pointer.Move(FromTopLeft(point));
    pointer.Press();
    Wait(seconds);
    pointer.Release();
    world->Step();
}

void GamePlayer::Drag(Vec2 from, Vec2 to, float seconds) {
    Pointer& pointer = world->Get<Pointer>();
    pointer.Move(FromTopLeft(from));
    pointer.Press();
    const int steps = static_cast<int>(StepsOf(seconds));
    // The step before each move lets the game see the pointer at its last place. The final share
    // is 1, so the drag ends exactly at its goal; with 10 steps the fifth move is halfway. A time
    // too short for one step leaves the pointer at the start.
    for (int i = 1; i <= steps; ++i) {
        world->Step();
        pointer.Move(FromTopLeft(Lerp(from, to, static_cast<float>(i) / static_cast<float>(steps))));
    }
    // The game sees the pointer at its goal for one step before the release.
    world->Step();
    pointer.Release();
    world->Step();
}

std::string GamePlayer::Texts() const {
    std::string texts;
    for (const SeenText& seen : VisibleTexts(*world)) texts += seen.text + "\n";
    return texts;
}

std::string GamePlayer::Tree() const {
    return support::Tree(*world);
}

void GamePlayer::Shot(const std::filesystem::path& file) {
    Canvas& canvas = world->Get<Canvas>();
    if (!canvas.SavePicture(file, canvas.Window()))
        throw PlayFailure("no picture can be saved as " + file.string());
}

void GamePlayer::PlayCards() {
    const PlayCardsArea* board = world->Find<PlayCardsArea>();
    // Cards can be chosen in one state of the lesson only, so anything else is refused before a
    // press is made.
    if (!board || CardGameManager::Instance()->gameStat != GameStat::SelectCard)
        throw PlayFailure("no cards can be played now");
    const auto press = [this](const SceneObject& object) {
        // A card or button without a free place is pressed at its centre all the same.
        Press(ToTopLeft(PlaceToPress(object, object).value_or(object.RectOnCanvas().Center())));
        Wait(0.3f);
    };
    // The move is worked out from the state of the game, which may hold cards that are not yet
    // shown on the table. Hence the wait before any of them is pressed.
    const LessonPlayer::Move move = LessonPlayer().NextMove();
    // They are dealt one after the other.
    const auto isThere = [&](const auto& card) { return board->cardAreas->Find(*card) != nullptr; };
    WaitFor([&] { return std::ranges::all_of(move.cards, isThere); }, LongestForTap, "a card is not dealt");
    Wait(0.3f);
    for (const auto& card : move.cards) press(board->cardAreas->Find(*card)->Object());
    // The cards are the same to press either way; the button decides whether they are changed or
    // played.
    press((move.isDiscard ? board->RightBtn : board->LeftBtn)->Object());
}

void GamePlayer::Open(const std::string& screen) {
    // A panel known to the UIManager is shown by it; other screens are made from their template
    // below.
    if (UIManager::Instance()->GetPanel(screen))
        return UIManager::Instance()->ShowPanel(screen, std::make_shared<BaseContext>());
    // The file of a screen bears the name of its class. Others are pieces, or panels by another name.
    const engine::ComponentType* kind = engine::FindComponentType(screen);
    const TemplatePointer file = kind ? ResourceManager::Instance()->GetTemplateByName(screen) : nullptr;
    // The order of the tests matters: a file exists only if the class was found, so kind may be
    // used in the last one. Refused are names without a file, files that hold a panel, and files
    // whose blueprint lacks the class itself.
    if (!file || file->Look<PellPanel>() || !kind->findOn(*file->MakeBlueprint()))
        throw PlayFailure("there is no screen " + screen);
    file->Make(*UIPanelManager::Instantce->AbovePanel);
}

void GamePlayer::GoToPlace(const std::string& name) {
    // Checked first, so that an unknown name leaves the day, the panels and the place untouched.
    if (!GameSceanManager::Instance()->GetPlace(name)) throw PlayFailure("there is no place " + name);
    Today::Instance()->CurrentGameStat = SaverPoint::FreeAcion;
    UIPanelManager::Instantce->DestroyAllPanel();
    GameSceanManager::Instance()->MovePlaceImmidiatly(name);
    UIPanelManager::Instantce->ShowTheRestNormalUI();
    Wait(1);
}

void GamePlayer::Obey(const std::string& line, std::ostream& out) {
    const std::vector<std::string> command = Words(line, 2);
    // Empty lines and those starting with # are passed over. A # behind a verb is part of its
    // target, as in "tap #RightBtn".
    if (command.empty() || command[0].starts_with('#')) return;
    const std::string& verb = command[0];
    const std::string rest = command.size() > 1 ? command[1] : "";
    // The rest stays whole for texts with blanks; its words serve the commands that take numbers.
    // The sixth word takes all that follows, so a list of more than six pupils fails in Number.
    const std::vector<std::string> words = Words(rest, 6);
    // Reads two numbers in a row: "drag 100 200 300 400 0.5" goes from 100, 200 to 300, 400 in
    // half a second.
    const auto point = [&](std::size_t index) {
        return Vec2{Number(words, index), Number(words, index + 1)};
    };
    if (verb == "tap") {
        Tap(rest);
    } else if (verb == "read") {
        ReadAndTap({rest});
    } else if (verb == "press") {
        Press(point(0));
    } else if (verb == "hold") {
        Hold(Number(words, 0), point(1));
    } else if (verb == "drag") {
        Drag(point(0), point(2), Number(words, 4));
    } else if (verb == "wait") {
        Wait(Number(words, 0));
    } else if (verb == "until") {
        Until(rest);
    } else if (verb == "texts") {
        out << Texts();
    } else if (verb == "tree") {
        out << Tree();
    } else if (verb == "covered") {
        for (const CoveredWords& each : FindCoveredWords(*this)) out << each.Tell() << "\n";
    } else if (verb == "shot") {
        Shot(rest);
    } else if (verb == "window") {
        world->Get<Canvas>().Resize(point(0));
    } else if (verb == "play") {
        PlayCards();
    } else if (verb == "tool") {
        CardGameManager& game = *CardGameManager::Instance();
        game.AddCommander(game.GetCommanderCardByNameInAllCommander(rest));
    } else if (verb == "shop") {
        Shopper(ReadTeacher(rest.empty() ? "Expert" : rest)).Shop();
    } else if (verb == "buy") {
        InventoryManager::Instance()->BuyGood(std::make_shared<Inventory>(Inventory{.GoodName = rest}), 1);
    } else if (verb == "afternoon") {
        SpendAfternoon(*this, ReadTeacher(rest));
    } else if (verb == "event") {
        ShowEvent(*this, rest);
    } else if (verb == "errand") {
        LeaveTitle();
        ShowErrand(*this, rest);
    } else if (verb == "meeting") {
        LeaveTitle();
        ShowMeeting(*this, rest);
    } else if (verb == "game") {
        LeaveTitle();
        UIPanelManager::Instantce->DoOutsideActivity(rest);
    } else if (verb == "tutor") {
        LeaveTitle();
        std::vector<std::shared_ptr<StudentInfo>> stay;
        // The whole list is read before the lesson is given, so a wrong number starts none.
        for (std::size_t i = 0; i < words.size(); ++i) stay.push_back(PupilAt(words, i));
        UIPanelManager::Instantce->GiveStudentLesson(stay);
    } else if (verb == "ill") {
        for (std::size_t i = 0; i < words.size(); ++i) {
            StudentMedicalRecord& record = PupilAt(words, i)->medicalRecord;
            // The illness and the state of health are separate fields of the record, so both are
            // set.
            record.CurrentIllness = IllnessManager::Instance()->GetIll();
            record.healthStat = StudentHealthStat::不舒服;
        }
    } else if (verb == "visit") {
        LeaveTitle();
        const auto& pupil = PupilAt(words, 0);
        HomeVisits::Instance()->Begin({pupil});
        UIPanelManager::Instantce->DoHomeVisit({pupil});
    } else if (verb == "exam") {
        LeaveTitle();
        UIPanelManager::Instantce->ExamBeggin();
    } else if (verb == "graduation") {
        LeaveTitle();
        UIPanelManager::Instantce->BegginFinalExamStudentReturn();
    } else if (verb == "night") {
        ShowNight(*this, words.empty() ? 0 : static_cast<int>(Number(words, 0)));
    } else if (verb == "lesson") {
        LeaveTitle();
        BeginLesson(*this);
    } else if (verb == "open") {
        LeaveTitle();
        Open(rest);
    } else if (verb == "place") {
        LeaveTitle();
        GoToPlace(rest);
    } else if (verb == "restart") {
        Restart();
    } else if (verb == "continue") {
        Continue();
    } else {
        throw PlayFailure("there is no command " + verb);
    }
}

} // namespace support
