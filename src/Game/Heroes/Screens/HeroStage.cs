namespace Trovanites.Game;

/// Where a new hero lands: a wooden stage in the forest, in his colour and light, his spirit pale above it.
sealed class HeroStage : Component
{
    public const float LightTime = 0.5f;
    const float LandsAfter = 0.24f, SpiritTime = 1, SpiritAlpha = 0.34f;

    /// What it leaves of a colour.
    public static readonly Color Dusk = new(0.2f, 0.21f, 0.27f);

    CanvasGroup all = null!;
    Image trees = null!, cone = null!, rays = null!, glow = null!, cloth = null!;
    Rig spirit = null!;
    ParticleSystem dust = null!, leaves = null!;

    /// Its place is that of the hero's feet.
    public static HeroStage Build(Transform parent)
    {
        var stage = parent.Group("Stage").GameObject.Add<HeroStage>();
        var at = stage.Transform;
        stage.all = stage.GameObject.Add<CanvasGroup>();
        stage.trees = at.Picture("backgrounds/forest-middle", 0, 250, 1240, 2204);
        stage.glow = at.Glow("effects/glow", 0, 330, 1700, 1700);
        stage.rays = at.Glow("reveal/rays", 0, 380, 1500, 1500).Turning(45);
        stage.cone = at.Glow("reveal/cone", 0, 636, 960, 1340);
        stage.spirit = at.Figure(-60, 60, 1.15f);
        at.Picture("reveal/stage", 0, -66);
        stage.cloth = at.Picture("reveal/stage-cloth", 0, -66);
        stage.dust = at.Effect("hero-stage-dust");
        stage.leaves = at.Effect("hero-stage-leaves");
        return stage;
    }

    public void Prepare(HeroSettings hero)
    {
        var color = hero.LinkColor;
        Transform.LocalPosition = Vector3.Zero;
        all.Alpha = 0;
        spirit.Data = RigData.Load("spirits/" + hero.Key);
        spirit.Set(0, spirit.Data.Animation("idle")!, true);
        spirit.SetAlpha(0);
        trees.Color = color * Dusk;
        (glow.Color, rays.Color) = (color.WithAlpha(0.5f), color.WithAlpha(0.22f));
        cone.Color = Color.Lerp(color, Color.White, 0.6f).WithAlpha(0.8f);
        cloth.Color = leaves.StartColor = color;
    }

    public void Open()
    {
        all.FadeTo(1, LightTime).Unscaled().Id(this);
        spirit.FadeTo(SpiritAlpha, SpiritTime).Delay(LightTime).Unscaled().Id(this);
    }

    public void AwaitLanding() => Tweens.AfterReal(LandsAfter, () =>
    {
        dust.Play();
        leaves.Play();
    }).Id(this);

    /// Up with the hero; there is no room for the spirit then.
    public void MoveUp(float y, float time)
    {
        Transform.LocalMoveYTo(y, time).Ease(Ease.Linear).Unscaled().Id(this);
        spirit.FadeTo(0, time).Unscaled().Id(this);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
