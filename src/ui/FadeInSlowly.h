#pragma once

class UIAnimation;

// In half a second, for what fills much of the screen; also when it is just leaving.
void FadeInSlowly(UIAnimation& part);
