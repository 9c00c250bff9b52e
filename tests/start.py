"""Starts the game itself, as a player does, and ends it once the title's music is heard, also from a device that was lost and came back."""
import os
import subprocess
import sys
import tempfile
import time

PATIENCE = 60  # seconds


def hears_music(device):
    begun = time.monotonic()
    plays = False
    while not plays and game.poll() is None and time.monotonic() - begun < PATIENCE:
        time.sleep(0.1)
        try:
            plays = any(os.read(device, 1 << 16))
        except BlockingIOError:
            pass  # nothing new
    return plays


with tempfile.TemporaryDirectory() as home:
    speakers = os.path.join(home, "speakers")
    os.mkfifo(speakers)
    device = os.open(speakers, os.O_RDONLY | os.O_NONBLOCK)
    game = subprocess.Popen([sys.argv[1]], restore_signals=False,
                            env={**os.environ, "HOME": home, "XDG_DATA_HOME": home, "SDL_VIDEODRIVER": "offscreen",
                                 "SDL_AUDIODRIVER": "disk", "SDL_DISKAUDIOFILE": speakers})
    plays = hears_music(device)
    os.remove(speakers)
    new_device = os.open(speakers, os.O_RDONLY | os.O_CREAT)
    os.close(device)  # whoever plays there loses it
    returns = plays and hears_music(new_device)
    game.terminate()
    try:
        result = game.wait(PATIENCE)
    except subprocess.TimeoutExpired:
        game.kill()
        sys.exit("the game does not end")
    if not plays:
        sys.exit(f"the title did not open; the game ended with {result}")
    if not returns:
        sys.exit("the game stays silent once its sound device was lost")
    if result != 0:
        sys.exit(f"the game ended with {result}")
