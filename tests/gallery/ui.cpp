/*
 * Builds four rooms, all titled 界面, for panels, texts, motion and sounds. Helpers turn a small
 * action into an exhibit: Acts(), Fills() and InStyle() build an object on the stage from markup,
 * run the action on it and return a text, while Of() wraps a function that needs no stage. Panels
 * and sounds go through shared managers, so what one exhibit does to them can be seen or heard in
 * the next. Where the outcome is on the stage or in the speakers, the returned text is empty.
 */
#include "engine/Audio.h"
#include "gallery/Shown.h"
#include "ui/DemoPanel.h"
#include "ui/DisplayBar.h"
#include "ui/DrawnLine.h"
#include "ui/LayoutDisplay.h"
#include "ui/PellButton.h"
#include "ui/ScreenEffects.h"
#include "ui/ShowKownlegeGain.h"
#include "ui/SoundSystem.h"
#include "ui/text/LocalizationTextHandler.h"
#include "ui/text/PellText.h"
#include "ui/TextAnimator.h"
#include "ui/TextManager.h"
#include "ui/UIAnimation.h"
#include "ui/UIManager.h"

using gallery::Of;
using gallery::Stage;

namespace {

// Returns a reference to the shared manager without a check, so it must exist by the time an
// exhibit runs.
UIManager& Panels() {
    return *UIManager::Instance();
}

// The markup names no PellText, so the title style has to supply one: the result of Get is
// dereferenced at once. The object stays on the stage, which is why a reference to its text can be
// returned.
PellText& Words(Stage& stage, const std::string& text) {
    PellText& words = *stage.Read("<object style=\"title\" size=\"900 120\"/>").Get<PellText>();
    words.text = text;
    return words;
}

// Something that does what it is told to.
std::function<std::string(Stage&)> Acts(void (*act)(UIAnimation& actor)) {
    // Captures the function pointer by value, because the parameter is gone when the exhibit runs.
    // Since the parameter is a plain function pointer, only lambdas without captures can be
    // passed, so an action gets everything from the actor it is given.
    return [act](Stage& stage) {
        act(stage
                .Read("<object style=\"panel\" size=\"300 200\"><UIAnimation/><PellText text=\"小满\" "
                      "fontSize=\"60\" color=\"ink\" align=\"Center\"/></object>")
                .GetOrAdd<UIAnimation>());
        return "";
    };
}

// Builds a bar whose ValueText refers by name to the child object Value, so the two names in the
// markup must stay the same. After the fill, the text is read back from that child, so the exhibit
// reports what the bar wrote and not the numbers it was given.
std::function<std::string(Stage&)> Fills(void (*fill)(DisplayBar& bar)) {
    return [fill](Stage& stage) {
        SceneObject& bar = stage.Read(R"(<object style="bar" size="800 40"><DisplayBar ValueText="Value"/>
            <object name="Value" style="title" at="0 90"/></object>)");
        fill(*bar.Get<DisplayBar>());
        return bar.Find("Value")->Get<PellText>()->GetText();
    };
}

// Writes the name of a style in that style, so that the label explains itself. Both settings of
// the handler must be made before UpdateText, which is then called by hand to apply them to the
// words.
std::function<std::string(Stage&)> InStyle(TextStyleCN style) {
    return [style](Stage& stage) {
        PellText& words = Words(stage, engine::NameOf(style));
        auto& look = words.Object().Add<LocalizationTextHandler>();
        look.m_UseLocalization = true;
        look.m_TextStyleCN = style;
        look.UpdateText(words);
        return "";
    };
}

// The exhibits in Of() return a bool or a pointer instead of text and leave the conversion to that
// wrapper. The answers about DemoPanel depend on whether it has been opened before, because the
// panel manager is shared.
const gallery::Room panels(
    "界面",
    {
        {"DemoPanel::OnStart",
         [](Stage& stage) {
             auto greeting = std::make_shared<DemoContext>();
             greeting->EnterText = "早上好！看完了就点一下。";
             greeting->ExitText = "再见，路上小心。";
             // The context is filled before this call, since the panel is given it here. Panels
             // come from the manager and not from the stage, so the panel is then moved under the
             // stage's pane, and OnStart is called by hand once it is in place.
             const Ref<PellPanel> panel = Panels().GetPanel("DemoPanel", greeting);
             panel->Object().SetParent(stage.Pane);
             panel->OnStart();
             return "";
         }},
        {"PellDemo::Test1", [](Stage& stage) { return stage.Make<PellDemo>("PellDemo").Test1(), ""; }},
        {"PellDemo::Test5", [](Stage& stage) { return stage.Make<PellDemo>("PellDemo").Test5(), ""; }},
        {"UIManager::containPanel", Of([] { return Panels().containPanel("DemoPanel"); })},
        {"UIManager::exitPanelBayName", [](Stage&) { return Panels().exitPanelBayName("DemoPanel"), ""; }},
        {"UIManager::ShowBlackCoverEvent",
         [](Stage&) {
             // The first three arguments are left empty and the cover type is None, so the call
             // runs with nothing supplied by the exhibit.
             Panels().ShowBlackCoverEvent({}, {}, {}, UIManager::BlackCoverShowType::None);
             return "";
         }},
        {"UIManager::getBlackCover", Of([] { return Panels().getBlackCover().Get(); })},
        {"UIManager::GetCover", Of([] { return Panels().GetCover().Get(); })},
        {"UIManager::getRootCover", Of([] { return Panels().getRootCover().Get(); })},
        {"UIManager::GetLoadScene", Of([] { return Panels().GetLoadScene().Get(); })},
        {"UIManager::GetCanvas", Of([] { return &Panels().GetCanvas(); })},
    });

// The first exhibit takes its style from the TextStyleCN enum itself, and the next three use
// constants of LocalizationTextHandler, which InStyle accepts as the same type.
const gallery::Room texts(
    "界面",
    {
        {"LocalizationTextHandler::UpdateText", InStyle(TextStyleCN::默认)},
        {"LocalizationTextHandler::SystemTitle", InStyle(LocalizationTextHandler::SystemTitle)},
        {"LocalizationTextHandler::SecondTipTitle", InStyle(LocalizationTextHandler::SecondTipTitle)},
        {"LocalizationTextHandler::SmallTipTitle", InStyle(LocalizationTextHandler::SmallTipTitle)},
        {"PellText::EllipsisAniOn", [](Stage& stage) { return Words(stage, "等一等").EllipsisAniOn(), ""; }},
        {"TextAnimation::SetOriginContent",
         [](Stage& stage) {
             // The words start as 还在路上 and the animation is given 快到了, so it can be seen which of
             // the two is on show.
             Words(stage, "还在路上").Object().Add<TextAnimation>().SetOriginContent("快到了");
             return "";
         }},
        {"TextAnimator::TextOneByOneMoveIn",
         [](Stage& stage) {
             // The row holds a single styled child with a UIAnimation, while the text has three
             // characters. At the child's width of 90, three take 270 of the 900, so there is room
             // for longer words as well. The layout is set to count hidden children.
             stage
                 .Read(R"(<object size="900 130">
                 <HorizontalLayout horizontal="Middle" vertical="Middle" countHidden="true"/><TextAnimator/>
                 <object style="title" size="90 110"><UIAnimation/></object></object>)")
                 .Get<TextAnimator>()
                 ->TextOneByOneMoveIn("下课啦", 0.2f, 0.3f, MoveInDerection::从上, 150);
             return "";
         }},
        {"ShowKownlegeGain",
         [](Stage& stage) { return Words(stage, "知识 +5").Object().Add<ShowKownlegeGain>(), ""; }},
        {"ShowMessageText",
         [](Stage& stage) { return Words(stage, "记下来了").Object().Add<ShowMessageText>(), ""; }},
    });

// Some of these methods act at once, while HeightUp and HeightBack return something that must be
// passed to Start on the same actor. Each call of Acts() makes its own actor, so the motions do
// not disturb one another.
const gallery::Room motion(
    "界面",
    {
        {"UIAnimation::SetHalf", Acts([](UIAnimation& actor) { actor.SetHalf(); })},
        {"UIAnimation::SetZero", Acts([](UIAnimation& actor) { actor.SetZero(); })},
        {"UIAnimation::HeightUp", Acts([](UIAnimation& actor) { actor.Start(actor.HeightUp(0.01f)); })},
        {"UIAnimation::HeightBack", Acts([](UIAnimation& actor) { actor.Start(actor.HeightBack(0.01f)); })},
        {"UIAnimation::ShowTextFloating",
         Acts([](UIAnimation& actor) { actor.ShowTextFloating("+5", 1, 0.3f); })},
        {"UIAnimation::DOTextShowStillAni",
         Acts([](UIAnimation& actor) { actor.DOTextShowStillAni("+5", 1, 0.3f); })},
        {"UIAnimation::MoinvgUpAndFadeOut", Acts([](UIAnimation& actor) { actor.MoinvgUpAndFadeOut(); })},
        {"UIAnimation::EndContinueoesAni", Acts([](UIAnimation& actor) {
             // Begins an animation first, so that there is one to end.
             actor.BegginContinuousAni(UpdateAnimationType::呼吸缩放);
             actor.EndContinueoesAni();
         })},
        {"UIAnimation::UIObjectClose", Acts([](UIAnimation& actor) { actor.UIObjectClose(); })},
        {"PellImage::ColorChangeAni",
         [](Stage& stage) {
             auto& picture =
                 stage.Read("<object size=\"300 200\"><PellImage/></object>").GetOrAdd<PellImage>();
             // Sets an orange start colour, so that the change to white on the next line has a
             // visible distance to cover.
             picture.SetColor({0.9f, 0.5f, 0.3f, 1});
             picture.ColorChangeAni({1, 1, 1, 1}, 0.5f);
             return "";
         }},
        {"DrawnLine::EndPoint",
         [](Stage& stage) {
             SceneObject& line =
                 ScreenEffects::Instance()->DrawLine({-2, 0}, {2, 1}, {1, 0, 0, 1}, stage.Pane);
             const auto& drawn = *line.Get<DrawnLine>();
             // Reads the ends back from the drawn line and not from the arguments, so the text
             // shows where the line really lies. It was asked to run from (-2, 0) to (2, 1).
             return gallery::Shown(drawn.StartPoint()) + " → " + gallery::Shown(drawn.EndPoint());
         }},
        {"DisplayBar::MoveBarAndShowImgStr",
         Fills([](DisplayBar& bar) { bar.MoveBarAndShowImgStr(30, 100, "[InspoImg]"); })},
        {"DisplayBar::MoveBarAndShowBigNum",
         Fills([](DisplayBar& bar) { bar.MoveBarAndShowBigNum(123456, 200000); })},
        {"DisplayBar::DisplayBarIsMoving", Of([] {
             // Looks for a bar anywhere in the world and makes none itself. Find may give null,
             // and the && then stops before the pointer is used, so no bar at all counts as not
             // moving.
             const auto* bar = World::Current().Find<DisplayBar>();
             return bar && bar->DisplayBarIsMoving();
         })},
        {"HorizontalLayoutDisplay::ClearItemAndDontChangeHeight",
         [](Stage& stage) {
             SceneObject& row = stage.Read(R"(<object style="panel" size="900 200"><HorizontalLayout/>
                 <HorizontalLayoutDisplay group="."/></object>)");
             auto& list = *row.Get<HorizontalLayoutDisplay>();
             // Three items are added so that the clearing has something to remove.
             for (int i = 0; i < 3; ++i) list.AddItem(row.AddChild("Item"));
             list.ClearItemAndDontChangeHeight();
             // The size is read after the clearing, from the object that carries the layout group,
             // so that its height can be compared with the 200 in the markup.
             return gallery::Shown(list.GetHorizontalLayoutGroup()->Object().Size());
         }},
    });

// Apart from the last, these exhibits call the shared SoundManager and return an empty string,
// since the result is to be heard. The volume set by one of them is not put back here.
const gallery::Room
    sounds("界面",
           {
               {"SoundManager::PlayFootStepSound",
                [](Stage&) { return SoundManager::Instance()->PlayFootStepSound(), ""; }},
               {"SoundManager::PlayTravelSound",
                [](Stage&) { return SoundManager::Instance()->PlayTravelSound(), ""; }},
               {"SoundManager::PlayMessageSound",
                [](Stage&) { return SoundManager::Instance()->PlayMessageSound(), ""; }},
               {"SoundManager::PlayGameClickSound",
                [](Stage&) { return SoundManager::Instance()->PlayGameClickSound(), ""; }},
               {"SoundManager::PlayMusicByName",
                [](Stage&) { return SoundManager::Instance()->PlayMusicByName("田野"), ""; }},
               {"SoundManager::ChangeMusicVolume",
                [](Stage&) { return SoundManager::Instance()->ChangeMusicVolume(0.3f), ""; }},
               {"SoundManager::StopMusic", [](Stage&) { return SoundManager::Instance()->StopMusic(), ""; }},
               {"SoundManager::SetUI", [](Stage&) { return SoundManager::Instance()->SetUI(), ""; }},
               {"SoundSystem::ChangeAllMute",
                [](Stage& stage) {
                    // SoundSystem finds its two audio sources by name, so bg_music and
                    // Sound_Source must match the names of the child objects, each of which
                    // carries an AudioSource.
                    auto& older = stage.Read(R"(<object><SoundSystem bg_music="Music" Sound_Source="Sounds"/>
                 <object name="Music"><AudioSource/></object><object name="Sounds"><AudioSource/></object></object>)");
                    // The tap comes before the mute, so that it is played while sound is still on.
                    older.Get<SoundSystem>()->PlayTapSound();
                    older.Get<SoundSystem>()->ChangeAllMute(true);
                    // Read through Instance() and not through older, so the answer belongs to
                    // whichever system Instance() gives.
                    return gallery::Shown(SoundSystem::Instance()->IsMute);
                }},
           });

} // namespace
