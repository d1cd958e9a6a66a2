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

// "平均-4.2", in the colour of good news or bad
std::string OnAverage(double change) {
    const double rounded = std::round(change * 10) / 10;
    const char* colour = rounded < 0 ? "red" : rounded > 0 ? "darkLeaf" : "ink";
    return std::string("平均<color=") + colour + ">" + (rounded > 0 ? "+" : "") +
           engine::GeneralText(rounded) + "</color>";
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
            Faces[i]->sprite =
                StudentPictures::GetStudentPortrait(*results[i].student, FaceAfter(results[i].examRank));
    }
    Marks->SetText(InTwoLines(today.Marks()));
    Mood->SetText(OnAverage(today.Mood()));
    Diligence->SetText(OnAverage(today.Diligence()));
    const std::string hurt = today.WhomItHurts();
    Harm->SetText(hurt.empty() ? "大家都能及格"
                               : "<color=red>" + Expand::Replace(hurt, "，", "\n") + "</color>");
}
