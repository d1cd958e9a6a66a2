#pragma once

#include "engine/Describe.h"

// What a lesson can change in those who sit in it. Events change attention, mood and favour.
ENUMERATION(ClassStudentProperty, 注意力, 心情, 灯泡, 尺子, 字母, 好感度, 教学进度, 所有知识)
