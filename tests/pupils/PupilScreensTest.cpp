// The screens that show the six children, as the player uses them.

#include "base/ResourceManager.h"
#include "day/GameManager.h"
#include "engine/Image.h"
#include "goods/InventoryManager.h"
#include "pupils/HealthIcon.h"
#include "pupils/SingleStudentResultDisplay.h"
#include "pupils/SingleStudentSeleteDisplay.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "support/GamePlayer.h"
#include "ui/UIPanelManager.h"

#include <gtest/gtest.h>

// Gives each test a running game with a freshly generated class in which everybody is healthy, so
// that an illness is there only where a test asks for it.
class PupilScreens : public testing::Test {
protected:
    PupilScreens() {
        StudentAndCourseManager::Instance()->generateNewGenerationStudent();
        pupils = StudentAndCourseManager::Instance()->GetCurretnGenerationStudent();
        for (const auto& pupil : pupils) {
            pupil->GetMedicalRecourd().healthStat = StudentHealthStat::健康;
            pupil->GetMedicalRecourd().CurrentIllness = nullptr;
        }
    }

    // Sets the state and the illness together, as a healthy record has no Illness. The -20 and the
    // default -25 are the starting numbers from which OnlyAStrongBrewHelps reckons.
    void FallIll(StudentInfoNew& pupil, int dailyChange = -25) {
        StudentMedicalRecord& record = pupil.GetMedicalRecourd();
        record.healthStat = StudentHealthStat::不舒服;
        record.CurrentIllness = std::make_shared<Illness>();
        record.CurrentIllness->illnessName = IllnessName::咳嗽;
        record.CurrentIllness->illnessLevel = IllnessLevel::轻;
        record.CurrentIllness->currentIllnessValue = -20;
        record.CurrentIllness->illnessInscreaseValue = dailyChange;
    }
    // Puts a single card or row on the panel root without the panel that normally holds it. The
    // game scene must already be there, because the result of Find is dereferenced unchecked.
    template<class Screen>
    Screen& Open() {
        return ResourceManager::Instance()
            ->GetTemplateByName(Screen::TypeName)
            ->template Make<Screen>(*play.GetWorld().Root().Find("GameScene/CurrentPanelRoot"));
    }

    // Must stay the first member: members are initialised in this order, and director dereferences
    // the panel manager's static pointer, which should happen only once the game is up.
    support::GamePlayer play;
    UIPanelManager& director = *UIPanelManager::Instantce;
    std::vector<std::shared_ptr<StudentInfoNew>> pupils;
};

TEST_F(PupilScreens, TheFirstDayPresentsOneAfterAnother) {
    play.GoToPlace("办公室早晨");
    director.ShowBegginingInduction();
    play.Until("你的心情兴奋而忐忑");
    for (int i = 1; i <= 6; ++i) {
        // The first child appears without a tap; each later one needs the button of the child
        // before.
        if (i > 1) play.Tap("继续");
        // Presses through the talk until the counter shows. Nothing bounds this loop, so a counter
        // that never comes hangs the test instead of failing it.
        while (!play.Sees("第" + std::to_string(i) + "/6名")) {
            play.Press({960, 1000});
            play.Wait(0.5f);
        }
        play.Wait(2);
        const StudentInfoNew& pupil = *pupils[static_cast<std::size_t>(i - 1)];
        EXPECT_TRUE(play.Sees(pupil.StudentName));
        EXPECT_TRUE(play.Sees("点击对应特性查看详细说明……"));
    }
    play.Tap("关闭");
    play.Until("感觉都是些好孩子呢");
    // Ten presses read the closing talk to its end, after which no panel may be left under the
    // director.
    for (int i = 0; i < 10; ++i) {
        play.Press({960, 1000});
        play.Wait(0.5f);
    }
    EXPECT_EQ(director.Object().ChildCount(), 0);
}

TEST_F(PupilScreens, TheClassListShowsWhoeverIsPressed) {
    // Each figure has its own rule. Diligence below zero shows as 0% growth, not as a loss, while
    // 2 shows as +3.0%, 1.5% a point. Exam ability does go below zero, with 10% for a point of
    // Wisdon.
    pupils[0]->diligent = -0.5;
    pupils[0]->Wisdon = -1;
    pupils[1]->diligent = 2;
    pupils[1]->Wisdon = 0;
    pupils[1]->studentQualitise.front().专注Addition = -2;
    director.OpenStudentInfoPanel();
    play.Wait(1);
    EXPECT_FALSE(play.Sees("考试能力"));
    play.Tap(pupils[0]->StudentName);
    EXPECT_TRUE(play.Sees("每日知识增长0%"));
    EXPECT_TRUE(play.Sees("考试能力-10%"));
    play.Tap(pupils[1]->StudentName);
    EXPECT_TRUE(play.Sees("每日知识增长+3.0%"));
    EXPECT_TRUE(play.Sees("考试能力+0%"));
    // The second pupil's figures must replace the first one's, not join them.
    EXPECT_FALSE(play.Sees("考试能力-10%"));

    const StudentQualityNew& quality = pupils[1]->studentQualitise.front();
    play.Tap(quality.QualityName);
    EXPECT_TRUE(play.Sees(quality.QualityDescript));
    EXPECT_TRUE(play.Sees("专注-2"));
    play.Tap("#Close");
    play.Wait(0.5f);
    EXPECT_FALSE(play.Sees("我的学生"));
}

TEST_F(PupilScreens, APickerReturnsWhoWasChosen) {
    std::shared_ptr<StudentInfo> chosen;
    const auto choose = [&](const std::shared_ptr<StudentInfo>& pupil) { chosen = pupil; };
    director.ShowSelectStudentPanel("请选择交谈对象", choose);
    play.Wait(0.5f);
    play.Tap("算了");
    // Backing out must not call the callback at all, so chosen is still empty.
    EXPECT_FALSE(chosen);
    director.ShowSelectStudentPanel("请选择交谈对象", choose);
    play.Wait(0.5f);
    play.Tap(pupils[3]->StudentName);
    play.Tap("就选这位");
    EXPECT_EQ(chosen, pupils[3]);
    director.ShowSelectStudentPanel("请选择交谈对象", choose);
    play.Wait(0.5f);
    // No name is tapped this time, so the first pupil must be selected from the start. As chosen
    // still holds pupils[3] from before, the check also proves that the callback ran again.
    play.Tap("就选这位");
    EXPECT_EQ(chosen, pupils[0]);
}

TEST_F(PupilScreens, AHomeIsVisitedOnce) {
    int visits = 0;
    pupils[0]->GetVisitSetting().homeDistance = HomeDistance::就在附近;
    auto& row = Open<SingleStudentSeleteDisplay>();
    row.SetStudent(pupils[0], [&] { ++visits; });
    EXPECT_TRUE(play.Sees("-15"));
    play.Tap(pupils[0]->StudentName);
    // The flag is set by hand and the row filled again. The callback given to it would count a
    // second visit, so a total of 1 shows that the press did nothing.
    pupils[0]->GetVisitSetting().HadVisitThis = true;
    row.SetStudent(pupils[0], [&] { ++visits; });
    play.Press({960, 540});
    EXPECT_EQ(visits, 1);
}

TEST_F(PupilScreens, AResultCardTellsWhatChanges) {
    // 98 + 7 would be 105, so the card must tell the gain of 7 but stop the mood at 100.
    pupils[0]->Happaniss = 98;
    auto& card = Open<SingleStudentResultDisplay>();
    card.SetThis(pupils[0], true);
    card.Gainhappiness(7);
    card.GainKnowlege(3);
    card.GainFavorite(4);
    play.Wait(0.1f);
    EXPECT_TRUE(play.Sees("7"));
    EXPECT_TRUE(play.Sees("心情:100/100"));
    EXPECT_EQ(card.posKnowlege->ChildCount() + card.posFavorite->ChildCount(), 2);
    // A card can be given another pupil, and then the gains listed for the one before have to be
    // gone at once, without waiting a frame.
    card.SetThis(pupils[1], true);
    EXPECT_EQ(card.posKnowlege->ChildCount() + card.posFavorite->ChildCount(), 0);
    pupils[2]->medicalRecord.healthStat = StudentHealthStat::生病;
    card.SetThisBeforeClass(pupils[2]);
    EXPECT_EQ(card.healthIcon->Img->sprite, card.healthIcon->BadStatImg);
}

TEST_F(PupilScreens, TheNightComesTrueLineByLineAndOnce) {
    StudentInfoNew& pupil = *pupils[0];
    const std::string name = pupil.StudentName;
    pupil.Happaniss = 50;
    pupil.Bulb = 100;
    // With both of these at zero, the illness is the only thing that changes the knowledge gained.
    pupil.PatiainEfficent = 0;
    pupil.BultEfficent = 0;
    StudentAndCourseManager::Instance()->studentAndCourseData.todayHomeWorkNum = 1;
    pupil.TodayHomeworkEvent = StudentEventRank::Good;
    pupil.todayEndHomeworkBultChange = 12.4;
    pupil.todayEndDiligentBultChange = 3;
    pupil.todayEndHappinessChange = -2;
    // Illness takes a tenth off each gain, and the text drops the fraction: 12.4 becomes 11.16 and
    // is told as 11, 3 becomes 2.7 and is told as 2.
    FallIll(pupil);
    pupil.GetMedicalRecourd().CurrentIllness->illnessChangeStat = IllnessChangeStat::维持;
    pupil.GetMedicalRecourd().CurrentIllness->isGetMedical = true;
    pupils[1]->todayEndHomeworkBultChange = 0;
    // This pupil is healthy, so the whole 4 is told. The homework brings nothing and has a line of
    // its own.
    pupils[1]->todayEndDiligentBultChange = 4;
    pupils[1]->BultEfficent = pupils[1]->PatiainEfficent = 0;
    pupils[1]->TodayHomeworkEvent = StudentEventRank::VeryBad;
    // The one whose night is told in the usual words
    Today::Instance()->Timer.AbsoluteDay = 2;
    pupils[1]->discipline = -3;
    pupils[1]->Happaniss = 50;
    // The night is told and booked while this cover is up, so the wait has to outlast all its
    // lines.
    director.LongTimeActivityAndShowCondition({}, {}, {}, {}, BlackCoverType::日夜交替);
    play.Wait(15);
    for (const std::string& line :
         {std::string("知识+11，"), std::string("自学知识+2，"), std::string("今天心情-2。"),
          "喝了你给的草药。" + name, std::string("今天做作业非常偷懒。"),
          "勤奋自学使" + pupils[1]->Pronoun() + "获得了4知识。"})
        EXPECT_TRUE(play.Sees(line)) << line << play.Texts();
    // An ill child learns a tenth less, and that is what was told.
    EXPECT_EQ(pupil.GetBulb(), 113);
    EXPECT_EQ(pupil.Happaniss, 48);

    // Taken after the night has been told, so that booking it a second time would show as a
    // difference.
    const double knowledge = pupil.Bulb;
    GameManager::Instance()->BookNight();
    EXPECT_EQ(pupil.Bulb, knowledge);
    EXPECT_EQ(pupil.Happaniss, 48);
}

// Adds one ill pupil and a small stock of herbs. Both are prepared before the place is entered,
// and the base constructor has already filled pupils.
class MedicalRoom : public PupilScreens {
protected:
    MedicalRoom() {
        Today::Instance()->IsFirstTimeToMedicalRoom = true;
        FallIll(*pupils[2]);
        // Six is one more than the pot takes, so a refused sixth herb isn't refused for want of
        // stock.
        herbs.GainGood("含羞草", 6);
        herbs.GainGood("灵芝", 1);
        play.GoToPlace("医务室");
    }
    void Enter() {
        play.Tap(pupils[2]->StudentName);
        play.Wait(0.5f);
    }
    // The herb is picked once; after that each tap on the button moves one more of it into the
    // pot.
    void Add(const std::string& herb, int times = 1) {
        play.Tap(herb);
        for (int i = 0; i < times; ++i) play.Tap("放进药罐");
    }

    InventoryManager& herbs = *InventoryManager::Instance();
};

TEST_F(MedicalRoom, HerbsGoBackUnlessThePupilGetsThem) {
    Enter();
    Add("含羞草", 3);
    // Herbs leave the stock as soon as they go into the pot, not when the medicine is given, so
    // every way out without giving it must return them.
    EXPECT_EQ(herbs.GetInventory("含羞草")->Amout, 3);
    play.Tap("#Close");
    play.Wait(1);
    EXPECT_EQ(herbs.GetInventory("含羞草")->Amout, 6);

    Enter();
    Add("灵芝");
    // The last piece takes the whole entry out of the inventory, so this asks whether it is
    // contained and not for an amount.
    EXPECT_FALSE(herbs.ContainInventory("灵芝"));
    play.Tap("#Herb"); // out of the pot again
    EXPECT_TRUE(herbs.ContainInventory("灵芝"));
    Add("灵芝");
    // Here the panel is torn down without its close button, and the herb in the pot must still
    // come home.
    director.DestroyAllPanel();
    EXPECT_TRUE(herbs.ContainInventory("灵芝"));
    EXPECT_FALSE(pupils[2]->GetMedicalRecourd().CurrentIllness->isGetMedical);
}

TEST_F(MedicalRoom, OnlyAStrongBrewHelps) {
    Illness& illness = *pupils[2]->GetMedicalRecourd().CurrentIllness;
    Enter();
    Add("含羞草", 5);
    // Five herbs make 25, so each of them is worth 5.
    EXPECT_TRUE(play.Sees("药效:25/100"));
    play.Tap("放进药罐");
    EXPECT_TRUE(play.Sees("不能选更多的药材啦！"));
    play.Tap("开药");
    play.Until("这些药加起来的药效太弱了");
    // A brew that is too weak is refused and doesn't count as treatment, which leaves the pupil
    // free to be treated below.
    EXPECT_FALSE(illness.isGetMedical);
    play.ReadAndTap({"#Close"});
    play.Wait(1);

    Enter();
    Add("灵芝");
    play.Tap("开药");
    play.Until("药开好了");
    EXPECT_TRUE(illness.isGetMedical);
    // One 灵芝 lifts the illness value by 40, from -20 to 20, and the daily change by 20, from -25
    // to -5. The herb is used up this time.
    EXPECT_EQ(illness.currentIllnessValue, -20 + 40);
    EXPECT_EQ(illness.illnessInscreaseValue, -25 + 20);
    EXPECT_FALSE(herbs.ContainInventory("灵芝"));
    EXPECT_TRUE(play.Sees("该喝的药都喝过了"));
}
