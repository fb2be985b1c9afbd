"""The rules of the tables that follow rules: the weapons out of shop.txt, and the player's levels."""
import pathlib

import bosses

HERE = pathlib.Path(__file__).resolve().parent
LEVELS = 100


def upgrade_price(price):
    """The dear ones are for players who own nearly everything else."""
    return max(1500, price if price <= 6000 else price * 3 // 2 if price <= 12500 else price * 2)


def weapon_row(line, tab):
    tags, _, part_list = line.partition(" parts ")
    name, price, *tags = tags.split()
    parts = [part.split() for part in part_list.split(", ")] if part_list else []
    if parts and len(parts) != 3:
        raise SystemExit(f"{name} needs three kinds of parts")
    price = int(price)
    row = {
        "WeaponID": name,
        "WeaponCategory": tab,
        "UnlockCost": price * 3 // 4 if parts else price,
        "UpgradeCost": upgrade_price(price),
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
    for line in (HERE / "shop.txt").read_text("utf-8").splitlines():
        if line.startswith("["):
            tab = line.strip("[]")
        elif line and not line.startswith("#"):
            yield weapon_row(line, tab)


def levels():
    """A knock-out gives 15 points. The map comes soon; from then on each level takes a knock-out more, up to 40."""
    to_the_map = [1, 2, 2, 2, 2, 2]
    for level in range(1, LEVELS + 1):
        feast = 15 if level % 10 == 0 else 8 if level % 5 == 0 else 3
        yield {
            "Level": level,
            "XP": 15 * (to_the_map[level - 1] if level <= len(to_the_map) else min(level - 3, 40)),
            "DiamondReward": feast if level > 1 else 0,
            "HeartReward": 0 if level == 1 else 3 if level % 5 == 0 else 1,
        }


TABLES = {"WeaponInfo": weapons, "LevelInfo": levels, "BossInfo": bosses.bosses, "BossCustomizationInfo": bosses.wardrobe}
