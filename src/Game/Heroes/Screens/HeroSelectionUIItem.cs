/*
 * Shows one hero as a tile in the list and passes on taps on him if he is unlocked. AssignHeroData
 * sets the hero and ends in ResetState, which shows him as locked or unlocked and not selected.
 * The tile doesn't select itself: HeroSelectionUI hears OnClick and answers with SetSelectedState.
 */
namespace Trovanites.Game;

/// A hero who may be chosen for the new run. The locked stand in the dark and can't be.
public sealed class HeroSelectionUIItem : Component
{
    const float RestsAfter = 0.5f, Width = 250, Height = 296;

    internal Rig heroGraphic = null!;
    internal BaseButton itemButton = null!;
    GameObject roleBackgroundObject = null!;
    Image roleSelectedIcon = null!, roleDeselectedIcon = null!;
    ToggleGraphic[] toggleGraphics = [];

    public event Action<HeroSelectionUIItem>? OnClick;

    public bool IsSelected { get; private set; }
    public HeroData? AssignedHeroData { get; private set; }
    public HeroSettings? AssignedHero => AssignedHeroData?.HeroSettings;

    protected override void OnStart() => itemButton.OnClick += ItemButton_OnClick;

    protected override void OnDestroyed() => Tweens.Kill(this);

    void ItemButton_OnClick()
    {
        // A locked hero only brings a message with the stage that unlocks him, and a tile without
        // a hero does nothing.
        if (AssignedHeroData is { IsUnlocked: true }) OnClick.Raise(this);
        else if (AssignedHero is { } hero) PopUpManager.Instance.PlayAlertMessage(new(Language.Format("UI_UNLOCK_DESC", "game", hero.UnlockStage)));
    }

    public void AssignHeroData(HeroData? heroData)
    {
        AssignedHeroData = heroData;
        heroGraphic.GameObject.SetActive(heroData != null);
        if (heroData != null)
        {
            // The figure has to move again to take on the new hero's pose. It is frozen half a
            // second later, in real time.
            heroGraphic.Frozen = false;
            heroGraphic.Show(heroData);
            // Ends the timer of an earlier hero, which would otherwise freeze this one too soon.
            Tweens.Kill(this);
            Tweens.AfterReal(RestsAfter, () => heroGraphic.Frozen = true).Id(this);
            roleSelectedIcon.Sprite = roleDeselectedIcon.Sprite = Art.Sprite(heroData.RoleIcon());
        }
        // Comes last because it reads AssignedHeroData. It also runs for null, which counts as
        // locked.
        ResetState();
    }

    public void Dress()
    {
        if (AssignedHeroData != null) heroGraphic.Dress(AssignedHeroData);
    }

    public void ResetState()
    {
        SetSelectedState(false);
        bool isUnlocked = AssignedHeroData is { IsUnlocked: true };
        heroGraphic.ShowFound(isUnlocked);
        roleBackgroundObject.SetActive(isUnlocked);
    }

    /// <summary>
    /// Changes only the tile. The places and the count are kept by HeroSelectionUI, which has to
    /// change them along with this.
    /// </summary>
    public void SetSelectedState(bool isSelected)
    {
        IsSelected = isSelected;
        foreach (var graphic in toggleGraphics) graphic.IsEnabled = isSelected;
        roleSelectedIcon.GameObject.SetActive(isSelected);
        roleDeselectedIcon.GameObject.SetActive(!isSelected);
    }

    public static HeroSelectionUIItem Build(Transform parent, float x, float y)
    {
        var tile = parent.Button<BaseButton>("kit/tile", x, y, Width, Height);
        var item = tile.GameObject.Add<HeroSelectionUIItem>();
        item.itemButton = tile;
        // The button's own sound is off; HeroSelectionUI plays one when a hero is chosen.
        item.itemButton.enabledAudio = AudioItem.NONE;
        item.toggleGraphics = [tile.Get<Image>()!.Toggle("kit/tile-gold", "kit/tile")];
        tile.Transform.Picture("effects/shadow", 0, -108, 150, 40);
        item.heroGraphic = tile.Transform.Figure(0, -112, 0.58f);
        var role = tile.Transform.Picture("kit/round", -84, 104, 64, 64);
        item.roleBackgroundObject = role.GameObject;
        // Both icons lie on the same spot, and SetSelectedState shows one of them.
        item.roleSelectedIcon = role.Transform.Place(0, 0, 48, 48);
        item.roleDeselectedIcon = role.Transform.Place(0, 0, 48, 48);
        item.roleDeselectedIcon.Color = Color.White.WithAlpha(0.55f);
        return item;
    }
}
