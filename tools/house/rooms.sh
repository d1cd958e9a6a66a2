#!/bin/bash
# Who may know whom: prints each #include below src/ that breaks the order of the rooms, with file and line, and
# each exception that nobody needs any more, and then fails.
rooms=$(dirname "$(readlink -f "$0")")/rooms.txt
cd "${1:-.}"
find src -mindepth 2 -name '*.h' -o -mindepth 2 -name '*.cpp' | sort | xargs awk -v rooms="$rooms" -v elsewhere="${1-}" '
    BEGIN {
        while ((getline line < rooms) > 0) {
            count = split(line, word, " ")
            if (line ~ /^#/ || count == 0) continue
            if (count == 1) place[word[1]] = ++last
            else exceptions[word[1] " " word[2]] = 1
        }
    }
    /^ *# *include *"/ {
        file = substr(FILENAME, 5)
        split(file, from, "/")
        split($0, quoted, "\"")
        split(quoted[2], to, "/")
        if (place[to[1]] <= place[from[1]]) next
        if (("* " quoted[2]) in exceptions) next
        if ((file " " quoted[2]) in exceptions) { used[file " " quoted[2]] = 1; next }
        print FILENAME ":" FNR ": " from[1] " may not know " quoted[2]
        failed = 1
    }
    END {
        for (each in exceptions) {
            if (each ~ /^\*/ || each in used || elsewhere) continue
            print "rooms.txt: nobody needs this any more: " each
            failed = 1
        }
        exit failed
    }'
