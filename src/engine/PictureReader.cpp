/*
 * Reads picture files on one background thread and keeps the results until they are taken. A
 * sprite goes from waiting through reading to read: Expect queues it, Work reads it, and Take
 * hands it out or reads it on the spot. One mutex guards all three stages, and one condition
 * variable wakes both the thread and a waiting Take.
 */
#include "engine/PictureReader.h"

#include "engine/Resources.h"

#include <SDL_image.h>

#include <algorithm>

namespace engine {

SurfacePointer ReadPicture(const Sprite& sprite) {
    const auto file = Resources::Folder() / (sprite.path + ".png");
    const SurfacePointer loaded(IMG_Load(file.c_str()));
    SurfacePointer picture(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_ARGB8888, 0)
                                  : nullptr);
    // A failed read gives null. Work stores that too, so Expect doesn't queue the sprite again
    // until it is taken.
    if (picture) Premultiply(*picture);
    return picture;
}

PictureReader::~PictureReader() {
    {
        const std::lock_guard lock(mutex);
        ends = true;
    }
    changed.notify_all();
    if (thread.joinable()) thread.join();
}

void PictureReader::Expect(const SpritePointer& sprite, bool next) {
    {
        const std::lock_guard lock(mutex);
        if (reading == sprite || read.contains(sprite)) return;
        const auto known = std::ranges::find(waiting, sprite);
        if (known != waiting.end() && !next) return;
        if (known != waiting.end()) waiting.erase(known);
        next ? waiting.push_front(sprite) : waiting.push_back(sprite);
    }
    if (!thread.joinable()) thread = std::thread([this] { Work(); });
    changed.notify_all();
}

bool PictureReader::Lacks(const SpritePointer& sprite) {
    const std::lock_guard lock(mutex);
    return !read.contains(sprite);
}

SurfacePointer PictureReader::Take(const SpritePointer& sprite) {
    {
        std::unique_lock lock(mutex);
        // If the thread is at this very picture, waiting for it avoids reading the file twice.
        changed.wait(lock, [&] { return reading != sprite; });
        if (auto found = read.extract(sprite)) return std::move(found.mapped());
        // Otherwise the thread would read it again later.
        std::erase(waiting, sprite);
    }
    return ReadPicture(*sprite);
}

void PictureReader::Work() {
    std::unique_lock lock(mutex);
    for (;;) {
        changed.wait(lock, [&] { return ends || !waiting.empty(); });
        if (ends) return;
        reading = waiting.front();
        waiting.pop_front();
        // The file is read without the lock, so that Expect and Lacks needn't wait for it.
        lock.unlock();
        SurfacePointer picture = ReadPicture(*reading);
        lock.lock();
        read[reading] = std::move(picture);
        reading = nullptr;
        changed.notify_all();
    }
}

} // namespace engine
