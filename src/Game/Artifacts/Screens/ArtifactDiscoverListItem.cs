/*
 * One card in the discovery window, showing a relic with its set, ability and bonus. The window
 * calls AssignArtifact first and PlayDiscoverEffect after it, since the effect takes colour and
 * sound from the assigned relic. Taps count only when the effect has ended. A tap marks the card
 * and raises OnSelected; the listener has to deselect the card chosen before, because a card knows
 * nothing of the others.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

/// A relic that can be chosen.
public sealed class ArtifactDiscoverListItem : Component, IPointerClick
{
    const float Width = 920, Height = 298, Rim = 8, onClickScaleTime = 0.2f, UnfoldTime = 0.15f, FadeTime = 0.4f;

    static readonly Color Owned = Palette.Gold, Missing = Palette.Ink, Picked = Palette.Good;

    Image ground = null!, rays = null!, artifactImage = null!, flash = null!, bonusIcon = null!;
    GameObject selectedBackground = null!;
    Text setNameText = null!, nameText = null!, abilityStatText = null!, bonusStatText = null!;
    Image[] artifactDiscoverDots = [];
    /// <summary>
    /// False until the unfolding has ended, so that a hasty tap can't choose a relic that is hardly
    /// visible yet.
    /// </summary>
    bool enableClick;

    public event Action<ArtifactDiscoverListItem>? OnSelected;

    public Artifact AssignedArtifact { get; private set; } = null!;
    public bool IsSelected { get; private set; }

    public void AssignArtifact(Artifact artifact)
    {
        AssignedArtifact = artifact;
        var set = artifact.ParentSet;
        ground.Sprite = Art.Sprite(Kit.TileOf(set.Rarity));
        rays.Color = Palette.Of(set.Rarity).WithAlpha(0.7f);
        artifactImage.Sprite = artifact.Icon;
        setNameText.Value = set.Name;
        nameText.Value = artifact.Name;
        abilityStatText.Value = artifact.AbilityDescription(Palette.Gold, Color.White);
        var bonus = UIManager.GetStatSetting(artifact.BonusType)!;
        bonusIcon.Sprite = bonus.statIcon;
        bonusStatText.Value = artifact.BonusDescription(bonus.statColor, bonus.statColor);
        // Comes after AssignedArtifact is set, because Mark reads the relic's set for the dots. It
        // also drops a choice left from the relic that the card showed before.
        Deselect();
    }

    public void Deselect() => Mark(false);

    /// One dot for each relic of the set; the next one is lit while this relic is chosen.
    void Mark(bool isSelected)
    {
        IsSelected = isSelected;
        selectedBackground.SetActive(isSelected);
        int owned = AssignedArtifact.ParentSet.GetObtainedArtifactsCount;
        // With one relic of the set owned, the first dot is gold, the second turns to the picked
        // colour while the card is selected, and the third stays dark. The lit dot is the place
        // this relic would take.
        for (int i = 0; i < artifactDiscoverDots.Length; i++) artifactDiscoverDots[i].Color = i < owned ? Owned : i == owned && isSelected ? Picked : Missing;
    }

    public void PlayDiscoverEffect(float delay)
    {
        // An earlier run is finished before the lock is set. The other way round, its OnComplete
        // could unlock the card while the new run is still going.
        Tweens.Complete(this);
        enableClick = false;
        flash.Color = Color.Lerp(Color.White, Palette.Of(AssignedArtifact.ParentSet.Rarity), 0.3f);
        // No height at all, so the card can't be seen while it waits for its turn.
        Transform.LocalScale = new(1, 0, 1);
        // Unscaled, so it runs on when game time stands still. A card with a delay of 0.3 starts
        // its sound and unfolds then, is full size at 0.45 and takes taps from 0.85 seconds on,
        // when the flash has faded.
        Tweens.Sequence().Unscaled().Id(this).Interval(delay).Call(() => AudioManager.Instance.PlayAudio(SoundOf(AssignedArtifact.ParentSet.Rarity)))
            .Append(Transform.ScaleTo(Vector3.One, UnfoldTime)).Append(flash.FadeTo(0, FadeTime)).OnComplete(() => enableClick = true);
    }

    static AudioItem SoundOf(RarityType rarity) => rarity switch
    {
        RarityType.Normal => AudioItem.UI_ITEM_COMMON,
        RarityType.Rare => AudioItem.UI_ITEM_RARE,
        RarityType.Epic => AudioItem.UI_ITEM_EPIC,
        _ => AudioItem.UI_ITEM_LEGENDARY,
    };

    public void OnPointerClick(PointerEvent e)
    {
        if (!enableClick)
        {
            Input.IgnoreClick();
            return;
        }
        // A second tap on the chosen card neither takes the choice back nor raises the event
        // again.
        if (IsSelected) return;
        AudioManager.Instance.PlayAudio(AudioItem.UI_SELECT);
        Mark(true);
        // Ends a punch that is still running, so the new one starts from the card's full size.
        Tweens.Complete(this);
        Transform.PunchScale(new(0.1f), onClickScaleTime, 1, 0).Unscaled().Id(this);
        OnSelected.Raise(this);
    }

    public static ArtifactDiscoverListItem Build(Transform parent, float x, float y)
    {
        var root = parent.Group("Card", x, y, Width, Height);
        var card = root.GameObject.Add<ArtifactDiscoverListItem>();
        // Larger than the card by 8 on each side and placed before the ground, so only its edge
        // shows as a frame when it is switched on.
        var rim = root.Plate(Palette.Gold, 0, 0, Width + 2 * Rim, Height + 2 * Rim);
        card.selectedBackground = rim.GameObject;
        card.ground = root.Tile(RarityType.Normal, 0, 0, Width, Height);
        card.ground.TakesInput = true;
        card.rays = root.Glow("reveal/rays", -326, 0, 270, 270);
        card.artifactImage = root.Place(-326, 0, 200, 200);
        card.setNameText = root.Label("", -190, 102, TextKind.Label, align: TextAlign.Left, width: 470);
        card.nameText = root.Label("", -190, 50, TextKind.Name, align: TextAlign.Left, width: 600);
        card.abilityStatText = root.Label("", -190, -22, TextKind.Words, align: TextAlign.Left, width: 610, height: 86);
        card.bonusIcon = root.Place(-168, -100, 48, 48);
        card.bonusStatText = root.Label("", -134, -100, TextKind.Words, align: TextAlign.Left, width: 550);
        card.artifactDiscoverDots = root.Line(3, 366, 102, 38, static (p, dotX, dotY) => p.Plate(Missing, dotX, dotY, 28, 28));
        // Placed last, so it covers everything else on the card while it fades.
        card.flash = root.Plate(Color.White, 0, 0, Width, Height);
        return card;
    }
}
