#include "exams/TermExam.h"

#include "engine/Log.h"

namespace {

struct YearLines {
    int pass;
    int top;
};

YearLines LinesOf(int year) {
    if (year == 1) return {800, 2000};
    if (year != 2) engine::log::Warning("there is no term exam in year " + std::to_string(year));
    return {2500, 7000};
}

} // namespace

TermExam::TermExam(int year, int difficulty) : difficulty(difficulty) {
    const YearLines lines = LinesOf(year);
    const double factor = 1 + (difficulty - 1) * 0.5;
    passLine = static_cast<int>(lines.pass * factor);
    bandWidth = (static_cast<int>(lines.top * factor) - passLine) / 4;
}

ExamResult TermExam::Mark(std::shared_ptr<StudentInfoNew> pupil, float knowledge) const {
    const float above = knowledge - static_cast<float>(passLine);
    if (above <= 0) return {std::move(pupil), ExamRank::不及格, -10, 0, -2};
    switch (static_cast<int>(above) / bandWidth) {
    case 0:
        return {std::move(pupil), ExamRank::及格, -5, difficulty - 1, 0};
    case 1:
        return {std::move(pupil), ExamRank::中等, 0, difficulty - 1, 0};
    case 2:
        return {std::move(pupil), ExamRank::良好, 5, difficulty - 1, 0};
    default:
        return {std::move(pupil), ExamRank::优秀, 5, difficulty, 0};
    }
}

PupilFace FaceAfter(ExamRank rank) {
    return rank >= ExamRank::中等   ? PupilFace::Glad
           : rank == ExamRank::及格 ? PupilFace::Calm
                                    : PupilFace::Sad;
}

std::vector<std::string> SentencesAbout(ExamRank rank) {
    switch (rank) {
    case ExamRank::不及格:
        return {"这次考试成绩那么差，他感觉没脸见人了，自信心受到了严重的打击。",
                "心知肚明自己有多少斤两，这次考试不及格也在预料之中，但是一想到回家就要遭受爸妈的混合双打，"
                "心里就难过得想哭。",
                "虽然心里有一些准备，但是考试成绩如此之差还是超出了自己的想象，他陷入了深深的自卑中。"};
    case ExamRank::及格:
        return {
            "这次考试离不及格只有一步之遥，他悬着的心稍微放下了一些，但是刚刚及格的分数也让他自豪不起来。",
            "这次低分飘过，刚刚及格，但是差一点不及格让他后怕。",
            "尽管没有到不及格的地步，但是他还是不太想跟家人说自己的成绩，他只能暗自庆幸没有不及格。"};
    case ExamRank::中等:
        return {"虽然这次已经考完了，但是他觉得自己不应该在这个阶段，他应该要向往更高分。",
                "这次成绩平平，不算好也不算差，至少没有落到不及格的地步，他感觉自己下次得更加努力。",
                "对自己的成绩预估得还算准确，这个成绩至少不会被人说三道四，也不会被羡慕，倒也是挺省心。"};
    case ExamRank::良好:
        return {"这次考试的成绩虽然不算完美，但也可以说是可圈可点，他感觉心情不错。",
                "这次考的成绩还算不错了，他自己还算比较满意，希望下次能够冲击更高分。",
                "考得不错，他想这下可以放心地回家告诉家人自己的成绩了。"};
    case ExamRank::优秀:
        return {"平时积累得很多，上课也很认真，这次考试得到高分他感觉其实是实至名归。",
                "这次的成绩非常完美，他想着晚上爸妈听到自己成绩后开心的模样，心里不禁美滋滋的。",
                "万万没想到自己能考那么高分，他喜出望外，恨不得早点回家分享给家人听。"};
    }
    return {};
}
