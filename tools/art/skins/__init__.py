"""Weapon skins: square textures that repeat without a seam."""
