/*
 * Plays the rank-up show over a pop-up and tells the caller when the player has closed it. Build
 * makes the panel once and leaves it hidden; each Show fills in the ranks, resets what the last
 * run has moved, and starts one timed sequence. The button appears at the end of it, and Close
 * refuses until then. The sequence carries the panel as its id, so that Close and OnDestroyed can
 * stop it.
 */
namespace Trovanites.Game;

/// The mastery has risen: light gathers, and the new rank springs out of it.
public sealed class RuneRankUpPanel : Component
{
    const float Darkness = 0.92f;

    Image dark = null!, flashBg = null!, rays = null!;
    RectTransform rankUpItem = null!;
    Text newLevelText = null!, oldLevelText = null!, newStarsText = null!, oldStarsText = null!;
    ParticleSystem glowEffect = null!, flashEffect = null!, fireFliesEffect = null!;
    internal ImageButton closeRankUpButton = null!;
    Action? whenClosed;

    protected override void OnStart() => closeRankUpButton.OnClick += Close;

    /// <summary>
    /// The new rank is read from RunesManager, so the experience must have been added before this
    /// call. The old one can't be found there any more and has to be passed in.
    /// </summary>
    public void Show(int oldRank, Action whenClosed)
    {
        this.whenClosed = whenClosed;
        int rank = RunesManager.Instance.RuneMastery;
        (newLevelText.Value, oldLevelText.Value) = (RuneMasteryView.LevelText(rank), RuneMasteryView.LevelText(oldRank));
        (newStarsText.Value, oldStarsText.Value) = (RuneMasteryView.StarsText(rank), RuneMasteryView.StarsText(oldRank));
        GameObject.SetActive(true);
        Transform.SetAsLast();
        // Scales and alphas are still as the last show left them, so they go back to the start
        // before the sequence runs.
        rankUpItem.LocalScale = closeRankUpButton.Transform.LocalScale = rays.Transform.LocalScale = Vector3.Zero;
        closeRankUpButton.GameObject.SetActive(false);
        dark.SetAlpha(0);
        flashBg.SetAlpha(0);
        glowEffect.Play();
        AudioManager.Instance.PlayAudio(AudioItem.UI_SET_COMPLETED);
        // White fills the screen from 0.6 to 0.8, and the rank springs up just as it begins to
        // fade. The button follows at 2 seconds, so the show can't be skipped before that. Times
        // are unscaled, so a slowed or halted game doesn't hold it up.
        Tweens.Sequence().Unscaled().Id(this).Insert(0, dark.FadeTo(Darkness, 0.2f))
            .CallAt(0.6f, () => flashEffect.Play()).Insert(0.6f, flashBg.FadeTo(1, 0.2f)).Insert(0.8f, flashBg.FadeTo(0, 0.2f))
            .Insert(0.8f, rankUpItem.ScaleTo(1, 0.1f)).Insert(0.8f, rays.Transform.ScaleTo(1, 0.3f))
            .CallAt(0.9f, () => fireFliesEffect.Play())
            .CallAt(2, () => closeRankUpButton.GameObject.SetActive(true)).Insert(2, closeRankUpButton.Transform.ScaleTo(1, 0.2f));
    }

    /// For Escape; null while it is closed.
    public Action? CloseShown => GameObject.ActiveSelf ? Close : null;

    /// <summary>
    /// Serves both the button and Escape. CloseShown already offers it during the first two
    /// seconds, when the call does nothing. The caller is told last, when the panel is hidden, so
    /// it may go on with its own display at once.
    /// </summary>
    void Close()
    {
        // Escape may come before its button.
        if (!closeRankUpButton.GameObject.ActiveSelf) return;
        // The button may still be growing, as it can be used from 2 seconds on and is full-sized
        // only at 2.2.
        Tweens.Kill(this);
        GameObject.SetActive(false);
        whenClosed.Raise();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    /// Over the whole screen, in a pop-up.
    public static RuneRankUpPanel Build(Transform popUp)
    {
        // The dark surface is the panel's own object, so hiding it hides all the rest, and it
        // takes the input over its whole area.
        var dark = popUp.Surface(Palette.Ink, 0, 0, 1400, 2400);
        dark.TakesInput = true;
        var panel = dark.GameObject.Add<RuneRankUpPanel>();
        panel.dark = dark;
        panel.rays = dark.Transform.Picture("reveal/rays", 0, 60, 1000, 1000);
        panel.rays.Color = Palette.Gold.WithAlpha(0.5f);
        panel.rays.Turning(36);
        panel.glowEffect = dark.Transform.Effect("rune-rank-glow", 0, 60);
        panel.fireFliesEffect = dark.Transform.Effect("rune-rank-fireflies", 0, 60);
        panel.rankUpItem = dark.Transform.Group("Rank", 0, 60, 900, 700);
        var item = panel.rankUpItem;
        item.Label(Language.Get("UI_MASTERY_RANKUP", "game"), 0, 290, TextKind.Title, Palette.Gold, width: 900);
        item.Picture("kit/panel", 0, 0, 760, 400);
        panel.oldLevelText = item.Label("", 0, 140, TextKind.Label, width: 600);
        panel.oldStarsText = item.Label("", 0, 96, TextKind.Label, width: 600);
        item.Picture("kit/arrow", 0, 36, 56, 54).Transform.LocalEuler = new(0, 0, -90);
        panel.newLevelText = item.Label("", 0, -40, 64, width: 700);
        panel.newStarsText = item.Label("", 0, -116, TextKind.Heading, Palette.Gold, width: 700);
        item.Label(Language.Get("UI_MASTERY_LIFTED", "game"), 0, -250, TextKind.Words, Palette.Soft, width: 800, height: 90);
        panel.flashEffect = dark.Transform.Effect("rune-rank-flash", 0, 60);
        // Added after the rank, to flash over it, and before the button, which stays on top.
        panel.flashBg = dark.Transform.Surface(Color.White, 0, 0, 1400, 2400);
        panel.closeRankUpButton = dark.Transform.TextButton(Language.Get("UI_POPUP_BUTTON_OKAY", "game"), 0, -560).WayOut();
        return panel.Hidden();
    }
}
