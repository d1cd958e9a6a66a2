#pragma once

// What the checks of the house are to find: a member that nobody saves.
struct Pupil {
    int Name = 0;
    int Age = 0;

    DESCRIBE(Pupil, void, Name)
};

inline void Init() {
    WillRead<Pupil>("Pupil");
}
