#!/bin/bash
# Starts the built game as a new player has it, without a window or sound. It must end well and log no error.
home=$(mktemp -d)
trap 'rm -rf "$home"' EXIT
XDG_DATA_HOME=$home SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy "$1" --steps 600 >"$home/output" 2>&1
status=$?
cat "$home/output"
! grep -q '^error:' "$home/output" && exit $status
