#!/bin/sh
# Runs the compiler through its cache. An old precompiled header has to go first: the cache would look into it instead of
# into the headers that changed, and give it back as it was.
previous=
for word in "$@"; do
    case "$previous $word" in "-o "*.gch) rm -f "$word" ;; esac
    previous=$word
done
exec "$@"
