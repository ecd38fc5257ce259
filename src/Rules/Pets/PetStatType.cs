namespace Trovanites.Rules;

/// The family of a pet, and its colour.
public enum PetStatType { Attack, Health, Gold }
