/*
 * Keeps the teacher's lines for the field tools and picks the closing words for finished work. The
 * table is built on the first call of About and lives on from then, so the references it returns
 * stay valid. Closing looks up the lines by the tool that the FieldWork ended with.
 */
#include "village/field/FieldWords.h"

#include "pupils/events/Sayings.h"

#include <map>

namespace {

// From so many plots on, it is a harvest to speak of.
constexpr int Plenty = 3;

} // namespace

const FieldWords& FieldWords::About(FarmOperationType tool) {
    static const std::map<FarmOperationType, FieldWords> words{
        {FarmOperationType::浇水,
         {"看看有哪些菜需要浇水的。",
          "点击农作物浇水",
          {"水浇好了，希望这些菜能顺利长成。", "呃，手一抖好像浇太多水了。",
           "下次去山上打点山泉水来浇，不知道效果会不会好一些。"}}},
        {FarmOperationType::施肥,
         {"施点肥才长得更快，但是只有种子阶段的植物才可以施肥哦。",
          "点击种子阶段的作物进行施肥",
          {"施过肥了，这些菜应该会长得更加快吧。", "希望这些肥料能像他们广告打的那样有效。；……应该不可能吧。",
           "嗐，广告里还说一袋能顶两袋撒，分明就是虚假宣传。"}}},
        {FarmOperationType::播种,
         {"这次要种些什么菜呢，先看看手上有哪些菜种吧。",
          "点击空位种植",
          {"种是种下去了……就是不知道这些种子能不能发芽？", "老天保佑，快快发芽，快快长大。",
           "把种子埋进土里应该就好了吧，好像也想不到其它能做的了。"}}},
        {FarmOperationType::收获,
         {"赶紧把长好的菜收走，要不长老了都。",
          "点击成熟农作物以收获",
          {"哇，今天真是满载而归啊。", "大丰收大丰收～～是不是得好好庆祝一下。",
           "嗯，接下来要考虑重新种点什么菜好。"}}},
        {FarmOperationType::铲除,
         {"虽然于心不忍，但是有些长得不好的菜还是得放弃啊。", "点击农作物以铲除", {}}},
    };
    // Throws for a tool that has no row, so a new FarmOperationType needs one here.
    return words.at(tool);
}

std::string FieldWords::Closing(const FieldWork& done) {
    // Two harvested plots get the last line of the list, three or more the whole list to choose
    // from. A new harvest line therefore belongs before the last one.
    const std::vector<std::string>& words = About(done.CurrentOperationType).closing;
    if (done.CurrentOperationType != FarmOperationType::收获) return Sayings::Say(words);
    // Only its last sentence is also true of a small one.
    return done.OperateCount < Plenty ? Sayings::Say({words.back()}, Sayings::For("收获·不多"))
                                      : Sayings::Say(words, Sayings::For("收获"));
}
