#pragma once

#include "engine/Describe.h"

// The ways not to listen, and the one to listen.
ENUMERATION(StudentClassNagtiveStat, 开小差, 睡觉, 打瞌睡, 喧哗, 传纸条, 看小人书, 正常)
