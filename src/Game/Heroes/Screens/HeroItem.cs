/*
 * A tile for one hero in the list of all heroes, which opens his window when tapped. AssignedHero
 * must come first, since the other methods read the stored hero; it fills the tile and lets
 * HeroChecking choose between the open and the locked look. Locked figures are let move for a
 * moment and then frozen. When the hero's window closes, the tile clears his new mark and raises
 * OnHeroUpdated.
 */
namespace Trovanites.Game;

/// A hero among all heroes. The locked stand in the dark.
public sealed class HeroItem : Component
{
    const float FreezeDelay = 0.05f;

    Rig heroGraphic = null!;
    Text heroNameText = null!, unlockText = null!;
    Image roleIcon = null!, ground = null!, notificationImage = null!;
    GameObject battleIcon = null!;
    ToggleGraphic[] toggleGraphics = [];
    FloatEffect notification = null!;
    BaseButton triggerButton = null!;

    public event Action? OnHeroUpdated;

    public HeroData AssignedHeroData { get; private set; } = null!;

    protected override void OnStart() => triggerButton.OnClick += OpenHeroInfo_OnClick;
    protected override void OnDestroyed() => Tweens.Kill(this);

    public void AssignedHero(HeroData hero)
    {
        AssignedHeroData = hero;
        heroGraphic.Show(hero);
        heroNameText.Value = hero.Name;
        roleIcon.Sprite = Art.Sprite(hero.RoleIcon());
        HeroChecking();
    }

    void HeroChecking()
    {
        bool isUnlocked = AssignedHeroData.IsUnlocked;
        ground.Color = isUnlocked ? AssignedHeroData.HeroSettings.LinkColor : Palette.Edge;
        heroGraphic.ShowFound(isUnlocked);
        heroNameText.Color = isUnlocked ? Color.White : Palette.Soft;
        roleIcon.GameObject.SetActive(isUnlocked);
        unlockText.Value = isUnlocked ? "" : Language.Format("UI_UNLOCK_DESC", "game", AssignedHeroData.HeroSettings.UnlockStage);
        // A tile may be given another hero, so a figure frozen earlier is released before the lock
        // is looked at again.
        heroGraphic.Frozen = false;
        if (!isUnlocked) FreezeHero();
        // Each assignment clears the choice and the team mark; whoever owns the list has to set
        // them again afterwards.
        SetToggleGraphics(false);
        EnableBattleIcon(false);
    }

    /// Chosen among the others.
    public void SetToggleGraphics(bool toggle)
    {
        foreach (var graphic in toggleGraphics) graphic.IsEnabled = toggle;
    }

    /// One of the team.
    public void EnableBattleIcon(bool enable) => battleIcon.SetActive(enable);

    /// After the first pose has been taken.
    void FreezeHero() => Tweens.AfterReal(FreezeDelay, () => heroGraphic.Frozen = true).Id(this);

    /// <summary>
    /// New clothes need a moment to settle into the pose, so a locked figure gets its freeze
    /// scheduled again after dressing.
    /// </summary>
    public void UpdateMaskOnSkeletonGraphic()
    {
        heroGraphic.Dress(AssignedHeroData);
        if (!AssignedHeroData.IsUnlocked) FreezeHero();
    }

    /// With `replay` all marks move in step.
    public void TriggerNotificationUpdate(bool replay)
    {
        var hero = AssignedHeroData;
        // A locked hero has a mark only for unseen costumes and masks. An unlocked one has it when
        // he is new or when CheckHeroInfo finds something for him.
        bool isOn = hero.IsUnlocked ? hero.IsNew || HeroesManager.Instance.CheckHeroInfo(hero) : hero.SkinNotification.Count + hero.CosmeticMaskNotification.Count > 0;
        notificationImage.Sprite = Art.Sprite(hero.IsNew ? "kit/badge-good" : "kit/badge-alert");
        notification.Toggle(isOn);
        if (replay) notification.Replay();
    }

    void OpenHeroInfo_OnClick()
    {
        // A locked hero can be opened only if he already owns a costume or a mask; otherwise the
        // tap does nothing.
        if (!AssignedHeroData.IsUnlocked && AssignedHeroData.UnlockCosmeticMaskIndex.Count + AssignedHeroData.UnlockSkinIndex.Count == 0) return;
        // Set before the window opens, because HeroInfoPopUp reads it when it first builds the
        // list behind its arrows.
        UIManager.Instance.ShowAllHeroInfo = true;
        PopUpManager.Show(PopupWindowType.HERO_INFO, AssignedHeroData).onCloseCallback += OnHeroInfoCloseCallback;
        // A locked figure moves again from here on, until HeroChecking or
        // UpdateMaskOnSkeletonGraphic next schedules its freeze.
        heroGraphic.Frozen = false;
    }

    void OnHeroInfoCloseCallback()
    {
        // Clears the mark of this tile's own hero, even if the arrows led to others meanwhile, and
        // does so before the event so that listeners already see him as no longer new.
        AssignedHeroData.ResetIsNew();
        OnHeroUpdated.Raise();
    }

    public static HeroItem Build(Transform parent, float x, float y)
    {
        var plate = parent.Picture("kit/row", x, y, 446, 426);
        plate.Rectangle.Anchor(0.5f, 1);
        plate.TakesInput = true;
        var item = plate.GameObject.Add<HeroItem>();
        // The plate is itself the tap area: it takes the input and carries both the button and the
        // tile.
        item.triggerButton = plate.GameObject.Add<BaseButton>();
        (item.triggerButton.enablePressEffect, item.triggerButton.findScrollRect) = (true, true);
        var tile = plate.Transform;
        item.ground = tile.Picture("kit/portrait", 0, 44, 404, 300);
        tile.Picture("effects/shadow", 0, -88, 190, 48);
        item.heroGraphic = tile.Figure(0, -92, 0.74f);
        item.heroNameText = tile.Label("", 0, -144, TextKind.Name, width: 300);
        item.unlockText = tile.Label("", 0, -184, TextKind.Note, width: 380);
        item.roleIcon = tile.Place(-170, -160, 56, 56);
        item.toggleGraphics = [plate.Toggle("kit/tile-gold", "kit/row")];
        var team = tile.Picture("kit/round", -156, 148, 80, 80);
        team.Transform.Picture("icons/all-heroes", 0, 0, 56, 56);
        item.battleIcon = team.GameObject;
        item.notification = tile.BobbingBadge(196, 186, out _);
        // The badge's own image is kept, because TriggerNotificationUpdate swaps its picture
        // between new and alert.
        item.notificationImage = item.notification.Get<Image>()!;
        return item;
    }
}
