#pragma once

class UIAnimation;

// Something that animations change for a while: an object's scale, its opacity, whether it is busy.
// The newest animation leads it. When that one ends or is stopped, the value comes to rest; an older one that
// is still running changes it no more.
template<class T, T (UIAnimation::*Read)(), void (UIAnimation::*Write)(T)>
class Animated {
public:
    using Value = T;

    explicit Animated(UIAnimation& animation) : animation(animation) {}

    bool IsLed() const { return leader != nullptr; }
    // How it is when nothing is going on.
    Value Rest() const { return leader ? rest : (animation.*Read)(); }
    // What goes on all the time changes only this, so that other animations play on top of it.
    void RestAt(Value value) {
        if (leader) {
            rest = value;
        } else {
            Show(value);
        }
    }
    // Here it stays, whatever was leading it.
    void Set(Value value) {
        leader = nullptr;
        Show(value);
    }

private:
    template<class>
    friend class Lead;

    void Show(Value value) { (animation.*Write)(value); }

    UIAnimation& animation;
    const void* leader = nullptr;
    Value rest{};
};

// Leads an animated value for as long as it stands in its routine.
template<class Trait>
class Lead {
public:
    using Value = typename Trait::Value;

    explicit Lead(Trait& value) : led(value) {
        led.rest = led.Rest();
        led.leader = this;
    }
    Lead(Trait& value, Value now) : Lead(value) { To(now); }
    Lead(const Lead&) = delete;
    Lead& operator=(const Lead&) = delete;
    ~Lead() {
        if (Leads()) led.Set(led.rest);
    }

    bool Leads() const { return led.leader == this; }
    void To(Value now) {
        if (Leads()) led.Show(now);
    }
    Value Rest() const { return led.rest; }
    void RestAt(Value value) {
        if (Leads()) led.rest = value;
    }

private:
    Trait& led;
};
