#!/bin/bash
# Who may know whom: the engine knows nobody, framework and presentation know the engine and each other.
# Prints each #include below src/ that breaks this, with file and line, and then fails.
cd "${1:-.}"

offences() { # offences ROOM KNOWN...
    local room=$1 strangers
    strangers=$(find src -mindepth 1 -maxdepth 1 -type d -printf '%f\n' | grep -vxF "$(printf '%s\n' "$@")" | paste -sd '|')
    [ -n "$strangers" ] && [ -d "src/$room" ] &&
        grep -rnE "^\s*#\s*include\s*[\"<]([^\">]*/)?($strangers)/" "src/$room" | sed "s/$/   ($room may not know this)/"
}

found=$(offences engine; offences framework engine presentation; offences presentation engine framework)
[ -z "$found" ] || { printf '%s\n' "$found"; exit 1; }
