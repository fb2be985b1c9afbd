#!/bin/sh
# Makes a contact sheet: sheet.sh OUT.png COLUMNS CELL FILE.svg...
set -e
out=$1 columns=$2 cell=$3
shift 3
dir=$(mktemp -d)
for f in "$@"; do rsvg-convert "$f" -o "$dir/$(basename "$f" .svg).png"; done
montage "$dir"/*.png -label '' -tile "$columns"x -geometry "$cell"x"$cell"+6+6 -background "${BACKGROUND:-#e9e4d8}" "$out"
rm -r "$dir"
