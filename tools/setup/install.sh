#!/bin/bash
# Installs the packages that the named lists beside this file hold; without a name, those for playing. Run as root;
# play and check do so when one is missing.
cd "$(dirname "$(readlink -f "$0")")"
. ./prepare.sh
[ $# -gt 0 ] || set -- packages.txt
command -v apt-get >/dev/null ||
    stop "The game sets itself up on Debian 12; this computer has no apt-get. 游戏需要 Debian 12 系统。"

log=$(mktemp)
trap 'rm "$log"' EXIT
export DEBIAN_FRONTEND=noninteractive LC_ALL=C.UTF-8
sentence="Fetching the tools the game is built with. This happens once. 正在安装所需工具，只需一次。"
apt() {
    apt-get -y -q -o DPkg::Lock::Timeout=300 -o Acquire::Retries=1 -o Acquire::http::Timeout=30 "$@" \
        >>"$log" 2>&1 </dev/null
}
# The first half is fetched, the second unpacked.
follow_apt() {
    local kind rest percent
    while IFS=: read -r kind _ percent rest; do
        case $kind in
        dlstatus) show_progress "$sentence" $((${percent%.*} / 2)) ;;
        pmstatus) show_progress "$sentence" $((50 + ${percent%.*} / 2)) ;;
        esac
    done
}

show_progress "$sentence" 0
apt update || true # a source that fails matters only if a package is missing then
if apt -o APT::Status-Fd=3 install --no-install-recommends $(cat "$@") 3> >(follow_apt); then
    clear_progress
    exit
fi
if grep -qE 'resolv|Could not connect|Unable to connect|unreachable|timed out' "$log"; then
    stop "The first start needs the internet, and there is no connection. 第一次运行需要联网。"
fi
stop "$(grep '^E: ' "$log" || tail -n 20 "$log")" \
    "The tools could not be installed; the lines above say why. 工具安装失败，原因见上。"
