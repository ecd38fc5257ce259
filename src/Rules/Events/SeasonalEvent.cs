/*
 * Names the seasons; None marks months that merely borrow a season's colours.
 */
namespace Trovanites.Rules;

public enum SeasonalEvent { None, Halloween, Christmas }
