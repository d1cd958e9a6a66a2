/*
 * Holds the panel's COMPONENT line; its one method is inline.
 */
#include "students/VisitSutdentPanel.h"

COMPONENT(VisitSutdentPanel)
