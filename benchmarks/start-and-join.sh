#!/usr/bin/env bash
# Times the real program without a window: from its start to the camp, and into a battle that has run for a while.
# Usage: start-and-join.sh [SECONDS_OF_BATTLE]     Build src/Client in Release first.
set -euo pipefail

battle_seconds=${1:-600}
client=$(dirname "$0")/../src/Client/bin/Release/net10.0/Client
data=$(mktemp -d)
trap 'rm -rf "$data"' EXIT

# Plays the steps given as arguments.
play() {
    printf '%s\n' "$@" > "$data/steps.txt"
    "$client" --headless --data "$data" --script "$data/steps.txt" 2> "$data/errors.txt" || { cat "$data/errors.txt" >&2; return 1; }
}

# Reads the output of `list` steps, and prints when the login screen and the battle screen were first listed.
report() {
    local start=$EPOCHREALTIME login= battle= line
    while read -r line; do
        [[ $line == *LoginUI* ]] && : "${login:=$EPOCHREALTIME}"
        [[ $line == *BattleUI* ]] && : "${battle:=$EPOCHREALTIME}"
    done
    awk "BEGIN { printf \"$1: %.1f s from the start, %.1f s from the sign-in\n\", $battle - $start, $battle - $login }"
}

sign_in=('tap Annoucement/close' 'wait StartLogin' 'list' 'tap StartLogin')
camp=('tap startgame' 'text Corner/Info/name | 守灯营地' 'gone LoadingUI')
floor=('text Corner/Info/level | 第1层' 'gone LoadingUI')

play 'tap Alert/Button' 'tap Annoucement/close' 'tap checkBox' 'tap StartLogin' \
    'tap charInfo (0)/create/bg2' 'tap spr_roleName' 'type Timer' 'tap CreateRoleUI/create/button' "${camp[@]}" 'tap Know_btn' > /dev/null
for _ in 1 2 3; do
    play "${sign_in[@]}" "${camp[@]}" list | report 'Camp'
done

# The client quits on the floor, so each later start rebuilds the battle from its record, as a joiner does.
# The record ends with the last action, hence the step at the end. The hero has to be alive for it, hence the fight.
play "${sign_in[@]}" "${camp[@]}" 'walk 99' 'key E' 'tap TransportUI/Start' "${floor[@]}" \
    'patience 240' fight "sleep $battle_seconds" 'key W | 0.5' 'sleep 2' > /dev/null
for _ in 1 2 3; do
    play "${sign_in[@]}" "${floor[@]}" list | report "Battle of $battle_seconds s"
done
