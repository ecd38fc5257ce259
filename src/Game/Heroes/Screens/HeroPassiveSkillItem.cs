/*
 * Shows one talent of a hero as locked, open, half connected, connected or at full level.
 * AssignPassiveSkill stores the talent with its hero and calls UpdateUI, which reads the talent
 * and picks a look; the look methods all end in Look, which switches the backgrounds.
 * PlaySkillUnlock reaches the open and connected looks through a flash and raises
 * OnUnlockEffectDone at its end. IsUnlocked and IsConnected hold what the item has shown, which
 * can lag behind the talent's own state until a flash has run.
 */
namespace Trovanites.Game;

/// A talent on the tree: how far it is open, its level, and whether a point can go into it.
public sealed partial class HeroPassiveSkillItem : Component
{
    const float FlashTime = 0.4f, MarkTime = 0.5f, Faint = 0.4f;

    HeroData.PassiveSkill? assignedPassiveSkill;
    HeroData? assignedHeroData;
    bool isUnlocking;

    public event Action<HeroData.PassiveSkill, HeroPassiveSkillItem>? OnSelect;
    public event Action? OnUnlockEffectDone;

    /// The tree has shown once that the talent is open.
    public bool TriggeredSkillUnlocked { get; set; }
    public bool IsUnlocked { get; set; }
    public bool IsConnected { get; set; }
    public bool IsHalfConnected { get; set; }
    public HeroData.PassiveSkill? AssignedPassiveSkill => assignedPassiveSkill;
    public ImageButton? GetButton => button;
    public Sprite? IconSprite { get => skillIcon.Sprite; set => skillIcon.Sprite = value; }

    protected override void OnStart() => button?.OnClick += Button_OnClicked;

    protected override void OnDestroyed()
    {
        // The flash runs under the id of this item and the arrow's fade under availableIcon. Each
        // can so be completed without the other, and both have to be killed here.
        Tweens.Kill(this);
        Tweens.Kill(availableIcon);
    }

    void Button_OnClicked()
    {
        if (assignedPassiveSkill != null) OnSelect.Raise(assignedPassiveSkill, this);
    }

    public void AssignPassiveSkill(HeroData.PassiveSkill heroPassiveSkill, HeroData heroData)
    {
        // The running flash is ended before the fields change, so that it can't finish later on
        // the new talent.
        Tweens.Complete(this);
        isUnlocking = false;
        (assignedPassiveSkill, assignedHeroData) = (heroPassiveSkill, heroData);
        skillIcon.Sprite = Art.Sprite($"{heroData.TalentAtlasAddress}/{heroPassiveSkill.IconSubAddress}");
        UpdateUI();
    }

    public void UpdateUI()
    {
        Tweens.Complete(this);
        if (assignedPassiveSkill is not { } talent) return;
        UpdateLevelText();
        // A talent that is open but hasn't been shown as open keeps its earlier look, with only
        // the level text renewed. The change of look is left to PlaySkillUnlock.
        if (!TriggeredSkillUnlocked && !talent.IsLock) return;
        if (talent.IsLock)
        {
            UpdateRequirementText(talent.UnlockRequirement);
            LockSkillUIUpdate();
        }
        else if (talent.IsConnected) ConnectedSkillUIUpdate(talent.IsLevelMaxed);
        else UnconnectedSkillUIUpdate();
        (IsHalfConnected, IsUnlocked, IsConnected) = (false, !talent.IsLock, !talent.IsLock && talent.IsConnected);
    }

    public void UpdateLevelText()
    {
        if (assignedPassiveSkill is not { } talent) return;
        levelText.Value = talent.WithLastLevel(talent.Level.ToString());
        levelText.Color = talent.IsLevelMaxed ? Palette.Gold : Color.White;
    }

    /// <summary>
    /// The text shows one more than the stored number: a requirement of 4 reads as 5.
    /// </summary>
    public void UpdateRequirementText(int requirement) => reqLevelText.Value = Language.Format("UI_LV", "game", requirement + 1);

    public void LockSkillUIUpdate() => Look(lockBackground, 0.35f, 0);
    public void UnconnectedSkillUIUpdate() => Look(unlockBackground1, Faint, 0);
    public void ConnectedSkillUIUpdate(bool isLevelMaxed) => Look(isLevelMaxed ? unlockBackground3 : unlockBackground2, 1, isLevelMaxed ? 0 : 1);

    /// One of the two branches before it is complete.
    public void HalfConnectedSkillUIUpdate(bool showLeft)
    {
        Look(unlockBackground1, Faint, 0.5f);
        unlockBackground2.FillOrigin = showLeft ? FillOrigin.Start : FillOrigin.End;
        // Look clears this flag, so it has to be set after that call.
        IsHalfConnected = true;
    }

    void Look(Image ground, float iconStrength, float connectedShare)
    {
        foreach (var each in (ReadOnlySpan<Image>)[lockBackground, unlockBackground1, unlockBackground2, unlockBackground3]) each.GameObject.SetActive(each == ground);
        // This must follow the loop, which leaves unlockBackground2 on only when it is the ground.
        // For the half connected look the ground is unlockBackground1 and the share 0.5, so both
        // images are on.
        unlockBackground2.GameObject.SetActive(connectedShare > 0);
        unlockBackground2.FillAmount = connectedShare;
        reqLevelText.GameObject.SetActive(ground == lockBackground);
        // Only the connected look passes exactly 1; with 0.35 or 0.4 the level stays hidden.
        levelObject?.SetActive(iconStrength == 1);
        skillIcon.Color = ground == lockBackground ? Color.Black.WithAlpha(0.5f) : Color.White.WithAlpha(iconStrength);
        IsHalfConnected = false;
    }

    /// The arrow that asks for a point.
    public void UpdateLevelUpIcon(int availablePoint, bool animateFadeIn)
    {
        Tweens.Complete(availableIcon);
        // The talent's own state decides, not the flags of this item. With 2 points, a connected
        // talent below its last level gets the arrow; with 0 points none does.
        bool isOn = availablePoint > 0 && assignedPassiveSkill is { IsLock: false, IsConnected: true, IsLevelMaxed: false };
        SetAvailableIcon(isOn);
        if (!isOn || !animateFadeIn) return;
        availableIcon.Color = Color.Clear;
        availableIcon.FadeTo(1, MarkTime).Unscaled().Id(availableIcon);
    }

    public void SetAvailableIcon(bool enable)
    {
        if (enable != availableIconEffect.IsPlaying) availableIconEffect.Toggle(enable);
    }

    /// One step: from locked to open, or from open to connected.
    public void PlaySkillUnlock(int availablePoint, bool useLatestAvailablePoint, HeroData? heroData)
    {
        // A second call during the opening flash takes the talent as open already and goes on to
        // connect it. During the connecting flash IsUnlocked is true, so this does nothing and the
        // next line returns.
        if (isUnlocking && !IsUnlocked && !IsConnected && assignedPassiveSkill is { IsLock: false }) (isUnlocking, IsUnlocked) = (false, true);
        if (IsUnlocked && IsConnected || isUnlocking || assignedPassiveSkill is not { } talent) return;
        Tweens.Complete(this);
        // Set after Complete, because the closing callback of an earlier flash clears it.
        isUnlocking = true;
        // Fixed here for both callbacks, since IsUnlocked changes before the flash is over: false
        // means this step opens the talent, true that it connects it.
        bool connects = IsUnlocked;
        shineImage.Color = (connects ? Palette.Gold : Color.White).WithAlpha(0);
        // The shine rises for 0.4 seconds, the look changes at its brightest, and it fades for
        // another 0.4.
        Tweens.Sequence().Unscaled().Id(this).Append(shineImage.FadeTo(1, FlashTime)).Call(() =>
        {
            if (connects) ConnectedSkillUIUpdate(talent.IsLevelMaxed);
            else UnconnectedSkillUIUpdate();
        }).Append(shineImage.FadeTo(0, FlashTime)).OnComplete(() =>
        {
            IsConnected = connects;
            if (!connects && heroData?.CompleteBranch is { } left) HalfConnectedSkillUIUpdate(left);
            (IsUnlocked, isUnlocking) = (true, false);
            // The points may have changed during the flash, so the caller can ask for the hero's
            // present number instead of the one passed in. The hero is set whenever the talent is,
            // as AssignPassiveSkill stores both together.
            UpdateLevelUpIcon(useLatestAvailablePoint ? assignedHeroData!.PassiveSkillPoints : availablePoint, true);
            UpdateLevelText();
            OnUnlockEffectDone.Raise();
        });
    }
}
