"""The rules of the boss tables: the set bosses out of bosses.txt, and the price list of the wardrobe."""
import pathlib
import re

HERE = pathlib.Path(__file__).resolve().parent
ENUMS = HERE.parents[1] / "src/boss/BossEnums.h"

# Word in bosses.txt, column, and what he and she wear when nothing else is said.
LOOK = (("skin", "SkinID", "White", "White"), ("clothes", "ClothingID", "DozOffice", "DozOffice"), ("shoe", "ShoeID", "DozOffice", "DozMother"),
        ("beard", "BeardID", "None", "None"), ("eye", "EyeID", "DozOffice", "AlisonChatty"), ("hair", "HairID", "None", "None"),
        ("nose", "NoseID", "None", "None"), ("blemish", "FaceBlemishID", "None", "None"), ("hat", "HatID", "None", "None"),
        ("glasses", "GlassesID", "None", "None"), ("mouth", "MouthID", "DozOffice", "AlisonChatty"))

# What the boss battles pay, besides the part of the map.
PARTS = ("Grain", "Stone", "Glass", "Crystal", "Wood", "Water", "Earth", "Glue", "Fish", "Fire", "Poison", "Life", "Gold", "Platinum")


def names(enumeration):
    """In the order of the header."""
    text = re.search(r"ENUM\(%s,(.*?)\)" % enumeration, ENUMS.read_text("utf-8"), re.S)[1]
    return re.findall(r"([A-Za-z_]\w*)\s*(?:=[^,]*)?(?:,|$)", text.strip())


def unlocking(stage, place, weapon):
    """The first boss of a stage comes with the player's level, the second with his weapons, the third with trophies."""
    if weapon:
        return "Weapon", weapon, 0
    if stage == 1 and place == 0:
        return "None", "", 0
    if place == 0:
        return "Level", "", stage + 3 if stage > 2 else 2
    if place == 1:
        return "WeaponCount", "", round(6 + (stage - 1) * 2.3)
    return "BossTrophy", "", max(2, 3 * stage - 2)


def rewards(stage, place):
    game_map = (stage - 1) // 3 % 10 + 1
    part = ("WeaponPart", PARTS[(stage * 3 + place) % len(PARTS)], 1) if place < 2 else ("WeaponPart", "Map%d" % game_map, 1)
    coins = ("Coins", "None", 200 + 50 * (stage - 1) + 100 * place)
    third = ("Hearts", "None", 1 + stage // 20) if place == 0 else ("Diamonds", "None", 2 + stage // 10 + place)
    return part, coins, third


def bosses():
    known = {column: names(column) for _, column, _, _ in LOOK}
    stage = place = 0
    for line in (HERE / "bosses.txt").read_text("utf-8").splitlines():
        if line.startswith("["):
            stage, place = int(line.strip("[]Stage")), 0
        if not line or line[0] in "#[":
            continue
        boss, *words = line.split()
        she = "she" in words
        if she:
            words.remove("she")
        said = dict(zip(words[::2], words[1::2]))
        row = {"BossID": boss}
        for word, column, he_wears, she_wears in LOOK:
            own = boss if boss in known[column] else she_wears if she else he_wears
            row[column] = said.pop(word, own)
        row["BossVoiceID"] = "Female1" if she else "Default"
        row["BossUnlockRequirement"], row["UnlockID"], row["UnlockCount"] = unlocking(stage, place, said.pop("weapon", ""))
        # Who asks for nothing counts as beaten from the start, and has nothing to pay.
        pay = rewards(stage, place) if row["BossUnlockRequirement"] != "None" else 3 * [("None", "None", 0)]
        for number, (kind, part, count) in enumerate(pay, 1):
            row.update({"RewardType%d" % number: kind, "RewardID%d" % number: part, "RewardCount%d" % number: count})
        if said:
            raise SystemExit("%s: what is %s?" % (boss, " ".join(said)))
        yield row
        place += 1


# ---- the wardrobe ----

# Category, its enumeration, whether it can be left off, and the prices of its first and last item in coins.
WARDROBE = (("Skin", "SkinID", False, 500, 4000), ("Hat", "HatID", True, 400, 12000), ("Hair", "HairID", True, 300, 8000),
            ("Beard", "BeardID", True, 300, 5000), ("Eye", "EyeID", False, 300, 6000), ("Glasses", "GlassesID", True, 400, 8000),
            ("Nose", "NoseID", True, 300, 4000), ("Shoe", "ShoeID", False, 300, 5000), ("Mouth", "MouthID", False, 300, 5000),
            ("Clothes", "ClothingID", False, 500, 15000))
DIAMOND_EVERY = 6  # so many items apart, one costs diamonds
BLEMISHES = {"DmitryLoud": "DmitryLoud", "ZudidoSecurity": "Scar", "RobDigger": "CarloBully", "BorisSurvivor": "CarloPunk"}


def wardrobe():
    for category, enumeration, can_be_off, cheapest, dearest in WARDROBE:
        items = [name for name in names(enumeration) if name != "None"]
        if can_be_off:
            yield {"CategoryID": category, "Name": "None", "UnlockType": "None", "UnlockCost": 0, "Unlocked": 1, "FaceBlemishID": "None"}
        for place, name in enumerate(items):
            coins = cheapest * (dearest / cheapest) ** (place / (len(items) - 1))
            free = name in ("DozOffice", "White")
            diamonds = not free and place % DIAMOND_EVERY == DIAMOND_EVERY - 1
            yield {"CategoryID": category, "Name": name, "UnlockType": "None" if free else "Diamond" if diamonds else "Coin",
                   "UnlockCost": 0 if free else max(5, round(coins / 250) * 5) if diamonds else round(coins / 50) * 50,
                   "Unlocked": int(free), "FaceBlemishID": BLEMISHES.get(name, "None") if category == "Nose" else "None"}
