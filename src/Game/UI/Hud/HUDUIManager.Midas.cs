namespace Trovanites.Game;

/// The golden cat sits at the top of the right column.
partial class HUDUIManager
{
    const float MidasX = 483, MidasY = -262, MidasSize = 106, UnlockGlowFade = 1.5f;

    internal BaseButton goldBoostButton = null!;
    Image midasUnlockGlow = null!;

    /// With the window that a tap on her opened.
    public event Action<ClawOfMidasPopUp>? OnTutorialMidasPopUpOpen;

    public BaseButton MidasButton => goldBoostButton;

    void AddMidasButton()
    {
        goldBoostButton = rightContainer.TapArea<BaseButton>(MidasX, MidasY, MidasSize, MidasSize);
        midasUnlockGlow = goldBoostButton.Transform.Glow("effects/glow", 0, 0, 2.2f * MidasSize, 2.2f * MidasSize);
        midasUnlockGlow.Color = Palette.Gold.WithAlpha(0);
        MidasCatView.Build(goldBoostButton.Transform, 0, 0, MidasSize);
        goldBoostButton.enablePressEffect = true;
        goldBoostButton.OnClick += () => OnTutorialMidasPopUpOpen.Raise((ClawOfMidasPopUp)PopUpManager.Show(PopupWindowType.CLAW_OF_MIDAS));
    }

    /// `isUnlock`: she has just come.
    public void UpdateGoldBoostButton(bool isUnlock)
    {
        var player = PlayerManager.Instance;
        bool isThere = player.Prestige > 0 || player.Stage >= MilestoneManager.StageOf(RewardType.Midas);
        goldBoostButton.GameObject.SetActive(isThere);
        if (!isThere) return;
        Tweens.Kill(midasUnlockGlow);
        midasUnlockGlow.SetAlpha(isUnlock ? 1 : 0);
        midasUnlockGlow.FadeTo(0, UnlockGlowFade).Id(midasUnlockGlow);
        for (int i = 0; i < visibleTopRightButtons.Count; i++) MoveButton(i, isLeft: false, visibleTopRightButtons, animate: true);
    }
}
