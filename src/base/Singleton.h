#pragma once

// A plain object of which the program has one, made on first use.
template<class T>
class Singleton {
public:
    static T& Instance() {
        static T instance;
        return instance;
    }
};
