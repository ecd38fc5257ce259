namespace Trovanites.Rules;

/// Of masks.
public enum RarityType { Normal, Rare, Epic, Legendary }
