/*
 * Runs the drawing program as a process of its own and judges it by its exit status, its pictures,
 * its dependency file and its error text. Sources are written to a temporary folder, the main
 * picture is wrapped around the content of each test, and the last picture drawn is kept for
 * looking at single pixels. Pixels can therefore be read only after a successful drawing. The
 * program is started by a relative path, so the tests have to run in the directory that holds it.
 */
#include <gtest/gtest.h>
#include <SDL_image.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <memory>
#include <string>
#include <vector>

namespace fs = std::filesystem;

namespace {

// Runs the drawing program of this build on small sources of its own.
class DrawArtTest : public testing::Test {
protected:
    void SetUp() override {
        // The process number keeps tests that run at the same time out of each other's folder.
        folder = fs::temp_directory_path() / ("drawart" + std::to_string(getpid()));
        fs::create_directories(folder);
    }
    void TearDown() override { fs::remove_all(folder); }

    // The stream is a temporary and closes at the end of the statement, so the file is complete
    // before the program reads it.
    void Write(const std::string& name, const std::string& text) { std::ofstream(folder / name) << text; }

    std::string Read(const std::string& name) {
        std::ifstream in(folder / name);
        return {std::istreambuf_iterator<char>(in), {}};
    }

    // The last of the pictures is the one to look at.
    bool Draw(const std::string& content, const std::vector<std::string>& pictures = {"picture.png"}) {
        Write("picture.svg",
              "<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink' "
              "width='40' height='20'>\n" +
                  content + "\n</svg>");
        std::string in = folder.string() + "/";
        std::string command = "./drawart " + in + "picture.d " + in + "picture.svg";
        for (const std::string& each : pictures) command += " " + in + each;
        // A failed run returns before anything is loaded; its messages can then be read from the
        // file errors.
        if (std::system((command + " 2> " + in + "errors").c_str()) != 0) return false;
        std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> loaded(
            IMG_Load((folder / pictures.back()).c_str()), SDL_FreeSurface);
        // Brings the file to four bytes a pixel, whatever format it was stored in, which is what
        // At counts with.
        picture.reset(SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0));
        return true;
    }

    SDL_Color At(int x, int y) {
        SDL_Color color;
        // Rows are pitch bytes apart, which may be more than the width times 4.
        auto* pixel = static_cast<Uint8*>(picture->pixels) + y * picture->pitch + x * 4;
        SDL_GetRGBA(*reinterpret_cast<Uint32*>(pixel), picture->format, &color.r, &color.g, &color.b,
                    &color.a);
        return color;
    }

    fs::path folder;
    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> picture{nullptr, SDL_FreeSurface};
};

TEST_F(DrawArtTest, PartsBringTheirGradientsAndLeaveThePicturesOwnIdsAlone) {
    // The two parts and the picture each call their gradient paint, so mixing up the ids would
    // show as a wrong colour.
    const char* part = "<svg xmlns='http://www.w3.org/2000/svg'><linearGradient id='paint'>"
                       "<stop stop-color='%'/></linearGradient>"
                       "<g id='box'><rect width='10' height='20' fill='url(#paint)'/></g></svg>";
    auto painted = [&](const char* color) {
        return std::string(part).replace(std::string(part).find('%'), 1, color);
    };
    Write("red.svg", painted("#f00"));
    Write("blue.svg", painted("#00f"));

    ASSERT_TRUE(Draw("<linearGradient id='paint'><stop stop-color='#0f0'/></linearGradient>"
                     "<rect width='10' height='20' fill='url(red.svg#paint)'/><use xlink:href='blue.svg#box' "
                     "transform='translate(10 0)'/>"
                     "<rect x='20' width='10' height='20' fill='url(#paint)'/>"))
        << Read("errors");

    EXPECT_EQ(picture->w, 40);
    EXPECT_EQ(picture->h, 20);
    // From the left: the gradient taken from red.svg, the box of blue.svg moved by 10 with its own
    // gradient, the picture's own green, and nothing.
    EXPECT_EQ(At(5, 10).r, 255);
    EXPECT_EQ(At(15, 10).b, 255);
    EXPECT_EQ(At(25, 10).g, 255);
    EXPECT_EQ(At(35, 10).a, 0);
    std::string dependencies = Read("picture.d");
    // Parts count as sources as well, so a change in one of them can cause the picture to be drawn
    // again.
    for (const char* file : {"picture.svg", "red.svg", "blue.svg"}) {
        EXPECT_NE(dependencies.find((folder / file).string()), std::string::npos) << file;
    }
}

TEST_F(DrawArtTest, APartMayShowSomethingThePictureNames) {
    // The frame refers to an id that it does not have itself; it is found in the picture that uses
    // the frame.
    Write("frame.svg", "<svg xmlns='http://www.w3.org/2000/svg'><g id='right'>"
                       "<use href='#thing' x='20'/></g></svg>");
    ASSERT_TRUE(Draw("<defs><rect id='thing' width='20' height='20' fill='#f00'/></defs>"
                     "<use href='frame.svg#right'/>"))
        << Read("errors");
    // The thing is 20 wide and moved by 20, so the left half stays empty.
    EXPECT_EQ(At(5, 10).a, 0);
    EXPECT_EQ(At(30, 10).r, 255);
}

TEST_F(DrawArtTest, PicturesThatLieSideBySideAreCutApart) {
    ASSERT_TRUE(
        Draw("<rect width='20' height='20' fill='#f00'/><rect x='30' width='10' height='20' fill='#00f'/>",
             {"left.png", "right.png"}))
        << Read("errors");
    // The width of 40 is shared by two pictures. In the right one the blue bar moves from 30 to
    // 10, so x = 5 is empty and x = 15 is blue.
    EXPECT_EQ(picture->w, 20);
    EXPECT_EQ(At(5, 10).a, 0);
    EXPECT_EQ(At(15, 10).b, 255);
}

TEST_F(DrawArtTest, MistakesNameFileAndLineAndLeaveNoPicture) {
    Write("part.svg",
          "<svg xmlns='http://www.w3.org/2000/svg'>\n\n<g id='lost'><use href='#nowhere'/></g></svg>");
    const std::pair<const char*, const char*> cases[] = {
        {"\n<use href='part.svg#oak'/>", "picture.svg:3: there is no oak"},
        {"<use href='missing.svg#oak'/>", "picture.svg:2: cannot read"},
        {"<rect fill='url(#sky)'/>", "picture.svg:2: there is no sky"},
        {"<image href='photo.png'/>", "picture.svg:2: expected"},
        {"<use href='part.svg#lost'/>", "part.svg:3: there is no nowhere"},
        {"<g id='a'/>\n<g id='a'/>", "picture.svg:3: a second element"},
        {"<g>\n<rect", "picture.svg:"},
    };
    for (auto [content, message] : cases) {
        EXPECT_FALSE(Draw(content)) << content;
        EXPECT_NE(Read("errors").find(message), std::string::npos) << Read("errors");
        // No case draws successfully, so a picture found here would come from a failed run.
        EXPECT_FALSE(fs::exists(folder / "picture.png"));
    }
}

} // namespace
