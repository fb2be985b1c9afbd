"""What flies, flashes, splashes and stays behind when weapons are used."""
