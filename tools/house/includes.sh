#!/bin/bash
# Reads every source by itself, as whoever builds file by file does. Compiled in a batch, one may live on what its
# neighbour includes, and nobody would notice.
#
#     includes.sh BUILD [SOURCE...]      BUILD is where the tests were built; without a source, all of ours are read
set -eo pipefail
build=$(readlink -f "$1")
shift
cd "$(dirname "$(readlink -f "$0")")/../.."
[ $# -gt 0 ] || set -- $(find src -name '*.cpp') tests/*/*.cpp

commands=$(ninja -C "$build" -t commands tests | grep -- ' -c ')
# What the build compiles by itself has been read.
sources=$(printf "$PWD/%s\n" "$@" | grep -vxFf <(sed 's/.* -c //' <<<"$commands")) || exit 0

# Reads those on the input with the flags that a target's own files get.
read_like() { # TARGET
    local like
    like=$(grep -m 1 "CMakeFiles/$1\.dir/.*\.cpp\.o " <<<"$commands")
    (cd "$build" && xargs -r -P "$(nproc)" -I {} sh -c "${like%% -MD *} -fsyntax-only -c {}")
}
status=0
{ grep 'Test\.cpp$' <<<"$sources" || true; } | read_like tests || status=1
{ grep -v 'Test\.cpp$' <<<"$sources" || true; } | read_like support || status=1
exit $status
