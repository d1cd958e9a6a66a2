/*
 * Fills a row with one entry for each quality of a pupil and shows the description and effects of
 * the one that is pressed. SetStudentQualityPanel clears the old row, builds the new one and ends
 * with a hint to press something. A press then leads through ShowQuality, which words the effects
 * with WhatItDoes.
 */
#include "pupils/StudentQualityPanel.h"

#include "base/Expand.h"
#include "engine/LayoutGroup.h"
#include "engine/Template.h"
#include "pupils/StudentInfoNew.h"
#include "ui/PellButton.h"
#include "ui/text/PellText.h"

#include <algorithm>
#include <ranges>

COMPONENT(SingleQuality)
COMPONENT(StudentQualityPanel)

namespace {

std::string WhatItDoes(const StudentQualityNew& quality) {
    std::string text;
    const auto add = [&text](const std::string& effect) { text += (text.empty() ? "" : "　") + effect; };
    const std::pair<const char*, float> values[]{{"勤奋", quality.勤奋Addition},
                                                 {"专注", quality.专注Addition},
                                                 {"纪律", quality.纪律Addition},
                                                 {"心态", quality.心态Addition},
                                                 {"智商", quality.智力Addition}};
    for (const auto& [label, value] : values) {
        if (value != 0) add(label + Expand::valueToString(value));
    }
    // The rate is kept as a share and shown in percent: 0.15 is passed on as 15.
    if (quality.灯泡获取率Addition != 0)
        add("获取知识的效率" + Expand::valueToString(quality.灯泡获取率Addition * 100, 0) + "%");
    // Focus comes with good spirits, so there is something one can do about it.
    if (StudentInfoNew::Efficiency(quality.灯泡获取率Addition, quality.专注Addition) < -0.15)
        add("高兴时学得快");
    if (quality.体质Addition != 0) add(quality.体质Addition > 0 ? "不易生病" : "容易生病");
    if (quality.距离感Addition != 0) add("要慢慢才熟");
    return text;
}

} // namespace

void SingleQuality::SetSingleQuality(const std::string& name, Action press, bool isGood) {
    QualityName = name;
    btn->RemoveAndAddOnClickEvent(std::move(press));
    QualityNameText->SetText(name);
    Object().Get<engine::Image>()->sprite = isGood ? GoodeQuality : BadQuality;
}

void StudentQualityPanel::SetStudentQualityPanel(const StudentInfoNew& student) {
    ClearStudentQualityPanel();
    // All in one line: who has many qualities has narrow ones.
    const float gap = Content->Get<engine::HorizontalLayout>()->spacing.x;
    // Entries and the gaps between them just fill the row. With a width of 500, a gap of 10 and
    // five qualities, each gets 510 / 5 - 10 = 92. Without qualities the result is not used.
    const float share =
        (Content->SizeDelta().x + gap) / static_cast<float>(student.studentQualitise.size()) - gap;
    for (const StudentQualityNew& quality : student.studentQualitise) {
        auto& entry = QualityPrefabs->Make<SingleQuality>(*Content);
        const Vec2 size = entry.Object().SizeDelta();
        // The share can only make an entry narrower; with few qualities it keeps the width of its
        // template.
        entry.Object().SetSizeDelta({std::min(size.x, share), size.y});
        // The press keeps its own copy of the quality, so it does not need the student passed in
        // here to live on. The entry is held by reference and belongs to the row.
        entry.SetSingleQuality(quality.QualityName,
                               {this, [this, &entry, quality] { ShowQuality(entry, quality); }},
                               quality.level >= 0);
    }
    ShowQualityDescript("点击对应特性查看详细说明……");
}

void StudentQualityPanel::ClearStudentQualityPanel() {
    // Going from the back, an entry that leaves the list does not shift those still to be visited.
    for (SceneObject* entry : Content->Children() | std::views::reverse) entry->DestroyNow();
}

void StudentQualityPanel::ShowQualityDescript(const std::string& text) {
    QualityDescriptText->SetText(text);
    QualityEffectText->ClearText();
    for (SingleQuality* each : Content->GetAllBelow<SingleQuality>()) each->Pin->SetActive(false);
}

void StudentQualityPanel::ShowQuality(SingleQuality& entry, const StudentQualityNew& quality) {
    // Has to come first, as it empties the effect text and hides every pin, this entry's too.
    ShowQualityDescript(quality.QualityDescript);
    QualityEffectText->SetText(WhatItDoes(quality));
    entry.Pin->SetActive(true);
}
