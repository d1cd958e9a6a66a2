#pragma once

#include "base/Names.h"

#include <memory>
#include <string>
#include <vector>

struct Achivement;
class BlackCover;
class InventoryDisplay;
class ShowAchivementDisplay;
class StudentInfo;
class StudentInfoNew;
class TextShower;
class UIAnimation;
class VisitSutdentPanel;
enum class CookingMode;
enum class InventoryLabelType;
enum class LastEvening;
enum class ShowEnddingType;
enum class TeachPanelOpenType;
struct Good;
struct Inventory;
struct OneSentenceEventStr;
struct Recipe;
struct StudentMeetEventAndStudent;

// What the cover shows while it hides the village.
ENUMERATION(BlackCoverType, 普通, 步行, 讲解, 小测验, 日夜交替, 课外运动, 文字, 中考日, 做饭)

// A screen that closes itself in its own way.
class IUIPanelOperater {
public:
    virtual ~IUIPanelOperater() = default;
    virtual void CloseAndDestroy() = 0;
};

// The director of the game's own screens. Each is a template that it opens as its own child, so that all of
// them can be cleared away at once; what must outlast that goes to a layer above.
//
// It also hides the village behind the cover while a flow of the day changes what lies beneath.
class UIPanelManager : public Component {
public:
    // The director of the running scene.
    static inline Ref<UIPanelManager> Instantce;

    // The interface of the village, and its part that is for free time only
    Ref<UIAnimation> NormalUI;
    Ref<UIAnimation> ToprightUI;
    Ref<SceneObject> BottemLeft;
    // The layers above the day's screens and above the cover
    Ref<SceneObject> AbovePanel;
    Ref<SceneObject> AboveCover;
    Ref<::BlackCover> BlackCover;
    Ref<VisitSutdentPanel> visitedStudentPanel;
    // A tap now ends a transition, and one has come.
    bool ClickerContinueIsReady = false;
    bool waitForClick = false;

    void Created() override;
    void EachStep() override;

    void DestroyAllPanel();
    // Closes those that have a way of their own to go.
    void ClosetAndDestroyAllPanel();
    // UIManager::ShowWarning under another name, for whoever knows this one.
    void ShowGlobalMessage(const std::string& Message);

    // The interface of the village: for free time, with nothing in the way of the lesson, or not at all.
    void ShowTheRestNormalUI();
    void SetNormalMorning() { ShowTheRestNormalUI(); }
    void SetOfficeMorning();
    void HideAllUI();

    // Nothing lies over the place where the teacher is.
    bool IsVillageInSight() const;
    // The same, but for windows with their veils
    bool IsVillageBehindWindows() const;
    // Whether the game can go somewhere else now; if not, the player may be told why.
    static bool CanGoElsewhere();

    // Hides the village, and shows it again. A text needs words.
    Routine Cover(BlackCoverType type, float time = 0.5f, const std::string& text = "");
    Routine Uncover(float time = 0.5f);
    // Covered transitions: the first action runs before the cover comes, the second while it hides
    // everything, the last when it has gone.
    void LongTimeActivity(Action beforeAction, Action action, Action afterAction);
    void VeryLongTimeActivity(Action beforeAction, Action action, Action afterAction, float WaittingTime = 1,
                              BlackCoverType blackCoverType = BlackCoverType::普通,
                              const std::string& ShowText = "");
    // Tells what happened, and goes on when the player has read it.
    void LongTimeActivityAndShowCondition(Action beforeAction, Action action, Action afterAction,
                                          std::vector<OneSentenceEventStr> OneSentenceEventStrLIst,
                                          BlackCoverType blackCoverType);
    void Travel(Action beforeAction, Action action, Action afterAction);
    // The same for whoever waits for their end
    Routine DoLongTimeActivity(Action beforeAction, Action action, Action afterAction);
    Routine VeryDoLongTimeActivity(Action beforeAction, Action action, Action afterAction,
                                   float WaittingTime = 1,
                                   BlackCoverType blackCoverType = BlackCoverType::普通,
                                   std::string ShowText = "");
    Routine DoLongTimeActivityAndShowCondition(Action beforeAction, Action action, Action afterAction,
                                               std::vector<OneSentenceEventStr> OneSentenceEventStrLIst,
                                               BlackCoverType blackCoverType);
    Routine DoTravel(Action beforeAction, Action action, Action afterAction);

    // What the pupils call, one after another, over whatever is on the screen.
    void ShowStudentTextList(std::vector<std::string> textlist);
    // Explains something, page by page; the action follows the last one.
    void ShowInductionPanel(const std::string& Word, PellFramworkEvent<> action = {});
    // The new class, with a text of its own or that of the very first day.
    void ShowBegginingInduction();
    void ShowBegginingInduction(const std::string& say);
    void BegginingInductionEnd();
    // The pupils: the whole class, one of them in detail, and one to be chosen.
    void OpenStudentInfoPanel();
    void ShowSingleStudentDetail(const StudentInfoNew& student);
    void ShowSelectStudentPanel(const std::string& TitleText,
                                PellFramworkEvent<std::shared_ptr<StudentInfo>> studentMethodFeedBack);
    // For a talk
    void ShowChatWithStudentSelectStudenPanel();
    void ShowSkillPanel();
    void ShowAchivePanel();
    // Several at once are shown one after another.
    void ShowAchiveSuccece(const Achivement& achivement);
    void ShowSettingPanel();
    void ShowMapPanel();
    void ShowRepairPanel();
    // What hangs on the notice board.
    void ShowNotePanel();
    void ShowDayEndPanel();
    // Tells the day, and then the teacher's thoughts.
    void ShowDayInformPanel(const std::string& Word, PellFramworkEvent<> action = {});
    // The day alone; it ends when the banner has gone.
    Routine ShowDayInformPanel();
    // What the school gets each year.
    void ShowGainEveryearGood(bool isFirstTime, Action afterwards);

    // Goods: what can be bought or otherwise chosen, what can be sold, and one to pick for a purpose.
    void ShowInventoryDisplay(const std::string& title, const std::vector<InventoryLabelType>& Types,
                              Callback<std::shared_ptr<Inventory>, int> operateInventoryAction,
                              const std::string& OptionName);
    void ShowInventoryDisplay(const std::string& title,
                              const std::vector<std::shared_ptr<const Good>>& goods);
    void ShowSellGoodPanel(const std::string& title,
                           const std::vector<std::shared_ptr<Inventory>>& Inventorys);
    void ShowSelectOneTypeGoodPanel(const std::vector<std::shared_ptr<Inventory>>& inventories,
                                    Callback<std::shared_ptr<Inventory>> Event, const std::string& Title,
                                    Action CloseEvent = {});
    // The teacher's own goods.
    void ShowMyInventoryPanel();

    // The kitchen: a meal, popcorn, a recipe that was just learned, and what the recipes of a meal have done.
    void ShowCookingPanel(CookingMode mode);
    void ShowMakePornPanel();
    void ShowLeardRecipePanel(const std::string& RecipeName);
    void ShowRecipeEffect(const std::vector<Recipe>& recipes);

    // The teacher has come to the classroom in the morning.
    void BegginSchoolDay();
    // The same in a game that was saved after the lesson
    void SetAfterClassLoad();
    void SetInClassLoad();
    // After class: a talk with one pupil, an extra lesson, a game for all, or everybody is free to go. What
    // costs something asks first, and nothing happens when there is not enough.
    void ChatWithStudent(std::shared_ptr<StudentInfo> student);
    void GiveStudentLesson(const std::vector<std::shared_ptr<StudentInfo>>& students);
    void DoOutsideActivity(const std::string& OutsideActivityName);
    void FreeActivity();
    // From now on the game is continued in free time, with all that the afternoon brought.
    void SaveFreeTime();

    // The newest unread one.
    void ShowTodayLetter();
    // The school's vegetable field. The first visit brings a few seeds.
    void GoToFarm();
    void LeaveFarm();
    // Only out of the garden: who works or waits there is still to be seen.
    void BackToFields();

    // A pupil who was met in the village.
    void ShowStudentMeetPanel(const StudentMeetEventAndStudent& meeting);
    // Asks for a bait, and then it is time to cast. Whoever has none after all gets the strength back.
    void BeggingToFishing();
    // Asks what to take along, and then it is time to climb. Once a day is enough.
    void ShowClimbMountainPanel();
    // What was brought home from the mountain
    void ShowClimbMountainRewardOnebyone(const std::vector<std::shared_ptr<Inventory>>& finds);
    // The map on which one plans a day of home visits, and the visits themselves
    void ArrangeHomeVisit();
    void DoHomeVisit(const std::vector<std::shared_ptr<StudentInfo>>& students);

    // Who waits in the medical room. The first visit brings a few herbs.
    void ShowVisitStudentPanel();
    void UpdateVisitStudentPanel();
    void CloseVisitStudentPanel();
    void ShowTreatmentPanel(std::shared_ptr<StudentInfo> student);

    // The turning points of the school year. A screen that is set lies under the cover until it begins.
    void ExamBeggin();
    // The papers are marked: whoever closes the game now hears the marks when going on.
    void SaveExam(int difficulty);
    void SetExamLoad();
    void ExamOver();
    void SetFinalExamSendStudent();
    void BegginFinalExamSendStudent();
    void FinalExamSendStudentEnd();
    void SetFinalExamStudentReturn();
    void BegginFinalExamStudentReturn();
    // The class has its schools, and the teacher what they bring: whoever closes the game now comes back to
    // the farewell, or to the ending that followed it.
    void SaveLastEvening(LastEvening reached);
    void SetLastEveningLoad();
    // With the ending of the game reached, or without.
    void NewYear(bool IsEnd);

    // The record book of all graduates, the menu of the endings, and the final score.
    void ShowAllGraduateStudent();
    void ShowEnddingPanel();
    void ShowEnddingGradePanel(ShowEnddingType showEnddingType);
    void ShowEnddingDemo(const std::string& EndingName);

    DESCRIBE(UIPanelManager, void, NormalUI, ToprightUI, BottemLeft, AbovePanel, AboveCover, BlackCover,
             visitedStudentPanel, DestroyAllPanel, ShowGlobalMessage, ShowInductionPanel, ShowSkillPanel,
             OpenStudentInfoPanel, ShowMyInventoryPanel, ShowAchivePanel, ShowSettingPanel, ShowDayEndPanel,
             ShowAllGraduateStudent, ShowEnddingPanel)

private:
    InventoryDisplay& OpenGoods();
    Routine CoverWithResults(BlackCoverType type, std::vector<OneSentenceEventStr> lines);
    Routine DoNewYear(bool IsEnd);
    void GoOnInClassroom(TeachPanelOpenType what);
    Routine DoGoToFarm();
    Routine DoLeaveFarm(std::string placeName);
    // Whatever is done in free time is saved once the village has come to rest again.
    void SaveAtRest();

    Ref<ShowAchivementDisplay> achivementDisplay;
    Ref<TextShower> textShower;
    int quietSteps = 0;
};
