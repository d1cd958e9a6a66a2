# What play and check share: fetching the tools the game is built with, and building it.
# Both source this file in the game's folder.
set -euo pipefail

say() { printf '%s\n' "$@" >&2; }
stop() {
    clear_progress
    say "$@"
    exit 1
}

# One line that says what is happening and counts up. Where nobody watches, each thing is said once.
said=
show_progress() { # SENTENCE PERCENT
    if [ -t 2 ]; then
        printf '\r\033[K%s %d%% ' "$1" "$2" >&2
    elif [ "$said" != "$1" ]; then
        say "$1"
    fi
    said=$1
}
clear_progress() { [ ! -t 2 ] || [ -z "$said" ] || printf '\r\033[K' >&2; }

# Installs what the lists in tools/setup/ name, if this computer lacks any of it.
bring_tools() { # LIST...
    local names installed as_root=()
    names=$(cd tools/setup && sort -u "$@")
    installed=$(dpkg-query -W -f '${db:Status-Status} ${Package}\n' $names 2>/dev/null) || true
    [ -n "$(sed -n 's/^installed //p' <<<"$installed" | sort -u | comm -13 - <(printf '%s\n' "$names"))" ] ||
        return 0
    if [ "$EUID" != 0 ]; then
        command -v sudo >/dev/null ||
            stop "A few packages are missing. As root, run this once: 请先用 root 用户运行：" \
                "    $PWD/tools/setup/install.sh $*"
        sudo -n true 2>/dev/null || sudo -v ||
            stop "The first start installs a few packages and needs your password. 第一次运行需要管理员密码。"
        as_root=(sudo)
    fi
    "${as_root[@]}" tools/setup/install.sh "$@" || exit 1
}

# Builds with a preset, and shows all that the compiler says.
build() { # PRESET FOLDER SENTENCE [TARGET...]
    local preset=$1 folder=$2 sentence=$3 output sources=0
    shift 3
    mkdir -p "$folder" 2>/dev/null && [ -w "$folder" ] ||
        stop "The game is built in a folder that you may not write to: $PWD/$folder 没有写入权限。"
    # A folder that was moved is built anew: its files name the old place.
    if [ -f "$folder/build.ninja" ] &&
        ! grep -qxF "CMAKE_HOME_DIRECTORY:INTERNAL=$PWD" "$folder/CMakeCache.txt"; then
        rm -rf "$folder"
    fi
    # New packages may bring what the last time lacked, as the tests do.
    if [ ! -f "$folder/build.ninja" ] || [ /var/lib/dpkg/status -nt "$folder/build.ninja" ]; then
        show_progress "$sentence" 0
        output=$(cmake --preset "$preset" 2>&1) || stop "$output" "The build could not be set up."
        touch "$folder/build.ninja"
        [ -f "$folder/.ninja_log" ] || sources=$(ninja -C "$folder" -t commands "$@" | grep -c ' -c ')
    fi
    LC_ALL=C.UTF-8 NINJA_STATUS='%f/%t ' ninja -C "$folder" "$@" 2>&1 | follow_build "$sentence" "$sources" ||
        stop "The game could not be built; the lines above say why. 编译失败，原因见上。"
    ninja -C "$folder" -t cleandead >/dev/null # files whose source is gone would still be found by the game
}

# Compiling takes much longer than any other step. In a first build, whose sources are counted, it comes first and
# has a line of its own.
follow_build() { # SENTENCE SOURCES
    local line compiled=0 made=0
    while IFS= read -r line; do
        if [[ $line =~ ^([0-9]+)/([0-9]+)\ (Building)? ]]; then
            if [ -n "${BASH_REMATCH[3]}" ]; then compiled=$((compiled + 1)); else made=$((made + 1)); fi
            if [ "$2" = 0 ]; then
                show_progress "$1" $((100 * BASH_REMATCH[1] / BASH_REMATCH[2]))
            elif [ "$compiled" -lt "$2" ]; then
                show_progress "$1" $((100 * compiled / $2))
            else
                show_progress "Drawing pictures and playing music 正在绘制图画、演奏音乐" \
                    $((100 * made / (BASH_REMATCH[2] - compiled)))
            fi
        elif [[ ! $line =~ ^(-- |ninja: (Entering|no work|build stopped)) ]]; then
            clear_progress
            say "$line"
        fi
    done
    clear_progress
}
