namespace Trovanites.Game;

/// A balance of the mixer's groups.
public enum AudioSnapshot { NONE, MAINGAME, LIMBO, BATTLE, UI, ULTIMATE, PRESTIGE, COMIC, UI_FULLSCREEN }
