#include "exams/PaperOffer.h"

#include "base/Expand.h"
#include "engine/Image.h"
#include "engine/NumberText.h"
#include "exams/ExamProspect.h"
#include "exams/TermExam.h"
#include "pupils/StudentInfoNew.h"
#include "ui/text/PellText.h"

#include <cmath>

COMPONENT(PaperOffer)

namespace {

std::string Coloured(double change) {
    const char* colour = change < 0 ? "red" : change > 0 ? "darkLeaf" : "ink";
    return std::string("<color=") + colour + ">" + (change > 0 ? "+" : "") + engine::GeneralText(change) +
           "</color>";
}

// "平均-4.2", in the colour of good news or bad; "平均-0.8到0" when somebody may pass or fail
std::string OnAverage(ExamProspect::Change change) {
    const auto rounded = [](double value) { return std::round(value * 10) / 10; };
    const double least = rounded(change.least), most = rounded(change.most);
    return "平均" + Coloured(least) + (least == most ? "" : "到" + Coloured(most));
}

// Who fails for sure, and for whom everything is open
std::string WhoHasToFear(const ExamProspect& today) {
    const std::string hurt = today.WhomItHurts(), close = today.WhoIsClose();
    if (hurt.empty() && close.empty()) return "大家都能及格";
    const std::string open = close.empty() ? "" : close + "正压在及格线上";
    if (hurt.empty()) return open + "\n" + (today.AreAllClose() ? "" : "其他人都能及格");
    return "<color=red>" + (close.empty() ? Expand::Replace(hurt, "，", "\n") : hurt) + "</color>" +
           (open.empty() ? "" : "\n" + open);
}

// Breaks after a mark, not within one.
std::string InTwoLines(const std::string& marks) {
    const std::vector<std::string> each = Expand::Split(marks, "，");
    if (each.size() <= 2) return marks;
    std::string lines;
    for (std::size_t i = 0; i < each.size(); ++i)
        lines += (i == 0 ? "" : i == (each.size() + 1) / 2 ? "，\n" : "，") + each[i];
    return lines;
}

} // namespace

void PaperOffer::Show(const ExamProspect& today) {
    const std::vector<ExamResult>& results = today.Results();
    for (std::size_t i = 0; i < Faces.size(); ++i) {
        Faces[i]->Object().SetActive(i < results.size());
        if (i < results.size())
            Faces[i]->sprite = StudentPictures::GetStudentPortrait(
                *results[i].student,
                FaceAfter(today.IsClose(results[i]) ? ExamRank::及格 : results[i].examRank));
    }
    Marks->SetText(InTwoLines(today.Marks()));
    Mood->SetText(OnAverage(today.Mood()));
    Diligence->SetText(OnAverage(today.Diligence()));
    Harm->SetText(WhoHasToFear(today));
}
