/*
 * Holds just the COMPONENT line of StudentAndCourseManager.
 */
#include "students/StudentAndCourseManager.h"

COMPONENT(StudentAndCourseManager)
