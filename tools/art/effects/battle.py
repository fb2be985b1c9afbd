"""The edge of the screen while a boss battle lasts."""
from gallery import effects
from picture import *


@effects(sheet=(1708, 960))
def BattleBorder(p):
    for i, width in enumerate((300, 240, 185, 140, 100, 66, 36)):
        p.line("#e8201c", "-854,-480 854,-480 854,480 -854,480 -854,-480", width, alpha=0.1 + 0.045 * i)
