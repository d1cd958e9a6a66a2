// Cards, tools and rewards of the lesson's table, as they can be shown and moved besides.

#include "cards/CardGameManager.h"
#include "classroom/BabroBlackBoard.h"
#include "classroom/NewStudentSitDisplay.h"
#include "classroom/table/ArtifactDisplay.h"
#include "classroom/table/CardAreas.h"
#include "classroom/table/CardDisplay.h"
#include "classroom/table/CardEffectDisplay.h"
#include "classroom/table/CommanderZone.h"
#include "classroom/table/CourseInfo.h"
#include "classroom/table/EnemyZone.h"
#include "classroom/table/FuxiProcessDisplay.h"
#include "classroom/table/NewTeachProcessDisplay.h"
#include "classroom/table/PlayCardsArea.h"
#include "classroom/table/RewardArea.h"
#include "classroom/table/Stars.h"
#include "classroom/TeachPanel.h"
#include "engine/JsonText.h"
#include "engine/Record.h"
#include "gallery/Room.h"
#include "gallery/Shown.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "ui/DisplayBar.h"
#include "ui/text/PellText.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

namespace {

using gallery::Stage;

// The card is looked up, cloned and dealt, so what an entry does to it, such as adding a buff, is
// done to the clone and not to the card in the full list. The lookup result is dereferenced at
// once, so the number must exist in red.
CardDisplay& ShowCard(const Stage& stage, int number = 9) {
    auto& card = stage.Make<CardDisplay>("Card");
    card.SetCardDisplay(std::make_shared<DealtCard>(
        CardGameManager::CloneCard(*CardGame().GetCardInAllCards(number, CardColor::Red))));
    return card;
}

// With a word on it, under one that has none
std::shared_ptr<GameCard> Other() {
    // Dereferenced without a check as well, so a blue 12 must be in the full list.
    return CardGameManager::CloneCard(*CardGame().GetCardInAllCards(12, CardColor::Blue));
}

// The whole classroom with a lesson in it, small enough for the pane
TeachPanel& ShowLesson(const Stage& stage) {
    // The roster is shared by all entries. A course is chosen only when none is current, so a
    // lesson shown later keeps the course an earlier one picked. front() needs at least one course
    // in the list.
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    if (!roster.studentAndCourseData.CurrentTeachingCourse) roster.SelectCourse(roster.AllCourses.front());
    auto& room = stage.Make<TeachPanel>("Teach_Panel");
    room.Object().SetLocalScale(0.57f);
    room.SitStudentImmediatly();
    // The board and the teacher's table are switched on before the battle begins, because the play
    // area used by other entries hangs on the board.
    for (SceneObject* part : {&room.blackBorad->Object(), &room.TeacherTable->Object()})
        part->SetActive(true);
    // The mode is set first and the battle begun second; the course is shown last, once both are
    // in place.
    CardGame().ActiveCardGameManager(TeachMode::Course);
    CardGame().BegginBattle(3, 3);
    room.newTeachProcessDisplay->ShowCurrentTeachCourse();
    return room;
}

PlayCardsArea& ShowPlay(const Stage& stage) {
    PlayCardsArea& area = *ShowLesson(stage).blackBorad->playCardsArea;
    // The front card is read afresh on each pass, so the loop relies on UseCard taking the played
    // card out of the hand; otherwise one card would be played three times. The hand must hold at
    // least three cards.
    for (int i = 0; i < 3; ++i) CardGame().UseCard(CardGame().table.hand.front());
    // The cards come from the desk.
    area.cardAreas->EachStep();
    return area;
}

CommanderZone& ShowTools(const Stage& stage) {
    // The slots attribute refers to the child object by its name, so "Places" has to be spelt the
    // same in both spots. The two prefab names must likewise be ones the stage can find.
    SceneObject& row = stage.Read("<object size=\"1000 150\"><CommanderZone CardSlotPrefab=\"ToolPlace\" "
                                  "commanderDisplayPrefab=\"Tool\" slots=\"Places\"/>"
                                  "<object name=\"Places\" anchor=\"fill\"/></object>");
    CommanderZone& zone = *row.Get<CommanderZone>();
    // One step is run by hand, so the row has been through a step before an entry touches it.
    // Entries that change the row afterwards and then count it run another step themselves.
    zone.EachStep();
    return zone;
}

// Shared by the two shake entries, which differ only in the member function they pass. That
// function must be const and take the tool's name, since the zone finds the tool by name.
std::string WithOneTool(const Stage& stage, void (CommanderZone::*shake)(const std::string& name) const) {
    const auto tool = CardGame().GetToolsToHave().front();
    // The game gets the tool before the row is built, so that it is already owned when ShowTools
    // makes the zone and runs its step.
    CardGame().AddCommander(tool);
    (ShowTools(stage).*shake)(tool->CommanderCardName);
    // The game is shared, so the tool is taken out again; otherwise later entries would find it
    // still owned.
    CardGame().RemoveCommander(tool);
    return tool->CommanderCardName;
}

CardEffectDisplay& ShowLabel(const Stage& stage) {
    // As with the row of tools, words names the child that holds the text. Words() reads that same
    // child back, so the text an entry reports is what stands on the label.
    SceneObject& label = stage.Read("<object style=\"cardGain\" size=\"160 40\"><Image "
                                    "color=\"paper\"/><CardEffectDisplay words=\"Text\"/>"
                                    "<object name=\"Text\" style=\"cardGainText\"><PellText "
                                    "color=\"ink\"/></object></object>");
    return *label.Get<CardEffectDisplay>();
}
std::string Words(const CardEffectDisplay& label) {
    return label.words->GetText();
}

// Every text and number is fixed here, so the entries for this zone need no lesson or battle.
// SetEnemy comes last, after the texts and the bar have been filled.
EnemyZone& ShowDifficulty(const Stage& stage) {
    auto& zone = stage.Make<EnemyZone>("Difficulty");
    zone.EnmeyName->SetText("带余数的除法");
    zone.CurrentTurn->SetText("第2堂课");
    zone.EntryText->SetText("每堂课多出一道题");
    zone.HealthBar->MoveBar(320, 400);
    zone.SetEnemy(4, 3);
    return zone;
}

// Both reward entries come through here and differ only in the type. Their names would be equal
// too, so the second has a word added to tell them apart. There is nothing to report, hence the
// empty text.
std::string ShowReward(const Stage& stage, RewardType type) {
    stage.Make<RewardArea>("RewardStrip").ShowRewardArea(type);
    return "";
}

// Each entry pairs a name with a function that builds its scene from nothing on the given stage,
// acts on it and returns a short text. The lambdas capture nothing, so whatever passes from one
// entry to another does so through the shared game and roster, not through this table.
const gallery::Room table(
    "课堂",
    {
        {"CardDisplay::AddDisplayCard",
         [](Stage& stage) {
             CardDisplay& card = ShowCard(stage);
             card.AddDisplayCard(Other());
             // After the second card is laid on, Dealt()->OriginCard() gives the card beneath and
             // Card() the one on top, so the text names both.
             return card.Dealt()->OriginCard()->CardName + "上面是" + card.Card()->CardName;
         }},
        {"CardDisplay::AddDisplayCardAndCopyCardBuff",
         [](Stage& stage) {
             CardDisplay& card = ShowCard(stage);
             // The buff has to go on before the second card does: Card() gives the top card
             // afterwards, and the copy can only take over buffs that are already there. The
             // number reported is counted on the top card.
             card.Card()->AddBuff(CardBuff::Angry());
             card.AddDisplayCardAndCopyCardBuff(Other());
             return std::to_string(card.Card()->HasNormalBuffNum()) + "个词条";
         }},
        {"CardDisplay::ChangeColor",
         [](Stage& stage) {
             ShowCard(stage).ChangeColor(CardColor::Green);
             return "";
         }},
        {"CardDisplay::QuickShake",
         [](Stage& stage) {
             CardDisplay& card = ShowCard(stage);
             // QuickShake hands back a routine, and it is the card that runs it through Start. The
             // text shakes further down are plain calls and need no Start.
             card.Start(card.QuickShake());
             return "";
         }},
        {"CardDisplay::BigShake",
         [](Stage& stage) {
             CardDisplay& card = ShowCard(stage);
             // Run through Start for the same reason as the quick shake.
             card.Start(card.BigShake());
             return "";
         }},
        {"CardDisplay::ShakeAttackText",
         [](Stage& stage) {
             ShowCard(stage).ShakeAttackText();
             return "";
         }},
        {"CardDisplay::ShakeAttackTimeText",
         [](Stage& stage) {
             ShowCard(stage).ShakeAttackTimeText();
             return "";
         }},
        {"CardEffectDisplay::SetCardEffectDisplay",
         [](Stage& stage) {
             CardEffectDisplay& label = ShowLabel(stage);
             label.SetCardEffectDisplay(CaculateSymbols::MutipleyAddition, 2.6f);
             // One label is written three times, once for each kind of effect, so its words are
             // copied out before the next call replaces them. The returned text lists all three in
             // the order of the calls.
             std::string words = Words(label);
             label.SetCardEffectDisplay(CardTypeEffect{"同花", 14, 5, 1});
             words += "，" + Words(label);
             label.SetCardEffectDisplay(*CardBuff::Stengthen());
             return words + "，" + Words(label);
         }},
        {"CardEffectDisplay::SetCardAttackTimeEffectDisplay",
         [](Stage& stage) {
             CardEffectDisplay& label = ShowLabel(stage);
             // The same four values as the card type in the entry above, so the two wordings can
             // be compared side by side.
             label.SetCardAttackTimeEffectDisplay({"同花", 14, 5, 1});
             return Words(label);
         }},
        {"EnemyZone::UnderAttack",
         [](Stage& stage) {
             EnemyZone& zone = ShowDifficulty(stage);
             zone.UnderAttack(80, {1, 1});
             // Read after the blow, so the text gives what UnderAttack has left and not the
             // starting number.
             return "还能出牌" + std::to_string(zone.AttackTimeRest) + "次";
         }},
        {"EnemyZone::EnmeyDie",
         [](Stage& stage) {
             ShowDifficulty(stage).EnmeyDie();
             return "";
         }},
        {"CourseInfo::ShowOutClassInfo",
         [](Stage& stage) {
             stage.Make<CourseInfo>("CourseInfo").ShowOutClassInfo();
             return "";
         }},
        {"RewardArea::ShowRewardArea",
         [](Stage& stage) { return ShowReward(stage, RewardType::Cards3Select2); }},
        {"RewardArea::ShowRewardArea 教学工具",
         [](Stage& stage) { return ShowReward(stage, RewardType::Commander2Select1); }},
        {"CardAreas::SetCardDisplays",
         [](Stage& stage) {
             // The cards go to the display only as a list; the text counts the game's hand after
             // the call, so it need not be two.
             ShowLesson(stage).blackBorad->playCardsArea->cardAreas->SetCardDisplays({Other(), Other()});
             return std::to_string(CardGame().table.hand.size()) + "张手牌";
         }},
        {"CardAreas::ActiveAllCardDisplay",
         [](Stage& stage) {
             ShowPlay(stage).cardAreas->ActiveAllCardDisplay();
             return "";
         }},
        {"CardAreas::DropMyCardsImmediate",
         [](Stage& stage) {
             ShowLesson(stage).blackBorad->playCardsArea->cardAreas->DropMyCardsImmediate();
             // Counted after the drop, and it is the whole discard pile, including anything that
             // lay there before.
             return std::to_string(CardGame().DropCards.size()) + "张在弃牌堆";
         }},
        {"PlayCardsArea::ReturnToMyCards",
         [](Stage& stage) {
             PlayCardsArea& area = ShowPlay(stage);
             // Taken after ShowPlay, because dealing and playing may change the deck too; this way
             // only the return counts. With 40 cards before and 43 after, the text is "+3". The
             // difference is unsigned, so the deck must not shrink in between.
             const std::size_t before = CardGame().MyCards.size();
             area.ReturnToMyCards();
             return "+" + std::to_string(CardGame().MyCards.size() - before);
         }},
        {"PlayCardsArea::ReturnOneCardToMyCards",
         [](Stage& stage) {
             PlayCardsArea& area = ShowPlay(stage);
             // Find gives a pointer that is dereferenced directly, so the first laid card must
             // have a view in the card areas. ShowPlay sees to that by playing cards and running a
             // step.
             area.ReturnOneCardToMyCards(*area.cardAreas->Find(*CardGame().table.laid.front()));
             return std::to_string(CardGame().MyCards.size()) + "张在牌库";
         }},
        {"PlayCardsArea::DropOneCard",
         [](Stage& stage) {
             PlayCardsArea& area = ShowPlay(stage);
             // The same lookup as above, with the same need for a laid card that has a view. The
             // text counts the cards still laid once this one is dropped.
             area.DropOneCard(*area.cardAreas->Find(*CardGame().table.laid.front()));
             return "黑板上还有" + std::to_string(CardGame().table.laid.size()) + "张";
         }},
        {"PlayCardsArea::CheckCardTypeRule",
         [](Stage& stage) {
             PlayCardsArea& area = ShowPlay(stage);
             // Every laid card gets the same number, so the rule has cards of one number to judge
             // whatever was dealt. The numbers are changed on the cards themselves, through their
             // pointers, and before the check, which would otherwise judge the dealt ones.
             for (const auto& card : CardGame().table.laid) card->Card->CardNo = 7;
             area.CheckCardTypeRule();
             // value() needs a type to be present, so the check must have settled on one by now.
             return engine::NameOf(CardGame().CurrentCardType.value());
         }},
        {"PlayCardsArea::AllSlotSetFalse",
         [](Stage& stage) {
             ShowPlay(stage).AllSlotSetFalse();
             return "";
         }},
        {"PlayCardsArea::getEmptyCardSlot",
         [](Stage& stage) { return gallery::Shown(ShowPlay(stage).getEmptyCardSlot()); }},
        {"PlayCardsArea::CheckSelectCardIsFull",
         [](Stage& stage) {
             PlayCardsArea& area = ShowPlay(stage);
             // The filter answers true for whatever card it is given, so it turns none away and
             // the outcome does not hang on which cards were dealt.
             area.ChangeToSelectMode(0, [](const auto&) { return true; }, {}, {}, false);
             return area.CheckSelectCardIsFull() ? "不能再选" : "还能选";
         }},
        {"PlayCardsArea::AllCardToOrigin",
         [](Stage& stage) {
             PlayCardsArea& area = ShowPlay(stage);
             // Select mode is entered first, so that the cards are sent back out of a selection
             // and not from plain play.
             area.ChangeToSelectMode(2, [](const auto&) { return true; }, {}, {}, false);
             area.AllCardToOrigin();
             return "";
         }},
        {"CardGameManager::HideAttackBtn",
         [](Stage& stage) {
             // The area's first step is run by hand, so that hiding the button comes after it and
             // is not undone by anything that step sets up.
             ShowPlay(stage).FirstStep();
             CardGame().HideAttackBtn();
             return "";
         }},
        {"CommanderZone::GeneratorCommanderCardDisplayByName",
         [](Stage& stage) {
             // The name is read off the generated view and not repeated from the argument, so the
             // text shows which tool the view really carries. The name must be known, as the
             // result is used unchecked.
             return ShowTools(stage)
                 .GeneratorCommanderCardDisplayByName("漏斗")
                 ->commanderCard()
                 ->CommanderCardName;
         }},
        {"CommanderZone::GetCommanderDisplay",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             // Places run from one gap left of the middle in steps of one gap. exchange hands out
             // the old place and stores the next, so with a gap of 100 three tools stand at -100,
             // 0 and 100, centred on zero. Another number of tools would need another start.
             float place = -zone.gap;
             std::string names;
             for (CommanderDisplay* tool : zone.GetCommanderDisplay(3)) {
                 tool->way->Jump({.place = {std::exchange(place, place + zone.gap), 0}});
                 names += tool->commanderCard()->CommanderCardName + " ";
             }
             return names;
         }},
        {"CommanderZone::AddCardImmediately",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             // The view is generated first and then added to the row; generating alone is enough
             // for entries that only look at one tool.
             zone.AddCardImmediately(*zone.GeneratorCommanderCardDisplayByName("葫芦"));
             return "";
         }},
        {"ArtifactDisplay::SetArtifactInShop",
         [](Stage& stage) {
             auto& view = stage.Make<ArtifactDisplay>("PolicyOffer");
             // The lambda holds on to the view made on the stage, so it must not be run once that
             // view is gone. It is handed over together with the view's address, and lets the
             // offer be cancelled from outside.
             view.SetArtifactInShop(CardGame().allArtifacts.front(), {&view, [&view] { view.CancleThis(); }});
             view.SelectThis();
             return "";
         }},
        {"CommanderDisplay::ChangeCommmander",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             CommanderDisplay& view = *zone.GeneratorCommanderCardDisplayByName("漏斗");
             zone.AddCardImmediately(view);
             // The view now has two cards to tell apart, and the text sets them side by side:
             // first commanderCard(), then originCommanderCard(). Both are read after the change.
             view.ChangeCommmander(CardGame().GetCommanderCardByNameInAllCommander("葫芦"));
             return view.commanderCard()->CommanderCardName + "，看上去是" +
                    view.originCommanderCard()->CommanderCardName;
         }},
        {"CommanderDisplay::ChangeToHand",
         [](Stage& stage) {
             CommanderDisplay& view = *ShowTools(stage).GeneratorCommanderCardDisplayByName("漏斗");
             // The mode is changed before the tool is selected, so the selection is made under the
             // hand's rules.
             view.ChangeToHand();
             view.SelectThis();
             return "";
         }},
        {"CommanderDisplay::ChangeToDisplay",
         [](Stage& stage) {
             CommanderDisplay& view = *ShowTools(stage).GeneratorCommanderCardDisplayByName("漏斗");
             // The view is given its own card again, this time for the illustration, before it
             // changes to display and is selected.
             view.SetCommanderCardInIllustration(view.commanderCard());
             view.ChangeToDisplay();
             view.SelectThis();
             return "";
         }},
        {"CommanderDisplay::CancleThisImmidiatly",
         [](Stage& stage) {
             CommanderDisplay& view = *ShowTools(stage).GeneratorCommanderCardDisplayByName("漏斗");
             view.SelectThis();
             // Selecting first gives the cancel something to close. No step runs between the
             // cancel and the question below, so the text tells whether it took effect at once.
             view.CancleThisImmidiatly();
             return view.IsOpen() ? "还开着" : "合上了";
         }},
        {"CommanderDisplay::ChangeToOriginCommander",
         [](Stage& stage) {
             CommanderDisplay& view = *ShowTools(stage).GeneratorCommanderCardDisplayByName("漏斗");
             view.ChangeCommmander(CardGame().GetCommanderCardByNameInAllCommander("葫芦"));
             // Without the change above there would be nothing to go back from. The name returned
             // should be the first tool's again, not the second's.
             view.ChangeToOriginCommander();
             return view.commanderCard()->CommanderCardName;
         }},
        {"CommanderZone::GetCommanderOriginCardByName",
         [](Stage& stage) {
             // The result is used only as found or not found. Nothing in this entry adds the named
             // tool, so the answer depends on what the row holds already.
             return ShowTools(stage).GetCommanderOriginCardByName("漏斗") ? "在这一排" : "不在这一排";
         }},
        {"CommanderZone::AddCardDisplay",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             const auto tool = CardGame().GetToolsToHave().front();
             zone.AddCardDisplay(tool);
             zone.EachStep();
             // The text is made before the tool is removed from the game, so the removal cannot
             // alter the count. The step above comes first so that the row has dealt with the new
             // tool.
             const std::string row = std::to_string(zone.GetAllCommanderCard().size()) + "个教学工具";
             CardGame().RemoveCommander(tool);
             return row;
         }},
        {"CommanderZone::SetCommanderDisplay",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             // Copies the first four tools into a new list. The full list must hold at least four,
             // or the second iterator would run past its end.
             zone.SetCommanderDisplay(
                 {CardGame().AllCommanders.begin(), CardGame().AllCommanders.begin() + 4});
             zone.EachStep();
             return std::to_string(zone.GetAllCommanderDisplay().size()) + "个教学工具";
         }},
        {"CommanderZone::ClearAllSlots",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             zone.ClearAllSlots();
             zone.EachStep();
             // Kept before the row is filled again below; counted at the end, it would give the
             // restored tools and not the cleared row.
             const std::size_t none = zone.GetAllCommanderDisplay().size();
             zone.SetMyCommanders();
             return std::to_string(none) + "个教学工具";
         }},
        {"CommanderZone::SetCommanderDisplayInShop",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             zone.SetCommanderDisplayInShop();
             // Copied out as text before the next call changes the setting, so the result shows
             // the shop's value first and the game's second.
             const std::string atDesk(engine::NameOf(zone.commanderDisplayStat));
             zone.SetCommanderDisplayInGame();
             return atDesk + " / " + engine::NameOf(zone.commanderDisplayStat);
         }},
        {"CommanderZone::CommanderCardEffectQuickShake",
         [](Stage& stage) { return WithOneTool(stage, &CommanderZone::CommanderCardEffectQuickShake); }},
        {"CommanderZone::CommanderCardEffectBigShake",
         [](Stage& stage) { return WithOneTool(stage, &CommanderZone::CommanderCardEffectBigShake); }},
        {"CommanderZone::DrawLineBetweenCardAndCommander",
         [](Stage& stage) {
             CommanderZone& zone = ShowTools(stage);
             // The pane itself serves as the other end of the line, so no card has to be dealt for
             // it.
             zone.DrawLineBetweenCardAndCommander("哑铃", stage.Pane);
             return "";
         }},
        {"CommanderDisplay::LoadCommanderCard",
         [](Stage& stage) {
             CommanderDisplay& view = *ShowTools(stage).GeneratorCommanderCardDisplayByName("哑铃");
             view.ChangeCommmander(CardGame().GetCommanderCardByNameInAllCommander("葫芦"));
             view.GainCountImmediatly(3);
             view.GainCount(2);
             // Takes down the view's state at this moment, after the change of tool and both
             // gains. It has to come before ClearCount, or the cleared count would be what is
             // saved.
             const CommanderDisplaySaver saved(view);
             // Cleared on purpose, so that whatever count the view shows after loading can only
             // have come from the saved state.
             view.ClearCount();
             view.LoadCommanderCard(saved);
             // Written from the saved state and not from the view, so clearing the view once more
             // below does not change the text.
             const std::string record = engine::WriteJson(engine::ToJson(saved));
             view.ClearCount();
             return record;
         }},
        {"star::NagetiveThis",
         [](Stage& stage) {
             Stars& stars = *stage
                                 .Read("<object size=\"200 40\"><HorizontalLayout/>"
                                       "<Stars StarPrefabs=\"Star\"/></object>")
                                 .Get<Stars>();
             stars.InitStars(3, 3);
             // back() needs at least one star, which InitStars has to have made just before.
             stars.stars.back()->NagetiveThis();
             return "";
         }},
        {"FuxiProcessDisplay::FuxiOver",
         [](Stage& stage) {
             FuxiProcessDisplay& revision = *ShowLesson(stage).fuxiProcessDisplay;
             // The score is set by hand in place of a played revision. FuxiOver then ends it, and
             // the text reads the roster's own score, so it shows what was passed on. The cast
             // drops any fraction.
             revision.currentScore = 120;
             revision.FuxiOver();
             return std::to_string(static_cast<int>(
                 StudentAndCourseManager::Instance()->studentAndCourseData.CurrentFuxiScore));
         }},
        {"TeachPanel::LoadAfterClass",
         [](Stage& stage) {
             ShowLesson(stage).LoadAfterClass();
             return "";
         }},
        {"TeachPanel::ShowTips",
         [](Stage& stage) {
             TeachPanel& room = ShowLesson(stage);
             room.ShowTips("坐端正，看黑板。");
             return room.Tips->GetText();
         }},
        {"TeachPanel::ClearTips",
         [](Stage& stage) {
             TeachPanel& room = ShowLesson(stage);
             room.ShowTips("坐端正，看黑板。");
             // Something is shown first so that there is a text to clear; what is returned is
             // whatever the field holds afterwards.
             room.ClearTips();
             return room.Tips->GetText();
         }},
        {"TeachPanel::ShowGainValue",
         [](Stage& stage) {
             TeachPanel& room = ShowLesson(stage);
             // The first seat's object marks where the value appears, so at least one pupil must
             // be seated, which ShowLesson arranges.
             room.ShowGainValue("知识+3", room.AvalibleStudentSitDisplays.front()->Object());
             return "";
         }},
        {"TeachPanel::StudentPropertyChange",
         [](Stage& stage) {
             TeachPanel& room = ShowLesson(stage);
             // A reference to the pupil's own name, not a copy. The panel looks the pupil up by
             // this name, and it is also the start of the text.
             const std::string& name = room.AvalibleStudentSitDisplays.back()->thisStudent->StudentName;
             return name + " " +
                    std::to_string(room.StudentPropertyChange(name, StudentProperty::Favorite, 2));
         }},
        {"TeachPanel::SingleStudentPropertyChange",
         [](Stage& stage) {
             TeachPanel& room = ShowLesson(stage);
             // Takes the seat's view directly, where the entry above goes by name. The text is the
             // number the call returns.
             return std::to_string(room.SingleStudentPropertyChange(*room.AvalibleStudentSitDisplays.front(),
                                                                    StudentProperty::Happiness, 3));
         }},
        {"TeachPanel::GetCoin",
         [](Stage& stage) {
             ShowLesson(stage).GetCoin(2);
             // This is all the money held after the gain, not the two coins alone. The purse
             // belongs to the shared game.
             return std::to_string(CardGame().coinManager.money);
         }},
        {"TeachPanel::NextCourse",
         [](Stage& stage) {
             ShowLesson(stage).NextCourse();
             return "";
         }},
        {"TeachPanel::TestBeggingTeach",
         [](Stage& stage) {
             ShowLesson(stage).TestBeggingTeach();
             return "";
         }},
        {"TeachPanel::TestSelectCourse",
         [](Stage& stage) {
             ShowLesson(stage).TestSelectCourse();
             // Takes the course panel away again at once, so that it does not outlast the entry.
             // The name has to match the panel's exactly.
             UIManager::Instance()->DestroyPanel("SelectCoursePanel");
             return "";
         }},
        {"TeachPanel::TestDrawCard",
         [](Stage& stage) {
             TeachPanel& room = ShowLesson(stage);
             // Cuts the hand to its first four cards, so that there is room to draw. A hand of
             // eight loses the last four, while one shorter than four would be padded with empty
             // entries, so the lesson must have dealt at least four.
             CardGame().table.hand.resize(4);
             room.TestDrawCard();
             return std::to_string(CardGame().table.hand.size());
         }},
        {"TeachPanel::TestGenerateCard",
         [](Stage& stage) {
             TeachPanel& room = ShowLesson(stage);
             room.TestGenerateCard();
             // Read after the call, and gameCards must not be empty by then.
             return room.gameCards.front()->CardName;
         }},
    });

} // namespace
