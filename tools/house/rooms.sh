#!/bin/bash
# Who may know whom: prints each #include below src/ that breaks the order of the rooms, and each operation that is
# defined in another room than its class, with file and line, and then fails.
rooms=$(dirname "$(readlink -f "$0")")/rooms.txt
cd "${1:-.}"
{
    find src -mindepth 2 -name '*.h' | sort
    find src -mindepth 2 -name '*.cpp' | sort
} | xargs awk -v rooms="$rooms" '
    BEGIN {
        while ((getline room < rooms) > 0) {
            if (room ~ /^[A-Z]/) everywhere[room]
            else if (room !~ /^#/) place[room] = ++last
        }
    }
    FNR == 1 { split(FILENAME, from, "/") }
    /^ *# *include *"/ {
        split($0, quoted, "\"")
        split(quoted[2], to, "/")
        if (place[to[1]] <= place[from[2]]) next
        print FILENAME ":" FNR ": " from[2] " may not know " quoted[2]
        failed = 1
    }
    FILENAME ~ /\.h$/ && /^(class|struct) [A-Za-z_0-9]+( final)?( :.*)? \{/ { home[$2] = from[2]; lives[$2, from[2]] }
    # A definition begins at the beginning of its line: "Routine Class::Operation(".
    FILENAME ~ /\.cpp$/ && /^[A-Za-z_][^(="{};]*::[^(="{};]*\(/ {
        sub(/\(.*/, "")
        parts = split($0, part, "::")
        class = part[parts - 1]
        sub(/.*[ *&]/, "", class)
        operation = class "::" part[parts]
        if (operation ~ / / || !home[class] || (class, from[2]) in lives) next
        if (class in everywhere || operation in everywhere) next
        print FILENAME ":" FNR ": " from[2] " may not define " operation " of " home[class]
        failed = 1
    }
    END { exit failed }'
