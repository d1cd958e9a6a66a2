/*
 * Holds a fixed table of rewards and spoken lines for the fish that have a tale, and a separate
 * entry for rubbish. Lookups point into these constants, so the results stay valid and the caller
 * owns nothing.
 */
#include "village/lake/FishTale.h"

#include <algorithm>

namespace {

constexpr FishTale Tales[]{
    {"禾花鱼",
     15,
     20,
     0,
     {"哈哈，一条禾花鱼上钩啦，虽然吃起来很多刺，但是总比钓上垃圾好。",
      "钓上了一条禾花鱼，晚上要不把它清蒸了吧。", "钓上了鱼，就算是最普通的鱼也是十分开心的。"}},
    {"鲫鱼",
     18,
     23,
     0,
     {"哇，钓上了一条鲫鱼，感觉今天赚到了。", "这条鲫鱼，如果能拿来做豆腐鱼汤那就是绝好的了。",
      "来了条鲫鱼，肯定是个很好的预兆。"}},
    {"鲈鱼",
     20,
     26,
     0,
     {"太棒了，来了条鲈鱼，今儿有口福了。", "哇哦，今天运气可真好，居然钓到鲈鱼了。",
      "哈哈，一条活蹦乱跳的鲈鱼，看到就流口水了。"}},
    {"桂花鱼",
     23,
     29,
     0,
     {"钓到桂花鱼了……我也太厉害了吧。", "这是要发了吗，桂花鱼集市上卖得很贵的。",
      "芜湖，超漂亮的一条桂花鱼，到底是自己吃还是拿去卖呢。"}},
    {"石斑鱼",
     29,
     31,
     7,
     {"哇！这是石斑鱼啊，传说中的石斑鱼被我钓到了。", "钓到石斑鱼了，下次去给老张炫耀一下哈哈。",
      "这石斑鱼啊，有点舍不得吃呢……要不拿来做标本吧。"}},
};

// Has no rewards, and stands outside the table, so Of does not find it.
constexpr FishTale Rubbish{"",
                           0,
                           0,
                           0,
                           {"看来最近环境污染越来越严重了，连这么安静的湖水里都飘着垃圾。",
                            "嗐，那么美丽的湖水，都被垃圾糟蹋了。", "下次带孩子们一起来打捞水里的垃圾吧。"}};

} // namespace

const FishTale* FishTale::Of(std::string_view fish) {
    // Compares the whole name, so the weight must be cut off first.
    const auto* found = std::ranges::find(Tales, fish, &FishTale::fish);
    return found == std::end(Tales) ? nullptr : found;
}

const FishTale& FishTale::OfRubbish() {
    return Rubbish;
}
