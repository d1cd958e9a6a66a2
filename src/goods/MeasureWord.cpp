#include "goods/MeasureWord.h"

#include <map>

std::string MeasureWord(const std::string& good) {
    static const std::map<std::string, std::string> words{
        {"松茸", "朵"}, {"灵芝", "朵"}, {"金银花", "朵"}, {"白菜", "棵"},   {"玉米", "根"},
        {"紫苏", "把"}, {"蚯蚓", "条"}, {"鲈鱼", "条"},   {"禾花鱼", "条"}, {"鲫鱼", "条"},
        {"牛肉", "份"}, {"猪肉", "份"}, {"鸡肉", "份"},   {"腊肉", "块"},
    };
    const auto word = words.find(good);
    return word == words.end() ? "个" : word->second;
}
