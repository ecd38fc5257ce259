/*
 * Shows a god's talents and lets the player choose one in each open tier. `SetTalentTree` fills in
 * sprites and texts, `UpdateTree` paints the state, and `AnimateOpenNewTalents` offers the waiting
 * tier. `Choose` stores the choice, repaints, plays its effect and then offers the next tier,
 * until none waits. `offeredTier` guards the choice and `infoOf` remembers whose dialogue is open.
 */
namespace Trovanites.Game;

/// Four tiers of two talents. Those that wait for a choice are offered one tier after another.
public sealed partial class TalentTreeUI : Component
{
    const float Unfold = 0.2f, PunchTime = 0.5f, Rest = 0.4f, DialogueBelow = 55;

    God assignedGod = null!;
    /// <summary>
    /// Both are -1 when there is none.
    /// </summary>
    int infoOf = -1, offeredTier = -1;

    public event Action? OnNewTalentSelected;

    protected override void OnStart()
    {
        outerLayer.OnClick += CloseDialogue;
    }

    /// <summary>
    /// Ends the pause started in `Choose`, which would otherwise offer talents on a destroyed tree.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(this);

    public void SetTalentTree(God god)
    {
        assignedGod = god;
        for (int i = 0; i < talents.Length; i++)
        {
            talents[i].icon.Sprite = god.Settings.TalentSprite(i);
            offers[i].Show(god.Settings.TalentName(i), god.Settings.TalentDescription(i));
        }
        // Must come before the offer, because painting the state switches off the rings.
        UpdateTree();
        AnimateOpenNewTalents();
    }

    void UpdateTree()
    {
        CloseDialogue();
        // `TalentUnlock` holds the index of the chosen talent for each tier, or a negative number.
        // With 5 in tier 2, talent 5 is coloured and talent 4 grey.
        for (int i = 0; i < talents.Length; i++) talents[i].SetState(assignedGod.TalentUnlock[i / 2] == i, assignedGod.Settings.TextColor);
        for (int tier = 0; tier < levelPaths.Length; tier++)
        {
            bool isOpen = tier < assignedGod.OpenTiers, waits = isOpen && assignedGod.TalentUnlock[tier] < 0;
            var (marker, text) = levelPaths[tier];
            marker.Color = isOpen ? assignedGod.Settings.TextColor : Palette.Raised;
            marker.Rectangle.SizeDelta = new(waits ? WaitingMarker : Marker);
            (text.Size, text.Color) = (waits ? 50 : 44, isOpen ? Color.White : Palette.Soft);
            // The line above a tier takes its colour; the first tier has none above it.
            if (tier > 0) levelLines[tier - 1].Color = isOpen ? assignedGod.Settings.TextColor : Palette.Raised;
        }
    }

    void AnimateOpenNewTalents()
    {
        offeredTier = assignedGod.WaitingTier;
        if (offeredTier < 0) return;
        // Tier 2 offers talents 4 and 5.
        for (int i = 2 * offeredTier; i < 2 * offeredTier + 2; i++)
        {
            talents[i].Offer();
            offers[i].Open(this);
        }
    }

    void Choose(int index)
    {
        // With nothing offered the tier is -1, which no index from 0 to 7 gives.
        if (index / 2 != offeredTier) return;
        int tier = offeredTier;
        // Cleared before anything else happens, so a second tap while the offers fold up cannot
        // choose again.
        offeredTier = -1;
        AudioManager.Instance.PlayAudio(AudioItem.UI_GUARDIAN_PATH);
        assignedGod.AddTalent(index);
        offers[2 * tier].Close(this);
        offers[2 * tier + 1].Close(this);
        UpdateTree();
        OnNewTalentSelected.Raise();
        EffectManager.Instance.CreateTalentUnlockEffect(talents[index].Transform.Position, talents[index].Transform);
        // The next tier follows after 0.4 + 0.5 + 0.4 = 1.3 seconds: folding up, punch, rest. It
        // runs on unscaled time, so a slowed or paused game does not hold it up.
        Tweens.Sequence().Unscaled().Id(this).Interval(2 * Unfold).Append(talents[index].Transform.PunchScale(new(0.5f), PunchTime, 10, 0)).Interval(Rest).OnComplete(AnimateOpenNewTalents);
    }

    void ShowTalentInfo(int index)
    {
        // Has to be read before `CloseDialogue` resets `infoOf`.
        bool isSecondTap = infoOf == index;
        CloseDialogue();
        // A second tap only closes. An offered talent already has its name and description beside
        // it.
        if (isSecondTap || index / 2 == offeredTier) return;
        infoOf = index;
        var settings = assignedGod.Settings;
        var icon = talents[index].Transform;
        dialogue.Show(icon.ToWorld(new(0, -DialogueBelow, 0)), settings.TalentName(index), settings.TalentDescription(index), assignedGod.TalentUnlock[index / 2] == index);
    }

    public bool IsTelling => infoOf >= 0;

    public void CloseDialogue()
    {
        infoOf = -1;
        dialogue.Toggle(false);
    }
}
