namespace Trovanites.Game;

/// A hero's place in the battle team. `Locked` between a prestige and the next start.
public enum HeroStatus { Locked, Deselected, Selected }
