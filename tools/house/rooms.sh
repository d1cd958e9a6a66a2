#!/bin/bash
# Who may know whom: prints each #include below src/ that breaks the order of the rooms, with file and line, and
# then fails.
rooms=$(dirname "$(readlink -f "$0")")/rooms.txt
cd "${1:-.}"
find src -mindepth 2 -name '*.h' -o -mindepth 2 -name '*.cpp' | sort | xargs awk -v rooms="$rooms" '
    BEGIN { while ((getline room < rooms) > 0) if (room !~ /^#/) place[room] = ++last }
    /^ *# *include *"/ {
        split(FILENAME, from, "/")
        split($0, quoted, "\"")
        split(quoted[2], to, "/")
        if (place[to[1]] <= place[from[2]]) next
        print FILENAME ":" FNR ": " from[2] " may not know " quoted[2]
        failed = 1
    }
    END { exit failed }'
