// From the title into the game: a new one, or the one that was saved last.

#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"
#include "cards/CardGameManager.h"
#include "day/BlackCover.h"
#include "day/ClassEventManager.h"
#include "day/DemoBeggin.h"
#include "day/GameManager.h"
#include "day/LoadGamePanel.h"
#include "day/missions/MissionDisplay.h"
#include "day/OtherSchool.h"
#include "engine/NumberText.h"
#include "exams/EnddingSystem.h"
#include "exams/SchoolRecords.h"
#include "services/Services.h"
#include "teacher/Earnings.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"
#include "ui/UIPanelManager.h"
#include "village/GameScean.h"
#include "village/GameSceanManager.h"
#include "village/letters/LetterBox.h"
#include "village/people/CharacterManager.h"
#include "visits/HomeVisits.h"

#include <algorithm>
#include <array>

namespace {

// The day number follows this prefix directly, as in 第一个梦：12. Reading and writing share the
// constant, since a note under another prefix would no longer be found.
const std::string FirstDream = "第一个梦：";

// The day on which the first dream was told; today, when that is still to come.
int DayOfFirstDream(int today) {
    for (const std::string& note : CardGameManager::Instance()->OneGameDataPool) {
        // The first matching note decides. If its number cannot be read, today stands in, which
        // makes the distance zero and gives the first dream.
        if (note.starts_with(FirstDream))
            return engine::ReadNumber<int>(note.substr(FirstDream.size())).value_or(today);
    }
    return today;
}

// Leaves an existing note alone. Writing a new day each time would set the count back to zero, and
// the same dream would come every morning.
void NoteFirstDream(int today) {
    std::vector<std::string>& notes = CardGameManager::Instance()->OneGameDataPool;
    const auto isDream = [](const std::string& note) { return note.starts_with(FirstDream); };
    if (std::ranges::none_of(notes, isDream)) notes.push_back(FirstDream + std::to_string(today));
}

// Who continues in the morning wakes from a dream, and from the same one however often that day begins.
std::string LastNightsDream(int today) {
    static constexpr std::array dreams{
        "好像梦到自己是手机里的人，好神奇啊……；等等……手机到底是个啥呢？真奇怪的名字。",
        "梦见黑板自己在写字，写得比我好看。；我站起来鼓掌，把自己拍醒了。",
        "梦里我坐在最后一排，老师是校门口那条狗。；它点我的名，我没答上来。",
        "梦见全村的公鸡来开家长会，意见只有一条：起床太晚。；好，好，我起来了。",
        "梦里粉笔长成了一片竹林，我找了半天，想找一根短一点的。；醒来一摸口袋，正好剩半根。",
        "梦见溪水倒着流，把去年丢的那只鞋送回来了。；低头一看，还是少一只。哦，在床底下。",
        "梦见我在考试，卷子上只有一道题：昨天你笑了几次？；我还没数完，天就亮了。",
        "梦见下课铃一直响，一直响，谁也不肯先走。；原来是窗外的风铃。哪来的风铃？是那只搪瓷杯。",
        "梦里有人问我教书图个什么。；我正要说一句很漂亮的话，醒了。那句话也没跟着出来。",
        "梦见一头牛坐在教室里，坐得比谁都端正。；今天谁要是坐歪了，我就讲给他听。",
        "梦见月亮掉进了水缸，我拿瓢去舀，越舀越多。；早上洗脸的时候，特意多看了一眼。没有。",
    };
    // With the first dream on day 12 and today day 25, 13 days have passed; 13 % 11 is 2, so the
    // third dream is told. The lower bound of zero matters because a negative number would become
    // a huge index when cast to size_t.
    const int days = std::max(0, today - DayOfFirstDream(today));
    return dreams[static_cast<std::size_t>(days) % dreams.size()];
}

} // namespace

// The channel from the settings has to be in place before the title opens, because LoadGamePanel
// chooses its opening and its buttons by packageChannel.
void GameManager::GameBegginInit() {
    if (const auto& channel = GetWorld().Get<Services>().settings.channel)
        ManagerOfManagers::Instance()->packageChannel = *channel;
    UIManager::Instance()->ShowAbovePanel(
        "LoadGamePanel",
        std::make_shared<LoadGamePanelContext>(
            isReturning ? LoadGameType::RestartPanel : LoadGameType::StartPanel, HasSavedGame()));
}

// Gives an empty Ref outside OlderTimeWorld, so callers test the result before they use it.
Ref<OtherSchool> GameManager::School() const {
    return ThisWorldType == GameWorld::OlderTimeWorld ? OlderSchool : Ref<OtherSchool>();
}

// The quick day has its own start and returns early. For the others the world is set first,
// because School() reads ThisWorldType to decide whether there is another school to begin.
void GameManager::GameInit(GameWorld world) {
    if (world == GameWorld::ShortTimeWorld) return ShortGameBeggin();
    ThisWorldType = world;
    if (const Ref<OtherSchool> school = School()) school->GameInit();
}

// Resting keeps the saver from writing, so the quick day leaves the saved game as it was.
// DoReturnToMain ends the rest.
void GameManager::ShortGameBeggin() {
    ThisWorldType = GameWorld::ShortTimeWorld;
    SaverManager::Instance()->isResting = true;
    ShortTimeWorldBeggin();
}

void GameManager::ReturnToMain(Action afterwards) {
    Start(DoReturnToMain(std::move(afterwards)));
}

// What no manager begins anew by itself
void GameManager::ForgetGame() {
    SchoolRecords& results = *SchoolRecords::Instance();
    results.examResults.clear();
    results.studentMiddleExamResultList.clear();
    results.studentLastMiddleExamResultList.clear();
    *Earnings::Instance() = Earnings(GetWorld());
    *LetterBox::Instance() = LetterBox(GetWorld());
    const Ref<MissionDisplay> ideas = MissionDisplay::Instance;
    // The list is emptied before its entries are destroyed, so nothing that happens during the
    // destruction can disturb the loop or find a dying entry in the list.
    for (const auto& idea : std::exchange(ideas->SingleMissionDisplays, {})) {
        if (idea) idea->Object().Destroy();
    }
    ClassEventManager::Instance()->NewMissionThisTurn = nullptr;
}

// The cover is awaited first, so that everything below is torn down and built up out of sight.
// Only when the managers are new again and the caller's own step has run does the cover fade.
Routine GameManager::DoReturnToMain(Action afterwards) {
    UIPanelManager& director = *UIPanelManager::Instantce;
    co_await director.BlackCover->ShowNomalBlackCover(0.5f);
    director.DestroyAllPanel();
    director.HideAllUI();
    // This is a copy, so a panel that leaves ActivePanels while it is being destroyed does not
    // upset the loop.
    const std::vector<Ref<PellPanel>> open = UIManager::Instance()->ActivePanels;
    for (const Ref<PellPanel>& panel : open) {
        if (panel) panel->DestroySelf();
    }
    if (const Ref<GameScean> place = GameSceanManager::Instance()->CurrentGameScean)
        place->Object().Destroy();
    ThisWorldType = GameWorld::LongTimeWorld;
    // From here on GameBegginInit opens the title as RestartPanel, which skips the opening
    // pictures.
    isReturning = true;
    ForgetGame();
    // The files of this world come back while everything is as new: nothing may be saved yet.
    SaverManager::Instance()->isResting = true;
    ManagerOfManagers::Instance()->InitManagers();
    SaverManager::Instance()->isResting = false;
    // Runs still behind the cover and with saving allowed again, so it finds the managers already
    // begun anew.
    afterwards();
    co_await director.BlackCover->uIAnimation->FadeOut(0.5f);
}

// Asks only whether the save has content, not whether it can be read. CanContinue settles that.
bool GameManager::HasSavedGame() const {
    return !SaverManager::Instance()->CurrentGameSaveFile.IsEmpty();
}

// The old save is moved away before the new game starts, because DoNewGameBegging writes the
// current game at its end.
void GameManager::NewGameBegging() {
    // Only one that cannot be continued is still there now.
    if (HasSavedGame()) SaverManager::Instance()->SetCurrentGameAside();
    Start(DoNewGameBegging());
}

// The people, the morning, the letters and the class events are prepared before the opening
// animation is awaited, so the day is ready when the words of the morning appear.
Routine GameManager::DoNewGameBegging() {
    EnddingSystem::Instance()->IsCheckingEnddingAchive();
    CharacterManager::Instance()->DetaimineTodayCharacterStat();
    SetMorning();
    LetterBox::Instance()->letterCommander.ArrangeTodayLetter();
    ClassEventManager::Instance()->DayGone();
    co_await BegginCover->GameBegginAni();
    // The saved game carries this flag, so it is set before the save below. Somebody who closes
    // the game early still has the class to meet.
    IsClassToMeet = true;
    ShowMorning(SelectDayBegginWords(), [] { Instance()->MeetNewClass(); });
    BegginCover->Object().SetActive(false);
    SaverManager::Instance()->SaverCurrentGameData();
}

// Tries the newest save first and then the one before it, telling the player about the step back.
// False means that neither can be used. It may change which save is current, so it has to come
// before ContinueGame.
bool GameManager::CanContinue() const {
    if (SaverManager::Instance()->CurrentGameIsReadable()) return true;
    if (!SaverManager::Instance()->GoBackToSaveBefore()) return false;
    ShowMessage("最近的一份存档读不出来，单独留着了。不要紧，这是再上一次的。");
    return true;
}

// The managers take up the game first, because the pending night and the point to resume at are
// read from state that belongs to it.
void GameManager::ContinueGame() {
    ManagerOfManagers::Instance()->GameContinueInit();
    if (IsNightPending) BookNight();
    DoGameContinu();
    checkSaverTransform();
}

void GameManager::DoGameContinu() {
    switch (CurrentGameStat) {
    case SaverPoint::FreeAcion:
        // The move comes before the message, which takes the name of the place from
        // CurrentGameScean.
        GameSceanManager::Instance()->MoveToCurrentScean();
        UIPanelManager::Instantce->ShowTheRestNormalUI();
        UIPanelManager::Instantce->ShowDayInformPanel(
            "精神恍惚了一下，现在我在哪？；哦，" +
                GameSceanManager::Instance()->CurrentGameScean->DisplayName() + "。",
            [] {
                // The tour is looked up when the callback runs, and an unfinished one is then
                // taken up again. An empty tour leaves the player free.
                const HomeVisits::Pupils tour = HomeVisits::Instance()->Tour();
                if (!tour.empty()) UIPanelManager::Instantce->DoHomeVisit(tour);
            });
        break;
    case SaverPoint::AfterClass:
        UIPanelManager::Instantce->SetAfterClassLoad();
        break;
    case SaverPoint::InClass:
        // ExamToTell at 0 means an ordinary lesson; from 1 upwards the exam is shown instead.
        if (ExamToTell > 0) {
            UIPanelManager::Instantce->SetExamLoad();
        } else {
            UIPanelManager::Instantce->SetInClassLoad();
        }
        break;
    default:
        SetMorning();
        // An unfinished evening goes before everything else in the morning, even before the day of
        // the final exam.
        if (EveningToFinish != LastEvening::NotYet) {
            UIPanelManager::Instantce->SetLastEveningLoad();
        } else if (Timer.GetCurrentDayTimeProcess() == TimeProcess::中考日) {
            UIPanelManager::Instantce->BegginFinalExamSendStudent();
        } else {
            // The dream is chosen before its day is noted. On a first continuation on day 40 there
            // is no note, so the distance is 0; on day 41 it is 1 and the second dream follows.
            // The day is captured by value, so the note names the day on which the dream was
            // shown.
            ShowMorning(LastNightsDream(Timer.AbsoluteDay), [today = Timer.AbsoluteDay] {
                NoteFirstDream(today);
                // The morning after the end says so, whenever it is read.
                Instance()->MeetNewClass(SchoolRecords::Instance()->ClassesGone() ==
                                         SchoolRecords::ClassesOfTheStory);
            });
        }
    }
}
