#pragma once

#include "cards/DealtCard.h"

#include <coroutine>
#include <exception>
#include <utility>

struct CommanderCard;

// One thing that happens while a play settles, in the order in which the player sees it.
struct PlayStep {
    enum class Moment {
        CardComes,   // to the middle of the table, before each of its settlements
        ToolActs,    // `tool` has done something for the card
        CardSettles, // the card brings `points`, for the `time`th time
        BuffActs,    // the card's word `buff` has done something, which `points` tells
        CardIsGone,  // for good, after its last settlement
        EventComes,  // the card has brought something that happens in class: go on when it is over
    };

    Moment moment;
    std::shared_ptr<DealtCard> card;
    std::shared_ptr<CommanderCard> tool = nullptr;
    std::string buff = {};
    float points = 0;
    int time = 0;
};

// The steps of a play, each of which happens when it is asked for: whoever shows them takes the next one when
// the last one has been seen.
class PlaySteps {
public:
    struct promise_type {
        const PlayStep* current = nullptr;
        PlaySteps* part = nullptr;
        std::exception_ptr escaped;

        PlaySteps get_return_object() {
            return PlaySteps(std::coroutine_handle<promise_type>::from_promise(*this));
        }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        std::suspend_always yield_value(const PlayStep& step) noexcept {
            current = &step;
            return {};
        }
        // The steps of a part of the play come before the next one of its own.
        auto yield_value(PlaySteps steps) noexcept {
            struct Part : std::suspend_always {
                explicit Part(PlaySteps steps) : steps(std::move(steps)) {}
                void await_suspend(std::coroutine_handle<promise_type> whole) noexcept {
                    whole.promise().part = &steps;
                }

                PlaySteps steps;
            };
            return Part(std::move(steps));
        }
        void return_void() { current = nullptr; }
        void unhandled_exception() {
            current = nullptr;
            escaped = std::current_exception();
        }
    };

    PlaySteps(PlaySteps&& other) noexcept : steps(std::exchange(other.steps, {})) {}
    PlaySteps& operator=(PlaySteps&& other) noexcept {
        std::swap(steps, other.steps);
        return *this;
    }
    ~PlaySteps() {
        if (steps) steps.destroy();
    }

    // Nothing after the last one. A step lives until the next is asked for.
    const PlayStep* Next() {
        promise_type& play = steps.promise();
        while (!steps.done()) {
            if (const PlayStep* step = play.part ? play.part->Next() : nullptr) return step;
            play.part = nullptr;
            steps.resume();
            if (play.escaped) std::rethrow_exception(std::exchange(play.escaped, {}));
            if (!play.part) return play.current;
        }
        return nullptr;
    }

private:
    explicit PlaySteps(std::coroutine_handle<promise_type> steps) : steps(steps) {}

    std::coroutine_handle<promise_type> steps;
};
