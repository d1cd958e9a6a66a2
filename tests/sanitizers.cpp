// Linked into sanitized builds only. The graphics and sound drivers leave a few thousand bytes behind when
// they end. They are excused by name, and stay loaded so that they still have one.
extern "C" int dlclose(void*) {
    return 0;
}

extern "C" const char* __lsan_default_suppressions() {
    return "leak:_dri.so\n"
           "leak:libEGL\n"
           "leak:libGL\n"
           "leak:libLLVM\n";
}
