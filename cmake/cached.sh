#!/bin/sh
# Runs the compiler through its cache. An old precompiled header has to go first: the cache would look into it instead of
# into the headers that changed, and give it back as it was. It is made anew even when only a comment has changed, since
# the compiler knows headers by their letters.
previous=
for word in "$@"; do
    case "$previous $word" in "-o "*.gch) rm -f "$word" && export CCACHE_DEPEND=1 ;; esac
    previous=$word
done
exec "$@"
