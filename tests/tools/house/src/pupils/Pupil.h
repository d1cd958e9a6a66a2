#pragma once

// What the checks of the house are to find: a member that nobody saves, an operation that nobody calls, and
// one that only the gallery calls.
struct Pupil {
    int Name = 0;
    int Age = 0;

    // Called by the one below alone; GrowUp(2) is only talk.
    void Learn();
    void GrowUp() { Learn(); }
    void 毕业();
    void StandOnOneLeg();

    DESCRIBE(Pupil, void, Name, GrowUp)
};

inline void Init() {
    WillRead<Pupil>("Pupil");
}
