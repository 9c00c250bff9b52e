#!/usr/bin/env python3
"""Checks that the parts of the house keep their walls. Prints each breach and fails when there is one.

- No headers include each other in a circle.
- src/stage knows nothing of the game, and only src/stage sees SDL.
- Screens are included by screens, the list of scenes and the start-up alone: no rule depends on what shows it.
"""
import re
import sys
from pathlib import Path

SOURCE = Path(__file__).resolve().parent.parent / "src"
INCLUDE = re.compile(r'^#include ([<"])([^">]+)', re.M)


def read():
    return {str(path.relative_to(SOURCE)): INCLUDE.findall(path.read_text(encoding="utf-8"))
            for path in sorted(SOURCE.rglob("*")) if path.suffix in (".h", ".cpp")}


def circles(files):
    """Each circle once, as "a.h -> b.h -> a.h"."""
    done, found = set(), []

    def visit(name, way):
        if name in way:
            found.append(" -> ".join(way[way.index(name):] + [name]))
        elif name not in done:
            for _, other in files.get(name, []):
                if other in files:
                    visit(other, way + [name])
            done.add(name)

    for name in files:
        visit(name, [])
    return found


def main():
    files = read()
    breaches = ["circle: " + circle for circle in circles(files)]
    for name, includes in files.items():
        in_stage = name.startswith("stage/")
        may_show = name.endswith("_screen.cpp") or name.endswith("_screen.h") or Path(name).stem in ("scenes", "start_up", "main")
        for mark, other in includes:
            if in_stage and mark == '"' and not other.startswith("stage/"):
                breaches.append(f"{name} includes {other}: the stage knows nothing of the game")
            if not in_stage and re.match(r"SDL", other):
                breaches.append(f"{name} includes {other}: only the stage sees SDL")
            if other.endswith("_screen.h") and not may_show and Path(name).stem != Path(other).stem:
                breaches.append(f"{name} includes {other}: rules know no screen")
    print("\n".join(breaches) or f"{len(files)} files keep their walls")
    sys.exit(bool(breaches))


if __name__ == "__main__":
    main()
