"""The weapons, a file a family. Each function draws the weapon it is named after."""
