/*
 * A mere marker without fields or steps of its own.
 */
#include "ui/CenterStage.h"

COMPONENT(CenterStage)
