#pragma once

#include "base/Names.h"

// Keeps its object on the way to a place that may change at any moment, as a hand moves a card: it sets off
// at once, leans into the way, and comes softly to rest.
class Glide : public Component {
public:
    // A place in the parent, seen from its pivot
    struct Seat {
        Vec2 place;
        float angle = 0;
        float size = 1;

        bool operator==(const Seat&) const = default;
    };

    // The share of the way that is done in each step
    float speed = 0.24f;

    void To(const Seat& newSeat);
    void Grow(float size) { To({seat.place, seat.angle, size}); }
    // Without a way
    void Jump(const Seat& newSeat);
    const Seat& Goal() const { return seat; }
    bool IsThere() const { return isThere; }
    bool IsWithin(float distance) const;

    void Created() override;
    void EachStep() override;

    DESCRIBE(Glide, void, speed)

private:
    void Show(const Seat& now);

    Seat seat;
    Seat shown;
    float lean = 0;
    bool isThere = true;
};
