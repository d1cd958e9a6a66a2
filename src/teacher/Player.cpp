/*
 * Keeps the teacher's strength, money, fame, skills and bonuses and carries out what changes them.
 * Prices go through the Try methods, which test everything before they take anything and show a
 * warning when they refuse. Gains also feed the Earnings and report achievements. Init sets up a
 * new teacher and then gives the dialogue code functions through which it asks for the name and
 * for prices.
 */
#include "teacher/Player.h"

#include "base/SaverManager.h"
#include "base/XmlElement.h"
#include "engine/Characters.h"
#include "engine/Settings.h"
#include "speech/CernterOption.h"
#include "speech/DialogeManeger.h"
#include "teacher/AchivementManager.h"
#include "teacher/BonusKeys.h"
#include "teacher/Earnings.h"
#include "ui/SoundManager.h"
#include "ui/UIManager.h"

#include <algorithm>

COMPONENT(Player)

namespace {

// What more fame than that is good for
constexpr std::pair<int, const char*> OpenDoors[] = {
    {200, "乡亲们都认得你了：下回放假，可以到同学家里去家访。"},
    {300, "邻村也在说溪边小学：下一届会来更有天分的孩子。"},
    {930, "县里也在说溪边小学：下一届的孩子，天分会更好。"},
};

constexpr int MoneyOfANewTeacher = 300;
constexpr int DailyStrength = 100;
// Measured with CountCharacters, not in bytes, of which a Chinese character takes several in
// UTF-8.
constexpr int LongestName = 8;

// Leaves out what nobody sees: control characters, an editor's mark at the beginning, and signs without a
// width or for the direction of writing. A second line stays one, and is no name.
std::string WithoutUnseenSigns(std::string_view text) {
    // Closed ranges of code points. The first two leave a gap at the line feed, so that it
    // survives for CanBeName to refuse, while tab and carriage return are dropped.
    constexpr std::pair<char32_t, char32_t> unseen[] = {{0, '\n' - 1},    {'\n' + 1, 0x1F}, {0x7F, 0x9F},
                                                        {0xAD, 0xAD},     {0x200B, 0x200F}, {0x202A, 0x202E},
                                                        {0x2060, 0x206F}, {0xFEFF, 0xFEFF}};
    std::string seen;
    while (!text.empty()) {
        // The sign is cut off the front of text, then decoded from a copy, so that its bytes are
        // still there to be appended.
        std::string_view sign = engine::TakeCharacterText(text), left = sign;
        const char32_t code = engine::TakeCharacter(left);
        const auto isOfThese = [&](const auto& range) { return code >= range.first && code <= range.second; };
        if (std::ranges::none_of(unseen, isOfThese)) seen += sign;
    }
    return seen;
}

std::string NameFromSettings() {
    const std::string text =
        WithoutUnseenSigns(World::Current().Get<engine::Settings>().GetText(Player::NameSetting));
    // Whoever writes the file by hand ends the line.
    const std::string name(engine::Trimmed(text));
    // No name at all is no mistake, and passes without a warning.
    if (name.empty()) return Player::FirstName;
    if (Player::CanBeName(name)) return name;
    engine::log::Warning("the teacher cannot be called \"" + name + "\"");
    // Only a new game asks for it.
    if (SaverManager::Instance()->CurrentGameSaveFile.IsEmpty()) {
        UIManager::Instance()->TellAtStart("PlayerName.txt 里的名字用不上：最多八个字，不带标点，文件存成 "
                                           "UTF-8。村里人先叫你" +
                                           std::string(Player::FirstName) + "。");
    }
    return Player::FirstName;
}

// Who needs nothing is asked for nothing, however little is left.
bool Suffices(int owned, int price) {
    return price <= 0 || owned >= price;
}

// The result lets a caller warn and refuse in one statement.
bool Refuse(const std::string& why) {
    UIManager::Instance()->ShowWarning(why);
    return false;
}

// With the next line that tells what was gained.
void Tell(const std::string& gain) {
    DialogeManeger::Instance()->RewardStackAdd(gain);
}

} // namespace

void Player::Init() {
    SetPlayer();
    // This function and the two below look up the instance at each call. They capture no pointer
    // that could outlive the Player it was taken from.
    DialogeManeger::PlayerName = [] { return Instance()->PlayerName; };
    SingleCernterOption::WhatIsMissing = [](int action, int money) {
        return Instance()->WhatIsMissing(action, money);
    };
    SingleCernterOption::TryConsum = [](int action, int money) {
        return Instance()->TryConsumActionAndMoney(action, money);
    };
}

void Player::SetPlayer() {
    PlayerName = NameFromSettings();
    // LoadPlayerPropertise appends, so the old skills have to go first.
    playerProperties.clear();
    LoadPlayerPropertise();
    // Has to come before the strength is filled up, which counts 最大体力; otherwise a bonus of the
    // last game would reach into the new one.
    buffValue = {};
    ActionPointRecoverAll();
    Money = MoneyOfANewTeacher;
    MoneyGainStatistic = 0;
    Fame = 0;
}

bool Player::CanBeName(std::string_view name) {
    if (name.empty() || engine::CountCharacters(name) > LongestName) return false;
    for (std::string_view rest = name; !rest.empty();) {
        // One character that cannot be decoded is enough to refuse the whole name.
        if (engine::TakeCharacter(rest) == engine::BrokenCharacter) return false;
    }
    for (const std::string_view mark : {"<", ">", "[", "]", "$", "；", "：", "\n", "\r"}) {
        if (name.find(mark) != std::string_view::npos) return false;
    }
    return true;
}

void Player::LoadPlayerPropertise() {
    const std::optional<XmlElement> table = XmlElement::LoadXml("PlayerPropertySetting");
    if (!table) return;
    table->ForEach("PlayerProperty", [&](const XmlElement& skill) {
        PlayerProperty property;
        property.propertyType = skill.Get<PlayerPropertyType>("PlayerPropertyType");
        property.MaxLevel = skill.Get<int>("MaxLevel");
        skill.ForEach("PlayerPropertyLevelInfo", [&](const XmlElement& row) {
            PlayerPropertyLevelInfo level{row.Get<int>("Level"), row.Get("EffectDescriptStr"),
                                          row.Get("EffectStr"), row.Get<int>("NextLevelExperience")};
            // Checked here for each level, because DoUpGradeEffect later ignores whether Grant
            // succeeded.
            if (!PlayerProperty::Effects().CanGrant(level.EffectStr))
                throw XmlError("cannot bring \"" + level.EffectStr + "\"");
            property.playerPropertyLevelInfoList.push_back(std::move(level));
        });
        // GetCurrentLevelInfo falls back on the first row and would throw if there were none.
        if (property.playerPropertyLevelInfoList.empty()) throw XmlError("has no levels");
        playerProperties.push_back(std::move(property));
    });
}

void Player::ActionPointRecoverAll() {
    // Sets the strength and does not add to it, so nothing is carried over. The cast drops the
    // fraction: a bonus of 5.5 gives 105.
    ActionPoint = DailyStrength + static_cast<int>(buffValue.最大体力);
}

void Player::ActionPointRecoverAndDisplay(int value) {
    // Added without an upper limit, so the strength may rise above the daily amount.
    ActionPointRecover(value);
    Tell("体力恢复" + std::to_string(value) + "点");
}

void Player::ConsumAction(int action) {
    ActionPoint = std::max(0, ActionPoint - action);
}

bool Player::TryConsumAction(int action) {
    // A price of 0 is met by whatever money there is, so only the strength can fail.
    return TryConsumActionAndMoney(action, 0);
}

bool Player::TryConsumMoney(int money) {
    if (!Suffices(Money, money)) return Refuse("资金不足啦！");
    // Suffices lets a negative price through; the maximum keeps it from paying money out.
    Money -= std::max(0, money);
    return true;
}

std::string Player::WhatIsMissing(int action, int money) const {
    // Strength is tested first, so it alone is named when both are short.
    if (!Suffices(ActionPoint, action)) return "体力不足";
    if (!Suffices(Money, money)) return "资金不足";
    return "";
}

bool Player::TryConsumActionAndMoney(int action, int money) {
    // Both prices are tested before either is taken: enough strength with too little money leaves
    // both as they were.
    if (const std::string missing = WhatIsMissing(action, money); !missing.empty())
        return Refuse(missing + "啦！");
    ActionPoint -= std::max(0, action);
    Money -= std::max(0, money);
    return true;
}

void Player::GainMoneyAndSound(int n) {
    // The sound is played either way; the flag only decides about the line that tells the amount.
    GainMoney(n, false);
}

void Player::GainMoneyAndDisplay(int n) {
    GainMoney(n, true);
}

void Player::GainMoney(int n, bool display) {
    SoundManager::Instance()->PlaySound("获得金钱", 0.5f);
    Money += n;
    MoneyGainStatistic += n;
    if (display) Tell("获得资金：" + std::to_string(n));
    // Reported again at each gain above the limit, which DoAchivement ignores once it is reached.
    if (Money > 99999) AchivementManager::Instance()->DoAchivement("这很乡村");
    Earnings::Instance()->CountMoney(n);
}

void Player::GainFame(int value) {
    const int before = Fame;
    // Fame ends at 0: a loss of 50 from 30 leaves 0.
    Fame = std::max(0, Fame + value);
    for (const auto& [fame, news] : OpenDoors) {
        // Only the change that passes a mark brings its news. Going from 190 to 310 passes 200 and
        // 300 and brings two; arriving at exactly 200 brings none yet. Fame that falls back to a
        // mark and passes it again brings the news again.
        if (before <= fame && Fame > fame)
            DialogeManeger::Instance()->EventDisplayList.push_back(
                {RewardAndEventBoxEventType::StringEvent, news});
    }
    // The same limit is shown as the goal by the counter that AchivementManager::Init sets.
    if (Fame >= 5000) AchivementManager::Instance()->DoAchivement("载入史册");
    Earnings::Instance()->CountFame(value);
}

void Player::GainFameAndDisplay(int value) {
    // The sign is part of the words, so the number itself is written without one.
    Tell((value < 0 ? "名声-" : "名声+") + std::to_string(std::abs(value)));
    GainFame(value);
}

void Player::GainPlayerPropertyExperience(PlayerPropertyType type, int value, bool ifDisplay) {
    if (PlayerProperty* skill = GetPlayerProperty(type)) skill->GainExperiencce(value);
    if (!ifDisplay) return;
    // Indexed by the type, so the order must be that of PlayerPropertyType.
    static constexpr const char* gains[] = {"教学经验+", "种植经验+", "钓鱼经验+", "厨艺+", "登山经验+"};
    Tell(gains[static_cast<int>(type)] + std::to_string(value));
}

PlayerProperty* Player::GetPlayerProperty(PlayerPropertyType type) {
    const auto skill = std::ranges::find(playerProperties, type, &PlayerProperty::propertyType);
    // Points into playerProperties, and is lost when SetPlayer loads the skills anew.
    return skill != playerProperties.end() ? &*skill : nullptr;
}

bool Player::HasUnlocked(std::string_view feature) const {
    // The first match decides, so a name that was granted twice does no harm.
    return std::ranges::find(buffValue.开启功能记录, feature) != buffValue.开启功能记录.end();
}

std::string Player::GetFameDiscript() const {
    // A limit belongs to the higher title: 199 is still 默默无闻, 200 is 小有名气.
    if (Fame < 200) return "（默默无闻）";
    if (Fame < 600) return "（小有名气）";
    if (Fame < 1000) return "（声名鹊起）";
    if (Fame < 1500) return "（赫赫有名）";
    return "（家喻户晓）";
}
