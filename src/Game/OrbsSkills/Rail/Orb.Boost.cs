/*
 * Turns an orb into a boost orb, with a random type and a picture set by chain length, and
 * animates its drop onto the rail.
 */
namespace Trovanites.Game;

partial class Orb
{
    public const float CHAIN4_GOLD = 2, CHAIN5_GOLD = 3.5f, CHAIN4_SHIELD = 0.2f, CHAIN5_SHIELD = 0.35f;
    public const int CHAIN4_ORBS = 4, CHAIN5_ORBS = 7, CHAIN4_SPORBS = 2, CHAIN5_SPORBS = 3;

    /// Chain length less 3.
    int boostLvl;

    public BoostType Boost { get; set; }

    public void InitBoost(int chainLength)
    {
        // Chains of 3, 4 and 5 give 0, 1 and 2; the picture changes at 2.
        boostLvl = chainLength - 3;
        Boost = RandomEx.EnumChoice<BoostType>();
        orbImage.SetSprite(spriteDictionary.GetOrbBoostSprite(Boost, boostLvl), true);
    }

    public void ActivateBoost() { }

    string BoostDescription => "";
    string BoostName => "";

    /// Drops in from `startScale` times its size.
    public Tween GetBoostOrbTween(float startScale, float duration)
    {
        // Stays set until the sequence completes and EndBoostTween clears it.
        isTweening = true;
        Transform.LocalScale = new(startScale);
        SetImageAlpha(1);
        Transform.SetAsLast();
        // The inner tween is linear, so that only the sequence's InCubic shapes the fall.
        return Tweens.Sequence().Append(Transform.ScaleTo(1, duration).Ease(Ease.Linear)).Ease(Ease.InCubic).Unscaled().Id(this).OnComplete(EndBoostTween);
    }

    void EndBoostTween() => isTweening = false;
}
