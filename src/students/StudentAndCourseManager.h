#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"

#include <memory>
#include <vector>

class StudentInfoNew;

// The roster: the class that is taught now.
class StudentAndCourseManager : public MonoSingleton<StudentAndCourseManager>, public ISaveAndLoad {
public:
    int GetPriot() const override { return 50; }

    const std::vector<std::shared_ptr<StudentInfoNew>>& GetCurretnGenerationStudent() const {
        return currentGenerationStudent;
    }
    // A new class comes to school.
    void generateNewGenerationStudent() { currentGenerationStudent.clear(); }
    void DayPass() {}

    DESCRIBE(StudentAndCourseManager, void)

private:
    std::vector<std::shared_ptr<StudentInfoNew>> currentGenerationStudent;
};
