/*
 * Builds a panel of tabbed pages on which animations, effects, texts, bars, sounds and the
 * operations of each room can be tried by tapping. OpenGallery prepares the game and runs a
 * Builder, which reads the layouts below as templates and ties buttons to actions. AddPage joins a
 * tab to a page by its position, and AddTile joins a tile to a function that receives the tile's
 * stage. The Builder is gone once everything stands, so the click handlers hold what they need
 * themselves. The code finds its objects by the names in the layouts, so the two must change
 * together.
 */
#include "support/Gallery.h"

#include "engine/Random.h"
#include "engine/Resources.h"
#include "engine/Template.h"
#include "gallery/Room.h"
#include "pupils/StudentAndCourseManager.h"
#include "support/Classroom.h"
#include "ui/DisplayBar.h"
#include "ui/LayoutDisplay.h"
#include "ui/PellButton.h"
#include "ui/SoundManager.h"
#include "ui/SpecailEffectManager.h"
#include "ui/SwitchUI.h"
#include "ui/text/PellText.h"
#include "ui/TextAnimator.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

#include <filesystem>

namespace support {

namespace {

// Tabs and Pages are filled by AddPage, one child each for every page. A row of 1880 takes 12
// tabs, 12 * 148 + 11 * 6 = 1842, and the height of 150 takes three rows, 3 * 46 + 2 * 4 = 146, so
// 36 tabs fit.
constexpr const char* Frame = R"xml(<object name="Gallery" anchor="fill">
    <Image color="darkPaper" catchesPointer="true"/>
    <object name="Tabs" anchor="top center" at="0 10" size="1880 150">
        <GridLayout cellSize="148 46" spacing="6 4" horizontal="Middle"/>
    </object>
    <object name="Pages" anchor="fill" inset="40 168 40 16"/>
</object>)xml";

// Every page layout starts inactive, here and below, because ShowPage only switches one page on
// and switches none off. The cells have the size of a Tile.
constexpr const char* Page = R"xml(<object anchor="fill" active="false">
    <GridLayout cellSize="216 128" spacing="14 14" horizontal="Middle"/>
</object>)xml";

// What a room can do: a button for each, its answer below the name, and a pane for what one can see.
constexpr const char* RoomPage = R"xml(<object anchor="fill" active="false">
    <object name="List" style="scroll" anchor="left high" size="700 0">
        <object name="View"><object name="Content"><VerticalLayout spacing="0 8" padding="4" fitSize="true"/></object></object>
    </object>
    <object name="Stage" style="panel" anchor="right high" size="1110 0">
        <object name="Pane" anchor="center middle" size="1100 880"/>
    </object>
</object>)xml";

// AddRoom looks up Name and Answer in each row. Neither wraps, so a long answer stays on its one
// line and cannot push into the name above it.
constexpr const char* OperationRow = R"xml(<object style="pressable" size="668 78">
    <object name="Ground" anchor="fill"><Image sprite="WhiteSquare" borders="18 18 18 18" color="paper"/></object>
    <object name="Name" style="small" anchor="top wide" inset="20 0 20 0" at="0 6" size="0 30">
        <PellText fontSize="22" wrap="false" smallestSize="14"/>
    </object>
    <object name="Answer" style="small" anchor="bottom wide" inset="20 0 20 0" at="0 6" size="0 34">
        <PellText fontSize="25" color="brook" wrap="false" smallestSize="13"/>
    </object>
</object>)xml";

// A thing to animate, and below it what happens when it is tapped.
constexpr const char* Tile = R"xml(<object style="pressable" size="216 128">
    <object name="Ground" anchor="fill"><Image sprite="WhiteSquare" borders="18 18 18 18" color="paper"/></object>
    <object name="Stage" anchor="top center" at="0 10" size="120 76"/>
    <object name="Name" style="small" anchor="bottom wide" inset="4 0 4 6" size="0 30">
        <PellText fontSize="19" align="Center" wrap="false" smallestSize="11"/>
    </object>
</object>)xml";

// The UIAnimation has to sit on the outermost object, since NewActor asks for it there. The text
// is there for moves that show words of their own, and the size of 84 by 66 stays within the
// tile's stage of 120 by 76.
constexpr const char* Actor = R"xml(<object name="Actor" style="panel" size="84 66">
    <UIAnimation/>
    <CanvasGroup/>
    <PellText text="小满" fontSize="30" color="ink" align="Center"/>
</object>)xml";

// AddBars finds the buttons, both lists and the Turner by name. The Turner is 560 wide and
// clipped, so it shows 280 to either side of its middle. A page of 520 centred on RightPos at 600
// begins at 340 and is therefore out of sight, and LeftPos mirrors this.
constexpr const char* Bars = R"xml(<object name="Bars" anchor="fill" active="false">
    <object name="Leaf" style="bar" anchor="top left" at="60 60" size="500 16"/>
    <object name="Lamp" style="lampBar" anchor="top left" at="60 110" size="500 16"/>
    <object name="Brick" style="brickBar" anchor="top left" at="60 160" size="500 16"/>
    <object name="Brook" style="brookBar" anchor="top left" at="60 210" size="500 16"/>
    <object name="Board" style="boardBar" anchor="top left" at="60 270" size="1100 34"/>
    <object name="Fill" style="button" anchor="top right" at="40 60" text="换一个值"/>
    <object name="List" style="scroll" anchor="left bottom" at="60 40" size="420 480">
        <VerticalLayoutDisplay contentRectTra="Content" group="Content"/>
        <object name="View"><object name="Content"><VerticalLayout spacing="0 10" padding="10"/></object></object>
    </object>
    <object name="Grid" style="scroll" anchor="left bottom" at="540 40" size="560 480">
        <GridLayoutDisplay group="Content"/>
        <object name="View"><object name="Content"><GridLayout cellSize="120 120" spacing="10 10"/></object></object>
    </object>
    <object name="More" style="quietButton" anchor="top right" at="40 170" text="多一件"/>
    <object name="Turn" style="quietButton" anchor="top right" at="40 280" text="翻一页"/>
    <object name="Turner" anchor="right bottom" at="40 60" size="560 360">
        <Clip/>
        <SwitchUI BG="Turner" RightPos="RightPos" CenterPos="CenterPos" LeftPos="LeftPos"/>
        <object name="RightPos" at="600 0" size="0 0"/><object name="CenterPos" size="0 0"/><object name="LeftPos" at="-600 0" size="0 0"/>
        <object name="One" style="panel" size="520 320"><object style="title" anchor="center middle" text="第一页"/></object>
        <object name="Two" style="panel" size="520 320"><object style="title" anchor="center middle" text="第二页"/></object>
    </object>
</object>)xml";

// Typed, Framework, Banner and Shower each carry a different way of showing text, and the three
// buttons at the bottom set them off. Column has no button: it just stands there with its vertical
// text, in which the character reference is a line break.
constexpr const char* Texts = R"xml(<object name="Texts" anchor="fill" active="false">
    <object name="Typed" style="speech" anchor="top center" at="0 20" size="1300 220">
        <object name="Words" style="body" anchor="fill" inset="60 30 60 40"><TextManager/></object>
    </object>
    <object name="Framework" style="panel" anchor="top center" at="0 260" size="1300 150">
        <object name="Words" style="body" anchor="fill" inset="60 10 60 16"/>
    </object>
    <object name="Banner" anchor="center middle" at="0 10" size="900 130">
        <HorizontalLayout horizontal="Middle" vertical="Middle" countHidden="true"/>
        <TextAnimator/>
        <object name="Letter" style="title" size="90 110"><PellText fontSize="84" bold="true" color="persimmon"/><UIAnimation/></object>
    </object>
    <object name="Column" style="panel" anchor="right bottom" at="60 30" size="260 330">
        <object style="body" anchor="fill" inset="30"><VerticalText text="泉眼无声&#10;惜细流" fontSize="44" color="ink"/></object>
    </object>
    <object name="Shower" anchor="left bottom" at="60 30" size="400 300"><TextShower/></object>
    <object name="Type" style="button" anchor="bottom center" at="-300 40" text="打字"/>
    <object name="Letters" style="quietButton" anchor="bottom center" at="0 40" text="教学结束"/>
    <object name="Rain" style="quietButton" anchor="bottom center" at="300 40" text="飘字"/>
</object>)xml";

// AddTexts gives this to the TextShower as the template for its lines.
constexpr const char* FloatingLine =
    R"xml(<object style="caption" size="300 40"><UIAnimation/><CanvasGroup/></object>)xml";

using Move = std::function<Routine(UIAnimation&)>;

// Pairs a tile's caption with a function that makes the routine for a given actor. The function
// only returns the routine; AddMoves starts it on the same actor. A new entry here gets its tile
// without further code, but only if the animation returns a Routine.
const std::vector<std::pair<const char*, Move>>& Moves() {
    using enum MoveInDerection;
    // Built on the first call and kept, so the reference that is returned stays valid.
    static const std::vector<std::pair<const char*, Move>> moves = {
        {"FadeIn", [](UIAnimation& a) { return a.FadeIn(0.3f); }},
        {"FadeOutAndSetFalse", [](UIAnimation& a) { return a.FadeOutAndSetFalse(0.3f); }},
        {"FadeOutAndDestroy", [](UIAnimation& a) { return a.FadeOutAndDestroy(0.6f); }},
        {"FadeInAndOut", [](UIAnimation& a) { return a.FadeInAndOut(0.3f, 0.5f); }},
        {"MoveIn 从上", [](UIAnimation& a) { return a.MoveInFixDistance(从上, 0.3f, 150); }},
        {"MoveIn 从下", [](UIAnimation& a) { return a.MoveInFixDistance(从下, 0.3f, 150); }},
        {"MoveIn 从左", [](UIAnimation& a) { return a.MoveInFixDistance(从左, 0.3f, 150); }},
        {"MoveIn 从右", [](UIAnimation& a) { return a.MoveInFixDistance(从右, 0.3f, 150); }},
        {"MoveOut 从左", [](UIAnimation& a) { return a.MoveOutFixDistance(从左, 0.3f, 150); }},
        {"ParabolaRollIn", [](UIAnimation& a) { return a.ParabolaRollIn({300, 300}, 0.3f, {}); }},
        {"ParabolaRollOut", [](UIAnimation& a) { return a.ParabolaRollOut({300, 300}, 0.3f, {}); }},
        {"WalkAnimation", [](UIAnimation& a) { return a.WalkAnimation(10); }},
        {"MoveAndRotate", [](UIAnimation& a) { return a.MoveAndRotate({0.4f, 0.3f, 0}, {0, 0, 40}); }},
        {"TextShowAni", [](UIAnimation& a) { return a.TextShowAni("+5", 0.5f, 0.3f); }},
        {"TextShowAni2", [](UIAnimation& a) { return a.TextShowAni2("+5", 0, 1, 0.5f); }},
        {"TextShowAni3", [](UIAnimation& a) { return a.TextShowAni3("+5", 0.5f, 1, 0.5f); }},
        {"TextShowStillAni", [](UIAnimation& a) { return a.TextShowStillAni("+5", 1, 0.5f); }},
        {"movingUpAndFadeOut", [](UIAnimation& a) { return a.movingUpAndFadeOut(0.005f, 1, 0.5f); }},
        {"ScaleIn", [](UIAnimation& a) { return a.ScaleIn(0.3f); }},
        {"ScaleInOnDeraction",
         [](UIAnimation& a) { return a.ScaleInOnDeraction(0.3f, Deraction::Horizontal, {}); }},
        {"ScaleOutAndSetFalse", [](UIAnimation& a) { return a.ScaleOutAndSetFalse(0.3f); }},
        {"ScaleOutOneDeraction",
         [](UIAnimation& a) { return a.ScaleOutOneDeractionAndSetFalse(0.3f, Deraction::Vertical, {}); }},
        {"ScaleOutAndDestroy", [](UIAnimation& a) { return a.ScaleOutAndDestroy(0.3f); }},
        {"ScaleHalfIn", [](UIAnimation& a) { return a.ScaleHalfIn(0.3f); }},
        {"ScaleHalfOut", [](UIAnimation& a) { return a.ScaleHalfOut(0.3f); }},
        {"ScaleToNormal", [](UIAnimation& a) { return a.ScaleToNormal(1.8f, 0.3f, 0.3f); }},
        {"HeightUpAndFadeOut", [](UIAnimation& a) { return a.HeightUpAndFadeOut(0.2f, 1, 0.5f); }},
        {"HeightUpAndDestroy", [](UIAnimation& a) { return a.HeightUpAndDestroy(0.2f, 1, 0.5f); }},
        {"FoldDisappear", [](UIAnimation& a) { return a.FoldDisappearAlongXUsingScale(0.3f, {}); }},
        {"FoldAppear", [](UIAnimation& a) { return a.FoldAppearAlongXUsingScale(0.3f, {}); }},
        {"FoldAni", [](UIAnimation& a) { return a.FoldAniAlongXUsingScale(0.15f, 0.15f, {}, {}); }},
        {"JellyEffect", [](UIAnimation& a) { return a.JellyEffect(0.3f, 0.4f); }},
        {"JellyEffectAndDestroy", [](UIAnimation& a) { return a.JellyEffectAndDestroy(0.3f, 0.4f); }},
        {"JerryAndShadowEffect", [](UIAnimation& a) { return a.JerryAndShadowEffect({}); }},
        {"SelfRotateAndScaleIn", [](UIAnimation& a) { return a.SelfRotateAndScaleIn(0.4f, 2, true, {}); }},
        {"SelfRotateAndScaleOut", [](UIAnimation& a) { return a.SelfRotateAndScaleOut(0.4f, 2, true, {}); }},
    };
    return moves;
}

// Lives only for the one statement in OpenGallery, while its buttons are tapped long afterwards.
// No click handler may therefore capture this; they take the templates or the world by reference,
// and scene objects by Ref or pointer.
class Builder {
public:
    // Make works through templates, so the frame can be made only once that reference is bound,
    // and everything added later hangs below the frame.
    explicit Builder(World& world) : templates(world.Get<engine::Templates>()), world(world) {
        SceneObject& root = *UIManager::Instance()->getAbovePanelRoot();
        frame = &Make("Gallery", Frame, root);
    }

    // The order of these calls is the order of the tabs, with the rooms last. The page shown at
    // the start is number 0, the moves, and it has to exist before ShowPage asks for it.
    void Build() {
        AddMoves();
        AddLoops();
        AddTexts();
        AddBars();
        AddSounds();
        for (const gallery::Room& room : gallery::Room::All()) AddRoom(room);
        ShowPage(0);
    }

private:
    // The name given here is that of the template. AddPage sets the name of the object itself
    // separately.
    SceneObject& Make(const std::string& name, const char* text, SceneObject& parent) {
        return templates.Read(name, text)->Make(parent);
    }

    // Adds a page and the tab that opens it. The caption goes into the tab's markup as it stands,
    // so it must not contain quotes, ampersands or angle brackets.
    SceneObject& AddPage(const std::string& caption, const char* text = Page) {
        SceneObject& page = Make(caption, text, *frame->Find("Pages"));
        page.name = caption;
        const std::string tab = "<object style=\"tab\" text=\"" + caption + "\"/>";
        // Counted after the page was added, so the third page gets 2. The tab keeps this number
        // for good, which means that pages must not be removed or reordered later.
        const int index = frame->Find("Pages")->ChildCount() - 1;
        Make("Tab", tab.c_str(), *frame->Find("Tabs"))
            .Get<PellButton>()
            ->RemoveAndAddOnClickEvent([pages = Ref<SceneObject>(frame->Find("Pages")), index] {
                // Goes through all pages as they are at the time of the tap, so pages added after
                // this tab are switched off too.
                for (int i = 0; i < pages->ChildCount(); ++i) pages->Child(i).SetActive(i == index);
            });
        return page;
    }

    void ShowPage(int shown) { frame->Find("Pages")->Child(shown).SetActive(true); }

    // Returns the stage so that the caller can put something on it before the first tap. The same
    // stage is handed to play on every tap.
    SceneObject& AddTile(SceneObject& page, const std::string& name,
                         std::function<void(SceneObject& stage)> play) {
        SceneObject& tile = Make(name, Tile, page);
        tile.Find("Name")->Get<PellText>()->SetText(name);
        const Ref<SceneObject> stage = tile.Find("Stage");
        tile.Get<PellButton>()->RemoveAndAddOnClickEvent([stage, play] { play(*stage); });
        return *stage;
    }

    // Each tap animates a new actor, so that whatever the last one did to itself is gone.
    static Ref<UIAnimation> NewActor(engine::Templates& templates, SceneObject& stage) {
        // Clearing first keeps the stage to a single actor, even if the last one is still in the
        // middle of its move.
        for (SceneObject* old : stage.Children()) old->DestroyNow();
        return &templates.Read("Actor", Actor)->Make<UIAnimation>(stage);
    }

    void AddMoves() {
        SceneObject& page = AddPage("动画");
        for (const auto& [name, move] : Moves()) {
            // The handler keeps its own copy of the move. The stage it receives is the one of the
            // tapped tile and hides the outer variable of the same name.
            SceneObject& stage = AddTile(page, name, [&templates = templates, move](SceneObject& stage) {
                const Ref<UIAnimation> actor = NewActor(templates, stage);
                actor->Start(move(*actor));
            });
            // Puts an actor at rest on the stage, so that the tile shows something before it is
            // tapped.
            NewActor(templates, stage);
        }
        // This animation and the next are called directly instead of being started as a routine,
        // so they have no place in Moves(). Their stages stay empty until the first tap.
        AddTile(page, "ScaleAmdFold", [&templates = templates](SceneObject& stage) {
            NewActor(templates, stage)->ScaleAmdFold({});
        });
        AddTile(page, "JerryAndRotateShake", [&templates = templates](SceneObject& stage) {
            NewActor(templates, stage)->JerryAndRotateShake();
        });
    }

    void AddLoops() {
        SceneObject& page = AddPage("循环");
        for (const auto& type : EnumerationValues(UpdateAnimationType{})) {
            // Used twice: once right away, so that the loop is set going without a tap, and then
            // for each tap, which begins it again on a new actor.
            const auto begin = [&templates = templates, value = type.value](SceneObject& stage) {
                NewActor(templates, stage)->BegginContinuousAni(value);
            };
            begin(AddTile(page, std::string(type.name), begin));
        }
        // In front of the pages, not behind them.
        SpecailEffectManager::Instance()->SpecailEffectArea = frame;
        for (const TemplatePointer& effect : SpecailEffectManager::Instance()->SpecialEffectPrefabs) {
            // Keeps what stands before the first underscore: Leaf_Big becomes Leaf. Without an
            // underscore find returns npos and substr keeps the whole name. The short name is also
            // what ShowSpecialEffect is asked for.
            const std::string name = effect->Name().substr(0, effect->Name().find('_'));
            AddTile(page, name, [name](SceneObject& stage) {
                // Read at the time of the tap, because the grid decides where the tile ends up.
                const Vec2 place = stage.WorldPosition();
                SpecailEffectManager::Instance()->ShowSpecialEffect(name, place.x, place.y);
            });
        }
    }

    void AddTexts() {
        SceneObject& page = AddPage("文字", Texts);
        auto* typed = page.Find("Typed/Words")->Get<TextManager>();
        auto* framework = page.Find("Framework/Words")->Get<PellText>();
        OnClick(page, "Type", [typed, framework] {
            // DoText only makes the routine; the TextManager has to start it, just as an actor
            // starts its move.
            typed->Start(
                typed->DoText("今天的作业是$观察一片叶子$，明天带来，说说它为什么是这个形状。", 0.02f));
            framework->TapText("小满今天<color=red>第一个</color>举手，答案是错的，大家却都记住了那道题。",
                               true);
        });
        auto* banner = page.Find("Banner")->Get<TextAnimator>();
        OnClick(page, "Letters", [banner] {
            banner->TextOneByOneMoveInAndJerry("教学结束", 0.15f, 0.2f, MoveInDerection::从下, 150);
        });
        auto* shower = page.Find("Shower")->Get<TextShower>();
        // Set while the page is built, so that the template is in place before the button below
        // can ask for lines.
        shower->TextShowerSingleTextPrefabs = templates.Read("Line", FloatingLine);
        OnClick(page, "Rain", [shower] { shower->ShowTexts({"心情 +3", "知识 +12", "好感度 +2"}); });
    }

    // Replaces whatever the button did before, so a second call for the same button does not add
    // to the first. The button has to exist in the page's layout under exactly this name.
    static void OnClick(SceneObject& page, const std::string& button, Action action) {
        page.Find(button)->Get<PellButton>()->RemoveAndAddOnClickEvent(std::move(action));
    }

    void AddBars() {
        SceneObject& page = AddPage("条与列表", Bars);
        OnClick(page, "Fill", [&page, &world = world] {
            // Collects the bars on each tap and draws a value of its own for each, out of 100. A
            // bar added to the layout joins in without a change here.
            for (DisplayBar* bar : page.GetAllBelow<DisplayBar>()) {
                bar->MoveBar(world.Get<engine::Decoration>().Range(0, 101), 100);
            }
        });
        auto* list = page.Find("List")->Get<VerticalLayoutDisplay>();
        auto* grid = page.Find("Grid")->Get<GridLayoutDisplay>();
        // Despite its name, this_ points to the templates and not to the Builder, which no longer
        // exists when the button is tapped.
        OnClick(page, "More", [this_ = &templates, list, grid] {
            const char* row = "<object style=\"panel\" size=\"380 90\"/>";
            // The new item is made below the object of the layout's group and then handed to
            // AddItem, so it is already in its place in the tree when the list takes it in.
            list->AddItem(this_->Read("Row", row)->Make(list->group->Object()));
            grid->AddItem(this_->Read("Cell", "<object style=\"slot\"/>")->Make(grid->group->Object()));
        });
        auto* turner = page.Find("Turner")->Get<SwitchUI>();
        const Ref<SceneObject> one = page.Find("Turner/One"), two = page.Find("Turner/Two");
        // The first page starts as the current one and the second waits. This has to come before
        // the first turn, which compares currentDisplay with them.
        turner->InitSwichAni(*one, {two});
        // Turns to whichever of the two is not current, so repeated taps go back and forth.
        OnClick(page, "Turn",
                [turner, one, two] { turner->SwichAni(turner->currentDisplay == one ? *two : *one); });
    }

    void AddSounds() {
        SceneObject& page = AddPage("声音");
        // These tiles have nothing to show on their stage, so the rows may be closer together than
        // the 128 of the other pages.
        page.Get<engine::GridLayout>()->cellSize = {216, 92};
        std::vector<std::string> names;
        // Each entry of the folder becomes a tile, named without its extension. The iterator
        // throws if the folder does not exist.
        for (const auto& file : std::filesystem::directory_iterator(engine::Resources::Folder() / "Sounds")) {
            names.push_back(file.path().stem().string());
        }
        // A directory is listed in no particular order; sorting keeps each tile in the same place
        // from run to run.
        std::sort(names.begin(), names.end());
        for (const std::string& name : names) {
            AddTile(page, name, [name](SceneObject&) { SoundManager::Instance()->PlaySound(name, 0.5f); });
        }
    }

    // Gives a room its page, with one row for each operation. All rows share the one pane, so it
    // shows only what the latest operation put there, while each row keeps its own last answer.
    void AddRoom(const gallery::Room& room) {
        SceneObject& page = AddPage(room.Caption, RoomPage);
        const Ref<SceneObject> pane = page.Find("Stage/Pane");
        for (const gallery::Operation& operation : room.Operations) {
            SceneObject& row = Make(operation.Name, OperationRow, *page.Find("List/View/Content"));
            row.Find("Name")->Get<PellText>()->SetText(operation.Name);
            const Ref<PellText> answer = row.Find("Answer")->Get<PellText>();
            // Run is copied into the handler, so a tap does not depend on the room that was passed
            // in.
            row.Get<PellButton>()->RemoveAndAddOnClickEvent([pane, answer, run = operation.Run] {
                // The pane must be empty before the operation runs, or its objects would mix with
                // those of the one before.
                for (SceneObject* old : pane->Children()) old->DestroyNow();
                // Exists only for this one call. What the operation puts into the pane remains
                // until the next tap on any row of the room.
                gallery::Stage stage(*pane);
                answer->SetText(run(stage));
            });
        }
    }

    // Belongs to the world and outlives the Builder, which is why handlers may keep a reference to
    // it.
    engine::Templates& templates;
    World& world;
    SceneObject* frame;
};

} // namespace

// Leaves the title, makes sure that there are pupils, and builds the gallery. A generation that is
// already there is kept; a new one is made only when there is none.
void OpenGallery(engine::World& world) {
    LeaveTitle();
    StudentAndCourseManager& roster = *StudentAndCourseManager::Instance();
    if (roster.GetCurretnGenerationStudent().empty()) roster.generateNewGenerationStudent();
    // The Builder is a temporary and ends with this statement, but the objects it made stay in the
    // scene below the panel root.
    Builder(world).Build();
}

} // namespace support
