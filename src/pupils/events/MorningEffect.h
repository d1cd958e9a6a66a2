#pragma once

#include "pupils/events/StudentEventResult.h"

#include <memory>
#include <string>

class StudentInfoNew;

// What a story of the morning changes, in the child it happens to, in the class or in the lesson of the day.
// Says what the player reads of it.
std::string DoMorningEffect(const StudentEventEffect& effect,
                            const std::shared_ptr<StudentInfoNew>& mainRole);
