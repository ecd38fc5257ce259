/*
 * Slides a strip of ultimate buttons along the rail and shows one for each hero whose ultimate is
 * ready. Load binds the team's heroes to buttons; a hero's ready event then puts him in
 * ultimateReadyHeroes, whose order gives the buttons their places and whose length moves the
 * strip. A tap plays a pooled particle and, a moment later, takes the hero out and closes the gap.
 * A prestige reset unbinds the heroes but keeps the buttons, and its completion binds the team
 * again.
 */
namespace Trovanites.Game;

/// The strip at the rail's right end with the buttons of the ready ultimates.
public sealed partial class HeroUltimateUI : Component
{
    public const float BAR_CLOSED_X = 451.5f, BAR_HIDDEN_X = 820;
    const float SlideTime = 0.2f, LeaveDelay = 0.1f, PopTime = 0.1f, FlashAlpha = 0.7f;

    Transform heroUltimateButtonsContainer = null!, ultimateParticleContainer = null!;
    Transform[] ultimateBarTransforms = [];
    readonly List<HeroUltimateButton> heroUltimateButtons = new(4);
    readonly List<Hero> ultimateReadyHeroes = new(4);
    GameObjectPool<UltimateParticle> ultimateParticlesPool = null!;
    /// <summary>
    /// Buttons below this index are bound to a hero; those from it on wait to be used again.
    /// </summary>
    int assignedHeroCount;

    static float SlotWidth => OrbsRailUIView.ORBVIEW_SIZE.X;

    /// Slid away for orb fever.
    public bool IsHidden { get; set; }
    public int UltimateReadyCount => ultimateReadyHeroes.Count;
    /// <summary>
    /// Two ready heroes and orb fever put the strip three slots left of 451.5. While it is hidden
    /// the count makes no difference.
    /// </summary>
    float BarX => IsHidden ? BAR_HIDDEN_X : BAR_CLOSED_X - SlotWidth * (UltimateReadyCount + (OrbFeverModeAvailable ? 1 : 0));

    public void Load()
    {
        ultimateParticlesPool = new(UltimateParticle.Template, 4, ultimateParticleContainer);
        UnlockTeam();
        LoadOrbFever();
        UIManager.Instance.OnPrestigeReset += ResetForPrestige;
        UIManager.Instance.OnPrestigeComplete += UnlockTeam;
    }

    void UnlockTeam()
    {
        foreach (var hero in HeroesManager.Instance.Heroes) UnlockHeroUltimate(hero);
    }

    /// Gives the hero a button.
    public void UnlockHeroUltimate(Hero hero)
    {
        // Buttons outlive a prestige, so a new one is made only when the others are bound, and its
        // click handler is added just this once.
        if (assignedHeroCount == heroUltimateButtons.Count)
        {
            var made = HeroUltimateButton.Template.Create(heroUltimateButtonsContainer);
            made.OnUltimateButtonClicked += Hero_OnUltimateActivated;
            heroUltimateButtons.Add(made);
        }
        var button = heroUltimateButtons[assignedHeroCount++];
        // The ready check below finds the button by its owner, so Init must come first. Hiding
        // must too, or it would undo what that check shows.
        button.Init(hero);
        button.GameObject.SetActive(false);
        hero.OnUltimateReady += Hero_OnUltimateReady;
        if (hero.IsUltimateReady) Hero_OnUltimateReady(hero);
    }

    public HeroUltimateButton? GetHeroUltiButton(Hero hero) => heroUltimateButtons.Find(b => b.OwnerHero == hero);
    public ImageButton? GetHeroUltiImageButton(Hero hero) => GetHeroUltiButton(hero)?.GetUltiImageButton;

    /// <summary>
    /// The first ready hero stands one slot in, the second two. Outside the list the index is -1
    /// and the place 0, so add the hero before asking.
    /// </summary>
    float PlaceOf(HeroUltimateButton button) => SlotWidth * (ultimateReadyHeroes.IndexOf(button.OwnerHero!) + 1);

    void Hero_OnUltimateReady(Hero hero)
    {
        // Added first, since both PlaceOf and BarX count the list.
        ultimateReadyHeroes.Add(hero);
        var button = GetHeroUltiButton(hero)!;
        button.Transform.SetLocalPositionX(PlaceOf(button));
        if (IsHidden) button.GameObject.SetActive(true);
        else OrbsRailUIView.Instance.UltiMaxChargeEffect(hero, () => GoalOf(button), MoveToTarget, () => Pop(button));
    }

    /// Where the button stands once the strip has made room for all who are ready.
    Vector3 GoalOf(HeroUltimateButton button) => button.Transform.Position + new Vector3(BarX - ultimateBarTransforms[0].LocalPosition.X, 0, 0);

    void Pop(HeroUltimateButton button)
    {
        // The hero may have left the list before the effect calls back.
        if (!ultimateReadyHeroes.Contains(button.OwnerHero!)) return;
        var flash = button.FlashImage;
        button.Transform.LocalScale = new(0.5f, 0.5f, 1);
        button.GameObject.SetActive(true);
        flash.Transform.LocalScale = Vector3.Zero;
        flash.SetAlpha(FlashAlpha);
        flash.Transform.ScaleTo(1, PopTime);
        // Grows to 1.5 in 0.1 s, rests as long, then shrinks to 1 while the flash fades.
        button.Transform.ScaleTo(new Vector3(1.5f, 1.5f, 1), PopTime).Unscaled().OnComplete(() =>
        {
            button.Transform.ScaleTo(1, PopTime).Delay(PopTime).Unscaled();
            flash.FadeTo(0, PopTime).Delay(PopTime).Unscaled();
        });
    }

    /// A button was tapped.
    public void Hero_OnUltimateActivated(Hero hero, Vector3 buttonPosition)
    {
        if (UIManager.Instance.IsMenuOpen) UIManager.Instance.HideMenu();
        var particle = ultimateParticlesPool.GetObject();
        particle.Transform.SetAsLast();
        particle.Transform.Position = buttonPosition;
        particle.GameObject.SetActive(true);
        particle.PlayActivateEffect(hero, () => ultimateParticlesPool.ReturnObject(particle));
        // The id lets ResetForPrestige cancel a leaving that is still pending.
        Tweens.After(LeaveDelay, () => Leave(hero)).Id(this);
    }

    void Leave(Hero hero)
    {
        // Removed before anything moves: when the first of three goes, the second slides from two
        // slots to one.
        ultimateReadyHeroes.Remove(hero);
        MoveToTarget();
        GetHeroUltiButton(hero)?.GameObject.SetActive(false);
        // Others may be tapped already and only about to leave.
        foreach (var button in heroUltimateButtons)
            if (ultimateReadyHeroes.Contains(button.OwnerHero!)) button.Transform.LocalMoveXTo(PlaceOf(button), SlideTime).Unscaled();
    }

    void MoveToTarget() => MoveUltimateBar(BarX);

    Tween MoveUltimateBar(float x)
    {
        // An earlier slide is stopped, or two would pull at the same pieces.
        Tweens.Kill(heroUltimateButtonsContainer);
        var slide = Tweens.Sequence().Unscaled().Id(heroUltimateButtonsContainer);
        foreach (var piece in ultimateBarTransforms) slide.Insert(0, piece.LocalMoveXTo(x, SlideTime));
        return slide;
    }

    public Tween DOShow()
    {
        IsHidden = false;
        return MoveUltimateBar(BarX);
    }

    public Tween DOHide()
    {
        IsHidden = true;
        return MoveUltimateBar(BarX);
    }

    void ResetForPrestige()
    {
        Tweens.Kill(this);
        Tweens.Kill(heroUltimateButtonsContainer);
        foreach (var button in heroUltimateButtons)
        {
            // UnlockHeroUltimate subscribes anew, so a handler left here would list the hero
            // twice.
            if (button.OwnerHero != null) button.OwnerHero.OnUltimateReady -= Hero_OnUltimateReady;
            button.GameObject.SetActive(false);
        }
        ultimateReadyHeroes.Clear();
        assignedHeroCount = 0;
        foreach (var piece in ultimateBarTransforms) piece.SetLocalPositionX(BarX);
    }
}
