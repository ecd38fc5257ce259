/*
 * Gives the shapes of settings files whose lists `GameContent` takes over with little or no
 * change. `SettingsReader` matches JSON keys to the parameter names, so renaming a parameter
 * renames the key that the file must use.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

/// Files that hold little more than a list.
public sealed partial class GameContent
{
    sealed record HeroesFile(ImmutableArray<HeroSettings> AllHeroSettings, ImmutableArray<int> StartingHeroIndexes);
    sealed record GodsFile(ImmutableArray<GodSettings> Gods);
    sealed record PetsFile(ImmutableArray<PetSettings> Pets);
    sealed record BoostsFile(PowerUpSettings PowerUps, MidasSettings Midas, FairySettings Fairy);
    sealed record MilestonesFile(ImmutableArray<MilestoneData> Milestones);
}
