"""The rules of the tables that follow rules: the weapons out of weapons.txt, and the player's levels."""
import pathlib

import bosses

HERE = pathlib.Path(__file__).resolve().parent
LEVELS = 100


def price_tag(coins):
    """A price a player can remember."""
    step = 100 if coins < 10000 else 500
    return round(coins / step) * step


def read_tabs(text):
    """[(tab, cheapest, dearest, [weapon lines])]"""
    tabs = []
    for line in text.splitlines():
        if not line or line.startswith("#"):
            continue
        if line.startswith("["):
            tab, cheapest, dearest = line.strip("[]").split()
            tabs.append((tab, int(cheapest), int(dearest), []))
        else:
            tabs[-1][3].append(line)
    return tabs


def weapon_row(line, tab, coins):
    tags, _, part_list = line.partition(" parts ")
    name, *tags = tags.split()
    parts = [part.split() for part in part_list.split(", ")] if part_list else []
    if parts and len(parts) != 3:
        raise SystemExit(f"{name} needs three kinds of parts")
    fixed = [int(tag) for tag in tags if tag.isdigit()]
    price = fixed[0] if fixed else price_tag(coins)
    row = {
        "WeaponID": name,
        "WeaponCategory": tab,
        "UnlockCost": price_tag(price / 2) if parts else price,
        "UpgradeCost": max(price, 1500),
        "AssembleTime": round(price / 750) * 5 if parts else 0,
        "IsRatedR": "mature" in tags,
        "IsCustomizable": "skin" in tags,
    }
    for slot in range(3):
        part, count = parts[slot] if parts else ("None", 0)
        row[f"WeaponPart{slot + 1}"] = part
        row[f"WeaponPart{slot + 1}Count"] = int(count)
    return row


def weapons():
    rows = []
    for tab, cheapest, dearest, lines in read_tabs((HERE / "weapons.txt").read_text("utf-8")):
        growth = (dearest / cheapest) ** (1 / (len(lines) - 1))
        rows += [weapon_row(line, tab, cheapest * growth**place) for place, line in enumerate(lines)]
    return rows


def levels():
    """A knock-out gives 15 points. The map comes soon; from then on each level takes a knock-out more, up to 45."""
    to_the_map = [1, 2, 2, 2, 3, 3]
    for level in range(1, LEVELS + 1):
        feast = 15 if level % 10 == 0 else 8 if level % 5 == 0 else 3
        yield {
            "Level": level,
            "XP": 15 * (to_the_map[level - 1] if level <= len(to_the_map) else min(level - 3, 45)),
            "DiamondReward": feast if level > 1 else 0,
            "HeartReward": 0 if level == 1 else 3 if level % 5 == 0 else 1,
        }


TABLES = {"WeaponInfo": weapons, "LevelInfo": levels, "BossInfo": bosses.bosses, "BossCustomizationInfo": bosses.wardrobe}
