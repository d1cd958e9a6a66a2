#!/bin/bash
# Fails on source files that clang-format would write differently. With --fix it writes them so.
how=(--dry-run -Werror)
[ "${1-}" != --fix ] || how=(-i)
find src tests tools -name '*.cpp' -o -name '*.h' | xargs -P "$(nproc)" -n 10 clang-format-19 "${how[@]}" || {
    echo "To mend it: tools/house/format.sh --fix"
    exit 1
}
