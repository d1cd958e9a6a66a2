/*
 * Reads the source whole, lets ReadEvents and then MakeGraph add to one list of mistakes, and
 * writes the graph only if that list stays empty. The exit code is 2 for wrong usage, 1 for
 * mistakes or a file that fails, and 0 once the graph is written.
 */
#include "EventGraph.h"
#include "EventSource.h"

#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>

// Compiles a file of events. Each mistake is reported with its file and line, and then nothing is written.
int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "usage: compile_events SOURCE GRAPH\n";
        return 2;
    }
    const std::filesystem::path source(arguments[1]);
    std::ifstream in(source, std::ios::binary);
    const std::string text{std::istreambuf_iterator<char>(in), {}};
    // The buffer iterators leave the stream's state alone, so reaching the end is no failure here.
    if (!in) {
        std::cerr << "error: cannot read " << arguments[1] << '\n';
        return 1;
    }

    std::vector<Mistake> mistakes;
    const std::vector<Event> events = ReadEvents(text, mistakes);
    const nlohmann::ordered_json graph = MakeGraph(source.stem(), events, mistakes);
    for (const Mistake& mistake : mistakes)
        std::cerr << arguments[1] << ':' << mistake.line << ": error: " << mistake.what() << '\n';
    if (!mistakes.empty()) return 1;

    std::ofstream out(arguments[2], std::ios::binary);
    out << graph.dump(1) << '\n';
    if (!out.flush()) {
        std::cerr << "error: cannot write " << arguments[2] << '\n';
        return 1;
    }
}
