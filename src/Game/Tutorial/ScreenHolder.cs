namespace Trovanites.Game;

/// Who can have the screen to himself.
public enum ScreenHolder { Lesson, Reward, Warp, Burst, Fever, Prestige }
