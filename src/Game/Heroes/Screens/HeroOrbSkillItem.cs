/*
 * A card for one chain length of a hero, used both in the full list and in the window that
 * announces a longer chain. SetItem does all the filling: index 0 stands for a chain of one orb,
 * and the card is locked while the hero's total points are below the threshold at that index.
 * PlayOrbBounceEffect and Links serve the announcing window and expect the same index that SetItem
 * was given.
 */
namespace Trovanites.Game;

/// One length of a hero's chains: what it does, and when it opens.
public sealed class HeroOrbSkillItem : Component
{
    const float OrbSize = 78, OrbStep = 92, WordsWidth = 590, WordsY = -42, WordsHeight = 110, LockedWordsY = -20, LockedWordsHeight = 100, LockY = -92, Edge = 412;

    Image[] orbImages = [], linkImages = [];
    Text skillNameText = null!, skillDescText = null!, progressDescText = null!, damageText = null!;
    Image present = null!;
    GameObject blackLayer = null!;
    ProgressBar unlockProgressBar = null!;

    protected override void OnDestroyed() => Tweens.Kill(this);

    public void SetItem(HeroData heroData, int index)
    {
        var settings = heroData.HeroSettings;
        // An index past the last numeral yields null, which leaves just the name and a space.
        skillNameText.Value = $"{heroData.OrbSkillName} {ROMAN_NUMERALS.ElementAtOrDefault(index)}";
        skillNameText.Color = settings.LinkColor;
        skillDescText.Value = heroData.GetOrbSkillDescriptionByIndex(index);
        Util.SetTextWithSprite(damageText, Util.SpriteType.AttackStat, settings.OrbSkillDamage(index + 1));
        // The present appears from the shortest chain that earns a boost, and any longer chain
        // gets the second picture.
        present.GameObject.SetActive(index + 1 >= OrbsRailUIView.ShortestBoostChain);
        present.Sprite = Art.Sprite(index + 1 > OrbsRailUIView.ShortestBoostChain ? "orbs/boost-gold-2" : "orbs/boost-gold");
        var points = settings.MaxChainPassiveSkillSettings.SpentSkillPointsProgress;
        bool isLocked = heroData.TotalSkillPoint < points[index];
        var tint = isLocked ? new Color(0.2f, 0.2f, 0.2f) : Color.White;
        for (int i = 0; i < orbImages.Length; i++)
        {
            orbImages[i].GameObject.SetActive(i <= index);
            (orbImages[i].Sprite, orbImages[i].Color) = (settings.OrbSprite, tint);
            if (i == 0) continue;
            linkImages[i - 1].GameObject.SetActive(i <= index);
            // A link lies between two orbs, so link i - 1 belongs to orb i. Multiplying by the
            // tint darkens the hero's colour on a locked card and leaves it unchanged on an open
            // one.
            linkImages[i - 1].Color = settings.LinkColor * tint;
        }
        blackLayer.SetActive(isLocked);
        // Locked words move up and get a little less height, making room for the row with lock and
        // bar at LockY.
        foreach (var part in (ReadOnlySpan<RectTransform>)[skillDescText.Rectangle, damageText.Rectangle, present.Rectangle]) part.SetAnchoredPositionY(isLocked ? LockedWordsY : WordsY);
        skillDescText.Rectangle.SetSize(WordsWidth, isLocked ? LockedWordsHeight : WordsHeight);
        // The text and bar below are children of the cover, which is hidden on an open card, so
        // they need no values there.
        if (!isLocked) return;
        progressDescText.Value = Language.Format("UI_HERO_ORB_CHAIN_TARGET", "game", points[index] + 1);
        // Shows the way from the threshold before to this one: with 5 and 15, a total of 8 gives 3
        // / 10 = 0.3. Index 0 has no threshold before it and is drawn full.
        unlockProgressBar.Value = index == 0 ? 1 : (float)(heroData.TotalSkillPoint - points[index - 1]) / (points[index] - points[index - 1]);
    }

    /// All orbs at once.
    public Sequence PlayOrbBounceEffect(int index)
    {
        var bounce = Tweens.Sequence().Unscaled().Id(this);
        // Every bounce is inserted at time 0, so they run together. The sequence is returned so
        // that the caller can append it to its own.
        for (int i = 0; i <= index; i++) bounce.Insert(0, orbImages[i].Transform.PunchScale(new(0.5f), 0.5f, 10, 0));
        return bounce;
    }

    /// <summary>
    /// A chain of index + 1 orbs has index links, so index 2 gives links 0 and 1. More than the
    /// four links built would throw. The span is a view of the same images, not a copy.
    /// </summary>
    internal ReadOnlySpan<Image> Links(int index) => linkImages.AsSpan(0, index);

    public static HeroOrbSkillItem Build(Transform parent, float x, float y)
    {
        var card = parent.Picture("kit/row", x, y, 928, 246).Transform;
        var item = card.GameObject.Add<HeroOrbSkillItem>();
        // The group starts half an orb inside the edge, so the first orb's left side lies at -412,
        // in line with the description.
        var chain = card.Group("Chain", -Edge + OrbSize / 2, 72);
        // Orbs stand at 0, 92, 184 and so on, and links halfway between them at 46, 138 and
        // onwards, one fewer than the orbs.
        item.linkImages = [.. Enumerable.Range(0, 4).Select(i => chain.Picture("orbs/link", (i + 0.5f) * OrbStep, 0, 50, 40))];
        item.orbImages = [.. Enumerable.Range(0, 5).Select(i => chain.Place(i * OrbStep, 0, OrbSize, OrbSize))];
        item.skillNameText = card.Label("", Edge + 24, 74, TextKind.Value, align: TextAlign.Right, width: 360);
        item.skillDescText = card.Label("", -Edge, WordsY, TextKind.Words, align: TextAlign.Left, width: WordsWidth, height: WordsHeight);
        item.damageText = card.Label("", Edge + 24, WordsY, TextKind.Value, Palette.Gold, TextAlign.Right, 150);
        item.present = card.Place(236, WordsY, 84, 84);
        var cover = card.Surface(Palette.Ink.WithAlpha(0.5f), 0, 4, 908, 222);
        item.blackLayer = cover.GameObject;
        cover.Transform.Picture("kit/lock", -400, LockY, 38, 42);
        item.unlockProgressBar = cover.Transform.Bar(-100, LockY, 520, 34);
        item.progressDescText = cover.Transform.Label("", 180, LockY, TextKind.Words, align: TextAlign.Left, width: 260);
        return item;
    }
}
