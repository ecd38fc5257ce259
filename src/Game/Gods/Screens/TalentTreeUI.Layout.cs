/*
 * Lays out the talent tree downwards from its first tier. Talents and offers share one index from
 * 0 to 7: `i / 2` is the tier and `SideOf(i)` the side, so talent 5 sits in tier 2 on the right,
 * at x 130 and y -496. Taps carry that index to `ShowTalentInfo` and `Choose`.
 */
namespace Trovanites.Game;

partial class TalentTreeUI
{
    const float IconX = 130, TierStep = 248, Marker = 70, WaitingMarker = 80, OfferAside = 65;

    internal TalentDotOnTalentTree[] talents = [];
    internal GodTalentUnlockInfo[] offers = [];
    (Image, Text)[] levelPaths = [];
    Image[] levelLines = [];
    GodTalentInfoDialogue dialogue = null!;
    BaseButton outerLayer = null!;

    /// `y`: the middle of the first tier.
    public static TalentTreeUI Build(Transform panel, float y)
    {
        var root = panel.Group("Talents", 0, y);
        var tree = root.GameObject.Add<TalentTreeUI>();
        // Covers all four tiers with half a step to spare at both ends, from y 124 down to -868. A
        // tap beside the talents closes the dialogue.
        tree.outerLayer = root.TapArea<BaseButton>(0, -1.5f * TierStep, 920, 4 * TierStep);
        tree.outerLayer.enabledAudio = AudioItem.NONE;
        // Line `i` joins tier `i` to the one below, so there are three lines for four tiers.
        tree.levelLines = [.. Enumerable.Range(0, 3).Select(i => root.Surface(Palette.Raised, 0, -(i + 0.5f) * TierStep, 14, TierStep))];
        tree.talents = [.. Enumerable.Range(0, 8).Select(i => TalentDotOnTalentTree.Build(root, SideOf(i) * IconX, -(i / 2) * TierStep, () => tree.ShowTalentInfo(i)))];
        tree.levelPaths = [.. Enumerable.Range(0, 4).Select(tier =>
        {
            var marker = root.Picture("kit/round", 0, -tier * TierStep, Marker, Marker);
            return (marker, marker.Transform.Label((tier + GOD_START_UNLOCK_TALENT_LEVEL).ToString(), 0, 1, 44));
        })];
        tree.offers = [.. Enumerable.Range(0, 8).Select(i => GodTalentUnlockInfo.Build(root, SideOf(i), SideOf(i) * (IconX + OfferAside), -(i / 2) * TierStep, () => tree.Choose(i)))];
        tree.dialogue = GodTalentInfoDialogue.Build(root);
        return tree;
    }

    static int SideOf(int talent) => talent % 2 == 0 ? -1 : 1;
}
