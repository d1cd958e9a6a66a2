# What play and check share: fetching the tools the game is built with, and building it.
# Both source this file in the game's folder.
set -euo pipefail

say() { printf '%s\n' "$@" >&2; }
stop() {
    say "$@"
    exit 1
}

# Installs what tools/setup/packages.txt names and this computer lacks.
bring_tools() {
    local missing log
    missing=$(comm -23 <(sort tools/setup/packages.txt) \
        <(dpkg-query -W -f '${db:Status-Status} ${Package}\n' $(<tools/setup/packages.txt) 2>/dev/null |
            sed -n 's/^installed //p' | sort -u))
    [ -n "$missing" ] || return 0

    command -v apt-get >/dev/null ||
        stop "The game sets itself up on Debian 12; this computer has no apt-get. 游戏需要 Debian 12 系统。"
    local root=()
    if [ "$EUID" != 0 ]; then
        command -v sudo >/dev/null ||
            stop "The first start installs a few packages: please run it once as root. 第一次运行请使用 root 用户。"
        sudo -n true 2>/dev/null || sudo -v ||
            stop "The first start installs a few packages and needs your sudo password. 第一次运行需要管理员密码。"
        root=(sudo)
    fi

    say "Fetching the tools the game is built with. This happens once. 正在安装所需工具，只需一次。"
    log=$(mktemp)
    local apt=("${root[@]}" env DEBIAN_FRONTEND=noninteractive LC_ALL=C.UTF-8 apt-get -y -q
        -o DPkg::Lock::Timeout=300 -o Acquire::Retries=1 -o Acquire::http::Timeout=30)
    "${apt[@]}" update >"$log" 2>&1 || true
    if ! "${apt[@]}" install --no-install-recommends $missing >>"$log" 2>&1 </dev/null; then
        if grep -qE 'resolv|Could not connect|Unable to connect|unreachable|timed out' "$log"; then
            rm "$log"
            stop "The first start needs the internet, and there is no connection. 第一次运行需要联网。"
        fi
        say "$(grep '^E: ' "$log" || tail -n 20 "$log")"
        rm "$log"
        stop "The tools could not be installed; the lines above say why. 工具安装失败，原因见上。"
    fi
    rm "$log"
}

# build PRESET FOLDER SENTENCE [TARGET...]: shows one line that counts up, and all that the compiler says.
build() {
    local preset=$1 folder=$2 sentence=$3 output
    shift 3
    # A folder that was moved is built anew: its files name the old place.
    if [ ! -f "$folder/build.ninja" ] ||
        ! grep -qxF "CMAKE_HOME_DIRECTORY:INTERNAL=$PWD" "$folder/CMakeCache.txt"; then
        rm -rf "$folder"
        output=$(cmake --preset "$preset" 2>&1) || stop "$output" "The build could not be set up."
    fi
    [ -t 2 ] || say "$sentence"
    LC_ALL=C.UTF-8 NINJA_STATUS='%p ' ninja -C "$folder" "$@" 2>&1 | show_progress "$sentence" ||
        stop "The game could not be built; the lines above say why. 编译失败，原因见上。"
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
