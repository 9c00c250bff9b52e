#!/usr/bin/env python3
"""Counts the tests in what ctest printed (on standard input): those of a test program one by one, every other check as one."""
import re
import sys

ran, passed, failed, left_out = {}, {}, [], []
for line in sys.stdin:
    if case := re.match(r"(\d+): \[=+\] (\d+) tests? from .* ran", line):
        ran[case[1]] = int(case[2])
    elif case := re.match(r"(\d+): \[  PASSED  \] (\d+) test", line):
        passed[case[1]] = int(case[2])
    elif check := re.match(r"\s*\d+/\d+ Test +#(\d+): (\S+) \.*(.*)", line):
        number, name, good = check[1], check[2], check[3].strip().startswith("Passed")
        if "Disabled" in check[3]:
            left_out.append(name)
            continue
        ran.setdefault(number, 1)
        passed[number] = ran[number] if good else min(passed.get(number, 0), ran[number] - 1)
        if not good:
            failed.append(name)

print(f"{sum(passed.values())} of {sum(ran.values())} tests passed"
      + (f", look at {', '.join(failed)}" if failed else "")
      + (f"; left out, as this machine lacks a tool: {', '.join(left_out)}" if left_out else ""))
