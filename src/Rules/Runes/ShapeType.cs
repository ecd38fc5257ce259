namespace Trovanites.Rules;

/// Of a rune, and of the slot that takes it.
public enum ShapeType { Diamond, Round, Hexagon }
