using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `MaskRarity`: percent by rarity. `RewardRunes` come from machines, milestones and events, `FortuneRunes` from what is named so.
public sealed record DrawSettings([Range(0, 100)] ImmutableArray<float> MaskRarity, StarOdds RewardRunes, StarOdds FortuneRunes)
{
    /// Of the masks in a chest. Its promise makes the poorest one better where all are worse.
    public float[] MaskRarityIn(ChestSettings chest)
    {
        float[] odds = [.. MaskRarity];
        if (chest.Promise is not { } promised) return odds;
        double AllFrom(int poorest) => Math.Pow(MaskRarity[poorest..(int)promised].Sum() / 100, chest.Masks);
        for (int rarity = 0; rarity < (int)promised; rarity++)
        {
            float changed = (float)((AllFrom(rarity) - AllFrom(rarity + 1)) * 100 / chest.Masks);
            odds[rarity] -= changed;
            odds[(int)promised] += changed;
        }
        return odds;
    }
}
