# What play and check share: fetching the tools the game is built with, and building it.
# Both source this file in the game's folder.
set -euo pipefail

say() { printf '%s\n' "$@" >&2; }
stop() {
    say "$@"
    exit 1
}

# Installs what tools/setup/packages.txt names, if this computer lacks any of it.
bring_tools() {
    local installed as_root=()
    installed=$(dpkg-query -W -f '${db:Status-Status} ${Package}\n' $(<tools/setup/packages.txt) 2>/dev/null) || true
    [ -n "$(sed -n 's/^installed //p' <<<"$installed" | sort -u | comm -13 - <(sort tools/setup/packages.txt))" ] ||
        return 0
    if [ "$EUID" != 0 ]; then
        command -v sudo >/dev/null ||
            stop "A few packages are missing. As root, run this once: 请先用 root 用户运行：" \
                "    $PWD/tools/setup/install.sh"
        sudo -n true 2>/dev/null || sudo -v ||
            stop "The first start installs a few packages and needs your password. 第一次运行需要管理员密码。"
        as_root=(sudo)
    fi
    "${as_root[@]}" tools/setup/install.sh || exit 1
}

# build PRESET FOLDER SENTENCE [TARGET...]: shows one line that counts up, and all that the compiler says.
build() {
    local preset=$1 folder=$2 sentence=$3 output
    shift 3
    mkdir -p "$folder" 2>/dev/null && [ -w "$folder" ] ||
        stop "The game is built in a folder that you may not write to: $PWD/$folder 没有写入权限。"
    # A folder that was moved is built anew: its files name the old place.
    if [ ! -f "$folder/build.ninja" ] ||
        ! grep -qxF "CMAKE_HOME_DIRECTORY:INTERNAL=$PWD" "$folder/CMakeCache.txt"; then
        rm -rf "$folder"
        output=$(cmake --preset "$preset" 2>&1) || stop "$output" "The build could not be set up."
    fi
    [ -t 2 ] || say "$sentence"
    LC_ALL=C.UTF-8 NINJA_STATUS='%p ' ninja -C "$folder" "$@" 2>&1 | show_progress "$sentence" ||
        stop "The game could not be built; the lines above say why. 编译失败，原因见上。"
    ninja -C "$folder" -t cleandead >/dev/null # files whose source is gone would still be found by the game
}

show_progress() {
    local line counting=
    while IFS= read -r line; do
        if [[ $line =~ ^\ *([0-9]+%)\  ]]; then
            [ ! -t 2 ] || printf '\r%s %s ' "$1" "${BASH_REMATCH[1]}" >&2
            counting=yes
        elif [[ ! $line =~ ^(-- |ninja: (Entering|no work|build stopped)) ]]; then
            [ ! -t 2 ] || [ -z "$counting" ] || printf '\n' >&2
            counting=
            say "$line"
        fi
    done
    [ ! -t 2 ] || [ -z "$counting" ] || printf '\r\033[K' >&2
}
