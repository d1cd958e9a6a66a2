// Adding and taking away the labels of a place while it is being built.

#include "village/GameScean.h"
#include "village/LabelDisplayInfo.h"

#include <algorithm>

// The number is taken after the label has joined the list, so the first one gets 1.
void GameScean::AddLabel() {
    LabelDisplayInfo& label = Object().AddChild("Label").Add<LabelDisplayInfo>();
    LabelDisplayInfoList.emplace_back(&label);
    label.LabelNum = static_cast<int>(LabelDisplayInfoList.size());
}

// A DeleteNum that no label has changes nothing.
void GameScean::RemoveLabelByDeleteNum() {
    const auto label = std::ranges::find(LabelDisplayInfoList, DeleteNum,
                                         [](const Ref<LabelDisplayInfo>& each) { return each->LabelNum; });
    if (label == LabelDisplayInfoList.end()) return;
    (*label)->Object().Destroy();
    // Comes after Destroy, which still reaches the label through this iterator.
    LabelDisplayInfoList.erase(label);
    // AddLabel numbers by the size of the list. If 2 of 1, 2, 3 goes and 3 kept its number, the
    // next label would be a second 3.
    RearrangeInfoList();
}

void GameScean::RearrangeInfoList() {
    int number = 0;
    for (const Ref<LabelDisplayInfo>& label : LabelDisplayInfoList) label->LabelNum = ++number;
}
