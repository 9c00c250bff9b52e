"""Starts the game itself, as a player does, and ends it once the title's music is heard."""
import os
import subprocess
import sys
import tempfile
import time

PATIENCE = 60  # seconds

with tempfile.TemporaryDirectory() as home:
    heard = os.path.join(home, "heard")
    game = subprocess.Popen([sys.argv[1]], env={**os.environ, "HOME": home, "XDG_DATA_HOME": home, "SDL_VIDEODRIVER": "offscreen",
                                                "SDL_AUDIODRIVER": "disk", "SDL_DISKAUDIOFILE": heard})
    begun = time.monotonic()
    plays = False
    while not plays and game.poll() is None and time.monotonic() - begun < PATIENCE:
        time.sleep(0.1)
        if os.path.exists(heard):
            with open(heard, "rb") as sound:
                plays = any(sound.read())
    game.terminate()
    try:
        result = game.wait(PATIENCE)
    except subprocess.TimeoutExpired:
        game.kill()
        sys.exit("the game does not end")
    if not plays:
        sys.exit(f"the title did not open; the game ended with {result}")
    if result != 0:
        sys.exit(f"the game ended with {result}")
