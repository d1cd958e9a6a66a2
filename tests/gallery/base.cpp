/*
 * Puts the framework helpers into the gallery: managers and saves, resources, pointer hits and the
 * placing of objects. The four rooms share one caption, so the Room constructor merges them into a
 * single page, in the order they are defined here. Operations that only compute a value go through
 * Of, while those that need something to move, hit or empty read a small layout into the stage
 * first. The operations that write saves do so in a temporary folder of this process and remove it
 * when they are done.
 */
#include "base/AESHelper.h"
#include "base/DictionaryTool.h"
#include "base/InteractManager.h"
#include "base/ManagerOfManagers.h"
#include "base/PellFramworkBoolEvent.h"
#include "base/RandomTool.h"
#include "base/ResourceManager.h"
#include "base/SaverManager.h"
#include "base/SaverSystem.h"
#include "base/Singleton.h"
#include "base/TransformTool.h"
#include "base/XmlElement.h"
#include "base/XmlReader.h"
#include "engine/Image.h"
#include "engine/Pointer.h"
#include "engine/Settings.h"
#include "gallery/Shown.h"
#include "ui/UIManager.h"

#include <unistd.h>

using gallery::Of;
using gallery::Stage;

namespace {

// A field with a stone in it, to be placed and cleared away.
constexpr const char* Field = R"xml(<object style="panel" size="900 600">
    <object name="Stone" style="slot" at="-200 0"/>
    <object name="Tree" style="slot" at="200 0"/>
</object>)xml";

// The process id keeps runs apart that share the temporary directory. Each call creates the folder
// again if it is gone, so it can be used straight after an earlier operation has removed it.
std::filesystem::path Folder() {
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("gallery-" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    return folder;
}

// A store in a file of its own, enciphered and read again in another way each time.
std::string KeepAndLoad(void (SaverFile::*load)()) {
    // Set before the file object is made, so that saving and loading within one press find the
    // same key in the settings.
    World::Current().Get<engine::Settings>().SetText("SaveFileKey", "abcdefghijklmnop");
    SaverFile file("Gallery", Folder());
    // The inner quotes are part of the stored value, the form a string has in JSON text.
    file.valuePairs = {{"小满", "\"到\""}};
    file.SaveThisFileInOldPath();
    // A second object with the same name and folder. Its pairs are not set here, so the value
    // shown has to come through the file and not from the object that wrote it.
    SaverFile again("Gallery", Folder());
    (again.*load)();
    // The folder goes before the value is read, so the answer comes from what the load has kept in
    // memory. If the key was not loaded, the word for none is shown.
    std::filesystem::remove_all(Folder());
    return again.GetSaverData("小满").value_or("没有");
}

// Makes an operation from a change to one object: reads a new field, applies the change to its
// tree and returns the tree's local position afterwards. The change is a plain function pointer,
// so only lambdas without captures fit, and the returned closure can keep a copy of it without
// holding on to anything local.
std::function<std::string(Stage&)> Place(void (*change)(SceneObject& tree)) {
    return [change](Stage& stage) {
        SceneObject& tree = *stage.Read(Field).Find("Tree");
        change(tree);
        return gallery::Shown(tree.LocalPosition());
    };
}

// Moves the stone to where the pointer is, so that a search under the pointer has something to hit
// wherever the button was clicked. The collider is added because the layout names none. The search
// has to come last, once the stone is in place; its result is shown by name, or as the word for
// none.
std::string StoneUnderThePointer(SceneObject* (*find)(), Stage& stage) {
    SceneObject& stone = *stage.Read(Field).Find("Stone");
    stone.Add<Collider>();
    stone.SetCanvasPosition(World::Current().Get<engine::Pointer>().Position());
    return gallery::Shown(find());
}

// A type of its own for Singleton to hold, so that the operation below shares no instance with the
// rest of the program.
struct Greeting {
    std::string Words = "早上好";
};

const gallery::Room managers(
    "框架",
    {
        {"ManagerOfManagers::GetObjectByType", Of([] {
             return static_cast<int>(ManagerOfManagers::Instance()->GetObjectByType<SaverManager>().size());
         })},
        {"Singleton::Instance", Of([] { return Singleton<Greeting>::Instance().Words; })},
        {"PellFramworkBoolEvent", Of([] {
             // isEven is first read as a condition and then called with 4. As 4 % 2 is 0 the call
             // gives true, and if the condition holds as well, the button shows 是.
             const PellFramworkBoolEvent<int> isEven = [](int number) { return number % 2 == 0; };
             return isEven && isEven(4);
         })},
        {"RandomTool::GetRandomMinusValue", Of([] { return RandomTool::GetRandomMinusValue(7, 2); })},
        {"AESHelper::AESDecrypt",
         Of([] { return AESHelper::AESDecrypt(AESHelper::AESEncrypt("悄悄话", "钥匙"), "钥匙"); })},
        {"SaverFile::LoadThisFile", Of([] { return KeepAndLoad(&SaverFile::LoadThisFile); })},
        {"SaverFile::LoadSecretSaver", Of([] { return KeepAndLoad(&SaverFile::LoadSecretSaver); })},
        {"SaverFile::TryLoadSecret", Of([] { return KeepAndLoad(&SaverFile::TryLoadSecret); })},
        {"SaverFile::LoadFileByOldPath", Of([] { return KeepAndLoad(&SaverFile::LoadFileByOldPath); })},
        {"SaverFile::getAndroidInerPath", Of([] { return SaverFile::getAndroidInerPath(); })},
        {"SaverFile::ChangeSaverToSecret", Of([] {
             // The order counts: the pair is written and read back as plain text before the file
             // is changed, and the raw text is read after the change but before the folder is
             // removed. The line shown sets the two side by side.
             World::Current().Get<engine::Settings>().SetText("SaveFileKey", "abcdefghijklmnop");
             const std::string path = Folder() / "Plain";
             SaverSystem::SaveObject(path, "小满", std::string("到"));
             const auto plain = SaverSystem::LoadObject<std::string>(path, "小满");
             SaverFile("Plain", Folder()).ChangeSaverToSecret();
             const std::string secret = SaverSystem::ReadText(path);
             std::filesystem::remove_all(Folder());
             return plain + " → " + secret;
         })},
        {"XmlReader::ReadExcel", Of([] {
             // Nothing here writes this workbook. A WorkbookError becomes the text shown, so it
             // does not leave the operation as an exception. Both returns must have the same type
             // for the lambda, hence the std::string around what().
             try {
                 return XmlReader::ReadExcel(Folder() / "名单.xlsx").front().name;
             } catch (const WorkbookError& error) {
                 return std::string(error.what());
             }
         })},
    });

const gallery::Room resources(
    "框架",
    {
        {"ResourceManager::GetAllResourceByName", Of([] {
             // The result is used without a check, as in the other lookups of this room, so the
             // names and labels given here must exist in the resources.
             return ResourceManager::Instance()
                 ->GetAllResourceByName<SpritePointer>("PaperPanel")
                 .front()
                 ->path;
         })},
        {"ResourceManager::GetResourcesByLabel", Of([] {
             return ResourceManager::Instance()
                 ->GetResourcesByLabel<TemplatePointer>(std::vector<std::string>{"Bomb", "_SpecialEffect"})
                 ->Name();
         })},
        {"ResourceManager::GetResourceByNameEditor", Of([] {
             return ResourceManager::Instance()->GetResourceByNameEditor<TemplatePointer>("Card")->Name();
         })},
        {"ResourceManager::GetResourcePathByName",
         Of([] { return ResourceManager::Instance()->GetResourcePathByName("GoodSettings"); })},
        {"ResourceManager::ReadXmlData", Of([] {
             return static_cast<int>(
                 ResourceManager::Instance()->ReadXmlData("GoodSettings")->All("Good").size());
         })},
        {"ResourceManager::ReadJsonDataInEditor", Of([] {
             // ReadJsonDataInEditor is given a file and not a resource name, so the path is put
             // together first: the name is looked up, its path is converted, and the result is
             // joined to the resources folder.
             const std::string file = engine::Resources::Folder() /
                                      Path::ToResoursePath(ResourceManager::Instance()->GetResourcePathByName(
                                          "CardTypeOriginDataJS"));
             return static_cast<int>(ResourceManager::ReadJsonDataInEditor(file).size());
         })},
        {"ResourceManager::DestroyAllChidren",
         [](Stage& stage) {
             SceneObject& field = stage.Read(Field);
             // The field starts with two children, Stone and Tree, so the number shown tells
             // whether both are gone by the time the call returns.
             ResourceManager::DestroyAllChidren(field);
             return std::to_string(field.ChildCount());
         }},
    });

const gallery::Room touches(
    "框架",
    {
        {"RayCaster::CheckKickCollider",
         [](Stage& stage) { return StoneUnderThePointer(&RayCaster::CheckKickCollider, stage); }},
        {"RayCaster::GetColliderWithComponent",
         [](Stage& stage) {
             // The search is for an object with an Image. Nothing here adds one to the stone, so
             // it has to come with the slot style.
             return StoneUnderThePointer(&RayCaster::GetColliderWithComponent<engine::Image>, stage);
         }},
        {"RayCaster::GetUIWithComponent", Of([] { return RayCaster::GetUIWithComponent<engine::Image>(); })},
        {"InteractManager::TouchGameOjbEvents",
         [](Stage& stage) {
             SceneObject& hint = stage.Read("<object style=\"title\" text=\"点一下没有按钮的地方\"/>");
             // The listener has an empty body: the press shows that it can be registered, and the
             // hint passed along with it asks for a click where there is no button.
             InteractManager::TouchGameOjbEvents.Add(&hint, [](SceneObject*) {});
             return "";
         }},
        {"UISetting",
         [](Stage& stage) {
             stage.Read(Field).Add<UISetting>();
             return "";
         }},
        {"InteractManager::WaitForSeconds",
         [](Stage& stage) {
             // The callback runs half a second later, when this lambda has returned and the stage
             // may have been emptied for another press. So the reference is captured by value and
             // tested before the text is hidden.
             const Ref<SceneObject> words = &stage.Read("<object style=\"title\" text=\"等半秒\"/>");
             InteractManager::Instance()->WaitForSeconds(0.5f, [words] {
                 if (words) words->SetActive(false);
             });
             return "";
         }},
    });

// The six placing operations each read a new field, where the tree starts at 200 0, so no change
// builds on an earlier one and each position shown can be compared with that start.
const gallery::Room places(
    "框架",
    {
        {"RectTransformTool::SetAnchor", Place([](SceneObject& tree) {
             RectTransformTool::SetAnchor(tree, AnchorPresets::TopLeft, 80, -80);
         })},
        {"RectTransformTool::SetPivot",
         Place([](SceneObject& tree) { RectTransformTool::SetPivot(tree, PivotPresets::BottomRight); })},
        {"RectTransformTool::SetLeft", Place([](SceneObject& tree) { RectTransformTool::SetLeft(tree, 0); })},
        {"RectTransformTool::SetRight",
         Place([](SceneObject& tree) { RectTransformTool::SetRight(tree, -400); })},
        {"RectTransformTool::SetTop",
         Place([](SceneObject& tree) { RectTransformTool::SetTop(tree, -200); })},
        {"RectTransformTool::SetBottom",
         Place([](SceneObject& tree) { RectTransformTool::SetBottom(tree, -200); })},
        {"TransformTool::AddChild",
         [](Stage& stage) {
             // The template is dereferenced without a check, so PellDemo has to exist. The child
             // is added to the pane itself and stays until the pane is emptied.
             const TemplatePointer note = ResourceManager::Instance()->GetTemplateByName("PellDemo");
             return TransformTool::AddChild(stage.Pane, *note, "小满的话").name;
         }},
        {"TransformTool::DestroyChildren",
         [](Stage& stage) {
             SceneObject& field = stage.Read(Field);
             TransformTool::DestroyChildren(field);
             return std::to_string(field.ChildCount());
         }},
        {"SceneObjectExtensions::AddImage",
         [](Stage& stage) {
             SceneObject& picture = stage.Pane.AddChild("Picture");
             SceneObjectExtensions::AddImage(
                 picture, ResourceManager::Instance()->GetSpriteResourceByName("PaperPanel"));
             return "";
         }},
        {"SerializationDict::Deserialize", Of([] {
             // The keys are changed between Serialize and Deserialize: the function turns the
             // value 9 into the key 9岁. The first key after Deserialize is shown, which tells
             // whether the new keys were taken over.
             SerializationDict<std::string, int> ages;
             ages["小满"] = 9;
             ages.Serialize();
             ages.SetSerializationKeys([](int age) { return std::to_string(age) + "岁"; });
             ages.Deserialize();
             return ages.begin()->first;
         })},
        {"DictionaryTool::TryAdd", Of([] {
             std::map<std::string, int> seats;
             // What TryAdd returns goes straight into AddOrReplace as the map to change. If it is
             // the same map, 1 is added first, then replaced, and the button shows 2.
             DictionaryTool::AddOrReplace(DictionaryTool::TryAdd(seats, "小满", 1), "小满", 2);
             return seats["小满"];
         })},
    });

} // namespace
