#pragma once

#include "engine/Sprite.h"
#include "engine/Surface.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <unordered_map>

namespace engine {

// From the disk, at once; none when the file cannot be read.
SurfacePointer ReadPicture(const Sprite& sprite);

// Reads pictures from the disk. Whatever is expected is read on a thread of its own, so that nobody waits for
// it.
class PictureReader {
public:
    PictureReader() = default;
    ~PictureReader();
    PictureReader(const PictureReader&) = delete;
    PictureReader& operator=(const PictureReader&) = delete;

    // What is needed next comes before what may be needed some day.
    void Expect(const SpritePointer& sprite, bool next);
    // Whether Take would have to wait.
    bool Lacks(const SpritePointer& sprite);
    // None when the file cannot be read.
    SurfacePointer Take(const SpritePointer& sprite);

private:
    void Work();

    std::mutex mutex;
    std::condition_variable changed;
    std::deque<SpritePointer> waiting;
    SpritePointer reading;
    std::unordered_map<SpritePointer, SurfacePointer> read;
    bool ends = false;
    // Begins with the first picture that is expected.
    std::thread thread;
};

} // namespace engine
