// The window can be closed at any moment, and the power can go. Whoever comes back finds what the disk held
// then, and nothing else; so somebody lives through days while the disk writes down everything it ever held,
// and the game is continued from each of it.

#include "cards/CardGameManager.h"
#include "classroom/table/PlayCardsArea.h"
#include "day/ClassEventManager.h"
#include "day/GameManager.h"
#include "engine/Disk.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "exams/LifeRecords.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/Cupboard.h"
#include "support/GamePlayer.h"
#include "support/SideBySide.h"
#include "teacher/Player.h"
#include "ui/UIPanelManager.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"

#include <gtest/gtest.h>

#include <fstream>
#include <unistd.h>

using support::GamePlayer;

namespace {

using Files = std::map<std::filesystem::path, std::string>;

// Notes what it holds whenever something new is being written and half of it has arrived.
class WatchedDisk : public engine::MemoryDisk {
public:
    explicit WatchedDisk(std::vector<Files>& moments) : moments(moments) {}

    bool Write(const Path& file, std::string_view text) override {
        moments.push_back(files);
        moments.back()[file] = text.substr(0, text.size() / 2);
        files[file] = text;
        return MemoryDisk::Write(file, text);
    }
    bool Rename(const Path& from, const Path& to) override {
        auto moved = files.extract(from);
        files[to] = std::move(moved.mapped());
        return MemoryDisk::Rename(from, to);
    }

private:
    std::vector<Files>& moments;
    Files files;
};

// All that leads on. The afternoons differ.
const std::vector<std::string> WaysOn{"#Continue",  "收下",      "#Easy",    "发卷子", "下一份", "跳过",
                                      "知道了",     "了解",      "#Spin",    "#GoOn",  "#Left",  "#Middle",
                                      "#Choice1",   "#Course",   "#Begin",   "出牌",   "#Card",  "#Dismiss",
                                      "#Seat1",     "#拔河",     "#Confirm", "#First", "#Close", "回家睡觉",
                                      "送他们上车", "下一门课程"};
const std::vector<std::string> Afternoons{"谈话", "补课", "课外活动", "自由活动"};

bool TapIfPossible(GamePlayer& play, const std::string& target) {
    if (!play.CanTap(target)) return false;
    play.Tap(target);
    return true;
}

void GoOn(GamePlayer& play, const std::function<bool()>& done) {
    for (int rounds = 0; !done(); ++rounds) {
        if (rounds > 1000) throw support::PlayFailure("there is no way on; one reads:\n" + play.Texts());
        for (const std::string& way : WaysOn) {
            if (way != "#Card" && way != "出牌") TapIfPossible(play, way);
        }
        TapIfPossible(play, "不选了");
        play.Press({960, 6});
        play.Wait(0.2f);
    }
}

// Until the teacher sets out for school on the next day, or ends a day of holidays.
void LiveThroughDay(GamePlayer& play) {
    const GameManager& game = *GameManager::Instance();
    const int today = game.Timer.AbsoluteDay;
    for (int rounds = 0;; ++rounds) {
        if (rounds > 3000) throw support::PlayFailure("the day does not end; one reads:\n" + play.Texts());
        for (const std::string& way : WaysOn) TapIfPossible(play, way);
        for (std::size_t i = 0; i < Afternoons.size(); ++i) {
            if (TapIfPossible(play, Afternoons[(today + i) % Afternoons.size()])) break;
        }
        // What letters bring is up to chance.
        LetterBox::Instance()->TodayLettersStack.clear();
        const bool isTomorrow = game.Timer.AbsoluteDay > today;
        const bool isUp = TapIfPossible(play, "去教室") || TapIfPossible(play, "结束今天");
        if (isTomorrow && isUp) return;
        play.Press({960, 300});
        play.Wait(0.2f);
    }
}

bool IsInClass(const Files& moment) {
    const auto isInClass = [](const auto& file) {
        const std::size_t point = file.second.find("saverPoint");
        return point != std::string::npos &&
               file.second[file.second.find_first_of("0123456789", point)] == '2';
    };
    return std::ranges::any_of(moment, isInClass);
}

// What days leave whatever chance says.
std::string Books() {
    const engine::Json record = engine::ParseJson(GameManager::Instance()->Save()[0].value);
    std::string books;
    for (const char* member :
         {"timeSystem", "Money", "NpcThatHadMeet", "IsGainGiftThisYear", "FourYearMoney"})
        books += engine::WriteJson(record.at(member)) + "\n";
    for (const char* good : {"作业本", "活动器材"})
        books += good + std::to_string(support::Owned(good)) + "\n";
    return books + std::to_string(SchoolRecords::Instance()->studentMiddleExamResultList.size());
}

class Quitting : public testing::Test {
protected:
    ~Quitting() override { std::filesystem::remove_all(folder); }

    void BeginGame() {
        play.emplace(GamePlayer::Options{.title = true});
        play->GetWorld().Get<engine::Settings>().KeepIn(".", std::make_unique<WatchedDisk>(moments));
        play->Tap("新的开始");
    }
    // False when nothing had been saved by then.
    bool ComeBackAfter(const Files& moment) {
        play.reset();
        std::filesystem::remove_all(folder);
        std::filesystem::create_directories(folder);
        for (const auto& [file, text] : moment) std::ofstream(folder / file) << text;
        play.emplace(GamePlayer::Options{.store = folder, .title = true});
        if (!GameManager::Instance()->HasSavedGame()) return false;
        play->Continue();
        return true;
    }

    // Up to the first touch after the class has heard what it brings its teacher
    void GraduateAfter(std::size_t classes) {
        std::filesystem::create_directory(folder);
        play.emplace(GamePlayer::Options{.store = folder});
        SchoolRecords::Instance()->studentMiddleExamResultList.assign(
            SchoolRecords::PupilsOfAClass * classes, {"李响", "Boy1", 20000, 404, School::县级重点中学});
        for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
            pupil->Bulb = 20000;
        UIPanelManager::Instantce->BegginFinalExamSendStudent();
        play->ReadAndTap({"跳过"});
        play->Until("紧张的几天后");
        play->ReadAndTap({"跳过"});
        play->ReadAndTap({"送他们上车"});
    }
    void ComeBack() { ASSERT_TRUE(ComeBackAfter(Store())); }
    static std::string Life() {
        return "graduates " + std::to_string(SchoolRecords::Instance()->studentMiddleExamResultList.size()) +
               ", remembered " + std::to_string(LifeRecords::Instance()->Total().GraduateStudent) +
               ", money " + std::to_string(Player::Instance()->Money) + ", fame " +
               std::to_string(Player::Instance()->Fame);
    }

    Files Store() const {
        Files files;
        for (const auto& file : std::filesystem::directory_iterator(folder)) {
            std::ifstream stream(file.path(), std::ios::binary);
            files[file.path().filename()] = {std::istreambuf_iterator<char>(stream), {}};
        }
        return files;
    }

    bool HasCards() {
        return play->GetWorld().Find<PlayCardsArea>() && CardGame().gameStat == GameStat::SelectCard &&
               play->CanTap("#Card");
    }

    // A play or a discard, and whatever follows from it. Gives what the class has come to, and every card.
    std::string PlayAHand() {
        CardGameManager& game = CardGame();
        GoOn(*play, [&] { return HasCards(); });
        const int chances = game.table.AttackTimeRest + game.table.DropCardTimeRest;
        play->PlayCards();
        GoOn(*play, [&] {
            return (game.table.AttackTimeRest + game.table.DropCardTimeRest < chances &&
                    game.gameStat == GameStat::SelectCard) ||
                   GameManager::Instance()->CurrentGameStat == SaverPoint::AfterClass;
        });
        // The words of a moment are only heard.
        engine::Json roster = engine::ParseJson(StudentAndCourseManager::Instance()->Save()[0].value);
        roster.erase("toldEvents");
        return game.Save()[0].value + engine::WriteJson(roster);
    }

    std::vector<Files> moments;
    std::optional<GamePlayer> play;
    std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / ("brookside-quitting-" + std::to_string(getpid()));
};

} // namespace

// Whoever closes the game draws the same cards again, and nothing else changes its mind either.
TEST_F(Quitting, LeadsBackIntoTheSameLesson) {
    std::filesystem::create_directory(folder);
    play.emplace(GamePlayer::Options{.store = folder, .title = true});
    play->Tap("新的开始");
    LiveThroughDay(*play);
    CardGame().AddCommander(CardGame().GetCommanderCardByNameInAllCommander("白手套")); // acts by chance
    GoOn(*play, [&] { return HasCards(); });
    int plays = 0;
    for (; GameManager::Instance()->CurrentGameStat == SaverPoint::InClass; ++plays) {
        const Files before = Store();
        const std::string first = PlayAHand();
        ASSERT_TRUE(ComeBackAfter(before));
        EXPECT_EQ(PlayAHand(), first) << "after " << plays << " hands";
    }
    EXPECT_GT(plays, 3);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// Through all that a class lives through, and into the next one.
TEST_F(Quitting, LosesAndDoublesNothing) {
    // The sanitizers take their time: there, the first days are enough.
    constexpr int LastDay = __has_feature(address_sanitizer) ? 3 : 24;
    BeginGame();
    std::map<int, std::string> books;
    while (GameManager::Instance()->Timer.AbsoluteDay < LastDay) {
        const int today = GameManager::Instance()->Timer.AbsoluteDay;
        LiveThroughDay(*play);
        books[today] = Books();
    }
    play.reset();
    // A lesson is saved again and again, and much the same every day.
    int lessons = 0;
    std::erase_if(moments, [&](const Files& moment) { return IsInClass(moment) && ++lessons % 5 != 0; });
    const auto answers = support::SideBySide(moments.size(), [&](std::size_t moment) -> std::string {
        folder /= std::to_string(moment);
        if (!ComeBackAfter(moments[moment])) return "";
        const int today = GameManager::Instance()->Timer.AbsoluteDay;
        if (today == LastDay) return "";
        LiveThroughDay(*play);
        if (engine::log::ErrorCount() > 0) throw support::PlayFailure("the game logged an error");
        return std::to_string(today) + "\n" + Books();
    });
    int days = 0;
    for (const support::Answer& answer : answers) {
        ASSERT_EQ(answer.status, 0) << answer.text;
        if (answer.text.empty()) continue;
        const int today = std::stoi(answer.text);
        // The day of the farewell passes into the next one without a night.
        EXPECT_EQ(answer.text, std::to_string(today) + "\n" + std::prev(books.upper_bound(today))->second);
        ++days;
    }
    EXPECT_GT(days, 10 * LastDay);
    EXPECT_GT(lessons, 10 * LastDay);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_F(Quitting, LosesNoGuide) {
    std::filesystem::create_directory(folder);
    play.emplace(GamePlayer::Options{.store = folder});
    UIPanelManager::Instantce->FreeActivity();
    play->Until("同学们已经下课离开了");
    ComeBack();
    play->Until("同学们已经下课离开了");
    play->ReadAndTap({"结束今天"});
    ComeBack();
    play->Until("现在我在哪");
    EXPECT_FALSE(play->Sees("同学们已经下课离开了"));
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// What waits where the teacher arrives waits for whoever left the game on the way, too.
TEST_F(Quitting, MissesNoArrival) {
    std::filesystem::create_directory(folder);
    play.emplace(GamePlayer::Options{.store = folder});
    ClassEventManager& ideas = *ClassEventManager::Instance();
    ideas.AddMission(ideas.GetMissionByName("听说有个集市"));
    play->GoToPlace("操场");
    const int fame = Player::Instance()->Fame;
    const std::string words = "原来是卖豆腐的会唱歌";
    for (const char* lastSeen : {"", words.c_str(), "结束今天"}) {
        GameSceanManager::Instance()->MovePlaceOutside("集市");
        play->Wait(1);
        if (*lastSeen) play->Until(words);
        const bool hasRead = lastSeen == std::string("结束今天");
        if (hasRead) play->ReadTo({lastSeen});
        play->Wait(hasRead ? 4 : 0);
        ComeBack();
        EXPECT_EQ(GameSceanManager::Instance()->CurrentGameScean->PlaceName, hasRead ? "集市" : "操场");
        EXPECT_EQ(Player::Instance()->Fame, hasRead ? fame + 15 : fame);
    }
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

// A farewell takes minutes, and after the last one many leave on what it was all worth.
TEST_F(Quitting, LeadsBackIntoAFarewell) {
    GraduateAfter(0);
    const std::string life = Life();
    EXPECT_TRUE(life.starts_with("graduates 6, remembered 6,")) << life;
    ComeBack();
    play->Until("溪边小学第1届毕业合影");
    play->Until("照片里没有你。");
    play->ReadAndTap({"收下"});
    EXPECT_EQ(Life(), life);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}

TEST_F(Quitting, LeadsBackToTheFinalScore) {
    GraduateAfter(2);
    const std::string life = Life();
    EXPECT_TRUE(life.starts_with("graduates 18, remembered 18,")) << life;
    ComeBack();
    play->Until("溪边小学第3届毕业合影");
    play->Until("第三张了。");
    play->Wait(3);
    play->Press({960, 540});
    play->Until("人民老师");
    ComeBack();
    EXPECT_GT(LifeRecords::Instance()->BestScore(), 0);
    play->Until("人民老师");
    play->ReadAndTap({"看看最终成绩"});
    play->Until("你获得的总分：");
    play->ReadAndTap({"迎接新一届学生"});
    play->ReadAndTap({"收下"});
    EXPECT_EQ(Life(), life);
    EXPECT_EQ(engine::log::ErrorCount(), 0);
}
