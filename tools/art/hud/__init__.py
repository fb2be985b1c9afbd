"""Pictures of the heads-up display, its panels and buttons."""
