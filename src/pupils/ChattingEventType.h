#pragma once

#include "engine/Describe.h"

// What teacher and pupil can talk about in the office.
ENUMERATION(ChattingEventType, 谈论学习, 谈论同学关系, 谈论课外活动, 谈论家庭情况, 对老师的看法, 谈论未来理想,
            谈论考试, 谈论过往经历, 讲讲大道理, 讲讲生活趣事)
