#pragma once

#include "base/Names.h"

#include <functional>
#include <memory>
#include <string>
#include <vector>

class ClassEnviroment;
class ClassItemAnimator;
class StudentInfo;
class StudentSit;
enum class StatName;

// The room in which the lessons of old are held. Whatever a lesson gives comes to one child after another.
class OldClassroom : public Component {
public:
    std::vector<Ref<StudentSit>> SitList;
    // Those on which a child sits. Whoever goes from one to the next in time takes a copy: the class may be
    // seated anew meanwhile.
    std::vector<Ref<StudentSit>> NoEmptySit;
    Ref<ClassEnviroment> enviroment;
    Ref<ClassItemAnimator> items;

    void ClearSitStudent();
    // The class that is taught now, or any other
    void SitStudentImmidiatly();
    void SitStudentImmidiatly(const std::vector<std::shared_ptr<StudentInfo>>& pupils);
    // Who sits there comes in, one after another.
    Routine DoShowStudentSit(bool isHeard = true);

    // What a step of a lesson teaches, and, more quietly, what a quick day does
    void 获得知识(int value) { 获得知识(value, 0.2f); }
    void 获得知识2(int value) { 获得知识(value, 0.1f); }
    void 获得心情(int value) { 获得心情(value, {}); }
    void 获得好感度(int value) { 获得好感度(value, {}); }
    // Only to that child, or to all the others
    void 同学获得心情(int value, const std::string& name);
    void 其余同学获得心情(int value, const std::string& name);
    void 同学好感度(int value, const std::string& name);
    // That child listens from now on, or does something else.
    void 同学状态转变(StatName state, const std::string& name);
    // To all of them at once
    void 同学幸福感(int value);

    // All that the class has learnt in this lesson.
    double KnowlegeGain() const;

    // For whoever builds on it
    // Each child of the class goes to its seat.
    void ArrangeStudentSit();
    // The same, and then one after another shows what it does.
    Routine GameBeggin();
    Routine ShowStudentStat();
    // What the children do may change, one after another.
    Routine ChangeStat();

    DESCRIBE(OldClassroom, void, SitList, enviroment, items)

private:
    using Who = std::function<bool(const std::string& name)>;

    void 获得知识(int value, float volume);
    void 获得心情(int value, Who who);
    void 获得好感度(int value, Who who);
    Routine Give(std::function<void(StudentSit&)> gift, Who who, float volume = 0);
};
