/*
 * Keeps the answer of the school records, and sets the counting of earnings to its opposite.
 */
#include "exams/EnddingSystem.h"

#include "exams/SchoolRecords.h"
#include "teacher/Earnings.h"

bool EnddingSystem::IsCheckingEnddingAchive() {
    IsEnddingAchive = SchoolRecords::Instance()->CheckEnding();
    Earnings::Instance()->AreCounted = !IsEnddingAchive;
    return IsEnddingAchive;
}
