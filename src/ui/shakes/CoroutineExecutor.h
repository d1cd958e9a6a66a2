#pragma once

#include "base/Names.h"

namespace Tessel {

// Runs the shakes of a scene. Where there is none, nothing shakes.
class CoroutineExecutor : public Component {
public:
    // The last one to start.
    static inline Ref<CoroutineExecutor> instance;

    void FirstStep() override { instance = this; }

    static Started StartTask(Routine routine) {
        return instance ? instance->Start(std::move(routine)) : Started();
    }

    DESCRIBE(CoroutineExecutor, void)
};

} // namespace Tessel
