"""The edge of the screen while a boss battle lasts."""
from gallery import effects
from picture import *


@effects(sheet=(1708, 960))
def BattleBorder(p):
    """So many thin layers that no step shows."""
    for i in range(30):
        p.line("#e8201c", "-854,-480 854,-480 854,480 -854,480 -854,-480", 300 - 10 * i, alpha=0.02 + 0.003 * i)
